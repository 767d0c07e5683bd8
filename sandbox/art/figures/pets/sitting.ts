/*
 * Draws the pets that sit, crouch or lie facing the player, each described by a table of colours,
 * outlines and small drawing functions. One shared builder turns such a table into bones and
 * pieces, listed from back to front, and fills in defaults for what the table leaves out. The
 * drawing functions use the coordinates of the bone their piece hangs on, so a piece follows its
 * bone when that moves. Face and marks are clipped to head and trunk, whereas crown, mane, tail
 * and rump may reach beyond them. The last table maps picture names to functions that build a pet
 * once they are given a pen width.
 */
import { clear, cyan, disc, fill, gold, inside, jade, oval, purple, type Tone } from '../../draw/pen';
import { cord, line, part, seam } from '../brush';
import type { Body } from '../rig';
import {
  assemble,
  blush,
  coal,
  cream,
  curl,
  cutNose,
  type Draw,
  type Eyes,
  egg,
  gilt,
  horn,
  limb,
  mirrored,
  openEyes,
  pair,
  rose,
  shutEyes,
  snow,
  tone,
} from './parts';

/** A pet that sits and faces the player. */
interface Sitter {
  coat: Tone;
  /** The colour of belly and chest, if it differs from the coat. */
  belly?: Tone;
  /**
   * Colour of the forelegs, haunches and soles. Without it they take the coat.
   */
  legs?: Tone;
  /**
   * Without this the paws get no coloured pad, but the two creases between the toes are still
   * drawn.
   */
  toes?: Tone;
  /**
   * Outline of the head, which also clips the face. It must be a closed path around the head
   * joint. The default is `ROUND`.
   */
  skull?: string;
  eyes: Eyes;
  /** Drawn around the root of the tail, at the right hip. */
  tail?: Draw;
  /** Drawn behind the back. */
  wings?: Draw;
  /**
   * Drawn in the trunk's stretched coordinates, clipped to the trunk and before the belly, so the
   * belly hides whatever lies in the middle.
   */
  marks?: Draw;
  /**
   * Hangs on the head bone but is drawn behind ears and head, so it has to be larger than the
   * skull to show.
   */
  mane?: Draw;
  ears: Draw;
  /**
   * Clipped to the skull, so strokes may run over the edge. The eyes are separate pieces in front
   * of it.
   */
  face: Draw;
  /** Drawn over the forehead. */
  crown?: Draw;
  /** What the forepaws hold. */
  holds?: Draw;
  /**
   * Leaves out the haunches and the right leg, and puts the remaining leg in the middle.
   */
  oneLeg?: boolean;
  seat?: Seat;
}

/** How the pet sits, which decides its outline. */
interface Seat {
  /** Factors on the size of the trunk. */
  wide?: number;
  tall?: number;
  /**
   * Replaces the computed position of the head, so `tall` no longer moves the head once this is
   * set.
   */
  head?: { x?: number; y: number };
  /** Whether the pet stretches its hind legs and shows its soles. */
  soles?: boolean;
  /** The part of the body that shows behind the head. */
  rump?: Draw;
  /** Factor on the size of the whole pet. Pets that crouch are drawn larger. */
  size?: number;
}

const ROUND = 'M-64 4 C-68 -44 -32 -58 0 -58 C32 -58 68 -44 64 4 C62 34 32 47 0 47 C-32 47 -62 34 -64 4 Z';
const POINTED =
  'M0 -54 C36 -56 58 -36 60 -8 L80 16 L60 18 L64 32 L46 30 C32 42 16 47 0 47 C-16 47 -32 42 -46 30 L-64 32 L-60 18 L-80 16 L-60 -8 C-58 -36 -36 -56 0 -54 Z';
const BROAD =
  'M-58 -6 C-60 -44 -32 -56 0 -56 C32 -56 60 -44 58 -6 C60 18 48 30 40 38 C26 50 -26 50 -40 38 C-48 30 -60 18 -58 -6 Z';
/**
 * The base lies at y 44. With the body joint at -46 that is 2 units above the ground, which is why
 * the trunk is stretched from 44 and not from its middle.
 */
const TRUNK =
  'M-30 -50 C-48 -36 -60 -6 -56 18 C-54 38 -36 44 0 44 C36 44 54 38 56 18 C60 -6 48 -36 30 -50 C12 -60 -12 -60 -30 -50 Z';

/**
 * Turns one description into a body. It only reads the description, and the drawing itself happens
 * later, when the draw functions of the pieces are called. Open and closed eyes are separate
 * pieces on the head, the closed ones hidden at first, so that animations can swap them.
 */
