import {
  at,
  clear,
  disc,
  fill,
  glowing,
  inked,
  inside,
  jade,
  mix,
  oval,
  type Pen,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { beastFace, drawTassets, groove, harnesses, pauldrons, trimOf } from './armour';
import { type Brush, black, cord, gem, leather, line, lit, part, seam } from './brush';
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
  const neck = look.woman
    ? 'M-6 -20 L9 -20 Q9 -4 17 6 L-14 6 Q-6 -4 -6 -20 Z'
    : 'M-9 -17 L12 -17 L14 8 L-12 8 Z';
  part(b, neck, flesh(skin), 0.8);
  if (look.strange === 'headless') {
    // What the sword of heaven left of his neck.
    part(b, 'M-15 -12 Q1 -4 18 -12 L21 4 Q2 16 -18 4 Z', black, 0.9);
    inked(g, oval(1.5, -12, 15, 5), '#7a1c16', line, pen * 0.8);
  } else
    fill(
      g,
      look.woman ? 'M-6 -20 L9 -20 L9 -9 Q3 -4 -6 -10 Z' : 'M-9 -17 L12 -17 L13 -4 Q3 4 -11 -3 Z',
      clear(mix(skin, '#6a1c12', 0.6), 0.6),
    );
  const waist = look.woman ? 6 : belly ? 0 : 2.6;
  const side = (flip: number) =>
    `C${flip * (w + belly * 0.6)} 24 ${flip * (w - 4 - waist * 1.6 + belly * 1.3)} 52 ${flip * (w - 6 - waist + belly * 0.7)} 78`;
  const trunk = `M${-w} 2 Q-10 -6 2 4 Q14 -6 ${w} 2 ${side(1)} Q0 ${88 + belly * 0.4} ${-w + 6 + waist - belly * 0.7} 78 C${-w + 4 + waist * 1.6 - belly * 1.3} 52 ${-w - belly * 0.6} 24 ${-w} 2 Z`;
  const trim = trimOf(look);
  if (look.bare) {
    const tone = flesh(skin);
    part(b, trunk, tone);
    const dark = clear(mix(skin, '#6a1c12', 0.6), 0.6);
    inside(g, trunk, () => {
      fill(
        g,
        `M${-w} 24 Q${-w / 2} 44 0 33 Q${w / 2} 44 ${w} 24 L${w} 30 Q${w / 2} 50 0 38 Q${-w / 2} 50 ${-w} 30 Z`,
        clear(tone.dark, 0.7),
      );
    });
    seam(b, `M2 14 L2 64 M${-w + 8} 26 Q${-w / 2} 42 0 32 Q${w / 2} 42 ${w - 8} 26`, dark, 0.8);
    if (belly) {
      fill(g, disc(4, 62, 2.6), dark);
      seam(b, `M${-w + 8} 56 Q2 72 ${w - 8} 56`, dark, 0.6);
    } else seam(b, 'M-14 46 Q2 50 18 46 M-13 55 Q2 59 17 55', dark, 0.6);
    for (const x of [-w * 0.52, w * 0.58]) fill(g, disc(x, 28, 1.7), dark);
  } else if (robe) {
    part(b, trunk, cloth);
    inside(g, trunk, () =>
      seam(b, `M${-w + 6} 20 Q-20 48 -16 74 M${w - 6} 20 Q22 48 20 74`, clear(cloth.deep, 0.45), 1),
    );
    // One side lies over the other, the right one below.
    inked(g, 'M-12 -4 L4 30 L20 -4 L13 -5 L4 16 L-4 -5 Z', '#fffaf0', mix(cloth.deep, line, 0.4), pen * 0.5);
    part(b, 'M24 -3 L16 -5 L1 30 L7 37 Z', trim, 0.6);
    part(b, 'M-22 -2 L-13 -4 L9 44 L10 70 L1 70 L0 50 Z', trim, 0.6);
    seam(b, 'M-17 -2 L5 48 L5.6 68', clear(cloth.dark, 0.8), 0.5);
  } else {
    part(b, trunk, armour);
    inside(g, trunk, () => harnesses[look.harness ?? 'named'](b, w));
    if (look.draped) drawDrape(b, w);
    part(b, 'M-14 -7 Q2 8 18 -7 L21 3 Q2 19 -18 3 Z', cloth, 0.8);
  }
  if (look.chest) chests[look.chest](b, w);
  const hip = w - 5 - waist + belly * 0.9;
  part(
    b,
    `M${-hip} 60 Q0 ${70 + belly * 0.5} ${hip} 60 L${hip} 76 Q0 ${87 + belly * 0.5} ${-hip} 76 Z`,
    robe ? (look.sash ?? trim) : cloth,
    0.85,
  );
  const low = 72 + belly * 0.25;
  seam(b, `M${-hip + 1} 64 Q0 ${74 + belly * 0.5} ${hip - 1} 64`, clear('#ffffff', 0.4), 0.5);
  if (robe) {
    part(b, `M-4 ${low - 6} L10 ${low - 5} L11 ${low + 8} L-5 ${low + 8} Z`, trim, 0.7);
    gem(b, 3, low + 1, 4, jade);
  } else if ((look.rank ?? 3) > 2 && !look.bare) beastFace(b, 3, low, 0.72, trim);
  else inked(g, oval(3, low, 8, 8.4), lit(g, -4, low - 9, 10, low + 9, trim), line, pen * 0.75);
}

