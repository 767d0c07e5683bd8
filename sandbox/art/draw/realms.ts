/*
 * Paints the map of a chapter, its view from outside, and the gate to a difficulty. The chapter
 * picks a `Land`, whose colours and list of drawers shape both the map and the view. For the map,
 * the stored places and links become roads, two rivers are laid across, and these lines then serve
 * for painting, for finding bridges and for keeping scattered things off them. The small drawers
 * share the signature `Draw`, so they can sit in a `Land` list or be called directly by the view.
 * Within a picture the generator is handed from step to step, so the order of steps is part of the
 * result.
 */
import { rows } from '../world';
import { dragon } from './dragon';
import { blossom, roof, signboard, tiles } from './houses';
import { along, distance, grove, type Point, peak } from './maps';
import { glint, halo } from './ornaments';
import {
  apart,
  at,
  box,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  haze,
  ink,
  inked,
  inside,
  mix,
  oval,
  type Pen,
  pick,
  poly,
  purple,
  random,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
} from './pen';
import { hills, type Light, mistBand, pavilion, pine, sky } from './scenes';

/** The lands of the secret realm: a map of sixty places for each chapter, and the view of the chapter from outside. */

type Draw = (g: Pen, x: number, y: number, s: number, land: Land, next: () => number) => void;

/**
 * The order within each colour list is fixed by its readers: `ground` runs from the top of the map
 * to the bottom, and the first of `blades` colours two tufts out of three. Naming a drawer twice
 * in `things` makes it more frequent.
 */
interface Land {
  ground: readonly [string, string, string];
  patches: readonly string[];
  blades: readonly [string, string];
  road: readonly [edge: string, way: string, joint: string];
  water: readonly [bank: string, water: string, light: string];
  peaks: string;
  cap: string;
  leaf: readonly string[];
  mist: string;
  glow: string;
  things: readonly Draw[];
  /** The light of the chapter in `realmView`. */
  light: Light;
}

const shadowAt = (g: Pen, x: number, y: number, s: number) =>
  fill(g, oval(x, y, s, s * 0.26), 'rgba(12,8,8,.32)');

/**
 * `s` is a common size for all drawers, and the factors here turn it into the size that the
 * borrowed helper gets.
 */
const drawPeak: Draw = (g, x, y, s, land, next) => peak(g, x, y, s * 1.35, land.peaks, land.cap, next);
/**
 * `x | 0` drops the fraction, so the leaf colour follows from the position and takes no draw from
 * `next`.
 */
const drawGrove: Draw = (g, x, y, s, land, next) => grove(g, x, y, s * 0.85, pick(land.leaf, x | 0), next);
const drawPine: Draw = (g, x, y, s, land) => {
  shadowAt(g, x, y, s * 0.7);
  // The position also decides the way it faces: x 101.4 leaves 1.4 and gives -1, x 100.4 leaves
  // 0.4 and gives 1.
  pine(g, x, y, s * 2.5, '#4d3a2c', pick(land.leaf, x | 0), x % 2 < 1 ? 1 : -1);
};
const drawBlossom: Draw = (g, x, y, s) => blossom(g, x, y, s * 2, '#f3a9b4', x | 0);

const drawBamboo: Draw = (g, x, y, s, land, next) => {
  shadowAt(g, x, y, s);
  for (let i = 0; i < 7; i++) {
    // Seven stalks stand from 0.72 `s` left of the middle to 0.72 `s` right of it, 1.7 to 2.6 `s`
    // high, with tips up to a quarter of `s` aside.
    const [bx, h, lean] = [x + (i - 3) * s * 0.24, s * (1.7 + next() * 0.9), (next() - 0.5) * s * 0.5];
    const stalk = `M${bx} ${y} Q${bx} ${y - h * 0.5} ${bx + lean} ${y - h}`;
    stroke(g, stalk, ink.black, 6.4);
    stroke(g, stalk, i % 2 ? '#7fae4e' : '#5f9448', 3.8);
    for (let k = 0; k < 5; k++) {
      const t = 0.45 + k * 0.13;
      // This is the exact point of the stalk's curve at `t`. Its control point is straight above
      // the foot at half height, so the curve gives `lean * t * t` across and `h * t` up. If the
      // stalk's path changes, this must follow, or the leaves float beside it.
      const [lx, ly, way] = [bx + lean * t * t, y - h * t, k % 2 ? 1 : -1];
      const blade = `M${lx} ${ly} q${way * s * 0.24} ${-s * 0.14} ${way * s * 0.5} ${s * 0.08} q${-way * s * 0.3} ${s * 0.06} ${-way * s * 0.5} ${-s * 0.08}`;
      fill(g, blade, mix(pick(land.leaf, i + k), '#eaffb0', 0.2));
    }
  }
};

