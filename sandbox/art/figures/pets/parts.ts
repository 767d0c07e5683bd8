import { clear, cyan, disc, fill, glowing, mix, oval, type Tone } from '../../draw/pen';
import { line, lit, type Outliner, part, seam } from '../brush';
import { drawGround } from '../people';
import type { Body, Piece } from '../rig';

/** Draws a part of a pet around its joint. Pets are about 220 units high, and their feet are at 0. */
export type Draw = (b: Outliner) => void;

export const tone = (light: string, plain: string, dark: string, deep: string): Tone => ({
  light,
  plain,
  dark,
  deep,
});
export const snow = tone('#ffffff', '#f3f0ea', '#c3bdb6', '#7c7672');
export const cream = tone('#fffdf2', '#fbeccd', '#dcb98a', '#8a6440');
export const coal = tone('#6f6a78', '#3a3642', '#211e28', '#100e14');
export const rose = tone('#ffe0dc', '#f7a9a6', '#d06f74', '#8a3a44');
export const horn = tone('#fff6dc', '#ecd09a', '#b08448', '#6a4a20');
export const gilt = tone('#fff6c0', '#ffcb3f', '#c8821a', '#6e420a');

/** An ellipse as a path, so that it can be shaded like any other part. */
export function egg(x: number, y: number, rx: number, ry = rx): string {
  const [kx, ky] = [rx * 0.5523, ry * 0.5523];
  return (
    `M${x - rx} ${y} C${x - rx} ${y - ky} ${x - kx} ${y - ry} ${x} ${y - ry} ` +
    `C${x + kx} ${y - ry} ${x + rx} ${y - ky} ${x + rx} ${y} ` +
    `C${x + rx} ${y + ky} ${x + kx} ${y + ry} ${x} ${y + ry} ` +
    `C${x - kx} ${y + ry} ${x - rx} ${y + ky} ${x - rx} ${y} Z`
  );
}

/** Mirrors a path to the other side of the middle. */
export const mirrored = (d: string): string =>
  d.replace(/(-?\d*\.?\d+) (-?\d*\.?\d+)/g, (_, x, y) => `${-Number(x)} ${y}`);

/** Draws a part on both sides. */
export function pair(b: Outliner, d: string, t: Tone, width = 1): void {
  part(b, mirrored(d), t, width);
  part(b, d, t, width);
}

export interface Eyes {
  /** Distance of each eye from the middle of the face. */
  x: number;
  y: number;
  r: number;
  iris: string;
  /** How far the face is turned to the side. */
  turn?: number;
}

/** Large shining eyes. */
export function openEyes({ g, pen }: Outliner, { x, y, r: small, iris, turn = 3 }: Eyes): void {
  const r = small * 1.12;
  for (const side of [-1, 1]) {
    const cx = side * x + turn;
    fill(g, oval(cx, y, r + 1.6, r * 1.2 + 1.8), line);
    fill(g, oval(cx, y, r, r * 1.2), mix(iris, '#120a0a', 0.72));
    fill(g, oval(cx, y + r * 0.42, r * 0.78, r * 0.68), iris);
    fill(g, oval(cx + 0.6, y - r * 0.05, r * 0.46, r * 0.62), '#150c0c');
    fill(g, disc(cx + r * 0.34, y - r * 0.5, r * 0.34), '#ffffff');
    fill(g, disc(cx - r * 0.36, y + r * 0.52, r * 0.17), clear('#ffffff', 0.85));
    const lash = `M${cx - r * 1.12} ${y - r * 0.5} C${cx - r * 0.9} ${y - r * 1.5} ${cx + r * 0.9} ${y - r * 1.5} ${cx + r * 1.12} ${y - r * 0.5}`;
    seam({ g, pen }, lash, line, 1.25);
    const tip = cx + side * r * 1.1;
    seam({ g, pen }, `M${tip} ${y - r * 0.55} L${tip + side * 4} ${y - r * 0.95}`, line, 1);
  }
}

/** Eyes closed with joy. */
export function shutEyes(b: Outliner, { x, y, r, turn = 3 }: Eyes): void {
  for (const side of [-1, 1]) {
    const cx = side * x + turn;
    seam(b, `M${cx - r} ${y + 3} Q${cx} ${y - r * 1.2} ${cx + r} ${y + 3}`, line, 1.7);
  }
}