/** A robe over one half of the armour. */
function drawDrape(b: Brush, w: number) {
  const { cloth } = b.look;
  part(
    b,
    `M14 -6 Q-6 -8 ${-w - 1} 2 C${-w - 1} 24 ${-w + 2} 52 ${-w + 4} 74 L4 74 C16 48 21 18 14 -6 Z`,
    cloth,
  );
  seam(b, `M${-w + 8} 12 Q${-w + 14} 40 ${-w + 12} 66 M-8 4 Q-4 36 -10 66`, clear(cloth.deep, 0.45), 0.9);
  for (const [x, y] of [
    [-w * 0.42, 24],
    [-2, 44],
  ] as const)
    at(b.g, x, y, 0.85, () => patterns.clouds(b));
  hemmed(b, 'M14.6 -4 C21 18 16 48 4.6 71');
}

/** A woven edge. */
function hemmed(b: Brush, d: string, width = 1.7) {
  const trim = trimOf(b.look);
  seam(b, d, line, width + 1);
  seam(b, d, trim.plain, width);
  seam(b, d, clear(trim.light, 0.9), width * 0.3);
}

/** What hangs from the belt over the legs. */
export function drawSkirt(b: Brush) {
  const { g, look, pen } = b;
  const { cloth, robe, woman } = look;
  const trim = trimOf(look);
  g.scale((girth(look).w + girth(look).belly * 0.8) / (woman ? 27 : 34), 1);
  if (robe) {
    const [top, hips] = woman ? [17, 31] : [28, 41];
    const skirt = `M${-top} -8 Q0 0 ${top} -8 Q${hips} 30 48 76 Q38 84 26 79 Q14 86 2 80 Q-10 88 -24 80 Q-36 85 -48 76 Q${-hips} 30 ${-top} -8 Z`;
    part(b, skirt, cloth);
    inside(g, skirt, () => {
      for (const d of [
        'M-22 0 Q-31 40 -38 80 L-29 82 Q-22 40 -17 2 Z',
        'M-13 2 Q-16 42 -18 82 L-11 83 Q-10 42 -8 3 Z',
        'M21 0 Q30 40 37 80 L29 80 Q21 40 16 2 Z',
      ])
        fill(g, d, clear(cloth.deep, 0.3));
    });
    inked(
      g,
      'M-6 -2 L10 -2 L15 78 Q4 83 -9 79 Z',
      shade(g, 0, 0, 0, 80, '#fffdf6', '#f3e3c4'),
      mix(cloth.deep, line, 0.4),
      pen * 0.55,
    );
    hemmed(b, 'M-47 71 Q-36 79 -24 74 Q-16 79 -9 76 M15 75 Q20 79 26 73 Q38 78 47 71', 1.6);
    for (const [x, y, size] of WOVEN)
      if (look.pattern)
        inside(g, skirt, () => at(g, x, y, size, () => patterns[look.pattern ?? 'clouds'](b)));
    // Jade on a cord: who walks hastily, hears it.
    cord(b, 'M3 0 Q8 10 5 18', look.sash?.plain ?? scarlet.plain, 0.7);
    inked(g, disc(5, 23, 5.4), jade.light, jade.deep, pen * 0.5);
    fill(g, disc(5, 23, 1.8), jade.dark);
    part(b, 'M3 29 L7 29 L9 46 L1 46 Z', look.sash ?? scarlet, 0.5);
    return;
  }
  part(
    b,
    'M-27 -6 Q0 2 27 -6 Q35 20 38 46 Q28 53 18 50 Q8 55 0 49 Q-10 55 -20 50 Q-30 53 -38 46 Q-35 20 -27 -6 Z',
    woman ? cloth : dimmed(cloth, 0.18),
  );
  seam(b, 'M-14 6 Q-18 30 -20 48 M16 6 Q19 30 18 48', clear(cloth.deep, 0.5), 0.8);
  if (!look.bare) drawTassets(b);
  part(b, 'M-8 -4 L12 -4 L11 42 L2 51 L-7 42 Z', cloth, 0.8);
  seam(b, 'M-4.6 1 L-3.6 39 L2 45 L7.6 39 L8.6 1', trim.plain, 0.7);
  fill(g, 'M2 8 L6 15 L2 22 L-2 15 Z M2 25 L5 31 L2 37 L-1 31 Z', trim.light);
  if (look.draped) {
    part(b, 'M-28 -6 Q-12 0 5 0 C13 24 13 46 7 64 Q-6 72 -20 65 Q-34 71 -48 60 Q-37 28 -28 -6 Z', cloth);
    seam(b, 'M-20 2 Q-27 34 -33 62 M-8 4 Q-10 36 -10 64', clear(cloth.deep, 0.45), 0.9);
    for (const [x, y] of [
      [-24, 38],
      [-3, 30],
    ] as const)
      at(g, x, y, 0.85, () => patterns.clouds(b));
    hemmed(b, 'M5.6 1 C13.6 24 13.6 46 7.6 60 Q-6 68 -20 61 Q-34 67 -46.6 57');
  } else if ((look.rank ?? 3) > 2 && !look.bare) {
    // The ends of a sash.
    part(b, 'M-11 -2 C-19 16 -11 32 -21 54 L-11 58 C-3 36 -10 18 -3 -1 Z', cloth, 0.7);
    part(
      b,
      'M-6 -2 C-10 18 0 34 -8 62 L2 64 C8 38 0 20 3 -1 Z',
      { ...cloth, plain: mix(cloth.plain, cloth.light, 0.35) },
      0.7,
    );
  }
}

