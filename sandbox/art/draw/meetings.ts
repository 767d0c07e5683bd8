/*
 * Paints one scene per encounter, as functions that get the pen and the width and height of the
 * canvas. Large pieces sit at fractions of `w` and `h`, while many details are drawn around a
 * local origin that `at` places and scales. Later strokes cover earlier ones, so the order runs
 * from what lies behind to what lies in front. Two scenes share `boat` and hand it a callback for
 * the head, and two share `afloat`, which puts a motif on a raft.
 */
import { dragon } from './dragon';
import { drawMotif, type MotifName } from './motifs';
import {
  at,
  box,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  type Pen,
  scarlet,
  shade,
  stroke,
} from './pen';
import { lights, pine } from './scenes';
import { junk, raft, swell } from './sea';

/** Goods on a raft. */
function afloat(g: Pen, x: number, y: number, goods: MotifName) {
  at(g, x, y, 0.56, () => {
    raft(g, 0, 0);
    // Sizes here shrink with the raft: 96 at a scale of 0.56 is about 54 on the canvas, and the
    // lift of 36 is about 20.
    drawMotif(g, goods, 0, -36, 96, scarlet);
  });
}

/** A fishing boat with a person at the oar. `robe` has the colours of the clothes, and `head` draws the head. */
function boat(g: Pen, w: number, h: number, robe: readonly [string, string], head: () => void) {
  junk(g, w * 0.8, h * 0.56, 60, '#e2c08c');
  // `head` is called inside this frame, so its coordinates are those of the boat. The robe spans x
  // 26 to 60, which is why both heads sit around x 42.
  at(g, w * 0.46, h * 0.8, 1.5, () => {
    const hull = 'M-92 -16 Q-60 12 0 12 Q66 12 98 -22 Q84 26 0 28 Q-78 28 -92 -16 Z';
    inked(g, hull, shade(g, 0, -10, 0, 28, '#c98a50', '#5e371b'), ink.black, 3.4);
    inked(g, 'M-64 6 V-22 Q-38 -48 -10 -22 V8 Z', shade(g, 0, -40, 0, 8, '#e6d2a0', '#a88850'), ink.black, 3);
    inked(g, 'M26 10 L32 -30 Q42 -40 52 -30 L60 10 Z', shade(g, 0, -34, 0, 10, ...robe), ink.black, 3);
    head();
    // The same path twice: 6 wide in black, then 3.4 in brown, which leaves an outline of 1.3 on
    // both sides.
    stroke(g, 'M70 -60 L88 40', ink.black, 6);
    stroke(g, 'M70 -60 L88 40', '#b07a44', 3.4);
  });
}

