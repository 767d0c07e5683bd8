import { table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';
import { serverNow } from '../../../core/time/serverNow';
import { DAY, SECOND } from '../../../core/time/units';
import { RoleData } from '../../../heroes/RoleData';

/** Phase of a ranking. They are listed in this order. */
export enum Phase {
  running,
  coming,
  ended,
}

/** A ranking that runs on certain days after the server's opening. */
export class HDRankingVo extends record({
  id: num(),
  name: text(),
  /**
   * For example "4,6": from the end of day 4 to the end of day 6. A ranking that starts with 1 begins when the server
   * opens.
   */
  day: text(),
  intro: text(),
}) {
  /** The day with which the ranking starts, see `day`. */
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

  /** When the ranking ends, in ms of the server's clock. 0 if it does not run. */
  get endTime(): number {
    if (this.phase !== Phase.running) return 0;
    return serverNow() + DAY * this.last - RoleData.instance.getMvcTime * SECOND;
  }
}

export class HDRankingDefinition extends table('hd_ranking', HDRankingVo, 'id') {}

/** All day rankings: first those that run, then those to come, then those that have ended. */
export const dayRankings = (): HDRankingVo[] =>
  [...HDRankingDefinition.instance.rows].sort((a, b) => a.phase - b.phase || a.id - b.id);