const drawStones: Draw = (g, x, y, s, land, next) => {
  shadowAt(g, x, y + 2, s);
  // The largest stone comes last, so it stands in front of the two at the sides.
  for (const [dx, r] of [
    [-0.5, 0.46],
    [0.46, 0.4],
    [0, 0.62],
  ] as const) {
    const [cx, k] = [x + dx * s, r * s * (0.9 + next() * 0.2)];
    const shape = poly([
      [cx - k, y],
      [cx - k * 0.8, y - k * 0.8],
      [cx - k * 0.1, y - k * 1.25],
      [cx + k * 0.7, y - k * 0.75],
      [cx + k, y + 2],
    ]);
    const tone = mix(land.peaks, '#d8d4c8', 0.25);
    inked(
      g,
      shape,
      shade(g, cx - k, y - k, cx + k, y, mix(tone, '#ffffff', 0.4), tone, mix(tone, ink.black, 0.5)),
      ink.dark,
      2.6,
    );
  }
};

const drawBareTree: Draw = (g, x, y, s) => {
  shadowAt(g, x, y, s * 0.8);
  const d =
    'M-7 0 C-2 -24 -12 -40 -2 -64 M-5 -34 C-20 -44 -26 -58 -42 -62 M-24 -54 C-24 -66 -30 -72 -30 -80 M-3 -50 C14 -60 18 -78 34 -84 M16 -70 C26 -66 36 -66 46 -60 M-2 -62 C-6 -78 4 -88 2 -104';
  // The path has its root at 0, 0 and is about 104 high. The scale also thins the strokes: size 22
  // halves everything, so the outline of 9 becomes 4.5.
  at(g, x, y, s / 44, () => {
    g.lineCap = 'round';
    stroke(g, d, ink.black, 9);
    stroke(g, d, '#6a5a6e', 5.4);
    stroke(g, d, clear('#b9a6c8', 0.6), 1.6);
  });
};

const drawTomb: Draw = (g, x, y, s, land) => {
  shadowAt(g, x, y, s * 0.9);
  // The control point is 1.6 `s` up, but the curve rises only halfway to it from the shoulders at
  // 1.1, so the top is at 1.35 `s`.
  const stone = `M${x - s * 0.42} ${y} L${x - s * 0.4} ${y - s * 1.1} Q${x} ${y - s * 1.6} ${x + s * 0.4} ${y - s * 1.1} L${x + s * 0.42} ${y} Z`;
  inked(g, stone, shade(g, x - s, 0, x + s, 0, '#b9b4c4', '#7d788c', '#454153'), ink.black, 3);
  stroke(
    g,
    `M${x - s * 0.12} ${y - s * 1.2} l${s * 0.16} ${s * 0.34} l${-s * 0.12} ${s * 0.3}`,
    clear(ink.black, 0.55),
    2,
  );
  for (const dy of [0.84, 0.62, 0.4])
    stroke(g, `M${x - s * 0.05} ${y - s * dy} h${s * 0.22}`, clear(land.glow, 0.75), 3);
  // The base is painted last to hide the lower end of the stone.
  inked(g, box(x - s * 0.6, y - s * 0.12, s * 1.2, s * 0.2, 3), '#5d586a', ink.black, 2.6);
};

