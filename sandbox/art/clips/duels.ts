import { drawMotif } from '../draw/motifs';
import { glint, halo, seal } from '../draw/ornaments';
import {
  bronze,
  disc,
  fill,
  gold,
  grey,
  ink,
  mix,
  oval,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, pulse } from './clip';
import { flame } from './looks';

/** Clips of the map of the duels, and of the prison. */

/** A seal on a portrait. Its animation "daiji01" presses it on. */
const stamp = (text: string, colour: string): Puppet =>
  clip(
    1000,
    [
      {
        w: 96,
        h: 96,
        draw(g) {
          g.rotate(-0.22);
          seal(g, 0, 0, 62, text, colour);
        },
      },
    ],
    1,
    {
      daiji01: motion(
        420,
        { part0: both(keyed([0, 2.6, 'in'], [240, 0.9], [320, 1.1], [420, 1])) },
        { part0: { alpha: keyed([0, 0], [160, 1]) } },
        1,
      ),
    },
  );

/** A white flag in the wind. The foot of its pole is at 0, 50. */
const whiteFlag = (): Puppet =>
  clip(1800, [
    {
      w: 30,
      h: 120,
      x: -26,
      draw(g) {
        fill(g, oval(0, 52, 13, 4), 'rgba(20,10,4,.4)');
        stroke(g, 'M0 50 L0 -48', ink.black, 7);
        stroke(g, 'M0 49 L0 -47', '#b08250', 3.6);
        fill(g, disc(0, -50, 5), ink.black);
        fill(g, disc(0, -50, 3.4), bronze.light);
      },
    },
    {
      w: 130,
      h: 70,
      x: -26,
      y: -22,
      draw(g) {
        const cloth = 'M2 -24 Q18 -32 34 -24 Q48 -17 60 -25 L55 0 L60 22 Q46 30 32 22 Q18 14 2 22 Z';
        stroke(g, cloth, ink.black, 4);
        fill(g, cloth, shade(g, 0, 0, 60, 0, '#ffffff', '#e9e2d2', '#fffdf6'));
        write(g, '降', 30, -1, { size: 30, width: 0, fill: red.plain });
      },
      moves: { scaleX: [1, 0.88, 1.03, 0.92, 1], rotation: [0, -2, 1.5, 0] },
    },
  ]);

/** A noose that swings over enemies who can be captured. */
const noose = (g: Pen) => {
  for (const [colour, width] of [
    [ink.black, 10],
    ['#d9a860', 6],
    ['#a8743a', 1.6],
  ] as const) {
    stroke(g, oval(0, 14, 26, 15), colour, width);
    stroke(g, 'M0 -2 C-6 -16 8 -26 0 -44', colour, width);
  }
};

/** The button that starts a chapter. */
const challenge = (): Puppet =>
  clip(1600, [
    { w: 300, h: 130, draw: (g) => halo(g, 0, 0, 62, gold.light, 16), alpha: pulse },
    {
      w: 240,
      h: 92,
      draw(g) {
        const plate = 'M-104 0 L-86 -30 L86 -30 L104 0 L86 30 L-86 30 Z';
        stroke(g, plate, ink.black, 8);
        fill(g, plate, shade(g, 0, -30, 0, 30, mix(red.light, '#ffffff', 0.1), red.plain, red.deep));
        stroke(g, plate, shade(g, 0, -30, 0, 30, bronze.light, bronze.plain, bronze.dark), 4);
        drawMotif(g, 'swords', -66, 0, 44, gold);
        write(g, '挑战', 22, 0, { size: 42, fill: '#fff1d0', line: ink.dark, width: 5 });
      },
      moves: both([1, 1.05, 1]),
    },
    { w: 50, h: 50, x: 88, y: -24, draw: (g) => glint(g, 0, 0, 22), alpha: [0, 1, 0] },
  ]);

/** A coin that jumps out to one side. */
const coin = (dx: number): Layer => ({
  w: 70,
  h: 70,
  draw: (g) => drawMotif(g, 'coin', 0, 0, 46, gold),
  alpha: keyed([0, 0], [80, 1], [700, 1], [900, 0]),
  moves: {
    x: keyed([0, 0, 'linear'], [900, dx]),
    y: keyed([0, 0, 'out'], [280, -70, 'in'], [900, 190]),
    rotation: [0, dx * 5],
  },
});

export const duelClips: Partial<Record<string, () => Puppet>> = {
  touxiang: whiteFlag,
  // Fire over a stage that is about to fall.
  ranshaocc: () => flame(scarlet),
  zhuabu: () =>
    clip(1600, [
      { w: 90, h: 90, draw: (g) => halo(g, 0, 0, 42, scarlet.light, 10), alpha: pulse },
      { w: 80, h: 110, draw: noose, moves: { rotation: [-12, 12, -12], y: [0, -5, 0] } },
    ]),
  zhuabucg: () => stamp('擒', red.plain),
  zhuabuzb: () => stamp('逃', grey.dark),
  tiaozhan1: challenge,
  // The coins that a captive pays.
  diaoluo01: () => clip(900, [coin(60), coin(24)], 1),
  diaoluo02: () => clip(900, [coin(-60), coin(-20)], 1),
};
