import { arrivedOnMainScreen } from '../mainscreen/idle/welcome';
import { arrivals } from '../mainscreen/scene/queries';

/**
 * Features that ask the server for their state as soon as the player stands on the main screen, and again on
 * each new day. When and in which order they ask stands in `mainscreen/scene/opening.ts`:
 *
 *     answers(FriendController, { FriendEvent, FriendChaXEvent });
 */
export function installQueries(): void {
  arrivals.push(arrivedOnMainScreen);
}
