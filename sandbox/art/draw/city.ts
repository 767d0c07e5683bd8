/*
 * Paints a city as layers of background and ground, a table of separate buildings, and a ship.
 * There is no depth test, so the order of painting decides what stands in front: far things come
 * first, and outlines come before the fills that leave them showing. The background layers pass
 * one random sequence through their helpers, so an added or removed draw from it shifts the
 * details painted later. The buildings take no random numbers here and measure from a foot near
 * the lower edge of their own picture, with y growing downwards.
 */
import { blossom, flag, house, lantern, platform, roof, storey, tiles } from './houses';
import { drawMotif } from './motifs';
import { glint } from './ornaments';
import {
  apart,
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  poly,
  random,
  red,
  type Shape,
  shade,
  stroke,
  texture,
  withRoom,
} from './pen';
import { banner, hills, lights, mistBand, pavilion, pine, plant, rock, sky } from './scenes';

/** The home city: its land in three layers, and its buildings. One unit is one point of the picture. */

const light = lights.dawn;
const leaf = '#7fa862';
const pink = '#f3a9b4';

/** Sky and mountains, far behind everything. */
export function farMountains(g: Pen, w: number, h: number) {
  const next = random('city sky');
  sky(g, w, h * 0.9, light, next);
  // Each range is lower in the picture, less tall and nearer in colour than the one before: 150,
  // 114, then 78. The mist goes on after each range, so it veils that foot before the next range
  // covers it.
  for (let i = 0; i < 3; i++) {
    hills(g, w, h * (0.52 + i * 0.14), 150 - i * 36, mix(light.far, light.near, i * 0.18), light.mist, next);
    mistBand(g, w, h * (0.6 + i * 0.14), 90, light.mist, next);
  }
}

/** Wooded hills with roofs among the trees, behind the city. */
export function nearHills(g: Pen, w: number, h: number) {
  const next = random('city hills');
  const near = mix(light.near, light.far, 0.45);
  // The hills hand back a function that gives the height of the ridge at an x. Pavilions and pines
  // use it and stand a little below the line, so that they do not float above the slope.
  const top = hills(g, w, h * 0.56, 66, near, light.mist, next);
  for (const [x, size, floors] of [
    [w * 0.12, 92, 3],
    [w * 0.4, 74, 2],
    [w * 0.78, 104, 4],
  ] as const)
    pavilion(g, x, top(x) + 16, size, mix(near, light.mist, 0.45), mix(near, ink.black, 0.3), floors);
  for (let i = 0; i < 34; i++) {
    // Each tree stays in its own slot, which spreads them without large gaps. At w = 1020 a slot
    // is 30 wide and the tree falls in its first 24 units.
    const x = ((i + next() * 0.8) * w) / 34;
    const size = 44 + next() * 40;
    pine(
      g,
      x,
      top(x) + 22 + next() * 20,
      size,
      mix(near, ink.black, 0.3),
      mix(light.leaf, light.far, 0.18),
      i % 2 ? 1 : -1,
    );
  }
  mistBand(g, w, h * 0.86, 70, light.mist, next);
}

type Way = readonly (readonly [number, number])[];

/** Streets from the gate at the foot to every door, and the canal that runs down to the harbour. */
const STREETS: readonly [Way, number][] = [
  [
    [
      [330, 100],
      [350, 190],
      [420, 270],
      [500, 300],
    ],
    34,
  ],
  [
    [
      [60, 116],
      [200, 118],
      [330, 112],
    ],
    34,
  ],
  [
    [
      [775, 110],
      [760, 200],
      [716, 280],
    ],
    34,
  ],
  [
    [
      [520, 300],
      [620, 300],
      [700, 290],
      [790, 330],
      [900, 336],
    ],
    42,
  ],
  [
    [
      [220, 332],
      [320, 336],
      [420, 312],
      [500, 306],
    ],
    42,
  ],
  [
    [
      [100, 560],
      [260, 590],
      [420, 590],
      [566, 600],
    ],
    46,
  ],
  [
    [
      [560, 530],
      [640, 536],
      [720, 528],
      [790, 566],
    ],
    44,
  ],
  [
    [
      [566, 820],
      [566, 640],
      [566, 500],
      [562, 400],
      [520, 320],
      [516, 190],
    ],
    58,
  ],
];
/**
 * The last point lies just inside the sea, whose straight edge passes x = 880 at y = 548, so the
 * canal opens into it. The bridge in cityGround is set by hand on this course and has to move with
 * it.
 */
const CANAL: Way = [
  [650, 20],
  [640, 130],
  [676, 240],
  [770, 400],
  [846, 480],
  [880, 560],
];

