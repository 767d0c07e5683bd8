/*
 * Draws pets as jointed bodies: each builder hands `assemble` a pen width, a list of bones, a list
 * of pieces that each name their bone and drawing function, and a size. Three birds share one
 * builder and differ in the data they pass to it, while the other creatures each have a builder of
 * their own. Coordinates have y pointing down, and each piece is drawn around the origin of its
 * own bone. Later strokes in a piece cover earlier ones, so the order of calls inside a drawing
 * matters. The exported table maps a pet's name to a function that takes the pen width and returns
 * the body.
 */
import { clear, cyan, disc, fill, gold, inside, oval, purple, scarlet, type Tone } from '../../draw/pen';
import { ball, cord, line, type Outliner, part, seam } from '../brush';
import type { Body } from '../rig';
import {
  assemble,
  billow,
  blush,
  cream,
  type Draw,
  type Eyes,
  egg,
  gilt,
  mirrored,
  openEyes,
  pair,
  puff,
  shutEyes,
  snow,
  tone,
} from './parts';

/** A bird that stands and faces the player. */
interface Bird {
  /**
   * Colours the trunk, the neck and the head. The wings have their own list.
   */
  coat: Tone;
  /**
   * Fills the oval on the trunk, and its deep shade draws the small feather arcs there.
   */
  breast: Tone;
  /** The colours of the wings from the shoulder to the tips. */
  wings: readonly [Tone, Tone, Tone];
  /**
   * Shared by the open and the shut eyes, so both land in the same place. The blush is also placed
   * from it, 12 to the side and 20 below.
   */
  eyes: Eyes;
  /**
   * Drawn around a point 20 below the centre of the body, where an angle of 0 points up and 180
   * points down.
   */
  tail: Draw;
  /**
   * Hangs on the `ears` bone, 44 above the centre of the head, so its base should lie near y = 0.
   */
  crest: Draw;
  /**
   * Drawn over the breast and clipped to the trunk.
   */
  marks?: Draw;
  /**
   * Drawn before the blush and the beak and clipped to the head, so a shape may start outside the
   * outline.
   */
  face?: Draw;
  /** Height of the body above the feet, and the place of the head. */
  high?: number;
  /**
   * Offset of the head from the body. Negative is up, and the top of the neck follows it.
   */
  head?: number;
  neck?: boolean;
  /** How far the wings are raised, and how large they are. */
  lift?: number;
  /**
   * Scale of both wings; 1 keeps the size of the paths.
   */
  span?: number;
  /** Whether the bird flies with its legs drawn up. Otherwise its legs reach the ground. */
  flies?: boolean;
}

/**
 * Used three times for one trunk: as the filled shape, as the clip for the breast and as the final
 * outline. The legs start at y = 40, just inside its lower edge at 48.
 */
const BODY = 'M-42 -30 C-58 0 -50 46 0 48 C50 46 58 0 42 -30 C26 -54 -26 -54 -42 -30 Z';
/**
 * The features of the face are centred on x = 3 and not on 0: the beak runs from -12 to 18, and an
 * eye distance of 23 gives eyes at -20 and 26.
 */
const HEAD = 'M-52 2 C-54 -36 -28 -50 0 -50 C28 -50 54 -36 52 2 C48 32 26 42 0 42 C-26 42 -48 32 -52 2 Z';
/** The feathers of a wing that is raised to the right, the longest first. */
const FEATHERS = [
  'M0 -14 C40 -46 74 -76 104 -78 C108 -58 92 -36 66 -22 Z',
  'M0 -8 C40 -26 80 -40 108 -34 C104 -14 84 0 58 2 Z',
  'M0 0 C34 -4 72 -8 94 4 C84 20 62 24 42 20 Z',
];

/**
 * Turns the data of one bird into bones and pieces. The body hangs `high` above the root, so the
 * root is the ground for a standing bird. The wings get opposite rotations, so one `lift` raises
 * both equally. For a flier the body bone is scaled to 0.88.
 */
