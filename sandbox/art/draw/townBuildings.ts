/*
 * Paints the buildings of the town as functions of a pen and a picture size, gathered by id in the
 * table at the end. A painter derives a middle x and a ground line y from the width and height,
 * and places its parts by offsets from these, some of them shares of the size. Nothing sorts the
 * parts by depth, so the order of the calls decides what covers what: ground first, then the far
 * things, then the near ones. `pasture`, `wood` and `mine` build a painter from a few parameters,
 * while the other scenes are painters themselves. An outline is mostly a black shape with a
 * slightly smaller coloured one on top.
 */
import { livestock } from '../figures/herd';
import { drawAtRest } from '../figures/rig';
import { awning, bamboo, drawGoods } from './city';
import { blossom, flag, house, lantern, platform, roof, signboard, storey, tiles } from './houses';
import { drawMotif } from './motifs';
import { glint } from './ornaments';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  mix,
  oval,
  type Pen,
  poly,
  red,
  shade,
  stroke,
  withRoom,
} from './pen';
import { lights, pine, rock } from './scenes';

/** The buildings of the market town. Each stands with its foot at the lower edge of its picture. */
type Draw = (g: Pen, w: number, h: number) => void;

/**
 * One light for all scenes here, so that the rocks and the pine leaves match from building to
 * building.
 */
const light = lights.dawn;
/**
 * Posts, beams, fences, crates and wagons share these tones; a change here recolours them all.
 */
const timber = { light: '#dcae74', plain: '#a5763f', dark: '#6b4423' };

/** The plot of a building. */
function plot(g: Pen, x: number, y: number, rx: number, ry: number, top: string, low: string) {
  // The dark oval is 3 larger and 4 lower than the ground, so it shows 7 below the front edge,
  // while its back edge falls 1 inside and stays hidden. It must come before the ground.
  fill(g, oval(x, y + 4, rx + 3, ry + 3), clear('#4a3a1e', 0.45));
  fill(g, oval(x, y, rx, ry), shade(g, 0, y - ry, 0, y + ry, top, low));
}

/** A fence round a plot. It draws the far half first, then `inner`, then the near half. */
function fence(g: Pen, x: number, y: number, rx: number, ry: number, inner: () => void) {
  // Draws the posts and rails along one arc. The y axis points down, so angles from π to 2π, where
  // the sine is negative, give the far side.
  const half = (from: number, to: number) => {
    // Eleven angles make ten equal spans, with a post at both ends of the arc.
    const ends = Array.from({ length: 11 }, (_, i) => from + ((to - from) * i) / 10);
    const spot = (a: number): [number, number] => [x + Math.cos(a) * rx, y + Math.sin(a) * ry];
    // The upper rail runs 14 above the ground line and the lower one 6. Only the y of a spot is
    // shifted, so both rails keep the curve of the plot.
    for (const dy of [-14, -6]) {
      const rail = `M${ends
        .map((a) =>
          spot(a)
            .map((n, i) => n + (i ? dy : 0))
            .join(' '),
        )
        .join(' L')}`;
      stroke(g, rail, ink.black, 5);
      stroke(g, rail, timber.light, 2.8);
    }
    // The posts come after the rails and cover them where they cross. A post reaches 3 below its
    // spot, so it seems to stand in the ground.
    for (const a of ends) {
      const [px, py] = spot(a);
      fill(g, box(px - 3.4, py - 20, 6.8, 23, 3), ink.black);
      fill(g, box(px - 2, py - 18.4, 4, 20, 2), timber.light);
    }
  };
  half(Math.PI, Math.PI * 2);
  inner();
  // The near half runs backwards through π/2, the nearest point, and stops 0.03π short of each
  // side. Its end posts thus miss those of the far half: with `ry` 48 they stand about 4.5 lower.
  half(Math.PI * 0.97, Math.PI * 0.03);
}

