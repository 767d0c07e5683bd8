/*
 * Draws the decorations shared by panels and pictures: bronze edges, cloud patterns, seals, brush
 * strokes, glints, stars and halos. Unlike the picture sets, most of these take a position and a
 * size, and widths grow with the size so that proportions hold. corners repeats one bracket four
 * times, cloudPattern strews copies of cloud, and starShape supplies the outline for star and for
 * pictures elsewhere. Where opacity is involved it is usually multiplied into the pen's current
 * value, so an ornament fades along with its surroundings.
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
  noShadow,
  type Paint,
  type Pen,
  paper,
  poly,
  random,
  red,
  type Shape,
  shade,
  shadow,
  stroke,
  write,
} from './pen';

/** A bronze edge along a shape: a dark outline, metal, and a thin highlight from above. */
export function bronzeEdge(g: Pen, shape: Shape, top: number, bottom: number, width = 3) {
  // Three strokes on one outline, widest first. For a width of 3 they are 4.6, 3 and 0.66, so the
  // dark edge shows 0.8 on both sides. The highlight never gets thinner than 0.5, or it would
  // vanish on narrow frames. top and bottom just set where the metal's shading begins and ends.
  g.lineJoin = 'round';
  stroke(g, shape, ink.black, width + 1.6);
  stroke(g, shape, shade(g, 0, top, 0, bottom, bronze.light, bronze.plain, bronze.dark, bronze.plain), width);
  stroke(g, shape, clear('#fff8dc', 0.45), Math.max(width * 0.22, 0.5));
}

/** The angular spiral of ancient bronzes, for the corner of a panel. */
function corner(g: Pen, x: number, y: number, size: number, turn: 0 | 90 | 180 | 270) {
  at(
    g,
    x,
    y,
    size / 24,
    () => {
      // The bracket is designed for a size of 24, and dividing by that scales lines and widths
      // alike. Its long arms measure 30, so they reach a quarter further than the size given.
      // Mitred joins keep the corners sharp.
      g.lineJoin = 'miter';
      const bracket = 'M0 30 L0 0 L30 0 M5 24 L5 5 L24 5 M11 18 L11 11 L18 11 L18 17';
      stroke(g, bracket, ink.black, 4.6);
      stroke(g, bracket, shade(g, 0, 0, 26, 26, bronze.light, bronze.plain, bronze.dark), 2.5);
    },
    turn,
  );
}

/**
 * Puts the bracket on the four corners of a rectangle, a quarter turn further each time going
 * clockwise, so its arms point inward along both edges. The shading turns with it, which keeps the
 * light end at the outer corner.
 */
export function corners(g: Pen, x: number, y: number, w: number, h: number, size: number) {
  corner(g, x, y, size, 0);
  corner(g, x + w, y, size, 90);
  corner(g, x + w, y + h, size, 180);
  corner(g, x, y + h, size, 270);
}

/** A curl of the lucky cloud. Rows of them make the pattern on lacquer and silk. */
export function cloud(g: Pen, x: number, y: number, size: number, paint: Paint, flip = 1, width = 2.4) {
  // The curl is drawn at a nominal size of 40, and the line width scales along with it. A flip of
  // -1 mirrors the curl.
  at(
    g,
    x,
    y,
    size / 40,
    () => {
      g.lineCap = 'round';
      g.lineJoin = 'round';
      stroke(
        g,
        'M-30 10 C-18 12 -12 8 -12 0 C-12 -9 -1 -12 4 -5 C8 1 2 7 -2 4 C-5 2 -3 -2 0 -2 M-8 10 C2 14 10 10 12 3 C14 -6 26 -6 27 2 C28 9 20 11 18 6 M8 12 C18 15 30 13 38 10 M-20 14 L24 18',
        paint,
        width,
      );
    },
    0,
    flip,
  );
}

/** Faint clouds strewn over an area. */
export function cloudPattern(
  g: Pen,
  shape: Shape,
  w: number,
  h: number,
  colour: string,
  alpha: number,
  size = 34,
) {
  inside(g, shape, () => {
    // Covers the area from (0, 0) to (w, h), running past the far edges so that no gap is left
    // there. With a size of 34 the rows are about 24.5 apart and the clouds 64.6; odd rows are
    // shifted by half that, 32.3, and mirrored. The size must be above zero, or the loops would
    // not advance.
    g.globalAlpha *= alpha;
    let row = 0;
    for (let y = size * 0.3; y < h + size; y += size * 0.72, row++)
      for (let x = (row % 2) * size * 0.95 - size * 0.2; x < w + size; x += size * 1.9)
        cloud(g, x, y, size * 0.8, colour, row % 2 ? -1 : 1);
  });
}

