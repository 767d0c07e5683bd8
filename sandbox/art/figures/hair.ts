import { clear, mix, shade, stroke, type Tone } from '../draw/pen';
import { type Brush, part } from './brush';

export const hairPaint = (b: Brush, t: Tone) => shade(b.g, -30, -50, 30, 30, t.light, t.plain, t.dark);

/** A mass of hair. `strands` show how it falls, and `shine` where it gleams. */
export function tress(b: Brush, shape: string, strands = '', shine = '', width = 0.9): void {
  const { g, look, pen } = b;
  part(b, shape, look.hair, width);
  g.lineCap = 'round';
  stroke(g, strands, clear(look.hair.deep, 0.65), pen * 0.5);
  stroke(g, shine, clear(mix(look.hair.light, '#ffffff', 0.18), 0.8), pen * 0.8);
}

/** The hair over the forehead, for heads without a hat. */
export const fringes = {
  /** Combed back into a knot. */
  drawn: (b) =>
    tress(
      b,
      'M-33 12 C-41 -36 -12 -54 4 -52 C31 -50 38 -24 33 6 C31 -8 28 -16 21 -22 C14 -20 9 -16 5 -12 C0 -18 -8 -22 -18 -23 C-24 -14 -28 -2 -33 12 Z',
      'M-24 -16 Q-20 -36 -4 -48 M-10 -22 Q-8 -38 2 -50 M18 -22 Q16 -38 6 -50 M27 -14 Q26 -34 12 -48',
      'M-24 -28 Q-12 -42 8 -43',
    ),
  parted: (b) =>
    tress(
      b,
      'M-34 22 C-42 -38 -10 -55 6 -52 C35 -49 40 -18 34 18 C31 4 29 -10 22 -19 C14 -15 9 -19 5 -27 C-1 -15 -13 -10 -20 -10 C-27 -2 -28 8 -34 22 Z',
      'M-26 -6 Q-22 -30 2 -46 M-14 -12 Q-8 -26 4 -36 M24 -16 Q20 -34 6 -44 M30 -4 Q30 -26 14 -42',
      'M-25 -26 Q-14 -42 0 -43 M12 -42 Q24 -38 29 -24',
    ),
  /** Cut straight above the brows. */
  straight: (b) =>
    tress(
      b,
      'M-35 26 C-44 -40 -12 -56 5 -53 C36 -51 42 -18 35 24 L28 20 L28 -9 Q5 -14 -24 -7 L-26 24 Z',
      'M-16 -10 L-14 -28 M-6 -11 L-5 -32 M5 -12 L5 -34 M15 -11 L14 -30 M23 -9 L22 -26 M-30 16 L-30 -14 M32 14 L32 -14',
      'M-25 -27 Q5 -40 31 -27',
    ),
  /** Blown to one side. */
  swept: (b) =>
    tress(
      b,
      'M-35 20 C-44 -38 -12 -56 8 -54 C36 -51 42 -20 34 14 C34 0 31 -8 27 -14 Q25 -3 16 2 Q18 -8 14 -16 Q8 2 -8 4 Q-2 -6 -4 -16 Q-12 -4 -23 0 Q-28 8 -35 20 Z',
      'M-22 -4 Q-16 -24 8 -40 M-6 2 Q2 -16 10 -36 M16 0 Q20 -18 14 -38 M-30 6 Q-28 -22 0 -44',
      'M-27 -22 Q-16 -42 6 -44',
    ),
  /** Short and untidy. */
  tufts: (b) =>
    tress(
      b,
      'M-34 8 C-44 -38 -12 -56 6 -54 C36 -51 42 -20 33 6 L29 -12 L24 -3 L18 -15 L12 -1 L6 -14 L-2 1 L-8 -13 L-17 1 L-20 -11 L-27 2 L-28 -8 Z',
      'M-20 -12 Q-16 -30 0 -42 M6 -14 Q6 -30 6 -42 M18 -14 Q20 -30 12 -42',
      'M-25 -26 Q-10 -42 10 -42',
    ),
  /** Parted above the nose, so that it frames the forehead. One strand has come loose. */
  curtain: (b) => {
    tress(
      b,
      'M-36 24 C-45 -38 -12 -57 6 -55 C37 -52 43 -20 36 20 C35 4 33 -6 27 -13 C19 -18 10 -24 6 -36 C3 -22 -7 -13 -18 -8 C-24 -2 -25 6 -24 15 C-29 10 -30 2 -30 -3 C-31 8 -33 16 -36 24 Z',
      'M-26 0 Q-24 -26 2 -46 M-14 -10 Q-8 -26 3 -38 M26 -14 Q22 -32 8 -44 M31 -2 Q32 -26 16 -44',
      'M-28 -22 Q-18 -42 2 -45 M14 -44 Q27 -38 31 -22',
    );
    tress(b, 'M6 -36 C2 -24 -4 -18 -5 -4 C0 -12 7 -18 9 -32 Z', '', '', 0.6);
  },
  /** So long that it hides half an eye. */
  veil: (b) =>
    tress(
      b,
      'M-35 22 C-44 -38 -12 -56 8 -54 C36 -51 42 -20 34 12 C33 -4 28 -16 20 -24 C14 -12 4 -2 -8 4 Q-14 10 -16 18 Q-24 10 -26 0 Q-29 12 -35 22 Z',
      'M14 -26 Q2 -8 -12 4 M8 -34 Q-8 -14 -18 10 M-2 -40 Q-20 -20 -24 2 M26 -10 Q26 -30 14 -42',
      'M-27 -22 Q-16 -42 6 -44',
    ),
  /** Two strands in front of the ears. They show below a helmet as well. */
  locks: (b) => {
    tress(
      b,
      'M-33 -12 C-41 8 -35 26 -40 44 Q-27 36 -27 14 Q-27 0 -25 -12 Z',
      'M-31 -4 Q-34 16 -35 34',
      '',
      0.7,
    );
    tress(b, 'M27 -14 Q29 4 27 16 Q27 30 35 38 C33 24 38 4 33 -14 Z', 'M31 -6 Q31 14 32 28', '', 0.7);
  },
} satisfies Record<string, (b: Brush) => void>;

export type Fringe = Exclude<keyof typeof fringes, 'locks'>;
