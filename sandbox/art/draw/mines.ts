/*
 * Draws a mine cave and the heaps of ore in it. `cave` paints from back to front: background, wall
 * of blocks, stepped ground, tunnel, rails, light, side walls, roof, then crystals and ore, so the
 * order of the calls decides what hides what. One seeded `next` is handed through the helpers;
 * adding, removing or moving a call to it changes the shapes that come later. `track` and `mouth`
 * both use `MOUTH`, so that rails and tunnel meet.
 */
import { lantern } from './houses';
import { glint } from './ornaments';
import {
  at,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inked,
  inside,
  mix,
  orange,
  oval,
  type Pen,
  poly,
  random,
  shade,
  stroke,
  type Tone,
  texture,
} from './pen';

const steel: Tone = { light: '#c2d2de', plain: '#7890a4', dark: '#445a70', deep: '#22303e' };

/** Copper, iron, silver and gold. */
const METALS: readonly Tone[] = [orange, steel, grey, gold];

/**
 * Centre x, centre y and radius. The order is the painting order: the small lumps at the end lie
 * in front of the big ones.
 */
const LUMPS = [
  [-34, 4, 26],
  [34, 6, 25],
  [0, -12, 32],
  [-12, 16, 20],
  [20, 18, 18],
] as const;

/** A heap of ore on the ground, about 120 wide. `kind` runs from 1 to 4: copper, iron, silver, gold. */
export function ores(g: Pen, kind: number) {
  // `kind` 1 takes the first entry. A number outside 1 to 4 finds nothing and gets the same grey
  // as silver.
  const tone = METALS[kind - 1] ?? grey;
  fill(g, oval(0, 32, 64, 14), clear(ink.black, 0.35));
  for (const [x, y, r] of LUMPS) {
    const lump = `M${x - r} ${y + r * 0.7} L${x - r * 0.8} ${y - r * 0.3} L${x - r * 0.2} ${y - r} L${x + r * 0.6} ${y - r * 0.7} L${x + r} ${y + r * 0.2} L${x + r * 0.7} ${y + r * 0.8} Z`;
    inked(g, lump, shade(g, x - r, y - r, x + r, y + r, tone.light, tone.plain, tone.dark), ink.black, 3.4);
    // Three ridges meet at a point just above the centre and split the lump into facets. Two of
    // them end on corners of `lump`, so both paths must change together.
    stroke(
      g,
      `M${x - r * 0.2} ${y - r} L${x} ${y - r * 0.1} L${x + r} ${y + r * 0.2} M${x} ${y - r * 0.1} L${x - r * 0.3} ${y + r * 0.7}`,
      clear(tone.deep, 0.55),
      2,
    );
  }
  for (const [x, y, r] of [
    [-30, -12, 8],
    [10, -28, 10],
    [38, -6, 7],
  ] as const)
    glint(g, x, y, r, tone.light);
}

/** The colours of the rock and the light in each layer. The deeper ones look stranger. */
const LAYERS: readonly (readonly [rock: string, far: string, glow: string, floor: string])[] = [
  ['#4e3828', '#8f6c48', '#ffca7a', '#86664a'],
  ['#333c46', '#5f7684', '#9fe0ff', '#5f6d77'],
  ['#382941', '#704c80', '#f0a8ff', '#66506f'],
  ['#3f1f1b', '#7c3c2c', '#ff9a4a', '#6b3f36'],
];

/** Where the rails come out of the tunnel. */
const MOUTH = { x: 322, y: 250 };
const beams = ['#a8703f', '#7a4a2a', '#45291a'] as const;

/** The rails from the lower edge to `MOUTH`, with the size of a sleeper at each place. They start vertically. */
const track = (h: number) =>
  Array.from({ length: 25 }, (_, i) => {
    const t = i / 24;
    const bend = t ** 1.7;
    // At `t` 1 this gives x 330 + 57.5 - 65, about 322, which is `MOUTH.x`, with y 250 and size
    // 0.28. The x comes from these constants alone, so moving `MOUTH.x` means adjusting them too.
    return { x: 330 + Math.sin(bend * 2.5) * 96 - bend * 65, y: h - t * (h - MOUTH.y), size: 1 - t * 0.72 };
  });

