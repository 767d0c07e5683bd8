import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A step of a daily dungeon. */
export class CopyVo extends record({
  id: num(),
  /** Number of the dungeon. */
  type: num(),
  /** Number of the step, from 1. */
  stage: num(),
  /** The step opens after this stage of the campaign. */
  open_level: num(),
  map_pic: text(),
  /** Attempts a day. */
  times: num(),
  reward: text(),
}) {}

export class CopyDefinition extends table('stage_daily', CopyVo, 'id') {
  declare static readonly instance: CopyDefinition;

  /** The step after this one. */
  getNextVo(type: number, stage: number): CopyVo | undefined {
    return this.by('type', type).find((step) => step.stage === stage + 1);
  }
}
