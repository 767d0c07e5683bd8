import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

export enum MilestoneState {
  running = 1,
  claimable,
  claimed,
}

/** The two lists of milestones: of the server and of the player. */
export enum MilestoneList {
  /** One player has to reach it first. Then all players get the reward. */
  server = 1,
  own,
}

/** A milestone in a ranking. */
export class PaiHangRwVo extends record({
  id: num(),
  /** See `MilestoneList`. */
  type: num(),
  /** The text, with gaps for the two values. */
  intro: text(),
  value: text(),
  reward: text(),
  /** The ranking's number for its milestones. */
  rankType: num(),
}) {
  isTrue = MilestoneState.running;
  exp = 0;
  expBg = 0;
  /** The player who got there first. */
  pid: number | string = 0;
  name = '';
  pictureId = 0;
  level = 0;
  titleId = 0;
}

export class PaiHangRwDefinition extends table('server_rank_task', PaiHangRwVo, 'id') {}
