import { roof, storey, tiles } from './houses';
import { bronzeEdge, glint } from './ornaments';
import {
  box,
  bronze,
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
  type Tone,
} from './pen';
import { hills, type Light, lights, mistBand, sky } from './scenes';

/** The light and the tiles of each country's tower. */
const countries: readonly { light: Light; tone: Tone; wall: string }[] = [
  { light: lights.snow, tone: tiles.blue, wall: '#dfe2dc' },
  { light: lights.dawn, tone: tiles.jade, wall: '#ecdcb8' },
  { light: lights.dusk, tone: tiles.red, wall: '#f0d2a2' },
  {
    light: lights.night,
    tone: { light: '#d9b6ee', plain: '#86589e', dark: '#523068', deep: '#2a1638' },
    wall: '#d8c8d8',
  },
];
const countryOf = (tower: number) => countries[tower - 1] ?? countries[0]!;

/** A pagoda. Its foot is at `y`, and its lowest eaves are `w` wide. */
function pagoda(g: Pen, x: number, y: number, w: number, floors: number, tone: Tone, wall: string) {
  let [base, wide] = [y, w];
  for (let i = 0; i < floors; i++) {
    const high = wide * 0.24;
    const last = i === floors - 1;
    storey(g, x, base, wide * 0.66, high, { pillars: 4, door: i ? 'none' : 'open', lit: '#ffd777', wall });
    roof(g, x, base - high + 3, wide, wide * (last ? 0.3 : 0.16), tone, last ? 0.14 : 0.72);
    base -= high + wide * (last ? 0.3 : 0.12);
    wide *= 0.86;
  }
  fill(g, box(x - 2, base - 26, 4, 30), ink.black);
  fill(g, box(x - 1.2, base - 25, 2.4, 29), bronze.light);
  fill(g, disc(x, base - 24, 5.4), ink.black);
  fill(g, disc(x, base - 24, 4), bronze.light);
  glint(g, x, base - 24, 12);
}

/**
 * A sea of clouds from `y` down to the foot of the picture. Its upper edge has puffs of this `size`. The rest is
 * plain, so that it can be mirrored.
 */
function clouds(g: Pen, w: number, h: number, y: number, size: number, colour: string, next: () => number) {
  for (const [dy, light] of [
    [-size * 0.5, 0.35],
    [0, 0.12],
  ] as const)
    for (let x = -size * next(); x < w + size; x += size * (0.8 + next() * 0.4)) {
      const r = size * (0.7 + next() * 0.4);
      const cy = y + dy + next() * size * 0.2;
      const tone = mix(colour, '#ffffff', light);
      fill(g, box(x - r, cy, r * 2, h - cy), tone);
      fill(g, disc(x, cy, r), shade(g, 0, cy - r, 0, cy + r * 0.4, mix(tone, '#ffffff', 0.55), tone));
    }
  fill(g, box(0, y, w, h - y), shade(g, 0, y, 0, y + size * 2, clear(colour, 0), colour));
}

/** The clouds get darker towards the foot of the picture. */
const depth = (g: Pen, w: number, h: number, light: Light) =>
  fill(
    g,
    box(0, h * 0.84, w, h * 0.16),
    shade(g, 0, h * 0.84, 0, h, clear(light.far, 0), clear(light.far, 0.9)),
  );

/** The land of the four towers, high above the clouds. */
export function towerLand(g: Pen, w: number, h: number) {
  const next = random('towers');
  const light = lights.dawn;
  fill(g, box(0, 0, w, h), light.mist);
  sky(g, w, h * 0.7, light, next);
  for (let i = 0; i < 5; i++) {
    const y = h * (0.3 + i * 0.13);
    hills(g, w, y, 150, mix(light.far, light.near, i * 0.16), light.mist, next);
    mistBand(g, w, y + 60, 90, light.mist, next);
  }
  clouds(g, w, h, h * 0.8, 64, light.mist, next);
  depth(g, w, h, light);
}

/** A card with a tower on it. */
export function towerCard(g: Pen, w: number, h: number, tower: number) {
  const { light, tone, wall } = countryOf(tower);
  const next = random(`card ${tower}`);
  const shape = box(3, 3, w - 6, h - 6, 12);
  fill(g, box(1, 2, w - 2, h - 2, 14), clear(ink.black, 0.6));
  inside(g, shape, () => {
    sky(g, w, h * 0.8, light, next);
    hills(g, w, h * 0.52, 70, light.far, light.mist, next);
    hills(g, w, h * 0.66, 60, mix(light.far, light.near, 0.5), light.mist, next);
    pagoda(g, w * 0.69, h * 0.84, w * 0.6, 7, tone, wall);
    clouds(g, w, h, h * 0.88, 30, mix(light.mist, '#ffffff', 0.3), next);
    // Darkens the left side, where the lord stands, so that his name is legible.
    fill(g, box(0, 0, w, h), shade(g, 0, 0, w * 0.7, 0, clear(tone.deep, 0.62), clear(tone.deep, 0)));
    fill(
      g,
      box(0, h * 0.7, w, h * 0.3),
      shade(g, 0, h * 0.7, 0, h, clear(tone.deep, 0), clear(tone.deep, 0.8)),
    );
  });
  bronzeEdge(g, shape, 0, h, 4);
}

