/*
 * Draws houses and their parts from paths that are computed around a given point. For most parts
 * `x` is the middle and `y` the foot, though a roof hangs from its eaves, and lanterns and signs
 * are centred on `y`. A house stacks a platform, then a storey and a roof for each floor, and a
 * storey fills the gaps between its pillars with windows or a door. Most shapes get a wide dark
 * stroke first and their colour over it, which leaves the outline on the outside only.
 */
import {
  apart,
  at,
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
  red,
  shade,
  stroke,
  type Tone,
  write,
} from './pen';

/** Glazed tiles. */
export const tiles = {
  slate: { light: '#8fa3a8', plain: '#56696f', dark: '#344449', deep: '#1d282c' },
  jade: { light: '#9ccfae', plain: '#4b8b74', dark: '#285547', deep: '#14322a' },
  gold: { light: '#ffe39a', plain: '#dba13c', dark: '#99601d', deep: '#5a340f' },
  red: { light: '#e08a66', plain: '#a8452f', dark: '#6f2620', deep: '#411313' },
  blue: { light: '#95bfd6', plain: '#4c7f9f', dark: '#2b506b', deep: '#16303f' },
} satisfies Record<string, Tone>;

const wood = { red: '#9c3328', dark: '#5a1f1a', beam: '#6d3a22' };
const stone = { light: '#d9cfb8', plain: '#b3a78e', dark: '#7f745f' };

/**
 * A roof with upturned corners. Its eaves are at `y`, and `ridge` is the length of the ridge as a share of the
 * eaves'. The roof casts a shadow on the wall below.
 */
export function roof(g: Pen, x: number, y: number, w: number, h: number, tone: Tone, ridge = 0.56) {
  // With a width of 100, a height of 40 and a ridge of 0.56, the eaves reach 50 to each side, the
  // ridge reaches 28, and the corners turn up by 9.6.
  const [half, top, lift] = [w / 2, (w * ridge) / 2, h * 0.24];
  const eave = `M${x - half} ${y - lift} Q${x - half * 0.6} ${y + 1} ${x} ${y + 1} Q${x + half * 0.6} ${y + 1} ${x + half} ${y - lift}`;
  // The eave is an open path that also starts the whole outline. Its later strokes therefore lie
  // exactly on the lower edge of the roof, and it has to come first because it holds the opening
  // move.
  const shape = `${eave} Q${x + half * 0.72} ${y - h * 0.42} ${x + top} ${y - h} L${x - top} ${y - h} Q${x - half * 0.72} ${y - h * 0.42} ${x - half} ${y - lift} Z`;
  // The shadow falls on what is already there, so the wall must be drawn before its roof.
  fill(g, box(x - half * 0.7, y - 2, w * 0.7, h * 0.2), 'rgba(20,8,4,.35)');
  g.lineJoin = 'round';
  stroke(g, shape, ink.black, 4);
  fill(g, shape, shade(g, 0, y - h, 0, y, tone.dark, tone.plain, mix(tone.plain, tone.light, 0.45)));
  inside(g, shape, () => {
    // About one row of tiles for every 9 of width, but at least 7: a roof of 132 gets 15 rows and
    // one of 40 gets 7.
    const rows = Math.max(7, Math.round(w / 9));
    for (let i = 0; i <= rows; i++) {
      // `t` runs from -0.5 to 0.5. It is spread over the ridge at the top and over the full width
      // below, so the rows fan out and bend like the sloping sides.
      const t = i / rows - 0.5;
      const line = `M${x + t * top * 2} ${y - h} Q${x + t * half * 1.42} ${y - h * 0.42} ${x + t * w} ${y}`;
      stroke(g, line, clear(tone.deep, 0.5), 2.2);
      apart(g, () => {
        g.translate(1.6, 0);
        stroke(g, line, clear(tone.light, 0.28), 1);
      });
    }
    fill(g, box(x - half, y - h, w, h * 0.34), clear(tone.deep, 0.28));
  });
  stroke(g, eave, ink.black, 6);
  stroke(g, eave, tone.dark, 3.6);
  apart(g, () => {
    g.translate(0, -1);
    stroke(g, eave, clear(tone.light, 0.8), 1.2);
  });
  // The ridge goes on last to cover the upper ends of the rows, and stays at least 5 thick on low
  // roofs.
  ridgeOf(g, x, y - h, top, Math.max(5, h * 0.13), tone);
}

