/*
 * Adds armour to a figure: a decoration for the chest, plates for the shoulders and plates below
 * the belt. A `Brush` carries the drawing surface, the pen width and the look, and the look
 * supplies the tones. The chest patterns lay a ground of scales or laces first and put solid
 * plates over it, while `trimOf` picks one metal for edges and fittings so that they agree.
 * Upright middle lines lie near x = 3 rather than 0, and most chest shapes stretch with the half
 * width `w`.
 */
import {
  at,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inked,
  inside,
  mix,
  oval,
  scarlet,
  type Tone,
  write,
} from '../draw/pen';
import { type Brush, ball, fur, gem, leather, line, part, seam, silver, white } from './brush';
import type { Look } from './looks';

const bright: Tone = { light: '#fffce6', plain: '#ffe07a', dark: '#cf8f22', deep: '#6e430c' };
const iron: Tone = { light: '#c9c3ba', plain: '#8b857c', dark: '#55504a', deep: '#2a2724' };

/** The metal of edges and buckles: iron for soldiers, gold for famous heroes, and brighter gold on golden armour. */
export function trimOf({ rank = 3, armour, robe }: Look): Tone {
  // The order of the tests matters. Ranks 0 and 1 get iron even on golden armour, and golden
  // armour without a robe wins over the copper tone of rank 2. A look with no rank counts as 3.
  if (rank < 2) return iron;
  // Compares the object itself, so a copy of `gold` with equal colours would not match.
  if (armour === gold && !robe) return bright;
  return rank < 3 ? { light: '#ffe6b8', plain: '#d79a4c', dark: '#8f5a22', deep: '#4e2d0e' } : gold;
}

/** A groove in metal: a dark line with a bright edge below. */
export function groove(b: Brush, d: string, t: Tone, width = 0.55): void {
  // The bright line goes first, shifted by 0.5 and 1.5, so that the dark one stays whole on top of
  // it.
  at(b.g, 0.5, 1.5, 1, () => seam(b, d, clear(t.light, 0.6), width * 0.8));
  seam(b, d, clear(t.deep, 0.8), width);
}

/** The face of a beast that bites into a belt or a plate. */
export function beastFace(b: Brush, x: number, y: number, size: number, t: Tone): void {
  // The head is about 19 to each side of its middle at size 1, so at 1.24 it is some 47 wide.
  const { g, pen } = b;
  at(g, x, y, size, () => {
    part(
      b,
      'M0 -16 L6 -13 L14 -15 L13 -7 L19 -2 L13 3 L14 10 L7 11 L0 17 L-7 11 L-14 10 L-13 3 L-19 -2 L-13 -7 L-14 -15 L-6 -13 Z',
      t,
      0.6,
    );
    inked(g, 'M-7 5 Q0 2 7 5 L5.4 11.4 Q0 13 -5.4 11.4 Z', '#4a1410', line, pen * 0.4);
    fill(g, 'M-6 5 L-2.6 4.6 L-4 9 Z M6 5 L2.6 4.6 L4 9 Z', '#fffbe8');
    seam(b, 'M-10 -6 Q-5 -9.6 -1 -3.4 M10 -6 Q5 -9.6 1 -3.4 M-2.6 2 Q0 4 2.6 2', clear(t.deep, 0.95), 0.55);
    for (const side of [-1, 1]) fill(g, oval(side * 5.6, -3.2, 2.4, 1.7), scarlet.plain);
  });
}

/**
 * The corners follow `w` and the heights are fixed. With `w` 34 the plate spans -31 to 31 at the
 * top and -26 to 26 at y = 31, and its lower edge sinks to y = 37.
 */
const breast = (w: number) => `M${-w + 3} 4 Q-10 0 2 12 Q14 0 ${w - 3} 4 L${w - 8} 31 Q2 43 ${-w + 8} 31 Z`;

/**
 * Starts at `from` because a plate covers what is above. The rows ignore the width of the body,
 * and nothing here clips them.
 */
