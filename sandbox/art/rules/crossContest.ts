/*
 * Paints the contest between servers: four full-height backgrounds, the card and the seat,
 * silhouettes of unknown opponents, buttons, marks and seals. The backgrounds are built from back
 * to front, so the order of the calls decides what covers what, and the hall of honours starts
 * from the finished council hall. The smaller pictures mostly choose their motif, colours or text
 * by the word captured from the picture name.
 */
import { flag, lantern, roof, storey, tiles } from '../draw/houses';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, cloudPattern, glint, halo, seal } from '../draw/ornaments';
import {
  apart,
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inside,
  jade,
  orange,
  oval,
  type Pen,
  poly,
  purple,
  random,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { hills, lights, mistBand, sky, speck } from '../draw/scenes';
import { outline } from '../figures/outline';
import { signs } from './byUse';
import { type Rule, range } from './rule';

/** The buttons of a match: bet, fight or view. */
const MARKS: Record<string, [MotifName, Tone, [string, string]]> = {
  bet: ['token', gold, ['#4f8a6a', '#17382c']],
  fight: ['swords', scarlet, [red.plain, red.deep]],
  view: ['drum', gold, ['#6d5a4c', '#2a1d16']],
};

/** The heroes whose silhouettes stand for an unknown opponent. */
const SHAPES = ['guanyu', 'zhangfei', 'zhouyu', 'sunshangxiang', 'lvbu'];

/** A terrace above the clouds, with the banners of many servers. */
function terrace(g: Pen, w: number, h: number) {
  // Sky, hills and mist draw on this one source of numbers in turn. An extra call in between can
  // therefore change the shapes of everything after it.
  const next = random('terrace');
  const light = lights.dawn;
  fill(g, box(0, 0, w, h), light.mist);
  // The sky fills the whole height, so that its sun stands over the hero's head and not behind the strip.
  sky(g, w, h, light, next);
  hills(g, w, h * 0.34, 120, light.far, light.mist, next);
  mistBand(g, w, h * 0.4, 90, light.mist, next);
  hills(g, w, h * 0.46, 90, light.near, light.mist, next);
  mistBand(g, w, h * 0.52, 90, light.mist, next);
  // The flags are placed 10 below this line, and the floor painted afterwards covers whatever
  // reaches below it. They seem to rise from behind the edge of the terrace.
  const top = h * 0.58;
  for (const [x, colour] of [
    [58, red.plain],
    [150, '#2f5f9e'],
    [470, '#2c7a55'],
    [562, '#8a5ab0'],
  ] as const)
    flag(g, x, top + 10, 230, colour, '战');
  const floor = box(0, top, w, h);
  fill(g, floor, shade(g, 0, top, 0, h, '#b49a78', '#7d6450', '#3a2a24'));
  inside(g, floor, () => {
    for (let i = 0; i < 14; i++) {
      // The joints lie at 0, 4, 16, 36 and so on below the edge. The growing gaps make the floor
      // recede. At a height of 1136 the floor is about 477 deep, so the rows from i = 11, at 484,
      // fall outside the clip.
      const y = top + i * i * 4;
      // A box almost without height serves as a horizontal line. It runs 4 past both sides, which
      // keeps its ends out of the picture.
      stroke(g, box(-4, y, w + 8, 0.1), clear(ink.black, 0.3), 2);
      // The lines are 50 apart at the edge and 250 apart at the bottom, so they fan out from a
      // common point above. The one with i = 7 is upright.
      stroke(g, `M${w / 2 + (i - 7) * 50} ${top} L${w / 2 + (i - 7) * 250} ${h}`, clear(ink.black, 0.22), 2);
    }
  });
  const [x, y, rx, ry] = [w / 2, h * 0.72, 250, 92];
  // Three ovals make the round platform: a black one at the bottom as outline, the shaded side 4
  // higher, and the top surface another 22 higher. The offsets are the thickness of the stone, so
  // they have to change together.
  fill(g, oval(x, y + 26, rx + 8, ry), ink.black);
  fill(g, oval(x, y + 22, rx + 4, ry - 2), shade(g, x - rx, 0, x + rx, 0, '#3a2a2c', '#8d7868', '#3a2a2c'));
  fill(g, oval(x, y, rx, ry), shade(g, 0, y - ry, 0, y + ry, '#e7d4ae', '#b2946c'));
  stroke(g, oval(x, y, rx - 14, ry - 7), red.dark, 8);
  stroke(g, oval(x, y, rx - 26, ry - 12), bronze.plain, 2.4);
  inside(g, oval(x, y, rx - 30, ry - 14), () =>
    cloudPattern(g, oval(x, y, rx - 30, ry - 14), w, h, '#7a5638', 0.2, 46),
  );
  fill(g, box(0, 0, w, h), shade(g, 0, h * 0.76, 0, h, 'rgba(24,12,10,0)', 'rgba(24,12,10,.8)'));
  fill(g, box(0, 0, w, 220), shade(g, 0, 0, 0, 220, 'rgba(40,20,24,.5)', 'rgba(40,20,24,0)'));
}

/** The court of the finals at night. The contestants' faces stand along its sides. */
function court(g: Pen, w: number, h: number) {
  const next = random('court');
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, '#141233', '#2a1f4a', '#3d2440', '#1b1020'));
  // The stars are strewn over the upper half without regard to the palace. The buildings and the
  // floor, which begins at 44% of the height, are painted later and cover those in their place.
  for (let i = 0; i < 90; i++)
    speck(g, next() * w, next() * h * 0.5, 0.6 + next() * 1.3, clear('#fff3cf', 0.3 + next() * 0.6));
  fill(
    g,
    disc(w / 2, h * 0.3, 300),
    glowing(g, w / 2, h * 0.3, 300, 'rgba(255,200,110,.4)', 'rgba(255,160,80,0)'),
  );
  const base = h * 0.44;
  // The palace grows from the ground up. Each roof sits 4 below the top of its storey (92 against
  // 96, 198 against 156 + 46), so no gap shows, and the upper storey overlaps the lower roof.
  storey(g, w / 2, base, 330, 96, { pillars: 8, lit: '#ffd98a', door: 'none' });
  roof(g, w / 2, base - 92, 440, 76, tiles.red);
  storey(g, w / 2, base - 156, 210, 46, { pillars: 6, lit: '#ffd98a', door: 'none' });
  roof(g, w / 2, base - 198, 300, 62, tiles.gold);
  const floor = poly([
    [-40, base],
    [w + 40, base],
    [w + 40, h],
    [-40, h],
  ]);
  fill(g, floor, shade(g, 0, base, 0, h, '#4c3550', '#2c1f34', '#140e1a'));
  apart(g, () => {
    inside(g, floor, () => {
      for (let i = 0; i < 14; i++) {
        // The same deepening as on the terrace, with a factor of 5: the joints lie at 0, 5, 20, 45
        // and so on, and the clip drops those beyond the lower edge.
        const y = base + i * i * 5;
        stroke(g, box(-4, y, w + 8, 0.1), clear(ink.black, 0.34), 2);
        stroke(
          g,
          `M${w / 2 + (i - 7) * 46} ${base} L${w / 2 + (i - 7) * 230} ${h}`,
          clear(ink.black, 0.28),
          2,
        );
      }
    });
  });
  // Darkens everything, because the bracket lies over it.
  fill(g, box(0, 0, w, h), 'rgba(16,9,22,.34)');
}