function bird(s: Bird, pen: number): Body {
  // The defaults suit a short standing bird. The hawk, for example, gives no `high` and so stands
  // with its body 60 above the ground.
  const { high = 60, head = -64, lift = -12, span = 0.76 } = s;
  // Returns the drawing for one side, so that both wings come from the same paths.
  const wing =
    (side: 1 | -1): Draw =>
    (b) => {
      // The paths are written for the right wing, and the left one gets them mirrored.
      const on = (d: string) => (side > 0 ? d : mirrored(d));
      // The feathers run from the longest to the shortest but the colours from shoulder to tip, so
      // the index is reversed: feather 0 takes colour 2 and feather 2 takes colour 0. A fourth
      // feather would ask for colour -1, which does not exist.
      for (const [i, d] of FEATHERS.entries()) part(b, on(d), s.wings[2 - i]!);
      // The shoulder comes after the feathers because it covers the roots where they meet.
      part(b, on('M-8 -18 C16 -34 44 -40 56 -32 C58 -14 38 10 12 16 C-4 14 -12 -4 -8 -18 Z'), s.wings[0]);
      seam(b, on('M10 -18 Q22 -14 30 -22 M12 -4 Q24 -2 36 -10'), clear(s.wings[0].deep, 0.6), 1);
    };
  return assemble(
    pen,
    [
      { name: 'body', parent: 'root', x: 0, y: -high, ...(s.flies && { scaleX: 0.88, scaleY: 0.88 }) },
      { name: 'tail', parent: 'body', x: 0, y: 20 },
      { name: 'wingA', parent: 'body', x: -38, y: -10, rotation: lift, scaleX: span, scaleY: span },
      { name: 'wingB', parent: 'body', x: 38, y: -10, rotation: -lift, scaleX: span, scaleY: span },
      { name: 'head', parent: 'body', x: 0, y: head },
      { name: 'ears', parent: 'head', x: 0, y: -44 },
    ],
    [
      ['tail', 'tail', s.tail],
      ['wingA', 'wingA', wing(-1)],
      ['wingB', 'wingB', wing(1)],
      [
        'trunk',
        'body',
        (b) => {
          // A standing leg depends on the height of the body: with `high` 84 it ends at 80, which
          // is 4 above the root. A flier's leg stays at 52 however high the body hangs.
          const foot = s.flies ? 52 : high - 4;
          for (const x of [-18, 18]) {
            // One path holds the shank and three toes, each begun by its own move. The toes reach
            // 6 to 8 below `foot`, so those of a standing bird end 2 to 4 below the root and look
            // planted.
            cord(
              b,
              `M${x} 40 L${x} ${foot + 2} M${x} ${foot} L${x - 12} ${foot + 6} M${x} ${foot} L${x} ${foot + 8} M${x} ${foot} L${x + 12} ${foot + 6}`,
              gilt.plain,
              3.4,
            );
          }
          // Must come before the trunk, which hides its lower end at y = -20. With the head at -74
          // the upper end is at -58, well inside the head, so no gap shows.
          if (s.neck)
            part(
              b,
              `M-24 -20 C-16 -44 -20 ${head + 30} -22 ${head + 16} L24 ${head + 16} C20 ${head + 30} 18 -44 26 -20 Z`,
              s.coat,
            );
          // Covers the tops of the legs and the foot of the neck.
          part(b, BODY, s.coat);
          inside(b.g, BODY, () => {
            part(b, egg(0, 10, 32, 38), s.breast, 0.6);
            // Left ends of the arcs. They are 16 apart, and the middle row is shifted by 8, so the
            // rows interlock like plumage.
            for (const [x, y] of [
              [-14, -8],
              [2, -8],
              [-22, 6],
              [-6, 6],
              [10, 6],
              [-14, 20],
              [2, 20],
            ] as const)
              seam(b, `M${x} ${y} Q${x + 6} ${y + 9} ${x + 12} ${y}`, clear(s.breast.deep, 0.45), 0.9);
            s.marks?.(b);
          });
          // Repeats the outline, because the clipped details may run over its inner edge.
          seam(b, BODY, line);
        },
      ],
      ['crest', 'ears', s.crest],
      [
        'head',
        'head',
        (b) => {
          part(b, HEAD, s.coat, 1.1);
          // The clip trims whatever passes the edge. The phoenix's flame starts at y = -54, while
          // the head ends at -50.
          inside(b.g, HEAD, () => s.face?.(b));
          seam(b, HEAD, line, 1.1);
          blush(b, s.eyes.x + 12, s.eyes.y + 20, 9);
          part(b, 'M-12 10 C-8 2 14 2 18 10 C16 22 8 30 3 34 C-2 30 -10 22 -12 10 Z', gilt, 0.9);
          // The line between the two halves of the beak, so it has to follow the beak itself.
          seam(b, 'M-11 13 Q3 19 17 13', gilt.deep, 0.9);
        },
      ],
      ['eyes', 'head', (b) => openEyes(b, s.eyes)],
      ['shut', 'head', (b) => shutEyes(b, s.eyes), true],
    ],
    70,
  );
}

/**
 * The shades of a tone are given from the lightest to the darkest.
 */
const fire = tone('#ffb07a', '#ee4a2e', '#a81c1a', '#560a10');
const blaze = tone('#fff0a0', '#ffa62e', '#e0561a', '#86220a');
/**
 * Draws one tail feather with an eye spot near its tip. The feather grows upwards from the origin
 * and is then turned clockwise by `turn` degrees, so 180 hangs straight down. Its widest part and
 * the spot are fractions of `length`, so they move with it.
 */
