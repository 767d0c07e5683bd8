/*
 * Paints the garden seen from above and holds the drawings of the six houses that belong to it.
 * The land is built up from back to front on one pen, from the mountains over lawn, wall, yards,
 * ponds and paths to the plants and gates, so later layers cover earlier ones. Places and routes
 * come from the map module. The houses are not painted with the land: they are exported as a list
 * with their own sizes, and the land only keeps plants off their places.
 */
import {
  allWays,
  DOORS,
  EXIT,
  LAND,
  QUEUE,
  SPOTS,
  WAITING,
} from '../../../src/market/courtyard/map/bydMapUtil';
import { farMountains } from './city';
import { sets } from './courtyardSets';
import { blossom, flag, house, lantern, roof, signboard, tiles } from './houses';
import { drawMotif } from './motifs';
import {
  at,
  box,
  clear,
  disc,
  fill,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  poly,
  random,
  red,
  shade,
  stroke,
  texture,
} from './pen';
import { lights, mistBand, pine, rock } from './scenes';

/** The courtyard from above: its land with paths, terraces and water, and the houses on it. */

const light = lights.dawn;
const leaf = '#7fa862';
const pink = '#f3a9b4';
const white = '#f6e6ea';

/** Distance from the middle of a service down to the ground in front of it. */
const GROUND = 34;
/** Height at which the garden begins. Its wall stands above. */
const WALL = 40;

/** Whether a curve joins two places, in either direction. */
function near([x0, y0, , , x1, y1]: readonly number[], ax: number, ay: number, bx: number, by: number) {
  const far = (x: number, y: number, toX: number, toY: number) => Math.hypot(x - toX, y - toY);
  // Adds the gaps at both ends and ignores the bend. Ends that are off by 30 each give 60 and
  // count as the same way, ends off by 45 each give 90 and do not. The next line tries the ends
  // swapped, for a way walked back.
  const isSame = far(x0!, y0!, ax, ay) + far(x1!, y1!, bx, by) < 80;
  return isSame || far(x0!, y0!, bx, by) + far(x1!, y1!, ax, ay) < 80;
}

const curve = ([x0, y0, bx, by, x1, y1]: readonly number[]) => `M${x0} ${y0} Q${bx} ${by} ${x1} ${y1}`;
const lineUp = `M-40 1362 ${QUEUE.map(({ x, y }) => `L${x} ${y}`).join(' ')}`;
const wayOut = `M${EXIT.x} ${EXIT.y} L${EXIT.x - 60} 1440 L${EXIT.x - 90} 1760`;
/**
 * Repeated ways may stay in here, since `paths` paints their upper layers opaque. The slab joints
 * are see-through and would darken and run out of step where near copies overlap, so they use
 * SLABBED instead.
 */
const WAYS = [...allWays().map(curve), lineUp, wayOut];
/** The paths without duplicates. Guests walk most of them both ways, and several guests share one. */
const SLABBED = [
  ...new Set(
    allWays()
      .filter(([x0, y0, , , x1, y1], i, all) => !all.slice(0, i).some((one) => near(one, x0, y0, x1, y1)))
      .map(curve),
  ),
  lineUp,
  wayOut,
];

/** The ponds. A tall waterfall at the head of each feeds it. */
const PONDS: readonly [x: number, y: number, rx: number, ry: number][] = [
  [752, 742, 66, 30],
  [84, 760, 120, 62],
  [806, 1290, 150, 74],
  [1000, 640, 74, 34],
];

export function courtyardLand(g: Pen, w: number) {
  // Mist, lawn, ponds and plants take their numbers from this one sequence in turn. One call of
  // `next` more or less in an early layer shifts the random shapes of the layers after it.
  const next = random('courtyard');
  apartAt(g, () => {
    farMountains(g, w, 420);
    mistBand(g, w, 300, 90, light.mist, next);
  });
  // From here on y counts from LAND.top, while the mountains and the mist use the picture's own
  // top. The map's places go in unchanged, so they are measured from the same line.
  at(g, 0, LAND.top, 1, () => {
    const bottom = LAND.height - LAND.top;
    lawn(g, w, bottom, next);
    wall(g, w);
    for (const group of Object.keys(FLOORS)) court(g, Number(group));
    for (const pond of PONDS) water(g, ...pond, next);
    paths(g);
    for (const [type, { busy, clip }] of Object.entries(SPOTS)) {
      // The ground lies GROUND below the middle of the place, so the terrace goes there first and
      // the furniture is drawn over it. A clip without a set leaves an empty terrace.
      terrace(g, busy.x, busy.y + GROUND, Number(type));
      at(g, busy.x, busy.y, 1, () => sets[clip]?.(g));
    }
    plants(g, w, bottom, next);
    gate(g);
    texture(g, box(0, WALL, w, bottom - WALL), 'fibre', 0.22);
  });
}