function sitter(s: Sitter, pen: number): Body {
  const legs = s.legs ?? s.coat;
  const { wide = 1, tall = 1, head, soles, rump } = s.seat ?? {};
  // How far the head rises with a taller trunk. With `tall` 1.42 this is 37.8, so the head joint
  // moves from -76 to -113.8 and the wings from -24 to about -50. It is negative for a flat trunk.
  const higher = (tall - 1) * 90;
  const toes = (b: Parameters<Draw>[0], x: number, y: number, w: number) => {
    if (s.toes) part(b, egg(x, y, w, 9), s.toes, 0.9);
    seam(
      b,
      `M${x - w * 0.34} ${y + 1} L${x - w * 0.34} ${y + 7} M${x + w * 0.34} ${y + 1} L${x + w * 0.34} ${y + 7}`,
      line,
      0.8,
    );
  };
  // `side` is -1 for the left leg and 1 for the right, and flips the outline by its sign. The path
  // stays open at the top, because `limb` closes it for the fill only and leaves no line where the
  // leg meets the trunk.
  const paw =
    (side: number): Draw =>
    (b) => {
      limb(
        b,
        `M${-13 * side} -22 C${-17 * side} 4 ${-15 * side} 24 ${-14 * side} 34 C${-16 * side} 46 ${16 * side} 46 ${15 * side} 34 C${13 * side} 20 ${14 * side} 0 ${10 * side} -22`,
        legs,
      );
      toes(b, 0, 37, 14);
    };
  // With one leg the body joint rises by 28 and the leg joint sinks by 28 within it: -74 + 32 and
  // -46 + 4 are both -42, so the paw meets the ground at the same height. `head` is spread last so
  // that it wins over the default position. Optional parts without a drawing function yield no
  // piece, but their bones remain.
  const body = assemble(
    pen,
    [
      { name: 'body', parent: 'root', x: 0, y: s.oneLeg ? -74 : -46 },
      { name: 'tail', parent: 'body', x: 36, y: 24 },
      { name: 'wings', parent: 'body', x: 0, y: -24 - higher * 0.7 },
      {
        name: 'legA',
        parent: 'body',
        x: s.oneLeg ? 0 : -17,
        y: s.oneLeg ? 32 : 4,
        ...(s.oneLeg && { scaleX: 1.5 }),
      },
      { name: 'legB', parent: 'body', x: 17, y: 4 },
      { name: 'head', parent: 'body', x: 0, y: -76 - higher, ...head },
      { name: 'ears', parent: 'head', x: 0, y: -30 },
    ],
    [
      ['wings', 'wings', s.wings],
      ['tail', 'tail', s.tail],
      ['rump', 'body', rump],
      [
        'trunk',
        'body',
        (b) => {
          // The haunches come before the stretching below, so they keep their shape and only move
          // outwards with `wide`. At 1.25 they sit at 52.5 instead of 42, and the feet at 56.7.
          if (!s.oneLeg && !soles)
            for (const side of [-42, 42]) {
              const x = side * wide;
              part(b, egg(x, 26, 22, 20), legs);
              part(b, egg(x * 1.08, 38, 19, 9.5), legs);
              toes(b, x * 1.08, 38, 15);
            }
          // Scales around the base at y 44, so the pet stays on the ground while its top moves.
          // With `tall` 0.7 a point at -50 goes to 44 - 94 * 0.7 = -21.8. Everything drawn after
          // this in the piece is stretched too, marks and belly included.
          b.g.translate(0, 44);
          b.g.scale(wide, tall);
          b.g.translate(0, -44);
          part(b, TRUNK, s.coat);
          inside(b.g, TRUNK, () => {
            s.marks?.(b);
            if (s.belly) {
              fill(b.g, oval(2, 4, 33, 42), s.belly.plain);
              fill(b.g, oval(-4, -4, 22, 28), clear(s.belly.light, 0.8));
            }
          });
          // The outline is drawn again because marks and belly may have painted over its inner
          // half.
          seam(b, TRUNK, line);
        },
      ],
      ['legA', 'legA', soles ? undefined : paw(-1)],
      ['legB', 'legB', s.oneLeg || soles ? undefined : paw(1)],
      ['soles', 'body', soles ? (b) => drawSoles(b, legs) : undefined],
      ['mane', 'head', s.mane],
      ['ears', 'ears', s.ears],
      [
        'head',
        'head',
        (b) => {
          // The same order as for the trunk: shape, clipped details, then the outline once more.
          // The blush comes last and is placed from the eyes, so moving them moves it as well.
          part(b, s.skull ?? ROUND, s.coat, 1.1);
          inside(b.g, s.skull ?? ROUND, () => s.face(b));
          seam(b, s.skull ?? ROUND, line, 1.1);
          blush(b, s.eyes.x + 16, s.eyes.y + 21);
        },
      ],
      ['eyes', 'head', (b) => openEyes(b, s.eyes)],
      ['shut', 'head', (b) => shutEyes(b, s.eyes), true],
      ['crown', 'head', s.crown],
      ['holds', 'body', s.holds],
    ],
  );
  // `assemble` sets the size to 1, so the size of the seat has to come after the spread.
  return { ...body, size: s.seat?.size ?? 1 };
}

/** Two soft feet, seen from below. */
function drawSoles(b: Parameters<Draw>[0], t: Tone): void {
  // These stand in for all four legs. They belong to a piece of their own, so the trunk's `wide`
  // does not stretch them.
  for (const side of [-1, 1]) {
    part(b, egg(side * 47, 27, 24, 21), t);
    part(b, egg(side * 48, 33, 10, 7.6), rose, 0.6);
    for (const [x, y] of [
      [-13, 22],
      [0, 17],
      [13, 22],
    ] as const)
      part(b, egg(side * 48 + x, y, 4.6, 4.6), rose, 0.5);
  }
}

/** The fur of the muzzle: two soft cheeks. */
const cheeks = (b: Parameters<Draw>[0], t: Tone, y = 24) => {
  // Two fills without a line, so that the muzzle melts into the face. The middle is at 3, which
  // matches the default turn of the eyes. The light patch sits 5 to the left and 4 higher, as if
  // lit from the upper left.
  fill(b.g, oval(3, y, 31, 19), t.plain);
  fill(b.g, oval(-2, y - 4, 22, 11), clear(t.light, 0.7));
};

const amber = '#e0962e';
/**
 * Ears are written for the right side only, and `pair` mirrors them by negating the first number
 * of each couple: `M16 -8` becomes `M-16 -8`. Keep each point as x, one space, y, or the mirroring
 * misses it.
 */
