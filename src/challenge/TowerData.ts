import { Data, watched } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The towers. */
export class TowerData extends Data {
  static get instance(): TowerData {
    return only(TowerData);
  }

  /** The floor reached in each tower. */
  lvList: Partial<Record<number, number>> = {};
  @watched numUpdate = 0;
  /** The next fight starts by itself. */
  chxuZhd = false;
  /** What is known of each tower's red dot and seat; asked for anew each day. */
  noteList: unknown[] = [];
  noteList1: unknown[] = [];
  bolList: unknown[] = [];
  /** Whether the player has lined up who defends his seat. */
  baocBol1 = 0;

  getCountryLv(tower: number): number {
    return this.lvList[tower] ?? 0;
  }
}
