import { table } from './Definition';
import { num, record, text } from './record';

/** What some places in a ranking bring; from 0 to 0 it is for everybody who takes part. */
export interface Band {
  from: number;
  to: number;
  /** What it takes besides the place; whoever has less gets what a later band brings. */
  value?: number;
  /** A reward string. */
  reward: string;
}

/** A band of one of the rankings. */
export class HDRankRewardVo
  extends record({
    id: num(),
    ranking_id: num(),
    /** What it takes to stand here; what that is depends on the ranking. */
    value: num(),
    /** The first and the last place, "4,10". */
    condition: text(),
    reward: text(),
    /** The best of it, to be shown by itself, and how it is called. */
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

/** What the places in rankings bring. See `bandsOf` and `bandOf`. */
export class HDRankRewardDefinition extends table('hd_ranking_reward', HDRankRewardVo, 'id', 'ranking_id') {}

/** The bands of a ranking, the best first. */
export const bandsOf = (ranking: number): readonly HDRankRewardVo[] =>
  [...HDRankRewardDefinition.instance.by('ranking_id', ranking)].sort((a, b) => a.id - b.id);

/** The one of these bands in which a place lies, or the best for which the player's value is enough. */
export const bandAt = <B extends Band>(
  bands: readonly B[],
  rank: number,
  has = Number.POSITIVE_INFINITY,
): B | undefined => (rank > 0 ? bands.find(({ to, value = 0 }) => rank <= to && value <= has) : undefined);

/** What a place in a ranking brings; nothing for no place, 0. */
export const bandOf = (ranking: number, rank: number): HDRankRewardVo | undefined =>
  bandAt(bandsOf(ranking), rank);
