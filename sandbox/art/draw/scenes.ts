/*
 * Paints landscapes, interiors, a map and the picture of a city gate, mostly from a seed and a set
 * of colours. The main path goes through the landscape: it draws the sky, four layers of hills
 * with mist between them, birds, the ground with its road, and pines, then adds texture and a dark
 * edge. One random generator passes through these steps, so an extra draw in one of them changes
 * what follows. The interiors reuse the hills, the pavilion and the same carved beam. Smaller
 * pieces such as rocks, tents, banners and embers take a place and a size and can stand on any
 * picture.
 */
import { blossom, lampPost, roof, storey } from './houses';
import { cloud, cloudPattern, glint } from './ornaments';
import {
  apart,
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  hash,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  pick,
  poly,
  random,
  red,
  shade,
  stroke,
  texture,
} from './pen';

/** The light of a landscape: the colours of the sky from top to horizon, of the hills, and of whatever shines. */
export interface Light {
  sky: [string, string, string];
  /**
   * Hills blend from this colour in the rearmost layer towards `near` in the front one, but go
   * only 72 percent of the way.
   */
  far: string;
  near: string;
  /**
   * Also tints the feet of the hills, the clouds, the upper ground and the road, so that distance
   * looks hazy throughout.
   */
  mist: string;
  sun: string;
  /**
   * The colour of the distant ground, then that of the foreground.
   */
  ground: [string, string];
  leaf: string;
}

/**
 * The order of the entries counts: `lightOf` picks by position, so inserting, removing or moving
 * one gives other landscapes a different light.
 */
export const lights = {
  parchment: {
    sky: ['#bda37a', '#dcc79d', '#f0e2c2'],
    far: '#c2ae8b',
    near: '#54483a',
    mist: '#eadcba',
    sun: '#c9493a',
    ground: ['#a08a60', '#5a4a33'],
    leaf: '#3f4a38',
  },
  dawn: {
    sky: ['#5f8f93', '#a9c6ae', '#f2e3ba'],
    far: '#9fbdae',
    near: '#24463f',
    mist: '#e6e6c8',
    sun: '#fff2c4',
    ground: ['#8f9f62', '#3e5436'],
    leaf: '#2d5a3f',
  },
  dusk: {
    sky: ['#6d2f35', '#c66a43', '#f5c77c'],
    far: '#c08062',
    near: '#3d1f22',
    mist: '#f0b882',
    sun: '#ffe6a8',
    ground: ['#a8703f', '#4e2c20'],
    leaf: '#5a2a22',
  },
  night: {
    sky: ['#0f1b33', '#27406a', '#6b86a5'],
    far: '#4c678c',
    near: '#101a2c',
    mist: '#8ba3bd',
    sun: '#fdf6dc',
    ground: ['#3f5068', '#141d2d'],
    leaf: '#16293a',
  },
  autumn: {
    sky: ['#8a9c9a', '#cfc6a0', '#f6deaa'],
    far: '#c4ab7d',
    near: '#5c3a1f',
    mist: '#f0dcae',
    sun: '#fff0c0',
    ground: ['#bd8d4b', '#68401f'],
    leaf: '#b5502a',
  },
  snow: {
    sky: ['#7d93a6', '#b9c9d3', '#eef1ef'],
    far: '#c3d0d8',
    near: '#4d5f70',
    mist: '#f4f6f5',
    sun: '#ffffff',
    ground: ['#e8edef', '#9fb0bc'],
    leaf: '#4a6457',
  },
} satisfies Record<string, Light>;

/**
 * Gives a seed without a chosen light a fixed one. The unsigned shift turns the hash into a whole
 * number that can't be negative, as an index needs.
 */
const lightOf = (seed: string): Light => pick(Object.values(lights), hash(seed) >>> 3);

/** A line of hills whose ends are equally high, so that tiles join. Returns the height at each x. */
export function ridge(next: () => number, w: number, rough: number): (x: number) => number {
  // Seven waves, each lower than the one before: with a roughness of 16, the second has a height
  // of about 8.9. The random phases are drawn here once, so the returned function can be asked for
  // the same x repeatedly and gives the same height.
  const waves = [1, 2, 3, 5, 8, 13, 21].map((n) => ({ n, a: rough / n ** 0.85, p: next() * Math.PI * 2 }));
  return (x) => {
    // Across the width, the angle of wave n grows by n half turns. The absolute value of a sine
    // repeats after each half turn, so both ends agree, provided the wave numbers stay whole. A
    // width of 0 would give no valid height.
    const t = (x / w) * Math.PI * 2;
    // The absolute value of a sine gives sharp peaks instead of dunes.
    return waves.reduce(
      (sum, { n, a, p }) => sum + (1 - Math.abs(Math.sin((t * n + p) / 2 + (n % 2 ? 0 : 0.4))) * 2) * a,
      0,
    );
  };
}

/**
 * Draws one layer and returns the y of its outline at any x, so that the caller can set a building
 * on it. `base` is the level it rises from, `rise` the rough height.
 */
