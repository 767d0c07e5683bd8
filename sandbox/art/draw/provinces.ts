/*
 * Paints the campaign map from the ground up: the glow of each province, tufts of grass, rivers
 * and sea, roads, faint province names, scattered scenery, and the plates on which the cities
 * stand. The city rows steer the glow, the roads, the names and the scenery, since a spot belongs
 * to the province of its nearest city. The river and coast lines are drawn by `water` and kept
 * free by `scatter`. One generator runs through the grass, the water and the scenery in turn, so
 * an extra draw in one shifts what the next receives. `mistOver` is a separate picture with its
 * own generator.
 */
import { LAND } from '../../../src/expedition/realm/land';
import { rows } from '../world';
import { house, tiles } from './houses';
import { along, boat, distance, field, grove, type Point, peak, ripples } from './maps';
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
  oval,
  type Pen,
  pick,
  random,
  type Shape,
  shade,
  stroke,
  texture,
  write,
} from './pen';
import { pine } from './scenes';

/** The five provinces for which players fight, seen from above. The land is 2840 wide and 1880 high. */

type Thing = 'peak' | 'grove' | 'pine' | 'field' | 'village';

/** The look of each province: the middle of the realm, the north, the east, the south-west and the north-west. */
const PROVINCES: Record<
  string,
  { ground: string; peaks: string; cap: string; leaf: string; things: Thing[] }
> = {
  1: {
    ground: '#dcc678',
    peaks: '#a79a66',
    cap: '',
    leaf: '#8fa04c',
    things: ['field', 'grove', 'grove', 'field', 'grove', 'peak', 'field', 'grove', 'village', 'grove'],
  },
  2: {
    ground: '#cfd6c6',
    peaks: '#8fa0a0',
    cap: '#ffffff',
    leaf: '#64856c',
    things: ['peak', 'pine', 'pine', 'peak', 'pine', 'grove', 'village', 'peak'],
  },
  3: {
    ground: '#9cc77c',
    peaks: '#74a080',
    cap: '',
    leaf: '#56964e',
    things: ['grove', 'field', 'grove', 'peak', 'grove', 'peak', 'field', 'grove', 'village', 'pine'],
  },
  4: {
    ground: '#7fae68',
    peaks: '#5f9270',
    cap: '',
    leaf: '#3f7f4c',
    things: ['peak', 'grove', 'peak', 'pine', 'grove'],
  },
  5: {
    ground: '#e6bd7a',
    peaks: '#c58f58',
    cap: '',
    leaf: '#b59a4a',
    things: ['peak', 'peak', 'grove', 'peak', 'village'],
  },
};

/**
 * Ends almost on the straight line between the `COAST` points 2190, 390 and 2380, 490, so the
 * river stops where the sea begins.
 */
const YELLOW: readonly Point[] = [
  [-20, 985],
  [300, 990],
  [700, 968],
  [1080, 960],
  [1170, 800],
  [1230, 690],
  [1500, 655],
  [1760, 672],
  [2060, 730],
  [2210, 640],
  [2360, 480],
];
/**
 * Ends about 40 past the coast. The sea is painted later and covers the surplus.
 */
const LONG: readonly Point[] = [
  [-20, 1275],
  [250, 1262],
  [620, 1240],
  [900, 1262],
  [1150, 1290],
  [1250, 1450],
  [1500, 1490],
  [1800, 1480],
  [2020, 1500],
  [2250, 1560],
  [2500, 1580],
  [2800, 1550],
];
/**
 * Runs from top to bottom, past both edges of the land. `water` closes it on the right to get the
 * sea, so the direction matters.
 */
const COAST: readonly Point[] = [
  [2110, -30],
  [2140, 120],
  [2230, 260],
  [2190, 390],
  [2380, 490],
  [2560, 620],
  [2750, 700],
  [2790, 900],
  [2765, 1150],
  [2800, 1400],
  [2745, 1600],
  [2780, 1910],
];

interface City {
  x: number;
  y: number;
  area: string;
}

/** The middles of the cities on the land. */
const cities = (): City[] =>
  rows('city_main').map(({ position = '', area_id = '' }) => {
    // '400;300' gives 400 and 300. An empty position becomes 0 and 0, because `Number('')` is 0.
    const [x = 0, y = 0] = position.split(';').map(Number);
    return { x: x + 75, y: y + LAND.top + 66, area: area_id };
  });

