import { glint, halo } from '../draw/ornaments';
import {
  box,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  oval,
  type Pen,
  shade,
  stroke,
} from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer } from './clip';

/** Times in ms at which the cage hits the ground, and at which the player learns whether it caught a pet. */
const [LANDS, ENDS] = [420, 1500];
const CAGE = { w: 280, h: 250 };

function cane(g: Pen, x: number, y: number, height: number) {
  inked(
    g,
    box(x - 7, y, 14, height, 7),
    shade(g, x - 7, 0, x + 7, 0, '#f0d690', '#c99a4a', '#7c5422'),
    ink.black,
    3,
  );
  for (let knot = y + 44; knot < y + height - 20; knot += 52)
    stroke(g, `M${x - 6} ${knot} H${x + 6}`, clear(ink.black, 0.5), 3);
}

/** A bamboo cage with a ring on its roof. */
function cage(g: Pen) {
  const { w, h } = CAGE;
  stroke(g, disc(0, -h / 2 - 12, 13), ink.black, 11);
  stroke(g, disc(0, -h / 2 - 12, 13), gold.plain, 6);
  for (let i = 0; i < 8; i++) cane(g, (i / 7 - 0.5) * (w - 24), -h / 2 + 10, h - 20);
  for (const y of [-h / 2, h / 2 - 26])
    inked(g, box(-w / 2, y, w, 26, 10), shade(g, 0, y, 0, y + 26, '#b9803c', '#6d4319'), ink.black, 3);
}

function drop(g: Pen) {
  inked(
    g,
    'M0 -13 C4 -5 9 -1 9 5 A9 9 0 0 1 -9 5 C-9 -1 -4 -5 0 -13 Z',
    shade(g, 0, -13, 0, 14, '#e9ffff', cyan.light, cyan.plain),
    cyan.dark,
    2,
  );
}

/** Dust that flies to one side when something heavy lands. */
const dust = (side: number): Layer => ({
  w: 120,
  h: 60,
  x: side * 120,
  y: CAGE.h / 2 - 8,
  draw: (g) => fill(g, oval(0, 0, 54, 20), glowing(g, 0, 0, 54, clear('#fff4d8', 0.95), clear('#e0c798', 0))),
  alpha: keyed([0, 0], [LANDS - 1, 0, 'step'], [LANDS, 1], [LANDS + 420, 0]),
  moves: { x: keyed([0, 0], [LANDS, 0, 'out'], [LANDS + 420, side * 60]) },
});

/** A shaft of light between the trees. It widens towards the ground and has soft sides. */
function shaft(g: Pen) {
  for (const width of [1, 0.74, 0.48])
    fill(
      g,
      `M${-28 * width} -380 H${28 * width} L${94 * width} 380 H${-94 * width} Z`,
      shade(g, 0, -380, 0, 380, 'rgba(255,246,200,.1)', 'rgba(255,240,180,.055)', 'rgba(255,240,180,0)'),
    );
}

const light = (x: number, darkest: number): Layer => ({
  w: 200,
  h: 760,
  x,
  draw: shaft,
  alpha: [darkest, 1, 0.3, darkest],
  moves: { rotation: [17, 20, 15, 17] },
});

function leaf(g: Pen) {
  fill(g, 'M-11 0 C-5 -9 6 -9 12 0 C6 7 -5 7 -11 0 Z', shade(g, -11, 0, 12, 0, '#d9ef9c', '#7fb04c'));
  stroke(g, 'M-11 0 H9', '#4f7d34', 1.2);
}

/** Time in ms until all leaves have fallen. */
const FALL = 14_000;

const falling = (x: number, start: number, way: number): Layer => ({
  w: 28,
  h: 20,
  x,
  draw: leaf,
  alpha: keyed([0, 0], [start, 0], [start + 300, 0.9], [start + 4600, 0.9], [start + 5200, 0]),
  moves: {
    x: keyed([start, 0], [start + 1700, way], [start + 3400, way * 0.4], [start + 5200, way * 1.5]),
    y: keyed([start, -350], [start + 5200, 330]),
    rotation: keyed([start, 0], [start + 1700, 70], [start + 3400, -30], [start + 5200, 120]),
  },
});

