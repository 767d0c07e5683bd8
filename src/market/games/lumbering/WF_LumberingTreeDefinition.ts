import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

/** The side of the trunk on which a branch grows: -1 left, 1 right, 0 none. */
export type Branch = -1 | 0 | 1;

/** The shape of a tree. */
export class wf_lumberingTreeVo extends record({
  id: num(),
  /** Its pieces from the foot up, as in "[1,0];[0,0]": whether each has a branch on the left, and on the right. */
  group: text(),
}) {
  get branches(): Branch[] {
    return this.group.split(';').map((piece) => (Number(piece[3]) - Number(piece[1]) || 0) as Branch);
  }
}

export class WF_LumberingTreeDefinition extends table('wf_lumbering_tree', wf_lumberingTreeVo, 'id') {}
