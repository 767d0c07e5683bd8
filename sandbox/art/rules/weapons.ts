/*
 * Paints the small icons around weapons: materials, attribute lines, grade stones and the holes
 * for them. The key's captured part selects an entry in a table or, for grades, both a tone and a
 * character. Grade stones and holes share `socket`, which supplies the dark bed and the bronze rim
 * and lets a callback paint between them.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, seal } from '../draw/ornaments';
import { emptySlot, padlock } from '../draw/panels';
import {
  at,
  blue,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  grey,
  ink,
  jade,
  orange,
  type Pen,
  purple,
  scarlet,
  type Tone,
} from '../draw/pen';
import { type Rule, range } from './rule';

/** The icons of the attributes that a weapon's holes give. */
const LINES: Record<string, [MotifName, Tone]> = {
  Att: ['sword', scarlet],
  Def: ['shield', blue],
  Mdef: ['shield', purple],
  Hp: ['heart', scarlet],
  AttUp: ['swords', orange],
  HpUp: ['heart', gold],
  Crt: ['bolt', gold],
  Block: ['armour', cyan],
};

/** The icons of the materials that improve weapons. */
const MATERIALS: Record<string, [MotifName, Tone]> = {
  ore1: ['iron', jade],
  ore2: ['iron', grey],
  ore3: ['feather', scarlet],
  ore4: ['armour', blue],
  ore5: ['scroll', jade],
  temper: ['fire', orange],
  lockstone: ['key', gold],
};

/** The grades of weapons, from plain to divine. */
const GRADES = ['凡', '良', '优', '极', '神'];

/** A round stone set into the weapon. */
function socket(g: Pen, w: number, h: number, draw: (r: number) => void) {
  // The margin of 3 leaves room for the outer half of the rim. A picture of 72 gives a radius of
  // 33. The callback draws around 0, 0, and the rim comes last to cover the border of its work.
  const r = Math.min(w, h) / 2 - 3;
  at(g, w / 2, h / 2, 1, () => {
    fill(g, disc(0, 0, r), clear(ink.black, 0.7));
    draw(r);
    bronzeEdge(g, disc(0, 0, r), -r, r, 3);
  });
}

export const weaponRules: Rule[] = [
  {
    match: /^(ore[1-5]|temper|lockstone)_png$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      const [motif, tone] = MATERIALS[name] ?? ['stone', grey];
      const side = Math.min(w, h);
      // True for `temper` and `lockstone`, whose motif is laid small on a grey stone: about 49 on
      // 76 in a picture of 90. The ores stand alone at 72.
      const isStone = !name.startsWith('ore');
      if (isStone) drawMotif(g, 'stone', w / 2, h * 0.56, side * 0.84, grey);
      drawMotif(g, motif, w / 2, h / 2, side * (isStone ? 0.54 : 0.8), tone);
    },
    keys: () => Object.keys(MATERIALS).map((name) => `${name}_png`),
  },
  {
    match: /^203_json\.line([A-Z]\w*)$/,
    size: [50, 50],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      // The pattern takes any name with a capital first letter, so an attribute without an entry
      // shows a gold star.
      const [motif, tone] = LINES[name] ?? ['star', gold];
      emptySlot(g, w, h);
      drawMotif(g, motif, w / 2, h / 2, Math.min(w, h) * 0.76, tone);
    },
    keys: () => Object.keys(LINES).map((name) => `203_json.line${name}`),
  },
  {
    match: /^203_json\.203_8([1-5])$/,
    size: [72, 72],
    fixed: true,
    draw: (g, w, h, [, grade]) =>
      socket(g, w, h, (r) => {
        // The digit counts from 1 for the tone and is lowered by one for the character: grade 3 is
        // marked 优.
        const tone = gradeTone(Number(grade));
        // The light sits above the centre, so the stone looks lit from the top and is darkest at
        // its lower rim.
        fill(g, disc(0, 0, r), glowing(g, 0, -r * 0.3, r * 1.2, tone.light, tone.plain, tone.deep));
        seal(g, 0, 0, r * 1.1, GRADES[Number(grade) - 1] ?? '', tone.dark);
      }),
    keys: () => range(1, 5).map((grade) => `203_json.203_8${grade}`),
  },
  {
    // A hole that is empty (95) or locked (87).
    match: /^203_json\.203_(95|87)$/,
    size: [72, 72],
    fixed: true,
    draw: (g, w, h, [, state]) =>
      socket(g, w, h, (r) => {
        fill(g, disc(0, 0, r), glowing(g, 0, 0, r, jade.deep, ink.black));
        // Both states share the same bed, and the padlock is all that sets a locked hole apart.
        if (state === '87') padlock(g, 0, 0, r * 1.1);
      }),
    keys: () => ['203_json.203_95', '203_json.203_87'],
  },
];