/** Clips of the adventure board. */
export const woodClips: Partial<Record<string, () => Puppet>> = {
  // Sunlight through the trees, and now and then a falling leaf.
  yangguang01: () =>
    clip(FALL, [
      light(-150, 0.5),
      light(90, 0.15),
      falling(170, 200, -80),
      falling(-60, 3100, -60),
      falling(260, 5600, -110),
      falling(40, 8300, 70),
    ]),
  // A cage that falls over a pet, and shakes.
  buhuodz: () =>
    clip(
      ENDS,
      [
        dust(-1),
        dust(1),
        {
          w: CAGE.w + 20,
          h: CAGE.h + 70,
          draw: cage,
          alpha: keyed([0, 0], [90, 1]),
          moves: {
            y: keyed([0, -330, 'in'], [LANDS, 0, 'out'], [LANDS + 90, -16, 'in'], [LANDS + 180, 0]),
            rotation: keyed(
              [0, 0],
              [LANDS + 260, 0],
              [LANDS + 340, -4],
              [LANDS + 440, 4],
              [LANDS + 540, -3],
              [LANDS + 640, 3],
              [LANDS + 720, 0],
            ),
          },
        },
      ],
      1,
    ),
  // A ring of light that runs over the neighbouring squares.
  tanceyi: () =>
    clip(
      900,
      [
        {
          w: 360,
          h: 340,
          draw(g) {
            fill(g, disc(0, 0, 160), glowing(g, 0, 0, 160, clear(cyan.plain, 0), clear(cyan.light, 0.5)));
            stroke(g, disc(0, 0, 160), cyan.light, 5);
            stroke(g, disc(0, 0, 112), clear(cyan.light, 0.6), 3);
          },
          alpha: keyed([0, 1], [600, 1], [900, 0]),
          moves: both(keyed([0, 0.15, 'out'], [700, 1], [900, 1.06])),
        },
      ],
      1,
    ),
  // A spring whose light rises in drops round the hero who drinks from it.
  shanghaizhuanghua: () =>
    clip(
      1000,
      [
        {
          w: 130,
          h: 70,
          y: 26,
          draw(g) {
            fill(g, oval(0, 0, 58, 24), glowing(g, 0, 0, 58, clear(cyan.light, 0.8), clear(cyan.plain, 0)));
            stroke(g, oval(0, 0, 52, 20), cyan.light, 3);
          },
          alpha: keyed([0, 0], [120, 1], [700, 1], [1000, 0]),
          moves: both(keyed([0, 0.3, 'out'], [420, 1], [1000, 1.12])),
        },
        ...[-40, -20, 2, 22, 42].map((x, i): Layer => {
          const start = 90 + ((i * 2) % 5) * 80;
          return {
            w: 24,
            h: 32,
            x,
            y: 22,
            draw: drop,
            alpha: keyed([0, 0], [start, 0], [start + 80, 1], [start + 360, 1], [start + 500, 0]),
            moves: { y: keyed([0, 0], [start, 0, 'out'], [start + 500, -78 - 6 * (i % 3)]) },
          };
        }),
      ],
      1,
    ),
  // Leaves that give way and reveal a square.
  cpxs: () =>
    clip(
      460,
      [
        {
          w: 130,
          h: 130,
          draw: (g) => halo(g, 0, 0, 60, '#fff6cf', 8),
          alpha: keyed([0, 1], [460, 0]),
          moves: both(keyed([0, 0.4, 'out'], [460, 1.15])),
        },
        ...[-1, 1].map(
          (side): Layer => ({
            w: 40,
            h: 40,
            draw: (g) => glint(g, 0, 0, 18, '#d9ffb0'),
            alpha: keyed([0, 1], [460, 0]),
            moves: { x: keyed([0, 0, 'out'], [460, side * 44]), y: keyed([0, 0, 'out'], [460, -34]) },
          }),
        ),
      ],
      1,
    ),
};
