import { ActivityData } from '../../../activity/ActivityData';
import { TimeHdData } from '../../../activity/TimeHdData';
import { Data, watched } from '../../../core/mvc/Data';
import { tuningText } from '../../../core/tables/ConfigDefinition';
import { only } from '../../../core/util/only';
import { ShopDefinition, type ShopVo } from '../../../shop/ShopDefinition';
import { type Thing, thingsOf } from '../../../ui/cells/things';

/** How one of the lucky draws stands. */
export interface LuckyDraw {
  /** 1 while a card waits to be turned. */
  drawNum: number;
  /** Prayers so far: the next one has the next price. */
  rewardNum: number;
  /** How often each of the goods was won. */
  goodsMap: Record<number, number>;
}

/** By the kind of the event: the tuning value with the price of each prayer, and the error code when all is won. */
const RULES: Record<number, { prices: number; empty: number }> = {
  32: { prices: 162, empty: 100316 },
  27: { prices: 404, empty: 100204 },
  92: { prices: 162, empty: 100204 },
};

const CARDS = 10;
const fresh = (): LuckyDraw => ({ drawNum: 0, rewardNum: 0, goodsMap: {} });

/** The lucky draws, each by the kind of its event. */
export class GoodLuckData extends Data {
  static get instance(): GoodLuckData {
    return only(GoodLuckData);
  }

  @watched update = 0;

  private readonly draws: Record<number, LuckyDraw> = {};
  /** The events that were asked for since the login, by kind: when they end. The next of a kind begins anew. */
  private readonly known = new Map<number, number>();

  of(kind: number): LuckyDraw {
    return this.draws[kind] ?? fresh();
  }

  change(kind: number, change: Partial<LuckyDraw>): void {
    this.draws[kind] = { ...this.of(kind), ...change };
    this.update++;
  }

  /** The server has told how it stands. */
  tell(kind: number, state: LuckyDraw): void {
    this.known.set(kind, TimeHdData.instance.endOf({ kind }));
    this.change(kind, state);
  }

  isKnown(kind: number): boolean {
    return this.known.get(kind) === TimeHdData.instance.endOf({ kind });
  }

  /** Whether a card waits there. Nobody can turn it any more when the event is over. */
  waits(kind: number): boolean {
    return this.of(kind).drawNum === 1 && TimeHdData.instance.isOn({ kind });
  }

  /** The goods of the event, also when it is over: ten, the best first. */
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

  /** Why nobody can pray there; 0 while there are prizes left. */
  emptyCode(kind: number): number {
    const hasPrizes = this.goodsOf(kind).some((goods) => !this.isWonOut(kind, goods));
    return hasPrizes ? 0 : (RULES[kind]?.empty ?? 0);
  }

  /** What the next prayer costs. After the last one the price stays. */
  priceOf(kind: number): Thing | undefined {
    const list = tuningText(RULES[kind]?.prices ?? 0).split(';');
    return thingsOf(list[Math.min(this.of(kind).rewardNum, list.length - 1)])[0];
  }
}
