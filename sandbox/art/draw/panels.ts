import { bronzeEdge, brushStroke, cloud, cloudPattern, corners, lifted, starShape } from './ornaments';
import {
  apart,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gradeTone,
  ink,
  inside,
  jade,
  mix,
  notched,
  type Pen,
  paper,
  poly,
  red,
  type Shape,
  shade,
  stroke,
  type Tone,
  texture,
} from './pen';

/** Parchment inside a shape, with fibres and edges browned by age. */
export function parchment(
  g: Pen,
  shape: Shape,
  x: number,
  y: number,
  w: number,
  h: number,
  dim = 0,
  fibres = 0.9,
) {
  // Light enough for small brown, green and red texts.
  const [top, middle, foot] = [
    mix(paper.light, paper.dim, 0.05 + dim),
    mix(paper.light, paper.dim, 0.3 + dim),
    paper.dim,
  ];
  fill(g, shape, shade(g, x, y, x, y + h, top, middle, mix(foot, paper.dark, dim)));
  texture(g, shape, 'fibre', fibres);
  inside(g, shape, () => {
    const far = Math.hypot(w, h) / 2;
    const edge = g.createRadialGradient(x + w / 2, y + h / 2, far * 0.5, x + w / 2, y + h / 2, far);
    edge.addColorStop(0, clear('#7a4a1c', 0));
    edge.addColorStop(1, clear('#6a3c14', 0.3));
    g.fillStyle = edge;
    g.fillRect(x, y, w, h);
  });
}

/** Dark lacquer with a soft light from above. */
export function lacquer(
  g: Pen,
  shape: Shape,
  y: number,
  h: number,
  tone: [string, string] = ['#4a3125', '#1d130f'],
) {
  fill(g, shape, shade(g, 0, y, 0, y + h, tone[0], mix(tone[0], tone[1], 0.6), tone[1]));
  texture(g, shape, 'wood', 0.5);
}

/** The frame of a popup or a page: a lacquer rim, a bronze line, and parchment. */
export function windowPanel(g: Pen, w: number, h: number) {
  const m = 4;
  const rim = Math.min(13, w * 0.05, h * 0.08);
  const outer = notched(m, m, w - m * 2, h - m * 2, rim * 0.75);
  lifted(g, 5, 2, () => fill(g, outer, ink.dark));
  lacquer(g, outer, m, h - m * 2, ['#6b2a20', '#2c1110']);
  bronzeEdge(g, outer, 0, h, 2.4);
  const x = m + rim;
  const inner = notched(x, x, w - x * 2, h - x * 2, rim * 0.9);
  // With fine fibres only, because coarse ones would show that the middle is stretched.
  parchment(g, inner, x, x, w - x * 2, h - x * 2, 0, 0.4);
  inside(g, inner, () => {
    g.fillStyle = shade(g, 0, x, 0, x + 22, 'rgba(40,20,8,.5)', 'rgba(40,20,8,0)');
    g.fillRect(x, x, w - x * 2, 22);
  });
  bronzeEdge(g, inner, 0, h, 1.6);
  // Skins stretch the middle and keep the outer 40 points. The corners lie within those.
  if (w > 180 && h > 130) corners(g, x + 4, x + 4, w - x * 2 - 8, h - x * 2 - 8, 15);
}

