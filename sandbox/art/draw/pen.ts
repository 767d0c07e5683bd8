import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { type Canvas, createCanvas, GlobalFonts, type SKRSContext2D } from '@napi-rs/canvas';

export type Pen = SKRSContext2D;
export type Paint = Pen['fillStyle'];

const brushFont = dirname(createRequire(import.meta.url).resolve('@fontsource/ma-shan-zheng/package.json'));
GlobalFonts.registerFromPath(
  join(brushFont, 'files/ma-shan-zheng-chinese-simplified-400-normal.woff2'),
  'Brush',
);
export const brush = (size: number) => `${size}px Brush, "Noto Serif CJK SC", serif`;

const printed = (size: number) => `bold ${size}px "Noto Sans CJK SC", "Noto Sans SC", sans-serif`;

/** The colours of the whole game: ink and parchment, deep red, bronze and jade. */
export const ink = { black: '#15100d', dark: '#241a15', brown: '#3d2b20', soft: '#5f4733', wash: '#8d7357' };
export const paper = { light: '#f1e4c6', plain: '#e0cba0', dim: '#cbb083', dark: '#ab8c5f' };
export const red = { light: '#e0644a', plain: '#b5352a', dark: '#7c1a18', deep: '#4c0f10' };
export const bronze = { light: '#fbe9b7', plain: '#d5a95a', dark: '#8f6330', deep: '#553718' };
export const jade = { light: '#9fd8b4', plain: '#4c9b78', dark: '#236350', deep: '#123b31' };

export interface Tone {
  light: string;
  plain: string;
  dark: string;
  deep: string;
}
const tone = (light: string, plain: string, dark: string, deep: string): Tone => ({
  light,
  plain,
  dark,
  deep,
});
export const grey = tone('#d6d2ca', '#98938a', '#625d56', '#37332f');
export const blue = tone('#a5dcff', '#4392d8', '#1f548e', '#123051');
export const purple = tone('#f0b4ff', '#a853cf', '#632a86', '#371650');
export const orange = tone('#ffd9a0', '#e98a2e', '#9a4c14', '#56270a');
export const gold = tone('#fff3b8', '#f2bd3a', '#a86c14', '#5c380a');
export const scarlet = tone('#ffb09c', '#dd3a32', '#8e1420', '#4d0a12');
export const green = tone('#d0f7b4', '#5bb04c', '#27662c', '#123716');
export const cyan = tone('#c6fff4', '#3fc4bd', '#177a7c', '#0b4347');

/**
 * Colours of the grades 0 to 9. The first ones match the colours of names in the client: white, blue, purple, red and
 * gold.
 */
const grades = [grey, blue, purple, scarlet, gold, orange, green, cyan, purple, gold];
export const gradeTone = (grade: number) => grades[Math.max(0, Math.floor(grade)) % grades.length] ?? grey;

/**
 * Returns a generator that gives the same numbers for the same seed, so that a picture never changes between two
 * runs.
 */