function ridgeOf(g: Pen, x: number, y: number, half: number, thick: number, tone: Tone) {
  const shape = `M${x - half - thick} ${y - thick * 1.3} Q${x - half} ${y - thick * 0.2} ${x - half + thick} ${y - thick * 0.7} L${x + half - thick} ${y - thick * 0.7} Q${x + half} ${y - thick * 0.2} ${x + half + thick} ${y - thick * 1.3} L${x + half + thick * 0.3} ${y + thick * 0.6} L${x - half - thick * 0.3} ${y + thick * 0.6} Z`;
  stroke(g, shape, ink.black, 3);
  fill(g, shape, shade(g, 0, y - thick, 0, y + thick, tone.light, tone.plain, tone.dark));
}

export interface Storey {
  wall?: string;
  pillars?: number;
  /** The door in the middle, between two pillars. */
  door?: 'open' | 'closed' | 'none';
  /** The colour of the light behind the windows. */
  lit?: string;
}

/** A floor of a house: walls between red pillars, standing on `y`. */
export function storey(g: Pen, x: number, y: number, w: number, h: number, options: Storey = {}) {
  const { wall = '#e9d8b4', pillars = 4, door = 'closed', lit = '#ffd98a' } = options;
  const left = x - w / 2;
  stroke(g, box(left, y - h, w, h), ink.black, 4);
  fill(g, box(left, y - h, w, h), shade(g, 0, y - h, 0, y, mix(wall, ink.brown, 0.5), wall, wall));
  // There is one gap fewer than there are pillars, so a storey needs at least two; one would make
  // the divisor zero. With a width of 120 and 4 pillars, three gaps of 40 result.
  const gap = w / (pillars - 1);
  for (let i = 0; i < pillars - 1; i++) {
    // The 7 on each side keeps the opening clear of the pillars, which are centred on the ends of
    // the gap. A gap of 40 leaves 26, and gaps have to be wider than 14.
    const [bx, by, bw, bh] = [left + i * gap + 7, y - h * 0.78, gap - 14, h * 0.78];
    // Only an even number of pillars has a middle gap: with 4 it is the second. With 5 a pillar
    // stands in the middle, and all gaps become windows whatever `door` says.
    const middle = pillars % 2 === 0 && i === pillars / 2 - 1;
    if (middle && door !== 'none') doorway(g, bx, by, bw, bh, door === 'open', lit);
    else lattice(g, bx, by + bh * 0.04, bw, bh * 0.56, lit);
  }
  for (let i = 0; i < pillars; i++) {
    const px = left + i * gap;
    fill(g, box(px - 4.5, y - h, 9, h), ink.black);
    fill(g, box(px - 3, y - h, 6, h), shade(g, px - 3, 0, px + 3, 0, wood.red, '#cf5a43', wood.dark));
  }
  fill(g, box(left - 3, y - h, w + 6, h * 0.13), shade(g, 0, y - h, 0, y - h * 0.87, wood.dark, '#2f6b5c'));
  stroke(g, box(left - 3, y - h, w + 6, h * 0.13), ink.black, 1.4);
}

function lattice(g: Pen, x: number, y: number, w: number, h: number, lit: string) {
  const shape = box(x, y, w, h, 1);
  fill(g, shape, shade(g, 0, y, 0, y + h, lit, mix(lit, '#c8743a', 0.5)));
  inside(g, shape, () => {
    // Boxes 0.1 wide serve as lines, and the stroke gives them their thickness. They extend past
    // the window by 2 and are clipped to it.
    for (let i = 5; i < w; i += 6) stroke(g, box(x + i, y - 2, 0.1, h + 4), wood.beam, 1.3);
    for (let i = 5; i < h; i += 6) stroke(g, box(x - 2, y + i, w + 4, 0.1), wood.beam, 1.3);
  });
  stroke(g, shape, wood.dark, 2.2);
}

function doorway(g: Pen, x: number, y: number, w: number, h: number, open: boolean, lit: string) {
  const shape = box(x, y, w, h);
  if (open) {
    fill(g, shape, shade(g, 0, y, 0, y + h, '#3a1710', '#8a4a22', lit));
    // An open door shows as two leaves at the sides, each a fifth of the width, with the light
    // strongest at the floor between them.
    for (const side of [x, x + w - w * 0.2]) fill(g, box(side, y, w * 0.2, h), wood.red);
  } else {
    fill(g, shape, shade(g, x, 0, x + w, 0, wood.dark, wood.red, wood.dark));
    stroke(g, box(x + w / 2, y, 0.1, h), ink.black, 1.6);
    for (const side of [-1, 1]) fill(g, disc(x + w / 2 + side * w * 0.14, y + h * 0.52, 2.2), bronze.light);
  }
  stroke(g, shape, ink.black, 2);
}

