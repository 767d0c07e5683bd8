/*
 * Paints water scenes on a canvas-like pen, layer over layer from back to front, so the order of
 * the statements decides what covers what. One scene looks straight down on the sea and another
 * looks out to a horizon; both take their colours from a `Water` palette. Their scatter comes from
 * `random(...)` generators made from a text seed, and an added or removed `next()` call shifts the
 * placement of what follows. The boat and the raft are separate pieces, drawn at a given point
 * over whatever is already there.
 */
import { flag, lantern } from './houses';
import { cloud } from './ornaments';
import {
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  haze,
  ink,
  inked,
  oval,
  type Pen,
  pick,
  random,
  shade,
  stroke,
} from './pen';

/** The colours of a sea: the depths, the shallows, the foam, and the light on the water. */
interface Water {
  /**
   * Exactly two colours, since painters spread them into `shade` as the last gradient stops and
   * also read `deep[1]` for shadows.
   */
  deep: readonly [string, string];
  shallow: string;
  foam: string;
  light: string;
}

/**
 * `satisfies` checks each palette against `Water` yet keeps the literal keys, so a misspelt
 * palette name fails to compile.
 */
export const waters = {
  day: { deep: ['#2d8fa3', '#165a78'], shallow: '#6fd3c4', foam: '#e8fffa', light: '#fff3c4' },
  dusk: { deep: ['#7a5f92', '#2e2f5e'], shallow: '#c98fae', foam: '#ffe9e0', light: '#ffc38a' },
} satisfies Record<string, Water>;

/**
 * Two equal humps side by side. A quadratic curve reaches half the height of its control point, so
 * `s` = 10 puts the control 4.2 up and the crest 2.1 up.
 */
const wave = (x: number, y: number, s: number) =>
  `M${x - s} ${y} Q${x - s / 2} ${y - s * 0.42} ${x} ${y} Q${x + s / 2} ${y - s * 0.42} ${x + s} ${y}`;

/** A longer wave, with a crest and a trough. */
export const swell = (x: number, y: number, s: number, rise = 14) =>
  `M${x - s} ${y} Q${x - s / 2} ${y - rise} ${x} ${y} Q${x + s / 2} ${y + rise} ${x + s} ${y}`;

/** The sea from above, with depths and shallows, waves, drifting clouds and their shadows. */
export function openSea(g: Pen, w: number, h: number, { deep, shallow, foam, light }: Water) {
  // Seeding with the palette's shallow colour gives each palette its own layout.
  const next = random(`sea ${shallow}`);
  g.fillStyle = shade(g, 0, 0, w * 0.5, h, ...deep);
  g.fillRect(0, 0, w, h);
  // Counts follow the area, so density stays the same at any size: 1300 by 800 gives 40 patches.
  for (let i = 0; i < (w * h) / 26000; i++) {
    const [x, y, r] = [next() * w, next() * h, 60 + next() * 170];
    haze(g, x, y, r, 0.55, pick([shallow, deep[1], deep[0], shallow], i), i % 2 ? 0.34 : 0.2);
  }
  for (const [x, y] of [
    [0.14, 0.34],
    [0.62, 0.72],
  ] as const)
    rose(g, w * x, h * y, 118, light);
  // Drawn before the waves, so that they run over the fish and reefs. Its own generator keeps
  // changes in the sea life from moving the swells and clouds below.
  seaLife(g, w, h, { deep, shallow, foam, light }, random(`life ${shallow}`));
  g.lineCap = 'round';
  // Long swells, and the small waves between them.
  for (let i = 0; i < h / 26; i++) {
    // One swell per band of 26. The jitter stays under 20, so rows keep their order: row 1 starts
    // between 26 and 46, row 2 at 52 or lower.
    const [x, y, s] = [next() * w, i * 26 + next() * 20, 90 + next() * 150];
    stroke(g, swell(x, y, s), clear(foam, 0.09), 7);
  }
  for (let i = 0; i < (w * h) / 7400; i++) {
    const [x, y, s] = [next() * w, next() * h, 7 + next() * 13];
    // The dark line sits 2.4 lower and goes first, leaving a shadow under the foam line.
    stroke(g, wave(x, y + 2.4, s), clear(deep[1], 0.4), 2);
    stroke(g, wave(x, y, s), clear(foam, 0.22 + next() * 0.3), 1.8);
  }
  for (let i = 0; i < (w * h) / 60000; i++)
    fill(g, oval(next() * w, next() * h, 3 + next() * 5, 1.6), clear(light, 0.75));
  for (let i = 0; i < w / 240; i++) {
    const [x, y, s] = [next() * w, next() * h, 70 + next() * 40];
    // The shadow falls to the lower right and comes before its cloud, which may overlap it.
    fill(g, oval(x + 40, y + 70, s * 1.1, s * 0.24), clear(deep[1], 0.3));
    cloud(g, x, y, s, clear('#ffffff', 0.16), i % 2 ? 1 : -1, 9);
  }
}

