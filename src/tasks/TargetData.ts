import { Data } from '../core/mvc/Data';
import type { TitleVo } from '../core/tables/TitleVo';
import { only } from '../core/util/only';

/** Tasks and titles. */
export class TargetData extends Data {
  static get instance(): TargetData {
    return only(TargetData);
  }

  readonly titles: TitleVo[] = [];
  /** The last campaign battle won the next stage, or brought the player into another chapter. */
  dungeonChange = false;
  areaChange = false;
}
