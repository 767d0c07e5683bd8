import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

/** On which side of the trunk a branch grows; none is 0. */
export type Branch = -1 | 0 | 1;

/** The shape of a tree. */
export class wf_lumberingTreeVo extends record({
  id: num(),
  /** Its pieces from the foot up, "[1,0];[0,0]": a branch on the left, a branch on the right. */
  group: text(),
}) {
  get branches(): Branch[] {
    return this.group.split(';').map((piece) => (Number(piece[3]) - Number(piece[1]) || 0) as Branch);
  }
}

export class WF_LumberingTreeDefinition extends table('wf_lumbering_tree', wf_lumberingTreeVo, 'id') {}