/** A compass rose, as on a chart. */
function rose(g: Pen, x: number, y: number, r: number, colour: string) {
  const line = clear(colour, 0.22);
  for (const [ring, width] of [
    [r, 3],
    [r * 0.9, 1.4],
    [r * 0.3, 1.4],
  ] as const)
    stroke(g, disc(x, y, ring), line, width);
  // Sixteen ticks, 22.5 degrees apart, run inward from the second ring. Even ones are longer,
  // which marks the eight main directions.
  for (let i = 0; i < 16; i++)
    at(g, x, y, 1, () => fill(g, box(-0.8, -r * 0.9, 1.6, i % 2 ? 7 : 13), line), i * 22.5);
  // The short diagonal points come first, so the long upright and level ones overlap them at the
  // centre.
  for (const [turn, long] of [
    [45, 0.56],
    [0, 0.84],
  ] as const)
    for (let i = 0; i < 4; i++)
      at(
        g,
        x,
        y,
        1,
        () => {
          // Each point is two triangles sharing the middle line; the stronger right half makes it
          // look folded.
          fill(g, `M0 0 L0 ${-r * long} L${r * 0.13} ${-r * 0.13} Z`, clear(colour, 0.3));
          fill(g, `M0 0 L0 ${-r * long} L${-r * 0.13} ${-r * 0.13} Z`, clear(colour, 0.12));
        },
        turn + i * 90,
      );
}

/** A fish seen from above. It swims to the right. */
const fish = 'M13 0 Q6 -6 -5 -2 L-13 -6 L-10 0 L-13 6 L-5 2 Q6 6 13 0 Z';
/**
 * Mirrored about y = 0 with its nose at x = 96, so it faces right like the fish and the same turn
 * suits both.
 */
const whale =
  'M96 0 Q84 -25 34 -23 L20 -44 L8 -22 Q-36 -18 -70 -5 Q-92 -12 -108 -30 Q-112 -8 -98 0 Q-112 8 -108 30 Q-92 12 -70 5 Q-36 18 8 22 L20 44 L34 23 Q84 25 96 0 Z';

/** Fish as shadows below the waves, and reefs. */
function seaLife(g: Pen, w: number, h: number, { deep, foam }: Water, next: () => number) {
  // Nine groups spread over five columns; numbers 1 and 5 are whales, the other seven are schools.
  for (let i = 0; i < 9; i++) {
    const [x, y, turn] = [(0.08 + (i % 5) * 0.2 + next() * 0.1) * w, next() * h, next() * 70 - 35];
    if (i % 4 === 1) {
      at(g, x, y, 1, () => fill(g, whale, clear(deep[1], 0.5)), turn, i % 2 ? 1 : -1);
      continue;
    }
    for (let k = 0; k < 11; k++) {
      // Fish stray up to 65 sideways and 31 up or down from the centre of the school, and turn at
      // most 16 degrees from its heading, so they swim together.
      const [dx, dy] = [(next() - 0.5) * 130, (next() - 0.5) * 62];
      at(
        g,
        x + dx,
        y + dy,
        0.7 + next() * 0.4,
        () => fill(g, fish, clear(deep[1], 0.55)),
        turn + next() * 16,
      );
    }
  }
  for (let i = 0; i < 8; i++) {
    // Four columns with two reefs each, such as 0 and 4. The jitter of 0.16 is less than the step
    // of 0.25, so the centres of neighbouring columns stay apart.
    const [x, y] = [(0.06 + (i % 4) * 0.25 + next() * 0.16) * w, (0.05 + next() * 0.9) * h];
    at(g, x, y, 0.7 + next() * 0.7, () => reef(g, foam), 0, i % 2 ? 1 : -1);
  }
}

/** Rocks on which the waves break. */
function reef(g: Pen, foam: string) {
  // Foam goes down first, and the stones then hide its middle.
  stroke(g, oval(0, 7, 44, 12), clear(foam, 0.5), 2.4);
  stroke(g, oval(0, 7, 34, 9), clear(foam, 0.85), 3);
  // The tallest stone is last, so it stands in front of the two beside it.
  for (const [x, r] of [
    [-14, 17],
    [15, 13],
    [1, 24],
  ] as const) {
    const stone = `M${x - r * 0.7} 9 L${x - r * 0.4} ${-r * 0.5} L${x + r * 0.1} ${-r} L${x + r * 0.6} ${-r * 0.3} L${x + r * 0.8} 9 Z`;
    inked(g, stone, shade(g, x - r, 0, x + r, 0, '#b9c0b8', '#6c7a7c', '#39474e'), ink.black, 2.6);
  }
}

