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
  type Pen,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { type Brush, black, hairs, leather, line, lit, part, seam } from './brush';
import { gearOf, hairPaint } from './headgear';
import type { Brows, Gaze, Jaw, Look } from './looks';
import { chests, patterns } from './worn';

/** What is behind the head: hair, and what the headgear has there. */
export function drawBackHair(b: Brush) {
  const { hair, gear, woman } = b.look;
  const worn = gearOf(gear);
  if (woman || worn.long)
    part(
      b,
      woman
        ? 'M-30 -20 C-50 20 -46 70 -34 104 C-22 92 -20 96 -12 108 C-2 90 10 96 16 84 C30 50 30 0 28 -20 Z'
        : 'M-30 -16 C-44 12 -42 46 -30 70 C-20 60 -14 66 -6 74 C4 56 18 40 24 0 Z',
      hair,
    );
  worn.back?.(b);
}

/** How far eyes are open, how much their outer corners rise, and the share of the iris. */
const GAZES: Record<Gaze, [open: number, rise: number, iris: number]> = {
  phoenix: [6, 3, 0.56],
  narrow: [4.8, 0.4, 0.58],
  round: [7.8, 0, 0.6],
  fierce: [7.6, 2, 0.36],
};

const opened = (look: Look) => (look.woman ? 8.6 : look.gaze ? GAZES[look.gaze][0] : 5.8);

