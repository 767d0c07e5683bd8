import { ActivityData, MONTHLY_CARDS } from '../../activity/ActivityData';
import { BossData } from '../../campaign/BossData';
import { Data, watched } from '../../core/mvc/Data';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { TaskBoxDefinition } from '../../core/tables/TaskBoxDefinition';
import { sameDay } from '../../core/time/serverDay';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import {
  EveryDayDefinition,
  EveryDayRewardDefinition,
  type EveryDayVo,
  LevelRewardDefinition,
  type LevelRewardVo,
} from './EveryDayDefinition';

/** Id of the welfare shop, and of its activity. */
export const WELFARE_SHOP = 285;
/** The type of red-dot marks for new goods in the welfare shop. */
export const NEW_GOODS = 8;
/** The counter for the free draws of the fortune cat. */
export const FREE_DRAWS = 116;
const CLAIMABLE = 1;
/** The card that raises the limits of some goods. */
const SHOP_CARD = 1901;

/** State of the welfare hall: signing in, its shop and the fortune cat. */
export class WelfareData extends Data {
  static get instance(): WelfareData {
    return only(WelfareData);
  }

  /** Tab ids of the window, in the order that links use. */
  readonly guideIdxArr = [0, 1, 2, 5, 4];

  /** Today's place in the sign-in month, and when the server sent it. */
  signDay = 0;
  signDayTold = 0;
  /** The set of rewards for this month. */
  signType = 0;
  /** Row ids of the signed days and of the opened chests. */
  signSet: number[] = [];
  signReward: number[] = [];
  @watched qianDaoupdate = 0;

  /** Ids of new goods in the welfare shop, and of those that the player has looked at since. */
  welfare2Notes: number[] = [];
  welfare2Dels = new Set<number>();
  /** Rises when the server has sent which goods are new. */
  @watched welfare2Note = 0;
  /** Rises when the player has bought something in the welfare shop. */
  @watched welfare2Update = 0;

  /** Ids of the claimed rewards for levels, and the player's level as the server counts it. */
  lingQuList: number[] = [];
  lv = 0;
  @watched lingQupdate = 0;

  /** Today's draws at the fortune cat, and ids of the chests opened for them. */
  welfare5Num = 0;
  welfare5Lt1: number[] = [];
  readonly welfare5Rew = [10, 11, 12, 13];
  @watched welfare5Update = 0;

  /**
   * Whether `signDay` is outdated, because midnight has passed since. The clock may be a second late, so the last
   * second of a day counts as well.
   */
  get isSignDayOver(): boolean {
    return !sameDay(this.signDayTold, serverNow() + 1000);
  }

  /** The rewards of this month's days. */
  get list1(): readonly EveryDayVo[] {
    return EveryDayDefinition.instance.by('type', this.signType);
  }

  /** The rewards for levels, unclaimed ones first. */
  get levelRewards(): LevelRewardVo[] {
    const taken = ({ id }: LevelRewardVo) => Number(this.lingQuList.includes(id));
    return [...LevelRewardDefinition.instance.rows].sort((a, b) => taken(a) - taken(b) || a.id - b.id);
  }

  /** Whether a chest for signed days can be opened. */
  canOpenChest(id: number): boolean {
    const { day } = EveryDayRewardDefinition.instance.row(id);
    return day > 0 && day <= this.signSet.length && !this.signReward.includes(id);
  }

  setNote1(): boolean {
    return EveryDayRewardDefinition.instance.chests.some(({ id }) => this.canOpenChest(id));
  }

  /** Whether a day can be signed or a chest can be opened. */
  get signWaits(): boolean {
    return (
      this.signDay > this.signSet.length || this.setNote1() || HongDianData.instance.getState(RedDot.signIn)
    );
  }

  /** Whether goods of the shop are new or can be claimed. */
  getNoteState(goodsId: number): boolean {
    const isNew = this.welfare2Notes.includes(goodsId) && !this.welfare2Dels.has(goodsId);
    return isNew || ActivityData.instance.actList[WELFARE_SHOP]?.goodsMap?.[goodsId] === CLAIMABLE;
  }

  getAllNoteState(): boolean {
    if (!FunVo.isOpen(Fun.welfareShop)) return false;
    if (this.welfare2Note === 0 && HongDianData.instance.getState(RedDot.welfareShop)) return true;
    const goods = ShopDefinition.instance.getShopBuyType(WELFARE_SHOP);
    return goods.some(({ id, condition }) => this.getNoteState(id) && FunVo.isOpen(condition));
  }

  /** Whether a chest for the fortune cat's draws can be opened. */
  getRecBol(id: number): boolean {
    const chest = TaskBoxDefinition.instance.getVo1(id);
    return !!chest && this.welfare5Num >= chest.value && !this.welfare5Lt1.includes(id);
  }

  /** Whether the fortune cat has free draws left. */
  setWelfare5Note(): boolean {
    return FunVo.isOpen(Fun.fortuneCat) && BossData.instance.getWanjNum(FREE_DRAWS) > 0;
  }

  /** Whether anything in the welfare hall needs the player's attention. */
  setNote(): boolean {
    if (this.setWelfare5Note()) return true;
    return (
      FunVo.isOpen(Fun.signIn) &&
      (ActivityData.instance.giftWaits || this.signWaits || this.getAllNoteState())
    );
  }

  /** Whether a growth fund was bought. Their ids are 270 to 272. */
  getJiJinCharge(fund = 270): boolean {
    return Number(ActivityData.instance.actList[fund]?.paramMap?.charge) === 1;
  }

  /** Whether the player has a monthly card. Their ids are 1900 and 1901. */
  getVipYueKa(card = 1900): boolean {
    return ActivityData.instance.actList[MONTHLY_CARDS]?.goodsMap?.[card] !== undefined;
  }
}

ShopDefinition.hasCard = () => WelfareData.instance.getVipYueKa(SHOP_CARD);