/** A rounded line along the points. */
const along =
  (points: Way): Shape =>
  (g) => {
    // An empty way becomes the point 0, 0, and a single point becomes a line of no length.
    const [first = [0, 0], ...rest] = points;
    const last = rest.at(-1) ?? first;
    g.beginPath();
    g.moveTo(...first);
    rest.slice(0, -1).forEach(([x, y], i) => {
      // Each inner point only pulls the curve, which ends halfway to the next point, so
      // neighbouring pieces join without a corner. For the canal the first piece starts at 650,
      // 20, bends towards 640, 130 and ends at 658, 185. A straight piece closes the gap to the
      // last point.
      const [nx, ny] = rest[i + 1] ?? last;
      g.quadraticCurveTo(x, y, (x + nx) / 2, (y + ny) / 2);
    });
    g.lineTo(...last);
  };

/** The ground of the city with everything that cannot be tapped: streets, water, gardens and small houses. */
export function cityGround(g: Pen, w: number, h: number) {
  const next = random('city ground');
  const [grass, deep] = ['#a9b978', '#6f8a52'];
  // The two waves add at most 13 either way, so the far edge of the land stays between 21 and 47.
  const edge = (x: number) => 34 + Math.sin(x / 90) * 9 + Math.sin(x / 37) * 4;
  // One point every 10 units: a width of 1000 gives 101 points, from 0 to 1000. The two lower
  // corners of the picture then close the outline.
  const points = Array.from({ length: w / 10 + 1 }, (_, i): [number, number] => [i * 10, edge(i * 10)]);
  const land = poly([...points, [w, h], [0, h]]);
  fill(g, land, shade(g, 0, 20, 0, h, mix(grass, light.mist, 0.55), grass, mix(grass, deep, 0.5), deep));
  inside(g, land, () => {
    for (let i = 0; i < 240; i++) {
      const [x, y] = [next() * w, 30 + next() * h];
      // Patches grow towards the viewer, from about 16 near the top to 62 at y = h, which gives
      // the flat ground some depth.
      const s = 16 + (y / h) * 46;
      fill(g, oval(x, y, s, s * 0.24), clear(next() < 0.5 ? deep : '#d3d79a', 0.2));
    }
    // Water comes before the streets, so that a street can cross the canal.
    water(g, w, h);
    g.lineCap = 'round';
    // All borders are painted before any street surface. In a single loop, the border of a later
    // street would cut across the surface of an earlier one at every crossing. The extra 8 leaves
    // 4 units of border on each side.
    for (const [way, wide] of STREETS) stroke(g, along(way), clear('#6b5233', 0.75), wide + 8);
    for (const [way, wide] of STREETS) stroke(g, along(way), '#dcc9a0', wide);
    for (const [way, wide] of STREETS) paving(g, way, wide, next);
    square(g, 508, 300, 128, 36);
    square(g, 408, 474, 158, 42);
  });
  bridge(g, 704, 272, 100);
  // The list runs roughly from the far houses to the near ones, so that a nearer roof may cover
  // what is behind it. Keep that order when adding a house.
  for (const [x, y, size, tone] of [
    [484, 76, 46, tiles.slate],
    [668, 72, 44, tiles.red],
    [926, 80, 50, tiles.slate],
    [986, 90, 58, tiles.red],
    [38, 236, 76, tiles.slate],
    [98, 270, 70, tiles.red],
    [974, 420, 84, tiles.slate],
    [64, 690, 96, tiles.red],
    [182, 700, 88, tiles.slate],
  ] as const)
    house(g, x, y, size, 1, tone, { pillars: 4 });
  plant(g, light, wayside);
  texture(g, box(0, 40, w, h - 40), 'fibre', 0.3);
}

function water(g: Pen, w: number, h: number) {
  // The outline runs past the right and lower edges of the picture by 40 and 20. The shore line is
  // 34 wide, so it reaches 17 outwards and stays out of sight there.
  const sea = poly(
    [
      [716, h + 20],
      [760, 640],
      [850, 560],
      [950, 520],
      [w + 40, 500],
      [w + 40, h + 20],
    ],
    true,
  );
  const shore = '#e7d7a6';
  g.lineCap = 'round';
  // Three strokes of falling width make the banks: 58, 50 and 38 leave 4 units of dark earth and 6
  // of sand on each side.
  stroke(g, along(CANAL), '#7d7257', 58);
  stroke(g, along(CANAL), shore, 50);
  stroke(g, sea, shore, 34);
  const blue = shade(g, 0, 0, 0, h, '#9fd0c8', '#6fb0b4', '#3d7f93');
  // The blue of the canal has to follow the shore of the sea, or a strip of sand would close its
  // mouth.
  stroke(g, along(CANAL), blue, 38);
  fill(g, sea, blue);
  const next = random('waves');
  inside(g, sea, () => {
    for (let i = 0; i < 60; i++) {
      const [x, y, s] = [700 + next() * 340, 520 + next() * 240, 8 + next() * 12];
      stroke(
        g,
        `M${x - s} ${y} Q${x - s / 2} ${y - s * 0.4} ${x} ${y} Q${x + s / 2} ${y - s * 0.4} ${x + s} ${y}`,
        'rgba(240,255,250,.5)',
        2,
      );
    }
  });
  pier(g, 752, 540, 110);
}