const apartAt = (g: Pen, draw: () => void) => at(g, 0, 0, 1, draw);

function lawn(g: Pen, w: number, bottom: number, next: () => number) {
  const [grass, deep] = ['#b5c680', '#7c9a58'];
  const land = box(0, WALL - 30, w, bottom - WALL + 30);
  fill(
    g,
    land,
    shade(
      g,
      0,
      0,
      0,
      bottom,
      mix(grass, light.mist, 0.3),
      grass,
      mix(grass, deep, 0.35),
      mix(grass, deep, 0.7),
    ),
  );
  inside(g, land, () => {
    for (let i = 0; i < 420; i++) {
      const [x, y, s] = [next() * w, WALL + next() * (bottom - WALL), 20 + next() * 60];
      fill(g, oval(x, y, s, s * 0.36), clear(next() < 0.5 ? deep : '#dfe7aa', 0.16));
    }
    g.lineCap = 'round';
    for (let i = 0; i < 900; i++) {
      const [x, y, s] = [next() * w, WALL + next() * (bottom - WALL), 4 + next() * 6];
      const blade = `M${x - s * 0.5} ${y - s} L${x} ${y} L${x + s * 0.2} ${y - s * 1.2} M${x} ${y} L${x + s * 0.8} ${y - s * 0.8}`;
      stroke(g, blade, clear(next() < 0.6 ? '#5f8446' : '#d8e39c', 0.5), 1.4);
    }
  });
}

/** The white wall at the back, with tiles on top and windows of many shapes. */
function wall(g: Pen, w: number) {
  const [top, foot] = [WALL - 58, WALL + 8];
  fill(g, box(0, foot - 2, w, 12), 'rgba(30,20,10,.25)');
  fill(g, box(0, top, w, foot - top), shade(g, 0, top, 0, foot, '#fbf4e2', '#e0d2b0'));
  for (let x = 46, i = 0; x < w; x += 116, i++) {
    const hole = [
      oval(x, top + 34, 17, 15),
      box(x - 17, top + 20, 34, 27, 8),
      poly([
        [x, top + 16],
        [x + 21, top + 34],
        [x, top + 52],
        [x - 21, top + 34],
      ]),
    ][i % 3]!;
    fill(g, hole, shade(g, 0, top, 0, foot, '#6d9a86', '#90b47a'));
    stroke(g, hole, '#8a7550', 3);
  }
  fill(g, box(0, top - 12, w, 16), ink.black);
  fill(g, box(0, top - 10, w, 13), shade(g, 0, top - 10, 0, top + 3, tiles.slate.light, tiles.slate.dark));
  for (let x = 6; x < w; x += 13) {
    fill(g, disc(x, top + 4, 6), ink.black);
    fill(g, disc(x, top + 4, 4.6), tiles.slate.plain);
  }
}

