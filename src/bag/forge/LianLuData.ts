import { watched } from '../../core/mvc/Data';
import type { ItemVo } from '../../core/tables/ItemDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { dotsChangeAt } from '../../mainscreen/dots';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { firstOf, type Thing } from '../../ui/cells/things';
import { isHeld } from '../../ui/holdings';
import { EquipDefinition, type EquipVo } from '../equipment/EquipDefinition';
import { BagData, type HeldItem, ItemFilter } from '../inventory/BagData';
import { addRewards, type Given, realOnly } from './GivenVo';
import { LianLuDefinition } from './LianLuDefinition';
import { WorkshopData } from './workshop/WorkshopData';

/** The numbers of the forge's fires. */
export const FIRES = [1, 2, 3, 4];
/** The last fire needs the fund `FUND`. */
export const FUND_FIRE = 4;
export const FUND = 272;

/** A fire, and the piece that is being made there. */
export type Fire = readonly [fire: number, piece: EquipVo | null];
/** The pieces in the fires, by fire. A free fire is missing. */
export type Cards = Partial<Record<number, { id: number; endTime: number }>>;

/** What forging costs: the material, then a currency. Do not change these records. */
export function costOf({ e_cost }: ItemVo): [material: Thing | undefined, money: Thing | undefined] {
  const [material, money] = e_cost.split(';');
  return [firstOf(material), firstOf(money)];
}

/** Puts the best blueprint first. */
const inForge = (a: HeldItem, b: HeldItem): number =>
  b.quality - a.quality || b.e_stage - a.e_stage || a.e_type - b.e_type || a.itemId - b.itemId;

/** The forge: the pieces in its fires, and the player's blueprints. `WorkshopData` has the dormant half. */
export class LianLuData extends WorkshopData {
  static get instance(): LianLuData {
    return only(LianLuData);
  }

  /** Rises when the server has sent what is in the fires, or a new piece was started. */
  @watched update = 0;
  /** Rises when a piece was finished or collected. */
  @watched dzaoupdate = 0;
  /** Rises when blueprints were exchanged. */
  @watched dhuanupdate = 0;
  /** Rises when blueprints were melted down, or things were taken apart. */
  @watched fenJieupdate = 0;

  // Shared by the pages

  /** The type of equipment whose blueprints are listed; 0 for all. */
  anNiu4 = 0;
  /** The chosen blueprint, and the table id of the blueprint that the player wants in exchange, or 0. */
  dZaoXuanVo: HeldItem | undefined;
  XuanHuanId = 0;

  // The fires

  itemAllist: Fire[] = [];
  private endTimes: number[] = [];

  /** ms until the piece in each fire is done. 0 or less when it is done; 0 for a free fire. */
  get timelist(): number[] {
    return this.endTimes.map((end) => end && end - serverNow());
  }

  setCards(cards: Cards = {}): void {
    this.itemAllist = FIRES.map((fire): Fire => {
      const card = cards[fire];
      return [fire, card ? EquipDefinition.instance.getVo(card.id) : null];
    });
    this.endTimes = FIRES.map((fire) => Number(cards[fire]?.endTime ?? 0));
    dotsChangeAt(this, this.endTimes);
  }

  /** The number of pieces in the fires whose remaining time passes the test. */
  private count(test: (left: number) => boolean): number {
    const { timelist } = this;
    return this.itemAllist.filter(([, piece], i) => piece && test(timelist[i]!)).length;
  }

  get busy(): number {
    return this.count((left) => left > 0);
  }

  /** Whether the player owns the fund that opens the last fire. */
  get chargeJijin(): boolean {
    return WelfareData.instance.getJiJinCharge(FUND);
  }

  // Blueprints

  /** The player's blueprints for a type of equipment; 0 for all. */
  getItemAll(type = 0): HeldItem[] {
    const all = BagData.instance.getitem(ItemFilter.blueprints);
    return all.filter(({ e_type }) => !type || e_type === type).sort(inForge);
  }

  /** What the player gets for melting down `count` copies of a blueprint. */
  getTuzhList(blueprint: HeldItem | undefined, count = 1): Given[] {
    const given: Given[] = [];
    if (blueprint)
      addRewards(given, LianLuDefinition.instance.find('item', { value: blueprint.itemId }).reward, count);
    return realOnly(given);
  }

  // Red dots

  /**
   * Whether the player has a blueprint, and either a piece is done, or a fire is free and the blueprint can be paid
   * for.
   */
  setNote4(): boolean {
    const blueprints = BagData.instance.getitem(ItemFilter.blueprints);
    if (this.count((left) => left <= 0) > 0) return blueprints.length > 0;
    const isFree = this.busy < (this.chargeJijin ? FIRES.length : FUND_FIRE - 1);
    return isFree && blueprints.some((one) => costOf(one).every((thing) => isHeld(thing)));
  }
}