function pier(g: Pen, x: number, y: number, length: number) {
  // Five posts share the length evenly. For 110 they stand at 20, 40, 60, 80 and 100 from x.
  for (let i = 0; i < 5; i++) fill(g, box(x + 20 + (i * (length - 30)) / 4, y + 4, 7, 26), '#4a2f1c');
  fill(g, box(x - 2, y - 12, length + 4, 26, 3), ink.black);
  // Planks are 9 wide and start every 10, so the black deck below shows through as the joints.
  for (let i = 0; i < length - 4; i += 10) fill(g, box(x + i, y - 10, 9, 22), i % 20 ? '#a5763f' : '#b98a4f');
}

function paving(g: Pen, way: Way, wide: number, next: () => number) {
  for (let i = 0; i < way.length - 1; i++) {
    const [[x0, y0], [x1, y1]] = [way[i]!, way[i + 1]!];
    // About one stone for every 9 units of way. The count may be a fraction: a piece of 140 units
    // gives 15.6 and so 16 stones. Two equal points give 0, and the loop is skipped before
    // anything is divided by it.
    const steps = Math.hypot(x1 - x0, y1 - y0) / 9;
    for (let k = 0; k < steps; k++) {
      const [x, y] = [x0 + ((x1 - x0) * k) / steps, y0 + ((y1 - y0) * k) / steps];
      // The shift is sideways in x only and reaches 35% of the width, which is 11.9 for a street
      // of 34, so the middle of a stone keeps away from the border.
      const side = (next() - 0.5) * wide * 0.7;
      fill(
        g,
        oval(x + side, y + (next() - 0.5) * 10, 5 + next() * 6, 3 + next() * 2),
        clear(next() < 0.5 ? '#b79f70' : '#f1e4c3', 0.5),
      );
    }
  }
}

function square(g: Pen, x: number, y: number, rx: number, ry: number) {
  fill(g, oval(x, y, rx + 4, ry + 4), clear('#6b5233', 0.7));
  fill(g, oval(x, y, rx, ry), '#e5d5ae');
  inside(g, oval(x, y, rx, ry), () => {
    // The joints spread by 1.3 towards the lower edge, as if seen in perspective. With rx = 128
    // the first one runs from 128 left of the centre to 166 left of it, and the oval clips the
    // rest.
    for (let i = -rx; i < rx; i += 26)
      stroke(g, `M${x + i} ${y - ry} L${x + i * 1.3} ${y + ry}`, clear('#a58c5e', 0.4), 1.4);
    // A box only 0.1 high, once stroked, serves as a straight line. The same trick draws joints
    // and seams on the buildings.
    for (let i = -ry; i < ry; i += 13) stroke(g, box(x - rx, y + i, rx * 2, 0.1), clear('#a58c5e', 0.4), 1.4);
  });
}

function bridge(g: Pen, x: number, y: number, w: number) {
  // The upper edge rises to 7 above y at the middle. The way back along the underside is made of
  // two curves, which leave the opening for the water.
  const arch = `M${x - w / 2} ${y + 18} Q${x} ${y - 32} ${x + w / 2} ${y + 18} L${x + w / 2} ${y + 36} Q${x + w * 0.2} ${y + 6} ${x} ${y + 6} Q${x - w * 0.2} ${y + 6} ${x - w / 2} ${y + 36} Z`;
  stroke(g, arch, ink.black, 4);
  fill(g, arch, shade(g, 0, y - 20, 0, y + 36, '#efe6d0', '#c4b797', '#93866a'));
  for (let i = -3; i <= 3; i++) {
    const px = x + (i * w) / 7;
    // The square of i makes the posts follow the bend of the deck: their base value is 8 above y
    // in the middle and 15.4 below it at the ends.
    const py = y - 8 + i * i * 2.6;
    fill(g, box(px - 3, py - 13, 6, 15), ink.black);
    fill(g, box(px - 2, py - 12, 4, 13), '#efe6d0');
  }
  stroke(g, `M${x - w * 0.43} ${y + 5} Q${x} ${y - 36} ${x + w * 0.43} ${y + 5}`, ink.black, 5);
  stroke(g, `M${x - w * 0.43} ${y + 5} Q${x} ${y - 36} ${x + w * 0.43} ${y + 5}`, '#efe6d0', 2.6);
}

/**
 * These places use the same coordinates as the streets and houses of cityGround and were fitted by
 * hand, so a street that moves may run into them. The fourth value of a tree is the colour of its
 * crown.
 */