const roundEar = 'M16 -8 C14 -44 62 -48 58 -4 C54 14 24 14 16 -8 Z';
const inEar = 'M26 -8 C26 -30 50 -32 49 -6 C46 4 30 4 26 -8 Z';
const foxEar = 'M10 -14 C14 -44 30 -64 48 -74 C60 -50 62 -22 54 2 Z';
const inFoxEar = 'M24 -16 C28 -36 36 -50 45 -58 C50 -40 50 -22 46 -6 Z';
const dropEar = 'M40 -6 C60 -24 92 -18 90 2 C82 18 56 18 42 10 Z';

/**
 * Makes a bushy tail whose root is near the joint at 0, 0. The tip is laid over the finished tail,
 * and its jagged lower edge looks like fur running into the other colour.
 */
const brush = (t: Tone, tip: Tone): Draw => {
  const shape = 'M-8 6 C10 26 48 20 58 -14 C70 -48 52 -84 26 -96 C34 -68 14 -56 10 -34 C8 -20 2 -8 -8 6 Z';
  return (b) => {
    part(b, shape, t);
    part(
      b,
      'M26 -96 C34 -76 24 -62 16 -50 C28 -56 32 -46 38 -56 C46 -48 52 -54 62 -46 C60 -72 44 -90 26 -96 Z',
      tip,
      0.9,
    );
    seam(b, 'M18 6 C40 0 48 -16 48 -30', clear(t.deep, 0.4), 1);
  };
};

const whitetiger: Sitter = {
  coat: snow,
  belly: snow,
  eyes: { x: 27, y: 0, r: 11, iris: '#4fb7ea' },
  // Ready to leap, with a low head, a raised back and the tail above it.
  seat: {
    head: { x: -14, y: -34 },
    tall: 0.7,
    size: 1.2,
    // Lies behind the trunk and to the right, while the head is moved to the left, so the raised
    // back stays visible. The stripes start above the back and are cut off by the clip.
    rump: (b) => {
      part(b, egg(64, 32, 22, 13), snow);
      const back = 'M-10 30 C-20 -40 10 -84 52 -82 C94 -78 104 -34 92 8 C88 30 70 42 40 42 Z';
      part(b, back, snow);
      inside(b.g, back, () =>
        seam(
          b,
          'M18 -84 Q28 -58 20 -40 M40 -90 Q48 -60 42 -42 M64 -86 Q68 -60 60 -44 M100 -62 Q84 -48 72 -46 M108 -30 Q90 -24 78 -26 M104 2 Q90 2 80 -4',
          coal.plain,
          2.4,
        ),
      );
    },
  },
  tail: (b) => {
    // Lifts the root of the tail from the hip to the raised back. The tail is drawn before the
    // rump, which hides its lower end. The bone itself does not move, so the tail still swings
    // around the hip.
    b.g.translate(34, -74);
    cord(b, 'M-4 10 C22 -2 34 -26 20 -50 C12 -66 24 -82 38 -76', snow.plain, 6.6, '#ffffff');
    seam(b, 'M12 -6 L24 2 M22 -26 L34 -26 M14 -44 L26 -50 M16 -64 L26 -60', coal.plain, 2);
  },
  marks: (b) =>
    seam(
      b,
      'M-60 -20 L-36 -14 M-62 0 L-38 2 M60 -20 L36 -14 M62 0 L38 2 M-56 18 L-38 18 M56 18 L38 18',
      coal.plain,
      2.4,
    ),
  ears: (b) => {
    pair(b, roundEar, snow);
    pair(b, inEar, rose, 0.7);
  },
  face: (b) => {
    seam(
      b,
      'M-18 -60 L-10 -42 L0 -48 L12 -42 L22 -60 M-8 -36 L14 -36 M3 -50 L3 -26 M-6 -27 L12 -27',
      coal.plain,
      2.2,
    );
    // These stripes begin beyond the cheeks, and the clip to the skull ends them exactly at the
    // outline.
    seam(
      b,
      'M-66 -10 L-48 -6 M-68 6 L-50 7 M66 -10 L52 -6 M68 6 L54 7 M-58 24 L-44 19 M60 24 L48 19',
      coal.plain,
      2.2,
    );
    cheeks(b, snow);
    cutNose(b, 3, 16, 1.05, '#e2817f');
    for (const x of [-9, 13]) fill(b.g, `M${x} 27 L${x + 5} 27 L${x + 2.5} 33 Z`, '#ffffff');
  },
};

const vermilion = tone('#ffc48a', '#f18a3c', '#b9521a', '#642608');
const fox: Sitter = {
  coat: vermilion,
  belly: snow,
  legs: vermilion,
  toes: tone('#8a5a48', '#5a3226', '#3a1c14', '#200d08'),
  skull: POINTED,
  eyes: { x: 25, y: 0, r: 10.5, iris: amber },
  tail: brush(vermilion, snow),
  ears: (b) => {
    pair(b, foxEar, vermilion);
    pair(b, inFoxEar, coal, 0.6);
  },
  face: (b) => {
    // The pale mask reaches x -84 and 84, wider than the skull, so it fills the cheek tips up to
    // the clipped edge. The nose has to follow it.
    fill(b.g, 'M0 14 C-14 -4 -46 2 -84 10 L-60 50 L60 50 L84 10 C52 2 20 -4 6 14 Z', '#fff8ee');
    cutNose(b, 3, 20, 0.92, '#3a1c18');
  },
  crown: (b) => {
    // A flame on the forehead.
    part(b, 'M3 -50 C14 -40 12 -30 3 -22 C-6 -30 -8 -40 3 -50 Z', rose, 0.7);
  },
};

