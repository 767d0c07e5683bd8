import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** A star that heroes of one quality can reach. */
export class StarVo extends record({
  quality: num(),
  star: num(),
  effect: text(),
  /** Fragments of the hero needed for the next star. */
  cost: num(),
  /** 1: the highest star of the quality. */
  max_star: num(),
}) {}

/** The stars that heroes can reach, by quality and star. */
export class StarDefinition extends table('hero_star', StarVo, 'quality', 'star') {
  declare static readonly instance: StarDefinition;

  /** The highest star of a quality. */
  getMaxStar(quality: number): number | undefined {
    return this.by('quality', Number(quality)).find((row) => row.max_star === 1)?.star;
  }
}
