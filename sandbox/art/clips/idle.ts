/*
 * Builds two clips for the idle rewards that play an opening once and then have a separate resting
 * motion: a chest that bursts open and a scroll that unrolls. In both, the list of layers comes
 * first, and the resting motion then addresses the layers as part0, part1 and so on by their place
 * in it. An inserted or moved layer therefore shifts these names and the resting motion has to be
 * changed with it. The resting motion repeats the end values of the opening, so that nothing jumps
 * when one follows the other.
 */
import type { Key } from '../../../src/engine/resources/formats';
import { drawMotif } from '../draw/motifs';
import { glint, halo } from '../draw/ornaments';
import { parchment } from '../draw/panels';
import {
  box,
  bronze,
  clear,
  fill,
  gold,
  ink,
  inside,
  oval,
  type Pen,
  red,
  scarlet,
  shade,
  stroke,
  write,
} from '../draw/pen';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, pulse, sparks } from './clip';

/** Time in ms at which the lid bursts open. */
const OPEN = 320;

/** A coin that jumps out of the chest and falls back onto the heap. */
function coin(i: number): Layer {
  // For i = 3 the coin flies to the right, starts at 422, rises to -115 and lands 43 from the
  // middle. Even coins fly to the left and turn the other way.
  const side = i % 2 ? 1 : -1;
  const reach = side * (16 + i * 9);
  const begin = OPEN + i * 34;
  const top = -96 - ((i * 37) % 46);
  return {
    w: 34,
    h: 34,
    draw: (g) => drawMotif(g, i % 3 ? 'coin' : 'ingot', 0, 0, 30),
    alpha: keyed([0, 0], [begin, 0], [begin + 30, 1], [begin + 470, 1], [begin + 560, 0]),
    moves: {
      x: keyed([0, 0], [begin, 0, 'linear'], [begin + 560, reach]),
      y: keyed([0, -24], [begin, -24, 'out'], [begin + 260, top, 'in'], [begin + 560, -12]),
      rotation: keyed([0, 0], [begin, 0, 'linear'], [begin + 560, side * 300]),
    },
  };
}

/** The part of the chest between two heights. */
const half = (top: number, height: number): Layer => ({
  w: 140,
  h: 130,
  // Lid and lower part are the same picture, cut to a different strip. The strips meet at -14, so
  // the seam is invisible while the chest is shut; move it in both calls or a gap or an overlap
  // appears.
  draw: (g) => inside(g, box(-70, top, 140, height), () => drawMotif(g, 'chest', 0, 0, 124, scarlet)),
});
/**
 * Both halves use this track, so the closed chest shakes as one piece. It is back at 0 at OPEN,
 * when the lid begins to lift.
 */
const shake = { rotation: keyed([0, 0], [70, -6], [140, 6], [210, -5], [270, 3], [OPEN, 0]) };

/** The chest of the idle rewards: it shakes, bursts open and stays open, full to the brim. */
export function chestOpens(): Puppet {
  const heap: Layer = {
    w: 120,
    h: 84,
    y: -28,
    draw(g) {
      // The ingots overlap in this order: the lower two first, and the one at the top last, over
      // the rest.
      for (const [x, y, size] of [
        [-32, 8, 38],
        [32, 8, 38],
        [-14, 0, 40],
        [17, -2, 40],
        [1, -14, 40],
      ] as const)
        drawMotif(g, 'ingot', x, y, size);
      glint(g, -22, -8, 12);
      glint(g, 24, 0, 9);
    },
    alpha: keyed([0, 0], [OPEN, 0], [OPEN + 60, 1]),
    moves: both(keyed([0, 0.4], [OPEN, 0.4, 'out'], [OPEN + 170, 1.16], [OPEN + 300, 1])),
  };
  // The order gives the names that the resting motion uses: part0 is the halo, part2 the lid,
  // part3 the heap, part4 the lower half, and the coins follow from part5. The heap stands between
  // the two halves, so that it seems to lie inside the chest.
  const layers: Layer[] = [
    {
      w: 250,
      h: 250,
      y: -34,
      draw: (g) => halo(g, 0, 0, 120, gold.light, 14),
      alpha: keyed([0, 0], [OPEN - 40, 0], [OPEN + 80, 1], [1000, 0.7]),
      moves: {
        rotation: [0, 30],
        ...both(keyed([0, 0.3], [OPEN, 0.3, 'out'], [OPEN + 200, 1.15], [1000, 0.9])),
      },
    },
    { w: 130, h: 30, y: 34, draw: (g) => fill(g, oval(0, 0, 58, 10), clear(ink.black, 0.45)) },
    {
      ...half(-90, 76),
      moves: {
        ...shake,
        y: keyed([0, 0], [OPEN, 0, 'out'], [OPEN + 140, -34], [OPEN + 300, -8]),
      },
    },
    heap,
    { ...half(-14, 90), moves: shake },
    ...Array.from({ length: 8 }, (_, i) => coin(i)),
  ];
  const still: Record<string, { alpha: readonly number[] | Key[] }> = { part0: { alpha: pulse } };
  // The coins belong to the opening alone, so at rest they are hidden. The 5 is the number of
  // layers before them.
  for (let i = 5; i < layers.length; i++) still[`part${i}`] = { alpha: [0, 0] };
  // The lid's -8 is the last value of its opening track. Without it the lid would drop shut as
  // soon as the chest rests.
  const rest = motion(
    2400,
    { part0: { rotation: [0, 30], scaleX: [0.9, 1, 0.9], scaleY: [0.9, 1, 0.9] }, part2: { y: [-8, -8] } },
    still,
  );
  return clip(1000, layers, 1, { daiji: rest, daiji2: rest });
}

