import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The attributes that refining gives a piece, and the cost of one step. */
export class EquipReiningVo extends record({
  /** The place on a hero where the piece is worn. */
  type: num(),
  quality: num(),
  effect: text(),
  cost: text(),
}) {}

/** Refining by place and quality. */
export class EquipReiningDefinition extends table('equip_refine', EquipReiningVo, 'type', 'quality') {}
