import { Data } from '../core/mvc/Data';
import { only } from '../core/util/only';

/** The player whose profile is shown. */
export class SingleRoleData extends Data {
  static get instance(): SingleRoleData {
    return only(SingleRoleData);
  }

  fristVo?: { pid: string | number; name?: string };
}
