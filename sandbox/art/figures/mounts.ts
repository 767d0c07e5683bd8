/*
 * Draws the animal under a rider, a horse in one of three colours or a tiger, as separate pieces
 * that can be moved one by one. `mountPieces` picks the colours, prepares a drawing function for
 * each part of the body and wraps it into a piece. Nothing is painted at that point; a piece
 * paints when its `draw` receives a canvas context. What covers what depends on the order of the
 * returned list, and within a piece on the order of its strokes.
 */
import { clear, disc, fill, gold, inked, inside, mix, orange, scarlet, type Tone } from '../draw/pen';
import { groove } from './armour';
import { type Brush, ball, black, leather, line, part, seam, silver, tiger, white } from './brush';
import type { Piece } from './rig';

export type Mount = 'redhorse' | 'whitehorse' | 'blackhorse' | 'tiger';

/**
 * The `Record` type makes the compiler demand an entry for each kind, here and in `manes`.
 */
const coats: Record<Mount, Tone> = {
  redhorse: { light: '#f08a5c', plain: '#c03f24', dark: '#7a1e14', deep: '#430d0a' },
  whitehorse: silver,
  blackhorse: { ...black, light: '#7d7486' },
  tiger,
};
const manes: Record<Mount, Tone> = { redhorse: orange, whitehorse: white, blackhorse: black, tiger };

/**
 * Serves both as the painted shape and as the clipping path for the markings, so the two cannot
 * drift apart.
 */
const TRUNK =
  'M-76 -6 C-82 -36 -46 -46 -10 -36 C14 -40 40 -46 60 -36 C80 -26 84 8 66 24 C48 38 26 26 6 28 C-18 32 -34 38 -50 32 C-66 28 -74 14 -76 -6 Z';

const HOOVES = { ...black, light: '#8c8390' };

/** The locks of a mane or a tail. `strands` shows how they fall. */
function locks(b: Brush, d: string, t: Tone, strands: string): void {
  // The strands go on after the shape, which would otherwise cover them.
  part(b, d, t);
  seam(b, strands, clear(t.deep, 0.55), 0.6);
}

