import { drawThing, things } from '../things';
import type { Rule } from './rule';

/** Items with a picture of their own, wherever a screen shows them. */
export const thingRules: Rule[] = [
  {
    match: /^(\w+)_png$/,
    fits: ([, pic = '']) => pic in things,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, pic = '']) => {
      drawThing(g, pic, w / 2, h / 2, Math.min(w, h) * 0.88);
    },
    keys: () => Object.keys(things).map((pic) => `${pic}_png`),
  },
];
