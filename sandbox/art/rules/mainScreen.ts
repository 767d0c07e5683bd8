/*
 * Paints the scene of the march in separate pictures, a plain backdrop, far hills and the near
 * road, and the round signs of the main screen. The two strips are meant to repeat sideways, so
 * things that may cross an end go through `joined`. Each strip has one generator of numbers that
 * is handed on to its helpers, and a call added or moved early on changes all that comes later.
 * Within a strip things are painted from back to front, all in the colours of the same light.
 */
import { wayside } from '../draw/foregrounds';
import { blossom } from '../draw/houses';
import { drawMotif, type MotifName } from '../draw/motifs';
import {
  apart,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  grey,
  ink,
  inside,
  mix,
  orange,
  oval,
  type Pen,
  poly,
  random,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
  texture,
  write,
} from '../draw/pen';
import { banner, hills, lights, mistBand, pavilion, pine, ridge, rock, sky, tent } from '../draw/scenes';
import { badge } from './byUse';
import type { Rule } from './rule';

const light = lights.dawn;

/** Draws whatever crosses one end of the picture at its other end as well, so that copies join side by side. */
function joined(g: Pen, w: number, x: number, reach: number, draw: (x: number) => void) {
  // `reach` is how far the thing extends to either side of `x`; if it is too small, the seam cuts
  // the thing off. With w = 1280, x = 20 and reach = 60 the copies at 20 and 1300 are drawn, and
  // the one at -1260 is skipped.
  for (const place of [x - w, x, x + w]) if (place > -reach && place < w + reach) apart(g, () => draw(place));
}

/** Hills that pass far behind the road. The sky shows above them. */
function farHills(g: Pen, w: number, h: number) {
  const next = random('far hills');
  // Returns the height of the crest at a given x, so that pavilions and pines can stand on it. A
  // larger `depth` moves the colours from the far tones to the near ones.
  const layer = (base: number, rise: number, depth: number) =>
    hills(g, w, base, rise, mix(light.far, light.near, depth), mix(light.mist, light.far, depth), next);
  layer(h * 0.4, 190, 0);
  mistBand(g, w, h * 0.5, 80, light.mist, next);
  const middle = layer(h * 0.6, 116, 0.22);
  // The height is taken at `x` and not at `at`, so both copies of a pavilion stand equally high
  // and meet at the seam.
  for (const [x, size, floors] of [
    [w * 0.2, 84, 3],
    [w * 0.68, 70, 2],
  ] as const)
    joined(g, w, x, 60, (at) =>
      pavilion(
        g,
        at,
        middle(x) + 18,
        size,
        mix(light.mist, light.far, 0.3),
        mix(light.near, light.far, 0.35),
        floors,
      ),
    );
  mistBand(g, w, h * 0.68, 60, light.mist, next);
  const close = layer(h * 0.74, 56, 0.5);
  for (let i = 0; i < 15; i++) {
    // Each pine has its own fifteenth of the width and strays over at most 0.7 of it, so the trees
    // look scattered but leave no great gaps.
    const x = ((i + next() * 0.7) * w) / 15;
    const size = 56 + next() * 44;
    const flip = next() < 0.5 ? 1 : -1;
    joined(g, w, x, 60, (at) =>
      pine(
        g,
        at,
        close(x) + 16,
        size,
        mix(light.near, light.far, 0.1),
        mix(light.leaf, light.far, 0.2),
        flip,
      ),
    );
  }
  mistBand(g, w, h * 0.87, 50, light.mist, next);
}

/** Height above the road for what stands beside it. */
const WAYSIDE = 130;

