/*
 * Paints a guild's home in two separate parts: a landscape with paths, stream, bridge and wall,
 * and a table of buildings that are drawn each in an area of their own. Depth comes from the order
 * of the calls alone, since later shapes cover earlier ones. The landscape passes one random
 * function through its steps, so their order also decides which numbers each step gets. The
 * buildings use no random numbers; they measure from a foot line a little above the lower edge of
 * their area. A sign, a small yard and a level seal complete the set.
 */
import { flag, house, lantern, platform, roof, signboard, storey, tiles } from './houses';
import { drawMotif } from './motifs';
import { glint } from './ornaments';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  ink,
  inside,
  jade,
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
import { hills, type Light, mistBand, pavilion, pine, plant, rock, roundSlabs, sky, tent } from './scenes';

/** The guild's home, high in the hills in the evening sun: its land and its buildings. */

const evening: Light = {
  sky: ['#53608f', '#d8957c', '#fbdca0'],
  far: '#b78f93',
  near: '#5a4256',
  mist: '#f7d3a6',
  sun: '#fff3c6',
  ground: ['#b9ab68', '#5f6a40'],
  leaf: '#59693c',
};
/**
 * A plain colour string, not a tone with light and dark shades: `flag` takes a single colour and
 * mixes the lighter and darker edges itself.
 */
const gold = '#e8a53f';
const maple = '#e07a45';
const timber = { light: '#d59a5c', plain: '#a06a3a', dark: '#5b3820' };

/**
 * Each entry is a curve and its width. The numbers are absolute and centred on x 320, so they
 * don't follow `w`. The ends that meet a court lie under or near its slabs: the first path stops
 * at y 600, and the upper court begins at 646 - 56 = 590, so the slabs hide the join.
 */
const PATHS: readonly [string, number][] = [
  ['M320 430 Q322 500 320 600', 78],
  ['M320 650 Q220 690 110 628', 46],
  ['M320 650 Q430 690 536 626', 46],
  ['M320 660 Q322 760 320 860', 66],
  ['M320 900 Q230 1000 120 968', 46],
  ['M320 900 Q420 960 520 938', 46],
  ['M320 880 Q324 1010 320 1150', 84],
];

export function guildGround(g: Pen, w: number, h: number) {
  // Sky, hills, mist, pines, land and stream all draw from this one sequence. One more or one less
  // call to `next` changes the numbers for everything painted after it.
  const next = random('guild home');
  sky(g, w, 420, evening, next);
  // The ridges go from far to near. Each base lies 46 lower than the last, and the share of the
  // near colour grows from 0.08 to 0.3 and 0.52. The mist belongs inside the loop, so that it
  // veils a ridge but lies behind the next one.
  for (let i = 0; i < 3; i++) {
    hills(
      g,
      w,
      250 + i * 46,
      130 - i * 34,
      mix(evening.far, evening.near, 0.08 + i * 0.22),
      evening.mist,
      next,
    );
    mistBand(g, w, 282 + i * 40, 70, evening.mist, next);
  }
  pavilion(g, 74, 298, 70, '#d8a588', '#6d4a58', 3);
  pavilion(g, 574, 286, 58, '#d8a588', '#6d4a58', 4);
  // With steps of 37, the 18 trees start between x 0 and 629. The random shift breaks up the even
  // spacing, and the last argument alternates between -1 and 1.
  for (let i = 0; i < 18; i++)
    pine(g, i * 37 + next() * 16, 330 + next() * 10, 52 + next() * 30, '#4c3644', '#6b6a50', i % 2 ? 1 : -1);
  land(g, w, h, next);
  // The wall has to follow the land. It covers y 320 to 358, and so hides the upper edge of the
  // ground at 344 and whatever of the hills and pines ends there.
  rampart(g, w, 352);
  plant(g, evening, wayside);
  texture(g, box(0, 340, w, h - 340), 'fibre', 0.25);
}

