/*
 * Paints the whole backdrop of the market town in one pass, from the grass up to houses, trees and
 * a last layer of texture. The ways of carts and patrols become the streets, and the same lines
 * later tell the scattered trees and rocks where not to stand. `townGround` shifts the pen once,
 * so that the layers work in the coordinates of the town, where the land beyond it has a negative
 * y. They share one random generator, so the order and number of calls to it shape the picture.
 */
import { places, TOWN } from '../../../src/market/town/places';
import { macheMovePosList, patrolWays } from '../../../src/market/town/roads';
import { blossom, flag, house, lampPost, tiles } from './houses';
import { boat, distance, field, grove, type Point, ripples } from './maps';
import {
  box,
  clear,
  disc,
  fill,
  inside,
  mix,
  oval,
  type Pen,
  poly,
  random,
  shade,
  stroke,
  texture,
} from './pen';
import { lights, pine, rock } from './scenes';
import { wall, watchtower } from './strongholds';

/** The land of the market town, seen from above at an angle. All of its streets have the same slope, up or down. */

const light = lights.dawn;
const leaf = '#7fa862';
/** The slope of all streets. */
const SLOPE = 0.6;

/** The streets. They follow the ways of the carts and patrols, so that nobody leaves the road. */
const STREETS: readonly Point[][] = [
  ...[...Object.values(macheMovePosList), ...patrolWays].map((way) => way.map(({ x, y }): Point => [x, y])),
  // The road out of the town in the south, and those to the doors that no cart passes.
  [
    [1125, 1182],
    [1740, 1551],
  ],
  [
    [918, 1171],
    [690, 1308],
  ],
  [
    [412, 538],
    [310, 478],
  ],
];
const WIDE = 54;
/** The land begins above the town, because tall phones show more of it. */
const TOP = -TOWN.beyond;

const along = (way: readonly Point[]) => `M${way.map(([x, y]) => `${x} ${y}`).join(' L')}`;
/**
 * Measures to the middle line of the nearest street, so the edge of the road is already at 27,
 * half of `WIDE`.
 */
const nearStreet = (x: number, y: number) => Math.min(...STREETS.map((way) => distance(x, y, way)));

/** A block of land between streets. */
const block = (x: number, y: number, w: number, h: number) =>
  poly([
    [x, y - (w + h) * SLOPE * 0.5],
    [x + w, y + (w - h) * SLOPE * 0.5],
    [x + w - h, y + (w + h) * SLOPE * 0.5],
    [x - h, y + (h - w) * SLOPE * 0.5],
  ]);

function ground(g: Pen, w: number, h: number, next: () => number) {
  const [grass, deep] = ['#b6c47c', '#7c9a56'];
  fill(
    g,
    box(0, TOP, w, h - TOP),
    shade(g, 0, 0, w * 0.4, h, mix(grass, light.mist, 0.35), grass, mix(grass, deep, 0.6)),
  );
  for (let i = 0; i < 520; i++) {
    const [x, y, s] = [next() * w, TOP + next() * (h - TOP), 20 + next() * 60];
    fill(g, oval(x, y, s, s * 0.3), clear(next() < 0.5 ? deep : '#dce3a6', 0.16));
  }
  // Trodden earth where people live and trade, stony ground in the north-east, and moss under the woods.
  for (const [x, y, rx, ry, colour, alpha] of [
    [690, 760, 400, 230, '#e6cf9c', 0.9],
    [980, 640, 330, 190, '#e6cf9c', 0.7],
    [1330, 290, 360, 220, '#b9ab8c', 0.85],
    [360, 300, 200, 110, '#c3b48e', 0.5],
    [1400, 870, 320, 230, '#66874a', 0.5],
    [210, 460, 190, 110, '#66874a', 0.45],
  ] as const) {
    g.save();
    // A radial gradient is round, so the pen is squeezed to make an ellipse: 230 / 400 flattens
    // the first patch to 0.575. Its colour holds 0.9 up to 120 from the centre, is 0.72 at 316 and
    // ends at 400.
    g.translate(x, y);
    g.scale(1, ry / rx);
    const soft = g.createRadialGradient(0, 0, rx * 0.3, 0, 0, rx);
    soft.addColorStop(0, clear(colour, alpha));
    soft.addColorStop(0.7, clear(colour, alpha * 0.8));
    soft.addColorStop(1, clear(colour, 0));
    fill(g, disc(0, 0, rx), soft);
    g.restore();
  }
}

/** A river in the south-west, with a jetty for the barges that bring goods. */
function river(g: Pen, h: number, next: () => number) {
  // The outline runs 20 past the left and lower edges, so that the banks, of which half of 40 lies
  // outside the water, show only along the shore.
  const shape = `M-20 1120 C60 1180 120 1230 150 1310 C176 1390 260 1420 330 1470 C400 1530 430 1640 440 ${h + 20} L-20 ${h + 20} Z`;
  stroke(g, shape, '#86794f', 40);
  stroke(g, shape, '#ead9aa', 28);
  fill(g, shape, shade(g, 0, 1120, 0, h, '#a7d6cb', '#6db0ad', '#3f8590'));
  inside(g, shape, () => {
    // The ripples count from the top of the river. The boats below use town coordinates again, so
    // `inside` has to undo this shift.
    g.translate(0, 1120);
    ripples(g, 440, 660, 120, next);
  });
  boat(g, 70, 1300, 74);
  boat(g, 190, 1470, 66);
}

