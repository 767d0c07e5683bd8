import { ErrorCode } from '../../ui/text/ErrorCode';
import { SeatData, SeatPhase } from './SeatData';

const CLOSED = 100234;

/** Whether the fight for the seats is on but closed to the player. If so, a message says that. */
export function areSeatsClosed(): boolean {
  const { allType, status } = SeatData.instance;
  const isClosed = allType === SeatPhase.fighting && status === 0;
  if (isClosed) ErrorCode.addCode(CLOSED);
  return isClosed;
}
