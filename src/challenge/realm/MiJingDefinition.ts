import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A chapter at one of its three difficulties. */
export class MiJingVo extends record({
  id: num(),
  /** Chapters are counted from 2. */
  stage: num(),
  /** Difficulty, 1 to 3. */
  type: num(),
  stage_name: text(),
  /** Player level needed to enter. */
  lord_level: num(),
  /** Picture of the land. */
  map: text(),
  /** Background of its battles. */
  battle_map: num(),
  wj_reward: text(),
  city_reward: text(),
  hole_reward: text(),
  village_reward: text(),
  monster_reward: text(),
  boss_reward: text(),
  /** The rewards of a friend who helps, and of the player who has summoned the boss. */
  summon_reward1: text(),
  summon_reward2: text(),
  /** The monster group that the player can summon. */
  summon_monster: num(),
  /** The rewards shown with the choice of a difficulty, and names to show instead of their own, separated by ";". */
  client_reward: text(),
  client_reward_name: text(),
}) {}

/** The chapters of the secret realm. */
export class MiJingDefinition extends table('secret_main', MiJingVo, 'id') {
  declare static readonly instance: MiJingDefinition;

  /** The row of a chapter at a difficulty. An empty record if there is none. */
  getVo1(stage: number, type: number): Readonly<MiJingVo> {
    return this.by('stage', stage).find((row) => row.type === type) ?? new MiJingVo();
  }

  /** The first row of each chapter, in their order. */
  getListVo(): Readonly<MiJingVo>[] {
    const first = new Map<number, Readonly<MiJingVo>>();
    for (const row of this.rows) if (!first.has(row.stage)) first.set(row.stage, row);
    return [...first.values()].sort((a, b) => a.stage - b.stage);
  }
}
