import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The four percentages that each level of a kind of resonance adds. */
export class EquipResonateVo extends record({ type: num(), effect: text() }) {}

export class EquipResonateDefinition extends table('equip_resonate', EquipResonateVo, 'type') {}
