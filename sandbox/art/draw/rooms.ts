/*
 * Paints the full background of a named room onto a canvas, from the wall up to the beam. A table
 * holds the colours, surface, lamps and furniture of the rooms, and one exported function turns an
 * entry into a picture in a fixed order: wall, surface, floor, pillars, furniture, veil,
 * lamplight, lanterns, beam. The order matters because later steps cover or tint what earlier
 * steps left on the shared canvas. The furniture is put together from small helpers for shelves,
 * windows, banners, tables and cabinets. Many coordinates are absolute and centred on x = 320, so
 * the rooms are laid out for a picture 640 wide. A separate function paints the panelled ceiling.
 */
import { blossom, lantern } from './houses';
import { drawMotif, type MotifName } from './motifs';
import { bronzeEdge, cloud, cloudPattern, halo, seal } from './ornaments';
import {
  apart,
  at,
  blue,
  box,
  bronze,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inside,
  jade,
  mix,
  orange,
  oval,
  type Pen,
  paper,
  pick,
  poly,
  purple,
  random,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
  write,
  writeDown,
} from './pen';
import { beam, hills, type Light, landscape, lights, pavilion } from './scenes';

/**
 * A motif with the colours it is drawn in. `shelf` and `crates` work out place and size
 * themselves, so a ware carries neither.
 */
type Ware = readonly [motif: MotifName, tone: Tone];

/** How a room looks: its wall between beam and floor, its light and its furniture. */
interface Build {
  /**
   * The colour at the top of the wall, then the one at the floor. The first also tints planks and
   * bricks, and the second is mixed into the floorboards.
   */
  wall: [string, string];
  /**
   * Chooses both the surface of the wall and the pillars. Canvas gets no pillars, which is why
   * `pillarOf` has no entry for it.
   */
  made: 'planks' | 'bricks' | 'plaster' | 'canvas';
  /** The colour in the light of the lamps, and the colour in the dark. */
  light: [string, string];
  /**
   * Centre and radius of each light in canvas units, not in shares of the picture. `room` uses the
   * radius twice: in full for the strong light and at 0.8 for the weak bloom over it.
   */
  lamps: readonly (readonly [x: number, y: number, reach: number])[];
  /** How much of the wall's colour lies over the things in the room, from 0 to 1. It keeps them in the background. */
  far?: number;
  /** The places where lanterns hang from the beam. */
  lanterns?: readonly number[];
  /**
   * Runs after the wall, floor and pillars and before the veil and the light, so whatever it
   * paints is tinted along with the wall. Within it, the order of calls is the order from back to
   * front.
   */
  furnish(g: Pen, w: number, h: number): void;
}

/**
 * The y at which the wall ends and the floor begins. It doesn't scale with the height of the
 * picture, and furniture placed at about 956 to 962 therefore stands a little in front of the
 * wall.
 */
const FLOOR = 948;

/**
 * Lays wood grain over the wall gradient, then a joint at every 80 units. The thin bright line
 * right of each dark one makes the next board look raised.
 */
function planks(g: Pen, w: number, h: number, colour: string) {
  texture(g, box(0, 0, w, h), 'wood', 0.7);
  for (let x = 0; x < w; x += 80) {
    fill(g, box(x, 0, 3, h), clear(ink.black, 0.42));
    fill(g, box(x + 3, 0, 1.4, h), clear(mix(colour, '#ffffff', 0.4), 0.22));
  }
}

/**
 * Takes two random numbers per brick, so the shades depend on the order of the loops as well as on
 * the seed. Odd rows start half a brick to the left, at -31, which staggers the joints.
 */
function bricks(g: Pen, w: number, h: number, colour: string, next: () => number) {
  const [bw, bh] = [62, 27];
  for (let row = 0; row * bh < h; row++)
    for (let x = row % 2 ? -bw / 2 : 0; x < w; x += bw) {
      // The first number decides between lighter and darker, the second how far, up to 16 percent.
      const tone = mix(colour, next() < 0.5 ? '#ffffff' : ink.black, next() * 0.16);
      // The inset of 1.5 on each side leaves joints 3 wide, in which the gradient of the wall
      // shows through.
      fill(g, box(x + 1.5, row * bh + 1.5, bw - 3, bh - 3, 3), tone);
      fill(g, box(x + 3, row * bh + 2, bw - 6, 2, 1), clear('#ffffff', 0.1));
    }
}

/** Floorboards that run away from the viewer. */
function floor(g: Pen, w: number, h: number, colour: string) {
  // Depth of the floor on the canvas. With a height of 1136 it is 188.
  const deep = h - FLOOR;
  fill(g, box(0, FLOOR, w, deep), shade(g, 0, FLOOR, 0, h, mix(colour, ink.black, 0.4), colour));
  texture(g, box(0, FLOOR, w, deep), 'wood', 0.6);
  // Seventeen joints fan out from the wall, 44 apart at the top and 96 apart at the bottom. For a
  // width of 640 the outermost ends at 320 + 8 * 96 = 1088, far outside, so the lower corners get
  // joints too.
  for (let i = -8; i <= 8; i++)
    stroke(g, `M${w / 2 + i * 44} ${FLOOR} L${w / 2 + i * 96} ${h}`, clear(ink.black, 0.4), 2);
  // The skirting reaches from 12 above the floor line to 2 below it. It has to come after the
  // joints, because it hides their upper ends and the seam between wall and floor.
  fill(g, box(0, FLOOR - 12, w, 14), ink.black);
  fill(g, box(0, FLOOR - 10, w, 9), shade(g, 0, FLOOR - 10, 0, FLOOR, '#8a4a2c', '#4a2216'));
}

