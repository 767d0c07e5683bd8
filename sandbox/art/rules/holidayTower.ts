/*
 * Paints a night scene with a tower and the cards and icons of a game around it. The scene is
 * layered from the back: landscape, fireworks, tower, hill, path and sparks. Cards borrow their
 * back and face from the lucky draw, and the face gets a motif from `foes`.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import {
  disc,
  fill,
  gold,
  ink,
  jade,
  type Pen,
  purple,
  random,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { landscape, lights, pavilion } from '../draw/scenes';
import { firework } from './activity';
import { signs } from './byUse';
import { cardBack, cardFace } from './luckyDraw';
import type { Rule } from './rule';

/** A tower on a hill at night, with a string of lanterns leading up to it. */
function hill(g: Pen, w: number, h: number) {
  const next = random('tower of lanterns');
  landscape(g, w, h, 'tower of lanterns', lights.night);
  for (const [x, y, r, colour] of [
    [150, 190, 50, scarlet.light],
    [500, 330, 44, '#9fe8ff'],
  ] as const)
    firework(g, x, y, r, colour);
  halo(g, 330, 250, 190, '#ffd27a');
  // Storeys go from the bottom up, so each overlaps the one below: the base rises from 470 to 248
  // while the width shrinks from 128 to 68.
  for (let i = 0; i < 4; i++)
    pavilion(g, 330, 470 - i * 74, 128 - i * 20, '#6d2a20', i % 2 ? '#3c6a5a' : '#2d5348', 1);
  // The crest passes through 330, 470, right where the lowest storey stands, so the tower rests on
  // the hill.
  fill(
    g,
    `M0 620 Q160 520 330 470 Q500 520 640 600 L640 ${h} L0 ${h} Z`,
    shade(g, 0, 470, 0, h, '#31506a', '#1e3350', '#0d1830'),
  );
  // The same path is stroked twice, first black and then gold at half the width, which leaves a
  // dark edge of 1.5. Change both strings together.
  stroke(
    g,
    'M166 846 C220 760 300 740 334 728 C420 700 470 640 506 624 C470 560 330 560 272 506 C300 440 380 400 406 346',
    ink.black,
    6,
  );
  stroke(
    g,
    'M166 846 C220 760 300 740 334 728 C420 700 470 640 506 624 C470 560 330 560 272 506 C300 440 380 400 406 346',
    '#d9a45a',
    3,
  );
  // Sparks are spread over the whole width between y 500 and 1100, with a radius of 1 to 3.
  for (let i = 0; i < 50; i++)
    fill(g, disc(next() * w, 500 + next() * 600, 1 + next() * 2), `rgba(255,220,150,${0.25 + next() * 0.5})`);
}

/** The enemy on each card, by the number that the server draws. Some are harmless, others pay better. */
const foes: [MotifName, Tone][] = [
  ['spear', jade],
  ['bow', gold],
  ['swords', purple],
  ['helmet', scarlet],
];

export const holidayTowerRules: Rule[] = [
  { match: /^256_bg_jpg$/, size: [640, 1136], draw: hill },
  {
    match: /^256_json\.256_4$/,
    size: [146, 170],
    fixed: true,
    draw: (g, w, h) => cardBack(g, w, h, ['lantern', scarlet]),
  },
  {
    match: /^256_json\.256_1([1-4])$/,
    size: [146, 170],
    fixed: true,
    // The keys follow the length of `foes`, but the pattern stops at 4 and has to grow with the
    // list.
    keys: () => foes.map((_, i) => `256_json.256_1${i + 1}`),
    draw(g, w, h, found) {
      // Keys count from 1 and the list from 0, so `256_12` finds the bow.
      const [motif, tone] = foes[Number(found[1]) - 1]!;
      cardFace(g, w, h);
      drawMotif(g, motif, w / 2, h / 2, w * 0.62, tone);
    },
  },
  {
    match: /^256_json\.256_([67])$/,
    size: [76, 76],
    fixed: true,
    draw: (g, w, h, found) =>
      drawMotif(
        g,
        found[1] === '6' ? 'lantern' : 'cart',
        w / 2,
        h / 2,
        w * 0.9,
        found[1] === '6' ? scarlet : gold,
      ),
  },
  signs('256', 74, { ranking: ['trophy', gold], reward: ['chest', scarlet] }),
];
