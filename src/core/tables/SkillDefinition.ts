import { table } from './Definition';
import { num, record, text } from './record';

/** What a skill does and how it looks. */
export class SkillVo extends record({
  id: num(),
  /** 2: is cast with an animation of its own. */
  type: num(),
  fury: num(),
  /** Target code, fields separated by ";". */
  target: text(),
  name: text(),
  intro: text(),
  /** Image of the skill's name. */
  pic_name: text(),
  /** Effect animation, and how often it plays. */
  pic: text(),
  pic_num: num(),
  icon: text(),
  buff_id: num(),
  /** Not 0: the effect flies to its target. */
  isFly: num('parabola'),
  /** Percent of damage of each hit, separated by ";". */
  act_percent: text(),
  /** Radius and opening in degrees of the sector that an area skill draws. */
  range: num(),
  angle: num(),
  /** Milliseconds between hits, and before the first. */
  interval: num(),
  delay: num(),
  cast_time: num(),
  hit_eff: text(),
  eff_type: num(),
  pic_type: num(),
  shake_screen: num(),
  start_eff: text(),
}) {
  /** Whether the target is the given kind, or a finer one of it. */
  isActType(code: number | string): boolean {
    return this.target !== '' && this.target.startsWith(String(code));
  }
}

/** All skills by id. */
export class SkillDefinition extends table('skill_list', SkillVo, 'id') {}
