/*
 * Paints the market town: its ground, buildings, signs and labels, and the visitors who bring
 * tasks. The buildings take their names and sizes from the list of places that the game itself
 * uses, so the pictures follow that list. Visitors come from one set of figures and are shown in
 * two crops, a portrait and a small face, both aimed by the position of the face. Rules with an
 * open name pattern use `fits` to accept only names from their table, and most of those tables
 * also supply the keys.
 */
import { places, TOWN } from '../../../src/market/town/places';
import { giver, givers } from '../clips/marketTown';
import type { MotifName } from '../draw/motifs';
import {
  box,
  bronze,
  disc,
  fill,
  glowing,
  gold,
  ink,
  jade,
  notched,
  orange,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
  write,
} from '../draw/pen';
import { hall } from '../draw/scenes';
import { townGround } from '../draw/town';
import { townBuildings } from '../draw/townBuildings';
import { drawAtRest, faceOf } from '../figures/rig';
import { badge } from './byUse';
import type { Rule } from './rule';

/**
 * Looked up by the name caught from the picture's key. A new entry here is enough to make the last
 * rule accept and draw it.
 */
const SIGNS: Record<string, [MotifName, Tone]> = {
  rules: ['scroll', gold],
  records: ['book', orange],
  chat: ['speaker', jade],
  tasks: ['calendar', scarlet],
};

/**
 * The digit in the picture's name selects the label, and the same table lists the keys, so both
 * stay in step.
 */
const TASKS: Record<string, string> = { 1: '剿匪', 2: '送货', 3: '押镖' };

