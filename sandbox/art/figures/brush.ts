import { Path2D } from '@napi-rs/canvas';
import {
  clear,
  disc,
  glowing,
  gold,
  inked,
  mix,
  type Pen,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import type { Look } from './looks';

/** The colour of the outlines of people, animals and what they carry. */
export const line = '#1b1210';

export interface Outliner {
  g: Pen;
  /** Width of the outline. */
  pen: number;
}

/**
 * Draws the parts of a figure, each around its joint. The units are those of a figure that is 280 high and looks to
 * the right.
 */
export interface Brush extends Outliner {
  look: Look;
}

/** The light on rounded limbs and plates: bright at the upper left, dark at the lower right. */
export const lit = (g: Pen, x0: number, y0: number, x1: number, y1: number, t: Tone) =>
  shade(g, x0, y0, x1, y1, t.light, t.plain, t.plain, t.dark);

const spans = new Map<string, [number, number, number, number]>();

/** The upper left and the lower right corner of a path. The path may only have pairs of numbers. */
function spanOf(d: string): [number, number, number, number] {
  const known = spans.get(d);
  if (known) return known;
  const n = (d.match(/-?\d*\.?\d+/g) ?? []).map(Number);
  const xs = n.filter((_, i) => i % 2 === 0);
  const ys = n.filter((_, i) => i % 2 === 1);
  const span: [number, number, number, number] = [
    Math.min(...xs),
    Math.min(...ys),
    Math.max(...xs),
    Math.max(...ys),
  ];
  spans.set(d, span);
  return span;
}

const outlines = new Map<string, Path2D>();

function outlineOf(d: string): Path2D {
  const known = outlines.get(d) ?? new Path2D(d);
  outlines.set(d, known);
  return known;
}

/**
 * Draws a shape of one material with its outline. It looks solid: the edge at the upper left shines, and the side
 * away from the light is in shadow.
 */
export function part({ g, pen }: Outliner, d: string, t: Tone, width = 1): void {
  const span = spanOf(d);
  const shape = outlineOf(d);
  const depth = Math.min(5, 0.11 * Math.min(span[2] - span[0], span[3] - span[1]));
  g.lineJoin = 'round';
  g.fillStyle = lit(g, ...span, t);
  g.fill(shape);
  g.save();
  g.clip(shape);
  g.translate(-depth * 0.8, -depth);
  g.strokeStyle = clear(t.deep || line, 0.34);
  g.lineWidth = depth * 2.4;
  g.stroke(shape);
  g.translate(depth * 0.8 + pen, depth + pen);
  g.strokeStyle = clear(mix(t.light, '#ffffff', 0.6), 0.5);
  g.lineWidth = pen * 0.7;
  g.stroke(shape);
  g.restore();
  g.strokeStyle = mix(t.deep || line, line, 0.55);
  g.lineWidth = pen * width;
  g.stroke(shape);
}

/** A line within a shape, such as a fold, an edge or a strap. */
export function seam({ g, pen }: Outliner, d: string, colour: string, width = 1): void {
  g.lineCap = 'round';
  g.lineJoin = 'round';
  stroke(g, d, colour, pen * width);
}

/** A thick line with an outline, for cords, horns, feathers and antennae. */
export function cord(b: Outliner, d: string, colour: string, width: number, shine?: string): void {
  seam(b, d, line, width + 1.8);
  seam(b, d, colour, width);
  if (shine) seam(b, d, shine, width * 0.35);
}

export function gem({ g, pen }: Outliner, x: number, y: number, r: number, t: Tone = scarlet): void {
  const paint = glowing(g, x - r * 0.3, y - r * 0.3, r * 1.4, '#ffffff', t.light, t.plain);
  inked(g, disc(x, y, r), paint, line, pen * 0.6);
}

export function ball({ g, pen }: Outliner, x: number, y: number, r: number, t: Tone = gold): void {
  const paint = glowing(g, x - r * 0.35, y - r * 0.4, r * 1.5, t.light, t.plain, t.dark);
  inked(g, disc(x, y, r), paint, line, pen * 0.85);
}

export const steel: Tone = { light: '#f1f5f8', plain: '#9fadba', dark: '#56636f', deep: '#272f37' };
export const silver: Tone = { light: '#ffffff', plain: '#dfe7ee', dark: '#93a4b5', deep: '#4d5c6c' };
export const leather: Tone = { light: '#a8724c', plain: '#6e4129', dark: '#432416', deep: '#24120a' };
export const wood: Tone = { light: '#c98a52', plain: '#8b5630', dark: '#54301a', deep: '#2c180c' };
export const black: Tone = { light: '#8b8390', plain: '#47404c', dark: '#28222c', deep: '#141016' };
export const white: Tone = { light: '#ffffff', plain: '#eef0ec', dark: '#b3bab8', deep: '#6c7674' };
export const fur: Tone = { light: '#b98a5e', plain: '#7c5232', dark: '#4b2e1a', deep: '#29180c' };
export const tiger: Tone = { light: '#ffd08a', plain: '#ee9a3c', dark: '#a8581a', deep: '#54290a' };

export const hairs: Tone[] = [
  { light: '#5a5263', plain: '#2c2632', dark: '#17121b', deep: '#0c090f' },
  { light: '#7a5a42', plain: '#45301f', dark: '#271910', deep: '#150d08' },
  { light: '#556a94', plain: '#2b3a5e', dark: '#162038', deep: '#0c1222' },
  { light: '#8a4b3c', plain: '#56251c', dark: '#32120e', deep: '#1c0907' },
  { light: '#ffffff', plain: '#d3d3da', dark: '#9494a4', deep: '#5d5d70' },
];
export const skins = ['#ffe3c8', '#fbd6b4', '#f0c29a', '#dda87c'];