const pearl = tone('#ffffff', '#f6eef6', '#cbb8d4', '#83688f');
const blossom = tone('#fff0f4', '#ffb6c8', '#dd7694', '#8e3a58');
const ninetails: Sitter = {
  coat: pearl,
  belly: pearl,
  skull: POINTED,
  eyes: { x: 25, y: 0, r: 10.5, iris: '#d05a8a' },
  // The nine tails use the slot of the wings: this puts them behind the whole body, and the
  // stretching of the wings bone spreads them like a fan. No `tail` is given, so none is drawn at
  // the hip.
  wings: (b) => {
    const plume = 'M-8 30 C-26 -4 -30 -60 0 -106 C30 -60 26 -4 8 30 Z';
    const tip =
      'M-17 -72 C-14 -86 -8 -96 0 -106 C8 -96 14 -86 17 -72 C8 -80 6 -68 0 -76 C-6 -68 -8 -80 -17 -72 Z';
    // The outer tails come first and the upright one last, so each inner tail overlaps its
    // neighbours further out.
    for (const turn of [-84, 84, -64, 64, -43, 43, -21, 21, 0]) {
      b.g.save();
      // Turns each tail around 0, 34, near its root. The scaled top at about -125 is 159 above
      // that point, so at 84 degrees it lands near x 158, y 17. Saving and restoring keeps the
      // turns from adding up.
      b.g.translate(0, 34);
      b.g.rotate((turn * Math.PI) / 180);
      b.g.translate(0, -34);
      b.g.scale(1.06, 1.18);
      part(b, plume, pearl);
      part(b, tip, blossom, 0.8);
      b.g.restore();
    }
  },
  ears: (b) => {
    pair(b, foxEar, pearl);
    pair(b, inFoxEar, blossom, 0.6);
  },
  face: (b) => {
    cutNose(b, 3, 20, 0.92, '#a3486a');
    seam(b, 'M-46 14 L-60 10 M-44 20 L-58 20 M50 14 L64 10 M48 20 L62 20', blossom.dark, 1.1);
  },
  crown: (b) => {
    // Five petals, 72 degrees apart, each 6.4 from the middle at 3, -33. The gold disc is drawn
    // afterwards and covers the place where they meet.
    for (const turn of [0, 72, 144, 216, 288]) {
      b.g.save();
      b.g.translate(3, -33);
      b.g.rotate((turn * Math.PI) / 180);
      part(b, egg(0, -6.4, 4, 5.6), blossom, 0.45);
      b.g.restore();
    }
    fill(b.g, disc(3, -33, 2.6), gold.plain);
  },
};

const hare: Sitter = {
  coat: snow,
  belly: snow,
  eyes: { x: 26, y: 2, r: 10.5, iris: '#e0566a' },
  tail: (b) => part(b, egg(16, 6, 17, 16), snow),
  // The ears differ, so they are written out one by one instead of with `pair`.
  ears: (b) => {
    part(b, 'M-42 0 C-64 -40 -58 -92 -38 -96 C-18 -92 -14 -44 -14 -10 Z', snow);
    part(b, 'M-38 -14 C-50 -44 -46 -76 -38 -80 C-28 -76 -24 -44 -24 -18 Z', rose, 0.6);
    // One ear is bent.
    part(
      b,
      'M14 -10 C14 -50 22 -84 40 -86 C56 -88 84 -74 88 -52 C74 -50 60 -58 52 -56 C52 -36 48 -14 40 0 Z',
      snow,
    );
    part(b, 'M24 -18 C24 -50 32 -72 40 -74 C44 -60 40 -32 34 -14 Z', rose, 0.6);
  },
  face: (b) => {
    cheeks(b, snow, 26);
    cutNose(b, 3, 18, 0.8, '#e78a92');
    // The two teeth share the edge at x 3, the middle of the turned face.
    part(b, 'M-1 30 L3 30 L3 37 L-1 37 Z', snow, 0.5);
    part(b, 'M3 30 L7 30 L7 37 L3 37 Z', snow, 0.5);
  },
  holds: (b) => {
    // A mortar with cassia flowers in it.
    part(b, 'M-24 10 L24 10 C24 34 14 40 12 46 L-12 46 C-14 40 -24 34 -24 10 Z', jade);
    // The dark opening covers the straight upper edge of the mortar. Then come the flowers, the
    // pestle and finally the paws, which must be last to seem to grip what lies behind them.
    part(b, egg(0, 10, 24, 6.5), tone('#5f8f74', '#3d6a52', '#234836', '#12281e'), 0.8);
    for (const [x, y] of [
      [-10, 9],
      [-2, 11],
      [8, 8],
    ] as const)
      fill(b.g, disc(x, y, 3.2), gold.plain);
    cord(b, 'M14 10 L30 -20', '#b98450', 4.4, '#e4b988');
    part(b, egg(-25, 20, 10, 9), snow, 0.9);
    part(b, egg(26, 2, 10, 9), snow, 0.9);
  },
};