export function hills(
  g: Pen,
  w: number,
  base: number,
  rise: number,
  colour: string,
  mist: string,
  next: () => number,
) {
  const line = ridge(next, w, rise);
  const points: [number, number][] = [];
  // Samples the outline every 6 units and runs one step past the end. The clamping puts the last
  // point exactly on the right edge: for 400, the step to 402 becomes 400.
  for (let x = 0; x <= w + 6; x += 6)
    points.push([Math.min(x, w), base - line(Math.min(x, w)) * 0.62 - rise * 0.3]);
  // The smallest y is the highest peak, where the gradient has its full colour. Further down it
  // dissolves into mist.
  const top = Math.min(...points.map(([, y]) => y));
  // Closes the shape well below the base, so that no gap opens before the next layer covers it.
  const shape = poly([...points, [w, base + rise * 1.6], [0, base + rise * 1.6]]);
  fill(g, shape, shade(g, 0, top, 0, base + rise * 1.1, colour, mix(colour, mist, 0.45), mist));
  // Folds of the rock, as if drawn with a dry brush.
  inside(g, shape, () => {
    g.globalAlpha = 0.2;
    // One stroke per 14 units of width, each taking five random numbers. With the same seed,
    // another width therefore changes whatever is drawn afterwards, not just the number of folds.
    for (let i = 0; i < w / 14; i++) {
      const x = next() * w;
      const y = base - line(x) * 0.62 - rise * 0.3;
      const reach = rise * (0.12 + next() * 0.4);
      stroke(
        g,
        poly(
          [
            [x, y + 2],
            [x - reach * 0.25 + next() * 6, y + reach * 0.5],
            [x + reach * (next() - 0.4) * 0.6, y + reach],
          ],
          false,
          true,
        ),
        mix(colour, ink.black, 0.55),
        1 + next() * 2,
      );
    }
  });
  // The same formula as for the outline and the folds above. The three have to stay equal, or
  // buildings would float over the hill or sink into it.
  return (x: number) => base - line(x) * 0.62 - rise * 0.3;
}

export function mistBand(g: Pen, w: number, y: number, h: number, colour: string, next: () => number) {
  // Five flat clouds, each painted three times at a distance of one width, so mist that leaves one
  // side comes in at the other. Each copy is shifted up or down on its own, by at most a tenth of
  // the band.
  for (let i = 0; i < 5; i++) {
    const rx = w * (0.22 + next() * 0.3);
    const x = next() * w;
    for (const shift of [-w, 0, w])
      apart(g, () => {
        g.translate(x + shift, y + (next() - 0.5) * h * 0.2);
        // Flattens a circle to the height of the band. With a radius of 200 and a height of 100
        // the factor is 0.25, so the cloud reaches 50 up and 50 down.
        g.scale(1, h / rx / 2);
        fill(
          g,
          disc(0, 0, rx),
          glowing(g, 0, 0, rx, clear(colour, 0.55), clear(colour, 0.25), clear(colour, 0)),
        );
      });
  }
}

/**
 * Built from the ground up in units of a hundredth of `size`, with `x`, `y` at the middle of its
 * foot. `wall` and `roof` are colours here, and `roof` hides the imported function of that name.
 */
export function pavilion(g: Pen, x: number, y: number, size: number, wall: string, roof: string, floors = 2) {
  at(g, x, y, size / 100, () => {
    for (let i = 0; i < floors; i++) {
      // Each floor is narrower by 24 percent of the lowest: 1, 0.76, 0.52. A sixth would get a
      // negative width, so five is the limit.
      const s = 1 - i * 0.24;
      const base = -i * 40;
      fill(g, box(-30 * s, base - 26, 60 * s, 26), wall);
      for (const px of [-24, -8, 8, 24]) fill(g, box(px * s - 2, base - 26, 4, 26), roof);
      const eave = base - 24;
      fill(
        g,
        `M${-56 * s} ${eave - 6} Q${-34 * s} ${eave} ${-30 * s} ${eave - 20} L${30 * s} ${eave - 20} Q${34 * s} ${eave} ${56 * s} ${eave - 6} L${46 * s} ${eave + 5} L${-46 * s} ${eave + 5} Z`,
        roof,
      );
    }
    // The spire starts inside the uppermost roof, so no gap shows between them.
    fill(g, box(-2, -40 * floors - 12, 4, 18), roof);
  });
}

/**
 * `x`, `y` is the foot of the trunk. A `flip` of -1 mirrors the tree, which `landscape` uses to
 * lean the pine on the right the other way.
 */
export function pine(g: Pen, x: number, y: number, size: number, trunk: string, leaf: string, flip = 1) {
  at(
    g,
    x,
    y,
    size / 100,
    () => {
      g.lineCap = 'round';
      stroke(
        g,
        'M0 0 C6 -26 -14 -44 2 -70 M-2 -34 C16 -44 24 -46 36 -50 M-4 -52 C-18 -56 -24 -62 -32 -64',
        trunk,
        6,
      );
      // Each clump is three ovals, one above the other, shrinking and growing lighter upwards. The
      // last one is mixed with white and looks like light from above.
      for (const [cx, cy, r] of [
        [4, -80, 28],
        [38, -55, 24],
        [-34, -70, 22],
        [18, -66, 20],
      ] as const)
        for (let i = 0; i < 3; i++) {
          fill(
            g,
            oval(cx + i * 5 - 5, cy - i * 4, r - i * 5, r * 0.34),
            i === 2 ? mix(leaf, '#ffffff', 0.16) : mix(leaf, ink.black, 0.22 - i * 0.1),
          );
        }
    },
    0,
    flip,
  );
}

