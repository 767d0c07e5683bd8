/*
 * Paints the small pictures whose names begin with 207: four round buttons, two text stamps and an
 * empty seat. The captured part of the name selects an entry of SIGNS or MARKS, which draw then
 * paints.
 */
import { drawSign } from '../draw/buttons';
import type { MotifName } from '../draw/motifs';
import { bronze, disc, fill, glowing, gold, jade, orange, stroke, type Tone, write } from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** The icons of the buttons in the hall. */
const SIGNS: Record<string, [MotifName, Tone]> = {
  rewards: ['chest', gold],
  rooms: ['castle', gold],
  rules: ['scroll', gold],
  talk: ['speaker', orange],
};
/** The stamps on players in a room: its owner, and who is ready. */
const MARKS: Record<string, [text: string, light: string, plain: string]> = {
  owner: ['房主', '#fff3b8', gold.plain],
  ready: ['已准备', '#c9ffd8', jade.light],
};

export const bossRules: Rule[] = [
  {
    match: /^207_json\.(rooms|rules|talk|rewards)$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, [, sign = '']) {
      // The pattern lists the same names as SIGNS, so the lookup succeeds. A new button needs
      // both.
      const [motif, tone] = SIGNS[sign]!;
      // A text makes badge shrink the disc: at 76 px its radius is 31.2 with one and 35 without.
      badge(g, w, h, motif, sign === 'talk' ? '聊天' : '', 'up', tone);
    },
  },
  {
    match: /^207_json\.(owner|ready)$/,
    size: [90, 32],
    fixed: true,
    draw(g, w, h, [, mark = '']) {
      const [text, light, plain] = MARKS[mark]!;
      const paint = g.createLinearGradient(0, 0, 0, h);
      paint.addColorStop(0.2, light);
      paint.addColorStop(0.9, plain);
      write(g, text, 2, h / 2, { size: h * 0.8, fill: paint, align: 'left', fit: w - 4 });
    },
  },
  {
    // An empty seat in a room.
    match: /^207_json\.seat$/,
    size: [92, 92],
    fixed: true,
    draw(g, w, h) {
      const [x, y, r] = [w / 2, h / 2, w / 2 - 4];
      fill(g, disc(x, y, r), glowing(g, x, y, r, '#5b4334', '#38251b', '#1d120c'));
      stroke(g, disc(x, y, r), bronze.deep, 6);
      // The narrower stroke leaves 1.5 px of the deeper bronze on each side.
      stroke(g, disc(x, y, r), bronze.dark, 3);
      drawSign(g, x, y, r * 0.9, 'plus', bronze.plain);
    },
  },
];
