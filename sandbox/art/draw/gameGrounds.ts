/*
 * Paints the backgrounds for a clearing, a pasture and a mine gallery, and the strip of ground
 * that continues each of them below. Every scene is built from back to front, since nearer things
 * must cover farther ones, and ends with darkened sides or with timbers. Each takes its random
 * numbers from a stream started with a fixed name. The calls to next are therefore part of the
 * picture: one more or one less moves whatever is placed after it.
 */
import {
  box,
  clear,
  disc,
  fill,
  glowing,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  poly,
  random,
  shade,
  stroke,
  texture,
} from './pen';
import { hills, mistBand } from './scenes';

// Backgrounds for the games of the market. Tall phones show their edges mirrored above and below, so nothing round
// may lie there.

/** Darkens the sides, so that the middle draws the eye. */
function vignette(g: Pen, w: number, h: number, colour: string) {
  // Each pass starts at one edge and fades to nothing 130 units further in, so the middle keeps
  // its colours.
  for (const [x, to] of [
    [0, 130],
    [w, w - 130],
  ] as const)
    fill(g, box(0, 0, w, h), shade(g, x, 0, to, 0, clear(colour, 0.5), clear(colour, 0)));
}

function tufts(
  g: Pen,
  w: number,
  top: number,
  h: number,
  colours: readonly string[],
  count: number,
  next: () => number,
) {
  g.lineCap = 'round';
  // Sorting from top to bottom makes the nearer tufts cover the farther ones. All heights are
  // drawn from next before the first x.
  const places = Array.from({ length: count }, () => top + next() * (h - top)).sort((a, b) => a - b);
  places.forEach((y, i) => {
    // Height on the picture stands for nearness: a tuft grows from 7 at the top of the area to 27
    // at the bottom.
    const size = 7 + ((y - top) / (h - top)) * 20;
    const x = next() * w;
    const colour = colours[i % colours.length]!;
    for (const lean of [-0.5, -0.1, 0.4])
      stroke(
        g,
        `M${x} ${y} Q${x + lean * size * 0.4} ${y - size * 0.6} ${x + lean * size} ${y - size}`,
        colour,
        2.6,
      );
  });
}

/** A clearing in an old forest, with light that falls through its leaves. */
export function clearing(g: Pen, w: number, h: number) {
  const next = random('clearing');
  const floor = h * 0.79;
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, floor, '#1d4a3e', '#4f8f6a', '#b9d99a', '#e9efb4'));
  fill(
    g,
    disc(w * 0.54, h * 0.5, 460),
    glowing(g, w * 0.54, h * 0.5, 460, 'rgba(255,250,200,.85)', 'rgba(255,246,180,0)'),
  );
  // Several layers of tree trunks. The nearer ones are darker and stand further from the middle.
  for (let layer = 0; layer < 4; layer++) {
    const share = layer / 3;
    const colour = mix('#9cc09a', '#2f3b2c', share);
    // The layers come nearer by standing lower: their feet lie at 120, 74 and 28 above the floor
    // line, and the last one 18 below it.
    const base = floor - 120 + layer * 46;
    const count = [13, 9, 6, 4][layer]!;
    for (let i = 0; i < count; i++) {
      // Each trunk stays in the middle three fifths of its own slot, so the trunks look scattered
      // but do not gather in one place.
      let x = ((i + 0.2 + next() * 0.6) / count) * w;
      const gap = 40 + layer * 62;
      // A trunk too near the middle is moved out on its own side. At a width of 640 the nearest
      // layer has a gap of 226, so x = 300 ends between 54 and 94. The "|| 1" sends a trunk
      // exactly in the middle to the right, where a sign of 0 would leave it standing.
      if (Math.abs(x - w / 2) < gap) x = w / 2 + Math.sign(x - w / 2 || 1) * (gap + next() * 40);
      const wide = (9 + layer * 13) * (0.8 + next() * 0.5);
      const lean = (next() - 0.5) * 26;
      const trunk = poly([
        [x - wide * 0.4 + lean, -10],
        [x + wide * 0.4 + lean, -10],
        [x + wide * 0.5, base - 30],
        [x + wide * 0.95, base + 8],
        [x - wide * 0.95, base + 8],
        [x - wide * 0.5, base - 30],
      ]);
      fill(
        g,
        trunk,
        shade(
          g,
          x - wide,
          0,
          x + wide,
          0,
          mix(colour, '#fff6c8', 0.28),
          colour,
          mix(colour, ink.black, 0.45),
        ),
      );
      // Only the two nearest layers get bark, clipped to the trunk so that no stroke runs over its
      // edge.
      if (layer > 1)
        inside(g, trunk, () => {
          for (let k = 0; k < 16; k++) {
            const [bx, by] = [x + (next() - 0.5) * wide, next() * base];
            stroke(g, `M${bx} ${by} q3 16 -1 34`, clear(ink.black, 0.25), 2);
          }
        });
    }
    // Bushes at the foot of the trees.
    for (let i = 0; i < 26; i++) {
      const [x, r] = [next() * w, 20 + next() * 30 + layer * 6];
      const leaf = mix('#a9cd8c', '#2f5c33', share * 0.9);
      fill(g, oval(x, base + 10, r, r * 0.62), i % 2 ? leaf : mix(leaf, '#f4f7b0', 0.18));
    }
    // The mist closes each layer before the next one is drawn, so the farthest trees lie under
    // four bands and the nearest under one.
    mistBand(g, w, base, 70, '#f0f3c4', next);
  }
  // The floor of the clearing, worn down where the tree of the game stands.
  fill(g, box(0, floor, w, h), shade(g, 0, floor, 0, h, '#8fae5a', '#5b8142', '#2c4c2c'));
  for (let i = 0; i < 90; i++) {
    const [x, y, r] = [next() * w, floor + next() * (h - floor), 14 + next() * 40];
    fill(g, oval(x, y, r, r * 0.24), clear(i % 2 ? '#b9d070' : '#2f5530', 0.3));
  }
  fill(g, oval(w / 2, h * 0.875, 250, 48), 'rgba(196,158,98,.55)');
  fill(g, oval(w / 2, h * 0.872, 190, 32), 'rgba(222,188,128,.6)');
  tufts(g, w, floor, h, ['#a8cb62', '#4d7c3c', '#7fa84c'], 150, next);
  // The leaves overhead.
  for (let i = 0; i < 190; i++) {
    const edge = next();
    const x = next() * w;
    const far = Math.abs(x - w / 2) / (w / 2);
    // Squaring the distance from the middle makes the leaves hang like an arch: they reach down at
    // most 70 in the middle and 320 at the sides.
    const y = edge * (70 + far * far * 250);
    const r = 16 + next() * 26;
    fill(
      g,
      oval(x, y, r, r * 0.66, next() * 3),
      clear(['#1f5138', '#2f6b42', '#4f8f4e', '#163c2e'][i % 4]!, 0.94),
    );
  }
  // Each beam falls to the left and widens on its way: the first spans 120 to 180 at the top and
  // -90 to 60 at the floor.
  for (const [x, wide] of [
    [120, 60],
    [270, 34],
    [400, 74],
    [540, 40],
  ] as const)
    fill(
      g,
      poly([
        [x, 0],
        [x + wide, 0],
        [x + wide - 120, floor],
        [x - 210, floor],
      ]),
      shade(g, 0, 0, 0, floor, 'rgba(255,252,200,.26)', 'rgba(255,252,200,0)'),
    );
  vignette(g, w, h, '#0c2018');
}