function land(g: Pen, w: number, h: number, next: () => number) {
  const [grass, deep] = evening.ground;
  const ground = box(0, 344, w, h - 344);
  fill(
    g,
    ground,
    shade(g, 0, 344, 0, h, mix(grass, evening.mist, 0.45), grass, mix(grass, deep, 0.55), deep),
  );
  inside(g, ground, () => {
    for (let i = 0; i < 200; i++) {
      const [x, y] = [next() * w, 360 + next() * (h - 360)];
      // Patches grow towards the viewer. With an `h` of 1040, one at y 360 gets 12 + 1 = 13 and
      // one at the lower edge 12 + 35 = 47.
      const s = 12 + ((y - 340) / h) * 52;
      fill(g, oval(x, y, s, s * 0.24), clear(next() < 0.5 ? deep : '#e9d488', 0.2));
    }
    g.lineCap = 'round';
    // All the dark borders come before all the light surfaces. In a single loop, the border of a
    // later path would cut across the surface of an earlier one where they meet. The extra 8
    // leaves 4 of border on either side.
    for (const [way, wide] of PATHS) stroke(g, way, clear('#5d4429', 0.7), wide + 8);
    for (const [way, wide] of PATHS) stroke(g, way, '#e6cf9e', wide);
    for (let i = 0; i < 150; i++) {
      const [x, y] = [286 + next() * 68, 440 + next() * 690];
      fill(g, oval(x, y, 6 + next() * 7, 3 + next() * 3), clear(next() < 0.5 ? '#b3935f' : '#fbedc8', 0.45));
    }
    // The stream crosses the middle path and covers it, and the courts then cover the ends of the
    // paths. The bridge is drawn after this clipped block and joins the two halves of the path
    // again.
    stream(g, next);
    court(g, 320, 646, 196, 56);
    court(g, 320, 908, 150, 40);
  });
  bridge(g, 320, 782, 132);
}

/** Stone slabs round a circular one with the guild's cloud. */
function court(g: Pen, x: number, y: number, rx: number, ry: number) {
  fill(g, oval(x, y + 4, rx + 5, ry + 5), clear('#4e3820', 0.7));
  fill(g, oval(x, y, rx, ry), shade(g, 0, y - ry, 0, y + ry, '#f6e5bd', '#dcc08b'));
  inside(g, oval(x, y, rx, ry), () =>
    roundSlabs(g, x, y, rx, ry, { rings: [0.4, 0.7], around: 9, joint: clear('#94713f', 0.4) }),
  );
}

/** The stream that comes from the hills and drives the mill. */
function stream(g: Pen, next: () => number) {
  // One curve is stroked three times, each time narrower. The widths 70, 60 and 46 leave 5 of dark
  // edge and 7 of sand on each side of the water.
  const way = 'M-20 744 C120 736 210 790 330 786 C450 782 520 736 660 752';
  stroke(g, way, '#6d5a40', 70);
  stroke(g, way, '#ecd7a4', 60);
  stroke(g, way, shade(g, 0, 745, 0, 806, '#a8c3b4', '#6ba3ad', '#3f7688'), 46);
  for (let i = 0; i < 34; i++) {
    const x = next() * 640;
    // The ripples take their height from a sine with one full period over 640, not from the curve
    // above. Whoever moves the stream has to adapt these numbers as well.
    const y = 770 + Math.sin((x / 640) * Math.PI * 2 - 0.6) * -16 + (next() - 0.5) * 26;
    const s = 7 + next() * 11;
    stroke(g, `M${x - s} ${y} Q${x} ${y - s * 0.4} ${x + s} ${y}`, 'rgba(255,240,205,.6)', 1.8);
  }
}

