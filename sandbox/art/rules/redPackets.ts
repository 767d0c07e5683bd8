import { drawMotif } from '../draw/motifs';
import { bronzeEdge, cloudPattern, corners, glint, halo, lifted } from '../draw/ornaments';
import {
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inside,
  type Pen,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import type { Rule } from './rule';

/** The paper of a packet: red, with a fine pattern and a golden edge. */
function paper(g: Pen, x: number, y: number, w: number, h: number) {
  const r = w * 0.07;
  const shape = box(x, y, w, h, r);
  lifted(g, w * 0.06, w * 0.03, () => fill(g, shape, scarlet.dark));
  fill(g, shape, shade(g, x, y, x + w, y + h, '#ef4a3c', '#c9201f', '#8f1015'));
  inside(g, shape, () => {
    fill(
      g,
      disc(x + w / 2, y + h * 0.62, w * 0.62),
      glowing(g, x + w / 2, y + h * 0.6, w * 0.6, 'rgba(255,150,90,.35)', 'rgba(255,120,70,0)'),
    );
    for (const [dx, dy, size] of [
      [0.2, 0.82, 0.15],
      [0.78, 0.9, 0.18],
      [0.84, 0.66, 0.1],
    ] as const)
      drawMotif(g, 'flower', x + w * dx, y + h * dy, w * size * 1.6, gold);
  });
  stroke(
    g,
    box(x + w * 0.035, y + w * 0.035, w * 0.93, h - w * 0.07, r * 0.8),
    clear(bronze.light, 0.55),
    w * 0.012,
  );
  stroke(g, shape, shade(g, 0, y, 0, y + h, '#ffd98a', '#c98a34'), w * 0.018);
}

const coin = (g: Pen, x: number, y: number, r: number, word: string) => {
  lifted(g, r * 0.3, r * 0.12, () => fill(g, disc(x, y, r), gold.dark));
  fill(g, disc(x, y, r), glowing(g, x - r * 0.3, y - r * 0.4, r * 1.6, '#fff6c8', gold.plain, gold.dark));
  stroke(g, disc(x, y, r * 0.84), clear(gold.deep, 0.55), r * 0.06);
  write(g, word, x, y, { size: r * 1.1, fill: '#a3160f', line: '#ffeeb0', width: r * 0.08 });
};

/** A closed packet. A coin holds its flap. */
function closed(g: Pen, w: number, h: number) {
  const [x, y, pw, ph] = [w * 0.04, h * 0.03, w * 0.92, h * 0.93];
  paper(g, x, y, pw, ph);
  const flap = `M${x} ${y + ph * 0.04} Q${x} ${y} ${x + pw * 0.07} ${y} L${x + pw * 0.93} ${y} Q${x + pw} ${y} ${x + pw} ${y + ph * 0.04} L${x + pw} ${y + ph * 0.22} Q${x + pw / 2} ${y + ph * 0.56} ${x} ${y + ph * 0.22} Z`;
  lifted(g, pw * 0.06, pw * 0.035, () =>
    fill(g, flap, shade(g, 0, y, 0, y + ph * 0.4, '#f8604a', '#cf2722')),
  );
  stroke(g, flap, shade(g, 0, y, 0, y + ph * 0.4, '#ffe3a0', '#d99c45'), pw * 0.016);
  coin(g, x + pw / 2, y + ph * 0.39, pw * 0.17, '開');
}

/** An open packet. Its flap stands up, and money peeps out. */
function open(g: Pen, w: number, h: number) {
  const [x, y, pw, ph] = [w * 0.04, h * 0.2, w * 0.92, h * 0.76];
  const flap = `M${x} ${y + ph * 0.05} Q${x + pw / 2} ${y - h * 0.34} ${x + pw} ${y + ph * 0.05} Z`;
  fill(g, flap, shade(g, 0, y - h * 0.18, 0, y, '#a3151a', '#6d0c12'));
  stroke(g, flap, '#d99c45', pw * 0.016);
  halo(g, w / 2, y, pw * 0.34, '#ffe08a', 10);
  for (const [dx, dy, size] of [
    [-0.2, -0.01, 0.3],
    [0.2, -0.01, 0.3],
    [0, -0.035, 0.38],
  ] as const)
    drawMotif(g, 'ingot', w / 2 + pw * dx, y + h * dy, pw * size, gold);
  paper(g, x, y + ph * 0.06, pw, ph * 0.94);
  const mouth = `M${x} ${y + ph * 0.1} Q${x + pw / 2} ${y + ph * 0.26} ${x + pw} ${y + ph * 0.1}`;
  stroke(g, mouth, '#ffdf98', pw * 0.018);
}

const stampOf = (word: string, colour: string) => (g: Pen, w: number, h: number) => {
  g.translate(w / 2, h / 2);
  g.rotate(-0.16);
  const shape = box(-w * 0.44, -h * 0.32, w * 0.88, h * 0.64, 6);
  fill(g, shape, 'rgba(30,8,6,.72)');
  stroke(g, shape, colour, 2.4);
  write(g, word, 0, 0, { size: h * 0.42, fill: colour, width: 0, fit: w * 0.74 });
};

/** The background of the window: lacquer with clouds, and lanterns at the sides. */
function board(g: Pen, w: number, h: number) {
  const shape = box(6, 6, w - 12, h - 12, 26);
  fill(g, shape, shade(g, 0, 0, 0, h, '#b51f1c', '#8c1216', '#5a0a10'));
  inside(g, shape, () => {
    cloudPattern(g, shape, w, h, '#ffcf7a', 0.12);
    fill(
      g,
      disc(w / 2, h * 0.34, w * 0.6),
      glowing(g, w / 2, h * 0.32, w * 0.62, 'rgba(255,170,90,.4)', 'rgba(255,140,70,0)'),
    );
  });
  bronzeEdge(g, shape, 0, h, 6);
  stroke(g, box(18, 18, w - 36, h - 36, 18), clear(bronze.light, 0.5), 1.6);
  corners(g, 14, 14, w - 28, h - 28, 44);
  for (const x of [44, w - 44]) {
    stroke(g, `M${x} 6 L${x} 34`, bronze.dark, 2.4);
    drawMotif(g, 'lantern', x, 62, 62, scarlet);
  }
}

export const redPacketRules: Rule[] = [
  { match: /^262_json\.packet$/, size: [128, 168], fixed: true, draw: closed },
  { match: /^262_json\.packetOpen$/, size: [128, 168], fixed: true, draw: open },
  { match: /^262_json\.taken$/, size: [108, 58], fixed: true, draw: stampOf('已领取', '#ffdf8e') },
  { match: /^262_json\.missed$/, size: [108, 58], fixed: true, draw: stampOf('已错过', '#d8cfc4') },
  { match: /^262_json\.board$/, size: [612, 880], fixed: true, draw: board },
  {
    match: /^262_json\.title$/,
    size: [340, 96],
    fixed: true,
    draw(g, w, h) {
      halo(g, w / 2, h / 2, h * 0.9, '#ffd27a');
      write(g, '红包来了', w / 2, h / 2, { size: h * 0.74, line: '#5a0a0c', width: 9, fit: w * 0.92 });
      glint(g, w * 0.88, h * 0.26, 12);
    },
  },
  {
    match: /^262_json\.purse$/,
    size: [552, 96],
    fixed: true,
    draw(g, w, h) {
      const shape = box(2, 6, w - 4, h - 12, 18);
      fill(g, shape, shade(g, 0, 0, 0, h, '#5c0c11', '#36060b'));
      stroke(g, shape, shade(g, 0, 0, 0, h, '#ffd98a', '#a8702c'), 2.6);
      drawMotif(g, 'ingot', 46, h / 2, 66, gold);
    },
  },
];