/** A pasture below the hills, with the sandy track on which the animals run. */
export function pasture(g: Pen, w: number, h: number) {
  const next = random('pasture');
  const [horizon, way] = [h * 0.4, h * 0.5];
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, horizon, '#4f9fc4', '#9fd0d4', '#f3ecc6'));
  for (let i = 0; i < 7; i++) {
    const [x, y, r] = [next() * w, 150 + next() * 150, 34 + next() * 34];
    for (const [dx, dy, s] of [
      [-1, 0.14, 0.6],
      [0, -0.2, 0.9],
      [1, 0.1, 0.66],
      [1.8, 0.26, 0.4],
    ] as const)
      fill(g, oval(x + dx * r, y + dy * r, r * s, r * s * 0.5), 'rgba(255,255,248,.5)');
  }
  hills(g, w, horizon - 40, 110, '#86b0a8', '#dfe8c8', next);
  hills(g, w, horizon + 6, 80, '#5f9466', '#cfe0a4', next);
  mistBand(g, w, horizon, 60, '#f4f2cc', next);
  fill(
    g,
    box(0, horizon + 14, w, h - horizon),
    shade(g, 0, horizon, 0, h, '#b7d06c', '#7fb04c', '#4a853c', '#2d5f30'),
  );
  for (let i = 0; i < 130; i++) {
    // One number sets both height and size, so the patches grow from 12 to 62 as they come nearer.
    const depth = next();
    const r = 12 + depth * 50;
    fill(
      g,
      oval(next() * w, horizon + 30 + depth * (h - horizon), r, r * 0.2),
      clear(i % 2 ? '#dcea8c' : '#3f7a38', 0.24),
    );
  }
  // The fence behind the track.
  const rail = way - 52;
  for (const y of [rail, rail + 20]) {
    // A light line inside a wider brown one gives each rail its outline. The posts follow later
    // and so stand in front of the rails.
    stroke(g, `M0 ${y} L${w} ${y}`, ink.brown, 9);
    stroke(g, `M0 ${y - 1} L${w} ${y - 1}`, '#c79a62', 5);
  }
  for (let x = 18; x < w; x += 86) {
    fill(g, box(x - 2, rail - 20, 18, 66, 4), ink.brown);
    fill(g, box(x, rail - 18, 14, 62, 3), shade(g, x, 0, x + 14, 0, '#e6bd84', '#a8733f'));
  }
  // The track, trodden by many hooves.
  const edge = (y: number, rough: number): [number, number][] =>
    Array.from({ length: 17 }, (_, i) => [(i * w) / 16, y + (next() - 0.5) * rough]);
  // The lower edge is reversed so that the outline runs to the right along the top and back along
  // the bottom. Without this it would cross itself.
  fill(
    g,
    poly([...edge(way, 8), ...edge(way + 88, 14).reverse()]),
    shade(g, 0, way, 0, way + 88, '#d9b97c', '#eed39a', '#c79c5c'),
  );
  for (let i = 0; i < 70; i++) {
    const [x, y] = [next() * w, way + 12 + next() * 66];
    fill(g, oval(x, y, 3 + next() * 9, 2 + next() * 2.4), clear(i % 2 ? '#a87a42' : '#fff0c4', 0.45));
  }
  tufts(g, w, way + 88, h, ['#cbe37c', '#4f8c3c', '#8fc253'], 190, next);
  for (let i = 0; i < 90; i++) {
    const depth = next();
    const [x, y, r] = [next() * w, way + 104 + depth * (h - way - 110), 2 + depth * 4.4];
    const petal = ['#ffffff', '#ffd84f', '#ff9fb4', '#c9b0ff'][i % 4]!;
    // Five steps of 1.257 radians make one full turn, which spreads the petals evenly around the
    // middle.
    for (let k = 0; k < 5; k++)
      fill(g, disc(x + Math.cos(k * 1.257) * r, y + Math.sin(k * 1.257) * r, r * 0.72), petal);
    fill(g, disc(x, y, r * 0.6), '#e08a20');
  }
  fill(g, oval(w / 2, h * 0.825, 190, 34), 'rgba(40,70,26,.34)');
  vignette(g, w, h, '#17331c');
}

