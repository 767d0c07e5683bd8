import { table } from '../core/tables/Definition';
import type { Band } from '../core/tables/HDRankRewardDefinition';
import { num, record, text } from '../core/tables/record';

/** The daily reward for a range of places on the ladder. */
export class ArenaRewardVo
  extends record({ id: num(), grade_min: num(), grade_max: num(), reward: text() })
  implements Band
{
  get from(): number {
    return this.grade_min;
  }

  get to(): number {
    return this.grade_max;
  }
}

export class ArenaRewardDefinition extends table('wf_jjc_tt', ArenaRewardVo, 'id') {}