/**
 * Draws a pillar at either side, each 34 wide with 8 of it outside the picture. The gradient runs
 * from deep over plain to light and back, which makes the flat box look round.
 */
function pillars(g: Pen, w: number, h: number, [light, plain, deep]: [string, string, string]) {
  for (const x of [-8, w - 26]) {
    fill(g, box(x - 2, 0, 38, h), ink.black);
    fill(g, box(x, 0, 34, h), shade(g, x, 0, x + 34, 0, deep, plain, light, plain, deep));
    // Two bronze rings per pillar, at y = 150 and y = 908.
    for (const y of [150, FLOOR - 40]) {
      fill(g, box(x, y - 2, 34, 12), ink.black);
      fill(g, box(x, y, 34, 8), shade(g, x, 0, x + 34, 0, ...bronzes));
    }
  }
}
/**
 * Stands below `pillars`, which reads it only when called. That works as long as no room is drawn
 * while this module is still loading.
 */
const bronzes = [bronze.deep, bronze.plain, bronze.dark, bronze.deep];

/** A shelf on the wall with its wares. */
function shelf(g: Pen, x: number, y: number, w: number, wares: readonly Ware[], size = 74) {
  // The shadow under the board comes first, so that the board can cover its upper edge.
  fill(g, box(x, y + 12, w, 20), shade(g, 0, y + 12, 0, y + 32, clear(ink.black, 0.45), clear(ink.black, 0)));
  // Each ware gets an equal share of the width and stands in its middle. Five wares on 548 units
  // get 109.6 each, so with x = 46 the first is centred at 100.8. An empty list draws just the
  // bare board.
  const step = w / wares.length;
  wares.forEach(([motif, tone], i) => {
    fill(g, oval(x + (i + 0.5) * step, y, size * 0.42, 5), clear(ink.black, 0.4));
    drawMotif(g, motif, x + (i + 0.5) * step, y - size * 0.42, size, tone);
  });
  // The board is painted after the wares and covers whatever of them reaches below its upper edge.
  fill(g, box(x - 8, y - 2, w + 16, 16, 3), ink.black);
  fill(g, box(x - 6, y, w + 12, 12, 2), shade(g, 0, y, 0, y + 12, '#b3703f', '#6a3520'));
}

/** A round window in a frame of dark wood. `view` draws what lies outside. */
function roundWindow(g: Pen, x: number, y: number, r: number, view: () => void) {
  // The view is clipped to the circle and the frame follows. Half the width of each ring lies
  // inside the circle, so the frame hides the hard edge of the clipping.
  inside(g, disc(x, y, r), view);
  stroke(g, disc(x, y, r), ink.black, 19);
  stroke(g, disc(x, y, r), shade(g, x - r, y - r, x + r, y + r, '#a8623a', '#5a2a1a'), 14);
  // Two thin bronze lines, both within the 14 units of wood: one 5 outside the radius, the other 6
  // inside it.
  stroke(g, disc(x, y, r + 5), clear(bronze.light, 0.5), 1.6);
  stroke(g, disc(x, y, r - 6), clear(bronze.plain, 0.6), 1.4);
}

/** A paper window with wooden bars, lit by the next room. */
function lattice(g: Pen, x: number, y: number, w: number, h: number, lit = '#f2c986') {
  const shape = box(x, y, w, h, 3);
  fill(g, shape, shade(g, 0, y, 0, y + h, lit, mix(lit, '#a8572a', 0.5)));
  inside(g, shape, () => {
    // Bars start one step in from the left and the top, so the last gap can be narrower. On a
    // width of 150 they stand at 26, 52, 78, 104 and 130, which leaves 20.
    const step = 26;
    for (let i = step; i < w; i += step) fill(g, box(x + i - 2, y, 4, h), '#5a2c1c');
    for (let i = step; i < h; i += step) fill(g, box(x, y + i - 2, w, 4), '#5a2c1c');
  });
  // Three strokes on the same outline, from wide to narrow. What remains visible is a wooden frame
  // with 2 units of black on both sides and a thin bronze line along its middle.
  stroke(g, shape, ink.black, 12);
  stroke(g, shape, '#7d4024', 8);
  stroke(g, shape, clear(bronze.light, 0.5), 1.4);
}

/** A silk banner that hangs from the beam, with a single letter. */
function hanging(g: Pen, x: number, y: number, w: number, h: number, tone: Tone, letter: string) {
  // `x` is the middle of the banner and `y` its upper edge. The sides end 0.35 of the width above
  // the tip: for 58 by 300 that is 279.7 below the top.
  const shape = poly([
    [x - w / 2, y],
    [x + w / 2, y],
    [x + w / 2, y + h - w * 0.35],
    [x, y + h],
    [x - w / 2, y + h - w * 0.35],
  ]);
  // Stroked before the fill, so the silk covers the inner half and 2.5 units of outline remain
  // outside.
  stroke(g, shape, ink.black, 5);
  fill(g, shape, shade(g, x - w / 2, 0, x + w / 2, 0, tone.dark, tone.plain, tone.dark));
  texture(g, shape, 'cloth', 0.8);
  stroke(g, shape, clear(gold.plain, 0.8), 2);
  fill(g, box(x - w / 2 - 8, y - 6, w + 16, 9, 4), ink.black);
  fill(g, box(x - w / 2 - 6, y - 4, w + 12, 5, 3), bronze.plain);
  write(g, letter, x, y + h * 0.4, { size: w * 0.72, width: 0, fill: gold.light });
}

