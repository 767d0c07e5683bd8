import { bronzeEdge, brushStroke, cloudPattern, corners, halo } from '../draw/ornaments';
import { lacquer } from '../draw/panels';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inside,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import type { Rule } from './rule';

/** The night behind heroes that step out of the light. */
function night(g: Pen, w: number, h: number) {
  const whole = box(0, 0, w, h);
  fill(g, whole, shade(g, 0, 0, 0, h, '#0b0710', '#261016', '#3a1512', '#1a0b0c', '#080507'));
  cloudPattern(g, whole, w, h, '#d98a4a', 0.1, 120);
  const [x, y] = [w / 2, h * 0.42];
  fill(
    g,
    whole,
    glowing(g, x, y, w * 0.85, clear('#ffcf7a', 0.5), clear('#c4521e', 0.24), clear('#3a0d0a', 0)),
  );
  // Lower down they stand on a floor that mirrors the light.
  fill(
    g,
    `M0 ${h * 0.63} L${w} ${h * 0.63} L${w} ${h} L0 ${h} Z`,
    shade(g, 0, h * 0.63, 0, h, 'rgba(0,0,0,0)', 'rgba(6,3,4,.78)', 'rgba(4,2,3,.92)'),
  );
}

/** The back of a hero's card: red lacquer, a ring of bronze and the sign of a general. */
function cardBack(g: Pen, w: number, h: number) {
  const shape = box(3, 3, w - 6, h - 6, 11);
  lacquer(g, shape, 0, h, [red.plain, red.deep]);
  cloudPattern(g, shape, w, h, gold.light, 0.22, 30);
  const r = w * 0.33;
  inside(g, shape, () => halo(g, w / 2, h / 2, w * 0.62, gold.plain, 14));
  fill(g, disc(w / 2, h / 2, r), glowing(g, w / 2, h / 2 - r * 0.4, r * 1.5, '#7a2a20', red.deep, '#240a08'));
  bronzeEdge(g, disc(w / 2, h / 2, r), h / 2 - r, h / 2 + r, 4);
  stroke(g, disc(w / 2, h / 2, r * 0.84), clear(bronze.light, 0.5), 1.2);
  write(g, '将', w / 2, h / 2, {
    size: r * 1.3,
    fill: shade(g, 0, h / 2 - r, 0, h / 2 + r, '#fffbe0', gold.plain, gold.dark),
    glow: clear(gold.plain, 0.7),
  });
  bronzeEdge(g, shape, 0, h, 4);
  corners(g, 11, 11, w - 22, h - 22, 17);
}

/** Written with a quick brush across a corner: the player never had this hero before. */
function isNew(g: Pen, w: number, h: number) {
  at(
    g,
    w / 2,
    h / 2,
    1,
    () => {
      brushStroke(g, -w / 2, -h * 0.32, w, h * 0.64, scarlet.dark, 'new', 1);
      brushStroke(g, -w * 0.42, -h * 0.22, w * 0.84, h * 0.44, scarlet.plain, 'new2', 0.9);
      write(g, '新', 0, 0, {
        size: h * 0.62,
        fill: '#fffbe8',
        line: scarlet.deep,
        glow: clear(gold.light, 0.6),
      });
    },
    -10,
  );
}

/** Recruiting: the cards and the reveal of heroes. */
export const recruitRules: Rule[] = [
  { match: /^218_reveal_jpg$/, size: [760, 1560], draw: night },
  { match: /^218_json\.218_back$/, size: [150, 210], draw: cardBack },
  { match: /^218_json\.218_new$/, size: [110, 80], fixed: true, draw: isNew },
];
