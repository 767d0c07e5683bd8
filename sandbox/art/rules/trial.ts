/*
 * Paints the scenery of the trial: a wide volcano landscape with an altar, a narrow niche, and
 * small badges. A rule's pattern picks the painter, and its captured groups reach `draw` as the
 * fourth argument. `arena` works from back to front, so each helper may paint over what came
 * before, and its order of calls is part of the picture. Most helpers share one seeded random
 * stream, so an extra call of `next` shifts everything drawn after it.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, halo } from '../draw/ornaments';
import { windowPanel } from '../draw/panels';
import {
  apart,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inside,
  orange,
  oval,
  type Pen,
  path,
  random,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
} from '../draw/pen';
import { embers, hills, mistBand } from '../draw/scenes';
import { badge } from './byUse';
import type { Rule } from './rule';

/**
 * Ordered from the hottest core to the dull rim. Strokes go the other way, index 2 widest and
 * first, index 0 thinnest and last.
 */
const LAVA = ['#ffe89a', '#ff9a2e', '#d8371a'] as const;
/**
 * The height at which the cracked ground starts. Sky, hills, volcano and lake are placed relative
 * to it, so they move together; the altar and the fires have fixed heights.
 */
const HORIZON = 430;
/** Where the guild's boss stands. */
const ALTAR = { x: 330, y: 596, rx: 208, ry: 50 };

/** An erupting volcano. Its glow lights the smoke above. */
function volcano(g: Pen, x: number, top: number, base: number, reach: number) {
  // The glow comes before the cone, which then hides its lower part and leaves light only around
  // the crater.
  fill(
    g,
    oval(x, top - 70, 230, 170),
    glowing(g, x, top - 40, 230, clear('#ffb04a', 0.75), clear('#e8481e', 0.3), clear('#e8481e', 0)),
  );
  // The crater is 60 wide. With x 470 and reach 260 the foot runs from 210 to 730, so the right
  // flank leaves a picture 640 wide.
  const sides = `M${x - reach} ${base} Q${x - reach * 0.34} ${top + 60} ${x - 30} ${top} L${x + 30} ${top} Q${x + reach * 0.34} ${top + 60} ${x + reach} ${base} Z`;
  fill(g, sides, shade(g, 0, top, 0, base, '#5a2420', '#2e1418'));
  inside(g, sides, () => {
    for (const [d, width] of [
      [
        `M${x - 6} ${top} Q${x + 14} ${top + 60} ${x - 16} ${top + 120} Q${x - 40} ${top + 180} ${x - 30} ${base}`,
        12,
      ],
      [
        `M${x + 12} ${top} Q${x + 30} ${top + 50} ${x + 44} ${top + 110} Q${x + 60} ${top + 170} ${x + 90} ${base}`,
        8,
      ],
      [`M${x - 18} ${top} Q${x - 46} ${top + 70} ${x - 70} ${top + 130}`, 6],
    ] as const) {
      // Three strokes on one path make a soft rim, a body and a bright core: a stream of width 12
      // gets 28.8, 12 and 4.8.
      stroke(g, d, clear(LAVA[2], 0.5), width * 2.4);
      stroke(g, d, LAVA[1], width);
      stroke(g, d, LAVA[0], width * 0.4);
    }
  });
}

/** Black rock with fire glowing in its cracks. */
function crackedGround(g: Pen, w: number, h: number, next: () => number) {
  fill(g, box(0, HORIZON, w, h - HORIZON), shade(g, 0, HORIZON, 0, h, '#5c2a22', '#33191a', '#1a0f12'));
  for (let i = 0; i < 30; i++) {
    // Each crack gets its own thirtieth of the depth, so they spread evenly and come out from far
    // to near. For i = 15 and a random 0.5, depth is 0.517, which puts the start near y 821 in a
    // picture 1136 high.
    const depth = (i + next()) / 30;
    const way = next() < 0.5 ? -1 : 1;
    let [x, y] = [next() * w, HORIZON + 26 + depth * (h - HORIZON)];
    const start = `M${x} ${y}`;
    // The points are fixed once, because the passes below must retrace the same crack. The
    // callback moves x and y as it goes, so `start` has to be taken before it.
    const steps = Array.from({ length: 6 }, () => {
      x += way * (8 + next() * (16 + depth * 46));
      // Subtracting 0.42 instead of 0.5 lets a crack wander up and down but drift downwards on
      // average.
      y += (next() - 0.42) * (5 + depth * 26);
      return ` L${x} ${y}`;
    });
    const width = 1 + depth * 3;
    // The fire is dimmer further down, where the text lies.
    const heat = 1 - depth * 0.8;
    // Shorter pieces are laid over the full crack with thicker strokes, so it tapers away from its
    // start. At width 4 the body strokes are 2.4, 4 and 5.6.
    for (const [count, share] of [
      [6, 0.6],
      [4, 1],
      [2, 1.4],
    ] as const) {
      const d = start + steps.slice(0, count).join('');
      stroke(g, d, clear(LAVA[2], 0.22 * heat), width * share * 4);
      stroke(g, d, clear(LAVA[1], 0.8 * heat), width * share);
      stroke(g, d, clear(LAVA[0], 0.7 * heat), width * share * 0.4);
    }
  }
}