/** A stone platform with steps in its middle. Its foot is at `y`. */
export function platform(g: Pen, x: number, y: number, w: number, h: number, steps = 50) {
  fill(g, oval(x, y + 1, w * 0.54, 9), 'rgba(20,10,4,.35)');
  const shape = poly([
    [x - w / 2 + 4, y - h],
    [x + w / 2 - 4, y - h],
    [x + w / 2, y],
    [x - w / 2, y],
  ]);
  stroke(g, shape, ink.black, 4);
  fill(g, shape, shade(g, 0, y - h, 0, y, stone.light, stone.plain, stone.dark));
  fill(g, box(x - w / 2 + 4, y - h, w - 8, 3), clear('#ffffff', 0.5));
  for (let i = 14; i < w - 8; i += 22)
    stroke(g, box(x - w / 2 + i, y - h + 4, 0.1, h - 4), clear(ink.brown, 0.35), 1.2);
  // A value of 0 gives a platform without steps.
  if (!steps) return;
  for (let i = 0; i < 3; i++) {
    // Three equal steps share the height plus 5, so the lowest ends 5 in front of the foot. For a
    // height of 10 and 50 `steps`, each is 5 high, and the widths are 50, 57 and 64.
    const [sy, sw] = [y - h + ((i + 1) * (h + 5)) / 3, steps + i * 7];
    fill(g, box(x - sw / 2, sy - (h + 5) / 3, sw, (h + 5) / 3), i % 2 ? stone.plain : stone.light);
    stroke(g, box(x - sw / 2, sy - (h + 5) / 3, sw, (h + 5) / 3), ink.brown, 1.3);
  }
}

/** A house of one or more floors on a platform. Its foot is at `y`, and its lowest eaves are `w` wide. */
export function house(
  g: Pen,
  x: number,
  y: number,
  w: number,
  floors: number,
  tone: Tone,
  options: Storey = {},
) {
  platform(g, x, y, w * 0.9, w * 0.07, w * 0.24);
  // `base` is the floor of the next storey and `wide` its eaves. Both change with each turn of the
  // loop, from the top of the platform upwards.
  let [base, wide] = [y - w * 0.07, w];
  for (let i = 0; i < floors; i++) {
    const high = wide * (i ? 0.2 : 0.27);
    const inner = wide * 0.76;
    // Upper floors keep the colours of the wall and light but never have a door, and always have
    // four pillars.
    storey(g, x, base, inner, high, i ? { ...options, door: 'none', pillars: 4 } : options);
    const last = i === floors - 1;
    roof(g, x, base - high + 3, wide, wide * (last ? 0.28 : 0.17), tone, last ? 0.52 : 0.74);
    // The base rises by less than the roof's height, because the eaves hang 3 below the top of the
    // wall. At a `wide` of 100 the lower roof is 17 high and reaches 14 above the wall, just where
    // the next floor starts.
    base -= high + wide * (last ? 0.28 : 0.14);
    wide *= 0.76;
  }
}

export function lantern(g: Pen, x: number, y: number, s: number) {
  stroke(g, box(x, y - s * 1.1, 0.1, s * 0.6), ink.black, 1.4);
  // The glow comes before the body, or it would veil the red.
  fill(g, disc(x, y, s * 1.7), glowing(g, x, y, s * 1.7, 'rgba(255,190,90,.55)', 'rgba(255,170,60,0)'));
  fill(g, oval(x, y, s * 0.72, s * 0.6), ink.black);
  fill(g, oval(x, y, s * 0.6, s * 0.5), shade(g, x - s, 0, x + s, 0, red.plain, '#ff7a4a', red.dark));
  for (const dy of [-0.56, 0.44]) fill(g, box(x - s * 0.28, y + dy * s, s * 0.56, s * 0.14), bronze.plain);
  stroke(g, box(x, y + s * 0.6, 0.1, s * 0.5), bronze.plain, 1.6);
}

