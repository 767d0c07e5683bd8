import { Channel } from '../core/boot/Channel';
import { Data, watched } from '../core/mvc/Data';
import { FunVo } from '../core/tables/FunVo';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { serverNow } from '../core/time/serverNow';
import { only } from '../core/util/only';
import { HuoDongData } from '../events/HuoDongData';
import { ShopData } from '../shop/ShopData';
import { HIGHEST_PRICE, ShopDefinition, type ShopVo } from '../shop/ShopDefinition';
import { thingsOf } from '../ui/cells/things';
import { isHeld } from '../ui/holdings';
import { ActivityData, Step } from './ActivityData';
import { stepOf } from './owners';

/**
 * Selects events either by kind (`s_type` in the shop table) or by activity id. The two number ranges overlap, so
 * always say which one is meant.
 */
export type Which = { readonly kind: number } | { readonly activity: number };
/** Events, and the function that must be open for them. */
export type Run = Which & { readonly gate?: number };

const idsOf = (which: Which) =>
  'kind' in which ? ShopHallDefinition.instance.getShopBuyType(which.kind) : [which.activity];

/** Which timed events run, and what their pages share. */
export class TimeHdData extends Data {
  static get instance(): TimeHdData {
    return only(TimeHdData);
  }

  /** Rises when the server has answered a wish, even with a refusal. */
  @watched timeHd7update = 0;

  /** The goods that the player has chosen among those that share a place, by activity and place. */
  readonly chosen = new Map<string, number>();

  // Running events

  /** Whether such an event runs and its function is open. */
  isOn(run: Run): boolean {
    return FunVo.isOpen(run.gate ?? 0) && this.running(run) > 0;
  }

  /** Id of the running activity, or else of one that has ended. 0 while no activity of that kind is registered. */
  idOf(...runs: readonly Which[]): number {
    const { actList, actList2 } = ActivityData.instance;
    for (const run of runs) if (this.running(run)) return this.running(run);
    const ids = runs.flatMap(idsOf);
    const registered = ids.find((id) => actList[id] ?? actList2[id]);
    return registered ?? runs.flatMap((run) => ('activity' in run ? run.activity : []))[0] ?? 0;
  }

  /** When the activity ends or ended, in ms of the server's clock. 0 if there is none. */
  endOf(...runs: readonly Which[]): number {
    return HuoDongData.instance.endOf(this.idOf(...runs));
  }

  /** Whether the activity has ended. Endless ones never do. */
  isOver(id: number): boolean {
    return !ShopHallDefinition.instance.row(id).isEndless && HuoDongData.instance.endOf(id) <= serverNow();
  }

  /**
   * Id of the activity whose name and pictures are shown. There is one even before the first activity starts and
   * after the last one was called off.
   */
  faceOf(...runs: readonly Which[]): number {
    const ids = runs.flatMap(idsOf);
    const gone = ids.find((id) => ActivityData.instance.getState1(id));
    return this.idOf(...runs) || (gone ?? ids[0] ?? 0);
  }

  private running(which: Which): number {
    const activities = ActivityData.instance;
    const ends = 'kind' in which ? activities : HuoDongData.instance;
    const runs = (id: number) => !activities.getState1(id) && ends.endOf(id) > serverNow();
    return idsOf(which).find(runs) ?? 0;
  }

  // Goods

  /** Whether the player can exchange these goods now: they hold the full price and the limit is not reached. */
  xianshiduihuan(goods: ShopVo): boolean {
    const canHave = goods.buy_type <= 4 && ShopData.instance.left(goods) > 0;
    return canHave && thingsOf(goods.price).every((thing) => isHeld(thing));
  }

  /**
   * Among the goods that share a place with these, returns those that are paid for but not claimed, or else the given
   * goods.
   */
  getHuodong6Bol(goods: ShopVo): ShopVo {
    const { shopId, group } = goods;
    const bought = ActivityData.instance.actList[shopId]?.limitMap ?? {};
    const waits = (one: ShopVo) => (bought[one.id] ?? -1) >= 0 && stepOf(one) === Step.waits;
    return ShopDefinition.instance.getShopBuyType1(shopId, group).find(waits) ?? goods;
  }

  /** The packs that an event sells, one for each place. */
  getHuoDong5List(activity: number): ShopVo[] {
    const packs: ShopVo[] = [];
    for (const goods of ShopDefinition.instance.getShopBuyType(activity)) {
      const pack = this.getHuodong6Bol(goods);
      const isOffered = !Channel.VERSION(Channel.PF_TARN_PLUME) || pack.rmb <= HIGHEST_PRICE;
      if (isOffered && pack.group !== (packs[packs.length - 1]?.group ?? 0)) packs.push(pack);
    }
    return packs.sort((a, b) => a.group - b.group || a.id - b.id);
  }
}
