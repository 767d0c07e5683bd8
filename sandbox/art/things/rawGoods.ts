/*
 * Draws raw materials, largely through functions that take what differs and return a picture.
 * Their arguments are fixed while the table at the end is built, and the drawing waits until a pen
 * arrives. Twigs and leaves work the same way: a bundle calls the function it was given after its
 * logs, so the foliage lies on top.
 */
import { metal, part, wood } from '../draw/crafts';
import { glint } from '../draw/ornaments';
import { at, clear, disc, ink, inked, mix, oval, type Pen, shade, stroke, type Tone } from '../draw/pen';
import { livestockHead } from '../figures/herd';
import type { Picture } from '.';

/**
 * The head is looked up at each drawing. If there is none for the name, nothing is drawn, yet
 * drawThing still returns true because the table has an entry.
 */
const head =
  (name: string, x: number, y: number, size: number): Picture =>
  (g) =>
    at(g, x, y, size, () => livestockHead(name)?.(g));

/** A bundle of sawn wood. Its leaves show which tree it came from. */
const bundle =
  (bark: Tone, leaves: (g: Pen) => void): Picture =>
  (g) => {
    // The upper log comes last and rests on the two lower ones. For each log the bark goes first,
    // as the cut face has to cover its near end.
    for (const [x, y] of [
      [-17, 16],
      [17, 16],
      [0, -12],
    ] as const) {
      inked(
        g,
        `M${x - 15} ${y} L${x + 3} ${y - 24} L${x + 30} ${y - 22} L${x + 15} ${y + 3} Z`,
        shade(g, x - 12, y - 20, x + 24, y, bark.light, bark.plain, bark.dark),
        ink.black,
        3,
      );
      inked(
        g,
        disc(x, y, 15),
        shade(g, 0, y - 15, 0, y + 15, wood.light, '#f3cf98', wood.plain),
        ink.black,
        3,
      );
      for (const r of [10, 5]) stroke(g, disc(x, y, r), clear(wood.dark, 0.7), 1.8);
    }
    leaves(g);
  };

const pineTwig = (g: Pen) => {
  g.lineCap = 'round';
  // All black needles come before the green ones, so no dark edge crosses a green needle. At i = 0
  // a needle rises 24; at 4 it goes 16 sideways and 16 up.
  for (const [colour, width] of [
    [ink.black, 6],
    ['#4f9a42', 3],
  ] as const)
    for (let i = -4; i <= 4; i++) stroke(g, `M-26 -18 l${i * 4} ${-24 + Math.abs(i) * 2}`, colour, width);
  // The cone hides the point where the needles meet.
  inked(g, oval(-24, -13, 8, 10), metal.dark, ink.black, 2.6);
};

/**
 * The base of the leaf is at 0, 0 and its tip at -long, so it turns around its base.
 */
const leaf = (x: number, y: number, turn: number, long: number, wide: number, colour: string) => (g: Pen) =>
  at(
    g,
    x,
    y,
    1,
    () => {
      inked(g, `M0 0 Q${wide} ${-long / 2} 0 ${-long} Q${-wide} ${-long / 2} 0 0 Z`, colour, ink.black, 2.6);
      stroke(g, `M0 -3 L0 ${-long * 0.8}`, clear('#ffffff', 0.5), 1.6);
    },
    turn,
  );

const bamboo: Picture = (g) => {
  for (const [x, lean] of [
    [-22, -7],
    [0, 0],
    [22, 7],
  ] as const)
    at(
      g,
      x,
      0,
      1,
      () => {
        // Joints at y 38, 14 and -10, each 23 high with a gap of 1.
        for (let y = 38; y > -34; y -= 24)
          part(
            g,
            `M-9 ${y} L-8 ${y - 23} L8 ${y - 23} L9 ${y} Z`,
            shade(g, -9, 0, 9, 0, '#d6f090', '#8cc04a', '#4a7c2a'),
            2.8,
          );
      },
      lean,
    );
  for (const [x, y, turn] of [
    [-12, -20, -40],
    [12, -8, 50],
    [24, -24, 30],
  ] as const)
    leaf(x, y, turn, 30, 9, '#5fae3e')(g);
};

const ORES: readonly Tone[] = [
  { light: '#efe6d8', plain: '#b3a18c', dark: '#766452', deep: '#40342a' },
  { light: '#d5e4f0', plain: '#7690a6', dark: '#42586c', deep: '#1f2a36' },
  { light: '#dcfff2', plain: '#54cba0', dark: '#1f7c64', deep: '#0c3d34' },
];

/**
 * The corners go around the stone in order, since each facet joins a corner to the next.
 */
const CORNERS = [
  [-38, 14],
  [-31, -16],
  [-6, -36],
  [25, -27],
  [38, 4],
  [23, 33],
  [-16, 36],
] as const;

/** A cut stone. Its upper sides are bright. */
const lump =
  (kind: number): Picture =>
  (g) => {
    // The kind is an index into ORES and must be 0, 1 or 2.
    const t = ORES[kind]!;
    const whole = `M${CORNERS.map((corner) => corner.join(' ')).join(' L')} Z`;
    // The thick outline comes first; the facets then cover its inner half.
    inked(g, whole, t.plain, ink.black, 7);
    CORNERS.forEach(([x, y], i) => {
      const [toX, toY] = CORNERS[(i + 1) % CORNERS.length]!;
      // Facets facing up and left are brighter. From -31 -16 to -6 -36 the sum is -70.5, which
      // gives 1.14 and is cut to 1; from 38 4 to 23 33 it gives -0.11, cut to 0.
      const light = Math.min(1, Math.max(0, 0.5 - (y + toY + (x + toX) * 0.5) / 110));
      const paint = light > 0.5 ? mix(t.plain, t.light, light * 2 - 1) : mix(t.dark, t.plain, light * 2);
      inked(g, `M-4 2 L${x} ${y} L${toX} ${toY} Z`, paint, clear(t.deep, 0.5), 1.6);
    });
    stroke(g, 'M-26 -15 L-5 -31 L18 -24', clear('#ffffff', 0.8), 3);
    // Kind 0 stays dull, 1 gets one glint and 2 gets both.
    if (kind > 0) glint(g, 14, -16, 13, '#ffffff');
    if (kind > 1) glint(g, -18, 12, 10, t.light);
  };

/** The raw materials that the games of the market yield for its workshops. */
export const rawGoods: Readonly<Record<string, Picture>> = {
  js_niu0: head('niu', -6, 14, 0.72),
  js_yang0: head('yang', -2, 6, 0.98),
  js_ma0: head('ma', -15, 32, 0.68),
  js_song0: bundle({ light: '#c88a58', plain: '#8f5a34', dark: '#5c3620', deep: '#2e1a10' }, pineTwig),
  js_zhu0: bamboo,
  js_sang0: bundle({ light: '#cfc0a4', plain: '#94846a', dark: '#5f5240', deep: '#332b20' }, (g) => {
    leaf(-14, -14, -30, 36, 20, '#7cc04a')(g);
    leaf(-6, -16, 24, 30, 17, '#5aa23c')(g);
    for (const [x, y] of [
      [-26, -8],
      [-19, -2],
      [-28, 1],
    ] as const)
      inked(g, disc(x, y, 5.4), '#8a2a5c', ink.black, 2);
  }),
  js_shi0: lump(0),
  js_tie0: lump(1),
  js_yu0: lump(2),
};
