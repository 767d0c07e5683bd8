/*
 * Draws the four-legged pets from plain data. Each look lists tones, optional drawing callbacks
 * and an optional gait, and one shared builder turns it into bones and parts that go to assemble
 * together with the pen. Where a look leaves out its hair, tail or forelock, the builder supplies
 * a horse's version, and where it leaves out the gait the pet stands at rest. Callbacks draw in
 * the coordinates of the bone their part hangs on, so shapes, clips and bone positions depend on
 * one another. The exported table maps a pet's name to a function that builds its body when called
 * with a pen.
 */
import { clear, disc, fill, gold, inside, oval, scarlet, type Tone } from '../../draw/pen';
import { ball, cord, line, type Outliner, part, seam } from '../brush';
import type { Body } from '../rig';
import {
  assemble,
  type Bone,
  billow,
  blush,
  coal,
  cream,
  curl,
  type Draw,
  gilt,
  horn,
  limb,
  puff,
  rose,
  snow,
  tone,
} from './parts';

/** A pet that stands on four legs and looks to the right. */
interface Steed {
  coat: Tone;
  /**
   * Read only by the default hair, tail and forelock. A look that brings its own callback for one
   * of these picks the colours there.
   */
  mane: Tone;
  hooves: Tone;
  /** The colour of the legs below the knee. */
  socks?: Tone;
  /**
   * Only the light tone is used, for the underside of the trunk. Without it the coat's light tone
   * is taken.
   */
  belly?: Tone;
  iris: string;
  /**
   * Runs inside the clip of the trunk and under its vertical scale, so strokes past the outline
   * are cut off and heights shrink with the gait's deep.
   */
  marks?: Draw;
  /** Drawn on the head, in front of the eye. */
  face?: Draw;
  /**
   * Added after the forelock in the same part. It replaces nothing, unlike forelock, which takes
   * the place of the default fringe.
   */
  crown?: Draw;
  /** Replaces the mane and the tail of a horse. */
  hair?: Draw;
  forelock?: Draw;
  tail?: Draw;
  /** Drawn around the whole pet. */
  aura?: Draw;
  /**
   * Only the plain tone is used, clipped to the head.
   */
  muzzle?: Tone;
  gait?: Gait;
}

/** How far a leg swings back, how far its knee is bent, and how long it is. */
type Step = readonly [swing: number, fold?: number, long?: number];

/** How the pet moves, which decides its outline. */
interface Gait {
  /**
   * Spread over the default bone, so a value given here replaces the default and is not added to
   * it. A body of { y: -92 } still keeps x at -14.
   */
  body: Partial<Bone>;
  head?: Partial<Bone>;
  tail?: Partial<Bone>;
  hind: readonly [near: Step, far: Step];
  fore: readonly [near: Step, far: Step];
  /** Factor on the height of the trunk. */
  deep?: number;
}

/**
 * An empty body keeps the default bone, and a step of [0] means no swing, no fold and a length of
 * 1.
 */
const AT_REST: Gait = { body: {}, hind: [[0], [0]], fore: [[0], [0]] };

/**
 * Serves as fill, clip and final outline of the trunk, and again as the shadow of jueying. A
 * change here shifts what marks may cover in each look.
 */
const TRUNK =
  'M-58 -12 C-62 -42 -32 -46 -8 -38 C12 -42 40 -50 54 -26 C62 2 46 28 18 26 C-4 30 -24 30 -36 26 C-52 22 -56 6 -58 -12 Z';
/**
 * Left open at the end that meets the trunk. Code that wants a closed shape has to add the Z
 * itself.
 */
const NECK = 'M-30 20 C-34 -6 -26 -36 -14 -56 L34 -34 C26 -8 30 10 18 34';
/**
 * The outline step in steed cuts this string at "C-10 -18", so the last curve must keep that
 * spelling or the cut must change with it.
 */
const HEAD =
  'M-26 -48 C-32 -88 -4 -106 24 -102 C46 -100 54 -84 60 -66 C72 -60 84 -48 82 -32 C80 -14 62 -8 46 -12 C34 -16 22 -12 10 -14 C-10 -18 -24 -28 -26 -48 Z';

