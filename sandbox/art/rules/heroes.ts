/*
 * Paints the buttons beside a hero, a preview seal and the wheel of countries. Buttons take motif
 * and tone from DEEDS, which also supplies their keys.
 */
import { drawSign } from '../draw/buttons';
import type { MotifName } from '../draw/motifs';
import { seal } from '../draw/ornaments';
import { at, gold, purple, scarlet, type Tone } from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** The icons of the buttons beside a hero. */
const DEEDS: Record<string, [MotifName, Tone]> = {
  doBonds: ['heart', scarlet],
  doSkins: ['armour', scarlet],
  doAwaken: ['fire', purple],
  doTell: ['scroll', gold],
  doBook: ['book', scarlet],
};

const COUNTRIES = [
  ['魏', '#2f5f9e'],
  ['蜀', '#2c7a55'],
  ['吴', '#b5352a'],
] as const;

export const heroRules: Rule[] = [
  {
    match: /^203_json\.(do[A-Z]\w+)$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, [, deed = '']) {
      // Names that fit the pattern but are not in the table get a golden star.
      const [motif, tone] = DEEDS[deed] ?? ['star', gold];
      badge(g, w, h, motif, '', 'up', tone);
    },
    keys: () => Object.keys(DEEDS).map((deed) => `203_json.${deed}`),
  },
  {
    match: /^203_json\.preview$/,
    size: [72, 72],
    fixed: true,
    draw: (g, w, h) => seal(g, w / 2, h / 2, Math.min(w, h) - 4, '预览'),
  },
  {
    // The wheel of the three countries. Each has an advantage over the next one.
    match: /^203_json\.countries$/,
    size: [240, 210],
    fixed: true,
    draw(g, w, h) {
      const [cx, cy, r] = [w / 2, h * 0.56, h * 0.36];
      // Angles run clockwise from the top. The circle is stretched sideways by 1.15, and `share`
      // pulls a point towards the centre.
      const place = (turn: number, share = 1) =>
        [cx + Math.sin(turn) * r * 1.15 * share, cy - Math.cos(turn) * r * share] as const;
      for (const [i, [name, colour]] of COUNTRIES.entries()) {
        const turn = (i / 3) * Math.PI * 2;
        seal(g, ...place(turn), h * 0.32, name, colour);
        // The arrow stands half-way to the next country.
        const [x, y] = place(turn + Math.PI / 3, 0.5);
        // This is the angle of the arrow's place in degrees, 60, 180 and 300, so an arrow that
        // points right follows the circle clockwise.
        at(g, x, y, 1, () => drawSign(g, 0, 0, h * 0.18, 'right', gold.dark), i * 120 + 60);
      }
    },
  },
];