/**
 * `name` must be one that `livestock` knows, since the `!` makes no check at run time. A `flip` of
 * -1 mirrors the beast.
 */
export const drawBeast = (g: Pen, name: string, x: number, y: number, size: number, flip = 1) =>
  at(g, x, y, size, () => drawAtRest(g, livestock(name)!), 0, flip);

/**
 * An animal with its name already filled in, so that `pasture` can take any of them. A missing
 * `flip` is passed on as undefined, which lets the default of `drawBeast` apply.
 */
type Animal = (g: Pen, x: number, y: number, size: number, flip?: number) => void;
const ox: Animal = (g, x, y, size, flip) => drawBeast(g, 'niu', x, y, size, flip);
const sheep: Animal = (g, x, y, size, flip) => drawBeast(g, 'yang', x, y, size, flip);
const horse: Animal = (g, x, y, size, flip) => drawBeast(g, 'ma', x, y, size, flip);

/**
 * `s` is half the width at the foot, and the top lies 1.5 times `s` above `y`.
 */
function haystack(g: Pen, x: number, y: number, s: number) {
  const shape = `M${x - s} ${y} C${x - s} ${y - s * 1.1} ${x - s * 0.3} ${y - s * 1.5} ${x} ${y - s * 1.5} C${x + s * 0.3} ${y - s * 1.5} ${x + s} ${y - s * 1.1} ${x + s} ${y} Z`;
  stroke(g, shape, ink.black, 4);
  fill(g, shape, shade(g, x - s, 0, x + s, 0, '#f6dc8c', '#e0b254', '#ad7c2c'));
  // The straws spread towards the foot: the one at -0.5 runs from 0.5 `s` left of the middle to
  // 0.7 `s`.
  for (const dx of [-0.5, -0.1, 0.35])
    stroke(g, `M${x + dx * s} ${y - s * 1.1} L${x + dx * s * 1.4} ${y - 4}`, clear('#8a5a1c', 0.5), 1.8);
}

/** A thatched hut. */
function hut(g: Pen, x: number, y: number, w: number) {
  // Straw has the same four tones as a set of tiles, so `roof` can paint thatch too.
  const straw = { light: '#f2d690', plain: '#cf9f4e', dark: '#95692c', deep: '#5c3c16' };
  fill(g, oval(x, y, w * 0.5, 6), 'rgba(20,10,4,.3)');
  storey(g, x, y, w * 0.72, w * 0.32, { wall: '#d8b884', pillars: 4, door: 'open' });
  roof(g, x, y - w * 0.32 + 3, w, w * 0.4, straw, 0.42);
}

/**
 * Returns a painter for one kind of animal. All that stands on the plot is drawn inside the fence
 * callback, so the near rails pass in front of the animals. Their feet go from y + 8 to y + 32 in
 * drawing order, so a nearer animal covers a farther one.
 */
function pasture(animal: Animal, size: number, tone: 'red' | 'slate' | 'jade'): Draw {
  return (g, w, h) => {
    // 58 leaves room for the front of the plot: the radius of 50 and the 7 of dark rim end at h -
    // 1.
    const [x, y] = [w / 2, h - 58];
    plot(g, x, y, w * 0.48, 50, '#cfe08e', '#93b75e');
    fence(g, x, y, w * 0.465, 48, () => {
      at(g, x - w * 0.14, y - 22, 1, () =>
        house(g, 0, 0, w * 0.44, 1, tiles[tone], { wall: '#dcb27c', door: 'open', pillars: 4 }),
      );
      haystack(g, x + w * 0.2, y - 22, 20);
      animal(g, x + w * 0.3, y + 8, size, -1);
      animal(g, x - w * 0.27, y + 20, size);
      animal(g, x + w * 0.05, y + 32, size * 1.1);
    });
  };
}

