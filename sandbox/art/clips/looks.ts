/*
 * Builds short animated clips for the interface and the field, such as banners, pointers, glows,
 * bubbles, title frames, chests and gates. Apart from some small drawing helpers, a function here
 * passes `clip` a length in milliseconds and a list of layers, and returns the puppet. A layer has
 * a size, a drawing around its own middle, and optional keys for alpha and movement, where x and y
 * are offsets from the layer's own place. Later layers cover earlier ones, so light usually goes
 * first and words or sparks go last. Scatter is worked out from hashes and remainders, not from
 * chance.
 */
import { drawSign, type Sign } from '../draw/buttons';
import { drawMotif, type MotifName } from '../draw/motifs';
import { brushStroke, cloud, glint, halo } from '../draw/ornaments';
import { ribbon } from '../draw/panels';
import {
  apart,
  at,
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  hash,
  ink,
  oval,
  type Pen,
  poly,
  red,
  scarlet,
  shade,
  shadow,
  stroke,
  type Tone,
  texture,
  write,
} from '../draw/pen';
import { pavilion } from '../draw/scenes';
import { beastFace } from '../figures/armour';
import { lookOf } from '../figures/looks';
import { keyed, motion } from '../figures/motion';
import type { Puppet } from '../figures/puppets';
import { both, clip, type Layer, pulse, sparks } from './clip';

/** Large letters that fall into place in front of light and a stroke of ink. */
export function banner(text: string, tone: Tone = gold, y = 0): Puppet {
  // Longer texts get smaller letters, and the width follows from the size: four letters give 4 *
  // 82 * 1.02 + 40 = 375, six give 6 * 62 * 1.02 + 40 = 419.
  const size = text.length > 5 ? 62 : 82;
  const w = text.length * size * 1.02 + 40;
  // The letters shrink from 2.4 to slightly under full size at 220 ms, bounce to 1.04 and settle
  // at 420. Their alpha reaches 1 at the same 220, and the halo only begins to show at 180, so the
  // light seems to come from the impact.
  const land = keyed([0, 2.4, 'in'], [220, 0.94, 'out'], [320, 1.04, 'inOut'], [420, 1]);
  const layers: Layer[] = [
    {
      w: 560,
      h: 560,
      draw: (g: Pen) => halo(g, 0, 0, 276, tone.light, 16),
      alpha: keyed([0, 0], [180, 0], [360, 0.75], [1500, 0.5]),
      moves: { rotation: [0, 40], scaleY: [0.62, 0.62] },
    },
    {
      w: 600,
      h: 130,
      draw: (g: Pen) => brushStroke(g, -300, -60, 600, 120, ink.black, text),
      alpha: keyed([0, 0.4], [160, 1]),
      moves: { scaleX: keyed([0, 0.1, 'out'], [260, 1]) },
    },
    {
      w,
      h: size * 1.5,
      draw: (g: Pen) =>
        write(g, text, 0, 0, {
          size,
          glow: clear(tone.dark, 0.9),
          fill: shade(g, 0, -size / 2, 0, size / 2, '#ffffff', tone.light, tone.plain),
        }),
      alpha: keyed([0, 0], [60, 0.3], [220, 1]),
      moves: both(land),
    },
    ...sparks(7, w, size * 1.2, tone, text),
  ];
  // The shift is added to each finished layer, sparks included, so the banner moves as a whole. A
  // layer without a y counts as 0.
  return clip(
    1500,
    layers.map((layer) => ({ ...layer, y: (layer.y ?? 0) + y })),
    1,
  );
}

/**
 * The outline is drawn in its own coordinates, with the fingertip near 22, 7; the shift brings
 * that tip close to the origin, which is where the pointer aims. The shift stays on the pen when
 * the function returns.
 */
