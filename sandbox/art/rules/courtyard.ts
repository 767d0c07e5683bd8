/*
 * Paints the courtyard: its land, the houses, and the medals, service stages, banners and icons
 * that belong to them. Medals and banners don't have house pictures of their own but place the
 * shared house drawings by their foot, and the banner also repaints the land behind the house.
 * Numbers in the picture names choose the content: one digit for a building, two for a service,
 * whose first digit is the building.
 */
import { LAND, SPOTS } from '../../../src/market/courtyard/map/bydMapUtil';
import { courtyardHouses, courtyardLand } from '../draw/courtyard';
import { services } from '../draw/courtyardServices';
import { sets } from '../draw/courtyardSets';
import { signboard } from '../draw/houses';
import { drawMotif } from '../draw/motifs';
import { bronzeEdge } from '../draw/ornaments';
import {
  at,
  box,
  bronze,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  green,
  ink,
  inside,
  jade,
  notched,
  orange,
  type Pen,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { type Rule, range } from './rule';

/**
 * These groups count from 1, while the colours below are stored from 0, hence the subtraction of 1
 * wherever a colour is looked up. House 0 has a picture but belongs to no group here.
 */
const GROUPS = range(1, 5);
/** The colour of each building's icons. */
const TONES: readonly Tone[] = [cyan, green, jade, orange, scarlet];

/** A house on its lawn, in a round frame. */
function medal(g: Pen, w: number, h: number, group: number) {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) * 0.47];
  const tone = TONES[group - 1]!;
  fill(g, disc(x, y, r), glowing(g, x, y * 0.7, r * 1.5, tone.light, tone.plain, tone.dark));
  // A drawing 220 wide becomes 2.2 radii wide, a little more than the disc, so the clip trims its
  // sides. The bronze edge comes last and covers the cut.
  inside(g, disc(x, y, r), () => drawHouse(g, x, y + r * 0.66, (r * 2.2) / 220, group));
  bronzeEdge(g, disc(x, y, r), 0, h, Math.max(2, r * 0.07));
}

function drawHouse(g: Pen, x: number, foot: number, scale: number, group: number) {
  const [w, h, draw] = courtyardHouses[group]!;
  at(g, x, foot, scale, () => {
    // Moves the drawing so that the middle of its width, 10 above its lower edge, lands on the
    // given foot point. With a height of 200, row 190 stands on the foot and the last 10 rows hang
    // below it.
    g.translate(-w / 2, 10 - h);
    draw(g, w, h);
  });
}

/** One of the services of a building, on a small stage. */
function service(g: Pen, w: number, h: number, type: number) {
  // The tens digit is the building: type 23 gives 2, then index 1, which is green. A type must lie
  // between 10 and 59 to find a colour.
  const tone = TONES[Math.floor(type / 10) - 1]!;
  const frame = notched(2, 2, w - 4, h - 4, 12);
  fill(g, frame, glowing(g, w / 2, h * 0.4, w * 0.75, '#fff6de', tone.light, tone.plain));
  inside(g, frame, () => {
    fill(g, box(0, h * 0.68, w, h * 0.32), clear(tone.dark, 0.45));
    // A drawing made for this service wins; otherwise the set named by the spot's clip is used. A
    // type without its own drawing must therefore exist in SPOTS. If neither table has a drawing,
    // the stage stays empty.
    at(g, w / 2, h * 0.5, w / 124, () => (services[type] ?? sets[SPOTS[type]!.clip])?.(g));
  });
  bronzeEdge(g, frame, 0, h, 3);
}

