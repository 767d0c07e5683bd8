import { farMountains } from './city';
import { blossom, flag, house, lantern, platform, roof, storey, tiles } from './houses';
import { drawMotif } from './motifs';
import {
  at,
  box,
  bronze,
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
  withRoom,
} from './pen';
import { lights, mistBand, pavilion, plant, roundSlabs } from './scenes';

/** The heroes' garden: its land, and the four buildings that lead to other screens. */

const light = lights.dawn;
const leaf = '#7fa862';
const pink = '#f3a9b4';
const white = '#f6e6ea';

/**
 * Each path is a curve with its width. All of them start close to 320, 800 to 850, inside the
 * round court, which later covers their meeting point.
 */
const PATHS: readonly [string, number][] = [
  ['M320 800 Q240 690 138 470', 34],
  ['M320 800 Q420 640 508 470', 34],
  ['M330 830 Q220 760 130 700', 44],
  ['M330 830 Q430 770 516 700', 44],
  ['M320 850 Q330 1000 300 1150', 66],
];

export function gardenGround(g: Pen, w: number, h: number) {
  const next = random('heroes garden');
  farMountains(g, w, 560);
  const edge = (x: number) => 366 + Math.sin(x / 70) * 10 + Math.sin(x / 31) * 5;
  // The horizon gets a point every 10 units. The width should be a multiple of 10, so that the
  // last point lies exactly on the right edge: 640 gives 65 points, from 0 to 640.
  const line = Array.from({ length: w / 10 + 1 }, (_, i): [number, number] => [i * 10, edge(i * 10)]);
  const land = poly([...line, [w, h], [0, h]]);
  const [grass, deep] = ['#b3c47e', '#6f8f52'];
  mistBand(g, w, 350, 70, light.mist, next);
  fill(g, land, shade(g, 0, 360, 0, h, mix(grass, light.mist, 0.5), grass, mix(grass, deep, 0.45), deep));
  inside(g, land, () => {
    for (let i = 0; i < 190; i++) {
      const [x, y] = [next() * w, 370 + next() * (h - 370)];
      const s = 12 + ((y - 360) / h) * 54;
      fill(g, oval(x, y, s, s * 0.24), clear(next() < 0.5 ? deep : '#dce4a4', 0.22));
    }
    g.lineCap = 'round';
    // The dark rims of the paths and the court come first, then the light paths, then the court
    // itself. This order opens the rims where a path enters, so no dark line crosses the way.
    for (const [way, wide] of PATHS) stroke(g, way, clear('#6b5233', 0.7), wide + 8);
    plaza(g, 322, 868, 262, 118);
    for (const [way, wide] of PATHS) stroke(g, way, '#e2d1a8', wide);
    court(g, 322, 868, 262, 118);
    pond(g, next);
  });
  const trees = [
    [18, 420, 92, pink],
    [258, 404, 78, white],
    [346, 396, 70, pink],
    [628, 414, 96, pink],
    [318, 560, 92, pink],
    [30, 800, 104, leaf],
    [622, 820, 108, pink],
    [612, 560, 70, leaf],
  ] as const;
  const rocks = [
    [268, 596, 14],
    [372, 604, 17],
    [54, 992, 20],
    [606, 892, 16],
  ] as const;
  const lamps = [
    [262, 772],
    [384, 772],
    [74, 872],
    [572, 872],
  ] as const;
  plant(g, light, { trees, rocks, lamps }, stoneLamp);
  flowers(g, next);
  texture(g, box(0, 380, w, h - 380), 'fibre', 0.25);
}

/**
 * Draws only the rim of the court, apart from its stones, because the light paths have to be
 * painted between the two.
 */
function plaza(g: Pen, x: number, y: number, rx: number, ry: number) {
  fill(g, oval(x, y + 4, rx + 6, ry + 6), clear('#6b5233', 0.65));
}

