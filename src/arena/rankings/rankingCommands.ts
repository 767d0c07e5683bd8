/*
 * Asks for one ranking and stores the reply in `PaiHangData`.
 */
import { RmList } from '../../core/net/RmList';
import { ServerQuery } from '../../core/net/ServerCommand';
import { type BillVo, PaiHangData } from '../PaiHangData';
import type { PaiHangEvent } from './PaiHangEvents';

interface RankReply {
  ranks?: BillVo[];
  rankUser?: BillVo;
}

export class PaiHangCommand extends ServerQuery<PaiHangEvent, RankReply | undefined> {
  command = RmList.WAR_RANK;

  done(reply: RankReply | undefined, { data }: PaiHangEvent): void {
    // The type comes from the request, so each reply is filed under the ranking it was asked for.
    // An empty reply changes nothing.
    if (reply) PaiHangData.instance.take(data.type, reply.ranks, reply.rankUser);
  }
}