function bridge(g: Pen, x: number, y: number, w: number) {
  const half = w / 2;
  // The near end is 12 wider on each side than the far one, which gives depth: a width of 132
  // becomes 156 in front. The sides run from y - 48 to y + 44, so at y 782 the deck spans 734 to
  // 826 and covers the stream's widest stroke of about 751 to 821.
  const deck = `M${x - half} ${y - 48} Q${x} ${y - 62} ${x + half} ${y - 48} L${x + half + 12} ${y + 44} Q${x} ${y + 26} ${x - half - 12} ${y + 44} Z`;
  stroke(g, deck, ink.black, 5);
  fill(g, deck, shade(g, 0, y - 54, 0, y + 44, timber.light, timber.plain));
  inside(g, deck, () => {
    // The planks start and end beyond the deck, and the clipping trims them to its slanted sides.
    for (let i = -60; i < 50; i += 13)
      stroke(
        g,
        `M${x - half - 14} ${y + i + 8} Q${x} ${y + i - 8} ${x + half + 14} ${y + i + 8}`,
        clear(ink.brown, 0.5),
        2,
      );
  });
  for (const side of [-1, 1]) {
    const rail = `M${x + side * half} ${y - 68} L${x + side * (half + 12)} ${y + 22}`;
    stroke(g, rail, ink.black, 8);
    stroke(g, rail, red.plain, 4.6);
    // `t` moves along the rail, so the posts lean outwards with it. On the right of the bridge at
    // 320, 782 they stand at x 386, 392 and 398, and at y 732, 778 and 824.
    for (const t of [0, 0.5, 1]) {
      const [px, py] = [x + side * (half + 12 * t), y - 50 + t * 92];
      fill(g, box(px - 5.5, py - 30, 11, 32, 2), ink.black);
      fill(g, box(px - 3.6, py - 28, 7.2, 29, 2), shade(g, px - 4, 0, px + 4, 0, '#d65a43', '#7f2820'));
      fill(g, disc(px, py - 30, 5), ink.black);
      fill(g, disc(px, py - 30, 3.6), bronze.light);
    }
  }
}

/** The wall round the home, with the flags of all members. */
function rampart(g: Pen, w: number, y: number) {
  fill(g, box(-4, y - 32, w + 8, 38), ink.black);
  fill(g, box(-4, y - 30, w + 8, 34), shade(g, 0, y - 30, 0, y + 4, '#e4c79a', '#b4946c', '#8a6b4e'));
  // Remainders scatter the stones without `next`, so the wall takes nothing from the shared random
  // sequence and looks the same in each drawing of the same width.
  for (let i = 0; i < 60; i++)
    stroke(g, box((i * 53) % w, y - 24 + ((i * 17) % 22), 17, 7), clear(ink.brown, 0.25), 1.2);
  // A merlon is 20 wide with its outline and the step is 30, which leaves gaps of 10.
  for (let i = 0; i < w; i += 30) {
    fill(g, box(i - 2, y - 44, 20, 16), ink.black);
    fill(g, box(i, y - 42, 16, 14), '#e4c79a');
  }
  for (const [x, colour] of [
    [26, red.plain],
    [104, gold],
    [514, gold],
    [596, red.plain],
  ] as const)
    flag(g, x, y - 28, 84, colour);
}

/**
 * The lamps stand in pairs beside the middle path. At y 512 the path is 78 wide and covers about
 * 281 to 359, while the lamps have x 262 and 378. Changes to `PATHS` therefore need a look at
 * these places too.
 */
const wayside = {
  trees: [
    [18, 452, 106, maple],
    [620, 458, 112, gold],
    [128, 420, 76, gold],
    [518, 416, 78, maple],
    [412, 716, 64, gold],
    [628, 700, 92, maple],
    [10, 716, 88, gold],
    [628, 1036, 120, maple],
    [12, 1040, 118, gold],
  ],
  rocks: [
    [206, 834, 18],
    [452, 826, 15],
    [236, 1030, 17],
    [566, 1030, 20],
  ],
  lamps: [
    [262, 512],
    [378, 512],
    [196, 880],
    [444, 880],
    [250, 1010],
    [390, 1010],
  ],
} as const;

/**
 * The shared shape of all buildings, and of the yard and the seal. The function receives the size
 * of its area and works out its own foot line and middle from it.
 */
type Draw = (g: Pen, w: number, h: number) => void;