/** Boxes and sacks on the floor, from left to right. */
function crates(g: Pen, y: number, places: readonly (readonly [x: number, size: number, ware: Ware])[]) {
  // The things share one floor line, and the order of the list decides what overlaps: a later
  // entry covers an earlier one. The motif is centred 0.36 of its size above the line, so a size
  // of 170 at y = 960 has its centre at 898.8.
  for (const [x, size, [motif, tone]] of places) {
    fill(g, oval(x, y, size * 0.5, size * 0.09), clear(ink.black, 0.5));
    drawMotif(g, motif, x, y - size * 0.36, size, tone);
  }
}

/** A table with a cloth, as wide as the room. */
function counter(g: Pen, w: number, y: number, tone: Tone) {
  // The cloth hangs 112 down from just under the table top and hides what was painted there
  // before. Wares on the table must therefore be drawn after it, and the rooms put them 2 below
  // `y` so that they seem to stand on the board.
  const cloth = box(28, y + 12, w - 56, 112);
  stroke(g, cloth, ink.black, 5);
  fill(g, cloth, shade(g, 0, y, 0, y + 124, tone.plain, tone.dark, tone.deep));
  cloudPattern(g, cloth, w, y + 124, bronze.light, 0.28, 54);
  fill(g, box(14, y - 2, w - 28, 18, 4), ink.black);
  fill(g, box(16, y, w - 32, 14, 3), shade(g, 0, y, 0, y + 14, '#c98550', '#75401f'));
}

/** A cabinet with small drawers or open pigeonholes. */
function cabinet(
  g: Pen,
  x: number,
  y: number,
  columns: number,
  rows: number,
  cell: number,
  put: (x: number, y: number, i: number) => void,
) {
  // `x` and `y` are the corner of the first cell. The frame reaches 14 further out on each side,
  // which callers have to leave room for.
  const [w, h] = [columns * cell, rows * cell];
  fill(g, box(x - 14, y - 14, w + 28, h + 28, 5), ink.black);
  fill(g, box(x - 11, y - 11, w + 22, h + 22, 4), shade(g, 0, y, 0, y + h, '#9a5a36', '#5a2c1c'));
  for (let i = 0; i < columns * rows; i++) {
    // Cells are counted row by row from the upper left. With six columns, number 8 is column 2 in
    // row 1, both counted from 0.
    const [cx, cy] = [x + (i % columns) * cell, y + Math.floor(i / columns) * cell];
    fill(g, box(cx + 3, cy + 3, cell - 6, cell - 6, 3), shade(g, 0, cy, 0, cy + cell, '#1c0f0a', '#3f2317'));
    // Gets the centre of the cell, not its corner. The drawing isn't clipped, and the next cell
    // would paint over anything that spills into it.
    put(cx + cell / 2, cy + cell / 2, i);
  }
}

/**
 * Up to three rolls seen from the end: two side by side below and one on top. The offsets are in
 * radii, so the pile scales with the cell; a cell of 88 gives a radius of 13.2. The cabinets pass
 * the cell number as the seed, which makes the piles differ.
 */
const scrolls = (g: Pen, x: number, y: number, cell: number, seed: number) => {
  const next = random(seed);
  const r = cell * 0.15;
  for (const [dx, dy] of [
    [-1.05, 1.55],
    [1.05, 1.55],
    [0, -0.15],
  ] as const) {
    // Leaves a gap now and then. A skipped roll takes one random number and a drawn one takes two,
    // so a skip also shifts the colours of the rolls after it.
    if (next() < 0.12) continue;
    const [cx, cy] = [x + dx * r, y + dy * r];
    fill(g, disc(cx, cy, r + 1.5), ink.black);
    // The index is a fraction between 0 and 4 here, unlike the whole numbers passed to `pick`
    // elsewhere.
    fill(g, disc(cx, cy, r), pick([paper.light, paper.dim, '#d98a5a', '#7fae93'], next() * 4));
    stroke(g, disc(cx, cy, r * 0.5), clear(ink.brown, 0.7), 1.4);
  }
};

/**
 * Paints a whole landscape with its corner at `x`, `y`. It fills its rectangle, so callers clip it
 * to the window and must choose a rectangle that covers the opening. One that is taller than wide
 * also gets a road and pines.
 */
const view = (g: Pen, seed: string, light: Light, x: number, y: number, w: number, h: number) =>
  at(g, x, y, 1, () => landscape(g, w, h, seed, light));

/**
 * New entries need a `furnish` that paints from back to front. Lamps should match what appears to
 * shine, since their places are given separately from the furniture.
 */