/** A heap of logs with their ends to the front. */
function logs(g: Pen, x: number, y: number, r: number, colours: readonly [string, string]) {
  // Offsets in log radii, bottom row first. Centres in a row lie 2 radii apart, so the ends touch,
  // and 1.7 is close to the height of a row of stacked circles (√3).
  for (const [dx, dy] of [
    [-2, 0],
    [0, 0],
    [2, 0],
    [-1, -1.7],
    [1, -1.7],
    [0, -3.4],
  ] as const) {
    // The extra `r` lifts the heap so that the lowest logs rest on `y`. With `r` 7 the top log has
    // its centre 30.8 above `y`.
    const [cx, cy] = [x + dx * r, y + dy * r - r];
    // The trunk starts at the middle of its own end and runs to the right, so the round end, drawn
    // later, hides its left edge. The next log in the row then covers most of this trunk.
    fill(g, box(cx, cy - r - 1.6, r * 3.6, r * 2 + 3.2, r), ink.black);
    fill(
      g,
      box(cx, cy - r, r * 3.4, r * 2, r),
      shade(g, 0, cy - r, 0, cy + r, colours[1], mix(colours[1], ink.black, 0.4)),
    );
    fill(g, disc(cx, cy, r + 1.6), ink.black);
    fill(g, disc(cx, cy, r), colours[0]);
    stroke(g, disc(cx, cy, r * 0.5), clear(colours[1], 0.9), 1.6);
  }
}

/**
 * All kinds share one signature so that `wood` can call any of them. `i` only varies the look, and
 * bamboo has no use for it.
 */
const trees: Record<string, (g: Pen, x: number, y: number, s: number, i: number) => void> = {
  // Any remainder other than zero gives 1, even a fraction or a negative one: 1.2 and 3 give 1,
  // while 4 gives -1.
  pine: (g, x, y, s, i) => pine(g, x, y, s * 1.1, '#5a3c26', mix(light.leaf, '#3f7a48', 0.6), i % 2 ? 1 : -1),
  bamboo: (g, x, y, s) => bamboo(g, x, y, s * 1.1),
  mulberry(g, x, y, s, i) {
    blossom(g, x, y, s, '#6fa04a', i);
    // Berries over the finished crown, placed in hundredths of the tree's size. At size 80 the
    // second one lies 8 to the right and 60.8 up. Their radius does not scale.
    for (const [dx, dy] of [
      [-20, -66],
      [10, -76],
      [24, -60],
      [-6, -88],
      [-2, -56],
    ] as const)
      fill(g, disc(x + (dx * s) / 100, y + (dy * s) / 100, 3.4), '#7a2a5a');
  },
};

function wood(kind: keyof typeof trees, wares: readonly [string, string]): Draw {
  return (g, w, h) => {
    const [x, y] = [w / 2, h - 40];
    // The type of `kind` accepts any string, so it is up to the caller to name an entry of
    // `trees`.
    const tree = trees[kind]!;
    plot(g, x, y, w * 0.47, 34, '#a9c274', '#6f9450');
    for (const [dx, dy, s] of [
      [-0.27, -10, 96],
      [-0.1, -22, 112],
      [0.12, -22, 108],
      [0.27, -8, 94],
    ] as const)
      tree(g, x + dx * w, y + dy, s, dx * 10);
    // The hut stands between two groups: the four tall trees are already painted behind it, and
    // two smaller ones follow in front at its sides.
    hut(g, x - w * 0.02, y + 10, w * 0.42);
    tree(g, x - w * 0.33, y + 16, 80, 3);
    tree(g, x + w * 0.33, y + 14, 76, 4);
    logs(g, x + w * 0.16, y + 28, 7, wares);
    // A stump with an axe in it.
    const stump = { x: x - w * 0.24, y: y + 26 };
    fill(g, box(stump.x - 13, stump.y - 15, 26, 18, 5), ink.black);
    fill(g, box(stump.x - 11, stump.y - 13, 22, 14, 4), timber.plain);
    // The cut face takes the first colour of the wares, the same as the ends of the logs beside
    // it.
    fill(g, oval(stump.x, stump.y - 13, 11, 4.4), wares[0]);
    drawMotif(g, 'axe', stump.x + 4, stump.y - 25, 32);
  };
}