const umber = tone('#c99a70', '#8e5f3e', '#593620', '#301a0e');
const otter: Sitter = {
  coat: umber,
  belly: cream,
  skull: ROUND,
  eyes: { x: 27, y: -4, r: 9.6, iris: '#6a3f22' },
  // Sits upright.
  seat: { wide: 0.82, tall: 1.42 },
  tail: (b) => part(b, 'M-8 0 C20 2 46 10 70 2 C82 -4 92 6 82 14 C54 28 14 26 -8 18 Z', umber),
  ears: (b) => pair(b, 'M44 -6 C46 -26 72 -24 70 -4 C66 8 50 8 44 -6 Z', umber),
  face: (b) => {
    fill(b.g, oval(3, 28, 48, 30), cream.plain);
    fill(b.g, oval(-2, 18, 30, 13), clear('#ffffff', 0.6));
    cutNose(b, 3, 12, 1.35, '#3a201a');
    seam(b, 'M-24 18 L-48 12 M-24 23 L-48 24 M30 18 L54 12 M30 23 L54 24', clear(line, 0.6), 0.7);
  },
  holds: (b) => {
    const shell = 'M-27 0 C-30 -26 -14 -38 0 -38 C14 -38 30 -26 27 0 C16 8 -16 8 -27 0 Z';
    b.g.save();
    // Lifts shell and paws together towards the chest of the tall trunk, so the grip stays right
    // if the height is changed.
    b.g.translate(0, -16);
    part(b, shell, tone('#ffe9ee', '#ff9fae', '#cf5a74', '#7c2740'));
    seam(b, 'M0 4 L0 -36 M-6 4 L-14 -33 M6 4 L14 -33 M-12 4 L-24 -20 M12 4 L24 -20', '#a83e5c', 0.9);
    part(b, egg(-27, -8, 10, 9), umber, 0.9);
    part(b, egg(27, -8, 10, 9), umber, 0.9);
    b.g.restore();
  },
};

const panda: Sitter = {
  coat: snow,
  legs: coal,
  eyes: { x: 26, y: 2, r: 8.8, iris: '#6a4a3a' },
  seat: { wide: 1.22, soles: true, head: { x: -4, y: -70 } },
  tail: (b) => part(b, egg(18, 8, 13, 12), snow),
  // The dark band is wider than the trunk and is clipped to it. There is no belly colour here,
  // which would otherwise paint over its middle.
  marks: (b) => fill(b.g, 'M-70 -60 L70 -60 L70 -20 C40 -6 -40 -6 -70 -20 Z', coal.plain),
  ears: (b) => pair(b, roundEar, coal),
  face: (b) => {
    for (const side of [-1, 1]) {
      b.g.save();
      // The patches are centred at -24 and 30, close to the eyes at -23 and 29, and lean opposite
      // ways by the sign of `side`. They belong to the face, so they stay when the eyes close.
      b.g.translate(3 + side * 27, 4);
      b.g.rotate(side * 0.45);
      fill(b.g, oval(0, 0, 15, 20), coal.plain);
      b.g.restore();
    }
    cutNose(b, 3, 19, 1, '#2b2228');
  },
  holds: (b) => {
    cord(b, 'M-44 18 L46 -26', '#6fb04a', 6.4, '#b4e07c');
    seam(b, 'M-16 0 L-12 9 M14 -15 L18 -6', '#3c6e2a', 1.2);
    part(b, 'M44 -26 C54 -46 72 -48 82 -44 C74 -30 60 -22 44 -26 Z', jade, 0.8);
    part(b, 'M38 -22 C56 -26 70 -16 74 -8 C60 -4 46 -8 38 -22 Z', jade, 0.8);
    // The paws lie on the line of the cane: at x -24 it passes y 8, and at x 20 about -13.
    part(b, egg(-24, 8, 12, 10.5), coal, 0.9);
    part(b, egg(20, -12, 12, 10.5), coal, 0.9);
  },
};

const hide = tone('#b98a78', '#7d5347', '#4c2c26', '#281411');
const boar: Sitter = {
  coat: hide,
  belly: tone('#f0cdb6', '#dcae92', '#a87860', '#6a4434'),
  skull: BROAD,
  eyes: { x: 30, y: -8, r: 9.4, iris: '#8a4a2a' },
  // The back is like a mountain behind the head.
  seat: {
    head: { y: -46 },
    wide: 1.25,
    tall: 0.7,
    // The jagged crest is drawn first and the back over its foot, so only the bristles stand out
    // above.
    rump: (b) => {
      part(
        b,
        'M-62 -76 L-66 -100 L-46 -92 L-42 -122 L-22 -108 L-8 -136 L8 -112 L28 -128 L36 -104 L56 -110 L54 -84 L74 -80 L62 -60 Z',
        coal,
      );
      part(
        b,
        'M-82 40 C-104 -10 -84 -84 -36 -102 C-12 -110 16 -110 38 -102 C86 -84 104 -10 82 40 Z',
        hide,
        1.1,
      );
      seam(b, 'M-74 -40 Q-84 -14 -76 14 M74 -40 Q84 -14 76 14', clear(cream.dark, 0.7), 3.4);
    },
  },
  tail: (b) => cord(b, 'M-4 0 C24 2 30 -22 14 -20 C2 -16 14 4 36 -8 C46 -14 44 -26 40 -30', hide.plain, 4),
  marks: (b) =>
    seam(b, 'M-44 -40 C-50 -16 -52 10 -44 40 M44 -40 C50 -16 52 10 44 40', clear(cream.dark, 0.7), 3.4),
  ears: (b) => {
    pair(b, 'M22 -14 C34 -44 62 -56 78 -48 C78 -26 66 -6 46 0 Z', hide);
    pair(b, 'M36 -14 C44 -34 58 -42 69 -40 C68 -26 60 -12 48 -7 Z', rose, 0.6);
  },
  face: (b) => {
    part(b, egg(3, 18, 27, 19), tone('#ffd6cc', '#f0a596', '#bd6c62', '#743430'), 0.9);
    // Nostrils at -6 and 12 lie evenly around 3, the middle of the turned face.
    for (const x of [-6, 12]) fill(b.g, oval(x, 16, 4.2, 6.6), '#5a2422');
    seam(b, 'M-14 40 Q3 46 20 40', line, 1);
    // Both tusks use the same outline, shifted and not mirrored, so both lean the same way.
    for (const x of [-30, 34])
      part(
        b,
        `M${x - 5} 34 C${x - 7} 22 ${x} 12 ${x + 2} 8 C${x + 8} 18 ${x + 8} 28 ${x + 5} 35 Z`,
        snow,
        0.8,
      );
  },
  crown: (b) => {
    // An ear of grain.
    cord(b, 'M20 -52 C30 -66 44 -72 54 -72', '#b98a2a', 2);
    // The grains lie in two rows, three above the stalk and three below, and cover much of it.
    for (const [x, y] of [
      [30, -68],
      [40, -78],
      [52, -80],
      [38, -62],
      [50, -66],
      [62, -74],
    ] as const)
      part(b, egg(x, y, 6, 4), gilt, 0.6);
  },
};

