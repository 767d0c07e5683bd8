import { DropDefinition } from '../../core/tables/DropDefinition';
import type { Band } from '../../core/tables/HDRankRewardDefinition';
import { BossRewardDefinition } from './WorldBossDefinition';

/** Rows of the table that are about the world boss. */
const WORLD = 1;
/** Something left to chance, among the entries of a reward. */
const DROP = /\[drop[:,](\d+)[^\]]*\]/g;

const dropOf = (id: string | undefined) => DropDefinition.instance.row(id ?? 0);

/** What the damage done to a boss brings. */
export interface Prizes {
  /** For places in the ranking. */
  bands: readonly Band[];
  /** For everybody who takes part, as a reward string; of what is left to chance, the best of it. */
  forAll: string;
  /** How likely that is, in percent. */
  chance: number;
}

/** Tells what is for everybody from what is for places in the ranking. */
export function prizesIn(rows: readonly Band[]): Prizes {
  const forAll = rows.find(({ from }) => from === 0)?.reward ?? '';
  return {
    bands: rows.filter(({ from }) => from > 0),
    forAll: forAll.replace(DROP, (_, id) => dropOf(id).client_reward.split(';')[0] ?? ''),
    chance: [...forAll.matchAll(DROP)].map(([, id]) => dropOf(id).pro).pop() ?? 0,
  };
}

/** The same for a world boss. */
export const rewardsOf = (level: number): Prizes =>
  prizesIn(BossRewardDefinition.instance.by('boss_level', level).filter(({ type }) => type === WORLD));
