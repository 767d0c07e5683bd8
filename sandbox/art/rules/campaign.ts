/*
 * Paints the campaign's pictures: the map, chapter backgrounds and banners, cities, strongholds,
 * and the icons and marks on them. Several rules share the pattern for any word after "269_json.",
 * and their fits functions tell them apart by the set that holds the name. Cities and strongholds
 * are drawn around (0, 0), and at() places and scales them for each picture, so one drawing serves
 * several sizes. Landscapes are clipped to a notched shape first, and the bronze edge then covers
 * the cut.
 */
import { LAND } from '../../../src/campaign/map/cities';
import { flag, platform } from '../draw/houses';
import { chapterGround, realm } from '../draw/maps';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, halo } from '../draw/ornaments';
import { slip } from '../draw/panels';
import {
  at,
  blue,
  bronze,
  clear,
  disc,
  fill,
  grey,
  ink,
  inside,
  notched,
  orange,
  oval,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { landscape, lights, tent } from '../draw/scenes';
import { city, isStronghold, stronghold, strongholdNames } from '../draw/strongholds';
import { badge } from './byUse';
import { type Rule, range } from './rule';

/** The icons of the campaign's buttons (`SIGNS`), and of the marks on strongholds (`MARKS`). */
const SIGNS: Record<string, [MotifName, Tone]> = {
  home: ['castle', scarlet],
  back: ['castle', scarlet],
  realm: ['map', scarlet],
  chapters: ['book', blue],
  output: ['cart', scarlet],
  chest: ['chest', orange],
};
const MARKS: Record<string, [MotifName, Tone?]> = {
  fight: ['swords', scarlet],
  enemy: ['flag', grey],
  ruins: ['pickaxe', grey],
  plot: ['hammer', grey],
};

/** A stage of a stronghold: the enemy's post, or the player's flag once it is won. */
function post(g: Pen, isWon: boolean) {
  // The coordinates are pixels of a picture of 84 by 84 and don't scale. The shadow and the patch
  // of ground come first, as both versions stand on them.
  fill(g, oval(42, 70, 38, 11), 'rgba(30,18,8,.35)');
  fill(g, oval(42, 68, 36, 10), isWon ? '#cdbb80' : '#a98a62');
  if (!isWon) {
    tent(g, 30, 66, 26, '#93463a');
    tent(g, 54, 70, 20, '#7d3a30');
    flag(g, 12, 68, 50, red.dark);
    return;
  }
  platform(g, 42, 72, 46, 10, 0);
  flag(g, 34, 64, 60, red.plain, '胜');
}

/** The city of a won chapter, under the player's flags. */
function triumph(g: Pen, w: number, h: number) {
  halo(g, w / 2, h / 2, h * 0.5, '#ffe9a8', 0);
  for (const [x, height] of [
    [0.14, 0.6],
    [0.69, 0.6],
    [0.41, 0.69],
  ] as const)
    flag(g, w * x, h * 0.72, h * height, red.plain, '胜');
  // The city's own picture is 130 wide, so w / 130 adapts the scale: 160 px give 1.23 * 0.8 =
  // 0.98. It comes after the flags and covers their lower parts where they meet.
  at(g, w / 2, h * 0.74, (w / 130) * 0.8, () => city(g, 0));
}

export const campaignRules: Rule[] = [
  { match: /^269_map_jpg$/, size: [LAND.width, LAND.height], fixed: true, draw: realm },
  {
    match: /^269_bgs(\d)_jpg$/,
    size: [640, 1136],
    draw: (g, w, h, [, pic]) => chapterGround(g, w, h, Number(pic)),
    keys: () => range(1, 5).map((pic) => `269_bgs${pic}_jpg`),
  },
  {
    match: /^269_json\.city(\d)$/,
    size: [130, 110],
    fixed: true,
    draw: (g, w, h, [, style]) => at(g, w / 2, h * 0.62, 1, () => city(g, Number(style))),
    keys: () => range(0, 4).map((style) => `269_json.city${style}`),
  },
  { match: /^269_json\.victory$/, size: [160, 160], fixed: true, draw: triumph },
  {
    match: /^269_json\.pack$/,
    size: [128, 128],
    fixed: true,
    draw: (g, w, h) => badge(g, w, h, 'gift', ''),
  },
  {
    match: /^269_json\.(\w+)$/,
    // A name must be in SIGNS to get this look. Marks and strongholds match the same pattern, so
    // the tables should have no name in common.
    fits: ([, name = '']) => name in SIGNS,
    size: [100, 76],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      badge(g, w, h, SIGNS[name]![0], '', 'up', SIGNS[name]![1]);
    },
  },
  {
    match: /^269_json\.(\w+)$/,
    fits: ([, name = '']) => name in MARKS || name === 'level',
    size: [38, 38],
    fixed: true,
    draw(g, w, _h, [, name = '']) {
      // Both directions use w, as the mark is square.
      const shape = disc(w / 2, w / 2, w / 2 - 3);
      stroke(g, shape, ink.black, 4);
      fill(
        g,
        shape,
        name === 'level'
          ? shade(g, 0, 0, 0, w, '#4c9b78', '#1f5c4a')
          : shade(g, 0, 0, 0, w, '#7d4a34', '#3a1c12'),
      );
      stroke(g, shape, shade(g, 0, 0, 0, w, bronze.light, bronze.dark), 2.4);
      // "level" has no entry in MARKS, so the empty array leaves motif undefined and the mark
      // stays a plain green disc.
      const [motif, tone] = MARKS[name] ?? [];
      if (motif) drawMotif(g, motif, w / 2, w / 2, w * 0.68, tone);
    },
    keys: () => [...Object.keys(MARKS), 'level'].map((name) => `269_json.${name}`),
  },
  {
    // The bubble over a stronghold, with the reward for taking it.
    match: /^269_json\.bubble$/,
    size: [76, 84],
    fixed: true,
    draw(g, w, h) {
      // The body ends at h - 14 and the tail is 18 wide. At 76 by 84 it goes from x = 29 to 47 and
      // its tip is at (38, 81).
      const shape = `M10 3 L${w - 10} 3 Q${w - 3} 3 ${w - 3} 10 L${w - 3} ${h - 22} Q${w - 3} ${h - 14} ${w - 10} ${h - 14} L${w / 2 + 9} ${h - 14} L${w / 2} ${h - 3} L${w / 2 - 9} ${h - 14} L10 ${h - 14} Q3 ${h - 14} 3 ${h - 22} L3 10 Q3 3 10 3 Z`;
      stroke(g, shape, ink.black, 4);
      fill(g, shape, shade(g, 0, 0, 0, h, '#fff8e2', '#efd8a4'));
      stroke(g, shape, bronze.plain, 2);
    },
  },
  {
    match: /^269_json\.(post|won)$/,
    size: [84, 84],
    fixed: true,
    draw: (g, _w, _h, [, name]) => post(g, name === 'won'),
    keys: () => ['269_json.post', '269_json.won'],
  },
  {
    // The cells in the list of strongholds: 26 is under attack now, 27 belongs to a later chapter, 36 is any other.
    match: /^269_json\.269_(26|27|36)$/,
    size: [76, 82],
    fixed: true,
    draw(g, w, h, [, look]) {
      slip(g, w, h, look === '26' ? scarlet : undefined);
      const rim = notched(4, 3, w - 8, h - 6, 9);
      if (look === '26') stroke(g, rim, red.plain, 4);
      // The dark veil goes over the finished slip, within the same notched outline as the red rim.
      if (look === '27') fill(g, rim, clear(ink.black, 0.4));
    },
    keys: () => ['26', '27', '36'].map((look) => `269_json.269_${look}`),
  },
  {
    match: /^269_json\.steps$/,
    size: [32, 16],
    fixed: true,
    draw(g, w, h) {
      // With w = 32 the dots are at x = 5, 16 and 27, and only the last is red.
      for (const i of [0, 1, 2])
        fill(g, disc(5 + (i * (w - 10)) / 2, h / 2, 3.4), i === 2 ? red.plain : '#b98a58');
    },
  },
  {
    match: /^269_json\.hourglass$/,
    size: [36, 40],
    fixed: true,
    draw: (g, w, h) => drawMotif(g, 'hourglass', w / 2, h / 2, h, orange),
  },
  {
    match: /^269_json\.(\w+)$/,
    fits: ([, name = '']) => isStronghold(name),
    size: [120, 110],
    fixed: true,
    draw: (g, w, h, [, name = '']) => at(g, w / 2, h * 0.54, 0.72, () => stronghold(g, name)),
    keys: () => strongholdNames.map((name) => `269_json.${name}`),
  },
  {
    // The banner that announces a chapter.
    match: /^269_c(\d+)_png$/,
    size: [420, 150],
    fixed: true,
    draw(g, w, h, [, chapter]) {
      const shape = notched(2, 2, w - 4, h - 4, 12);
      // The remainder needs at least six entries in `lights`. The light changes in steps of 6 and
      // the city in steps of 5: chapter 7 has index 1 for both, chapter 12 has light 0 and city 1.
      // A pair comes back only after 30 chapters, so the 20 banners differ in their indexes.
      const light = Object.values(lights)[Number(chapter) % 6]!;
      inside(g, shape, () => {
        landscape(g, w, h, `chapter ${chapter}`, light);
        at(g, w / 2, h * 0.66, 1.5, () => city(g, (Number(chapter) - 1) % 5));
      });
      bronzeEdge(g, shape, 0, h, 3);
    },
    keys: () => range(1, 20).map((chapter) => `269_c${chapter}_png`),
  },
  {
    // The large picture on a stronghold's page.
    match: /^(\w+)2_png$/,
    // The pattern also accepts the gift "gift2_png", with the name "gift", so the name has to be
    // checked here.
    fits: ([, name = '']) => isStronghold(name),
    size: [480, 280],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      const shape = notched(2, 2, w - 4, h - 4, 12);
      inside(g, shape, () => {
        landscape(g, w, h * 0.9, name, lights.dawn);
        at(g, w / 2, h * 0.6, 1.85, () => stronghold(g, name));
      });
      bronzeEdge(g, shape, 0, h, 3);
    },
    keys: () => strongholdNames.slice(6).map((name) => `${name}2_png`),
  },
];