/** The hall where the members meet. It has the largest roof. */
const affairs: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 10];
  platform(g, x, y, w * 0.97, 30, 92);
  platform(g, x, y - 24, w * 0.84, 18, 76);
  // The top of the second platform: its foot is 24 above `y` and it is 18 high, which makes 42.
  // Walls and wings stand on this line.
  const floor = y - 42;
  // The wings come before the main hall, which covers their inner ends. They reach in to 0.33 -
  // 0.12 = 0.21 of the width, and the hall reaches out to 0.25.
  for (const side of [-1, 1]) {
    at(g, x + side * w * 0.33, floor, 1, () => {
      storey(g, 0, 0, w * 0.24, h * 0.17, { door: 'none', pillars: 3, lit: '#ffcf76' });
      roof(g, 0, -h * 0.17 + 3, w * 0.34, h * 0.15, tiles.blue, 0.6);
    });
  }
  storey(g, x, floor, w * 0.5, h * 0.24, { door: 'open', pillars: 6, lit: '#ffd27c' });
  roof(g, x, floor - h * 0.24 + 4, w * 0.68, h * 0.17, tiles.blue, 0.78);
  const upper = floor - h * 0.37;
  storey(g, x, upper, w * 0.34, h * 0.13, { door: 'none', pillars: 5, lit: '#ffd27c' });
  roof(g, x, upper - h * 0.13 + 4, w * 0.52, h * 0.23, tiles.blue, 0.5);
  fill(g, disc(x, upper - h * 0.37, 9), ink.black);
  fill(g, disc(x, upper - h * 0.37, 6.6), bronze.light);
  glint(g, x, upper - h * 0.37, 15);
  for (const side of [-1, 1]) {
    lantern(g, x + side * w * 0.115, floor - h * 0.18, 13);
    lantern(g, x + side * w * 0.29, floor - h * 0.24, 12);
    // Cloth hangs to the right of its pole. The left flag thus hangs inwards, and the right pole
    // moves 16 inwards to make up for its cloth, which would otherwise stick out further.
    flag(g, x + side * w * 0.46 - (side > 0 ? 16 : 0), y - 26, h * 0.46, side < 0 ? red.plain : gold, '义');
    lion(g, x + side * w * 0.2, y - 6, side);
  }
};

/** A stone lion beside the steps. */
function lion(g: Pen, x: number, y: number, side: number) {
  at(
    g,
    x,
    y,
    0.9,
    () => {
      const stone = shade(g, -14, -40, 14, 0, '#f3e8cf', '#c2b294', '#86775d');
      fill(g, box(-17, -9, 34, 12, 2), ink.black);
      fill(g, box(-15, -7, 30, 8, 1), stone);
      const body = 'M-12 -8 C-16 -24 -8 -30 -2 -30 C8 -28 14 -18 12 -8 Z';
      stroke(g, body, ink.black, 4);
      fill(g, body, stone);
      fill(g, disc(-3, -32, 13), ink.black);
      fill(g, disc(-3, -32, 11), stone);
      // Seven steps of 0.9 come to 6.3, close to a full turn of 6.28, so the curls close into a
      // ring round the head. The face follows, or the curls could cover it.
      for (let i = 0; i < 7; i++)
        fill(g, disc(-3 + Math.cos(i * 0.9) * 10, -32 + Math.sin(i * 0.9) * 10, 3.4), '#d8caab');
      fill(g, disc(-7, -34, 1.8), ink.black);
      fill(g, disc(0, -34, 1.8), ink.black);
      stroke(g, 'M-8 -27 Q-4 -24 1 -27', ink.black, 1.8);
    },
    0,
    side,
  );
}

