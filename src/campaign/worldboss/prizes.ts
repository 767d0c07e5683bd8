import { DropDefinition } from '../../core/tables/DropDefinition';
import { BossRewardDefinition } from '../WorldBossDefinition';

/** Rows of the table that are about the world boss. */
const WORLD = 1;
/** Something left to chance, among the entries of a reward. */
const DROP = /\[drop[:,](\d+)[^\]]*\]/g;

const dropOf = (id: string | undefined) => DropDefinition.instance.row(id ?? 0);

/** What the damage done to a world boss brings. */
export function rewardsOf(level: number) {
  const rows = BossRewardDefinition.instance.by('boss_level', level).filter(({ type }) => type === WORLD);
  const forAll = rows.find(({ rank_min, rank_max }) => !rank_min && !rank_max)?.reward ?? '';
  return {
    /** For places in the ranking. */
    bands: rows.filter(({ rank_min, rank_max }) => rank_min && rank_max),
    /** For everybody who takes part; of what is left to chance, the best of it. */
    forAll: forAll.replace(DROP, (_, id) => dropOf(id).client_reward.split(';')[0] ?? ''),
    /** How likely that is, in percent. */
    chance: [...forAll.matchAll(DROP)].map(([, id]) => dropOf(id).pro).pop() ?? 0,
  };
}
