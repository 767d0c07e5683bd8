import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The equipment of the heroes. */
export class EquipData extends Data {
  static get instance(): EquipData {
    return only(EquipData);
  }

  /** What can be improved now, by the hero's own id. */
  readonly canupList: Record<number, { canNote: boolean } | undefined> = {};
}
