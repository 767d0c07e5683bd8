/*
 * Holds the drawing rules for the pictures whose names begin with 260: a snowy night scene, a
 * tray, a firecracker and two round icons. A rule ties a name pattern and a size to a painter for
 * the canvas. The list calls signs() while the module loads, so byUse must be evaluated first.
 */
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, cloudPattern, glint } from '../draw/ornaments';
import { box, disc, fill, glowing, gold, oval, type Pen, random, scarlet, shade } from '../draw/pen';
import { landscape, lights, pavilion, speck } from '../draw/scenes';
import { firework } from './activity';
import { signs } from './byUse';
import type { Rule } from './rule';

/** A village on New Year's Eve: snow on the roofs, fireworks, and a square for the beast. */
function village(g: Pen, w: number, h: number) {
  const next = random('last night');
  landscape(g, w, h, 'last night', lights.night);
  for (const [x, y, r, colour] of [
    [90, 200, 56, scarlet.light],
    [540, 170, 64, gold.light],
    [330, 130, 40, '#9fe8ff'],
  ] as const)
    firework(g, x, y, r, colour);
  for (const [x, y, size] of [
    [70, 480, 74],
    [214, 452, 60],
    [440, 456, 64],
    [578, 482, 78],
  ] as const)
    pavilion(g, x, y, size, '#5a2a22', '#e9f0fa', 1);
  // The ground's edge starts at 0.44 h and its control point is at 0.4 h, so its middle lies at
  // 0.42 h, just where the gradient begins: 477 px of 1136. It comes after the pavilions and
  // covers whatever of them lies below that edge.
  const ground = shade(g, 0, h * 0.42, 0, h, '#c8d4ea', '#8d9fc4', '#3b4a72', '#1a2240');
  fill(g, `M0 ${h * 0.44} Q${w / 2} ${h * 0.4} ${w} ${h * 0.44} L${w} ${h} L0 ${h} Z`, ground);
  fill(
    g,
    oval(w / 2, 470, 250, 54),
    glowing(g, w / 2, 470, 250, 'rgba(255,210,130,.55)', 'rgba(255,190,110,0)'),
  );
  // Four values of next() go into each flake, in this order: x, y, size and opacity.
  for (let i = 0; i < 70; i++)
    speck(g, next() * w, next() * h * 0.9, 1 + next() * 2.4, `rgba(255,255,255,${0.35 + next() * 0.5})`);
}

/** The tray under a firecracker's button. */
function tray(g: Pen, w: number, h: number) {
  const shape = box(4, 4, w - 8, h - 8, 18);
  fill(g, shape, shade(g, 0, 0, 0, h, '#c83a2c', '#8c1a1a', '#4f0c10'));
  cloudPattern(g, shape, w, h, '#ffd27a', 0.14, 30);
  fill(
    g,
    disc(w / 2, h * 0.4, h * 0.34),
    glowing(g, w / 2, h * 0.4, h * 0.36, 'rgba(255,226,150,.75)', 'rgba(255,200,110,0)'),
  );
  bronzeEdge(g, shape, 0, h, 4);
  glint(g, w - 26, 24, 9);
}

export const beastRules: Rule[] = [
  { match: /^260_bg_jpg$/, size: [640, 1136], draw: village },
  { match: /^260_json\.throw$/, size: [184, 180], fixed: true, draw: tray },
  {
    match: /^260_json\.260_0$/,
    size: [76, 76],
    fixed: true,
    draw: (g, w, h) => drawMotif(g, 'firecracker', w / 2, h / 2, w * 0.9, scarlet),
  },
  signs('260', 74, { ranking: ['trophy', gold], reward: ['chest', scarlet] }),
];
