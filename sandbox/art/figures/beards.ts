/*
 * Paints the hair of the face in three separate steps: stubble as a tint on the skin, the beard as
 * an outline with strands, and the moustache over the mouth. Each step reads `look.beard` and
 * returns at once when that value is not its concern, so a caller need not choose between them.
 * All colours come from the hair tone of the look.
 */
import { clear, fill, inked, mix, stroke } from '../draw/pen';
import { type Brush, ball, line, part, seam } from './brush';

/** The outline of a beard, and lines that show how its hair falls. */
type Beard = [shape: string, strands: string];

/** The upper edge of a full beard. It runs round the mouth from ear to ear. */
const CHEEKS = 'Q28 16 21 19 Q14 16 7 17 Q-2 16 -9 20 Q-23 17 -30 2 Z';

/**
 * An outline that ends in `CHEEKS` must start at -30 2 and arrive at 32 0. `CHEEKS` goes on from
 * the current point and closes at the start, so other ends would bend the edge round the mouth.
 */
const shapes = {
  goatee: ['M-1 31 Q7 28 14 31 Q14 46 7 55 Q-1 45 -1 31 Z', 'M4 34 Q4 42 7 48 M10 34 Q11 42 8 47'],
  /** Three thin strands, as scholars wear them. Two of them hang from the lip. */
  wisps: ['M1 31 Q7 29 12 31 Q17 52 7 76 Q-3 52 1 31 Z', 'M5 34 Q3 52 7 68 M9 34 Q12 50 8 64'],
  short: [
    `M-30 2 C-30 26 -23 37 -8 43 C0 46 14 46 20 42 C32 34 34 20 32 0 ${CHEEKS}`,
    'M-24 20 Q-20 30 -12 36 M-12 28 Q-8 36 -2 39 M26 18 Q24 30 17 36 M4 36 L5 42 M11 36 L11 42',
  ],
  full: [
    `M-30 2 C-34 26 -28 42 -12 51 C-2 57 14 57 22 50 C35 40 37 22 32 0 ${CHEEKS}`,
    'M-26 18 Q-24 34 -13 44 M-16 26 Q-14 38 -5 47 M28 16 Q28 34 19 44 M4 36 Q3 44 5 51 M12 36 Q15 42 13 49',
  ],
  /** Thick curly hair. */
  curly: [
    `M-30 2 Q-42 6 -35 14 Q-44 24 -33 29 Q-36 42 -23 42 Q-20 56 -7 51 Q3 62 13 52 Q27 56 28 43 Q41 41 35 28 Q45 20 36 12 Q42 2 32 0 ${CHEEKS}`,
    'M-30 14 Q-24 18 -28 23 M-24 28 Q-16 30 -20 37 M-10 38 Q-2 38 -4 46 M10 39 Q18 40 14 47 M24 28 Q30 32 24 37 M29 14 Q35 18 29 22',
  ],
  /** Stiff whiskers like a tiger's. */
  spiky: [
    `M-30 2 L-50 2 L-37 9 L-55 20 L-37 21 L-48 38 L-29 34 L-32 54 L-15 44 L-10 64 L2 49 L13 66 L18 46 L33 55 L31 36 L47 40 L36 22 L53 20 L38 9 L48 0 L32 0 ${CHEEKS}`,
    'M-28 14 L-42 18 M-24 24 L-36 33 M-16 30 L-24 46 M2 36 L-5 54 M10 36 L12 56 M22 28 L28 45 M29 18 L42 21',
  ],
  long: [
    'M-25 14 Q-10 28 4 27 Q18 28 29 12 Q35 44 21 66 Q14 84 7 96 Q-1 82 -10 68 Q-27 46 -25 14 Z',
    'M-18 28 Q-16 50 -4 72 M-6 34 Q-6 56 4 80 M8 36 Q10 56 8 82 M20 28 Q22 46 13 70',
  ],
  /** A beard two feet long. */
  majestic: [
    `M-30 2 C-38 36 -36 62 -25 86 C-19 106 -14 116 -8 128 L-3 116 L4 136 L10 118 L17 128 C24 108 36 80 37 48 C38 28 35 12 32 0 ${CHEEKS}`,
    'M-26 22 Q-28 58 -14 98 M-15 30 Q-16 68 -5 108 M-4 36 Q-4 76 3 118 M9 36 Q13 76 10 112 M20 30 Q27 64 17 106 M29 18 Q34 50 25 86',
  ],
  forked: [
    'M-26 12 Q-9 28 6 27 Q20 28 30 10 Q37 40 29 60 L24 84 L14 60 L6 50 L-3 62 L-14 86 L-20 60 Q-31 40 -26 12 Z',
    'M-19 28 Q-20 50 -14 74 M-9 34 Q-12 50 -12 62 M8 36 L7 46 M20 30 Q26 50 23 70 M13 36 Q18 48 18 60',
  ],
  /** Two plaits with rings. */
  plaited: [
    `M-30 2 C-33 26 -26 40 -16 46 L-16 74 Q-11 84 -6 74 L-5 50 Q6 54 14 50 L15 74 Q20 84 25 74 L25 44 C36 36 36 20 32 0 ${CHEEKS}`,
    'M-16 54 L-6 60 M-16 64 L-6 70 M15 54 L25 60 M15 64 L25 70 M-24 20 Q-22 34 -14 42 M27 18 Q27 32 20 42 M4 36 L5 48',
  ],
} satisfies Record<string, Beard>;

