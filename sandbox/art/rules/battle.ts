/*
 * Draws the marks and words shown around a battle: line-up stamps, verdicts, winning streaks,
 * advice after a defeat, the boss mark and the names of buffs. Most rules look up a small table by
 * the captured part of the key, while the buff rule reads its words and their meaning from the
 * `buff_list` rows.
 */
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, halo } from '../draw/ornaments';
import { disc, fill, gold, grey, jade, poly, purple, scarlet, shade, stroke, write } from '../draw/pen';
import { rows } from '../world';
import type { Rule } from './rule';

/**
 * The value of `state_type` in `buff_list` that marks a buff as helpful. It is text because it is
 * compared with `===`.
 */
const STRENGTHENS = '1';

/** The icons beside the advice after a defeat. */
const ADVICE = { Hero: 'hero', Armour: 'armour', Tavern: 'wine' } as const;

/** Stamps on the heroes of the line-up's list. */
const LINE_UP = { '204_7': '上阵', '204_11': '已出战' } as const;

const verdict = { 23: ['胜', scarlet], 28: ['负', grey] } as const;

export const battleRules: Rule[] = [
  {
    match: /^204_json\.(204_7|204_11)$/,
    size: [100, 40],
    fixed: true,
    draw(g, w, h, [, key]) {
      const word = LINE_UP[key as keyof typeof LINE_UP];
      write(g, word, w / 2, h / 2, { size: h * 0.8, fit: w - 4 });
    },
    keys: () => Object.keys(LINE_UP).map((key) => `204_json.${key}`),
  },
  {
    match: /^248_json\.248_(23|28)$/,
    size: [52, 52],
    draw(g, w, h, [, key]) {
      // The captured key is text while the table has numeric keys, hence the comparison. The
      // pattern lets through only 23 and 28.
      const [word, tone] = verdict[key === '23' ? 23 : 28];
      fill(g, disc(w / 2, h / 2, w / 2 - 3), tone.dark);
      stroke(g, disc(w / 2, h / 2, w / 2 - 3), tone.light, 3);
      write(g, word, w / 2, h / 2, { size: h * 0.56 });
    },
    keys: () => Object.keys(verdict).map((key) => `248_json.248_${key}`),
  },
  {
    match: /^103_json\.103_(\d)$/,
    size: [200, 70],
    fixed: true,
    draw(g, w, h, [, kills]) {
      // Zero has a wording of its own; 3 gives "3连胜".
      const text = kills === '0' ? '初战' : `${kills}连胜`;
      write(g, text, w / 2, h / 2, {
        size: 50,
        fill: shade(g, 0, 10, 0, h - 10, '#ffffff', gold.light, gold.plain),
      });
    },
    // Lists 0 to 8, although the pattern would also accept 9.
    keys: () => Array.from({ length: 9 }, (_, kills) => `103_json.103_${kills}`),
  },
  {
    match: /^102_json\.advice(Hero|Armour|Tavern)$/,
    size: [90, 90],
    draw(g, w, h, [, about]) {
      halo(g, w / 2, h / 2, w / 2, gold.light, 12);
      drawMotif(g, ADVICE[about as keyof typeof ADVICE], w / 2, h / 2, w * 0.86, scarlet);
    },
    keys: () => Object.keys(ADVICE).map((about) => `102_json.advice${about}`),
  },
  {
    // The mark over the head of a stage's boss.
    match: /^3_json\.bossMark$/,
    size: [40, 40],
    draw(g, w, h) {
      // Scales points from a 40 by 40 grid to the real size, so the outline keeps its shape at
      // other sizes.
      const point = (x: number, y: number): [number, number] => [(x * w) / 40, (y * h) / 40];
      const horns = poly([
        point(3, 3),
        point(13, 9),
        point(27, 9),
        point(37, 3),
        point(33, 24),
        point(20, 38),
        point(7, 24),
      ]);
      fill(g, horns, shade(g, 0, 4, 0, h, scarlet.light, scarlet.plain, scarlet.dark));
      bronzeEdge(g, horns, 3, h - 2, 3);
      write(g, '首', w / 2, h * 0.47, { size: h * 0.46, line: scarlet.deep, width: 3 });
    },
    keys: () => ['3_json.bossMark'],
  },
  {
    // The effect of a buff in two words. They appear over the fighter's head.
    match: /^buffFont_json\.([a-z]\w*)$/,
    size: [112, 50],
    fixed: true,
    // Rows without a `start_pic` have no picture and are skipped.
    keys: () => rows('buff_list').flatMap(({ start_pic }) => (start_pic ? `buffFont_json.${start_pic}` : [])),
    draw(g, w, h, [, word = '']) {
      // When several rows share a `start_pic`, the first one decides both word and colour.
      const row = rows('buff_list').find(({ start_pic }) => start_pic === word);
      const good = row?.state_type === STRENGTHENS;
      // Helpful buffs are gold if their name contains "提升" and jade otherwise; the rest are
      // scarlet for burning or blood and purple otherwise. A word without a row ends up purple and
      // is written as it stands.
      const tone = good
        ? /提升/.test(row?.name ?? '')
          ? gold
          : jade
        : /烧|血/.test(row?.name ?? '')
          ? scarlet
          : purple;
      write(g, row?.name ?? word, w / 2, h / 2, {
        size: 34,
        fit: w - 10,
        line: tone.deep,
        width: 6,
        fill: shade(g, 0, 6, 0, h - 6, '#ffffff', tone.light, tone.plain),
      });
    },
  },
];
