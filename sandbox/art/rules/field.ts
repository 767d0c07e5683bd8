/*
 * Paints caves, a repeating sky, floating slabs, mine cards, dice, chests and ores. A rule
 * captures a number or word from the key and turns it into a layer, a face, a tone or a kind
 * before it calls a painter. Most lists of keys repeat the range in their pattern, so the two have
 * to change together.
 */
import { dieFace } from '../draw/dice';
import { cave, ores } from '../draw/mines';
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, cloudPattern, corners, glint, halo, seal } from '../draw/ornaments';
import {
  at,
  blue,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inked,
  inside,
  jade,
  oval,
  type Pen,
  purple,
  random,
  red,
  scarlet,
  shade,
  stroke,
} from '../draw/pen';
import { signs } from './byUse';
import { type Rule, range } from './rule';

/** A sky that can be repeated upwards, because its upper edge matches its lower one. */
function sky(g: Pen, w: number, h: number) {
  // The five colours mirror each other around the middle one, which makes the top and bottom edges
  // equal.
  fill(g, box(0, 0, w, h, 0), shade(g, 0, 0, 0, h, '#23315f', '#4a3f86', '#7a5a9c', '#4a3f86', '#23315f'));
  // Stars, glints and clouds all draw from this one sequence, so one more call shifts the values
  // of everything after it.
  const next = random('destiny');
  // Repeats a shape one height above and one below. A glint of radius 10 at y 2 loses its tip at
  // the top edge, and the copy at 1138 shows that tip at the bottom of a sky 1136 high.
  const twice = (x: number, y: number, draw: () => void) => {
    for (const dy of [-h, 0, h]) at(g, x, y + dy, 1, draw);
  };
  for (let i = 0; i < 90; i++) {
    // The radius is chosen outside the callback, which runs three times. A random value taken
    // inside it would make the copies differ, and the seam would show.
    const r = 1 + next() * 2.4;
    twice(next() * w, next() * h, () => fill(g, disc(0, 0, r), 'rgba(255,244,214,.8)'));
  }
  for (let i = 0; i < 12; i++) {
    const r = 8 + next() * 10;
    twice(next() * w, next() * h, () => glint(g, 0, 0, r, '#fff2c4', 0.8));
  }
  for (let i = 0; i < 16; i++) {
    // Clouds keep to the outer 120 on the left and right in turn, and step down evenly by a
    // sixteenth of the height.
    const [x, y, s] = [i % 2 ? w - next() * 120 : next() * 120, (i / 16) * h, 60 + next() * 60];
    twice(x, y, () => {
      for (const [dx, dy, r] of [
        [-1, 0.1, 0.5],
        [-0.4, -0.2, 0.7],
        [0.4, -0.1, 0.6],
        [1, 0.12, 0.45],
      ] as const)
        fill(g, oval(dx * s, dy * s, r * s, r * s * 0.56), 'rgba(226,210,255,.2)');
    });
  }
}

const STONES = ['#c9a4e8', '#8fc6ee', '#f0cd84'];

/** A floating slab of rock. */
function slab(g: Pen, w: number, h: number, n: number) {
  // The keys count from 2 to 4, so the remainder gives the third, first and second colour in that
  // order.
  const colour = STONES[n % STONES.length]!;
  const [x, y, rx, ry] = [w / 2, h * 0.42, w * 0.46, h * 0.3];
  fill(g, oval(x, y + 26, rx * 0.9, ry), clear(ink.black, 0.3));
  const body = `M${x - rx} ${y} Q${x - rx * 0.8} ${y + ry * 1.5} ${x - 14} ${h - 8} L${x + 10} ${h - 14} Q${x + rx * 0.8} ${y + ry * 1.5} ${x + rx} ${y} Z`;
  inked(g, body, shade(g, 0, y, 0, h, '#8d7a9c', '#4a3c5e'), ink.black, 4);
  // The top goes on after the body and hides its straight upper edge.
  inked(g, oval(x, y, rx, ry), shade(g, 0, y - ry, 0, y + ry, '#ffffff', colour), ink.black, 4);
  stroke(g, oval(x, y, rx * 0.8, ry * 0.76), clear('#ffffff', 0.75), 2.4);
}

