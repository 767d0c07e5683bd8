/*
 * Builds the clips of the arena: fires and sparks at night, the light of an entrance, and two
 * effects made from shared looks. A clip is a duration with a list of layers, each with its own
 * drawing, place and keyframes. The table at the end holds functions, so a clip is built when its
 * function is called and not on loading.
 */
import { clear, disc, fill, glowing, gold, hash, oval, type Pen, shade, stroke } from '../draw/pen';
import { FIRES } from '../draw/ring';
import { keyed } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer } from './clip';
import { banner, rays } from './looks';

/** Where the origin of the night clip lies on the picture of the arena. */
const PLACE = { x: 320, y: 571 };
const NIGHT = 4800;

/**
 * Draws the same outline twice, the second time smaller and paler as the core of the flame. The
 * core reaches from about -7 to 25, near the foot of a flame that spans -30 to 26. The pen stays
 * scaled afterwards.
 */
const tongue = (g: Pen) => {
  const d = 'M0 26 C-22 22 -20 -2 -8 -14 C-8 -4 0 -6 -2 -30 C14 -16 22 4 14 18 C10 24 6 26 0 26 Z';
  fill(g, d, shade(g, 0, -30, 0, 26, '#ffdf7a', '#ff9a34', '#e2482a'));
  g.scale(0.52, 0.56);
  g.translate(0, 18);
  fill(g, d, '#fff3b0');
};

/** The four fires of the arena, and the sparks that rise from them. */
function night(): Puppet {
  const fires = FIRES.map(
    ([x, y], i): Layer => ({
      w: 56,
      h: 70,
      x: x - PLACE.x,
      y: y - PLACE.y - 24,
      draw: tongue,
      moves: {
        scaleY: i % 2 ? [1, 1.22, 0.94, 1.16, 0.9, 1.2, 1] : [1.14, 0.92, 1.2, 1, 1.18, 0.94, 1.14],
        scaleX: [1, 0.92, 1.05, 0.95, 1.04, 0.94, 1],
        rotation: i % 2 ? [-3, 4, -2, 3, -3] : [3, -3, 4, -2, 3],
      },
    }),
  );
  const embers = Array.from({ length: 18 }, (_, i): Layer => {
    const r = hash(`ember${i}`);
    // Spreads the starts over the first 2400, because an ember takes 2400 to rise and fade. The
    // last one starts at about 2267 and is gone at 4667, before the clip ends at 4800.
    const begin = (i / 18) * (NIGHT - 2400);
    return {
      w: 8,
      h: 8,
      x: (r % 600) - 300,
      y: ((r >>> 9) % 460) - 200,
      draw: (g) =>
        fill(g, disc(0, 0, 4), glowing(g, 0, 0, 4, '#fff3b0', clear('#ff9a34', 0.8), clear('#ff7a2a', 0))),
      alpha: keyed([0, 0], [begin, 0], [begin + 400, 0.9], [begin + 2400, 0]),
      moves: {
        x: keyed([0, 0], [begin, 0], [begin + 1200, 14], [begin + 2400, -6]),
        y: keyed([0, 0], [begin, 0], [begin + 2400, -130]),
      },
    };
  });
  return clip(NIGHT, [...fires, ...embers]);
}

const ENTRANCE = 900;

/** Light runs round the ring, and rises where the fighters will stand. */
function entrance(): Puppet {
  // The places where the light meets the ground, from left to right in a pair as x and y. The
  // later a place stands in the list, the later its column appears: the first starts at 160, the
  // last at 400, and they fade out together.
  const columns = [
    [17, -300],
    [-204, -190],
    [197, -134],
    [-145, 64],
    [76, 139],
  ].map(
    ([x = 0, y = 0], i): Layer => ({
      w: 150,
      h: 300,
      x,
      y: y - 120,
      // Three shapes lie over each other, and the narrower ones are brighter, so the column is
      // brightest along its middle. The curved foot of the widest reaches 149, just inside the
      // box, which ends at 150.
      draw(g) {
        for (const [wide, light] of [
          [1, 0.3],
          [0.8, 0.4],
          [0.55, 0.7],
        ] as const)
          fill(
            g,
            `M${-58 * wide} 134 L${-72 * wide} -150 L${72 * wide} -150 L${58 * wide} 134 Q0 ${134 + 30 * wide} ${-58 * wide} 134 Z`,
            shade(
              g,
              0,
              -150,
              0,
              150,
              clear('#fff3cf', 0),
              clear(gold.light, light / 2),
              clear('#ffffff', light),
            ),
          );
      },
      alpha: keyed([0, 0], [160 + i * 60, 0], [360 + i * 60, 1], [ENTRANCE, 0]),
      moves: { scaleX: keyed([0, 0.2], [160 + i * 60, 0.2, 'out'], [460 + i * 60, 1], [ENTRANCE, 1.1]) },
    }),
  );
  return clip(
    ENTRANCE,
    [
      {
        w: 560,
        h: 400,
        y: -78,
        draw(g) {
          stroke(g, oval(0, 0, 262, 184), clear(gold.plain, 0.5), 16);
          stroke(g, oval(0, 0, 262, 184), '#fff6d8', 5);
        },
        alpha: keyed([0, 0], [120, 1], [ENTRANCE, 0]),
        moves: both(keyed([0, 0.2, 'out'], [420, 1], [ENTRANCE, 1.06])),
      },
      ...columns,
    ],
    1,
  );
}

export const arenaClips: Record<string, () => Puppet> = {
  xingkong: night,
  donzuo01: entrance,
  // Rays behind a new grade.
  gongchengbazhai: () => rays(gold, 480),
  paiweitisheng: () => banner('名次提升', gold, -120),
};
