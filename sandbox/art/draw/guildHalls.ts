/*
 * Paints one of three landscapes inside a common frame. The picture is chosen by number and
 * clipped, and the frame's texture and edge go over it. Each landscape first lays down sky, hills
 * and ground through a shared helper, which returns its random function so that the foreground
 * carries on with the same sequence. Most places are shares of the width and height, but sizes of
 * things are mostly absolute.
 */
import { blossom, house, tiles } from './houses';
import { drawMotif } from './motifs';
import { bronzeEdge } from './ornaments';
import { box, clear, disc, fill, ink, inside, oval, type Pen, random, shade, stroke, texture } from './pen';
import { hills, type Light, lights, mistBand, pine, rock, sky } from './scenes';

/**
 * The backgrounds of the guild's work: herbs on a slope, a lake, and the edge of the woods. The workers stand at the
 * left.
 */

const EDGE = 6;

/** Sky, hills and the ground in front of them. */
function country(g: Pen, w: number, h: number, light: Light, ground: string[], seed: string) {
  // The seed gives each landscape a sequence of its own. It is returned at the end, because a
  // second `random` here would be separate from the numbers already used for the sky and hills.
  const next = random(seed);
  sky(g, w, h * 0.62, light, next);
  hills(g, w, h * 0.46, 54, light.far, light.mist, next);
  hills(g, w, h * 0.56, 34, light.far, light.mist, next);
  mistBand(g, w, h * 0.5, 34, light.mist, next);
  // The ground begins at 0.52 of the height, above the base given for the nearer hills, and ends
  // at 1.02, just past the lower edge.
  fill(g, box(0, h * 0.52, w, h * 0.5), shade(g, 0, h * 0.52, 0, h, ...ground));
  return next;
}

function framed(g: Pen, w: number, h: number, draw: () => void) {
  const frame = box(2, 2, w - 4, h - 4, EDGE);
  // The black area shows as a rim of 2 round the inset frame. Texture and bronze follow after the
  // clipped picture, so that it can't cover them.
  fill(g, box(0, 0, w, h), ink.black);
  inside(g, frame, draw);
  texture(g, frame, 'fibre', 0.3);
  bronzeEdge(g, frame, 0, h, 3);
}

/** Beds of herbs, and the hut where the herbs dry. */
function herbs(g: Pen, w: number, h: number) {
  const next = country(g, w, h, lights.dawn, ['#a9bd78', '#5d8049'], 'guild herbs');
  // Rows run from far to near, from 0.62 to 1.02 of the height, and the frame cuts off the last.
  // Plants grow with them from 9 to 14.6.
  for (let row = 0; row < 5; row++) {
    const y = h * (0.62 + row * 0.1);
    const bed = `M-10 ${y + 8} Q${w * 0.3} ${y - 10} ${w * 0.72} ${y + 4} L${w * 0.74} ${y + 14} Q${w * 0.3} ${y + 4} -10 ${y + 20} Z`;
    fill(g, bed, shade(g, 0, y - 6, 0, y + 18, '#7c5a38', '#4e3722'));
    // Odd rows start 12 further right, about half the spacing of 25, so the plants are staggered.
    for (let x = 6 + (row % 2) * 12; x < w * 0.7; x += 25) {
      // The sine raises plants by up to 7 to follow the bulge of the bed.
      const top = y - 1 - Math.sin((x / w) * 3.6) * 7;
      const size = 9 + row * 1.4;
      for (const lean of [-0.8, 0, 0.8])
        fill(
          g,
          `M${x} ${top + 8} Q${x + lean * size - 3} ${top - size * 0.4} ${x + lean * size * 1.1} ${top - size} Q${x + lean * size + 3} ${top - size * 0.2} ${x} ${top + 8} Z`,
          lean ? '#5f9440' : '#86b853',
        );
      // The second number is drawn only for a plant that gets a flower, so a change to the 0.4
      // also shifts the later random numbers.
      if (next() < 0.4) fill(g, disc(x, top - size * 0.8, 3), next() < 0.5 ? '#e2604c' : '#fff2d6');
    }
  }
  blossom(g, w * 0.72, h * 0.62, 84, '#f3a9b4', 3);
  blossom(g, w * 0.95, h * 0.66, 70, '#f6e6ea', 5);
  house(g, w * 0.57, h * 0.62, 132, 1, tiles.jade, { door: 'open', wall: '#ecd6a8', lit: '#ffc46a' });
  for (const [x, size] of [
    [0.45, 26],
    [0.69, 28],
  ] as const)
    drawMotif(g, 'herb', w * x, h * 0.58, size);
}