/**
 * Scatters the birds over an area of 130 by 60 whose upper left corner is `x`, `y`. Each takes
 * three random numbers and is one stroke with two bent wings.
 */
function birds(g: Pen, x: number, y: number, count: number, colour: string, next: () => number) {
  g.lineCap = 'round';
  for (let i = 0; i < count; i++) {
    const [bx, by, s] = [x + next() * 130, y + next() * 60, 5 + next() * 6];
    stroke(
      g,
      `M${bx - s} ${by - s * 0.3} Q${bx - s * 0.4} ${by - s * 0.7} ${bx} ${by} Q${bx + s * 0.4} ${by - s * 0.7} ${bx + s} ${by - s * 0.3}`,
      colour,
      1.6,
    );
  }
}

/**
 * Height of the upper edge of a land that tall phones show a second time above the game: mirrored, and three times as
 * high.
 */
const MIRRORED = 72;

/** A star or a snowflake. Near the upper edge it is flat, because tall phones show that part three times as high. */
export const speck = (g: Pen, x: number, y: number, r: number, colour: string) =>
  fill(g, oval(x, y, r, y < MIRRORED ? r / 3 : r), colour);

/**
 * `h` is the height of the sky alone, not of the picture. It has to be painted first, since it
 * fills its area completely.
 */
export function sky(g: Pen, w: number, h: number, light: Light, next: () => number) {
  g.fillStyle = shade(g, 0, 0, 0, h, ...light.sky);
  g.fillRect(0, 0, w, h);
  // Puts the sun or moon 24 to 74 percent across and 20 to 32 percent down, away from the edges.
  // Its radius follows the shorter side: a sky of 640 by 900 gives 48, and a glow of 240.
  const [x, y, r] = [w * (0.24 + next() * 0.5), h * (0.2 + next() * 0.12), Math.min(w, h) * 0.075];
  // Keeps the glow within the picture. Battlefields continue above it, and nothing there would cover the glow.
  inside(g, box(0, 0, w, h), () =>
    fill(
      g,
      disc(x, y, r * 5),
      glowing(g, x, y, r * 5, clear(light.sun, 0.5), clear(light.sun, 0.14), clear(light.sun, 0)),
    ),
  );
  fill(g, disc(x, y, r), light.sun);
  // The clouds are painted after the sun, so they can drift across it. The block keeps their low
  // opacity from the steps that follow.
  apart(g, () => {
    g.globalAlpha = 0.3;
    for (let i = 0; i < 4; i++)
      cloud(
        g,
        next() * w,
        h * (0.08 + next() * 0.24),
        90 + next() * 80,
        mix(light.mist, '#ffffff', 0.4),
        next() < 0.5 ? 1 : -1,
        3,
      );
  });
  // The upper edge is plain, because tall phones show it mirrored above the game.
  g.fillStyle = shade(g, 0, 0, 0, h * 0.22, light.sky[0], light.sky[0], clear(light.sky[0], 0));
  // The colour stays the same between the first two stops and then fades out, so clouds near the
  // upper edge disappear under it without a visible border.
  g.fillRect(0, 0, w, h * 0.22);
}

/** Layers of mountains, a pavilion and pines. Many screens have this background. */
export function landscape(g: Pen, w: number, h: number, seed: string, light = lightOf(seed)) {
  // The one source of chance for the whole picture. The steps below share it, so their order is
  // part of the result.
  const next = random(seed);
  // A tall picture has its horizon a little below the middle, which leaves space for the road. At
  // 640 by 1136 it lies at about 591, and the hills get a height of about 148.
  const horizon = h * (h > w ? 0.52 : 0.66);
  const rise = Math.min(h * 0.13, 170);
  // Reaches below the horizon, so that sky and not bare canvas lies behind the hills.
  sky(g, w, horizon + rise, light, next);
  for (let i = 0; i < 4; i++) {
    // Runs from 0 for the rearmost layer to 1 for the front one. Layers move down by one and a
    // half times `rise` in total and get lower, from 1.05 to 0.7 of it.
    const share = i / 3;
    const colour = mix(light.far, light.near, share * 0.72);
    const base = horizon - rise * 0.9 + share * rise * 1.5;
    const top = hills(
      g,
      w,
      base,
      rise * (1.05 - share * 0.35),
      colour,
      mix(light.mist, light.far, share * 0.35),
      next,
    );
    // Pavilions stand on the two middle layers, and nearer hills may hide part of them. Layer 1
    // gets one of size 52 with three floors, layer 2 one of size 70 with two. The 6 units sink its
    // foot into the slope.
    if (i === 1 || i === 2) {
      const x = w * (0.14 + next() * 0.72);
      pavilion(
        g,
        x,
        top(x) + 6,
        34 + i * 18,
        mix(colour, light.mist, 0.4),
        mix(colour, ink.black, 0.35),
        2 + (i % 2),
      );
    }
    // Mist comes after each layer and before the next, so it separates the two.
    mistBand(g, w, base + rise * 0.35, rise * 0.8, light.mist, next);
  }
  birds(g, w * 0.1 + next() * w * 0.5, h * 0.16, 6, mix(light.near, light.far, 0.3), next);
  ground(g, w, h, horizon + rise * 0.5, light, next);
  // The same condition decides about the road in `ground`. Square and wide pictures get neither.
  if (h > w) {
    pine(g, w - 46, h * 0.76, 230, mix(light.near, ink.black, 0.4), light.leaf, -1);
    pine(g, 30, h * 0.86, 190, mix(light.near, ink.black, 0.4), light.leaf);
  }
  finish(g, w, h);
}

