import { clear, disc, fill, inside, mix, oval, shade, stroke } from '../draw/pen';
import { type Brush, hairs, line } from './brush';

/**
 * The shape of an eye. `wide` is half its width. `up` and `low` are the distances from its middle to the lids. `tilt`
 * says how much the outer corner rises, `inner` how high the upper lid is near the inner corner, and `iris` how large
 * the iris is.
 */
interface Eye {
  wide: number;
  up: number;
  low: number;
  tilt?: number;
  inner?: number;
  iris: number;
  /** How far the iris is off the middle, for somebody who looks to one side. */
  aside?: number;
  tired?: boolean;
}

const usual: Eye = { wide: 8.6, up: 6.4, low: 4, tilt: 1, iris: 4.9 };

const gazes = {
  usual,
  /** Long and half closed. The corners point towards the temples. */
  phoenix: { wide: 10, up: 4.8, low: 2.4, tilt: 4, inner: 0.7, iris: 4.3 },
  narrow: { wide: 8.8, up: 3.6, low: 2.6, tilt: 0.6, iris: 3.9 },
  round: { wide: 8.2, up: 8.2, low: 5.4, tilt: -0.4, iris: 5.7 },
  /** Wide open, with a lot of white around a small iris. */
  fierce: { wide: 8.8, up: 8.8, low: 6.4, tilt: 2, inner: 0.5, iris: 3.1 },
  /** A young hero's eyes. */
  bold: { wide: 9.2, up: 7.2, low: 4, tilt: 2.8, inner: 0.7, iris: 5.5 },
  /** Level and open. */
  clear: { wide: 9.4, up: 6, low: 3.8, tilt: 1, inner: 0.9, iris: 5 },
  /** Deep under the brows. */
  hawk: { wide: 10, up: 4, low: 2.8, tilt: 4.4, inner: 0.4, iris: 4 },
  /** The lower lid smiles with the mouth. */
  smiling: { wide: 9.6, up: 6, low: 1.2, tilt: 2.2, inner: 0.9, iris: 4.8 },
  /** The curious eyes of a boy. */
  eager: { wide: 8.6, up: 8.8, low: 5, tilt: 0.4, iris: 6.4 },
  soft: { wide: 8.8, up: 7, low: 4.4, tilt: -2, inner: 1.1, iris: 5.4 },
  /** Looks out of the corner of his eye at whoever stands behind him. */
  wolf: { wide: 9.4, up: 4.6, low: 2.8, tilt: 3, inner: 0.5, iris: 3.7, aside: -3.6 },
  tired: { wide: 8.6, up: 3.8, low: 3.4, tilt: -2.4, inner: 1.2, iris: 4.2, tired: true },
  dreamy: { wide: 9.2, up: 4.8, low: 3.8, tilt: 0.6, inner: 0.9, iris: 5, tired: true },
  /** Closed with laughter. */
  merry: { wide: 8.6, up: 5, low: 0, iris: 0 },
  /** A woman's eyes. */
  doe: { wide: 9.4, up: 9.6, low: 5.4, tilt: 1, inner: 0.9, iris: 6.6 },
  fox: { wide: 10, up: 7.8, low: 3.8, tilt: 3.8, inner: 0.8, iris: 6 },
  proud: { wide: 9.6, up: 6.8, low: 4, tilt: 2.6, inner: 0.8, iris: 5.7 },
} satisfies Record<string, Eye>;

export type Gaze = keyof typeof gazes;

/** The middle of both eyes. The far one is narrower. */
const EYES = [
  { x: -9.5, y: 5, side: -1, size: 1 },
  { x: 17.6, y: 5, side: 1, size: 0.86 },
] as const;

const gazeOf = ({ look }: Brush): Eye => gazes[look.gaze ?? (look.woman ? 'doe' : 'usual')];

/** The upper lid from the outer corner to the inner one. `more` moves the line up. */
function upperLid(
  { x, y, side, size }: (typeof EYES)[number],
  eye: Eye,
  more = 0,
): [from: string, curve: string] {
  const { up, tilt = 0, inner = 0.9 } = eye;
  const w = eye.wide * size;
  const top = (up + more) * 1.34;
  return [
    `${x + side * (w + more * 0.7)} ${y - tilt - more * 0.35}`,
    `${x + side * w * 0.6} ${y - top - tilt * 0.6} ${x - side * w * 0.4} ${y - top * inner} ${x - side * w} ${y + 1.6}`,
  ];
}

