/*
 * Draws the herbs, fish and wood that guild members donate, four pictures of each sort. Fish and
 * logs come from builders that take a tone and an optional `draw` callback for what sets one
 * apart, such as spots, scales or a ribbon. Herbs are painted singly but share `foliage` for their
 * leaves. The fourth of each sort starts with a soft golden glow, which has to come first because
 * it would otherwise veil the object.
 */
import { across, down, leaf, line, mark, metal, part, shine, wood } from '../draw/crafts';
import { glint } from '../draw/ornaments';
import {
  at,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inked,
  oval,
  type Pen,
  scarlet,
  shade,
  type Tone,
} from '../draw/pen';
import type { Picture } from '.';

/** Donations to the halls of a guild: herbs, fish and wood. Each is rarer than the one before. */

const root: Tone = { light: '#fff0c4', plain: '#dcb273', dark: '#9a6b36', deep: '#5a3a18' };

/**
 * The leaf grows upwards from its stalk at 0, 0, so `x` and `y` place the stalk and `turn` swings
 * the leaf around it.
 */
const foliage = (g: Pen, x: number, y: number, size: number, turn: number) =>
  at(
    g,
    x,
    y,
    size,
    () => {
      part(g, 'M0 0 Q-13 -14 0 -32 Q13 -14 0 0 Z', across(g, -10, 10, leaf), 2.8);
      mark(g, 'M0 -4 L0 -24', leaf.dark, 1.6);
    },
    turn,
  );

/**
 * Paints a fish that faces left. `body` is its outline, and it should reach about 25 to 30 on the
 * right to cover the root of the tail. `draw` works in the same tilted frame as the fish.
 */
const fish =
  (body: string, tone: Tone, draw: Picture = () => {}): Picture =>
  (g) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M25 0 Q34 -24 46 -22 Q38 0 46 22 Q34 24 25 0 Z', across(g, 24, 46, tone));
        part(g, 'M-14 -14 Q0 -36 16 -12 Z', down(g, -30, -10, tone), 2.6);
        // Runs from the dark shade on the back to near white on the belly. The body follows tail
        // and fin so that it hides where they join.
        part(g, body, shade(g, 0, -24, 0, 24, tone.dark, tone.plain, '#fff8ea'));
        // The markings go on after the body but before eye and gill, so a dense pattern cannot
        // cover the face.
        draw(g);
        inked(g, disc(-27, -5, 5), '#ffffff', line, 2);
        fill(g, disc(-28, -5, 2.4), line);
        mark(g, 'M-16 -12 Q-10 0 -16 12', clear(tone.deep, 0.7), 2.2);
      },
      -14,
    );

/**
 * `log` paints one trunk around the height `y`, with its cut face on the left. The cut face comes
 * after the bark and hides the trunk's straight left edge.
 */
const logs = (tone: Tone, draw: Picture = () => {}): Picture => {
  const log = (g: Pen, y: number) => {
    part(
      g,
      `M-26 ${y - 13} L40 ${y - 13} Q46 ${y} 40 ${y + 13} L-26 ${y + 13} Z`,
      down(g, y - 13, y + 13, tone),
    );
    mark(g, `M-8 ${y - 5} L18 ${y - 5} M2 ${y + 4} L32 ${y + 4}`, clear(tone.deep, 0.55), 2);
    inked(g, oval(-27, y, 10, 13), tone.light, line, 3);
    mark(g, `M-27 ${y - 7} Q-21 ${y} -27 ${y + 7} Q-32 ${y} -27 ${y - 7}`, tone.dark, 1.8);
  };
  return (g) => {
    log(g, 18);
    // The upper log is a little smaller and shifted right by 4. `draw` then runs outside this
    // frame, so its coordinates span both logs, from about -24 to 31.
    at(g, 4, -12, 0.96, () => log(g, 0));
    draw(g);
  };
};

