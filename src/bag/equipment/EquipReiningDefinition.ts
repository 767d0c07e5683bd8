import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What refining gives a piece, and what one step costs. */
export class EquipReiningVo extends record({
  /** The piece's place on a hero. */
  type: num(),
  quality: num(),
  effect: text(),
  cost: text(),
}) {}

/** Refining by place and quality. */
export class EquipReiningDefinition extends table('equip_refine', EquipReiningVo, 'type', 'quality') {}
