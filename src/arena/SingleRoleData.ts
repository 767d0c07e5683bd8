import type { EquipVo } from '../bag/equipment/EquipDefinition';
import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The player whose profile is shown. */
export class SingleRoleData extends Data {
  static get instance(): SingleRoleData {
    return only(SingleRoleData);
  }

  /** The tab that opens, and whose profile. */
  anNiu = 0;
  pid = 0;
  /** The hero screens show a hero of this player. */
  singleBol = false;
  /** Players whose profiles the server has told, by id. */
  singlist: Record<string, unknown> = {};
  /** What the heroes of the player wear whose hero the hero screens show. */
  fristEVo: EquipVo[] = [];
  fristVo?: { pid: string | number; name?: string };
}