const plume = (b: Outliner, turn: number, length: number, t: Tone, spot: Tone) => {
  const { g } = b;
  // Saved and restored around the rotation; otherwise the turns of successive plumes would add up.
  g.save();
  g.rotate((turn * Math.PI) / 180);
  part(
    b,
    `M-7 0 C-12 ${-length * 0.5} -20 ${-length * 0.8} 0 ${-length} C20 ${-length * 0.8} 12 ${-length * 0.5} 7 0 Z`,
    t,
  );
  part(b, egg(0, -length * 0.8, 7.6, 11), spot, 0.7);
  fill(g, disc(0, -length * 0.78, 3.6), spot.deep);
  g.restore();
};
const phoenix: Bird = {
  coat: fire,
  breast: blaze,
  wings: [fire, blaze, gilt],
  eyes: { x: 23, y: -6, r: 10, iris: '#ffb52e' },
  // Always in flight.
  flies: true,
  high: 118,
  lift: 34,
  span: 1,
  tail: (b) => {
    // Goes from the outer pairs to the middle, so the plume that hangs straight down lies on top.
    // Length grows towards the middle: 98 at 122 degrees, 102.4 at 144 and 109.6 at 180. Only 163
    // is odd, so that pair gets `blaze` and the others `fire`.
    for (const turn of [-122, 122, -144, 144, -163, 163, 180])
      plume(b, turn, 98 + (Math.abs(turn) - 122) * 0.2, Math.abs(turn) % 2 ? blaze : fire, gilt);
  },
  crest: (b) => {
    // Each stalk comes with the centre of its tip, which lies a few points beyond the end of the
    // path so that the egg covers it.
    for (const [d, x, y] of [
      ['M0 6 C-6 -16 -18 -26 -30 -30', -32, -32],
      ['M2 6 C2 -18 2 -30 2 -42', 2, -46],
      ['M4 6 C10 -16 22 -26 34 -30', 36, -32],
    ] as const) {
      cord(b, d, blaze.plain, 3);
      part(b, egg(x, y, 7, 9), gilt, 0.8);
      fill(b.g, disc(x, y, 3), scarlet.plain);
    }
  },
  face: (b) => part(b, 'M3 -54 C20 -40 16 -24 3 -12 C-10 -24 -14 -40 3 -54 Z', blaze, 0.6),
};

const honey = tone('#fffbd0', '#ffd84a', '#d8981e', '#7a4e0a');
const hawk: Bird = {
  coat: honey,
  breast: snow,
  wings: [honey, gilt, tone('#ffe8a0', '#e8a02e', '#a8661a', '#5c340a')],
  eyes: { x: 23, y: -4, r: 11, iris: '#8a4a1a' },
  // The wings are raised high.
  lift: 6,
  span: 1.06,
  head: -54,
  tail: (b) => {
    // The two slanting feathers come first, and the straight one then covers the place where they
    // join.
    for (const turn of [150, -150, 180]) {
      b.g.save();
      b.g.rotate((turn * Math.PI) / 180);
      part(b, 'M-10 0 C-14 -30 -10 -48 0 -54 C10 -48 14 -30 10 0 Z', gilt);
      b.g.restore();
    }
  },
  crest: (b) => {
    part(
      b,
      'M-12 6 C-20 -12 -16 -24 -24 -32 C-8 -32 -2 -22 0 -14 C2 -28 12 -34 22 -34 C14 -24 18 -8 12 6 Z',
      gilt,
    );
  },
  face: (b) => {
    // The pale cheeks lie 25 to either side of x = 3, and the clip of the head trims their outer
    // edges.
    fill(b.g, oval(-22, 20, 26, 20), clear('#ffffff', 0.75));
    fill(b.g, oval(28, 20, 26, 20), clear('#ffffff', 0.75));
  },
};

