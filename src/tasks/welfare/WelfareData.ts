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

/** The activity and the shop of the welfare goods. */
export const WELFARE_SHOP = 285;
/** The kind of marks that tell which of its goods are new. */
export const NEW_GOODS = 8;
/** The counter of the cat's free draws. */
export const FREE_DRAWS = 116;
const CLAIMABLE = 1;
/** Its owner may buy some goods more often. */
const SHOP_CARD = 1901;

/** The welfare hall: signing in, its shop and the fortune cat. */
export class WelfareData extends Data {
  static get instance(): WelfareData {
    return only(WelfareData);
  }

  /** The pages by the tab that jump links name. */
  readonly guideIdxArr = [0, 1, 2, 5, 4];

  /** Today's place in the month, and when the server said so. */
  signDay = 0;
  signDayTold = 0;
  /** The set of this month. */
  signType = 0;
  /** The days signed, and the chests opened, by their rows. */
  signSet: number[] = [];
  signReward: number[] = [];
  @watched qianDaoupdate = 0;

  /** Goods of the shop that are new to the player, and those of them that he has looked at since. */
  welfare2Notes: number[] = [];
  welfare2Dels = new Set<number>();
  /** Rises when the server tells which are new. */
  @watched welfare2Note = 0;
  /** The player bought in the welfare shop. */
  @watched welfare2Update = 0;

  /** The rewards for levels that were claimed, and the level by which the server judges them. */
  lingQuList: number[] = [];
  lv = 0;
  @watched lingQupdate = 0;

  /** The cat's draws of today, and the chests opened for them. */
  welfare5Num = 0;
  welfare5Lt1: number[] = [];
  readonly welfare5Rew = [10, 11, 12, 13];
  @watched welfare5Update = 0;

  /** Whether today has become yesterday since, or does so within the second by which the clock may be late. */
  get isSignDayOver(): boolean {
    return !sameDay(this.signDayTold, serverNow() + 1000);
  }

  /** The days of this month. */
  get list1(): readonly EveryDayVo[] {
    return EveryDayDefinition.instance.by('type', this.signType);
  }

  /** The rewards for levels: those that were not claimed come first. */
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

  /** Whether a day is still to be signed, or a chest to be opened. */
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

  /** Whether a chest for the cat's draws can be opened. */
  getRecBol(id: number): boolean {
    const chest = TaskBoxDefinition.instance.getVo1(id);
    return !!chest && this.welfare5Num >= chest.value && !this.welfare5Lt1.includes(id);
  }

  /** Whether the cat has free draws left. */
  setWelfare5Note(): boolean {
    return FunVo.isOpen(Fun.fortuneCat) && BossData.instance.getWanjNum(FREE_DRAWS) > 0;
  }

  /** Whether something of the hall waits for the player. */
  setNote(): boolean {
    if (this.setWelfare5Note()) return true;
    return (
      FunVo.isOpen(Fun.signIn) &&
      (ActivityData.instance.giftWaits || this.signWaits || this.getAllNoteState())
    );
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

ShopDefinition.hasCard = () => WelfareData.instance.getVipYueKa(SHOP_CARD);
