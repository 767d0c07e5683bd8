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

  getCountryLv(tower: number): number {
    return this.lvList[tower] ?? 0;
  }
}