const wayside = {
  trees: [
    [250, 176, 64, leaf],
    [20, 170, 66, pink],
    [612, 140, 56, pink],
    [712, 170, 56, leaf],
    [968, 180, 66, pink],
    [880, 170, 56, leaf],
    [16, 400, 84, pink],
    [372, 262, 62, leaf],
    [640, 392, 70, pink],
    [1000, 500, 84, leaf],
    [262, 520, 84, leaf],
    [20, 640, 96, leaf],
    [300, 720, 104, pink],
    [660, 670, 104, pink],
  ],
  rocks: [
    [574, 240, 13],
    [318, 520, 18],
    [690, 470, 17],
    [736, 560, 22],
    [706, 700, 26],
  ],
  lamps: [
    [440, 470],
    [520, 470],
    [436, 640],
    [526, 640],
  ],
} as const;

/** Draws a building of the city. Its foot is at the lower edge of the picture. */
type Draw = (g: Pen, w: number, h: number) => void;

/**
 * The middle of the picture, 12 units above its lower edge, is the foot of the building. The
 * forge, fortress, courtyard, shop and garden start from the same point.
 */
const tavern: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  house(g, x, y, w * 0.9, 2, tiles.red, { door: 'open', lit: '#ffcf7a' });
  for (const side of [-1, 1]) {
    lantern(g, x + side * w * 0.27, y - h * 0.26, 13);
    lantern(g, x + side * w * 0.4, y - h * 0.28, 11);
  }
  flag(g, w - 34, y, h * 0.6, red.plain, '酒');
  for (const [dx, s] of [
    [-0.38, 30],
    [-0.3, 24],
  ] as const)
    drawMotif(g, 'wine', x + dx * w, y - 8, s);
};

const forge: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  // The chimney comes before the house, which then hides its lower part.
  fill(g, box(w * 0.72, h * 0.08, 30, h * 0.6), ink.black);
  fill(
    g,
    box(w * 0.72 + 2, h * 0.08 + 2, 26, h * 0.6),
    shade(g, w * 0.72, 0, w * 0.72 + 28, 0, '#b3a08a', '#7c6a58', '#4f4136'),
  );
  for (let i = 0; i < 7; i++)
    stroke(g, box(w * 0.72 + 2, h * 0.14 + i * 13, 26, 0.1), clear(ink.black, 0.4), 1.4);
  house(g, x - 8, y, w * 0.86, 1, tiles.slate, { wall: '#c9b597', door: 'open', lit: '#ff9a3c' });
  // The firelight is painted over the finished house, so that it spills across the front. Its last
  // colour has no opacity, so the disc shows no edge.
  const fire = { x: x - 8, y: y - h * 0.2 };
  fill(
    g,
    disc(fire.x, fire.y, 48),
    glowing(g, fire.x, fire.y, 48, 'rgba(255,190,80,.85)', 'rgba(255,120,40,.3)', 'rgba(255,100,30,0)'),
  );
  drawMotif(g, 'hammer', w * 0.84, y - 16, 46);
  drawMotif(g, 'swords', w * 0.12, y - 22, 44);
};

const fortress: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  const wall = h * 0.36;
  platform(g, x, y, w * 0.94, 10, 0);
  const stone = shade(g, 0, y - wall, 0, y, '#cdbf9f', '#a3947a', '#7c6f5a');
  fill(g, box(x - w * 0.45 - 2, y - wall - 10, w * 0.9 + 4, wall + 2), ink.black);
  fill(g, box(x - w * 0.45, y - wall - 8, w * 0.9, wall), stone);
  // The remainders scatter the stones without random numbers, so the wall is the same each time.
  // At w = 226 and h = 214, stone 6 lands 36.7 along and 39 down. The wall has to be higher than
  // 14, or the second remainder loses its meaning.
  for (let i = 0; i < 46; i++)
    stroke(
      g,
      box(x - w * 0.44 + ((i * 37) % (w * 0.82)), y - wall + ((i * 17) % (wall - 14)), 18, 8),
      clear(ink.brown, 0.28),
      1.2,
    );
  for (let i = 0; i < 9; i++) {
    // Taking the 15 units of one battlement off the span makes the ninth end exactly at the right
    // edge of the wall.
    const bx = x - w * 0.45 + (i * (w * 0.9 - 15)) / 8;
    fill(g, box(bx - 1.5, y - wall - 20, 18, 15), ink.black);
    fill(g, box(bx, y - wall - 18.5, 15, 13), '#cdbf9f');
  }
  at(g, x, y - wall - 12, 1, () => {
    storey(g, 0, 0, w * 0.5, h * 0.15, { door: 'none', pillars: 5 });
    // The roof sits 3 units lower than the full height of the storey, so the two overlap. The
    // pagoda joins its floors in the same way.
    roof(g, 0, -h * 0.15 + 3, w * 0.66, h * 0.19, tiles.blue);
  });
  const gate = `M${x - 25} ${y - 8} L${x - 25} ${y - 44} C${x - 25} ${y - 72} ${x + 25} ${y - 72} ${x + 25} ${y - 44} L${x + 25} ${y - 8} Z`;
  stroke(g, gate, ink.black, 7);
  fill(g, gate, shade(g, x - 25, 0, x + 25, 0, '#5a1f1a', '#8f3326', '#5a1f1a'));
  // Studs fill three rows of four. Number 7 is in column 3 and row 1, so it lies at x + 15.8 and y
  // - 33.
  for (let i = 0; i < 12; i++)
    fill(g, disc(x - 16 + (i % 4) * 10.6, y - 46 + Math.floor(i / 4) * 13, 2), bronze.light);
  stroke(g, box(x, y - 62, 0.1, 54), ink.black, 2);
  for (const side of [-1, 1])
    flag(g, x + side * w * 0.36 - 6, y - wall - 8, h * 0.4, side < 0 ? red.plain : '#2d6a86');
};

