/*
 * Paints the scenery for a display of eggs: a niche with two shelves, a cushion and a broken egg.
 * The rules at the end tie each painter to one exact key and a size, and the niche and cushion
 * place their parts by the width and height they receive.
 */
import { brokenEgg } from '../clips/eggs';
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, cloudPattern, halo } from '../draw/ornaments';
import {
  box,
  clear,
  fill,
  gold,
  ink,
  inside,
  notched,
  oval,
  type Pen,
  scarlet,
  shade,
  stroke,
} from '../draw/pen';
import type { Rule } from './rule';

const ROWS = 2;
const EGGS = 5;

/** A niche of red lacquer with two boards, and a light over the place of each egg. */
function niche(g: Pen, w: number, h: number) {
  const shape = notched(3, 3, w - 6, h - 6, 14);
  fill(g, shape, shade(g, 0, 0, 0, h, '#6e1a1c', '#4a1014', '#2a080c'));
  cloudPattern(g, shape, w, h, gold.light, 0.1, 50);
  inside(g, shape, () => {
    for (let row = 0; row < ROWS; row++) {
      // The shelf line lies 20 above the bottom of its row: at height 336 the two rows give 148
      // and 316.
      const foot = ((row + 1) * h) / ROWS - 20;
      // At width 612 the lights stand at 74, 190, 306, 422 and 538, a step of 116.
      for (let i = 0; i < EGGS; i++)
        halo(g, 16 + ((i + 0.5) * (w - 32)) / EGGS, foot - 74, 84, clear('#ffca6a', 0.7));
      g.fillStyle = shade(g, 0, foot - 6, 0, foot + 8, '#d99a4e', '#9a5a26');
      g.fillRect(0, foot - 6, w, 14);
      g.fillStyle = shade(g, 0, foot + 8, 0, foot + 20, '#6a3414', '#32140a');
      g.fillRect(0, foot + 8, w, 14);
      g.fillStyle = clear(gold.light, 0.8);
      g.fillRect(0, foot - 7, w, 2);
    }
    for (const side of [0, 1]) drawMotif(g, 'lantern', side ? w - 20 : 20, 26, 34, scarlet);
  });
  bronzeEdge(g, shape, 0, h, 3);
}

/** The silk cushion under an egg. */
function cushion(g: Pen, w: number, h: number) {
  fill(g, oval(w / 2, h - 5, w * 0.46, 5), 'rgba(10,2,2,.6)');
  const shape = box(5, 5, w - 10, h - 12, 12);
  stroke(g, shape, ink.black, 5);
  fill(g, shape, shade(g, 0, 4, 0, h - 6, '#f2604a', scarlet.plain, scarlet.dark));
  fill(g, oval(w / 2, 10, w * 0.34, 6), 'rgba(60,6,10,.55)');
  stroke(g, `M12 ${h * 0.56} Q${w / 2} ${h * 0.82} ${w - 12} ${h * 0.56}`, gold.plain, 2.4);
  for (const x of [6, w - 6]) drawMotif(g, 'coin', x, h * 0.5, 13, gold);
}

export const eggRules: Rule[] = [
  { match: /^247_json\.eggs$/, size: [612, 336], fixed: true, draw: niche },
  { match: /^247_json\.cushion$/, size: [104, 38], fixed: true, draw: cushion },
  {
    match: /^247_json\.247_9_2$/,
    size: [96, 118],
    fixed: true,
    draw(g, w, h) {
      // `brokenEgg` takes no position, so the origin moves to the middle of the picture first.
      g.translate(w / 2, h / 2);
      brokenEgg(g);
    },
  },
];