const teal = tone('#b8fbe4', '#2fb79a', '#126a60', '#083430');
const rooster: Bird = {
  coat: teal,
  breast: cream,
  wings: [teal, purple, gilt],
  eyes: { x: 23, y: -4, r: 11.6, iris: '#f2a02a' },
  // Long legs, folded wings, and a tail like sickles.
  high: 84,
  head: -74,
  neck: true,
  lift: -62,
  span: 0.62,
  tail: (b) => {
    // The position in the list also picks the colour, so the angles and the four colours must stay
    // equal in number. The purple feather leans furthest to the left, and the upright teal one is
    // drawn last, on top.
    for (const [i, turn] of [-66, -44, -22, 0].entries()) {
      b.g.save();
      // Moving before turning makes all the feathers fan out from the same point, (14, 6).
      b.g.translate(14, 6);
      b.g.rotate((turn * Math.PI) / 180);
      part(
        b,
        'M-4 8 C14 -30 20 -84 -10 -118 C-34 -140 -66 -128 -72 -100 C-52 -112 -36 -100 -28 -78 C-20 -52 -24 -20 -26 4 Z',
        [purple, scarlet, gilt, teal][i]!,
      );
      b.g.restore();
    }
  },
  crest: (b) =>
    part(
      b,
      'M-26 8 C-32 -8 -28 -20 -18 -22 C-16 -34 -6 -40 2 -34 C10 -44 24 -38 22 -26 C34 -26 36 -8 28 8 Z',
      scarlet,
    ),
  face: (b) => {
    // The brows mirror each other about x = 3: -44 and 50 are both 47 away from it.
    seam(b, 'M-44 -16 L-14 -22 M50 -16 L20 -22', gold.light, 2);
  },
};

/** Two pupils in each eye. */
function doublePupils(b: Outliner): void {
  // The centres of the eyes are 3 - 23 and 3 + 23, and the height is -4, which repeats the
  // rooster's `eyes` by hand. If those move, these numbers must move too.
  for (const x of [-20, 26]) {
    fill(b.g, disc(x - 4.4, -4, 3.8), '#150c0c');
    fill(b.g, disc(x + 4.4, -4, 3.8), '#150c0c');
    fill(b.g, disc(x + 4.4, -10, 3.2), '#ffffff');
  }
}

/**
 * Shared by the whale and the winged fish, so a change recolours both.
 */
const wave = tone('#bfeaff', '#4a9fdc', '#22589c', '#0f2c58');
const fin = tone('#e8f8ff', '#8fd0f4', '#4a88c0', '#234a78');

/** A whale that will turn into a giant bird. */
function kun(pen: number): Body {
  // Used for the fill, the clip and the outline, which must agree.
  const body =
    'M-96 -8 C-92 -66 -34 -86 22 -80 C76 -74 104 -44 102 -8 C98 34 52 52 -6 50 C-58 48 -96 30 -96 -8 Z';
  // The clouds hang from the root and not from the body, so they stay put when the body bone
  // moves. The spout uses the bone named `ears`, at the top of the back. The entries for open and
  // shut eyes repeat the same place, size and turn, so change them together.
  return assemble(
    pen,
    [
      { name: 'body', parent: 'root', x: 0, y: -84 },
      { name: 'tail', parent: 'body', x: -82, y: -16 },
      { name: 'wingB', parent: 'body', x: -6, y: 22 },
      { name: 'head', parent: 'body', x: 44, y: 0 },
      { name: 'ears', parent: 'body', x: 10, y: -78 },
      { name: 'aura', parent: 'root', x: 0, y: -20 },
    ],
    [
      [
        'spout',
        'ears',
        (b) => {
          // The left jet; the next call draws its mirror image.
          part(
            b,
            'M-6 4 C-8 -20 -14 -34 -34 -38 C-46 -34 -48 -22 -44 -16 C-36 -28 -22 -22 -14 -8 Z',
            cyan,
            0.8,
          );
          part(b, 'M6 4 C8 -20 14 -34 34 -38 C46 -34 48 -22 44 -16 C36 -28 22 -22 14 -8 Z', cyan, 0.8);
          for (const [x, y, r] of [
            [-52, -4, 5],
            [50, -2, 5],
            [0, -44, 6],
            [-18, -54, 4],
            [20, -56, 4],
          ] as const)
            ball(b, x, y, r, cyan);
        },
      ],
      [
        'tail',
        'tail',
        (b) => {
          // The root of the tail reaches 32 inside the trunk's left end at -96, which leaves an
          // overlap for the joint to swing.
          part(
            b,
            'M18 -18 C-8 -22 -24 -34 -30 -52 C-50 -70 -76 -62 -84 -46 C-66 -44 -54 -34 -50 -22 C-62 -14 -72 0 -70 18 C-52 22 -36 8 -30 -8 C-16 4 4 14 18 14 Z',
            wave,
          );
        },
      ],
      [
        'trunk',
        'body',
        (b) => {
          part(b, body, wave, 1.1);
          inside(b.g, body, () => {
            // The belly is larger than the body on purpose, and the clip gives it its lower edge.
            part(b, 'M-100 26 C-50 8 40 22 110 -4 L110 70 L-100 70 Z', snow, 0.6);
            // Five grooves, each lower than the last: the first starts at (-40, 30) and the fifth
            // at (-24, 58). The clip cuts off what falls below the belly.
            for (let i = 0; i < 5; i++)
              seam(
                b,
                `M${-40 + i * 4} ${30 + i * 7} C0 ${24 + i * 7} 50 ${26 + i * 6} 96 ${8 + i * 8}`,
                clear(wave.dark, 0.5),
                1,
              );
            for (const [x, y, r] of [
              [-60, -30, 5],
              [-44, -46, 4],
              [-30, -30, 3],
              [-70, -12, 3.4],
              [-12, -56, 4],
            ] as const)
              fill(b.g, disc(x, y, r), clear('#ffffff', 0.6));
            // The first feathers on its back.
            seam(
              b,
              'M-40 -60 Q-30 -48 -20 -62 M-14 -68 Q-4 -56 6 -70 M12 -70 Q22 -58 32 -70',
              clear(wave.deep, 0.5),
              1.3,
            );
          });
          seam(b, body, line, 1.1);
        },
      ],
      [
        'head',
        'head',
        (b) => {
          blush(b, 0, 10, 12, -4);
          seam(b, 'M14 18 Q32 26 48 10', line, 1.4);
        },
      ],
      ['eyes', 'head', (b) => openEyes(b, { x: 0, y: -8, r: 10.5, iris: '#2a6ac0', turn: 10 })],
      ['shut', 'head', (b) => shutEyes(b, { x: 0, y: -8, r: 10.5, iris: '', turn: 10 }), true],
      [
        'wingB',
        'wingB',
        (b) => part(b, 'M-14 -10 C4 -14 26 -4 24 10 C10 36 -18 50 -44 46 C-36 26 -28 6 -14 -10 Z', fin),
      ],
      [
        'aura',
        'aura',
        (b) => {
          for (const x of [-72, -24, 26, 74]) billow(b, x, 24, 1.05);
        },
      ],
    ],
    98,
  );
}

