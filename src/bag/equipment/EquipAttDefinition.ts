import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** How high a random attribute can be on the pieces of a stage. */
export class EquipAttVo extends record({
  id: num(),
  stage: num(),
  /** An attribute's code. */
  effect: text(),
  value1: num(),
  /** The most that it can be. */
  value2: num(),
}) {}

export class EquipAttDefinition extends table('equip_attribute', EquipAttVo, 'stage', 'effect') {}
