/*
 * Paints small pictures of tools and toys as functions filed by name, which take a pen and, in
 * most cases, a colour tone. The shapes are laid out round the origin, roughly fifty units each
 * way, so placing and sizing a picture is left to the caller. Within a picture the calls run from
 * back to front: later shapes cover earlier ones and hide many of the joints, so the order matters
 * as much as the coordinates. The pickaxe and the dice take no tone and keep fixed colours.
 * Nothing is remembered between calls.
 */
import { across, both, down, L, line, mark, metal, part, shine, steel, wood } from '../crafts';
import { starShape } from '../ornaments';
import {
  at,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inked,
  oval,
  paper,
  poly,
  red,
  shade,
  stroke,
  write,
} from '../pen';

import type { Motif } from './Motif';

/** Tools and toys. */
export const tools = {
  hammer: (g, t) =>
    at(
      g,
      0,
      2,
      1,
      () => {
        // The shaft goes down first so that the head, painted next, covers its top end. The hammer
        // is written upright and then tilted 32 degrees as a whole by at, which keeps the
        // coordinates easy to edit.
        part(g, 'M-4 -10 L4 -10 L5 46 L-5 46 Z', across(g, -4, 5, wood));
        part(g, 'M-28 -34 L24 -34 L30 -28 L30 -14 L24 -8 L-28 -8 Z', down(g, -34, -8, t));
        part(g, 'M-9 -37 L9 -37 L9 -5 L-9 -5 Z', down(g, -36, -6, metal), 2.4);
        shine(g, 'M-24 -31 L-12 -31 L-12 -26 L-24 -26 Z', 0.6);
      },
      32,
    ),
  pickaxe: (g) =>
    at(
      g,
      0,
      2,
      1,
      () => {
        part(g, 'M-4 -26 L4 -26 L5 46 L-5 46 Z', across(g, -4, 5, wood));
        part(
          g,
          'M-42 -14 Q-24 -38 0 -38 Q24 -38 42 -14 Q22 -26 0 -25 Q-22 -26 -42 -14 Z',
          down(g, -38, -16, steel),
        );
      },
      32,
    ),
  drum: (g, t) => {
    part(g, 'M-30 -18 Q-40 4 -30 26 Q0 40 30 26 Q40 4 30 -18 Z', across(g, -34, 34, t));
    // Seven studs follow the curved foot of the drum. The cosine lowers the middle ones: at x = 0
    // the stud sits at y = 30, at x = 27 or -27 only at about 25.3, so the row stays inside the
    // body's edge.
    for (let x = -27; x <= 27; x += 9) fill(g, disc(x, 24 + 6 * Math.cos(x / 20), 2), metal.light);
    inked(
      g,
      oval(0, -18, 31, 13),
      down(g, -31, -5, { light: '#fffaf0', plain: '#ecd9b2', dark: '#c4a26c', deep: '' }),
      line,
      L,
    );
    stroke(g, oval(0, -18, 18, 7), red.plain, 2.4);
    at(
      g,
      22,
      -28,
      0.9,
      () =>
        part(
          g,
          'M-2 -20 L2 -20 L3 14 L-3 14 Z M-6 12 Q0 6 6 12 Q6 20 0 20 Q-6 20 -6 12 Z',
          down(g, -20, 20, wood),
          2.2,
        ),
      40,
    );
  },
  flag: (g, t) => {
    part(g, 'M-28 -44 L-23 -44 L-23 46 L-28 46 Z', across(g, -28, -23, wood), 2.6);
    part(
      g,
      'M-24 -38 Q-4 -46 10 -36 Q24 -28 38 -36 L28 -14 L38 8 Q22 14 8 6 Q-6 -2 -24 6 Z',
      down(g, -42, 10, t),
    );
    mark(g, 'M-19 -32 Q-2 -39 10 -30 Q20 -24 30 -29', metal.light, 2);
    write(g, '帅', 4, -16, { size: 26, width: 3.4, line: t.deep });
    // The spearhead is centred on x = -25.5, the middle of a pole that runs from -28 to -23. Move
    // the pole and these three points must move with it.
    inked(
      g,
      poly([
        [-25.5, -54],
        [-20, -44],
        [-31, -44],
      ]),
      metal.light,
      line,
      2,
    );
  },
  bell: (g, t) => {
    part(g, 'M-8 -32 Q0 -48 8 -32 Z', metal.dark);
    part(g, 'M-16 -32 Q0 -38 16 -32 Q24 0 32 26 Q0 38 -32 26 Q-24 0 -16 -32 Z', across(g, -30, 30, metal));
    mark(g, 'M-21 -8 Q0 -2 21 -8 M-25 8 Q0 16 25 8', t.deep, 2.4);
    shine(g, 'M-14 -24 L-8 -26 Q-14 0 -20 18 L-25 17 Z', 0.5);
  },
  cauldron: (g, t) => {
    // Legs and handles come before the pot. The body reaches down to y = 27 and hides the leg tops
    // at 16, and the rim, from -20 to -10, hides the feet of the handles at -18.
    for (const x of [-24, 0, 24])
      part(g, `M${x - 5} 16 L${x + 5} 16 L${x + 4} 42 L${x - 4} 42 Z`, across(g, x - 5, x + 5, metal), 2.6);
    // Just the right handle is written out; both adds its mirror image on the left.
    both(g, () =>
      part(g, 'M14 -18 L14 -40 L32 -40 L32 -18 L26 -18 L26 -33 L20 -33 L20 -18 Z', metal.plain, 2.6),
    );
    part(g, 'M-36 -12 L36 -12 Q38 26 0 27 Q-38 26 -36 -12 Z', across(g, -36, 36, metal));
    part(g, 'M-40 -20 L40 -20 L40 -10 L-40 -10 Z', down(g, -20, -10, t));
    mark(
      g,
      'M-22 10 L-22 0 L-10 0 L-10 8 L-16 8 M22 10 L22 0 L10 0 L10 8 L16 8 M0 -4 L0 16',
      metal.deep,
      2.6,
    );
    shine(g, 'M-28 -6 L-22 -6 Q-23 8 -17 18 Q-28 12 -28 -6 Z', 0.5);
  },
  sphere: (g, t) => {
    part(g, 'M-26 42 L26 42 L14 32 L5 30 L5 18 L-5 18 L-5 30 L-14 32 Z', down(g, 18, 42, metal), 2.6);
    inked(g, disc(0, -8, 12), glowing(g, -3, -12, 14, '#ffffff', t.light, t.plain, t.dark), line, 2.4);
    // Each pair is a turn in radians and a flattening of the ring's height. A value of 0.36 makes
    // the vertical radius 34 * 0.36, about 12.2, which reads as a ring seen at a slant, while 1
    // gives the full outer circle, painted last.
    for (const [turn, flat] of [
      [-0.5, 0.36],
      [0.6, 0.42],
      [0, 1],
    ] as const) {
      // The save and restore pair keeps one ring's shift and turn from adding to those of the
      // next.
      g.save();
      g.translate(0, -8);
      g.rotate(turn);
      // One oval stroked from wide to narrow: 4.4 of metal over 8 of dark leaves an outline of 1.8
      // on both sides. The thin highlight is raised by 0.8 so that light seems to fall from above.
      stroke(g, oval(0, 0, 34, 34 * flat), line, 8);
      stroke(g, oval(0, 0, 34, 34 * flat), metal.plain, 4.4);
      stroke(g, oval(0, -0.8, 34, 34 * flat), metal.light, 1.2);
      g.restore();
    }
  },
  gear: (g, t) => {
    // A star with blunt points serves as the cogwheel: nine teeth make 18 corners that alternate
    // between radius 40 and 40 * 0.76 = 30.4.
    inked(g, starShape(0, 0, 40, 0.76, 9), down(g, -40, 40, t), line, L);
    inked(g, disc(0, 0, 13), '#241a15', t.light, 3);
  },
  hourglass: (g, t) => {
    part(
      g,
      'M-20 -30 L20 -30 Q20 -10 4 0 Q20 10 20 30 L-20 30 Q-20 10 -4 0 Q-20 -10 -20 -30 Z',
      shade(g, -20, 0, 20, 0, '#ffffff', '#cfe4ea', '#8fb2bd'),
    );
    fill(g, 'M-13 -16 L13 -16 Q8 -6 0 0 Q-8 -6 -13 -16 Z M-17 28 Q-12 12 0 10 Q12 12 17 28 Z', gold.plain);
    for (const y of [-38, 30])
      part(g, `M-28 ${y} L28 ${y} L28 ${y + 9} L-28 ${y + 9} Z`, down(g, y, y + 9, t));
  },
  cart: (g, t) => {
    part(g, 'M-38 -16 L30 -16 L24 14 L-32 14 Z', down(g, -16, 14, wood));
    // The sacks overlap, so a later one lies in front of an earlier one. Their tops are at y - 6,
    // for instance -30 for the first, and their feet at -14 dip 2 units below the cart's upper
    // edge, leaving no gap. The const assertion keeps x and y typed as numbers although a tone
    // shares the row.
    for (const [x, y, c] of [
      [-20, -24, t],
      [4, -26, metal],
      [16, -22, t],
    ] as const)
      part(
        g,
        `M${x - 14} -14 Q${x - 14} ${y - 6} ${x} ${y - 6} Q${x + 14} ${y - 6} ${x + 12} -14 Z`,
        down(g, y - 6, -12, c),
        2.4,
      );
    mark(g, 'M28 -6 L44 -14', line, 5);
    for (const x of [-18, 14]) {
      inked(g, disc(x, 24, 14), wood.light, line, L);
      stroke(g, `M${x - 11} 24 L${x + 11} 24 M${x} 13 L${x} 35`, wood.dark, 3);
      fill(g, disc(x, 24, 3.6), line);
    }
  },
  dice: (g) => {
    // Three faces meet at the corner (0, -4), and their falling brightness alone makes the cube
    // look solid. The pips show one on top, three on the left and two on the right.
    part(g, 'M0 -40 L36 -22 L0 -4 L-36 -22 Z', '#fffdf2');
    part(g, 'M-36 -22 L0 -4 L0 40 L-36 20 Z', '#eadfc6');
    part(g, 'M36 -22 L0 -4 L0 40 L36 20 Z', '#cbb88f');
    fill(g, oval(0, -22, 8, 4.6), red.plain);
    for (const [x, y] of [
      [-26, -4],
      [-18, 10],
      [-10, 24],
      [12, 10],
      [25, 6],
    ] as const)
      fill(g, oval(x, y, 3.6, 4.8), line);
  },
  wheel: (g, t) => {
    inked(g, disc(0, 0, 40), down(g, -40, 40, metal), line, L);
    // Eight wedges of 45 degrees at radius 33 leave a rim of 7 on the disc below. The number must
    // stay even, or the first and last wedge would meet in the same colour. Starting each path at
    // the centre makes it a slice; an arc alone would close along its chord.
    for (let i = 0; i < 8; i++) {
      g.beginPath();
      g.moveTo(0, 0);
      g.arc(0, 0, 33, (i * Math.PI) / 4, ((i + 1) * Math.PI) / 4);
      g.closePath();
      g.fillStyle = i % 2 ? paper.light : t.plain;
      g.fill();
    }
    // The pointer precedes the hub, whose radius of 9 hides the pointer's flat base, 14 wide.
    inked(g, 'M0 -24 L7 0 L-7 0 Z', gold.plain, line, 2);
    inked(g, disc(0, 0, 9), metal.light, line, 2.4);
  },
  chess: (g, t) => {
    // The same oval 10 units lower, in dark wood, shows below the top face as the thickness of the
    // piece.
    inked(g, oval(0, 10, 36, 28), wood.dark, line, L);
    inked(
      g,
      oval(0, 0, 36, 28),
      down(g, -28, 28, { light: '#ffe9c2', plain: '#e2b97a', dark: '#b07e3f', deep: '' }),
      line,
      L,
    );
    stroke(g, oval(0, 0, 29, 22), t.plain, 2.4);
    write(g, '将', 0, 0, { size: 32, width: 0, fill: t.dark });
  },
  puzzle: (g, t) => {
    part(
      g,
      'M-32 -24 L-8 -24 Q-14 -42 2 -42 Q16 -42 10 -24 L34 -24 L34 0 Q18 -6 18 8 Q18 22 34 16 L34 38 L-32 38 Z',
      shade(g, -30, -40, 30, 38, t.light, t.plain, t.dark),
    );
    shine(g, 'M-27 -19 L-4 -19 L-27 6 Z', 0.4);
  },
  speaker: (g, t) => {
    part(g, 'M-36 -10 L-18 -10 L10 -32 L10 32 L-18 10 L-36 10 Z', down(g, -32, 32, t));
    mark(g, 'M20 -12 Q28 0 20 12 M28 -22 Q42 0 28 22', metal.light, 5);
  },
  feather: (g, t) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M0 40 Q-22 10 -14 -18 Q-8 -40 6 -46 Q22 -20 14 6 Q10 24 0 40 Z', across(g, -16, 16, t));
        mark(
          g,
          'M4 -38 Q2 0 -2 48 M2 -12 L-11 -2 M2 0 L12 -8 M0 14 L-9 20 M1 14 L10 8',
          clear(t.deep, 0.7),
          2,
        );
      },
      30,
    ),
} satisfies Record<string, Motif>;