/** A dark gate in the rock, full of blue fire. */
const trial: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  for (const [dx, dy, s] of [
    [-0.27, -26, 47],
    [0.27, -30, 47],
    [-0.14, -104, 46],
    [0.16, -100, 48],
    [-0.32, 0, 32],
    [0.32, 0, 32],
  ] as const)
    rock(g, x + dx * w, y + dy, s, evening);
  for (const side of [-1, 1]) {
    fill(g, box(x + side * 54 - 13, y - 130, 26, 130, 2), ink.black);
    fill(
      g,
      box(x + side * 54 - 11, y - 128, 22, 126, 1),
      shade(g, x + side * 54 - 11, 0, x + side * 54 + 11, 0, '#8d7f92', '#5a4c64', '#342a40'),
    );
    for (let i = 0; i < 4; i++)
      stroke(
        g,
        `M${x + side * 54 - 10} ${y - 104 + i * 28} Q${x + side * 54} ${y - 96 + i * 28} ${x + side * 54 + 10} ${y - 104 + i * 28}`,
        clear(ink.black, 0.45),
        2,
      );
  }
  // The mouth overlaps the pillars a little: their inner edges lie 54 - 13 = 41 from the middle
  // and the mouth reaches 42. No rock shows between them.
  const mouth = `M${x - 42} ${y} L${x - 42} ${y - 84} Q${x - 40} ${y - 126} ${x} ${y - 128} Q${x + 40} ${y - 126} ${x + 42} ${y - 84} L${x + 42} ${y} Z`;
  stroke(g, mouth, ink.black, 6);
  fill(g, mouth, glowing(g, x, y - 50, 92, '#d8f6ff', '#4fa3e0', '#274a94', '#161638'));
  at(g, x, y - 136, 1, () => {
    roof(g, 0, 4, w * 0.72, h * 0.19, tiles.slate, 0.66);
  });
  const skull = y - 150;
  fill(g, disc(x, skull, 21), ink.black);
  fill(g, disc(x, skull, 18.5), shade(g, 0, skull - 18, 0, skull + 18, bronze.light, bronze.dark));
  drawMotif(g, 'swords', x, skull, 30);
  platform(g, x, y + 6, 116, 11, 62);
  for (const side of [-1, 1]) brazier(g, x + side * 84, y + 2);
};

/**
 * The flame starts 2 below the rim and the legs end above the lowest point of the bowl, so the
 * bowl has to come last to hide both ends.
 */
function brazier(g: Pen, x: number, y: number) {
  fill(
    g,
    disc(x, y - 46, 30),
    glowing(g, x, y - 46, 30, 'rgba(130,215,255,.75)', 'rgba(80,150,255,.25)', 'rgba(60,120,255,0)'),
  );
  const fire = `M${x - 10} ${y - 36} C${x - 13} ${y - 52} ${x - 3} ${y - 54} ${x - 2} ${y - 68} C${x + 8} ${y - 58} ${x + 13} ${y - 48} ${x + 10} ${y - 36} Z`;
  stroke(g, fire, '#1d3a78', 3);
  fill(g, fire, shade(g, 0, y - 68, 0, y - 36, '#eafcff', '#74c8f2', '#3f7fd6'));
  for (const dx of [-7, 7]) stroke(g, `M${x + dx} ${y} L${x + dx * 0.5} ${y - 26}`, ink.black, 5);
  const bowl = `M${x - 15} ${y - 38} L${x + 15} ${y - 38} Q${x + 12} ${y - 22} ${x} ${y - 22} Q${x - 12} ${y - 22} ${x - 15} ${y - 38} Z`;
  stroke(g, bowl, ink.black, 4);
  fill(g, bowl, shade(g, x - 14, 0, x + 14, 0, bronze.light, bronze.plain, bronze.dark));
}

/** The guild's own shop, under a golden roof. */
const shop: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  house(g, x, y, w * 0.92, 2, tiles.gold, { door: 'open', lit: '#ffe08a' });
  const [top, wide] = [y - h * 0.19, w * 0.72];
  const folds = 10;
  const canopy = poly([
    [x - wide / 2 + 6, top - 20],
    [x + wide / 2 - 6, top - 20],
    [x + wide / 2 + 3, top + 4],
    [x - wide / 2 - 3, top + 4],
  ]);
  // The canopy itself gets only an outline. The ten strips below fill it and cover the inner half
  // of the stroke.
  stroke(g, canopy, ink.black, 5);
  for (let i = 0; i < folds; i++) {
    const step = wide / folds;
    const left = x - wide / 2 + i * step;
    const colour = i % 2 ? '#fff1d0' : jade.plain;
    fill(
      g,
      poly([
        [left + 1, top - 19],
        [left + step + 1, top - 19],
        [left + step, top + 1],
        [left, top + 1],
      ]),
      colour,
    );
    // A disc at the lower end of each strip, as wide as the strip, forms the scalloped hem. With a
    // `w` of 210 a strip is 15.12 wide and the disc's radius 7.56.
    fill(g, disc(left + step / 2, top + 1, step / 2), colour);
  }
  drawMotif(g, 'chest', w * 0.14, y - 12, 42);
  drawMotif(g, 'wine', w * 0.86, y - 14, 36);
  drawMotif(g, 'scroll', w * 0.74, y - 6, 26);
  for (const side of [-1, 1]) lantern(g, x + side * w * 0.41, y - h * 0.34, 11);
};