/** Where a robe's pattern shows: x, y and size. */
const WOVEN = [
  [-32, 57, 0.9],
  [-22, 28, 0.7],
  [31, 56, 0.9],
  [25, 28, 0.7],
] as const;

const dimmed = (t: Tone, share: number): Tone => ({
  light: mix(t.light, '#000000', share),
  plain: mix(t.plain, '#000000', share),
  dark: mix(t.dark, '#000000', share),
  deep: t.deep,
});

const flesh = (skin: string): Tone => ({
  light: mix(skin, '#ffffff', 0.25),
  plain: skin,
  dark: mix(skin, '#a53f2c', 0.4),
  deep: '#5a1f14',
});

const sleeved = ({ robe, draped }: Look, near: boolean) => robe || (draped && near);

/** Those who show their chest are strong in the arms, too. */
export function drawUpperArm(b: Brush, near: boolean) {
  const { armour, cloth, bare, skin } = b.look;
  const robe = sleeved(b.look, near);
  const shaded = (t: Tone, share: number) => (near ? t : dimmed(t, share));
  const trim = shaded(trimOf(b.look), 0.2);
  if (bare) {
    part(b, 'M-14 -6 Q0 -16 14 -6 Q20 14 11 34 Q0 40 -11 34 Q-19 14 -14 -6 Z', shaded(flesh(skin), 0.14));
    seam(b, 'M-9 10 Q-2 16 8 9', clear(flesh(skin).deep, 0.4), 0.6);
    part(b, 'M-15 19 Q0 27 15 19 L13 27 Q0 34 -13 27 Z', trim, 0.7);
    return;
  }
  if (robe) {
    part(b, 'M-13 -5 Q0 -14 13 -5 L18 34 Q0 44 -17 34 Z', shaded(cloth, 0.25));
    seam(b, 'M-6 4 Q-9 20 -8 36 M6 6 Q9 20 8 34', clear(cloth.deep, 0.4), 0.7);
    return;
  }
  part(b, 'M-11 -2 L11 -2 L10 34 Q0 40 -10 34 Z', shaded(cloth, 0.25));
  const plate = shaded(armour, 0.2);
  part(b, 'M-14 14 Q0 22 15 14 L13 24 Q0 31 -12 24 Z', plate, 0.8);
  pauldrons[b.look.pauldron ?? 'curl'](b, plate);
  if (b.look.pauldron === 'fur') return;
  seam(b, 'M-16 7 Q0 16 17 7', line, 1.7);
  seam(b, 'M-16 7 Q0 16 17 7', trim.plain, 1.1);
}

