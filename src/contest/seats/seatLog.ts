import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { LogPopup } from '../../ui/log/LogPopup';
import { CrossAllRzhEvent } from './SeatEvents';

const TITLE = 1007418;

/** What has happened to the player's seat, and his challenges. */
export function showSeatLog(): void {
  LogPopup.instance.show(TITLE, (take) => dispatch(new CrossAllRzhEvent({ take })));
}