const coral = tone('#ffe0d0', '#ff9a86', '#d0564e', '#7a2428');
/** A fish with wings. */
function wenyao(pen: number): Body {
  const body = 'M-70 6 C-56 -34 -10 -52 36 -48 C74 -44 92 -18 88 6 C82 34 44 44 8 40 C-28 38 -58 26 -70 6 Z';
  // Both wings use this outline and the feather lines below, so the two paths have to be changed
  // together.
  const wing =
    'M-10 6 C-26 -30 -30 -72 -10 -112 C4 -100 10 -92 14 -84 C22 -90 32 -92 42 -92 C42 -80 44 -74 46 -66 C54 -66 62 -64 70 -58 C60 -30 38 -6 14 8 Z';
  const feathers = 'M0 0 C-8 -34 -10 -66 -6 -92 M8 -2 C10 -34 18 -58 32 -76 M16 0 C26 -22 40 -40 56 -50';
  // The far wing is scaled to 0.9 and drawn in blue, while the near one has its full size and is
  // white. The bubbles hang from the root, apart from the body.
  return assemble(
    pen,
    [
      { name: 'body', parent: 'root', x: 4, y: -96 },
      { name: 'tail', parent: 'body', x: -62, y: 4 },
      { name: 'wingA', parent: 'body', x: 18, y: -34, rotation: 14, scaleX: 0.9, scaleY: 0.9 },
      { name: 'wingB', parent: 'body', x: -8, y: -10, rotation: -16 },
      { name: 'head', parent: 'body', x: 46, y: -2 },
      { name: 'aura', parent: 'root', x: 0, y: -14 },
    ],
    [
      [
        'wingA',
        'wingA',
        (b) => {
          part(b, wing, tone('#d8ecff', '#9cc6ee', '#5a88bc', '#2c4c78'));
          seam(b, feathers, clear(fin.deep, 0.5), 1);
        },
      ],
      [
        'tail',
        'tail',
        (b) => {
          part(
            b,
            'M14 -12 C-14 -16 -30 -44 -62 -50 C-62 -28 -52 -14 -42 -4 C-54 8 -62 24 -58 44 C-30 38 -12 14 14 12 Z',
            coral,
          );
          seam(b, 'M0 -4 C-18 -12 -34 -28 -50 -38 M0 4 C-18 10 -34 20 -48 34', clear(coral.deep, 0.5), 1);
        },
      ],
      [
        'trunk',
        'body',
        (b) => {
          // The fin on the back comes before the body, which covers its base.
          part(b, 'M-20 -44 C-6 -66 26 -72 48 -64 C40 -56 36 -50 34 -44 Z', coral, 0.9);
          part(b, body, wave, 1.1);
          inside(b.g, body, () => {
            fill(b.g, 'M-80 20 C-30 8 40 20 100 6 L100 60 L-80 60 Z', '#f4fbff');
            // Rows of scales 13 apart. Since 13 is odd, the remainder alternates between 0 and 1,
            // so the rows start at -64 and -55 in turn, half a step of 18 apart. An even distance
            // would line them all up. Stopping before x = 16 keeps the face bare.
            for (let y = -42; y < 16; y += 13)
              for (let x = -64 + ((y + 42) % 2) * 9; x < 16; x += 18)
                seam(b, `M${x} ${y} Q${x + 16} ${y + 7} ${x} ${y + 14}`, clear(wave.deep, 0.45), 0.9);
          });
          seam(b, body, line, 1.1);
          // The edge of the gill, which divides the scales from the face.
          seam(b, 'M20 -38 C10 -16 12 14 22 34', line, 1);
        },
      ],
      [
        'head',
        'head',
        (b) => {
          blush(b, 0, 18, 11, -6);
          seam(b, 'M16 16 Q28 22 38 10', line, 1.3);
        },
      ],
      ['eyes', 'head', (b) => openEyes(b, { x: 0, y: -8, r: 11, iris: '#ff9a3c', turn: 6 })],
      ['shut', 'head', (b) => shutEyes(b, { x: 0, y: -8, r: 11, iris: '', turn: 6 }), true],
      [
        'wingB',
        'wingB',
        (b) => {
          part(b, wing, snow);
          seam(b, feathers, clear(fin.deep, 0.5), 1);
        },
      ],
      [
        'aura',
        'aura',
        (b) => {
          // The height comes from the remainder of x, which keeps its sign: -24 gives -6 and so y
          // = -10, while 6 gives 6 and so y = 2. This scatters the bubbles without a second list.
          for (const [x, r] of [
            [-46, 7],
            [-24, 4],
            [30, 6],
            [54, 4],
            [6, 5],
          ] as const)
            ball(b, x, (x % 9) - 4, r, cyan);
        },
      ],
    ],
    70,
  );
}

