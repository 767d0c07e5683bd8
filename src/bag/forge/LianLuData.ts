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

/** The fires of the forge, by their numbers. */
export const FIRES = [1, 2, 3, 4];
/** The last one burns only for who has bought the fund. */
export const FUND_FIRE = 4;
export const FUND = 272;

/** A fire, and what is made there. */
export type Fire = readonly [fire: number, piece: EquipVo | null];
/** What is made, by fires; a missing one is free. */
export type Cards = Partial<Record<number, { id: number; endTime: number }>>;

/** What forging takes: the material first, then a currency. For reading only. */
export function costOf({ e_cost }: ItemVo): [material: Thing | undefined, money: Thing | undefined] {
  const [material, money] = e_cost.split(';');
  return [firstOf(material), firstOf(money)];
}

/** The best first. */
const inForge = (a: HeldItem, b: HeldItem): number =>
  b.quality - a.quality || b.e_stage - a.e_stage || a.e_type - b.e_type || a.itemId - b.itemId;

/** The forge: what its fires make, and the blueprints that the player has for them. The rest is in `workshop/`. */
export class LianLuData extends WorkshopData {
  static get instance(): LianLuData {
    return only(LianLuData);
  }

  /** The fires are known anew, or something new lies in them. */
  @watched update = 0;
  /** Something was finished or collected. */
  @watched dzaoupdate = 0;
  /** Blueprints were exchanged. */
  @watched dhuanupdate = 0;
  /** Things were melted down or taken apart. */
  @watched fenJieupdate = 0;

  // What the window shows

  /** The type of equipment whose blueprints show; 0 for all. */
  anNiu4 = 0;
  /** The chosen blueprint, and the one that is wanted for it: its number in the table, or 0. */
  dZaoXuanVo: HeldItem | undefined;
  XuanHuanId = 0;

  // The fires

  itemAllist: Fire[] = [];
  private endTimes: number[] = [];

  /** Ms until what lies in each fire is done: 0 or less when it is, and 0 in a free one. */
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

  /** Fires in which something lies that has so much time left. */
  private count(test: (left: number) => boolean): number {
    const { timelist } = this;
    return this.itemAllist.filter(([, piece], i) => piece && test(timelist[i]!)).length;
  }

  get busy(): number {
    return this.count((left) => left > 0);
  }

  /** Whether the player has bought the fund that lights the last fire. */
  get chargeJijin(): boolean {
    return WelfareData.instance.getJiJinCharge(FUND);
  }

  // Blueprints

  /** The player's blueprints for a type of equipment, or all of them. */
  getItemAll(type = 0): HeldItem[] {
    const all = BagData.instance.getitem(ItemFilter.blueprints);
    return all.filter(({ e_type }) => !type || e_type === type).sort(inForge);
  }

  /** What he gets for so many of a blueprint. */
  getTuzhList(blueprint: HeldItem | undefined, count = 1): Given[] {
    const given: Given[] = [];
    if (blueprint)
      addRewards(given, LianLuDefinition.instance.find('item', { value: blueprint.itemId }).reward, count);
    return realOnly(given);
  }

  // Red dots

  /** Whether something is done, or a free fire waits for a blueprint that the player can pay for. */
  setNote4(): boolean {
    const blueprints = BagData.instance.getitem(ItemFilter.blueprints);
    if (this.count((left) => left <= 0) > 0) return blueprints.length > 0;
    const isFree = this.busy < (this.chargeJijin ? FIRES.length : FUND_FIRE - 1);
    return isFree && blueprints.some((one) => costOf(one).every((thing) => isHeld(thing)));
  }
}
