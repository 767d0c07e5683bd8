import { meetings } from '../draw/meetings';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, star } from '../draw/ornaments';
import {
  blue,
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
import { openSea, seaView, waters } from '../draw/sea';
import { signs } from './byUse';
import { type Rule, range } from './rule';

const SEA: [number, number] = [1900, 1560];

/** The icon for each kind of island. */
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

/** The sea, the badges of its islands, and the figures that the player meets there. */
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
    match: new RegExp(`^(${Object.keys(meetings).join('|')})1_png$`),
    size: [480, 250],
    fixed: true,
    draw(g, w, h, [, who]) {
      const shape = notched(3, 3, w - 6, h - 6, 12);
      inside(g, shape, () => {
        seaView(g, w, h, who!, who === 'haishou' || who === 'haidao' ? waters.dusk : waters.day);
        meetings[who!]!(g, w, h);
      });
      bronzeEdge(g, shape, 0, h, 4);
    },
    keys: () => Object.keys(meetings).map((who) => `${who}1_png`),
  },
];