const hand = (g: Pen) => {
  g.translate(-20, -34);
  fill(g, oval(22, 12, 15, 15), glowing(g, 22, 12, 15, 'rgba(255,240,170,.9)', 'rgba(255,220,120,0)'));
  const d =
    'M17 12 C17 5 27 5 27 12 L28 34 C31 30 36 31 37 36 C40 33 45 35 45 40 C49 38 53 41 52 46 C53 60 48 70 40 76 L20 76 C14 66 8 58 4 48 C2 42 9 39 12 44 L17 50 Z';
  stroke(g, d, ink.black, 6);
  fill(g, d, shade(g, 0, 6, 0, 76, '#fff4e2', '#fbd3aa', '#e6a875'));
  stroke(g, 'M28 34 L28 44 M37 36 L37 46 M45 41 L45 49', '#b5734a', 1.8);
  // The cuff starts at 74 and the hand ends at 76, so the cuff has to come last to cover the open
  // wrist.
  const cuff = 'M18 74 L42 74 L44 84 L16 84 Z';
  stroke(g, cuff, ink.black, 5);
  fill(g, cuff, red.plain);
};

/**
 * The ring is clear at both ends of the loop, which hides its leap from 1.2 back to 0.3. The hand
 * reaches its target at the middle key, when the ring is brightest.
 */
export const pointer = () =>
  clip(900, [
    {
      w: 90,
      h: 90,
      draw: (g) => stroke(g, disc(0, 0, 34), gold.light, 5),
      alpha: [0, 1, 0],
      moves: both(keyed([0, 0.3], [450, 0.5], [900, 1.2])),
    },
    // The hand points from below and from the side, so that it does not hide the word on the button.
    {
      ...{ w: 150, h: 150, x: 38, y: 36 },
      draw: (g) => at(g, 0, 0, 1, () => hand(g), -30),
      moves: { x: [10, 0, 10], y: [14, 0, 14] },
    },
  ]);

/**
 * The arrow nudges 9 along its own axis and returns: 'left' gives x keys of 0, -9, 0. A sign that
 * is not left, right or up moves downwards.
 */
export const arrow = (sign: Sign) => {
  const along = sign === 'left' || sign === 'right' ? 'x' : 'y';
  const way = sign === 'left' || sign === 'up' ? -1 : 1;
  return clip(800, [
    {
      w: 60,
      h: 60,
      draw: (g) => drawSign(g, 0, 0, 46, sign, gold.light),
      moves: { [along]: [0, 9 * way, 0] },
      alpha: [1, 0.75, 1],
    },
  ]);
};

/** A frame of light round a cell, for something that the player can claim or has chosen. */
export function cellGlow(round: boolean, tone: Tone, size = 98, height = size): Puppet {
  // A round frame takes its radius from `size` alone; `height` shapes only the box and the layer.
  const r = size / 2;
  const high = height / 2;
  const shape = (inset: number) =>
    round ? disc(0, 0, r - inset) : box(-r + inset, -high + inset, size - inset * 2, height - inset * 2, 12);
  return clip(1200, [
    {
      w: size + 44,
      h: height + 44,
      draw(g) {
        // The shadow is set inside `apart` so that it belongs to these wide strokes and not to the
        // thin ones after them. Stroking three times builds up a stronger glow.
        apart(g, () => {
          shadow(g, tone.plain, 16);
          for (let i = 0; i < 3; i++) stroke(g, shape(1), clear(tone.plain, 0.9), 4);
        });
        stroke(g, shape(1), clear(tone.light, 0.9), 3);
        stroke(g, shape(1), '#ffffff', 1);
      },
      alpha: pulse,
      moves: both([0.99, 1.04, 0.99]),
    },
    ...[0, 600].map((shift): Layer => {
      // Two glints follow the same closed path, whose last point repeats the first so that the
      // loop has no jump.
      const path: [number, number][] = round
        ? [
            [0, -r],
            [r, 0],
            [0, r],
            [-r, 0],
            [0, -r],
          ]
        : [
            [-r, -high],
            [r, -high],
            [r, high],
            [-r, high],
            [-r, -high],
          ];
      // The second glint starts half a lap ahead. Points 2, 3, 0, 1, 2 replace 0, 1, 2, 3, 0, so
      // on a box it sets out from the lower right corner while the first leaves the upper left.
      // `shift` serves only as a flag here.
      const turned = shift ? [...path.slice(2, 4), ...path.slice(0, 3)] : path;
      return {
        w: 34,
        h: 34,
        draw: (g) => glint(g, 0, 0, 17, tone.light),
        moves: { x: turned.map(([x]) => x), y: turned.map(([, y]) => y) },
      };
    }),
  ]);
}

