/*
 * Draws weapons, helmets, armour and footwear as small pictures around 0, 0. Each picture is a
 * function that takes the pen and paints from back to front, so later shapes hide the joints of
 * earlier ones. Many weapons go through `arm`, which scales, centres and turns the drawing that
 * heroes hold, while others are built from shapes here or borrowed from the motifs. Worn pieces
 * pair a shape from `WORN` with a tone from `STUFF`, and the loop at the end adds them to `arms`
 * while the module loads. Keys join stage, place and kind, with place 1 for weapons: `equip413` is
 * stage 4, weapon, kind 3.
 */
import { across, both, down, line, mark, metal, part, shine, steel, tassel, wood } from '../draw/crafts';
import { type MotifName, motifs } from '../draw/motifs';
import { glint } from '../draw/ornaments';
import {
  at,
  blue,
  box,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  inked,
  inside,
  jade,
  orange,
  oval,
  type Pen,
  purple,
  scarlet,
  shade,
  type Tone,
} from '../draw/pen';
import { lookOf } from '../figures/looks';
import { type Weapon, weapons } from '../figures/weapons';
import type { Picture } from '.';

/**
 * A weapon as heroes hold it, with its head at the upper right. The shaft is cut off at `foot`, so that the head
 * stays large. `middle` is the distance of the weapon's middle from its shaft.
 */
export const arm =
  (weapon: Weapon, top: number, foot: number, cloth: Tone = scarlet, middle = 0, pen = 3): Picture =>
  (g) => {
    // The stretch from `top` to `foot` fills 112 units whatever its own length. From -98 to 26 is
    // 124, which gives a scale of about 0.9; from -182 to -8 is 174, which gives about 0.64.
    // `foot` must be the larger number, or the scale turns infinite or negative.
    const scale = 112 / (foot - top);
    at(
      g,
      0,
      0,
      scale,
      () => {
        // Brings the middle of the visible stretch to 0, 0, so that the turn by 42 swings the
        // weapon about its centre. With `top` -182 and `foot` -8 the shift is 95 downwards.
        g.translate(-middle, -(top + foot) / 2);
        // The spread builds a new look, so changing the cloth here leaves the hero's own look
        // untouched.
        const look = { ...lookOf('nanzhujue'), cloth };
        // The box ends exactly at `foot`, since `top - 20` plus the height gives `foot`, and that
        // edge cuts the shaft. Dividing the pen by the scale keeps outlines `pen` wide in the
        // finished picture: 3 / 0.64 is about 4.7 in weapon units.
        inside(g, box(-120, top - 20, 240, foot - top + 20), () =>
          weapons[weapon]({ g, pen: pen / scale, look }),
        );
        // Caps the cut end with a knob. It is drawn after the clipped part, because its centre
        // lies on the clip edge and half of it would be lost. The pattern matches parts of names,
        // so `longsword` and `ironrod` get no knob either. A `foot` of 90 or more, as in
        // `wholeArms`, counts as an uncut shaft.
        if (foot < 90 && !/sword|fan|slips|rod/.test(weapon))
          inked(g, disc(0, foot, 3.4 / scale), metal.plain, line, 2.4 / scale);
      },
      42,
    );
  };

