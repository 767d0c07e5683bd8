import { gold, jade, purple, scarlet, shade, write } from '../draw/pen';
import { rows } from '../world';
import type { Rule } from './rule';

const STRENGTHENS = '1';

/** What a spell does to somebody, in two words over his head, by the name in its row. */
export const battleRules: Rule[] = [
  {
    match: /^buffFont_json\.([a-z]\w*)$/,
    size: [112, 50],
    fixed: true,
    keys: () => rows('buff_list').flatMap(({ start_pic }) => (start_pic ? `buffFont_json.${start_pic}` : [])),
    draw(g, w, h, [, word = '']) {
      const row = rows('buff_list').find(({ start_pic }) => start_pic === word);
      const good = row?.state_type === STRENGTHENS;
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
