import { cloud } from '../draw/ornaments';
import { ribbon, windowPanel } from '../draw/panels';
import { apart, bronze, clear, fill, ink, inside, poly, red, shade, stroke } from '../draw/pen';
import type { Rule } from './rule';

export const guideRules: Rule[] = [
  {
    // The box of a dialogue, with a plate for the speaker's name over its right corner. The speaker stands behind
    // both.
    match: /^guide_json\.box$/,
    size: [550, 196],
    fixed: true,
    draw(g, w, h) {
      apart(g, () => {
        g.translate(0, 50);
        windowPanel(g, w, h - 50);
      });
      apart(g, () => {
        g.translate(320, 14);
        ribbon(g, 200, 50);
      });
    },
  },
  {
    // The band of silk under the speaker's name, which comes in from the right edge of the screen.
    match: /^guide_json\.speaker$/,
    size: [256, 58],
    fixed: true,
    draw(g, w, h) {
      const band = poly([
        [w + 4, 4],
        [8, 4],
        [26, h / 2],
        [8, h - 4],
        [w + 4, h - 4],
      ]);
      g.lineJoin = 'round';
      stroke(g, band, ink.black, 6);
      fill(g, band, shade(g, 0, 0, 0, h, red.plain, '#98291f', red.deep));
      inside(g, band, () => {
        g.globalAlpha = 0.22;
        for (let x = 60; x < w; x += 62) cloud(g, x, h * 0.54, 46, bronze.light, (x / 62) % 2 < 1 ? 1 : -1);
      });
      apart(g, () => {
        stroke(g, band, shade(g, 0, 0, 0, h, bronze.light, bronze.plain, bronze.dark), 2.6);
        for (const y of [10, h - 10]) stroke(g, `M24 ${y} L${w} ${y}`, clear(bronze.light, 0.5), 1.2);
      });
    },
  },
];
