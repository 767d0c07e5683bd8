import { table } from '../../core/tables/Definition';
import { num, record, text } from '../../core/tables/record';

/** A famed weapon at one level. */
export class ShenBingVo extends record({
  id: num(),
  type: num(),
  /** The level. */
  star: num(),
  /** 1: the last level of its type. */
  star_max: num(),
  name: text(),
  quality: num(),
  /** The price of the next level. */
  cost: text(),
  /** Name of the weapon's clip. With "_png" it is the icon. */
  pic: text(),
  /** The hole that opens at this level, counted from 1; 0 for none. */
  hole: num(),
  star_effect: text(),
}) {}

/** The levels of the famed weapons, by type and level. */
export class ShenBingDefinition extends table('hero_mq', ShenBingVo, 'type', 'star') {
  declare static readonly instance: ShenBingDefinition;

  /** The highest level of a type. */
  getMaxLevel(type: number): number | undefined {
    return this.by('type', Number(type))
      .filter((row) => row.star_max === 1)
      .pop()?.star;
  }

  /** The level at which the hole opens for weapons of this type. */
  getStart(hole: number, type: number): number {
    const opens = this.by('type', Number(type)).filter((row) => row.hole === hole);
    return opens.length > 0 ? Math.min(...opens.map(({ star }) => star)) : 1;
  }
}

/** A line for a hole of a famed weapon: an attribute and its level. */
export class ShenBingSkillVo extends record({
  id: num(),
  level: num(),
  pro: num(),
  effect: text(),
  pic: text(),
}) {}

export class ShenBingSkillDefinition extends table('hero_mq_skill', ShenBingSkillVo, 'id') {}