/** The famed weapons, and the pieces that are forged. */
export const arms: Record<string, Picture> = {
  qinglongdao: arm('crescent', -182, -8, jade, 10),
  liangyinqiang: arm('dragonspear', -170, -40, scarlet),
  yushan(g) {
    // Drawn smaller, because its outer feathers reach far.
    g.scale(0.82, 0.82);
    // Nine feathers fan out from the shared point 0, 28, turned from -60 to 60 in steps of 15.
    // Each one overlaps the feather before it, and the disc that follows covers the place where
    // their roots meet.
    for (let i = -4; i <= 4; i++)
      at(
        g,
        0,
        28,
        1,
        () => {
          const d = 'M-3 -8 Q-13 -36 0 -66 Q13 -36 3 -8 Z';
          part(g, d, shade(g, 0, -64, 0, -8, '#fff0a8', '#ff9a3c', '#d5301f', '#7d1318'), 2.2);
          mark(g, 'M0 -50 L0 -10', '#7d1318', 1.4);
          inked(g, oval(0, -51, 3.6, 5.6), cyan.plain, gold.light, 1.6);
        },
        i * 15,
      );
    inked(g, disc(0, 24, 9), down(g, 14, 34, metal), line, 2.6);
    part(g, 'M-4 30 L4 30 L3 46 L-3 46 Z', down(g, 30, 46, wood));
  },
  xuanwudun(g) {
    const rim = 'M0 -44 L30 -34 L42 -4 L32 28 L0 45 L-32 28 L-42 -4 L-30 -34 Z';
    part(g, rim, down(g, -44, 44, steel));
    const shell = 'M0 -36 L25 -28 L34 -3 L26 23 L0 37 L-26 23 L-34 -3 L-25 -28 Z';
    part(g, shell, down(g, -36, 36, { ...jade, light: '#6fc49a' }), 2.4);
    // One path holds the middle hexagon and six spokes, each from a corner of the hexagon to the
    // edge of the shell. If the shell's outline changes, the outer ends of the spokes must move
    // with it.
    const plates =
      'M0 -18 L16 -9 L16 9 L0 18 L-16 9 L-16 -9 Z M0 -18 L0 -36 M16 -9 L29 -17 M16 9 L30 14 M0 18 L0 37 M-16 9 L-30 14 M-16 -9 L-29 -17';
    mark(g, plates, '#12382c', 3.4);
    // Repeats the hexagon of `plates` as a fill. Coming after the dark lines, it hides their inner
    // half and leaves a thin border around the gold.
    fill(g, 'M0 -18 L16 -9 L16 9 L0 18 L-16 9 L-16 -9 Z', down(g, -18, 18, gold));
    inked(g, disc(0, 0, 7), glowing(g, -2, -3, 9, '#fff', blue.light, blue.plain), line, 2);
    shine(g, 'M-28 -20 L-21 -25 L-6 -30 L-24 -4 Z', 0.3);
  },
  qingnangshu(g) {
    motifs.book(g, jade);
    part(g, 'M-10 -29 L14 -29 L14 14 L-10 14 Z', '#f7efd8', 1.8);
    at(g, 2, -8, 0.42, () => motifs.herb(g));
    mark(g, 'M-30 2 Q-4 10 24 2', scarlet.plain, 5);
    tassel(g, 19, 4, scarlet);
  },

  equip111: arm('sword', -98, 26, blue),
  equip112(g) {
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M-4.5 -52 L4.5 -52 L4.5 54 L-4.5 54 Z', across(g, -5, 5, { ...jade, light: '#d6f0a0' }));
        for (const y of [-34, -12, 10, 32]) mark(g, `M-6 ${y} L6 ${y}`, '#1f4d2a', 3);
        part(g, 'M4 -30 Q16 -44 24 -36 Q18 -24 4 -24 Z', '#7cc05a', 2.2);
      },
      38,
    );
  },
  equip113: arm('maul', -158, 10, blue),
  equip211: arm('spear', -150, -30, blue),
  equip212: (g) => motifs.fan(g, orange),
  equip213: arm('ironrod', -138, 26, blue),
  equip311: arm('sword', -98, 26, cyan),
  equip312: (g) => motifs.fan(g, jade),
  equip313: (g) => motifs.axe(g, blue),
  equip411: arm('skyhalberd', -182, -22, scarlet),
  equip412: arm('spellstaff', -170, 0, purple),
  equip413(g) {
    at(
      g,
      -4,
      5,
      0.94,
      () => {
        part(g, 'M-4 -20 L4 -20 L4 54 L-4 54 Z', across(g, -4, 5, wood));
        part(
          g,
          'M-30 -50 L30 -50 L34 -42 L34 -20 L30 -12 L-30 -12 L-34 -20 L-34 -42 Z',
          down(g, -50, -12, steel),
        );
        // Only the right-hand band is written out, from 16 to 23, and `both` supplies its mirror
        // image on the left.
        both(g, () => part(g, 'M16 -50 L23 -50 L23 -12 L16 -12 Z', down(g, -50, -12, scarlet), 2.4));
        inked(g, disc(0, -31, 9), down(g, -40, -22, metal), line, 2.4);
      },
      38,
    );
  },
  equip511: arm('longsword', -136, 34, scarlet),
  equip512(g) {
    motifs.fan(g, purple);
    inked(g, disc(0, -10, 12), '#fffdf4', line, 2.6);
    // The dark half of a yin and yang sign. The path runs down the right rim from -22 to 2, then
    // returns through the centre at -10, bulging left below it and right above it. These numbers
    // fit the disc of radius 12 around 0, -10 and must change together with it.
    fill(g, 'M0 -22 C16 -22 16 2 0 2 C-8 2 -8 -10 0 -10 C8 -10 8 -22 0 -22 Z', '#2a1d2e');
  },
  equip513: arm('greataxe', -150, 10, cyan, 18),
  // `arm` returns a picture, which is called at once. The glints come after it, outside its turned
  // and scaled frame, so their positions are plain picture coordinates.
  equip611(g) {
    arm('longsword', -136, 34, jade)(g);
    glint(g, 28, -30, 15);
    glint(g, -4, 4, 9);
  },
  equip612: arm('phoenixstaff', -170, 0, cyan),
  equip613: arm('fangclub', -150, 10, cyan),
};