const thunder = tone('#9fb4c9', '#5c7591', '#34475e', '#1a2534');
const kui: Sitter = {
  coat: thunder,
  skull: BROAD,
  oneLeg: true,
  toes: coal,
  belly: tone('#e6eef4', '#bccbd9', '#8297ac', '#50647a'),
  eyes: { x: 30, y: -8, r: 10, iris: '#ffc93c' },
  tail: (b) => {
    cord(b, 'M-6 0 C30 6 44 -16 40 -40', thunder.plain, 4.4);
    // The bolt starts where the cord ends, at x 40, and is drawn over that end to hide it.
    part(b, 'M40 -34 L28 -52 L40 -52 L34 -76 L58 -46 L46 -46 L52 -34 Z', gilt, 0.8);
  },
  marks: (b) => {
    // The last argument turns the right curl round, so both open towards the middle. They reach no
    // further in than x 34 on either side, just outside the belly that is painted after them.
    for (const x of [-50, 50]) curl(b, x, 6, 8, cyan.light, 1.6, x > 0 ? -1 : 1);
  },
  ears: (b) => pair(b, dropEar, thunder),
  face: (b) => {
    part(b, egg(3, 26, 35, 22), tone('#f0f4f6', '#cfd9e0', '#93a4b2', '#58697a'), 0.9);
    for (const x of [-10, 16]) fill(b.g, oval(x, 20, 4.4, 5.6), '#2f3c4c');
    seam(b, 'M-14 35 Q3 43 20 35', line, 1);
    seam(b, 'M3 -56 L-6 -38 L8 -38 L0 -20', gilt.plain, 2.4);
  },
  crown: (b) => pair(b, 'M20 -46 C36 -58 58 -60 60 -92 C78 -72 76 -42 48 -32 Z', horn),
};

const bullion = tone('#fff2b4', '#f6c24a', '#bd7d1c', '#6a400a');
const pixiu: Sitter = {
  coat: bullion,
  belly: cream,
  eyes: { x: 27, y: -4, r: 10.4, iris: '#3fae7a' },
  // Round, like a full purse.
  seat: { wide: 1.2, head: { y: -66 } },
  wings: (b) =>
    pair(
      b,
      'M22 16 C52 10 66 -10 70 -36 C78 -48 92 -56 104 -56 C100 -40 108 -34 106 -22 C98 -16 104 -4 94 2 C84 4 86 18 72 20 C56 28 34 28 22 16 Z',
      tone('#fffdf0', '#ffe9a8', '#dba84a', '#83571a'),
    ),
  tail: (b) =>
    part(
      b,
      'M-6 8 C26 14 36 -12 30 -34 C28 -52 46 -66 66 -58 C58 -52 68 -40 60 -32 C66 -20 54 -10 52 0 C40 18 16 24 -6 8 Z',
      cyan,
    ),
  // Reaches about 80 to each side where the skull reaches about 64, which leaves a fringe around
  // the head.
  mane: (b) =>
    part(
      b,
      'M0 -76 C14 -76 20 -66 34 -68 C48 -66 50 -54 62 -46 C78 -40 74 -24 82 -12 C90 4 78 14 78 28 C70 44 56 42 46 52 C30 62 -30 62 -46 52 C-56 42 -70 44 -78 28 C-78 14 -90 4 -82 -12 C-74 -24 -78 -40 -62 -46 C-50 -54 -48 -66 -34 -68 C-20 -66 -14 -76 0 -76 Z',
      cyan,
    ),
  ears: (b) => pair(b, 'M30 -16 C38 -40 66 -44 72 -30 C68 -14 54 -2 42 2 Z', bullion),
  face: (b) => {
    cheeks(b, cream, 26);
    cutNose(b, 3, 13, 1.3, '#a3482c');
    // The curls sit above the eyes at -44 and 50, evenly around 3, with the right one turned
    // round.
    for (const x of [-44, 50]) curl(b, x, -26, 6, bullion.dark, 1.2, x > 0 ? -1 : 1);
  },
  crown: (b) => {
    part(b, 'M-4 -48 C-6 -66 -14 -76 -10 -94 C4 -88 16 -72 12 -48 Z', horn);
  },
  holds: (b) => {
    // A gold coin between the paws.
    const { g, pen } = b;
    part(b, egg(0, 14, 24, 24), gilt);
    seam({ g, pen }, egg(0, 14, 18, 18), gilt.dark, 0.8);
    // The square hole is a dark shape on top of the coin, not an opening. The paws follow so that
    // they overlap the rim.
    part(b, 'M-6 8 L6 8 L6 20 L-6 20 Z', tone('#8a5a1a', '#6a420e', '#4a2c08', '#2a1804'), 0.7);
    part(b, egg(-23, 20, 11, 10), bullion, 0.9);
    part(b, egg(23, 20, 11, 10), bullion, 0.9);
  },
};