/**
 * Paints the land from `top` to the foot of the picture. If `top` lies at or below the foot, it
 * returns without using any random numbers.
 */
function ground(g: Pen, w: number, h: number, top: number, light: Light, next: () => number) {
  if (top >= h) return;
  const line = ridge(next, w, 16);
  const points: [number, number][] = [];
  for (let x = 0; x <= w + 10; x += 10) points.push([Math.min(x, w), top - line(Math.min(x, w))]);
  const shape = poly([...points, [w, h], [0, h]]);
  fill(
    g,
    shape,
    shade(g, 0, top - 20, 0, h, mix(light.ground[0], light.mist, 0.35), light.ground[0], light.ground[1]),
  );
  inside(g, shape, () => {
    // The road comes first, so that patches and grass grow over its edges.
    if (h > w) path(g, w, h, top, light);
    // The number of patches follows the area, about 116 at 640 by 1136.
    for (let i = 0; i < (w * (h - top)) / 2600; i++) {
      // One number sets both place and size: what lies further down is nearer to the viewer and
      // larger, from 8 up to 52.
      const depth = next();
      const [x, y] = [next() * w, top + depth * (h - top)];
      const s = 8 + depth * 44;
      fill(g, oval(x, y, s, s * 0.16), clear(next() < 0.5 ? light.ground[1] : light.ground[0], 0.28));
    }
    // Tufts of three blades, one for every 9 units of width. They grow with depth just as the
    // patches do, from 4 to 15.
    for (let i = 0; i < w / 9; i++) {
      const depth = next();
      const [x, y, s] = [next() * w, top + 14 + depth * (h - top), 4 + depth * 11];
      stroke(
        g,
        `M${x - s * 0.5} ${y - s * 0.8} L${x} ${y} L${x + s * 0.1} ${y - s} M${x} ${y} L${x + s * 0.7} ${y - s * 0.7}`,
        clear(mix(light.leaf, light.ground[0], 0.4), 0.65),
        1 + depth,
      );
    }
  });
}

/**
 * A road that winds from the foot of the picture to the hills. It starts vertically, because tall phones show it
 * mirrored below.
 */
function path(g: Pen, w: number, h: number, top: number, light: Light) {
  const sand = mix(light.ground[0], light.mist, 0.5);
  // Gives middle, height and half the width of the road at a share of the way: 0 is the foot of
  // the picture, 1 the hills. The name hides the imported helper inside this function.
  const at = (way: number) => {
    const y = h - (h - top) * way;
    // Grows with the square near 0, so the road leaves the foot without bending. The absolute
    // value keeps the divisor positive for steps below the picture. At the far end `t` is about
    // 0.89, so `1 - t` stays positive, as the fractional power below requires.
    const t = way ** 2 / (Math.abs(way) + 0.12);
    // Half the width shrinks from about 200 at the foot to 13 at the hills if the picture is 640
    // wide.
    const wide = w * (0.3 * (1 - t) ** 1.6 + 0.012);
    return { y, wide, x: w * (0.46 + 0.17 * Math.sin(t * 5.4) * (1 - t * 0.72)) };
  };
  // Starts below the edge of the picture, because the ends of the line are round.
  const steps = Array.from({ length: 28 }, (_, i) => at((i - 3) / 24));
  // Goes up the left edge and back down the right one, so the points form a ring. `reverse`
  // changes `steps` itself, which is harmless only because the left edge has been copied by then.
  const edges: [number, number][] = [
    ...steps.map(({ x, y, wide }): [number, number] => [x - wide, y]),
    ...steps.reverse().map(({ x, y, wide }): [number, number] => [x + wide, y]),
  ];
  fill(
    g,
    poly(edges, true),
    shade(g, 0, top, 0, h, clear(sand, 0.85), clear(mix(sand, light.ground[1], 0.35), 0.75)),
  );
}

/**
 * Has to run last, because paper texture and dark edge lie over the whole picture. Pictures wider
 * than 1.05 times their height get just the texture.
 */