/** The lava spreads into a lake at the foot of the mountain, and lights the rocks in front. */
function lake(g: Pen, next: () => number) {
  const y = HORIZON;
  const shore = `M292 ${y + 7} Q360 ${y - 7} 440 ${y - 4} Q540 ${y} 644 ${y - 5} L644 ${y + 24} Q580 ${y + 36} 520 ${y + 22} Q420 ${y + 28} 292 ${y + 7} Z`;
  fill(
    g,
    oval(490, y + 8, 240, 54),
    glowing(g, 490, y + 8, 240, clear('#ff9a3a', 0.55), clear('#ff5a1a', 0)),
  );
  // Stroked before the fill, which covers the inner half and leaves a rim of about 3.5 outside the
  // shore.
  stroke(g, shore, clear(LAVA[2], 0.8), 7);
  fill(g, shore, shade(g, 0, y - 8, 0, y + 30, LAVA[0], LAVA[1], LAVA[2]));
  for (let i = 0; i < 16; i++) {
    const [x, r] = [306 + i * 22 + next() * 10, 6 + next() * 12];
    // The last three rocks sit 8 lower, because the near shore bulges down on the right.
    const foot = y + 16 + Math.sin(i * 0.9) * 5 + (i > 12 ? 8 : 0);
    fill(
      g,
      `M${x - r} ${foot + 8} L${x - r * 0.4} ${foot - r * 0.5} L${x + r * 0.5} ${foot - r * 0.2} L${x + r} ${foot + 8} Z`,
      '#2a1418',
    );
  }
}

/**
 * Builds the altar from the ground up: glow, side wall, top, then the glowing rings and marks on
 * it. The top must follow the side, whose upper edge it covers.
 */
function altar(g: Pen) {
  const { x, y, rx, ry } = ALTAR;
  apart(g, () => {
    g.translate(x, y + 24);
    // Squashing the canvas flattens the round glow together with its colour stops. Its radius of
    // about 291 becomes roughly 105 in height.
    g.scale(1, 0.36);
    const r = rx * 1.4;
    fill(
      g,
      disc(0, 0, r),
      glowing(g, 0, 0, r, clear('#ff8a2a', 0.75), clear('#ff5a1a', 0.4), clear('#ff5a1a', 0)),
    );
  });
  // A curve with both control points at one height gets three quarters of the way to them. 1.33
  // makes up for that: with ry 50 the wall dips 49.9 below its corners, like the front of the top
  // oval.
  const low = y + 26 + ry * 1.33;
  const side = `M${x - rx} ${y} L${x - rx} ${y + 26} C${x - rx} ${low} ${x + rx} ${low} ${x + rx} ${y + 26} L${x + rx} ${y} Z`;
  fill(g, side, shade(g, x - rx, 0, x + rx, 0, '#2a1a1a', '#7a5a4c', '#2a1a1a'));
  stroke(g, side, ink.black, 4);
  const top = oval(x, y, rx, ry);
  fill(g, top, shade(g, 0, y - ry, 0, y + ry, '#6a4a40', '#a08070'));
  bronzeEdge(g, top, y - ry, y + ry, 5);
  for (const share of [0.78, 0.5]) {
    stroke(g, oval(x, y, rx * share, ry * share), clear(LAVA[2], 0.5), 9);
    stroke(g, oval(x, y, rx * share, ry * share), LAVA[1], 3);
  }
  for (let i = 0; i < 12; i++) {
    const a = (i / 12) * Math.PI * 2;
    // Scaling cosine by rx and sine by ry keeps the ends on ovals like the rings. From 0.54 to
    // 0.74 the marks fit between the rings at 0.5 and 0.78.
    const at = (share: number) => `${x + Math.cos(a) * rx * share} ${y + Math.sin(a) * ry * share}`;
    stroke(g, `M${at(0.54)} L${at(0.74)}`, LAVA[0], 2.4);
  }
}

