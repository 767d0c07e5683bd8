/*
 * Paints a person piece by piece on a canvas, from the hair behind the head to the shadow under
 * the feet. Clothes, skin, build and rank come from the `look` of the brush, and the choice
 * between bare skin, robe and armour decides which shapes a piece gets. Trunk, belt and skirt work
 * out their widths from the same measures, so they fit each other for any build. Later strokes
 * cover earlier ones, so the order of the calls is part of the picture. Several functions move or
 * scale the context and leave it that way, so the caller has to restore it before drawing
 * something else.
 */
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

/** Draws everything behind the head: hair, and the back of the headgear. */
export function drawBackHair(b: Brush) {
  const { gear, woman } = b.look;
  const worn = gearOf(gear);
  // A woman has the long hair whatever she wears on her head. For others it depends on the
  // headgear.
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
  // Comes after the hair, so that the back of the headgear lies over it.
  worn.back?.(b);
}

/** Half the width of the shoulders, and how far the belly sticks out. */
const girth = ({ woman, build }: Look) => ({
  w: (woman ? 27 : 34) * (build?.wide ?? 1),
  belly: 17 * (build?.belly ?? 0),
});

/** How much slimmer the waist is than the shoulders. */
const waistOf = ({ woman, build }: Look) => (woman ? 6 : build?.belly ? 0 : 2.6);

