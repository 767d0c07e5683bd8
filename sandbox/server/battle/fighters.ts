import { findRow } from '../../tables/pack';
import { type Attributes, addEffect, strengthOf } from '../heroes/power';
import type { Hero } from '../heroes/roster';
import type { Player } from '../Player';

/** Places 1 to 5 are in front, 6 to 10 behind them. In a boss room each column has six places. */
const COLUMN = 5;
const FRONT_X = 232;
const BACK_X = 126;
/** Each row is a little further out than the one above, because the field is seen from a corner. */
const SLANT = 9;
const TOP = 100;
const BOTTOM = 540;

/** The `pic_size` above which a monster is a giant, and the size that needs no extra room. */
const GIANT = 200;
const SLIM = 120;

/** Where a fighter stands on the left side. The right side mirrors it. */
export interface Spot {
  x: number;
  y: number;
  row: number;
  isBehind: boolean;
}

/** A hero or a monster before it enters a battle. */
export interface Fighter {
  /** What the client needs to show the fighter. */
  look: { heroId: number; type: 0 | 1; level: number } & Record<string, unknown>;
  spot: Spot;
  /** The hero's own id. Battles with lasting wounds need it. */
  heroPid?: number;
  attributes: Attributes;
  country: number;
  /** Whether the fighter strikes from afar. */
  ranged: boolean;
  /** Whether the blows go against `m_def` instead of `def`. */
  magic: boolean;
  /** Skill ids, 0 for none, and the level of the great skill. */
  skill: number;
  great: number;
  greatLevel: number;
  /** Only giants have it: how much farther away others stand from them. */
  girth?: number;
  /** What an earlier battle has left of the health. Without it the fighter is unhurt. */
  health?: number;
}

export function spotOf(place: number, column = COLUMN): Spot {
  const row = (place - 1) % column;
  const isBehind = place > column;
  return {
    x: (isBehind ? BACK_X : FRONT_X) - row * SLANT,
    y: Math.round(TOP + (row * (BOTTOM - TOP)) / (column - 1)),
    row,
    isBehind,
  };
}

export function heroFighter(player: Player, hero: Hero, spot: Spot): Fighter {
  const row = findRow('hero_list', { id: hero.heroId }) ?? {};
  const { heroId, level, model, quality } = hero;
  return {
    look: { heroId, type: 1, level, model, quality, awakenLv: quality - Number(row.quality) },
    spot,
    heroPid: hero.id,
    attributes: strengthOf(player, hero).attributes,
    ...skillsOf(row),
    greatLevel: hero.star,
  };
}

export function monsterFighter(id: number, spot: Spot, level?: number): Fighter {
  const row = findRow('monster_list', { id }) ?? {};
  const model = findRow('monster_model', { id: row.model_id ?? '' }) ?? {};
  const growth = findRow('monster_level', { id: row.level_id ?? '' });
  const ownLevel = level || Number(row.level);
  const attributes: Attributes = {};
  addEffect(attributes, model.effect);
  addEffect(attributes, growth?.effect);
  addEffect(attributes, growth?.grow, ownLevel);
  // The tables give monsters a single defence. It counts against both kinds of blows.
  attributes.m_def ??= attributes.def ?? 0;
  const loot = Number(row.monster_reward_id) > 0;
  const size = Number(model.pic_size);
  return {
    ...(size > GIANT && { girth: (size - SLIM) / 2 }),
    look: { heroId: id, type: 0, level: ownLevel, showReward: loot },
    spot,
    attributes,
    ...skillsOf(model),
    greatLevel: 1,
  };
}

const skillsOf = (row: Record<string, string>) => ({
  country: Number(row.country),
  ranged: row.act_range === '2',
  magic: row.act_type === '2',
  skill: Number(row.skill),
  great: Number(row.skill_hero),
});

/** The waves of enemies in a list of monster groups, such as "11;21". */
export function wavesOf(groups: string): Fighter[][] {
  return groups.split(';').map((id) => {
    const { group1 = '', group2 = '' } = findRow('monster_group', { id }) ?? {};
    return [...`${group1};${group2}`.matchAll(/\[(\d+)[:,](\d+)[:,](\d+)\]/g)].map(
      ([, monster, place, level]) => monsterFighter(Number(monster), spotOf(Number(place)), Number(level)),
    );
  });
}
