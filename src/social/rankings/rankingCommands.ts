/*
 * Passes server replies on to `PaiHangData`, whose counters then redraw the views.
 * `takeMilestones` serves both the query here and the claim in `PaiHangController`.
 */
import { RmList } from '../../core/net/RmList';
import { ServerQuery } from '../../core/net/ServerCommand';
import { HongDianData } from '../../mainscreen/HongDianData';
import { type BillVo, type MilestoneEntry, PaiHangData } from './PaiHangData';
import type { PaiHangEvent, PaiHangRwEvent } from './PaiHangEvents';

interface RankReply {
  ranks?: BillVo[];
  rankUser?: BillVo;
}

export class PaiHangCommand extends ServerQuery<PaiHangEvent, RankReply | undefined> {
  command = RmList.WAR_RANK;

  done(reply: RankReply | undefined, { data }: PaiHangEvent): void {
    // Without a reply the last ranking stays. A reply without `ranks` is stored as an empty list.
    if (reply) PaiHangData.instance.take(data.type, reply.ranks, reply.rankUser);
  }
}

/** The server sends milestones as a list, or as an object with the milestones as its values. */
export type Milestones = readonly MilestoneEntry[] | Record<string, MilestoneEntry> | undefined;

/**
 * `Object.values` gives the same list for an array and for an object. It replaces all milestones
 * of the ranking, and `HongDianData` is told afterwards, when the new states can be read.
 */
export function takeMilestones(rankType: number, reply: Milestones): void {
  if (!reply) return;
  PaiHangData.instance.takeMilestones(rankType, Object.values(reply));
  HongDianData.instance.update++;
}

export class PaiHangRwCommand extends ServerQuery<PaiHangRwEvent, Milestones> {
  command = RmList.WAR_RANKRWCHAX;

  done(reply: Milestones, { data }: PaiHangRwEvent): void {
    takeMilestones(data.type, reply);
  }
}
