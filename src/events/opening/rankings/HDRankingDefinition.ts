import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';
import { serverNow } from '../../../core/time/serverNow';
import { DAY, SECOND } from '../../../core/time/units';
import { RoleData } from '../../../heroes/RoleData';

/** How a ranking stands. In this order they are listed. */
export enum Phase {
  running,
  coming,
  ended,
}

/** A ranking that runs on some of the server's first days. */
export class HDRankingVo extends record({
  id: num(),
  name: text(),
  /** "4,6": it begins when the fourth day is over, or with the server for 1, and ends with the sixth. */
  day: text(),
  intro: text(),
}) {
  /** The first number of its days. */
  get first(): number {
    return Number(this.day.split(',')[0]);
  }

  private get last(): number {
    return Number(this.day.split(',')[1]);
  }

  get phase(): Phase {
    const now = RoleData.instance.getMvcTime * SECOND;
    if (now >= DAY * this.last) return Phase.ended;
    return this.first === 1 || now >= DAY * this.first ? Phase.running : Phase.coming;
  }

  /** When it ends, in ms of the server's clock; 0 unless it runs. */
  get endTime(): number {
    if (this.phase !== Phase.running) return 0;
    return serverNow() + DAY * this.last - RoleData.instance.getMvcTime * SECOND;
  }
}

export class HDRankingDefinition extends table('hd_ranking', HDRankingVo, 'id') {}

/** All of them: those that run, those to come, those that are over. */
export const dayRankings = (): HDRankingVo[] =>
  [...HDRankingDefinition.instance.rows].sort((a, b) => a.phase - b.phase || a.id - b.id);