/** The hall with the seats. It is dark, because a lot of text lies over it. */
function council(g: Pen, w: number, h: number) {
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, '#2c1a36', '#4a2a4c', '#3a2034', '#1a0f1c'));
  fill(
    g,
    disc(w / 2, h * 0.36, 360),
    glowing(g, w / 2, h * 0.36, 360, 'rgba(255,190,110,.3)', 'rgba(255,160,80,0)'),
  );
  // The pattern is laid out over the whole picture, but the clip starts at 84, so the strip above
  // stays plain.
  inside(g, box(0, 84, w, h), () => cloudPattern(g, box(0, 0, w, h), w, h, '#a878b8', 0.1, 74));
  for (const x of [14, w - 14]) {
    // The black box is 3 wider on both sides than the red pillar painted over it. With its centre
    // 14 from the border, the outer part of the pillar lies outside the picture.
    fill(g, box(x - 20, 0, 40, h), ink.black);
    fill(g, box(x - 17, 0, 34, h), shade(g, x - 17, 0, x + 17, 0, '#5a1a1a', '#a83a2e', '#4a1414'));
  }
  for (const x of [70, w - 70]) lantern(g, x, 214, 18);
}

/** The same hall after the finals, with a bronze sun behind the three best and cloth hanging from the beams. */
function honours(g: Pen, w: number, h: number) {
  // The hall has to come first, since it fills the whole picture and would paint over the sun and
  // the cloth.
  council(g, w, h);
  // The sun has a fixed distance from the top, unlike the glow of the hall, which moves with the
  // height. Another height leaves the sun and the cloth where they are.
  const [x, y] = [w / 2, 330];
  halo(g, x, y, 330, gold.light, 28);
  for (const [r, width] of [
    [196, 7],
    [176, 2.4],
  ] as const) {
    // The black ring is 4 wider than the bronze one on top of it, which leaves a dark rim of 2 on
    // both sides.
    stroke(g, disc(x, y, r), ink.black, width + 4);
    stroke(g, disc(x, y, r), shade(g, 0, y - r, 0, y + r, bronze.light, bronze.plain, bronze.dark), width);
  }
  fill(g, disc(x, y, 172), shade(g, 0, y - 172, 0, y + 172, '#8a2a24', '#4a1420'));
  inside(g, disc(x, y, 172), () => cloudPattern(g, disc(x, y, 172), w, h, bronze.plain, 0.26, 54));
  // The wide dark cloth is hung first and the narrower, brighter one over it, so that both stay
  // visible.
  for (const side of [-1, 1])
    for (const [reach, colour] of [
      [210, red.dark],
      [150, red.plain],
    ] as const) {
      // The cloth starts 30 inside the border, at 30 and 610 for a width of 640. From the left
      // edge a reach of 210 leads to 240, and the cloth ends at 2.1 times its reach, 441 down.
      const edge = x + side * (w / 2 - 30);
      const inner = edge - side * reach;
      // The upper 72 points are straight, because tall phones show them mirrored above the game.
      const cloth = `M${edge} -20 L${inner} -20 L${inner} 72 Q${edge - side * reach * 0.5} ${reach * 1.1} ${edge} ${reach * 2.1} Z`;
      fill(g, cloth, shade(g, edge, 0, inner, 0, colour, red.deep));
      stroke(g, cloth, bronze.dark, 2.4);
    }
  fill(g, box(0, 0, w, h), 'rgba(20,8,20,.26)');
}