const SHEET = { w: 500, h: 430 };

/**
 * The rod is 544 long and its end pieces sit at 258 on both sides, just outside the edge of the
 * sheet at 250.
 */
function rod(g: Pen) {
  const w = SHEET.w + 44;
  fill(g, box(-w / 2, -12, w, 24, 10), ink.black);
  fill(g, box(-w / 2 + 3, -9, w - 6, 18, 8), shade(g, 0, -9, 0, 9, '#8d4a32', red.deep, '#2a0f0c'));
  for (const x of [-w / 2 + 14, w / 2 - 14]) {
    fill(g, box(x - 9, -13, 18, 26, 5), ink.black);
    fill(g, box(x - 7, -11, 14, 22, 4), shade(g, 0, -11, 0, 11, bronze.light, bronze.plain, bronze.dark));
  }
}

/** A letter on a scroll. It unrolls from its middle and stays open. */
export function scrollOpens(): Puppet {
  const { w, h } = SHEET;
  const time = 900;
  // The sheet and the rods start at the same fraction and use the same times, so the rods stay on
  // the edges: at 0.06 half the sheet is 12.9 high and the rods are 12.9 from the middle.
  const way = keyed([0, 0.06], [160, 0.06, 'inOut'], [time, 1]);
  const rodWay = (to: number) => keyed([0, to * 0.06], [160, to * 0.06, 'inOut'], [time, to]);
  const layers: Layer[] = [
    {
      w: w + 8,
      h: h + 8,
      // The brown strip is 3 wider on both sides and shows as a rim beside the parchment. The
      // frame is clipped to the sheet and drawn after the title.
      draw(g) {
        const sheet = box(-w / 2, -h / 2, w, h);
        fill(g, box(-w / 2 - 3, -h / 2, w + 6, h), ink.brown);
        parchment(g, sheet, -w / 2, -h / 2, w, h);
        write(g, '欢迎归来', 0, -h / 2 + 62, { size: 42, fill: red.plain, line: '#fff4d8', width: 4 });
        inside(g, sheet, () =>
          stroke(g, box(-w / 2 + 14, -h / 2 + 22, w - 28, h - 44, 3), clear(bronze.dark, 0.7), 2),
        );
      },
      moves: { scaleY: way },
    },
    { w: w + 60, h: 34, draw: rod, moves: { y: rodWay(-h / 2) } },
    { w: w + 60, h: 34, draw: rod, moves: { y: rodWay(h / 2) } },
    ...sparks(6, w, h * 0.7, gold, 'scroll'),
  ];
  const open = motion(2000, {
    part0: { scaleY: [1, 1] },
    part1: { y: [-h / 2, -h / 2] },
    part2: { y: [h / 2, h / 2] },
  });
  // The first three layers are the sheet and the rods. Those after them are sparks, hidden here
  // while the scroll lies open; adding 3 to i restores the number that slice took away.
  open.slots = Object.fromEntries(layers.slice(3).map((_, i) => [`part${i + 3}`, { alpha: [[0, 0]] }]));
  return clip(1100, layers, 1, { daiji1: open });
}
