import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The text about the result of a chance meeting. */
export class MiJingShJVo extends record({ id: num(), talk: text() }) {}

export class MiJingShJDefinition extends table('secret_random', MiJingShJVo, 'id') {}