function finish(g: Pen, w: number, h: number) {
  texture(g, box(0, 0, w, h), 'fibre', 0.5);
  if (w > h * 1.05) return;
  const far = Math.hypot(w, h) / 2;
  // Clear up to 55 percent of the way to the corners, then darker. At 640 by 1136 the shadow
  // starts about 359 from the middle and is strongest at 652.
  const edge = g.createRadialGradient(w / 2, h / 2, far * 0.55, w / 2, h / 2, far);
  edge.addColorStop(0, 'rgba(20,10,5,0)');
  edge.addColorStop(1, 'rgba(20,10,5,.5)');
  g.fillStyle = edge;
  g.fillRect(0, 0, w, h);
}

/** The inside of a palace: a painted wall between red pillars. It is quiet enough to lie under lists. */
export function hall(g: Pen, w: number, h: number, seed: string, sun = 0.74) {
  const next = random(seed);
  const floor = h * 0.8;
  g.fillStyle = shade(g, 0, 0, 0, floor, '#7d6243', '#b79a6c', '#a58456');
  g.fillRect(0, 0, w, floor);
  texture(g, box(0, 0, w, floor), 'fibre', 1);
  // Width of a pillar, 48 at 640 and never less than 20. The painted panel starts one and a half
  // pillars from the edge, so half a pillar of wall stays visible beside it.
  const side = Math.max(w * 0.075, 20);
  inside(g, box(side * 1.5, h * 0.1, w - side * 3, floor - h * 0.13, 6), () => {
    // The same rectangle as the clipping above and the frame below. The three have to be changed
    // together.
    const [x, y, pw, ph] = [side * 1.5, h * 0.1, w - side * 3, floor - h * 0.13];
    g.fillStyle = shade(g, 0, y, 0, y + ph, '#c9b083', '#dcc69b', '#c4a777');
    g.fillRect(x, y, pw, ph);
    // Moves the origin to the corner of the panel, because the hills are drawn from 0 to its
    // width. The block confines both the shift and the half opacity; `sun` is the share of the
    // width at which the red disc stands.
    apart(g, () => {
      g.translate(x, y);
      g.globalAlpha = 0.5;
      fill(g, disc(pw * sun, ph * 0.16, pw * 0.08), clear(red.plain, 0.65));
      for (let i = 0; i < 3; i++)
        hills(g, pw, ph * (0.5 + i * 0.17), ph * 0.12, mix('#a8946c', '#6b5a40', i / 2.4), '#d9c399', next);
      pavilion(g, pw * 0.25, ph * 0.54, 60, '#b8a078', '#6b5a40', 3);
    });
    texture(g, box(x, y, pw, ph), 'fibre', 1);
  });
  const frame = box(side * 1.5, h * 0.1, w - side * 3, floor - h * 0.13, 6);
  // Three strokes from wide to narrow, painted after the mural so that they cover its clipped
  // edge.
  stroke(g, frame, ink.dark, 8);
  stroke(g, frame, '#7b4a26', 4.5);
  stroke(g, frame, clear(bronze.light, 0.5), 1);
  g.fillStyle = shade(g, 0, floor, 0, h, '#4a2c1e', '#23130e');
  g.fillRect(0, floor, w, h - floor);
  for (let i = -6; i <= 6; i++)
    stroke(
      g,
      poly(
        [
          [w / 2 + i * w * 0.07, floor],
          [w / 2 + i * w * 0.22, h],
        ],
        false,
        true,
      ),
      'rgba(0,0,0,.35)',
      2,
    );
  // Cross joints at growing distances, 0.12, 0.2 and 0.3 of the floor, so that the boards seem to
  // come closer.
  for (const t of [0.12, 0.32, 0.62])
    stroke(
      g,
      poly(
        [
          [0, floor + (h - floor) * t],
          [w, floor + (h - floor) * t],
        ],
        false,
        true,
      ),
      'rgba(0,0,0,.35)',
      2,
    );
  fill(g, oval(w / 2, floor + (h - floor) * 0.4, w * 0.42, (h - floor) * 0.34), 'rgba(150,40,28,.4)');
  for (const x of [0, w - side]) {
    g.fillStyle = shade(g, x, 0, x + side, 0, '#3d0d0d', '#a3322a', '#c2493a', '#7d1d1a', '#2c0908');
    g.fillRect(x, 0, side, h * 0.9);
    // A broad and a narrow bronze band near the top and again near the foot. They stand out by 2
    // on both sides.
    for (const y of [h * 0.13, h * 0.84]) {
      g.fillStyle = shade(g, x, 0, x + side, 0, bronze.deep, bronze.light, bronze.plain, bronze.deep);
      g.fillRect(x - 2, y, side + 4, 9);
      g.fillRect(x - 2, y + 15, side + 4, 3);
    }
    // The stone under the pillar.
    const foot = h * 0.9;
    fill(g, box(x - 9, foot - 20, side + 18, 30, 4), ink.black);
    fill(
      g,
      box(x - 7, foot - 18, side + 14, 26, 3),
      shade(g, 0, foot - 18, 0, foot + 8, '#b9a888', '#75654d', '#3b3025'),
    );
  }
  // Painted after the pillars to cover their tops, but before the finish, so that texture and dark
  // edge lie on it as well.
  beam(g, w, h * 0.075);
  finish(g, w, h);
}

/**
 * The beam of carved lacquer at the top of a room, with its shadow on the wall. The pages of windows begin at its
 * gilded edge.
 */
