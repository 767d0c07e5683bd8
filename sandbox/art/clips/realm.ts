/*
 * Builds the clips of gates, towns and places to visit on a map. Plain functions paint a still
 * picture around 0, 0 with its foot near GROUND, where y grows downwards, and `whole` turns such a
 * picture into a layer. A clip then stacks layers, from the glow at the back to the sparks in
 * front, and their alpha and move tracks give the motion. Parts that move on their own therefore
 * need their own layer.
 */
import { dragon } from '../draw/dragon';
import { blossom, house, lantern, roof, signboard, tiles } from '../draw/houses';
import { drawMotif } from '../draw/motifs';
import { glint, halo } from '../draw/ornaments';
import {
  at,
  box,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  green,
  grey,
  ink,
  inked,
  oval,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { realmGate } from '../draw/realms';
import { city } from '../draw/strongholds';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, pulse, sparks } from './clip';

/** Distance from a clip's origin down to the ground, the same as for people. */
const GROUND = 42;

/**
 * The picture reaches 95 units from the origin on each side, so a drawing has to fit in that after
 * scaling. `more` is spread last and can replace the size as well as add tracks.
 */
const whole = (draw: (g: Pen) => void, more: Partial<Layer> = {}): Layer => ({
  w: 190,
  h: 190,
  draw,
  ...more,
});
const shadow = (g: Pen, r: number) => fill(g, oval(0, GROUND + 2, r, r * 0.24), 'rgba(12,6,4,.35)');
/**
 * The colour fades to nothing exactly at the radius `r`, and the layer is 5% wider than the disc,
 * so no edge shows.
 */
const glow = (tone: Tone, y: number, r: number): Layer => ({
  w: r * 2.1,
  h: r * 2.1,
  y,
  draw: (g) => fill(g, disc(0, 0, r), glowing(g, 0, 0, r, clear(tone.light, 0.8), clear(tone.plain, 0))),
  alpha: pulse,
});

function cave(g: Pen) {
  shadow(g, 72);
  const rock = `M-70 ${GROUND} C-76 4 -54 -8 -46 -26 C-36 -52 -14 -50 -2 -60 C16 -66 30 -44 44 -36 C58 -22 76 6 70 ${GROUND} Z`;
  inked(g, rock, shade(g, -60, -50, 50, GROUND, '#d6c6a8', '#927c64', '#4f4038'), ink.black, 4);
  stroke(g, 'M-44 -22 Q-30 -12 -34 6 M40 -32 Q34 -14 48 0 M-4 -56 Q4 -46 0 -38', clear(ink.black, 0.4), 3);
  const mouth = `M-34 ${GROUND} C-38 -2 -22 -24 0 -24 C22 -24 38 -2 34 ${GROUND} Z`;
  inked(g, mouth, shade(g, 0, -20, 0, GROUND, '#0d0810', '#2b1a2a'), ink.black, 4);
  // Two pairs of yellow eyes in the dark mouth, the right pair 10 lower than the left one.
  for (const x of [-13, 11])
    for (const dx of [0, 9]) fill(g, oval(x + dx - 4, 8 + (x > 0 ? 10 : 0), 2.6, 3.4), '#ffe27a');
  for (const x of [-50, 50]) {
    stroke(g, `M${x} ${GROUND} V10`, ink.black, 7);
    stroke(g, `M${x} ${GROUND} V10`, '#8c5c34', 4);
    drawMotif(g, 'fire', x, 0, 30, scarlet);
  }
}

function village(g: Pen) {
  shadow(g, 74);
  blossom(g, -50, 30, 66, '#9cc470', 3);
  house(g, 26, 22, 54, 1, tiles.slate, { pillars: 4 });
  house(g, -18, 34, 64, 1, tiles.red, { pillars: 4 });
  // Puts posts at 18, 29, 40, 51 and 62. The rail drawn afterwards runs from 14 to 68, so it
  // sticks out at both ends.
  for (let x = 18; x < 70; x += 11) {
    stroke(g, `M${x} ${GROUND + 2} v-16`, ink.black, 5);
    stroke(g, `M${x} ${GROUND + 2} v-16`, '#c08c50', 2.8);
  }
  stroke(g, `M14 ${GROUND - 6} H68`, '#c08c50', 3);
}

