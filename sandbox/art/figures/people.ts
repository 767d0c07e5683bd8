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
  type Tone,
  write,
} from '../draw/pen';
import { type Brush, leather, line, lit, part, seam } from './brush';
import { tress } from './hair';
import { gearOf } from './headgear';
import type { Look } from './looks';
import { chests, patterns } from './worn';

/** What is behind the head: hair, and what the headgear has there. */
export function drawBackHair(b: Brush) {
  const { gear, woman } = b.look;
  const worn = gearOf(gear);
  if (woman)
    tress(
      b,
      'M-30 -20 C-50 20 -46 70 -36 106 C-24 94 -20 98 -12 112 C-2 94 10 100 16 86 C30 50 30 0 28 -20 Z',
      'M-36 20 Q-40 60 -32 92 M-26 30 Q-28 66 -18 94 M-14 40 Q-12 74 -8 100',
      'M-38 10 Q-42 34 -39 54',
    );
  else if (worn.long)
    tress(
      b,
      'M-30 -16 C-46 12 -44 46 -34 74 C-22 62 -16 68 -6 78 C4 58 18 40 24 0 Z',
      'M-34 10 Q-38 38 -30 60 M-22 16 Q-24 44 -14 62',
      'M-38 8 Q-41 24 -39 36',
    );
  worn.back?.(b);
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
