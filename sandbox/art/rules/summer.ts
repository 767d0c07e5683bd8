/*
 * Paints the pictures of a summer event: a beach with five tracks, a wheel of fortune with its
 * pointer, and small tab signs. Each rule pairs a pattern for picture names with a size and a
 * function that paints at that size. Wheel and pointer are separate pictures, so one can turn
 * without the other.
 */
import { drawMotif } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import {
  blue,
  bronze,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inside,
  oval,
  type Pen,
  random,
  scarlet,
  shade,
  stroke,
} from '../draw/pen';
import { drawThing } from '../things';
import { signs } from './byUse';
import type { Rule } from './rule';

/** A beach from above: the sea at the top, five tracks in the sand, shells, palms and a foaming edge. */
function beach(g: Pen, w: number, h: number) {
  // The grains and the shells share this sequence. The grains take four numbers each, 1040 in all,
  // before the first shell is placed, so changing them also moves the shells.
  const next = random('beach');
  fill(g, `M0 0 L${w} 0 L${w} ${h} L0 ${h} Z`, shade(g, 0, 0, 0, h, '#f7dd9e', '#f0ca80', '#dca95c'));
  fill(
    g,
    `M0 0 L${w} 0 L${w} 150 C560 186 520 132 430 160 C340 190 300 140 210 166 C130 190 70 140 0 172 Z`,
    shade(g, 0, 0, 0, 180, '#2c8fc4', '#3fb6cf', '#8fe3dc'),
  );
  // Retraces the edge of the sea in the opposite direction, then again 16 lower and fainter. A
  // change to either curve needs the same change in the other.
  for (const [dy, alpha] of [
    [0, 0.95],
    [16, 0.5],
  ] as const)
    stroke(
      g,
      `M0 ${172 + dy} C70 ${140 + dy} 130 ${190 + dy} 210 ${166 + dy} C300 ${140 + dy} 340 ${190 + dy} 430 ${160 + dy} C520 ${132 + dy} 560 ${186 + dy} ${w} ${150 + dy}`,
      `rgba(255,255,255,${alpha})`,
      7,
    );
  for (let lane = 0; lane < 5; lane++) {
    const y = 296 + lane * 138;
    fill(g, oval(w / 2, y, w * 0.62, 22), clear('#b07a3a', 0.2));
    for (let i = 0; i < 16; i++)
      fill(g, oval(i * 42 + 10, y + (i % 2 ? 7 : -7), 8, 4), clear('#8a5a2a', 0.25));
  }
  for (let i = 0; i < 260; i++)
    fill(
      g,
      disc(next() * w, 200 + next() * (h - 200), 0.8 + next() * 1.6),
      clear(next() > 0.5 ? '#fff3cf' : '#a9713a', 0.5),
    );
  // Two shells per track: the first pair lies at 232 to 246, above the track centred at 296, and
  // each further pair 138 lower.
  for (let i = 0; i < 10; i++) {
    const [x, y] = [24 + next() * (w - 48), 232 + Math.floor(i / 2) * 138 + next() * 14];
    drawThing(g, `hd_item${1 + (i % 5)}`, x, y, 30);
  }
}

/** A wheel of fortune like a parasol, with ten fields for ten prizes. */
function wheel(g: Pen, w: number) {
  const r = w / 2 - 6;
  g.translate(w / 2, w / 2);
  fill(g, disc(0, 6, r), 'rgba(20,10,4,.5)');
  inside(g, disc(0, 0, r), () => {
    for (let i = 0; i < 10; i++) {
      // One turn is 36 degrees clockwise from the top, so field 0 is centred at the top and field
      // 1 spans 18 to 54 degrees. The factor 1.2 puts the straight outer edges beyond the rim,
      // where the clip rounds them off.
      const at = (turn: number) =>
        [Math.sin((turn * Math.PI) / 5), -Math.cos((turn * Math.PI) / 5)]
          .map((share) => (share * r * 1.2).toFixed(1))
          .join(' ');
      const tone = i % 2 ? cyan : blue;
      fill(
        g,
        `M0 0 L${at(i - 0.5)} L${at(i)} L${at(i + 0.5)} Z`,
        glowing(g, 0, 0, r, tone.light, tone.plain, tone.dark),
      );
    }
  });
  stroke(g, disc(0, 0, r), ink.black, 10);
  stroke(g, disc(0, 0, r), shade(g, 0, -r, 0, r, bronze.light, bronze.plain, bronze.dark), 6);
  fill(g, disc(0, 0, r * 0.5), glowing(g, 0, 0, r * 0.5, '#fff6dc', '#f6d596', '#d79b52'));
  stroke(g, disc(0, 0, r * 0.5), bronze.dark, 4);
  halo(g, 0, 0, r * 0.44, '#ffffff', 12);
}

/** The pointer of the wheel. It points up from the middle of its picture, around which it turns. */
function hand(g: Pen, w: number, h: number) {
  // The shaft ends at h / 2, 165 of 330, and the lower half stays empty to keep the pivot in the
  // centre.
  const x = w / 2;
  fill(
    g,
    `M${x} 8 L${x + 26} 62 L${x + 11} 58 L${x + 11} ${h / 2} L${x - 11} ${h / 2} L${x - 11} 58 L${x - 26} 62 Z`,
    shade(g, x - 26, 0, x + 26, 0, scarlet.light, scarlet.plain, scarlet.dark),
  );
  stroke(
    g,
    `M${x} 8 L${x + 26} 62 L${x + 11} 58 L${x + 11} ${h / 2} L${x - 11} ${h / 2} L${x - 11} 58 L${x - 26} 62 Z`,
    '#fff0c8',
    3,
  );
}

export const summerRules: Rule[] = [
  { match: /^233_3bg_jpg$/, size: [640, 1136], draw: beach },
  {
    match: /^255_json\.255_([123])$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, [, tab]) {
      if (tab === '1') drawThing(g, 'hd_item1', w / 2, h / 2, w * 0.9);
      else drawMotif(g, tab === '2' ? 'wheel' : 'cart', w / 2, h / 2, w * 0.9, tab === '2' ? cyan : gold);
    },
  },
  { match: /^255_json\.wheel$/, size: [588, 588], fixed: true, draw: wheel },
  { match: /^255_json\.hand$/, size: [110, 330], fixed: true, draw: hand },
  signs('255', 74, { rewards: ['chest', scarlet] }),
];