function pool(g: Pen) {
  shadow(g, 66);
  inked(g, oval(0, 26, 62, 22), shade(g, -60, 0, 60, 0, '#d8d0c0', '#8c8278'), ink.black, 4);
  // The water lies 3 higher than the middle of the stone rim. This leaves 10 of the rim visible in
  // front and only 4 at the back, as if seen from above.
  inked(g, oval(0, 23, 50, 15), shade(g, 0, 10, 0, 38, '#d4fff4', '#4fb4c0', '#2a7890'), ink.black, 2.4);
  for (const [x, y, s] of [
    [-54, 30, 30],
    [50, 34, 34],
    [34, 8, 24],
  ] as const)
    drawMotif(g, 'stone', x, y, s, grey);
  drawMotif(g, 'lotus', -24, 22, 26);
}

function bush(g: Pen) {
  shadow(g, 60);
  for (const [x, y, r] of [
    [-36, 20, 24],
    [36, 20, 25],
    [-16, 4, 27],
    [18, 2, 27],
    [0, 20, 30],
  ] as const) {
    // Each ball gets its outline just before its own fill, so the later balls cover the outlines
    // behind them and the middle one stands in front.
    fill(g, disc(x, y, r + 3), ink.black);
    // The light sits up and to the left of the middle. From there the far edge is about 1.64 r
    // away, so a radius of 1.7 r still covers the whole ball.
    fill(
      g,
      disc(x, y, r),
      glowing(g, x - r * 0.4, y - r * 0.5, r * 1.7, green.light, green.plain, green.dark),
    );
  }
  for (const [x, y] of [
    [-30, 12],
    [4, -6],
    [30, 16],
    [-8, 24],
  ] as const)
    inked(g, disc(x, y, 4.4), scarlet.plain, ink.black, 2);
}

function stall(g: Pen) {
  shadow(g, 72);
  // The posts and the counter end at 42 by plain numbers, so they have to be changed by hand if
  // GROUND changes.
  for (const x of [-52, 52]) inked(g, box(x - 4, -30, 8, 72), '#8c4a2c', ink.black, 3);
  inked(g, box(-58, 10, 116, 32, 3), shade(g, 0, 10, 0, 42, '#c98a50', '#7a4628'), ink.black, 3.4);
  drawMotif(g, 'gourd', -34, -4, 32);
  drawMotif(g, 'potion', 0, -4, 32);
  drawMotif(g, 'scroll', 34, -4, 32);
  roof(g, 0, -26, 146, 36, tiles.gold, 0.56);
  signboard(g, '商', 0, 26, 30, 26);
  for (const x of [-62, 62]) lantern(g, x, -10, 11);
}

/**
 * The top of the plinth is at y 22. Whatever `draw` paints comes after it and should have its foot
 * there.
 */
const standing = (g: Pen, draw: (g: Pen) => void) => {
  shadow(g, 54);
  inked(
    g,
    `M-50 ${GROUND} L-42 22 H42 L50 ${GROUND} Z`,
    shade(g, 0, 20, 0, GROUND, '#c8c2b8', '#6f6a68'),
    ink.black,
    3.6,
  );
  draw(g);
};

const rune = (g: Pen) => {
  const stone = 'M-22 22 L-28 -36 L0 -62 L28 -36 L22 22 Z';
  inked(g, stone, shade(g, -28, 0, 28, 0, '#e8e2f4', '#8f86b4', '#4c4470'), ink.black, 4);
  stroke(g, 'M0 -46 V8 M-13 -30 L13 -14 M13 -30 L-13 -14 M-10 0 H10', '#fff2a8', 4.4);
};

/**
 * `level` picks the picture of the gate and also the number of sparks: 5, 8 and 11 for levels 0, 1
 * and 2.
 */
const gate = (level: number, tone: Tone): Puppet =>
  clip(2400, [
    {
      w: 230,
      h: 230,
      y: -16,
      draw: (g) => halo(g, 0, 0, 108, tone.light, 14),
      alpha: pulse,
      moves: { rotation: [0, 26] },
    },
    { w: 250, h: 220, draw: (g) => at(g, 0, 76, 1, () => realmGate(g, level)) },
    ...sparks(5 + level * 3, 130, 110, tone, `gate ${level}`),
  ]);

