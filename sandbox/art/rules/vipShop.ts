/*
 * Paints the shop's pictures: walls, heaps of ingots, pack and tab icons, niches, tags and
 * ribbons. A rule reads a digit or a name from the key and looks up a motif and a tone in the
 * tables, often with a scarlet gift as fallback. `niche` is shared by the goods, the cards and the
 * ground behind the hero, which differ in size and colours. Where a pattern admits more names than
 * are wanted, `keys` spells out the list.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, cloudPattern, corners, glint, halo, lifted } from '../draw/ornaments';
import { lacquer, ribbon, slip } from '../draw/panels';
import {
  at,
  blue,
  box,
  bronze,
  clear,
  cyan,
  fill,
  gold,
  inside,
  jade,
  notched,
  orange,
  type Pen,
  poly,
  purple,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import { chamber } from '../draw/scenes';
import { type Rule, range } from './rule';

/** Where the ingots of a heap lie, from back to front. A larger purchase has more of them. */
const heap: readonly (readonly [x: number, y: number])[] = [
  [0, -26],
  [-17, -12],
  [17, -12],
  [-34, 4],
  [34, 4],
  [0, 3],
  [-18, 18],
  [18, 18],
];
/** The places that each heap takes, as digits. */
const heaps = ['5', '67', '567', '3467', '13467', '123467', '1234567', '01234567'];

/**
 * Draws heap number `amount`, counted from 1. One or two ingots are drawn larger and further
 * apart: for 2 the places 6 and 7 are used at size 74, with x offsets of 22.5 instead of 18.
 * Sparkles are added from 6 and again from 7.
 */
function ingots(g: Pen, w: number, h: number, amount: number) {
  // The key's digit may be 0 or 9, which have no heap. They get the single ingot.
  const places = heaps[amount - 1] ?? '5';
  halo(g, w / 2, h / 2, w * 0.52, '#ffe08a', amount > 4 ? 12 : 0);
  const size = places.length < 3 ? 74 : 50;
  const spread = places.length < 3 ? 1.25 : 1;
  // The digits of a heap rise, so ingots at the back are drawn first and those in front overlap
  // them. Keep that order when changing a heap.
  for (const place of places) {
    const [x, y] = heap[Number(place)]!;
    drawMotif(g, 'ingot', w / 2 + x * spread, h / 2 + 4 + y * spread, size, gold);
  }
  if (amount > 5) glint(g, w * 0.72, h * 0.26, 14);
  if (amount > 6) glint(g, w * 0.24, h * 0.4, 10);
}

/** The icons of the packs, from the free one upwards. */
const packs: readonly (readonly [MotifName, Tone])[] = [
  ['gift', jade],
  ['book', blue],
  ['wine', orange],
  ['potion', purple],
  ['tally', gold],
  ['hammer', scarlet],
  ['crown', gold],
];

/**
 * One entry for each pair of numbers in the key: 1 stands for the first tab, 3 for the second, 5
 * for the third and 7 for the fourth.
 */
const tabs: readonly (readonly [MotifName, Tone])[] = [
  ['ingot', gold],
  ['gift', scarlet],
  ['medal', purple],
  ['castle', jade],
];

/** A niche of lacquer with a bronze edge, in which goods stand as in a shrine. */
function niche(g: Pen, w: number, h: number, tone: [string, string], glow: string) {
  const shape = notched(4, 3, w - 8, h - 8, 12);
  lifted(g, 5, 3, () => fill(g, shape, '#120906'));
  lacquer(g, shape, 0, h, tone);
  // The glow's radius is 0.62 of the width, more than the half that fits, so it needs the clip.
  // The bronze edge follows outside it to keep its full width.
  inside(g, shape, () => {
    cloudPattern(g, shape, w, h, bronze.plain, 0.1, 46);
    // The cap keeps the glow near the top of tall niches. At height 280 it sits at 95; at 846 it
    // would be at 288 but stays at 130, close to the card's emblem at 120.
    halo(g, w / 2, Math.min(h * 0.34, 130), w * 0.62, glow);
  });
  bronzeEdge(g, shape, 0, h, 3);
  corners(g, 9, 8, w - 18, h - 18, 18);
}

/**
 * Keyed by the full picture name, whose first three digits also name its sheet. `keys` below
 * depends on that: `264_tab1` becomes `264_json.264_tab1`.
 */
const packTabs: Record<string, readonly [MotifName, Tone]> = {
  '274_btn1': ['helmet', scarlet],
  '274_btn2': ['swords', purple],
  '264_tab1': ['tally', gold],
  '264_tab2': ['cart', orange],
  '264_tab3': ['axe', scarlet],
  '264_tab4': ['chest', jade],
  '264_tab5': ['pearl', cyan],
  '264_tab6': ['iron', blue],
};

const funds: Tone[] = [cyan, orange, scarlet];

/** The wall of the treasury. */
function treasury(g: Pen, w: number, h: number, { dark, deep }: Tone) {
  chamber(g, w, h);
  // A half transparent veil tints the chamber, so one room serves several tones and its details
  // still show through.
  g.fillStyle = shade(g, 0, 0, 0, h, clear(dark, 0.42), clear(deep, 0.5));
  g.fillRect(0, 0, w, h);
}