/** The place where the members work, with herbs on racks, logs and a mill. */
const work: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  fill(g, oval(x, y - 4, w * 0.47, 18), 'rgba(20,10,4,.28)');
  at(g, x - w * 0.06, y - 14, 1, () =>
    house(g, 0, 0, w * 0.62, 1, tiles.jade, { door: 'open', wall: '#ecd6a8', lit: '#ffc46a' }),
  );
  // Logs, and an axe in the chopping block.
  for (const [dx, dy] of [
    [-0.43, -9],
    [-0.34, -9],
    [-0.25, -9],
    [-0.385, -25],
    [-0.295, -25],
    [-0.34, -41],
  ] as const) {
    // The logs lie three, two and one, each upper one midway between two below. With a `w` of 250
    // neighbours are 22.5 apart and their outlines 22.8 across, so they just touch.
    const [lx, ly] = [x + dx * w, y + dy];
    fill(g, disc(lx, ly, 11.4), ink.black);
    fill(g, disc(lx, ly, 9.4), timber.light);
    stroke(g, disc(lx, ly, 6), timber.plain, 1.8);
    stroke(g, disc(lx, ly, 2.6), timber.plain, 1.8);
  }
  // Drying fish and herbs.
  const rack = { left: x + w * 0.2, right: x + w * 0.45, top: y - 66 };
  for (const px of [rack.left, rack.right]) {
    stroke(g, `M${px} ${y} L${px} ${rack.top - 6}`, ink.black, 8);
    stroke(g, `M${px} ${y} L${px} ${rack.top - 6}`, timber.plain, 4.6);
  }
  stroke(g, `M${rack.left - 8} ${rack.top} L${rack.right + 8} ${rack.top}`, ink.black, 7);
  stroke(g, `M${rack.left - 8} ${rack.top} L${rack.right + 8} ${rack.top}`, timber.light, 3.8);
  drawMotif(g, 'fish', rack.left + 14, rack.top + 22, 30);
  drawMotif(g, 'fish', rack.left + 36, rack.top + 24, 30);
  drawMotif(g, 'herb', rack.right - 6, rack.top + 20, 28);
  drawMotif(g, 'herb', x + w * 0.24, y - 10, 28);
  drawMotif(g, 'herb', x + w * 0.36, y - 8, 26);
};

/** The camp for wars against other guilds. */
const war: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 12];
  fill(g, oval(x, y - 4, w * 0.47, 18), 'rgba(20,10,4,.28)');
  for (const [dx, s, colour] of [
    [-0.25, 46, '#c9a06a'],
    [0.27, 48, '#b9825a'],
  ] as const)
    at(g, x + dx * w, y - 26, 1, () => {
      // The outline goes first and with the same origin and size as the tent, which then covers
      // all but the outer part of the stroke.
      outlineTent(g, s);
      tent(g, 0, 0, s, colour);
    });
  at(g, x, y - 12, 1, () => {
    outlineTent(g, 72);
    tent(g, 0, 0, 72, '#c8503c');
  });
  for (const side of [-1, 1]) {
    flag(g, x + side * w * 0.43 - 8, y - 4, h * 0.7, '#2d6a86', '战');
    drawMotif(g, 'drum', x + side * w * 0.3, y - 12, 38);
  }
};

function outlineTent(g: Pen, s: number) {
  const shape = poly([
    [-s, 0],
    [-s * 0.1, -s * 0.95],
    [s * 0.1, -s * 0.95],
    [s, 0],
  ]);
  // Round joins keep the thick outline from forming spikes at the sharp lower corners.
  g.lineJoin = 'round';
  stroke(g, shape, ink.black, 5);
}

