import { findRow } from '../../tables/pack';
import { type Attributes, addEffect, strengthOf } from '../heroes/power';
import type { Hero } from '../heroes/roster';
import type { Player } from '../Player';

/** Places 1 to 5 are in front, 6 to 10 behind them; in a room for bosses each column has six. */
const COLUMN = 5;
const FRONT_X = 232;
const BACK_X = 126;
/** Each row a little further out than the one above: the field is seen from a corner. */
const SLANT = 9;
const TOP = 100;
const BOTTOM = 540;

/** `pic_size` of monsters: from which on they are giants, and how much of it is room that everybody has. */
const GIANT = 200;
const SLIM = 120;

/** Where somebody stands on the left side. The right side mirrors it. */
export interface Spot {
  x: number;
  y: number;
  row: number;
  isBehind: boolean;
}

/** Somebody before he enters a battle. */
export interface Fighter {
  /** What the client is told of him: who he is and what he looks like. */
  look: { heroId: number; type: 0 | 1; level: number } & Record<string, unknown>;
  spot: Spot;
  /** The hero's own id, for whose wounds last. */
  heroPid?: number;
  attributes: Attributes;
  country: number;
  /** Fights from afar. */
  ranged: boolean;
  /** His blows go against the defence that does not stop swords. */
  magic: boolean;
  /** Skill ids, and the level of the great one; 0 for none. */
  skill: number;
  great: number;
  greatLevel: number;
  /** How much farther away than from others one stands before him: he is a giant. */
  girth?: number;
  /** What an earlier battle has left of his health; all of it without. */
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

/** One of the player's heroes. */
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
  // The tables give monsters one defence for both.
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

/** The waves of enemies behind "11;21", a list of monster groups. */
export function wavesOf(groups: string): Fighter[][] {
  return groups.split(';').map((id) => {
    const { group1 = '', group2 = '' } = findRow('monster_group', { id }) ?? {};
    return [...`${group1};${group2}`.matchAll(/\[(\d+)[:,](\d+)[:,](\d+)\]/g)].map(
      ([, monster, place, level]) => monsterFighter(Number(monster), spotOf(Number(place)), Number(level)),
    );
  });
}
