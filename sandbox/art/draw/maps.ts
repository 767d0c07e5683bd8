/*
 * Paints maps and landscapes on a canvas in layers, from the ground up to the paper texture.
 * `roadOver` looks up a palette in `LANDS`, paints either land with rivers or water with islands,
 * lays the road through the given points, and has `scatter` fill the gaps with peaks, groves,
 * boats and the like. `realm` does the same for the map of the cities, with fixed coast and river
 * lines. Both share one `next` per picture among their helpers, so adding, dropping or moving a
 * single draw changes what follows it. The same point lists serve for drawing with `along` and for
 * keeping things off the line with `distance`.
 */
import { CITIES } from '../../../src/campaign/map/cities';
import { POINTS } from '../../../src/campaign/stronghold/points';
import { blossom, house, tiles } from './houses';
import {
  apart,
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  haze,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  pick,
  poly,
  random,
  type Shape,
  shade,
  stroke,
  texture,
  write,
} from './pen';
import { pine } from './scenes';

/** Lands seen from above: the realm with its cities, and landscapes with a road from place to place. */

export type Point = readonly [x: number, y: number];

/** A rounded line through the points. */
export const along =
  (points: readonly Point[]): Shape =>
  (g) => {
    // Begins a path of its own and leaves it open, so a caller can add lines and close it, as
    // `realm` does for the sea. The list needs at least one point, since the first is read without
    // a check.
    g.beginPath();
    g.moveTo(...points[0]!);
    for (let i = 0; i < points.length - 1; i++) {
      // The curve runs from b to c, while a and d are the neighbours that give the direction at
      // each end. At the ends of the list the missing neighbour is replaced by the end point
      // itself.
      const [a, b, c, d] = [
        points[i - 1] ?? points[i]!,
        points[i]!,
        points[i + 1]!,
        points[i + 2] ?? points[i + 1]!,
      ];
      // A sixth of the step between the neighbours makes the direction agree where two pieces
      // meet, so the curve passes through each point without a corner. For (0,0), (60,0), (120,60)
      // the first piece gets the control points (10,0) and (40,-10).
      const bend = 6;
      g.bezierCurveTo(
        b[0] + (c[0] - a[0]) / bend,
        b[1] + (c[1] - a[1]) / bend,
        c[0] - (d[0] - b[0]) / bend,
        c[1] - (d[1] - b[1]) / bend,
        c[0],
        c[1],
      );
    }
  };

