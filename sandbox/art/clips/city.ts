/*
 * Builds the clips that bring the home city to life: people and animals that walk or breathe,
 * pinwheels, kites, a boat, and the buildings where players fight. Bodies, buildings and small
 * props are wrapped into layers, which combine a drawing with its place and its keyframes. Walks
 * and speech bubbles compute their keyframes from a duration or a start, and those times have to
 * fit the clip that holds them. The table at the end holds functions, so drawing starts from a
 * clip that is built on demand.
 */
import { buildings, junk } from '../draw/city';
import { signboard } from '../draw/houses';
import { apart, at, box, clear, disc, fill, ink, type Pen, red, shade, stroke } from '../draw/pen';
import { beast } from '../figures/beasts';
import { lookOf } from '../figures/looks';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { type Body, drawAtRest, person } from '../figures/rig';
import { both, clip, type Layer } from './clip';

/**
 * Clips of the home city. The origin of the city's clips is its middle, so each layer is placed where its building
 * stands.
 */

const SIZE = 0.24;
/**
 * These values override the person's usual look, and what the caller passes overrides both. That
 * is how the porter goes without a robe.
 */
const townsman = { weapon: 'none', cape: undefined, robe: true } as const;
export const folk = (name: string, more: object = {}) =>
  person({ ...lookOf(name), ...townsman, ...more }, 0, 4);

/** A person at a place. Without other `moves` they only breathe. */
export function walker(body: Body, x: number, y: number, moves: Layer['moves'], size = SIZE): Layer {
  // The given x and y are where the feet stand. The layer's middle lies 150 * size above them, and
  // the pen moves down by as much before it draws: 36 units at a size of 0.24. The shift comes
  // before the scaling, because it is already in scaled units.
  return {
    w: 300 * size,
    h: 330 * size,
    x,
    y: y - 150 * size,
    draw(g) {
      g.translate(0, 150 * size);
      g.scale(size, size);
      drawAtRest(g, body);
    },
    moves,
  };
}

/** Moves that lead there and back, with a hop at each step. The person always faces the way they go. */
export function stroll(duration: number, dx: number, dy = 0): Layer['moves'] {
  // For a duration of 8000, each way takes 3360 and is followed by a rest of 640. That gives 14
  // hops of 240, or 28 steps. Doubling after the rounding keeps the number even, so a way ends
  // with the feet on the ground. Below a duration of about 286 there would be no step to divide
  // by.
  const [rest, half] = [duration * 0.08, duration / 2];
  const steps = Math.round((half - rest) / 240) * 2;
  const hops = Array.from({ length: steps + 1 }, (_, i) => i / steps);
  // Runs from 0 to 2: up to 1 on the way there, beyond that on the way back. At 1.5 the walker is
  // half way home.
  const way = (t: number) => (t <= 1 ? t : 2 - t) * dy;
  // Turns a share of one way into a time. With 8000 the way back starts at 4000 and ends at 7360,
  // which matches the keyframes of x.
  const at = (t: number, lap: number) => Math.round(lap * half + t * (half - rest));
  return {
    x: keyed([0, 0, 'linear'], [half - rest, dx], [half, dx, 'linear'], [duration - rest, 0], [duration, 0]),
    y: [0, 1].flatMap((lap) =>
      hops.map((t, i): [number, number] => [at(t, lap), way(lap + t) - (i % 2 ? 3.5 : 0)]),
    ),
    scaleX: keyed([0, 1, 'step'], [half - rest, -1, 'step'], [duration - rest, 1, 'step']),
  };
}

const breath: Layer['moves'] = { scaleY: [1, 1.03, 1, 1.03, 1] };

/**
 * A speech bubble that shows for 1300 from the given start. Its last keyframes lie at 4000, so the
 * start can be 2700 at the latest. Starts of 100 and 2000 make two speakers take turns.
 */
const bubble = (x: number, y: number, from: number): Layer => ({
  w: 40,
  h: 30,
  x,
  y,
  draw(g) {
    const shape = 'M-16 -10 C-16 -14 16 -14 16 -10 L16 3 C16 7 0 7 -4 7 L-10 13 L-9 7 C-16 7 -16 5 -16 3 Z';
    stroke(g, shape, ink.black, 3);
    fill(g, shape, '#fffaf0');
    for (const dx of [-8, 0, 8]) fill(g, disc(dx, -3, 2), ink.soft);
  },
  alpha: keyed([0, 0], [from, 0], [from + 120, 1], [from + 1100, 1], [from + 1300, 0], [4000, 0]),
  moves: both(keyed([0, 0.5], [from, 0.5, 'out'], [from + 200, 1], [4000, 1])),
});