/** The land and the buildings of the market town, and the people who want something from the player. */
export const marketTownRules: Rule[] = [
  {
    match: /^273_town_jpg$/,
    size: [TOWN.width, TOWN.height + 2 * TOWN.beyond],
    fixed: true,
    draw: townGround,
  },
  ...places.map(
    ({ pic, width, height }): Rule => ({
      match: new RegExp(`^273_json\\.${pic}$`),
      size: [width, height],
      fixed: true,
      // Every `pic` in `places` needs a painter of the same name in `townBuildings`. The lookup
      // happens only on drawing, so a missing one fails then and not when the rules are built.
      draw: (g, w, h) => townBuildings[pic]!(g, w, h),
      keys: () => [`273_json.${pic}`],
    }),
  ),
  {
    match: /^273_json\.sign$/,
    size: [132, 36],
    fixed: true,
    draw(g, w, h) {
      const shape = notched(2, 2, w - 4, h - 4, 6);
      // The black line is 4 wide on an edge 2 from the border. The fill covers its inner half, and
      // the outer half reaches exactly to the edge of the picture.
      stroke(g, shape, ink.black, 4);
      fill(g, shape, shade(g, 0, 0, 0, h, red.plain, '#8a241c', red.deep));
      stroke(g, shape, shade(g, 0, 0, 0, h, bronze.light, bronze.plain, bronze.dark), 2);
    },
  },
  {
    match: /^273_json\.level$/,
    size: [40, 40],
    fixed: true,
    draw(g, w, h) {
      fill(g, disc(w / 2, h / 2, 19), ink.black);
      // The radii 19, 17 and 13.6 leave a black ring of 2 and a bronze one of 3.4 around the green
      // middle.
      fill(g, disc(w / 2, h / 2, 17), shade(g, 0, 0, 0, h, bronze.light, bronze.plain, bronze.dark));
      fill(g, disc(w / 2, h / 2, 13.6), glowing(g, w / 2, h / 2, 14, '#3f7a66', '#1c4a3c'));
    },
  },
  {
    match: /^273_json\.task_txt(\d)$/,
    size: [160, 42],
    fixed: true,
    // A digit without a label writes an empty text instead of failing.
    draw: (g, w, h, [, kind = '']) =>
      write(g, TASKS[kind] ?? '', w / 2, h / 2, { size: 36, fill: '#fff1d0' }),
    keys: () => Object.keys(TASKS).map((kind) => `273_json.task_txt${kind}`),
  },
  // A page of the ledger.
  {
    match: /^273_json\.sheet$/,
    size: [520, 634],
    fixed: true,
    draw(g, w, h) {
      const shape = notched(2, 2, w - 4, h - 4, 10);
      stroke(g, shape, '#7a5a34', 3);
      fill(g, shape, shade(g, 0, 0, 0, h, '#fbf1d6', '#efdfb8'));
      texture(g, notched(2, 2, w - 4, h - 4, 10), 'fibre', 0.4);
      stroke(g, notched(8, 8, w - 16, h - 16, 10), '#c9a766', 1.6);
    },
  },
  // The counter at which visitors stand, and the parchment for what they say.
  {
    match: /^273_json\.counter$/,
    size: [524, 218],
    fixed: true,
    draw(g, w, h) {
      // The outer save ends the rounded clip, the inner one only the shift of the hall. The frame
      // and the parchment come after both, in plain picture coordinates.
      g.save();
      g.beginPath();
      g.roundRect(2, 2, w - 4, h - 4, 8);
      g.clip();
      g.save();
      // The hall is painted 620 high but moved up by 260, so the counter shows only its strip from
      // about 260 to 478.
      g.translate(0, -260);
      hall(g, w, 620, 'market counter');
      g.restore();
      fill(g, box(0, 0, w, h), 'rgba(40,18,8,.3)');
      g.restore();
      stroke(g, box(2, 2, w - 4, h - 4, 8), ink.black, 4);
      stroke(g, box(3, 3, w - 6, h - 6, 7), bronze.plain, 2);
      // A speech bubble: the body runs from 216 to w - 14, and the point on its left side ends at
      // 194, 96, towards the visitor.
      const slip = `M222 18 H${w - 18} Q${w - 14} 18 ${w - 14} 24 V${h - 42} Q${w - 14} ${h - 36} ${w - 20} ${h - 36} H222 Q216 ${h - 36} 216 ${h - 42} V110 L194 96 L216 84 V24 Q216 18 222 18 Z`;
      stroke(g, slip, ink.black, 4);
      fill(g, slip, shade(g, 0, 18, 0, h - 36, '#fffbee', '#eddcb4'));
      stroke(g, slip, bronze.plain, 1.6);
    },
  },
  {
    match: /^273_json\.(\w+)_pic$/,
    fits: ([, name = '']) => name in givers,
    size: [190, 210],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      g.save();
      g.beginPath();
      g.rect(0, 0, w, h);
      g.clip();
      const body = giver(name, 1);
      const { x, y } = faceOf(body);
      // Puts the face at w / 2 - 8 and 84, wherever it lies in the figure. With a face at x = 10
      // the shift is 87 - 11 = 76, and scaling brings the face to 76 + 11 = 87. The shift must
      // precede the scaling, or it would be enlarged as well.
      g.translate(w / 2 - 8 - x * 1.1, 84 - y * 1.1);
      g.scale(1.1, 1.1);
      drawAtRest(g, body, ['ground', 'shout', 'blink']);
      g.restore();
    },
    keys: () => Object.keys(givers).map((name) => `273_json.${name}_pic`),
  },
  {
    match: /^273_json\.(\w+)_face$/,
    fits: ([, name = '']) => name in givers,
    size: [82, 82],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      g.beginPath();
      g.rect(0, 0, w, h);
      g.clip();
      const body = giver(name);
      const { x, y } = faceOf(body);
      // The same aim as in the portrait at about half the scale: the face lands in the middle,
      // slightly below half the height.
      g.translate(w / 2 - x * 0.56, h * 0.54 - y * 0.56);
      g.scale(0.56, 0.56);
      drawAtRest(g, body, ['ground', 'shout', 'blink']);
    },
    keys: () => Object.keys(givers).map((name) => `273_json.${name}_face`),
  },
  {
    match: /^273_json\.(\w+)$/,
    // The pattern matches any single word, including names that other rules here serve. This check
    // limits it to the signs, and the lookups in `draw` rely on it.
    fits: ([, name = '']) => name in SIGNS,
    size: [74, 74],
    fixed: true,
    draw: (g, w, h, [, name = '']) => badge(g, w, h, SIGNS[name]![0], '', 'up', SIGNS[name]![1]),
  },
];