/** A post with a ghostly flame. */
const drawSpiritLamp: Draw = (g, x, y, s, land) => {
  shadowAt(g, x, y, s * 0.5);
  inked(
    g,
    box(x - 4, y - s * 1.1, 8, s * 1.1),
    shade(g, x - 4, 0, x + 4, 0, '#8c8699', '#3e394a'),
    ink.black,
    2.4,
  );
  // The middle of the flame. It reaches 0.28 `s` down to 1.17 `s` above the ground, so it rests on
  // the plate, whose top is at 1.16.
  const fy = y - s * 1.45;
  // The glow must come before the roof and the flame, or it would veil them.
  fill(g, disc(x, fy, s * 1.5), glowing(g, x, fy, s * 1.5, clear(land.glow, 0.6), clear(land.glow, 0)));
  roof(g, x, y - s * 1.78, s * 0.9, s * 0.34, tiles.blue, 0.3);
  const flame = `M${x} ${fy - s * 0.34} C${x + s * 0.3} ${fy} ${x + s * 0.16} ${fy + s * 0.28} ${x} ${fy + s * 0.28} C${x - s * 0.18} ${fy + s * 0.28} ${x - s * 0.28} ${fy} ${x} ${fy - s * 0.34} Z`;
  fill(g, flame, shade(g, 0, fy - s * 0.34, 0, fy + s * 0.3, '#ffffff', land.glow));
  inked(g, box(x - s * 0.3, y - s * 1.16, s * 0.6, s * 0.12, 2), '#6d677c', ink.black, 2.2);
};

const drawRuin: Draw = (g, x, y, s) => {
  shadowAt(g, x, y, s * 1.1);
  for (const [dx, h] of [
    [-0.7, 1.3],
    [-0.1, 1.75],
    [0.6, 0.8],
  ] as const) {
    const px = x + dx * s;
    // The three steps of the broken top add up to 0.34 `s`, the width of the column, so the last
    // side falls straight.
    const shape = `M${px - s * 0.17} ${y} V${y - h * s} l${s * 0.1} ${-s * 0.1} l${s * 0.12} ${s * 0.12} l${s * 0.12} ${-s * 0.06} V${y} Z`;
    inked(
      g,
      shape,
      shade(g, px - s * 0.2, 0, px + s * 0.2, 0, '#d3c6b4', '#94867c', '#544a4e'),
      ink.black,
      2.8,
    );
  }
  inked(g, box(x - s * 0.95, y - s * 0.1, s * 1.9, s * 0.18, 3), '#7c6f6c', ink.black, 2.6);
};

const drawCrystal: Draw = (g, x, y, s, land) => {
  shadowAt(g, x, y, s * 0.9);
  fill(
    g,
    disc(x, y - s * 0.6, s * 1.4),
    glowing(g, x, y - s * 0.6, s * 1.4, clear(land.glow, 0.45), clear(land.glow, 0)),
  );
  // The outer two lean away from the middle: the left one stands at -0.5 `s` and ends at -0.84.
  // The tall one is painted last, in front of them.
  for (const [dx, h, lean] of [
    [-0.5, 0.9, -0.34],
    [0.5, 1.05, 0.34],
    [0, 1.7, 0.04],
  ] as const) {
    const [cx, k, top] = [x + dx * s, s * 0.24, x + (dx + lean) * s];
    const shape = poly([
      [cx - k, y],
      [top - k * 0.9, y - h * s * 0.8],
      [top, y - h * s],
      [top + k * 0.9, y - h * s * 0.76],
      [cx + k, y],
    ]);
    inked(
      g,
      shape,
      shade(g, cx - k, 0, top + k, 0, '#fffbe0', land.glow, mix(land.glow, '#5a1010', 0.6)),
      ink.black,
      2.6,
    );
    stroke(g, `M${top} ${y - h * s} L${cx - k * 0.1} ${y}`, clear('#ffffff', 0.6), 1.8);
  }
};

/** The ribs of a dead dragon. */
const drawRibs: Draw = (g, x, y, s) => {
  shadowAt(g, x, y, s * 1.5);
  g.lineCap = 'round';
  for (let i = -3; i < 4; i++) {
    // The middle rib is 1.5 `s` high, and each step outwards takes off 0.22, down to 0.84 at both
    // ends.
    const [bx, h] = [x + i * s * 0.42, s * (1.5 - Math.abs(i) * 0.22)];
    const rib = `M${bx} ${y + 4} C${bx - s * 0.4} ${y - h * 0.6} ${bx + s * 0.1} ${y - h} ${bx + s * 0.44} ${y - h * 0.9}`;
    stroke(g, rib, ink.black, 9);
    stroke(g, rib, '#efe2c4', 5.6);
  }
  // Painted after the ribs, so that it covers their feet.
  const spine = `M${x - s * 1.6} ${y + 6} Q${x} ${y - 4} ${x + s * 1.6} ${y + 6}`;
  stroke(g, spine, ink.black, 10);
  stroke(g, spine, '#dccba6', 6);
};