export function drawBody(b: Brush) {
  const { g, look, pen } = b;
  const { armour, cloth, robe, skin } = look;
  const { w, belly } = girth(look);
  // The neck is painted before the trunk, and its lower end disappears under the clothes.
  const neck = look.woman
    ? 'M-6 -20 L9 -20 Q9 -4 17 6 L-14 6 Q-6 -4 -6 -20 Z'
    : 'M-9 -17 L12 -17 L14 8 L-12 8 Z';
  part(b, neck, flesh(skin), 0.8);
  // The stump covers the neck drawn just before. Otherwise the same place gets the shadow of the
  // chin.
  if (look.strange === 'headless') {
    // The stump of the neck.
    part(b, 'M-15 -12 Q1 -4 18 -12 L21 4 Q2 16 -18 4 Z', black, 0.9);
    inked(g, oval(1.5, -12, 15, 5), '#7a1c16', line, pen * 0.8);
  } else
    fill(
      g,
      look.woman ? 'M-6 -20 L9 -20 L9 -9 Q3 -4 -6 -10 Z' : 'M-9 -17 L12 -17 L13 -4 Q3 4 -11 -3 Z',
      clear(mix(skin, '#6a1c12', 0.6), 0.6),
    );
  // The waist takes away from the width further down, and the belly adds to it. For a man of usual
  // build w is 34 and the waist 2.6, so the trunk ends at 34 - 6 - 2.6 = 25.4 on either side. A
  // man with a belly has no waist at all.
  const waist = waistOf(look);
  const far = w * FAR;
  // The right flank, from shoulder to hip, for both the dressed and the naked trunk. The naked one
  // replaces the first control point with a pattern that expects `C`, a number, a space and a
  // number. Keep that beginning if the curve changes, or the replacement will not match.
  const side = `C${far + 2 + belly * 0.6} 24 ${far - 3 - waist * 1.6 + belly * 1.3} 52 ${w - 6 - waist + belly * 0.7} 78`;
  const dressed = `M${-w} 2 Q-10 -6 4 4 Q14 -6 ${far} 2 ${side} Q0 ${88 + belly * 0.4} ${-w + 6 + waist - belly * 0.7} 78 C${-w + 4 + waist * 1.6 - belly * 1.3} 52 ${-w - belly * 0.6} 24 ${-w} 2 Z`;
  // The naked upper body. Its shoulders are round, and the muscles of the back show beside the ribs.
  const naked = `M${5 - w} 0 Q-14 -3 -9 -9 L12 -9 Q16 -3 ${far - 5} 0 Q${far + 4} 6 ${far + 1 + belly * 0.4} 22 ${side.replace(/^C\S+ \S+/, `C${far + belly * 0.7} 36`)} Q0 ${88 + belly * 0.4} ${-w + 6 + waist - belly * 0.7} 78 C${-w + 4 - belly * 1.3} 56 ${-w - belly * 0.7} 36 ${-w - 1 - belly * 0.4} 22 Q${-w - 4} 6 ${5 - w} 0 Z`;
  const trunk = look.bare ? naked : dressed;
  const trim = trimOf(look);
  // Moves details to the visible middle of the turned body, 3 units to the right.
  const middle = (draw: () => void) => at(g, TURN, 0, 1, draw);
  if (look.bare) {
    const tone = flesh(skin);
    part(b, trunk, tone);
    const dark = clear(mix(skin, '#6a1c12', 0.6), 0.6);
    // The shadow under the chest runs across the full width, and the clipping trims it to the
    // trunk.
    inside(g, trunk, () => {
      fill(
        g,
        `M${-w} 24 Q${-w / 2} 44 0 33 Q${w / 2} 44 ${w} 24 L${w} 30 Q${w / 2} 50 0 38 Q${-w / 2} 50 ${-w} 30 Z`,
        clear(tone.dark, 0.7),
      );
    });
    middle(() => {
      seam(b, `M2 14 Q5 40 2 64 M${-w + 6} 26 Q${-w / 2} 42 0 32 Q${w / 2} 42 ${w - 12} 26`, dark, 0.8);
      // A belly gets a navel and a fold; a flat stomach gets two lines of muscle instead.
      if (belly) {
        fill(g, disc(4, 62, 2.6), dark);
        seam(b, `M${-w + 8} 56 Q2 72 ${w - 12} 56`, dark, 0.6);
      } else seam(b, 'M-14 46 Q3 50 17 46 M-13 55 Q3 59 16 55', dark, 0.6);
      for (const x of [-w * 0.52, w * 0.52]) fill(g, disc(x, 28, 1.7), dark);
    });
  } else if (robe) {
    part(b, trunk, cloth);
    // Clipped, because the folds are placed by the shoulders and could cross the narrower waist.
    inside(g, trunk, () =>
      seam(b, `M${-w + 6} 20 Q-20 48 -16 74 M${w - 6} 20 Q22 48 20 74`, clear(cloth.deep, 0.45), 1),
    );
    // The collar. Its left side lies over the right one.
    g.save();
    // The collar has fixed coordinates, so narrow shoulders need it squeezed: for a woman of usual
    // build by 27 / 33, about 0.82. It is not stretched for shoulders wider than 33.
    g.scale(Math.min(1, w / 33), 1);
    inked(g, 'M-12 -4 L6 30 L20 -4 L13 -5 L6 16 L-4 -5 Z', '#fffaf0', mix(cloth.deep, line, 0.4), pen * 0.5);
    part(b, 'M24 -3 L16 -5 L4 30 L10 37 Z', trim, 0.6);
    part(b, 'M-22 -2 L-13 -4 Q8 22 12 44 L13 70 L4 70 Q4 34 -22 -2 Z', trim, 0.6);
    seam(b, 'M-17 -2 Q6 26 8 48 L8.6 68', clear(cloth.dark, 0.8), 0.5);
    g.restore();
  } else {
    part(b, trunk, armour);
    // The harness is clipped to the trunk. The drape follows and may cover half of it, and the
    // cloth at the neck goes over both.
    inside(g, trunk, () => middle(() => harnesses[look.harness ?? 'named'](b, w)));
    if (look.draped) drawDrape(b, w);
    part(b, 'M-14 -7 Q2 8 18 -7 L21 3 Q2 19 -18 3 Z', cloth, 0.8);
  }
  // The chest ornament is the last step, on top of whichever clothes were chosen.
  if (look.chest) chests[look.chest](b, w);
}

/**
 * Every figure is turned a little, so the far half of its trunk is narrower, and its middle is not that of the
 * picture.
 */
const FAR = 0.92;
/**
 * In the units of the figure, to the right.
 */
const TURN = 3;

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
  // Three strokes on one path, each narrower than the last: at the default width 2.7, 1.7 and
  // 0.51. They give a dark border, the colour of the trim and a bright thread in the middle.
  const trim = trimOf(b.look);
  seam(b, d, line, width + 1);
  seam(b, d, trim.plain, width);
  seam(b, d, clear(trim.light, 0.9), width * 0.3);
}