/** Famed weapons in full length, for large places. */
export const wholeArms: Record<string, Picture> = {
  qinglongdao: arm('crescent', -182, 98, jade, 10, 1.6),
  liangyinqiang: arm('dragonspear', -170, 98, scarlet, 0, 1.6),
};

/** The material of the armour at each stage. It stands out from the frame in the colour of the grade. */
const STUFF: readonly Tone[] = [
  { light: '#ecd6a8', plain: '#b98d58', dark: '#78532e', deep: '#402a15' },
  { light: '#f2f6fa', plain: '#a9b5c0', dark: '#63707c', deep: '#2f3840' },
  { light: '#b9dcf2', plain: '#4e87b8', dark: '#28507a', deep: '#132a44' },
  { light: '#ffb3a0', plain: '#c93a34', dark: '#7f1a20', deep: '#470c12' },
  { light: '#b2f0da', plain: '#2f9a86', dark: '#145a52', deep: '#09322f' },
  { light: '#fff6c4', plain: '#efbd45', dark: '#a06a18', deep: '#57350a' },
];

/**
 * The side flaps come first so that the crown covers their upper ends, and the band and its jewel
 * go on last, over the crown's lower edge.
 */
const cap = (g: Pen, t: Tone) => {
  both(g, () => part(g, 'M18 14 Q40 18 36 42 L27 42 Q28 26 15 24 Z', down(g, 12, 42, t), 2.6));
  part(g, 'M-22 16 L-30 -22 Q-16 -42 0 -34 Q16 -42 30 -22 L22 16 Q0 24 -22 16 Z', down(g, -40, 20, t));
  mark(g, 'M-12 -32 L-9 8 M0 -34 L0 8 M12 -32 L9 8', t.dark, 2.2);
  // The band takes its shades one step down the tone: `plain` serves as light, `dark` as plain and
  // `deep` as dark. It therefore stands out from the crown in whichever material is passed in.
  part(
    g,
    'M-25 4 Q0 14 25 4 L23 18 Q0 27 -23 18 Z',
    down(g, 4, 24, { ...t, light: t.plain, plain: t.dark, dark: t.deep }),
    2.6,
  );
  inked(g, oval(0, 15, 7, 8), glowing(g, -2, 12, 9, '#fff', jade.light, jade.plain), metal.light, 2.4);
};

/**
 * Wings and plume are painted before the shell, which hides their roots. The beast's face follows
 * on top, with one eye and one fang written out and mirrored.
 */
const greatHelm = (g: Pen, t: Tone) => {
  both(g, () => {
    part(g, 'M20 -8 Q30 -34 44 -38 Q40 -28 45 -22 Q39 -16 42 -8 Q34 -4 24 4 Z', down(g, -38, 4, metal), 2.8);
    mark(g, 'M28 -8 L39 -26 M30 -3 L38 -12', metal.dark, 2);
  });
  part(g, 'M-4 -34 Q-14 -44 -4 -50 Q8 -54 16 -46 Q6 -44 5 -34 Z', down(g, -50, -34, scarlet), 2.6);
  part(
    g,
    'M-28 8 Q-30 -34 0 -36 Q30 -34 28 8 L34 40 L15 42 L13 12 L-13 12 L-15 42 L-34 40 Z',
    down(g, -36, 42, t),
  );
  for (const y of [20, 30]) both(g, () => mark(g, `M16 ${y} L30 ${y - 2}`, t.deep, 2.2));
  // The face of a beast over the brow.
  part(g, 'M-17 -18 Q0 -28 17 -18 L14 4 Q6 10 0 6 Q-6 10 -14 4 Z', down(g, -24, 8, metal), 2.6);
  both(g, () => {
    fill(g, 'M3 -10 L12 -14 L11 -7 L4 -6 Z', scarlet.dark);
    part(g, 'M4 4 L9 3 L7 11 Z', '#fffbe8', 1.6);
  });
  mark(g, 'M-3 -2 L3 -2', line, 2.2);
};

