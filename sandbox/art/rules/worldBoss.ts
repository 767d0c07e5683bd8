import { clear, fill, glowing, oval, random, shade, stroke } from '../draw/pen';
import { embers, type Light, landscape } from '../draw/scenes';
import type { Rule } from './rule';

/** The sky over an old god, with smoke, embers and lightning. */
const storm: Light = {
  sky: ['#160c1c', '#4a1a2a', '#d9602e'],
  far: '#7a3834',
  near: '#190b12',
  mist: '#e07a44',
  sun: '#ffd890',
  ground: ['#5b3129', '#1a0d10'],
  leaf: '#1c0f14',
};

/** A bolt of lightning from the clouds to the hills. */
function bolt(next: () => number, x: number, y: number, length: number): string {
  let path = `M${x} ${y}`;
  for (let at = 0, px = x; at < length; at += 26) {
    px += (next() - 0.5) * 44;
    path += ` L${px} ${y + at + 26}`;
  }
  return path;
}

export const worldBossRules: Rule[] = [
  {
    match: /^207_storm_jpg$/,
    size: [640, 1136],
    draw(g, w, h) {
      landscape(g, w, h, 'storm', storm);
      const next = random('storm');
      for (const [x, length] of [
        [90, 300],
        [520, 380],
        [400, 210],
      ] as const) {
        const d = bolt(next, x, 60, length);
        // The bolt fades in from the dark, because tall phones show where it begins.
        for (const [colour, alpha, width] of [
          ['#ffbe96', 0.18, 16],
          ['#ffdcbe', 0.45, 6],
          ['#fff6e6', 1, 2],
        ] as const)
          stroke(g, d, shade(g, 0, 60, 0, 160, clear(colour, 0), clear(colour, alpha)), width);
      }
      fill(
        g,
        oval(w / 2, 700, 330, 120),
        glowing(g, w / 2, 700, 330, clear('#ff9a4a', 0.5), clear('#ff6a2a', 0)),
      );
      embers(g, w, 250, 950, 90, next);
    },
  },
];
