import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The highest value of a random attribute on pieces of one stage. */
export class EquipAttVo extends record({
  id: num(),
  stage: num(),
  /** The code of the attribute. */
  effect: text(),
  value1: num(),
  /** The highest value. */
  value2: num(),
}) {}

export class EquipAttDefinition extends table('equip_attribute', EquipAttVo, 'stage', 'effect') {}