const town = (style: number): Puppet => clip(2000, [whole((g) => at(g, 0, 4, 1.2, () => city(g, style)))]);

/** The figures on the maps of the secret realm, and the gates to its difficulties. */
export const realmClips: Partial<Record<string, () => Puppet>> = {
  putong: () => gate(0, cyan),
  kunnan: () => gate(1, purple),
  emeng: () => gate(2, scarlet),
  city_wei: () => town(4),
  city_shu: () => town(2),
  city_wu: () => town(0),
  city_qun: () => town(3),
  shandong: () => clip(2000, [whole(cave)]),
  // The shift of -10 makes up for the scale: the ground at 42 lands at 42 * 1.24 - 10, which is
  // about 42 again. The shadow grows to a radius of about 92, just inside the 95 of the layer.
  cunzhuang: () =>
    clip(3000, [
      whole((g) => at(g, 0, -10, 1.24, () => village(g))),
      ...[0, 1].map(
        (i): Layer => ({
          w: 30,
          h: 30,
          x: -6,
          y: -34,
          // Two puffs of smoke half a cycle apart. The second starts halfway up, at alpha 0.8 and
          // y -20, and drops back to the bottom between 1400 and 1500 while it is invisible. It
          // ends with the values it started with, so the clip can repeat without a jump.
          draw: (g) =>
            fill(g, disc(0, 0, 12), glowing(g, 0, 0, 12, 'rgba(250,245,235,.8)', 'rgba(250,245,235,0)')),
          alpha: i
            ? keyed([0, 0.8], [1400, 0], [1500, 0], [3000, 0.8])
            : keyed([0, 0], [300, 0.9], [2900, 0]),
          moves: { y: i ? keyed([0, -20], [1400, -40], [1500, 0], [3000, -20]) : keyed([0, 0], [2900, -42]) },
        }),
      ),
    ]),
  baoxiang: () =>
    clip(1800, [
      glow(gold, 4, 70),
      whole(
        (g) => {
          shadow(g, 50);
          drawMotif(g, 'chest', 0, 10, 92, gold);
        },
        { moves: { y: [0, -5, 0] } },
      ),
      ...sparks(5, 90, 60, gold, 'baoxiang'),
    ]),
  quanshui: () =>
    clip(1800, [
      whole(pool),
      {
        w: 90,
        h: 40,
        y: 23,
        // Shares its centre with the water, and at full size its 40 by 11 still fits inside the
        // water's 50 by 15.
        draw: (g) => stroke(g, oval(0, 0, 40, 11), '#ffffff', 2.4),
        alpha: [1, 0],
        moves: both([0.2, 1]),
      },
      ...sparks(7, 80, 50, cyan, 'quanshui'),
    ]),
  // The bush is still until 1700 and then shakes until 2250. The glint uses the same clock and is
  // brightest at 1950, in the middle of the shaking, so the two tracks should be changed together.
  caocong: () =>
    clip(2600, [
      whole(bush, {
        moves: { rotation: keyed([0, 0], [1700, 0], [1800, -3], [1950, 3], [2100, -2], [2250, 0]) },
      }),
      {
        w: 34,
        h: 34,
        y: -40,
        draw: (g) => glint(g, 0, 0, 15, gold.light),
        alpha: keyed([0, 0], [1700, 0], [1950, 1], [2500, 0]),
      },
    ]),
  shangdian: () => clip(2000, [whole(stall)]),
  // The plinth gets an empty `draw` because the stone has its own layer. That way it floats 4 to
  // 12 above the plinth while the plinth stays still.
  shenshi: () =>
    clip(2200, [
      glow(purple, -16, 80),
      whole((g) => standing(g, () => {})),
      whole(rune, { moves: { y: [-4, -12, -4] } }),
      ...sparks(6, 80, 90, purple, 'shenshi'),
    ]),
  // Here the figure is painted in the same picture as its plinth, so it cannot move apart from it.
  // Only the glow behind them changes.
  shilong: () =>
    clip(2600, [
      glow(grey, -8, 84),
      whole((g) => standing(g, () => at(g, 4, -16, 0.21, () => dragon(g, grey, '#e8e4dc')))),
    ]),
};