/**
 * The number of turns must be whole, so that the wheel ends at the angle where it began; a
 * negative one turns it the other way.
 */
const pinwheel = (x: number, y: number, r: number, colours: [string, string], turn: number): Layer => ({
  w: r * 2.4,
  h: r * 2.4,
  x,
  y,
  draw(g) {
    // The blade is drawn 20 long and scaled to the radius. Six blades in two alternating colours,
    // 60 degrees apart, fill the circle.
    for (let i = 0; i < 6; i++)
      at(
        g,
        0,
        0,
        r / 20,
        () => {
          const blade = 'M0 0 L0 -20 C12 -20 15 -10 13 -6 Z';
          stroke(g, blade, ink.black, 3);
          fill(g, blade, colours[i % 2]!);
        },
        i * 60,
      );
    fill(g, disc(0, 0, r * 0.16), '#ffe39a');
  },
  moves: {
    rotation: [
      [0, 0, 'linear'],
      [3600, turn * 360],
    ],
  },
});

/** Pinwheels for children, stuck into straw on a pole. */
const pinwheels = () =>
  clip(3600, [
    {
      w: 40,
      h: 120,
      y: 8,
      draw(g) {
        fill(g, box(-2.5, -40, 5, 92), ink.black);
        fill(g, box(-1.4, -40, 2.8, 91), '#8a5a30');
        fill(g, box(-9, -44, 18, 40, 8), ink.black);
        fill(g, box(-7.4, -42.4, 14.8, 37, 7), shade(g, -8, 0, 8, 0, '#f0d08a', '#c8964a'));
      },
    },
    pinwheel(-17, -32, 13, ['#e2543c', '#fff1d0'], 2),
    pinwheel(15, -38, 14, ['#3f8f9f', '#fff1d0'], 3),
    pinwheel(0, -12, 13, ['#e6a52e', '#fff1d0'], -2),
    pinwheel(-1, -54, 12, ['#5fa05a', '#fff1d0'], -3),
  ]);

function kite(colour: string) {
  return (g: Pen) => {
    const wing =
      'M0 -24 C16 -30 40 -22 50 -4 C36 -8 24 -2 14 6 L0 20 L-14 6 C-24 -2 -36 -8 -50 -4 C-40 -22 -16 -30 0 -24 Z';
    stroke(g, wing, ink.black, 4);
    fill(g, wing, shade(g, -50, 0, 50, 0, colour, '#fff1d0', colour));
    for (const x of [-9, 9]) fill(g, disc(x, -12, 3.4), ink.black);
    stroke(g, 'M-5 20 C-12 40 2 52 -8 74 M5 20 C12 38 0 54 10 70', colour, 4);
  };
}

const soaring = (x: number, y: number, size: number, colour: string, sway: number): Layer => ({
  w: 120 * size,
  h: 130 * size,
  x,
  y,
  draw(g) {
    // The tails make the kite reach further down than up. Moving it up by 20 brings it to the
    // middle of its box, so that the tails are not cut off.
    g.translate(0, -20 * size);
    g.scale(size, size);
    kite(colour)(g);
  },
  moves: { x: [0, sway, -sway * 0.4, 0], y: [0, -16, 8, 0], rotation: [-7, 9, -5, -7] },
});

const building = (name: string): Layer => {
  // The name must exist in the table, or taking the entry apart throws. Buildings are drawn from
  // their top left corner, while a layer's origin is its middle, hence the shift by half the size.
  const [w, h, draw] = buildings[name]!;
  return {
    w,
    h,
    draw(g) {
      g.translate(-w / 2, -h / 2);
      draw(g, w, h);
    },
  };
};

const moved = (layers: Layer[], dx: number, dy: number) =>
  layers.map((layer) => ({ ...layer, x: (layer.x ?? 0) + dx, y: (layer.y ?? 0) + dy }));