const indigo = tone('#9fb0e8', '#4f64b4', '#2c3a78', '#151d44');
const xiezhi: Sitter = {
  coat: indigo,
  belly: tone('#eef2ff', '#c9d3f4', '#8d9ccc', '#56649a'),
  eyes: { x: 27, y: 0, r: 10.4, iris: gold.plain },
  // Sits upright like a judge.
  seat: { wide: 0.94, tall: 1.26 },
  tail: (b) =>
    part(
      b,
      'M-6 6 C24 12 36 -10 34 -30 C24 -48 38 -78 56 -82 C52 -68 70 -58 68 -42 C74 -24 62 -8 50 0 C36 18 12 20 -6 6 Z',
      snow,
    ),
  marks: (b) =>
    seam(
      b,
      'M-58 -8 Q-48 2 -38 -8 M-60 8 Q-48 18 -38 8 M58 -8 Q48 2 38 -8 M60 8 Q48 18 38 8',
      indigo.light,
      1.5,
    ),
  mane: (b) =>
    part(
      b,
      'M0 -70 C40 -82 60 -62 64 -46 C86 -42 82 -14 76 -6 C92 8 82 30 70 32 C66 54 40 58 28 50 C10 62 -10 62 -28 50 C-40 58 -66 54 -70 32 C-82 30 -92 8 -76 -6 C-82 -14 -86 -42 -64 -46 C-60 -62 -40 -82 0 -70 Z',
      snow,
    ),
  ears: (b) => pair(b, 'M34 -14 C44 -36 70 -42 80 -30 C76 -12 60 0 46 4 Z', indigo),
  face: (b) => {
    cheeks(b, tone('#ffffff', '#dfe6fb', '#9aa8d4', '#5a689a'), 27);
    cutNose(b, 3, 16, 1.1, '#1f2650');
    // Frowning brows.
    seam(b, 'M-42 -22 L-16 -17 M48 -22 L22 -17', '#1f2650', 2.6);
  },
  crown: (b) => {
    // One horn, so it is drawn directly and leans a little to the right. The rings follow and lie
    // on top of it.
    part(b, 'M-12 -44 C-8 -70 -2 -92 10 -112 C16 -90 20 -66 18 -44 C8 -38 -4 -38 -12 -44 Z', gilt);
    seam(b, 'M-9 -52 Q4 -46 17 -54 M-6 -66 Q5 -60 16 -68 M-1 -82 Q7 -77 14 -84', gilt.dark, 1);
  },
};

const baize: Sitter = {
  coat: snow,
  belly: snow,
  skull: BROAD,
  eyes: { x: 28, y: 0, r: 10, iris: '#7a5ad0' },
  // Lies down.
  seat: {
    head: { x: -34, y: -52 },
    tall: 0.66,
    size: 1.12,
    // The body stretches to the right behind the trunk, and the head moves left to leave it free.
    // The hind leg comes last, so it lies in front of the flank.
    rump: (b) => {
      const back = 'M-20 40 C-30 -16 10 -38 52 -36 C96 -34 116 -4 106 22 C100 40 84 44 60 44 L-10 44 Z';
      part(b, back, snow);
      for (const [x, y] of [
        [52, -14],
        [78, -8],
        [64, 10],
      ] as const) {
        fill(b.g, oval(x, y, 8, 5), '#fff');
        seam(b, egg(x, y, 8.6, 5.4), purple.dark, 0.8);
        fill(b.g, disc(x, y, 3.2), purple.dark);
      }
      part(b, egg(84, 36, 22, 10), snow);
    },
  },
  tail: (b) =>
    part(
      b,
      'M-8 4 C20 18 44 2 38 -24 C36 -50 56 -66 76 -56 C64 -50 76 -36 66 -28 C74 -14 58 -6 56 4 C44 26 10 28 -8 4 Z',
      purple,
    ),
  marks: (b) => {
    // These eyes on the flanks must stay clear of the belly, which is painted later and ends at
    // -31 and 35. Their inner edges are at -39 and 39. The flat trunk squeezes them to 0.66 of
    // their height.
    for (const [x, y] of [
      [-46, -6],
      [-44, 16],
      [46, -6],
      [44, 16],
    ] as const) {
      fill(b.g, oval(x, y, 6.4, 4), '#fff');
      seam(b, egg(x, y, 7, 4.4), purple.dark, 0.8);
      fill(b.g, disc(x, y, 2.6), purple.dark);
    }
  },
  mane: (b) =>
    part(
      b,
      'M-30 -64 C-54 -66 -74 -46 -70 -26 C-86 -10 -84 14 -72 24 C-76 44 -58 56 -44 50 C-20 66 20 66 44 50 C58 56 76 44 72 24 C84 14 86 -10 70 -26 C74 -46 54 -66 30 -64 C12 -74 -12 -74 -30 -64 Z',
      tone('#f2ecff', '#d5c6f2', '#9c86c8', '#5f4a8c'),
    ),
  ears: (b) => pair(b, dropEar, snow),
  face: (b) => {
    cheeks(b, snow, 27);
    cutNose(b, 3, 17, 1, '#7a5a9a');
  },
  // The beard is drawn here and not in the face, because it hangs down to y 74 and the clip to the
  // skull would cut it off. The third eye is not part of the `eyes` piece, so it stays open when
  // the pet blinks.
  crown: (b) => {
    pair(b, 'M16 -48 C26 -70 44 -74 46 -98 C66 -82 64 -52 38 -36 Z', horn);
    // The third eye.
    part(b, 'M-11 -32 Q3 -46 17 -32 Q3 -20 -11 -32 Z', snow, 0.8);
    fill(b.g, disc(3, -33, 5), purple.plain);
    fill(b.g, disc(3, -33, 2.4), '#1c0f30');
    // A goat's beard.
    part(
      b,
      'M-12 42 C-8 56 -2 66 6 74 C10 62 16 54 18 42 Z',
      tone('#f2ecff', '#d5c6f2', '#9c86c8', '#5f4a8c'),
      0.9,
    );
  },
};

