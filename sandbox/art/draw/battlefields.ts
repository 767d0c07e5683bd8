/*
 * Paints the scenery of a battle in three separate layers: distant sky and mountains, a skyline,
 * and the ground. `battlefield` is the way in: it turns the id into a light and a land, seeds the
 * random numbers, and shifts the canvas so that the helpers can work in coordinates of the whole
 * game. For the middle layer `hills` paints the land and returns its height, which several
 * skylines use to set things on it. For the near layer `field` must run before `relics`, which
 * puts arrows, rocks and grass on top.
 */
import { foreground } from './foregrounds';
import { blossom, flag, house, lantern, roof, storey, tiles } from './houses';
import { drawMotif } from './motifs';
import {
  apart,
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  ink,
  inside,
  mix,
  orange,
  oval,
  type Pen,
  pick,
  poly,
  random,
  red,
  shade,
  stroke,
  strokes,
  texture,
} from './pen';
import { hills, type Light, lights, mistBand, pavilion, pine, ridge, rock, sky, tent } from './scenes';

/** Draws what stands between the fighters and the mountains. `top` returns the height of the land at a place. */
type Skyline = (g: Pen, w: number, top: (x: number) => number, light: Light, next: () => number) => void;

const timber = '#7a4a2c';

function palisade(g: Pen, from: number, to: number, y: number, h: number) {
  // Stakes are 13 wide and start every 15, which leaves a gap of 2. The last may reach past `to`:
  // from -6 to 330 it starts at 324 and ends at 337.
  for (let x = from; x < to; x += 15) {
    const stake = poly([
      [x, y],
      [x, y - h + 8],
      [x + 6.5, y - h],
      [x + 13, y - h + 8],
      [x + 13, y],
    ]);
    stroke(g, stake, ink.black, 2.4);
    fill(g, stake, shade(g, x, 0, x + 13, 0, '#a87448', timber, '#4a2a18'));
  }
  for (const up of [0.35, 0.7]) {
    fill(g, box(from - 3, y - h * up - 1, to - from + 6, 7), ink.black);
    fill(g, box(from - 2, y - h * up, to - from + 4, 5), '#8f5c38');
  }
}

function watchtower(g: Pen, x: number, y: number, size: number) {
  at(g, x, y, size / 100, () => {
    g.lineCap = 'round';
    strokes(
      g,
      'M-26 0 L-18 -76 M26 0 L18 -76 M-24 -14 L20 -58 M24 -14 L-20 -58',
      [ink.black, 9],
      [timber, 5.5],
    );
    fill(g, box(-31, -104, 62, 31, 2), ink.black);
    fill(g, box(-29, -102, 58, 27, 2), shade(g, 0, -102, 0, -75, '#b07c4e', '#6a3f26'));
    for (const dx of [-24, 21]) fill(g, box(dx, -130, 4, 30), ink.dark);
    roof(g, 0, -126, 86, 30, tiles.red, 0.3);
    flag(g, 0, -154, 40, red.plain);
  });
}

/** A wall with battlements, and a gate with its tower every now and then. */
function cityWall(g: Pen, w: number, y: number, stone: [string, string], tile = tiles.slate) {
  const high = 104;
  for (let x = -6; x < w; x += 32) {
    fill(g, box(x - 1.5, y - high - 17, 22, 20), ink.black);
    fill(g, box(x, y - high - 15, 19, 20), stone[0]);
  }
  // The wall is painted after the battlements and hides their lowest 5 points, so no gap shows
  // between them.
  fill(g, box(-4, y - high - 2, w + 8, high + 30), ink.black);
  fill(g, box(-4, y - high, w + 8, high + 30), shade(g, 0, y - high, 0, y, ...stone));
  for (let row = 0; row < 7; row++)
    for (let x = row % 2 ? -16 : 0; x < w; x += 34)
      stroke(g, box(x, y - high + row * 15 + 4, 34, 15), clear(ink.black, 0.14), 1.4);
  for (const x of [w * 0.27, w * 0.79]) {
    fill(
      g,
      `M${x - 34} ${y + 20} L${x - 34} ${y - 50} Q${x} ${y - 94} ${x + 34} ${y - 50} L${x + 34} ${y + 20} Z`,
      ink.black,
    );
    fill(
      g,
      `M${x - 28} ${y + 20} L${x - 28} ${y - 46} Q${x} ${y - 84} ${x + 28} ${y - 46} L${x + 28} ${y + 20} Z`,
      shade(g, x - 28, 0, x + 28, 0, '#7a2a1c', '#b5452f', '#5a1a14'),
    );
    for (let i = 0; i < 9; i++)
      fill(g, disc(x - 18 + (i % 3) * 18, y - 34 + Math.floor(i / 3) * 16, 2.4), '#f2bd3a');
    storey(g, x, y - high - 4, 150, 44, { door: 'none', pillars: 5 });
    roof(g, x, y - high - 46, 206, 54, tile, 0.5);
  }
  for (const x of [w * 0.06, w * 0.48, w * 0.58, w * 0.97]) flag(g, x, y - high, 74, red.plain);
}

