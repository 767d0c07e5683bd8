import { dragon } from '../draw/dragon';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, star } from '../draw/ornaments';
import {
  at,
  blue,
  cyan,
  disc,
  fill,
  gold,
  green,
  ink,
  inked,
  inside,
  notched,
  orange,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { junk, openSea, raft, seaView, swell, waters } from '../draw/sea';
import { signs } from './byUse';
import { type Rule, range } from './rule';

const SEA: [number, number] = [1900, 1560];

/** What the islands of each kind are known for. */
const KINDS: readonly [MotifName, Tone][] = [
  ['coin', orange],
  ['stone', blue],
  ['chest', gold],
  ['fire', scarlet],
  ['timber', green],
  ['mountain', purple],
];

function badge(g: Pen, w: number, h: number, [motif, tone]: readonly [MotifName, Tone]) {
  const shape = disc(w / 2, h / 2, w / 2 - 3);
  fill(g, shape, shade(g, 0, 0, 0, h, tone.plain, tone.deep));
  drawMotif(g, motif, w / 2, h / 2, w * 0.66, tone);
  bronzeEdge(g, shape, 0, h, 2.6);
}

/** Whom the player meets at sea. */
const MEETINGS: Record<string, (g: Pen, w: number, h: number) => void> = {
  haidao(g, w, h) {
    junk(g, w * 0.72, h * 0.62, 96, '#5c3a44', '#15100d', '贼');
    junk(g, w * 0.4, h * 0.86, 190, '#7a2a2c', '#15100d', '贼');
  },
  haishou(g, w, h) {
    at(g, w * 0.52, h * 0.5, 0.62, () => dragon(g, cyan, '#e8fff4'));
    for (let i = 0; i < 3; i++) {
      const y = h * (0.8 + 0.07 * i);
      stroke(g, swell(w * 0.5, y, w * 0.4, 20), '#eafffb', 7 - i);
    }
  },
  chuanfu(g, w, h) {
    junk(g, w * 0.8, h * 0.56, 60, '#e2c08c');
    at(g, w * 0.46, h * 0.8, 1.5, () => {
      inked(
        g,
        'M-92 -16 Q-60 12 0 12 Q66 12 98 -22 Q84 26 0 28 Q-78 28 -92 -16 Z',
        shade(g, 0, -10, 0, 28, '#c98a50', '#5e371b'),
        ink.black,
        3.4,
      );
      inked(
        g,
        'M-64 6 V-22 Q-38 -48 -10 -22 V8 Z',
        shade(g, 0, -40, 0, 8, '#e6d2a0', '#a88850'),
        ink.black,
        3,
      );
      inked(
        g,
        'M26 10 L32 -30 Q42 -40 52 -30 L60 10 Z',
        shade(g, 0, -34, 0, 10, '#5f8f93', '#24464f'),
        ink.black,
        3,
      );
      inked(g, disc(42, -42, 11), '#e8b88c', ink.black, 2.6);
      stroke(g, 'M38 -34 Q42 -18 46 -34', '#fffaf0', 6);
      inked(
        g,
        'M18 -44 L42 -66 L66 -44 Q42 -36 18 -44 Z',
        shade(g, 0, -66, 0, -40, '#f0d890', '#a8843c'),
        ink.black,
        3,
      );
      stroke(g, 'M70 -60 L88 40', ink.black, 6);
      stroke(g, 'M70 -60 L88 40', '#b07a44', 3.4);
    });
  },
  piaoliu(g, w, h) {
    raft(g, w * 0.5, h * 0.76);
    drawMotif(g, 'chest', w * 0.5, h * 0.6, 120, gold);
  },
  shangchuan(g, w, h) {
    junk(g, w * 0.5, h * 0.84, 196, '#e8b04a', '#2f7f6a', '商');
    for (const [motif, x] of [
      ['pearl', 0.16],
      ['gift', 0.85],
    ] as const)
      drawMotif(g, motif, w * x, h * 0.82, 56, scarlet);
  },
};

/** The sea, its islands' kinds, and whom the player meets there. */
export const seaRules: Rule[] = [
  signs('267', 74, { rules: ['scroll', gold], team: ['flag', green] }),
  {
    match: /^267_bg(3?)_jpg$/,
    size: SEA,
    fixed: true,
    draw: (g, w, h, [, other]) => openSea(g, w, h, other ? waters.dusk : waters.day),
    keys: () => ['267_bg_jpg', '267_bg3_jpg'],
  },
  {
    match: /^267_json\.267_(?:1_|2)([1-6])$/,
    size: [46, 46],
    fixed: true,
    draw: (g, w, h, [, kind]) => badge(g, w, h, KINDS[Number(kind) - 1]!),
    keys: () => range(1, 6).flatMap((kind) => [`267_json.267_1_${kind}`, `267_json.267_2${kind}`]),
  },
  {
    match: /^267_json\.267_([89])$/,
    size: [32, 32],
    fixed: true,
    draw: (g, w, h, [, lit]) => star(g, w / 2, h / 2, w * 0.46, lit === '8'),
    keys: () => ['267_json.267_8', '267_json.267_9'],
  },
  {
    match: /^267_json\.view$/,
    size: [556, 200],
    fixed: true,
    draw(g, w, h) {
      const shape = notched(3, 3, w - 6, h - 6, 12);
      inside(g, shape, () => seaView(g, w, h, 'before an island', waters.day));
      bronzeEdge(g, shape, 0, h, 4);
    },
  },
  {
    match: /^267_json\.(right|wrong)$/,
    size: [44, 44],
    fixed: true,
    draw(g, w, h, [, which]) {
      const isRight = which === 'right';
      const tone = isRight ? green : scarlet;
      inked(
        g,
        disc(w / 2, h / 2, w / 2 - 3),
        shade(g, 0, 0, 0, h, tone.light, tone.plain, tone.dark),
        ink.black,
        3,
      );
      const sign = isRight ? 'M12 23 L20 31 L33 14' : 'M14 14 L30 30 M30 14 L14 30';
      g.lineCap = 'round';
      stroke(g, sign, ink.black, 9);
      stroke(g, sign, '#ffffff', 5);
    },
  },
  {
    match: /^(haidao|haishou|chuanfu|piaoliu|shangchuan)1_png$/,
    size: [480, 250],
    fixed: true,
    draw(g, w, h, [, who]) {
      const shape = notched(3, 3, w - 6, h - 6, 12);
      inside(g, shape, () => {
        seaView(g, w, h, who!, who === 'haishou' || who === 'haidao' ? waters.dusk : waters.day);
        MEETINGS[who!]!(g, w, h);
      });
      bronzeEdge(g, shape, 0, h, 4);
    },
    keys: () => Object.keys(MEETINGS).map((who) => `${who}1_png`),
  },
];