const ruddy = tone('#ff9a72', '#d93a2c', '#8f1a1c', '#4c0a10');
const flame = tone('#fff2a8', '#ffb52e', '#d2701a', '#7a3408');
/** The beast of the new year. It is proud at first, then angry, and finally beaten, with singed whiskers. */
const nian = (mood: 'proud' | 'angry' | 'beaten'): Sitter => ({
  coat: ruddy,
  belly: tone('#fff3d0', '#ffdca0', '#d89a58', '#8a5526'),
  toes: gilt,
  skull: BROAD,
  eyes: { x: 28, y: -6, r: mood === 'angry' ? 12 : 10.6, iris: mood === 'angry' ? '#ff5a1e' : '#ffc93c' },
  seat: { wide: 1.22, head: { y: -68 }, size: 1.1 },
  tail: (b) =>
    part(
      b,
      'M-6 8 C28 14 38 -10 32 -34 C26 -58 48 -76 74 -64 C62 -58 76 -46 64 -36 C74 -26 60 -14 56 -2 C42 20 18 26 -6 8 Z',
      flame,
    ),
  mane: (b) =>
    part(
      b,
      'M0 -88 C12 -78 24 -86 34 -74 C48 -80 54 -62 68 -62 C70 -48 88 -42 84 -26 C98 -14 88 0 94 12 C84 24 90 38 76 44 C70 58 56 54 46 64 C30 72 -30 72 -46 64 C-56 54 -70 58 -76 44 C-90 38 -84 24 -94 12 C-88 0 -98 -14 -84 -26 C-88 -42 -70 -48 -68 -62 C-54 -62 -48 -80 -34 -74 C-24 -86 -12 -78 0 -88 Z',
      flame,
    ),
  ears: (b) => pair(b, 'M30 -22 C40 -48 66 -50 74 -36 C70 -18 56 -4 42 0 Z', ruddy),
  face: (b) => {
    // Each layer covers the one before: muzzle, nose, open mouth, then the fangs hanging into it.
    part(b, egg(3, 24, 36, 21), cream, 0.9);
    cutNose(b, 3, 9, 1.7, '#5a1a16');
    // A huge mouth.
    part(b, 'M-24 24 Q3 34 30 24 Q28 44 3 46 Q-22 44 -24 24 Z', coal, 0.8);
    for (const x of [-15, 21]) part(b, `M${x - 5} 27 L${x + 5} 27 L${x} 39 Z`, snow, 0.6);
    // The proud and the angry beast share brows that rise outwards, from -20 to -32. Those of the
    // beaten one drop outwards, from -30 to -20. Only the right brow is written, and `mirrored`
    // makes the left.
    const brow = mood === 'beaten' ? 'M14 -30 Q30 -30 46 -20' : 'M12 -20 Q30 -34 50 -32';
    seam(b, brow, flame.light, 5);
    seam(b, mirrored(brow), flame.light, 5);
    if (mood === 'beaten') {
      blush(b, -42, 14);
      blush(b, 48, 14);
      for (const [x, y] of [
        [-44, -34],
        [52, 0],
        [-30, 40],
      ] as const)
        fill(b.g, disc(x, y, 7), clear('#20140f', 0.6));
    }
  },
  crown: (b) => {
    pair(b, 'M16 -50 C22 -74 40 -84 46 -106 C62 -84 56 -60 36 -44 Z', horn);
    // The tuft of flame is the part that only the angry beast has. The horns stay in every mood.
    if (mood === 'angry') part(b, 'M3 -54 C-10 -74 2 -84 0 -100 C16 -88 20 -70 3 -54 Z', flame, 0.8);
  },
});

/**
 * The keys are the names under which the pictures are looked up. They must not occur in the other
 * groups of pets, because a later group would replace the entry when the groups are merged.
 */
const sitters: Record<string, Sitter> = {
  nianshou1: nian('proud'),
  nianshou2: nian('angry'),
  nianshou3: nian('beaten'),
  baihu: whitetiger,
  huli: fox,
  jiuweihu: ninetails,
  yutu: hare,
  lingta: otter,
  shitieshou: panda,
  dangkang: boar,
  kuiniu: kui,
  pixiu,
  xiezhi,
  baize,
};

/**
 * Wraps each description in a function, so nothing is built until a pen width is known, and each
 * call builds a new body.
 */
export const sittingPets: Record<string, (pen: number) => Body> = Object.fromEntries(
  Object.entries(sitters).map(([name, look]) => [name, (pen: number) => sitter(look, pen)]),
);