export const gifts: Record<string, Picture> = {
  // Angelica: a root with many ends.
  caoyao1(g) {
    for (const [x, turn] of [
      [-10, -34],
      [0, 4],
      [10, 38],
    ] as const)
      foliage(g, x, -10, 0.95, turn);
    // The root goes over the leaves and hides the points where their stalks start.
    part(
      g,
      'M-16 -12 Q0 -20 16 -12 Q20 4 12 14 Q20 30 14 42 Q6 30 4 20 Q2 34 -4 44 Q-8 30 -6 20 Q-14 30 -22 38 Q-18 20 -12 12 Q-20 2 -16 -12 Z',
      across(g, -18, 18, root),
    );
    mark(g, 'M-10 -4 Q0 0 10 -4 M-8 5 Q0 9 8 5', root.dark, 2);
  },
  // Bai zhi: white umbels.
  caoyao2(g) {
    // The stems are stroked twice, 8 wide in the line colour and 4 wide in green, which leaves an
    // outline of 2 on each side.
    mark(g, 'M0 42 L0 -6 M0 10 L-24 -14 M0 10 L24 -14', line, 8);
    mark(g, 'M0 42 L0 -6 M0 10 L-24 -14 M0 10 L24 -14', leaf.plain, 4);
    foliage(g, -2, 36, 0.9, -70);
    foliage(g, 2, 32, 0.9, 70);
    for (const [x, y, r] of [
      [-26, -18, 12],
      [26, -18, 12],
      [0, -24, 16],
    ] as const)
      for (let i = 0; i < 7; i++) {
        // Six blossoms stand 60 degrees apart, and the seventh has a reach of 0 and fills the
        // middle. With `r` 16 the ring reaches 11.5 sideways but only 8 up and down, which makes
        // the umbel look flat.
        const a = (i * Math.PI * 2) / 6;
        const reach = i === 6 ? 0 : r * 0.72;
        inked(
          g,
          disc(x + Math.cos(a) * reach, y + Math.sin(a) * reach * 0.7, r * 0.46),
          '#fffdf4',
          line,
          2.2,
        );
      }
  },
  // Lingzhi: a mushroom as shiny as lacquer.
  caoyao3(g) {
    part(g, 'M-6 -4 Q-10 22 -16 42 L6 42 Q4 20 8 -4 Z', across(g, -14, 8, wood));
    part(g, 'M12 12 Q22 6 34 12 Q40 22 28 26 Q14 26 6 22 Z', down(g, 8, 26, scarlet), 2.8);
    const cap = 'M-42 -6 Q-40 -36 0 -38 Q40 -36 42 -6 Q26 10 0 8 Q-26 10 -42 -6 Z';
    // The cap follows both stem and side growth so that it covers the top of the stem.
    part(g, cap, glowing(g, -10, -24, 60, '#ffc48a', '#e2502c', '#8e1c14'));
    mark(g, 'M-34 -8 Q0 -30 34 -8 M-24 -4 Q0 -18 24 -4', clear('#ffe0a8', 0.8), 2.6);
    shine(g, 'M-26 -22 Q-14 -34 4 -33 Q-12 -26 -20 -16 Z');
  },
  // Thousand-year-old ginseng, shaped like a little man.
  caoyao4(g) {
    // The last colour is fully transparent, and the glow has the same radius as the disc, 44. The
    // light therefore fades out before the edge and shows no rim.
    fill(
      g,
      disc(0, 4, 44),
      glowing(g, 0, 4, 44, clear('#fff3b0', 0.9), clear('#ffd25a', 0.4), clear('#ffd25a', 0)),
    );
    for (const [x, turn] of [
      [-4, -52],
      [0, 0],
      [4, 52],
    ] as const)
      foliage(g, x, -22, 0.66, turn);
    // The two outer berries sit slightly lower than the middle one: -40 + 7 / 3 is about -37.7.
    for (const x of [-7, 0, 7]) inked(g, disc(x, -40 + Math.abs(x) / 3, 4.6), scarlet.plain, line, 2);
    part(
      g,
      'M-9 -22 Q0 -30 9 -22 Q12 -14 9 -8 L30 4 Q34 10 28 11 L10 7 Q11 14 9 18 Q16 30 20 43 Q12 44 8 38 L0 24 L-8 38 Q-12 44 -20 43 Q-16 30 -9 18 Q-11 14 -10 7 L-28 11 Q-34 10 -30 4 L-9 -8 Q-12 -14 -9 -22 Z',
      across(g, -26, 26, root),
    );
    mark(g, 'M-6 0 Q0 3 6 0 M-6 8 Q0 11 6 8', root.dark, 1.8);
    part(g, 'M-11 -9 Q0 -4 11 -9 L11 -3 Q0 2 -11 -3 Z', down(g, -9, 0, scarlet), 2);
  },
  yu1: fish(
    'M-44 2 Q-22 -22 8 -16 Q24 -10 30 0 Q24 10 8 16 Q-22 20 -44 2 Z',
    { light: '#dfe9ee', plain: '#9db3bd', dark: '#5d7480', deep: '#2c3e48' },
    (g) => mark(g, 'M-6 0 L22 0', clear('#3f5560', 0.6), 2),
  ),
  yu2: fish('M-42 2 Q-22 -30 10 -21 Q26 -12 30 0 Q26 12 10 21 Q-20 28 -42 2 Z', scarlet, (g) => {
    for (const [x, y] of [
      [-4, -8],
      [8, -6],
      [2, 4],
      [14, 4],
    ] as const)
      mark(g, `M${x} ${y} Q${x + 7} ${y + 4} ${x} ${y + 9}`, clear('#6e1416', 0.7), 2);
    mark(g, 'M-42 5 Q-46 14 -40 18', line, 2.4);
  }),
  yu3: fish(
    'M-44 4 Q-30 -28 6 -22 Q24 -14 30 0 Q24 14 6 20 Q-26 26 -44 4 Z',
    { light: '#cfe8a8', plain: '#7fa64e', dark: '#3f6630', deep: '#1c3518' },
    (g) => {
      for (const [x, y, r] of [
        [-6, -10, 4],
        [6, -4, 4.6],
        [18, -4, 3.6],
        [0, 4, 3.4],
      ] as const)
        fill(g, disc(x, y, r), clear('#22401c', 0.75));
    },
  ),
  yu4(g) {
    fill(
      g,
      disc(0, 0, 45),
      glowing(g, 0, 0, 45, clear('#fff6c0', 0.95), clear('#ffcf4a', 0.4), clear('#ffcf4a', 0)),
    );
    // `fish` returns a picture, so it is called with the pen right away. The callback fills the
    // body with twelve scales, in four columns from -6 to 21 and three rows.
    fish('M-42 2 Q-22 -30 10 -21 Q26 -12 30 0 Q26 12 10 21 Q-20 28 -42 2 Z', gold, (pen) => {
      for (let x = -6; x < 24; x += 9)
        for (const y of [-9, 0, 9])
          mark(pen, `M${x} ${y - 4} Q${x + 6} ${y} ${x} ${y + 4}`, clear('#7c4a08', 0.8), 2);
    })(g);
    glint(g, -20, -22, 15);
    glint(g, 26, 20, 11);
  },
  mucai1: logs({ light: '#f5d9a6', plain: '#c99456', dark: '#8a5a2c', deep: '#4d2f14' }),
  mucai2: logs({ light: '#f2c9a0', plain: '#a5603a', dark: '#6a3620', deep: '#3a1b0e' }, (g) => {
    foliage(g, 30, -20, 0.8, 40);
    foliage(g, 22, -22, 0.7, -10);
  }),
  mucai3: logs({ light: '#e5a08c', plain: '#8c3430', dark: '#571a1c', deep: '#2c0a0c' }, (g) => {
    // The ribbon runs from -30 to 36, a little beyond both logs at either end, so it appears to
    // bind them together.
    part(g, 'M2 -30 L18 -30 L18 36 L2 36 Z', across(g, 2, 18, gold), 2.6);
    inked(g, disc(10, 3, 9), scarlet.plain, line, 2.4);
  }),
  mucai4(g) {
    fill(
      g,
      disc(0, 2, 45),
      glowing(g, 0, 2, 45, clear('#fff6c0', 0.95), clear('#ffcf4a', 0.4), clear('#ffcf4a', 0)),
    );
    logs({ light: '#fff2b8', plain: '#dba23a', dark: '#96611a', deep: '#5a3608' }, (pen) => {
      // One grain line for each log: the first curve follows the upper one, the second the lower.
      mark(
        pen,
        'M-10 -16 Q4 -8 18 -15 Q30 -21 40 -14 M-14 15 Q2 23 16 16 Q30 10 42 17',
        clear(metal.light, 0.95),
        2.4,
      );
    })(g);
    glint(g, 24, -22, 15);
    glint(g, -12, 26, 10);
  },
};
