/*
 * Both rules pass the whole matched key, not just its number, to the scene painters, and list keys
 * for numbers 1 to 3.
 */
import { landscape, mapGround } from '../draw/scenes';
import type { Rule } from './rule';

export const dungeonRules: Rule[] = [
  {
    // The map of a chapter.
    match: /^210_1_(\d+)_png$/,
    size: [640, 1136],
    draw: (g, w, h, [name]) => mapGround(g, w, h, name),
    keys: () => [1, 2, 3].map((n) => `210_1_${n}_png`),
  },
  {
    match: /^210_json\.210_(\d)$/,
    size: [300, 620],
    draw: (g, w, h, [name]) => landscape(g, w, h, name),
    keys: () => [1, 2, 3].map((n) => `210_json.210_${n}`),
  },
];