/** A red lantern on a post, for the side of a road. */
export function lampPost(g: Pen, x: number, y: number, high = 48) {
  fill(g, oval(x, y, 10, 3.6), 'rgba(20,10,4,.32)');
  fill(g, box(x - 2.6, y - high, 5.2, high), ink.black);
  fill(g, box(x - 1.4, y - high, 2.8, high - 1), wood.beam);
  // The lantern grows with the post: at a height of 48 its size is 12.48, and its centre is 2
  // above the post's top.
  lantern(g, x, y - high - 2, high * 0.26);
}

/** A sign of dark wood with golden letters. */
export function signboard(g: Pen, text: string, x: number, y: number, w: number, h: number) {
  fill(g, box(x - w / 2 - 2, y - h / 2 - 2, w + 4, h + 4, 3), ink.black);
  fill(g, box(x - w / 2, y - h / 2, w, h, 2), shade(g, 0, y - h / 2, 0, y + h / 2, '#7a2a1c', '#4a1410'));
  stroke(g, box(x - w / 2 + 2, y - h / 2 + 2, w - 4, h - 4, 1), bronze.plain, 1.2);
  write(g, text, x, y, { size: h * 0.78, width: 0, fill: bronze.light });
}

/** A long flag that hangs from a pole. */
export function flag(g: Pen, x: number, y: number, h: number, colour: string, text = '') {
  fill(g, box(x - 1.8, y - h, 3.6, h), ink.black);
  fill(g, box(x - 1, y - h, 2, h), wood.beam);
  // Cloth always hangs to the right of the pole. A height of 100 gives cloth 24 wide and 56 long,
  // with a notch 9.6 deep at its lower end.
  const [w, length] = [h * 0.24, h * 0.56];
  const shape = poly([
    [x + 2, y - h + 4],
    [x + 2 + w, y - h + 7],
    [x + 2 + w, y - h + length],
    [x + 2 + w / 2, y - h + length - w * 0.4],
    [x + 2, y - h + length],
  ]);
  stroke(g, shape, ink.black, 2.4);
  fill(
    g,
    shape,
    shade(g, x, 0, x + w, 0, mix(colour, '#ffffff', 0.16), colour, mix(colour, ink.black, 0.25)),
  );
  if (text)
    write(g, text, x + 2 + w / 2, y - h + length * 0.42, { size: w * 0.78, width: 0, fill: '#fff1d0' });
}

/** A tree in blossom or in leaf. */
export function blossom(g: Pen, x: number, y: number, size: number, colour = '#f3a9b4', seed = 1) {
  // The tree is drawn at a scale where its crown reaches 115, so a size of 84 gives a tree about
  // 97 high.
  at(g, x, y, size / 100, () => {
    fill(g, oval(0, 0, 30, 6), 'rgba(20,10,4,.3)');
    g.lineCap = 'round';
    const trunk = 'M0 0 C4 -24 -10 -34 -2 -56 M-4 -34 C-16 -44 -24 -48 -30 -58 M0 -40 C12 -50 20 -52 28 -64';
    stroke(g, trunk, ink.black, 9);
    stroke(g, trunk, '#7a4a34', 6);
    const crowns = [
      [-28, -66, 24],
      [27, -70, 25],
      [-2, -62, 26],
      [-12, -88, 26],
      [16, -92, 23],
    ] as const;
    // All the dark discs come before the coloured ones. The crowns then share one outline, with no
    // dark rings where they overlap.
    for (const [cx, cy, r] of crowns) fill(g, disc(cx, cy, r + 2.4), mix(colour, ink.black, 0.72));
    for (const [cx, cy, r] of crowns)
      fill(
        g,
        disc(cx, cy, r),
        glowing(
          g,
          cx - r * 0.3,
          cy - r * 0.4,
          r * 1.5,
          mix(colour, '#ffffff', 0.55),
          colour,
          mix(colour, '#7a2a4a', 0.35),
        ),
      );
    for (let i = 0; i < 26; i++) {
      // Dots go round the crowns in turn, at 0.72 of their radius. The angle depends only on `i`
      // and `seed`, so the same seed gives the same tree, and another one turns the dots.
      const a = i * 2.4 + seed;
      const [cx, cy, r] = crowns[i % crowns.length]!;
      fill(
        g,
        disc(cx + Math.cos(a) * r * 0.72, cy + Math.sin(a) * r * 0.72, 2.4),
        i % 3 ? mix(colour, '#ffffff', 0.7) : mix(colour, '#8a2a4a', 0.3),
      );
    }
  });
}