/** A barrow full of sacks, pushed by its owner. */
const porter = (g: Pen) => {
  // The small scale is meant for the owner alone; the barrow below is given in the layer's own
  // units.
  apart(g, () => {
    g.scale(SIZE, SIZE);
    drawAtRest(g, folk('tiejiang', { gear: 'band', robe: false }));
  });
  stroke(g, 'M8 -24 L26 -18 L54 -18', ink.black, 5);
  stroke(g, 'M8 -24 L26 -18 L54 -18', '#a5763f', 2.6);
  for (const [x, y] of [
    [33, -25],
    [46, -25],
    [40, -34],
  ] as const) {
    fill(g, disc(x, y, 8), ink.black);
    fill(g, disc(x, y, 6.6), '#e6d2a0');
  }
  fill(g, disc(42, -8, 9), ink.black);
  fill(g, disc(42, -8, 6.4), '#a5763f');
  fill(g, disc(42, -8, 2), ink.black);
};

/** A building where players fight each other, with its name on a sign. */
const ground = (name: string, sign: string, x: number, y: number, size: number): Puppet => {
  const { w, h, draw } = building(name);
  return clip(3200, [
    {
      w: w * size,
      h: h * size,
      x,
      y,
      draw(g) {
        g.scale(size, size);
        draw(g);
      },
    },
    {
      w: 170,
      h: 50,
      x,
      y: y + (h * size) / 2 - 4,
      // Places the sign over the lower edge of the scaled building. One 100 high at a size of 1.7
      // reaches 85 below its middle, so the sign is centred at 81.
      draw: (g) => signboard(g, sign, 0, 0, 150, 36),
    },
  ]);
};

export const cityClips: Partial<Record<string, () => Puppet>> = {
  // The buildings for fights between players. Their origin is the middle of the screen.
  paiweisai: () => ground('arena', '竞技场', -120, -258, 1.7),
  kuafuzhan: () => ground('siege', '跨服争霸', 120, 22, 1.5),
  dianfengsai: () => ground('baowu', '巅峰对决', -130, 270, 1.4),
  // The junk at the pier.
  '5_17': () =>
    clip(5200, [
      {
        w: 230,
        h: 200,
        x: 78,
        y: -80,
        draw(g) {
          g.translate(0, 56);
          junk(g);
        },
        moves: { y: [0, 5, -2, 0], rotation: [-1.2, 1.4, -1.2] },
      },
      ...[0, 1, 2].map(
        (i): Layer => ({
          w: 90,
          h: 14,
          x: 20 + i * 60,
          y: -2 + (i % 2) * 7,
          draw: (g) => stroke(g, 'M-38 2 Q-19 -5 0 2 Q19 -5 38 2', clear('#ffffff', 0.75), 2.4),
          alpha: [0.2, 1, 0.2],
          moves: { x: [0, i % 2 ? 12 : -12, 0] },
        }),
      ),
    ]),
  // The pets in their garden.
  '5_19': () =>
    clip(8000, [
      ...moved([building('pet')], 304, 27),
      walker(beast('lu', '鹿', 4), 258, 92, stroll(8000, 60), 0.2),
      walker(beast('tu', '兔', 4), 388, 100, stroll(8000, -42), 0.13),
      walker(beast('xiongmao', '熊猫', 4), 334, 108, breath, 0.18),
    ]),
  // The shopkeeper in front of his door.
  jishimentong: () =>
    clip(3200, [
      walker(folk('shangren', { gear: 'scholar' }), -52, 46, { rotation: [0, 4, 0, -3, 0], ...breath }),
    ]),
  // Two neighbours at the market.
  shichangduihua: () =>
    clip(4000, [
      walker(folk('qiaojie', { woman: true, gear: 'buns', beard: 'none' }), -186, 346, breath),
      walker(folk('laoweng', { gear: 'loose', beard: 'long' }), -134, 348, { ...breath, scaleX: [-1, -1] }),
      bubble(-172, 262, 100),
      bubble(-124, 264, 2000),
    ]),
  shichangbanhuo: () =>
    clip(16000, [
      {
        w: 130,
        h: 100,
        x: 20,
        y: 372,
        draw(g) {
          // Puts the feet and the wheel near the bottom of the box and the barrow within its right
          // edge. The clip and its walk must be given the same duration, or the porter would not
          // be back when the clip ends.
          g.translate(-8, 40);
          porter(g);
        },
        moves: stroll(16000, -270, 8),
      },
    ]),
  lv: () => clip(20000, [walker(beast('ma', '马', 4), -110, 134, stroll(20000, 250), 0.2)]),
  fengche: pinwheels,
  // Kites over the roofs.
  homemc_1: () =>
    clip(9000, [soaring(-110, -330, 0.62, red.plain, 34), soaring(330, -372, 0.44, '#2f8f8a', -26)]),
};