function ship(g: Pen, x: number, y: number, size: number, sail: string) {
  at(g, x, y, size / 100, () => {
    fill(g, oval(0, 3, 64, 7), clear(ink.black, 0.35));
    fill(g, box(-2.5, -104, 5, 96), ink.black);
    const cloth = 'M4 -98 Q44 -72 40 -24 L4 -18 Z M-4 -92 Q-34 -70 -32 -26 L-4 -20 Z';
    stroke(g, cloth, ink.black, 5);
    fill(g, cloth, sail);
    for (const dy of [-80, -62, -44]) stroke(g, `M-30 ${dy} L38 ${dy}`, clear(ink.black, 0.3), 1.6);
    const hull = 'M-66 -22 Q-54 4 -34 6 L38 6 Q58 2 70 -26 L52 -14 L-50 -14 Z';
    stroke(g, hull, ink.black, 5);
    fill(g, hull, shade(g, 0, -24, 0, 6, '#a8623a', '#4f2817'));
    lantern(g, 58, -34, 9);
  });
}

/** Rock that rises steeply out of the land. */
function cliff(g: Pen, x: number, y: number, w: number, h: number, light: Light, next: () => number) {
  const stone = mix(light.near, light.far, 0.45);
  const points: [number, number][] = [[x - w / 2, y + 30]];
  // The sine makes the middle highest: at both ends a peak has 0.55 of `h`, at i = 3 the whole of
  // it, and chance adds up to 0.16. A cliff with an `h` of 230 thus rises between 230 and 266.8 in
  // the middle.
  for (let i = 0; i <= 6; i++) {
    const t = i / 6;
    points.push([
      x - w / 2 + w * (0.08 + t * 0.84),
      y - h * (0.55 + 0.45 * Math.sin(t * Math.PI)) - next() * h * 0.16,
    ]);
  }
  points.push([x + w / 2, y + 30]);
  const shape = poly(points);
  g.lineJoin = 'round';
  stroke(g, shape, mix(light.near, ink.black, 0.55), 5);
  fill(
    g,
    shape,
    shade(g, x - w / 2, 0, x + w / 2, 0, mix(stone, '#ffffff', 0.3), stone, mix(stone, ink.black, 0.4)),
  );
  inside(g, shape, () => {
    for (let i = 0; i < 12; i++) {
      const [sx, sy] = [x + (next() - 0.5) * w, y - next() * h];
      stroke(
        g,
        `M${sx} ${sy} L${sx + 7} ${sy + 34} L${sx - 3} ${sy + 70}`,
        clear(ink.black, 0.2),
        2 + next() * 3,
      );
    }
    // The first and last points are the feet of the rock, so the haze lies only on the seven
    // points between them.
    for (const [px, py] of points.slice(1, -1))
      fill(g, oval(px, py + 3, w * 0.1, 9), clear(light.mist, 0.55));
  });
}

function ruin(g: Pen, x: number, y: number, size: number, burns: boolean) {
  at(g, x, y, size / 100, () => {
    const wall = 'M-50 4 L-50 -44 L-38 -60 L-28 -42 L-10 -52 L0 -30 L18 -36 L26 -58 L44 -50 L50 4 Z';
    stroke(g, wall, ink.black, 5);
    fill(g, wall, shade(g, 0, -60, 0, 4, '#b9a58a', '#6a5444'));
    fill(g, 'M-14 4 L-14 -22 Q0 -34 14 -22 L14 4 Z', ink.dark);
    for (const dx of [-46, 40]) fill(g, box(dx, -84, 7, 88), '#4a1c14');
    stroke(g, 'M-46 -84 L-10 -66 M46 -84 L20 -72', ink.dark, 7);
    // This leaves only the callback, so `at` still gets to finish its own work.
    if (!burns) return;
    fill(g, disc(0, -50, 90), glowing(g, 0, -50, 90, 'rgba(255,150,60,.55)', 'rgba(255,120,40,0)'));
    drawMotif(g, 'fire', -26, -62, 56, orange);
    drawMotif(g, 'fire', 26, -66, 44, orange);
  });
}

