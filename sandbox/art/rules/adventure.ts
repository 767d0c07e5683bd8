/*
 * Paints the page and the pieces of the adventure board: a forest backdrop, the tiles with their
 * cover and fog, and the things that stand on a tile. Each rule pairs a key pattern with a size
 * and a `draw` function, and `signs` builds the rule for the round of icons. Ground, cover and fog
 * share one size and one outline, so they match when laid over each other.
 */
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, cloudPattern, glint, halo } from '../draw/ornaments';
import {
  blue,
  box,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  green,
  ink,
  inside,
  jade,
  oval,
  type Pen,
  random,
  scarlet,
  shade,
  stroke,
  texture,
} from '../draw/pen';
import { hills, lights, mistBand, pine, rock, sky } from '../draw/scenes';
import { signs } from './byUse';
import type { Rule } from './rule';

/** The clearing among old pines in which the adventure board lies. */
function woods(g: Pen, w: number, h: number) {
  // The sky, hills, mist and both loops draw from this one generator in turn, so an added or
  // removed call changes the numbers that later steps get.
  const next = random('woods');
  const light = lights.dawn;
  fill(g, box(0, 0, w, h), '#4d6b42');
  sky(g, w, h * 0.3, light, next);
  hills(g, w, h * 0.16, 90, light.far, light.mist, next);
  mistBand(g, w, h * 0.2, 80, light.mist, next);
  // Covers the lower part of the sky and hills, so it has to follow them. The box reaches past the
  // foot of the page, which cuts it off.
  fill(g, box(0, h * 0.22, w, h), shade(g, 0, h * 0.2, 0, h, '#6d8d52', '#4a6b40', '#253c2a'));
  for (let i = 0; i < 130; i++) {
    const [x, y, r] = [next() * w, h * 0.24 + next() * h * 0.76, 8 + next() * 34];
    fill(g, oval(x, y, r, r * 0.4), clear(i % 2 ? '#86a862' : '#35543a', 0.3));
  }
  // Runs from the far trees to the near ones, so that nearer pines overlap those behind. The size
  // grows from 90 at `h * 0.24` to 154 at `h * 0.92`.
  for (let i = 0; i < 9; i++) {
    const y = h * 0.24 + i * h * 0.085;
    pine(g, (i % 2 ? 12 : -6) + next() * 10, y, 90 + i * 8, '#3d2b20', i % 3 ? '#2d5a3a' : '#3a6b42');
    pine(g, w - (i % 2 ? 6 : 14) - next() * 10, y + 30, 90 + i * 8, '#3d2b20', '#2d5a3a', -1);
  }
  fill(g, box(0, 0, w, h), shade(g, 0, h * 0.7, 0, h, 'rgba(12,22,14,0)', 'rgba(12,22,14,.7)'));
}

/**
 * Paints the shadow and the body shared by ground and cover, then returns the outline so that the
 * caller's edge follows it exactly. The shadow shows two points below the body.
 */
const tile = (g: Pen, w: number, h: number, colours: string[]) => {
  const shape = box(2, 2, w - 4, h - 4, 10);
  fill(g, box(1, 3, w - 2, h - 3, 11), clear(ink.black, 0.6));
  fill(g, shape, shade(g, 0, 0, 0, h, ...colours));
  texture(g, shape, 'fibre', 0.5);
  return shape;
};

export const adventureRules: Rule[] = [
  { match: /^244_bg_jpg$/, size: [640, 1136], draw: woods },
  signs('244', 80, {
    bag: ['paw', gold],
    ranking: ['trophy', gold],
    rules: ['scroll', gold],
    rewards: ['gift', scarlet],
  }),
  {
    match: /^244_json\.ground$/,
    size: [114, 106],
    fixed: true,
    draw(g, w, h) {
      const shape = tile(g, w, h, ['#cdb684', '#a98c5c']);
      stroke(g, shape, clear('#fff0c4', 0.5), 1.6);
    },
  },
  {
    match: /^244_json\.cover$/,
    size: [114, 106],
    fixed: true,
    draw(g, w, h) {
      const shape = tile(g, w, h, ['#5f8f6a', '#2f5a44', '#1d3b30']);
      inside(g, shape, () => cloudPattern(g, shape, w, h, '#c8e6b4', 0.26, 40));
      bronzeEdge(g, shape, 0, h, 3);
    },
  },
  {
    match: /^244_json\.fog$/,
    size: [114, 106],
    fixed: true,
    draw(g, w, h) {
      // Repeats the outline from `tile`; change both together, or the fog no longer fits the tile.
      const shape = box(2, 2, w - 4, h - 4, 10);
      fill(g, shape, glowing(g, w / 2, h / 2, w * 0.66, 'rgba(40,70,60,.1)', 'rgba(24,48,42,.62)'));
    },
  },
  {
    match: /^244_json\.rock$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h) {
      rock(g, w * 0.44, h * 0.82, 38, lights.dawn);
      rock(g, w * 0.66, h * 0.9, 26, lights.dawn);
    },
  },
  {
    match: /^244_json\.spring$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h) {
      // The three ovals shrink from dark rim to stone to water, so each must be painted after the
      // larger one.
      fill(g, oval(w / 2, h * 0.62, 38, 22), ink.black);
      fill(g, oval(w / 2, h * 0.61, 36, 20), shade(g, 0, h * 0.4, 0, h * 0.84, '#c9d4c4', '#77887c'));
      fill(
        g,
        oval(w / 2, h * 0.61, 28, 14),
        shade(g, 0, h * 0.46, 0, h * 0.76, cyan.light, cyan.plain, cyan.dark),
      );
      drawMotif(g, 'wave', w / 2, h * 0.4, 40, cyan);
      glint(g, w * 0.66, h * 0.54, 10);
    },
  },
  {
    match: /^244_json\.probe$/,
    size: [90, 90],
    fixed: true,
    draw(g, w, h) {
      halo(g, w / 2, h / 2, w * 0.46, '#96e6ff', 12);
      drawMotif(g, 'sphere', w / 2, h / 2, w * 0.66, blue);
    },
  },
  {
    match: /^244_json\.energy$/,
    size: [38, 38],
    fixed: true,
    draw(g, w, h) {
      fill(g, disc(w / 2, h / 2, w * 0.48), ink.black);
      fill(g, disc(w / 2, h / 2, w * 0.44), shade(g, 0, 0, 0, h, jade.plain, jade.deep));
      drawMotif(g, 'bolt', w / 2, h / 2, w * 0.74, green);
    },
  },
];
