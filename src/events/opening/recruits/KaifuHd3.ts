/*
 * Adds two buttons to the offer page of a recruiting contest: one opens the ranking, the other the
 * rewards by rank. Both ask the server for the ranking of the page's tab and open their popup
 * without waiting for the answer. The popups therefore get functions that read the current
 * standing from PaiHangData when they are called.
 */
import { OfferPage } from '../../../activity/offers/OfferPage';
import { OfferPageSkin } from '../../../activity/offers/skins';
import { dispatch } from '../../../core/mvc/MvcEventDispatcher';
import { bandOf, bandsOf } from '../../../core/tables/HDRankRewardDefinition';
import { lang } from '../../../core/text/lang';
import { type Parts, skin } from '../../../engine';
import { PaiHangData } from '../../../social/rankings/PaiHangData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { sign } from '../../../ui/kit';
import { BandPopup } from '../../../ui/rankings/BandPopup';
import { ownPlace } from '../../../ui/rankings/ownPlace';
import { RankingPopup } from '../../../ui/rankings/RankingPopup';
import { KaifuHd3PHEvent } from '../KaifuHdEvents';
import { recruitsOf } from './targets';

const TIMES = 1008821;
const NEEDS = 1008818;
const LISTED = 100;

/** Id of the ranking for the server and the reward table, by tab. */
const RANKINGS: Partial<Record<number, number>> = { 46: 910, 47: 920 };

const KaifuHd3Skin = skin(640, 1136, {
  ...OfferPageSkin.parts,
  btn0: sign('272_json.ranking', { lang: 1008805, x: 462, y: 276 }),
  bandBtn: sign('272_json.prizes', { lang: 1008806, x: 550, y: 276 }),
});

export interface KaifuHd3 extends Parts<typeof KaifuHd3Skin> {}

/** A recruiting contest with rewards for steps, a ranking, and rewards for the ranks. */
export class KaifuHd3 extends OfferPage {
  static override readonly skin = KaifuHd3Skin;

  /**
   * Tab 46 gives 910 and tab 47 gives 920. This reads `event`, so the base constructor must have
   * set it before.
   */
  private readonly ranking = RANKINGS[this.event.tab] ?? 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btn0.on('tap', this.showRanking, this);
    this.bandBtn.on('tap', this.showBands, this);
  }

  /**
   * Sends the request and returns a getter, not a result. The getter gives undefined as long as
   * PaiHangData holds nothing for this ranking.
   */
  private ask() {
    const { ranking } = this;
    dispatch(new KaifuHd3PHEvent({ type: ranking }));
    return () => PaiHangData.instance.of(ranking);
  }

  private showRanking(): void {
    const standing = this.ask();
    const recruits = () => recruitsOf(this.activity);
    const times = (count: number) => `${AutoUtil.getNumberStr(count)}${lang(TIMES)}`;
    RankingPopup.instance.show({
      title: 1008819,
      rule: 1008820,
      heads: [1008815, 1008816, 1008817],
      places: LISTED,
      rows: () => standing()?.list ?? [],
      // Gives nothing until a standing is there. Then a missing value is replaced by the event's
      // own count of recruits, while a missing rank stays undefined for `ownPlace` to handle.
      own() {
        const { myPaiMing: mine } = standing() ?? {};
        // After the event, only the ranking still has the player's number of recruits.
        return standing() && ownPlace(mine?.value ?? recruits(), mine?.rank);
      },
      value: ({ value }) => times(value),
      // The number of recruits that the rank's band asks for. Without a band, or with a value of
      // 0, the note is empty.
      note: (rank) => {
        const needed = bandOf(this.ranking, rank)?.value;
        return needed ? `${lang(NEEDS)}${times(needed)}` : '';
      },
    });
  }

  private showBands(): void {
    const standing = this.ask();
    BandPopup.instance.show({
      title: 1008812,
      note: 1008814,
      bands: bandsOf(this.ranking),
      // The bands come from the table and can show at once, but the player's own entry has to wait
      // for the server.
      own: () => standing()?.myPaiMing,
      most: LISTED,
    });
  }
}
