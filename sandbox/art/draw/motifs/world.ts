/*
 * Paints people, animals, buildings, landscape and weather as functions filed by name, around the
 * origin and from back to front like the other picture sets. Symmetrical details are written for
 * the right side alone and mirrored with both; ropes, rings and bodies of even width are one path
 * stroked several times, from the wide dark outline to the thin highlight. The sheep, the star and
 * the heart take no tone. The house under construction reuses the hammer from the tools, so a
 * change to that hammer shows up here too.
 */
import { across, both, down, L, line, mark, metal, part, shine, steel, tassel, wood } from '../crafts';
import { starShape } from '../ornaments';
import {
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  inked,
  oval,
  paper,
  red,
  scarlet,
  shade,
  stroke,
  strokes,
  write,
} from '../pen';

import type { Motif } from './Motif';
import { tools } from './tools';

/**
 * A pale tone for the horns of the ox, which keep this colour whatever tone is used for the
 * animal.
 */
const horn = { light: '#fffaf0', plain: '#ead9b4', dark: '#a58a5c', deep: '#5e4a2c' };

/** People and animals, buildings, landscape and weather. */
export const world = {
  horse: (g, t) => {
    part(
      g,
      'M-34 40 Q-34 8 -18 -8 Q-20 -30 0 -42 L2 -32 L14 -38 L13 -26 Q36 -10 38 8 Q36 18 26 16 Q12 8 6 6 Q10 24 26 40 Z',
      shade(g, -30, -30, 30, 40, t.light, t.plain, t.dark),
    );
    // The mane overlaps the back of the neck and head, so it has to come after the body.
    part(g, 'M-2 -38 Q-26 -26 -25 -4 Q-42 12 -42 36 Q-30 26 -24 10 Q-12 -2 -10 -18 Z', t.deep, 2.2);
    fill(g, disc(14, -14, 3.6), line);
    fill(g, disc(15, -15, 1.2), '#fff');
    mark(g, 'M24 -16 L6 4 M8 -34 L-2 -6 M33 6 L28 8', red.plain, 3.4);
  },
  /** The face of an ox, with a ring in its nose. */
  ox: (g, t) => {
    // Horns and ears are painted before the head, which then covers their roots. The eyes and
    // nostrils further down use the same mirroring, but must follow the head and the muzzle to
    // stay visible.
    both(g, () => {
      part(g, 'M12 -20 Q30 -20 30 -42 Q46 -24 36 -10 Q28 0 14 -6 Z', down(g, -42, -4, horn), 2.8);
      part(g, 'M18 -6 Q34 -8 42 4 Q32 14 20 8 Z', t.dark, 2.6);
    });
    part(
      g,
      'M-22 -16 Q0 -32 22 -16 Q26 6 18 22 Q18 40 0 40 Q-18 40 -18 22 Q-26 6 -22 -16 Z',
      shade(g, -20, -24, 20, 34, t.light, t.plain, t.dark),
    );
    fill(g, 'M0 -24 Q8 -14 0 -2 Q-8 -14 0 -24 Z', clear('#ffffff', 0.6));
    part(g, 'M-19 20 Q0 8 19 20 Q20 41 0 41 Q-20 41 -19 20 Z', '#f3cfae', 2.6);
    both(g, () => {
      fill(g, oval(11, 0, 3.6, 4.6), line);
      fill(g, oval(8, 24, 3, 3.8), line);
    });
    // The nose ring is one path stroked twice; 2.8 of metal over 6 of dark leaves 1.6 of outline
    // on both sides. It follows the muzzle so that it hangs in front.
    stroke(g, 'M-6 30 Q-6 42 0 42 Q6 42 6 30', line, 6);
    stroke(g, 'M-6 30 Q-6 42 0 42 Q6 42 6 30', metal.light, 2.8);
  },
  sheep: (g) => {
    // The legs start at y = 20, inside the fleece that is painted next, so their tops need no neat
    // finish.
    for (const x of [-14, 0, 16, 27])
      part(g, `M${x - 4} 20 L${x + 4} 20 L${x + 3} 42 L${x - 3} 42 Z`, '#4a342a', 2);
    part(
      g,
      'M-16 26 Q-28 20 -22 8 Q-30 -6 -16 -12 Q-14 -26 2 -22 Q14 -32 24 -20 Q40 -18 37 -4 Q46 8 35 16 Q32 30 18 26 Q8 34 -2 27 Q-10 32 -16 26 Z',
      shade(g, 0, -28, 0, 30, '#ffffff', '#f4ead6', '#cdb794'),
    );
    mark(g, 'M2 -8 Q10 -14 14 -4 M18 8 Q26 2 29 11 M-4 10 Q4 4 8 13', '#b39b76', 2.6);
    part(g, 'M-22 -16 Q-40 -14 -42 4 Q-40 18 -31 17 Q-20 14 -17 -4 Z', '#5d4334', 2.8);
    part(g, 'M-16 -12 Q-2 -10 -3 2 Q-12 4 -19 -5 Z', '#4a342a', 2.4);
    part(g, 'M-34 -12 Q-38 -26 -24 -26 Q-14 -30 -12 -18 Q-14 -8 -24 -12 Q-28 -6 -34 -12 Z', '#fffdf5', 2.6);
    fill(g, disc(-29, -1, 3.2), '#ffffff');
    // The pupil sits 1 unit left of the white of the eye, so the sheep looks the way it faces.
    fill(g, disc(-30, -1, 1.7), line);
  },
  hero: (g, t) => {
    part(g, 'M-38 42 Q-36 10 -12 8 L12 8 Q36 10 38 42 Z', down(g, 8, 42, t));
    inked(g, disc(0, -8, 19), '#f7d3ac', line, L);
    // The helmet is slightly wider than the head, 21 against a radius of 19, so no skin shows
    // round it. Its lower edge arches up to y = -17 to leave the face open.
    part(g, 'M-21 -8 Q-24 -34 0 -34 Q24 -34 21 -8 Q12 -18 0 -17 Q-12 -18 -21 -8 Z', down(g, -34, -8, steel));
    part(g, 'M-3 -34 Q-2 -48 8 -50 Q16 -40 4 -32 Z', scarlet.plain, 2.4);
    mark(g, 'M-9 -5 L-4 -5 M4 -5 L9 -5', line, 3);
  },
  tower: (g, t) => {
    // Storeys from the bottom up, each a base height and a half width. The order matters: the wall
    // of an upper storey stands in front of the roof below it, and the other way round that roof
    // would cut across the wall.
    for (const [y, w] of [
      [26, 25],
      [2, 20],
      [-20, 14],
    ] as const) {
      // For y = 26 and w = 25 the wall is 40 wide and runs from y = 20 to 40. Its roof spreads to
      // 34 on both sides at y = 23 and narrows to 12.5 at y = 10. The next wall ends at y = 16 and
      // so overlaps that roof by 6.
      part(
        g,
        `M${-w * 0.8} ${y - 6} L${w * 0.8} ${y - 6} L${w * 0.8} ${y + 14} L${-w * 0.8} ${y + 14} Z`,
        across(g, -w, w, { light: '#fff3d8', plain: '#e2c592', dark: '#a7824c', deep: '' }),
        2.4,
      );
      fill(g, box(-3.5, y, 7, 12, 3), line);
      part(
        g,
        `M${-w - 9} ${y - 3} Q${-w * 0.6} ${y - 8} ${-w * 0.5} ${y - 16} L${w * 0.5} ${y - 16} Q${w * 0.6} ${y - 8} ${w + 9} ${y - 3} Z`,
        down(g, y - 16, y - 2, t),
        2.6,
      );
    }
    // The spire begins at y = -36, the ridge of the top roof: -20 - 16.
    part(g, 'M-3 -36 L0 -48 L3 -36 Z', metal.light, 2);
  },
  castle: (g, t) => {
    part(g, 'M-42 -2 L42 -2 L42 36 L-42 36 Z', down(g, -4, 38, grey));
    // Six battlements, 8 wide with gaps of 6, starting at -42 and ending with the one at 28. The
    // limit of 40 stops the loop before x = 42, where a block would hang beyond the wall.
    for (let x = -42; x < 40; x += 14)
      part(g, `M${x} -10 L${x + 8} -10 L${x + 8} 0 L${x} 0 Z`, grey.light, 2);
    part(g, 'M-11 36 L-11 16 Q0 4 11 16 L11 36 Z', '#22160f');
    part(g, 'M-24 -14 L24 -14 L24 -2 L-24 -2 Z', '#e9cf9c', 2.4);
    part(g, 'M-38 -12 Q-24 -18 -20 -32 L20 -32 Q24 -18 38 -12 Z', down(g, -34, -10, t));
  },
  /** A house under construction. */
  building: (g, t) => {
    at(g, -6, 0, 1, () => {
      // Spreading wood into a new object changes its light and plain colours for this wall alone;
      // the darker ones stay, and the shared tone is not altered.
      part(
        g,
        'M-28 -4 L28 -4 L28 38 L-28 38 Z',
        down(g, -4, 38, { ...wood, light: '#fff0cf', plain: '#e6c592' }),
      );
      mark(g, 'M-14 -2 L-14 36 M14 -2 L14 36', wood.plain, 4);
      part(g, 'M-8 38 L-8 12 L8 12 L8 38 Z', '#3a2116', 2.4);
      part(g, 'M-38 0 Q-24 -8 -18 -34 L18 -34 Q24 -8 38 0 Z', down(g, -34, 0, t));
      mark(g, 'M-9 -30 L-16 -5 M0 -30 L0 -5 M9 -30 L16 -5', clear(t.deep, 0.6), 2.4);
    });
    // The hammer brings its own tilt of 32 degrees, which applies within this shift and scale. It
    // gets steel instead of t so that it stands out from the roof.
    at(g, 22, 18, 0.62, () => tools.hammer(g, steel));
  },
  mountain: (g, t) => {
    part(g, 'M-44 32 L-14 -32 L4 4 L16 -14 L44 32 Z', down(g, -32, 32, t));
    // Both snow caps start at the exact peaks of the outline above, (-14, -32) and (16, -14), so
    // the peaks and the snow have to be moved together.
    fill(g, 'M-14 -32 L-24 -8 L-16 -12 L-10 -4 L-2 -9 Z M16 -14 L9 -2 L15 0 L21 -5 Z', '#fffdf5');
  },
  ship: (g, t) => {
    part(g, 'M-3 -42 L2 -42 L2 14 L-3 14 Z', wood.plain, 2.4);
    part(g, 'M2 -38 Q34 -26 32 6 L2 6 Z', shade(g, 0, 0, 32, 0, '#fff9ea', paper.plain));
    part(g, 'M-5 -30 Q-28 -16 -26 6 L-5 6 Z', paper.dim);
    // The hull comes last and covers the foot of the mast, which reaches down to y = 14, below the
    // deck line at 10.
    part(g, 'M-44 10 L44 10 Q34 34 18 36 L-22 36 Q-38 32 -44 10 Z', down(g, 10, 36, t));
  },
  fire: (g, t) => {
    // The tone's light and dark ends are swapped before shading, so the flame runs the opposite
    // way to the other pictures. The pale core painted over it is the same for any tone.
    part(
      g,
      'M0 42 Q-38 38 -32 4 Q-28 -14 -16 -22 Q-16 -8 -8 -4 Q-10 -34 12 -46 Q8 -22 24 -10 Q38 4 32 22 Q26 42 0 42 Z',
      down(g, -44, 42, { light: t.dark, plain: t.plain, dark: t.light, deep: '' }),
    );
    fill(g, 'M0 38 Q-18 34 -14 14 Q-8 18 -4 10 Q-2 -6 8 -12 Q8 4 16 12 Q20 36 0 38 Z', '#fff6bf');
  },
  bolt: (g, t) => {
    part(g, 'M8 -44 L-24 6 L-4 6 L-12 44 L26 -10 L4 -10 L20 -44 Z', down(g, -44, 44, t));
    shine(g, 'M6 -38 L-14 0 L-6 0 L10 -38 Z');
  },
  wave: (g, t) => {
    // One crest is used twice, the second smaller, higher and in front. The spread makes a new
    // tone with a white top, so the caller's tone stays as it was.
    for (const [y, s] of [
      [10, 1],
      [-12, 0.86],
    ] as const)
      at(g, 0, y, s, () =>
        part(
          g,
          'M-42 24 Q-40 -16 -8 -20 Q22 -22 26 0 Q26 12 14 12 Q4 10 8 0 Q-8 -4 -6 14 Q2 26 42 22 L42 32 L-42 32 Z',
          down(g, -22, 32, { ...t, light: '#ffffff' }),
        ),
      );
  },
  wind: (g, t) => {
    g.lineCap = 'round';
    // Three strokes on one path, widest first: the dark one of 13 leaves an outline of 2.5 round
    // the 8 of colour, and the 3 of light runs along the middle.
    strokes(
      g,
      'M-40 -10 L14 -10 Q32 -12 28 -26 Q20 -36 10 -26 M-34 8 L28 8 Q44 12 36 26 Q26 34 18 24 M-40 26 L0 26',
      [line, 13],
      [t.plain, 8],
      [t.light, 3],
    );
  },
  snow: (g, t) => {
    // A single arm is drawn pointing up from the centre and repeated at 0, 60 and so on to 300
    // degrees. Changing the number of arms means changing the angle too.
    for (let i = 0; i < 6; i++)
      at(
        g,
        0,
        0,
        1,
        () => {
          mark(g, 'M0 0 L0 -38 M0 -26 L-10 -36 M0 -26 L10 -36 M0 -14 L-8 -20 M0 -14 L8 -20', line, 8);
          mark(g, 'M0 0 L0 -38 M0 -26 L-10 -36 M0 -26 L10 -36 M0 -14 L-8 -20 M0 -14 L8 -20', t.light, 4);
        },
        i * 60,
      );
  },
  soul: (g, t) => {
    // The glow fades to full transparency at radius 42, the edge of the disc it fills, so no rim
    // is visible.
    fill(g, disc(0, 4, 42), glowing(g, 0, 4, 42, clear(t.light, 0.8), clear(t.plain, 0)));
    part(
      g,
      'M0 38 Q-32 34 -28 4 Q-22 -10 -14 -12 Q-12 -34 10 -44 Q2 -24 18 -12 Q32 2 28 18 Q22 38 0 38 Z',
      glowing(g, 0, 14, 44, '#ffffff', t.light, t.plain, t.dark),
    );
    write(g, '魂', 0, 13, { size: 27, width: 0, fill: t.deep });
  },
  paw: (g, t) => {
    inked(g, oval(0, 16, 24, 19), down(g, -4, 36, t), line, L);
    // The toes lean outward through x / 60, about 0.48 for the outer pair and 0.2 for the inner
    // pair, with opposite signs left and right.
    for (const [x, y] of [
      [-29, -4],
      [-12, -22],
      [12, -22],
      [29, -4],
    ] as const)
      inked(g, oval(x, y, 9, 12, x / 60), down(g, y - 12, y + 12, t), line, L);
  },
  dragon: (g, t) => {
    part(g, 'M-20 24 L-40 14 L-35 26 L-43 32 L-34 36 L-38 44 L-20 42 Z', down(g, 14, 44, metal));
    g.lineCap = 'round';
    // The body is a single winding line, thickened by strokes of falling width. Tail spikes
    // painted earlier and the head painted later cover or join its two ends, so those points
    // belong together.
    strokes(
      g,
      'M-22 34 Q14 40 14 18 Q12 2 -12 4 Q-34 4 -28 -14 Q-20 -30 4 -24',
      [line, 19],
      [t.plain, 13],
      [t.light, 4],
    );
    part(
      g,
      'M0 -40 L10 -34 L18 -46 L20 -32 Q42 -26 42 -10 L22 -6 L40 2 Q22 10 8 0 Q-6 -14 0 -40 Z',
      down(g, -44, 6, t),
    );
    fill(g, disc(20, -22, 4), '#fff6bf');
    fill(g, disc(21, -22, 2), line);
    mark(g, 'M36 -14 Q48 -22 44 -34', metal.light, 3);
  },
  /** The face of a beast that many players fight together. */
  beast: (g, t) => {
    both(g, () => {
      part(g, 'M16 -18 Q40 -18 36 -46 Q20 -40 8 -26 Z', down(g, -46, -18, metal));
      part(g, 'M24 -8 L44 -14 L34 10 Z', t.dark);
    });
    part(
      g,
      'M0 -32 Q34 -32 32 0 Q32 16 20 22 L14 38 L0 42 L-14 38 L-20 22 Q-32 16 -32 0 Q-34 -32 0 -32 Z',
      down(g, -32, 42, t),
    );
    part(g, 'M-17 20 Q0 12 17 20 L13 32 Q0 38 -13 32 Z', t.deep, 2.4);
    // Eyes and fangs are mirrored as one group. It has to follow the mouth, since the fangs lie
    // inside it.
    both(g, () => {
      part(g, 'M6 -4 L26 -14 L24 2 Q14 6 6 -4 Z', '#fff6bf', 2.4);
      fill(g, disc(17, -4, 3), line);
      part(g, 'M6 17 L13 19 L9 30 Z', '#ffffff', 1.6);
    });
    part(g, 'M0 -2 L9 10 L0 14 L-9 10 Z', t.light, 2);
  },
  ghost: (g, t) => {
    part(g, 'M-30 40 Q-34 -40 0 -40 Q34 -40 30 40 L18 30 L6 40 L-6 30 L-18 40 Z', down(g, -40, 40, t));
    for (const x of [-11, 11]) fill(g, oval(x, -8, 5, 8), line);
  },
  star: (g) => {
    // With its centre at y = 2 and a radius of 42 the star reaches from -40 down to about 36,
    // which are the ends given to the shading.
    inked(g, starShape(0, 2, 42), down(g, -40, 36, gold), line, 4);
    fill(g, 'M0 -30 L9 -6 L0 4 L-9 -6 Z', clear('#ffffff', 0.6));
  },
  /** A knot of red cord, as friends give each other. */
  knot: (g, t) => {
    // Paints one loop of cord as outline, colour and highlight in turn. Each call finishes its
    // loop, so a later loop passes over an earlier one.
    const cord = (d: string) => {
      mark(g, d, line, 10);
      mark(g, d, t.plain, 5.4);
      mark(g, d, t.light, 1.4);
    };
    tassel(g, -5, 22, t);
    tassel(g, 5, 22, t);
    // Every loop starts and ends at the same point, and those points lie under the square painted
    // afterwards, which hides the joins. One loop on top and three mirrored ones make seven.
    cord('M0 -20 C-15 -42 15 -42 0 -20');
    both(g, () => {
      cord('M18 -2 C42 -24 42 20 18 -2');
      cord('M10 -12 C20 -38 36 -22 10 -12');
      cord('M10 8 C36 18 20 34 10 8');
    });
    part(g, 'M0 -27 L25 -2 L0 23 L-25 -2 Z', down(g, -27, 23, t));
    both(g, () => mark(g, 'M-17 6 L8 -19 M-8 15 L17 -10', t.deep, 2));
  },
  heart: (g) => {
    part(
      g,
      'M0 36 Q-44 6 -38 -16 Q-28 -40 0 -16 Q28 -40 38 -16 Q44 6 0 36 Z',
      glowing(g, -12, -14, 56, '#ffd9d2', '#f0604f', '#a81b22'),
    );
    shine(g, 'M-28 -10 Q-26 -24 -12 -22 Q-20 -16 -20 -4 Z', 0.7);
  },
} satisfies Record<string, Motif>;