function drawBelt(b: Brush) {
  const { g, look, pen } = b;
  const { cloth, robe } = look;
  const { w, belly } = girth(look);
  const trim = trimOf(look);
  // Half the width of the belt, derived from the same measures as the trunk. For a man of usual
  // build it is 26.4 over a robe and 27.7 over armour, where only half of the waist is taken off.
  const hip = w - 5 - waistOf(look) * (robe ? 1 : 0.5) + belly * 0.9;
  part(
    b,
    `M${-hip} 60 Q0 ${70 + belly * 0.5} ${hip} 60 L${hip} 76 Q0 ${87 + belly * 0.5} ${-hip} 76 Z`,
    robe ? (look.sash ?? trim) : cloth,
    0.85,
  );
  // Height of the buckle. It sinks with the belly, by a quarter of its size.
  const low = 72 + belly * 0.25;
  seam(b, `M${-hip + 1} 64 Q0 ${74 + belly * 0.5} ${hip - 1} 64`, clear('#ffffff', 0.4), 0.5);
  // Not undone here, so it holds for everything that follows. The buckle belongs to the turned
  // middle of the body, the band before it does not.
  g.translate(TURN, 0);
  // A robe has a plate with a jade. Otherwise a missing rank counts as 3, so the beast's face is
  // the normal case, and the plain oval is left for low ranks and bare bodies.
  if (robe) {
    part(b, `M-4 ${low - 6} L10 ${low - 5} L11 ${low + 8} L-5 ${low + 8} Z`, trim, 0.7);
    gem(b, 3, low + 1, 4, jade);
  } else if ((look.rank ?? 3) > 2 && !look.bare) beastFace(b, 3, low, 0.72, trim);
  else inked(g, oval(3, low, 8, 8.4), lit(g, -4, low - 9, 10, low + 9, trim), line, pen * 0.75);
}

/** The belt, and what hangs from it over the legs. `long` is a factor on the usual length. */
export function drawSkirt(b: Brush, long: number) {
  const { w, belly } = girth(b.look);
  b.g.save();
  // The hem is drawn for the usual shoulders and stretched to the real ones. A man with `belly` 1
  // has 34 + 17 * 0.8 = 47.6 units, so the factor is 1.4.
  b.g.scale((w + belly * 0.8) / (b.look.woman ? 27 : 34), long);
  drawHem(b);
  // Undoes the scale and also the shift that `drawHem` makes on its way.
  b.g.restore();
  // The belt has to stay outside that scale, because it already takes build and belly into
  // account. It is drawn in the coordinates of the trunk, where its sides end at 76; moving it up
  // by 76 puts them at the top of the skirt.
  at(b.g, 0, -76, 1, () => drawBelt(b));
}

