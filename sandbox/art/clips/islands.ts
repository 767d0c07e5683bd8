/*
 * Builds animated island scenes, a wipe of clouds, a ship about to sail and three speech bubbles,
 * and offers them through a table of functions keyed by name. An island is a list of layers
 * painted from back to front: the shared water first, then one still drawing of land, rocks and
 * plants, then any mist, glow or sparks. The drawing helpers paint straight onto the pen around
 * the middle of the layer, with y growing downwards, so the order of calls decides what covers
 * what.
 */
import { drawSign } from '../draw/buttons';
import { blossom, house, tiles } from '../draw/houses';
import { drawMotif } from '../draw/motifs';
import { brushStroke, cloud, halo } from '../draw/ornaments';
import {
  clear,
  disc,
  fill,
  glowing,
  gold,
  haze,
  ink,
  inked,
  jade,
  oval,
  type Pen,
  purple,
  random,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { lights, pavilion, pine } from '../draw/scenes';
import { junk } from '../draw/sea';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, sparks } from './clip';
import { bubble, hint } from './looks';

/**
 * Height of the waterline below the middle of a layer. Beach, soil and foam are placed from it;
 * the trees, rocks and corals have plain numbers and would have to be moved by hand.
 */
const SHORE = 46;

/**
 * `more` is spread last, so a caller can add alpha or moves and can also replace the size.
 */
const whole = (draw: (g: Pen) => void, more: Partial<Layer> = {}): Layer => ({
  w: 220,
  h: 200,
  draw,
  ...more,
});

/** Shallow water round the land, with foam that comes and goes. */
const shallows: Layer[] = [
  whole((g) => {
    // The squash turns a disc into water seen at a slant: its centre lands at 122 * 0.42 = 51,
    // just below the shore. The gradient is made under the same scale, so it still fits the disc.
    g.save();
    g.scale(1, 0.42);
    fill(
      g,
      disc(0, 122, 106),
      glowing(g, 0, 122, 106, clear('#9ff0e0', 0.95), clear('#6fd3c4', 0.55), clear('#6fd3c4', 0)),
    );
    g.restore();
  }),
  whole((g) => stroke(g, oval(0, SHORE + 4, 92, 30), '#f4fffc', 3), {
    alpha: keyed([0, 0], [900, 0.9], [3000, 0]),
    moves: both([0.94, 1.06]),
  }),
];

/** The land: a beach, and what grows on it. */
function land(g: Pen, soil: readonly [string, string]) {
  const reach = 84;
  inked(
    g,
    `M${-reach} ${SHORE} Q${-reach * 0.8} 18 -30 22 Q10 8 46 20 Q${reach * 0.9} 22 ${reach} ${SHORE} Q50 ${SHORE + 26} 0 ${SHORE + 24} Q-56 ${SHORE + 26} ${-reach} ${SHORE} Z`,
    shade(g, 0, 10, 0, SHORE + 24, '#fbe9b4', '#e2bf78', '#b08a4e'),
    ink.black,
    3,
  );
  // The soil ends at about 66 of the 84 on either side and stops above the foot of the beach,
  // which leaves a rim of sand in view.
  fill(
    g,
    `M${-reach * 0.78} ${SHORE - 8} Q-50 14 -20 20 Q14 6 44 20 Q${reach * 0.74} 24 ${reach * 0.8} ${SHORE - 8} Q30 ${SHORE + 10} -4 ${SHORE + 6} Q-46 ${SHORE + 8} ${-reach * 0.78} ${SHORE - 8} Z`,
    shade(g, 0, 10, 0, SHORE + 8, ...soil),
  );
}

/**
 * `x` and `y` are the foot of the trunk, `s` its height, and `lean` the sideways shift of the top
 * as a share of `s`. With -26, 30, 64 and -0.2 the top is at -26 - 12.8 = -38.8 and 30 - 64 = -34,
 * where the leaves begin.
 */
