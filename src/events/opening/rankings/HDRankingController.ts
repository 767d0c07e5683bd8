/*
 * Requests the standings of a day ranking and files the reply in `PaiHangData` under the ranking's
 * id. The player's own entry is passed along separately, and the details of the other players are
 * requested through `SingleRoleData`.
 */
import { Constants } from '../../../core/Constants';
import { FrontController } from '../../../core/mvc/FrontController';
import { RmList } from '../../../core/net/RmList';
import { ServerQuery } from '../../../core/net/ServerCommand';
import { RoleData } from '../../../heroes/RoleData';
import { SingleRoleData } from '../../../social/profile/SingleRoleData';
import { type BillVo, PaiHangData } from '../../../social/rankings/PaiHangData';
import { HDRankingEvent } from './HDRankingEvents';

type Entry = Pick<BillVo, 'pid' | 'rank' | 'name' | 'value'>;

/** Marks a player whose name and looks are requested separately. */
const visited = (entry: Entry): BillVo => ({ ...entry, show: true });

class HDRankingCommand extends ServerQuery<HDRankingEvent, Entry[] | undefined> {
  command = RmList.WAR_HDRANKINGCHAXUN;

  done(reply: Entry[] | undefined, { data }: HDRankingEvent): void {
    // Without a reply nothing is stored, so known standings stay. Any other reply that is not an
    // array is stored as an empty ranking.
    if (!reply) return;
    const entries = Array.isArray(reply) ? reply.map(visited) : [];
    const pid = Number(RoleData.instance.pid);
    SingleRoleData.instance.getsinglexx(entries.map((entry) => entry.pid).filter((id) => Number(id) !== pid));
    // Both ids are compared as numbers, so text and number match. Stays undefined if the player is
    // not ranked.
    const own = entries.find((entry) => Number(entry.pid) === pid);
    PaiHangData.instance.take(data.rankId, entries, own);
  }
}

/** Sends the requests of the day rankings. */
export class HDRankingController extends FrontController {
  constructor() {
    super(Constants.UI_ID_HDRANKING);
    this.addCommand(HDRankingEvent, HDRankingCommand);
  }
}