/**
 * Six stones in rows of three, two and one, drawn from the bottom up so that upper stones overlap
 * lower ones. All measures are shares of `s`: at 15 the peak of the top stone is about 26.7 above
 * `y`.
 */
function heap(g: Pen, x: number, y: number, s: number, colours: readonly [string, string]) {
  for (const [dx, dy, r] of [
    [-0.9, 0, 0.52],
    [0.9, 0, 0.5],
    [0, 0.06, 0.58],
    [-0.46, -0.56, 0.48],
    [0.46, -0.54, 0.46],
    [0, -1, 0.42],
  ] as const) {
    const [cx, cy, size] = [x + dx * s, y + dy * s - s * 0.4, r * s];
    const lump = poly([
      [cx - size, cy + size * 0.3],
      [cx - size * 0.6, cy - size * 0.7],
      [cx + size * 0.3, cy - size * 0.9],
      [cx + size, cy - size * 0.1],
      [cx + size * 0.7, cy + size * 0.7],
      [cx - size * 0.6, cy + size * 0.8],
    ]);
    stroke(g, lump, ink.black, 3.4);
    fill(g, lump, shade(g, cx - size, cy - size, cx + size, cy + size, ...colours));
    fill(g, oval(cx - size * 0.2, cy - size * 0.4, size * 0.4, size * 0.18), 'rgba(255,255,255,.4)');
  }
}

/**
 * `ore` colours the stones in the heaps and in the wagon, and `glow` tints only the light inside
 * the entrance.
 */
function mine(ore: readonly [string, string], glow: string): Draw {
  return (g, w, h) => {
    const [x, y] = [w / 2, h - 26];
    plot(g, x, y, w * 0.47, 22, '#cfc0a0', '#9d8c6c');
    for (const [dx, dy, s] of [
      [-0.2, -46, 66],
      [0.18, -50, 70],
      [-0.02, -84, 52],
      [-0.34, -8, 44],
      [0.34, -10, 46],
      [0, -14, 62],
    ] as const)
      rock(g, x + dx * w, y + dy, s, light);
    // The arch peaks at y - 64, halfway between its shoulders at y - 44 and the control point at y
    // - 84. The crossbeam from y - 68 to y - 52 later covers that peak.
    const mouth = `M${x - 36} ${y + 2} L${x - 36} ${y - 44} Q${x} ${y - 84} ${x + 36} ${y - 44} L${x + 36} ${y + 2} Z`;
    stroke(g, mouth, ink.black, 6);
    fill(g, mouth, glowing(g, x, y - 20, 60, mix(glow, '#2a1a12', 0.35), '#2a1a12', '#140c08'));
    // The posts reach from 31 to 45 on either side and so hide the upright edges of the mouth at
    // 36.
    for (const dx of [-38, 38]) {
      fill(g, box(x + dx - 7, y - 56, 14, 60, 2), ink.black);
      fill(
        g,
        box(x + dx - 5, y - 54, 10, 57, 1),
        shade(g, x + dx - 5, 0, x + dx + 5, 0, timber.light, timber.dark),
      );
    }
    fill(g, box(x - 52, y - 68, 104, 16, 3), ink.black);
    fill(g, box(x - 50, y - 66, 100, 12, 2), shade(g, 0, y - 66, 0, y - 54, timber.light, timber.dark));
    lantern(g, x, y - 42, 10);
    for (const [dx, dy] of [
      [-0.34, -64],
      [0.3, -74],
      [0.1, -104],
    ] as const)
      heap(g, x + dx * w, y + dy, 8, ore);
    // The rails, and a full wagon that comes out of the mine.
    stroke(g, `M${x - 14} ${y} L${x - 26} ${y + 22} M${x + 14} ${y} L${x + 20} ${y + 22}`, ink.black, 5);
    stroke(g, `M${x - 14} ${y} L${x - 26} ${y + 22} M${x + 14} ${y} L${x + 20} ${y + 22}`, '#a9b3ba', 2.4);
    wagon(g, x - 4, y + 18, 1, ore);
    heap(g, x + w * 0.32, y + 14, 15, ore);
  };
}