function palm(g: Pen, x: number, y: number, s: number, lean: number) {
  const [tx, ty] = [x + lean * s, y - s];
  const trunk = `M${x} ${y} Q${x + lean * s * 0.2} ${y - s * 0.6} ${tx} ${ty}`;
  stroke(g, trunk, ink.black, s * 0.16);
  stroke(g, trunk, '#a8703e', s * 0.1);
  for (const [dx, dy] of [
    [-0.7, 0.1],
    [0.7, 0.12],
    [-0.5, -0.3],
    [0.52, -0.28],
    [0.04, -0.46],
  ] as const) {
    // Out along one curve and back along another. The control points differ by 0.26 of `s` in
    // height, which gives the leaf its breadth, and the tip sinks by 0.18 of `s`.
    const leaf = `M${tx} ${ty} Q${tx + dx * s * 0.5} ${ty + dy * s - s * 0.26} ${tx + dx * s} ${ty + dy * s + s * 0.18} Q${tx + dx * s * 0.5} ${ty + dy * s} ${tx} ${ty} Z`;
    inked(g, leaf, '#4fa04c', ink.black, 2);
  }
}

function coral(g: Pen, x: number, y: number, s: number, colour: string) {
  g.lineCap = 'round';
  // The stem and both side branches form one path, stroked whole in black before the colour, so no
  // dark line cuts through the forks.
  const branches = `M${x} ${y} V${y - s} M${x} ${y - s * 0.3} Q${x - s * 0.5} ${y - s * 0.4} ${x - s * 0.5} ${y - s * 0.9} M${x} ${y - s * 0.4} Q${x + s * 0.5} ${y - s * 0.5} ${x + s * 0.46} ${y - s}`;
  stroke(g, branches, ink.black, s * 0.34);
  stroke(g, branches, colour, s * 0.2);
}

/**
 * `w` is half the width at the foot, while `h` is the full height; the summit lies a tenth of `w`
 * to the left of `x`.
 */
function crag(g: Pen, x: number, base: number, w: number, h: number, light = '#c8d0d4', dark = '#4a545e') {
  const shape = `M${x - w} ${base} L${x - w * 0.5} ${base - h * 0.62} L${x - w * 0.1} ${base - h} L${x + w * 0.4} ${base - h * 0.72} L${x + w} ${base} Z`;
  inked(g, shape, shade(g, x - w, 0, x + w, 0, light, dark), ink.black, 3);
  stroke(
    g,
    `M${x - w * 0.1} ${base - h} L${x + w * 0.06} ${base - h * 0.5} L${x - w * 0.16} ${base - 4}`,
    clear(ink.black, 0.35),
    2.4,
  );
}

/** A band of mist or a cloud that drifts past in front of the land. */
const drifting = (y: number, colour: string, ms: number): Layer => ({
  w: 220,
  h: 60,
  y,
  // The mist begins and ends at -14, so it repeats without a jump as long as `ms` equals the
  // length of the clip that holds it.
  draw: (g) => haze(g, 0, 0, 100, 0.2, colour, 0.85),
  moves: { x: keyed([0, -14, 'inOut'], [ms / 2, 14, 'inOut'], [ms, -14]) },
});

