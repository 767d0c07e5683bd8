import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** What each level of a kind of resonance gives: four percentages. */
export class EquipResonateVo extends record({ type: num(), effect: text() }) {}

export class EquipResonateDefinition extends table('equip_resonate', EquipResonateVo, 'type') {}