/** The feet of the five opponents on the stairs, from the lowest up, on a screen of 640 × 1136. */
export const LEDGES = [
  [468, 891],
  [182, 744],
  [468, 646],
  [175, 510],
  [468, 384],
] as const;

/** Steps from one ledge to the next. */
function stairs(
  g: Pen,
  [x0, y0]: readonly [number, number],
  [x1, y1]: readonly [number, number],
  tone: Tone,
) {
  const count = 13;
  const [dx, dy] = [(x1 - x0) / count, (y1 - y0) / count];
  const stone = mix('#d8ccb2', tone.plain, 0.18);
  for (let i = count; i >= 0; i--) {
    const [x, y] = [x0 + dx * i, y0 + dy * i];
    const wide = 46;
    fill(g, box(x - wide / 2 - 1.5, y - 1.5, wide + 3, 27, 3), ink.black);
    fill(
      g,
      box(x - wide / 2, y, wide, 24, 2),
      shade(g, 0, y, 0, y + 24, mix(stone, ink.brown, 0.35), mix(stone, ink.black, 0.6)),
    );
    fill(g, box(x - wide / 2, y, wide, 7, 2), mix(stone, '#ffffff', 0.35));
  }
}

/** The front of a tower, with the stairs outside. */
export function towerFace(g: Pen, w: number, h: number, tower: number) {
  const { light, tone, wall } = countryOf(tower);
  const next = random(`face ${tower}`);
  sky(g, w, h, light, next);
  hills(g, w, h * 0.74, 190, light.far, light.mist, next);
  hills(g, w, h * 0.9, 170, mix(light.far, light.near, 0.45), light.mist, next);
  mistBand(g, w, h * 0.9, 160, light.mist, next);
  // Storeys on top of each other, each a little narrower.
  const step = 218;
  for (let i = 0; i < 6; i++) {
    const [y, wide] = [h + 40 - i * step, 500 - i * 26];
    storey(g, w / 2, y, wide, step - 46, { pillars: 6, door: 'none', lit: '#f4c66a', wall });
    roof(g, w / 2, y - step + 66, wide + 96, 62, tone, 0.8);
  }
  // Dims the tower, so that it stays behind the fighters.
  fill(g, box(0, 0, w, h), clear(mix(light.near, ink.black, 0.4), 0.34));
  fill(
    g,
    disc(w / 2, h * 0.5, h * 0.5),
    glowing(g, w / 2, h * 0.5, h * 0.5, clear(light.sun, 0.22), clear(light.sun, 0)),
  );
  const way: (readonly [number, number])[] = [[w / 2 - 190, h + 10], ...LEDGES, [w / 2 - 170, 250]];
  for (let i = way.length - 2; i >= 0; i--) stairs(g, way[i]!, way[i + 1]!, tone);
  clouds(g, w, h, h * 0.815, 52, mix(light.mist, light.far, 0.3), next);
  depth(g, w, h, light);
  // The top is lost in the clouds. Otherwise tall phones would show a mirrored storey above it.
  const haze = mix(light.sky[0], mix(light.near, ink.black, 0.4), 0.3);
  fill(g, box(0, 0, w, 240), shade(g, 0, 0, 0, 240, haze, haze, clear(haze, 0.6), clear(haze, 0)));
}

/** A terrace that juts out of the tower. Its origin is the place of the fighter on it. */
export function ledge(g: Pen) {
  const [rx, ry] = [112, 26];
  const under = poly([
    [-rx * 0.86, 16],
    [rx * 0.86, 16],
    [rx * 0.42, 46],
    [-rx * 0.42, 46],
  ]);
  stroke(g, under, ink.black, 4);
  fill(g, under, shade(g, 0, 14, 0, 46, '#8a3a2a', '#4a1a14'));
  for (const x of [-60, -30, 0, 30, 60])
    fill(
      g,
      poly([
        [x - 6, 18],
        [x + 6, 18],
        [x * 0.6 + 3, 42],
        [x * 0.6 - 3, 42],
      ]),
      clear(bronze.plain, 0.75),
    );
  for (const [dy, more, colours] of [
    [12, 0, ['#6d6250', '#a39679', '#5e5443']],
    [2, 0, ['#cbbd9d', '#f0e6cc', '#b6a888']],
  ] as const) {
    fill(g, oval(0, dy, rx + 2.5 + more, ry + 2.5), ink.black);
    fill(g, oval(0, dy, rx + more, ry), shade(g, -rx, 0, rx, 0, ...colours));
  }
  stroke(g, oval(0, 2, rx - 9, ry - 5), clear(bronze.dark, 0.8), 2.4);
  stroke(g, oval(0, 2, rx - 30, ry - 10), clear(bronze.plain, 0.5), 1.6);
}