function drawEye(b: Brush, place: (typeof EYES)[number], eye: Eye): void {
  const { g, look, pen } = b;
  const { x, y, side, size } = place;
  const { up, low, tilt = 0, iris, aside = 0.8 } = eye;
  const w = eye.wide * size;
  const skinLine = mix(look.skin, '#4a150c', 0.6);
  const [corner, lid] = upperLid(place, eye);
  g.lineCap = 'round';
  if (!iris) {
    stroke(g, `M${x - w} ${y + 3} Q${x} ${y - 6} ${x + w} ${y + 3}`, line, pen * 1.15);
    stroke(g, `M${x + side * w} ${y} L${x + side * (w + 3.4)} ${y - 2}`, skinLine, pen * 0.5);
    return;
  }
  const lower = `C${x - side * w * 0.3} ${y + low * 1.34} ${x + side * w * 0.65} ${y + low * 1.34 - tilt * 0.4} ${corner}`;
  const shape = `M${corner} C${lid} ${lower} Z`;
  if (look.makeup) {
    const [from, above] = upperLid(place, eye, 4.4);
    fill(g, `M${from} C${above} ${lower} Z`, clear(look.makeup, 0.42));
  }
  fill(g, shape, shade(g, 0, y - up, 0, y + low, '#cfc6c4', '#fffdfa', '#ffffff'));
  inside(g, shape, () => {
    const [cx, cy] = [x + aside, y - (up - low) * 0.24];
    const [rx, ry] = [iris * (0.5 + size * 0.46), iris * 1.12];
    const rim = mix(look.eyes, '#000000', 0.7);
    fill(g, oval(cx, cy, rx, ry), rim);
    fill(
      g,
      oval(cx, cy + 0.3, rx * 0.82, ry * 0.84),
      shade(g, 0, cy - ry, 0, cy + ry, rim, look.eyes, mix(look.eyes, '#ffffff', 0.5)),
    );
    fill(g, oval(cx, cy, rx * 0.42, ry * 0.46), '#0d0706');
    fill(g, disc(cx - rx * 0.34, cy - ry * 0.36, Math.max(1.1, iris * 0.3)), '#ffffff');
    fill(g, disc(cx + rx * 0.4, cy + ry * 0.46, iris * 0.14), clear('#ffffff', 0.8));
  });
  // The lashes are thick in the middle and end in a point at the corner.
  const thick = (look.woman ? 2.6 : 1.9) * (pen / 3) ** 0.5;
  const [outer, above] = upperLid(place, eye, thick);
  const back = upperLid(place, eye)[1].split(' ');
  const [ax, ay, cx, cy, ix, iy] = back;
  fill(g, `M${outer} C${above} L${ix} ${iy} C${cx} ${cy} ${ax} ${ay} ${corner} Z`, line);
  stroke(g, `M${corner} C${lid}`, line, pen * 0.45);
  stroke(
    g,
    `M${x - side * w * 0.3} ${y + low + 0.5} Q${x + side * w * 0.5} ${y + low + 0.4} ${x + side * w * 0.94} ${y - tilt + 1}`,
    clear(skinLine, 0.75),
    pen * 0.32,
  );
  if (look.woman)
    stroke(
      g,
      `M${x + side * w} ${y - tilt} L${x + side * (w + 4.4)} ${y - tilt - 3.4} M${x + side * w * 0.86} ${y - up * 0.6 - tilt} L${x + side * (w + 2.4)} ${y - up * 0.7 - tilt - 3}`,
      line,
      pen * 0.5,
    );
  else if (up < 8.5) {
    const [from, fold] = upperLid(place, eye, thick + 2);
    stroke(g, `M${from} C${fold}`, clear(skinLine, 0.42), pen * 0.34);
  }
  if (eye.tired)
    stroke(
      g,
      `M${x - w * 0.7} ${y + low + 3.4} Q${x} ${y + low + 6} ${x + w * 0.7} ${y + low + 3}`,
      clear(skinLine, 0.5),
      pen * 0.34,
    );
}