const rooms = {
  /** The shop: shelves with wares up to the beam, and a counter. */
  market: {
    wall: ['#7d5a38', '#4a3020'],
    made: 'planks',
    light: ['#ffe6bd', '#8c6a56'],
    lamps: [
      [120, 200, 420],
      [520, 200, 420],
      [320, 820, 460],
    ],
    furnish(g, w) {
      const rows: Ware[][] = [
        [
          ['book', blue],
          ['jade', jade],
          ['chest', scarlet],
          ['pearl', cyan],
          ['scroll', gold],
        ],
        [
          ['wine', jade],
          ['cloth', purple],
          ['bell', gold],
          ['cauldron', gold],
          ['drum', scarlet],
        ],
        [
          ['chest', jade],
          ['peach', scarlet],
          ['potion', cyan],
          ['cloth', orange],
          ['wine', scarlet],
        ],
      ];
      // Boards at y = 478, 636 and 794. The shadow of the lowest ends at 826, above the counter at
      // 872.
      for (const [i, wares] of rows.entries()) shelf(g, 46, 478 + i * 158, w - 92, wares, 108);
      counter(g, w, 872, scarlet);
      crates(g, 874, [
        [250, 66, ['ingot', gold]],
        [392, 60, ['coin', gold]],
      ]);
    },
  },
  /** The storehouse: stone, chests and a barred window. */
  store: {
    wall: ['#6b6a66', '#3b3a3c'],
    made: 'bricks',
    light: ['#dbe4ff', '#6f6a74'],
    lamps: [
      [320, 240, 470],
      [110, 800, 380],
    ],
    furnish(g, w) {
      // The window shows the part of the 400 by 400 night from 100 to 300 across and 60 to 210
      // down. `sky` puts the moon between 96 and 296 across and about 63 and 101 down, so the moon
      // falls into the opening.
      inside(g, box(220, 150, 200, 150, 6), () => view(g, 'store', lights.night, 120, 90, 400, 400));
      stroke(g, box(220, 150, 200, 150, 6), ink.black, 18);
      stroke(g, box(220, 150, 200, 150, 6), '#8a8780', 12);
      for (const x of [260, 300, 340, 380]) fill(g, box(x - 4, 152, 8, 146), ink.dark);
      // A beam of moonlight that widens from the window to the floor and fades to nothing there.
      // It is painted before the shelves and chests, so it lies on the wall behind them.
      fill(
        g,
        'M226 300 L414 300 L600 948 L110 948 Z',
        shade(g, 0, 300, 0, 948, clear('#bcd4ff', 0.2), clear('#bcd4ff', 0)),
      );
      shelf(
        g,
        40,
        480,
        250,
        [
          ['helmet', grey],
          ['armour', blue],
          ['shield', scarlet],
        ],
        82,
      );
      shelf(
        g,
        350,
        480,
        250,
        [
          ['wine', orange],
          ['cloth', jade],
          ['cloth', scarlet],
        ],
        82,
      );
      shelf(
        g,
        40,
        640,
        w - 80,
        [
          ['book', blue],
          ['scroll', gold],
          ['gourd', orange],
          ['iron', grey],
          ['drum', scarlet],
          ['potion', purple],
        ],
        80,
      );
      // The three big chests come first, and the two smaller things then stand in front of the
      // gaps between them.
      crates(g, 956, [
        [100, 210, ['chest', scarlet]],
        [544, 200, ['chest', orange]],
        [318, 190, ['chest', jade]],
        [210, 120, ['rice', orange]],
        [430, 120, ['timber', orange]],
      ]);
    },
  },
  /** The council room: a map of the realm, flags and a desk. */
  council: {
    wall: ['#8a3a2a', '#4a1c18'],
    made: 'planks',
    light: ['#ffdcb0', '#7d5a56'],
    lamps: [
      [120, 260, 420],
      [520, 260, 420],
      [320, 780, 420],
    ],
    furnish(g, w) {
      const map = box(122, 196, w - 244, 420, 4);
      fill(g, box(104, 178, w - 208, 20, 9), ink.black);
      fill(g, box(106, 180, w - 212, 16, 8), shade(g, 0, 180, 0, 196, bronze.light, bronze.dark));
      stroke(g, map, ink.black, 5);
      fill(g, map, shade(g, 0, 196, 0, 616, paper.light, paper.dim));
      texture(g, map, 'fibre', 1);
      inside(g, map, () => {
        const next = random('council');
        // The hills are drawn from their own zero, hence the shift to the corner of the map. Their
        // width of 396 equals `w - 244` at a width of 640. The river, route and flags below use
        // coordinates of the room again.
        at(g, 122, 196, 1, () => {
          hills(g, 396, 150, 60, '#a8946c', '#dcc69b', next);
          hills(g, 396, 300, 50, '#8f7c58', '#d3bb8c', next);
        });
        // The river starts and ends outside the map, which spans 122 to 518, so the clipping cuts
        // off its round or blunt ends.
        stroke(g, 'M110 420 C200 360 260 470 340 420 C420 370 470 440 540 400', '#6b9a9a', 16);
        // The route runs through the three points where the flags stand. Moving one means changing
        // both the curve and the list below.
        stroke(g, 'M190 560 C250 500 300 520 330 440 C350 380 420 360 450 280', clear('#b5352a', 0.8), 5);
        for (const [x, y] of [
          [190, 560],
          [330, 440],
          [450, 280],
        ] as const)
          drawMotif(g, 'flag', x + 8, y - 22, 56, scarlet);
      });
      fill(g, box(104, 612, w - 208, 20, 9), ink.black);
      fill(g, box(106, 614, w - 212, 16, 8), shade(g, 0, 614, 0, 630, bronze.light, bronze.dark));
      // This banner spans 37 to 95 and so stays clear of the map's rollers, which begin at 104.
      hanging(g, 66, 130, 58, 300, scarlet, '令');
      hanging(g, w - 66, 130, 58, 300, scarlet, '帅');
      counter(g, w, 846, jade);
      crates(g, 848, [
        [110, 100, ['scroll', gold]],
        [240, 84, ['tally', gold]],
        [404, 84, ['book', blue]],
        [536, 104, ['drum', scarlet]],
      ]);
    },
  },
  /** The post station: a wall of pigeonholes beside a window with a view of the road. */
  post: {
    wall: ['#6f6a48', '#3f3c2a'],
    made: 'planks',
    light: ['#ffe2b4', '#86705a'],
    lamps: [
      [320, 270, 470],
      [320, 840, 420],
    ],
    furnish(g, w) {
      roundWindow(g, w / 2, 300, 128, () => view(g, 'post', lights.dusk, 150, 110, 340, 380));
      // Six cells of 88 make 528, which leaves 56 on both sides of a picture 640 wide.
      cabinet(g, 56, 486, 6, 4, 88, (x, y, i) => {
        // Checked first, so emptiness wins. Cells 3, 8, 13, 18 and 23 stay empty, although 13
        // would otherwise hold scrolls by the next rule.
        if (i % 5 === 3) return;
        if (i % 4 === 1) scrolls(g, x, y, 88, i);
        else drawMotif(g, 'letter', x, y + 10, 64, pick([scarlet, jade, blue, gold], i));
      });
      crates(g, 956, [
        [94, 124, ['gift', scarlet]],
        [544, 128, ['chest', orange]],
      ]);
    },
  },
  /** The armoury: weapons on the left and right of the wall, and a quiet middle. */
  armoury: {
    wall: ['#5c5f6b', '#33323c'],
    made: 'planks',
    light: ['#ffe0b8', '#76707c'],
    lamps: [[320, 420, 560]],
    far: 0.62,
    furnish(g, w) {
      const arms: readonly [MotifName, Tone][] = [
        ['blade', scarlet],
        ['axe', scarlet],
        ['spear', scarlet],
        ['swords', jade],
      ];
      arms.forEach(([arm, tone], i) => {
        const y = 210 + i * 178;
        // The same weapon hangs on both sides at the same height, mirrored on the right so that
        // the pair is symmetrical.
        for (const [x, flip] of [
          [84, 1],
          [w - 84, -1],
        ] as const)
          at(g, x, y, 1, () => drawMotif(g, arm, 0, 0, 150, tone), 0, flip);
      });
      hanging(g, w / 2, 86, 120, 250, scarlet, '武');
      crates(g, 960, [
        [92, 170, ['armour', blue]],
        [548, 170, ['armour', scarlet]],
        [236, 110, ['shield', blue]],
        [404, 110, ['helmet', grey]],
      ]);
    },
  },
  /** The shrine of the famed weapons: a stone gate in the dark. */
  shrine: {
    wall: ['#3f5a5a', '#1d2c33'],
    made: 'bricks',
    light: ['#d9fff0', '#63706f'],
    lamps: [
      [320, 380, 520],
      [80, 700, 260],
      [560, 700, 260],
    ],
    furnish(g, w) {
      // One outline serves the strokes, the fill and the clipping, so they fit exactly. The fill
      // comes after the strokes and covers their inner halves: 19 units of stone and 4 of black
      // remain around the opening.
      const gate = 'M92 948 L92 420 C92 150 548 150 548 420 L548 948 Z';
      stroke(g, gate, ink.black, 46);
      stroke(g, gate, shade(g, 92, 0, 548, 0, '#7f948c', '#b7c4b4', '#7f948c'), 38);
      stroke(g, gate, clear(ink.black, 0.35), 2);
      fill(g, gate, shade(g, 0, 200, 0, 948, '#17333a', '#28535a', '#12262c'));
      inside(g, gate, () => {
        halo(g, w / 2, 400, 300, '#8affd8', 18);
        for (const [x, y, flip] of [
          [190, 330, 1],
          [450, 330, -1],
          [170, 560, 1],
          [470, 560, -1],
        ] as const)
          cloud(g, x, y, 130, clear('#9fe0cc', 0.22), flip, 3);
      });
      for (let i = 0; i < 7; i++) seal(g, 92, 440 + i * 74, 24, '', '#4d6b64');
      for (let i = 0; i < 7; i++) seal(g, 548, 440 + i * 74, 24, '', '#4d6b64');
      for (const x of [44, w - 44])
        for (const y of [230, 560]) {
          // The glow lies under the fire, and the cauldron comes last because it covers the lower
          // end of the flames.
          fill(g, disc(x, y, 90), glowing(g, x, y, 90, 'rgba(255,190,90,.5)', 'rgba(255,160,60,0)'));
          drawMotif(g, 'fire', x, y - 14, 52, orange);
          drawMotif(g, 'cauldron', x, y + 34, 62, gold);
        }
    },
  },
  /** The smithy: soot on the bricks, tools on the wall, embers below. */
  smithy: {
    wall: ['#6b4436', '#2a1a18'],
    made: 'bricks',
    light: ['#ffc58a', '#6a5454'],
    lamps: [
      [320, 980, 620],
      [100, 150, 260],
      [540, 150, 260],
    ],
    furnish(g, w) {
      // As with the gate of the shrine, the fill comes after the strokes and leaves their outer
      // halves as the rim. Its gradient runs from dark at the top to bright at the embers.
      const hearth = 'M130 960 L130 720 C130 560 510 560 510 720 L510 960 Z';
      stroke(g, hearth, ink.black, 40);
      stroke(g, hearth, '#7d6a60', 32);
      fill(g, hearth, shade(g, 0, 600, 0, 960, '#30100a', '#a83a12', '#ffb042'));
      // The flames are 170 wide and the first is centred at 190, so without clipping it would
      // reach over the left rim at 130.
      inside(g, hearth, () => {
        for (const x of [190, 270, 350, 440]) drawMotif(g, 'fire', x, 880, 170, orange);
      });
      const tools: MotifName[] = ['hammer', 'pickaxe', 'axe', 'hammer', 'key'];
      fill(g, box(40, 250, w - 80, 10, 4), ink.black);
      // Five tools from x = 92 to 548, evenly spaced around the middle of a picture 640 wide.
      for (const [i, tool] of tools.entries()) drawMotif(g, tool, 92 + i * 114, 320, 104, grey);
      shelf(
        g,
        46,
        520,
        w - 92,
        [
          ['iron', grey],
          ['iron', blue],
          ['stone', orange],
          ['helmet', grey],
          ['iron', orange],
        ],
        86,
      );
    },
  },
  /** The tea house: the moon in a round window, and a table with cups. */
  tea: {
    wall: ['#8a6a4a', '#4f3a30'],
    made: 'plaster',
    light: ['#ffe3b8', '#80677a'],
    lamps: [
      [90, 210, 360],
      [550, 210, 360],
      [320, 860, 440],
    ],
    lanterns: [74, 566],
    furnish(g, w) {
      // The pavilion is drawn inside the callback, so the round window clips it together with the
      // landscape.
      roundWindow(g, w / 2, 440, 214, () => {
        view(g, 'tea', lights.night, 96, 130, 448, 620);
        pavilion(g, 400, 560, 90, '#f0c070', '#101a2c', 3);
      });
      // Both paper windows reach down to 890 and the counter starts at 872. It has to come later
      // to cover their lower edge.
      lattice(g, 40, 690, 150, 200);
      lattice(g, w - 190, 690, 150, 200);
      counter(g, w, 872, jade);
      crates(g, 874, [
        [150, 92, ['wine', scarlet]],
        [290, 70, ['cake', orange]],
        [390, 70, ['peach', scarlet]],
        [510, 96, ['lotus', scarlet]],
      ]);
    },
  },
  /** The library: scrolls from the floor to the beam. */
  library: {
    wall: ['#6a4a34', '#38241a'],
    made: 'planks',
    light: ['#ffe6b8', '#7d6a5a'],
    lamps: [
      [320, 230, 520],
      [320, 800, 420],
    ],
    furnish(g) {
      // Nine rows of 90 from y = 148 end at 958, just below the floor line, so the cabinet stands
      // on the floor and hides the skirting behind it.
      cabinet(g, 50, 148, 6, 9, 90, (x, y, i) => {
        // The order of the two tests matters where both hold: cell 39 satisfies both and gets a
        // book.
        if (i % 7 === 4) drawMotif(g, 'book', x, y + 8, 66, pick([blue, jade, scarlet], i));
        else if (i % 11 === 6) drawMotif(g, 'jade', x, y + 6, 60, jade);
        else scrolls(g, x, y, 90, i);
      });
    },
  },
  /** The treasury of the old dynasties, in dark blue and gold. */
  vault: {
    wall: ['#3f4470', '#1a1c38'],
    made: 'plaster',
    light: ['#ffe8b0', '#6a6a90'],
    lamps: [
      [320, 180, 420],
      [320, 900, 520],
    ],
    furnish(g, w) {
      cloudPattern(g, box(0, 80, w, 860), w, 940, gold.plain, 0.3, 96);
      for (const [i, y] of [300, 470, 640, 810].entries()) {
        const wares: Ware[] = [
          ['cauldron', gold],
          ['jade', jade],
          ['bell', gold],
          ['pearl', cyan],
          ['crown', gold],
          ['trophy', gold],
        ];
        // Turns the list by one per shelf and keeps five of the six, so neighbouring shelves
        // differ. The first lacks the trophy; the second starts with the jade and lacks the
        // cauldron.
        shelf(g, 46, y, w - 92, [...wares.slice(i), ...wares.slice(0, i)].slice(0, 5), 96);
      }
      crates(g, 962, [
        [104, 170, ['chest', gold]],
        [540, 170, ['chest', scarlet]],
        [250, 110, ['ingot', gold]],
        [330, 120, ['ingot', gold]],
        [410, 110, ['ingot', gold]],
      ]);
    },
  },
  /** The general's tent: canvas, and the flags of the four camps. */
  tent: {
    wall: ['#b08a58', '#6b4a30'],
    made: 'canvas',
    light: ['#ffe6bd', '#7f665c'],
    lamps: [
      [320, 300, 560],
      [320, 900, 420],
    ],
    furnish(g, w) {
      // Seams of the canvas that spread from one point above the picture. The outermost reach the
      // floor 396 from the middle, outside a picture 640 wide.
      for (let i = -6; i <= 6; i++)
        stroke(
          g,
          `M${w / 2} -40 Q${w / 2 + i * 42} 300 ${w / 2 + i * 66} ${FLOOR}`,
          clear(ink.brown, 0.4),
          5,
        );
      for (const [i, [letter, tone]] of (
        [
          ['魏', blue],
          ['蜀', jade],
          ['吴', scarlet],
          ['群', purple],
        ] as const
      ).entries())
        hanging(g, 98 + i * 148, 120, 96, 420, tone, letter);
      crates(g, 960, [
        [96, 170, ['drum', scarlet]],
        [544, 170, ['armour', scarlet]],
        [246, 110, ['shield', blue]],
        [400, 110, ['helmet', grey]],
      ]);
      shelf(
        g,
        60,
        740,
        w - 120,
        [
          ['helmet', blue],
          ['horse', orange],
          ['helmet', scarlet],
          ['fan', jade],
          ['helmet', purple],
        ],
        96,
      );
    },
  },
  /** The terrace in front of the garden: a railing, blossoms and hills in the morning. */
  terrace: {
    wall: ['#a9c6ae', '#8f9f62'],
    made: 'plaster',
    light: ['#fff2d0', '#9a8a84'],
    lamps: [[420, 260, 620]],
    furnish(g, w) {
      // Covers the wall, pillars and floor that `room` has already painted, so the floor has to be
      // drawn again below. The height is fixed at 1136 and doesn't follow the height given to
      // `room`.
      landscape(g, w, 1136, 'terrace', lights.dawn);
      blossom(g, 236, 796, 190, '#f7c6cc', 3);
      blossom(g, 60, 830, 300, '#f3a9b4', 2);
      blossom(g, 580, 826, 260, '#f3a9b4', 5);
      floor(g, w, 1136, '#7a4a30');
      for (let x = 20; x < w; x += 60) {
        fill(g, box(x - 2, 806, 16, 146, 2), ink.black);
        fill(g, box(x, 808, 12, 142, 2), shade(g, x, 0, x + 12, 0, '#c2493a', '#7d1d1a'));
      }
      // The two rails are painted over the posts, which are painted over the blossoms.
      for (const y of [796, 886]) {
        fill(g, box(-4, y - 2, w + 8, 20), ink.black);
        fill(g, box(-4, y, w + 8, 16), shade(g, 0, y, 0, y + 16, '#d05a45', '#7d1d1a'));
      }
    },
  },
  /** The court of the dragon: jade walls, and a golden dragon over a heap of gold. */
  court: {
    wall: ['#2f6b5c', '#12332f'],
    made: 'plaster',
    light: ['#fff0b8', '#6a7f78'],
    lamps: [
      [320, 380, 520],
      [320, 920, 420],
    ],
    furnish(g, w) {
      cloudPattern(g, box(0, 80, w, 860), w, 940, gold.plain, 0.22, 96);
      const wall = disc(w / 2, 420, 236);
      fill(g, disc(w / 2, 420, 250), ink.black);
      fill(g, wall, glowing(g, w / 2, 420, 236, '#3f8f78', '#1a4a42'));
      bronzeEdge(g, wall, 184, 656, 11);
      // The gradient uses heights on the canvas, not within the letter. If the letter moves, 280
      // and 580 have to move along.
      write(g, '龙', w / 2, 430, {
        size: 330,
        width: 10,
        line: '#0e2a26',
        fill: shade(g, 0, 280, 0, 580, gold.light, gold.plain, gold.dark),
      });
      crates(g, 962, [
        [100, 180, ['chest', jade]],
        [540, 180, ['chest', jade]],
        [230, 120, ['ingot', gold]],
        [410, 120, ['ingot', gold]],
        [320, 150, ['ingot', gold]],
      ]);
    },
  },
  /** The meeting room of a guild: its oath on the wall, and incense in front of it. */
  guild: {
    wall: ['#2c5570', '#142a3f'],
    made: 'plaster',
    light: ['#ffe6ae', '#66788c'],
    lamps: [
      [320, 380, 480],
      [80, 700, 340],
      [560, 700, 340],
    ],
    furnish(g, w) {
      cloudPattern(g, box(0, 80, w, 860), w, 940, gold.plain, 0.22, 96);
      const oath = disc(w / 2, 400, 168);
      fill(g, disc(w / 2, 400, 180), ink.black);
      fill(g, oath, glowing(g, w / 2, 400, 168, scarlet.plain, scarlet.dark));
      bronzeEdge(g, oath, 232, 568, 10);
      write(g, '义', w / 2, 408, {
        size: 236,
        width: 8,
        line: scarlet.deep,
        fill: shade(g, 0, 290, 0, 520, gold.light, gold.plain, gold.dark),
      });
      for (const [x, text] of [
        [84, '同心协力'],
        [w - 84, '共图大业'],
      ] as const) {
        // The black stroke lies under the silk and shows only outside it, while the gold one is
        // drawn last and stays whole.
        const silk = box(x - 38, 250, 76, 440, 4);
        stroke(g, silk, ink.black, 7);
        fill(g, silk, shade(g, x - 38, 0, x + 38, 0, scarlet.dark, scarlet.plain, scarlet.dark));
        stroke(g, silk, gold.plain, 3);
        writeDown(g, text, x, 254, 106, { size: 66, width: 0, fill: gold.light });
      }
      counter(g, w, 846, scarlet);
      crates(g, 848, [
        [130, 110, ['wine', orange]],
        [320, 150, ['cauldron', gold]],
        [510, 110, ['peach', scarlet]],
      ]);
    },
  },
  /** A hall decorated for a feast: couplets, lanterns and gifts. */
  feast: {
    wall: ['#b0402c', '#5a1814'],
    made: 'plaster',
    light: ['#ffe0a8', '#86544e'],
    lamps: [
      [100, 200, 380],
      [540, 200, 380],
      [320, 840, 520],
    ],
    lanterns: [98, 246, 394, 542],
    furnish(g, w) {
      cloudPattern(g, box(0, 80, w, 860), w, 940, gold.plain, 0.2, 96);
      // Ends up behind the round knot, whose black rim reaches down to 342 and overlaps the upper
      // edge of the window at 330.
      lattice(g, 190, 330, 260, 380, '#ffd080');
      const knot = disc(w / 2, 260, 74);
      fill(g, disc(w / 2, 260, 82), ink.black);
      fill(g, knot, shade(g, 0, 186, 0, 334, scarlet.plain, scarlet.dark));
      bronzeEdge(g, knot, 186, 334, 6);
      write(g, '福', w / 2, 260, { size: 96, width: 0, fill: gold.light });
      for (const [x, text] of [
        [98, '风调雨顺'],
        [w - 98, '国泰民安'],
      ] as const) {
        const silk = box(x - 40, 270, 80, 460, 4);
        stroke(g, silk, ink.black, 7);
        fill(g, silk, shade(g, x - 40, 0, x + 40, 0, scarlet.dark, scarlet.plain, scarlet.dark));
        stroke(g, silk, gold.plain, 3);
        writeDown(g, text, x, 274, 112, { size: 70, width: 0, fill: gold.light });
      }
      crates(g, 962, [
        [90, 150, ['gift', scarlet]],
        [210, 110, ['peach', scarlet]],
        [320, 150, ['cauldron', gold]],
        [430, 110, ['firecracker', scarlet]],
        [550, 150, ['gift', jade]],
      ]);
    },
  },
} satisfies Record<string, Build>;