function water(g: Pen, x: number, y: number, rx: number, ry: number, next: () => number) {
  const shape = oval(x, y, rx, ry);
  // Both strokes are centred on the shore, and the water then covers their inner halves. Widths of
  // 10 and 16 so leave 5 of pale stone and 3 of dark edge outside.
  stroke(g, shape, '#6f6750', 16);
  stroke(g, shape, '#ddd0ac', 10);
  fill(g, shape, shade(g, 0, y - ry, 0, y + ry, '#b6e0d4', '#6fb3b0', '#3f8792'));
  inside(g, shape, () => {
    for (let i = 0; i < rx / 6; i++) {
      const [rxx, ryy, s] = [x + (next() - 0.5) * rx * 1.8, y + (next() - 0.5) * ry * 1.7, 7 + next() * 9];
      stroke(g, `M${rxx - s} ${ryy} Q${rxx} ${ryy - s * 0.5} ${rxx + s} ${ryy}`, 'rgba(240,255,250,.5)', 1.7);
    }
  });
  for (let i = 0; i < rx / 18; i++) {
    // Between 0.4 and 2.8 the sine is positive, so the leaves float in the near half of the pond.
    // With rx = 66 there are four, and the first and fourth carry a lotus.
    const a = 0.4 + next() * 2.4;
    const [lx, ly, s] = [x + Math.cos(a) * rx * 0.66, y + Math.sin(a) * ry * 0.6, 9 + next() * 6];
    fill(g, oval(lx, ly, s, s * 0.5), ink.black);
    fill(g, oval(lx, ly, s - 1.6, s * 0.5 - 1.6), shade(g, lx - s, 0, lx + s, 0, '#8ac47c', '#438c5c'));
    if (i % 3 === 0) drawMotif(g, 'lotus', lx - 2, ly - 9, 20);
  }
  for (let i = 0; i < 5; i++) {
    const a = Math.PI * (1.05 + i * 0.22);
    rock(g, x + Math.cos(a) * (rx + 6), y + Math.sin(a) * (ry + 4) + 8, 9 + next() * 8, light);
  }
}

/** Slabs of pale stone between dark edges. */
function paths(g: Pen) {
  g.lineCap = 'round';
  g.lineJoin = 'round';
  // Each layer is painted for all ways before the next one starts. Done way by way, the dark edge
  // of one path would cut across the surface of another at a crossing. The widths leave 3 of
  // shadow and 3.5 of border on each side.
  for (const way of WAYS) stroke(g, way, clear('#5c4a2e', 0.5), 58);
  for (const way of WAYS) stroke(g, way, '#a8946a', 52);
  for (const way of WAYS) stroke(g, way, '#e8dcb8', 45);
  g.setLineDash([2.4, 22]);
  g.lineCap = 'butt';
  for (const way of SLABBED) stroke(g, way, clear('#a08a5e', 0.42), 44);
  // The dash pattern stays on the pen, so without this reset the outlines of the mats would be
  // dashed too.
  g.setLineDash([]);
  g.lineCap = 'round';
  // Mats where guests wait.
  for (const places of Object.values(WAITING))
    for (const { x, y } of places.slice(0, 2)) {
      fill(g, oval(x, y, 27, 12), '#8f7a50');
      fill(g, oval(x, y - 1, 25, 10.5), shade(g, x - 25, 0, x + 25, 0, '#d9b56e', '#c08a48'));
      stroke(g, oval(x, y - 1, 19, 7.6), clear('#fff1d0', 0.6), 1.6);
    }
}

/** The paved yard round a building and all of its services. */
function court(g: Pen, group: number) {
  const [edge, pale] = FLOORS[group]!;
  // Spans the ground points of the places whose number starts with this digit, so type 34 belongs
  // to yard 3, and a point just above the door. A yard needs at least one place apart from that
  // point: `hull` returns nothing for a single point, and the averages below would divide by zero.
  const corners = hull([
    ...Object.entries(SPOTS)
      .filter(([type]) => type.startsWith(String(group)))
      .map(([, { busy }]): Corner => [busy.x, busy.y + GROUND]),
    [DOORS[group]!.x, DOORS[group]!.y - 20],
  ]);
  const x = corners.reduce((sum, [cx]) => sum + cx, 0) / corners.length;
  const y = corners.reduce((sum, [, cy]) => sum + cy, 0) / corners.length;
  const wide = corners.map(([cx, cy]): Corner => {
    // Pushes a corner away from the centre, by up to 150 sideways but only 96 up or down. A corner
    // 100 to the right ends 250 away, one 100 below ends 196 away. A corner on the centre itself
    // has distance 0, and `|| 1` keeps it in place.
    const far = Math.hypot(cx - x, cy - y) || 1;
    return [cx + ((cx - x) / far) * 150, cy + ((cy - y) / far) * 96];
  });
  const shape = poly(
    wide.flatMap((corner, i): Corner[] => {
      const [nx, ny] = wide[(i + 1) % wide.length]!;
      return [corner, [(corner[0] + nx) / 2, (corner[1] + ny) / 2]];
    }),
    true,
  );
  g.lineJoin = 'round';
  stroke(g, shape, 'rgba(40,30,14,.3)', 22);
  stroke(g, shape, '#7d7257', 15);
  stroke(g, shape, '#e9dfc0', 9);
  const ground = mix(mix(pale, edge, 0.1), '#e6dcb6', 0.72);
  fill(g, shape, shade(g, 0, y - 200, 0, y + 200, mix(ground, '#ffffff', 0.18), ground));
  inside(g, shape, () => {
    for (let i = -14; i <= 14; i++) {
      stroke(g, `M${x + i * 44 - 400} ${y - 400} L${x + i * 44 + 400} ${y + 400}`, clear(edge, 0.13), 2);
      stroke(g, `M${x + i * 44 + 400} ${y - 400} L${x + i * 44 - 400} ${y + 400}`, clear(edge, 0.13), 2);
    }
  });
}