export const crossContestRules: Rule[] = [
  { match: /^240bg_jpg$/, size: [640, 1136], draw: terrace },
  { match: /^240bg1_jpg$/, size: [640, 1136], draw: court },
  { match: /^240bg3_jpg$/, size: [640, 1136], draw: council },
  { match: /^240bg4_jpg$/, size: [640, 1136], draw: honours },
  {
    match: /^240_json\.(card|seat)$/,
    size: [198, 170],
    fixed: true,
    draw(g, w, h, [, key]) {
      const edge = box(2, 2, w - 4, h - 4, 12);
      // The card shows its back with a seal; the seat shows an empty stand instead.
      const isBack = key === 'card';
      fill(g, edge, shade(g, 0, 0, 0, h, ...(isBack ? ['#8a2a24', '#4a1216'] : ['#5a4664', '#2a1d34'])));
      inside(g, edge, () => cloudPattern(g, edge, w, h, isBack ? '#d98a5a' : '#b9a0c8', 0.22, 40));
      bronzeEdge(g, edge, 0, h, 4);
      if (isBack) seal(g, w / 2, h / 2, 84, '席', red.dark);
      else {
        // The black oval lies slightly lower and is slightly larger than the golden one, which
        // gives the stand its dark lower rim.
        fill(g, oval(w / 2, h * 0.7, w * 0.36, h * 0.12), ink.black);
        fill(
          g,
          oval(w / 2, h * 0.69, w * 0.35, h * 0.11),
          shade(g, 0, h * 0.58, 0, h * 0.8, '#f0c877', '#a96c2c'),
        );
      }
    },
    keys: () => ['240_json.card', '240_json.seat'],
  },
  {
    match: /^240_json\.free$/,
    size: [80, 80],
    fixed: true,
    draw(g, w, h) {
      halo(g, w / 2, h / 2, w * 0.5, '#8cffaa');
      drawMotif(g, 'flag', w / 2, h / 2, w * 0.76, jade);
    },
  },
  {
    match: /^juese(\d)_png$/,
    size: [500, 560],
    fixed: true,
    // The digit is an index into SHAPES. The pattern takes any digit, but only 0 to 4 have a hero,
    // and the keys list just these.
    draw: (g, w, h, [, n]) => outline(g, w, h, SHAPES[Number(n)]!, ['#5a3a6e', '#1c1024']),
    keys: () => range(0, 4).map((n) => `juese${n}_png`),
  },
  signs('240', 84, {
    rules: ['scroll', gold],
    ranking: ['trophy', gold],
    rewards: ['chest', gold],
    records: ['book', orange],
    defence: ['shield', blue],
  }),
  {
    match: /^240_json\.(bet|fight|view)$/,
    size: [64, 64],
    fixed: true,
    draw(g, w, h, [, key = '']) {
      // The pattern names the same three words as the table. A new kind of button has to be added
      // in both places, or the lookup finds nothing to take apart.
      const [motif, tone, ground] = MARKS[key]!;
      fill(g, disc(w / 2, h / 2, w * 0.48), ink.black);
      fill(g, disc(w / 2, h / 2, w * 0.45), shade(g, 0, 0, 0, h, ...ground));
      stroke(g, disc(w / 2, h / 2, w * 0.4), bronze.light, 2.4);
      drawMotif(g, motif, w / 2, h / 2, w * 0.66, tone);
    },
    keys: () => Object.keys(MARKS).map((key) => `240_json.${key}`),
  },
  {
    match: /^240_json\.vacant$/,
    size: [100, 100],
    fixed: true,
    draw(g, w, h) {
      fill(g, disc(w / 2, h / 2, w * 0.46), clear(ink.black, 0.6));
      stroke(g, disc(w / 2, h / 2, w * 0.44), clear(bronze.plain, 0.7), 4);
      apart(g, () => {
        g.globalAlpha = 0.4;
        drawMotif(g, 'helmet', w / 2, h / 2, w * 0.6, purple);
      });
    },
  },
  {
    match: /^240_json\.crown$/,
    size: [92, 62],
    fixed: true,
    draw(g, w, h) {
      // The crown is sized by the height, because that is the shorter side: 62 gives about 72,
      // which still fits the width of 92.
      drawMotif(g, 'crown', w / 2, h / 2, h * 1.16, gold);
      glint(g, w * 0.66, h * 0.3, 12);
    },
  },
  {
    match: /^240_json\.(won|hit)$/,
    size: [80, 80],
    // The shorter side sets the size of the seal, so it also fits an area that isn't square. At 80
    // by 80 it measures 74.
    draw: (g, w, h, [, key]) =>
      seal(
        g,
        w / 2,
        h / 2,
        Math.min(w, h) - 6,
        key === 'won' ? '胜' : '猜中',
        key === 'won' ? red.plain : jade.dark,
      ),
    keys: () => ['240_json.won', '240_json.hit'],
  },
];