function scaled(b: Brush, from: number): void {
  const { armour } = b.look;
  for (let y = from; y < 92; y += 8)
    for (let x = -66; x <= 66; x += 10) {
      // Every second row moves by 5, half a scale, so that the scales interlock. Inside this loop
      // `at` is a number and hides the imported function.
      const at = x + (((y - from) / 8) % 2 ? 5 : 0);
      groove(b, `M${at} ${y} Q${at + 5} ${y + 9} ${at + 10} ${y}`, armour, 0.42);
    }
}

function laced(b: Brush, from: number): void {
  const { armour, cloth } = b.look;
  for (let y = from; y < 92; y += 10) {
    groove(b, `M-66 ${y} Q0 ${y + 7} 66 ${y}`, armour, 0.6);
    for (let x = -63; x <= 66; x += 9) {
      // Follows the sag of the row above it, whose curve drops 3.5 in the middle: 3.6 at x = 0,
      // and about 0.3 at x = -63. Without it the laces would drift off the bent rows.
      const dip = 3.6 * (1 - (x / 66) ** 2);
      seam(b, `M${x} ${y + dip} L${x} ${y + dip + 9}`, clear(armour.deep, 0.5), 0.3);
      seam(b, `M${x - 3} ${y + dip + 3} L${x + 2} ${y + dip + 3}`, cloth.plain, 0.55);
    }
  }
}