export function drawEyes(b: Brush): void {
  const eye = gazeOf(b);
  for (const place of EYES) drawEye(b, place, b.look.winks && place.side < 0 ? gazes.merry : eye);
}

/** Draws closed lids over the eyes for a moment. */
export function drawBlink(b: Brush): void {
  const { g, look, pen } = b;
  const { wide, up, low, iris } = gazeOf(b);
  if (!iris || look.mark === 'patch' || look.strange === 'faceless') return;
  for (const { x, y, size } of EYES) {
    const w = wide * size;
    fill(g, oval(x, y - 0.6, w + 1.2, Math.max(up, low) + 1.6), look.skin);
    stroke(g, `M${x - w} ${y} Q${x} ${y + 4.6} ${x + w} ${y - 0.6}`, line, pen * 0.9);
  }
}

/**
 * The heights of the inner end, the middle and the outer end, then the thickness at the inner end and in the middle.
 */
type Brow = [inner: number, middle: number, outer: number, thick: number, full: number, length?: number];

const browShapes = {
  usual: [-6, -10, -7, 2.4, 3.6],
  /** Straight and rising, like two swords. */
  rising: [-3.4, -9, -15.4, 2.8, 4.6],
  level: [-5, -8.6, -8.8, 4.4, 4.8],
  /** High and slender, like a crescent moon. */
  moon: [-6.4, -13, -8.4, 1.6, 3.4],
  /** Thick and curved, like two silkworms. */
  silkworm: [-2.6, -12.4, -11.4, 4, 7],
  bushy: [-4.4, -10.4, -8.6, 5.4, 7.6],
  thin: [-8.4, -12.6, -9.4, 1.2, 2],
  gentle: [-10.4, -11.6, -5, 2.2, 3.4],
  /** Drawn together in a frown. */
  knitted: [-1.6, -8, -9.6, 4.4, 5],
  short: [-7.6, -11, -9.6, 5.6, 6.4, 12],
  /** So long that they hang down beside the eyes. */
  elder: [-9, -12, -4.6, 3.2, 5],
  willow: [-7.4, -12, -8.4, 1.4, 2.2],
} satisfies Record<string, Brow>;

export type Brows = keyof typeof browShapes;

export function drawBrows(b: Brush): void {
  const { g, look, pen } = b;
  const colour = look.hair.plain === hairs[4]?.plain ? '#a3a3b2' : mix(look.hair.deep, look.hair.dark, 0.4);
  const name = look.brows ?? (look.woman ? 'willow' : 'usual');
  const [inner, middle, outer, thick, full, length = 21]: Brow = browShapes[name];
  for (const [x, side, size] of [
    [-1.6, -1, 1],
    [10.4, 1, 0.86],
  ] as const) {
    const lift = look.cocked ? (side < 0 ? -3.4 : 1.6) : 0;
    const [mx, ox] = [x + side * length * size * 0.5, x + side * length * size];
    const [iy, my, oy] = [inner + lift * 0.5, middle + lift, outer + lift];
    const top = 2 * my - (iy + oy) / 2;
    fill(
      g,
      `M${x} ${iy} Q${mx} ${top - full * 0.5} ${ox} ${oy} Q${mx} ${top + full * 0.9} ${x} ${iy + thick} Z`,
      colour,
    );
    g.lineCap = 'round';
    if (name === 'bushy' || name === 'knitted' || name === 'silkworm')
      for (let i = 0; i < 5; i++) {
        const [hx, hy] = [x + side * length * size * (0.14 + i * 0.18), my + Math.abs(i - 2.4) * 0.8];
        stroke(g, `M${hx} ${hy} L${hx + side * 3.4} ${hy - 3.6}`, colour, pen * 0.42);
      }
    if (name === 'elder')
      fill(
        g,
        `M${ox - side * 5} ${oy - 2} Q${ox + side * 5} ${oy + 2} ${ox + side * 2} ${oy + 20} Q${ox - side * 1} ${oy + 8} ${ox - side * 5} ${oy + 2} Z`,
        '#e9e9f0',
      );
  }
  if (name === 'knitted')
    stroke(g, 'M2.4 -3 L1.8 -9 M7 -3 L7.6 -9', clear(mix(look.skin, '#4a150c', 0.6), 0.7), pen * 0.4);
}