/** A red seal with one or two characters cut into it. */
export function seal(g: Pen, x: number, y: number, size: number, text: string, colour = red.plain) {
  const r = size / 2;
  apart(g, () => {
    g.globalAlpha *= 0.92;
    // The four corners are pulled in by slightly different amounts, so the seal looks cut by hand
    // and not like a perfect square.
    fill(
      g,
      poly([
        [x - r, y - r * 0.95],
        [x + r * 0.96, y - r],
        [x + r, y + r * 0.95],
        [x - r * 0.94, y + r],
      ]),
      colour,
    );
    stroke(
      g,
      box(x - r * 0.82, y - r * 0.82, r * 1.64, r * 1.64, 1),
      paper.light,
      Math.max(size * 0.035, 0.6),
    );
    const letters = [...text];
    const each = letters.length > 1 ? size * 0.42 : size * 0.68;
    // One character fills the middle and two stand one above the other. Three or four form two
    // columns, read downward from the right: at size 40 the offsets are (8, -8), (8, 8), (-8, -8)
    // and (-8, 8). Anything after the fourth is dropped, and an empty text leaves just the framed
    // seal.
    letters.slice(0, 4).forEach((letter, i) => {
      const column = letters.length > 2 ? (i < 2 ? 0.2 : -0.2) : 0;
      const row = letters.length > 1 ? (i % 2 ? 0.2 : -0.2) : 0;
      write(g, letter, x + column * size, y + row * size, { size: each, fill: paper.light, width: 0 });
    });
  });
}

/** One wide stroke of a brush, wet in the middle and dry at its ends. */
export function brushStroke(
  g: Pen,
  x: number,
  y: number,
  w: number,
  h: number,
  colour: string,
  seed = 'stroke',
  alpha = 1,
) {
  // The irregularities come from this one generator in a fixed order, so adding or moving a call
  // to next changes what follows it.
  const next = random(seed);
  apart(g, () => {
    g.globalAlpha *= alpha;
    const body: [number, number][] = [];
    const steps = 26;
    // Gives the half height along the stroke as a share of the full one: 0.62 at both ends, rising
    // to the cap of 1 at about 18 percent and holding it until 82 percent.
    const edge = (t: number) => Math.min(1, 0.62 + Math.sin(Math.PI * t) * 0.7);
    for (let i = 0; i <= steps; i++)
      body.push([x + (w * i) / steps, y + h / 2 - (h / 2) * edge(i / steps) * (0.86 + next() * 0.14)]);
    // The lower edge runs back from right to left, so that the 54 points go round the shape once
    // without crossing.
    for (let i = steps; i >= 0; i--)
      body.push([x + (w * i) / steps, y + h / 2 + (h / 2) * edge(i / steps) * (0.86 + next() * 0.14)]);
    const paint = shade(
      g,
      x,
      0,
      x + w,
      0,
      clear(colour, 0),
      clear(colour, 0.75),
      colour,
      colour,
      colour,
      clear(colour, 0.75),
      clear(colour, 0),
    );
    fill(g, poly(body, true), paint);
    g.lineCap = 'round';
    for (let i = 0; i < 9; i++) {
      const top = y + h * (0.12 + 0.76 * next());
      const from = x + w * next() * 0.14;
      const to = x + w * (0.86 + next() * 0.14);
      // The opacity is assigned, not multiplied, because the streaks share one pen state and
      // repeated multiplying would make each fainter than the last. They use the same paint as the
      // body and so fade out at the same ends.
      g.globalAlpha = alpha * (0.1 + next() * 0.25);
      stroke(
        g,
        poly(
          [
            [from, top],
            [to, top + next() * 4 - 2],
          ],
          false,
          true,
        ),
        paint,
        h * (0.02 + next() * 0.05),
      );
    }
  });
}