export const groundRing = (tone: Tone) =>
  clip(2600, [
    {
      w: 170,
      h: 80,
      draw: (g) => {
        // Everything after this is drawn as a flat circle and squashed to lie on the ground: a
        // radius of 80 becomes 33.6 in height, which fits the layer's 80.
        g.scale(1, 0.42);
        fill(
          g,
          disc(0, 0, 80),
          glowing(g, 0, 0, 80, clear(tone.plain, 0.5), clear(tone.plain, 0.3), clear(tone.plain, 0)),
        );
        stroke(g, disc(0, 0, 66), clear(tone.light, 0.95), 5);
        stroke(g, disc(0, 0, 54), clear(tone.plain, 0.9), 2.4);
        for (let i = 0; i < 8; i++) {
          // The turns add up, one eighth at a time, so the eight diamonds go once round the ring.
          // Because the squash was set first, they lie flat with it.
          g.rotate(Math.PI / 4);
          fill(
            g,
            poly([
              [60, -6],
              [72, 0],
              [60, 6],
              [50, 0],
            ]),
            tone.light,
          );
        }
      },
      alpha: pulse,
      moves: both([1, 1.06, 1]),
    },
    {
      w: 150,
      h: 110,
      y: -34,
      // A shaft of light that widens towards the ground and fades out at the top.
      draw: (g) =>
        fill(
          g,
          'M-66 50 L-40 -50 L40 -50 L66 50 Z',
          shade(g, 0, -50, 0, 50, clear(tone.light, 0), clear(tone.plain, 0.32)),
        ),
      alpha: [0.5, 1, 0.5],
    },
  ]);

export const rays = (tone: Tone, size = 600) =>
  clip(9000, [
    {
      w: size,
      h: size,
      // The radius stays 4 inside the edge of the layer, 296 for a size of 600. The turn is linear
      // and ends on 360 at the full 9000 ms, so the loop shows no seam.
      draw: (g) => halo(g, 0, 0, size / 2 - 4, tone.light, 18),
      moves: {
        rotation: [
          [0, 0, 'linear'],
          [9000, 360],
        ],
      },
      alpha: [0.75, 1, 0.75],
    },
    ...sparks(8, size * 0.7, size * 0.6, tone, `rays${size}`),
  ]);

export const flare = (tone: Tone) =>
  clip(
    800,
    [
      {
        w: 600,
        h: 600,
        // The light flashes up within 90 ms and is gone at 700, before the clip ends at 800, while
        // it goes on growing.
        draw: (g) => halo(g, 0, 0, 296, tone.light, 22),
        alpha: keyed([0, 0], [90, 1], [260, 0.6], [700, 0]),
        moves: { ...both(keyed([0, 0.3, 'out'], [420, 1.2], [800, 1.4])), rotation: [0, 24] },
      },
      ...sparks(12, 420, 460, tone, 'flare'),
    ],
    1,
  );

/** An empty speech bubble, 76 wide. */
export function bubblePlate(g: Pen): void {
  // The body reaches from -38 to 28, so its middle is at -5, and the tail goes on down to 42. That
  // is why drawings for the bubble are placed at 0, -5.
  const d =
    'M-34 -38 L34 -38 Q38 -38 38 -34 L38 24 Q38 28 34 28 L9 28 L0 42 L-9 28 L-34 28 Q-38 28 -38 24 L-38 -34 Q-38 -38 -34 -38 Z';
  stroke(g, d, ink.black, 5);
  fill(g, d, shade(g, 0, -38, 0, 30, '#fffbee', '#ecd9af'));
  stroke(g, d, bronze.plain, 2);
}

/** A speech bubble with a motif. */
export const hint = (name: MotifName, tone: Tone | undefined) =>
  bubble((g) => drawMotif(g, name, 0, -5, 56, tone ?? scarlet));

/** A speech bubble with a drawing, whose middle is at 0, -5. */
export const bubble = (draw: Layer['draw']) =>
  clip(1400, [
    {
      w: 84,
      h: 92,
      draw(g) {
        // The plate comes first and the given drawing is painted over it on the same pen, so both
        // bob together in one layer.
        bubblePlate(g);
        draw(g);
      },
      moves: { y: [0, -7, 0] },
    },
  ]);

