/*
 * Collects the pictures of a guild: its ground, buildings, halls, signs and badges. The buildings
 * get one rule per entry of `guildBuildings`, which supplies both size and painter, so a new
 * building needs no change here.
 */
import { guildBuildings, guildGround, guildSign, levelBadge, yard } from '../draw/guild';
import { guildHall } from '../draw/guildHalls';
import { slip } from '../draw/panels';
import { gold, jade } from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** The names on the signs of the guild's buildings. */
const NAMES: Record<string, string> = {
  affairs: '议事厅',
  trial: '公会试炼',
  shop: '公会商店',
  work: '公会工坊',
  war: '公会战',
};

/**
 * Building names go into their patterns unescaped and must not contain characters that are special
 * in a regular expression.
 */
export const guildRules: Rule[] = [
  { match: /^6_bg_jpg$/, size: [640, 1136], fixed: true, draw: guildGround },
  ...Object.entries(guildBuildings).map(
    ([name, [w, h, draw]]): Rule => ({
      match: new RegExp(`^6_json\\.${name}$`),
      size: [w, h],
      fixed: true,
      draw,
    }),
  ),
  {
    match: /^6_json\.applications$/,
    size: [74, 74],
    fixed: true,
    draw: (g, w, h) => badge(g, w, h, 'letter', '', 'up', jade),
  },
  {
    match: /^250_bg([1-3])_jpg$/,
    size: [600, 218],
    fixed: true,
    draw: (g, w, h, [, place]) => guildHall(g, w, h, Number(place)),
    keys: () => [1, 2, 3].map((place) => `250_bg${place}_jpg`),
  },
  // The player's own row in a ranking.
  { match: /^250_json\.own$/, size: [604, 92], fixed: true, draw: (g, w, h) => slip(g, w, h, gold) },
  { match: /^6_json\.yard$/, size: [106, 150], fixed: true, draw: yard },
  { match: /^6_json\.level$/, size: [48, 48], fixed: true, draw: levelBadge },
  {
    match: /^6_json\.sign_(\w+)$/,
    size: [122, 38],
    fixed: true,
    // The pattern takes any word, and the table turns it into the text: `sign_trial` shows 公会试炼.
    draw: (g, w, h, [, name = '']) => guildSign(g, NAMES[name] ?? '', w, h),
  },
];