const trees = (g: Pen, x: number, y: number, size: number, light: Light, flip = 1) =>
  pine(g, x, y, size, mix(light.near, ink.black, 0.3), light.leaf, flip);

function bamboo(g: Pen, x: number, y: number, h: number, light: Light, next: () => number) {
  const stem = mix(light.leaf, '#8fbf5a', 0.45);
  const lean = (next() - 0.5) * 26;
  g.lineCap = 'butt';
  stroke(g, `M${x} ${y} Q${x} ${y - h * 0.6} ${x + lean} ${y - h}`, ink.dark, 9);
  stroke(g, `M${x} ${y} Q${x} ${y - h * 0.6} ${x + lean} ${y - h}`, stem, 6);
  for (let i = 1; i < 9; i++) {
    const up = i / 9;
    // The stem is a curve whose control point stands straight above the root, so its sideways
    // shift grows with the square of the way up. The same square keeps knots and leaves on it: two
    // thirds up they have moved 4/9 of `lean`.
    fill(g, box(x - 4 + lean * up * up, y - h * up, 8, 2), ink.dark);
    if (i < 4) continue;
    for (const side of [-1, 1])
      fill(
        g,
        oval(x + lean * up * up + side * 15, y - h * up + 6, 17, 3.6, side * 0.5),
        mix(light.leaf, '#9fd070', next() * 0.5),
      );
  }
}

/**
 * Several places are fixed numbers that suit the 960 width of the middle layer, such as a flag at
 * 900 and trees at 930, so another width would need new ones.
 */