const courtyard: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  // The tree and the house go first, because the wall has to cover their lower parts. The small
  // tree at the end stands in front of it.
  blossom(g, w * 0.27, y - 26, 104, pink, 2);
  at(g, w * 0.62, y - 24, 1, () => house(g, 0, 0, w * 0.56, 1, tiles.jade, { pillars: 4 }));
  const wall = 58;
  fill(g, oval(x, y, w * 0.48, 8), 'rgba(20,10,4,.3)');
  fill(g, box(x - w * 0.46 - 2, y - wall, w * 0.92 + 4, wall), ink.black);
  fill(g, box(x - w * 0.46, y - wall, w * 0.92, wall - 2), shade(g, 0, y - wall, 0, y, '#fbf3df', '#e6d8b8'));
  // Discs 14 wide are set every 11 units, so each one overlaps the last and its dark rim separates
  // the tiles.
  for (let i = 0; i < w * 0.94; i += 11) {
    fill(g, disc(x - w * 0.46 + i, y - wall, 7), ink.black);
    fill(g, disc(x - w * 0.46 + i, y - wall, 5.4), tiles.jade.plain);
  }
  const moon = { x: x - w * 0.02, y: y - 30, r: 30 };
  // Radii of 34, 32 and 28 leave a dark rim of 2 and a stone ring of 4 around the opening. The
  // garden behind is clipped to the innermost circle, so its square of 80 only has to be larger
  // than 56.
  fill(g, disc(moon.x, moon.y, moon.r + 4), ink.black);
  fill(g, disc(moon.x, moon.y, moon.r + 2), '#b8a98a');
  inside(g, disc(moon.x, moon.y, moon.r - 2), () => {
    fill(
      g,
      box(moon.x - 40, moon.y - 40, 80, 80),
      shade(g, 0, moon.y - 30, 0, moon.y + 30, '#a9d0b4', '#6f9a62'),
    );
    pavilion(g, moon.x + 4, moon.y + 16, 46, '#f0dfb6', '#8a3a2a', 1);
  });
  for (const dx of [-0.34, 0.32]) {
    const window = box(x + w * dx - 13, y - 42, 26, 20, 10);
    fill(g, window, '#6f9a82');
    stroke(g, window, ink.brown, 2.4);
  }
  blossom(g, w * 0.85, y + 2, 66, leaf, 4);
};

const shop: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  house(g, x, y, w * 0.94, 2, tiles.gold, { door: 'open', lit: '#ffe08a' });
  // The awning follows the house to hang before its front, and the glint comes last to lie on top
  // of the ingot.
  awning(g, x, y - h * 0.17, w * 0.74, 20, [red.plain, '#fff1d0']);
  drawMotif(g, 'ingot', w * 0.16, y - 12, 34);
  drawMotif(g, 'chest', w * 0.85, y - 14, 40);
  glint(g, w * 0.18, y - 22, 9);
};

export function awning(g: Pen, x: number, y: number, w: number, h: number, colours: [string, string]) {
  // Strips are as near to 15 wide as a whole number allows: 75 gives 5 of 15, and 155.4 gives 10
  // of 15.54. Below a width of 7.5 the count is 0 and only the dark backing is painted.
  const n = Math.round(w / 15);
  const step = w / n;
  fill(
    g,
    poly([
      [x - w / 2 + 5, y - h],
      [x + w / 2 - 5, y - h],
      [x + w / 2 + 3, y + 4],
      [x - w / 2 - 3, y + 4],
    ]),
    ink.black,
  );
  for (let i = 0; i < n; i++) {
    const left = x - w / 2 + i * step;
    // The upper edge is drawn in by 6% towards the middle, so the cloth widens as it comes
    // forward. For a width of 75 the left corner moves from 37.5 to 35.25 away from x.
    const pull = (at: number) => x + (at - x) * 0.94;
    fill(
      g,
      poly([
        [pull(left), y - h + 2],
        [pull(left + step), y - h + 2],
        [left + step, y],
        [left, y],
      ]),
      colours[i % 2]!,
    );
    // The upper half of the disc melts into the strip of the same colour, and the lower half forms
    // the scallop.
    fill(g, disc(left + step / 2, y, step / 2), colours[i % 2]!);
  }
  fill(g, box(x - w / 2, y - h + 2, w, h * 0.3), 'rgba(60,20,10,.22)');
}