/** The parts of a mount around the middle of its back, in the order in which they are drawn. */
export function mountPieces(kind: Mount, brush: Omit<Brush, 'g'>): Piece[] {
  const coat = coats[kind];
  const mane = manes[kind];
  const cat = kind === 'tiger';
  const { cloth } = brush.look;
  // Piece and bone share one name, and the animations in `onHorseback` address these same names.
  // Renaming a part here alone would leave it without its motion.
  const drawn = (name: string, draw: (b: Brush) => void): Piece => ({
    name,
    bone: name,
    // The context arrives with the call, while look and pen width come from the brush given to
    // `mountPieces`.
    draw: (g) => draw({ g, ...brush }),
  });
  // Legs on the far side lose their highlight: the normal plain colour becomes their lightest, and
  // their plain colour moves towards the dark one.
  const far: Tone = { ...coat, light: coat.plain, plain: mix(coat.plain, coat.dark, 0.8) };
  // Returns a drawing function for one of four legs. For a tiger `front` makes no difference,
  // because all its legs have the same shape.
  const leg = (near: boolean, front: boolean) => (b: Brush) => {
    const t = near ? coat : far;
    if (cat) {
      part(
        b,
        'M-16 -14 Q0 -26 17 -12 C17 6 12 14 13 30 Q25 33 26 42 Q25 47 18 47 L-10 47 Q-14 40 -11 30 C-11 14 -18 4 -16 -14 Z',
        t,
      );
      seam(b, 'M-14 2 Q-6 8 2 4 M-12 14 Q-5 19 2 16 M14 4 L6 7', coat.deep, 1.7);
      seam(b, 'M8 46 L8 40 M17 46 L17 40', coat.deep, 0.7);
      return;
    }
    const shape = front
      ? 'M-17 -18 Q0 -28 16 -15 C16 0 9 6 8.4 14 Q9.6 19 6.4 23 L6 34 L10 39 L-8 39 L-6 34 L-7 23 Q-10.4 18 -8.4 13 C-11 4 -18 0 -17 -18 Z'
      : 'M-22 -20 Q0 -32 19 -15 C19 0 8 6 3 13 Q-4 18 -2 24 L3 34 L7 39 L-10 39 L-10 33 L-14 21 Q-16 12 -11 6 C-19 0 -24 -8 -22 -20 Z';
    part(b, shape, t);
    part(b, 'M-10 38 L9 38 L14 47 L-13 47 Z', HOOVES, 0.8);
    // Drawn last, so that the long hair hides the joint between leg and hoof. It starts at 29,
    // while the hoof starts at 38.
    part(
      b,
      'M-9 29 L8 29 L13 41 L7 38 L2 43 L-4 38 L-12 42 Z',
      near ? mane : { ...mane, plain: mane.dark },
      0.7,
    );
  };
  const tail = (b: Brush) => {
    if (cat) {
      part(b, 'M8 -6 C-28 0 -30 -44 -54 -50 C-74 -46 -68 -26 -54 -28 C-40 -20 -32 18 8 8 Z', coat);
      seam(b, 'M-20 -12 L-12 4 M-36 -30 L-26 -18 M-62 -46 L-56 -32', coat.deep, 2);
      return;
    }
    locks(
      b,
      'M8 -10 C-32 -30 -66 -10 -62 32 C-62 52 -78 60 -92 58 C-82 70 -66 70 -58 64 C-60 76 -68 84 -76 88 C-48 88 -36 60 -34 36 C-32 12 -14 4 8 10 Z',
      mane,
      'M-4 -6 C-36 -14 -52 6 -50 40 Q-52 56 -62 62 M-10 2 C-34 0 -42 20 -43 46',
    );
  };
  const trunk = (b: Brush) => {
    part(b, TRUNK, coat, 1.1);
    inside(b.g, TRUNK, () => {
      // Stripes start at x = -64 and repeat every 17 units up to 72, so there are nine pairs, one
      // stripe from the back and one from the belly. They run past the edge of the trunk on
      // purpose, and the clipping cuts them off there.
      if (cat)
        for (let x = -64; x < 78; x += 17) {
          seam(b, `M${x} -48 Q${x + 10} -26 ${x - 1} -8`, coat.deep, 2.1);
          seam(b, `M${x + 6} 38 Q${x + 11} 22 ${x + 6} 12`, coat.deep, 1.6);
        }
      else {
        fill(b.g, 'M-80 14 Q-40 6 0 16 Q40 24 84 4 L84 44 L-80 44 Z', clear(coat.deep, 0.26));
        seam(b, 'M46 -22 Q34 0 46 24 M-46 -30 Q-30 -6 -44 22', clear(coat.deep, 0.5), 0.9);
      }
    });
    part(
      b,
      'M-44 -42 Q0 -26 34 -43 L41 14 L33 24 L25 16 L15 26 L5 18 L-6 28 L-16 19 L-27 27 L-36 17 L-49 22 Z',
      cloth,
    );
    // The same path is stroked twice, first wide and dark, then narrower and coloured. What
    // remains visible of the first stroke is a thin outline. Straps and reins are done the same
    // way, so the two strokes must keep this order and the same path.
    seam(b, 'M-47 12 Q-4 21 39 5', line, 2.4);
    seam(b, 'M-47 12 Q-4 21 39 5', gold.plain, 1.6);
    part(b, 'M-34 -46 Q-26 -34 0 -34 Q20 -34 29 -53 L36 -46 Q30 -22 0 -21 Q-35 -23 -40 -45 Z', leather);
    seam(b, 'M-36 -41 Q-28 -27 0 -27 Q26 -28 32 -44', gold.plain, 0.8);
    // Straps round the chest and the rump, with bells and tassels.
    for (const d of ['M30 -30 Q56 -22 76 2', 'M-38 -30 Q-58 -26 -74 -10']) {
      seam(b, d, line, 2.4);
      seam(b, d, cat ? scarlet.plain : leather.light, 1.5);
    }
    for (const [x, y] of [
      [48, -22],
      [62, -12],
      [-56, -24],
    ] as const) {
      // The tassel starts 4 units below the centre of the hanging point. The bell has a radius of
      // 4.6 around y + 2 and is drawn afterwards, so it covers the upper end.
      part(b, `M${x - 3} ${y + 4} L${x + 3} ${y + 4} L${x + 6} ${y + 20} L${x - 6} ${y + 20} Z`, cloth, 0.6);
      ball(b, x, y + 2, 4.6, gold);
    }
  };
  const horseHead = (b: Brush) => {
    // The mane comes before the head and neck, so only the locks that stick out behind the neck
    // stay visible.
    locks(
      b,
      'M14 -96 C-18 -104 -46 -80 -48 -50 L-66 -46 L-52 -30 L-70 -20 L-52 -10 L-66 6 L-46 8 L-42 26 C-24 8 -26 -40 6 -74 Z',
      mane,
      'M4 -86 C-24 -78 -36 -56 -40 -36 M-4 -76 C-22 -62 -32 -34 -38 -8 M-8 -60 C-20 -44 -26 -20 -34 6',
    );
    part(
      b,
      'M-42 28 C-26 6 -30 -30 -14 -56 C-6 -72 2 -81 12 -85 L11 -104 L24 -87 C35 -85 43 -75 49 -63 L65 -39 C70 -30 67 -20 59 -19 C52 -15 46 -18 42 -23 C36 -33 32 -39 26 -39 C19 -30 21 -16 24 4 C27 20 27 36 22 50 Z',
      coat,
      1.1,
    );
    seam(b, 'M26 -39 Q38 -46 35 -61 M-24 12 Q-14 -20 2 -40', clear(coat.deep, 0.5), 0.9);
    part(b, 'M13 -102 C-4 -96 4 -76 30 -66 C24 -76 27 -86 13 -102 Z', mane, 0.8);
    // The white horse wears no plate, only a thin line along its face.
    if (kind === 'whitehorse') seam(b, 'M24 -84 L61 -36', silver.dark, 0.6);
    else {
      // A golden plate that protects the horse's face.
      part(b, 'M20 -86 Q36 -84 44 -73 L62 -43 Q52 -41 45 -50 Q30 -62 20 -86 Z', gold, 0.8);
      groove(b, 'M29 -80 L55 -45', gold);
    }
    fill(b.g, 'M27 -64 Q32 -70 38 -63 Q33 -59 27 -64 Z', '#fff6e0');
    fill(b.g, disc(33, -64, 3.2), line);
    fill(b.g, disc(34, -65.2, 1.1), '#ffffff');
    seam(b, 'M25 -66 Q32 -73 40 -65', line, 0.9);
    fill(b.g, disc(61, -31, 2.2), line);
    seam(b, 'M50 -20 Q56 -26 64 -24', line, 0.8);
    for (const d of [
      'M20 -82 Q30 -60 41 -41 M41 -41 L56 -52 M41 -41 L46 -18',
      'M41 -41 C14 -20 -6 -14 -28 -8',
    ]) {
      seam(b, d, line, 1.9);
      seam(b, d, cloth.plain, 1.2);
    }
    // Hides the point at 41, -41, where the straps of the bridle meet.
    ball(b, 41, -41, 4, gold);
    part(b, 'M20 -8 L30 -8 L35 16 L29 12 L25 20 L21 12 L14 16 Z', scarlet, 0.7);
    ball(b, 25, -10, 5, gold);
  };
  const tigerHead = (b: Brush) => {
    // The ears come before the face, which covers their lower halves.
    for (const x of [-18, 36]) {
      ball(b, x, -60, 11.5, coat);
      fill(b.g, disc(x + 1, -58, 5.4), '#5a2a14');
    }
    part(
      b,
      'M-34 -14 L-46 -2 L-33 2 L-40 16 L-22 14 C-10 24 30 24 42 14 L58 16 L52 2 L64 -4 L52 -16 C56 -48 36 -68 10 -68 C-18 -68 -38 -46 -34 -14 Z',
      coat,
      1.1,
    );
    // `flip` mirrors one shape for both sides. For x = -8 it runs from -1 outwards to -20, for x =
    // 28 from 21 outwards to 40. The eyes further down use the same method.
    for (const [x, flip] of [
      [-8, -1],
      [28, 1],
    ] as const)
      part(
        b,
        `M${x - flip * 7} -22 Q${x} -42 ${x + flip * 12} -34 Q${x + flip * 14} -20 ${x - flip * 7} -22 Z`,
        white,
        0.5,
      );
    part(b, 'M10 -20 Q-10 -18 -12 -2 Q-10 10 2 10 L18 10 Q32 10 33 -2 Q30 -18 10 -20 Z', white, 0.7);
    inked(b.g, 'M-4 1 Q10 8 25 1 Q24 16 10 17 Q-3 16 -4 1 Z', '#6a1712', line, b.pen * 0.6);
    // The teeth hang over the mouth, so they have to follow it.
    for (const x of [0, 20]) part(b, `M${x - 3} 2 L${x + 3} 2 L${x} 11 Z`, white, 0.45);
    fill(b.g, 'M2 -18 L19 -18 L10.6 -8 Z', '#3c1610');
    seam(b, 'M10.6 -8 L10.6 2', line, 0.7);
    for (const [x, flip] of [
      [-9, -1],
      [30, 1],
    ] as const) {
      fill(
        b.g,
        `M${x - flip * 7} -22 Q${x} -33 ${x + flip * 8} -30 Q${x + flip * 5} -20 ${x - flip * 7} -22 Z`,
        '#ffe04a',
      );
      fill(b.g, disc(x + 1, -25.4, 2.6), line);
      seam(b, `M${x - flip * 8} -22 Q${x} -36 ${x + flip * 10} -33`, line, 1.2);
    }
    seam(
      b,
      'M0 -58 L21 -58 M2 -51 L19 -51 M-1 -43 L22 -43 M10.6 -58 L10.6 -43 M-36 -26 L-24 -24 M-34 -12 L-22 -13 M54 -28 L44 -25 M53 -12 L42 -13',
      coat.deep,
      1.6,
    );
    seam(b, 'M-10 -4 L-28 -8 M-10 2 L-27 4 M31 -4 L48 -8 M31 2 L47 4', clear('#ffffff', 0.9), 0.4);
  };
  // A horse's neck grows out of its shoulders, so the trunk covers its end. A tiger's face is in front of the trunk.
  const head = drawn('mountHead', cat ? tigerHead : horseHead);
  // Tail and far legs lie behind the trunk, near legs in front of it. The head is put in exactly
  // once, at one of two places.
  return [
    drawn('mountTail', tail),
    drawn('mountLegC', leg(false, true)),
    drawn('mountLegD', leg(false, false)),
    ...(cat ? [] : [head]),
    drawn('mountTrunk', trunk),
    drawn('mountLegA', leg(true, true)),
    drawn('mountLegB', leg(true, false)),
    ...(cat ? [head] : []),
  ];
}