type Corner = [x: number, y: number];

/** The convex hull: the outermost points, in their order around the others. */
function hull(points: readonly Corner[]): Corner[] {
  // Works on a copy, ordered by x and then y. `side` relies on this order: it walks once from left
  // to right and once back, and keeps one half of the outline each time.
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const side = (all: readonly Corner[]) => {
    const line: Corner[] = [];
    for (const c of all) {
      for (let [a, b] = line.slice(-2); a && b; [a, b] = line.slice(-2)) {
        // A positive value means that the corner at b bends outwards. Otherwise b lies inside or
        // on a straight line and goes, and the check repeats with the points before it. With a (0,
        // 0) and c (2, 0), b (1, 1) gives -2 and is dropped, while b (1, -1) gives 2 and stays.
        if ((b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0]) > 0) break;
        line.pop();
      }
      line.push(c);
    }
    // The last point is also the first of the other half, so it is left out to appear only once.
    return line.slice(0, -1);
  };
  return [...side(sorted), ...side(sorted.reverse())];
}

/** The floor of each building's yard: warm stone, wood or carpet. */
const FLOORS: Record<number, [edge: string, light: string, dark: string]> = {
  1: ['#6f6a5c', '#ded6c2', '#b5aa90'],
  2: ['#5e3a20', '#d9a870', '#b07c48'],
  3: ['#5e6a4a', '#dfe0bc', '#b3bb8a'],
  4: ['#6a4a30', '#e2c79a', '#bb9868'],
  5: ['#5a1712', '#d0584a', '#9c2c26'],
};

function terrace(g: Pen, x: number, y: number, type: number) {
  // Types have two digits and the first is the building, so 34 takes floor 3. A type whose first
  // digit is missing from FLOORS fails here.
  const [edge, pale, dark] = FLOORS[Math.floor(type / 10)]!;
  fill(g, oval(x, y + 7, 77, 33), 'rgba(30,20,10,.28)');
  fill(g, oval(x, y + 5, 74, 30), ink.black);
  fill(g, oval(x, y + 4, 72, 29), edge);
  fill(g, oval(x, y - 1, 72, 28), shade(g, 0, y - 28, 0, y + 28, pale, dark));
  stroke(g, oval(x, y - 1, 61, 22.5), clear('#fff6dc', 0.55), 2);
  inside(g, oval(x, y - 1, 60, 22), () => {
    for (let i = -5; i <= 5; i++)
      stroke(g, `M${x + i * 13} ${y - 26} L${x + i * 16} ${y + 26}`, clear(edge, 0.22), 1.6);
  });
}

