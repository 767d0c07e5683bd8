import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The reward for the best players of the highest grade at the end of a season. */
export class ArenaKingVo extends record({ id: num(), name: text(), reward: text() }) {}

export class ArenaKingDefinition extends table('wf_jjc_dw_king', ArenaKingVo, 'id') {}