export function beam(g: Pen, w: number, h = 80) {
  // Paints down to 60 below `h`, counting the shadow. Call it after the things it should cover,
  // since whatever comes later lies on top of the shadow.
  g.fillStyle = shade(g, 0, 0, 0, h, '#2b100d', '#7a2a20', '#3d1410');
  g.fillRect(0, 0, w, h);
  apart(g, () => {
    g.globalAlpha = 0.4;
    // Neighbouring clouds are mirrored. The test yields 0.41 at x = 30 and 1.41 at x = 104, so the
    // direction changes at each step.
    for (let x = 30; x < w; x += 74) cloud(g, x, h * 0.55, 52, bronze.plain, (x / 74) % 2 < 1 ? 1 : -1, 2.4);
  });
  g.fillStyle = shade(g, 0, h, 0, h + 5, bronze.light, bronze.dark);
  g.fillRect(0, h, w, 4);
  g.fillStyle = shade(g, 0, h + 4, 0, h + 60, 'rgba(15,6,3,.55)', 'rgba(15,6,3,0)');
  g.fillRect(0, h + 4, w, 56);
}

/** The quiet wall behind lists and panels: dark wood with clouds, lit by a lamp from above. */
export function chamber(g: Pen, w: number, h: number) {
  const wall = box(0, 0, w, h);
  // The gradient ends at 1136 whatever the height, so the upper part looks the same on all sizes.
  // Below that the last colour continues.
  fill(g, wall, shade(g, 0, 0, 0, 1136, '#5d3626', '#472619', '#2c1610', '#1b0e0a'));
  texture(g, wall, 'wood', 0.22);
  cloudPattern(g, wall, w, h, bronze.plain, 0.09, 92);
  fill(g, wall, glowing(g, w / 2, 180, w * 0.95, 'rgba(255,190,110,.24)', 'rgba(255,170,90,0)'));
  // The second number merely tells the sides apart: below 0.5 is the left strip. It sets the tone
  // of the strip and puts the bronze line on the side facing the room.
  for (const [x, light] of [
    [0, 0.3],
    [w - 9, 0.7],
  ] as const) {
    g.fillStyle = shade(g, x, 0, x + 9, 0, red.deep, light < 0.5 ? red.plain : red.dark, red.deep);
    g.fillRect(x, 0, 9, h);
    g.fillStyle = clear(bronze.plain, 0.7);
    g.fillRect(light < 0.5 ? x + 9 : x - 1.5, 0, 1.5, h);
  }
  beam(g, w);
}

/**
 * The first two radii also say where the joints begin, so `rings` needs at least two and they
 * should go from the inside out.
 */
interface Slabs {
  /** Radii of the rings, as shares of the whole. */
  rings: readonly [number, number, ...number[]];
  /** Number of slabs in the inner ring. The outer rings have twice as many. */
  around: number;
  joint: string;
}

/** Draws the joints of a round place that is paved in rings. */
export function roundSlabs(
  g: Pen,
  x: number,
  y: number,
  rx: number,
  ry: number,
  { rings, around, joint }: Slabs,
) {
  for (const ring of rings) stroke(g, oval(x, y, rx * ring, ry * ring), joint, 2);
  for (let i = 0; i < 2 * around; i++) {
    // Twice `around` directions, evenly spread: 12 gives 24 joints, 15 degrees apart. Even ones
    // start at the first ring and odd ones at the second, so the inner ring keeps half as many
    // slabs. Scaling by `rx` and `ry` fits them to the oval.
    const a = (i * Math.PI) / around;
    const [dx, dy, from] = [Math.cos(a) * rx, Math.sin(a) * ry, rings[i % 2 ? 1 : 0]];
    stroke(g, `M${x + dx * from} ${y + dy * from} L${x + dx} ${y + dy}`, joint, 1.8);
  }
}

/** Trees, rocks and lamps on a land. Each has the place of its foot. */
interface Planting {
  trees?: readonly (readonly [x: number, y: number, size: number, colour: string])[];
  rocks?: readonly (readonly [x: number, y: number, size: number])[];
  lamps?: readonly (readonly [x: number, y: number])[];
}

/** Draws the planting from back to front. */
export function plant(
  g: Pen,
  light: Light,
  { trees = [], rocks = [], lamps = [] }: Planting,
  lamp: (g: Pen, x: number, y: number) => void = lampPost,
) {
  // Gathers the three kinds into one list with the y of their feet, because a tree may stand
  // behind a rock or in front of it.
  const things = [
    ...trees.map(([x, y, size, colour]) => ({ y, draw: () => blossom(g, x, y, size, colour, x) })),
    ...rocks.map(([x, y, size]) => ({ y, draw: () => rock(g, x, y, size, light) })),
    ...lamps.map(([x, y]) => ({ y, draw: () => lamp(g, x, y) })),
  ];
  // A smaller y is further back and is painted first. With equal feet, trees come before rocks and
  // rocks before lamps. The list is new, so sorting leaves the caller's lists alone.
  for (const { draw } of things.sort((a, b) => a.y - b.y)) draw();
}