/** Rings of stone slabs with a flower in the middle. */
function court(g: Pen, x: number, y: number, rx: number, ry: number) {
  fill(g, oval(x, y, rx, ry), shade(g, 0, y - ry, 0, y + ry, '#f1e6c8', '#dccba2'));
  inside(g, oval(x, y, rx, ry), () => {
    roundSlabs(g, x, y, rx, ry, { rings: [0.34, 0.58, 0.8], around: 10, joint: clear('#9c8355', 0.42) });
    // Eight petals stand around the middle. Their distance uses both radii, so the flower is as
    // flat as the court.
    for (let i = 0; i < 8; i++) {
      const a = (i * Math.PI) / 4;
      fill(
        g,
        oval(x + Math.cos(a) * rx * 0.15, y + Math.sin(a) * ry * 0.15, rx * 0.09, ry * 0.09),
        clear('#c98f86', 0.5),
      );
    }
  });
}

/** A pond with lotus leaves and a few fish. */
function pond(g: Pen, next: () => number) {
  const shape = 'M640 930 C560 930 500 980 470 1040 C450 1090 470 1140 470 1150 L650 1150 Z';
  // The bank is made of strokes whose inner halves the water then hides. Outside the water 7.5
  // units of light sand remain, with 4.5 of dark earth around them.
  stroke(g, shape, '#7d7257', 24);
  stroke(g, shape, '#e7d9b2', 15);
  fill(g, shape, shade(g, 0, 930, 0, 1140, '#a7d6cb', '#6db0ad', '#3f8590'));
  inside(g, shape, () => {
    for (let i = 0; i < 22; i++) {
      const [x, y, s] = [470 + next() * 170, 950 + next() * 180, 7 + next() * 10];
      stroke(g, `M${x - s} ${y} Q${x} ${y - s * 0.5} ${x + s} ${y}`, 'rgba(240,255,250,.5)', 1.8);
    }
    // The fish is drawn with its tail on the right, so it faces left when not turned, and 200
    // degrees point the second one to the right.
    for (const [x, y, turn] of [
      [560, 1000, 20],
      [530, 1060, 200],
      [600, 1080, -30],
    ] as const)
      at(
        g,
        x,
        y,
        1,
        () => fill(g, 'M-14 0 C-8 -7 6 -7 12 0 L20 -6 L18 0 L20 6 L12 0 C6 7 -8 7 -14 0 Z', '#e8643c'),
        turn,
      );
    for (const [x, y, s] of [
      [618, 970, 22],
      [584, 1040, 18],
      [500, 1090, 21],
      [622, 1104, 24],
    ] as const) {
      fill(g, oval(x, y, s, s * 0.5), ink.black);
      fill(g, oval(x, y, s - 2, s * 0.5 - 2), shade(g, x - s, 0, x + s, 0, '#86c07a', '#3f8a5c'));
      stroke(g, `M${x} ${y} L${x + s} ${y - 3}`, clear('#234a30', 0.7), 2);
      // Only leaves wider than 20 carry a flower, which leaves out the one of 18.
      if (s > 20) drawMotif(g, 'lotus', x - 4, y - 16, 30);
    }
  });
}

function stoneLamp(g: Pen, x: number, y: number) {
  const stone = shade(g, x - 12, 0, x + 12, 0, '#e9e0cc', '#9c9078');
  fill(g, oval(x, y, 15, 5), 'rgba(20,10,4,.3)');
  // The parts are listed from the foot upwards. Each has its own dark box 1.6 larger on every
  // side, and later parts cover the edges of earlier ones.
  for (const [dx, dy, w, h] of [
    [-9, -6, 18, 7],
    [-4, -26, 8, 21],
    [-10, -31, 20, 6],
    [-8, -46, 16, 15],
  ] as const) {
    fill(g, box(x + dx - 1.6, y + dy - 1.6, w + 3.2, h + 3.2, 2), ink.black);
    fill(g, box(x + dx, y + dy, w, h, 1), stone);
  }
  fill(g, box(x - 4, y - 43, 8, 10, 2), '#ffc768');
  const cap = `M${x - 17} ${y - 44} Q${x} ${y - 50} ${x} ${y - 62} Q${x} ${y - 50} ${x + 17} ${y - 44} Z`;
  stroke(g, cap, ink.black, 4);
  fill(g, cap, stone);
}