/**
 * `y` is the height of the axles, not of the ground: the wheels reach 7 further down, times
 * `size`.
 */
function wagon(g: Pen, x: number, y: number, size: number, ore: readonly [string, string]) {
  at(g, x, y, size, () => {
    // The load comes before the tub, whose front then hides the lower stones.
    heap(g, 0, -16, 11, ore);
    const tub = 'M-24 -22 L24 -22 L18 -2 L-18 -2 Z';
    stroke(g, tub, ink.black, 5);
    fill(g, tub, shade(g, -24, 0, 24, 0, timber.light, timber.plain, timber.dark));
    stroke(g, 'M-22 -15 L22 -15', '#6d7880', 3);
    for (const dx of [-12, 12]) {
      fill(g, disc(dx, 0, 7), ink.black);
      fill(g, disc(dx, 0, 5), '#8b969e');
      fill(g, disc(dx, 0, 2), ink.black);
    }
  });
}

const woodcutting: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 34];
  plot(g, x, y, w * 0.47, 30, '#dfc68e', '#b99a60');
  // The two pines go in first, so the trunk, the axes and the flag can overlap them.
  for (const [dx, s] of [
    [-0.3, 100],
    [0.3, 104],
  ] as const)
    trees.pine!(g, x + dx * w, y - 10, s, dx * 10);
  // The trunk that the player chops.
  fill(g, box(x - 21, y - 112, 42, 118, 6), ink.black);
  fill(g, box(x - 18, y - 109, 36, 112, 5), shade(g, x - 18, 0, x + 18, 0, '#c98f56', '#9a6236', '#5e381c'));
  // Bark marks in three columns 10 apart, each 14 lower than the last. Mark 4 falls in the middle
  // column, at x - 6 and y - 44.
  for (let i = 0; i < 7; i++)
    stroke(g, `M${x - 16 + (i % 3) * 10} ${y - 100 + i * 14} v10`, clear(ink.black, 0.35), 2.2);
  fill(g, oval(x, y - 108, 18, 7), '#f0cf98');
  stroke(g, oval(x, y - 108, 10, 4), '#a5703c', 1.8);
  // The cuts are wedges with their wide side on the trunk's edge and their tip 1.8 from its
  // middle. Each axe below is placed 4 lower than its cut.
  for (const [dx, dy] of [
    [-18, -70],
    [18, -44],
  ] as const)
    fill(
      g,
      poly([
        [x + dx, y + dy - 9],
        [x + dx * 0.1, y + dy],
        [x + dx, y + dy + 9],
      ]),
      '#f6dcae',
    );
  drawMotif(g, 'axe', x - 36, y - 66, 54);
  // The right axe is drawn at the origin of a shifted frame, so that the mirroring turns it on the
  // spot and does not move it across the picture.
  at(g, x + 36, y - 40, 1, () => drawMotif(g, 'axe', 0, 0, 54), 0, -1);
  logs(g, x - w * 0.32, y + 20, 8, ['#f0cf98', '#9a6236']);
  flag(g, x + w * 0.3, y + 14, 92, '#3f7a48', '伐');
};