/** Clips of the islands that heroes and friends explore. */
export const islandClips: Partial<Record<string, () => Puppet>> = {
  // The entries are functions, so a puppet is built when it is asked for and not on import. The
  // type is partial: a caller has to expect undefined for an unknown name.
  shanhudao: () =>
    clip(3000, [
      ...shallows,
      whole((g) => {
        land(g, ['#a8d470', '#5d9a48']);
        palm(g, -26, 30, 64, -0.2);
        palm(g, 8, 26, 50, 0.34);
        for (const [x, y, s, colour] of [
          [-62, 56, 22, '#ff7f8e'],
          [-42, 66, 18, '#ffb04a'],
          [46, 58, 28, '#ff6f9a'],
          [66, 50, 19, '#c98bff'],
          [24, 66, 18, '#ff8f6a'],
        ] as const)
          coral(g, x, y, s, colour);
      }),
    ]),
  miwujiao: () =>
    clip(4000, [
      ...shallows,
      whole((g) => {
        // There is no beach here. The side rocks come first, the tall one overlaps them, and the
        // two small ones with the lowest base stand in front.
        crag(g, -46, 52, 30, 74);
        crag(g, 46, 50, 32, 92);
        crag(g, 0, 58, 40, 118);
        crag(g, -20, 66, 20, 34);
        crag(g, 30, 66, 18, 28);
      }),
      drifting(0, '#f0f6f8', 4000),
      drifting(40, '#e4eef2', 4000),
    ]),
  baozangwan: () =>
    clip(2600, [
      ...shallows,
      whole((g) => {
        // The cliffs come before the land, so that the beach is painted over their feet.
        crag(g, -48, 40, 38, 78, '#e2c69a', '#8c6a44');
        crag(g, 54, 38, 32, 60, '#e2c69a', '#8c6a44');
        land(g, ['#f0d494', '#d0a45c']);
        palm(g, 52, 34, 56, 0.24);
        drawMotif(g, 'chest', -4, 24, 62, gold);
        for (const [x, y] of [
          [-44, 44],
          [34, 48],
          [44, 42],
        ] as const)
          drawMotif(g, 'coin', x, y, 18, gold);
      }),
      ...sparks(6, 90, 60, gold, 'baozangwan'),
    ]),
  huoshandao: () =>
    clip(3000, [
      ...shallows,
      whole((g) => {
        land(g, ['#7d6a5c', '#4a3a36']);
        // The rim runs from -16 to 18 at y -52. The lava starts at -48, and the crater's oval,
        // drawn last, hides the upper ends of the streams.
        const cone = 'M-62 40 Q-30 10 -16 -52 Q0 -44 18 -52 Q34 8 66 40 Q0 58 -62 40 Z';
        inked(g, cone, shade(g, -50, 0, 50, 0, '#a8786a', '#5a3434', '#2e1a1e'), ink.black, 3.4);
        for (const [width, colour] of [
          [11, '#d8371a'],
          [5, '#ffd24a'],
        ] as const)
          stroke(g, 'M-4 -48 Q-6 -14 -20 8 Q-30 24 -26 42 M8 -48 Q8 -20 22 0 Q32 16 28 38', colour, width);
        inked(g, oval(1, -50, 18, 6), '#ff9a2e', ink.black, 2.4);
      }),
      {
        w: 90,
        h: 90,
        y: -54,
        draw: (g) =>
          fill(g, disc(0, 0, 42), glowing(g, 0, 0, 42, clear('#ffd24a', 0.9), clear('#ff5a1e', 0))),
        alpha: [0.5, 1, 0.5],
      },
      ...sparks(8, 50, 70, scarlet, 'huoshandao').map((layer) => ({ ...layer, y: (layer.y ?? 0) - 60 })),
    ]),
  gumuyu: () =>
    clip(3600, [
      ...shallows,
      whole((g) => {
        land(g, ['#7cc05c', '#37773f']);
        pine(g, -48, 42, 62, '#5e371b', lights.dawn.leaf);
        pine(g, 54, 40, 54, '#5e371b', lights.dawn.leaf, -1);
        // This `blossom` comes from the house drawings and is not the burst of petals with the
        // same name in looks.ts.
        blossom(g, 2, 46, 108, '#5ea648', 5);
        house(g, 34, 52, 38, 1, tiles.slate, { pillars: 2 });
      }),
    ]),
  penglai: () => peak(),
  gudingkuangdong: () => peak(),
  yun: cloudsClose,
  xinhaiyu: setSail,
  shijiantishi: () => hint('ship', scarlet),
  shuaxintishi: () => bubble((g) => drawSign(g, 0, -5, 54, 'refresh', jade.plain)),
  wanchengtishi: () => hint('chest', gold),
};

