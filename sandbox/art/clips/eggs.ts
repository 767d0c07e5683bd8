/*
 * Makes two clips for an egg that is smashed: the egg itself and the hammer. The egg stacks every
 * picture it will ever need and keeps those of the burst invisible while it rocks in a loop. A
 * second animation, posui, plays once and moves the same layers: the whole egg cracks, then gives
 * way to a broken cup, flying pieces and sparks. Both animations address layers by their place in
 * the list, so their order must stay in step. The halves and pieces are cut from one drawing along
 * EDGE, so they fit together.
 */
import type { Key } from '../../../src/engine/resources/formats';
import { line } from '../draw/crafts';
import { glint, halo, starShape } from '../draw/ornaments';
import {
  at,
  clear,
  disc,
  fill,
  glowing,
  gold,
  inside,
  oval,
  type Pen,
  path,
  poly,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { goldenHammer } from '../things/feast';
import { clip, type Layer } from './clip';

/** The outline of an egg around 0, 0. Its lower end lies at 52. */
const egg = 'M0 -54 C24 -54 41 -16 41 11 C41 37 23 53 0 53 C-23 53 -41 37 -41 11 C-41 -16 -24 -54 0 -54 Z';
const shell = (g: Pen) => path(g, egg);

/** A golden egg, with a band of clouds and a lucky sign on red silk. */
function goldenEgg(g: Pen) {
  // The fill covers the inner half of this line, which leaves a rim of 3 outside the egg.
  stroke(g, egg, line, 6);
  fill(g, egg, glowing(g, -14, -24, 96, '#fffbd8', '#ffdf6b', '#f0a92c', '#a8600f'));
  // The bands are drawn wider than the egg and cut off at the shell, so they need not follow its
  // curve.
  inside(g, shell, () => {
    for (const y of [-22, 32]) {
      stroke(g, `M-46 ${y} Q0 ${y + 13} 46 ${y}`, clear('#8a4a0c', 0.55), 3);
      stroke(g, `M-46 ${y + 4} Q0 ${y + 17} 46 ${y + 4}`, clear('#fff6c4', 0.7), 1.6);
    }
    for (const [x, y, size] of [
      [-27, 4, 7],
      [27, 4, 7],
      [0, -36, 6],
      [0, 47, 5],
    ] as const)
      stroke(
        g,
        `M${x - size} ${y + 3} q${size} ${-size * 1.7} ${size * 2} 0 q${-size * 0.7} ${size} ${-size * 1.3} 0`,
        clear('#8a4a0c', 0.6),
        2,
      );
    // Reflected light from below, as from a golden floor.
    stroke(g, 'M-30 36 C-18 52 18 52 30 36', clear('#fff0a8', 0.55), 4);
  });
  fill(g, disc(0, 9, 17), shade(g, 0, -8, 0, 26, scarlet.plain, scarlet.dark));
  stroke(g, disc(0, 9, 17), gold.light, 2);
  write(g, '福', 0, 10, { size: 23, fill: gold.light, width: 0 });
  at(g, -17, -27, 1, () => fill(g, oval(0, 0, 6, 13), 'rgba(255,255,255,.85)'), 24);
}

/** The line along which the shell breaks. */
const EDGE = [
  [-60, 8],
  [-41, 12],
  [-28, -3],
  [-16, 13],
  [-3, -1],
  [11, 14],
  [24, 0],
  [41, 10],
  [60, 8],
] as const;
/**
 * Both shapes share EDGE and are closed by corners far outside the egg. Cut with them, the drawing
 * splits into two halves without gap or overlap.
 */
const above = poly([...EDGE, [60, -80], [-60, -80]]);
const below = poly([...EDGE, [60, 80], [-60, 80]]);

/** The lower half of a broken egg, with its dark inside. */
export function brokenEgg(g: Pen) {
  inside(g, shell, () => {
    // The dark hollow comes first and the lower half is painted over it, so it shows only above
    // the broken edge.
    fill(g, oval(0, 8, 41, 15), shade(g, 0, -8, 0, 22, '#6b3408', '#c98220'));
    inside(g, below, () => goldenEgg(g));
    stroke(g, `M${EDGE.map(([x, y]) => `${x} ${y}`).join(' L')}`, line, 5);
    stroke(g, `M${EDGE.map(([x, y]) => `${x} ${y + 3}`).join(' L')}`, '#fff6cf', 2.4);
  });
  // The clip to the shell has cut away the outer rim of the egg, so the outline is drawn once more
  // for the lower half.
  inside(g, below, () => stroke(g, egg, line, 3));
}

const CRACKS =
  'M6 -50 L-3 -34 L9 -24 L-4 -10 L-16 -4 L-28 -8 M9 -24 L22 -18 L30 -4 M-4 -10 L6 2 L2 18 L12 30 M22 -18 L34 -24';

/** The middle of the upper half, which flies apart. */
const CORE = { x: 0, y: -16 };
const PIECES = 6;
/**
 * Times in ms of the smashing: the blow lands, the shell bursts, and everything is over.
 */
const [STRUCK, BURST, END] = [60, 250, 980];

/**
 * A point at the distance `far` from 0, 0. `turn` is in radians, starts at the top and runs
 * clockwise: a quarter turn and 10 give x 10 and y 0.
 */
const dot = (turn: number, far: number) => ({ x: Math.sin(turn) * far, y: -Math.cos(turn) * far });

/** A piece of the shell. It flies up, turns over and falls. */
function piece(i: number): Layer & { flight: Record<string, Key[]> } {
  // The two outer corners of the wedge, half a share to each side of its middle. Piece 0 therefore
  // points straight up and spans 60 degrees. The distance 90 puts the wedge's outer side beyond
  // the shell.
  const [from, to] = [(i - 0.5) / PIECES, (i + 0.5) / PIECES].map((share) => dot(share * 2 * Math.PI, 90));
  const turn = (i / PIECES) * 2 * Math.PI;
  const middle = dot(turn, 24);
  // The layer sits near the middle of the piece rather than of the egg, so that the piece spins
  // around itself when it flies.
  const [x, y] = [CORE.x + middle.x, CORE.y + middle.y];
  // Pieces fly off to the side they point to. The extra 10 moves even those at the top and bottom,
  // where the sine is 0: piece 0 goes to -10 and piece 3 to 10.
  const aside = Math.sin(turn) * 96 + (i % 2 ? 10 : -10);
  // Pieces that point up rise higher: piece 0 by 106, piece 1 by 73, and those that point down by
  // 40.
  const up = 40 + Math.max(0, Math.cos(turn)) * 66;
  return {
    w: 96,
    h: 96,
    x,
    y,
    alpha: [0, 0],
    draw(g) {
      // Takes back the offset of the layer, so the drawing below uses the coordinates of the egg
      // and each piece starts exactly where it was in the whole.
      g.translate(-x, -y);
      const wedge = poly([
        [CORE.x, CORE.y],
        [CORE.x + from!.x, CORE.y + from!.y],
        [CORE.x + to!.x, CORE.y + to!.y],
      ]);
      // What remains is the part of the egg that lies both above the broken edge and in this
      // wedge. The line along the wedge gives the piece its cut edges.
      inside(g, above, () =>
        inside(g, wedge, () => {
          goldenEgg(g);
          inside(g, shell, () => stroke(g, wedge, line, 4));
        }),
      );
    },
    flight: {
      x: keyed([0, 0], [BURST, 0, 'out'], [END, aside]),
      y: keyed([0, 0], [BURST, 0, 'out'], [BURST + 230, -up, 'in'], [END, 130]),
      rotation: keyed([0, 0], [BURST, 0], [END, (i % 2 ? 1 : -1) * (240 + i * 40)]),
    },
  };
}

/**
 * Hidden until `from`, then there at once, steady for half of the time and faded out at `to`. For
 * 250 and 980 the fading starts at 615.
 */
const shown = (from: number, to: number, alpha = 1) =>
  keyed([0, 0, 'step'], [from, alpha], [(from + to) / 2, alpha], [to, 0], [END, 0]);

/** A golden egg that rocks now and then, as if something moved inside. When it is struck, it cracks and bursts. */
function eggClip(): Puppet {
  const pieces = Array.from({ length: PIECES }, (_, i) => piece(i));
  const never = [0, 0];
  const rock = keyed(
    [0, 0],
    [2300, 0, 'inOut'],
    [2420, -5, 'inOut'],
    [2580, 5, 'inOut'],
    [2720, -3, 'inOut'],
    [2860, 0],
    [3600, 0],
  );
  // The order is from back to front and also gives each layer its number. The cup lies under the
  // whole egg, and the flash lies over the pieces.
  const layers: Record<string, Layer> = {
    rays: { w: 280, h: 280, y: -14, alpha: never, draw: (g) => halo(g, 0, 0, 136, '#ffe27a', 16) },
    cup: { w: 96, h: 118, alpha: never, draw: brokenEgg },
    whole: {
      w: 96,
      h: 118,
      draw: goldenEgg,
      moves: { rotation: rock, x: rock.map(([time, turn, ease]): Key => [time, turn * 0.8, ease]) },
    },
    cracks: {
      w: 96,
      h: 118,
      alpha: never,
      draw(g) {
        stroke(g, CRACKS, line, 5);
        stroke(g, CRACKS, '#fffbe0', 2.4);
      },
    },
    ...Object.fromEntries(pieces.map((one, i) => [`piece${i}`, one])),
    flash: {
      w: 200,
      h: 200,
      y: -10,
      alpha: never,
      draw: (g) =>
        fill(
          g,
          disc(0, 0, 98),
          glowing(g, 0, 0, 98, '#ffffff', 'rgba(255,244,180,.9)', 'rgba(255,220,110,0)'),
        ),
    },
    ...Object.fromEntries(
      Array.from({ length: 9 }, (_, i) => [
        `spark${i}`,
        {
          w: 34,
          h: 34,
          y: -14,
          alpha: never,
          draw: (g: Pen) => glint(g, 0, 0, 16, i % 2 ? '#ffffff' : gold.light),
        },
      ]),
    ),
    shine: {
      w: 40,
      h: 40,
      x: -16,
      y: -28,
      draw: (g) => glint(g, 0, 0, 17),
      alpha: keyed([0, 0], [500, 0], [760, 1], [1060, 0], [3600, 0]),
      moves: { rotation: [0, 90] },
    },
  };
  // Object keys such as these keep the order in which they were added, so the index here equals
  // the index in the list that clip receives. The whole egg is third and thus becomes part2.
  const names = Object.keys(layers);
  // Shared by the egg and its cracks, so that the cracks stay in place on the shaking shell.
  const quake = keyed([0, 0], [STRUCK, 0], [100, -4], [140, 4], [180, -5], [220, 5], [BURST, 0]);
  // The deformation peaks at 30 ms, halfway to the blow, and is gone at 120. The egg gets wider by
  // 1.1 while it gets lower by 0.86.
  const squash = (low: number) => keyed([0, 1], [STRUCK / 2, low, 'out'], [STRUCK + 60, 1], [END, 1]);
  const swell = (from: number, to: number) => keyed([0, from], [BURST, from, 'out'], [END, to]);
  const bones: Record<string, Record<string, Key[]>> = {
    rays: { scaleX: swell(0.3, 1.1), scaleY: swell(0.3, 1.1), rotation: keyed([0, 0], [END, 50]) },
    whole: { rotation: quake, scaleX: squash(1.1), scaleY: squash(0.86) },
    cracks: { rotation: quake },
    flash: { scaleX: swell(0.4, 1.5), scaleY: swell(0.4, 1.5) },
    ...Object.fromEntries(pieces.map(({ flight }, i) => [`piece${i}`, flight])),
    ...Object.fromEntries(
      Array.from({ length: 9 }, (_, i) => {
        // Nine directions, 40 degrees apart, with distances of 84, 100 and 116 in turn, so that
        // the sparks do not form an even ring.
        const { x, y } = dot((i / 9) * 2 * Math.PI + 0.3, 84 + (i % 3) * 16);
        const way = (to: number) => keyed([0, 0], [BURST, 0, 'out'], [END, to]);
        return [`spark${i}`, { x: way(x), y: way(y) }];
      }),
    ),
  };
  // The whole egg and the cracks disappear at BURST, the same moment at which the cup appears, so
  // there is no time without an egg. The cup has no later key and stays as the remains.
  const alphas: Record<string, Key[]> = {
    rays: shown(BURST, END, 0.95),
    cup: keyed([0, 0, 'step'], [BURST, 1]),
    whole: keyed([0, 1, 'step'], [BURST, 0]),
    cracks: keyed([0, 0, 'step'], [STRUCK, 1, 'step'], [BURST, 0]),
    flash: shown(BURST - 10, BURST + 260),
    shine: keyed([0, 0]),
  };
  // The pieces and sparks have no entry in alphas and fall back to this track.
  const flies = shown(BURST, END);
  const id = (name: string) => `part${names.indexOf(name)}`;
  const smashed = motion(
    END,
    Object.fromEntries(Object.entries(bones).map(([name, tracks]) => [id(name), tracks])),
    Object.fromEntries(names.map((name) => [id(name), { alpha: alphas[name] ?? flies }])),
    1,
  );
  // Idle and smashing are animations of one puppet. The name posui is not among those that clip
  // assigns to the loop, so neither replaces the other.
  return clip(3600, Object.values(layers), 0, { posui: smashed });
}

/** A golden hammer that swings from the right at whatever lies at 0, 0. Sparks fly. */
function hammerClip(): Puppet {
  // The moment at which the swing reaches -62 and the star appears. Both layers use this value, so
  // the blow and its flash stay together.
  const hit = 290;
  return clip(
    560,
    [
      {
        w: 290,
        h: 290,
        x: 96,
        y: -30,
        draw: goldenHammer,
        alpha: keyed([0, 0], [50, 1], [430, 1], [560, 0]),
        moves: {
          rotation: keyed([0, 4, 'out'], [170, 34, 'in'], [hit, -62, 'out'], [360, -48, 'inOut'], [560, -30]),
        },
      },
      {
        w: 130,
        h: 130,
        y: -48,
        draw(g) {
          // A larger, nearly opaque yellow star lies under a smaller white one, which makes the
          // middle of the impact brightest.
          fill(g, starShape(0, 0, 60, 0.4, 9), clear('#fff3a8', 0.95));
          fill(g, starShape(0, 0, 38, 0.45, 9), '#ffffff');
        },
        alpha: keyed([0, 0, 'step'], [hit, 1], [420, 0], [560, 0]),
        moves: {
          scaleX: keyed([0, 0.3], [hit, 0.3, 'out'], [420, 1.1]),
          scaleY: keyed([0, 0.3], [hit, 0.3, 'out'], [420, 1.1]),
        },
      },
    ],
    1,
  );
}

export const eggClips: Record<string, () => Puppet> = { jindan: eggClip, cuizi: hammerClip };
