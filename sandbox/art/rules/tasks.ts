import { drawMotif } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import { divider, label } from '../draw/panels';
import { at, gold, scarlet } from '../draw/pen';
import type { Rule } from './rule';

/** The boxes of the tasks, and the pass that opens more of them. */
export const taskRules: Rule[] = [
  {
    match: /^206_json\.pass$/,
    size: [180, 180],
    fixed: true,
    draw(g, w, h) {
      halo(g, w / 2, h / 2, Math.min(w, h) / 2, '#ffdf86', 12);
      drawMotif(g, 'token', w / 2, h / 2, Math.min(w, h) * 0.86, scarlet);
    },
    keys: () => ['206_json.pass'],
  },
  {
    match: /^206_json\.mark$/,
    size: [62, 62],
    fixed: true,
    draw(g, w, h) {
      drawMotif(g, 'medal', w / 2, h / 2, Math.min(w, h), gold);
      label(g, w, h);
    },
    keys: () => ['206_json.mark'],
  },
  {
    match: /^206_json\.between$/,
    size: [4, 98],
    draw: (g, w, h) =>
      at(g, w / 2, h / 2, 1, () => {
        g.rotate(Math.PI / 2);
        g.translate(-h / 2, -w / 2);
        divider(g, h, w);
      }),
    keys: () => ['206_json.between'],
  },
];
