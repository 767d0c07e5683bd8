/*
 * Supplies a single picture, a golden hourglass that fills 94% of the width.
 */
import { drawMotif } from '../draw/motifs';
import { gold } from '../draw/pen';
import type { Rule } from './rule';

export const onlineTimeRules: Rule[] = [
  {
    match: /^229_json\.clock$/,
    size: [60, 60],
    fixed: true,
    draw: (g, w, h) => drawMotif(g, 'hourglass', w / 2, h / 2, w * 0.94, gold),
  },
];