function eye(b: Outliner, iris: string): void {
  const { g } = b;
  fill(g, oval(22, -58, 12.4, 15), line);
  fill(g, oval(22.6, -58, 10.8, 13.2), '#2a1512');
  // The iris sits low in the eye, leaving the upper part dark. Its lower edge is at -53 + 7.6 =
  // -45.4, just inside the dark oval's edge at -58 + 13.2 = -44.8.
  fill(g, oval(23, -53, 8.6, 7.6), iris);
  fill(g, oval(23.4, -58, 5, 7.4), '#150c0c');
  fill(g, disc(27, -64, 4), '#ffffff');
  fill(g, disc(18.4, -51, 2), clear('#ffffff', 0.85));
  seam(b, 'M8 -64 Q16 -80 34 -70 M8 -64 L2 -68', line, 1.3);
}

function steed(s: Steed, pen: number): Body {
  // A gait is taken whole and not merged with AT_REST. Its head and tail may be undefined, since
  // spreading undefined into a bone adds nothing.
  const { body, head, tail, hind, fore, deep = 1 } = s.gait ?? AT_REST;
  // Returns the callback for one leg. Only the fold is drawn here; swing and length go to the bone
  // through joint, so both must be given the same step.
  const leg =
    (near: boolean, [, fold = 0]: Step): Draw =>
    (b) => {
      // The far leg is one shade darker: its light becomes the coat's plain and its plain the
      // coat's dark. Socks and hooves keep their tones on both sides.
      const t = near ? s.coat : { ...s.coat, light: s.coat.plain, plain: s.coat.dark };
      // Both kinds of leg end at y 38 between x -11 and 11, so the same sock and hoof fit either
      // one.
      const foot = () => {
        if (s.socks) part(b, 'M-10 20 L10 20 L11 38 L-11 38 Z', s.socks, 0.8);
        part(b, 'M-11 35 L11 35 L16 50 L-14 50 Z', s.hooves, 0.9);
      };
      if (!fold) {
        limb(b, 'M-15 -14 C-16 4 -11 10 -10 22 L-11 38 L11 38 L10 22 C13 8 16 0 14 -14', t);
        foot();
        return;
      }
      // Turns the lower leg about the knee at (0, 14) by moving that point to the origin,
      // rotating, and moving back. The fold is in degrees, and a positive one carries the hoof
      // backwards: at 100 a point 24 below the knee ends about 24 behind it and 4 above it.
      b.g.save();
      b.g.translate(0, 14);
      b.g.rotate((fold * Math.PI) / 180);
      b.g.translate(0, -14);
      part(b, 'M-11 12 Q0 2 11 12 L10 24 L11 38 L-11 38 L-10 24 Z', t);
      foot();
      b.g.restore();
      // The upper leg comes after the restore, so it does not turn with the fold, and after the
      // lower leg, so its rounded end covers the knee.
      limb(b, 'M-15 -14 C-16 4 -13 10 -11.4 16 Q-6 25 2 24 Q11 23 11.4 14 C14 6 16 0 14 -14', t);
    };
  // Skips the fold, which leg has already dealt with. A step that sets a length must still give a
  // fold, as in [14, 0, 1.3].
  const joint = (name: string, x: number, y: number, [swing, , long = 1]: Step): Bone => ({
    name,
    parent: 'body',
    x,
    y,
    rotation: swing,
    scaleY: long,
  });
  // In each pair of steps the near leg comes first: hind gives legA and legC, fore gives legB and
  // legD. The far legs are listed before the trunk and the near ones after it. Hips move with
  // deep, so at 0.84 the near ones sit at 22 * 0.84 = 18.48 and stay on the flattened trunk.
  return assemble(
    pen,
    [
      { name: 'aura', parent: 'root', x: 0, y: -90 },
      { name: 'body', parent: 'root', x: -14, y: -74, ...body },
      { name: 'tail', parent: 'body', x: -54, y: -22, ...tail },
      joint('legA', -34, 22 * deep, hind[0]),
      joint('legB', 30, 22 * deep, fore[0]),
      joint('legC', -16, 16 * deep, hind[1]),
      joint('legD', 46, 16 * deep, fore[1]),
      { name: 'head', parent: 'body', x: 36, y: -26, ...head },
      { name: 'ears', parent: 'head', x: 2, y: -92 },
    ],
    [
      ['aura', 'aura', s.aura],
      ['legC', 'legC', leg(false, hind[1])],
      ['legD', 'legD', leg(false, fore[1])],
      [
        'tail',
        'tail',
        s.tail ??
          ((b) => {
            part(
              b,
              'M12 -8 C-16 -34 -54 -26 -58 4 C-60 26 -72 38 -86 38 C-70 56 -38 50 -32 24 C-28 8 -8 10 10 12 Z',
              s.mane,
            );
            seam(b, 'M0 -6 C-26 -18 -42 -4 -44 14', clear(s.mane.deep, 0.45));
          }),
      ],
      [
        'trunk',
        'body',
        (b) => {
          // Must come before the shape and the clip, so that trunk, belly and marks are flattened
          // alike.
          b.g.scale(1, deep);
          part(b, TRUNK, s.coat);
          inside(b.g, TRUNK, () => {
            fill(b.g, oval(0, 30, 46, 14), clear((s.belly ?? s.coat).light, 0.7));
            s.marks?.(b);
          });
          // Traces the edge once more, because the belly and the marks are painted right up to it.
          seam(b, TRUNK, line);
        },
      ],
      ['legA', 'legA', leg(true, hind[0])],
      ['legB', 'legB', leg(true, fore[0])],
      [
        'hair',
        'head',
        s.hair ??
          ((b) =>
            part(
              b,
              'M-4 -108 C-40 -110 -52 -84 -44 -62 C-60 -50 -56 -28 -46 -20 C-58 -4 -48 16 -34 22 C-24 12 -10 0 -6 -20 L-8 -70 Z',
              s.mane,
              1.1,
            )),
      ],
      [
        'ears',
        'ears',
        (b) => {
          part(b, 'M14 -2 L24 -34 L38 4 Z', s.coat);
          part(b, 'M-14 2 C-16 -18 -8 -34 0 -44 C12 -32 18 -16 16 2 Z', s.coat);
          part(b, 'M-6 -2 C-6 -14 -4 -22 1 -30 C8 -22 10 -12 9 -2 Z', rose, 0.6);
        },
      ],
      [
        'head',
        'head',
        (b) => {
          limb(b, NECK, s.coat);
          part(b, HEAD, s.coat, 1.1);
          // Covers the edge between neck and head.
          b.g.save();
          fill(b.g, 'M-22 -34 C-10 -20 8 -14 20 -15 L20 -4 L-26 -4 Z', s.coat.plain);
          b.g.restore();
          // The muzzle oval reaches x 96 while the head ends near 82, so it needs this clip to
          // follow the nose.
          inside(b.g, HEAD, () => {
            if (s.muzzle) fill(b.g, oval(72, -30, 24, 26), s.muzzle.plain);
            s.face?.(b);
          });
          // Drops the closing curve from the jaw up the back of the head, so no line is drawn
          // where head and neck join. If the pattern no longer matched, replace would return the
          // whole path and that line would appear.
          seam(b, HEAD.replace(/C-10 -18.*$/, ''), line, 1.1);
          blush(b, 0, -36, 11, 12);
          fill(b.g, oval(70, -42, 3, 4), line);
          seam(b, 'M78 -24 Q66 -14 54 -22', line, 1.1);
        },
      ],
      ['eyes', 'head', (b) => eye(b, s.iris)],
      ['shut', 'head', (b) => seam(b, 'M10 -54 Q22 -74 35 -55', line, 1.8), true],
      [
        'crown',
        'head',
        (b) => {
          (
            s.forelock ??
            ((c: Outliner) =>
              part(
                c,
                'M-12 -100 C0 -118 30 -112 36 -92 C40 -82 46 -80 52 -82 C44 -66 24 -70 18 -82 C12 -74 2 -76 -6 -84 Z',
                s.mane,
                0.9,
              ))
          )(b);
          s.crown?.(b);
        },
      ],
    ],
    92,
  );
}