/** The road on which the heroes march, with grass on both sides. */
function road(g: Pen, w: number, h: number) {
  const next = random('road');
  const edge = ridge(next, w, 9);
  const top = (x: number) => 26 - edge(x);
  // A point every 10 units, both ends included: 129 points for a width of 1280. The width has to
  // be a multiple of 10, or the last point falls short of the right end.
  const points = Array.from({ length: w / 10 + 1 }, (_, i): [number, number] => [i * 10, top(i * 10)]);
  const land = poly([...points, [w, h], [0, h]]);
  const [grass, deep] = light.ground;
  fill(g, land, shade(g, 0, 0, 0, h, mix(grass, light.mist, 0.4), grass, mix(grass, deep, 0.6), deep));
  inside(g, land, () => {
    track(g, w, next);
    // The power draws the patches towards the far edge: 0.5 becomes about 0.38 of the height. All
    // 150 are made before those on the track are dropped.
    const spots = Array.from({ length: 150 }, () => [next() * w, next() ** 1.4 * h, next()] as const);
    for (const [x, y, kind] of spots.filter(([, y]) => y < 74 || y > 214)) {
      const s = 10 + (y / h) * 52;
      joined(g, w, x, s, (at) => {
        fill(g, oval(at, y, s, s * 0.2), clear(kind < 0.5 ? deep : mix(grass, light.mist, 0.3), 0.22));
      });
    }
  });
  for (const [x, y, s] of [
    [90, 62, 20],
    [560, 66, 26],
    [1010, 58, 18],
    [330, 268, 34],
    [860, 300, 40],
  ] as const)
    joined(g, w, x, 60, (at) => rock(g, at, y, s, light));
  for (const [x, colour] of [
    [250, red.plain],
    [720, '#2d6a86'],
    [1130, red.plain],
  ] as const)
    joined(g, w, x, 60, (at) => banner(g, at, 64, 78, colour));
  joined(g, w, 860, 90, (at) => tent(g, at, 60, 46, '#d9c49a'));
  for (const [x, size, colour] of [
    [420, 148, '#f3a9b4'],
    [498, 106, '#f7c6cc'],
    [985, 150, '#f3a9b4'],
  ] as const)
    joined(g, w, x, size, (at) => blossom(g, at, 68, size, colour, x));
  for (const [thing, x, size] of [
    ['lantern', 150, 52],
    ['cart', 655, 46],
    ['stores', 925, 34],
  ] as const)
    joined(g, w, x, 80, (at) => wayside(g, thing, at, 72, size));
  // Plants come after the things beside the road, so the tufts can cover their feet.
  plants(g, w, h, next);
  texture(g, box(0, 40, w, h - 40), 'fibre', 0.3);
}

/** Trodden earth with the ruts of carts. */
function track(g: Pen, w: number, next: () => number) {
  const sand = mix(light.ground[0], '#f4dcae', 0.62);
  const [upper, lower] = [ridge(next, w, 5), ridge(next, w, 8)];
  const side = (line: (x: number) => number, y: number) =>
    Array.from({ length: w / 10 + 1 }, (_, i): [number, number] => [i * 10, y + line(i * 10)]);
  // The lower side is reversed so that the outline runs out along the top and back along the
  // bottom. Without that its ends would cross.
  const band = (from: number, to: number) => poly([...side(upper, from), ...side(lower, to).reverse()]);
  // A wider, half clear band under the track itself. It shows for about 8 units above and 12 below
  // and softens the change from grass to sand.
  fill(g, band(78, 212), clear(mix(sand, light.ground[1], 0.45), 0.7));
  fill(
    g,
    band(86, 200),
    shade(g, 0, 80, 0, 206, mix(sand, light.mist, 0.4), sand, mix(sand, light.ground[1], 0.25)),
  );
  // Two pairs of ruts that follow the lower side of the track. The pair nearer to the viewer is
  // drawn thicker.
  for (const y of [112, 122, 164, 178])
    stroke(g, poly(side(lower, y), false), clear(mix(sand, ink.brown, 0.5), 0.28), y > 150 ? 5 : 3);
  for (let i = 0; i < 90; i++) {
    const [x, y, s] = [next() * w, 92 + next() * 104, 1.5 + next() * 3.5];
    joined(g, w, x, 8, (at) =>
      fill(g, oval(at, y, s, s * 0.55), clear(next() < 0.5 ? ink.soft : light.mist, 0.5)),
    );
  }
}