const arena: Draw = (g, w, h) => {
  // The anchor is higher than in the other buildings because the rings spread below it, by almost
  // 64 units at w = 226.
  const [x, y] = [w / 2, h * 0.68];
  for (const [dx, colour] of [
    [-0.38, red.plain],
    [-0.2, '#2d6a86'],
    [0.16, '#2d6a86'],
    [0.34, red.plain],
  ] as const)
    flag(g, x + dx * w, y - 8, h * 0.62, colour);
  at(g, x, y - 12, 1, () => {
    storey(g, 0, 0, w * 0.3, h * 0.14, { door: 'none', pillars: 4 });
    roof(g, 0, -h * 0.14 + 3, w * 0.46, h * 0.2, tiles.red);
  });
  const ring = (dy: number, r: number, colours: string[]) => {
    fill(g, oval(x, y + dy, r + 2.4, r * 0.34 + 2.4), ink.black);
    fill(g, oval(x, y + dy, r, r * 0.34), shade(g, x - r, 0, x + r, 0, ...colours));
  };
  // The darker ring lies 12 units lower than the next one of equal size, which covers all but its
  // front. What remains looks like the side of a raised stage.
  ring(26, w * 0.46, ['#8d806a', '#b8aa8c', '#7c705c']);
  ring(14, w * 0.46, ['#d8ccb0', '#efe6d0', '#bfb294']);
  ring(14, w * 0.35, ['#a83a2c', '#cf5a43', '#8f2c22']);
  ring(14, w * 0.32, ['#e6d3a6', '#f4e7c4', '#d9c493']);
  drawMotif(g, 'swords', x, y + 10, 52, gold);
  for (const side of [-1, 1]) drawMotif(g, 'drum', x + side * w * 0.4, y + 8, 40);
};

const pagoda: Draw = (g, w, h) => {
  const x = w / 2;
  platform(g, x, h - 8, w * 0.8, 12, 24);
  let [y, wide] = [h - 20, w * 0.92];
  // Floors are stacked from the ground up, and y and the width carry over from one to the next.
  // The heights fall from 27 to 18.2, and each step adds 11 for the roof, so five floors climb 168
  // units. Only the lowest has a door, and the top roof is taller than the others.
  for (let i = 0; i < 5; i++) {
    const high = 27 - i * 2.2;
    storey(g, x, y, wide * 0.62, high, { pillars: 4, door: i ? 'none' : 'closed', lit: '#ffe49a' });
    roof(g, x, y - high + 3, wide, i === 4 ? 26 : 15, tiles.gold, i === 4 ? 0.16 : 0.72);
    y -= high + 11;
    wide *= 0.87;
  }
  // After the loop y is already above the top floor, so the spire follows by itself if the floors
  // change.
  fill(g, box(x - 2, y - 26, 4, 24), bronze.plain);
  fill(g, disc(x, y - 26, 6), ink.black);
  fill(g, disc(x, y - 26, 4.6), bronze.light);
  glint(g, x, y - 26, 13);
};

const cave: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 14];
  fill(g, oval(x, y, w * 0.48, 12), 'rgba(20,10,4,.35)');
  // The higher rocks at the back come first and the two at the foot last, so that these overlap
  // them.
  for (const [dx, dy, s] of [
    [-0.25, -30, 54],
    [0.24, -34, 55],
    [0, -84, 74],
    [-0.3, 0, 42],
    [0.3, 0, 43],
  ] as const)
    rock(g, x + dx * w, y + dy, s, light);
  const mouth = { x, y: y - 62 };
  fill(g, oval(mouth.x, mouth.y, 55, 59), ink.black);
  fill(g, oval(mouth.x, mouth.y, 50, 54), '#8b7a9c');
  fill(g, oval(mouth.x, mouth.y, 43, 47), glowing(g, mouth.x, mouth.y, 48, '#c58bff', '#5a2a8c', '#1a0d30'));
  for (let i = 0; i < 10; i++) {
    // Ten beads stand 36 degrees apart. Their distances of 47 and 51 fall within the violet ring,
    // between the opening at 43 by 47 and its outer edge at 50 by 54.
    const a = (i / 10) * Math.PI * 2;
    const [rx, ry] = [mouth.x + Math.cos(a) * 47, mouth.y + Math.sin(a) * 51];
    fill(g, disc(rx, ry, 3.6), i % 2 ? '#e2c8ff' : bronze.light);
  }
  platform(g, x, y + 6, 92, 10, 44);
  pine(g, w * 0.2, y - 22, 78, '#3a2a20', light.leaf);
  pine(g, w * 0.82, y - 26, 70, '#3a2a20', light.leaf, -1);
  for (const side of [-1, 1]) lantern(g, x + side * 62, y - 22, 11);
};