/** The decoration of a cuirass whose outline has been drawn. `w` is half the width of the shoulders. */
export const harnesses = {
  /** A plate over scales, with the hero's family name. */
  named(b, w) {
    scaled(b, 32);
    // The spread copies the tone before lightening it, so the shared tone stays as it is and the
    // plate stands out from the scales.
    part(b, breast(w), { ...b.look.armour, plain: mix(b.look.armour.plain, b.look.armour.light, 0.3) }, 0.7);
    const t = trimOf(b.look);
    inked(
      b.g,
      disc(3, 23, 10.4),
      glowing(b.g, -1, 18, 15, '#ffffff', t.light, t.plain, t.dark),
      line,
      b.pen * 0.7,
    );
    // Centred on the same point as the disc before it; move the two together.
    write(b.g, b.look.emblem, 3, 23, { size: 14, fill: '#4a210a', width: 0 });
  },
  /** Small plates, laced together in rows. */
  laced(b, w) {
    // Calls the function `laced` of this module and not this method, since a method's name is not
    // in scope in its own body.
    laced(b, 12);
    const t = trimOf(b.look);
    part(b, `M${-w + 2} 3 Q-8 0 3 12 Q14 0 ${w - 2} 3 L${w - 4} 11 Q12 8 3 21 Q-6 8 ${-w + 4} 11 Z`, t, 0.6);
  },
  /** Two polished round plates. */
  mirrors(b, w) {
    scaled(b, 8);
    const { g, pen, look } = b;
    const t = trimOf(look);
    // The straps come first so that the plates hide their joints. With `w` 34 the lower plate
    // starts at y = 41.5, above the point at y = 44 where the straps meet.
    for (const d of [`M${-w + 6} 2 L3 44`, `M${w - 4} 2 L3 44`, 'M3 40 L3 70']) {
      seam(b, d, line, 2.6);
      seam(b, d, look.cloth.plain, 1.6);
    }
    for (const [x, y, r] of [
      [-w * 0.5 + 1, 22, w * 0.33],
      [w * 0.5 + 3, 22, w * 0.33],
      [3, 51, w * 0.28],
    ] as const) {
      inked(
        g,
        disc(x, y, r),
        glowing(g, x - r * 0.3, y - r * 0.4, r * 1.5, t.light, t.plain, t.dark),
        line,
        pen * 0.7,
      );
      // A polished face of 0.68 of the radius leaves the trim metal visible as a rim.
      inked(
        g,
        disc(x, y, r * 0.68),
        glowing(g, x - r * 0.3, y - r * 0.4, r * 1.1, '#ffffff', '#e8f2f8', '#7f95a8'),
        t.deep,
        pen * 0.35,
      );
    }
  },
  /** A roaring beast on the chest. */
  beast(b, w) {
    scaled(b, 30);
    const { armour } = b.look;
    part(b, breast(w), { ...armour, plain: mix(armour.plain, armour.light, 0.25) }, 0.7);
    groove(b, `M${-w + 8} 9 Q-12 8 -14 28 M${w - 8} 9 Q16 8 19 28`, armour);
    // The head shrinks with narrow shoulders, to 0.875 at `w` 28, and stops growing once `w`
    // passes about 39.7.
    beastFace(b, 3, 25, Math.min(1.24, w / 32), trimOf(b.look));
  },
  /** Clouds and dragons in beaten gold. */
  chased(b, w) {
    const { armour, cloth } = b.look;
    scaled(b, 44);
    part(
      b,
      `M${-w + 3} 4 Q-10 0 2 12 Q14 0 ${w - 3} 4 L${w - 6} 30 Q${w - 10} 50 3 56 Q${-w + 10} 50 ${-w + 6} 30 Z`,
      { ...armour, plain: mix(armour.plain, armour.light, 0.3) },
      0.7,
    );
    const t = trimOf(b.look);
    // Draws one half twice, mirrored about x = 3. The coordinates inside are distances from that
    // middle line.
    for (const flip of [1, -1])
      at(
        b.g,
        3,
        0,
        1,
        () => {
          // The curls were laid out for a half width of 34. Only x is scaled, so they get wider
          // but not taller.
          const k = w / 34;
          seam(
            b,
            `M${4 * k} 46 C${22 * k} 42 ${27 * k} 28 ${17 * k} 21 C${9 * k} 17 ${6 * k} 27 ${13 * k} 29 M${20 * k} 20 C${25 * k} 15 ${24 * k} 10 ${19 * k} 10`,
            t.deep,
            1.25,
          );
          seam(
            b,
            `M${4 * k} 46 C${22 * k} 42 ${27 * k} 28 ${17 * k} 21 C${9 * k} 17 ${6 * k} 27 ${13 * k} 29 M${20 * k} 20 C${25 * k} 15 ${24 * k} 10 ${19 * k} 10`,
            t.light,
            0.75,
          );
        },
        0,
        flip,
      );
    gem(b, 3, 34, 6.4, cloth);
  },
  /** Hide, held together by rivets and a strap. */
  hide(b, w) {
    const { armour, cloth } = b.look;
    groove(
      b,
      `M3 12 L3 66 M${-w + 8} 26 Q-8 32 3 30 Q16 32 ${w - 8} 26 M${-w + 6} 48 Q0 56 ${w - 6} 48`,
      armour,
      0.8,
    );
    // Three rows of four rivets, spread with `w`. The strap is drawn afterwards and covers those
    // in its way.
    for (const y of [20, 39, 58])
      for (const x of [-22, -11, 15, 26]) fill(b.g, disc((x * w) / 34, y, 1.9), trimOf(b.look).light);
    part(
      b,
      `M${-w + 2} 2 L${-w + 14} 0 L${w - 4} 56 L${w - 6} 68 Z`,
      { ...leather, plain: mix(leather.plain, cloth.dark, 0.3) },
      0.7,
    );
  },
} satisfies Record<string, (b: Brush, w: number) => void>;

/**
 * Taken from the keys, so a new entry above is a valid name at once. `satisfies` checks the
 * signatures without widening the keys to plain strings.
 */
export type Harness = keyof typeof harnesses;

/**
 * The rounded cap that four of the five pauldrons share; a change here alters them all.
 */
const DOME = 'M-18 9 Q-20 -15 0 -17 Q20 -15 19 9 Q0 19 -18 9 Z';