/** A lake with a jetty and reeds. */
function lake(g: Pen, w: number, h: number) {
  const light = lights.autumn;
  const next = country(g, w, h, light, ['#a8cfc9', '#5ea3ae', '#2f6c84'], 'guild lake');
  for (let i = 0; i < 60; i++) {
    const [x, y] = [next() * w, h * (0.56 + next() * 0.42)];
    // Ripples lengthen towards the viewer: `s` is 9.8 at 0.56 of the height and 22.4 at 0.98.
    const s = 8 + ((y - h * 0.5) / h) * 30;
    stroke(g, `M${x - s} ${y} Q${x} ${y - 3} ${x + s} ${y}`, `rgba(255,250,225,${0.25 + next() * 0.4})`, 1.6);
  }
  // The bank, and the jetty on which the anglers sit.
  fill(g, `M0 ${h * 0.62} Q70 ${h * 0.56} 96 ${h * 0.7} Q104 ${h * 0.86} 60 ${h} L0 ${h} Z`, '#8a9a55');
  const deck = `M0 ${h * 0.66} L216 ${h * 0.72} L230 ${h * 0.88} L0 ${h * 0.88} Z`;
  for (const [x, y] of [
    [60, 0.88],
    [140, 0.88],
    [212, 0.86],
  ] as const) {
    // The posts go in before the deck, which covers their upper ends.
    stroke(g, `M${x} ${h * y} L${x} ${h * y + 18}`, ink.black, 10);
    stroke(g, `M${x} ${h * y} L${x} ${h * y + 17}`, '#7a4f2c', 6);
  }
  stroke(g, deck, ink.black, 5);
  fill(g, deck, shade(g, 0, h * 0.66, 0, h * 0.88, '#d8a66c', '#96663a'));
  inside(g, deck, () => {
    for (let x = 8; x < 240; x += 20)
      stroke(g, `M${x} ${h * 0.62} L${x + 6} ${h * 0.9}`, clear(ink.brown, 0.5), 2);
  });
  house(g, w * 0.56, h * 0.62, 132, 1, tiles.blue, { door: 'open', wall: '#ecd6a8', lit: '#ffc46a' });
  for (const x of [0.94, 0.96, 0.985, 0.7, 0.725]) reed(g, w * x, h * 0.98, 52 + next() * 24);
  rock(g, w * 0.77, h * 0.88, 16, light);
}

function reed(g: Pen, x: number, y: number, high: number) {
  g.lineCap = 'round';
  // The stem ends where the brown head ends, and the head covers its upper 28 percent. For a
  // height of 50 it runs from 36 to 50 above the foot.
  stroke(g, `M${x} ${y} Q${x + 3} ${y - high / 2} ${x + 8} ${y - high}`, '#5d7a3c', 3);
  stroke(g, `M${x + 6} ${y - high * 0.72} L${x + 8} ${y - high}`, ink.black, 9);
  stroke(g, `M${x + 6} ${y - high * 0.72} L${x + 8} ${y - high}`, '#9a5f34', 6);
}

/** The edge of the woods, with felled trees. */
function woods(g: Pen, w: number, h: number) {
  const light = lights.dusk;
  const next = country(g, w, h, light, ['#c2a062', '#7a6236'], 'guild woods');
  for (let i = 0; i < 20; i++)
    pine(
      g,
      i * 32 + next() * 14,
      h * (0.6 + next() * 0.05),
      84 + next() * 40,
      '#4a2c20',
      i % 3 ? '#5c7040' : '#7f8a44',
      i % 2 ? 1 : -1,
    );
  // A second layer of ground over the one from `country`. It has to follow the pines, because it
  // buries the feet that lie below its curve.
  fill(
    g,
    `M0 ${h * 0.62} Q${w / 2} ${h * 0.54} ${w} ${h * 0.62} L${w} ${h} L0 ${h} Z`,
    shade(g, 0, h * 0.58, 0, h, '#c9a868', '#7d6438'),
  );
  for (let i = 0; i < 60; i++)
    fill(g, oval(next() * w, h * (0.64 + next() * 0.36), 10 + next() * 12, 3), clear('#5f4a28', 0.22));
  house(g, w * 0.57, h * 0.64, 132, 1, tiles.red, { door: 'open', wall: '#d9b27c', lit: '#ffc46a' });
  for (const [x, y] of [
    [0.42, 0.8],
    [0.465, 0.8],
    [0.51, 0.8],
    [0.4425, 0.7],
    [0.4875, 0.7],
    [0.465, 0.6],
  ] as const)
    log(g, w * x, h * y, 12.5);
  for (const [x, y] of [
    [0.74, 0.66],
    [0.62, 0.82],
    [0.96, 0.66],
  ] as const) {
    const [sx, sy] = [w * x, h * y];
    fill(g, box(sx - 14, sy - 12, 28, 18, 4), ink.black);
    fill(g, box(sx - 12, sy - 10, 24, 14, 3), '#7f4f2b');
    log(g, sx, sy - 11, 11, 0.5);
  }
}

/**
 * `flat` squeezes only the height. At 1 the rings are circles, for logs seen from the end; at 0.5
 * a radius of 11 becomes 5.5 high, for the top of a stump seen at a slant.
 */
function log(g: Pen, x: number, y: number, r: number, flat = 1) {
  fill(g, oval(x, y, r + 2, (r + 2) * flat), ink.black);
  fill(g, oval(x, y, r, r * flat), '#e0ab6c');
  stroke(g, oval(x, y, r * 0.64, r * 0.64 * flat), '#a06a3a', 1.8);
  stroke(g, oval(x, y, r * 0.28, r * 0.28 * flat), '#a06a3a', 1.8);
}

/** The backgrounds, by the number of their picture. */
const halls = [woods, lake, herbs];

/**
 * `place` counts from 1: woods, lake, herbs. For a number such as 0 or 4 nothing is drawn inside,
 * and the frame stays black under its texture and edge.
 */
export const guildHall = (g: Pen, w: number, h: number, place: number) =>
  framed(g, w, h, () => halls[place - 1]?.(g, w, h));
