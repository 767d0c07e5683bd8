import { gardenBuildings, gardenGround } from '../draw/garden';
import { blossom, signboard } from '../draw/houses';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, halo, seal } from '../draw/ornaments';
import {
  blue,
  box,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inside,
  type Pen,
  purple,
  red,
  scarlet,
  stroke,
  type Tone,
} from '../draw/pen';
import { type Rule, range } from './rule';

/** What the buildings of the garden are called. */
const NAMES: Record<string, string> = {
  battles: '羁绊之战',
  bonds: '武将羁绊',
  banquet: '宴会',
  yard: '庭院',
};

/** The five things that friends learn from each other. */
const SKILLS: readonly (readonly [MotifName, Tone])[] = [
  ['sword', scarlet],
  ['bolt', gold],
  ['ring', purple],
  ['heart', scarlet],
  ['shield', blue],
];

/** A round plate of bronze with a picture on it. */
function medallion(g: Pen, w: number, h: number, motif: MotifName, tone: Tone) {
  const [x, y, r] = [w / 2, h / 2, w * 0.46];
  fill(g, disc(x, y, r), glowing(g, x, y * 0.8, r * 1.3, tone.plain, tone.dark, tone.deep));
  inside(g, disc(x, y, r), () => halo(g, x, y, r * 1.1, tone.light, 12));
  drawMotif(g, motif, x, y, w * 0.62, tone);
  bronzeEdge(g, disc(x, y, r), 0, h, 4);
}

/** Peach trees at dawn, behind friends. */
function grove(g: Pen, w: number, h: number) {
  const frame = box(2, 2, w - 4, h - 4, 10);
  inside(g, frame, () => {
    g.save();
    g.translate(0, -250);
    gardenGround(g, 640, 1136);
    g.restore();
    for (const [x, y, size] of [
      [70, 150, 120],
      [w - 64, 152, 126],
      [w * 0.3, 120, 60],
      [w * 0.72, 118, 66],
    ] as const)
      blossom(g, x, y, size, '#f3a9b4', x);
  });
  bronzeEdge(g, frame, 0, h, 4);
}

/** A cord with a knot, that ties two people together. */
function knot(g: Pen, w: number, h: number) {
  const [x, y, s] = [w / 2, h / 2, h * 0.3];
  g.lineCap = 'round';
  const cord = `M0 ${y} Q${w * 0.2} ${y - s * 0.5} ${x - s} ${y} M${x + s} ${y} Q${w * 0.8} ${y + s * 0.5} ${w} ${y}`;
  const loops = `M${x} ${y - s} C${x + s * 1.6} ${y - s * 1.6} ${x + s * 1.6} ${y + s * 0.2} ${x} ${y} C${x - s * 1.6} ${y + s * 0.2} ${x - s * 1.6} ${y - s * 1.6} ${x} ${y - s} M${x - s * 0.4} ${y} L${x - s * 0.6} ${y + s * 1.5} M${x + s * 0.4} ${y} L${x + s * 0.6} ${y + s * 1.5}`;
  for (const shape of [cord, loops]) {
    stroke(g, shape, ink.black, 8);
    stroke(g, shape, red.plain, 4.6);
    stroke(g, shape, red.light, 1.4);
  }
}

export const bondRules: Rule[] = [
  {
    match: /^268_json\.type([1-5])$/,
    size: [84, 84],
    fixed: true,
    draw: (g, w, h, [, type]) => medallion(g, w, h, ...SKILLS[Number(type) - 1]!),
    keys: () => range(1, 5).map((type) => `268_json.type${type}`),
  },
  {
    match: /^268_json\.seal$/,
    size: [100, 100],
    fixed: true,
    draw: (g, w, h) => seal(g, w / 2, h / 2, w * 0.84, '知己'),
  },
  { match: /^268_json\.grove$/, size: [560, 170], fixed: true, draw: grove },
  { match: /^268_json\.knot$/, size: [60, 60], fixed: true, draw: knot },
  { match: /^268_bg_jpg$/, size: [640, 1136], fixed: true, draw: gardenGround },
  ...Object.entries(gardenBuildings).map(
    ([name, [w, h, draw]]): Rule => ({
      match: new RegExp(`^268_json\\.${name}$`),
      size: [w, h],
      fixed: true,
      draw,
    }),
  ),
  {
    match: /^268_json\.sign_(\w+)$/,
    size: [118, 36],
    fixed: true,
    draw: (g, w, h, [, name = '']) => signboard(g, NAMES[name] ?? '', w / 2, h / 2, w - 6, h - 6),
  },
];