/** Ground worn into steps. Each has a bright edge, and lies in the shadow of the one behind it. */
function steps(g: Pen, w: number, h: number, floor: string, glow: string, next: () => number) {
  for (let i = 0; i < 6; i++) {
    const y = 268 + i * 152;
    const edge: [number, number][] = [];
    for (let x = -20; x <= w + 40; x += 48 + next() * 46) edge.push([x, y + (next() - 0.5) * 40]);
    const line = edge.map(([x, y], k) => `${k ? 'L' : 'M'}${x} ${y}`).join(' ');
    // A step fills down to the lower edge of the canvas and the next one covers it. The share of
    // black grows from 0.05 to 0.3 towards the viewer.
    const colour = mix(floor, ink.black, 0.05 + i * 0.05);
    fill(
      g,
      `${line} L${w + 40} ${h} L-20 ${h} Z`,
      shade(g, 0, y - 20, 0, y + 150, mix(colour, glow, 0.16), colour, mix(colour, ink.black, 0.28)),
    );
    stroke(g, line, clear(ink.black, 0.5), 5);
    // The bright line lies 4 below the dark one; `restore` undoes the shift before the next step.
    g.save();
    g.translate(0, 4);
    stroke(g, line, clear(mix(floor, glow, 0.5), 0.55), 2.4);
    g.restore();
  }
  for (let i = 0; i < 150; i++) {
    // One number sets both place and size, so pebbles further down can be larger: the radius is 2
    // at `depth` 0 and can come close to 8 at the lower edge.
    const depth = next();
    const [x, y, r] = [next() * w, 290 + depth * (h - 290), 2 + depth * 6 * next()];
    fill(g, oval(x + 1, y + r * 0.5, r * 1.3, r * 0.6), clear(ink.black, 0.4));
    fill(g, oval(x, y, r, r * 0.68), mix(floor, i % 3 ? '#ffffff' : glow, 0.1 + next() * 0.22));
  }
}

function rails(g: Pen, h: number) {
  const places = track(h);
  for (const { x, y, size } of places) {
    const sleeper = `M${x - 60 * size} ${y} L${x + 60 * size} ${y}`;
    stroke(g, sleeper, clear(ink.black, 0.55), 18 * size);
    stroke(g, sleeper, '#85603e', 11 * size);
    stroke(
      g,
      `M${x - 58 * size} ${y - 4 * size} L${x + 58 * size} ${y - 4 * size}`,
      clear('#d9a873', 0.5),
      2 * size,
    );
  }
  // The rails lie 40 from the middle at full size, so the gap narrows from 80 to about 22 at the
  // tunnel. The three widths give an outline, the metal and a highlight.
  for (const side of [-40, 40]) {
    const rail = places.map(({ x, y, size }, i) => `${i ? 'L' : 'M'}${x + side * size} ${y}`).join(' ');
    stroke(g, rail, clear(ink.black, 0.7), 8);
    stroke(g, rail, '#8e9aa5', 4.4);
    stroke(g, rail, clear('#ffffff', 0.5), 1.2);
  }
}

/** The blocks of rock at the far end. */
function backWall(g: Pen, w: number, rock: string, far: string, next: () => number) {
  fill(g, box(0, 0, w, 300), shade(g, 0, 90, 0, 280, mix(rock, ink.black, 0.3), mix(rock, far, 0.55)));
  // Odd rows shift by 44, half the pitch of 88, as in brickwork.
  for (let row = 0; row < 5; row++)
    for (let x = -30 + (row % 2) * 44; x < w; x += 88) {
      const [left, top] = [x + next() * 14, 84 + row * 40 + next() * 10];
      const block = `M${left} ${top + 6} L${left + 34} ${top} L${left + 82} ${top + 8} L${left + 78} ${top + 38} L${left + 4} ${top + 36} Z`;
      fill(g, block, clear(next() < 0.5 ? far : ink.black, 0.1 + next() * 0.16));
      stroke(g, block, clear(ink.black, 0.24), 2);
    }
}

/** The tunnel from which the rails come, supported by timber. */
function mouth(g: Pen, rock: string) {
  const { x, y } = MOUTH;
  const hole = `M${x - 66} ${y + 4} L${x - 58} ${y - 96} L${x + 58} ${y - 96} L${x + 66} ${y + 4} Z`;
  fill(g, hole, shade(g, 0, y - 96, 0, y + 4, '#050303', '#120c0a', mix(rock, ink.black, 0.4)));
  for (const side of [-1, 1])
    inked(
      g,
      poly([
        [x + side * 76, y + 10],
        [x + side * 66, y - 104],
        [x + side * 50, y - 104],
        [x + side * 58, y + 10],
      ]),
      shade(g, x + side * 76, 0, x + side * 52, 0, ...beams),
      ink.black,
      4,
    );
  // Goes over the posts, whose tops at `y - 104` end within the beam's span of `y - 118` to `y -
  // 98`.
  inked(g, box(x - 86, y - 118, 172, 20, 3), shade(g, 0, y - 118, 0, y - 98, ...beams), ink.black, 4);
  for (const side of [-1, 1]) {
    fill(
      g,
      disc(x + side * 92, y - 58, 62),
      glowing(g, x + side * 92, y - 58, 62, 'rgba(255,196,110,.6)', 'rgba(255,170,80,0)'),
    );
    lantern(g, x + side * 92, y - 58, 17);
  }
}

