import { findRow } from '../../tables/pack';
import { type Attributes, addEffect } from '../heroes/power';

/** Whom a skill aims at, as the tables write it: "16;3" means three random enemies. */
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
  /** How many fighters get the buff. */
  most: number;
  ms: number;
  /** Health that the buff takes or gives each second, as a share of the caster's attack. */
  percent: number;
}

export interface Skill {
  id: number;
  /** Whether it is a great skill. These need fury, and everybody watches them. */
  isGreat: boolean;
  fury: number;
  target: Target;
  isForOwnSide: boolean;
  most: number;
  /**
   * What the skill takes from enemies or gives to allies, as a share of the caster's attack. 0 if it only gives a
   * buff.
   */
  percent: number;
  buff: BuffOfSkill | undefined;
  /** Ids of the monsters that the skill summons. */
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
