import { gradeBadge } from '../draw/grades';
import { flag } from '../draw/houses';
import { drawMotif } from '../draw/motifs';
import { cloud, cloudPattern, halo } from '../draw/ornaments';
import {
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inside,
  jade,
  mix,
  oval,
  type Pen,
  poly,
  random,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { hills, mistBand } from '../draw/scenes';
import { rows } from '../world';
import { signs } from './byUse';
import { type Rule, range } from './rule';

/** The back of a card: lacquer in a bronze rim, with a sign in the middle. */
function cardBack(g: Pen, w: number, h: number, tone: Tone, sign: () => void) {
  fill(g, box(0, 0, w, h, 12), ink.black);
  fill(g, box(3, 3, w - 6, h - 6, 10), shade(g, 0, 0, w, h, bronze.light, bronze.plain, bronze.deep));
  const field = box(9, 9, w - 18, h - 18, 6);
  fill(g, field, shade(g, 0, 0, 0, h, tone.plain, tone.dark, tone.deep));
  inside(g, field, () => cloudPattern(g, field, w, h, tone.light, 0.16, 44));
  stroke(g, box(15, 15, w - 30, h - 30, 4), clear(bronze.light, 0.7), 1.6);
  halo(g, w / 2, h / 2, w * 0.42, clear(tone.light, 0.5));
  sign();
}

/** A platform on the highest peak, above the clouds, just after sunset. */
function summit(g: Pen, w: number, h: number) {
  const next = random('summit');
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h * 0.62, '#141a44', '#3b2f6b', '#9a4f6e', '#f0a25e'));
  for (let i = 0; i < 60; i++)
    fill(g, disc(next() * w, 90 + next() * 260, 0.6 + next() * 1.3), clear('#fff3cf', 0.3 + next() * 0.6));
  fill(g, disc(w / 2, 620, 330), glowing(g, w / 2, 620, 330, 'rgba(255,214,140,.75)', 'rgba(255,170,90,0)'));
  hills(g, w, 560, 120, '#5b3f70', '#d98a6e', next);
  hills(g, w, 660, 90, '#3c2c58', '#b56a68', next);
  for (const y of [660, 720, 780]) mistBand(g, w, y, 110, '#ffdcb8', next);
  for (let i = 0; i < 7; i++)
    cloud(g, next() * w, 640 + next() * 130, 40 + next() * 30, clear('#fff2dc', 0.5));
  for (const x of [46, 556]) flag(g, x, 850, 210, x < 320 ? blue.dark : red.plain, '巅');
  const [x, y, rx, ry] = [w / 2, 930, 400, 96];
  // The rock reaches down to the foot of the picture, however tall the phone is.
  fill(g, box(0, y, w, h - y), shade(g, 0, y, 0, h, '#4a3b42', '#2a2029', '#17111a'));
  for (const [shrink, tones] of [
    [0, ['#a98a72', '#d9bd97', '#8d6f60']],
    [34, ['#7c221e', '#c44a38', '#7c221e']],
    [48, ['#c9ab84', '#ecd6ae', '#a98968']],
  ] as const) {
    const ring = oval(x, y, rx - shrink, ry - shrink / 4);
    fill(g, ring, shade(g, 0, 0, w, 0, ...tones));
    stroke(g, ring, ink.black, 3);
  }
  // Dims the picture, because cards and text lie over it.
  fill(
    g,
    box(0, 0, w, h),
    shade(g, 0, 0, 0, h, 'rgba(12,8,26,.5)', 'rgba(12,8,26,.34)', 'rgba(12,8,26,.62)'),
  );
}

/** Half of the picture that introduces the two opponents. Its inner edge is slanted. */
function versus(g: Pen, w: number, h: number, isBelow: boolean) {
  const slant = 130;
  const edge: [number, number][] = isBelow
    ? [
        [0, slant],
        [w, 0],
        [w, h],
        [0, h],
      ]
    : [
        [0, 0],
        [w, 0],
        [w, h - slant],
        [0, h],
      ];
  const tone = isBelow ? scarlet : blue;
  const shape = poly(edge);
  fill(g, shape, shade(g, 0, 0, w, h, tone.deep, tone.dark, tone.plain));
  inside(g, shape, () => {
    const from = isBelow ? w : 0;
    for (let i = 0; i < 22; i++)
      stroke(g, `M${from} ${h / 2} L${w - from} ${i * 80 - 440}`, clear(tone.light, 0.09), 16);
    cloudPattern(g, shape, w, h, mix(tone.light, '#ffffff', 0.3), 0.12, 70);
  });
  const [a, b] = isBelow ? [edge[0]!, edge[1]!] : [edge[3]!, edge[2]!];
  stroke(g, `M${a[0]} ${a[1]} L${b[0]} ${b[1]}`, gold.light, 8);
}

