/*
 * Defines the `share` table with rows keyed by `id`, which callers look up by `ShareKind`.
 */
import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** The reward for a `ShareKind`. */
export class ShareRewardVo extends record({ id: num(), pic: text(), reward: text() }) {}

export class ShareRewardDefinition extends table('share', ShareRewardVo, 'id') {}
