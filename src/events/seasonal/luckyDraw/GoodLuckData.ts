import { ActivityData } from '../../../activity/ActivityData';
import { TimeHdData } from '../../../activity/TimeHdData';
import { Data, watched } from '../../../core/mvc/Data';
import { tuningText } from '../../../core/tables/ConfigDefinition';
import { only } from '../../../core/util/only';
import { ShopDefinition, type ShopVo } from '../../../shop/ShopDefinition';
import { type Thing, thingsOf } from '../../../ui/cells/things';

/** State of a lucky draw. */
export interface LuckyDraw {
  /** 1 while the player can turn a card. */
  drawNum: number;
  /** Number of prayers so far. It determines the next price. */
  rewardNum: number;
  /** How often each of the goods was won. */
  goodsMap: Record<number, number>;
}

/** For each event kind: the tuning value with the prices of the prayers, and the error code when all prizes are won. */
const RULES: Record<number, { prices: number; empty: number }> = {
  32: { prices: 162, empty: 100316 },
  27: { prices: 404, empty: 100204 },
  92: { prices: 162, empty: 100204 },
};

const CARDS = 10;
const fresh = (): LuckyDraw => ({ drawNum: 0, rewardNum: 0, goodsMap: {} });

/** State of the lucky draws, by event kind. */
export class GoodLuckData extends Data {
  static get instance(): GoodLuckData {
    return only(GoodLuckData);
  }

  @watched update = 0;

  private readonly draws: Record<number, LuckyDraw> = {};
  /**
   * For each event kind, the end of the event whose state was received in this login. If the end differs, a new event
   * has started.
   */
  private readonly known = new Map<number, number>();

  of(kind: number): LuckyDraw {
    return this.draws[kind] ?? fresh();
  }

  change(kind: number, change: Partial<LuckyDraw>): void {
    this.draws[kind] = { ...this.of(kind), ...change };
    this.update++;
  }

  /** Stores the state that the server has sent. */
  tell(kind: number, state: LuckyDraw): void {
    this.known.set(kind, TimeHdData.instance.endOf({ kind }));
    this.change(kind, state);
  }

  isKnown(kind: number): boolean {
    return this.known.get(kind) === TimeHdData.instance.endOf({ kind });
  }

  /** Whether a card can be turned. After the event it can't. */
  waits(kind: number): boolean {
    return this.of(kind).drawNum === 1 && TimeHdData.instance.isOn({ kind });
  }

  /** The ten goods of the event, best first. They are known even after the event. */
  goodsOf(kind: number): ShopVo[] {
    const activity = TimeHdData.instance.faceOf({ kind });
    return [...ShopDefinition.instance.getShopBuyType(activity)]
      .sort((a, b) => a.group - b.group || a.id - b.id)
      .slice(0, CARDS);
  }

  getNum(kind: number, { id, shopId }: ShopVo): number {
    const won = ActivityData.instance.actList[shopId] ? (this.of(kind).goodsMap[id] ?? 0) : 0;
    return Math.max(0, won);
  }

  isWonOut(kind: number, goods: ShopVo): boolean {
    return this.getNum(kind, goods) >= goods.buy_number;
  }

  /** Error code if all prizes are won, or 0 while some are left. */
  emptyCode(kind: number): number {
    const hasPrizes = this.goodsOf(kind).some((goods) => !this.isWonOut(kind, goods));
    return hasPrizes ? 0 : (RULES[kind]?.empty ?? 0);
  }

  /** The price of the next prayer. After the last price in the list it stays the same. */
  priceOf(kind: number): Thing | undefined {
    const list = tuningText(RULES[kind]?.prices ?? 0).split(';');
    return thingsOf(list[Math.min(this.of(kind).rewardNum, list.length - 1)])[0];
  }
}
