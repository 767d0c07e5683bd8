import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { LogPopup } from '../../ui/log/LogPopup';
import { CrossAllRzhEvent } from './SeatEvents';

const TITLE = 1007418;

/** Shows the log of the player's seat and of their challenges. */
export function showSeatLog(): void {
  LogPopup.instance.show(TITLE, (take) => dispatch(new CrossAllRzhEvent({ take })));
}
