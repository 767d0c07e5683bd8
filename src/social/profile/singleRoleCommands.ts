/*
 * Two commands write to shared data: one stores the players from a server reply, the other sets
 * the player's own picture straight from its event.
 */
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { ServerQuery } from '../../core/net/ServerCommand';
import { RoleData } from '../../heroes/RoleData';
import { type PlayerBaseInfo, SingleRoleData } from './SingleRoleData';
import type { SinglePfEvent, SingleXXEvent } from './SingleRoleEvents';

/** Takes in the base data of players. */
export class SingleXXCommand extends ServerQuery<SingleXXEvent, PlayerBaseInfo[] | object> {
  command = RmList.RE_ROLEXINGXI;

  done(players: PlayerBaseInfo[] | object): void {
    // A reply that is a plain object adds nobody and leaves `told` as it was.
    if (!Array.isArray(players)) return;
    for (const player of players) SingleRoleData.instance.addPaly(player);
    // Rises once per list, after the last player is in, and for an empty list too.
    SingleRoleData.instance.told++;
  }
}

export class SinglePfCommand implements ICommand<SinglePfEvent> {
  execute({ data }: SinglePfEvent): void {
    if (data) RoleData.instance.pictureId = Number(data.skinId);
  }
}