const lasso: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 46];
  plot(g, x, y, w * 0.47, 40, '#ecd59c', '#c8a868');
  fence(g, x, y, w * 0.46, 38, () => {
    flag(g, x - w * 0.34, y - 4, 96, red.plain, '套');
    flag(g, x + w * 0.26, y - 12, 96, '#2d6a86', '牛');
    ox(g, x + 8, y + 16, 0.46, -1);
    // Outline and rope repeat the same path, so a change to one must be made in the other. Both
    // come after the ox and lie over it.
    stroke(
      g,
      `M${x - 62} ${y - 8} C${x - 50} ${y - 66} ${x - 26} ${y - 60} ${x - 12} ${y - 44}`,
      ink.black,
      5,
    );
    stroke(
      g,
      `M${x - 62} ${y - 8} C${x - 50} ${y - 66} ${x - 26} ${y - 60} ${x - 12} ${y - 44}`,
      '#f0cf98',
      2.6,
    );
    stroke(g, oval(x - 2, y - 46, 25, 10), ink.black, 6);
    stroke(g, oval(x - 2, y - 46, 25, 10), '#f0cf98', 3.2);
  });
};

const quarry: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 36];
  plot(g, x, y, w * 0.47, 32, '#d9c8a2', '#a5926a');
  fill(g, oval(x, y + 2, w * 0.3, 19), ink.black);
  fill(g, oval(x, y + 2, w * 0.285, 17), shade(g, 0, y - 14, 0, y + 18, '#3c2a1c', '#7a6044'));
  for (const [dx, dy, s] of [
    [-0.36, -4, 32],
    [0.37, -6, 30],
    [-0.24, -20, 26],
  ] as const)
    rock(g, x + dx * w, y + dy, s, light);
  // A crane over the pit.
  for (const [from, to] of [
    [
      [-48, 14],
      [-6, -96],
    ],
    [
      [40, 12],
      [-2, -96],
    ],
  ] as const) {
    // The two legs lean together and end 4 apart at the top. The wheel, drawn after them, covers
    // the joint.
    const beam = `M${x + from[0]} ${y + from[1]} L${x + to[0]} ${y + to[1]}`;
    stroke(g, beam, ink.black, 10);
    stroke(g, beam, timber.plain, 6);
  }
  stroke(g, `M${x - 4} ${y - 90} L${x - 4} ${y - 34}`, ink.black, 4);
  stroke(g, `M${x - 4} ${y - 90} L${x - 4} ${y - 34}`, '#f0cf98', 2);
  fill(g, disc(x - 4, y - 92, 10), ink.black);
  fill(g, disc(x - 4, y - 92, 7.6), bronze.plain);
  // At size 0.8 the rim of the tub lies at y - 33.6, just where the rope ends at y - 34, so the
  // wagon seems to hang from it.
  wagon(g, x - 4, y - 16, 0.8, ['#d8fff0', '#4fb893']);
  drawMotif(g, 'gem', x + w * 0.3, y + 12, 40, gold);
  drawMotif(g, 'pickaxe', x - w * 0.3, y + 14, 46);
  flag(g, x + w * 0.36, y - 8, 92, '#8a5a2c', '采');
};

/**
 * `s` is half the width at the foot. The neck narrows to 0.3 `s`, and the red string ties it at
 * 1.4 `s`.
 */
const sack = (g: Pen, x: number, y: number, s: number) => {
  const shape = `M${x - s} ${y} C${x - s * 1.2} ${y - s * 1.2} ${x - s * 0.3} ${y - s * 1.4} ${x - s * 0.3} ${y - s * 1.7} L${x + s * 0.3} ${y - s * 1.7} C${x + s * 0.3} ${y - s * 1.4} ${x + s * 1.2} ${y - s * 1.2} ${x + s} ${y} Z`;
  stroke(g, shape, ink.black, 4);
  fill(g, shape, shade(g, x - s, 0, x + s, 0, '#f2e2ba', '#d2b57c', '#a07f48'));
  stroke(g, `M${x - s * 0.4} ${y - s * 1.4} L${x + s * 0.4} ${y - s * 1.4}`, red.plain, 2.6);
};

