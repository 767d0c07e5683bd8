/*
 * Paints a furnace that burns or is cold, icons for types of equipment, tabs, an empty slot and
 * blueprints. Icons and blueprints both find their motif through `pieceOf`, so a type looks the
 * same in either place.
 */
import { tab } from '../draw/buttons';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, corners, seal } from '../draw/ornaments';
import { emptySlot, parchment } from '../draw/panels';
import {
  at,
  blue,
  box,
  clear,
  fill,
  glowing,
  ink,
  inside,
  noShadow,
  type Pen,
  scarlet,
  shade,
  shadow,
  stroke,
} from '../draw/pen';
import { type Rule, range } from './rule';

/** The motif of each type of equipment. */
const PIECES: MotifName[] = ['scroll', 'sword', 'helmet', 'armour', 'boots'];
/**
 * Type 3 gives the armour. A missing type counts as 0 and a number beyond the list finds nothing;
 * both end as the scroll.
 */
const pieceOf = (type = '') => PIECES[Number(type)] ?? 'scroll';

/**
 * Listed from the top of the arch to its foot, so the brightest colour lies where the coals are.
 * The lists are spread into `shade` and may differ in length.
 */
const BURNING = ['#1a0805', '#5e1a0a', '#d2541a', '#ffb74a'];
const COLD = ['#0d0908', '#1c1512', '#2b211c'];

/** A furnace: a brick wall with an arch, behind which coals glow (`fire`) or have long been cold. */
function fire(g: Pen, w: number, h: number, [, state]: RegExpMatchArray) {
  const burns = state === 'fire';
  const whole = box(3, 3, w - 6, h - 6, 12);
  fill(g, whole, shade(g, 0, 0, 0, h, '#4a342b', '#33231d', '#1d1310'));
  inside(g, whole, () => {
    const brick = [38, 17] as const;
    for (let row = 0; row * brick[1] < h; row++) {
      const y = row * brick[1];
      stroke(g, `M0 ${y} h${w}`, 'rgba(14,8,6,.7)', 2.4);
      // Even rows start at -19 and odd ones at 0, so each joint falls on the middle of the bricks
      // above and below.
      for (let x = row % 2 ? 0 : -brick[0] / 2; x < w; x += brick[0])
        stroke(g, `M${x} ${y} v${brick[1]}`, 'rgba(14,8,6,.7)', 2.4);
    }
    const [left, right, foot] = [w * 0.19, w * 0.81, h * 0.72];
    const top = h * 0.44;
    // The curve does not reach its control points: at height 200 they lie at y 4, while the arch
    // peaks at 25.
    const arch = `M${left} ${foot} L${left} ${top} C${left} ${h * 0.02} ${right} ${h * 0.02} ${right} ${top} L${right} ${foot} Z`;
    fill(g, arch, shade(g, 0, h * 0.1, 0, foot, ...(burns ? BURNING : COLD)));
    stroke(g, arch, '#6d4a38', 11);
    stroke(g, arch, ink.black, 2.4);
    // The floor follows the arch and covers the lower half of the stroke along its foot.
    fill(g, box(0, foot, w, h), shade(g, 0, foot, 0, h, '#5a4030', '#20140f'));
    stroke(g, `M0 ${foot} h${w}`, ink.black, 3);
    // The glow comes last, so that it also tints the bricks and the floor.
    if (burns) fill(g, whole, glowing(g, w / 2, foot, w * 0.5, 'rgba(255,170,70,.42)', 'rgba(255,120,40,0)'));
  });
  bronzeEdge(g, whole, 0, h, 4);
  corners(g, 11, 11, w - 22, h - 22, 16);
}

/** A blueprint on a sheet of paper that lies askew. Without a type it shows no piece. */
function plan(g: Pen, w: number, h: number, type?: string) {
  at(
    g,
    w / 2,
    h / 2,
    w / 90,
    () => {
      const sheet = box(-31, -34, 62, 68, 2);
      // Only the sheet itself casts a shadow. It is switched off before the texture and the lines,
      // which would otherwise cast their own.
      shadow(g, 'rgba(0,0,0,.6)', 6, 3);
      fill(g, sheet, '#e0cba0');
      noShadow(g);
      parchment(g, sheet, -31, -34, 62, 68);
      // Each number draws one level and one upright line, the upright one 4 further left, which
      // makes a grid of 16.
      for (const n of [-20, -4, 12, 28])
        stroke(g, `M-31 ${n} h62 M${n - 4} -34 v68`, clear(blue.dark, 0.28), 1);
      stroke(g, sheet, ink.black, 2.6);
      drawMotif(g, pieceOf(type), -1, -3, 54, blue);
      seal(g, -19, 22, 15, '锻');
    },
    -7,
  );
}

export const forgeRules: Rule[] = [
  {
    match: /^220_json\.220_(fire|cold)$/,
    size: [304, 200],
    draw: fire,
    keys: () => ['220_json.220_fire', '220_json.220_cold'],
  },
  {
    match: /^220_json\.220_2_1(\d)$/,
    size: [56, 56],
    fixed: true,
    draw: (g, w, h, [, type]) => drawMotif(g, pieceOf(type), w / 2, h / 2, w * 0.94, scarlet),
    keys: () => range(1, 4).map((n) => `220_json.220_2_1${n}`),
  },
  {
    match: /^220_json\.220_1_(\d)$/,
    size: [108, 68],
    // The keys form three pairs: 2, 5 and 8 pass true, while 0, 3 and 6 pass false.
    draw: (g, w, h, [, n]) => tab(g, w, h, Number(n) % 3 === 2),
    keys: () => [0, 2, 3, 5, 6, 8].map((n) => `220_json.220_1_${n}`),
  },
  { match: /^220_json\.220_10$/, size: [90, 90], draw: emptySlot },
  {
    match: /^plan(\d)_png$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, type]) => plan(g, w, h, type),
    // Blueprints include type 0, the scroll, whereas the icons above list only 1 to 4.
    keys: () => range(0, 4).map((n) => `plan${n}_png`),
  },
];