/** Trees, lamps and flowers wherever there is room for them. */
function plants(g: Pen, w: number, bottom: number, next: () => number) {
  // Thirteen points along each curve stand for it, from t = 0 to t = 1. The radius of 36 covers
  // the painted half width of 29 with 7 to spare.
  const ways = allWays().flatMap(([x0, y0, bx, by, x1, y1]) =>
    Array.from({ length: 13 }, (_, i) => {
      const t = i / 12;
      return {
        x: (1 - t) ** 2 * x0 + 2 * t * (1 - t) * bx + t * t * x1,
        y: (1 - t) ** 2 * y0 + 2 * t * (1 - t) * by + t * t * y1,
        r: 36,
      };
    }),
  );
  const taken = [
    ...ways,
    ...QUEUE.map(({ x, y }) => ({ x, y, r: 50 })),
    ...Object.values(WAITING)
      .flat()
      .map(({ x, y }) => ({ x, y, r: 36 })),
    ...Object.values(SPOTS).map(({ busy }) => ({ x: busy.x, y: busy.y + 16, r: 84 })),
    ...HOUSES.map(({ x, y, r }) => ({ x, y: y - 50, r })),
    ...PONDS.map(([x, y, rx]) => ({ x, y, r: rx + 14 })),
    { x: 330, y: 1500, r: 90 },
    { x: 84, y: 1310, r: 110 },
    { x: 84, y: 640, r: 70 },
  ];
  const trees: { x: number; y: number; size: number }[] = [];
  // Tries random places until 74 fit but gives up after 3000, so a crowded map gets fewer trees
  // and the loop still ends.
  for (let i = 0; i < 3000 && trees.length < 74; i++) {
    const size = 62 + next() * 58;
    const [x, y] = [next() * w, WALL + 50 + next() * (bottom - WALL - 60)];
    // Whether a circle round the tree is free. The trunk must stand in nobody's way, and the crown above it must hide
    // no path.
    const isFree = (far: number, up: number) =>
      taken.every((one) => Math.hypot(one.x - x, (one.y - y + up) * 1.1) > one.r + far);
    // For a tree of size 100 the foot must stay 20 clear of the circles, and the crown, taken 66
    // above the foot, must stay 30 clear.
    if (!isFree(size * 0.2, 0) || !isFree(size * 0.3, size * 0.66)) continue;
    if (trees.some((one) => Math.hypot(one.x - x, one.y - y) < 54)) continue;
    trees.push({ x, y, size });
  }
  for (let i = 0; i < 260; i++) {
    const [x, y] = [next() * w, WALL + 40 + next() * (bottom - WALL - 40)];
    if (taken.some((one) => Math.hypot(one.x - x, one.y - y) < one.r + 6)) continue;
    flower(g, x, y, ['#f3a9b4', '#fff1d0', '#e2685a', '#b98ad0'][i % 4]!);
  }
  // Lower in the picture is nearer, so those trees are drawn last and cover the ones behind. The
  // kinds and colours below go by the index after this sorting.
  trees.sort((a, b) => a.y - b.y);
  trees.forEach(({ x, y, size }, i) => {
    if (i % 7 === 3) pine(g, x, y, size * 1.1, '#5a4030', '#4c7a4e', i % 2 ? 1 : -1);
    else if (i % 7 === 6) rock(g, x, y, size * 0.28, light);
    else blossom(g, x, y, size, [pink, leaf, leaf, white, '#95b868'][i % 5], next() * 6);
  });
}

function flower(g: Pen, x: number, y: number, colour: string) {
  stroke(g, `M${x} ${y + 8} L${x} ${y}`, '#4f7a42', 1.8);
  for (let k = 0; k < 5; k++)
    fill(g, disc(x + Math.cos(k * 1.257) * 2.9, y + Math.sin(k * 1.257) * 2.9, 2.2), colour);
  fill(g, disc(x, y, 1.6), '#ffd75a');
}

/** The gates through which guests come and leave. */
function gate(g: Pen) {
  for (const [x, y, words] of [
    [84, 1318, '迎客'],
    [322, 1500, '慢走'],
  ] as const) {
    for (const side of [-1, 1]) {
      const px = x + side * 56;
      fill(g, oval(px, y + 40, 14, 6), 'rgba(20,10,4,.35)');
      fill(g, box(px - 7, y - 70, 14, 110), ink.black);
      fill(g, box(px - 5, y - 69, 10, 108), shade(g, px - 5, 0, px + 5, 0, '#9c3328', '#d8634a', '#5a1f1a'));
      fill(g, box(px - 10, y + 28, 20, 13, 2), '#8f8370');
    }
    fill(g, box(x - 70, y - 62, 140, 12), ink.black);
    fill(g, box(x - 68, y - 60, 136, 8), '#2f6b5c');
    roof(g, x, y - 66, 180, 40, tiles.jade, 0.6);
    signboard(g, words, x, y - 44, 74, 26);
    for (const side of [-1, 1]) lantern(g, x + side * 46, y - 26, 10);
  }
}

/**
 * Width and height are those of the house's own picture. The drawings below put the middle of the
 * house at half the width and its ground 10 above the lower edge.
 */
