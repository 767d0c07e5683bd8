/*
 * Paints the title of the game as four large characters over a stroke of black ink, with a small
 * seal near the upper right corner.
 */
import { brushStroke, seal } from '../draw/ornaments';
import { bronze, ink, shade, write } from '../draw/pen';
import type { Rule } from './rule';

export const loginRules: Rule[] = [
  {
    match: /^login_json\.logo$/,
    size: [460, 190],
    fixed: true,
    draw(g, w, h) {
      brushStroke(g, w * 0.02, h * 0.3, w * 0.94, h * 0.52, ink.black, 'logo', 0.55);
      // One gradient spans the picture and not each character, so one that is set higher takes on
      // more of the pale tones.
      const fill = shade(g, 0, h * 0.1, 0, h * 0.9, '#fffdf2', '#ffe9a8', bronze.plain, '#9c5c1e');
      const size = h * 0.62;
      // The four characters of the title, set at different heights and sizes as a brush would.
      for (const [letter, x, y, scale] of [
        ['沙', 0.14, 0.44, 0.86],
        ['盘', 0.36, 0.56, 1],
        ['点', 0.61, 0.46, 1.06],
        ['将', 0.86, 0.58, 0.9],
      ] as const)
        write(g, letter, w * x, h * y, { size: size * scale, fill, line: '#3a0d0a', width: size * 0.1 });
      seal(g, w * 0.955, h * 0.16, h * 0.2, '三国');
    },
    keys: () => ['login_json.logo'],
  },
];
