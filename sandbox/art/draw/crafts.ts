import { at, clear, fill, inked, type Paint, type Pen, shade, stroke, type Tone } from './pen';

// Materials and strokes for small things, which are drawn around 0, 0 and about 80 wide.

/** Width of the outline around things that are 80 wide. */
export const L = 3.2;
export const line = '#1d130e';
export const wood = { light: '#d9a066', plain: '#9a6234', dark: '#5e371b', deep: '#341d0d' };
export const steel = { light: '#f6fbff', plain: '#a9b8c6', dark: '#5d6b7a', deep: '#2b333c' };
export const metal = { light: '#fff3bd', plain: '#e9b44a', dark: '#9c6318', deep: '#5b350c' };
export const leaf = { light: '#c8ec8e', plain: '#66a844', dark: '#33682a', deep: '#183a17' };

export const down = (g: Pen, top: number, bottom: number, t: Tone) =>
  shade(g, 0, top, 0, bottom, t.light, t.plain, t.dark);
export const across = (g: Pen, left: number, right: number, t: Tone) =>
  shade(g, left, 0, right, 0, t.light, t.plain, t.dark);
export const part = (g: Pen, d: string, paint: Paint, width = L) => inked(g, d, paint, line, width);
export const mark = (g: Pen, d: string, paint: Paint, width = 2.4) => {
  g.lineCap = 'round';
  g.lineJoin = 'round';
  stroke(g, d, paint, width);
};
export const shine = (g: Pen, d: string, alpha = 0.55) => fill(g, d, clear('#ffffff', alpha));
/** Draws something a second time, mirrored to the other side of the middle. */
export const both = (g: Pen, draw: () => void) => {
  draw();
  at(g, 0, 0, 1, draw, 0, -1);
};

/** A tassel that hangs down from x, y. */
export const tassel = (g: Pen, x: number, y: number, t: Tone) =>
  at(g, x, y, 1, () => {
    part(g, 'M-4 0 L4 0 L7 18 L-7 18 Z', down(g, 0, 18, t), 2.4);
    mark(g, 'M-2 4 L-3 16 M2 4 L3 16', t.deep, 1.2);
  });