/** The encounters at sea, by the `pic` of the event. */
export const meetings: Record<string, (g: Pen, w: number, h: number) => void> = {
  haidao(g, w, h) {
    junk(g, w * 0.72, h * 0.62, 96, '#5c3a44', '#15100d', '贼');
    junk(g, w * 0.4, h * 0.86, 172, '#7a2a2c', '#15100d', '贼');
  },
  haishou(g, w, h) {
    at(g, w * 0.52, h * 0.5, 0.62, () => dragon(g, cyan, '#e8fff4'));
    for (let i = 0; i < 3; i++) {
      const y = h * (0.8 + 0.07 * i);
      stroke(g, swell(w * 0.5, y, w * 0.4, 20), '#eafffb', 7 - i);
    }
  },
  chuanfu: (g, w, h) =>
    boat(g, w, h, ['#5f8f93', '#24464f'], () => {
      inked(g, disc(42, -42, 11), '#e8b88c', ink.black, 2.6);
      stroke(g, 'M38 -34 Q42 -18 46 -34', '#fffaf0', 6);
      const hat = 'M18 -44 L42 -66 L66 -44 Q42 -36 18 -44 Z';
      inked(g, hat, shade(g, 0, -66, 0, -40, '#f0d890', '#a8843c'), ink.black, 3);
    }),
  yunv: (g, w, h) =>
    boat(g, w, h, ['#f2a0b0', '#b04a68'], () => {
      for (const x of [31, 53]) fill(g, disc(x, -58, 6.5), ink.black);
      // The hair is a disc of radius 15 behind a face of 10.5 set 5 lower, so a dark rim stays
      // visible above. The fringe then goes over the face.
      fill(g, disc(42, -46, 15), ink.black);
      inked(g, disc(42, -41, 10.5), '#f4cba6', ink.black, 2);
      fill(g, 'M30 -44 Q42 -62 54 -44 Q48 -50 42 -50 Q36 -50 30 -44 Z', ink.black);
      for (const x of [38, 46]) fill(g, disc(x, -40, 1.6), ink.black);
      stroke(g, 'M39 -35 Q42 -33 45 -35', '#c8322a', 1.8);
      fill(g, disc(54, -52, 4), '#e5484a');
    }),
  dengta(g, w, h) {
    at(g, w * 0.5, h * 0.86, 1, () => {
      // `side` mirrors the beams. They fade out at 230, just before their edge at 240, so no hard
      // end shows, and the lamp room drawn later hides where they start.
      for (const side of [-1, 1])
        fill(
          g,
          `M0 -128 L${side * 240} -176 V-92 Z`,
          shade(g, 0, 0, side * 230, 0, '#fff3b0', clear('#fff3b0', 0)),
        );
      const rock = 'M-124 12 L-92 -22 L-40 -38 L46 -34 L88 -18 L126 12 Q0 30 -124 12 Z';
      inked(g, rock, shade(g, 0, -38, 0, 20, '#a8b2b6', '#4a545e'), ink.black, 3.4);
      const tower = 'M-24 -34 L-15 -116 H15 L24 -34 Q0 -28 -24 -34 Z';
      inked(g, tower, shade(g, -22, 0, 24, 0, '#fffaf0', '#c8b8a0'), ink.black, 3);
      inked(g, box(-13, -138, 26, 22, 2), '#ffe27a', ink.black, 3);
      // Eaves like those of a pagoda.
      for (const [y, half] of [
        [-72, 36],
        [-114, 30],
        [-136, 30],
      ] as const)
        inked(
          g,
          `M${-half} ${y - 5} Q${-half * 0.6} ${y} ${-half * 0.5} ${y - 13} H${half * 0.5} Q${half * 0.6} ${y} ${half} ${y - 5} Q0 ${y + 7} ${-half} ${y - 5} Z`,
          shade(g, 0, y - 13, 0, y + 4, '#d0503c', '#7c231f'),
          ink.black,
          2.6,
        );
      stroke(g, 'M0 -149 V-162', ink.black, 5);
      // The halo comes after the tower so that it lights up the eaves as well. Its centre, -127,
      // is the middle of the lamp room.
      fill(g, disc(0, -127, 34), glowing(g, 0, -127, 34, clear('#fff6c0', 0.8), clear('#ffe27a', 0)));
      stroke(g, swell(0, 20, 130, 12), '#eafffb', 6);
    });
  },
  qiju(g, w, h) {
    at(g, w * 0.5, h * 0.84, 1.15, () => {
      const islet = 'M-160 10 Q-110 -26 -10 -28 Q104 -28 160 10 Q60 32 0 30 Q-80 32 -160 10 Z';
      inked(g, islet, shade(g, 0, -28, 0, 30, '#8ccc64', '#4c8c46', '#d8b878'), ink.black, 3.4);
      pine(g, -86, -6, 128, '#5e371b', lights.dawn.leaf);
      inked(g, box(-8, -22, 44, 22, 3), '#8a5a34', ink.black, 3);
      const board = 'M-34 -22 L-18 -56 H48 L66 -22 Z';
      inked(g, board, shade(g, 0, -56, 0, -22, '#f6dca0', '#d8a860'), ink.black, 3);
      // Four inner lines in both directions, as the outline serves as the border. For `t` 0.2 a
      // line runs from x -4.8 at the top to -14 at the bottom, because the board widens from 66 to
      // 100 towards the viewer.
      for (let i = 1; i < 5; i++) {
        const t = i / 5;
        stroke(g, `M${-18 + 66 * t} -56 L${-34 + 100 * t} -22`, clear(ink.brown, 0.7), 1.4);
        stroke(g, `M${-18 - 16 * t} ${-56 + 34 * t} H${48 + 18 * t}`, clear(ink.brown, 0.7), 1.4);
      }
      // The third number picks the colour: 1 is a dark stone, 0 a light one.
      for (const [x, y, isDark] of [
        [-4, -46, 1],
        [12, -39, 0],
        [29, -46, 1],
        [22, -31, 0],
        [44, -33, 1],
        [-10, -31, 0],
      ] as const)
        inked(g, disc(x, y, 4.6), isDark ? '#2a2320' : '#fffaf0', ink.black, 1.6);
    });
  },
  piaoliu(g, w, h) {
    raft(g, w * 0.5, h * 0.76);
    drawMotif(g, 'chest', w * 0.5, h * 0.6, 120, gold);
  },
  shuishou(g, w, h) {
    raft(g, w * 0.5, h * 0.76);
    at(g, w * 0.5, h * 0.72, 1.7, () => {
      for (const hand of ['M-9 -28 Q-26 -40 -30 -60', 'M9 -28 Q26 -40 30 -60']) {
        stroke(g, hand, ink.black, 10);
        stroke(g, hand, '#e8b88c', 6);
      }
      const shirt = 'M-17 4 L-13 -32 Q0 -38 13 -32 L17 4 Z';
      inked(g, shirt, shade(g, 0, -34, 0, 4, '#fffaf0', '#b8c8d0'), ink.black, 3);
      stroke(g, 'M-8 -34 L5 -12 M8 -34 L-1 -20', '#3a6a98', 3.4);
      stroke(g, 'M-15 -9 H15', '#8a5a34', 4.4);
      inked(g, disc(0, -44, 11.5), '#e8b88c', ink.black, 2.6);
      for (const x of [-4, 4]) fill(g, disc(x, -43, 1.6), ink.black);
      stroke(g, 'M-4 -38 Q0 -35 4 -38', ink.black, 1.8);
      inked(g, 'M-12 -47 Q0 -66 12 -47 Q0 -52 -12 -47 Z', '#c8322a', ink.black, 2.4);
    });
  },
  shangchuan(g, w, h) {
    junk(g, w * 0.5, h * 0.84, 170, '#e8b04a', '#2f7f6a', '商');
    afloat(g, w * 0.15, h * 0.84, 'pearl');
    afloat(g, w * 0.85, h * 0.84, 'gift');
  },
  pochuan(g, w, h) {
    // The junk is drawn at 0, 0 and placed by `at`, so the tilt of 14 turns it about its own
    // origin instead of the corner of the canvas.
    at(g, w * 0.54, h * 0.92, 1, () => junk(g, 0, 0, 160, '#c2ac84', '#6d5a44', '商'), 14);
    for (const [x, y, long] of [
      [0.56, 0.92, 0.24],
      [0.48, 0.99, 0.3],
    ] as const)
      stroke(g, swell(w * x, h * y, w * long, 16), '#eafffb', 7);
    afloat(g, w * 0.16, h * 0.8, 'chest');
  },
};