const skylines = {
  camp(g, w, top, light) {
    for (const [x, size] of [
      [60, 62],
      [238, 78],
      [420, 58],
      [610, 74],
      [820, 64],
    ] as const)
      tent(g, x, top(x) + 6, size, size > 70 ? red.plain : '#d9c49a');
    // The two fences leave a gate from 330 to 470, and the watchtowers at 338 and 462 stand on
    // either side of it.
    palisade(g, -6, 330, 468, 52);
    palisade(g, 470, w + 8, 468, 52);
    for (const x of [338, 462]) watchtower(g, x, 470, 112);
    for (const x of [140, 540, 720, 900]) flag(g, x, 462, 104, x % 40 ? red.plain : '#2d6a86');
    trees(g, 930, top(930), 110, light, -1);
  },
  wall(g, w, _top, light) {
    cityWall(g, w, 462, [mix('#c9b394', light.sky[1], 0.25), mix('#7d6a58', light.near, 0.3)], tiles.red);
  },
  river(g, w, _top, light, next) {
    const water = box(0, 372, w, 110);
    fill(g, water, shade(g, 0, 372, 0, 482, mix(light.mist, light.sky[1], 0.5), light.sky[1], light.sky[0]));
    inside(g, water, () => {
      for (let i = 0; i < 70; i++) {
        const [x, y] = [next() * w, 376 + next() * 100];
        fill(g, oval(x, y, 12 + next() * 26, 1.4), clear(light.sun, 0.25 + next() * 0.3));
      }
    });
    const sails = ['#b5352a', '#e6d3a4', '#3f6f92'];
    // Ships with an odd index lie farther away: higher up, at 426 instead of 452, and smaller, at
    // 92 instead of 128.
    for (const [i, x] of [70, 236, 396, 560, 716, 880].entries())
      ship(g, x, i % 2 ? 426 : 452, i % 2 ? 92 : 128, pick(sails, i));
  },
  village(g, w, top, light) {
    for (const [x, size, floors, tile] of [
      [104, 170, 1, tiles.slate],
      [330, 196, 2, tiles.red],
      [566, 160, 1, tiles.gold],
      [790, 200, 2, tiles.slate],
    ] as const)
      house(g, x, 466, size, floors, tile);
    for (const x of [216, 452, 678, 918]) blossom(g, x, 470, 118, light.leaf, x);
    trees(g, 20, top(20) + 20, 100, light);
    for (let x = 0; x < w; x += 26) fill(g, box(x, 452, 5, 26, 2), timber);
    fill(g, box(0, 458, w, 5), timber);
  },
  pass(g, _w, _top, light, next) {
    for (const [x, wide, high] of [
      [90, 250, 230],
      [330, 190, 150],
      [640, 200, 160],
      [880, 260, 240],
    ] as const)
      cliff(g, x, 468, wide, high, light, next);
    storey(g, 486, 470, 150, 76, { door: 'closed', wall: '#b9b0a4' });
    roof(g, 486, 396, 210, 56, tiles.slate, 0.5);
    for (const x of [392, 580]) flag(g, x, 470, 116, red.plain);
    for (const x of [210, 752]) trees(g, x, 472, 116, light, x > 400 ? -1 : 1);
  },
  ruins(g, w, _top, light, next) {
    cliff(g, 210, 462, 180, 110, light, next);
    for (const [i, x] of [90, 330, 520, 720, 890].entries()) ruin(g, x, 470, 130 + (i % 2) * 40, i % 2 === 0);
    for (let x = 30; x < w; x += 190) flag(g, x, 470, 92, '#7a2a20');
  },
  grove(g, w, top, light, next) {
    // The order in which `next` is called decides the picture: foot, height, then what `bamboo`
    // takes itself. Changing it would rearrange the grove.
    for (let x = 6; x < w; x += 21) bamboo(g, x, top(x) + 60 + next() * 24, 190 + next() * 90, light, next);
    pavilion(g, 480, 470, 130, mix(light.mist, '#d9b080', 0.5), mix(light.near, ink.black, 0.2), 2);
  },
  temple(g, _w, top, light) {
    house(g, 480, 468, 300, 3, tiles.gold);
    for (const x of [180, 790]) house(g, x, 468, 180, 2, tiles.jade);
    for (const x of [36, 300, 664, 930]) trees(g, x, top(x) + 40, 140, light, x > 480 ? -1 : 1);
    for (const x of [276, 330, 630, 690]) lantern(g, x, 424, 16);
  },
  wild(g, w, top, light, next) {
    for (const [x, wide, high] of [
      [130, 210, 190],
      [500, 170, 130],
      [830, 230, 210],
    ] as const)
      cliff(g, x, 466, wide, high, light, next);
    for (let x = 20; x < w; x += 92)
      trees(g, x, top(x) + 44, 110 + next() * 70, light, next() < 0.5 ? 1 : -1);
  },
} satisfies Record<string, Skyline>;

/**
 * Because `skylines` is checked with `satisfies`, its own keys survive as a union, so a name that
 * has no skyline is rejected in the table of lands.
 */
type Land = keyof typeof skylines;

/** The light and the skyline of each land, by the number of the land. */
const LANDS: readonly (readonly [keyof typeof lights, keyof typeof skylines])[] = [
  ['dawn', 'camp'],
  ['dusk', 'wall'],
  ['night', 'river'],
  ['autumn', 'village'],
  ['snow', 'pass'],
  ['parchment', 'ruins'],
  ['dawn', 'grove'],
  ['dusk', 'temple'],
  ['night', 'wild'],
  ['autumn', 'camp'],
  ['snow', 'wall'],
  ['parchment', 'river'],
  ['dawn', 'wild'],
  ['dusk', 'ruins'],
  ['night', 'temple'],
  ['autumn', 'grove'],
];

/**
 * Five blades fan out from nearly one root: `dx` says how far each leans and `up` how tall it is,
 * both as a share of `s`. Below a size of about 17 the lines stay 1.2 wide, so that distant grass
 * does not vanish.
 */
function tuft(g: Pen, x: number, y: number, s: number, colour: string) {
  for (const [dx, up] of [
    [-0.6, 0.6],
    [-0.25, 0.95],
    [0.1, 1.1],
    [0.4, 0.85],
    [0.75, 0.55],
  ] as const)
    stroke(
      g,
      `M${x + dx * s * 0.3} ${y} Q${x + dx * s * 0.4} ${y - up * s * 0.6} ${x + dx * s} ${y - up * s}`,
      colour,
      Math.max(1.2, s * 0.07),
    );
}