export function random(seed: string | number): () => number {
  let a = hash(String(seed));
  return () => {
    a = (a + 0x6d2b79f5) | 0;
    let t = Math.imul(a ^ (a >>> 15), 1 | a);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

export function hash(text: string): number {
  let h = 2166136261;
  for (let i = 0; i < text.length; i++) h = Math.imul(h ^ text.charCodeAt(i), 16777619);
  return h >>> 0;
}

export const pick = <T>(list: readonly T[], at: number): T =>
  list[Math.abs(Math.floor(at)) % list.length] as T;

/** Restores the state of the pen after drawing, so that nothing leaks into what follows. */
export function apart(g: Pen, draw: () => void) {
  g.save();
  draw();
  g.restore();
}

/** Draws at another place, and if needed scaled, turned or mirrored. */
export function at(g: Pen, x: number, y: number, scale: number, draw: () => void, turn = 0, flip = 1) {
  g.save();
  g.translate(x, y);
  if (turn) g.rotate((turn * Math.PI) / 180);
  g.scale(scale * flip, scale);
  draw();
  g.restore();
}

/**
 * Makes a drawing smaller that reaches beyond its frame, so that nothing of it is cut off. The three numbers say how
 * many points it reaches beyond the upper edge, each side and the lower edge.
 */
export const withRoom =
  (above: number, beside: number, below: number, draw: (g: Pen, w: number, h: number) => void) =>
  (g: Pen, w: number, h: number) => {
    const scale = Math.min(w / (w + 2 * beside), h / (h + above + below));
    at(g, (w - w * scale) / 2, h - (h + below) * scale, scale, () => draw(g, w, h));
  };

export function shade(g: Pen, x0: number, y0: number, x1: number, y1: number, ...colours: string[]) {
  const fill = g.createLinearGradient(x0, y0, x1, y1);
  colours.forEach((colour, i) => {
    fill.addColorStop(colours.length > 1 ? i / (colours.length - 1) : 0, colour);
  });
  return fill;
}

export function glowing(g: Pen, x: number, y: number, radius: number, ...colours: string[]) {
  const fill = g.createRadialGradient(x, y, 0, x, y, Math.max(radius, 0.1));
  colours.forEach((colour, i) => {
    fill.addColorStop(colours.length > 1 ? i / (colours.length - 1) : 0, colour);
  });
  return fill;
}

/** A soft patch on the ground or in the air, such as mist, moss or a shadow. `flat` is its height for a width of 1. */
export function haze(g: Pen, x: number, y: number, r: number, flat: number, colour: string, alpha: number) {
  apart(g, () => {
    g.translate(x, y);
    g.scale(1, flat);
    fill(g, disc(0, 0, r), glowing(g, 0, 0, r, clear(colour, alpha), clear(colour, 0)));
  });
}

/** Adds an opacity to a colour "#rrggbb". */
export function clear(colour: string, alpha: number): string {
  const n = Number.parseInt(colour.slice(1, 7), 16);
  return `rgba(${n >> 16},${(n >> 8) & 255},${n & 255},${alpha})`;
}

export function mix(a: string, b: string, share: number): string {
  const x = Number.parseInt(a.slice(1, 7), 16);
  const y = Number.parseInt(b.slice(1, 7), 16);
  const part = (shift: number) =>
    Math.round(((x >> shift) & 255) * (1 - share) + ((y >> shift) & 255) * share);
  return `#${((part(16) << 16) | (part(8) << 8) | part(0)).toString(16).padStart(6, '0')}`;
}

export function shadow(g: Pen, colour: string, blur: number, dy = 0) {
  // Shadows ignore the pen's scale, unlike everything else.
  const scale = g.getTransform().d || 1;
  g.shadowColor = colour;
  g.shadowBlur = blur * Math.abs(scale);
  g.shadowOffsetY = dy * Math.abs(scale);
}

export function noShadow(g: Pen) {
  g.shadowColor = 'transparent';
}

export type Shape = (g: Pen) => void;

export const box =
  (x: number, y: number, w: number, h: number, r = 0): Shape =>
  (g) => {
    g.beginPath();
    g.roundRect(x, y, Math.max(w, 0), Math.max(h, 0), Math.max(0, Math.min(r, w / 2, h / 2)));
  };

/** A rectangle with notched corners, as on old lacquer boxes. */
export const notched =
  (x: number, y: number, w: number, h: number, r: number): Shape =>
  (g) => {
    const c = Math.max(0, Math.min(r, w / 3, h / 3));
    g.beginPath();
    g.moveTo(x + c, y);
    g.lineTo(x + w - c, y);
    g.arc(x + w, y, c, Math.PI, Math.PI / 2, true);
    g.lineTo(x + w, y + h - c);
    g.arc(x + w, y + h, c, -Math.PI / 2, Math.PI, true);
    g.lineTo(x + c, y + h);
    g.arc(x, y + h, c, 0, -Math.PI / 2, true);
    g.lineTo(x, y + c);
    g.arc(x, y, c, Math.PI / 2, 0, true);
    g.closePath();
  };

export const disc =
  (x: number, y: number, r: number): Shape =>
  (g) => {
    g.beginPath();
    g.arc(x, y, Math.max(r, 0), 0, Math.PI * 2);
  };

export const oval =
  (x: number, y: number, rx: number, ry: number, turn = 0): Shape =>
  (g) => {
    g.beginPath();
    g.ellipse(x, y, Math.max(rx, 0), Math.max(ry, 0), turn, 0, Math.PI * 2);
  };

/** A closed line through the points. With `round` it has no corners. */
export const poly =
  (points: readonly (readonly [number, number])[], round = false, open = false): Shape =>
  (g) => {
    g.beginPath();
    const n = points.length;
    const p = (i: number) => points[(i + n) % n] as readonly [number, number];
    if (!round) {
      points.forEach(([x, y], i) => {
        if (i) g.lineTo(x, y);
        else g.moveTo(x, y);
      });
    } else {
      const mid = (i: number): [number, number] => [(p(i)[0] + p(i + 1)[0]) / 2, (p(i)[1] + p(i + 1)[1]) / 2];
      g.moveTo(...mid(-1));
      for (let i = 0; i < n; i++) g.quadraticCurveTo(...(p(i) as [number, number]), ...mid(i));
    }
    if (!open) g.closePath();
  };

/** Traces an SVG path such as "M0 0 L10 0 Q…". Small letters count from the last point. */
export function path(g: Pen, d: string) {
  const number = /-?\d*\.?\d+/g;
  let [x, y] = [0, 0];
  g.beginPath();
  for (const [, op = '', rest] of d.matchAll(/([MLHVQCZlhvqc])([^MLHVQCZlhvqc]*)/g)) {
    const isFromHere = op > 'Z';
    const n = (rest?.match(number) ?? []).map(Number);
    const kind = op.toUpperCase();
    if (kind === 'Z') g.closePath();
    // How many numbers one line or curve takes. Further numbers belong to the next one, which begins where this one
    // ends.
    const size = { Q: 4, C: 6, H: 1, V: 1 }[kind] ?? 2;
    for (let i = 0; i < n.length; i += size) {
      const [dx, dy] = isFromHere ? [x, y] : [0, 0];
      const v = (k: number) => (n[i + k] ?? 0) + (k % 2 ? dy : dx);
      if (kind === 'H') x = v(0);
      else if (kind === 'V') y = (n[i] ?? 0) + dy;
      else if (kind === 'Q') g.quadraticCurveTo(v(0), v(1), v(2), v(3));
      else if (kind === 'C') g.bezierCurveTo(v(0), v(1), v(2), v(3), v(4), v(5));
      if (size > 1) [x, y] = [v(size - 2), v(size - 1)];
      if (kind === 'M') g.moveTo(x, y);
      else if (size <= 2) g.lineTo(x, y);
    }
  }
}

export function fill(g: Pen, shape: Shape | string, paint: Paint) {
  if (typeof shape === 'string') path(g, shape);
  else shape(g);
  g.fillStyle = paint;
  g.fill();
}

export function stroke(g: Pen, shape: Shape | string, paint: Paint, width = 1) {
  if (typeof shape === 'string') path(g, shape);
  else shape(g);
  g.strokeStyle = paint;
  g.lineWidth = width;
  g.stroke();
}

/** Draws one line several times, each time on top of the last: its outline, its colour and its highlight. */
export function strokes(
  g: Pen,
  shape: Shape | string,
  ...layers: (readonly [paint: Paint, width: number])[]
) {
  for (const [paint, width] of layers) stroke(g, shape, paint, width);
}

/** Fills a shape and draws its outline, as all small things have one. */
export function inked(g: Pen, shape: Shape | string, paint: Paint, line: Paint = ink.dark, width = 2) {
  g.lineJoin = 'round';
  fill(g, shape, paint);
  stroke(g, shape, line, width);
}

export function inside(g: Pen, shape: Shape | string, draw: () => void) {
  g.save();
  if (typeof shape === 'string') path(g, shape);
  else shape(g);
  g.clip();
  draw();
  g.restore();
}

const tiles = new Map<string, Canvas>();
/** A tile of fibres and specks that makes flat colours look like a material. */
function grain(kind: 'fibre' | 'wood' | 'cloth'): Canvas {
  const known = tiles.get(kind);
  if (known) return known;
  const size = 256;
  const canvas = createCanvas(size, size);
  const g = canvas.getContext('2d');
  const next = random(kind);
  const line = (x: number, y: number, dx: number, dy: number, colour: string, width: number) => {
    for (const ox of [-size, 0, size])
      for (const oy of [-size, 0, size]) {
        g.beginPath();
        g.moveTo(x + ox, y + oy);
        g.quadraticCurveTo(x + ox + dx / 2, y + oy + dy / 2 + 3, x + ox + dx, y + oy + dy);
        g.strokeStyle = colour;
        g.lineWidth = width;
        g.stroke();
      }
  };
  const count = kind === 'cloth' ? 0 : 420;
  for (let i = 0; i < count; i++) {
    const dark = next() < 0.5;
    const colour = dark
      ? `rgba(60,35,15,${0.05 + next() * 0.1})`
      : `rgba(255,248,225,${0.05 + next() * 0.12})`;
    const wood = kind === 'wood';
    line(
      next() * size,
      next() * size,
      wood ? 90 + next() * 120 : next() * 26 - 13,
      wood ? 0 : next() * 20 - 10,
      colour,
      0.5 + next(),
    );
  }
  for (let i = 0; i < (kind === 'cloth' ? 0 : 1600); i++) {
    g.fillStyle = next() < 0.5 ? 'rgba(50,30,15,.07)' : 'rgba(255,250,235,.1)';
    g.fillRect(next() * size, next() * size, 1 + next(), 1 + next());
  }
  if (kind === 'cloth') {
    // The threads have soft edges. Hard ones would flicker when the picture is not shown at a whole number of pixels.
    for (let i = 0; i < size; i++) {
      const thread = [0, 0.5, 1, 0.5][i % 4]!;
      g.fillStyle = `rgba(0,0,0,${0.06 * thread})`;
      g.fillRect(0, i, size, 1);
      g.fillStyle = `rgba(255,255,255,${0.04 * thread})`;
      g.fillRect(i, 0, 1, size);
    }
  }
  tiles.set(kind, canvas);
  return canvas;
}

export function texture(g: Pen, shape: Shape, kind: 'fibre' | 'wood' | 'cloth', alpha = 1) {
  apart(g, () => {
    g.globalAlpha *= alpha;
    fill(g, shape, g.createPattern(grain(kind), 'repeat') ?? 'transparent');
  });
}

export interface Letters {
  size: number;
  fill?: Paint;
  line?: string;
  width?: number;
  align?: 'left' | 'center' | 'right';
  glow?: string;
  /** Greatest width. The text is made smaller until it fits. */
  fit?: number;
  /** Whether to use the printed font of the client instead of the brush, for words on buttons. */
  printed?: boolean;
}

/** Writes text with a dark edge, centred on y. */
export function write(g: Pen, text: string, x: number, y: number, style: Letters) {
  apart(g, () => {
    let size = style.size;
    const font = style.printed ? printed : brush;
    g.font = font(size);
    const wide = g.measureText(text).width;
    if (style.fit && wide > style.fit) {
      size *= style.fit / wide;
      g.font = font(size);
    }
    g.textAlign = style.align ?? 'center';
    g.textBaseline = 'alphabetic';
    const base = y + size * 0.34;
    g.lineJoin = 'round';
    if (style.width !== 0) {
      if (style.glow) shadow(g, style.glow, size * 0.25);
      g.strokeStyle = style.line ?? ink.black;
      g.lineWidth = style.width ?? size * 0.16;
      g.strokeText(text, x, base);
      noShadow(g);
    }
    g.fillStyle =
      style.fill ?? shade(g, 0, base - size * 0.8, 0, base, '#fffdf2', bronze.light, bronze.plain);
    g.fillText(text, x, base);
  });
}

/** Writes the letters one below the other. */
export function writeDown(g: Pen, text: string, x: number, y: number, step: number, style: Letters) {
  [...text].forEach((letter, i) => {
    write(g, letter, x, y + (i + 0.5) * step, style);
  });
}