const shell = tone('#9fd8b0', '#3f8a68', '#1f5240', '#0c2a22');
const skin = tone('#e2f2c8', '#9cc47e', '#5c8448', '#2e4a22');
const serpent = tone('#ffe9a0', '#e8b23c', '#a06c16', '#583608');
/** A tortoise that carries a snake. */
function xuanwu(pen: number): Body {
  // The plates are clipped to this outline, and the rim covers its lower edge.
  const dome = 'M-78 20 C-84 -40 -44 -80 0 -80 C46 -80 80 -40 74 20 C40 34 -44 34 -78 20 Z';
  return assemble(
    pen,
    [
      { name: 'body', parent: 'root', x: -12, y: -52 },
      { name: 'tail', parent: 'body', x: -30, y: -62 },
      { name: 'legA', parent: 'body', x: -46, y: 20 },
      { name: 'legB', parent: 'body', x: 40, y: 20 },
      { name: 'head', parent: 'body', x: 76, y: -34 },
    ],
    [
      [
        'tail',
        'tail',
        (b) => {
          // The snake's body starts at the height of the shell, and its head is drawn next to
          // cover the upper end of the cord.
          cord(b, 'M10 34 C-40 30 -52 -8 -26 -26 C0 -42 20 -56 4 -80', serpent.plain, 8, serpent.light);
          part(
            b,
            'M-20 -84 C-24 -106 0 -118 18 -110 C32 -104 36 -92 30 -84 C18 -76 -8 -70 -20 -84 Z',
            serpent,
          );
          fill(b.g, disc(8, -96, 5), line);
          fill(b.g, disc(9.6, -98, 1.9), '#ffffff');
          // The tongue: a stem to (42, -86), from which two prongs part.
          seam(b, 'M30 -88 L42 -86 M42 -86 L48 -90 M42 -86 L48 -81', scarlet.plain, 1.2);
          seam(b, 'M14 -82 Q22 -82 28 -88', line, 0.9);
        },
      ],
      ...(['legA', 'legB'] as const).map(
        (leg) =>
          [
            leg,
            leg,
            (b: Outliner) => {
              // One drawing serves both legs, and their bones set them 86 apart. From a bone at y
              // = 20 under a body at -52, a leg of 30 ends about 2 above the root.
              part(b, 'M-20 -12 C-22 10 -20 20 -18 30 C-10 36 12 36 20 30 C20 16 20 2 18 -12 Z', skin);
              seam(b, 'M-8 25 L-8 32 M2 26 L2 33 M12 25 L12 32', line, 0.8);
            },
          ] as const,
      ),
      [
        'head',
        'head',
        (b) => {
          // The neck comes first, so that the head covers its upper end.
          part(b, 'M-40 44 C-40 20 -34 6 -24 -4 L24 20 C14 34 2 48 -10 54 Z', skin);
          part(
            b,
            'M-36 0 C-40 -36 -10 -50 14 -46 C44 -42 56 -18 50 4 C44 28 8 32 -12 26 C-28 22 -34 14 -36 0 Z',
            skin,
            1.1,
          );
          part(b, 'M-14 -44 C-4 -56 18 -56 26 -42 C14 -36 -2 -36 -14 -44 Z', shell, 0.8);
          blush(b, 0, 12, 10, 10);
          fill(b.g, disc(42, -4, 1.7), line);
          seam(b, 'M16 16 Q34 22 47 8', line, 1.2);
        },
      ],
      ['eyes', 'head', (b) => openEyes(b, { x: 0, y: -12, r: 10, iris: '#3a7a4a', turn: 18 })],
      ['shut', 'head', (b) => shutEyes(b, { x: 0, y: -12, r: 10, iris: '', turn: 18 }), true],
      [
        'trunk',
        'body',
        (b) => {
          part(b, dome, shell, 1.1);
          inside(b.g, dome, () => {
            for (const [x, y] of [
              [0, -44],
              [-42, -18],
              [42, -18],
              [0, 4],
            ] as const) {
              // A plate 48 wide and 42 high around (x, y). For (0, -44) the corners run from (-24,
              // -44) over (-13, -65) and (13, -65) to (24, -44), and back below at y = -23.
              const hex = `M${x - 24} ${y} L${x - 13} ${y - 21} L${x + 13} ${y - 21} L${x + 24} ${y} L${x + 13} ${y + 21} L${x - 13} ${y + 21} Z`;
              part(b, hex, tone('#c8f0c8', '#5fae84', '#2c6a50', '#123a2c'), 0.9);
              seam(b, `M${x - 9} ${y} L${x} ${y - 8} L${x + 9} ${y} L${x} ${y + 8} Z`, gold.plain, 1.3);
            }
          });
          seam(b, dome, line, 1.1);
          // Drawn after the outline of the dome, so that the rim hides its lower edge.
          part(
            b,
            'M-86 16 C-40 30 40 30 82 14 C88 24 82 32 74 34 C36 44 -40 44 -78 36 C-88 32 -90 24 -86 16 Z',
            serpent,
          );
        },
      ],
    ],
    94,
  );
}