/** The place of the trial: a stone altar in front of the volcano. */
function arena(g: Pen, w: number, h: number) {
  const next = random('trial');
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, HORIZON + 40, '#1d0f1c', '#5c1d24', '#d8592c'));
  for (let i = 0; i < 16; i++) {
    const [x, y, r] = [next() * w, 60 + next() * 210, 60 + next() * 90];
    fill(
      g,
      oval(x, y, r * 1.7, r * 0.5),
      glowing(g, x, y, r * 1.7, clear('#2a1218', 0.5), clear('#2a1218', 0)),
    );
  }
  hills(g, w, HORIZON - 10, 90, '#6a2a28', '#c8552e', next);
  volcano(g, 470, 176, HORIZON + 30, 260);
  hills(g, w, HORIZON + 34, 60, '#3a181c', '#8a3a26', next);
  mistBand(g, w, HORIZON + 16, 60, '#ff9a52', next);
  crackedGround(g, w, h, next);
  // The lake has its own random stream, so changing its rocks leaves the embers as they are. It
  // must come after the ground, which fills the full width from the horizon down.
  lake(g, random('lake'));
  altar(g);
  for (const [x, y, size] of [
    [52, 610, 104],
    [606, 610, 104],
  ] as const) {
    halo(g, x, y - 70, 120, '#ffa040', 0);
    drawMotif(g, 'fire', x, y - 66, size * 0.8, orange);
    drawMotif(g, 'cauldron', x, y, size, scarlet);
  }
  embers(g, w, 120, 1020, 120, next);
  texture(g, box(0, 0, w, h), 'fibre', 0.4);
}

/** A niche in the mountain, behind the fire of a difficulty. */
function niche(g: Pen, w: number, h: number) {
  windowPanel(g, w, h);
  const [top, left] = [22, 20];
  const r = w / 2 - left;
  // The control points lie above the crown, since the curve stops short of them. At width 196, r
  // is 78, the sides end at y 100 and the crown reaches about y 24.
  const arch = `M${left} ${h - 22} L${left} ${top + r} C${left} ${top - r * 0.3} ${w - left} ${top - r * 0.3} ${w - left} ${top + r} L${w - left} ${h - 22} Z`;
  inside(g, arch, () => {
    fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, '#1a0d12', '#4a1c1c', '#8a3420'));
    const next = random('niche');
    hills(g, w, h * 0.62, 60, '#3a181c', '#c8552e', next);
    fill(g, box(0, h * 0.68, w, h), shade(g, 0, h * 0.68, 0, h, '#5c2a22', '#1a0f12'));
    fill(
      g,
      oval(w / 2, h * 0.7, r, r),
      glowing(g, w / 2, h * 0.7, r, clear('#ffb04a', 0.6), clear('#ff7a2a', 0)),
    );
  });
  // The edge is drawn outside the clip, which would otherwise cut off its outer half.
  stroke(g, arch, ink.black, 8);
  bronzeEdge(g, (pen) => path(pen, arch), 0, h, 5);
}

const SIGNS: Record<string, [MotifName, Tone]> = {
  rules: ['scroll', orange],
  tasks: ['book', scarlet],
  rewards: ['trophy', gold],
};

export const trialRules: Rule[] = [
  { match: /^252_bg_jpg$/, size: [640, 1136], draw: arena },
  { match: /^252_json\.niche$/, size: [196, 420], fixed: true, draw: niche },
  {
    match: /^252_json\.(\w+)$/,
    // `niche` fits this pattern too, but has no sign and is turned down here. The `!` in `draw`
    // relies on this check.
    fits: ([, name = '']) => name in SIGNS,
    size: [74, 74],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      const [motif, tone] = SIGNS[name]!;
      badge(g, w, h, motif, '', 'up', tone);
    },
  },
];