function drawHem(b: Brush) {
  const { g, look, pen } = b;
  const { cloth, robe, woman } = look;
  const trim = trimOf(look);
  if (robe) {
    // The cloth lies on the hip above the standing leg and on the other knee. Below that it falls straight.
    const [top, hips] = woman ? [17, 28] : [28, 38];
    // Only the upper part depends on the hips. The hem has fixed points, which the folds, the
    // border and the places in `WOVEN` rely on.
    const skirt = `M${-top} -8 Q0 0 ${top} -8 C${top + 6} 8 ${hips + 6} 22 ${hips + 5} 36 C${hips + 4} 50 45 62 50 76 Q40 84 28 79 Q16 86 4 80 Q-10 88 -24 80 Q-36 85 -49 77 C-44 56 ${3 - hips} 38 ${-hips - 1} 18 Q${-top - 8} 2 ${-top} -8 Z`;
    part(b, skirt, cloth);
    inside(g, skirt, () => {
      for (const d of [
        `M${-top} 4 C${-hips + 2} 30 -34 56 -38 80 L-28 82 C-26 56 -24 34 ${-top} 4 Z`,
        'M-12 4 Q-14 42 -17 82 L-9 83 Q-9 42 -12 4 Z',
        `M${hips} 34 C${hips - 6} 46 32 62 38 80 L29 80 C25 64 ${hips - 14} 46 ${hips} 34 Z`,
        `M${top - 2} 0 C${top + 2} 12 ${hips - 4} 20 ${hips} 30 C${hips - 8} 24 ${top - 4} 12 ${top - 2} 0 Z`,
      ])
        fill(g, d, clear(cloth.deep, 0.3));
    });
    // The pale front panel covers the folds behind it, and the border is therefore left open
    // between -5 and 19.
    inked(
      g,
      'M-3 -2 L13 -2 C17 22 13 50 19 78 Q8 83 -5 79 C-5 50 1 24 -3 -2 Z',
      shade(g, 0, 0, 0, 80, '#fffdf6', '#f3e3c4'),
      mix(cloth.deep, line, 0.4),
      pen * 0.55,
    );
    hemmed(b, 'M-48 72 Q-36 79 -24 74 Q-14 79 -5 76 M19 75 Q23 78 28 73 Q40 78 49 71', 1.6);
    // A robe without a pattern stays plain. The motifs are clipped, since those near the sides
    // could reach over the edge.
    for (const [x, y, size] of WOVEN)
      if (look.pattern)
        inside(g, skirt, () => at(g, x, y, size, () => patterns[look.pattern ?? 'clouds'](b)));
    // A jade pendant on a cord.
    g.translate(TURN, 0);
    cord(b, 'M3 0 Q8 10 5 18', look.sash?.plain ?? scarlet.plain, 0.7);
    inked(g, disc(5, 23, 5.4), jade.light, jade.deep, pen * 0.5);
    fill(g, disc(5, 23, 1.8), jade.dark);
    part(b, 'M3 29 L7 29 L9 46 L1 46 Z', look.sash ?? scarlet, 0.5);
    return;
  }
  // Men in armour have a darker skirt, which sets it off from the bright cloth panel in front.
  part(
    b,
    'M-27 -6 Q0 2 27 -6 Q35 20 38 46 Q28 53 18 50 Q8 55 0 49 Q-10 55 -20 50 Q-30 53 -38 46 Q-35 20 -27 -6 Z',
    woman ? cloth : dimmed(cloth, 0.18),
  );
  seam(b, 'M-14 6 Q-18 30 -20 48 M16 6 Q19 30 18 48', clear(cloth.deep, 0.5), 0.8);
  // Plates hang over the skirt but behind the front panel, so they have to come between the two.
  if (!look.bare) drawTassets(b);
  g.translate(TURN, 0);
  part(b, 'M-8 -4 L12 -4 L11 42 L2 51 L-7 42 Z', cloth, 0.8);
  seam(b, 'M-4.6 1 L-3.6 39 L2 45 L7.6 39 L8.6 1', trim.plain, 0.7);
  fill(g, 'M2 8 L6 15 L2 22 L-2 15 Z M2 25 L5 31 L2 37 L-1 31 Z', trim.light);
  // The drape takes precedence over the sash, whatever the rank.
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

/** The places of a robe's pattern: x, y and size. */
const WOVEN = [
  [-32, 57, 0.9],
  [-22, 28, 0.7],
  [31, 56, 0.9],
  [25, 28, 0.7],
] as const;

/**
 * The outline colour `deep` stays as it is, so contours are equally strong on both sides of the
 * body.
 */
const dimmed = (t: Tone, share: number): Tone => ({
  light: mix(t.light, '#000000', share),
  plain: mix(t.plain, '#000000', share),
  dark: mix(t.dark, '#000000', share),
  deep: t.deep,
});

/**
 * Derives a full set of tones from one skin colour. The outline is the same for every skin.
 */
const flesh = (skin: string): Tone => ({
  light: mix(skin, '#ffffff', 0.25),
  plain: skin,
  dark: mix(skin, '#a53f2c', 0.4),
  deep: '#5a1f14',
});

/**
 * A drape covers just the near arm, so the far one still shows its armour.
 */
const sleeved = ({ robe, draped }: Look, near: boolean) => robe || (draped && near);

/** Thickness and length of a limb, as factors on those of the small figures. */
export type Size = readonly [thick: number, long: number];

/** A bare arm is more muscular than a dressed one. */
export function drawUpperArm(b: Brush, near: boolean, size: Size) {
  // The scale stays on the context when the function returns.
  b.g.scale(...size);
  const { armour, cloth, bare, skin } = b.look;
  const robe = sleeved(b.look, near);
  // The far arm is darkened and the near one keeps its colours, which puts it visibly in front.
  const shaded = (t: Tone, share: number) => (near ? t : dimmed(t, share));
  const trim = shaded(trimOf(b.look), 0.2);
  if (bare) {
    part(b, 'M-14 -6 Q0 -16 14 -6 Q20 14 11 34 Q0 40 -11 34 Q-19 14 -14 -6 Z', shaded(flesh(skin), 0.14));
    seam(b, 'M-9 10 Q-2 16 8 9', clear(flesh(skin).deep, 0.4), 0.6);
    part(b, 'M-15 19 Q0 27 15 19 L13 27 Q0 34 -13 27 Z', trim, 0.7);
    return;
  }
  if (robe) {
    part(
      b,
      'M-13 -5 Q0 -14 13 -5 C17 8 18 26 14 35 Q0 44 -14 35 C-18 26 -17 8 -13 -5 Z',
      shaded(cloth, 0.25),
    );
    seam(b, 'M-6 4 Q-9 20 -8 36 M6 6 Q9 20 8 34', clear(cloth.deep, 0.4), 0.7);
    return;
  }
  part(b, 'M-11 -2 L11 -2 L10 34 Q0 40 -10 34 Z', shaded(cloth, 0.25));
  const plate = shaded(armour, 0.2);
  part(b, 'M-14 14 Q0 22 15 14 L13 24 Q0 31 -12 24 Z', plate, 0.8);
  pauldrons[b.look.pauldron ?? 'curl'](b, plate);
  // Fur has no metal rim, so the trim is left out.
  if (b.look.pauldron === 'fur') return;
  seam(b, 'M-16 7 Q0 16 17 7', line, 1.7);
  seam(b, 'M-16 7 Q0 16 17 7', trim.plain, 1.1);
}

/** A fist around whatever it holds. */
function drawFist({ g, look, pen }: Brush) {
  const { light, plain, dark } = flesh(look.skin);
  // Fists have an outline made from the skin colour instead of the common line colour.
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

function drawSleeve(b: Brush, t: Tone, trim: Tone, turned: number, fist: () => void) {
  const { woman, skin } = b.look;
  const angle = (turned * Math.PI) / 180;
  // Straight down, as seen from the turned arm. At 0 degrees this is (0, 1), at 30 degrees (0.5,
  // 0.87).
  const [dx, dy] = [Math.sin(angle), Math.cos(angle)];
  const side = dx < 0 ? -1 : 1;
  // How far the cuff hangs. A vertical arm gives 0; the full length is reached at about 50
  // degrees, where 1.3 times the sine passes 1.
  const fall = (woman ? 54 : 32) * Math.min(1, Math.abs(dx) * 1.3);
  // Takes a point of the sleeve and lets it sink by a share of the fall. At 30 degrees a man's
  // fall is 32 * 0.65 = 20.8, so `low` moves from (20, 25) to (30.4, 43.01). At -30 degrees `side`
  // mirrors it to (-30.4, 43.01).
  const place = (x: number, y: number, share = 0) =>
    `${(side * x + dx * fall * share).toFixed(2)} ${(y + dy * fall * share).toFixed(2)}`;
  const [top, low] = [place(-17, 26), place(20, 25, 1)];
  // The dark inside of the sleeve is the lowest layer. Wrist and fist come next, and the outer
  // cloth then covers their upper part, so the hand appears to come out of the opening.
  fill(b.g, `M${top} Q${place(8, 42, 0.5)} ${low} Z`, mix(t.deep, '#000000', 0.35));
  part(b, 'M-7 0 L7 0 L7 29 L-7 29 Z', flesh(skin), 0.7);
  fist();
  // The same curve closes the sleeve below, so the trim lies exactly on its edge.
  const cuff = `${top} Q${place(4, 31, 0.42)} ${low}`;
  part(
    b,
    `M${place(-13, -4)} Q0 -12 ${place(13, -4)} Q${place(16, 8, 0.5)} ${low} Q${place(4, 31, 0.42)} ${top} Q${place(-16, 10)} ${place(-13, -4)} Z`,
    t,
  );
  seam(
    b,
    `M${place(4, 2)} Q${place(8, 12, 0.3)} ${place(12, 24, 0.66)} M${place(-4, 2)} Q${place(-4, 14)} ${place(-2, 25, 0.2)}`,
    clear(t.deep, 0.4),
    0.7,
  );
  seam(b, `M${cuff}`, line, 2.4);
  seam(b, `M${cuff}`, trim.plain, 1.7);
}

/** `turned` is the angle between the forearm and vertical. A wide sleeve hangs down from it. */
export function drawForearm(b: Brush, near: boolean, [thick, long]: Size, turned: number) {
  const { g } = b;
  const fist = () => at(g, 0, 34 * (long - 1), 1, () => drawFist(b));
  const sleeve = () => g.scale(thick, long);
  const { armour, cloth, skin, bare } = b.look;
  const robe = sleeved(b.look, near);
  const shaded = (t: Tone, share: number) => (near ? t : dimmed(t, share));
  const trim = shaded(trimOf(b.look), 0.2);
  if (robe && !bare) {
    sleeve();
    drawSleeve(b, shaded(cloth, 0.25), trim, turned, fist);
    return;
  }
  // Here the fist comes before the scale, so it keeps its size on thick or long arms and only
  // moves down. With `long` at 1.2 it moves by 6.8, which puts its middle at 40.8 = 34 * 1.2. The
  // guard is drawn later and overlaps the wrist.
  fist();
  sleeve();
  if (bare) part(b, 'M-10 -4 L10 -4 L10 14 L-10 14 Z', shaded(flesh(skin), 0.14), 0.9);
  // A bare arm wears a shorter leather guard that starts at 8, so skin shows above it.
  const guard = shaded(bare ? leather : armour, 0.22);
  part(b, bare ? 'M-11 8 L11 8 L9 27 Q0 32 -9 27 Z' : 'M-10 -4 Q0 -9 10 -4 L9.6 27 Q0 32 -9.6 27 Z', guard);
  for (const d of bare ? ['M-10 12 L10 12', 'M-9 23 L9 23'] : ['M-9 3 Q0 6 9 3', 'M-9 23 Q0 27 9 23']) {
    seam(b, d, line, 1.4);
    seam(b, d, trim.plain, 0.9);
  }
  if (!bare) groove(b, 'M0 7 L0 21', guard, 0.6);
}

export function drawThigh(b: Brush, near: boolean, long: number, thick: number) {
  // A robe hides the thighs, and is narrower than they are.
  if (b.look.robe) return;
  // Only the width is scaled. The length is already part of the path: with `long` at 60 the sides
  // end at 56 and the curve of the knee is pulled towards 64.
  b.g.scale(thick, 1);
  const knee = long - 4;
  const t = dimmed(b.look.cloth, near ? 0.3 : 0.48);
  part(
    b,
    `M-13 -7 L13 -7 C15 ${long * 0.4} 12 ${knee - 8} 10.4 ${knee} Q0 ${long + 4} -10.4 ${knee} C-12 ${knee - 8} -15 ${long * 0.4} -13 -7 Z`,
    t,
  );
  seam(
    b,
    `M-5 ${long * 0.5} Q-1 ${long * 0.7} -6 ${knee - 2} M6 ${long * 0.6} Q3 ${long * 0.8} 6 ${knee - 1}`,
    clear(t.deep, 0.6),
    0.7,
  );
}

const polished: Tone = { light: '#8a6a62', plain: '#47312f', dark: '#281a1a', deep: '#140c0c' };

/** Draws the leg from the knee to the sole. The foot stays flat on the ground, however the leg is turned. */
export function drawShin(b: Brush, near: boolean, ankle: number, turned: number, thick: number) {
  const { g, look } = b;
  g.scale(thick, 1);
  const rich = (look.rank ?? 3) > 2;
  // A missing rank counts as 3 and gets polished boots; lower ranks wear leather.
  const worn = look.robe ? dimmed(look.cloth, 0.45) : rich ? polished : leather;
  const boot = near ? worn : dimmed(worn, 0.25);
  // Cosine and sine of the opposite angle, which cancels the turn of the leg.
  const [cos, sin] = [Math.cos((turned * Math.PI) / 180), -Math.sin((turned * Math.PI) / 180)];
  /** A point of the foot, measured from the ankle. */
  const f = (x: number, y: number) =>
    `${(x * cos - y * sin).toFixed(2)} ${(ankle + x * sin + y * cos).toFixed(2)}`;
  // Does the same as `f`, but for whole drawings. Both must use the same angle and ankle, or the
  // sole and the ornaments would slip off the boot.
  const onFoot = (draw: () => void) => at(g, 0, ankle, 1, draw, -turned);
  if (look.robe) {
    // The shoe. Only its tip shows below a robe.
    onFoot(() => {
      part(b, 'M-9 -4 L9 -4 L10 -1 C16 1 21 3 22 7 C22 11 20 13 16 13 L-11 13 C-12 8 -11 2 -9 -4 Z', boot);
      seam(b, 'M-10.4 10.6 L16 10.6 Q20 10 21 7', clear('#f7e8c8', 0.95), 0.9);
    });
    return;
  }
  // One outline for leg and foot. The points of the leg turn with it, those made by `f` do not. At
  // 30 degrees the toe point (25, 13) becomes (28.15, ankle - 1.24), which the turned leg carries
  // back to a level sole.
  part(
    b,
    `M-10 -4 L10 -4 C11 ${ankle * 0.4} 8.4 ${ankle * 0.7} 9 ${ankle - 6} C${f(18, -4)} ${f(26, -1)} ${f(31, 2)} Q${f(35, 1)} ${f(34, 6)} C${f(32, 12)} ${f(29, 13)} ${f(25, 13)} L${f(-11, 13)} C${f(-13, 4)} -8 ${ankle * 0.72} -11 ${ankle * 0.4} Q-12 ${ankle * 0.2} -10 -4 Z`,
    boot,
  );
  const trim = near ? trimOf(look) : dimmed(trimOf(look), 0.25);
  onFoot(() => {
    seam(b, 'M-10.4 10.4 L25 10.4 Q30 10.4 32 5', clear('#f7e8c8', 0.95), 1);
    groove(b, 'M-9 -3 Q2 3 12 -4', boot, 0.7);
    // Clouds on the boots of famous heroes.
    if (rich)
      for (const [colour, width] of [
        [line, 1.3],
        [trim.plain, 0.8],
      ] as const)
        seam(b, 'M33 4 C28 -2 20 -2 19 3 C18.6 7 24 7.4 24 4 M14 -1 Q18 0 19 3', colour, width);
  });
  // The greave ends 9 units above the ankle, which leaves the boot free to bend there.
  const low = ankle - 9;
  if (!look.bare)
    part(
      b,
      `M-9 0 Q1 -4 10 0 C10.4 ${low * 0.5} 8 ${low * 0.7} 8 ${low} Q1 ${low + 6} -7 ${low} C-7 ${low * 0.7} -10 ${low * 0.5} -9 0 Z`,
      near ? look.armour : dimmed(look.armour, 0.25),
      0.8,
    );
  // The knee guard is last and hides the upper edge of the greave. Bare fighters wear it too,
  // although they have no greaves.
  part(b, 'M-11.4 -5 Q0 -11 11.4 -5 L9.6 4 Q0 9 -9.6 4 Z', trim, 0.8);
}

/** The shadow on the ground below a figure. */
export function drawGround(g: Pen, r = 62) {
  // Flattens the circle into an ellipse: a radius of 62 leaves about 16 units above and below the
  // centre. The gradient is flattened along with it.
  g.scale(1, 0.26);
  fill(g, disc(0, 0, r), glowing(g, 0, 0, r, 'rgba(20,10,4,.5)', 'rgba(20,10,4,.32)', 'rgba(20,10,4,0)'));
}
