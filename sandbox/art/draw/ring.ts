/*
 * Paints the arena at night from back to front: sky, hills, wall and gate, floor, ring, and fires,
 * with a last shade over the lower part. The main pieces have fixed positions around x 320, while
 * `w` and `h` set how far the backgrounds reach. `drum` gives the side of a round platform to both
 * the ring's slab and the pedestals. In both, the top must be painted after the side, because it
 * hides the side's straight upper edge.
 */
import { flag, lantern, roof, storey, tiles } from './houses';
import { drawMotif } from './motifs';
import { cloudPattern } from './ornaments';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inside,
  oval,
  type Pen,
  random,
  red,
  type Shape,
  shade,
  stroke,
  type Tone,
  texture,
} from './pen';
import { hills } from './scenes';

/** The middle of the fighting ring, and its radii. */
const RING = { x: 320, y: 478, w: 336, h: 236 };
/**
 * The level where the sky meets the ground; the wall, gate and floor are placed from it.
 */
const WALL = 226;

/** The four fires of the ring. */
export const FIRES = [
  [26, 330],
  [614, 330],
  [30, 664],
  [610, 664],
] as const;

/**
 * Light in the middle and the same at both ends, for a sheen across the top of the slab.
 */
const stone = ['#6f6470', '#b3a596', '#e3d5b8', '#b3a596', '#6f6470'];

/** The side of a round platform seen from above. `high` is its height. */
const drum =
  (x: number, y: number, w: number, h: number, high: number): Shape =>
  (g) => {
    g.beginPath();
    g.moveTo(x - w, y);
    g.lineTo(x - w, y + high);
    // Runs anticlockwise from the left end to the right. As y grows downwards on a canvas, this is
    // the lower half, the front edge that the viewer sees.
    g.ellipse(x, y + high, w, h, 0, Math.PI, 0, true);
    g.lineTo(x + w, y);
    g.closePath();
  };

/** A stone disc that lies on the ground. `thick` is its height. */
function slab(g: Pen, x: number, y: number, w: number, h: number, thick: number) {
  const side = drum(x, y, w, h, thick);
  fill(g, oval(x, y + thick + 8, w + 10, h + 4), 'rgba(8,5,14,.5)');
  // Stroked before the fill, which covers the inner half, so an outline of 3 remains.
  stroke(g, side, ink.black, 6);
  fill(g, side, shade(g, x - w, 0, x + w, 0, '#2c2430', '#77695f', '#4a3d40', '#77695f', '#2c2430'));
  stroke(g, oval(x, y, w, h), ink.black, 6);
  fill(g, oval(x, y, w, h), shade(g, x - w, y - h, x + w, y + h, ...stone));
}

/** The arena at night: its gate, its banners, and the ring in the light of four fires. */
export function fightingRing(g: Pen, w: number, h: number) {
  const next = random('ring');
  // Reaches 40 below `WALL`, behind the wall and the start of the floor, so no gap opens between
  // them.
  fill(g, box(0, 0, w, WALL + 40), shade(g, 0, 0, 0, WALL, '#0d1230', '#2b2452', '#7a3d58', '#d97a4a'));
  // Keeps the highest part free, because tall phones stretch it.
  for (let i = 0; i < 70; i++) {
    // The stars lie between y 74 and about 164.
    const [x, y] = [next() * w, 74 + next() * WALL * 0.4];
    fill(g, disc(x, y, 0.6 + next() * 1.3), clear('#fff3cf', 0.35 + next() * 0.6));
  }
  fill(g, disc(548, 122, 48), glowing(g, 548, 122, 48, clear('#ffe9b0', 0.5), clear('#ffe9b0', 0)));
  fill(g, disc(548, 122, 23), '#fff0c4');
  hills(g, w, 176, 60, '#54304e', '#b8604e', next);

  // The wall with its gate, where the judges sit.
  fill(g, box(-4, WALL - 44, w + 8, 70), shade(g, 0, WALL - 44, 0, WALL + 20, '#5c4a54', '#2c2230'));
  for (let x = -10; x < w; x += 34) {
    fill(g, box(x - 2, WALL - 60, 24, 20), ink.black);
    fill(g, box(x, WALL - 58, 20, 20), '#6a5660');
  }
  stroke(g, box(-4, WALL - 42, w + 8, 1), ink.black, 3);
  // 36 and 128 both leave 36 when divided by 92, while 486 and 578 leave 26: the left pair of
  // flags is blue and the right pair red.
  for (const x of [36, 128, 486, 578])
    flag(g, x, WALL + 18, 176, x % 92 === 36 ? '#2d5a86' : red.plain, '武');
  storey(g, 320, WALL + 12, 200, 58, { pillars: 6, lit: '#ffd98a' });
  roof(g, 320, WALL - 42, 286, 54, tiles.red);
  for (const x of [206, 434]) lantern(g, x, WALL - 20, 15);

  const floor = box(0, WALL + 12, w, h);
  fill(g, floor, shade(g, 0, WALL, 0, h, '#5a4550', '#40323f', '#2c2230', '#211925'));
  inside(g, floor, () => {
    for (let i = 0; i < 16; i++) {
      // The square makes the gaps grow towards the viewer: 4.2, 12.6, 21 and so on. The lines
      // across them spread from 46 apart at the wall to 260 at the bottom, for the same depth.
      const y = WALL + 12 + i * i * 4.2;
      stroke(g, box(0, y, w, 0.1), clear(ink.black, 0.34), 2);
      stroke(g, `M${320 + (i - 8) * 46} ${WALL} L${320 + (i - 8) * 260} ${h}`, clear(ink.black, 0.3), 2);
    }
  });

  const { x, y } = RING;
  slab(g, x, y, RING.w, RING.h, 30);
  // An oval around the ring's middle at a share of its radii. The zones are laid from large to
  // small, so 0.88 in black under 0.87 in red leaves a thin dark outline.
  const inner = (share: number) => oval(x, y, RING.w * share, RING.h * share);
  inside(g, inner(1), () => cloudPattern(g, inner(1), w, h, '#7a6656', 0.22, 54));
  fill(g, inner(0.88), ink.black);
  fill(g, inner(0.87), shade(g, 0, y - RING.h, 0, y + RING.h, '#8c2c26', '#c44a38', '#7c221e'));
  stroke(g, inner(0.845), bronze.plain, 2.5);
  fill(g, inner(0.8), ink.black);
  fill(g, inner(0.79), glowing(g, x, y, RING.w * 0.8, '#f6e6bd', '#dcc193', '#a98560'));
  inside(g, inner(0.79), () => {
    for (let i = 0; i < 16; i++) {
      const angle = (i / 16) * Math.PI * 2;
      // The spokes are drawn to the full radius and end at the edge of the 0.79 oval.
      stroke(
        g,
        `M${x} ${y} L${x + Math.cos(angle) * RING.w} ${y + Math.sin(angle) * RING.h}`,
        clear('#6a4a30', 0.26),
        2,
      );
    }
    for (const share of [0.3, 0.56]) stroke(g, inner(share), clear('#6a4a30', 0.4), 2.4);
    fill(g, inner(0.3), clear('#a83a2c', 0.2));
    at(g, x, y, 1, () => {
      // Flattens the emblem so that it seems to lie on the floor, close to the ring's own 236 to
      // 336, which is about 0.7.
      g.scale(1, 0.74);
      g.globalAlpha = 0.5;
      drawMotif(g, 'swords', 0, 0, 132, gold);
    });
  });
  texture(g, box(0, WALL + 12, w, h - WALL), 'fibre', 0.4);

  // After the ring and its texture, so the light falls on both. The glow precedes the brazier,
  // which would otherwise be tinted.
  for (const [fx, fy] of FIRES) {
    fill(g, disc(fx, fy, 150), glowing(g, fx, fy, 150, 'rgba(255,170,80,.42)', 'rgba(255,120,40,0)'));
    brazier(g, fx, fy);
  }
  fill(g, box(0, 0, w, h), shade(g, 0, h * 0.6, 0, h, 'rgba(14,8,16,0)', 'rgba(14,8,16,.42)'));
}