const market: Draw = (g, w, h) => {
  const y = h - 12;
  const stalls = [
    [w * 0.18, ['#2f7a68', '#fff1d0'], ['cabbage', 'rice']],
    [w * 0.5, [red.plain, '#fff1d0'], ['cloth', 'vase']],
    [w * 0.82, ['#c98a2c', '#fff1d0'], ['fish', 'fruit']],
  ] as const;
  fill(g, oval(w / 2, y, w * 0.48, 10), 'rgba(20,10,4,.3)');
  for (const [x, colours, goods] of stalls) {
    const wide = w * 0.3;
    // Posts, dark back, counter, goods and awning follow each other from back to front, and the
    // awning hides the tops of the posts.
    for (const side of [-1, 1]) fill(g, box(x + side * wide * 0.44 - 3, y - 78, 6, 78), '#4a2f1c');
    fill(g, box(x - wide * 0.44, y - 62, wide * 0.88, 34), 'rgba(60,30,14,.5)');
    fill(g, box(x - wide * 0.48 - 2, y - 32, wide * 0.96 + 4, 32, 2), ink.black);
    fill(
      g,
      box(x - wide * 0.48, y - 30, wide * 0.96, 28, 2),
      shade(g, 0, y - 30, 0, y, '#c8935a', '#8a5a30'),
    );
    for (let i = 12; i < wide * 0.9; i += 14)
      stroke(g, box(x - wide * 0.48 + i, y - 28, 0.1, 24), clear(ink.brown, 0.5), 1.4);
    // Subtracting 0.5 centres exactly two heaps: in a stall 75 wide they lie 16.5 to either side.
    // A third kind of goods would need another formula.
    for (const [i, what] of goods.entries()) drawGoods(g, what, x + (i - 0.5) * wide * 0.44, y - 38);
    // The colours are copied because the list is read-only, while awning asks for an ordinary
    // pair.
    awning(g, x, y - 66, wide, 26, [...colours]);
  }
  for (const x of [w * 0.34, w * 0.66]) lantern(g, x, y - 72, 10);
};

export function drawGoods(g: Pen, what: string, x: number, y: number) {
  // Each kind of goods is the same pile of five balls and differs only in colour and size. The
  // lower three are painted first, so the upper two rest on them.
  const heap = (colour: string, r: number) => {
    for (const [dx, dy] of [
      [-8, 3],
      [8, 3],
      [0, 3],
      [-4, -4],
      [5, -4],
    ] as const) {
      fill(g, disc(x + dx, y + dy, r + 1.4), ink.black);
      fill(
        g,
        disc(x + dx, y + dy, r),
        glowing(g, x + dx - 2, y + dy - 2, r * 1.4, mix(colour, '#ffffff', 0.5), colour),
      );
    }
  };
  // A name without its own branch falls through to the pale heap at the end, and that is how rice
  // gets its look.
  if (what === 'cabbage') heap('#86b04e', 6);
  else if (what === 'fruit') heap('#ee8a3a', 5.4);
  else if (what === 'vase') heap('#6fa8c4', 5.6);
  else if (what === 'fish') heap('#b9c8cf', 5);
  else if (what === 'cloth') heap('#d8648a', 6);
  else heap('#f0dfae', 6.4);
}

/** A fenced garden for the pets. */
const garden: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  fill(g, oval(x, y - 26, w * 0.48, 44), '#5f7a45');
  fill(g, oval(x, y - 30, w * 0.46, 42), shade(g, 0, y - 70, 0, y, '#c2d58a', '#8db060'));
  at(g, x - w * 0.04, y - 52, 1, () =>
    house(g, 0, 0, w * 0.5, 1, tiles.jade, { door: 'open', wall: '#f0e2bf' }),
  );
  for (const [dx, dy, s] of [
    [-0.4, -40, 86],
    [0.4, -44, 80],
  ] as const)
    bamboo(g, x + dx * w, y + dy, s);
  for (let i = 0; i <= 12; i++) {
    // The angles run from just over 0 to just under half a turn. With y growing downwards this is
    // the near side of the oval, so the fence passes in front, with its middle post at y + 8.
    const a = Math.PI * (0.06 + (i / 12) * 0.88);
    const [px, py] = [x + Math.cos(a) * w * 0.46, y - 32 + Math.sin(a) * 40];
    fill(g, box(px - 3.6, py - 20, 7.2, 22, 3), ink.black);
    fill(g, box(px - 2.2, py - 18, 4.4, 19, 2), '#c8935a');
  }
  for (const dy of [-13, -5]) {
    // The middle of the curve lies 32 units lower than its ends, which matches the bend of the
    // posts. The rails come after the posts, so they cross in front of them.
    const rail = `M${x - w * 0.45} ${y - 25 + dy} Q${x} ${y + 39 + dy} ${x + w * 0.45} ${y - 25 + dy}`;
    stroke(g, rail, ink.black, 5);
    stroke(g, rail, '#d9a868', 2.6);
  }
};

