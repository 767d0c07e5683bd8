import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

/** The costs and attributes of strengthening, refining and stars, for weapons of one quality at a level. */
export class ArmsLevelVo extends record({
  id: num(),
  level: num(),
  quality: num(),
  str_effect: text(),
  str_consume: text(),
  ref_effect: text(),
  ref_consume: text(),
  star_consume: num(),
  star_effect: text(),
  ref_max: num(),
}) {}

export class ArmsLevelDefinition extends table('wf_arms_level', ArmsLevelVo, 'id') {
  declare static readonly instance: ArmsLevelDefinition;

  getArmsVo(level: number, quality: number): ArmsLevelVo | undefined {
    return this.rows.find((row) => row.level === level && row.quality === quality);
  }
}