/** The rock at one side. Its facets reflect the light from the middle. */
function wall(
  g: Pen,
  w: number,
  h: number,
  isRight: boolean,
  [rock, glow]: readonly [string, string],
  next: () => number,
) {
  // Mirrors a distance from the edge: with `w` 640, 28 stays 28 on the left and becomes 612 on the
  // right.
  const x = (inner: number) => (isRight ? w - inner : inner);
  const rim = Array.from({ length: 13 }, (_, i): [number, number] => [
    28 + next() * 44,
    i * 100 - 20 + next() * 34,
  ]);
  const shape = poly([
    [x(-20), -20],
    ...rim.map(([dx, y]): [number, number] => [x(dx), y]),
    [x(-20), h + 20],
  ]);
  // Stroked before the fill, which covers the inner half, so 3.5 of the outline stays outside the
  // rock.
  stroke(g, shape, ink.black, 7);
  fill(g, shape, shade(g, x(0), 0, x(76), 0, mix(rock, ink.black, 0.6), rock));
  inside(g, shape, () => {
    rim.forEach(([dx, y], i) => {
      // The last point has no successor, so its facet uses a point 100 straight below.
      const [nextX, nextY] = rim[i + 1] ?? [dx, y + 100];
      const deep: [number, number] = [x(dx * 0.35 - 6), (y + nextY) / 2 + 14];
      const lit = mix(rock, glow, i % 2 ? 0.3 : 0.14);
      fill(g, poly([[x(dx), y], [x(nextX), nextY], deep]), lit);
      stroke(g, `M${x(dx)} ${y} L${deep[0]} ${deep[1]} L${x(nextX)} ${nextY}`, clear(ink.black, 0.4), 2);
    });
  });
}

/** Crystals that grow out of the rock and light it up. */
function crystals(g: Pen, x: number, y: number, size: number, glow: string, flip: number) {
  fill(g, disc(x, y - 20, size * 1.7), glowing(g, x, y - 20, size * 1.7, clear(glow, 0.5), clear(glow, 0)));
  at(
    g,
    x,
    y,
    size / 50,
    () => {
      // The two outer shards come first and the longer ones cover them. Their feet shift by 0.4 of
      // the turn, so the one at -34 starts at x -13.6.
      for (const [turn, long, wide] of [
        [-34, 40, 9],
        [42, 46, 9],
        [-10, 62, 12],
        [16, 52, 10],
      ] as const)
        at(
          g,
          turn * 0.4,
          0,
          1,
          () => {
            const shard = `M${-wide} 4 L${-wide} ${-long + wide} L0 ${-long} L${wide} ${-long + wide} L${wide} 4 Z`;
            inked(
              g,
              shard,
              shade(g, -wide, 0, wide, 0, '#ffffff', mix(glow, '#ffffff', 0.25), mix(glow, ink.black, 0.4)),
              ink.black,
              3.4,
            );
            stroke(g, `M0 ${-long} L${-wide * 0.2} 2`, clear('#ffffff', 0.7), 1.6);
          },
          turn,
        );
    },
    0,
    flip,
  );
}

/** A cave with rails that lead into the dark, and shining ore in its walls. */
export function cave(g: Pen, w: number, h: number, layer: number) {
  const next = random(`mine${layer}`);
  // An unknown layer gets the colours of the first.
  const [rock, far, glow, floor] = LAYERS[layer - 1] ?? LAYERS[0]!;
  fill(g, box(0, 0, w, h, 0), shade(g, 0, 0, 0, 420, ink.dark, far, floor));
  backWall(g, w, rock, far, next);
  steps(g, w, h, floor, glow, next);
  mouth(g, rock);
  rails(g, h);
  // Comes before the side walls and the roof, which are painted over the grain.
  texture(g, box(0, 0, w, h), 'fibre', 0.5);
  const light = disc(w / 2, 330, 520);
  fill(g, light, glowing(g, w / 2, 330, 520, clear(glow, 0.34), clear(glow, 0.1), clear(glow, 0)));
  for (const isRight of [false, true]) wall(g, w, h, isRight, [rock, glow], next);
  // Twelve pairs of points from 0 to `w` make a jagged edge between y 84 and 158.
  const roof = Array.from({ length: 12 }, (_, i) => {
    const x = (i * w) / 11;
    return `L${x} ${84 + next() * 30} L${x + 26} ${112 + next() * 46}`;
  }).join(' ');
  fill(g, `M0 0 L0 110 ${roof} L${w} 110 L${w} 0 Z`, shade(g, 0, 0, 0, 170, ink.black, rock));
  for (const [x, y, size, flip] of [
    [34, 470, 46, 1],
    [612, 560, 52, -1],
    [26, 720, 40, 1],
    [618, 780, 38, -1],
  ] as const)
    crystals(g, x, y, size, glow, flip);
  // Layer 1 has copper, layer 2 silver and any other iron. `s / 50` scales a heap, so 40 gives 0.8
  // and a width of about 96.
  for (const [x, y, s] of [
    [70, 250, 40],
    [566, 300, 44],
    [50, 860, 58],
    [590, 890, 60],
  ] as const)
    at(g, x, y, s / 50, () => ores(g, layer === 1 ? 1 : layer === 2 ? 3 : 2));
}