/**
 * The keys are chapter numbers. Entry 2 must stay, since `landOf` falls back on it.
 */
const LANDS: Record<number, Land> = {
  // A valley full of mist.
  2: {
    ground: ['#a8c68c', '#7fae74', '#4f8a66'],
    patches: ['#c3d99a', '#5f9a62', '#92bf86'],
    blades: ['#3f7a52', '#e4f4c0'],
    road: ['#5d5136', '#dccb9c', '#a48e60'],
    water: ['#dfe9c4', '#69b4b4', '#d8f6ee'],
    peaks: '#6f9a86',
    cap: '',
    leaf: ['#5f9a48', '#3f7f54', '#82ad52'],
    mist: '#eef7ea',
    glow: '#bff5d8',
    things: [drawBamboo, drawPeak, drawGrove, drawPine, drawStones, drawPeak, drawBlossom],
    light: {
      sky: ['#6fa8a0', '#b5d8c2', '#f3f6dc'],
      far: '#9cc7b4',
      near: '#2c5a4c',
      mist: '#eef7ea',
      sun: '#fffbe0',
      ground: ['#8fb878', '#34604a'],
      leaf: '#2f6a4a',
    },
  },
  // The old road of the dead.
  3: {
    ground: ['#7d7694', '#5f5878', '#3f3a58'],
    patches: ['#8f86a8', '#4a4468', '#6f7f94'],
    blades: ['#342f4c', '#b4aed0'],
    road: ['#2c2740', '#a9a0b8', '#6f6788'],
    water: ['#8c84a4', '#3a5f78', '#8ff0ea'],
    peaks: '#6a6488',
    cap: '#b9b4d4',
    leaf: ['#4f6a70', '#5a5f84', '#47586c'],
    mist: '#b6b2d6',
    glow: '#7df5e6',
    things: [drawBareTree, drawPeak, drawTomb, drawSpiritLamp, drawRuin, drawPeak, drawBareTree, drawStones],
    light: {
      sky: ['#1d1a38', '#4a4470', '#8f9cb8'],
      far: '#6a6890',
      near: '#17152c',
      mist: '#a6b4d0',
      sun: '#d8fff6',
      ground: ['#4f4a6c', '#1c1930'],
      leaf: '#2c3448',
    },
  },
  // The graveyard of the dragons, where the earth still burns.
  4: {
    ground: ['#d99a5c', '#b9683f', '#7f3a30'],
    patches: ['#eab46c', '#93452f', '#c97a48'],
    blades: ['#6a2c22', '#ffd690'],
    road: ['#4d2018', '#efcf94', '#b98850'],
    water: ['#5a1c14', '#ff8a2c', '#fff0a0'],
    peaks: '#a8583f',
    cap: '#ffcf7c',
    leaf: ['#c9702c', '#a84a2c', '#d99a34'],
    mist: '#ffdca0',
    glow: '#ffc04a',
    things: [drawPeak, drawCrystal, drawRibs, drawGrove, drawPeak, drawRuin, drawStones],
    light: {
      sky: ['#5a1a24', '#c8552c', '#ffcf74'],
      far: '#c26a44',
      near: '#381214',
      mist: '#ffc27a',
      sun: '#fff2b4',
      ground: ['#a85a34', '#431a18'],
      leaf: '#5a2418',
    },
  },
};

/**
 * A chapter without a land of its own takes the colours and things of chapter 2. `OUTSIDE` has no
 * such fallback, so its view then shows just sky, hills and mist.
 */
const landOf = (chapter: number) => LANDS[chapter] ?? LANDS[2]!;

interface Place {
  point: Point;
  /**
   * Numbers of other places in the same chapter, counted from 1.
   */
  to: number[];
}

/** The places of a chapter and the roads between them. They are the same at each difficulty. */
function placesOf(chapter: number): Place[] {
  const own = rows('secret_point').filter(({ stage }) => Number(stage) === chapter);
  // The number of a place is its position in this list, so the order of the rows must agree with
  // the links. Places after the sixtieth are dropped, and roads to them as well. An empty link
  // list becomes [0], which matches no place.
  return own.slice(0, 60).map(({ point_coordinate = '', point_link = '' }) => {
    const [x = 0, y = 0] = point_coordinate.split(';').map(Number);
    return { point: [x, y], to: point_link.split(';').map(Number) };
  });
}