function flowers(g: Pen, next: () => number) {
  for (let i = 0; i < 70; i++) {
    const left = i % 2 === 0;
    // The flowers keep to two patches, x from 0 to 210 and from 430 to 470, which leaves the lower
    // path between them free.
    const [x, y] = [left ? next() * 210 : 430 + next() * 40, 1010 + next() * 116];
    const colour = ['#f3a9b4', '#fff1d0', '#e2685a', '#b98ad0'][i % 4]!;
    stroke(g, `M${x} ${y + 10} L${x} ${y}`, '#4f7a42', 2);
    for (let k = 0; k < 5; k++)
      fill(g, disc(x + Math.cos(k * 1.257) * 3.4, y + Math.sin(k * 1.257) * 3.4, 2.7), colour);
    fill(g, disc(x, y, 2), '#ffd75a');
  }
}

type Draw = (g: Pen, w: number, h: number) => void;

/** The place where heroes practise together. */
const battles: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 8];
  for (const [dx, colour] of [
    [-0.44, red.plain],
    [0.31, '#2d6a86'],
  ] as const)
    flag(g, x + dx * w, y - 14, h * 0.74, colour);
  // The hall is raised by 26, the same number that the platform gets below, so change both
  // together. The platform is drawn afterwards and covers the foot of the hall.
  at(g, x, y - 26, 1, () => {
    storey(g, 0, 0, w * 0.54, h * 0.3, { door: 'open', pillars: 4, lit: '#ffb860' });
    // The roof begins 3 below the top of the walls, so that no gap shows between them.
    roof(g, 0, -h * 0.3 + 3, w * 0.74, h * 0.3, tiles.slate);
  });
  platform(g, x, y, w * 0.92, 26, 54);
  drawMotif(g, 'swords', w * 0.18, y - 36, 46);
  drawMotif(g, 'drum', w * 0.83, y - 38, 46);
};

/** An open pavilion under a peach tree, where friends swear to stand by each other. */
const bonds: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 8];
  blossom(g, w * 0.28, y - 12, h * 0.5, pink, 3);
  platform(g, x, y, w * 0.78, 20, 52);
  // Everything above the floor hangs on these two values. At 220 by 220 the foot is at 212, the
  // pillars start at 102 and the outer ones stand 61.6 from the middle.
  const [top, half] = [y - h * 0.5, w * 0.28];
  fill(g, box(x - half, top, half * 2, y - 20 - top), clear('#3a2418', 0.28));
  for (const side of [-1, -0.4, 0.4, 1]) {
    fill(g, box(x + side * half - 5, top, 10, y - 20 - top), ink.black);
    fill(
      g,
      box(x + side * half - 3.2, top, 6.4, y - 20 - top),
      shade(g, x + side * half - 4, 0, x + side * half + 4, 0, '#9c3328', '#d8634a', '#5a1f1a'),
    );
  }
  fill(g, box(x - half, top + 4, half * 2, 9), '#2f6b5c');
  stroke(g, box(x - half, top + 4, half * 2, 9), ink.black, 2);
  // A table with three cups.
  fill(g, box(x - 23, y - 46, 46, 9, 3), ink.black);
  fill(g, box(x - 21, y - 44, 42, 5, 2), '#efe6d0');
  fill(g, box(x - 6, y - 37, 12, 17), '#b8ab90');
  for (const dx of [-13, 0, 13]) fill(g, box(x + dx - 3, y - 51, 6, 7, 2), '#c0483a');
  // The roofs follow the pillars and the beam to cover their upper ends, and the smaller upper
  // roof follows the lower one.
  roof(g, x, top + 6, w * 0.8, h * 0.24, tiles.jade, 0.5);
  roof(g, x, top - h * 0.16, w * 0.48, h * 0.24, tiles.jade, 0.16);
  // At a height of 220 the knob has its middle at 9.6 and a radius of 7, so only 2.6 units remain
  // above it. A higher roof needs a taller picture.
  fill(g, disc(x, top - h * 0.42, 7), ink.black);
  fill(g, disc(x, top - h * 0.42, 5), bronze.plain);
};