/** The ground of a battlefield: trampled in the middle, green at its edges. */
function field(g: Pen, w: number, h: number, horizon: number, light: Light, next: () => number) {
  const line = ridge(next, w * 2, 9);
  const points: [number, number][] = [];
  // Steps of 16 reach the right edge exactly when `w` is a multiple of 16, as 1280 is. Otherwise
  // the outline would slant from the last point down to the corner.
  for (let x = 0; x <= w; x += 16) points.push([x, horizon - line(x)]);
  const shape = poly([...points, [w, h], [0, h]]);
  const [near, deep] = light.ground;
  fill(
    g,
    shape,
    shade(g, 0, horizon - 20, 0, h, mix(near, light.mist, 0.4), near, mix(near, deep, 0.55), deep),
  );
  // The patch is painted as a circle, and the vertical scale presses it into an oval. With radii
  // of 190 and 95, a point 190 below the centre ends up 95 below it.
  const flat = (x: number, y: number, rx: number, ry: number, colour: string, alpha: number) =>
    apart(g, () => {
      g.translate(x, y);
      g.scale(1, ry / rx);
      fill(
        g,
        disc(0, 0, rx),
        glowing(g, 0, 0, rx, clear(colour, alpha), clear(colour, alpha * 0.6), clear(colour, 0)),
      );
    });
  inside(g, shape, () => {
    for (let i = 0; i < 46; i++) {
      const depth = next();
      // The exponent crowds the patches towards the horizon, as distance does: a depth of 0.5
      // lands at 0.38 of the way down.
      const y = horizon + depth ** 1.4 * (h - horizon);
      flat(
        next() * w,
        y,
        70 + depth * 190,
        12 + depth * 44,
        pick([deep, mix(near, '#ffffff', 0.3), light.leaf], i),
        0.34,
      );
    }
    const earth = mix(mix(near, light.mist, 0.45), '#b08a5a', 0.3);
    for (let x = -40; x < w + 120; x += 130)
      flat(x, horizon + 190 + (next() - 0.5) * 60, 190, 92 + next() * 30, earth, 0.62);
    g.lineCap = 'round';
    // Stones and grass. Both are larger when they are nearer.
    for (let i = 0; i < 150; i++) {
      const depth = next();
      // The same depth sets place and size, so a stone at the far end has a radius of 1.6 and one
      // at the near end almost 7.6.
      const [x, y, s] = [next() * w, horizon + 20 + depth * (h - horizon), 1.6 + depth * 6];
      fill(g, oval(x + 1, y + s * 0.4, s * 1.2, s * 0.5), clear(ink.black, 0.25));
      fill(g, oval(x, y, s, s * 0.62), mix(mix(near, light.far, 0.5), '#ffffff', next() * 0.25));
    }
    const blade = mix(light.leaf, near, 0.35);
    for (let i = 0; i < 190; i++) {
      const depth = next();
      const y = horizon + 12 + depth * (h - horizon);
      // In the trampled band three of four tufts are left out, since only multiples of 4 get past
      // this line. A skipped tuft has used up one random number, a drawn one uses two.
      if (y > horizon + 120 && y < horizon + 290 && i % 4) continue;
      tuft(g, next() * w, y, 6 + depth * 24, mix(blade, i % 3 ? deep : '#ffffff', i % 3 ? 0.2 : 0.16));
    }
  });
}

/** Arrows and other things that earlier fights left on the field, and the edge of the grass in the foreground. */
function relics(
  g: Pen,
  { w, h, horizon, light, kind }: { w: number; h: number; horizon: number; light: Light; kind: Land },
  next: () => number,
) {
  const arrow = (x: number, y: number, s: number) => {
    const lean = (next() - 0.5) * s * 0.9;
    g.lineCap = 'round';
    stroke(g, `M${x} ${y} L${x + lean} ${y - s}`, ink.dark, 3.6);
    stroke(g, `M${x} ${y} L${x + lean} ${y - s}`, '#c79a62', 1.8);
    for (const side of [-1, 1])
      stroke(g, `M${x + lean * 0.72} ${y - s * 0.72} L${x + lean + side * 4} ${y - s - 2}`, '#f1e4c6', 2.2);
  };
  for (let i = 0; i < 15; i++) {
    // `y` is kept because the length depends on it too. Arrows stand from 40 below the horizon to
    // 80 above the bottom edge, and grow from about 17.5 to 39 on the way.
    const y = horizon + 40 + next() * (h - horizon - 120);
    arrow(next() * w, y, 16 + ((y - horizon) / (h - horizon)) * 26);
  }
  for (let i = 0; i < 6; i++) rock(g, next() * w, h * (0.72 + next() * 0.2), 18 + next() * 28, light);
  foreground(g, { foot: h, light, kind }, next);
  const dark = mix(mix(light.leaf, light.ground[1], 0.5), ink.black, 0.5);
  // This strip covers what tall phones show below the game. From 1130 it runs 222 down to 1352, a
  // little past the 1348 where the layer ends. `BEYOND` is declared further down, which works
  // because this function is called only after the module has loaded.
  fill(
    g,
    box(0, h - 6, w, BEYOND + 10),
    shade(g, 0, h - 6, 0, h + 90, mix(dark, light.ground[1], 0.4), dark, mix(dark, ink.black, 0.5)),
  );
  // Rows of grass. The nearer ones are darker.
  for (let row = 0; row < 5; row++) {
    const shadow = mix(mix(light.leaf, light.ground[1], 0.5), ink.black, 0.3 + row * 0.13);
    for (let x = -10; x < w + 20; x += 13)
      tuft(g, x + next() * 8, h + 8 + row * 50, 34 + next() * 44, mix(shadow, ink.black, next() * 0.2));
  }
}