/** A slip of parchment with a fine edge, for a row of a list or a card on a page. */
export function slip(g: Pen, w: number, h: number, tone?: Tone) {
  const r = Math.min(9, h * 0.12);
  const shape = notched(3, 2, w - 6, h - 6, r);
  lifted(g, 4, 2, () => fill(g, shape, ink.brown));
  parchment(g, shape, 3, 2, w - 6, h - 6, 0.1, 0.4);
  inside(g, shape, () => {
    if (tone) {
      g.fillStyle = shade(g, 0, 0, w * 0.7, 0, clear(tone.plain, 0.6), clear(tone.plain, 0));
      g.fillRect(0, 0, w, h);
    }
    // Distant hills at the right, like a pale wash of ink.
    g.globalAlpha = 0.16;
    const s = Math.min(h, 130);
    fill(
      g,
      poly(
        [
          [w, h],
          [w - s * 2.5, h],
          [w - s * 1.9, h - s * 0.3],
          [w - s * 1.5, h - s * 0.22],
          [w - s, h - s * 0.72],
          [w - s * 0.6, h - s * 0.4],
          [w - s * 0.2, h - s * 0.55],
          [w, h - s * 0.3],
        ],
        true,
      ),
      ink.brown,
    );
    g.globalAlpha = 1;
    g.fillStyle = clear('#fffaf0', 0.45);
    g.fillRect(0, 3, w, 1.2);
  });
  stroke(g, shape, bronze.deep, 2.4);
  stroke(g, shape, shade(g, 0, 0, 0, h, bronze.plain, bronze.dark), 1.1);
  if (h > 60 && w > 160) stroke(g, notched(8, 7, w - 16, h - 16, r), clear(bronze.deep, 0.35), 1);
}

/** A dark inset for lists and texts, with a thin edge. */
export function hollow(g: Pen, w: number, h: number) {
  const r = Math.min(8, h / 4);
  const shape = box(1.5, 1.5, w - 3, h - 3, r);
  fill(g, shape, shade(g, 0, 0, 0, h, clear('#1c0c06', 0.74), clear('#40200f', 0.62)));
  stroke(g, shape, clear(bronze.dark, 0.9), 1.4);
  inside(g, shape, () => {
    g.fillStyle = shade(g, 0, 1, 0, 9, 'rgba(0,0,0,.4)', 'rgba(0,0,0,0)');
    g.fillRect(0, 0, w, 9);
  });
}

/** A plate under a name or a number: a brush stroke, or a lacquered label if the place is short. */
export function plate(g: Pen, w: number, h: number, colour: string = ink.black, seed = 'plate') {
  if (w < h * 2.2) return label(g, w, h);
  brushStroke(g, 0, h * 0.04, w, h * 0.92, colour, seed, 0.78);
}

export function label(g: Pen, w: number, h: number, tone: [string, string] = ['#54382a', '#20140f']) {
  const shape = box(1.5, 1.5, w - 3, h - 3, Math.min(h / 2, 9));
  lacquer(g, shape, 0, h, tone);
  bronzeEdge(g, shape, 0, h, Math.min(1.6, h * 0.07));
}

/** A ribbon for a heading: silk between two bronze beads. */
export function ribbon(g: Pen, w: number, h: number, tone: [string, string] = [red.plain, red.deep]) {
  const tip = Math.min(h * 0.55, w * 0.12);
  const shape = poly([
    [2, 3],
    [w - 2, 3],
    [w - tip, h / 2],
    [w - 2, h - 5],
    [2, h - 5],
    [tip, h / 2],
  ]);
  lifted(g, 3, 2, () => fill(g, shape, red.deep));
  fill(g, shape, shade(g, 0, 0, 0, h, tone[0], mix(tone[0], tone[1], 0.45), tone[1]));
  texture(g, shape, 'cloth', 0.8);
  cloudPattern(g, shape, w, h, bronze.light, 0.16, Math.min(h, 34));
  bronzeEdge(g, shape, 0, h, Math.min(2, h * 0.05));
}

/** A short band of bright silk for one or two words on the edge of a cell. */
export function tag(g: Pen, w: number, h: number) {
  const tip = h * 0.18;
  const shape = poly([
    [2, 2],
    [w - 2, 2],
    [w - 2 - tip, h / 2],
    [w - 2, h - 2],
    [2, h - 2],
    [2 + tip, h / 2],
  ]);
  fill(g, shape, shade(g, 0, 0, 0, h, mix(red.light, red.plain, 0.4), red.plain, red.dark));
  bronzeEdge(g, shape, 0, h, 1.2);
}

