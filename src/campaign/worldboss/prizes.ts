import { DropDefinition } from '../../core/tables/DropDefinition';
import type { Band } from '../../core/tables/HDRankRewardDefinition';
import { BossRewardDefinition } from './WorldBossDefinition';

/** Type of the rows for the world boss. */
const WORLD = 1;
/** A random reward among the entries of a reward string. */
const DROP = /\[drop[:,](\d+)[^\]]*\]/g;

const dropOf = (id: string | undefined) => DropDefinition.instance.row(id ?? 0);

/** Rewards for the damage done to a boss. */
export interface Prizes {
  /** Rewards for places in the ranking. */
  bands: readonly Band[];
  /**
   * Reward for everybody who takes part, as a reward string. A random reward is replaced by the best thing that it
   * can bring.
   */
  forAll: string;
  /** Chance of the random reward, in percent. */
  chance: number;
}

/** Separates the reward for everybody from those for places in the ranking. */
export function prizesIn(rows: readonly Band[]): Prizes {
  const forAll = rows.find(({ from }) => from === 0)?.reward ?? '';
  return {
    bands: rows.filter(({ from }) => from > 0),
    forAll: forAll.replace(DROP, (_, id) => dropOf(id).client_reward.split(';')[0] ?? ''),
    chance: [...forAll.matchAll(DROP)].map(([, id]) => dropOf(id).pro).pop() ?? 0,
  };
}

/** The rewards of the world boss at a level. */
export const rewardsOf = (level: number): Prizes =>
  prizesIn(BossRewardDefinition.instance.by('boss_level', level).filter(({ type }) => type === WORLD));