/** Sparks that rise from a fire, across the whole width. */
export function embers(g: Pen, w: number, top: number, bottom: number, count: number, next: () => number) {
  // Each spark is a diamond twice as high as it is wide, and takes four random numbers. `top` is
  // the smaller y.
  for (let i = 0; i < count; i++) {
    const [x, y, s] = [next() * w, top + next() * (bottom - top), 1 + next() * 2.6];
    const shape = poly([
      [x, y - s * 2],
      [x + s, y],
      [x, y + s * 2],
      [x - s, y],
    ]);
    fill(g, shape, clear('#ffc070', 0.3 + next() * 0.5));
  }
}

/**
 * `x`, `y` is the middle of the foot and `s` half the width. A pale facet on the left and a dark
 * one on the lower right share a corner, and with the gradient they suggest light from the upper
 * left.
 */
export function rock(g: Pen, x: number, y: number, s: number, light: Light) {
  const tone = mix(light.near, light.far, 0.5);
  fill(g, oval(x, y + s * 0.06, s * 1.2, s * 0.2), 'rgba(15,8,4,.3)');
  const shape = poly([
    [x - s, y],
    [x - s * 0.86, y - s * 0.42],
    [x - s * 0.3, y - s * 0.78],
    [x + s * 0.28, y - s * 0.66],
    [x + s * 0.84, y - s * 0.34],
    [x + s, y + s * 0.04],
    [x, y + s * 0.12],
  ]);
  fill(
    g,
    shape,
    shade(g, x - s, y - s, x + s, y, mix(tone, '#ffffff', 0.35), tone, mix(tone, ink.black, 0.5)),
  );
  fill(
    g,
    poly([
      [x - s * 0.86, y - s * 0.42],
      [x - s * 0.3, y - s * 0.78],
      [x - s * 0.08, y - s * 0.34],
      [x - s * 0.5, y - s * 0.16],
    ]),
    clear('#ffffff', 0.18),
  );
  fill(
    g,
    poly([
      [x - s * 0.08, y - s * 0.34],
      [x + s * 0.84, y - s * 0.34],
      [x + s, y + s * 0.04],
      [x, y + s * 0.12],
    ]),
    clear(ink.black, 0.2),
  );
}

/**
 * `s` is half the width at the ground. The banner comes last, its pole set slightly below the
 * ridge so that it seems to grow out of the tent.
 */
export function tent(g: Pen, x: number, y: number, s: number, colour: string) {
  fill(
    g,
    poly([
      [x - s, y],
      [x - s * 0.1, y - s * 0.95],
      [x + s * 0.1, y - s * 0.95],
      [x + s, y],
    ]),
    shade(g, x - s, 0, x + s, 0, mix(colour, '#ffffff', 0.25), colour, mix(colour, ink.black, 0.45)),
  );
  fill(
    g,
    poly([
      [x - s * 0.22, y],
      [x, y - s * 0.66],
      [x + s * 0.22, y],
    ]),
    ink.dark,
  );
  banner(g, x, y - s * 0.9, s * 0.7, red.plain);
}

/**
 * `x`, `y` is the foot of the pole and `s` its height. The cloth flies to the right over about
 * half that length, with a notch in its end.
 */
export function banner(g: Pen, x: number, y: number, s: number, colour: string) {
  fill(g, box(x - 1.2, y - s, 2.6, s), '#5a3a20');
  fill(
    g,
    poly([
      [x + 1, y - s],
      [x + s * 0.5, y - s * 0.86],
      [x + s * 0.42, y - s * 0.7],
      [x + s * 0.52, y - s * 0.52],
      [x + 1, y - s * 0.48],
    ]),
    shade(g, x, 0, x + s * 0.5, 0, mix(colour, '#ffffff', 0.15), colour, mix(colour, ink.black, 0.3)),
  );
}

