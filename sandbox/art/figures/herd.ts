/*
 * Builds jointed drawings of an ox, a sheep and a horse in side view, all looking to the right. A
 * table holds the measures, colours and drawing functions of each kind, and livestock combines an
 * entry with legs it constructs itself into a Body of bones and pieces. Each piece is drawn around
 * the origin of its own bone, so the drawing functions know nothing of where the animal stands.
 * The order of the pieces matters, since later ones cover the joints of earlier ones.
 */
import {
  clear,
  disc,
  fill,
  inked,
  inside,
  mix,
  oval,
  type Pen,
  random,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { drawGround } from './people';
import type { Body, Piece } from './rig';

// The animals of the pastures, seen from the side. `beastMotions` animates them.

const line = '#1b1210';
/**
 * A fixed outline width in the units of the drawing. The width of the dark discs in fleece is
 * derived from it too.
 */
const PEN = 3;

const ox: Tone = { light: '#d99a5e', plain: '#a2632f', dark: '#6b3c1a', deep: '#3a1f0e' };
const wool: Tone = { light: '#ffffff', plain: '#f0e9db', dark: '#c3b6a0', deep: '#857762' };
const face: Tone = { light: '#7b6656', plain: '#55443a', dark: '#362a24', deep: '#1d1613' };
const bay: Tone = { light: '#e2a468', plain: '#b4682f', dark: '#74401b', deep: '#3c2010' };
const mane: Tone = { light: '#6b4a3a', plain: '#3d2820', dark: '#241611', deep: '#130b08' };

/**
 * The gradient runs straight down from light to dark, between two heights that the caller matches
 * to the shape. The deep shade is left out and serves for details.
 */
const down = (g: Pen, top: number, bottom: number, t: Tone) =>
  shade(g, 0, top, 0, bottom, t.light, t.plain, t.dark);

/**
 * The pupil and its glint are shifted to the right, the way the animal looks. The size scales the
 * radii and the lid but not these small shifts, so it suits values near 1, like the 0.92 and 0.95
 * used here.
 */
function eye(g: Pen, x: number, y: number, size = 1) {
  fill(g, oval(x, y, 7 * size, 8.6 * size), '#fffdf6');
  fill(g, oval(x + 1.4, y + 0.6, 5 * size, 7 * size), '#33200f');
  fill(g, disc(x + 3, y - 2.6, 2.2 * size), '#ffffff');
  stroke(g, `M${x - 8 * size} ${y - 5} Q${x} ${y - 14 * size} ${x + 8 * size} ${y - 4}`, line, PEN);
}

interface Kind {
  coat: Tone;
  /** The height of the body above the ground. The measures of a leg follow. */
  high: number;
  /**
   * The length counts from the joint down to the sole, and it goes into the height of the hips as
   * well. The thickness is roughly half the width at the top: 14 gives a thigh from x -16 to 17.
   */
  leg: { long: number; thick: number; tone: Tone };
  /**
   * The position of the head's joint relative to the body's joint. Negative y is up.
   */
  neck: [x: number, y: number];
  trunk(g: Pen): void;
  head(g: Pen): void;
  tail(g: Pen): void;
}

/** Curls of wool around an oval. */
function fleece(g: Pen, x: number, y: number, rx: number, ry: number, curl: number) {
  // Rounding before doubling makes the count even. The sheep's body gives (50 + 28) / 15 = 5.2, so
  // 5 and then 10 curls, its forehead 6 and its tail 4.
  const count = Math.round((rx + ry) / curl) * 2;
  const curls = Array.from({ length: count }, (_, i) => {
    const turn = (i / count) * Math.PI * 2;
    return [x + Math.cos(turn) * rx, y + Math.sin(turn) * ry] as const;
  });
  // The dark discs are all drawn before the first light one. In a single loop the rim of a curl
  // would cut into its neighbour, whereas this way the outline survives just around the outside of
  // the fleece.
  for (const [cx, cy] of curls) fill(g, disc(cx, cy, curl + PEN), line);
  // One gradient spans the whole fleece, for the body from y -51 to 35, so the curls are shaded as
  // one mass and not as separate balls.
  const paint = down(g, y - ry - curl, y + ry + curl, wool);
  for (const [cx, cy] of curls) fill(g, disc(cx, cy, curl), paint);
  fill(g, oval(x, y, rx, ry), paint);
  // The generator is made anew from the same name on each call, not shared between calls, so the
  // strands do not depend on what was drawn before.
  const next = random('fleece');
  for (let i = 0; i < count; i++) {
    const [cx, cy] = [x + (next() - 0.5) * rx * 1.6, y + (next() - 0.5) * ry * 1.5];
    stroke(g, `M${cx - 7} ${cy} Q${cx} ${cy + 9} ${cx + 7} ${cy - 1}`, clear(wool.deep, 0.45), 2.2);
  }
}

/**
 * The keys are the syllables that livestock cuts from the start of a name. livestockHead looks its
 * argument up here directly and so needs the bare key.
 */
const kinds: Record<string, Kind> = {
  niu: {
    coat: ox,
    high: 70,
    leg: { long: 46, thick: 14, tone: ox },
    neck: [58, -22],
    trunk(g) {
      const shape =
        'M-70 -8 C-74 -44 -38 -48 -8 -42 C18 -62 56 -52 66 -20 C70 10 46 36 4 34 C-42 40 -66 22 -70 -8 Z';
      inked(g, shape, down(g, -54, 36, ox), line, PEN);
      inside(g, shape, () => {
        fill(g, oval(0, 38, 60, 18), clear('#f4d3a4', 0.75));
        fill(g, oval(-34, -14, 20, 14), clear('#fff3dc', 0.85));
        fill(g, oval(-10, 6, 12, 9), clear('#fff3dc', 0.8));
      });
      // The light patches inside the shape also cover the inner half of the outline, so it is
      // stroked a second time.
      stroke(g, shape, line, PEN);
    },
    head(g) {
      const horn = shade(g, 0, -66, 0, -24, '#fff6dc', '#e0c08a', '#8a6238');
      // The far horn is drawn before the skull and the near one after it, which gives the head its
      // depth. The tuft of hair comes last, over the foot of the near horn.
      inked(g, 'M8 -26 C10 -46 26 -52 38 -64 C40 -44 32 -28 20 -20 Z', horn, line, PEN);
      inked(g, 'M-20 -18 Q-46 -30 -50 -10 Q-36 2 -18 -6 Z', down(g, -26, 0, ox), line, PEN);
      inked(
        g,
        'M-28 -12 C-28 -38 14 -42 30 -24 C42 -12 56 -2 58 14 C58 34 36 40 20 32 C-4 28 -28 16 -28 -12 Z',
        down(g, -36, 36, ox),
        line,
        PEN,
      );
      inked(g, oval(42, 17, 19, 16, 0.3), '#f6d6b4', line, PEN * 0.8);
      fill(g, oval(50, 11, 3.4, 4.4), '#5c2f22');
      stroke(g, 'M34 28 Q44 32 54 24', line, 2.4);
      eye(g, 14, -6);
      inked(g, 'M-10 -26 C-14 -52 2 -58 4 -74 C18 -56 16 -36 4 -26 Z', horn, line, PEN);
      inked(
        g,
        'M-12 -32 Q4 -44 20 -30 Q14 -20 8 -24 Q2 -14 -4 -22 Q-10 -16 -12 -32 Z',
        ox.dark,
        line,
        PEN * 0.7,
      );
    },
    tail(g) {
      // The same curve is stroked 12 wide in dark and then 6.4 wide in the coat colour, which
      // leaves a rim of 2.8 on each side. Its root at x 6 lies under the trunk, which is drawn
      // later.
      stroke(g, 'M6 0 Q-18 0 -20 34', line, 12);
      stroke(g, 'M6 0 Q-18 0 -20 34', ox.plain, 6.4);
      inked(g, 'M-27 30 Q-20 24 -13 30 Q-8 46 -20 58 Q-32 46 -27 30 Z', ox.deep, line, PEN * 0.8);
    },
  },
  yang: {
    coat: wool,
    high: 62,
    leg: { long: 40, thick: 9, tone: face },
    neck: [52, -24],
    trunk(g) {
      fleece(g, -4, -8, 50, 28, 15);
    },
    head(g) {
      inked(g, 'M-14 -8 Q-38 -8 -38 8 Q-24 16 -10 6 Z', down(g, -8, 12, face), line, PEN);
      inked(
        g,
        'M-18 -12 C-16 -32 12 -34 24 -18 C38 -4 44 8 38 20 C30 32 10 28 -2 20 C-14 12 -20 2 -18 -12 Z',
        down(g, -30, 28, face),
        line,
        PEN,
      );
      fill(g, oval(33, 8, 2.4, 3.4), '#120c0a');
      stroke(g, 'M22 22 Q30 22 36 16', '#120c0a', 2.4);
      eye(g, 12, -4, 0.92);
      fleece(g, -2, -26, 14, 7, 8);
      const horn = 'M-12 -16 C-34 -20 -34 12 -14 10 C-2 8 -4 -6 -14 -4';
      stroke(g, horn, line, 14);
      // Narrower than the dark stroke before it by 5.6, so the curled horn keeps a rim of 2.8
      // without a closed outline of its own.
      stroke(g, horn, '#e3bf84', 8.4);
      stroke(g, 'M-20 -14 l-3 6 M-28 -6 l7 2 M-26 6 l5 -5 M-15 10 l-1 -7', '#8a6238', 2);
    },
    tail(g) {
      fleece(g, -6, 2, 6, 6, 8);
    },
  },
  ma: {
    coat: bay,
    high: 88,
    leg: { long: 64, thick: 10, tone: bay },
    neck: [44, -20],
    trunk(g) {
      const shape =
        'M-62 -12 C-66 -40 -34 -42 -2 -32 C26 -44 52 -42 58 -16 C60 10 36 26 2 20 C-36 30 -60 12 -62 -12 Z';
      inked(g, shape, down(g, -44, 26, bay), line, PEN);
      inside(g, shape, () => fill(g, oval(0, 26, 48, 12), clear('#ffdcae', 0.7)));
      stroke(g, shape, line, PEN);
    },
    head(g) {
      // The mane comes first and shows behind the neck. The neck belongs to the head piece and so
      // turns with the head, and its lower end overlaps the trunk.
      inked(
        g,
        'M10 -84 C-14 -84 -22 -62 -20 -52 C-32 -44 -28 -28 -32 -20 C-40 -10 -32 4 -38 12 C-22 16 -8 12 2 6 Z',
        down(g, -84, 12, mane),
        line,
        PEN,
      );
      inked(
        g,
        'M-24 14 C-18 -16 -10 -52 6 -74 L34 -56 C26 -34 26 -8 20 22 Z',
        down(g, -74, 22, bay),
        line,
        PEN,
      );
      inked(g, 'M6 -76 L2 -100 L20 -86 Z', down(g, -100, -76, bay), line, PEN);
      inked(
        g,
        'M2 -66 C4 -88 32 -92 44 -74 C58 -62 74 -50 74 -36 C72 -22 54 -22 42 -32 C26 -36 4 -44 2 -66 Z',
        down(g, -88, -24, bay),
        line,
        PEN,
      );
      fill(g, 'M36 -78 Q50 -66 62 -56 L56 -50 Q42 -62 32 -70 Z', '#fff3dc');
      fill(g, oval(65, -42, 3, 4), '#4a2414');
      stroke(g, 'M54 -28 Q64 -28 71 -34', line, 2.4);
      eye(g, 26, -62, 0.95);
      inked(g, 'M8 -88 Q22 -98 34 -82 Q28 -74 20 -78 Q12 -70 8 -88 Z', mane.plain, line, PEN * 0.8);
      // The bridle.
      stroke(g, 'M44 -74 Q48 -54 42 -34 M8 -50 Q28 -50 45 -52', '#c0392b', 4);
    },
    tail(g) {
      inked(
        g,
        'M10 -10 C-16 -26 -40 -8 -44 20 C-52 38 -44 52 -54 62 C-32 62 -22 46 -22 32 C-12 36 -8 14 10 8 Z',
        down(g, -16, 62, mane),
        line,
        PEN,
      );
    },
  },
};

/** An ox, a sheep or a horse, chosen by the first syllable of its name. It looks to the right. */
export function livestock(name: string): Body | undefined {
  // Matches just the beginning, so "niu2" yields "niu". Without a match the lookup falls back to
  // an empty key that the table does not have, and the function returns undefined.
  const kind = kinds[/^(niu|yang|ma)/.exec(name)?.[1] ?? ''];
  if (!kind) return;
  const { leg, high, neck } = kind;
  const drawLeg = (isNear: boolean) => (g: Pen) => {
    const { long, thick: w } = leg;
    // Legs on the far side move one step down the tone: plain becomes the light colour, dark the
    // plain one and deep the dark one. They recede without needing colours of their own.
    const t = isNear
      ? leg.tone
      : { ...leg.tone, light: leg.tone.plain, plain: leg.tone.dark, dark: leg.tone.deep };
    // The leg starts 14 above its joint, so that its top stays hidden under the trunk while it
    // swings. It narrows halfway down: for the ox, from 33 at the top to about 16.5 at y 23, and
    // about 21 at the sole.
    const shape = `M${-w - 2} -14 L${w + 3} -14 L${w * 0.62} ${long * 0.5} L${w * 0.8} ${long} L${-w * 0.72} ${long} L${-w * 0.56} ${long * 0.5} Z`;
    inked(g, shape, down(g, -14, long, t), line, PEN);
    // The hoof is coloured from the unshifted tone, so near and far hooves match.
    inked(
      g,
      `M${-w * 0.78} ${long - 9} L${w * 0.84} ${long - 9} L${w + 3} ${long} L${-w} ${long} Z`,
      mix(leg.tone.deep, '#000000', 0.2),
      line,
      PEN * 0.8,
    );
  };
  // Makes a box that is symmetric around the joint. The boxes serve all three kinds and have to
  // hold the largest: the horse's ear rises to y -100, within the 108 allowed for a head.
  const reach = (x: number, y: number): [number, number, number, number] => [-x, -y, x, y];
  // Listed from back to front: the far legs C and D, the near legs A and B, the trunk over their
  // upper ends, and the head last.
  const pieces: Piece[] = [
    { name: 'ground', bone: 'ground', reach: [-90, -24, 90, 24], draw: (g) => drawGround(g, 82) },
    { name: 'tail', bone: 'tail', reach: reach(66, 74), draw: kind.tail },
    { name: 'legC', bone: 'legC', reach: [-26, -24, 26, 76], draw: drawLeg(false) },
    { name: 'legD', bone: 'legD', reach: [-26, -24, 26, 76], draw: drawLeg(false) },
    { name: 'legA', bone: 'legA', reach: [-26, -24, 26, 76], draw: drawLeg(true) },
    { name: 'legB', bone: 'legB', reach: [-26, -24, 26, 76], draw: drawLeg(true) },
    { name: 'trunk', bone: 'body', reach: reach(84, 68), draw: kind.trunk },
    { name: 'head', bone: 'head', reach: reach(82, 108), draw: kind.head },
  ];
  // The height of the hip joints below the body joint, chosen so that the soles end 2 units above
  // the ground line, which leaves room for the outline. For the ox it is 70 - 46 - 2 = 22, and -70
  // + 22 + 46 = -2. The far legs sit 3 units higher still, as they stand further away.
  const hip = high - leg.long - 2;
  return {
    size: 1,
    bones: [
      { name: 'ground' },
      { name: 'root' },
      { name: 'body', parent: 'root', x: 0, y: -high },
      { name: 'tail', parent: 'body', x: -60, y: -18 },
      { name: 'head', parent: 'body', x: neck[0], y: neck[1] },
      { name: 'legA', parent: 'body', x: -42, y: hip },
      { name: 'legB', parent: 'body', x: 36, y: hip },
      { name: 'legC', parent: 'body', x: -26, y: hip - 3 },
      { name: 'legD', parent: 'body', x: 50, y: hip - 3 },
    ],
    pieces,
  };
}

/** Only the head of the animal. */
export const livestockHead = (name: string): ((g: Pen) => void) | undefined => kinds[name]?.head;