/** The card of a mine: its back, or the rock on which the mine's picture shows. */
function card(g: Pen, w: number, h: number, isBack: boolean) {
  const edge = box(3, 3, w - 6, h - 6, 16);
  fill(g, edge, shade(g, 0, 0, 0, h, ...(isBack ? ['#8a4a24', '#4a2216'] : ['#6a5240', '#3c2c24'])));
  inside(g, edge, () => {
    cloudPattern(g, edge, w, h, '#e0a860', 0.18, 48);
    fill(
      g,
      disc(w / 2, h * 0.36, w * 0.5),
      glowing(g, w / 2, h * 0.36, w * 0.5, 'rgba(255,214,130,.5)', 'rgba(255,190,90,0)'),
    );
    if (!isBack) fill(g, oval(w / 2, h * 0.47, w * 0.36, 20), clear(ink.black, 0.3));
  });
  bronzeEdge(g, edge, 0, h, 6);
  corners(g, 12, 12, w - 24, h - 24, 20);
  // Both sides share everything up to here. The front stops and leaves its middle free for the
  // picture, with only a shadow at 47% of the height.
  if (!isBack) return;
  halo(g, w / 2, h / 2, w * 0.36, '#ffd682', 14);
  drawMotif(g, 'pickaxe', w / 2, h / 2 - 10, w * 0.46);
  seal(g, w / 2, h * 0.8, 44, '矿', red.dark);
}

export const fieldRules: Rule[] = [
  {
    match: /^217_bg([1-4])_jpg$/,
    size: [640, 1136],
    draw: (g, w, h, [, layer]) => cave(g, w, h, Number(layer)),
    keys: () => range(1, 4).map((layer) => `217_bg${layer}_jpg`),
  },
  { match: /^217_261_sky_jpg$/, size: [640, 1136], draw: sky },
  {
    match: /^217_json\.(card|face)$/,
    size: [254, 322],
    fixed: true,
    // The key `card` stands for the back and `face` for the front.
    draw: (g, w, h, [, side]) => card(g, w, h, side === 'card'),
  },
  {
    match: /^217_json\.217_261_([2-4])$/,
    size: [168, 106],
    fixed: true,
    draw: (g, w, h, [, n]) => slab(g, w, h, Number(n)),
    keys: () => range(2, 4).map((n) => `217_json.217_261_${n}`),
  },
  {
    match: /^217_json\.217_261_(1[7-9]|2[0-2])$/,
    size: [130, 130],
    fixed: true,
    draw(g, w, h, [, n]) {
      g.translate(w / 2, h / 2);
      // Keys 17 to 22 become faces 1 to 6. The face takes no position, hence the move of the
      // origin just before.
      dieFace(g, Number(n) - 16, w * 0.72);
    },
    keys: () => range(17, 22).map((n) => `217_json.217_261_${n}`),
  },
  {
    match: /^217_json\.217_261bg([56])$/,
    size: [180, 160],
    fixed: true,
    draw(g, w, h, [, n]) {
      const tone = n === '5' ? grey : gold;
      halo(g, w / 2, h / 2, h * 0.5, clear(tone.light, 0.9), 12);
      drawMotif(g, 'chest', w / 2, h / 2, h * 0.86, tone);
    },
    keys: () => ['217_json.217_261bg5', '217_json.217_261bg6'],
  },
  {
    match: /^217_json\.217_([1-4])$/,
    size: [130, 96],
    fixed: true,
    draw(g, w, h, [, kind]) {
      g.translate(w / 2, h / 2);
      ores(g, Number(kind));
    },
    keys: () => range(1, 4).map((kind) => `217_json.217_${kind}`),
  },
  {
    match: /^217_json\.box([0-3])$/,
    size: [56, 56],
    fixed: true,
    // The number is an index into the four tones, so `box2` is purple. A fifth chest needs both a
    // tone and a wider pattern.
    draw: (g, w, h, [, n]) =>
      drawMotif(g, 'chest', w / 2, h / 2, w * 0.96, [jade, blue, purple, gold][Number(n)]),
  },
  signs('217', 84, {
    rules: ['scroll', gold],
    records: ['book', purple],
    refresh: ['map', blue],
    dice: ['dice', scarlet],
  }),
];