/**
 * `satisfies` checks the entries against `Build` but keeps their literal keys, so this is the
 * exact set of names. A new entry extends it by itself.
 */
export type Room = keyof typeof rooms;
/**
 * Follows the order of the table. The cast is needed because `Object.keys` returns plain strings.
 */
export const roomNames = Object.keys(rooms) as Room[];

/** Draws the room behind a window. Lists darken it, so the things in it are large and clear. */
export function room(g: Pen, w: number, h: number, name: Room) {
  // The annotation as `Build` lets the optional fields be read from any entry, including those
  // that don't set them. A room without `far` gets a thin veil of 0.12.
  const { wall, made, light, lamps, lanterns = [], far = 0.12, furnish }: Build = rooms[name];
  // Seeded by the name of the room. Of the surfaces, bricks alone draw from it.
  const next = random(name);
  fill(g, box(0, 0, w, FLOOR), shade(g, 0, 0, 0, FLOOR, ...wall));
  if (made === 'planks') planks(g, w, FLOOR, wall[0]);
  if (made === 'bricks') bricks(g, w, FLOOR, wall[0], next);
  if (made === 'plaster' || made === 'canvas')
    texture(g, box(0, 0, w, FLOOR), made === 'canvas' ? 'cloth' : 'fibre', 1);
  // The lower colour of the wall with 40 percent brown, which ties the floor to the room.
  floor(g, w, h, mix(wall[1], '#8a5a38', 0.4));
  // The test also narrows the type: after it `made` can't be canvas, so looking it up in
  // `pillarOf` compiles.
  if (made !== 'canvas') pillars(g, w, h, pillarOf[made]);
  furnish(g, w, h);
  // The veil repeats the gradient of the wall, so things fade towards the colour behind them. It
  // ends at the floor line, and the parts of the furniture below it keep their colours. The
  // armoury uses 0.62 to push its weapons back.
  fill(g, box(0, 0, w, FLOOR), shade(g, 0, 0, 0, FLOOR, clear(wall[0], far), clear(wall[1], far)));
  // Lights everything together. Whatever is far from the lamps sinks into the dark.
  apart(g, () => {
    // The steps below change the blend mode, which the lanterns and the beam mustn't inherit;
    // hence the separate block. Their order matters too: first the whole picture is darkened, then
    // the lamps win back light.
    const all = box(0, 0, w, h);
    g.globalCompositeOperation = 'multiply';
    fill(g, all, light[1]);
    // Each lamp fills the whole picture, but its gradient ends in full transparency, so nothing
    // changes beyond its reach.
    g.globalCompositeOperation = 'soft-light';
    for (const [x, y, reach] of lamps)
      fill(g, all, glowing(g, x, y, reach, clear(light[0], 0.9), clear(light[0], 0)));
    // Screen can only brighten. A reach of 420 becomes 336 here, which gives the centre of each
    // light a faint bloom.
    g.globalCompositeOperation = 'screen';
    for (const [x, y, reach] of lamps)
      fill(g, all, glowing(g, x, y, reach * 0.8, clear(light[0], 0.2), clear(light[0], 0)));
    g.globalCompositeOperation = 'multiply';
    // Half the diagonal, about 652 for a width of 640, so the gradient ends at the corners of a
    // picture 1136 high. Multiplying by white changes nothing, so the middle stays as it is and
    // the corners darken.
    const corner = Math.hypot(w, 1136) / 2;
    fill(g, all, glowing(g, w / 2, 568, corner, '#ffffff', '#ffffff', mix(light[1], '#3a2a3a', 0.6)));
  });
  // Drawn after the lighting, so the lanterns keep their full colours. The beam follows last and
  // covers the tops of pillars and banners.
  for (const x of lanterns) lantern(g, x, 156, 32);
  beam(g, w);
}