/** A motif that floats and gleams, for famed weapons, treasures and special items. */
export const floating = (name: MotifName, tone: Tone, size = 130) =>
  hovering((g) => drawMotif(g, name, 0, 0, size, tone), name, tone, size);

/** A drawing that hovers in its own light. `size` is the width of the drawing. */
export const hovering = (draw: Layer['draw'], seed: string, tone: Tone, size: number) =>
  clip(2400, [
    {
      w: size * 1.7,
      h: size * 1.7,
      // The halo's radius of 0.84 of `size` just fits the layer, whose half width is 0.85. For a
      // size of 130 that is 109.2 within 110.5.
      draw: (g) => halo(g, 0, 0, size * 0.84, tone.light, 10),
      alpha: pulse,
      moves: { rotation: [0, 60] },
    },
    {
      w: size * 1.1,
      h: size * 1.1,
      draw,
      moves: { y: [0, -9, 0], rotation: [-2, 2, -2] },
    },
    ...sparks(4, size, size, tone, seed),
  ]);

/** The frame that a title puts round a portrait, with the name of the title below. */
export function titleFrame(text: string, tone: Tone): Puppet {
  const layers: Layer[] = [
    {
      w: 132,
      h: 132,
      draw(g) {
        // The black ring is 11 wide and the metal one over it 7.6, which leaves an outline of 1.7
        // on both sides.
        stroke(g, disc(0, 0, 51), ink.black, 11);
        stroke(
          g,
          disc(0, 0, 51),
          shade(g, 0, -52, 0, 52, tone.light, tone.plain, tone.dark, tone.plain),
          7.6,
        );
        stroke(g, disc(0, 0, 52.4), clear('#ffffff', 0.6), 1.2);
        // With an empty text the frame is just the ring; leaves, gem, ribbon and glint are left
        // out.
        if (!text) return;
        for (const flip of [1, -1])
          for (let i = 0; i < 5; i++) {
            // The leaves sit at 20, 42, 64, 86 and 108 degrees, from the side down past the
            // bottom, since y grows downwards. The first is at about 52, 13. The mirror is applied
            // before the shift, so the other side gets the same wreath reversed.
            const a = ((20 + i * 22) * Math.PI) / 180;
            apart(g, () => {
              g.scale(flip, 1);
              g.translate(Math.cos(a) * 55, Math.sin(a) * 55 - 6);
              g.rotate(a + 0.9);
              fill(g, 'M0 -13 Q9 0 0 11 Q-9 0 0 -13 Z', shade(g, -6, 0, 6, 0, tone.light, tone.dark));
              stroke(g, 'M0 -13 Q9 0 0 11 Q-9 0 0 -13 Z', ink.black, 1.6);
            });
          }
        fill(
          g,
          poly([
            [0, -65],
            [9, -54],
            [0, -43],
            [-9, -54],
          ]),
          shade(g, 0, -64, 0, -44, '#ffffff', tone.plain),
        );
        stroke(
          g,
          poly([
            [0, -65],
            [9, -54],
            [0, -43],
            [-9, -54],
          ]),
          ink.black,
          2,
        );
      },
    },
  ];
  if (text) {
    // The ribbon never gets narrower than 92: two letters would need 76 and get 92, four get 118.
    // The text has to fit in 30 less than that, which keeps it off the ends.
    const w = Math.max(92, text.length * 21 + 34);
    layers.push(
      {
        w,
        h: 34,
        y: 52,
        draw(g) {
          apart(g, () => {
            g.translate(-w / 2, -17);
            ribbon(g, w, 34, [tone.plain, tone.deep]);
          });
          write(g, text, 0, 0, { size: 21, fit: w - 30 });
        },
      },
      {
        w: 30,
        h: 30,
        y: -54,
        draw: (g) => glint(g, 0, 0, 15),
        alpha: [0, 1, 0],
        moves: { rotation: [0, 90] },
      },
    );
  }
  return clip(2200, layers);
}

/**
 * `fullness` works in steps: at 0 the chest is bare, above 0 it gets light and a heap of coins,
 * and above 1 also ingots on top, sparks and a shake.
 */