function water(g: Pen, w: number, h: number, next: () => number) {
  g.lineCap = 'round';
  for (const [river, wide, colours] of [
    [YELLOW, 34, ['#d9b878', '#e6cc92']],
    [LONG, 40, ['#5fa6a8', '#8acac4']],
  ] as const) {
    // The strokes go from wide to narrow, so that a rim of the one below stays visible: 44, 39, 34
    // and about 8 for a river 34 wide.
    stroke(g, along(river), clear(ink.brown, 0.4), wide + 10);
    stroke(g, along(river), '#ecdcae', wide + 5);
    stroke(g, along(river), shade(g, 0, 0, w, 0, ...colours), wide);
    stroke(g, along(river), clear('#ffffff', 0.28), wide * 0.24);
  }
  const sea: Shape = (pen) => {
    along(COAST)(pen);
    pen.lineTo(w + 60, h + 60);
    pen.lineTo(w + 60, -60);
    pen.closePath();
  };
  // Stroked before the sea is filled, so the sea covers the half on its side. On land 5 of sand
  // and 2 of dark edge remain.
  stroke(g, along(COAST), '#5a4a2c', 14);
  stroke(g, along(COAST), '#f0deaa', 10);
  fill(g, sea, shade(g, 2100, 0, w, 0, '#7cc0bc', '#3c8596', '#256377'));
  inside(g, sea, () => {
    // The landward half of these strokes falls outside the sea. Bands 55, 35 and 17 wide remain
    // and add up to the palest water at the shore.
    for (const wide of [110, 70, 34]) stroke(g, along(COAST), 'rgba(225,250,244,.18)', wide);
    ripples(g, w, h, 900, next);
    for (const [x, y, s] of [
      [2420, 210, 90],
      [2640, 400, 70],
      [2300, 90, 56],
    ] as const)
      boat(g, x, y, s);
  });
}

/** Draws a road from each city to the nearest one before it in the list. */
function roads(g: Pen, all: readonly City[]) {
  for (const [i, city] of all.entries()) {
    // The first city finds nobody before it and gets no road; each later one joins a city already
    // linked, so the roads form one connected net. `slice` also makes the copy that `sort` may
    // reorder.
    const [nearest] = all
      .slice(0, i)
      .sort((a, b) => Math.hypot(a.x - city.x, a.y - city.y) - Math.hypot(b.x - city.x, b.y - city.y));
    if (!nearest) continue;
    // The control point lies 26 above or below the middle, and the curve bends half as far. From
    // 100, 100 to 300, 100 with an odd `i`, the control point is 200, 126 and the road passes 200,
    // 113.
    const [mx, my] = [(city.x + nearest.x) / 2, (city.y + nearest.y) / 2 + (i % 2 ? 26 : -26)];
    const way = `M${city.x} ${city.y} Q${mx} ${my} ${nearest.x} ${nearest.y}`;
    stroke(g, way, clear('#6d4a28', 0.6), 15);
    stroke(g, way, '#ecd6a2', 10);
    apart(g, () => {
      g.setLineDash([3, 14]);
      stroke(g, way, clear('#8a6236', 0.6), 4);
    });
  }
}

function scatter(g: Pen, w: number, h: number, all: readonly City[], next: () => number) {
  const places: { x: number; y: number; s: number; thing: Thing; area: string }[] = [];
  // Tries random spots until 520 fit or the tries run out, so a crowded land simply gets fewer. A
  // try takes four draws whether or not it is kept.
  for (let i = 0; i < 16_000 && places.length < 520; i++) {
    const [x, y] = [next() * w, 50 + next() * (h - 60)];
    // Needs at least one city, and a `PROVINCES` entry for its area. The copy keeps `sort` from
    // reordering the caller's list.
    const near = [...all].sort((a, b) => Math.hypot(a.x - x, a.y - y) - Math.hypot(b.x - x, b.y - y))[0]!;
    const thing = pick(PROVINCES[near.area]!.things, Math.floor(next() * 60));
    const s = thing === 'peak' ? 30 + next() * 40 : 24 + next() * 16;
    // `distance` tells how far the coast is but not on which side, so the test on `x` keeps things
    // out of the sea. At y 300 the coast points within 130 have x 2230 and 2190, so x must stay
    // below 2160. Things may stand closer above one another than side by side: two of size 30 need
    // 55.2 across but about 39.4 down.
    const isFree =
      Math.hypot(near.x - x, (near.y + 10 - y) * 0.9) > 88 + s * 0.8 &&
      [YELLOW, LONG, COAST].every((line) => distance(x, y, line) > 34 + s * 0.8) &&
      x < COAST.reduce((edge, [cx, cy]) => (Math.abs(cy - y) < 130 ? Math.min(edge, cx) : edge), w) - 30 &&
      places.every((other) => Math.hypot(x - other.x, (y - other.y) * 1.4) > (s + other.s) * 0.92);
    if (isFree) places.push({ x, y, s, thing, area: near.area });
  }
  // Things lower on the map are painted later and overlap those behind them.
  places.sort((a, b) => a.y - b.y);
  for (const [i, { x, y, s, thing, area }] of places.entries()) {
    const { ground, peaks, cap, leaf } = PROVINCES[area]!;
    if (thing === 'peak') peak(g, x, y, s * 1.1, peaks, cap, next);
    else if (thing === 'grove') grove(g, x, y, s * 0.8, leaf, next);
    else if (thing === 'pine') pine(g, x, y + s * 0.5, s * 2, '#5a4434', leaf, i % 2 ? 1 : -1);
    else if (thing === 'field') field(g, x, y, s * 1.2, mix(ground, i % 2 ? '#8fae4c' : '#e9cf72', 0.55));
    else
      for (const [dx, dy] of [
        [-15, -9],
        [15, -3],
        [-3, 10],
      ] as const)
        at(g, x + dx, y + dy, 1, () =>
          house(g, 0, 0, 36, 1, dx > 0 ? tiles.slate : tiles.red, { pillars: 4 }),
        );
  }
}