/** The notice board: two posts under a small roof, with a message from the leader. */
const notice: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h - 8];
  fill(g, oval(x, y, w * 0.42, 6), 'rgba(20,10,4,.3)');
  for (const side of [-1, 1]) {
    fill(g, box(x + side * w * 0.36 - 6, y - h * 0.74, 12, h * 0.74, 2), ink.black);
    fill(
      g,
      box(x + side * w * 0.36 - 4, y - h * 0.74, 8, h * 0.73, 1),
      shade(g, x + side * w * 0.36 - 4, 0, x + side * w * 0.36 + 4, 0, '#cf5a43', '#7a2a1f'),
    );
  }
  const board = box(x - w * 0.38, y - h * 0.66, w * 0.76, h * 0.46, 3);
  stroke(g, board, ink.black, 5);
  fill(g, board, shade(g, 0, y - h * 0.66, 0, y - h * 0.2, timber.plain, timber.dark));
  const sheet = box(x - w * 0.3, y - h * 0.61, w * 0.6, h * 0.36, 2);
  fill(g, sheet, '#fbefd0');
  stroke(g, sheet, clear(ink.brown, 0.6), 1.6);
  // The last line of writing ends in the middle. At full length it would run through the red seal,
  // which starts at 0.13 of the width to the right.
  for (let i = 0; i < 4; i++)
    stroke(
      g,
      `M${x - w * 0.24} ${y - h * 0.55 + i * h * 0.075} L${x + w * (i === 3 ? 0 : 0.24)} ${y - h * 0.55 + i * h * 0.075}`,
      clear(ink.soft, 0.75),
      2.4,
    );
  fill(g, box(x + w * 0.13, y - h * 0.35, 14, 14, 2), red.plain);
  roof(g, x, y - h * 0.7, w * 0.98, h * 0.26, tiles.red, 0.7);
};

/**
 * Keeps each size beside its drawing, because they belong together: many measures, such as the
 * gate's pillars 54 from the middle, are absolute and don't grow with the area. A name that isn't
 * in the table gives undefined at run time.
 */
export const guildBuildings: Record<string, [w: number, h: number, draw: Draw]> = {
  affairs: [350, 290, withRoom(0, 6, 0, affairs)],
  trial: [216, 200, trial],
  shop: [210, 206, shop],
  work: [250, 176, work],
  war: [236, 168, withRoom(0, 8, 0, war)],
  notice: [128, 116, withRoom(12, 2, 0, notice)],
};

/**
 * The board gets 6 less than the area because `signboard` adds a black edge of 2 on each side.
 * That leaves 1 free all round.
 */
export const guildSign = (g: Pen, text: string, w: number, h: number) =>
  signboard(g, text, w / 2, h / 2, w - 6, h - 6);

/** Where a guild's leader stands in the list of guilds that the player can join. */
export const yard: Draw = (g, w, h) => {
  const shape = box(0, 0, w, h, 8);
  inside(g, shape, () => {
    fill(g, shape, shade(g, 0, 0, 0, h, '#5f6c98', '#dd9f80', '#fbdca0', '#c9b070'));
    fill(g, disc(w * 0.7, h * 0.26, 13), '#fff3c6');
    pavilion(g, w * 0.34, h * 0.62, 62, '#b98a78', '#6d4a58', 3);
    // The hill is wider than the picture and its centre lies below the lower edge, so the clipping
    // leaves only a flat rise from about two thirds of the height down.
    fill(g, oval(w / 2, h + 2, w * 0.8, h * 0.34), shade(g, 0, h * 0.66, 0, h, '#c2b06a', '#7c8048'));
    fill(g, oval(w / 2, h * 0.92, w * 0.36, 8), 'rgba(30,16,6,.35)');
  });
  // Inset by 1 with a stroke of 2, the border ends exactly at the edge of the area instead of
  // losing half its width.
  stroke(g, box(1, 1, w - 2, h - 2, 8), clear(ink.brown, 0.7), 2);
};

/** A seal with room for the guild's level. */
export const levelBadge: Draw = (g, w, h) => {
  const [x, y] = [w / 2, h / 2];
  // The radii are fixed, and only the middle and the shading follow the size, so the seal needs an
  // area of at least 44 by 44. Black shows as a ring of 2 and bronze as one of 4.
  fill(g, disc(x, y, 22), ink.black);
  fill(g, disc(x, y, 20), shade(g, 0, 2, 0, h - 2, bronze.light, bronze.plain, bronze.dark));
  fill(g, disc(x, y, 16), shade(g, 0, 6, 0, h - 6, red.plain, red.dark));
};
