/*
 * Paints the pictures of the campaign for the realm, from the wide land and its mist to the
 * cities, the flags and the furniture of the hall. The land takes its size from the game's own
 * LAND, so a change there resizes the picture too. Variants are chosen by digits or words in the
 * resource name, which lead into the tables above the rules. The furniture is layered by hand,
 * from the shadow on the floor up to the parts in front.
 */
import { LAND } from '../../../src/expedition/realm/land';
import { lantern } from '../draw/houses';
import { drawMotif, type MotifName } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import {
  at,
  box,
  bronze,
  disc,
  fill,
  gold,
  ink,
  jade,
  mix,
  orange,
  oval,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { mistOver, provinces } from '../draw/provinces';
import { hall } from '../draw/scenes';
import { city } from '../draw/strongholds';
import { badge } from './byUse';
import { type Rule, range } from './rule';

const SIGNS: Record<string, [MotifName, Tone]> = {
  rules: ['scroll', gold],
  records: ['book', orange],
  rewards: ['chest', gold],
  ranking: ['trophy', gold],
};

/**
 * The flags over the player's own posts: an officer's (任) and a lord's (主), each with an alarm while the post has no
 * defence.
 */
const FLAGS: Record<string, [colour: string, text: string, alarm?: boolean]> = {
  26: [jade.plain, '任'],
  28: [jade.dark, '任', true],
  30: ['#d08a1c', '主'],
  29: ['#9a5c14', '主', true],
};

/** The cities, from the village to the capital: the style of their roofs and their size. */
const CITIES: [style: number, size: number][] = [
  [1, 0.74],
  [2, 0.86],
  [0, 0.98],
  [3, 1],
];

/**
 * Each part is stroked in black and then filled, so the fill hides the inner half of the stroke
 * and leaves a thin outline outside. The order is shadow, back, arms and seat, from the farthest
 * to the nearest.
 */
function chair(g: Pen, w: number, h: number) {
  fill(g, oval(w / 2, h - 8, w * 0.46, 8), 'rgba(12,6,4,.45)');
  const back = box(w * 0.2, 4, w * 0.6, h * 0.62, 10);
  stroke(g, back, ink.black, 5);
  fill(g, back, shade(g, 0, 0, 0, h * 0.6, '#a3402c', '#6a1f1a'));
  stroke(g, back, bronze.plain, 2.4);
  drawMotif(g, 'tally', w / 2, h * 0.3, w * 0.36, gold);
  // At a width of 80 the arms are 9.6 wide and start at 8 and 62.4, which leaves 8 free on both
  // sides.
  for (const x of [w * 0.1, w * 0.78]) {
    stroke(g, box(x, h * 0.44, w * 0.12, h * 0.44, 3), ink.black, 4);
    fill(g, box(x, h * 0.44, w * 0.12, h * 0.44, 3), shade(g, x, 0, x + 9, 0, '#b5553a', '#5e1b16'));
  }
  // Painted last, the seat runs from y = 60 to 74 of 100 and covers the foot of the back and the
  // middle of the arms.
  const seat = box(w * 0.12, h * 0.6, w * 0.76, h * 0.14, 4);
  stroke(g, seat, ink.black, 4);
  fill(g, seat, shade(g, 0, h * 0.6, 0, h * 0.74, bronze.light, bronze.plain, bronze.dark));
}

/**
 * A round platform made of stacked ovals. The side is centred at 0.58 of the height and the top at
 * 0.44, and this gap, nearly 9 pixels of 62, is what shows as its thickness. The red cloth lies
 * 0.08 of the width and height inside the rim.
 */
function dais(g: Pen, w: number, h: number) {
  fill(g, oval(w / 2, h * 0.62, w * 0.49, h * 0.36), ink.black);
  fill(g, oval(w / 2, h * 0.58, w * 0.47, h * 0.34), shade(g, 0, 0, w, 0, '#5a4438', '#a58c6c', '#5a4438'));
  fill(g, oval(w / 2, h * 0.44, w * 0.46, h * 0.34), shade(g, 0, 0, 0, h, '#e8d4a8', '#b39468'));
  fill(g, oval(w / 2, h * 0.44, w * 0.38, h * 0.26), shade(g, 0, 0, 0, h, red.plain, red.dark));
  stroke(g, oval(w / 2, h * 0.44, w * 0.38, h * 0.26), bronze.plain, 2.4);
}

/** The campaign for the realm: its map, its cities and the hall of their officers. */
export const realmCampaignRules: Rule[] = [
  { match: /^215_land_jpg$/, size: [LAND.width, LAND.height], fixed: true, draw: provinces },
  { match: /^215_mist_png$/, size: [780, 690], fixed: true, draw: mistOver },
  {
    match: /^215_hall_jpg$/,
    size: [640, 976],
    fixed: true,
    draw(g, w, h) {
      // The sun on the wall stands behind the lord's seat.
      hall(g, w, h, 'officers', 0.5);
      // Darkens the whole hall, least in the middle. The four lanterns are hung after it, so they
      // keep their full brightness.
      fill(
        g,
        box(0, 0, w, h),
        shade(g, 0, 0, 0, h, 'rgba(30,14,10,.62)', 'rgba(24,12,10,.4)', 'rgba(18,8,8,.7)'),
      );
      for (const x of [26, w - 26]) for (const y of [130, 420]) lantern(g, x, y, 20);
    },
  },
  {
    match: /^215_json\.215_1([0-3])$/,
    size: [130, 110],
    fixed: true,
    draw(g, w, h, [, kind]) {
      // The pattern admits only 0 to 3, the indexes of the four cities, so the lookup finds an
      // entry: 215_10 is the village at 0.74, 215_13 the capital at full size.
      const [style, size] = CITIES[Number(kind)]!;
      at(g, w / 2, h * 0.6, size, () => city(g, style));
    },
    keys: () => range(0, 3).map((kind) => `215_json.215_1${kind}`),
  },
  {
    match: /^215_json\.215_(26|28|29|30)$/,
    size: [46, 62],
    fixed: true,
    draw(g, w, h, [, state = '']) {
      const [colour, text, alarm] = FLAGS[state]!;
      // The lower edge rises to y = 38 in the middle, between corners at 44 and 43, which gives
      // the cloth its swallowtail.
      const cloth = `M8 6 L${w - 4} 9 L${w - 4} 44 L${w / 2 + 2} 38 L8 43 Z`;
      stroke(g, box(4, 3, 4, h - 6, 2), ink.black, 3);
      fill(g, box(4, 3, 4, h - 6, 2), bronze.plain);
      stroke(g, cloth, ink.black, 4);
      fill(g, cloth, shade(g, 0, 6, 0, 44, mix(colour, '#ffffff', 0.25), colour));
      write(g, text, w / 2 + 2, 24, { size: 25, width: 2, fill: '#fff6dc' });
      // Entries without a third value, 26 and 30, end here. The others get the red mark over the
      // lower corner of the cloth.
      if (!alarm) return;
      stroke(g, disc(w - 9, 46, 8), ink.black, 3);
      fill(g, disc(w - 9, 46, 8), scarlet.plain);
      write(g, '!', w - 9, 46, { size: 14, width: 0, fill: '#ffffff' });
    },
    // Keys that look like whole numbers come out in ascending order, so 29 is listed before 30
    // although the table has them the other way round.
    keys: () => Object.keys(FLAGS).map((state) => `215_json.215_${state}`),
  },
  {
    match: /^215_json\.attack$/,
    size: [50, 50],
    fixed: true,
    draw: (g, w, h) => badge(g, w, h, 'swords', '', 'up', scarlet),
  },
  {
    match: /^215_json\.income$/,
    size: [96, 96],
    fixed: true,
    draw(g, w, h) {
      // The halo goes first so that it shines from behind the chest.
      halo(g, w / 2, h / 2, w * 0.48, '#ffe9a8', 0);
      drawMotif(g, 'chest', w / 2, h / 2, w * 0.92, gold);
    },
  },
  { match: /^215_json\.dais$/, size: [160, 62], fixed: true, draw: dais },
  { match: /^215_json\.chair$/, size: [80, 100], fixed: true, draw: chair },
  {
    match: /^215_json\.(\w+)$/,
    // The pattern would also match names like attack or chair. This test keeps the rule to the
    // keys of the table, which the lookups in draw need.
    fits: ([, name = '']) => name in SIGNS,
    size: [76, 76],
    fixed: true,
    draw: (g, w, h, [, name = '']) => badge(g, w, h, SIGNS[name]![0], '', 'up', SIGNS[name]![1]),
  },
];
