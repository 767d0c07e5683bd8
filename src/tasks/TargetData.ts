import { Data, watched } from '../core/mvc/Data';
import type { TitleVo } from '../core/tables/TitleDefinition';
import { only } from '../core/util/only';

/** Tasks and titles. */
export class TargetData extends Data {
  static get instance(): TargetData {
    return only(TargetData);
  }

  @watched update = 0;
  readonly titles: TitleVo[] = [];
  achieveLv = 0;
  /** The stage of the last chapter reward that was claimed; 0 for none. */
  hasRewardId = 0;
  /** The last campaign battle won the next stage, or brought the player into another chapter. */
  dungeonChange = false;
  areaChange = false;
  /** A task's red dot may have changed. */
  @watched noteChange = 0;
}
