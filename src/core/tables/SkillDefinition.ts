import { table } from './Definition';
import { num, record, text } from './record';

/** What a skill does and how it looks. */
export class SkillVo extends record({
  id: num(),
  /** 2: the skill is cast with an animation of its own. */
  type: num(),
  fury: num(),
  /** The code of its target, fields separated by ";". */
  target: text(),
  name: text(),
  intro: text(),
  /** Image of the skill's name. */
  pic_name: text(),
  /** The effect's animation, and how often it plays. */
  pic: text(),
  pic_num: num(),
  icon: text(),
  buff_id: num(),
  /** 0: the effect appears at its target. Anything else: it flies there. */
  isFly: num('parabola'),
  /** The share of the damage in each hit, in percent, separated by ";". */
  act_percent: text(),
  /** Radius of the sector that an area skill covers, and its angle in degrees. */
  range: num(),
  angle: num(),
  /** ms between two hits, and before the first. */
  interval: num(),
  delay: num(),
  cast_time: num(),
  hit_eff: text(),
  eff_type: num(),
  pic_type: num(),
  shake_screen: num(),
  start_eff: text(),
}) {
  /** Whether the skill's target is of this kind. A code covers all finer kinds that begin with it. */
  isActType(code: number | string): boolean {
    return this.target !== '' && this.target.startsWith(String(code));
  }
}

/** All skills by id. */
export class SkillDefinition extends table('skill_list', SkillVo, 'id') {}