/**
 * Each triple is in the order light, plain, deep that `pillars` unpacks.
 */
const pillarOf: Record<'planks' | 'bricks' | 'plaster', [string, string, string]> = {
  planks: ['#c2493a', '#a3322a', '#3d0d0d'],
  bricks: ['#8f8a80', '#6a655e', '#2c2a28'],
  plaster: ['#c2493a', '#a3322a', '#3d0d0d'],
};

/** A ceiling of dark lacquer panels, each with a golden flower. Its lower edge lies on the beam. */
export function ceiling(g: Pen, w: number, h: number) {
  // Rows are counted from the bottom, so whole panels meet the beam and the upper edge cuts
  // through the last row. At 640 by 200 a cell is 106.7 high, and the second row starts 13.3 above
  // the picture.
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, '#0f0605', '#2b100d'));
  const cell = w / 6;
  for (let row = 0; row * cell < h; row++)
    for (let i = 0; i < 6; i++) {
      const [x, y] = [i * cell, h - (row + 1) * cell];
      // Ornaments fade by a fifth per row going up: an opacity of 0.5 becomes 0.4, then 0.32. The
      // panels themselves don't change.
      const dim = 0.8 ** row;
      fill(g, box(x + 5, y + 5, cell - 10, cell - 10, 3), shade(g, 0, y, 0, y + cell, '#1c0a09', '#4f1c17'));
      stroke(g, box(x + 5, y + 5, cell - 10, cell - 10, 3), clear(bronze.plain, 0.5 * dim), 2);
      stroke(g, box(x + 12, y + 12, cell - 24, cell - 24, 3), clear(bronze.dark, 0.5 * dim), 1.2);
      // One petal above the centre, turned eight times by 45 degrees.
      for (let petal = 0; petal < 8; petal++)
        at(
          g,
          x + cell / 2,
          y + cell / 2,
          1,
          () => fill(g, oval(0, -15, 5, 11), clear(bronze.plain, 0.34 * dim)),
          petal * 45,
        );
      fill(g, disc(x + cell / 2, y + cell / 2, 6), clear(bronze.light, 0.5 * dim));
    }
  // A shadow over the finished panels, dense at the top and gone at the lower edge.
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, 'rgba(8,3,2,.6)', 'rgba(8,3,2,0)'));
}
