import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

export enum BossKind {
  own = 1,
  /** A boss that all members fight. */
  guild = 2,
}

/** A boss of the guild's trial. */
export class CountryTrialVo extends record({
  id: num(),
  stage: num(),
  monster_level: num(),
  monster_group: text(),
  /** The reward for a fight against the guild's boss. */
  reward: text(),
  /** The chest that one of the player's own bosses leaves. */
  reward_box: text(),
  type: num(),
  difficulty: num(),
  map: num(),
}) {}

/** The bosses of the trial, stage by stage. */
export class CountryTrialDefinition extends table('country_trial', CountryTrialVo, 'id') {}

const bosses = () => CountryTrialDefinition.instance;

export const trialStages = (): number[] => [...new Set(bosses().rows.map(({ stage }) => stage))];

/** The player's own bosses on a stage, at one difficulty. */
export const ownBosses = (stage: number, difficulty: number): readonly CountryTrialVo[] =>
  bosses()
    .by('stage', stage)
    .filter((row) => row.type === BossKind.own && row.difficulty === difficulty);

/** The boss on a stage that the whole guild fights. It is the same for all difficulties. */
export const guildBoss = (stage: number): CountryTrialVo | undefined =>
  bosses()
    .by('stage', stage)
    .find(({ type }) => type === BossKind.guild);