const leaf = tone('#c6ffd6', '#3fbf8a', '#157a5c', '#07402f');
/** A young dragon that winds itself round a pearl. */
function qinglong(pen: number): Body {
  // Keeps the colours of the tail and the trunk alike; they differ in path and width, 9 against
  // 15.
  const coil = (b: Outliner, d: string, width: number) => {
    cord(b, d, leaf.plain, width, leaf.light);
  };
  return assemble(
    pen,
    [
      { name: 'aura', parent: 'root', x: 0, y: -8 },
      { name: 'body', parent: 'root', x: 0, y: -62 },
      { name: 'tail', parent: 'body', x: 46, y: 8 },
      { name: 'head', parent: 'body', x: -4, y: -78 },
      { name: 'ears', parent: 'head', x: 0, y: -40 },
    ],
    [
      [
        'tail',
        'tail',
        (b) => {
          coil(b, 'M-30 16 C10 26 44 6 38 -26 C34 -44 44 -60 58 -62', 9);
          // The tuft covers the end of the cord at (58, -62).
          part(b, 'M50 -52 C48 -72 62 -88 84 -92 C78 -82 88 -74 80 -68 C86 -58 72 -46 58 -48 Z', blaze, 0.9);
        },
      ],
      [
        'trunk',
        'body',
        (b) => {
          coil(b, 'M46 14 C60 40 -30 46 -52 24 C-70 4 -40 -14 -6 -12 C20 -10 24 -34 2 -50', 15);
          // Marks scales along the lowest stretch of the coil, so the points must follow its path.
          for (const [x, y] of [
            [-46, 28],
            [-22, 36],
            [4, 37],
            [28, 32],
          ] as const)
            seam(b, `M${x - 8} ${y - 5} Q${x} ${y + 7} ${x + 8} ${y - 5}`, clear(leaf.deep, 0.55), 1.1);
          part(b, 'M-20 -14 C-20 -30 -16 -44 -8 -54 L20 -50 C24 -34 20 -16 10 -8 Z', leaf);
          part(b, 'M-12 -12 C-10 -28 -6 -40 0 -50 L14 -48 C16 -34 12 -20 6 -10 Z', cream, 0.7);
          // Drawn after the coil and the chest, so the pearl lies in front of them.
          ball(b, 14, 6, 19, gold);
          fill(b.g, disc(8, 0, 6), clear('#ffffff', 0.85));
          // The paws start 24 to either side of the pearl's centre at x = 14, and `flip` bends
          // each one inwards. They come after the pearl so that they seem to hold it.
          for (const [x, y, flip] of [
            [-10, 4, 1],
            [38, 2, -1],
          ] as const)
            part(
              b,
              `M${x} ${y - 10} C${x + flip * 12} ${y - 12} ${x + flip * 16} ${y - 2} ${x + flip * 14} ${y + 6} C${x + flip * 6} ${y + 12} ${x - flip * 6} ${y + 10} ${x} ${y - 10} Z`,
              leaf,
              0.9,
            );
        },
      ],
      [
        'mane',
        'head',
        (b) =>
          part(
            b,
            'M0 -66 C26 -72 44 -62 52 -52 C70 -52 76 -36 70 -26 C86 -18 86 2 74 6 C78 22 62 34 50 32 C30 52 -30 52 -50 32 C-62 34 -78 22 -74 6 C-86 2 -86 -18 -70 -26 C-76 -36 -70 -52 -52 -52 C-44 -62 -26 -72 0 -66 Z',
            blaze,
          ),
      ],
      [
        'ears',
        'ears',
        (b) => {
          // `flip` mirrors the antler. Each path has a main branch and a second one that starts on
          // it at 33, -24.
          for (const flip of [1, -1])
            cord(
              b,
              `M${flip * 20} 2 C${flip * 26} -22 ${flip * 44} -26 ${flip * 46} -52 M${flip * 33} -24 C${flip * 46} -22 ${flip * 58} -26 ${flip * 66} -34`,
              gilt.plain,
              5,
              gilt.light,
            );
          pair(b, 'M42 14 C56 -4 78 -4 86 6 C80 20 62 28 48 26 Z', leaf);
        },
      ],
      [
        'head',
        'head',
        (b) => {
          const head =
            'M-54 -6 C-56 -40 -30 -52 0 -52 C30 -52 56 -40 54 -6 C52 10 44 18 42 28 C30 46 -30 46 -42 28 C-44 18 -52 10 -54 -6 Z';
          part(b, head, leaf, 1.1);
          inside(b.g, head, () => {
            // The muzzle reaches down to 49, below the chin, and the clip trims it.
            part(b, egg(3, 30, 38, 19), cream, 0.7);
            seam(b, 'M-6 -50 Q3 -40 12 -50 M-14 -40 Q-6 -30 3 -40 Q12 -30 20 -40', clear(leaf.deep, 0.55), 1);
          });
          seam(b, head, line, 1.1);
          for (const x of [-9, 15]) fill(b.g, oval(x, 18, 3.4, 2.8), line);
          seam(b, 'M-16 30 Q-6 40 3 33 Q12 40 22 30', line, 1.1);
          blush(b, 40, 14);
          // The whiskers come after the clip has ended because they reach far outside the head.
          // The pair mirrors about x = 3: -72 and 78 are both 75 away.
          cord(b, 'M-24 22 C-46 18 -52 36 -72 30', gilt.plain, 2.4);
          cord(b, 'M30 22 C52 18 58 36 78 30', gilt.plain, 2.4);
        },
      ],
      ['eyes', 'head', (b) => openEyes(b, { x: 26, y: -8, r: 10.8, iris: '#ffb52e' })],
      ['shut', 'head', (b) => shutEyes(b, { x: 26, y: -8, r: 10.8, iris: '' }), true],
      [
        'aura',
        'aura',
        (b) => {
          for (const x of [-66, -22, 26, 70]) puff(b, x, 14);
        },
      ],
    ],
    90,
  );
}

/**
 * Giving the function the type `Draw` makes the compiler check that it fits where other drawings
 * do.
 */
const withPupils: Draw = doublePupils;

export const wingedPets: Record<string, (pen: number) => Body> = {
  zhuque: (pen) => bird(phoenix, pen),
  jinchiniao: (pen) => bird(hawk, pen),
  // Builds the rooster like the other birds and then wraps the drawing of its open eyes. The shut
  // eyes are a separate piece and get no pupils.
  chongmingniao: (pen) => {
    const body = bird(rooster, pen);
    const eyes = body.pieces.find(({ name }) => name === 'eyes');
    // Keeps the old function before it is replaced. If the new one read `eyes.draw` itself, it
    // would call itself without end.
    const draw = eyes?.draw;
    // Without such a piece the body is returned as it was built.
    if (eyes && draw)
      eyes.draw = (g) => {
        // The usual eyes go first, because the pupils must lie on top of them.
        draw(g);
        // The piece receives just the canvas, so the pen of the enclosing call is added to form
        // what the drawing functions expect.
        withPupils({ g, pen });
      };
    return body;
  },
  kun,
  wenyao,
  xuanwu,
  qinglong,
};
