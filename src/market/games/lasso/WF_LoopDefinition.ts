import { type Table, table } from '../../../core/tables/Definition';
import { num, record, text } from '../../../core/tables/record';

export enum Animal {
  ox = 1,
  sheep,
  horse,
}

/** An animal of the lasso game. It runs only while the player's score lies in its band. */
export class wf_loopVo extends record({
  id: num(),
  /** The band of scores in which it runs; `condition`: where that begins and ends, as in "0;15". */
  type: num(),
  condition: text(),
  animal: num(),
  /** Its speed in points a second. */
  move: num(),
  reward: text(),
  score: num(),
  /** How often it comes, compared with the others of its band. */
  weight: num(),
}) {
  get band(): [from: number, to: number] {
    const [from = 0, to = 0] = this.condition.split(';').map(Number);
    return [from, to];
  }
}

export class WF_LoopDefinition extends table('wf_loop', wf_loopVo, 'id') {
  declare static readonly instance: WF_LoopDefinition & Table<wf_loopVo>;

  /** The band of a score. Scores above the last band count as in it. */
  getTypeByScore(score: number): number | undefined {
    const last = this.rows[this.rows.length - 1]?.type;
    return this.rows.find(({ type, band: [from, to] }) => (score <= to ? score >= from : type === last))
      ?.type;
  }

  /** Picks an animal by its weight, for a random number from 0 to 1. */
  getVoByRandomNum(random: number, score: number): Readonly<wf_loopVo> | undefined {
    const band = this.by('type', this.getTypeByScore(score) ?? 0);
    const whole = band.reduce((sum, { weight }) => sum + weight, 0);
    let left = random * whole;
    for (const animal of band) {
      left -= animal.weight;
      if (left <= 0) return animal;
    }
    return band[band.length - 1];
  }

  /** 1 for the fewest points that an animal brings, 2 for the next… */
  rankOf(score: number): number {
    return [...new Set(this.rows.map((row) => row.score))].indexOf(score) + 1;
  }
}
