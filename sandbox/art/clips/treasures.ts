import { glint, halo } from '../draw/ornaments';
import { gold, ink, inside, jade, type Pen, poly, stroke } from '../draw/pen';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { drawThing } from '../things';
import { both, clip, type Layer } from './clip';
import { rays } from './looks';

type Point = [x: number, y: number];

/** The point where the pieces of a jade disc meet. The cracks run from there to the rim. */
const HEART: Point = [2, -2];
const UP: Point[] = [
  [-6, -16],
  [4, -30],
  [-4, -64],
];
const RIGHT: Point[] = [
  [15, 9],
  [28, 8],
  [64, 28],
];
const LEFT: Point[] = [
  [-12, 11],
  [-21, 24],
  [-64, 36],
];

const REPAIR = 2800;
const [MEET, PART] = [1100, 2200];

/** A piece of the disc. It comes from a distance, finds its place and slips out again. */
function piece(shape: Point[], [x, y]: Point, turn: number): Layer {
  const away = (far: number) =>
    keyed([0, far], [200, far, 'inOut'], [MEET, 0], [PART, 0, 'in'], [REPAIR, far]);
  return {
    w: 100,
    h: 100,
    draw(g) {
      const edge = poly(shape);
      inside(g, edge, () => {
        drawThing(g, 'treasure3', 0, 0, 92);
        g.globalCompositeOperation = 'source-atop';
        stroke(g, edge, ink.dark, 4);
      });
    },
    moves: { x: away(x), y: away(y), rotation: away(turn) },
  };
}

/** The pieces of a broken jade disc come together, and the disc shines for a moment. */
function repair(): Puppet {
  const back = (crack: Point[]) => [...crack].reverse();
  return clip(REPAIR, [
    {
      w: 130,
      h: 130,
      draw: (g) => halo(g, 0, 0, 62, jade.light, 12),
      alpha: keyed([0, 0.25], [MEET - 100, 0.25], [MEET + 150, 1], [PART, 0.5], [REPAIR, 0.25]),
      moves: { rotation: [0, 30] },
    },
    piece([HEART, ...UP, [64, -64], ...back(RIGHT)], [9, -7], 10),
    piece([HEART, ...RIGHT, [64, 64], [-64, 64], ...back(LEFT)], [1, 11], -6),
    piece([HEART, ...LEFT, [-64, -64], ...back(UP)], [-10, -5], -12),
    {
      w: 70,
      h: 70,
      x: 18,
      y: -20,
      draw: (g) => glint(g, 0, 0, 34),
      alpha: keyed([0, 0], [MEET, 0], [MEET + 160, 1], [MEET + 620, 0]),
      moves: both(keyed([0, 0.3], [MEET, 0.3], [MEET + 220, 1.1], [MEET + 620, 0.5])),
    },
  ]);
}

const ROUND = 3600;

/** Light that wanders round the frame of a jade made for one hero. */
function wanderingLight(): Puppet {
  const spark = (g: Pen) => glint(g, 0, 0, 15, gold.light);
  const stops: Point[] = [
    [0, -42],
    [42, 0],
    [0, 42],
    [-42, 0],
  ];
  return clip(
    ROUND,
    stops.map(([x, y], i): Layer => {
      const begin = i * 420;
      return {
        w: 32,
        h: 32,
        x,
        y,
        draw: spark,
        alpha: keyed([0, 0], [begin, 0], [begin + 240, 1], [begin + 760, 0], [ROUND, 0]),
        moves: both(keyed([0, 0.4], [begin, 0.4], [begin + 300, 1], [begin + 760, 0.5])),
      };
    }),
  );
}

/** Clips of treasures under restoration, of jades for one hero, and of the light behind famed weapons. */
export const treasureClips: Record<string, () => Puppet> = {
  xunbaoIng: repair,
  zhuanshu: wanderingLight,
  shenqiguang: () => rays(gold, 400),
};