export function bamboo(g: Pen, x: number, y: number, s: number) {
  g.lineCap = 'round';
  for (const [dx, lean, high] of [
    [-14, -5, 0.9],
    [-4, 2, 1.1],
    [7, 4, 0.95],
    [15, 9, 0.8],
  ] as const) {
    const stem = `M${x + dx} ${y} Q${x + dx} ${y - s * high * 0.5} ${x + dx + lean} ${y - s * high}`;
    stroke(g, stem, ink.black, 6);
    stroke(g, stem, '#7fae58', 3.8);
    for (let i = 0; i < 6; i++) {
      // Leaves begin at 42% of the stem and climb in steps of 11% to 97%, following the lean only
      // roughly. On a stem of 94.6 that is from about 40 to 92, and the lower part stays bare.
      const [lx, ly] = [x + dx + lean * (0.4 + i * 0.1), y - s * high * (0.42 + i * 0.11)];
      const side = i % 2 ? 1 : -1;
      fill(
        g,
        `M${lx} ${ly} Q${lx + side * 11} ${ly - 7} ${lx + side * 19} ${ly + 3} Q${lx + side * 9} ${ly + 3} ${lx} ${ly} Z`,
        i % 3 ? '#5d9148' : '#86b85e',
      );
    }
  }
}

/**
 * Sizes and painters belong together: much scales with w and h, but the courtyard wall of 58 and
 * the cave mouth of 55 by 59 are fixed, so a new size also changes the proportions. The type
 * accepts any string as a key, and one that is not listed gives undefined.
 */
export const buildings: Record<string, [w: number, h: number, draw: Draw]> = {
  hero: [240, 236, withRoom(0, 4, 0, tavern)],
  daozao: [216, 184, forge],
  siege: [226, 214, fortress],
  jiban: [226, 168, courtyard],
  shop: [210, 214, shop],
  arena: [226, 176, withRoom(0, 0, 8, arena)],
  baowu: [128, 250, pagoda],
  mijing: [270, 210, cave],
  shchang: [250, 132, market],
  pet: [250, 190, garden],
};

/** A junk at anchor. The surface of the water is at 0. */
export function junk(g: Pen) {
  const hull = 'M-82 -22 C-60 -8 -30 -4 20 -4 C52 -4 72 -12 88 -30 L76 14 C60 26 -50 26 -66 14 Z';
  for (const [x, high, wide] of [
    [-26, 104, 46],
    [32, 124, 56],
  ] as const) {
    // The mast ends at -2, and the hull painted later covers its foot.
    fill(g, box(x - 3, -high - 12, 6, high + 10), ink.black);
    const sail = `M${x - wide * 0.5} ${-high + 6} Q${x + wide * 0.2} ${-high - 12} ${x + wide * 0.56} ${-high + 12} L${x + wide * 0.64} -26 Q${x} -16 ${x - wide * 0.6} -26 Z`;
    stroke(g, sail, ink.black, 4);
    fill(g, sail, shade(g, x - wide, 0, x + wide, 0, '#f0d8a4', '#e0a860', '#b8743a'));
    inside(g, sail, () => {
      // Five battens follow at steps of 17, from -87 to -19 on the smaller sail. They are drawn
      // wider than the cloth, and the clip cuts them to its outline.
      for (let i = 1; i < 6; i++)
        stroke(
          g,
          `M${x - wide} ${-high + i * 17} Q${x} ${-high + i * 17 - 7} ${x + wide} ${-high + i * 17}`,
          clear('#6a3a1c', 0.75),
          2.6,
        );
    });
    banner(g, x, -high - 8, 24, red.plain);
  }
  stroke(g, hull, ink.black, 5);
  fill(g, hull, shade(g, 0, -28, 0, 24, '#b5683a', '#8a4424', '#5a2818'));
  inside(g, hull, () => {
    for (const dy of [2, 10])
      stroke(g, `M-90 ${dy - 12} C-40 ${dy + 4} 30 ${dy + 4} 90 ${dy - 18}`, clear(ink.black, 0.4), 2);
  });
  apart(g, () => {
    fill(g, disc(66, -8, 7), '#fff6e0');
    // The pupil sits 2 units further right than the white, so the eye looks ahead towards the bow.
    fill(g, disc(68, -8, 3.4), ink.black);
  });
  house(g, -56, -12, 42, 1, tiles.red, { pillars: 4 });
}