/** The map of a chapter, 2000 points wide and high. */
export function realmGround(g: Pen, w: number, h: number, chapter: number) {
  const land = landOf(chapter);
  const next = random(`secret realm ${chapter}`);
  const places = placesOf(chapter);
  const ways = places.flatMap(({ point: [x, y], to }, i) =>
    to.flatMap((id): Point[][] => {
      const other = places[id - 1]?.point;
      // A road is taken from the end with the lower number, so that two places that name each
      // other get one road. Place 3 naming 5 draws it, and 5 naming 3 is skipped. The lower one
      // must therefore list the link.
      if (!other || id - 1 < i) return [];
      const [dx, dy] = [other[0] - x, other[1] - y];
      // Between -0.12 and 0.12. It pushes the middle of the road sideways: for a level road 200
      // long and a bend of 0.1, the middle moves 12 down.
      const bend = (next() - 0.5) * 0.24;
      return [[[x, y], [x + dx / 2 - dy * bend, y + dy / 2 + dx * bend * 0.6], other]];
    }),
  );
  // Two rivers cross the map at about a third and 0.7 of its height, from 40 before the left edge
  // to 40 past the right one. The chapter shifts the wave, so their course differs between
  // chapters.
  const rivers = [0.335, 0.7].map((share, k): Point[] =>
    Array.from({ length: 13 }, (_, i) => [
      (i / 12) * (w + 80) - 40,
      h * share + Math.sin(i * 0.9 + k * 2 + chapter) * 26 + (next() - 0.5) * 12,
    ]),
  );
  // The roads and rivers took their draws before this, so a changed link also changes the ground
  // and the scenery.
  paintGround(g, w, h, land, next);
  g.lineCap = 'round';
  g.lineJoin = 'round';
  for (const river of rivers) paintRiver(g, river, land);
  // The edges of all roads come first and their surfaces second. Road by road, the edge of one
  // would cut across the surface of another where they meet.
  for (const [i, wide] of [30, 22].entries())
    for (const way of ways) stroke(g, along(way), i ? land.road[1] : clear(land.road[0], 0.75), wide);
  apart(g, () => {
    // The round caps add 6 at both ends of a dash, so the joints look 16 long with gaps of 5.
    g.setLineDash([4, 17]);
    for (const way of ways) stroke(g, along(way), clear(land.road[2], 0.8), 12);
  });
  // The bridges need the finished roads and rivers below them, and the places come after, so that
  // a level place covers a bridge end that reaches it.
  for (const way of ways) for (const river of rivers) paintBridge(g, way, river, land);
  for (const { point } of places) paintPlace(g, point, land);
  paintThings(g, w, h, land, { places, ways, rivers }, next);
  paintMist(g, w, h, land, next);
  texture(g, box(0, 0, w, h), 'fibre', 0.32);
}

function paintGround(g: Pen, w: number, h: number, land: Land, next: () => number) {
  g.fillStyle = shade(g, 0, 0, w * 0.2, h, ...land.ground);
  g.fillRect(0, 0, w, h);
  for (let i = 0; i < 240; i++) {
    const [x, y, r] = [next() * w, next() * h, 40 + next() * 150];
    haze(g, x, y, r, 0.5, pick(land.patches, i), 0.6);
  }
  for (let i = 0; i < 3800; i++) {
    const [x, y, s] = [next() * w, next() * h, 3 + next() * 5];
    stroke(
      g,
      `M${x} ${y} l${s * 0.6} ${-s} M${x + 3} ${y} l${s * 0.1} ${-s * 1.2}`,
      clear(land.blades[i % 3 ? 0 : 1], 0.34),
      1.6,
    );
  }
}

function paintRiver(g: Pen, river: readonly Point[], land: Land) {
  const [bank, water, light] = land.water;
  // From wide to narrow: a dark rim of 4, a bank of 6, a shallow edge of 4 and then the open
  // water, 38 wide.
  stroke(g, along(river), clear(ink.black, 0.4), 66);
  stroke(g, along(river), bank, 58);
  stroke(g, along(river), mix(water, ink.black, 0.3), 46);
  stroke(g, along(river), water, 38);
  stroke(g, along(river), clear(light, 0.4), 14);
  apart(g, () => {
    g.setLineDash([26, 44]);
    stroke(g, along(river), clear(light, 0.8), 3);
  });
}