/** The height of the game, and what the tallest phones show above it and below it. */
const [HEIGHT, BEYOND] = [1136, 212];
const HORIZON = HEIGHT * 0.36;

/** The upper edge of each layer of a battlefield in points of the game, and its size. */
export const layers = {
  far: { y: -BEYOND, w: 800, h: 760 },
  middle: { y: 150, w: 960, h: 380 },
  near: { y: 420, w: 1280, h: HEIGHT + BEYOND - 420 },
} as const;

/** Draws a layer of a battlefield: sky and mountains, the skyline in front of them, or the ground of the fight. */
export function battlefield(g: Pen, id: string, layer: keyof typeof layers) {
  // Ids count from 1 and the table from 0, so '3' picks night and river. An id that is no number
  // gives NaN, which `||` turns into 0, the first land.
  const [time, land] = pick(LANDS, Number(id) - 1 || 0);
  const light = lights[time];
  // The layer is part of the seed, so each layer has its own sequence and can be drawn without the
  // others.
  const next = random(`map ${id} ${layer}`);
  const { y, w } = layers[layer];
  // Moves the upper edge of the layer to 0: the middle one starts at 150, so the canvas shifts up
  // by 150 and a thing at 466 is painted at 316.
  g.translate(0, -y);
  if (layer === 'far') {
    // The strip above 0. It reaches 1 point past it, so that no seam shows where the sky begins.
    fill(
      g,
      box(0, -BEYOND, w, BEYOND + 1),
      shade(g, 0, -BEYOND, 0, 0, mix(light.sky[0], ink.black, 0.3), light.sky[0]),
    );
    sky(g, w, HORIZON * 1.3, light, next);
    for (let i = 0; i < 3; i++) {
      const base = HORIZON - 90 + i * 50;
      hills(g, w, base, 120 - i * 18, mix(light.far, light.near, i * 0.2), light.mist, next);
      mistBand(g, w, base + 40, 90, light.mist, next);
    }
    texture(g, box(0, -BEYOND, w, HEIGHT), 'fibre', 0.5);
  } else if (layer === 'middle') {
    const soil = mix(light.near, light.ground[0], 0.6);
    const top = hills(g, w, HORIZON + 26, 52, mix(light.far, light.near, 0.5), soil, next);
    skylines[land](g, w, top, light, next);
    // The haze between the skyline and the fighters.
    g.globalCompositeOperation = 'source-atop';
    // With `source-atop` the haze colours only what is already painted, so the far layer stays
    // visible between the roofs. The mode must be set back afterwards, or later drawing would be
    // limited in the same way.
    fill(g, box(0, 0, w, HEIGHT), shade(g, 0, 200, 0, 480, clear(light.mist, 0.14), clear(light.mist, 0.34)));
    g.globalCompositeOperation = 'source-over';
  } else {
    // Both calls need the same horizon, or arrows and rocks would not match the ground.
    field(g, w, HEIGHT, HORIZON + 52, light, next);
    relics(g, { w, h: HEIGHT, horizon: HORIZON + 52, light, kind: land }, next);
    texture(g, box(0, HORIZON + 70, w, HEIGHT), 'fibre', 0.3);
  }
}