/** Each runs from the middle of the lip to both sides. */
const moustaches = {
  plain: 'M7 17.6 Q-3 16 -11 26.5 Q0 25 7 22 Q13 25 23.6 26 Q17 16 7 17.6 Z',
  /** Trimmed like the eaves of a roof. */
  thin: 'M6 19 Q-3 18 -12 25.6 Q-2 22.6 6 21.4 L9 21.4 Q16 22.4 24.4 25 Q16 17.6 9 19 Z',
  curled:
    'M7 18 C-1 16 -6 24 -13 21.4 Q-18 19 -16.6 13.4 Q-22 22 -14 26.4 C-6 29 1 25 7 22.4 C12 25 18 28.4 25 25.4 Q32 21 28 12.6 Q28.4 19 23 20.6 C17 22 13 16 7 18 Z',
  drooping:
    'M7 17.6 C-3 16 -10 22 -13 35 Q-15 46 -12 54 Q-6 38 -3 29 Q1 24 7 22.4 Q12 24 16 29 Q20 39 22 52 Q27 42 24.6 32 C22 21 15 16 7 17.6 Z',
  bushy: 'M7 15.6 C-5 12 -17 20 -19 31 Q-6 28 7 24 Q18 28 31 30 C29 19 17 12 7 15.6 Z',
  bristling:
    'M7 16.6 L-8 14 L-21 7 L-17 16.4 L-29 17 L-17 23 L-24 30 L-8 26.4 L7 22.4 L18 26.4 L34 30 L28 23 L39 17 L28 16.4 L33 7 L20 14 Z',
} satisfies Record<string, string>;

/**
 * The three extra names have no outline in `shapes`, so `drawBeard` must turn them away before it
 * looks one up.
 */
export type Beards = keyof typeof shapes | 'none' | 'moustache' | 'stubble';
export type Moustache = keyof typeof moustaches;

export function drawBeard(b: Brush): void {
  const { look, pen, g } = b;
  const { beard, hair } = look;
  // Also narrows the type: below this line `beard` can only be a key of `shapes`.
  if (beard === 'none' || beard === 'moustache' || beard === 'stubble') return;
  const [shape, strands] = shapes[beard];
  part(b, shape, hair, 0.85);
  g.lineCap = 'round';
  // Lighter than the body of the beard and partly clear, so that the strands read as hair and not
  // as outlines. The round line ends set above stay set on `g` afterwards.
  stroke(g, strands, clear(mix(hair.light, hair.plain, 0.3), 0.75), pen * 0.4);
  // The rings sit on the middle of the plaits, which run from -16 to -6 and from 15 to 25.
  if (beard === 'plaited') for (const x of [-11, 20]) ball(b, x, 74, 5.4);
  // The outline holds only the middle strand; these are the two that hang from the lip.
  if (beard === 'wisps')
    for (const d of [
      'M-7 22 C-14 32 -15 46 -12 60 C-8 46 -6 36 -3 25 Z',
      'M17 23 C23 32 25 44 22 58 C18 46 16 36 13 25 Z',
    ])
      part(b, d, hair, 0.6);
}

/** Draws the moustache over the mouth. */
export function drawMoustache(b: Brush): void {
  const { look, pen, g } = b;
  // The value 'moustache' passes, which gives a moustache without a beard. With 'none' or
  // 'stubble' nothing is drawn, even if the look names a moustache.
  if (look.beard === 'none' || look.beard === 'stubble') return;
  // The look's own choice comes first. Without one, wisps get the thin moustache and all others
  // the plain one.
  const d = moustaches[look.moustache ?? (look.beard === 'wisps' ? 'thin' : 'plain')];
  const { light, plain, dark } = look.hair;
  inked(g, d, mix(plain, dark, 0.3), mix(line, dark, 0.4), pen * 0.4);
  // The same two highlights serve every moustache, so a new outline should cover the area just
  // under the nose that they cross.
  seam(b, 'M4 20 Q-3 19 -8 22.6 M10 20 Q16 19 20 22.4', clear(light, 0.5), 0.3);
}

/** Draws short stubble on the skin. */
export function drawStubble({ g, look }: Brush): void {
  if (look.beard !== 'stubble') return;
  // The upper edge bends round the mouth, while the lower one is a straight line at y = 46.
  const jaw = 'M-34 6 Q-26 20 -10 18 Q7 13 20 18 Q30 16 36 4 L36 46 L-36 46 Z';
  // The low opacity of 0.26 lets the skin show through, so the skin has to be painted before.
  fill(g, jaw, clear(look.hair.dark, 0.26));
}