/** A junk under sail. Its waterline lies at y. */
export function junk(
  g: Pen,
  x: number,
  y: number,
  size: number,
  sail: string,
  banner = '#c8322a',
  word = '',
) {
  // Everything below uses a drawing 100 units to the scale, with the hull 124 wide, so `size` 50
  // gives a hull of 62. The matching `restore` keeps this scale from reaching later drawings.
  g.save();
  g.translate(x, y);
  g.scale(size / 100, size / 100);
  for (const [mast, top, reach] of [
    [-22, -92, 30],
    [20, -76, 24],
  ] as const) {
    // The wider black line lies under the brown one and shows 1.3 on each side as an outline.
    stroke(g, `M${mast} -14 V${top}`, ink.black, 6);
    stroke(g, `M${mast} -14 V${top}`, '#9a6234', 3.4);
    const cloth = `M${mast - 5} ${top + 8} Q${mast + reach + 8} ${top + 12} ${mast + reach} ${top + 30} L${mast + reach + 4} -24 Q${mast + 8} -18 ${mast - 9} -24 Z`;
    inked(g, cloth, shade(g, mast - 8, 0, mast + reach, 0, sail, '#fff4dc'), ink.black, 2.6);
    for (let k = 1; k < 4; k++) {
      // Three battens split the sail into four equal parts. For `top` = -92 they start at -69, -54
      // and -39. Inside this loop the name hides the imported `at`.
      const at = top + 8 + (k * (-24 - top - 8)) / 4;
      stroke(
        g,
        `M${mast - 7} ${at} Q${mast + 10} ${at + 5} ${mast + reach + 1} ${at + 3}`,
        clear(ink.brown, 0.6),
        2,
      );
    }
  }
  flag(g, -22, -88, 30, banner, word);
  const hull = 'M-62 -28 L-48 -12 H40 L62 -24 L50 8 Q0 18 -44 8 Z';
  inked(g, hull, shade(g, 0, -24, 0, 12, '#c07a44', '#7a4426', '#3e2113'), ink.black, 3.4);
  stroke(g, 'M-50 -4 Q0 4 54 -8', '#f2bd3a', 2.6);
  lantern(g, -56, -34, 7);
  // Comes after the hull, so the wave laps over its lower edge.
  stroke(g, swell(-2, 11, 66, 9), '#f2fffc', 4);
  g.restore();
}

/** A view over the water to distant land. The horizon lies at four tenths of the height. */
export function seaView(g: Pen, w: number, h: number, seed: string, { deep, shallow, foam, light }: Water) {
  const next = random(seed);
  const horizon = h * 0.42;
  g.fillStyle = shade(g, 0, 0, 0, horizon, '#6fb3d0', '#cfe9e4', light);
  // One unit of overlap prevents a thin gap between sky and water.
  g.fillRect(0, 0, w, horizon + 1);
  // The glow reaches below the horizon: with `h` = 100 its lower edge is at 55 and the horizon at
  // 42. The water painted later covers that part.
  fill(
    g,
    disc(w * 0.76, horizon * 0.5, h * 0.34),
    glowing(g, w * 0.76, horizon * 0.5, h * 0.34, clear('#fffbe8', 0.95), clear('#fffbe8', 0)),
  );
  for (let i = 0; i < 4; i++)
    cloud(
      g,
      next() * w,
      horizon * (0.2 + next() * 0.4),
      26 + next() * 20,
      clear('#ffffff', 0.85),
      i % 2 ? 1 : -1,
      5,
    );
  // The land stands on the horizon line in three places 0.36 of the width apart, each shifted by
  // up to 0.1.
  for (let i = 0; i < 3; i++) {
    const [x, s] = [w * (0.1 + 0.36 * i + next() * 0.1), 40 + next() * 50];
    fill(
      g,
      `M${x - s} ${horizon} Q${x - s * 0.4} ${horizon - s * 0.5} ${x} ${horizon - s * 0.34} Q${x + s * 0.5} ${horizon - s * 0.2} ${x + s} ${horizon} Z`,
      clear('#3f7a86', 0.6),
    );
  }
  g.fillStyle = shade(g, 0, horizon, 0, h, shallow, ...deep);
  g.fillRect(0, horizon, w, h - horizon);
  // Squaring `depth` crowds waves near the horizon, while size, strength and line width grow
  // towards the viewer. With `h` = 400, a depth of 0.5 gives y = 230, only a quarter of the way
  // down, with a half-length of 14 and a width of 2.
  for (let i = 0; i < (w * h) / 1500; i++) {
    const depth = next();
    const y = horizon + 4 + depth * depth * (h - horizon);
    stroke(g, wave(next() * w, y, 5 + depth * 18), clear(foam, 0.25 + depth * 0.3), 1.2 + depth * 1.6);
  }
}

/** Planks, ropes and a box that float on the waves. */
export function raft(g: Pen, x: number, y: number) {
  // Planks are 10 high but 8 apart, so each overlaps the one before by 2.
  for (let i = 0; i < 4; i++)
    inked(g, box(x - 66 + i * 4, y - 6 + i * 8, 124, 10, 3), i % 2 ? '#a8703e' : '#c08a52', ink.black, 2.4);
  stroke(g, swell(x, y + 30, 84), '#f2fffc', 5);
}