/** A four-pointed glint. */
export function glint(g: Pen, x: number, y: number, r: number, colour = '#fffbe0', alpha = 1) {
  apart(g, () => {
    g.globalAlpha *= alpha;
    fill(g, disc(x, y, r * 0.8), glowing(g, x, y, r * 0.8, clear(colour, 0.7), clear(colour, 0)));
    // The waist of the glint: for a radius of 10 the four inner corners lie just 0.9 from the
    // centre lines, which gives long thin points.
    const k = r * 0.09;
    fill(
      g,
      poly([
        [x, y - r],
        [x + k, y - k],
        [x + r, y],
        [x + k, y + k],
        [x, y + r],
        [x - k, y + k],
        [x - r, y],
        [x - k, y - k],
      ]),
      colour,
    );
  });
}

export const starShape =
  (x: number, y: number, r: number, inner = 0.46, points = 5): Shape =>
  (g) => {
    g.beginPath();
    // Corners alternate between the full radius and the inner share of it, starting straight up at
    // -90 degrees. With five points they are 36 degrees apart, so for r = 42 the second lies at
    // -54 degrees and radius 19.3. The first has to be a moveTo to begin the path.
    for (let i = 0; i < points * 2; i++) {
      const a = ((-90 + (i * 180) / points) * Math.PI) / 180;
      const d = i % 2 ? r * inner : r;
      if (i) g.lineTo(x + Math.cos(a) * d, y + Math.sin(a) * d);
      else g.moveTo(x + Math.cos(a) * d, y + Math.sin(a) * d);
    }
    g.closePath();
  };

/**
 * Strokes the outline before filling, so the fill hides its inner half and a border of 0.11 * r
 * remains. A small kite in the upper part adds the shine. An unlit star keeps the same geometry in
 * grey with a much weaker shine.
 */
export function star(g: Pen, x: number, y: number, r: number, lit = true) {
  const shape = starShape(x, y, r);
  g.lineJoin = 'round';
  stroke(g, shape, lit ? '#5c2c08' : ink.dark, r * 0.22);
  fill(
    g,
    shape,
    lit
      ? shade(g, x, y - r, x, y + r, '#fff7bd', '#ffcf3f', '#e07d13')
      : shade(g, x, y - r, x, y + r, '#7a7166', '#453c34'),
  );
  g.beginPath();
  g.moveTo(x, y - r * 0.7);
  g.lineTo(x + r * 0.2, y - r * 0.12);
  g.lineTo(x, y + r * 0.1);
  g.lineTo(x - r * 0.2, y - r * 0.12);
  g.closePath();
  g.fillStyle = clear('#ffffff', lit ? 0.55 : 0.12);
  g.fill();
}

/** Soft light behind something worth looking at. */
export function halo(g: Pen, x: number, y: number, r: number, colour: string, rays = 0) {
  apart(g, () => {
    fill(g, disc(x, y, r), glowing(g, x, y, r, clear(colour, 0.85), clear(colour, 0.35), clear(colour, 0)));
    // Long and short rays take turns. For 12 rays they are 30 degrees apart, with half widths of
    // about 6.8 and 4.4 degrees, so neighbours do not touch. An even number keeps the pattern
    // unbroken all the way round, and zero skips the loop, leaving just the glow.
    for (let i = 0; i < rays; i++) {
      const a = (i / rays) * Math.PI * 2;
      const spread = Math.PI / rays / (i % 2 ? 3.4 : 2.2);
      const reach = i % 2 ? r * 0.82 : r;
      fill(
        g,
        poly([
          [x, y],
          [x + Math.cos(a - spread) * reach, y + Math.sin(a - spread) * reach],
          [x + Math.cos(a + spread) * reach, y + Math.sin(a + spread) * reach],
        ]),
        glowing(g, x, y, reach, clear(colour, 0.7), clear(colour, 0.25), clear(colour, 0)),
      );
    }
  });
}

/** Draws with a soft shadow below. Everything that `draw` fills casts one, so it should be a single shape. */
export function lifted(g: Pen, blur: number, dy: number, draw: () => void) {
  apart(g, () => {
    // The shadow must be set before draw runs, since the canvas applies whatever shadow is in
    // force at the moment of each fill.
    shadow(g, 'rgba(10,5,2,.65)', blur, dy);
    draw();
    noShadow(g);
  });
}