function streets(g: Pen, next: () => number) {
  g.lineJoin = 'round';
  g.lineCap = 'round';
  // Each layer is painted for all streets before the next one begins. Street by street, the dark
  // edge of one would cut across another at the crossings.
  for (const way of STREETS) stroke(g, along(way), clear('#5f4a2c', 0.55), WIDE + 12);
  for (const way of STREETS) stroke(g, along(way), '#a58f68', WIDE + 5);
  for (const way of STREETS) stroke(g, along(way), '#dccba4', WIDE);
  STREETS.forEach((way, i) => {
    // Only the streets before this one count as paved, so at a crossing the joints of the earliest
    // street stay and the later ones leave theirs out.
    const paved = STREETS.slice(0, i);
    for (let k = 0; k < way.length - 1; k++) slabs(g, way[k]!, way[k + 1]!, paved, next);
  });
  for (const way of STREETS) stroke(g, along(way), 'rgba(255,246,214,.16)', WIDE * 0.4);
}

/** Flagstones along a street. Their joints are parallel to the streets that cross it. */
function slabs(
  g: Pen,
  [x0, y0]: Point,
  [x1, y1]: Point,
  paved: readonly (readonly Point[])[],
  next: () => number,
) {
  const length = Math.hypot(x1 - x0, y1 - y0);
  // A street that falls to the right gets joints that rise to the right, and the other way round.
  const across = (x1 - x0) * (y1 - y0) > 0 ? -SLOPE : SLOPE;
  const half = WIDE * 0.46;
  // A segment 100 long gets joints at 10, 27, 44, 61 and 78. One of 16 or less gets none, so two
  // equal points never lead to a division by zero.
  for (let way = 10; way < length - 6; way += 17) {
    const [x, y] = [x0 + ((x1 - x0) * way) / length, y0 + ((y1 - y0) * way) / length];
    if (paved.some((other) => distance(x, y, other) < WIDE / 2)) continue;
    stroke(
      g,
      `M${x - half} ${y - half * across} L${x + half} ${y + half * across}`,
      clear('#8f7a52', 0.4),
      1.5,
    );
    if (next() > 0.45) continue;
    const side = (next() - 0.5) * half;
    fill(g, oval(x + side, y + side * across, 7, 4), clear(next() < 0.5 ? '#b59d70' : '#fbf0d0', 0.4));
  }
}

/** A paved square. */
function square(g: Pen, x: number, y: number, w: number, h: number) {
  // `x` is that of the top corner, not of the centre. With 700, 820, 200, 170 the corners are 700,
  // 709 at the top, 900, 829 on the right, 730, 931 at the bottom and 530, 811 on the left.
  const shape = block(x, y, w, h);
  stroke(g, shape, clear('#5f4a2c', 0.5), 9);
  fill(g, shape, shade(g, 0, y - w * SLOPE, 0, y + w * SLOPE, '#eadbb6', '#d6c294'));
  inside(g, shape, () => {
    for (let i = -w - h; i < w + h; i += 24) {
      for (const slope of [SLOPE, -SLOPE])
        stroke(
          g,
          `M${x + i - 600} ${y - 600 * slope} L${x + i + 600} ${y + 600 * slope}`,
          clear('#93794a', 0.3),
          1.6,
        );
    }
  });
}

/** Ploughed fields, and the place where the road leaves the town in the north. */
const FIELDS = [
  [1180, 1440, 90, '#d8c070'],
  [1330, 1500, 90, '#a9bf62'],
  [1010, 1480, 84, '#a9bf62'],
  [1560, 1130, 84, '#d8c070'],
  [600, 1470, 90, '#d8c070'],
  [470, 1400, 76, '#a9bf62'],
  [760, 1620, 92, '#a9bf62'],
  [980, 1660, 92, '#d8c070'],
  [1230, 1640, 92, '#a9bf62'],
  [960, -90, 84, '#d8c070'],
  [1140, -60, 84, '#a9bf62'],
  [60, 120, 80, '#d8c070'],
  [230, 110, 80, '#a9bf62'],
] as const;
const GATE = [760, 176] as const;

/**
 * `y` only sets the order of painting. `draw` has its own coordinates and runs after the sorting.
 */
type Thing = readonly [y: number, draw: () => void];

