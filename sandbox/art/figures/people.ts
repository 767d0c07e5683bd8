import { starShape } from '../draw/ornaments';
import {
  at,
  blue,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inked,
  inside,
  jade,
  mix,
  oval,
  type Paint,
  type Pen,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { hairs, type Look, leather, steel } from './looks';

const line = '#1b1210';

/** Rounded limbs and plates: light at the upper left, dark at the lower right. */
const lit = (g: Pen, x0: number, y0: number, x1: number, y1: number, t: Tone): Paint =>
  shade(g, x0, y0, x1, y1, t.light, t.plain, t.plain, t.dark);

/** Everything is drawn around its joint, in units of a figure 280 high that looks to the right. */
export interface Brush {
  g: Pen;
  look: Look;
  /** Width of the outline. */
  pen: number;
}

const hairPaint = (g: Pen, t: Tone) => shade(g, -30, -50, 30, 30, t.light, t.plain, t.dark);

export function drawBackHair({ g, look, pen }: Brush) {
  const { hair, gear, woman } = look;
  const long = woman || gear === 'loose' || gear === 'scholar' || gear === 'feathers';
  if (long)
    inked(
      g,
      woman
        ? 'M-30 -20 C-50 20 -46 70 -34 104 C-22 92 -20 96 -12 108 C-2 90 10 96 16 84 C30 50 30 0 28 -20 Z'
        : 'M-30 -16 C-44 12 -42 46 -30 70 C-20 60 -14 66 -6 74 C4 56 18 40 24 0 Z',
      hairPaint(g, hair),
      line,
      pen,
    );
  if (gear === 'tail') {
    inked(
      g,
      'M-18 -44 C-60 -54 -78 -10 -66 40 C-62 60 -70 70 -78 76 C-52 78 -42 56 -44 30 C-46 0 -38 -18 -10 -28 Z',
      hairPaint(g, hair),
      line,
      pen,
    );
    stroke(g, 'M-30 -40 C-56 -30 -62 10 -56 46', clear(hair.light, 0.5), pen * 0.8);
  }
  if (gear === 'band')
    inked(
      g,
      'M-30 -18 C-52 -22 -60 -4 -76 -8 C-66 2 -56 8 -30 -6 Z M-30 -12 C-48 -4 -52 14 -66 18 C-52 24 -42 14 -26 -2 Z',
      look.cloth.plain,
      line,
      pen * 0.9,
    );
  if (gear === 'feathers')
    for (const [d, w] of [
      ['M-6 -54 C-20 -110 -70 -112 -96 -74', 1],
      ['M4 -56 C0 -118 -44 -136 -84 -116', 1],
    ] as const) {
      g.lineCap = 'round';
      stroke(g, d, line, 7.5 * w);
      stroke(g, d, shade(g, 0, -50, -90, -110, scarlet.plain, gold.plain, '#fff6d0'), 4.4 * w);
    }
}

function eye(g: Pen, x: number, y: number, w: number, look: Look, pen: number) {
  const tall = look.woman ? 8.6 : 5.8;
  const shape = `M${x - w} ${y + 1} C${x - w * 0.6} ${y - tall} ${x + w * 0.6} ${y - tall} ${x + w} ${y - 1} C${x + w * 0.7} ${y + tall * 0.75} ${x - w * 0.6} ${y + tall * 0.8} ${x - w} ${y + 1} Z`;
  fill(g, shape, '#fffdfa');
  inside(g, shape, () => {
    fill(
      g,
      oval(x + 1.4, y, w * 0.56, tall * 0.86),
      shade(
        g,
        0,
        y - tall,
        0,
        y + tall,
        mix(look.eyes, '#000000', 0.55),
        look.eyes,
        mix(look.eyes, '#ffffff', 0.35),
      ),
    );
    fill(g, oval(x + 1.6, y, w * 0.26, tall * 0.42), '#100a08');
    fill(g, disc(x + 3.4, y - tall * 0.34, w * 0.2), '#ffffff');
  });
  g.lineCap = 'round';
  stroke(
    g,
    `M${x - w - 0.6} ${y + 1.2} C${x - w * 0.6} ${y - tall} ${x + w * 0.6} ${y - tall} ${x + w + 0.8} ${y - 1.6}`,
    line,
    pen * (look.woman ? 1.25 : 1.15),
  );
  if (look.woman) stroke(g, `M${x - w - 0.6} ${y + 1.2} L${x - w - 3.6} ${y - 1.6}`, line, pen * 0.8);
}

export function drawHead({ g, look, pen }: Brush) {
  const { skin, woman, hair } = look;
  const shadeSkin = mix(skin, '#b5583c', 0.32);
  const face = woman
    ? 'M-30 -12 C-32 12 -16 30 4 35 C24 30 33 12 31 -12 C32 -42 -28 -42 -30 -12 Z'
    : 'M-30 -12 C-32 12 -24 28 -8 35 C0 38 12 38 18 34 C30 24 33 8 31 -12 C32 -42 -28 -42 -30 -12 Z';
  inked(g, oval(-29, 5, 6, 9), shadeSkin, line, pen);
  inked(g, face, shade(g, 24, -20, -26, 34, mix(skin, '#ffffff', 0.25), skin, shadeSkin), line, pen);
  inside(g, face, () => {
    for (const x of [-15, 22])
      fill(
        g,
        disc(x, 15, 8),
        glowing(g, x, 15, 8, clear('#f0624a', woman ? 0.42 : 0.2), clear('#f0624a', 0)),
      );
    fill(g, 'M-36 -44 L36 -44 L36 -14 Q0 -4 -36 -10 Z', clear(shadeSkin, 0.5));
  });
  eye(g, -9, 5, 7.6, look, pen);
  eye(g, 17.5, 5, 6.6, look, pen);
  const brow = hair.plain === hairs[4]?.plain ? '#8d8d99' : hair.deep;
  g.lineCap = 'round';
  const drop = look.mood === 0 ? 2.6 : look.mood === 1 ? 1 : 3.6;
  if (woman) {
    stroke(g, 'M-17 -6 Q-10 -10 -3 -7', brow, pen * 0.85);
    stroke(g, 'M12 -7 Q18 -10 24 -6', brow, pen * 0.85);
  } else {
    stroke(g, `M-19 -6 Q-10 -9 -2 ${-6 + drop}`, brow, pen * 1.8);
    stroke(g, `M11 ${-6 + drop} Q18 -9 25 -6`, brow, pen * 1.7);
  }
  stroke(g, 'M9 9 Q12 14 8 15', mix(shadeSkin, '#6b2a18', 0.4), pen * 0.7);
  if (woman) {
    fill(g, 'M0 23 Q4 20 6 22 Q8 20 12 23 Q6 29 0 23 Z', '#cf3f42');
    fill(g, oval(5.5, -13, 1.8, 3.2), '#d83a34');
  } else stroke(g, look.mood === 1 ? 'M0 24 Q7 27 13 22' : 'M1 24 Q7 25.5 13 23.5', '#7a3022', pen * 0.9);
  drawBeard({ g, look, pen });
  const fringe = woman
    ? 'M-33 16 C-40 -40 -8 -54 6 -51 C34 -48 38 -18 33 12 C30 0 28 -10 22 -18 C14 -12 8 -14 4 -24 C-2 -12 -14 -8 -20 -10 C-27 -4 -28 6 -33 16 Z'
    : 'M-33 8 C-40 -36 -12 -52 4 -50 C30 -49 37 -24 33 2 C30 -8 28 -14 22 -20 C12 -18 -8 -20 -18 -22 C-24 -14 -28 -4 -33 8 Z';
  if (look.gear !== 'soldier' && look.gear !== 'helmet') {
    inked(g, fringe, hairPaint(g, hair), line, pen);
    stroke(g, 'M-22 -28 Q-6 -42 14 -38', clear(hair.light, 0.65), pen * 1.3);
    stroke(g, 'M-25 -18 Q-22 -26 -16 -30', clear(hair.light, 0.45), pen);
  }
  headgear({ g, look, pen });
}

/** Closed lids, to lie over the eyes for a moment. */
export function drawBlink({ g, look, pen }: Brush) {
  for (const [x, w] of [
    [-9, 7.6],
    [17.5, 6.6],
  ] as const) {
    fill(g, oval(x, 4.4, w + 1.4, look.woman ? 8.4 : 6), look.skin);
    stroke(g, `M${x - w} 4 Q${x} 9 ${x + w} 3`, line, pen * 1.1);
  }
}

function drawBeard({ g, look, pen }: Brush) {
  const paint = hairPaint(g, look.hair);
  const moustache = 'M6 19 Q-4 18 -9 26 Q0 24 6 22 Q12 24 21 25 Q16 18 6 19 Z';
  if (look.beard === 'none') return;
  if (look.beard === 'goatee') inked(g, 'M0 30 Q7 27 13 30 Q12 44 6 50 Q1 42 0 30 Z', paint, line, pen * 0.7);
  if (look.beard === 'long')
    inked(
      g,
      'M-22 20 Q-10 32 4 28 Q18 32 28 18 Q30 44 18 62 Q12 80 6 88 Q0 76 -8 62 Q-22 44 -22 20 Z M1 25 Q7 28 13 25 Q7 23 1 25 Z',
      paint,
      line,
      pen * 0.8,
    );
  if (look.beard === 'full')
    inked(
      g,
      'M-28 6 Q-22 24 -6 24 Q6 20 18 24 Q28 20 31 4 Q36 26 24 40 Q16 50 5 50 Q-12 50 -22 38 Q-32 24 -28 6 Z M1 26 Q7 29 13 26 Q7 24 1 26 Z',
      paint,
      line,
      pen * 0.8,
    );
  fill(g, moustache, paint);
  stroke(g, moustache, line, pen * 0.45);
}

function headgear({ g, look, pen }: Brush) {
  const { hair, cloth, armour, gear } = look;
  const metal = armour === steel ? steel : gold;
  const gem = (x: number, y: number, r: number, t = scarlet) =>
    inked(
      g,
      disc(x, y, r),
      glowing(g, x - r * 0.3, y - r * 0.3, r * 1.4, '#ffffff', t.light, t.plain),
      line,
      pen * 0.6,
    );
  const bun = (x: number, y: number, r: number) => {
    inked(g, disc(x, y, r), hairPaint(g, hair), line, pen);
    stroke(
      g,
      `M${x - r * 0.5} ${y - r * 0.3} Q${x} ${y - r * 0.8} ${x + r * 0.5} ${y - r * 0.3}`,
      clear(hair.light, 0.6),
      pen,
    );
  };
  switch (gear) {
    case 'crown':
      bun(-2, -58, 13);
      inked(
        g,
        'M-16 -46 L-20 -66 L-10 -58 L-2 -74 L6 -58 L16 -66 L12 -46 Q-2 -40 -16 -46 Z',
        lit(g, -16, -70, 14, -44, gold),
        line,
        pen,
      );
      inked(g, 'M-34 -58 L28 -62 L28 -59 L-34 -54 Z', gold.light, line, pen * 0.6);
      gem(-2, -53, 4.4);
      break;
    case 'helmet':
    case 'soldier': {
      const t = gear === 'soldier' ? steel : armour;
      if (gear === 'helmet')
        inked(
          g,
          'M-2 -60 C-30 -92 -54 -66 -62 -36 C-48 -50 -30 -50 -6 -50 Z',
          lit(g, -20, -84, -40, -40, look.cape ?? scarlet),
          line,
          pen,
        );
      inked(
        g,
        'M-36 12 C-44 -40 -16 -60 2 -60 C30 -60 42 -34 36 4 L30 2 C28 -10 26 -14 20 -17 C6 -14 -10 -15 -20 -19 C-24 -10 -24 4 -24 24 L-38 28 Z',
        lit(g, -30, -56, 30, 10, t),
        line,
        pen,
      );
      inked(
        g,
        'M-28 -22 Q2 -38 33 -18 L31 -8 Q4 -24 -26 -10 Z',
        lit(g, -20, -30, 20, -10, gear === 'soldier' ? cloth : metal),
        line,
        pen * 0.8,
      );
      inked(g, 'M-4 -58 L2 -78 L8 -58 Z', lit(g, -4, -78, 8, -58, metal), line, pen * 0.8);
      stroke(g, 'M-26 -30 Q-18 -50 -2 -53', clear('#ffffff', 0.6), pen * 1.2);
      if (gear === 'helmet') gem(4, -23, 5, look.cloth === scarlet ? blue : scarlet);
      else inked(g, disc(2, -80, 5), cloth.plain, line, pen * 0.7);
      break;
    }
    case 'band':
      inked(
        g,
        'M-34 -14 Q0 -34 34 -16 L33 -5 Q0 -22 -33 -2 Z',
        lit(g, -30, -26, 30, -6, cloth),
        line,
        pen * 0.9,
      );
      inked(g, starShape(7, -17, 7, 0.55, 4), gold.plain, line, pen * 0.6);
      break;
    case 'scholar': {
      const silk = { light: '#f4f1e8', plain: '#cfd6d4', dark: '#7d8b90', deep: '' };
      inked(
        g,
        'M-34 -18 C-42 -42 -30 -66 -14 -66 Q4 -72 18 -62 C32 -56 36 -40 33 -18 Q0 -34 -34 -18 Z',
        lit(g, -26, -66, 30, -20, silk),
        line,
        pen,
      );
      stroke(
        g,
        'M-22 -30 Q-24 -50 -13 -64 M-4 -33 Q-6 -52 2 -67 M15 -31 Q18 -48 17 -62',
        clear('#5d6a70', 0.6),
        pen * 0.9,
      );
      inked(
        g,
        'M-34 -24 Q0 -40 34 -23 L33 -13 Q0 -30 -33 -13 Z',
        lit(g, -30, -30, 30, -14, cloth),
        line,
        pen * 0.9,
      );
      gem(6, -26, 5, jade);
      break;
    }
    case 'feathers':
      inked(
        g,
        'M-30 -20 C-26 -40 -14 -46 2 -70 C14 -46 28 -42 32 -20 Q2 -36 -30 -20 Z',
        lit(g, -24, -60, 26, -20, gold),
        line,
        pen,
      );
      gem(3, -38, 6);
      break;
    case 'loose':
      stroke(g, 'M-33 -14 Q2 -32 33 -16', line, pen * 2.6);
      stroke(g, 'M-33 -14 Q2 -32 33 -16', gold.plain, pen * 1.5);
      gem(7, -24, 4.4, look.cloth);
      break;
    case 'buns':
      for (const x of [-25, 24]) {
        bun(x, -46, 14);
        inked(g, oval(x, -34, 9, 4.4), cloth.plain, line, pen * 0.7);
        stroke(g, `M${x} -32 Q${x - 8} -14 ${x - 4} 4`, cloth.plain, pen * 1.4);
      }
      break;
    case 'pins':
      bun(-4, -60, 18);
      bun(-20, -48, 10);
      inked(g, 'M-34 -66 L26 -50 L25 -47 L-35 -62 Z', gold.plain, line, pen * 0.6);
      for (let i = 0; i < 3; i++)
        stroke(g, `M${24 + i * 3} -48 L${24 + i * 3} ${-34 + i * 3}`, gold.light, pen * 0.8);
      gem(10, -46, 6, look.cloth);
      break;
    case 'tail':
      inked(
        g,
        'M-24 -48 Q-12 -58 0 -52 L-6 -36 Q-16 -38 -24 -34 Z',
        lit(g, -24, -54, 0, -36, gold),
        line,
        pen * 0.9,
      );
      inked(
        g,
        'M-33 -12 Q2 -30 33 -14 L33 -9 Q4 -24 -33 -6 Z',
        lit(g, -20, -24, 20, -8, cloth),
        line,
        pen * 0.7,
      );
      break;
    case 'flower':
      for (let i = 0; i < 5; i++)
        at(
          g,
          -24,
          -34,
          1,
          () =>
            inked(
              g,
              oval(0, -8, 5.4, 7.4),
              shade(g, 0, -14, 0, 0, '#ffffff', cloth.light, cloth.plain),
              line,
              pen * 0.55,
            ),
          i * 72,
        );
      fill(g, disc(-24, -34, 4), gold.plain);
      break;
    case 'phoenix':
      inked(
        g,
        'M-30 -22 Q-38 -48 -26 -60 Q-18 -46 -12 -44 Q-10 -66 4 -78 Q14 -62 15 -44 Q22 -48 32 -58 Q38 -40 32 -20 Q2 -36 -30 -22 Z',
        lit(g, -26, -70, 28, -24, gold),
        line,
        pen,
      );
      gem(4, -42, 6.4, look.cloth);
      gem(-18, -34, 3.4, jade);
      gem(22, -34, 3.4, jade);
      break;
  }
}

export function drawBody({ g, look, pen }: Brush) {
  const { armour, cloth, robe, woman } = look;
  inked(
    g,
    'M-9 -14 L12 -14 L14 6 L-12 6 Z',
    shade(g, 0, -14, 0, 6, mix(look.skin, '#b5583c', 0.45), look.skin),
    line,
    pen * 0.8,
  );
  const w = woman ? 27 : 34;
  const trunk = `M${-w} 2 Q-10 -6 2 4 Q14 -6 ${w} 2 L${w - 4} 40 L${w - 6} 78 Q0 88 ${-w + 6} 78 L${-w + 4} 40 Z`;
  if (robe) {
    inked(g, trunk, lit(g, -w, 0, w, 80, cloth), line, pen);
    inked(g, 'M-14 -3 L4 40 L22 -3 L14 -4 L4 22 L-4 -4 Z', '#fff7e2', line, pen * 0.7);
    stroke(g, 'M-18 0 L2 48 L2 80', clear(gold.light, 0.9), pen * 0.9);
  } else {
    inked(g, trunk, lit(g, -w, 0, w, 80, armour), line, pen);
    inside(g, trunk, () => {
      g.lineWidth = pen * 0.55;
      for (let y = 34; y < 90; y += 9)
        for (let x = -40; x <= 40; x += 11)
          stroke(
            g,
            `M${x + ((y / 9) % 2 < 1 ? 0 : 5.5)} ${y} q5.5 8 11 0`.replace(
              /q([\d.]+) ([\d.]+) ([\d.]+) ([\d.]+)/,
              (_, a, b, c, d) =>
                `Q${x + ((y / 9) % 2 < 1 ? 0 : 5.5) + Number(a)} ${y + Number(b)} ${x + ((y / 9) % 2 < 1 ? 0 : 5.5) + Number(c)} ${y + Number(d)}`,
            ),
            clear(armour.deep, 0.75),
            pen * 0.55,
          );
    });
    inked(
      g,
      `M${-w + 3} 4 Q-10 0 2 12 Q14 0 ${w - 3} 4 L${w - 8} 30 Q2 42 ${-w + 8} 30 Z`,
      lit(g, -w, 0, w, 36, { ...armour, plain: mix(armour.plain, armour.light, 0.3) }),
      line,
      pen * 0.85,
    );
    inked(
      g,
      disc(3, 23, 11),
      glowing(g, -1, 18, 15, '#ffffff', gold.light, gold.plain, gold.dark),
      line,
      pen * 0.85,
    );
    write(g, look.emblem, 3, 23, { size: 15, fill: '#4a210a', width: 0 });
    inked(g, 'M-13 -6 Q2 8 17 -6 L20 2 Q2 18 -17 2 Z', lit(g, -14, -6, 18, 10, cloth), line, pen * 0.8);
  }
  inked(
    g,
    `M${-w + 5} 62 Q0 72 ${w - 5} 62 L${w - 5} 76 Q0 87 ${-w + 5} 76 Z`,
    lit(g, -w, 60, w, 80, robe ? gold : cloth),
    line,
    pen * 0.85,
  );
  inked(g, oval(3, 73, 8, 8.6), lit(g, -4, 64, 10, 82, gold), line, pen * 0.8);
}

/** What hangs from the belt over the legs. */
export function drawSkirt({ g, look, pen }: Brush) {
  const { armour, cloth, robe, woman } = look;
  if (robe) {
    inked(
      g,
      'M-28 -8 Q0 0 28 -8 Q40 34 46 76 Q24 86 2 80 Q-22 88 -46 76 Q-38 34 -28 -8 Z',
      lit(g, -34, 0, 40, 80, cloth),
      line,
      pen,
    );
    stroke(g, 'M-14 4 Q-20 40 -22 78 M14 4 Q20 40 24 78', clear(cloth.deep, 0.5), pen * 0.9);
    inked(g, 'M-6 -2 L10 -2 L14 76 Q4 82 -8 77 Z', '#fff4da', line, pen * 0.7);
    stroke(g, 'M-46 70 Q-22 82 2 74 Q24 80 46 70', gold.plain, pen * 1.2);
    return;
  }
  inked(
    g,
    'M-27 -6 Q0 2 27 -6 Q34 20 36 44 Q18 52 0 46 Q-18 52 -36 44 Q-34 20 -27 -6 Z',
    lit(g, -30, 0, 34, 46, woman ? cloth : mix2(cloth, 0.18)),
    line,
    pen,
  );
  for (const flip of [1, -1])
    at(
      g,
      flip === 1 ? 3 : -1,
      0,
      1,
      () => {
        const plate = 'M8 -3 L26 -7 L38 34 L16 42 Z';
        inked(g, plate, lit(g, 8, -6, 36, 40, armour), line, pen * 0.9);
        inside(g, plate, () => {
          for (let y = 5; y < 44; y += 9)
            stroke(g, `M6 ${y + 2} L40 ${y - 6}`, clear(armour.deep, 0.7), pen * 0.7);
        });
        stroke(g, 'M17 39 L36 32', gold.plain, pen * 1.1);
        for (let y = 4; y < 36; y += 9) fill(g, disc(13 + y * 0.28, y + 1, 1.5), gold.light);
      },
      0,
      flip,
    );
  inked(g, 'M-7 -4 L11 -4 L9 38 L2 46 L-5 38 Z', lit(g, -6, 0, 10, 44, cloth), line, pen * 0.8);
  stroke(g, 'M-4 2 L-3 36 L2 42 L7 36 L8 2', gold.plain, pen * 0.7);
  fill(g, 'M2 8 L6 14 L2 20 L-2 14 Z M2 23 L5 28 L2 33 L-1 28 Z', gold.light);
}

const mix2 = (t: Tone, share: number): Tone => ({
  light: mix(t.light, '#000000', share),
  plain: mix(t.plain, '#000000', share),
  dark: mix(t.dark, '#000000', share),
  deep: t.deep,
});

export function drawUpperArm({ g, look, pen }: Brush, near: boolean) {
  const { armour, cloth, robe } = look;
  const t = near ? cloth : mix2(cloth, 0.25);
  inked(
    g,
    robe ? 'M-12 -4 Q0 -12 12 -4 L17 34 Q0 44 -16 34 Z' : 'M-10 -2 L10 -2 L9 34 Q0 40 -9 34 Z',
    lit(g, -10, 0, 12, 36, t),
    line,
    pen,
  );
  if (robe) return;
  const plate = near ? armour : mix2(armour, 0.2);
  inked(g, 'M-17 8 Q-18 -14 0 -15 Q18 -14 18 8 Q0 18 -17 8 Z', lit(g, -14, -12, 16, 12, plate), line, pen);
  inked(g, 'M-14 14 Q0 22 15 14 L13 22 Q0 29 -12 22 Z', lit(g, -12, 14, 14, 26, plate), line, pen * 0.8);
  stroke(g, 'M-14 6 Q0 14 15 6', gold.plain, pen * 1.1);
  stroke(g, 'M-10 -6 Q-4 -12 6 -10', clear('#ffffff', 0.6), pen);
  stroke(g, 'M-8 2 C-12 -6 0 -10 1 -3 C1 2 -5 1 -4 -2', clear(plate.deep, 0.65), pen * 0.7);
}

export function drawForearm({ g, look, pen }: Brush, near: boolean) {
  const { armour, cloth, robe, skin } = look;
  inked(
    g,
    disc(0, 34, 8.6),
    shade(g, -6, 28, 6, 42, mix(skin, '#ffffff', 0.2), skin, mix(skin, '#b5583c', 0.3)),
    line,
    pen * 0.9,
  );
  if (robe) {
    inked(
      g,
      'M-13 -4 Q0 -8 13 -4 L22 28 Q2 38 -19 30 Z',
      lit(g, -12, 0, 18, 32, near ? cloth : mix2(cloth, 0.25)),
      line,
      pen,
    );
    stroke(g, 'M-18 27 Q2 34 21 25', gold.plain, pen * 1.1);
    return;
  }
  inked(
    g,
    'M-9 -4 L9 -4 L9 28 Q0 33 -9 28 Z',
    lit(g, -8, 0, 10, 30, near ? armour : mix2(armour, 0.22)),
    line,
    pen,
  );
  stroke(g, 'M-8 4 L8 4 M-8 24 L8 24', gold.plain, pen);
}

export function drawThigh({ g, look, pen }: Brush, near: boolean) {
  inked(
    g,
    'M-12 -6 L12 -6 L11 32 Q0 38 -11 32 Z',
    lit(g, -10, 0, 12, 34, near ? mix2(look.cloth, 0.3) : mix2(look.cloth, 0.48)),
    line,
    pen,
  );
}

export function drawShin({ g, look, pen }: Brush, near: boolean) {
  const worn = look.robe ? mix2(look.cloth, 0.45) : look.armour === gold ? leather : mix2(look.armour, 0.12);
  const boot = near ? worn : mix2(worn, 0.25);
  inked(
    g,
    'M-10 -4 L10 -4 L10 25 C18 27 27 31 29 37 C30 41 28 43 25 43 L-11 43 C-13 34 -11 20 -10 -4 Z',
    lit(g, -8, 0, 16, 42, boot),
    line,
    pen,
  );
  stroke(g, 'M-11 39 Q8 42 28 38', clear('#f7e8c8', 0.9), pen * 1.2);
  if (look.robe) return;
  stroke(g, 'M-10 22 Q0 28 10 24', clear(boot.deep, 0.7), pen * 0.8);
  inked(g, 'M-11 -4 Q0 -9 11 -4 L9 4 Q0 9 -9 4 Z', lit(g, -8, -8, 10, 6, gold), line, pen * 0.8);
}

/** Lies on the ground where the figure stands. */
export function drawGround(g: Pen, r = 62) {
  g.scale(1, 0.26);
  fill(g, disc(0, 0, r), glowing(g, 0, 0, r, 'rgba(20,10,4,.5)', 'rgba(20,10,4,.32)', 'rgba(20,10,4,0)'));
}

export function drawCape({ g, look, pen }: Brush) {
  const { cape } = look;
  if (!cape) return;
  inked(
    g,
    'M-26 -4 Q0 -14 28 -4 Q38 60 34 120 Q22 134 6 124 Q-8 140 -24 126 Q-44 140 -62 124 Q-44 60 -26 -4 Z',
    shade(g, 30, 0, -50, 120, cape.plain, cape.dark, cape.deep),
    line,
    pen,
  );
  stroke(g, 'M-12 10 Q-20 70 -28 122 M10 10 Q12 70 8 120', clear('#000000', 0.28), pen * 1.4);
  stroke(g, 'M34 116 Q22 129 6 119 Q-8 135 -24 121 Q-44 135 -60 119', gold.plain, pen);
}

/** The weapon as the hand at 0, 0 holds it upright. */
export function drawWeapon({ g, look, pen }: Brush) {
  const metalEdge = shade(g, -10, 0, 12, 0, '#ffffff', steel.light, steel.plain, steel.dark);
  const shaft = (from: number, to: number) =>
    inked(g, box(-3, from, 6, to - from, 3), shade(g, -3, 0, 3, 0, '#b8763f', '#5a2e16'), line, pen * 0.9);
  const hilt = () => {
    inked(g, box(-3.4, -8, 6.8, 26, 3), look.cloth.plain, line, pen * 0.8);
    inked(
      g,
      'M-15 -10 Q0 -17 15 -10 L12 -4 Q0 -10 -12 -4 Z',
      lit(g, -12, -14, 12, -4, gold),
      line,
      pen * 0.8,
    );
    inked(g, disc(0, 20, 4.6), gold.plain, line, pen * 0.7);
  };
  const tassel = (y: number) =>
    inked(
      g,
      `M-8 ${y} L8 ${y} L12 ${y + 20} Q0 ${y + 14} -12 ${y + 20} Z`,
      lit(g, -8, y, 8, y + 18, scarlet),
      line,
      pen * 0.7,
    );
  switch (look.weapon) {
    case 'sword':
    case 'swords':
      inked(g, 'M-6 -10 L-6 -82 L0 -96 L6 -82 L6 -10 Z', metalEdge, line, pen * 0.9);
      stroke(g, 'M0 -84 L0 -16', steel.dark, pen * 0.6);
      return hilt();
    case 'spear':
      shaft(-104, 74);
      inked(g, 'M-9 -104 Q-12 -120 0 -148 Q12 -120 9 -104 L0 -98 Z', metalEdge, line, pen * 0.9);
      return tassel(-102);
    case 'halberd':
      shaft(-110, 74);
      inked(g, 'M-6 -106 Q-8 -126 0 -152 Q8 -126 6 -106 Z', metalEdge, line, pen * 0.9);
      inked(g, 'M5 -92 Q18 -94 22 -118 Q36 -96 22 -72 Q16 -82 5 -82 Z', metalEdge, line, pen * 0.9);
      return tassel(-84);
    case 'blade':
      shaft(-66, 74);
      inked(g, 'M-6 -64 Q-16 -100 4 -142 Q36 -116 26 -80 Q20 -66 6 -64 Z', metalEdge, line, pen * 0.9);
      stroke(g, 'M4 -128 Q24 -108 18 -78', look.cloth.plain, pen);
      inked(g, 'M-11 -68 L13 -68 L9 -54 L-8 -54 Z', lit(g, -10, -68, 12, -54, gold), line, pen * 0.8);
      return;
    case 'axe':
      shaft(-88, 60);
      for (const flip of [1, -1])
        at(
          g,
          0,
          0,
          1,
          () => inked(g, 'M3 -78 Q14 -76 28 -92 Q44 -64 28 -36 Q14 -52 3 -50 Z', metalEdge, line, pen * 0.9),
          0,
          flip,
        );
      inked(g, disc(0, -64, 8), lit(g, -6, -70, 6, -58, gold), line, pen * 0.8);
      return;
    case 'bow':
      stroke(g, 'M-16 -62 L-16 62', '#fff8e0', pen * 0.8);
      g.lineCap = 'round';
      for (const [c, w] of [
        [line, 10],
        [look.cloth.dark, 6.4],
        [gold.light, 1.8],
      ] as const)
        stroke(g, 'M-16 -64 Q10 -56 6 -20 Q4 0 6 20 Q10 56 -16 64', c, w);
      return;
    case 'fan':
      inked(g, box(-2.4, -22, 4.8, 36, 2), '#8a5a2e', line, pen * 0.7);
      for (let i = -3; i <= 3; i++)
        at(
          g,
          0,
          -16,
          1,
          () =>
            inked(
              g,
              'M-3 0 Q-11 -26 0 -46 Q11 -26 3 0 Z',
              shade(g, 0, -46, 0, 0, '#ffffff', '#dcd7cd'),
              '#6b6259',
              pen * 0.6,
            ),
          i * 19,
        );
      inked(g, disc(0, -19, 7), lit(g, -5, -24, 5, -14, look.cloth), line, pen * 0.8);
      return;
    case 'staff':
      shaft(-84, 70);
      inked(
        g,
        disc(0, -98, 15),
        glowing(g, -4, -103, 22, '#ffffff', look.cloth.light, look.cloth.plain, look.cloth.dark),
        line,
        pen,
      );
      stroke(g, 'M-18 -84 Q-26 -112 0 -120 M18 -84 Q26 -112 6 -120', gold.plain, pen * 2);
      return;
  }
}