/** Distance of a point from the line through the points of `way`. */
export function distance(x: number, y: number, way: readonly Point[]): number {
  // Stays infinite for fewer than two points, so such a line keeps nothing away. The pieces are
  // measured as straight lines, while `along` draws them bent, so callers need some margin.
  let least = Number.POSITIVE_INFINITY;
  for (let i = 0; i < way.length - 1; i++) {
    const [[ax, ay], [bx, by]] = [way[i]!, way[i + 1]!];
    // t is the share of the way from a to b at which the point lies closest, held between 0 and 1
    // so that the ends count as ends. From (14,3) to the piece (0,0)–(10,0), t is 1.4, cut to 1,
    // and the distance is 5. Two equal points in a row would divide 0 by 0, and the NaN would then
    // stay in `least`.
    const t = Math.max(
      0,
      Math.min(1, ((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / ((bx - ax) ** 2 + (by - ay) ** 2)),
    );
    least = Math.min(least, Math.hypot(x - ax - t * (bx - ax), y - ay - t * (by - ay)));
  }
  return least;
}

/** A mountain in the style of ink paintings: a bright side, a dark side, and folds that run down from the ridge. */
export function peak(
  g: Pen,
  x: number,
  y: number,
  s: number,
  colour: string,
  cap: string,
  next: () => number,
) {
  // The middle of the foot is at x, y and s is half the width. The height comes out between 0.95
  // and 1.45 times s, and the tip leans by up to 0.15 s to either side. These are the only two
  // draws from `next`, with or without a cap.
  const [tip, lean] = [s * (0.95 + next() * 0.5), (next() - 0.5) * s * 0.3];
  const face: Point[] = [
    [x - s, y],
    [x - s * 0.62, y - tip * 0.42],
    [x - s * 0.3 + lean * 0.5, y - tip * 0.7],
    [x + lean, y - tip],
    [x + s * 0.34 + lean * 0.5, y - tip * 0.6],
    [x + s * 0.66, y - tip * 0.4],
    [x + s, y],
  ];
  fill(g, oval(x, y, s * 1.1, s * 0.2), 'rgba(25,15,6,.22)');
  const shape = poly(face);
  // The outline is stroked before the fill, which then covers its inner half and leaves a thin rim
  // outside.
  stroke(g, shape, clear(ink.brown, 0.85), 3);
  fill(
    g,
    shape,
    shade(g, 0, y - tip, 0, y, mix(colour, '#ffffff', 0.28), colour, mix(colour, '#e9dcb8', 0.4)),
  );
  // The shadow, the folds and the cap all overshoot the outline a little, by 4 below the foot or 3
  // above the tip, and rely on being cut off here.
  inside(g, shape, () => {
    const dark = poly([
      [x + lean, y - tip],
      [x + lean + s * 0.08, y - tip * 0.55],
      [x - s * 0.06, y - tip * 0.3],
      [x + s * 0.12, y + 4],
      [x + s, y + 4],
      [x + s, y - tip],
    ]);
    fill(g, dark, clear(mix(colour, ink.black, 0.62), 0.5));
    // The folds fan out from just below the tip. The middle one, i = 2, falls straight down, and
    // the outer ones end 0.68 s to the side of the tip.
    for (let i = 0; i < 5; i++) {
      const fx = x + lean + (i - 2) * s * 0.2;
      stroke(
        g,
        `M${x + lean + (i - 2) * 3} ${y - tip * 0.92} Q${fx} ${y - tip * 0.5} ${fx + (i - 2) * s * 0.14} ${y}`,
        clear(mix(colour, ink.black, 0.6), 0.35),
        1.8,
      );
    }
    // An empty colour means a mountain without snow.
    if (cap)
      fill(
        g,
        poly([
          [x + lean, y - tip - 3],
          [x + s * 0.36 + lean, y - tip * 0.6],
          [x + s * 0.14, y - tip * 0.72],
          [x + lean * 0.6, y - tip * 0.52],
          [x - s * 0.16, y - tip * 0.72],
          [x - s * 0.42 + lean, y - tip * 0.56],
        ]),
        cap,
      );
  });
}

/**
 * Five round crowns side by side, with the second and fourth set lower by 0.26 s. Each is painted
 * in full, from shadow to light, before the next, so a later crown overlaps the one before it. The
 * dark disc is 1.6 larger than the bright one and remains as its outline. Takes two draws from
 * `next` per crown.
 */
export function grove(g: Pen, x: number, y: number, s: number, leaf: string, next: () => number) {
  for (let i = 0; i < 5; i++) {
    const [dx, dy, r] = [(i - 2) * s * 0.42 + next() * 4, (i % 2) * s * 0.26, s * (0.34 + next() * 0.14)];
    fill(g, oval(x + dx, y + dy + r * 0.8, r, r * 0.3), 'rgba(20,14,6,.25)');
    fill(g, disc(x + dx, y + dy, r + 1.6), mix(leaf, ink.black, 0.62));
    fill(
      g,
      disc(x + dx, y + dy, r),
      glowing(
        g,
        x + dx - r * 0.4,
        y + dy - r * 0.5,
        r * 1.7,
        mix(leaf, '#fff6c0', 0.45),
        leaf,
        mix(leaf, ink.black, 0.25),
      ),
    );
  }
}

/**
 * Each ripple is a pair of small arcs, 14 to 40 wide, at a spot anywhere in the area. Nothing
 * keeps them off land, so callers either paint the land over them afterwards or clip them to the
 * water.
 */
export function ripples(g: Pen, w: number, h: number, count: number, next: () => number) {
  for (let i = 0; i < count; i++) {
    const [x, y, s] = [next() * w, next() * h, 7 + next() * 13];
    stroke(
      g,
      `M${x - s} ${y} Q${x - s / 2} ${y - s * 0.4} ${x} ${y} Q${x + s / 2} ${y - s * 0.4} ${x + s} ${y}`,
      'rgba(240,252,246,.42)',
      1.8,
    );
  }
}

/** Ploughed land: a slanted patch with furrows. */
export function field(g: Pen, x: number, y: number, s: number, colour: string) {
  // s is half the width. The patch is wider than it is high, as if seen at a slant.
  const shape = poly([
    [x - s, y - s * 0.2],
    [x - s * 0.1, y - s * 0.56],
    [x + s, y - s * 0.1],
    [x + s * 0.1, y + s * 0.34],
  ]);
  stroke(g, shape, clear(ink.brown, 0.5), 3);
  fill(g, shape, shade(g, x - s, 0, x + s, 0, mix(colour, '#ffffff', 0.25), colour));
  inside(g, shape, () => {
    // The furrows run parallel to the upper left edge and step down along the slant. The eighteen
    // lines begin before the patch and end beyond it, from -1.02 s to 1.87 s, so that they fill it
    // to the corners once clipped.
    for (let i = -6; i < 12; i++) {
      const d = i * s * 0.17;
      stroke(
        g,
        `M${x - s + d} ${y - s * 0.2 + d * 0.42} L${x - s * 0.05 + d} ${y - s * 0.58 + d * 0.42}`,
        clear(ink.brown, 0.28),
        2,
      );
    }
  });
}

/**
 * y lies about at the waterline and s is nearly the length of the hull. The hull is painted after
 * the sail so that it covers the sail's foot.
 */
export function boat(g: Pen, x: number, y: number, s: number) {
  fill(g, oval(x, y + s * 0.16, s * 0.62, s * 0.1), 'rgba(10,30,40,.3)');
  const hull = `M${x - s * 0.6} ${y - s * 0.08} Q${x} ${y + s * 0.12} ${x + s * 0.62} ${y - s * 0.14} L${x + s * 0.44} ${y + s * 0.16} Q${x} ${y + s * 0.24} ${x - s * 0.44} ${y + s * 0.16} Z`;
  const sail = `M${x - s * 0.26} ${y - s * 0.72} Q${x + s * 0.3} ${y - s * 0.74} ${x + s * 0.34} ${y - s * 0.14} Q${x} ${y - s * 0.08} ${x - s * 0.3} ${y - s * 0.14} Z`;
  stroke(g, sail, ink.black, 2.6);
  fill(g, sail, '#ecd2a0');
  // Battens across the sail, at 0.57, 0.42 and 0.27 s above y.
  for (let i = 1; i < 4; i++)
    stroke(
      g,
      `M${x - s * 0.28} ${y - s * (0.72 - i * 0.15)} L${x + s * 0.3} ${y - s * (0.72 - i * 0.15)}`,
      clear('#7a4a24', 0.7),
      1.6,
    );
  stroke(g, hull, ink.black, 2.6);
  fill(g, hull, '#8c4f2a');
}

/** The look of a landscape. */
interface Land {
  /**
   * Three stops of one gradient, from the upper left corner towards the foot.
   */
  ground: readonly [string, string, string];
  /**
   * Used twice: for the soft spots on the ground and for the ploughed fields.
   */
  patches: readonly string[];
  road: readonly [edge: string, way: string];
  water: readonly [string, string];
  /**
   * An empty list is a switch: `roadOver` then paints water with islands in place of solid land.
   */
  rivers: readonly (readonly Point[])[];
  peaks: string;
  /**
   * Snow on the peaks, or an empty string for none. A colour here also gives the villages white
   * roofs.
   */
  cap: string;
  leaf: readonly string[];
  mist: string;
  /** The largest number of things between the strongholds. Their kinds follow. */
  most: number;
  /**
   * Repeating a kind gives it a larger share, since the entries are picked by the number of things
   * already placed.
   */
  things: readonly ('peak' | 'grove' | 'pine' | 'blossom' | 'field' | 'village' | 'boat')[];
}

/**
 * Keyed by the number of the look. Entry 1 must stay, because `roadOver` falls back on it for an
 * unknown number. River points are plain canvas units that do not scale with the width and height,
 * and their ends lie off the left edge or far to the right so that the river seems to flow on.
 */
const LANDS: Record<number, Land> = {
  // Spring on the plain.
  1: {
    ground: ['#c3cf86', '#a3ba68', '#7f9c50'],
    patches: ['#d9d792', '#8eac58', '#b9c878'],
    road: ['#8a6d42', '#e6d3a2'],
    water: ['#a5d5cc', '#5fa3ad'],
    rivers: [
      [
        [-30, 640],
        [60, 640],
        [200, 630],
        [330, 600],
        [420, 640],
        [350, 860],
        [420, 960],
        [660, 980],
      ],
    ],
    peaks: '#86a079',
    cap: '',
    leaf: ['#6f9a48', '#86ad52', '#5b8a4c'],
    mist: '#f6f2d2',
    most: 80,
    things: ['grove', 'field', 'blossom', 'grove', 'village', 'peak', 'field'],
  },
  // Autumn in the mountains of the passes.
  2: {
    ground: ['#e0b873', '#cf9a55', '#a87240'],
    patches: ['#edcb88', '#c08348', '#d9a860'],
    road: ['#6d4526', '#edd09a'],
    water: ['#b7cdb8', '#6f9a94'],
    rivers: [
      [
        [670, 250],
        [560, 270],
        [340, 180],
        [200, 200],
        [60, 330],
        [-30, 330],
      ],
    ],
    peaks: '#b28458',
    cap: '',
    leaf: ['#c95f2c', '#dd8a32', '#a8472a'],
    mist: '#fbe6b8',
    most: 80,
    things: ['peak', 'grove', 'peak', 'peak', 'grove', 'village', 'pine'],
  },
  // Ripe corn between the great rivers.
  3: {
    ground: ['#eed88e', '#dcbd64', '#b99a4c'],
    patches: ['#f3e3a4', '#c9ad5a', '#cfc873'],
    road: ['#7d5a2e', '#f2e0b0'],
    water: ['#e0cf9a', '#b79a5e'],
    rivers: [
      [
        [-30, 640],
        [120, 650],
        [330, 560],
        [390, 480],
        [400, 330],
        [430, 180],
        [670, 120],
      ],
    ],
    peaks: '#b3a268',
    cap: '',
    leaf: ['#8f9a44', '#a8a84c', '#7a8a40'],
    mist: '#fdf3cc',
    most: 80,
    things: ['field', 'field', 'village', 'grove', 'field', 'peak', 'grove'],
  },
  // Winter in the north.
  4: {
    ground: ['#f3f6f6', '#dbe5ea', '#b5c6d0'],
    patches: ['#ffffff', '#c9d7df', '#e8eff2'],
    road: ['#7f8b95', '#dccfb8'],
    water: ['#cfe6ee', '#8fb6c8'],
    rivers: [
      [
        [-30, 760],
        [80, 700],
        [190, 640],
        [330, 560],
        [350, 470],
        [560, 520],
        [670, 480],
      ],
    ],
    peaks: '#93a5b2',
    cap: '#ffffff',
    leaf: ['#5f8070', '#6f8f86', '#4f7064'],
    mist: '#ffffff',
    most: 80,
    things: ['peak', 'pine', 'peak', 'pine', 'grove', 'pine', 'village'],
  },
  // The great river in the south, and its islands.
  5: {
    ground: ['#b9cf8a', '#8fb36c', '#5f8f58'],
    patches: ['#cddb9c', '#7da65e', '#a5c27c'],
    road: ['#5f4a2c', '#e3cd9c'],
    water: ['#8fcdc8', '#2f7f92'],
    rivers: [],
    peaks: '#6f9a80',
    cap: '',
    leaf: ['#4f8f58', '#6aa560', '#3f7a54'],
    mist: '#e4f6ea',
    most: 22,
    things: ['boat', 'boat', 'boat', 'peak', 'boat'],
  },
  // The deserts of the west, with the remains of a river.
  6: {
    ground: ['#f2d8a0', '#e3b672', '#c08a4e'],
    patches: ['#f8e6ba', '#d9a25e', '#ecc98c'],
    road: ['#8a5a30', '#f7e3b4'],
    water: ['#bfd8c4', '#7fa99a'],
    rivers: [
      [
        [-30, 420],
        [110, 400],
        [240, 350],
        [330, 250],
        [480, 190],
        [670, 170],
      ],
    ],
    peaks: '#cf9060',
    cap: '',
    leaf: ['#a3a552', '#8f9a4a', '#b9a04c'],
    mist: '#fff0cc',
    most: 54,
    things: ['peak', 'peak', 'pine', 'peak', 'grove', 'peak', 'village'],
  },
  // A green valley between steep mountains.
  7: {
    ground: ['#b4cda0', '#8fb587', '#5f8c68'],
    patches: ['#cfe0b0', '#7ba878', '#a3c494'],
    road: ['#5f6044', '#e2dab2'],
    water: ['#b5e0dc', '#5fa7b3'],
    rivers: [
      [
        [-30, 842],
        [90, 830],
        [230, 800],
        [330, 770],
        [440, 780],
        [560, 768],
        [670, 790],
      ],
    ],
    peaks: '#6f9a8c',
    cap: '',
    leaf: ['#4f8f68', '#6aa56c', '#3f7a5c'],
    mist: '#eefaf0',
    most: 74,
    things: ['peak', 'pine', 'peak', 'pine', 'grove', 'blossom', 'peak'],
  },
  // Red maples in the evening, for fights between players.
  8: {
    ground: ['#edc98c', '#dba468', '#b5714a'],
    patches: ['#f5dba4', '#c98a58', '#e3b276'],
    road: ['#75452c', '#f4dfb2'],
    water: ['#bfe0d6', '#5f9ca3'],
    rivers: [
      [
        [-30, 610],
        [70, 606],
        [190, 640],
        [300, 590],
        [420, 560],
        [540, 508],
        [670, 500],
      ],
    ],
    peaks: '#b9805e',
    cap: '',
    leaf: ['#d9502c', '#ec8a30', '#b93a2c', '#f0ab3e'],
    mist: '#ffe9c2',
    most: 84,
    things: ['grove', 'peak', 'grove', 'peak', 'pine', 'grove', 'village'],
  },
  // A war at nightfall, on both banks of a river.
  9: {
    ground: ['#a8875f', '#8f6a4c', '#5f463e'],
    patches: ['#c29a6a', '#75543f', '#99805a'],
    road: ['#4a2c20', '#d9bb8a'],
    water: ['#8fc0c4', '#35687f'],
    rivers: [
      [
        [-30, 560],
        [90, 540],
        [210, 520],
        [320, 556],
        [430, 560],
        [540, 530],
        [670, 545],
      ],
    ],
    peaks: '#86675a',
    cap: '',
    leaf: ['#6f6a3c', '#85602f', '#54603c'],
    mist: '#f3c88e',
    most: 80,
    things: ['peak', 'pine', 'peak', 'grove', 'peak', 'village', 'grove'],
  },
};

/**
 * Room around a stronghold before the size of the thing is added. A peak with s = 50 must stay
 * more than 92 + 36 = 128 away from it.
 */
const CLEAR = 92;

/** The landscape of a chapter. A road leads from stronghold to stronghold. */
export const chapterGround = (g: Pen, w: number, h: number, pic: number) =>
  roadOver(g, w, h, pic, POINTS[pic] ?? POINTS[1]!, `land ${pic}`);

/** One of the lands, with a road that begins at the foot of the picture and leads from place to place. */
export function roadOver(
  g: Pen,
  w: number,
  h: number,
  look: number,
  points: readonly Point[],
  seed = `road ${look}`,
) {
  // An unknown look gets the land of chapter 1.
  const land = LANDS[look] ?? LANDS[1]!;
  // The order of draws is part of the picture: ground, ripples, coasts, scattered things and mist
  // all take their numbers from here.
  const next = random(seed);
  // The road comes in from below the edge, with its start drawn halfway towards x = 320: a first
  // point at x = 200 gives 260. At least one point is required.
  const start: Point = [points[0]![0] * 0.5 + 160, h + 20];
  const way: Point[] = [start, ...points];
  const isIslands = land.rivers.length === 0;

  // Kept as a function because islands need it later, inside a clip. It fills the whole area
  // either way.
  const paintGround = () => {
    g.fillStyle = shade(g, 0, 0, w * 0.3, h, ...land.ground);
    g.fillRect(0, 0, w, h);
    for (let i = 0; i < 90; i++) {
      // Soft spots with a radius of 26 to 116, to break up the even gradient.
      const [x, y, r] = [next() * w, next() * h, 26 + next() * 90];
      haze(g, x, y, r, 0.5, pick(land.patches, i), 0.6);
    }
    // Grass, stones or snow on the ground.
    for (let i = 0; i < 900; i++) {
      const [x, y] = [next() * w, next() * h];
      stroke(
        g,
        `M${x} ${y} L${x + 2 + next() * 3} ${y - 2 - next() * 4}`,
        clear(i % 3 ? land.peaks : '#ffffff', 0.4),
        1.5,
      );
    }
  };

  // Worked out once, so that the painted islands and the places where `scatter` may put things
  // agree.
  const coasts = isIslands ? coastsOf(w, h, way) : [];
  if (isIslands) islands(g, w, h, land, coasts, paintGround, next);
  else {
    paintGround();
    g.lineCap = 'round';
    for (const river of land.rivers) {
      // Four strokes over the same line, from wide to narrow. What stays visible on each side is a
      // dark rim of 3 and a pale bank of 5, then the water, with a light streak along its middle.
      stroke(g, along(river), clear(ink.brown, 0.35), 62);
      stroke(g, along(river), mix(land.ground[0], '#ffffff', 0.35), 56);
      stroke(g, along(river), shade(g, 0, 0, 0, h, ...land.water), 46);
      stroke(g, along(river), clear('#ffffff', 0.2), 14);
    }
  }
  g.lineCap = 'round';
  g.lineJoin = 'round';
  // The darker stroke is 6 wider and leaves an edge of 3 on both sides of the road.
  stroke(g, along(way), clear(land.road[0], 0.8), 27);
  stroke(g, along(way), land.road[1], 21);
  apart(g, () => {
    // A dash pattern is part of the canvas state and would carry over to the strokes that follow,
    // hence the `apart` around it.
    g.setLineDash([3, 15]);
    stroke(g, along(way), clear(land.road[0], 0.45), 9);
  });
  // Cleared ground for each stronghold, painted over the road so that the road seems to run into
  // it. The larger, lower oval shows as a rim.
  for (const [x, y] of points) {
    fill(g, oval(x, y + 14, 78, 40), clear(land.road[0], 0.35));
    fill(
      g,
      oval(x, y + 11, 74, 37),
      shade(g, 0, y - 26, 0, y + 48, mix(land.road[1], '#ffffff', 0.2), land.road[1]),
    );
  }
  // Must come after the road and the clearings, since tall things may overlap them from the front,
  // and before the mist, which lies over everything.
  scatter(g, w, h, land, way, coasts, next);
  // Mist at the sides, left and right in turn from top to bottom. The centres lie on the edge, so
  // about half of each cloud shows.
  for (let i = 0; i < 6; i++) {
    const [x, y] = [i % 2 ? w : 0, (i / 6) * h + next() * 60];
    haze(g, x, y, 190, 0.32, land.mist, 0.7);
  }
  // Fades the top of the picture into mist over 130 units.
  g.fillStyle = shade(g, 0, 0, 0, 130, clear(land.mist, 0.85), clear(land.mist, 0));
  g.fillRect(0, 0, w, 130);
  texture(g, box(0, 0, w, h), 'fibre', 0.4);
}

/** An island: its middle and its radii. */
type Coast = readonly [x: number, y: number, rx: number, ry: number];

/**
 * One island for each place on the road, one at the foot for the start of the road, and three at
 * the sides for scenery. The first entry of `way` is therefore left out of the list of places and
 * handled separately. A place's island is centred 12 below it, like its clearing, and is wide
 * enough to hold that clearing.
 */
const coastsOf = (w: number, h: number, way: readonly Point[]): readonly Coast[] => [
  ...way.slice(1).map(([x, y]): Coast => [x, y + 12, 118, 82]),
  [way[0]![0], h + 40, 240, 120],
  [w + 10, 330, 96, 170],
  [-20, 210, 90, 120],
  [w + 30, 790, 110, 120],
];

/**
 * Shares of an island's radius. Within the first there is only land, and beyond the second only water. The winding
 * coast runs in between.
 */
const [ASHORE, AFLOAT] = [0.9, 1.25];

/** The distance to the middle of the nearest island, as a share of the way to its coast. */
const toShore = (x: number, y: number, coasts: readonly Coast[]) =>
  Math.min(...coasts.map(([cx, cy, rx, ry]) => Math.hypot((x - cx) / rx, (y - cy) / ry)));

/** Islands for the strongholds, with bridges between them. */
function islands(
  g: Pen,
  w: number,
  h: number,
  land: Land,
  coasts: readonly Coast[],
  ground: () => void,
  next: () => number,
) {
  // Water first, over the whole area. The islands then cover the ripples beneath them.
  g.fillStyle = shade(g, 0, 0, w * 0.4, h, ...land.water);
  g.fillRect(0, 0, w, h);
  ripples(g, w, h, 190, next);
  const shores = coasts.map(([x, y, rx, ry]): Shape => {
    // Random offsets that give each island a coast of its own.
    const waves = [next() * 6, next() * 6];
    const line = Array.from({ length: 26 }, (_, i): [number, number] => {
      const a = (i / 26) * Math.PI * 2;
      // Whole numbers of waves, 3 and 5, make the line meet itself after a full turn. The points
      // lie between 0.84 and 1.16 radii from the middle, which leaves `AFLOAT` some distance from
      // the coast.
      const r = 1 + 0.09 * Math.sin(a * 3 + waves[0]!) + 0.07 * Math.sin(a * 5 + waves[1]!);
      return [x + Math.cos(a) * rx * r, y + Math.sin(a) * ry * r];
    });
    return poly(line, true);
  });
  // One loop per layer, not per island: otherwise the foam of one island would lie on the beach of
  // its neighbour. The ground later covers the inner halves, so where islands overlap their coasts
  // vanish and they join into one.
  for (const shore of shores) stroke(g, shore, 'rgba(235,252,246,.5)', 26);
  for (const shore of shores) stroke(g, shore, '#3f4a2c', 13);
  for (const shore of shores) stroke(g, shore, '#e8d9a4', 9);
  const all: Shape = (pen) => {
    pen.beginPath();
    // Gathers all shapes in a single path. Each of them would otherwise begin a new one.
    const { beginPath } = pen;
    // Each shore still calls `beginPath`, which does nothing for the moment, so their outlines add
    // up.
    pen.beginPath = () => {};
    for (const shore of shores) shore(pen);
    // Must be put back before anything else is drawn, or later shapes would pile up on this path.
    pen.beginPath = beginPath;
  };
  // The ground fills the whole area but only shows within the joined islands.
  inside(g, all, ground);
}

function scatter(
  g: Pen,
  w: number,
  h: number,
  land: Land,
  way: readonly Point[],
  coasts: readonly Coast[],
  next: () => number,
) {
  // Spots are tried at random and kept only if they are free. All are chosen before the first is
  // painted, so that they can be sorted.
  const places: { x: number; y: number; s: number; thing: Land['things'][number] }[] = [];
  const points = way.slice(1);
  // Tells whether the surface at a spot suits the thing. Without coasts there is land everywhere.
  // On islands, a thing on land needs its middle and both sides of its foot ashore, while a boat
  // needs open water on four sides and must not touch the left or right edge. A grove with s = 30
  // is tested 36 to either side.
  const hasGround = (x: number, y: number, s: number, thing: string) => {
    if (coasts.length === 0) return true;
    const reach = s * 1.2;
    const sides = [x - reach, x + reach];
    if (thing !== 'boat') return [x, ...sides].every((at) => toShore(at, y, coasts) < ASHORE);
    const around = [
      ...sides.map((side) => [side, y] as const),
      [x, y - reach] as const,
      [x, y + reach / 2] as const,
    ];
    return x > reach && x < w - reach && around.every(([ax, ay]) => toShore(ax, ay, coasts) > AFLOAT);
  };
  // The limit on tries ends the search when the land is full, so fewer than `most` things may
  // stand.
  for (let i = 0; i < 2600 && places.length < land.most; i++) {
    const [x, y] = [next() * w, 90 + next() * (h - 110)];
    // The index grows only when something is placed, so a kind that finds no room is tried again
    // at the next spot.
    const thing = pick(land.things, places.length);
    const s = thing === 'peak' ? 34 + next() * 38 : thing === 'field' ? 38 + next() * 14 : 24 + next() * 12;
    // Nothing may hide a stronghold, the name below it or the bubble above it.
    // Tall phones show the foot of the land again below it, upside down, so nothing tall may stand there.
    const mayStand = y < h - 220 || thing === 'field' || thing === 'grove';
    // Sizes enter each distance, so large things keep further off. The 34 for rivers is a little
    // more than half of their widest stroke, 62. Heights are stretched by 1.5 between things,
    // which lets them stand closer behind one another: two peaks with s = 40 need about 75 side by
    // side but only 50 in depth. No check draws from `next`, so their order does not affect the
    // picture.
    const isFree =
      mayStand &&
      hasGround(x, y, s, thing) &&
      points.every(([px, py]) => Math.hypot(x - px, (y - py - 10) * 0.86) > CLEAR + s * 0.72) &&
      distance(x, y, way) > 20 + s * 0.8 &&
      land.rivers.every((river) => distance(x, y, river) > 34 + s * 0.8) &&
      places.every(
        (other) =>
          Math.hypot(x - other.x, (y - other.y) * 1.5) > (s + other.s) * (thing === 'boat' ? 1.5 : 0.94),
      );
    if (isFree) places.push({ x, y, s, thing });
  }
  // From back to front, so that things further down overlap those behind them.
  places.sort((a, b) => a.y - b.y);
  for (const [i, { x, y, s, thing }] of places.entries()) {
    // Whatever the chain does not name is a village: three houses, the furthest first and
    // smallest. The foot of pines and blossoms is moved down by 0.6 s because their spot marks the
    // middle, not the base.
    if (thing === 'peak') peak(g, x, y, s, land.peaks, land.cap, next);
    else if (thing === 'grove') grove(g, x, y, s, pick(land.leaf, i), next);
    else if (thing === 'pine')
      pine(g, x, y + s * 0.6, s * 2.3, '#5a4434', pick(land.leaf, i), i % 2 ? 1 : -1);
    else if (thing === 'blossom') blossom(g, x, y + s * 0.6, s * 1.9, '#f3a9b4', i);
    else if (thing === 'field') field(g, x, y, s, pick(land.patches, i));
    else if (thing === 'boat') boat(g, x, y, s * 1.9);
    else
      for (const [dx, dy, k] of [
        [-16, -10, 0.9],
        [16, -4, 1],
        [-4, 10, 1.05],
      ] as const)
        at(g, x + dx, y + dy, 1, () =>
          house(
            g,
            0,
            0,
            38 * k,
            1,
            land.cap
              ? { light: '#ffffff', plain: '#e8eef2', dark: '#a9bac6', deep: '#6f8494' }
              : dx > 0
                ? tiles.slate
                : tiles.red,
            { pillars: 4 },
          ),
        );
  }
}

/**
 * The coast from top to bottom. `realm` closes it along the right side to get the sea, so the
 * order and the open ends matter.
 */
const SEA: readonly Point[] = [
  [1130, -20],
  [1150, 90],
  [1110, 170],
  [1210, 250],
  [1190, 330],
  [1150, 380],
  [1220, 470],
  [1200, 560],
  [1240, 640],
  [1190, 760],
  [1130, 850],
  [1040, 930],
  [930, 1010],
  [840, 1060],
  [800, 1160],
  [820, 1260],
  [760, 1400],
];
/**
 * Runs from west to east in the fixed units of the realm. `hillsOfTheRealm` reads the same points
 * to keep the banks free, so moving the river moves the gap with it.
 */
const YELLOW_RIVER: readonly Point[] = [
  [40, 330],
  [180, 330],
  [300, 300],
  [330, 190],
  [440, 120],
  [580, 130],
  [600, 250],
  [600, 360],
  [700, 410],
  [860, 400],
  [960, 330],
  [1060, 310],
  [1180, 250],
];
const LONG_RIVER: readonly Point[] = [
  [20, 620],
  [90, 760],
  [220, 790],
  [360, 750],
  [470, 750],
  [600, 800],
  [700, 700],
  [820, 720],
  [950, 620],
  [1060, 620],
  [1230, 600],
];

/** The realm from the western deserts to the sea. */
export function realm(g: Pen, w: number, h: number) {
  const next = random('realm');
  g.fillStyle = shade(g, 0, 0, w, 0, '#d8c08a', '#dcca94', '#d3c78c');
  g.fillRect(0, 0, w, h);
  // Patches of climate, from sandy to green. Each glow fades to nothing at the radius of its disc,
  // so no edge shows.
  for (const [x, y, r, colour] of [
    [260, 160, 420, '#d9b878'],
    [900, 260, 380, '#d8c382'],
    [620, 90, 320, '#b9b88e'],
    [1010, 90, 300, '#c5cfc0'],
    [220, 700, 360, '#8fae6e'],
    [300, 980, 380, '#6f9c60'],
    [700, 860, 420, '#86ad68'],
    [1000, 640, 300, '#9cba74'],
    [80, 420, 260, '#c9a56c'],
  ] as const)
    fill(g, disc(x, y, r), glowing(g, x, y, r, clear(colour, 0.95), clear(colour, 0.5), clear(colour, 0)));
  for (let i = 0; i < 1800; i++) {
    const [x, y] = [next() * w, next() * h];
    stroke(
      g,
      `M${x} ${y} L${x + 2 + next() * 4} ${y - 1 - next() * 3}`,
      clear(i % 2 ? '#6f6a3c' : '#fff3cc', 0.3),
      1.4,
    );
  }
  g.lineCap = 'round';
  for (const [river, wide, colour] of [
    [YELLOW_RIVER, 17, ['#e3c88a', '#c59a50']],
    [LONG_RIVER, 21, ['#7fbfc0', '#3f8c9c']],
  ] as const) {
    // Rim, water and highlight over one line. The rim shows 3.5 on each side, whatever the width
    // of the river.
    stroke(g, along(river), clear(ink.brown, 0.5), wide + 7);
    stroke(g, along(river), shade(g, 0, 0, w, 0, ...colour), wide);
    stroke(g, along(river), clear('#ffffff', 0.35), wide * 0.24);
  }
  // The coast line, continued around the right side. The corners lie 40 outside the picture so
  // that the closing edges stay out of sight.
  const coast: Shape = (pen) => {
    along(SEA)(pen);
    pen.lineTo(w + 40, h + 40);
    pen.lineTo(w + 40, -40);
    pen.closePath();
  };
  // Shallows drawn before the sea, which covers their outer halves. What remains is a pale band up
  // to 29 wide on the land side.
  for (const [wide, alpha] of [
    [58, 0.22],
    [36, 0.32],
  ] as const)
    stroke(g, along(SEA), clear('#bfe6e0', alpha), wide);
  stroke(g, along(SEA), '#5a4a2c', 9);
  fill(g, coast, shade(g, 1060, 0, w, 0, '#6fb4b6', '#357a8c', '#245f74'));
  inside(g, coast, () => {
    // Thin layers that add up towards the shore: three within 11 of the coast, two up to 22, one
    // up to 35.
    for (const wide of [70, 44, 22]) stroke(g, along(SEA), 'rgba(225,250,244,.2)', wide);
    ripples(g, w, h, 420, next);
  });
  stroke(g, along(SEA), '#f0deaa', 4);
  boat(g, 1228, 160, 52);
  boat(g, 1216, 860, 62);
  boat(g, 1060, 1040, 48);

  wall(g);
  apart(g, () => {
    g.setLineDash([2, 13]);
    // The dotted route follows the cities in the order of their list.
    stroke(g, along(CITIES), clear('#8e2a1c', 0.75), 4.4);
  });
  // Written before the hills, which may stand on the large, faint characters.
  names(g);
  hillsOfTheRealm(g, w, h, next);
  texture(g, box(0, 0, w, h), 'fibre', 0.6);
  // Pale corners over everything else, as on an aged sheet.
  for (const [x, y, r] of [
    [0, 0, 300],
    [w, 0, 260],
    [0, h, 300],
    [w, h, 300],
  ] as const)
    fill(g, disc(x, y, r), glowing(g, x, y, r, 'rgba(246,232,196,.9)', 'rgba(246,232,196,0)'));
}

/** The Great Wall in the north. */
function wall(g: Pen) {
  // The points are also the places of the towers, which works because `along` passes through each
  // of them.
  const way: readonly Point[] = [
    [120, 210],
    [250, 130],
    [380, 74],
    [560, 84],
    [720, 120],
    [880, 110],
    [1010, 130],
    [1110, 120],
  ];
  g.lineJoin = 'round';
  stroke(g, along(way), ink.brown, 13);
  stroke(g, along(way), '#c9b48c', 8);
  apart(g, () => {
    // Dashes as wide as the wall itself, so they read as blocks of stone.
    g.setLineDash([5, 6]);
    stroke(g, along(way), '#7d6844', 8);
  });
  for (const [x, y] of way) {
    fill(g, box(x - 10, y - 22, 20, 26), ink.brown);
    fill(g, box(x - 8, y - 20, 16, 22), shade(g, x - 8, 0, x + 8, 0, '#e5d4ac', '#a58c62'));
    // Three battlements, 5 wide with gaps of 2, that stick out a little beyond the tower.
    for (const dx of [-9, -2, 5]) fill(g, box(x + dx, y - 26, 5, 6), '#8a744c');
  }
}

/**
 * The names of the three kingdoms, each over its own part of the realm.
 */
function names(g: Pen) {
  for (const [text, x, y] of [
    ['魏', 812, 300],
    ['蜀', 236, 590],
    ['吴', 960, 760],
  ] as const)
    write(g, text, x, y, { size: 150, width: 0, fill: 'rgba(90,50,24,.14)' });
}

/**
 * Finds free spots like `scatter` does, up to 178 of them, and paints them from back to front as
 * peaks or groves. The wall and the names are not among the things it avoids.
 */
function hillsOfTheRealm(g: Pen, w: number, h: number, next: () => number) {
  const places: { x: number; y: number; s: number }[] = [];
  for (let i = 0; i < 5000 && places.length < 178; i++) {
    const [x, y] = [next() * w, 60 + next() * (h - 70)];
    const s = 16 + next() * 22;
    // The distance to `SEA` is the same on both sides of the coast, so a separate limit on x keeps
    // hills out of the water. It moves left below y = 800, along with the coast: at y = 1000 it is
    // 1120 - 180 = 940.
    const isFree =
      CITIES.every(([cx, cy]) => Math.hypot(x - cx, y - cy) > 74 + s) &&
      [CITIES, YELLOW_RIVER, LONG_RIVER, SEA].every((way) => distance(x, y, way) > 14 + s * 0.8) &&
      x < 1120 - Math.max(0, y - 800) * 0.9 &&
      places.every((other) => Math.hypot(x - other.x, (y - other.y) * 1.4) > (s + other.s) * 0.9);
    if (isFree) places.push({ x, y, s });
  }
  places.sort((a, b) => a.y - b.y);
  for (const [i, { x, y, s }] of places.entries()) {
    // Mountains fill the west, and south of y = 760 every third place is one too. Elsewhere every
    // fourth is a peak and the rest are groves. The index counts after sorting, so one more hill
    // shifts the kinds of those below it.
    const isHigh = x < 460 || (y > 760 && i % 3 === 0);
    if (isHigh || i % 4 === 0)
      peak(g, x, y, s * 1.25, y < 300 ? '#b09a78' : '#7f9a72', x < 200 || y < 170 ? '#f8f4e6' : '', next);
    else grove(g, x, y, s * 0.7, y < 320 ? '#a59a58' : '#5f8f50', next);
  }
}