export const chestClip = (fullness: number, tone = scarlet) =>
  clip(1500, [
    ...(fullness > 0
      ? [
          {
            w: 190,
            h: 150,
            y: -18,
            draw: (g: Pen) => halo(g, 0, 0, 74, gold.light, 12),
            alpha: pulse,
          } satisfies Layer,
        ]
      : []),
    {
      w: 120,
      h: 110,
      draw(g) {
        // The heap is drawn before the chest, so the chest stands in front of it. Remainders
        // spread the pieces the same way every time: i = 3 gives x = 87 % 84 - 42 = -39 and y = 28
        // + 39 % 14 = 39. A fullness of 1 makes 8 pieces, and every third is an ingot.
        if (fullness > 0)
          for (let i = 0; i < 4 + fullness * 4; i++)
            drawMotif(g, i % 3 ? 'coin' : 'ingot', ((i * 29) % 84) - 42, 28 + ((i * 13) % 14), 26);
        drawMotif(g, 'chest', 0, -4, 96, tone);
        if (fullness > 1)
          for (let i = 0; i < 5; i++) drawMotif(g, 'ingot', i * 15 - 30, -30 - (i % 2) * 7, 32);
      },
      moves:
        fullness > 1
          ? {
              rotation: keyed([0, 0], [900, 0], [980, -5], [1080, 5], [1180, -4], [1280, 3], [1360, 0]),
              y: keyed([0, 0], [900, 0], [1080, -8], [1300, 0]),
            }
          : { scaleY: [1, 1.02, 1] },
    },
    ...(fullness > 1 ? sparks(5, 110, 80, gold, 'chest') : []),
  ]);

/** An obstacle on the field, which shakes when it is hit. */
export function standing(draw: (g: Pen) => void, w = 130, h = 130): Puppet {
  // The motions address `part0`, the single layer of this clip; a second layer would not shake or
  // fall with it.
  const shake = motion(600, { part0: { rotation: [0, -7, 6, -4, 0], x: [0, -5, 4, 0] } }, {}, 1);
  // The drawing tips over by 70 degrees and sinks, and stays opaque for the first part of the fall
  // before it fades.
  const fall = motion(600, { part0: { rotation: [0, 70], y: [0, 24] } }, { part0: { alpha: [1, 1, 0] } }, 1);
  return clip(2000, [{ w, h, y: -14, draw, moves: { scaleY: [1, 1.012, 1] } }], 0, {
    shoushang: shake,
    siwang: fall,
    gongji: shake,
    shifa: shake,
  });
}

export const building = (name: string) =>
  standing(
    (g) => {
      fill(g, oval(0, 52, 84, 26), clear('#3a2414', 0.4));
      fill(g, oval(0, 48, 78, 22), shade(g, 0, 28, 0, 70, '#c9a772', '#8d6a3f'));
      // Colour and the last argument both come from the hash of the name, so a building keeps its
      // look. A hash of 7 would give the second colour and 1 + 1 = 2.
      pavilion(g, 0, 56, 118, '#e7cf9f', pick3(name), 1 + (hash(name) % 2));
    },
    190,
    190,
  );

/**
 * The remainder must be 0, 1 or 2. The cast silences the compiler, so a list of another length
 * needs the divisor changed too.
 */
const pick3 = (name: string) => [red.dark, '#2c5a52', '#4a3a6a'][hash(name) % 3] as string;

export const letters = (text: string, tone: Tone, size = 34) =>
  clip(1600, [
    {
      w: text.length * size + 60,
      h: size * 2,
      draw(g) {
        // The ribbon is 14 narrower than the layer: two letters of 34 give a ribbon of 114 in a
        // layer of 128.
        const w = text.length * size + 46;
        apart(g, () => {
          g.translate(-w / 2, -size * 0.75);
          ribbon(g, w, size * 1.5, [tone.plain, tone.deep]);
        });
        write(g, text, 0, 0, { size });
      },
      moves: both([1, 1.05, 1]),
    },
  ]);

export const count = () =>
  clip(
    3000,
    [3, 2, 1].map(
      (n, i): Layer => ({
        w: 200,
        h: 200,
        // The three numbers lie on the same spot and take turns of a second. The 'step' key holds
        // the later ones at 0 until their own start, so 2 appears at 1000, holds to 1700 and is
        // gone at 2000. The first has to start at 1, as it has no wait.
        draw: (g) => write(g, String(n), 0, 0, { size: 170 }),
        alpha: keyed([0, i ? 0 : 1, 'step'], [i * 1000, 1], [i * 1000 + 700, 1], [i * 1000 + 1000, 0]),
        moves: both(keyed([0, 1.8], [i * 1000, 1.8, 'out'], [i * 1000 + 250, 1], [i * 1000 + 1000, 0.9])),
      }),
    ),
    1,
  );

