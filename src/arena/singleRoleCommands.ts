/*
 * Stores the profiles of other players in `SingleRoleData` and signals their arrival.
 */
import { RmList } from '../core/net/RmList';
import { ServerCommand } from '../core/net/ServerCommand';
import { type PlayerBaseInfo, SingleRoleData } from './SingleRoleData';
import type { SingleXXEvent } from './SingleRoleEvents';

/** Takes in who other players are. */
export class SingleXXCommand extends ServerCommand<SingleXXEvent, PlayerBaseInfo[] | object> {
  command = RmList.RE_ROLEXINGXI;

  done(players: PlayerBaseInfo[] | object): void {
    if (!Array.isArray(players)) return;
    for (const player of players) SingleRoleData.instance.addPaly(player);
    // Raised once after the loop, so watchers find the whole batch stored. A reply that is no list
    // never gets here.
    SingleRoleData.instance.told++;
  }
}
