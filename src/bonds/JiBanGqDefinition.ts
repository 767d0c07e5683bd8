import { table } from '../core/tables/Definition';
import { num, record, text } from '../core/tables/record';

/** Difficulties of a bond battle. A hero needs at least as many stars. */
export const GRADES = [1, 2, 3, 4, 5, 6] as const;
export type Grade = (typeof GRADES)[number];

/** A battle, as the line-up shows it. */
interface Stage {
  title: string;
  /** Groups of monsters, one for each wave, separated by ";". */
  groups: string;
  reward: string;
  /** Whether all monsters are shown. Otherwise only the boss is. */
  everybody: boolean;
}

const EVERYBODY = '1';

/** The battles of a hero: the story, and bond battles (`mq`) for each difficulty. */
export class JiBanGqVo extends record({
  id: num(),
  hero_id: num(),
  /** The hero's story: title, enemies, and the reward for each quality. */
  story_name: text(),
  story_stage: text(),
  story_quality1_reward: text(),
  story_quality2_reward: text(),
  story_quality3_reward: text(),
  story_quality4_reward: text(),
  story_show_type: text(),
  mq1_stage: text(),
  mq2_stage: text(),
  mq3_stage: text(),
  mq4_stage: text(),
  mq5_stage: text(),
  mq6_stage: text(),
  mq1_stage_reward: text(),
  mq2_stage_reward: text(),
  mq3_stage_reward: text(),
  mq4_stage_reward: text(),
  mq5_stage_reward: text(),
  mq6_stage_reward: text(),
  mq1_stage_name: text(),
  mq2_stage_name: text(),
  mq3_stage_name: text(),
  mq4_stage_name: text(),
  mq5_stage_name: text(),
  mq6_stage_name: text(),
  /** For each difficulty, separated by ";": 1 if all monsters are shown, otherwise only the boss is. */
  mq_show_type: text(),
}) {
  storyOf(quality: 1 | 2 | 3 | 4): Stage {
    return {
      title: this.story_name,
      groups: this.story_stage,
      reward: this[`story_quality${quality}_reward`],
      everybody: this.story_show_type === EVERYBODY,
    };
  }

  stageOf(grade: Grade): Stage {
    return {
      title: this[`mq${grade}_stage_name`],
      groups: this[`mq${grade}_stage`],
      reward: this[`mq${grade}_stage_reward`],
      everybody: this.mq_show_type.split(';')[grade - 1] === EVERYBODY,
    };
  }
}

export class JiBanGqDefinition extends table('yoke_stage', JiBanGqVo, 'hero_id') {}
