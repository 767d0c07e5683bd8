import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

export enum MilestoneState {
  running = 1,
  claimable,
  claimed,
}

/** The lists of milestones. */
export enum MilestoneList {
  /** What somebody of the server has to reach first; all are rewarded. */
  server = 1,
  own,
}

/** Something to be reached in a ranking, by one for all or by each. */
export class PaiHangRwVo extends record({
  id: num(),
  /** See `MilestoneList`. */
  type: num(),
  /** Its text, with a place for each of the two values. */
  intro: text(),
  value: text(),
  reward: text(),
  /** The ranking's own number for its milestones. */
  rankType: num(),
}) {
  isTrue = MilestoneState.running;
  exp = 0;
  expBg = 0;
  /** Who got there first. */
  pid: number | string = 0;
  name = '';
  pictureId = 0;
  level = 0;
  titleId = 0;
}

export class PaiHangRwDefinition extends table('server_rank_task', PaiHangRwVo, 'id') {}