export const versus = () =>
  clip(
    1200,
    [
      {
        w: 460,
        h: 460,
        draw: (g) => halo(g, 0, 0, 226, '#ffb067', 20),
        alpha: keyed([0, 0], [240, 1], [1200, 0.5]),
        moves: { rotation: [0, 30] },
      },
      {
        w: 150,
        h: 200,
        x: -62,
        // V comes from the upper left and S from the lower right. Both arrive at 220 ms, just
        // before the halo is brightest at 240.
        draw: (g) =>
          write(g, 'V', 0, 0, { size: 170, fill: shade(g, 0, -70, 0, 70, '#fff', blue.light, blue.plain) }),
        moves: { x: keyed([0, -420, 'in'], [220, 0]), y: keyed([0, -80, 'in'], [220, 0]) },
      },
      {
        w: 150,
        h: 200,
        x: 58,
        draw: (g) =>
          write(g, 'S', 0, 0, {
            size: 170,
            fill: shade(g, 0, -70, 0, 70, '#fff', scarlet.light, scarlet.plain),
          }),
        moves: { x: keyed([0, 420, 'in'], [220, 0]), y: keyed([0, 80, 'in'], [220, 0]) },
      },
      ...sparks(6, 260, 160, gold, 'vs'),
    ],
    1,
  );

/** Where the knocker hangs, relative to the middle of its side of the gate. */
const KNOCKER = { x: 60, y: 14 };

/**
 * One side of a gate: red boards with bronze bands and studs, and a beast's head that holds the knocker in its teeth.
 */
function leafOfGate(g: Pen, side: number) {
  // The leaf fills its layer of 330 by 1140 exactly. `side` is -1 for the left leaf and 1 for the
  // right; it reverses the shading and moves the knocker and the metal edge to where the leaves
  // meet.
  const leaf = box(-165, -570, 330, 1140);
  fill(g, leaf, shade(g, -165 * side, 0, 165 * side, 0, '#b63a2e', '#94271f', '#6e1a17'));
  texture(g, leaf, 'wood', 0.55);
  for (let x = -110; x <= 110; x += 55) fill(g, box(x - 1.5, -570, 3, 1140), clear(ink.black, 0.35));
  for (const y of [-352, 364]) {
    fill(g, box(-165, y - 38, 330, 76), ink.black);
    fill(g, box(-165, y - 34, 330, 68), shade(g, 0, y - 34, 0, y + 34, gold.light, gold.plain, gold.dark));
    for (const x of [-110, 0, 110]) cloud(g, x, y - 6, 68, gold.deep, side, 3);
  }
  const [x, y] = [-side * KNOCKER.x, KNOCKER.y];
  for (let sy = -268; sy < 330; sy += 70)
    for (let sx = -120; sx <= 120; sx += 60) {
      // Studs near the knocker are left out. The clear circle is centred 20 below the knocker,
      // because the ring hangs under the head. On the right leaf, with the knocker at -60, 14, the
      // stud at -120, 12 is 64 away and is skipped; the one at 60, 12 is 122 away and stays.
      if (Math.hypot(sx - x, sy - y - 20) < 112) continue;
      fill(g, disc(sx, sy + 3, 15), clear(ink.black, 0.5));
      fill(g, disc(sx, sy, 14), glowing(g, sx - 4, sy - 5, 19, '#fff3c0', bronze.plain, bronze.dark));
    }
  fill(g, disc(x, y + 8, 84), clear(ink.black, 0.4));
  stroke(g, disc(x, y, 78), ink.black, 8);
  fill(g, disc(x, y, 78), shade(g, 0, y - 78, 0, y + 78, bronze.plain, bronze.dark, bronze.deep));
  stroke(g, disc(x, y, 70), clear(bronze.light, 0.7), 3);
  beastFace({ g, pen: 1.2, look: lookOf('guanyu') }, x, y - 8, 3.5, gold);
  // The ring is drawn after the face, so that it passes in front of the mouth.
  stroke(g, disc(x, y + 66, 40), ink.black, 17);
  stroke(g, disc(x, y + 66, 40), shade(g, 0, y + 20, 0, y + 110, gold.light, gold.plain, gold.dark), 10);
  // The inner edge: the left side of the right leaf, or 165 - 16 = 149 on the left leaf, so that
  // the strip ends flush with the boards.
  const edge = side > 0 ? -165 : 149;
  fill(g, box(edge, -570, 16, 1140), ink.black);
  fill(g, box(edge, -570, 13, 1140), shade(g, edge, 0, edge + 13, 0, bronze.dark, bronze.light, bronze.dark));
}

