import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The attributes that a star gives a piece, and its two materials. */
export class EquipStarVo extends record({
  /** The place on a hero where the piece is worn. */
  type: num(),
  quality: num(),
  stage: num(),
  effect: text(),
  cost: text(),
  cost2: text(),
}) {}

/** Stars by place, quality and stage. */
export class EquipStarDefinition extends table('equip_star', EquipStarVo, 'type', 'quality', 'stage') {}