/** A country seen from above, with rivers, woods and roads. Cities, islands and strongholds stand on it. */
export function mapGround(g: Pen, w: number, h: number, seed: string) {
  const next = random(seed);
  g.fillStyle = shade(g, 0, 0, w * 0.4, h, '#d3bd8c', '#b79a66');
  g.fillRect(0, 0, w, h);
  // Soft patches whose number follows the area: 34 at 640 by 1136. Their colours go in turn by `i`
  // and take no random number.
  for (let i = 0; i < (w * h) / 22000; i++) {
    const [x, y, r] = [next() * w, next() * h, 50 + next() * 130];
    const c = pick(['#9aa36a', '#c7a872', '#a98d58', '#8b9a66'], i);
    fill(g, disc(x, y, r), glowing(g, x, y, r, clear(c, 0.5), clear(c, 0)));
  }
  g.lineCap = 'round';
  for (const [colour, width] of [
    ['#5d8a8c', 26],
    ['#86b0ab', 18],
  ] as const) {
    // A fresh generator with the same seed for each pass, so the narrow light stroke follows the
    // wide dark one exactly and leaves banks of 4 on both sides. Sharing one generator would give
    // two different rivers.
    const bend = random(`${seed} river`);
    const y = h * (0.25 + bend() * 0.5);
    stroke(
      g,
      `M-20 ${y} C${w * 0.3} ${y - h * 0.2 * bend()} ${w * 0.4} ${y + h * 0.25 * bend()} ${w * 0.62} ${y + h * 0.06} C${w * 0.8} ${y - h * 0.1} ${w * 0.9} ${y + h * 0.2 * bend()} ${w + 20} ${y + 20}`,
      colour,
      width,
    );
  }
  for (let i = 0; i < (w * h) / 16000; i++) {
    const [x, y, s] = [next() * w, next() * h, 20 + next() * 30];
    // Every third place gets a mountain with two peaks, the others a small wood of four crowns.
    // The woods ignore `s`, but it is drawn for them too, so the sequence stays the same.
    if (i % 3 === 0) {
      fill(
        g,
        poly([
          [x - s, y],
          [x - s * 0.3, y - s * 0.9],
          [x, y - s * 0.5],
          [x + s * 0.3, y - s * 1.1],
          [x + s * 1.1, y],
        ]),
        shade(g, x, y - s, x, y, '#8a7750', clear('#8a7750', 0.05)),
      );
      stroke(
        g,
        poly(
          [
            [x - s * 0.3, y - s * 0.9],
            [x - s * 0.42, y - s * 0.3],
          ],
          false,
          true,
        ),
        'rgba(60,45,25,.5)',
        1.6,
      );
      stroke(
        g,
        poly(
          [
            [x + s * 0.3, y - s * 1.1],
            [x + s * 0.16, y - s * 0.3],
          ],
          false,
          true,
        ),
        'rgba(60,45,25,.5)',
        1.6,
      );
    } else
      for (let k = 0; k < 4; k++)
        fill(g, oval(x + k * 9 - 12, y + (k % 2) * 6, 8, 9), pick(['#6f8350', '#5b7145'], k));
  }
  finish(g, w, h);
}

/** Tiles at dusk. */
const duskTiles = { light: '#d08a5a', plain: '#85452f', dark: '#54281f', deep: '#2b1311' };

/** The picture behind the loading bar and the login. `behind` draws what lies between the gate and the sky. */
export function gate(g: Pen, w: number, h: number, behind: () => void) {
  // The landscape includes its own texture and dark edge, so the things drawn by `behind` and the
  // gate itself lie over that finish.
  landscape(g, w, h, 'gate', lights.dusk);
  behind();
  const y = h * 0.86;
  // From here on a unit is 1/640 of the width, and zero lies in the middle at 86 percent of the
  // height. Upwards is negative.
  at(g, w / 2, y, w / 640, () => {
    const tower = { wall: '#c99a68', lit: '#ffc765', pillars: 6 };
    // Storeys and roofs go from the bottom up, each roof covering the top of its storey. The wall
    // comes afterwards and hides the foot of the tower.
    storey(g, 0, -146, 372, 112, { ...tower, door: 'open' });
    roof(g, 0, -254, 492, 76, duskTiles, 0.74);
    storey(g, 0, -322, 270, 72, { ...tower, door: 'none', pillars: 5 });
    roof(g, 0, -390, 380, 104, duskTiles, 0.5);
    // One gradient across the whole wall. Battlements and wall share it, so each battlement has
    // the tone of its place, bright in the middle and dark at the sides.
    const wall = shade(g, -320, 0, 320, 0, '#40251f', '#79503c', '#40251f');
    // Battlements 28 wide with gaps of 16. They reach down to -142, and the wall painted later
    // from -150 hides their lower ends.
    for (let x = -334; x < 330; x += 44) {
      stroke(g, box(x, -176, 28, 34), ink.black, 3);
      fill(g, box(x, -176, 28, 34), wall);
      fill(g, box(x, -176, 28, 4), 'rgba(255,205,150,.35)');
    }
    stroke(g, box(-340, -150, 680, 330), ink.black, 3);
    fill(g, box(-340, -150, 680, 330), wall);
    fill(g, box(-340, -150, 680, 4), 'rgba(255,205,150,.3)');
    // Scatters 70 stones without a random generator: the remainders jump about but come out the
    // same each time. Number 13 gives 689 % 640 = 49 and 403 % 260 = 143, so it lies at -281, 3.
    for (let i = 0; i < 70; i++)
      stroke(g, box(-330 + ((i * 53) % 640), -140 + ((i * 31) % 260), 40, 16), 'rgba(0,0,0,.2)', 1.4);
    // The light of a fire below the wall, behind the buttons.
    fill(g, disc(0, 20, 250), glowing(g, 0, 20, 250, 'rgba(255,170,80,.34)', 'rgba(255,150,60,0)'));
    for (const x of [-230, 230]) {
      // The poles stand on the wall and end at -320, and the glint sits just below that tip.
      banner(g, x, -150, 170, red.plain);
      glint(g, x + 2, -318, 10);
    }
  });
  // Back in the coordinates of the picture: darkens the lowest fifth, over the wall and its
  // firelight.
  g.fillStyle = shade(g, 0, h * 0.8, 0, h, 'rgba(15,6,4,0)', 'rgba(15,6,4,.85)');
  g.fillRect(0, h * 0.8, w, h * 0.2);
}