/** The duels on the highest peak: cards, badges and rewards for points. */
export const peakContestRules: Rule[] = [
  { match: /^265_bg_jpg$/, size: [640, 1136], draw: summit },
  {
    match: /^265_versus([01])_png$/,
    size: [640, 842],
    fixed: true,
    draw: (g, w, h, [, half]) => versus(g, w, h, half === '1'),
  },
  {
    match: /^265_json\.duan(\d)$/,
    size: [100, 100],
    fixed: true,
    draw(g, w, h, [, rank]) {
      // Makes the badge smaller, because its wings need room at the sides.
      g.translate(0, h * 0.05);
      gradeBadge(g, w, h * 0.9, Number(rank));
    },
    keys: () => rows('hd_peakedness').map(({ picture }) => `265_json.${picture}`),
  },
  {
    // The cards in a line-up: 39 is a free place of the player's, 37 the back of an opponent's card.
    match: /^265_json\.265_(37|39)$/,
    size: [140, 196],
    fixed: true,
    draw: (g, w, h, [, key]) =>
      key === '39'
        ? cardBack(g, w, h, grey, () => write(g, '＋', w / 2, h / 2, { size: 64, fill: '#fff4d8' }))
        : cardBack(g, w, h, scarlet, () => drawMotif(g, 'swords', w / 2, h / 2, w * 0.6, gold)),
    keys: () => ['265_json.265_37', '265_json.265_39'],
  },
  {
    match: /^265_json\.chosen$/,
    size: [60, 60],
    fixed: true,
    draw(g, w, h) {
      fill(g, disc(w / 2, h / 2, w / 2 - 1), ink.black);
      fill(g, disc(w / 2, h / 2, w / 2 - 4), shade(g, 0, 0, 0, h, jade.light, jade.plain, jade.dark));
      write(g, '战', w / 2, h / 2, { size: h * 0.56, fill: '#fff6dc' });
    },
  },
  {
    match: /^265_json\.banned$/,
    size: [108, 108],
    fixed: true,
    draw(g, w, h) {
      const r = w / 2 - 10;
      for (const [colour, width] of [
        [ink.black, 17],
        [scarlet.plain, 11],
      ] as const) {
        stroke(g, disc(w / 2, h / 2, r), colour, width);
        const d = r * 0.7;
        stroke(g, `M${w / 2 - d} ${h / 2 - d} L${w / 2 + d} ${h / 2 + d}`, colour, width);
      }
    },
  },
  {
    match: /^265_json\.streak$/,
    size: [32, 32],
    fixed: true,
    draw: (g, w, h) => drawMotif(g, 'fire', w / 2, h / 2, w, scarlet),
  },
  signs('265', 74, {
    rules: ['scroll', gold],
    log: ['book', jade],
    rewards: ['gift', scarlet],
  }),
  {
    // The chest for duels, full or emptied.
    match: /^265_json\.265_3([46])$/,
    size: [100, 92],
    fixed: true,
    draw: (g, w, h, [, key]) => drawMotif(g, 'chest', w / 2, h / 2, w * 0.92, key === '4' ? scarlet : grey),
    keys: () => ['265_json.265_34', '265_json.265_36'],
  },
  {
    // The token that opens the paid rewards: 19 once the player has it, 20 before.
    match: /^265_json\.265_(19|20)$/,
    size: [180, 180],
    fixed: true,
    draw(g, w, h, [, key]) {
      halo(g, w / 2, h / 2, w / 2, key === '19' ? '#ffdf86' : '#c9b8e8', 12);
      drawMotif(g, 'token', w / 2, h / 2, w * 0.84, key === '19' ? gold : blue);
    },
    keys: () => range(19, 20).map((key) => `265_json.265_${key}`),
  },
];
