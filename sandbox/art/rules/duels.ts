/*
 * Paints the duels: the map of each chapter, the enemy posts that stand on it, and the prison with
 * its cells and bars. The road of a map runs through the stage places that the duels module
 * exports, and the post pictures take their size from there as well. A post number is looked up in
 * a table of drawings, and a number without an entry becomes a stronghold. One wall of stones
 * serves both the tall prison background and the single cell.
 */
import { STAGE, STAGE_PLACES } from '../../../src/challenge/duels/places';
import { flag, house, lantern, platform, roof, storey, tiles } from '../draw/houses';
import { roadOver } from '../draw/maps';
import { drawMotif } from '../draw/motifs';
import { bronzeEdge } from '../draw/ornaments';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inside,
  oval,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
} from '../draw/pen';
import { banner, landscape, lights, tent } from '../draw/scenes';
import { palisade, stronghold, wall, watchtower } from '../draw/strongholds';
import { type Rule, range } from './rule';

/** The land of each chapter: plain, autumn, corn, the great river, desert, green mountains, snow. */
const LANDS = [1, 2, 3, 5, 6, 7, 4];

/**
 * The shadow lies 3 lower than the earth and is larger all round, so it shows as a dark rim. Both
 * are centred near the ground line at 50 and have to be painted before the post.
 */
const soil = (g: Pen) => {
  fill(g, oval(0, 50, 74, 20), 'rgba(30,18,8,.34)');
  fill(g, oval(0, 47, 70, 17), shade(g, 0, 30, 0, 66, '#d9c08c', '#b08a58'));
};

/** The enemy's posts other than strongholds, by number. Each is about 150 wide and stands on the ground at 0, 50. */
const posts: Record<number, (g: Pen) => void> = {
  // A store under canvas.
  7(g) {
    tent(g, -30, 34, 40, '#d3b47c');
    tent(g, 30, 38, 36, '#c8a468');
    for (const [x, y] of [
      [-12, 50],
      [8, 54],
      [28, 50],
    ] as const)
      drawMotif(g, 'rice', x, y - 6, 30);
    palisade(g, -66, 56, 40, 16);
  },
  // A bridgehead.
  8(g) {
    fill(g, oval(0, 52, 70, 14), shade(g, 0, 38, 0, 66, '#9fd0cc', '#4c95a2'));
    wall(g, -54, 46, 108, 24, 28);
    // The towers are centred on the two ends of the wall, -54 and 54, and are painted after it, so
    // they hide where it stops.
    for (const x of [-54, 54]) {
      wall(g, x - 10, 48, 20, 40);
      roof(g, x, 6, 36, 18, tiles.red, 0.3);
    }
    flag(g, 0, 20, 60, red.dark);
  },
  // A camp: rows of tents behind a fence.
  9(g) {
    // The back row comes first, so that the two front tents overlap it. The colour depends on x %
    // 4: 4 gives 0 and the darker cloth, while the other four x values leave a remainder of 2 or
    // -2 and get the lighter one.
    for (const [x, y, s] of [
      [-38, 14, 26],
      [4, 8, 28],
      [42, 16, 24],
      [-22, 36, 30],
      [26, 38, 28],
    ] as const)
      tent(g, x, y, s, x % 4 ? '#93463a' : '#7d3a30');
    palisade(g, -66, 56, 42, 16);
    palisade(g, 26, 56, 42, 16);
    flag(g, -56, 36, 66, red.dark);
  },
  // Watchtowers of the archers.
  10(g) {
    watchtower(g, -42, 46, 46);
    watchtower(g, 40, 50, 60);
    palisade(g, -28, 54, 56, 18);
    drawMotif(g, 'bow', 0, 24, 44, scarlet);
  },
  // The armoury.
  11(g) {
    house(g, 0, 44, 100, 2, tiles.slate, { lit: '#ff8a3a', door: 'open' });
    drawMotif(g, 'swords', -52, 40, 42, grey);
    drawMotif(g, 'shield', 52, 42, 38, gold);
  },
  // A captured market town.
  12(g) {
    // The two outer houses stand further back and come first; the middle one is painted over them.
    house(g, -34, 30, 58, 1, tiles.gold);
    house(g, 36, 28, 56, 1, tiles.red);
    house(g, 0, 50, 62, 1, tiles.jade, { door: 'open' });
    banner(g, -56, 30, 50, red.dark);
  },
  // The yurts of the desert riders.
  13(g) {
    for (const [x, y, s] of [
      [-36, 30, 30],
      [36, 26, 28],
      [0, 46, 36],
    ] as const) {
      // The wall is half of s high. The curve's control point lies at 1.5 s, which puts the top of
      // the dome at s, halfway between the two. For s = 36 the wall is 18 and the whole yurt 36
      // high.
      const yurt = `M${x - s} ${y} L${x - s} ${y - s * 0.5} Q${x} ${y - s * 1.5} ${x + s} ${y - s * 0.5} L${x + s} ${y} Z`;
      stroke(g, yurt, ink.black, 4);
      fill(g, yurt, shade(g, x - s, 0, x + s, 0, '#fffaf0', '#eadcc0', '#b89c74'));
      stroke(g, `M${x - s} ${y - s * 0.5} L${x + s} ${y - s * 0.5}`, red.plain, 4);
      fill(g, box(x - s * 0.22, y - s * 0.55, s * 0.44, s * 0.55, 3), '#5a2a1c');
    }
    flag(g, 58, 40, 70, '#3f6f8f');
  },
  // A temple on its steps.
  14(g) {
    platform(g, 0, 56, 136, 20, 44);
    house(g, 0, 40, 104, 2, tiles.gold, { door: 'open' });
    for (const x of [-56, 56]) lantern(g, x, 26, 10);
  },
  // The great drum.
  15(g) {
    platform(g, 0, 54, 100, 22, 34);
    storey(g, 0, 32, 74, 34, { pillars: 3, door: 'none' });
    // The drum goes between storey and roof: in front of the open frame, but with its top under
    // the eaves.
    drawMotif(g, 'drum', 0, 14, 44);
    roof(g, 0, 0, 104, 34, tiles.red, 0.4);
    flag(g, -56, 46, 70, red.dark);
  },
  // A cliff with caves.
  16(g) {
    const cliff = 'M-70 52 L-62 0 L-34 -34 L6 -42 L44 -20 L66 14 L70 52 Z';
    stroke(g, cliff, ink.black, 4);
    fill(g, cliff, shade(g, -60, -40, 60, 50, '#b9b49c', '#80806c', '#4f5346'));
    for (const [x, y] of [
      [-32, 14],
      [4, -6],
      [32, 22],
    ] as const) {
      // Three discs make a cave lit from within. The dark one on top is 4 higher than the orange
      // one of the same size, so a thin crescent of firelight remains at the bottom, inside the
      // black rim.
      fill(g, disc(x, y, 13), ink.black);
      fill(g, disc(x, y + 2, 10), '#ff9a4a');
      fill(g, disc(x, y - 2, 10), '#2a160c');
    }
    flag(g, 8, -36, 40, red.dark);
    palisade(g, -40, 56, 80, 14);
  },
  // The commander's tent.
  17(g) {
    for (const x of [-52, 52]) flag(g, x, 44, 88, red.dark, '帅');
    tent(g, 0, 46, 58, '#a83a2c');
    stroke(g, 'M-58 46 L58 46', bronze.plain, 4);
    palisade(g, -66, 58, 32, 14);
    palisade(g, 34, 58, 32, 14);
  },
};