const flame = tone('#fff0a0', '#ff9a2e', '#dc4a1a', '#7c1a0a');
const redCoat = tone('#ff9a70', '#d8402a', '#8c1c16', '#480a0a');
const red: Steed = {
  coat: redCoat,
  mane: flame,
  hooves: coal,
  iris: '#e8a02e',
  // Rears up.
  gait: {
    body: { x: -10, y: -84, rotation: -36, scaleX: 0.92, scaleY: 0.92 },
    head: { rotation: 24 },
    tail: { rotation: 22 },
    hind: [[50], [14, 0, 1.3]],
    fore: [
      [-34, 100],
      [-62, 84],
    ],
  },
  marks: (b) => {
    curl(b, -36, -10, 8, redCoat.dark, 1.5);
    curl(b, -30, 12, 6, redCoat.dark, 1.3);
  },
  // The qilin borrows this callback, so its colours are fixed here and do not come from the mane
  // of the look.
  hair: (b) => {
    part(
      b,
      'M0 -108 C-22 -134 -28 -128 -44 -140 C-42 -120 -60 -116 -68 -120 C-56 -104 -62 -92 -78 -86 C-60 -80 -58 -66 -72 -52 C-54 -54 -50 -40 -60 -20 C-44 -26 -42 -6 -44 14 C-30 6 -10 -4 -6 -20 L-8 -70 Z',
      flame,
      1.1,
    );
    part(
      b,
      'M-8 -102 C-30 -104 -40 -86 -38 -70 C-48 -60 -44 -40 -36 -32 C-34 -20 -30 -8 -24 -4 C-14 -14 -10 -30 -10 -50 Z',
      tone('#fffbe0', '#ffe066', '#ffae2e', '#d8661a'),
      0.5,
    );
  },
  tail: (b) => {
    // Shrinks both layers of the flame together; the tip at x -104 lands at -83.2.
    b.g.scale(0.8, 0.8);
    part(
      b,
      'M12 -8 C-10 -40 -44 -46 -56 -66 C-58 -48 -76 -44 -92 -50 C-80 -34 -88 -22 -104 -16 C-84 -12 -84 4 -96 16 C-72 14 -64 2 -54 10 C-40 16 -14 18 10 12 Z',
      flame,
    );
    part(
      b,
      'M0 -2 C-20 -20 -42 -26 -54 -34 C-52 -22 -62 -16 -70 -14 C-56 -8 -40 4 0 6 Z',
      tone('#fffbe0', '#ffe066', '#ffae2e', '#d8661a'),
      0.5,
    );
  },
};