function brazier(g: Pen, x: number, y: number) {
  fill(g, oval(x, y + 62, 26, 8), 'rgba(8,4,8,.5)');
  // The dark strokes of all three legs come first. At the top the legs are 7.5 apart, so an
  // outline drawn later would cut into the bronze beside it.
  for (const dx of [-15, 0, 15]) stroke(g, `M${x + dx * 0.5} ${y + 8} L${x + dx} ${y + 60}`, ink.black, 7);
  for (const dx of [-15, 0, 15])
    stroke(g, `M${x + dx * 0.5} ${y + 8} L${x + dx} ${y + 60}`, bronze.dark, 3.4);
  // Painted over the legs, whose upper ends it hides.
  const bowl = `M${x - 26} ${y - 6} L${x + 26} ${y - 6} Q${x + 20} ${y + 20} ${x} ${y + 20} Q${x - 20} ${y + 20} ${x - 26} ${y - 6} Z`;
  stroke(g, bowl, ink.black, 5);
  fill(g, bowl, shade(g, x - 26, 0, x + 26, 0, bronze.deep, bronze.plain, bronze.dark, bronze.deep));
  fill(g, oval(x, y - 6, 25, 6), '#ffb04a');
}

/** A pedestal for a fighter, with room for his rank on its front. */
export function pedestal(g: Pen, w: number, h: number, tone: Tone) {
  const [x, r, flat] = [w / 2, w / 2 - 6, h * 0.26];
  // Leaves room for the outline above and the shadow below. With `w` 200 and `h` 100, `r` is 94,
  // `flat` 26, `top` 30 and `foot` 68, so the side is 38 high and the shadow ends at 99. `h` must
  // be above about 21, or `foot` would rise over `top`.
  const [top, foot] = [flat + 4, h - flat - 6];
  fill(g, oval(x, foot + 5, r + 3, flat), 'rgba(10,5,8,.55)');
  const side = drum(x, top, r, flat, foot - top);
  stroke(g, side, ink.black, 5);
  fill(g, side, shade(g, x - r, 0, x + r, 0, tone.deep, tone.plain, tone.dark, tone.plain, tone.deep));
  inside(g, side, () => stroke(g, oval(x, foot - 6, r, flat), bronze.plain, 2.4));
  stroke(g, oval(x, top, r, flat), ink.black, 5);
  fill(g, oval(x, top, r, flat), shade(g, x - r, 0, x + r, 0, tone.plain, tone.light, tone.plain));
  stroke(g, oval(x, top, r - 3, flat - 2), bronze.light, 1.8);
  stroke(g, oval(x, top, r * 0.76, flat * 0.72), clear(tone.deep, 0.6), 2);
}