/** Closed around what it holds. */
function drawFist({ g, look, pen }: Brush) {
  const { light, plain, dark } = flesh(look.skin);
  const edge = mix(look.skin, '#170a08', 0.86);
  inked(
    g,
    'M-8.6 30 Q-8 25 -2 25 L5 25.4 Q10 27 9.4 33 Q10 41 4 43 L-4 43 Q-10 41 -9 36 Z',
    shade(g, -6, 26, 7, 43, light, plain, dark),
    edge,
    pen * 0.8,
  );
  g.lineCap = 'round';
  stroke(
    g,
    'M-8 32.4 L1 32 M-8.4 36.2 L1.4 36 M-7 40 L1 39.8 M3 28 Q7 32 3.6 37',
    clear(edge, 0.7),
    pen * 0.34,
  );
}

export function drawForearm(b: Brush, near: boolean) {
  const { armour, cloth, skin, bare } = b.look;
  const robe = sleeved(b.look, near);
  const shaded = (t: Tone, share: number) => (near ? t : dimmed(t, share));
  const trim = shaded(trimOf(b.look), 0.2);
  if (robe && !bare) {
    const wide = b.look.woman ? 8 : 0;
    const cuff = `M${-20 - wide} 25.4 Q4 ${30.6 + wide * 0.6} ${22 + wide} 22.6`;
    fill(b.g, oval(1, 28, 21 + wide, 7), mix(cloth.deep, '#000000', 0.35));
    drawFist(b);
    part(
      b,
      `M-14 -5 Q0 -10 14 -5 Q19 10 ${24 + wide} 25 Q4 ${33 + wide * 0.6} ${-22 - wide} 28 Q-18 10 -14 -5 Z`,
      shaded(cloth, 0.25),
    );
    seam(b, 'M-6 0 Q-10 14 -12 27 M5 2 Q9 14 12 26', clear(cloth.deep, 0.4), 0.7);
    seam(b, cuff, line, 2.4);
    seam(b, cuff, trim.plain, 1.7);
    return;
  }
  drawFist(b);
  if (bare) part(b, 'M-10 -4 L10 -4 L10 14 L-10 14 Z', shaded(flesh(skin), 0.14), 0.9);
  const guard = shaded(bare ? leather : armour, 0.22);
  part(b, bare ? 'M-11 8 L11 8 L9 27 Q0 32 -9 27 Z' : 'M-10 -4 Q0 -9 10 -4 L9.6 27 Q0 32 -9.6 27 Z', guard);
  for (const d of bare ? ['M-10 12 L10 12', 'M-9 23 L9 23'] : ['M-9 3 Q0 6 9 3', 'M-9 23 Q0 27 9 23']) {
    seam(b, d, line, 1.4);
    seam(b, d, trim.plain, 0.9);
  }
  if (!bare) groove(b, 'M0 7 L0 21', guard, 0.6);
}

