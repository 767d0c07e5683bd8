import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What a star gives a piece, and the two materials that it takes. */
export class EquipStarVo extends record({
  /** The piece's place on a hero. */
  type: num(),
  quality: num(),
  stage: num(),
  effect: text(),
  cost: text(),
  cost2: text(),
}) {}

/** Stars by place, quality and stage. */
export class EquipStarDefinition extends table('equip_star', EquipStarVo, 'type', 'quality', 'stage') {}