const grey = tone('#eceaf0', '#a9a7b6', '#6b697a', '#3b3a48');
const dilu: Steed = {
  coat: grey,
  mane: coal,
  hooves: coal,
  socks: coal,
  iris: '#5a8fd0',
  gait: {
    body: { x: -14, y: -106, rotation: -15, scaleX: 0.92, scaleY: 0.92 },
    head: { rotation: 10 },
    tail: { rotation: 24 },
    hind: [
      [46, 26],
      [62, 18],
    ],
    fore: [
      [-46, 82],
      [-72, 40],
    ],
  },
  marks: (b) => {
    for (const [x, y, r] of [
      [-40, -18, 7],
      [-24, -28, 6],
      [-20, -8, 7],
      [-44, 4, 5],
      [2, -24, 6],
      [4, -2, 5],
    ] as const)
      fill(b.g, disc(x, y, r), clear('#ffffff', 0.5));
  },
  // The white mark on the forehead.
  face: (b) =>
    part(
      b,
      'M32 -104 C46 -100 52 -88 54 -76 C58 -66 66 -58 70 -50 C58 -52 48 -60 42 -72 C36 -82 30 -92 32 -104 Z',
      snow,
      0.5,
    ),
  forelock: (b) =>
    part(
      b,
      'M-12 -100 C-2 -116 20 -114 26 -98 C24 -90 26 -84 32 -82 C20 -74 8 -80 4 -88 C0 -80 -6 -80 -10 -86 Z',
      coal,
      0.9,
    ),
  // The waves of the torrent over which he leaps.
  aura: (b) => {
    // The aura bone sits at y -90, so a height of 92 puts the waves at about ground level, 2 below
    // the root.
    for (const [x, size] of [
      [-66, 0.8],
      [-8, 0.9],
      [52, 0.85],
    ] as const)
      billow(b, x, 92, size);
  },
};

const night = tone('#8a7fb0', '#3d3560', '#221c3c', '#100c20');
const ghost = tone('#d8c8ff', '#9a7ef0', '#5a3cb8', '#2e1c6a');
const jueying: Steed = {
  coat: night,
  mane: ghost,
  hooves: ghost,
  iris: '#b48cff',
  // On long slender legs.
  gait: {
    body: { y: -86, scaleX: 0.9, scaleY: 0.9 },
    head: { x: 40, y: -24, rotation: 12 },
    hind: [
      [10, 0, 1.5],
      [-8, 0, 1.5],
    ],
    fore: [
      [-38, 76, 1.3],
      [2, 0, 1.55],
    ],
    deep: 0.84,
  },
  marks: (b) => seam(b, 'M-52 -6 Q-30 2 -8 -6 M-50 6 Q-28 14 -6 6', ghost.plain, 1.5),
  // His shadow, which cannot keep up with him.
  aura: (b) => {
    // The farther copy is the fainter one. Multiplying globalAlpha keeps any fade already set, and
    // the restore stops the copies from compounding, which would make the second 0.2 * 0.32 =
    // 0.064.
    const { g } = b;
    for (const [dx, alpha] of [
      [-58, 0.2],
      [-30, 0.32],
    ] as const) {
      g.save();
      g.globalAlpha *= alpha;
      // From the aura bone at y -90, 16 down gives -74, the default height of the body, and -14 is
      // its default x. The next shift of 36, -26 is the default offset of the head. These numbers
      // repeat the bones in steed and do not follow the gait.
      g.translate(dx - 14, 16);
      fill(g, TRUNK, ghost.plain);
      g.translate(36, -26);
      fill(g, `${NECK} Z`, ghost.plain);
      fill(g, HEAD, ghost.plain);
      g.restore();
    }
    for (const [x, y, l] of [
      [-118, -34, 60],
      [-128, -6, 70],
      [-120, 30, 56],
      [-108, 56, 50],
    ] as const)
      seam(b, `M${x} ${y} L${x + l} ${y}`, clear(ghost.light, 0.75), 1.6);
  },
};