/** The strip at the top of a window. Its lacquer hangs over the page. */
export function header(g: Pen, w: number, h: number) {
  const edge = h - Math.min(14, h * 0.16);
  const shape = poly([
    [-4, -4],
    [w + 4, -4],
    [w + 4, edge],
    [w * 0.72, edge],
    [w * 0.66, h - 4],
    [w * 0.34, h - 4],
    [w * 0.28, edge],
    [-4, edge],
  ]);
  lifted(g, 4, 2, () => fill(g, shape, ink.dark));
  lacquer(g, shape, 0, h, ['#73291f', '#260f0d']);
  cloudPattern(g, shape, w, h, bronze.plain, 0.14, Math.min(h * 0.6, 44));
  bronzeEdge(g, shape, h * 0.4, h, Math.min(3, h * 0.05));
  fill(g, starShape(w / 2, h - 4, Math.min(6, h * 0.1), 0.5, 4), bronze.light);
}

/** The strip at the foot of a screen, where the main buttons stand. */
export function footer(g: Pen, w: number, h: number) {
  const top = Math.min(10, h * 0.12);
  const shape = box(-6, top, w + 12, h + 12);
  lifted(g, 4, -1, () => fill(g, shape, ink.dark));
  lacquer(g, shape, top, h, ['#5a2a20', '#170c0a']);
  cloudPattern(g, shape, w, h, bronze.plain, 0.1, Math.min(h * 0.6, 50));
  bronzeEdge(g, shape, 0, h, Math.min(3, h * 0.06));
}

/** A thin line that fades at both ends. A horizontal one has a bead in its middle. */
export function divider(g: Pen, w: number, h: number) {
  const lies = w >= h;
  const thick = Math.min(lies ? h : w, 2);
  const [none, { plain, light }] = [clear(bronze.dark, 0), bronze];
  fill(
    g,
    lies ? box(0, (h - thick) / 2, w, thick) : box((w - thick) / 2, 0, thick, h),
    shade(g, 0, 0, lies ? w : 0, lies ? 0 : h, none, plain, light, plain, none),
  );
  if (lies && h >= 6) fill(g, starShape(w / 2, h / 2, Math.min(h / 2, 8), 0.4, 4), light);
}

/** The frame of an item or a hero. Its background and its edge show the grade. */
export function gradeFrame(g: Pen, w: number, h: number, grade: number, awakened = false) {
  const tone = gradeTone(grade);
  const r = Math.min(w, h) * 0.1;
  const shape = box(2, 2, w - 4, h - 4, r);
  fill(
    g,
    shape,
    shade(g, 0, 0, 0, h, mix(tone.dark, tone.deep, 0.35), tone.deep, mix(tone.dark, tone.plain, 0.35)),
  );
  inside(g, shape, () => {
    const cx = w / 2;
    fill(
      g,
      disc(cx, h * 0.62, w * 0.62),
      glowing(
        g,
        cx,
        h * 0.62,
        w * 0.62,
        clear(tone.light, 0.55),
        clear(tone.plain, 0.22),
        clear(tone.plain, 0),
      ),
    );
    g.globalAlpha = 0.16;
    cloud(g, w * 0.3, h * 0.28, w * 0.42, tone.light, 1, 2);
    cloud(g, w * 0.74, h * 0.8, w * 0.42, tone.light, -1, 2);
  });
  gradeEdge(g, w, h, tone, grade, awakened);
}