/** Tufts of grass and flowers, larger towards the viewer. */
function plants(g: Pen, w: number, h: number, next: () => number) {
  // Tufts on the track are dropped, and the rest are sorted by `y` so that nearer ones are painted
  // over those behind.
  const tufts = Array.from({ length: 260 }, () => ({
    x: next() * w,
    y: 36 + next() * (h - 40),
    tone: next(),
  }))
    .filter(({ y }) => y < 84 || y > 206)
    .sort((a, b) => a.y - b.y);
  for (const { x, y, tone } of tufts) {
    const s = 7 + (y / h) * 30;
    const blade = mix(light.leaf, light.ground[0], 0.2 + tone * 0.5);
    // About 14 in 100 tufts bear a cream flower and 6 in 100 a reddish one; the others are plain
    // grass.
    const petal = tone > 0.86 ? '#fff3d6' : tone > 0.8 ? '#f0a28c' : undefined;
    joined(g, w, x, s * 1.5, (at) => {
      g.lineCap = 'round';
      for (const lean of [-0.7, -0.3, 0.1, 0.5])
        stroke(
          g,
          `M${at + lean * s * 0.3} ${y} Q${at + lean * s * 0.5} ${y - s * 0.6} ${at + lean * s} ${y - s * (1.1 - Math.abs(lean) * 0.5)}`,
          blade,
          1 + s * 0.07,
        );
      if (petal) fill(g, oval(at + s * 0.1, y - s * 1.1, s * 0.16, s * 0.13), petal);
    });
  }
}

/** The signs beside the road: motif, name and colour. */
const signs: Record<string, [MotifName, string, Tone]> = {
  events: ['lantern', '活动', scarlet],
  news: ['scroll', '公告', scarlet],
  chat: ['speaker', '聊天', orange],
  mail: ['letter', '邮件', scarlet],
  friends: ['heart', '好友', scarlet],
};

/** The button of the campaign. It outshines all others. */
function campaignSign(g: Pen, w: number, h: number) {
  // The discs are laid on one another from large to small, and each leaves a rim of the one below.
  // Bronze shows from 0.86 to 1 of the radius, so the rivets sit at 0.93, in its middle.
  const [x, y, r] = [w / 2, h * 0.47, w * 0.44];
  fill(g, disc(x, y + 3, r + 3), 'rgba(15,8,4,.55)');
  fill(g, disc(x, y, r + 2), ink.black);
  fill(g, disc(x, y, r), shade(g, 0, y - r, 0, y + r, bronze.light, bronze.plain, bronze.dark, bronze.plain));
  fill(g, disc(x, y, r * 0.86), ink.black);
  fill(g, disc(x, y, r * 0.82), glowing(g, x, y - r * 0.2, r * 0.95, '#f0694a', scarlet.plain, scarlet.deep));
  for (let i = 0; i < 12; i++) {
    const angle = (i / 12) * Math.PI * 2;
    fill(g, disc(x + Math.cos(angle) * r * 0.93, y + Math.sin(angle) * r * 0.93, 1.8), bronze.deep);
  }
  drawMotif(g, 'swords', x, y - r * 0.1, r * 1.36, grey);
  write(g, '征战', x, h * 0.84, { size: h * 0.27, fill: shade(g, 0, h * 0.7, 0, h, '#fffdf0', '#ffd977') });
}

export const mainRules: Rule[] = [
  {
    match: /^march_jpg$/,
    size: [640, 1136],
    fixed: true,
    draw(g, w, h) {
      sky(g, w, h * 0.56, light, random('march sky'));
      g.fillStyle = light.ground[1];
      g.fillRect(0, h * 0.56, w, h);
    },
  },
  {
    match: /^main_json\.(\w+)$/,
    size: [76, 80],
    // A name that is not among the signs gets the button of the campaign. The sign is taken apart
    // because `badge` wants 'up' between the words and the colour.
    draw(g, w, h, [, name = '']) {
      const sign = signs[name];
      if (sign) badge(g, w, h, ...(sign.slice(0, 2) as [MotifName, string]), 'up', sign[2]);
      else campaignSign(g, w, h);
    },
  },
  { match: /^march_far_png$/, size: [1280, 520], fixed: true, draw: farHills },
  {
    match: /^march_near_png$/,
    size: [1280, 576 + WAYSIDE],
    fixed: true,
    draw(g, w, h) {
      // Moves the origin down to where the road begins, so trees and banners can rise to negative
      // heights without being cut off. `road` then gets the height without this strip: 706 - 130 =
      // 576.
      g.translate(0, WAYSIDE);
      road(g, w, h - WAYSIDE);
    },
  },
];