/** The island of the immortals, above the clouds. */
function peak(): Puppet {
  return clip(4200, [
    ...shallows,
    {
      w: 220,
      h: 220,
      y: -20,
      draw: (g) =>
        fill(g, disc(0, 0, 100), glowing(g, 0, 0, 100, clear('#fff0b8', 0.8), clear('#fff0b8', 0))),
      alpha: [0.6, 1, 0.6],
    },
    whole((g) => {
      crag(g, -44, 48, 34, 76, '#a8dcc8', '#36726c');
      crag(g, 48, 48, 32, 66, '#a8dcc8', '#36726c');
      crag(g, 2, 54, 46, 108, '#c4ecd8', '#3f8478');
      pine(g, -50, -10, 34, '#5e371b', lights.dawn.leaf);
      // The middle crag peaks at 54 - 108 = -54. The pavilion is placed at -32 and painted later,
      // so it stands in front of the peak.
      pavilion(g, 0, -32, 44, '#f6ead0', '#c23a2c', 3);
      blossom(g, 44, 12, 44, '#f7a9bc', 3);
    }),
    drifting(34, '#ffffff', 4200),
    {
      w: 120,
      h: 60,
      x: -48,
      y: 18,
      draw: (g) => cloud(g, 0, 0, 30, '#ffffff', 1, 6),
      moves: { x: keyed([0, -6, 'inOut'], [2100, 10, 'inOut'], [4200, -6]) },
    },
    ...sparks(5, 130, 90, purple, 'penglai'),
  ]);
}

/** Clouds that close over the whole screen and open again. */
function cloudsClose(): Puppet {
  const shapes = [1, 2].map((number) => (g: Pen) => {
    // Created inside the drawing, so a bank does not depend on what was drawn before it. The order
    // of the `next` calls, radius first, is part of the picture.
    const next = random(`bank ${number}`);
    for (let k = 0; k < 16; k++) {
      // A grid of 4 by 4 puffs. For k = 6 the column is 2 and the row 1, so x = 0.5 * 116 = 58 and
      // y = -0.5 * 104 = -52. Radii near the spacing make neighbours overlap.
      const [x, y, r] = [((k % 4) - 1.5) * 116, (Math.floor(k / 4) - 1.5) * 104, 112 + next() * 30];
      const [dx, dy] = [x + (next() - 0.5) * 40, y + (next() - 0.5) * 40];
      fill(g, disc(dx, dy, r), glowing(g, dx, dy - r * 0.2, r, '#ffffff', '#f2f8fc', clear('#cfe0ec', 0)));
    }
  });
  const banks = [-1, 1].flatMap((side) =>
    [-440, -100, 240, 560].map((y, i): Layer => {
      // A bank is 660 wide, so at 150 or 190 its inner edge reaches 180 or 140 past the middle.
      // Both sides therefore overlap while closed, from 450 to 800 ms.
      const [away, near] = [side * 760, side * (150 + (i % 2) * 40)];
      return {
        w: 660,
        h: 620,
        y,
        draw: shapes[i % 2]!,
        moves: {
          x: keyed([0, away, 'out'], [450, near], [800, near, 'in'], [1500, away]),
          scaleX: [side, side],
        },
      };
    }),
  );
  return clip(1500, banks, 1);
}

/** A ship that is ready to sail to the next sea. */
function setSail(): Puppet {
  return clip(2400, [
    { w: 320, h: 200, draw: (g) => halo(g, 0, 0, 96, gold.light, 14), alpha: [0.5, 0.9, 0.5] },
    {
      w: 220,
      h: 180,
      y: -14,
      draw: (g) => junk(g, 0, 46, 104, '#f0d494', '#c8322a', '新'),
      moves: { rotation: keyed([0, -3, 'inOut'], [1200, 3, 'inOut'], [2400, -3]), y: [0, -4, 0] },
    },
    { w: 300, h: 60, y: 50, draw: (g) => brushStroke(g, -140, -26, 280, 52, ink.black, 'set sail') },
    {
      w: 300,
      h: 60,
      y: 50,
      // The words have a layer apart from the ink stroke, so they can swell while the stroke lies
      // still.
      draw: (g) => write(g, '驶向新海域', 0, 0, { size: 34, fill: '#ffe9a8' }),
      moves: both([1, 1.06, 1]),
    },
  ]);
}