/** The edge alone, which lies over a portrait. */
export function gradeEdge(g: Pen, w: number, h: number, tone: Tone, grade: number, awakened = false) {
  const r = Math.min(w, h) * 0.1;
  const t = Math.max(Math.min(w, h) * 0.045, 1.6);
  const shape = box(1 + t / 2, 1 + t / 2, w - 2 - t, h - 2 - t, r);
  stroke(g, shape, ink.black, t + 2);
  stroke(g, shape, shade(g, 0, 0, w * 0.4, h, tone.light, tone.plain, tone.dark, tone.plain, tone.light), t);
  stroke(g, box(t + 1.6, t + 1.6, w - t * 2 - 3.2, h - t * 2 - 3.2, r * 0.7), clear('#000000', 0.45), 1);
  const size = Math.min(w, h) * 0.13;
  if (grade < 2 && !awakened) return;
  for (const [x, y] of [
    [0, 0],
    [w, 0],
    [w, h],
    [0, h],
  ] as const) {
    const px = Math.abs(x - size * 0.62);
    const py = Math.abs(y - size * 0.62);
    const gem = poly([
      [px, py - size * 0.62],
      [px + size * 0.62, py],
      [px, py + size * 0.62],
      [px - size * 0.62, py],
    ]);
    stroke(g, gem, ink.black, 1.6);
    fill(
      g,
      gem,
      shade(
        g,
        0,
        py - size,
        0,
        py + size,
        awakened ? '#ffffff' : tone.light,
        awakened ? red.light : tone.plain,
      ),
    );
  }
}

/** An empty place for an item or a hero. */
export function emptySlot(g: Pen, w: number, h: number) {
  const shape = box(2, 2, w - 4, h - 4, Math.min(w, h) * 0.1);
  fill(g, shape, shade(g, 0, 0, 0, h, '#2a1c15', '#4a3527'));
  inside(g, shape, () => {
    g.fillStyle = shade(g, 0, 0, 0, h * 0.25, 'rgba(0,0,0,.55)', 'rgba(0,0,0,0)');
    g.fillRect(0, 0, w, h);
    g.globalAlpha = 0.18;
    cloud(g, w / 2, h / 2, w * 0.62, bronze.plain, 1, 2);
  });
  stroke(g, shape, ink.black, 3.4);
  stroke(g, shape, shade(g, 0, 0, 0, h, bronze.dark, '#9c7a4c', bronze.deep), 1.8);
}

export function padlock(g: Pen, x: number, y: number, size: number) {
  apart(g, () => {
    g.translate(x - size / 2, y - size / 2);
    g.scale(size / 40, size / 40);
    const ring = 'M11 20 L11 13 C11 1 29 1 29 13 L29 20';
    stroke(g, ring, ink.black, 8);
    stroke(g, ring, shade(g, 8, 0, 32, 0, '#e8e2d5', '#8f877a'), 4.6);
    const body = box(5, 18, 30, 20, 4);
    stroke(g, body, ink.black, 3);
    fill(g, body, shade(g, 0, 18, 0, 38, bronze.light, bronze.plain, bronze.dark));
    fill(g, disc(20, 26, 3.2), ink.black);
    fill(g, box(18.6, 26, 2.8, 7), ink.black);
  });
}

/** The filling of a bar. It is drawn in full length, and screens show a part of it. */
export function barFill(g: Pen, w: number, h: number, tone: Tone) {
  const [across, deep] = w >= h ? [h, true] : [w, false];
  const shape = box(0, 0, w, h, Math.min(across / 2, 6));
  const to: [number, number, number, number] = deep ? [0, 0, 0, h] : [0, 0, w, 0];
  fill(g, shape, shade(g, ...to, mix(tone.light, tone.plain, 0.4), tone.plain, tone.dark));
  fill(
    g,
    deep ? box(2, h * 0.14, w - 4, h * 0.24, 3) : box(w * 0.14, 2, w * 0.24, h - 4, 3),
    clear('#ffffff', 0.42),
  );
}

export function barGround(g: Pen, w: number, h: number) {
  const shape = box(1, 1, w - 2, h - 2, Math.min(w, h) / 2);
  fill(g, shape, shade(g, 0, 0, 0, h, '#0d0806', '#3a281d'));
  stroke(g, shape, ink.black, 2);
  stroke(g, shape, shade(g, 0, 0, 0, h, bronze.dark, bronze.plain), Math.min(1.4, h * 0.12));
}

export const jadeRibbon = (g: Pen, w: number, h: number) => ribbon(g, w, h, [jade.plain, jade.deep]);
