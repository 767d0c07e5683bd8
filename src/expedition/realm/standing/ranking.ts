import { bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import { askRanking } from '../../../social/rankings/askRanking';
import { PaiHangData, Ranking } from '../../../social/rankings/PaiHangData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { BandPopup } from '../../../ui/rankings/BandPopup';
import { RankingPopup } from '../../../ui/rankings/RankingPopup';

/** Whoever stands beyond has no number. */
const MOST = 1000;
const REWARDS = 1000;

/** The fifty with the most renown of a season, and the player's own place. */
export function showRealmRanking(): void {
  RankingPopup.instance.show({
    title: 1003500,
    heads: [1002349, 1002350, 1009359],
    value: ({ value }) => AutoUtil.getNumberStr(value),
    most: MOST,
    ...askRanking(Ranking.realm),
  });
}

/** What the places bring at the end of the season. */
export function showRealmRewards(): void {
  BandPopup.instance.show({
    title: 1002306,
    note: 1009351,
    bands: bandsOf(REWARDS),
    most: MOST,
    own: askRanking(Ranking.realm).own,
  });
}

/** The renown that the player has won in the realm this season, whatever he has spent of it. */
export const renownOfSeason = (): number => PaiHangData.instance.of(Ranking.realm)?.myPaiMing?.value ?? 0;