/** The hall where guests are received. */
const banquet: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 8];
  house(g, x, y, w * 0.96, 2, tiles.red, { door: 'open', lit: '#ffd27a' });
  for (const side of [-1, 1]) {
    lantern(g, x + side * w * 0.17, y - h * 0.27, 12);
    lantern(g, x + side * w * 0.4, y - h * 0.3, 14);
  }
  drawMotif(g, 'wine', w * 0.13, y - 12, 36);
  drawMotif(g, 'wine', w * 0.22, y - 8, 28);
  drawMotif(g, 'peach', w * 0.85, y - 10, 32);
};

/** A round gate in a white wall, with the yard behind it. */
const yard: Draw = (g, w, h) => {
  const [x, y, wall] = [w / 2, h - 8, h * 0.56];
  blossom(g, w * 0.8, y - 20, h * 0.62, leaf, 5);
  // The house behind has its foot below the top of the wall, and the wall, drawn next, hides that
  // part.
  at(g, w * 0.36, y - wall * 0.72, 1, () => house(g, 0, 0, w * 0.6, 1, tiles.blue, { pillars: 4 }));
  fill(g, oval(x, y, w * 0.49, 8), 'rgba(20,10,4,.3)');
  fill(g, box(2, y - wall, w - 4, wall), ink.black);
  fill(g, box(4, y - wall, w - 8, wall - 2), shade(g, 0, y - wall, 0, y, '#fdf6e6', '#e6d8b8'));
  // The tiles stand 12 apart but are up to 16 wide, so each one overlaps its left neighbour and
  // the row has no gaps.
  for (let i = 4; i < w; i += 12) {
    fill(g, disc(i, y - wall, 8), ink.black);
    fill(g, disc(i, y - wall, 6), tiles.blue.plain);
  }
  // The opening touches the foot line, because its middle lies one radius above it. At a height of
  // 180 the wall is 100.8 high and the radius about 42.
  const r = wall * 0.42;
  fill(g, disc(x, y - r, r + 6), ink.black);
  fill(g, disc(x, y - r, r + 4), '#b8a98a');
  // The view is clipped to the opening, so the pavilion may be drawn wider than the gate.
  inside(g, disc(x, y - r, r), () => {
    fill(g, box(x - r, y - r * 2, r * 2, r * 2), shade(g, 0, y - r * 2, 0, y, '#b9dcc0', '#7da868'));
    pavilion(g, x + 4, y - r * 0.5, r * 1.3, '#f0dfb6', '#8a3a2a', 1);
  });
  for (const dx of [0.14, 0.86]) {
    const window = box(w * dx - 14, y - wall * 0.66, 28, 22, 11);
    fill(g, window, '#6f9a82');
    stroke(g, window, ink.brown, 2.6);
  }
};

/**
 * The drawings mix shares of these sizes with fixed lengths such as lantern sizes and outlines, so
 * a new size changes the proportions and not only the scale.
 */
export const gardenBuildings: Record<string, [w: number, h: number, draw: Draw]> = {
  battles: [220, 190, battles],
  bonds: [220, 220, bonds],
  banquet: [250, 244, banquet],
  yard: [240, 180, withRoom(0, 14, 0, yard)],
};
