import { table } from './Definition';
import { num, record, text } from './record';

/** The reward for a range of places in a ranking. A band from 0 to 0 is for everybody who takes part. */
export interface Band {
  from: number;
  to: number;
  /**
   * The least value, such as points, that the player needs besides the place. With less they get the reward of a
   * later band.
   */
  value?: number;
  /** A reward string. */
  reward: string;
}

/** A band of one of the rankings. */
export class HDRankRewardVo
  extends record({
    id: num(),
    ranking_id: num(),
    /** The least value that a player needs for this band. What is measured depends on the ranking. */
    value: num(),
    /** The first and the last place, "4,10". */
    condition: text(),
    reward: text(),
    /** The best part of the reward, which shows by itself, and its name. */
    extra_reward: text(),
    name: text(),
  })
  implements Band
{
  get from(): number {
    return Number(this.condition.split(',')[0]);
  }

  get to(): number {
    return Number(this.condition.split(',')[1]);
  }
}

/** The rewards of all rankings. See `bandsOf` and `bandOf`. */
export class HDRankRewardDefinition extends table('hd_ranking_reward', HDRankRewardVo, 'id', 'ranking_id') {}

/** The bands of a ranking, the best first. */
export const bandsOf = (ranking: number): readonly HDRankRewardVo[] =>
  [...HDRankRewardDefinition.instance.by('ranking_id', ranking)].sort((a, b) => a.id - b.id);

/** The band for a place. If the player's value `has` is too small for it, the next one for which it is enough. */
export const bandAt = <B extends Band>(
  bands: readonly B[],
  rank: number,
  has = Number.POSITIVE_INFINITY,
): B | undefined => (rank > 0 ? bands.find(({ to, value = 0 }) => rank <= to && value <= has) : undefined);

/** The band for a place in a ranking; undefined for 0, which is no place. */
export const bandOf = (ranking: number, rank: number): HDRankRewardVo | undefined =>
  bandAt(bandsOf(ranking), rank);
