import { findRow } from '../../tables/pack';
import { type Attributes, addEffect } from '../heroes/power';

/** Whom a skill is for, as the tables write it: "16;3" are three enemies at random. */
export enum Target {
  self = 1,
  allies = 2,
  weakest = 3,
  nearest = 11,
  enemies = 12,
  front = 13,
  back = 14,
  row = 15,
  random = 16,
}
const OWN_SIDE = 10;

export interface BuffOfSkill {
  id: number;
  act: string;
  effect: Attributes;
  isBad: boolean;
  chance: number;
  /** How many get it. */
  most: number;
  ms: number;
  /** Percent of the caster's attack that it takes or gives each second. */
  percent: number;
}

export interface Skill {
  id: number;
  /** Needs fury, and is watched by everybody. */
  isGreat: boolean;
  fury: number;
  target: Target;
  isForOwnSide: boolean;
  most: number;
  /** Of the caster's attack: what it takes from enemies, or gives to friends. 0: nothing but its buff. */
  percent: number;
  buff: BuffOfSkill | undefined;
  /** The monsters that it calls. */
  summons: number[];
}

const GREAT = '2';

export function skillOf(id: number, level: number): Skill {
  const skill = findRow('skill_list', { id }) ?? {};
  const row = findRow('skill_level', { skill_id: id, level }) ?? {};
  const [target = Target.nearest, most = Number.POSITIVE_INFINITY] = (skill.target || '11;1')
    .split(';')
    .map(Number);
  const buff = findRow('buff_list', { id: row.buff_id ?? '' });
  const effect: Attributes = {};
  addEffect(effect, buff?.effect);
  return {
    id,
    isGreat: skill.type === GREAT,
    fury: Number(skill.fury),
    target,
    isForOwnSide: target <= OWN_SIDE,
    most,
    percent: Number(row.skill_act_percent || skill.act_percent) / 100,
    buff: buff && {
      id: Number(buff.id),
      act: buff.act ?? '',
      effect,
      isBad: buff.state_type === '2',
      chance: Number(row.buff_pro) / 100,
      most: Number(row.buff_target_num),
      ms: Number(row.buff_time) * 1000,
      percent: Number(row.buff_act_percent) / 100,
    },
    summons: (skill.summon ?? '').split(';').map(Number).filter(Boolean),
  };
}