/** A wall of large stones, lit by two torches. */
function dungeon(g: Pen, w: number, h: number, ground = 0.72) {
  // `ground` is the share of the height at which the wall meets the floor; the torches hang
  // halfway down that wall.
  const all = box(0, 0, w, h);
  fill(g, all, shade(g, 0, 0, 0, h, '#4a4038', '#5d5044', '#3a2e27'));
  // The lower limit keeps the stones large in small pictures. A height of 1560 gives rows of about
  // 92, while the 282 of the cell would give 17 and gets 34.
  const row = Math.max(34, h / 17);
  inside(g, all, () => {
    // Stones are two rows wide, and odd rows start one row height further left, so the joints are
    // staggered. The last row may reach below the wall, where the floor covers it. Every third row
    // is lighter.
    for (let y = 0, i = 0; y < h * ground; y += row, i++)
      for (let x = i % 2 ? -row : 0; x < w; x += row * 2) {
        fill(g, box(x + 2, y + 2, row * 2 - 4, row - 4, 5), clear(i % 3 ? '#7d6d5c' : '#8d7c68', 0.42));
        stroke(g, box(x + 1, y + 1, row * 2 - 2, row - 2, 5), 'rgba(15,8,5,.5)', 2);
      }
    const floor = h * ground;
    fill(g, box(0, floor, w, h - floor), shade(g, 0, floor, 0, h, '#6a5644', '#2e211a'));
    for (let i = -8; i <= 8; i++)
      stroke(g, `M${w / 2 + i * w * 0.08} ${floor} L${w / 2 + i * w * 0.26} ${h}`, 'rgba(10,5,3,.4)', 2);
    fill(g, box(0, floor - 3, w, 6), 'rgba(10,5,3,.6)');
  });
  for (const x of [w * 0.09, w * 0.91]) {
    // The torch is drawn for a width of 640 and scaled from there, to about 0.45 in a cell 286
    // wide.
    const [y, s] = [h * ground * 0.5, w / 640];
    fill(g, disc(x, y, w * 0.42), glowing(g, x, y, w * 0.42, 'rgba(255,170,80,.42)', 'rgba(255,140,50,0)'));
    at(g, x, y, s, () => {
      stroke(g, 'M0 16 L0 70', ink.black, 14);
      stroke(g, 'M0 16 L0 69', '#7a4a28', 8);
      fill(g, 'M-15 18 C-24 -6 -6 -14 -4 -42 C10 -26 24 -10 15 18 Z', '#ff8a2a');
      fill(g, 'M-8 17 C-12 2 -2 -4 0 -20 C8 -8 12 4 8 17 Z', '#ffe08a');
      // The bowl comes last, because it hides the foot of the flames and the top of the shaft.
      fill(g, box(-17, 14, 34, 9, 3), bronze.dark);
    });
  }
}