/** Ingots and a chest in half light. They fill the corner that the goods leave free. */
function treasure(g: Pen, w: number, h: number) {
  halo(g, 532, 850, 230, gold.plain, 0);
  // A pyramid centred on x 534. The row of three lies at 476, 534 and 592, and each row is 42
  // below the one before.
  for (const [row, count] of [1, 2, 3].entries()) {
    for (let i = 0; i < count; i++)
      drawMotif(g, 'ingot', 534 + (i - (count - 1) / 2) * 58, 792 + row * 42, 84, gold);
  }
  drawMotif(g, 'chest', 494, 926, 104, scarlet);
  // The shade thickens from nothing at y 640 to its full strength at 760 and stays so below. The
  // glints come after it, or they would be dulled too.
  fill(g, box(0, 640, w, h), shade(g, 0, 640, 0, 760, clear(scarlet.deep, 0), clear(scarlet.deep, 0.28)));
  glint(g, 562, 776, 16);
  glint(g, 500, 838, 11);
}

export const vipShopRules: Rule[] = [
  {
    match: /^213bg(\d?)_jpg$/,
    size: [640, 1348],
    // The digit is optional. Without it `page` is an empty string, and that wall alone gets the
    // treasure; page 1 is blue, the others scarlet.
    draw(g, w, h, [, page]) {
      treasury(g, w, h, page === '1' ? blue : scarlet);
      if (!page) treasure(g, w, h);
    },
    keys: () => ['213bg_jpg', '213bg1_jpg', '213bg2_jpg'],
  },
  {
    match: /^213_json\.gold(\d)$/,
    size: [150, 120],
    draw: (g, w, h, [, amount]) => ingots(g, w, h, Number(amount)),
    keys: () => range(1, 8).map((n) => `213_json.gold${n}`),
  },
  {
    match: /^213_json\.pack(\d)$/,
    size: [120, 120],
    draw(g, w, h, [, kind]) {
      const [motif, tone] = packs[Number(kind) - 1] ?? ['gift', scarlet];
      halo(g, w / 2, h / 2, w / 2, tone.light, 10);
      drawMotif(g, motif, w / 2, h / 2, w * 0.8, tone);
    },
    keys: () => range(1, 7).map((n) => `213_json.pack${n}`),
  },
  {
    match: /^213_json\.213_1_(\d)$/,
    size: [76, 76],
    draw(g, w, h, [, place]) {
      // Halving with a shift turns the odd numbers into positions: 1, 3, 5 and 7 give 0, 1, 2 and
      // 3. A 0 gives -1 and a 9 gives 4, and both fall back to the gift.
      const [motif, tone] = tabs[(Number(place) - 1) >> 1] ?? ['gift', scarlet];
      drawMotif(g, motif, w / 2, h / 2, Math.min(w, h), tone);
    },
    keys: () => [1, 3, 5, 7].map((n) => `213_json.213_1_${n}`),
  },
  {
    match: /^2[67]4_json\.(274_btn\d|264_tab\d)$/,
    size: [76, 76],
    draw(g, w, h, [, name = '']) {
      const [motif, tone] = packTabs[name] ?? ['gift', scarlet];
      drawMotif(g, motif, w / 2, h / 2, Math.min(w, h), tone);
    },
    keys: () => Object.keys(packTabs).map((name) => `${name.slice(0, 3)}_json.${name}`),
  },
  {
    // The ground behind the hero who presents a pack.
    match: /^274_json\.ground$/,
    size: [600, 880],
    draw: (g, w, h) => niche(g, w, h, ['#6d2233', '#1d0a12'], '#ffb24a'),
  },
  {
    // The tag on goods whose first purchase counts double.
    match: /^213_json\.213_(\d)$/,
    size: [92, 34],
    draw(g, w, h) {
      // The right end is cut in by 10 at mid height, like the tail of a ribbon. The text is moved
      // 4 to the left to look centred on what remains.
      const tag = poly([
        [0, 2],
        [w, 2],
        [w - 10, h / 2],
        [w, h - 2],
        [0, h - 2],
      ]);
      lifted(g, 3, 2, () => fill(g, tag, shade(g, 0, 0, 0, h, red.light, red.plain, red.dark)));
      stroke(g, tag, gold.light, 1.4);
      write(g, '首充双倍', w / 2 - 4, h / 2, { size: 19, width: 3, line: red.deep });
    },
    keys: () => ['213_json.213_1'],
  },
  {
    match: /^213_json\.niche$/,
    size: [200, 280],
    draw: (g, w, h) => niche(g, w, h, ['#7a2a20', '#2a0d0b'], '#ffcf70'),
  },
  {
    match: /^213_json\.card(\d)$/,
    size: [304, 846],
    draw(g, w, h, [, card]) {
      const isFirst = card === '1';
      niche(
        g,
        w,
        h,
        isFirst ? ['#2d4a78', '#101a30'] : ['#8a3a1c', '#2c0e0a'],
        isFirst ? '#a9d4ff' : '#ffd27a',
      );
      at(g, w / 2, 120, 1, () => drawMotif(g, isFirst ? 'medal' : 'crown', 0, 0, 150, isFirst ? blue : gold));
    },
    keys: () => ['213_json.card1', '213_json.card2'],
  },
  {
    // The days of the first top-up.
    match: /^231_json\.231_(\d)$/,
    size: [130, 40],
    draw(g, w, h, [, day]) {
      ribbon(g, w, h);
      // Days count from 0, unlike the packs and funds: `231_0` reads 第一日. `keys` stops at 2, the
      // last position in the string.
      write(g, `第${'一二三'[Number(day)]}日`, w / 2, h / 2, { size: 22, width: 3 });
    },
    keys: () => range(0, 2).map((n) => `231_json.231_${n}`),
  },
  {
    // The rows of the growth funds.
    match: /^213_json\.213db2_(\d)$/,
    size: [612, 132],
    // Funds count from 1, so fund 1 takes cyan, fund 2 orange and fund 3 scarlet.
    draw: (g, w, h, [, fund]) => slip(g, w, h, funds[Number(fund) - 1]),
    keys: () => range(1, 3).map((n) => `213_json.213db2_${n}`),
  },
];