function crate(g: Pen, x: number, y: number, s: number) {
  fill(g, box(x - s / 2 - 2, y - s - 2, s + 4, s + 3, 2), ink.black);
  fill(g, box(x - s / 2, y - s, s, s - 1, 1), shade(g, 0, y - s, 0, y, timber.light, timber.plain));
  // The brace comes before the frame, which covers its ends.
  stroke(g, `M${x - s / 2 + 3} ${y - s + 3} L${x + s / 2 - 3} ${y - 4}`, timber.dark, 3);
  stroke(g, box(x - s / 2 + 2, y - s + 2, s - 4, s - 5), timber.dark, 2.4);
}

const warehouse: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 18];
  platform(g, x, y, w * 0.92, 12, 0);
  // Heights are shares of `h` above the platform: the lower wall ends at 0.34, and the upper one
  // runs from 0.5 to 0.62. Each roof is set 3 below the top of its wall so that no gap shows.
  storey(g, x, y - 12, w * 0.78, h * 0.34, { wall: '#e2c391', pillars: 6, door: 'open', lit: '#ffc06a' });
  roof(g, x, y - 12 - h * 0.34 + 3, w * 0.98, h * 0.2, tiles.slate, 0.8);
  storey(g, x, y - 12 - h * 0.5, w * 0.5, h * 0.12, { wall: '#e2c391', pillars: 5, door: 'none' });
  roof(g, x, y - 12 - h * 0.62 + 3, w * 0.7, h * 0.24, tiles.slate, 0.56);
  signboard(g, '仓', x, y - h * 0.4, 34, 32);
  // The third sack stands between the other two and 3 lower, so it must come last. Its size of 11
  // also serves as the test for that lower place.
  for (const [dx, s] of [
    [-0.4, 14],
    [-0.31, 12],
    [-0.35, 11],
  ] as const)
    sack(g, x + dx * w, y + (s === 11 ? 9 : 6), s);
  crate(g, x + w * 0.32, y + 8, 28);
  crate(g, x + w * 0.42, y + 9, 22);
  // The crate of 28 has its top at y - 20, so this one, with its foot at y - 19, rests on it.
  crate(g, x + w * 0.35, y - 19, 22);
};

const stall: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 20];
  fill(g, oval(x, y, w * 0.46, 13), 'rgba(20,10,4,.3)');
  for (const side of [-1, 1]) {
    fill(g, box(x + side * w * 0.33 - 4.5, y - 104, 9, 106), ink.black);
    fill(g, box(x + side * w * 0.33 - 3, y - 103, 6, 104), timber.plain);
  }
  fill(g, box(x - w * 0.33, y - 92, w * 0.66, 60), 'rgba(66,30,14,.55)');
  for (const [i, dx] of [-0.2, 0, 0.2].entries()) lantern(g, x + dx * w, y - 70, i === 1 ? 12 : 10);
  fill(g, box(x - w * 0.37 - 2, y - 44, w * 0.74 + 4, 46, 3), ink.black);
  fill(g, box(x - w * 0.37, y - 42, w * 0.74, 42, 2), shade(g, 0, y - 42, 0, y, '#d9a264', '#8a5a30'));
  // Joints between the boards of the counter, one every 16. A box of almost no width serves as an
  // upright line.
  for (let i = 14; i < w * 0.72; i += 16)
    stroke(g, box(x - w * 0.37 + i, y - 38, 0.1, 36), clear(ink.brown, 0.45), 1.6);
  // `i - 2` centres the five goods: they stand from -0.29 to 0.29 of the width, inside the
  // counter's 0.37.
  for (const [i, goods] of ['cabbage', 'fruit', 'rice', 'cloth', 'vase'].entries())
    drawGoods(g, goods, x + (i - 2) * w * 0.145, y - 51);
  // The awning follows the posts, lanterns and goods because it hangs in front of them.
  awning(g, x, y - 92, w * 0.8, 42, [red.plain, '#fff1d0']);
  flag(g, x + w * 0.33, y + 6, h * 0.8, red.plain, '卖');
  sack(g, x - w * 0.42, y + 8, 13);
  crate(g, x + w * 0.41, y + 10, 26);
};