export function blush({ g }: Outliner, x: number, y: number, r = 10, turn = 3): void {
  for (const cx of [turn - x, turn + x])
    fill(g, disc(cx, y, r), glowing(g, cx, y, r, 'rgba(246,110,96,.55)', 'rgba(246,110,96,0)'));
}

/** A small nose with a cat's mouth below. */
export function cutNose(b: Outliner, x: number, y: number, size = 1, colour = '#4a2320'): void {
  const s = size;
  fill(
    b.g,
    `M${x - 7 * s} ${y - 4 * s} Q${x} ${y - 8 * s} ${x + 7 * s} ${y - 4 * s} Q${x + 4 * s} ${y + 4 * s} ${x} ${y + 5 * s} Q${x - 4 * s} ${y + 4 * s} ${x - 7 * s} ${y - 4 * s} Z`,
    colour,
  );
  fill(b.g, oval(x - 2 * s, y - 3.4 * s, 2.4 * s, 1.2 * s), clear('#ffffff', 0.6));
  seam(
    b,
    `M${x} ${y + 5 * s} L${x} ${y + 9 * s} M${x - 12 * s} ${y + 9 * s} Q${x - 6 * s} ${y + 16 * s} ${x} ${y + 9 * s} Q${x + 6 * s} ${y + 16 * s} ${x + 12 * s} ${y + 9 * s}`,
    line,
    0.95,
  );
}

export const curl = (
  b: Outliner,
  x: number,
  y: number,
  r: number,
  colour: string,
  width = 1.2,
  side = 1,
): void =>
  seam(
    b,
    `M${x} ${y} C${x + side * r} ${y - r} ${x + side * r * 2} ${y} ${x + side * r} ${y + r * 0.7} C${x + side * r * 0.4} ${y + r} ${x + side * r * 0.2} ${y + r * 0.2} ${x + side * r * 0.9} ${y + r * 0.1}`,
    colour,
    width,
  );

export type Bone = Body['bones'][number];

/** Puts a pet together. `parts` are listed from back to front, each as `[name, bone, draw]`. */
export function assemble(
  pen: number,
  bones: Bone[],
  parts: readonly (readonly [name: string, bone: string, draw: Draw | undefined, hidden?: boolean])[],
  ground = 84,
): Body {
  const pieces = parts.flatMap(([name, bone, draw, hidden]): Piece[] =>
    draw ? [{ name, bone, draw: (g) => draw({ g, pen }), ...(hidden && { hidden }) }] : [],
  );
  return {
    size: 1,
    bones: [{ name: 'ground' }, { name: 'root' }, ...bones],
    pieces: [
      ...(ground
        ? [
            {
              name: 'ground',
              bone: 'ground',
              reach: [-ground - 6, -24, ground + 6, 24],
              draw: (g) => drawGround(g, ground),
            } satisfies Piece,
          ]
        : []),
      ...pieces,
    ],
  };
}

/** A limb without an edge at its upper end, where it grows out of the body. */
export function limb(b: Outliner, d: string, t: Tone): void {
  fill(b.g, `${d} Z`, lit(b.g, -16, -30, 16, 44, t));
  seam(b, d, line);
}

/** A breaking wave that stands on `y`. */
export function billow(b: Outliner, x: number, y: number, size = 1): void {
  const at = (dx: number, dy: number) => `${x + dx * size} ${y + dy * size}`;
  const d = `M${at(-38, 0)} C${at(-30, -32)} ${at(-2, -30)} ${at(12, -20)} C${at(20, -12)} ${at(8, -6)} ${at(2, -12)} C${at(8, -2)} ${at(26, -4)} ${at(38, 0)} Z`;
  part(b, d, cyan, 0.8);
}

const mist = tone('#ffffff', '#eef6f6', '#b0ccd0', '#688c94');

/** A small cloud on which a pet can stand. */
export function puff(b: Outliner, x: number, y: number): void {
  const at = (dx: number, dy: number) => `${x + dx} ${y + dy}`;
  const d = `M${at(-32, 0)} C${at(-42, -14)} ${at(-22, -24)} ${at(-12, -16)} C${at(-8, -32)} ${at(16, -30)} ${at(16, -16)} C${at(32, -22)} ${at(42, -6)} ${at(32, 0)} Z`;
  part(b, d, mist, 0.8);
}