/** A palace gate that falls shut over the whole screen and opens again. */
export const doors = () =>
  clip(
    1400,
    [-1, 1].map(
      (side): Layer => ({
        w: 330,
        h: 1140,
        x: side * 160,
        // A leaf is 330 wide and centred 160 from the middle, so the shut leaves overlap by 10 and
        // leave no gap. They are shut from 180 to 420 ms; the narrower scale while open makes them
        // seem to swing.
        draw: (g) => leafOfGate(g, side),
        moves: {
          x: keyed([0, side * 340, 'out'], [180, 0], [420, 0, 'in'], [1300, side * 340]),
          scaleX: keyed([0, 0.6, 'out'], [180, 1], [420, 1, 'in'], [1300, 0.6]),
        },
      }),
    ),
    1,
  );

const petal = (g: Pen) =>
  fill(g, 'M0 -11 Q11 -5 4 10 Q-10 6 0 -11 Z', shade(g, 0, -11, 0, 10, '#fff0f2', '#f59cb0'));

/** Petals that burst out of the middle and sink. */
export const blossom = () =>
  clip(
    2000,
    Array.from({ length: 28 }, (_, i): Layer => {
      // The hash gives a petal its own distance, from 130 to 259, and its own spin, while the
      // angles are evenly spaced. The height is multiplied by 0.7, which flattens the burst into
      // an oval.
      const r = hash(`blossom${i}`);
      const angle = (i / 28) * Math.PI * 2;
      const far = 130 + (r % 130);
      const [x, y] = [Math.cos(angle) * far, Math.sin(angle) * far * 0.7];
      return {
        w: 26,
        h: 26,
        draw: petal,
        moves: {
          x: keyed([0, 0, 'out'], [700, x], [2000, x * 1.15]),
          y: keyed([0, 0, 'out'], [700, y], [2000, y + 110]),
          rotation: [0, 200 + (r % 260)],
        },
        alpha: keyed([0, 0], [120, 1], [1300, 1], [2000, 0]),
      };
    }),
    1,
  );

export const petals = () =>
  clip(
    6000,
    Array.from({ length: 16 }, (_, i): Layer => {
      const r = hash(`petal${i}`);
      const from = (r % 640) - 320;
      // The shift drops the low bits of the hash, so the starting height is not tied to the
      // sideways place, which uses the whole value. Half of it raises the petal by up to 499.5.
      const begin = -((r >>> 9) % 1000);
      return {
        w: 26,
        h: 26,
        x: from,
        y: begin * 0.5,
        draw: petal,
        moves: {
          y: [
            [0, -420, 'linear'],
            [6000, 760],
          ],
          x: [0, 60, -20, 50],
          rotation: [
            [0, 0, 'linear'],
            [6000, 360 + (r % 360)],
          ],
        },
        alpha: [0, 1, 1, 0],
      };
    }),
  );

/**
 * Seven birds in a staggered flock: bird 5 starts at x = -300 + 52 = -248 and y = -360 + 95 =
 * -265. The wings have 41 alternating keys, an odd number, so they begin and end fully spread
 * after 20 beats.
 */
export const flock = () =>
  clip(
    9000,
    Array.from(
      { length: 7 },
      (_, i): Layer => ({
        w: 50,
        h: 34,
        x: -300 + (i % 4) * 52,
        y: -360 + i * 19,
        draw: (g) => {
          g.lineCap = 'round';
          stroke(g, 'M-20 -6 Q-9 -15 0 0 Q9 -15 20 -6', '#3a2a24', 4);
        },
        moves: {
          x: [
            [0, -120, 'linear'],
            [9000, 640],
          ],
          y: [0, -40, 20, -60],
          scaleY: Array.from({ length: 41 }, (_, k) => (k % 2 ? 0.25 : 1)),
        },
      }),
    ),
  );