type Draw = (g: Pen, w: number, h: number) => void;

const jar = (g: Pen, x: number, y: number, s = 30) => drawMotif(g, 'wine', x, y - s * 0.4, s);

/** A cloth in front of a door, with a word on it. */
function curtain(g: Pen, x: number, y: number, w: number, h: number, colour: string) {
  for (let i = 0; i < 3; i++) {
    const left = x - w / 2 + (i * w) / 3;
    const strip = `M${left} ${y} L${left + w / 3 - 1} ${y} L${left + w / 3 - 2} ${y + h} Q${left + w / 6} ${y + h - 5} ${left + 1} ${y + h} Z`;
    stroke(g, strip, ink.black, 2.4);
    fill(g, strip, shade(g, 0, y, 0, y + h, mix(colour, '#ffffff', 0.2), colour));
  }
}

const baths: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 10];
  house(g, x, y, w * 0.78, 1, tiles.jade, { door: 'open', lit: '#ffe2a4' });
  curtain(g, x, y - 50, 44, 20, '#2d6a86');
  for (const side of [-1, 1]) lantern(g, x + side * 62, y - 48, 9);
  drawMotif(g, 'lotus', w * 0.13, y - 10, 30);
};

const healers: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 10];
  house(g, x, y, w * 0.74, 1, tiles.blue, { wall: '#f6efdc', door: 'open', lit: '#fff0c0' });
  flag(g, w - 44, y, 88, '#3f7f5a', '医');
  drawMotif(g, 'gourd', w * 0.1, y - 14, 36);
  drawMotif(g, 'herb', w * 0.22, y - 8, 26);
};

const study: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 10];
  house(g, x, y, w * 0.86, 2, tiles.slate, { wall: '#efe4c6', door: 'open', lit: '#ffe9b0' });
  drawMotif(g, 'book', w * 0.11, y - 10, 32);
  drawMotif(g, 'scroll', w * 0.88, y - 10, 32);
};

const kitchen: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 10];
  // The chimney goes first because it ends in mid-air: at a height of 200 it runs from 28 to 128,
  // while the ground is at 190. The house drawn next has to cover that lower end.
  fill(g, box(w * 0.72, h * 0.14, 24, h * 0.5), ink.black);
  fill(
    g,
    box(w * 0.72 + 2, h * 0.14 + 2, 20, h * 0.5),
    shade(g, w * 0.72, 0, w * 0.72 + 22, 0, '#b3a08a', '#5f5144'),
  );
  house(g, x, y, w * 0.9, 2, tiles.red, { wall: '#e8d0a2', door: 'open', lit: '#ffb45c' });
  flag(g, 16, y, 104, red.plain, '食');
  jar(g, w * 0.86, y, 34);
  jar(g, w * 0.95, y + 3, 26);
};

const theatre: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 10];
  house(g, x, y, w * 0.74, 1, tiles.gold, { wall: '#c8584a', door: 'open', lit: '#ffd27a' });
  for (const side of [-1, 1]) {
    lantern(g, x + side * 36, y - 46, 10);
    lantern(g, x + side * 64, y - 48, 11);
  }
  drawMotif(g, 'drum', w * 0.1, y - 14, 36);
};

const hall: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 10];
  house(g, x, y, w * 0.94, 2, tiles.red, { door: 'open', lit: '#ffd98a' });
  signboard(g, '迎宾', x, y - 78, 66, 24);
  for (const side of [-1, 1]) {
    lantern(g, x + side * 62, y - 62, 12);
    lantern(g, x + side * 98, y - 64, 12);
  }
};

/** The houses, by the number of their building. Number 0 is the hall where guests are received. */
export const courtyardHouses: readonly [w: number, h: number, draw: Draw][] = [
  [260, 230, hall],
  [220, 200, baths],
  [220, 200, healers],
  [220, 200, study],
  [220, 200, kitchen],
  [220, 200, theatre],
];

/** The places of the houses, where no plants may grow. */
const HOUSES = [
  { x: 430, y: 1128, r: 130 },
  { x: 604, y: 770, r: 100 },
  { x: 1049, y: 460, r: 100 },
  { x: 284, y: 403, r: 110 },
  { x: 1100, y: 950, r: 110 },
  { x: 821, y: 272, r: 100 },
];