function eye(g: Pen, x: number, y: number, w: number, look: Look, pen: number) {
  const tall = opened(look);
  const [, rise, iris] = (!look.woman && look.gaze && GAZES[look.gaze]) || [0, 0, 0.56];
  const [left, right] = x < 0 ? [y + 1 - rise, y - 1 + rise * 0.3] : [y + 1 + rise * 0.3, y - 1 - rise];
  const shape = `M${x - w} ${left} C${x - w * 0.6} ${y - tall} ${x + w * 0.6} ${y - tall} ${x + w} ${right} C${x + w * 0.7} ${y + tall * 0.75} ${x - w * 0.6} ${y + tall * 0.8} ${x - w} ${left} Z`;
  fill(g, shape, '#fffdfa');
  inside(g, shape, () => {
    fill(
      g,
      oval(x + 1.4, y, w * iris, Math.max(4.2, tall * Math.min(0.86, iris * 1.54))),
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
    fill(g, oval(x + 1.6, y, w * 0.26, Math.max(2, tall * 0.42)), '#100a08');
    fill(g, disc(x + 3.4, y - tall * 0.34, w * 0.2), '#ffffff');
  });
  g.lineCap = 'round';
  stroke(
    g,
    `M${x - w - 0.6} ${left + 0.2} C${x - w * 0.6} ${y - tall} ${x + w * 0.6} ${y - tall} ${x + w + 0.8} ${right - 0.6}`,
    line,
    pen * (look.woman ? 1.25 : 1.15),
  );
  if (look.woman) stroke(g, `M${x - w - 0.6} ${y + 1.2} L${x - w - 3.6} ${y - 1.6}`, line, pen * 0.8);
}

/** Something about the eyes that others have not. */
function mark(b: Brush) {
  const { g, look, pen } = b;
  if (look.mark === 'patch') {
    inked(g, 'M-20 -4 Q-8 -10 2 -3 Q2 14 -9 15 Q-20 12 -20 -4 Z', black.plain, line, pen * 0.8);
    seam(b, 'M-33 -14 L-18 -2 M1 -4 L32 -20', line, 1.5);
  }
  if (look.mark === 'scar') seam(b, 'M10 -18 L24 18 M12 -6 L20 -10 M16 4 L23 1', '#a8362a', 0.9);
  if (look.mark === 'paint')
    for (const d of [
      'M-26 -2 Q-14 -16 0 -8 L-4 -2 Q-14 -8 -22 6 Z',
      'M10 -8 Q22 -16 31 -4 L28 6 Q22 -6 13 -2 Z',
    ])
      fill(g, d, clear(look.cloth.dark, 0.9));
}

/** From temple to temple. */
const JAWS: Record<Jaw | 'usual', string> = {
  usual: 'C-32 12 -24 28 -8 35 C0 38 12 38 18 34 C30 24 33 8 31 -12',
  long: 'C-31 14 -22 30 -6 41 C1 45 11 45 17 40 C29 28 32 10 31 -12',
  square: 'C-33 12 -33 26 -20 35 C-8 40 16 40 25 34 C34 25 34 8 31 -12',
  round: 'C-38 14 -30 32 -8 39 C2 42 14 42 20 38 C36 28 38 8 31 -12',
};

/** From the outer end to the inner one of the left brow, and back out on the right one. */
const BROWS: Record<Brows, [left: string, right: string, width: number]> = {
  rising: ['M-22 -13 Q-11 -9 -2 -2.5', 'M11 -2.5 Q19 -9 28 -13', 1.9],
  bushy: ['M-20 -7 Q-10 -11 -2 -4', 'M11 -4 Q18 -11 26 -7', 3],
  thin: ['M-20 -10 Q-10 -15 -2 -8', 'M11 -8 Q18 -15 26 -10', 1.1],
  gentle: ['M-20 -4 Q-12 -10 -3 -9', 'M12 -9 Q19 -10 26 -4', 1.7],
};

export function drawHead(b: Brush) {
  const { g, look, pen } = b;
  const { skin, woman, hair } = look;
  const shadeSkin = mix(skin, '#b5583c', 0.32);
  const face = woman
    ? 'M-30 -12 C-32 12 -16 30 4 35 C24 30 33 12 31 -12 C32 -42 -28 -42 -30 -12 Z'
    : `M-30 -12 ${JAWS[look.jaw ?? (look.build?.belly ? 'round' : 'usual')]} C32 -42 -28 -42 -30 -12 Z`;
  if (look.ears) {
    inked(g, oval(-31, 8, 8, 15), shadeSkin, line, pen);
    stroke(g, 'M-33 0 Q-28 4 -31 12', mix(shadeSkin, '#6b2a18', 0.4), pen * 0.7);
  } else inked(g, oval(-29, 5, 6, 9), shadeSkin, line, pen);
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
  mark(b);
  const brow = hair.plain === hairs[4]?.plain ? '#8d8d99' : hair.deep;
  g.lineCap = 'round';
  const drop = look.mood === 0 ? 2.6 : look.mood === 1 ? 1 : 3.6;
  if (woman) {
    stroke(g, 'M-17 -6 Q-10 -10 -3 -7', brow, pen * 0.85);
    stroke(g, 'M12 -7 Q18 -10 24 -6', brow, pen * 0.85);
  } else if (look.brows) {
    const [left, right, width] = BROWS[look.brows];
    stroke(g, left, brow, pen * width);
    stroke(g, right, brow, pen * width);
  } else {
    const thick = look.mood === 2 ? 1.35 : 1;
    stroke(g, `M-19 -6 Q-10 -9 -2 ${-6 + drop}`, brow, pen * 1.8 * thick);
    stroke(g, `M11 ${-6 + drop} Q18 -9 25 -6`, brow, pen * 1.7 * thick);
  }
  stroke(g, 'M9 9 Q12 14 8 15', mix(shadeSkin, '#6b2a18', 0.4), pen * 0.7);
  if (woman) {
    fill(g, 'M0 23 Q4 20 6 22 Q8 20 12 23 Q6 29 0 23 Z', '#cf3f42');
    fill(g, oval(5.5, -13, 1.8, 3.2), '#d83a34');
  } else if (!look.roars)
    stroke(g, look.mood === 1 ? 'M0 24 Q7 27 13 22' : 'M1 24 Q7 25.5 13 23.5', '#7a3022', pen * 0.9);
  drawBeard(b);
  if (look.roars) {
    inked(g, 'M-3 21 Q7 17 17 20 Q18 35 7 36 Q-4 35 -3 21 Z', '#5c1410', line, pen * 0.8);
    fill(g, 'M-1 21.6 Q7 18.6 15 20.8 L14 25 L0 25.6 Z', '#fffaf0');
  }
  const gear = gearOf(look.gear);
  if (!gear.covers) {
    const fringe = woman
      ? 'M-33 16 C-40 -40 -8 -54 6 -51 C34 -48 38 -18 33 12 C30 0 28 -10 22 -18 C14 -12 8 -14 4 -24 C-2 -12 -14 -8 -20 -10 C-27 -4 -28 6 -33 16 Z'
      : 'M-33 8 C-40 -36 -12 -52 4 -50 C30 -49 37 -24 33 2 C30 -8 28 -14 22 -20 C12 -18 -8 -20 -18 -22 C-24 -14 -28 -4 -33 8 Z';
    inked(g, fringe, hairPaint(b, hair), line, pen);
    stroke(g, 'M-22 -28 Q-6 -42 14 -38', clear(hair.light, 0.65), pen * 1.3);
    stroke(g, 'M-25 -18 Q-22 -26 -16 -30', clear(hair.light, 0.45), pen);
  }
  gear.front(b);
}

/** Closed lids, to lie over the eyes for a moment. */
export function drawBlink({ g, look, pen }: Brush) {
  for (const [x, w] of [
    [-9, 7.6],
    [17.5, 6.6],
  ] as const) {
    fill(g, oval(x, 4.4, w + 1.4, Math.max(6, opened(look))), look.skin);
    stroke(g, `M${x - w} 4 Q${x} 9 ${x + w} 3`, line, pen * 1.1);
  }
}

function drawBeard(b: Brush) {
  const { g, look, pen } = b;
  const paint = hairPaint(b, look.hair);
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
  if (look.beard === 'spiky')
    inked(
      g,
      'M-30 0 L-36 16 L-26 16 L-32 34 L-20 32 L-22 52 L-8 44 L-4 62 L8 48 L18 60 L22 42 L34 46 L30 28 L40 24 L32 4 Q28 20 18 22 Q6 16 -6 22 Q-22 20 -30 0 Z M1 26 Q7 29 13 26 Q7 24 1 26 Z',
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

/** Half the width of the shoulders, and how far the belly stands out. */
const girth = ({ woman, build }: Look) => ({
  w: (woman ? 27 : 34) * (build?.wide ?? 1),
  belly: 17 * (build?.belly ?? 0),
});

export function drawBody(b: Brush) {
  const { g, look, pen } = b;
  const { armour, cloth, robe, skin } = look;
  const { w, belly } = girth(look);
  part(
    b,
    'M-9 -14 L12 -14 L14 6 L-12 6 Z',
    { light: mix(skin, '#b5583c', 0.45), plain: skin, dark: skin, deep: skin },
    0.8,
  );
  const side = (flip: number) =>
    `C${flip * (w + belly * 0.6)} 24 ${flip * (w - 4 + belly * 1.3)} 56 ${flip * (w - 6 + belly * 0.7)} 78`;
  const trunk = `M${-w} 2 Q-10 -6 2 4 Q14 -6 ${w} 2 ${side(1)} Q0 ${88 + belly * 0.4} ${-w + 6 - belly * 0.7} 78 C${-w + 4 - belly * 1.3} 56 ${-w - belly * 0.6} 24 ${-w} 2 Z`;
  if (look.bare) {
    const flesh = {
      light: mix(skin, '#ffffff', 0.3),
      plain: skin,
      dark: mix(skin, '#8a3c22', 0.45),
      deep: mix(skin, '#5a2010', 0.7),
    };
    part(b, trunk, flesh);
    seam(
      b,
      `M2 14 L2 64 M${-w + 8} 26 Q${-w / 2} 40 0 30 Q${w / 2} 40 ${w - 8} 26`,
      clear(flesh.deep, 0.55),
      1.1,
    );
    if (belly) fill(g, disc(4, 62, 3), clear(flesh.deep, 0.7));
    else seam(b, 'M-14 46 Q2 50 18 46 M-12 57 Q2 61 16 57', clear(flesh.deep, 0.4));
  } else if (robe) {
    part(b, trunk, cloth);
    inked(g, 'M-14 -3 L4 40 L22 -3 L14 -4 L4 22 L-4 -4 Z', '#fff7e2', line, pen * 0.7);
    seam(b, 'M-18 0 L2 48 L2 80', clear(gold.light, 0.9), 0.9);
  } else {
    part(b, trunk, armour);
    inside(g, trunk, () => {
      for (let y = 34; y < 90; y += 9)
        for (let x = -66; x <= 66; x += 11) {
          const from = x + ((y / 9) % 2 < 1 ? 0 : 5.5);
          seam(b, `M${from} ${y} Q${from + 5.5} ${y + 8} ${from + 11} ${y}`, clear(armour.deep, 0.75), 0.55);
        }
    });
    part(
      b,
      `M${-w + 3} 4 Q-10 0 2 12 Q14 0 ${w - 3} 4 L${w - 8} 30 Q2 42 ${-w + 8} 30 Z`,
      { ...armour, plain: mix(armour.plain, armour.light, 0.3) },
      0.85,
    );
    inked(
      g,
      disc(3, 23, 11),
      glowing(g, -1, 18, 15, '#ffffff', gold.light, gold.plain, gold.dark),
      line,
      pen * 0.85,
    );
    write(g, look.emblem, 3, 23, { size: 15, fill: '#4a210a', width: 0 });
    part(b, 'M-13 -6 Q2 8 17 -6 L20 2 Q2 18 -17 2 Z', cloth, 0.8);
  }
  if (look.chest) chests[look.chest](b, w);
  const hip = w - 5 + belly * 0.9;
  part(
    b,
    `M${-hip} 62 Q0 ${72 + belly * 0.5} ${hip} 62 L${hip} 76 Q0 ${87 + belly * 0.5} ${-hip} 76 Z`,
    robe ? gold : cloth,
    0.85,
  );
  inked(g, oval(3, 73 + belly * 0.25, 8, 8.6), lit(g, -4, 64, 10, 82, gold), line, pen * 0.8);
}

/** What hangs from the belt over the legs. */
export function drawSkirt(b: Brush) {
  const { g, look } = b;
  const { armour, cloth, robe, woman } = look;
  g.scale((girth(look).w + girth(look).belly * 0.8) / (woman ? 27 : 34), 1);
  if (robe) {
    part(b, 'M-28 -8 Q0 0 28 -8 Q40 34 46 76 Q24 86 2 80 Q-22 88 -46 76 Q-38 34 -28 -8 Z', cloth);
    seam(b, 'M-14 4 Q-20 40 -22 78 M14 4 Q20 40 24 78', clear(cloth.deep, 0.5), 0.9);
    inked(g, 'M-6 -2 L10 -2 L14 76 Q4 82 -8 77 Z', '#fff4da', line, b.pen * 0.7);
    seam(b, 'M-46 70 Q-22 82 2 74 Q24 80 46 70', gold.plain, 1.2);
    for (const [x, y, size] of WOVEN)
      if (look.pattern) at(g, x, y, size, () => patterns[look.pattern ?? 'clouds'](b));
    return;
  }
  part(
    b,
    'M-27 -6 Q0 2 27 -6 Q34 20 36 44 Q18 52 0 46 Q-18 52 -36 44 Q-34 20 -27 -6 Z',
    woman ? cloth : dimmed(cloth, 0.18),
  );
  if (!look.bare)
    for (const flip of [1, -1])
      at(
        g,
        flip === 1 ? 3 : -1,
        0,
        1,
        () => {
          const plate = 'M8 -3 L26 -7 L38 34 L16 42 Z';
          part(b, plate, armour, 0.9);
          inside(g, plate, () => {
            for (let y = 5; y < 44; y += 9) seam(b, `M6 ${y + 2} L40 ${y - 6}`, clear(armour.deep, 0.7), 0.7);
          });
          seam(b, 'M17 39 L36 32', gold.plain, 1.1);
          for (let y = 4; y < 36; y += 9) fill(g, disc(13 + y * 0.28, y + 1, 1.5), gold.light);
        },
        0,
        flip,
      );
  part(b, 'M-7 -4 L11 -4 L9 38 L2 46 L-5 38 Z', cloth, 0.8);
  seam(b, 'M-4 2 L-3 36 L2 42 L7 36 L8 2', gold.plain, 0.7);
  fill(g, 'M2 8 L6 14 L2 20 L-2 14 Z M2 23 L5 28 L2 33 L-1 28 Z', gold.light);
}

/** Where a robe's pattern shows: x, y and size. */
const WOVEN = [
  [-30, 58, 0.9],
  [-22, 30, 0.7],
  [30, 57, 0.9],
  [25, 29, 0.7],
] as const;

const dimmed = (t: Tone, share: number): Tone => ({
  light: mix(t.light, '#000000', share),
  plain: mix(t.plain, '#000000', share),
  dark: mix(t.dark, '#000000', share),
  deep: t.deep,
});

const flesh = (skin: string): Tone => ({
  light: mix(skin, '#ffffff', 0.2),
  plain: skin,
  dark: mix(skin, '#b5583c', 0.45),
  deep: '#6a2a18',
});

/** Those who show their chest are strong in the arms, too. */
export function drawUpperArm(b: Brush, near: boolean) {
  const { armour, cloth, robe, bare, skin } = b.look;
  if (bare) {
    part(
      b,
      'M-14 -6 Q0 -16 14 -6 Q19 14 10 34 Q0 40 -10 34 Q-18 14 -14 -6 Z',
      near ? flesh(skin) : dimmed(flesh(skin), 0.14),
    );
    part(b, 'M-14 20 Q0 28 14 20 L12 27 Q0 34 -12 27 Z', cloth, 0.7);
    return;
  }
  part(
    b,
    robe ? 'M-12 -4 Q0 -12 12 -4 L17 34 Q0 44 -16 34 Z' : 'M-10 -2 L10 -2 L9 34 Q0 40 -9 34 Z',
    near ? cloth : dimmed(cloth, 0.25),
  );
  if (robe) return;
  const plate = near ? armour : dimmed(armour, 0.2);
  part(b, 'M-17 8 Q-18 -14 0 -15 Q18 -14 18 8 Q0 18 -17 8 Z', plate);
  part(b, 'M-14 14 Q0 22 15 14 L13 22 Q0 29 -12 22 Z', plate, 0.8);
  seam(b, 'M-14 6 Q0 14 15 6', gold.plain, 1.1);
  seam(b, 'M-10 -6 Q-4 -12 6 -10', clear('#ffffff', 0.6));
  seam(b, 'M-8 2 C-12 -6 0 -10 1 -3 C1 2 -5 1 -4 -2', clear(plate.deep, 0.65), 0.7);
}

export function drawForearm(b: Brush, near: boolean) {
  const { armour, cloth, robe, skin, bare } = b.look;
  const hand = mix(skin, '#ffffff', 0.2);
  inked(
    b.g,
    disc(0, 34, 8.6),
    shade(b.g, -6, 28, 6, 42, hand, skin, mix(skin, '#b5583c', 0.3)),
    line,
    b.pen * 0.9,
  );
  if (robe && !bare) {
    part(b, 'M-13 -4 Q0 -8 13 -4 L22 28 Q2 38 -19 30 Z', near ? cloth : dimmed(cloth, 0.25));
    seam(b, 'M-18 27 Q2 34 21 25', gold.plain, 1.1);
    return;
  }
  if (bare) part(b, 'M-10 -4 L10 -4 L10 14 L-10 14 Z', near ? flesh(skin) : dimmed(flesh(skin), 0.14), 0.9);
  const guard = bare ? leather : armour;
  part(
    b,
    bare ? 'M-11 8 L11 8 L9 28 Q0 33 -9 28 Z' : 'M-9 -4 L9 -4 L9 28 Q0 33 -9 28 Z',
    near ? guard : dimmed(guard, 0.22),
  );
  seam(b, bare ? 'M-10 12 L10 12 M-9 24 L9 24' : 'M-8 4 L8 4 M-8 24 L8 24', gold.plain);
}

export function drawThigh(b: Brush, near: boolean) {
  part(b, 'M-12 -6 L12 -6 L11 32 Q0 38 -11 32 Z', dimmed(b.look.cloth, near ? 0.3 : 0.48));
}

export function drawShin(b: Brush, near: boolean) {
  const { look } = b;
  const worn = look.robe
    ? dimmed(look.cloth, 0.45)
    : look.armour === gold || look.bare
      ? leather
      : dimmed(look.armour, 0.12);
  const boot = near ? worn : dimmed(worn, 0.25);
  part(
    b,
    'M-10 -4 L10 -4 L10 25 C18 27 27 31 29 37 C30 41 28 43 25 43 L-11 43 C-13 34 -11 20 -10 -4 Z',
    boot,
  );
  seam(b, 'M-11 39 Q8 42 28 38', clear('#f7e8c8', 0.9), 1.2);
  if (look.robe) return;
  seam(b, 'M-10 22 Q0 28 10 24', clear(boot.deep, 0.7), 0.8);
  part(b, 'M-11 -4 Q0 -9 11 -4 L9 4 Q0 9 -9 4 Z', gold, 0.8);
}

/** Lies on the ground where the figure stands. */
export function drawGround(g: Pen, r = 62) {
  g.scale(1, 0.26);
  fill(g, disc(0, 0, r), glowing(g, 0, 0, r, 'rgba(20,10,4,.5)', 'rgba(20,10,4,.32)', 'rgba(20,10,4,0)'));
}