const TIMBER = { light: '#b98452', plain: '#7d5030', dark: '#4a2c1a' };

/** The timbers that hold up the mine at both sides. */
function posts(g: Pen, w: number, h: number) {
  for (const x of [0, w - 26]) {
    fill(
      g,
      box(x, 0, 26, h),
      shade(g, x, 0, x + 26, 0, TIMBER.dark, TIMBER.light, TIMBER.plain, TIMBER.dark),
    );
    texture(g, box(x, 0, 26, h), 'wood', 0.8);
    stroke(g, box(x - 1, -4, 28, h + 8), ink.black, 3);
    for (let y = 60; y < h; y += 210) fill(g, box(x - 2, y, 30, 9, 2), '#2b3036');
  }
}

/** What tall phones show below the clearing, the pasture or the gallery. */
export function lowGround(g: Pen, w: number, h: number, kind: 'clearing' | 'pasture' | 'gallery') {
  const next = random(`low ${kind}`);
  // The first two colours shade the ground and the rest are for grass. The first one equals the
  // last ground colour of the matching scene, so the two pictures meet without a visible step;
  // change them together.
  const [top, bottom, ...blades] = {
    clearing: ['#2c4c2c', '#152a1a', '#6d9446', '#3a6230', '#567c3a'],
    pasture: ['#2d5f30', '#173a20', '#7db34c', '#3a7434', '#5c943f'],
    gallery: ['#241a17', '#120c0a'],
  }[kind] as [string, string, ...string[]];
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, top, bottom));
  for (let i = 0; i < 40; i++) {
    const [x, y, r] = [next() * w, next() * h, 20 + next() * 40];
    fill(g, oval(x, y, r, r * 0.24), clear(i % 2 ? (blades[0] ?? '#5c4638') : ink.black, 0.16));
  }
  // The gallery has no grass colours. The check keeps tufts from choosing out of an empty list,
  // which would give an undefined colour.
  if (blades.length > 0) tufts(g, w, -20, h, blades, 46, next);
  if (kind === 'gallery') posts(g, w, h);
  else vignette(g, w, h, kind === 'clearing' ? '#0c2018' : '#17331c');
}

/** A gallery of the mine between its timbers, with a lamp on each side. */
export function gallery(g: Pen, w: number, h: number) {
  const next = random('gallery');
  fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, '#2c211d', '#5c4638', '#4a382f', '#241a17'));
  for (let i = 0; i < 150; i++) {
    const [x, y, r] = [next() * w, next() * h, 26 + next() * 60];
    const points = Array.from({ length: 6 }, (_, k): [number, number] => {
      const turn = (k / 6) * Math.PI * 2;
      const far = r * (0.6 + next() * 0.5);
      // The corners lie between 0.6 and 1.1 of the radius and are pressed together in height,
      // which gives uneven, slightly flat stones.
      return [x + Math.cos(turn) * far, y + Math.sin(turn) * far * 0.8];
    });
    const light = next();
    fill(
      g,
      poly(points),
      shade(g, x - r, y - r, x + r, y + r, clear('#a98668', 0.1 + light * 0.16), clear(ink.black, 0.28)),
    );
  }
  for (const x of [44, w - 44])
    fill(g, disc(x, 330, 420), glowing(g, x, 330, 420, 'rgba(255,190,96,.46)', 'rgba(255,160,60,0)'));
  // The timbers come after the lamplight, so the glow colours the rock but not the wood.
  posts(g, w, h);
}