/** The iron bars in front of a captive. */
function bars(g: Pen, w: number, h: number) {
  for (let i = 0; i < 6; i++) {
    // Leaves out the two middle bars, where the captive's face is.
    if (i === 2 || i === 3) continue;
    // The spacing is that of six bars, although four are drawn. At a width of 270 they stand near
    // 14, 62, 208 and 256, which leaves the gap in the middle.
    const x = 14 + (i * (w - 28)) / 5;
    fill(g, box(x - 6, 0, 12, h), ink.black);
    fill(g, box(x - 4, 0, 8, h), shade(g, x - 4, 0, x + 4, 0, '#5d6b7a', '#c9d3dc', '#3c4752'));
  }
  // The rails are painted after the bars and cover their ends.
  for (const y of [0, h - 12]) {
    fill(g, box(0, y, w, 12), ink.black);
    fill(g, box(2, y + 2, w - 4, 8), shade(g, 0, y, 0, y + 12, '#c9d3dc', '#5d6b7a'));
  }
}

export const duelRules: Rule[] = [
  { match: /^236_prison_jpg$/, size: [640, 1560], draw: (g, w, h) => dungeon(g, w, h, 0.66) },
  {
    match: /^236_json\.cell$/,
    size: [286, 344],
    draw(g, w, h) {
      const shape = box(2, 2, w - 4, h - 4, 8);
      // The wall takes 82% of the height and the plate below starts at 80%, so the overlap hides
      // the wall's lower edge.
      inside(g, shape, () => dungeon(g, w, h * 0.82));
      fill(g, box(4, h * 0.8, w - 8, h * 0.2 - 4, 6), shade(g, 0, h * 0.8, 0, h, '#5a2a1c', '#2e130c'));
      bronzeEdge(g, shape, 0, h, 3);
    },
  },
  { match: /^236_json\.bars$/, size: [270, 236], draw: bars },
  {
    match: /^236_field_jpg$/,
    size: [556, 560],
    draw(g, w, h) {
      const shape = box(0, 0, w, h, 8);
      inside(g, shape, () => landscape(g, w, h, 'duel field', lights.dusk));
      bronzeEdge(g, shape, 0, h, 3);
    },
  },
  {
    match: /^236_json\.prison$/,
    size: [84, 84],
    fixed: true,
    draw(g, w, h) {
      at(g, w / 2, h * 0.44, 1, () => {
        house(g, 0, 28, 78, 1, tiles.slate, { wall: '#8d7a66', lit: '#2a160c', pillars: 4 });
        // The five bars lie over the front of the house, so they have to follow it.
        for (const x of [-16, -8, 0, 8, 16]) fill(g, box(x - 1.5, 2, 3, 22), '#c9d3dc');
      });
    },
  },
  {
    match: /^236_bg(\d)_jpg$/,
    size: [640, 1136],
    draw(g, w, h, [, chapter]) {
      // Chapters count from 1, the tables from 0. Chapter 4 reads index 3 and gets land 5, the
      // great river. A chapter without entries falls back to the first set of places and to land
      // 1.
      const i = Number(chapter) - 1;
      const { x, y } = STAGE_PLACES[i] ?? STAGE_PLACES[0]!;
      // x and y are parallel lists with one value per stage, so they need the same length. The
      // offsets turn the place of a stage's picture into a point on the road, 10 above the foot.
      const points = x.map((left, stage) => [left + STAGE.footX, y[stage]! + STAGE.footY - 10] as const);
      roadOver(g, w, h, LANDS[i] ?? 1, points, `duels ${chapter}`);
    },
    keys: () => STAGE_PLACES.map((_, i) => `236_bg${i + 1}_jpg`),
  },
  {
    match: /^236_json\.236_(\d+)$/,
    size: [STAGE.width, STAGE.height],
    fixed: true,
    draw(g, w, h, [, look]) {
      const post = posts[Number(look)];
      // The origin lies 56 above the lower edge. At a scale of 0.87 the ground line at 50 comes
      // out 43.5 lower, 12.5 above the edge.
      at(g, w / 2, h - 56, 0.87, () => {
        // Numbers 1 to 6 have no entry and become strongholds, with the number passed on in the
        // text. The return leaves just this callback and skips the soil, which is for the posts in
        // the table.
        if (!post) {
          stronghold(g, `stronghold${look}`);
          return;
        }
        soil(g);
        post(g);
      });
    },
    keys: () => range(1, 17).map((look) => `236_json.236_${look}`),
  },
];
