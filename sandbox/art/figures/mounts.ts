import { clear, disc, fill, gold, inside, orange, scarlet, type Tone } from '../draw/pen';
import { type Brush, ball, black, leather, line, part, seam, silver, tiger, white } from './brush';
import type { Piece } from './rig';

export type Mount = 'redhorse' | 'whitehorse' | 'blackhorse' | 'tiger';

const coats: Record<Mount, Tone> = {
  redhorse: { light: '#f08a5c', plain: '#c03f24', dark: '#7a1e14', deep: '#430d0a' },
  whitehorse: silver,
  blackhorse: { ...black, light: '#7d7486' },
  tiger,
};
const manes: Record<Mount, Tone> = { redhorse: orange, whitehorse: white, blackhorse: black, tiger };

const TRUNK =
  'M-74 -8 C-78 -40 -40 -44 -8 -36 C16 -40 44 -44 62 -32 C78 -20 78 12 60 24 C42 34 24 28 6 28 C-36 36 -70 26 -74 -8 Z';

/** What a rider sits on, around the middle of its back, in the order in which it is drawn. */
export function mountPieces(kind: Mount, brush: Omit<Brush, 'g'>): Piece[] {
  const coat = coats[kind];
  const cat = kind === 'tiger';
  const drawn = (name: string, draw: (b: Brush) => void): Piece => ({
    name,
    bone: name,
    draw: (g) => draw({ g, ...brush }),
  });
  const leg = (near: boolean) => (b: Brush) => {
    const t = near ? coat : { ...coat, light: coat.plain, plain: coat.dark };
    if (cat) {
      part(b, 'M-15 -12 Q0 -22 16 -10 L12 34 Q22 36 22 46 L-11 46 L-11 30 Z', t);
      seam(b, 'M-12 4 L0 6 M-10 18 L2 20', coat.deep, 1.8);
      return;
    }
    part(b, 'M-17 -14 Q0 -24 17 -12 C16 2 10 8 9 18 L8 36 L-7 36 L-8 18 C-9 8 -18 2 -17 -14 Z', t);
    part(b, 'M-9 32 L9 32 L14 47 L-11 47 Z', near ? manes[kind] : { ...black, light: black.plain }, 0.9);
  };
  const tail = (b: Brush) => {
    if (cat) {
      part(b, 'M8 -6 C-28 0 -30 -44 -54 -50 C-72 -46 -66 -28 -54 -28 C-40 -20 -32 18 8 8 Z', coat);
      seam(b, 'M-20 -10 L-12 2 M-34 -28 L-24 -20', coat.deep, 2);
      return;
    }
    part(
      b,
      'M8 -8 C-30 -26 -60 -8 -58 34 C-58 56 -70 64 -80 66 C-50 76 -36 54 -34 34 C-32 10 -14 4 8 10 Z',
      manes[kind],
    );
    seam(b, 'M-8 -8 C-38 -10 -48 10 -46 44', clear(manes[kind].deep, 0.6));
  };
  const trunk = (b: Brush) => {
    part(b, TRUNK, coat, 1.1);
    inside(b.g, TRUNK, () => {
      if (cat)
        for (let x = -60; x < 70; x += 19) seam(b, `M${x} -46 Q${x + 10} -20 ${x - 2} 2`, coat.deep, 2.2);
      else seam(b, 'M-62 14 Q0 38 60 10', clear(coat.deep, 0.35), 4);
    });
    part(b, 'M-40 -40 Q0 -26 32 -42 L38 10 Q0 24 -44 10 Z', b.look.cloth);
    seam(b, 'M-39 4 Q0 17 34 4', gold.plain, 1.6);
    part(b, 'M-32 -44 Q-26 -34 0 -34 Q20 -34 28 -50 L34 -44 Q30 -24 0 -22 Q-34 -24 -38 -44 Z', leather);
    for (const x of [48, 58]) ball(b, x, -8 + (x - 48), 5, gold);
  };
  const horseHead = (b: Brush) => {
    part(
      b,
      'M-34 10 C-52 -20 -40 -64 -14 -86 C-4 -96 8 -98 12 -92 L0 -74 L-8 -56 L-12 -36 L-14 -8 Z',
      manes[kind],
      1.1,
    );
    part(
      b,
      'M-40 26 C-22 4 -26 -34 -8 -58 C-2 -70 4 -76 8 -80 L6 -100 L20 -86 C32 -84 38 -74 46 -58 C56 -46 66 -38 64 -26 C60 -12 46 -12 38 -20 C30 -28 26 -32 20 -30 C18 -12 30 12 22 46 Z',
      coat,
      1.1,
    );
    part(b, 'M10 -98 C-6 -90 8 -72 28 -66 C20 -78 20 -88 10 -98 Z', manes[kind], 0.9);
    seam(b, 'M-30 -6 C-36 -28 -26 -52 -10 -70', clear(manes[kind].deep, 0.5));
    fill(b.g, disc(30, -60, 3.8), line);
    fill(b.g, disc(31.2, -61.2, 1.3), '#ffffff');
    fill(b.g, disc(58, -30, 2.1), line);
    seam(b, 'M22 -80 L38 -38 M38 -38 L50 -50 M38 -38 C14 -22 -6 -16 -24 -12', gold.plain, 1.3);
    seam(b, 'M50 -19 Q56 -21 60 -18', line, 0.9);
    ball(b, 24, -72, 4.4, scarlet);
  };
  const tigerHead = (b: Brush) => {
    for (const x of [-12, 26]) ball(b, x, -62, 10, coat);
    part(
      b,
      'M-34 -8 C-42 -50 -10 -70 10 -66 C38 -68 54 -40 48 -18 C46 8 20 18 4 14 C-14 18 -32 12 -34 -8 Z',
      coat,
      1.1,
    );
    seam(
      b,
      'M8 -64 L8 -50 M-4 -62 L0 -50 M20 -62 L16 -50 M-34 -22 L-22 -18 M-34 -8 L-22 -8 M48 -28 L38 -22',
      coat.deep,
      2,
    );
    part(b, 'M2 -18 Q18 -32 36 -18 Q46 4 18 8 Q-6 6 2 -18 Z', white, 0.8);
    fill(b.g, 'M12 -22 L28 -22 L20 -13 Z', '#4a1c10');
    seam(b, 'M20 -12 L20 -4 M10 0 Q20 -8 30 0', line, 0.9);
    for (const x of [-6, 36]) {
      fill(b.g, disc(x, -32, 5.4), '#ffe27a');
      fill(b.g, disc(x + 1.4, -32, 2.6), line);
    }
    for (const x of [12, 24]) part(b, `M${x} 0 L${x + 6} 0 L${x + 3} 9 Z`, white, 0.5);
  };
  // A horse's neck grows out of its shoulders; a tiger's face is before them.
  const head = drawn('mountHead', cat ? tigerHead : horseHead);
  return [
    drawn('mountTail', tail),
    drawn('mountLegC', leg(false)),
    drawn('mountLegD', leg(false)),
    ...(cat ? [] : [head]),
    drawn('mountTrunk', trunk),
    drawn('mountLegA', leg(true)),
    drawn('mountLegB', leg(true)),
    ...(cat ? [head] : []),
  ];
}