/** Small houses, trees and lamps. They cannot be tapped, and they leave the streets free. */
function scenery(g: Pen, w: number, h: number, next: () => number) {
  const things: Thing[] = [];
  const homes = [
    [548, 728, 92, 'slate'],
    [440, 800, 88, 'red'],
    [858, 730, 84, 'slate'],
    [1046, 590, 86, 'red'],
    [1180, 600, 92, 'slate'],
    [676, 440, 78, 'slate'],
    [600, 1080, 92, 'red'],
    [470, 1010, 84, 'slate'],
    [920, 270, 88, 'slate'],
    [1010, 320, 84, 'red'],
    [1000, 1330, 92, 'slate'],
    [1300, 1170, 92, 'red'],
    [1210, 1110, 88, 'slate'],
    [1590, 1250, 92, 'red'],
    [66, 880, 92, 'slate'],
    [70, 1010, 88, 'red'],
    [360, 660, 84, 'red'],
  ] as const;
  for (const [x, y, size, tone] of homes)
    things.push([y, () => house(g, x, y, size, 1, tiles[tone], { pillars: 4 })]);
  // Tells whether a spot is too close to a home, a field, the gate or a place. With a `room` of
  // 20, the home at 548, 728 blocks x from 482 to 614 and y from 658 to 750.
  const taken = (x: number, y: number, room: number) =>
    homes.some(([hx, hy, size]) => Math.abs(hx - x) < size * 0.5 + room && Math.abs(hy - 24 - y) < 46) ||
    FIELDS.some(([fx, fy, size]) => Math.abs(fx - x) < size + room && Math.abs(fy - y) < size * 0.6) ||
    (Math.abs(x - GATE[0]) < 120 && Math.abs(y - GATE[1]) < 130) ||
    places.some((at) => Math.abs(at.x - x) < at.width / 2 + room && y > at.y - at.height && y < at.y + 62);
  for (let i = 0; i < 600; i++) {
    const [x, y] = [next() * w, TOP + 60 + next() * (h - TOP - 80)];
    const inWater = x < 470 && y > 1090 + Math.min(x, 420) * 0.86;
    // A rejected spot is not tried again, so fewer than 600 things may appear. The limit of 51.3
    // keeps their feet about 24 off the edge of the road.
    if (inWater || nearStreet(x, y - 4) < WIDE * 0.95 || taken(x, y, 20)) continue;
    const size = 44 + next() * 30;
    const kind = next();
    // The stony north-east gets only rocks and pines. Elsewhere a `kind` of 0.84 or more plants
    // nothing, which keeps some clearings.
    if (x > 1120 && y < 560) {
      if (kind < 0.6) things.push([y, () => rock(g, x, y, 12 + size * 0.2, light)]);
      else things.push([y, () => pine(g, x, y, size, '#5a3c26', mix(light.leaf, '#4f7a48', 0.6))]);
    } else if (kind < 0.42) things.push([y, () => grove(g, x, y - 12, 15 + size * 0.1, leaf, next)]);
    else if (kind < 0.62) things.push([y, () => blossom(g, x, y, size, leaf, i)]);
    else if (kind < 0.78) things.push([y, () => blossom(g, x, y, size, '#f3a9b4', i)]);
    else if (kind < 0.84) things.push([y, () => rock(g, x, y, 9 + next() * 6, light)]);
  }
  // The house stands at 560 but is sorted at 566, so that it is painted after the watchtower at
  // 564 beside it.
  things.push(
    [564, () => watchtower(g, 946, 564, 62)],
    [566, () => house(g, 884, 560, 88, 1, tiles.slate, { wall: '#cdbf9f' })],
  );
  for (const [x, y] of [
    [632, 590],
    [776, 560],
    [930, 690],
    [880, 840],
    [640, 1040],
    [780, 940],
    [1110, 900],
    [1120, 430],
    [450, 740],
  ] as const)
    things.push([y, () => lampPost(g, x, y)]);
  // Things further down the picture are nearer and must cover those behind. Some painters call
  // `next` only now, so a change in this order also changes their shapes.
  for (const [, draw] of things.sort(([a], [b]) => a - b)) draw();
}

/** A gate where a road leaves the town. */
function gate(g: Pen, x: number, y: number) {
  fill(g, oval(x, y + 2, 96, 16), 'rgba(20,10,4,.3)');
  // The wall is 56 high, and the house stands on its top at `y - 56`. The two numbers belong
  // together.
  wall(g, x - 90, y, 180, 56, 64);
  house(g, x, y - 56, 116, 1, tiles.slate, { door: 'none', pillars: 5 });
  for (const side of [-1, 1]) flag(g, x + side * 74 - 6, y - 58, 62, side < 0 ? '#b5352a' : '#2d6a86');
}

export function townGround(g: Pen, w: number, height: number) {
  const next = random('market town');
  // `height` is that of the whole picture, and `h` is its lower edge in town coordinates. With 200
  // of land beyond the town, a height of 1900 gives 1700.
  const h = height + TOP;
  g.translate(0, -TOP);
  ground(g, w, h, next);
  river(g, h, next);
  // The squares come before the streets, so that the roads run over their borders without a seam.
  square(g, 700, 820, 200, 170);
  square(g, 962, 986, 120, 110);
  streets(g, next);
  for (const [x, y, size, colour] of FIELDS) field(g, x, y, size, colour);
  gate(g, ...GATE);
  scenery(g, w, h, next);
  texture(g, box(0, TOP, w, height), 'fibre', 0.22);
}