/** The plates over the shoulders. They turn with the arms, so they must look right from every side. */
export const pauldrons = {
  curl(b, t) {
    part(b, DOME, t);
    groove(b, 'M-8 3 C-13 -6 0 -12 2 -4 C2 2 -6 1 -4.4 -3', t, 0.6);
  },
  /** Several plates, one above the other. */
  lames(b, t) {
    // The lowest plate comes first, so each higher one overlaps the one beneath.
    part(b, 'M-19 20 Q-21 -2 0 -4 Q21 -2 20 20 Q0 29 -19 20 Z', t, 0.8);
    part(b, 'M-20 14 Q-22 -10 0 -12 Q22 -10 21 14 Q0 24 -20 14 Z', t, 0.8);
    part(b, DOME, t);
  },
  spiked(b, t) {
    // Each spike turns about a point inside the cap. The cap is painted afterwards and hides the
    // roots.
    for (const turn of [-62, -22, 22, 62])
      at(b.g, 0, -2, 1, () => part(b, 'M-5 -12 L0 -30 L5 -12 Z', silver, 0.7), turn);
    part(b, DOME, t);
  },
  jewelled(b, t) {
    part(b, 'M-21 11 Q-24 -18 0 -20 Q24 -18 22 11 Q0 22 -21 11 Z', t);
    groove(b, 'M-15 7 Q-16 -12 0 -14 Q16 -12 16 7', t, 0.7);
    ball(b, 0, -3, 7.4, trimOf(b.look));
    gem(b, 0, -3, 4.8, b.look.cloth);
  },
  fur(b, t) {
    // White fur goes with silver or white armour, tested by identity as in `trimOf`.
    const pelt = b.look.armour === silver || b.look.armour === white ? white : fur;
    part(b, DOME, t);
    part(
      b,
      'M-20 -2 L-25 -10 L-16 -12 L-16 -21 L-7 -17 L0 -25 L6 -17 L16 -21 L16 -12 L25 -10 L20 -2 L24 5 L13 4 L7 10 L0 4 L-8 10 L-13 4 L-24 5 Z',
      pelt,
      0.8,
    );
  },
} satisfies Record<string, (b: Brush, t: Tone) => void>;

export type Pauldron = keyof typeof pauldrons;

/** The plates that hang from the belt in front of the thighs, and the cloth between them. */
export function drawTassets(b: Brush): void {
  const { g, look } = b;
  const { armour, cloth } = look;
  const t = trimOf(look);
  const laces = look.harness === 'laced' || look.harness === 'hide';
  // One plate drawn twice, the second time mirrored. The frames start at 3 and -1, so the inner
  // upper corners lie at 11 and -9 and leave a gap in the middle.
  for (const flip of [1, -1])
    at(
      g,
      flip === 1 ? 3 : -1,
      0,
      1,
      () => {
        const plate = 'M8 -3 L27 -8 Q36 14 40 37 Q30 46 16 45 Q11 20 8 -3 Z';
        part(b, plate, armour, 0.9);
        // Keeps the rows within the plate, because they run past its edges on purpose.
        inside(g, plate, () => {
          for (let y = 5; y < 50; y += 8) {
            groove(b, `M4 ${y + 3} Q22 ${y + 3} 44 ${y - 8}`, armour, 0.55);
            // The marks rise by 0.2 for each unit outwards, roughly with the slanting rows. Laced
            // and hide armour get short stitches in the cloth's colour, other kinds get upright
            // cuts.
            for (let x = 10; x < 42; x += 7)
              seam(
                b,
                laces
                  ? `M${x} ${y + 4 - x * 0.2} L${x + 3} ${y + 4 - x * 0.2}`
                  : `M${x} ${y + 2 - x * 0.2} L${x + 1} ${y + 9 - x * 0.2}`,
                laces ? cloth.plain : clear(armour.deep, 0.5),
                laces ? 0.55 : 0.3,
              );
          }
        });
        // The hem comes after the clipped part, as its line lies on the edge and would lose its
        // outer half there.
        seam(b, 'M16 43 Q29 44 38.6 36', line, 1.7);
        seam(b, 'M16 43 Q29 44 38.6 36', t.plain, 1.1);
      },
      0,
      flip,
    );
}