/** The map of the campaign for the realm. */
export function provinces(g: Pen, w: number, h: number) {
  const next = random('provinces');
  const all = cities();
  fill(g, box(0, 0, w, h), '#d6c084');
  for (const { x, y, area } of all) {
    const { ground } = PROVINCES[area]!;
    fill(
      g,
      disc(x, y, 430),
      glowing(g, x, y, 430, clear(ground, 0.75), clear(ground, 0.4), clear(ground, 0)),
    );
  }
  for (let i = 0; i < 5200; i++) {
    const [x, y] = [next() * w, next() * h];
    stroke(
      g,
      `M${x} ${y} L${x + 2 + next() * 4} ${y - 2 - next() * 4}`,
      clear(i % 2 ? '#6f6a3c' : '#fff3cc', 0.28),
      1.5,
    );
  }
  water(g, w, h, next);
  roads(g, all);
  for (const { id, area_name = '' } of rows('city_area')) {
    const own = all.filter(({ area }) => area === id);
    // An area needs at least one city, as the mean divides by their number.
    const middle = (key: 'x' | 'y') => own.reduce((sum, city) => sum + city[key], 0) / own.length;
    write(g, area_name, middle('x'), middle('y'), { size: 210, width: 0, fill: 'rgba(90,50,24,.13)' });
  }
  // Comes after the names, so the scenery covers the letters, and before the plates, which must
  // lie on top.
  scatter(g, w, h, all, next);
  for (const { x, y } of all) {
    fill(g, oval(x, y + 26, 84, 40), 'rgba(70,44,20,.28)');
    fill(g, oval(x, y + 23, 80, 37), shade(g, 0, y - 14, 0, y + 60, '#f1e0b2', '#cdb078'));
  }
  texture(g, box(0, 0, w, h), 'fibre', 0.5);
}

/** A bank of mist that hides what lies below. It thins out towards its edges. */
export function mistOver(g: Pen, w: number, h: number) {
  const next = random('mist over a province');
  const layers = 26;
  for (let i = 0; i < layers; i++) {
    const inset = i * 4;
    // The faint layers add up: the rim has one at .074, while the middle has 26 and hides about 86
    // percent. The last inset is 100 on each side, so the picture must be wider and higher than
    // 200.
    fill(g, box(inset, inset, w - inset * 2, h - inset * 2, 150 - i * 2), 'rgba(58,70,94,.074)');
  }
  for (let i = 0; i < 90; i++) {
    const [r, wide] = [60 + next() * 60, 1.5];
    // Keeps the whole puff within the picture. With `r` 100 and `w` 600, x lies between 150 and
    // 450.
    const [x, y] = [r * wide + next() * (w - 2 * r * wide), r + next() * (h - 2 * r)];
    apart(g, () => {
      g.translate(x, y);
      g.scale(wide, 1);
      fill(
        g,
        disc(0, 0, r),
        glowing(g, 0, 0, r, 'rgba(214,224,240,.3)', 'rgba(184,198,222,.16)', 'rgba(170,184,210,0)'),
      );
    });
  }
}