const supplies: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 16];
  // The house is the backdrop, so it must come before the awning, sign, lanterns and goods laid
  // over its front.
  house(g, x, y, w * 0.94, 2, tiles.red, { door: 'open', lit: '#ffd27a', pillars: 6 });
  awning(g, x, y - h * 0.2, w * 0.66, 24, ['#2f7a68', '#fff1d0']);
  signboard(g, '供货行', x, y - h * 0.4, 84, 27);
  for (const side of [-1, 1]) lantern(g, x + side * w * 0.41, y - h * 0.25, 13);
  flag(g, x - w * 0.42, y, h * 0.62, '#2f7a68', '收');
  crate(g, x - w * 0.27, y + 6, 26);
  sack(g, x - w * 0.38, y + 8, 13);
  sack(g, x + w * 0.4, y + 8, 14);
  sack(g, x + w * 0.3, y + 9, 12);
};

const exchange: Draw = (g, w, h) => {
  const x = w / 2;
  platform(g, x, h - 12, w * 0.9, 18, 46);
  // Foot and roof width of the current storey. The loop changes both as it climbs, starting on top
  // of the platform: 12 + 18 = 30.
  let [y, wide] = [h - 30, w * 0.98];
  for (let i = 0; i < 3; i++) {
    // The walls shrink from 38 to 31 to 24.
    const high = 38 - i * 7;
    storey(g, x, y, wide * 0.66, high, { pillars: 4, door: i ? 'none' : 'open', lit: '#ffe49a' });
    roof(g, x, y - high + 3, wide, i === 2 ? 40 : 22, tiles.gold, i === 2 ? 0.2 : 0.72);
    // The step of 17 is less than the 22 of the roof, so the next storey starts inside the roof
    // below and leaves no gap.
    y -= high + 17;
    wide *= 0.82;
  }
  // Uses the `y` left by the loop, h - 174 after three storeys. The pearl at h - 190 therefore
  // sits at the tip of the last roof, and moves with any change to the loop.
  fill(g, disc(x, y - 16, 9), ink.black);
  fill(g, disc(x, y - 16, 7), glowing(g, x - 2, y - 18, 9, '#fff3b8', '#f2bd3a'));
  glint(g, x, y - 16, 18);
  signboard(g, '宝', x, h - 78, 28, 26);
  for (const side of [-1, 1]) lantern(g, x + side * w * 0.4, h - 62, 12);
  drawMotif(g, 'chest', w * 0.13, h - 22, 36, gold);
  drawMotif(g, 'coin', w * 0.87, h - 24, 34, gold);
};

/**
 * The table is filled when the module loads, so the constants it names must be declared above it.
 * The builders run once here, and their painters keep only the parameters, so one painter serves
 * any picture size. An id that is not listed gives undefined.
 */
export const townBuildings: Record<string, Draw> = {
  build_101: pasture(ox, 0.35, 'red'),
  build_102: pasture(sheep, 0.28, 'slate'),
  build_103: pasture(horse, 0.3, 'jade'),
  build_104: withRoom(0, 10, 0, wood('pine', ['#f0cf98', '#8a5a34'])),
  build_105: withRoom(0, 10, 0, wood('bamboo', ['#e6efb0', '#7fae58'])),
  build_106: withRoom(0, 10, 0, wood('mulberry', ['#f2dcb2', '#a5763f'])),
  build_107: withRoom(0, 13, 0, mine(['#eae6da', '#8d887c'], '#d9c8a2')),
  build_108: withRoom(0, 13, 0, mine(['#d99a74', '#7a4630'], '#ff9a4a')),
  build_109: withRoom(0, 13, 0, mine(['#d8fff0', '#4fb893'], '#6fe0b4')),
  game_0: withRoom(0, 20, 0, woodcutting),
  game_1: lasso,
  game_2: quarry,
  warehouse: withRoom(10, 0, 0, warehouse),
  stall,
  supplies,
  exchange,
};
