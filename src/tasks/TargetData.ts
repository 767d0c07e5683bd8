import { Data } from '../core/mvc/Data';
import type { TitleVo } from '../core/tables/TitleVo';
import { only } from '../core/util/only';

/** Tasks and titles. */
export class TargetData extends Data {
  static get instance(): TargetData {
    return only(TargetData);
  }

  readonly titles: TitleVo[] = [];
}
