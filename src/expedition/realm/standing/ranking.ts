import { bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import { askRanking } from '../../../social/rankings/askRanking';
import { PaiHangData, Ranking } from '../../../social/rankings/PaiHangData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { BandPopup } from '../../../ui/rankings/BandPopup';
import { RankingPopup } from '../../../ui/rankings/RankingPopup';

/** Places beyond this one are shown without their number. */
const MOST = 1000;
const REWARDS = 1000;

/** Opens the ranking of the season: the fifty players with the most renown, and the player's own place. */
export function showRealmRanking(): void {
  RankingPopup.instance.show({
    title: 1003500,
    heads: [1002349, 1002350, 1009359],
    value: ({ value }) => AutoUtil.getNumberStr(value),
    most: MOST,
    ...askRanking(Ranking.realm),
  });
}

/** Opens the rewards for the places at the end of the season. */
export function showRealmRewards(): void {
  BandPopup.instance.show({
    title: 1002306,
    note: 1009351,
    bands: bandsOf(REWARDS),
    most: MOST,
    own: askRanking(Ranking.realm).own,
  });
}

/** All renown that the player has won in the realm this season, including what is already spent. */
export const renownOfSeason = (): number => PaiHangData.instance.of(Ranking.realm)?.myPaiMing?.value ?? 0;