/** A bridge of planks where a road crosses the water. */
function paintBridge(g: Pen, [from, middle, to]: Point[], river: readonly Point[], land: Land) {
  if (!from || !middle || !to) return;
  // Looks for the crossing by walking the road in 40 equal steps of `t` and measuring the distance
  // to the river at each.
  const steps = Array.from({ length: 41 }, (_, i) => {
    const t = i / 40;
    // A parabola through the three points: `from` at t 0, `middle` at 0.5 and `to` at 1. At 0.5
    // the factors of the outer two are 0 and that of `middle` is 1.
    const on = (k: 0 | 1) =>
      from[k] * 2 * (t - 0.5) * (t - 1) - middle[k] * 4 * t * (t - 1) + to[k] * 2 * t * (t - 0.5);
    return { x: on(0), y: on(1), off: distance(on(0), on(1), river) };
  });
  const { x, y, off } = steps.reduce((a, b) => (b.off < a.off ? b : a));
  // Water reaches 19 from the river's line, so a nearest step within 12 lies on it. A road gets at
  // most one bridge for each river, at the nearest step.
  if (off > 12) return;
  const here = steps.findIndex((step) => step.off === off);
  // The direction comes from the steps three before and three after, cut off at the ends of the
  // road: for step 1 these are 0 and 4.
  const [a, b] = [steps[Math.max(0, here - 3)]!, steps[Math.min(40, here + 3)]!];
  const turn = (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
  at(
    g,
    x,
    y,
    1,
    () => {
      // Drawn around 0, 0 with the road running along x; `turn` then sets it in the road's
      // direction. The deck is 100 long and the river 66 with its rim, which leaves 17 on each
      // side of a square crossing.
      fill(g, box(-52, -21, 104, 46, 4), clear(ink.black, 0.35));
      inked(g, box(-50, -20, 100, 40, 4), shade(g, 0, -20, 0, 20, '#c98f58', '#8a5630'), ink.black, 3);
      for (let i = -4; i < 5; i++) stroke(g, `M${i * 11} -19 V19`, clear(ink.black, 0.45), 2);
      for (const side of [-20, 20]) {
        stroke(g, `M-54 ${side} H54`, ink.black, 8);
        stroke(g, `M-54 ${side} H54`, mix('#b5653c', land.road[1], 0.25), 4.6);
      }
    },
    turn,
  );
}

/** A level place, paved with stones, on which something can stand. */
function paintPlace(g: Pen, [x, y]: Point, land: Land) {
  // The lower ovals are a little larger and set 8 and 3 further down, so their rims show as shadow
  // and thickness below the paving.
  fill(g, oval(x, y + 8, 76, 36), clear(ink.black, 0.28));
  fill(g, oval(x, y + 3, 72, 33), land.road[0]);
  fill(
    g,
    oval(x, y, 68, 30),
    shade(g, 0, y - 30, 0, y + 30, mix(land.road[1], '#ffffff', 0.3), land.road[1], land.road[2]),
  );
  apart(g, () => {
    g.setLineDash([16, 7]);
    stroke(g, oval(x, y, 58, 24), clear(land.road[0], 0.42), 3);
  });
}

/**
 * The lines and points that scattered things must keep clear of.
 */
interface Taken {
  places: readonly Place[];
  ways: readonly (readonly Point[])[];
  rivers: readonly (readonly Point[])[];
}

function paintThings(g: Pen, w: number, h: number, land: Land, taken: Taken, next: () => number) {
  const things: { x: number; y: number; s: number; draw: Draw }[] = [];
  // Stops at 330 things or when the tries run out, so a map full of roads may hold fewer.
  for (let i = 0; i < 16000 && things.length < 330; i++) {
    const [x, y] = [next() * w, 20 + next() * (h - 20)];
    const isEdge = x < 90 || x > w - 90 || y < 130 || y > h - 70;
    // The border is filled with larger peaks, which frame the map. Inside, the count of things
    // already placed picks the drawer, so a refused spot is followed by another try for the same
    // entry, not by the next one.
    const draw = isEdge ? drawPeak : pick(land.things, things.length);
    const s = isEdge ? 44 + next() * 34 : 25 + next() * 15;
    // A thing of size 30 needs more than 99 to a place, 40.2 to a road and 57 to a river. The
    // place and road tests measure from a point above the foot, because the drawing rises from
    // there and would hide what lies behind it.
    const isFree =
      taken.places.every(
        ({ point: [px, py] }) => Math.hypot((x - px) * 0.9, y - py - s * 0.5) > 84 + s * 0.5,
      ) &&
      taken.ways.every((way) => distance(x, y - s * 0.3, way) > 18 + s * 0.74) &&
      taken.rivers.every((river) => distance(x, y, river) > 36 + s * 0.7) &&
      things.every((other) => Math.hypot(x - other.x, (y - other.y) * 1.5) > (s + other.s) * 0.96);
    if (isFree) things.push({ x, y, s, draw });
  }
  // From back to front, so nearer things overlap those behind.
  things.sort((a, b) => a.y - b.y);
  for (const { x, y, s, draw } of things) draw(g, x, y, s, land, next);
}

function paintMist(g: Pen, w: number, h: number, land: Land, next: () => number) {
  for (let i = 0; i < 26; i++) {
    const [x, y, r] = [next() * w, next() * h, 120 + next() * 160];
    haze(g, x, y, r, 0.28, land.mist, 0.34);
  }
  for (const [x0, y0, x1, y1] of [
    [0, 0, 0, 170],
    [0, h, 0, h - 120],
    [0, 0, 110, 0],
    [w, 0, w - 110, 0],
  ] as const) {
    // Each gradient is filled over the whole map, yet it shows just at its own edge: past its end
    // the canvas goes on with the last colour, which is transparent.
    g.fillStyle = shade(g, x0, y0, x1, y1, clear(land.mist, 0.85), clear(land.mist, 0));
    g.fillRect(0, 0, w, h);
  }
}

/**
 * What stands before the hills in each chapter's view. `realmView` calls it before the last band
 * of mist, so the mist lies over it.
 */
const OUTSIDE: Record<number, (g: Pen, w: number, h: number, land: Land) => void> = {
  2(g, w, h) {
    for (const [x, y, s] of [
      [w * 0.3, h * 0.62, 44],
      [w * 0.74, h * 0.52, 34],
    ] as const)
      pavilion(g, x, y, s, '#e8dcc0', '#3c5f54');
    const fall = `M${w * 0.5} ${h * 0.3} Q${w * 0.48} ${h * 0.5} ${w * 0.53} ${h * 0.7} L${w * 0.6} ${h * 0.7} Q${w * 0.55} ${h * 0.5} ${w * 0.55} ${h * 0.3} Z`;
    fill(
      g,
      fall,
      shade(g, 0, h * 0.3, 0, h * 0.7, 'rgba(255,255,255,.5)', '#ffffff', 'rgba(255,255,255,.4)'),
    );
    for (const [x, s] of [
      [w * 0.12, 120],
      [w * 0.9, 140],
    ] as const)
      pine(g, x, h * 0.86, s, '#3a2c22', '#2f6a4a', x > w / 2 ? -1 : 1);
  },
  3(g, w, h, land) {
    // Meets the signature `Draw`; the three drawers called here don't read it.
    const next = random('dead road');
    // Narrows from 0.48 of the width at the bottom to 0.04 at its far end, and the lamps shrink
    // with it from 28 to 16, which gives the depth.
    const road = `M${w * 0.3} ${h} Q${w * 0.42} ${h * 0.78} ${w * 0.5} ${h * 0.56} L${w * 0.54} ${h * 0.56} Q${w * 0.62} ${h * 0.78} ${w * 0.78} ${h} Z`;
    fill(g, road, shade(g, 0, h * 0.56, 0, h, '#8f8aa8', '#5a5474'));
    drawBareTree(g, w * 0.16, h * 0.84, 54, land, next);
    drawTomb(g, w * 0.84, h * 0.72, 26, land, next);
    for (const [x, y, s] of [
      [0.4, 0.7, 16],
      [0.66, 0.7, 16],
      [0.28, 0.9, 28],
      [0.82, 0.9, 28],
    ] as const)
      drawSpiritLamp(g, w * x, h * y, s, land, next);
  },
  4(g, w, h, land) {
    const next = random('dragons');
    halo(g, w * 0.5, h * 0.36, w * 0.5, '#ffe08a', 16);
    at(g, w * 0.5, h * 0.4, w / 760, () => dragon(g, gold));
    for (const [x, y, s] of [
      [0.18, 0.86, 34],
      [0.84, 0.84, 30],
    ] as const)
      drawCrystal(g, w * x, h * y, s, land, next);
  },
};

/** A chapter seen from outside: mountains, mist, and the things it is known for. */
export function realmView(g: Pen, w: number, h: number, chapter: number) {
  const land = landOf(chapter);
  const { light } = land;
  const next = random(`view ${chapter}`);
  sky(g, w, h, light, next);
  for (const [y, t] of [
    [0.5, 0.1],
    [0.6, 0.5],
    [0.72, 0.9],
  ] as const) {
    // `t` is nearness. The ranges go from far to near, with heights of 0.25, 0.21 and 0.17 of `h`,
    // and their colour moves from `far` towards `near`.
    hills(g, w, h * y, h * (0.26 - t * 0.1), mix(light.far, light.near, t), light.mist, next);
  }
  OUTSIDE[chapter]?.(g, w, h, land);
  mistBand(g, w, h * 0.78, h * 0.12, light.mist, next);
}

/**
 * The gate to a difficulty. It is about 200 wide and stands on 0, 0. The land behind it shows how hard the difficulty
 * is.
 */
export function realmGate(g: Pen, level: number) {
  // `level` must be 0, 1 or 2. It also picks the roof tiles and the character on the sign.
  const tone: Tone = [cyan, purple, scarlet][level]!;
  const stone = shade(g, -80, 0, 80, 0, mix(tone.dark, '#b8a890', 0.5), mix(tone.deep, '#5a4c40', 0.5));
  fill(g, oval(0, 2, 104, 17), 'rgba(10,4,4,.5)');
  // The curve peaks at y -99, just below the roof set at -100. The pillars cover 51 to 77 on both
  // sides and so hide the arch's upright edges at 52.
  const arch = 'M-52 0 V-74 Q0 -124 52 -74 V0 Z';
  inked(g, arch, shade(g, 0, -110, 0, 0, tone.light, tone.plain, tone.deep), ink.black, 4);
  inside(g, arch, () => {
    for (const r of [66, 48, 30, 14]) stroke(g, oval(0, -52, r, r * 0.9), clear(tone.light, 0.5), 5);
    halo(g, 0, -52, 58, tone.light, 12);
  });
  for (const side of [-1, 1]) {
    inked(g, box(side * 64 - 13, -104, 26, 104, 3), stone, ink.black, 4);
    inked(g, box(side * 64 - 18, -12, 36, 14, 3), stone, ink.black, 3.4);
    // The easiest gate has no horns. At level 1 their tips reach y -174, at level 2 -186.
    if (level < 1) continue;
    // The horns grow with the difficulty.
    const horn = `M${side * 70} -118 q${side * 30} ${-14 - level * 8} ${side * (24 + level * 6)} ${-44 - level * 12} q${-side * 24} 14 ${-side * 40} ${38 + level * 8} Z`;
    inked(g, horn, shade(g, 0, -170, 0, -110, '#fff4d8', '#a88a6a'), ink.black, 3.4);
  }
  roof(g, 0, -100, 200, 38, [tiles.jade, tiles.blue, tiles.red][level]!, 0.5);
  signboard(g, '易险绝'[level]!, 0, -92, 40, 34);
  if (level === 2)
    for (const [x, s] of [
      [-92, 20],
      [92, 20],
      [-34, 12],
      [34, 12],
    ] as const) {
      // The larger outer flames stand 2 lower, which brings them forward.
      const y = Math.abs(x) > 50 ? 2 : 0;
      const flame = `M${x} ${y - s * 2.4} C${x + s * 1.2} ${y - s} ${x + s * 0.9} ${y} ${x} ${y} C${x - s * 0.9} ${y} ${x - s * 1.1} ${y - s} ${x} ${y - s * 2.4} Z`;
      inked(g, flame, shade(g, 0, y - s * 2.4, 0, y, '#ffdf70', '#ff6a2a', scarlet.dark), ink.black, 2.6);
    }
  glint(g, 0, -146, 12);
}