/** The building in its surroundings. The side with the text is darker. */
function banner(g: Pen, w: number, h: number, group: number) {
  const frame = box(2, 2, w - 4, h - 4, 12);
  inside(g, frame, () => {
    // The first digit of a spot's type assigns it to the building. The view centres on the mean of
    // the busy points, so a group needs at least one spot, or the division by zero yields NaN.
    const spots = Object.entries(SPOTS).filter(([type]) => type.startsWith(String(group)));
    const x = spots.reduce((sum, [, { busy }]) => sum + busy.x, 0) / spots.length;
    const y = spots.reduce((sum, [, { busy }]) => sum + busy.y, 0) / spots.length;
    // Keeps the view within the land when the house stands near its edge.
    const left = Math.max(w - LAND.width, Math.min(0, w * 0.57 - x));
    // At a width of 616 a mean x of 100 leaves the land at 0, while 500 shifts it by about -149,
    // provided the land is wide enough. Vertically nothing is limited: the land's row y + LAND.top
    // simply lands at half the height.
    at(g, left, h * 0.5 - y - LAND.top, 1, () => courtyardLand(g, LAND.width));
    drawHouse(g, w * 0.57, h - 12, 0.84, group);
    fill(
      g,
      box(0, 0, w, h),
      shade(g, 0, 0, w * 0.8, 0, 'rgba(28,14,8,.88)', 'rgba(28,14,8,.62)', 'rgba(28,14,8,0)'),
    );
  });
  bronzeEdge(g, frame, 0, h, 3);
}

/**
 * The name goes into the regular expression as it is, so it should hold no special characters. The
 * picture is square, which is why the width alone is passed on.
 */
const icon = (name: string, size: number, draw: (g: Pen, s: number) => void): Rule => ({
  match: new RegExp(`^271_json\\.${name}$`),
  size: [size, size],
  fixed: true,
  draw: (g, w) => draw(g, w),
});

export const courtyardRules: Rule[] = [
  {
    match: /^271_land_jpg$/,
    size: [LAND.width, LAND.height],
    fixed: true,
    draw: (g, w) => courtyardLand(g, w),
  },
  {
    match: /^271_json\.house([0-5])$/,
    size: [220, 200],
    fixed: true,
    draw(g, w, h, [, n]) {
      const [width, height, draw] = courtyardHouses[Number(n)]!;
      // Width and height are scaled separately, so a drawing with other proportions is stretched
      // to fill the picture.
      g.scale(w / width, h / height);
      draw(g, width, height);
    },
    keys: () => range(0, 5).map((n) => `271_json.house${n}`),
  },
  {
    match: /^271_json\.271_grp([1-5])$/,
    size: [180, 146],
    fixed: true,
    draw: (g, w, h, [, group]) => medal(g, w, h, Number(group)),
    keys: () => GROUPS.map((group) => `271_json.271_grp${group}`),
  },
  {
    match: /^271_json\.service(\d\d)$/,
    size: [140, 140],
    fixed: true,
    draw: (g, w, h, [, type]) => service(g, w, h, Number(type)),
    // The pattern accepts exactly two digits, so the types in SPOTS have to keep that form.
    keys: () => Object.keys(SPOTS).map((type) => `271_json.service${type}`),
  },
  {
    match: /^271_ibg([1-5])_jpg$/,
    size: [616, 190],
    fixed: true,
    draw: (g, w, h, [, group]) => banner(g, w, h, Number(group)),
    keys: () => GROUPS.map((group) => `271_ibg${group}_jpg`),
  },
  {
    match: /^271_json\.sign$/,
    size: [150, 36],
    fixed: true,
    draw: (g, w, h) => signboard(g, '', w / 2, h / 2, w - 6, h - 6),
  },
  icon('served', 24, (g, s) => drawMotif(g, 'lotus', s / 2, s / 2, s)),
  icon('waiting', 24, (g, s) => drawMotif(g, 'hourglass', s / 2, s / 2, s)),
  icon('overview', 74, (g, s) => {
    fill(
      g,
      disc(s / 2, s / 2, s * 0.46),
      glowing(g, s / 2, s * 0.4, s * 0.6, '#7a5638', '#4a2c1e', '#1a0d08'),
    );
    drawMotif(g, 'map', s / 2, s / 2, s * 0.62, gold);
    bronzeEdge(g, disc(s / 2, s / 2, s * 0.46), 0, s, 4);
  }),
  icon('gifts', 44, (g, s) => {
    fill(g, disc(s / 2, s / 2, s * 0.46), shade(g, 0, 0, 0, s, '#fff1d0', '#d9b56e'));
    stroke(g, disc(s / 2, s / 2, s * 0.45), ink.brown, 2);
    drawMotif(g, 'gift', s / 2, s / 2, s * 0.68, scarlet);
    stroke(g, disc(s / 2, s / 2, s * 0.46), bronze.plain, 1.4);
  }),
];