const robe = (g: Pen, t: Tone) => {
  part(
    g,
    'M-13 -38 L13 -38 L32 -28 L45 12 L28 20 L22 2 L27 42 L-27 42 L-22 2 L-28 20 L-45 12 L-32 -28 Z',
    down(g, -38, 42, t),
  );
  both(g, () => part(g, 'M45 12 L28 20 L26 12 L42 4 Z', '#fdf3dc', 2));
  // The collar is stroked twice along the same path. The pale line is 5 wide on a dark one of 9,
  // which leaves an outline of 2 on each side.
  mark(g, 'M-13 -36 L6 4 M13 -36 L-4 -4', line, 9);
  mark(g, 'M-13 -36 L6 4 M13 -36 L-4 -4', '#fdf3dc', 5);
  // The belt runs from 2 to 12 and hides the lower ends of the crossed collar, which stop at 4. It
  // has to follow the collar for that reason.
  part(g, 'M-23 2 L23 2 L24 12 L-24 12 Z', down(g, 2, 12, metal), 2.4);
  part(g, 'M-4 12 L4 12 L6 34 L-6 34 Z', '#fdf3dc', 2);
  mark(g, 'M-15 16 L-17 40 M15 16 L17 40', t.dark, 2.4);
};

const plate = (g: Pen, t: Tone) => {
  part(g, 'M-24 -26 L24 -26 L28 40 L-28 40 Z', down(g, -26, 40, t));
  // Each band is a curve whose control point lies 7 lower than its ends, so it sags by half of
  // that, 3.5, in the middle.
  for (const y of [10, 20, 30]) mark(g, `M-26 ${y} Q0 ${y + 7} 26 ${y}`, t.deep, 2.6);
  both(g, () => {
    part(g, 'M14 -34 Q44 -42 44 -8 Q34 0 24 -2 Q24 -18 14 -22 Z', down(g, -38, 0, t));
    mark(g, 'M22 -28 Q37 -28 37 -8', metal.light, 2.6);
  });
  part(g, 'M-14 -34 Q0 -24 14 -34 L16 -26 Q0 -16 -16 -26 Z', down(g, -34, -20, metal), 2.4);
  part(g, 'M-15 -12 L15 -12 L11 6 L0 12 L-11 6 Z', down(g, -12, 12, metal), 2.6);
  both(g, () => fill(g, disc(5.5, -4, 2.8), line));
  mark(g, 'M-5 5 L5 5', line, 2.4);
};

/**
 * Draws the same shoe twice, the farther one first, so that the nearer one at -8, 12 overlaps it.
 */
const shoes = (g: Pen, t: Tone) => {
  for (const [x, y] of [
    [6, -12],
    [-8, 12],
  ] as const)
    at(g, x, y, 1, () => {
      part(g, 'M-30 -10 L-8 -12 Q0 2 18 2 Q34 0 32 -14 Q44 -2 36 16 L-30 18 Z', down(g, -12, 18, t));
      part(g, 'M-32 14 L38 12 L36 21 L-32 22 Z', '#fdf3dc', 2.4);
      mark(g, 'M-26 2 Q-16 -6 -12 4 Q-10 10 -18 10', t.light, 2.4);
    });
};

/**
 * Within each leg the knee guard covers the top of the shin piece and the sole covers its bottom
 * edge, so the shin must be painted first.
 */
const greaves = (g: Pen, t: Tone) => {
  for (const x of [15, -13])
    at(g, x, 0, 1, () => {
      part(g, 'M-13 -30 L12 -30 L11 14 Q28 17 28 31 L-15 31 Z', down(g, -30, 32, t));
      part(g, 'M-15 -40 Q0 -48 13 -40 L13 -26 L-15 -26 Z', down(g, -44, -26, metal), 2.6);
      for (const y of [-14, -2, 10]) mark(g, `M-12 ${y} L10 ${y}`, t.deep, 2.8);
      part(g, 'M-17 28 L30 28 L30 36 L-17 36 Z', down(g, 28, 36, steel), 2.4);
    });
};

/**
 * Adapts a motif to the shape that `WORN` needs. The cast switches off the check of the motif's
 * own parameters, so the name has to be one whose drawing takes a tone as its second argument.
 */
const usual = (name: MotifName) => (g: Pen, t: Tone) => (motifs[name] as (g: Pen, t: Tone) => void)(g, t);

/** The pieces for each place on the hero, for wanderers, scholars and giants. */
const WORN: Record<string, ((g: Pen, t: Tone) => void)[]> = {
  2: [usual('helmet'), cap, greatHelm],
  3: [usual('armour'), robe, plate],
  4: [usual('boots'), shoes, greaves],
};

// Six tones, three places and three kinds give 54 pictures. Both indexes start at 0 and the keys
// at 1: stage 4, place 3 and kind 1 become `equip532`, the robe in the fifth tone. The keys stay
// unambiguous as long as each number has one digit.
for (const [stage, stuff] of STUFF.entries())
  for (const [place, kinds] of Object.entries(WORN))
    for (const [kind, draw] of kinds.entries())
      arms[`equip${stage + 1}${place}${kind + 1}`] = (g) => {
        draw(g, stuff);
        // The best pieces gleam.
        if (stage > 3) glint(g, 24, -26, 12 + stage);
      };