export function drawThigh(b: Brush, near: boolean) {
  // A woman's robe hides them, and is narrower than they are.
  if (b.look.woman && b.look.robe) return;
  part(b, 'M-12 -6 L12 -6 L11 32 Q0 38 -11 32 Z', dimmed(b.look.cloth, near ? 0.3 : 0.48));
}

const polished: Tone = { light: '#8a6a62', plain: '#47312f', dark: '#281a1a', deep: '#140c0c' };

export function drawShin(b: Brush, near: boolean) {
  const { look } = b;
  const rich = (look.rank ?? 3) > 2;
  const worn = look.robe ? dimmed(look.cloth, 0.45) : rich ? polished : leather;
  const boot = near ? worn : dimmed(worn, 0.25);
  if (look.robe) {
    // A shoe, of which a robe shows no more than the tip.
    const [top, heel] = look.woman
      ? ['M-9 26 L9 26 L10 29', 'C-12 38 -11 32 -9 26']
      : ['M-10 -4 L10 -4 L10 29', 'C-13 34 -11 20 -10 -4'];
    part(b, `${top} C16 31 21 33 22 37 C22 41 20 43 16 43 L-11 43 ${heel} Z`, boot);
    seam(b, 'M-10.4 40.6 L16 40.6 Q20 40 21 37', clear('#f7e8c8', 0.95), 0.9);
    return;
  }
  part(
    b,
    'M-10 -4 L10 -4 L10 24 C18 26 26 29 31 32 Q35 31 34 36 C32 42 29 43 25 43 L-11 43 C-13 34 -11 20 -10 -4 Z',
    boot,
  );
  seam(b, 'M-10.4 40.4 L25 40.4 Q30 40 32 35', clear('#f7e8c8', 0.95), 1);
  const trim = near ? trimOf(look) : dimmed(trimOf(look), 0.25);
  groove(b, 'M-9 27 Q2 33 12 26', boot, 0.7);
  // Clouds climb over the toes of the famous.
  if (rich)
    for (const [colour, width] of [
      [line, 1.3],
      [trim.plain, 0.8],
    ] as const)
      seam(b, 'M33 34 C28 28 20 28 19 33 C18.6 37 24 37.4 24 34 M14 29 Q18 30 19 33', colour, width);
  if (!look.bare)
    part(b, 'M-8 0 Q1 -4 10 0 L8.6 21 Q1 27 -7 21 Z', near ? look.armour : dimmed(look.armour, 0.25), 0.8);
  part(b, 'M-11.4 -5 Q0 -11 11.4 -5 L9.6 4 Q0 9 -9.6 4 Z', trim, 0.8);
}

/** Lies on the ground where the figure stands. The most famous stand in light. */
export function drawGround(g: Pen, r = 62, light?: Tone) {
  g.scale(1, 0.26);
  fill(g, disc(0, 0, r), glowing(g, 0, 0, r, 'rgba(20,10,4,.5)', 'rgba(20,10,4,.32)', 'rgba(20,10,4,0)'));
  if (!light) return;
  for (const [size, width, alpha] of [
    [0.93, 5, 0.3],
    [0.93, 1.6, 0.95],
    [0.74, 1.1, 0.7],
  ] as const)
    stroke(g, disc(0, 0, r * size), clear(light.light, alpha), width);
  for (let i = 0; i < 12; i++)
    at(
      g,
      0,
      0,
      1,
      () => fill(g, `M-3 ${r * 0.84} L0 ${r * 0.78} L3 ${r * 0.84} L0 ${r * 0.9} Z`, light.plain),
      i * 30,
    );
}