const white = tone('#ffffff', '#f6f2ea', '#c8beb0', '#7f7668');
const feidian: Steed = {
  coat: white,
  mane: gilt,
  hooves: gilt,
  socks: gilt,
  iris: '#4aa8e0',
  // In a flat gallop, close to the ground.
  gait: {
    body: { x: -14, y: -74, rotation: 3, scaleX: 0.94, scaleY: 0.94 },
    head: { x: 44, y: -16, rotation: 16 },
    tail: { rotation: 26 },
    hind: [
      [58, 14],
      [74, 8],
    ],
    fore: [
      [-76, 10],
      [-50, 22],
    ],
    deep: 0.86,
  },
  marks: (b) => part(b, 'M-40 -40 L-20 -16 L-32 -14 L-14 12 L-48 -8 L-36 -10 L-52 -30 Z', gilt, 0.7),
  crown: (b) => {
    // A tassel and a bell.
    cord(b, 'M-10 -24 C-2 -6 18 4 32 2', scarlet.plain, 3.4);
    ball(b, 22, 12, 8, gold);
    seam(b, 'M16 14 L28 14', gold.deep, 1);
  },
  aura: (b) => {
    for (const d of [
      'M-104 -10 L-84 6 L-94 10 L-72 30 L-106 16 L-96 10 Z',
      'M-96 50 L-78 60 L-88 64 L-66 82 L-98 70 L-88 65 Z',
    ])
      part(b, d, gilt, 0.8);
  },
};

const fawn = tone('#ffe4b8', '#eeb26e', '#b0743a', '#66401c');
/** The colours of the nine flowers on its coat. */
const petals = [
  '#ff6f7d',
  '#ff9f45',
  '#ffd84a',
  '#8fd45a',
  '#4fc9a4',
  '#4fb7ea',
  '#6f86ee',
  '#b27cf0',
  '#ff8fd0',
];
/**
 * Five petals stand 72 degrees apart. Their centres lie 0.74 r out with a radius of 0.56 r, so
 * neighbours overlap and the flower reaches 1.3 r, or 8.32 for an r of 6.4. The middle disc hides
 * the gap they leave.
 */
const flower = (b: Outliner, x: number, y: number, r: number, colour: string) => {
  for (let i = 0; i < 5; i++) {
    const a = (i * 2 * Math.PI) / 5 - 0.5;
    fill(b.g, disc(x + Math.cos(a) * r * 0.74, y + Math.sin(a) * r * 0.74, r * 0.56), colour);
  }
  fill(b.g, disc(x, y, r * 0.42), '#fffbe6');
};
const deer: Steed = {
  coat: fawn,
  belly: snow,
  mane: snow,
  hooves: tone('#a8744a', '#7a4a2a', '#4c2c18', '#28160a'),
  muzzle: snow,
  iris: '#7a4a2a',
  gait: {
    body: { y: -92, scaleX: 0.84, scaleY: 0.84 },
    hind: [
      [6, 0, 1.72],
      [-6, 0, 1.72],
    ],
    fore: [
      [-4, 0, 1.72],
      [-42, 84, 1.3],
    ],
    deep: 0.86,
  },
  marks: (b) =>
    [
      [-44, -22],
      [-28, -32],
      [-26, -12],
      [-46, 0],
      [-8, -24],
      [-6, -4],
      [-28, 8],
      [12, -30],
      [12, -10],
    ].forEach(([x = 0, y = 0], i) => {
      // Nine spots take the nine petal colours by index. Another spot would need another colour,
      // since the exclamation mark only silences the type checker.
      flower(b, x, y, 6.4, petals[i]!);
    }),
  // Takes the place of the mane with a tuft at the base of the neck.
  hair: (b) => part(b, 'M-18 0 C-30 10 -24 34 -6 46 C10 40 24 34 26 10 Z', snow, 0.9),
  tail: (b) => part(b, 'M12 -6 C-4 -30 -32 -30 -34 -10 C-30 8 -8 14 12 8 Z', snow),
  forelock: (b) => {
    // Each string holds a main branch and two side branches, so one cord call draws a whole
    // antler.
    for (const d of [
      'M-2 -100 C-26 -122 -22 -146 -44 -164 M-18 -124 C-32 -124 -42 -128 -52 -136 M-22 -142 C-18 -154 -18 -162 -22 -172',
      'M18 -102 C32 -122 24 -146 44 -168 M29 -126 C42 -126 52 -132 60 -142 M30 -144 C26 -156 24 -162 26 -172',
    ])
      cord(b, d, horn.plain, 4.6, horn.light);
    [
      [-44, -164],
      [-52, -136],
      [-22, -172],
      [44, -168],
      [60, -142],
      [26, -172],
    ].forEach(([x = 0, y = 0], i) => {
      // The six points repeat the ends of the antler branches above, so move both together.
      // Colours 2 to 7 of petals are used.
      flower(b, x, y, 7, petals[i + 2]!);
    });
  },
};