export const spinner = () =>
  clip(1600, [
    {
      w: 110,
      h: 110,
      draw(g) {
        stroke(g, disc(0, 0, 44), ink.black, 13);
        // The gradient fades along the diagonal, which gives the ring a bright head and a thin
        // tail. The glint at -31, -31 lies on the ring at the bright end.
        stroke(
          g,
          disc(0, 0, 44),
          shade(g, -44, -44, 44, 44, clear(gold.light, 1), clear(gold.plain, 0.8), clear(gold.dark, 0.05)),
          8,
        );
        glint(g, -31, -31, 17);
      },
      moves: {
        rotation: [
          [0, 0, 'linear'],
          [1600, 360],
        ],
      },
    },
    {
      w: 74,
      h: 74,
      draw(g) {
        fill(g, disc(0, 0, 32), '#f6ead0');
        fill(g, 'M0 -32 C42 -32 42 32 0 32 C-18 32 -18 0 0 0 C18 0 18 -32 0 -32 Z', ink.black);
        fill(g, disc(0, -16, 5), ink.black);
        fill(g, disc(0, 16, 5), '#f6ead0');
        stroke(g, disc(0, 0, 32), bronze.dark, 3);
      },
      moves: {
        rotation: [
          [0, 0, 'linear'],
          [1600, -180],
        ],
      },
    },
  ]);

export const orb = () =>
  clip(1000, [
    {
      w: 90,
      h: 90,
      draw: (g) => halo(g, 0, 0, 42, gold.light, 8),
      moves: {
        rotation: [
          [0, 0, 'linear'],
          [1000, 90],
        ],
      },
      alpha: pulse,
    },
    {
      w: 34,
      h: 34,
      // The light's centre is up and to the left of the disc's, which makes the disc look like a
      // ball.
      draw: (g) => fill(g, disc(0, 0, 15), glowing(g, -4, -4, 18, '#ffffff', gold.light, gold.plain)),
      moves: both([1, 1.14, 1]),
    },
  ]);

export const flame = (tone: Tone) =>
  clip(
    900,
    [-22, 0, 22].map(
      (x, i): Layer => ({
        w: 70,
        h: 90,
        x,
        y: i === 1 ? -10 : 4,
        // The middle flame is larger, sits higher and flickers to other keys than its neighbours,
        // so the three do not move as one. Their first and last scales match, which keeps the loop
        // smooth.
        draw: (g) => drawMotif(g, 'fire', 0, 0, i === 1 ? 82 : 58, tone),
        moves: { scaleY: i % 2 ? [1, 1.14, 0.96, 1] : [1.06, 0.92, 1.1, 1.06], scaleX: [1, 0.94, 1] },
      }),
    ),
  );

export const clouds = () =>
  clip(
    8000,
    [0, 1, 2].map(
      (i): Layer => ({
        w: 300,
        h: 120,
        x: i * 90 - 90,
        y: i * 34 - 30,
        draw: (g) => {
          // Soft puffs go under the drawn cloud to give it body. The layers step down to the
          // right, and the middle one drifts against the other two.
          for (const [x, y, r] of [
            [-80, 12, 34],
            [-36, -6, 44],
            [20, -2, 50],
            [74, 12, 36],
          ] as const)
            fill(
              g,
              disc(x, y, r),
              glowing(g, x, y, r, 'rgba(255,252,240,.85)', 'rgba(255,250,235,.5)', 'rgba(255,250,235,0)'),
            );
          cloud(g, 0, 0, 120, '#ffffff', i % 2 ? 1 : -1, 2);
        },
        moves: { x: [0, 26 * (i % 2 ? 1 : -1), 0] },
      }),
    ),
  );

/**
 * `places` holds the x positions; the height is fixed at 16. An empty list draws nothing, and
 * where motifs overlap, the later one is on top.
 */
export function row(g: Pen, name: MotifName, places: readonly number[], size: number, tone: Tone) {
  for (const x of places) drawMotif(g, name, x, 16, size, tone);
}
