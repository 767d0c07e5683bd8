import { ActivityData } from '../activity/ActivityData';
import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';
import { HongDianData, RedDot } from '../mainscreen/HongDianData';

const MONTHLY_CARDS = 19;

/** The welfare hall. */
export class WelfareData extends Data {
  static get instance(): WelfareData {
    return only(WelfareData);
  }

  /** The pages by the tab that jump links name. */
  readonly guideIdxArr = [0, 1, 2, 5, 4];
  /** The shop's goods still marked as new; asked for once. */
  welfare2Note = 0;
  /** The player bought in the welfare shop; he claimed for a monthly card. */
  @watched welfare2Update = 0;
  @watched welfare3Update = 0;

  /** Whether something of the hall can be claimed. */
  setNote(): boolean {
    return HongDianData.instance.getState(RedDot.signIn);
  }

  /** Whether a growth fund was bought: 270 to 272. */
  getJiJinCharge(fund = 270): boolean {
    return Number(ActivityData.instance.actList[fund]?.paramMap?.charge) === 1;
  }

  /** Whether the player holds a monthly card: 1900 or 1901. */
  getVipYueKa(card = 1900): boolean {
    return ActivityData.instance.actList[MONTHLY_CARDS]?.goodsMap?.[card] !== undefined;
  }
}