const azure = tone('#c8fff0', '#4fc3ae', '#1f7d74', '#0c413e');
const kylin: Steed = {
  coat: azure,
  belly: cream,
  mane: flame,
  hooves: gilt,
  muzzle: cream,
  iris: '#ffb52e',
  marks: (b) => {
    for (let y = -40; y < 24; y += 13)
      for (let x = -66 + ((y + 40) % 2) * 9; x < 60; x += 18)
        seam(b, `M${x} ${y} Q${x + 9} ${y + 15} ${x + 18} ${y}`, clear(azure.deep, 0.5), 0.9);
    seam(b, 'M-58 24 C-20 34 20 34 50 18', gilt.plain, 2.4);
  },
  hair: red.hair,
  // The seam follows the flame shape so that its lines fall inside it.
  tail: (b) => {
    part(
      b,
      'M12 -8 C-16 -16 -34 -40 -30 -66 C-50 -62 -58 -44 -56 -30 C-72 -32 -84 -20 -86 -4 C-70 -10 -62 -2 -60 8 C-40 20 -14 18 10 12 Z',
      flame,
    );
    seam(b, 'M0 2 C-24 0 -42 -14 -44 -40 M-24 0 C-44 2 -58 -8 -72 -10', flame.dark, 1);
  },
  face: (b) => {
    for (const [x, y] of [
      [-12, -34],
      [0, -26],
      [-14, -52],
    ] as const)
      seam(b, `M${x} ${y} Q${x + 6} ${y + 10} ${x + 12} ${y}`, clear(azure.deep, 0.5), 0.9);
  },
  forelock: (b) => {
    cord(
      b,
      'M4 -100 C-4 -122 -24 -128 -30 -150 M-10 -126 C-24 -124 -32 -128 -42 -134',
      gilt.plain,
      5,
      gilt.light,
    );
    cord(b, 'M22 -102 C24 -124 42 -130 44 -154 M31 -128 C44 -126 52 -132 60 -140', gilt.plain, 5, gilt.light);
    part(b, 'M-4 -104 C10 -112 28 -108 36 -94 C24 -88 10 -90 -4 -104 Z', flame, 0.8);
  },
  crown: (b) => {
    // A tuft under the jaw, placed here so that it comes after the head.
    part(b, 'M40 -12 C38 4 44 12 54 16 C54 6 60 0 60 -10 Z', flame, 0.8);
  },
  aura: (b) => {
    // The clouds on which it walks.
    for (const x of [-58, 0, 58]) puff(b, x, 94);
  },
};

/**
 * The keys are the public names of the pets and may differ from the constants that hold the looks.
 */
const steeds: Record<string, Steed> = {
  chitu: red,
  dilu,
  jueying,
  feidian,
  jiuselu: deer,
  qilin: kylin,
};

/**
 * Nothing is drawn while this table is built. Each call runs steed again with the given pen, and
 * an entry added to steeds appears here by itself.
 */
export const standingPets: Record<string, (pen: number) => Body> = Object.fromEntries(
  Object.entries(steeds).map(([name, look]) => [name, (pen: number) => steed(look, pen)]),
);
