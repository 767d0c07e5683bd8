/*
 * Draws hats, helmets, crowns and hairstyles as layered shapes on a canvas, in coordinates around
 * the middle of the face with y growing downward. A caller picks an entry with gearOf, then uses
 * its back method, if it has one, for what lies behind the head and its front method for what lies
 * over it. Both take the Brush, which carries the canvas context, the pen width and the colours of
 * the look, so the table keeps no state of its own. Inside a method the order of calls is the
 * stacking order: what is drawn later covers the roots of what came before.
 */
import { starShape } from '../draw/ornaments';
import {
  at,
  blue,
  clear,
  cyan,
  disc,
  fill,
  gold,
  inked,
  inside,
  jade,
  orange,
  oval,
  scarlet,
  shade,
  type Tone,
} from '../draw/pen';
import { beastFace, groove } from './armour';
import {
  type Brush,
  ball,
  black,
  cord,
  fur,
  gem,
  line,
  part,
  seam,
  silver,
  steel,
  tiger,
  white,
} from './brush';
import { hairPaint, tress } from './hair';

/**
 * Since back is optional, a caller has to test for it before the call. The two flags may be left
 * out as well and then read as undefined, which is falsy.
 */
interface Gear {
  /** Whether the headgear hides the hair over the forehead. */
  covers?: boolean;
  /** Whether hair falls down the back. */
  long?: boolean;
  /** Draws what lies behind the head and the shoulders. */
  back?(b: Brush): void;
  /**
   * Required even where nothing is to be drawn: the entry none meets this with an empty method, so
   * front can be called without a test.
   */
  front(b: Brush): void;
}

/**
 * The highlight scales with the radius and stays inside the knot. With r = 18 around y -50 it
 * starts and ends at y -55.4, and the control point at -64.4 lifts its middle to about -59.9, well
 * below the top of the disc at -68.
 */
function bun({ g, look, pen }: Brush, x: number, y: number, r: number): void {
  inked(g, disc(x, y, r), hairPaint({ g, look, pen }, look.hair), line, pen);
  seam(
    { g, pen },
    `M${x - r * 0.5} ${y - r * 0.3} Q${x} ${y - r * 0.8} ${x + r * 0.5} ${y - r * 0.3}`,
    clear(look.hair.light, 0.6),
  );
}

/**
 * Kept as a constant because helm uses the same outline twice, to paint the shell and to confine
 * the bands of the neck guard. The path goes down to y 28 on the left but stops at y 4 on the
 * right, which puts the guard on the left, at the back of a head that faces right.
 */
const HELM =
  'M-36 12 C-44 -40 -16 -60 2 -60 C30 -60 42 -34 36 4 L30 2 C28 -10 26 -14 20 -17 C6 -14 -10 -15 -20 -19 C-24 -10 -24 4 -24 24 L-38 28 Z';

/** A round helmet with its brim and neck guard. */
function helm(b: Brush, t: Tone, trim: Tone): void {
  // The shell has to come first, since the grooves, rivets, brim and shine lie on it. Entries with
  // horns, wings or a horsetail draw those before they call helm, so that the shell hides the
  // roots.
  part(b, HELM, t);
  groove(b, 'M-13 -56 Q-21 -42 -23 -27 M17 -56 Q26 -42 30 -22 M2 -59 L3 -34', t, 0.5);
  // The three bands start at x -42, beyond the left edge of the shell, and are therefore drawn
  // within the HELM outline. Without that they would stick out behind the neck.
  inside(b.g, HELM, () => groove(b, 'M-42 -2 L-24 -4 M-42 8 L-23 6 M-42 18 L-23 16', t, 0.6));
  for (const x of [-16, 20]) fill(b.g, disc(x, -36, 1.8), trim.light);
  // The brim comes after the lower grooves and covers the front edge of the shell. Its upper edge
  // rises to about y -29 in the middle, so the two rivets at y -36 stay visible above it.
  part(b, 'M-28 -22 Q2 -38 33 -18 L31 -8 Q4 -24 -26 -10 Z', trim, 0.8);
  seam(b, 'M-26 -30 Q-18 -50 -2 -53', clear('#ffffff', 0.6), 1.2);
}

/**
 * Compares the tones by identity, not by colour: steel and silver armour get a silver trim, while
 * other armour gets gold, even a copy of steel with equal values.
 */
const trimOf = ({ look }: Brush) => (look.armour === steel || look.armour === silver ? silver : gold);

/** A tail of horsehair on a helmet. */
function horsetail(b: Brush, d: string, strands: string, t: Tone): void {
  // The strands are drawn over the filled tail in a half transparent deep shade of the same tone,
  // so they suit whatever colour is passed in. Both callers draw the tail before the helmet, which
  // then covers the place where it is fixed.
  part(b, d, t);
  seam(b, strands, clear(t.deep, 0.5), 0.55);
}

/** A cloth around the forehead. */
function scarf(b: Brush, t: Tone): void {
  // Shared by the entries that tie a plain cloth around the brow. The band bends upward in the
  // middle, where its upper edge reaches about y -24.5, to follow the roundness of the forehead.
  part(b, 'M-34 -14 Q0 -34 34 -16 L33 -5 Q0 -22 -33 -2 Z', t, 0.9);
}

/**
 * Both loose ends are closed shapes within one path, so they take one fill and one outline. They
 * begin at about x -30, beside the head, and belong in a back method: there the head and the cloth
 * in front cover the knot.
 */
const tails = (b: Brush, t: Tone) =>
  part(
    b,
    'M-30 -18 C-52 -22 -60 -4 -82 -10 C-70 4 -56 8 -30 -6 Z M-30 -12 C-48 -4 -52 14 -70 22 C-54 26 -42 14 -26 -2 Z',
    t,
    0.9,
  );

/**
 * The feather is described upright with its quill at the origin, then moved to x, y and turned
 * around that point by degrees. A negative turn leans it to the left, so a fan needs nothing but a
 * list of angles.
 */
function feather(b: Brush, x: number, y: number, length: number, turn: number, t: Tone): void {
  at(
    b.g,
    x,
    y,
    1,
    () => {
      // Heights follow the length but the widths are fixed, so a short feather looks broader than
      // a long one. The tip lies at y -length, for example at -62 for a length of 62.
      part(
        b,
        `M-4 0 C-15 ${-length * 0.4} -10 ${-length * 0.8} 2 ${-length} C12 ${-length * 0.7} 12 ${-length * 0.3} 4 0 Z`,
        t,
        0.75,
      );
      // The shaft stops at 0.84 of the length, which is y -52 for a feather of 62, so that it does
      // not run through the tip.
      seam(b, `M0 -4 Q-3 ${-length * 0.5} 1 ${-length * 0.84}`, clear(t.deep, 0.7), 0.6);
    },
    turn,
  );
}

/** A feather from a pheasant's tail, as long as an arm. */
function pheasant(b: Brush, d: string): void {
  // One curve is stroked three times: a wide dark line for the rim, a narrower coloured one over
  // it, and faint dashes for the bars of the feather.
  const { g, pen } = b;
  g.lineCap = 'round';
  seam(b, d, line, 3);
  g.lineWidth = pen * 1.8;
  // The gradient runs from (0, -50) to (-100, -120) in the space of the head, not along the curve.
  // A feather is therefore scarlet near the head and pales towards the upper left: one that ends
  // at (-96, -74) gets about three quarters of the way, and one that ends at (-148, -70) reaches
  // the palest colour.
  g.strokeStyle = shade(g, 0, -50, -100, -120, scarlet.plain, gold.plain, '#fff6d0');
  // Names no path and so strokes the current one, which seam has to have left on the context. A
  // new path begun between the two calls would take the colour instead.
  g.stroke();
  g.setLineDash([pen * 0.7, pen * 3]);
  seam(b, d, clear('#7a2a10', 0.45), 1.5);
  // The dash pattern belongs to the context and outlasts this call. Without the reset, lines drawn
  // later would come out dashed too.
  g.setLineDash([]);
}

/** Everything that people wear on their heads, drawn around the middle of the face. */
const headgear = {
  none: { front() {} },
  crown: {
    // The crown goes over the knot of hair, which spans y -71 to -45. In the notches between the
    // points, at y -58, about ten units of hair remain visible, and the long pin then crosses
    // both.
    front(b) {
      bun(b, -2, -58, 13);
      part(b, 'M-16 -46 L-20 -66 L-10 -58 L-2 -74 L6 -58 L16 -66 L12 -46 Q-2 -40 -16 -46 Z', gold);
      part(b, 'M-34 -58 L28 -62 L28 -59 L-34 -54 Z', gold, 0.6);
      gem(b, -2, -53, 4.4);
    },
  },
  /** A cap with golden ridges, for a descendant of emperors. */
  ridged: {
    covers: true,
    front(b) {
      part(b, 'M-31 -16 C-40 -50 -24 -82 12 -84 Q34 -82 33 -16 Q2 -32 -31 -16 Z', b.look.cloth, 1.1);
      // The ridges draw together towards the top: their feet stand at x -10, 4 and 18, fourteen
      // apart, and their upper ends at 5, 12 and 19, seven apart.
      for (const x of [-14, 0, 14])
        cord(b, `M${x + 4} -34 C${x - 12} -56 ${x - 4} -78 ${x * 0.5 + 12} -83`, gold.plain, 1.5);
      // Drawn after the ridges to close off their feet at y -34, which its upper edge just
      // reaches.
      part(b, 'M-33 -26 Q2 -44 34 -26 L33 -13 Q2 -31 -32 -13 Z', gold, 0.9);
      part(b, 'M-8 -32 L-4 -56 L6 -64 L16 -56 L20 -32 Q6 -39 -8 -32 Z', gold, 0.9);
      gem(b, 6, -46, 6, jade);
    },
  },
  /** A white helmet with the antlers of a dragon. */
  dragon: {
    covers: true,
    back: (b) => part(b, 'M-20 -40 C-60 -50 -66 0 -96 14 C-74 26 -50 20 -22 -2 Z', white),
    front(b) {
      // Each string holds two strokes, the beam of an antler and the tine that branches off it.
      // They start inside the outline of the helmet, so they have to be drawn before helm covers
      // their roots.
      for (const d of [
        'M-18 -48 C-30 -70 -24 -92 -44 -106 M-27 -76 L-46 -78',
        'M20 -50 C34 -68 26 -92 46 -104 M29 -77 L48 -80',
      ])
        cord(b, d, gold.plain, 2.6, gold.light);
      helm(b, silver, cyan);
      part(b, 'M-22 -22 Q-16 -48 4 -60 Q24 -50 30 -20 L16 -12 L6 -26 L-6 -12 Z', gold, 0.9);
      gem(b, 5, -42, 6, cyan);
    },
  },
  /** A headband with flames rising from it. */
  flames: {
    back: (b) => tails(b, scarlet),
    front(b) {
      const { g, pen } = b;
      const d =
        'M-30 -22 Q-44 -48 -30 -66 Q-28 -54 -20 -52 Q-24 -80 -4 -98 Q-4 -80 8 -74 Q12 -88 22 -92 Q22 -74 30 -62 Q40 -44 32 -22 Q2 -40 -30 -22 Z';
      // The gradient covers nearly the full height of the fire, from red at the tips to pale
      // yellow at the brow. The inner flame after it has no outline, so it reads as glow and not
      // as a second object.
      inked(g, d, shade(g, 0, -96, 0, -24, '#d8301c', '#ff8a2c', '#ffe27a'), '#6a140a', pen);
      fill(
        g,
        'M-16 -28 Q-22 -48 -8 -64 Q-4 -50 6 -48 Q16 -56 16 -62 Q26 -40 16 -30 Q0 -36 -16 -28 Z',
        '#fff3ae',
      );
      // The band comes last because it hides the lower edges of both flames.
      part(b, 'M-34 -20 Q2 -40 35 -20 L34 -8 Q2 -27 -33 -6 Z', gold, 0.9);
      gem(b, 6, -23, 5, scarlet);
    },
  },
  /** A fur cap, as in the cold west. */
  furcap: {
    covers: true,
    front(b) {
      part(b, 'M-28 -28 Q-22 -66 4 -78 Q28 -64 32 -28 Z', b.look.cloth, 1.1);
      part(b, 'M-2 -74 L4 -92 L11 -74 Z', gold, 0.8);
      seam(b, 'M4 -72 Q-6 -50 -4 -34 M6 -72 Q20 -54 18 -34', gold.plain, 1);
      // The fur overlaps the cap, whose lower edge lies at y -28, and the ends of the golden seams
      // at y -34. Drawn earlier, it would leave both in plain sight.
      part(
        b,
        'M-42 8 L-46 -8 L-40 -12 L-44 -26 L-34 -28 L-30 -40 L-18 -36 L-8 -46 L4 -38 L16 -46 L24 -36 L36 -38 L38 -26 L46 -22 L41 -10 L44 2 L33 0 Q30 -12 20 -16 Q0 -22 -20 -15 Q-28 -8 -30 8 Z',
        fur,
        1.1,
      );
      seam(b, 'M-34 -16 L-28 -22 M-14 -26 L-8 -32 M8 -28 L16 -33 M28 -22 L34 -26', fur.light);
    },
  },
  /** An emperor's hat: a board over a cap, with strings of beads in front of the face and behind it. */
  emperor: {
    covers: true,
    front(b) {
      part(b, 'M-31 -14 L-30 -56 Q2 -66 32 -58 L32 -14 Q2 -30 -31 -14 Z', black);
      part(b, 'M-31 -24 Q2 -40 32 -24 L32 -14 Q2 -30 -31 -14 Z', gold, 0.8);
      part(b, 'M-52 -58 L46 -70 L56 -60 L-42 -46 Z', black, 1.1);
      seam(b, 'M-46 -56 L46 -66', gold.plain);
      // Five strings hang from the sloping front edge of the board. Each starts 7.5 further left
      // and 0.9 lower than the one before, from (54, -59) to (24, -55.4), which keeps the tops
      // close to that edge.
      for (let i = 0; i < 5; i++) {
        const [x, y] = [54 - i * 7.5, -59 + i * 0.9];
        seam(b, `M${x} ${y} L${x} ${y + 34}`, gold.dark, 0.7);
        // Beads sit 8.4 apart with a radius of 2.9, so 2.6 of thread shows between them, and the
        // fourth lands at 33.6 on a string of 34. Odd strings are jade and even ones scarlet.
        for (let k = 1; k <= 4; k++) fill(b.g, disc(x, y + k * 8.4, 2.9), i % 2 ? jade.light : scarlet.plain);
      }
      // The strings behind the head hang from the other end of the board. Their tops share one
      // height, y -49, because they are just 8 units apart.
      for (const x of [-42, -50]) {
        seam(b, `M${x} -49 L${x} -14`, gold.dark, 0.7);
        for (let k = 1; k <= 4; k++) fill(b.g, disc(x, -49 + k * 8.4, 2.9), scarlet.plain);
      }
      part(b, 'M-40 -36 L42 -40 L42 -36 L-40 -31 Z', gold, 0.6);
    },
  },
  /** Golden rays like a peacock's tail, for a proud nobleman. */
  rays: {
    front(b) {
      // Squaring the angle treats left and right alike: 62 squared is 3844, above 3000, so the
      // outermost feathers are 46 long, while 38 squared is 1444 and gives 62.
      for (const turn of [-62, -38, -14, 14, 38, 62])
        feather(b, 1, -34, turn ** 2 > 3000 ? 46 : 62, turn, gold);
      // The jewels stand at the angles halfway between neighbouring feathers, such as 26 between
      // 14 and 38, and 44 units from the same pivot. If the feathers change their angles, these
      // have to follow.
      for (const turn of [-50, -26, 0, 26, 50])
        at(b.g, 1, -34, 1, () => gem(b, 0, -44, 4.2, b.look.cloth), turn);
      // Covers the pivot at (1, -34), where the quills meet.
      part(b, 'M-33 -16 Q-30 -44 2 -48 Q32 -44 34 -16 Q2 -34 -33 -16 Z', gold);
      gem(b, 3, -34, 7, scarlet);
    },
  },
  helmet: {
    covers: true,
    front(b) {
      // The tail takes the colour of the cape, or scarlet when the look has none. It is drawn
      // first so that the helmet closes over its root.
      horsetail(
        b,
        'M0 -66 C-26 -104 -62 -92 -80 -44 C-70 -54 -62 -56 -56 -52 C-64 -42 -66 -30 -62 -18 C-54 -36 -36 -50 -4 -52 Z',
        'M-8 -64 C-32 -84 -56 -74 -68 -50 M-8 -58 C-30 -68 -50 -56 -58 -32',
        b.look.cape ?? scarlet,
      );
      helm(b, b.look.armour, trimOf(b));
      part(b, 'M-5 -57 Q-5 -70 2 -84 Q9 -70 9 -57 Z', trimOf(b), 0.8);
      // The jewel turns blue when the cloth is scarlet, so that it does not repeat the cloth. This
      // too compares the tone object itself, not its colours.
      gem(b, 4, -23, 5, b.look.cloth === scarlet ? blue : scarlet);
    },
  },
  soldier: {
    covers: true,
    front(b) {
      // The shell is steel whatever armour the look has, and the cloth colour serves as trim and
      // for the ball, which covers the tip of the spike.
      helm(b, steel, b.look.cloth);
      part(b, 'M-4 -58 L2 -78 L8 -58 Z', steel, 0.8);
      ball(b, 2, -80, 5, b.look.cloth);
    },
  },
  /** A brush of horsehair on a spike. */
  plume: {
    covers: true,
    front(b) {
      horsetail(
        b,
        'M2 -90 C-30 -136 -76 -104 -80 -56 C-72 -68 -62 -70 -55 -60 C-56 -46 -52 -36 -46 -28 C-44 -52 -30 -66 -18 -60 C-12 -72 -4 -78 2 -80 Z',
        'M-6 -94 C-34 -116 -62 -92 -70 -64 M-6 -88 C-28 -100 -46 -80 -50 -46 M-4 -84 Q-18 -84 -26 -66',
        scarlet,
      );
      helm(b, b.look.armour, gold);
      part(b, 'M-6 -56 L2 -92 L10 -56 Z', gold, 0.8);
      // An extra plate that prolongs the neck guard from y 28 to y 36. It has to follow helm in
      // order to overlap the corner of the shell.
      part(b, 'M-36 12 Q-50 20 -46 36 L-22 32 L-22 10 Z', b.look.armour, 0.9);
      gem(b, 4, -23, 5, blue);
    },
  },
  /** Iron wings at the temples. */
  wings: {
    covers: true,
    front(b) {
      // The two wings are separate shapes and not mirror images, because the head is turned a
      // little. Their inner ends at x -24 and 26 lie under the helmet that is drawn afterwards.
      part(
        b,
        'M-24 -28 C-50 -50 -54 -84 -84 -104 C-84 -84 -78 -74 -88 -70 C-78 -58 -70 -54 -78 -46 C-64 -38 -56 -34 -58 -26 C-44 -18 -34 -14 -24 -12 Z',
        silver,
      );
      part(
        b,
        'M26 -28 C42 -46 44 -76 66 -96 C68 -76 62 -66 72 -62 C64 -50 56 -46 64 -40 C54 -32 46 -26 46 -20 C38 -14 32 -12 26 -12 Z',
        silver,
      );
      seam(b, 'M-30 -22 C-50 -38 -58 -66 -76 -88 M32 -24 C46 -38 50 -62 62 -80', silver.dark, 0.9);
      helm(b, b.look.armour, gold);
      part(b, 'M-5 -56 Q-6 -84 2 -98 Q12 -84 9 -56 Z', gold, 0.9);
      gem(b, 4, -23, 6, b.look.cloth);
    },
  },
  bull: {
    covers: true,
    front(b) {
      part(b, 'M-24 -42 C-52 -40 -74 -58 -68 -94 C-56 -74 -40 -70 -18 -58 Z', white);
      part(b, 'M24 -46 C48 -46 70 -60 68 -96 C54 -78 42 -72 18 -60 Z', white);
      helm(b, b.look.armour, gold);
      // The balls sit where the horns leave the shell and hide the joint, so they come after both.
      for (const x of [-26, 26]) ball(b, x, -48, 8);
      part(b, 'M-3 -24 L4 -58 L11 -24 L4 -6 Z', gold, 0.8);
    },
  },
  /** The hero's own horns, as long as spears. */
  horns: {
    // This mass of hair and the fringe in front share the hair tone, so that they read as one mane
    // with the horns rising out of it.
    back(b) {
      part(b, 'M-28 -30 L-58 -22 L-44 -6 L-66 12 L-42 18 L-52 44 L-26 36 L0 30 L18 -10 Z', b.look.hair, 1.1);
    },
    front(b) {
      // One horn is described and drawn twice, the second time mirrored. The offsets 4 and 2 place
      // the pair around x 3 and not 0: the tip at x 62 ends up at 66 on one side and at -60 on the
      // other.
      for (const [flip, x] of [
        [1, 4],
        [-1, 2],
      ] as const)
        at(
          b.g,
          x,
          0,
          1,
          () => {
            part(b, 'M14 -40 C40 -34 66 -52 62 -104 C84 -66 74 -18 26 -20 Z', {
              ...fur,
              light: '#e6cfa8',
              plain: '#a88a62',
            });
            seam(b, 'M34 -38 L30 -22 M46 -42 L46 -26 M56 -54 L62 -40', fur.deep, 0.8);
          },
          0,
          flip,
        );
      // The fringe has to follow the horns, since it covers their broad roots.
      part(
        b,
        'M-33 4 C-42 -36 -14 -56 4 -54 C32 -53 42 -26 33 0 L28 -23 L17 -32 L4 -26 L-9 -33 L-23 -22 Z',
        b.look.hair,
        1,
      );
    },
  },
  /** A visor that covers everything but the eyes. */
  visor: {
    covers: true,
    front(b) {
      // The outline runs from below the chin up a narrow slot between x 0 and 8, around the
      // opening for the eyes between about y -10 and 12, and down again. The opening is thus part
      // of one outline and needs no hole cut into the plate.
      part(
        b,
        'M-38 34 C-46 -36 -26 -62 2 -62 C32 -62 44 -36 38 30 L22 40 L8 34 L8 12 L32 8 L32 -8 L-8 -10 L-20 -4 L-20 10 L0 12 L0 36 L-16 42 Z',
        b.look.armour,
        1.1,
      );
      part(b, 'M-30 -16 Q2 -30 36 -14 L35 -6 Q2 -20 -28 -7 Z', gold, 0.8);
      part(b, 'M-4 -60 L-4 -22 Q4 -26 10 -22 L10 -60 Q4 -72 -4 -60 Z', gold, 0.8);
      // Four breathing holes in the right cheek plate, at x 18 and 26 on the rows y 20 and 28.
      for (const y of [20, 28]) for (const x of [18, 26]) fill(b.g, disc(x, y, 1.8), line);
      part(b, 'M2 -66 C-10 -84 -30 -80 -40 -64 C-26 -70 -14 -66 -4 -60 Z', b.look.cloth, 0.9);
    },
  },
  /** A helmet with horns and teeth, for a rebel. */
  demon: {
    covers: true,
    front(b) {
      for (const d of [
        'M-22 -46 C-44 -60 -40 -92 -62 -108 C-32 -108 -16 -84 -8 -56 Z',
        'M20 -50 C34 -62 34 -90 54 -106 C48 -80 48 -64 30 -44 Z',
      ])
        part(b, d, scarlet);
      helm(b, black, scarlet);
      // The mask lies on the helmet with its two peaks at x -10 and 18. The glowing eyes drawn
      // after it, at x -4 and 14, fall inside it.
      part(
        b,
        'M-22 -22 L-10 -46 L4 -34 L18 -46 L30 -20 L20 -14 L14 -24 L4 -12 L-6 -24 L-14 -12 Z',
        gold,
        0.8,
      );
      for (const x of [-4, 14]) fill(b.g, oval(x, -30, 3.4, 2.2), scarlet.light);
    },
  },
  /** A dragon's fin from the brow to the neck. */
  crest: {
    covers: true,
    front(b) {
      part(
        b,
        'M26 -50 L30 -82 L12 -70 L6 -108 L-12 -78 L-28 -108 L-34 -72 L-62 -86 L-52 -50 L-80 -46 L-54 -24 L-40 -24 C-30 -50 -4 -62 26 -50 Z',
        b.look.cloth,
        1.1,
      );
      // Five ribs, one for each point of the fin. They stop short of the tips: the one for the
      // point at (6, -108) ends at (4, -94).
      seam(
        b,
        'M20 -54 L26 -74 M2 -60 L4 -94 M-16 -58 L-26 -94 M-32 -46 L-54 -76 M-42 -30 L-68 -44',
        gold.light,
        0.9,
      );
      helm(b, b.look.armour, gold);
      part(b, 'M-38 -14 Q-32 -62 4 -62 Q24 -62 32 -44 L26 -40 Q16 -52 2 -52 Q-22 -50 -28 -12 Z', gold, 0.8);
      gem(b, 4, -23, 5, purpleSilk);
    },
  },
  /** The head of a tiger, worn over one's own. */
  tiger: {
    covers: true,
    back(b) {
      part(b, 'M-34 -30 C-58 0 -58 50 -44 84 L-26 70 L-8 88 L6 40 L10 -20 Z', tiger);
      seam(b, 'M-46 10 L-30 14 M-48 30 L-30 34 M-46 52 L-28 54', tiger.deep, 2.4);
    },
    front(b) {
      const { g } = b;
      // The ears precede the head, whose outline then cuts off their lower inner parts.
      for (const x of [-30, 28]) {
        ball(b, x, -62, 14, tiger);
        fill(g, disc(x + 1, -60, 6.6), '#f5b4a0');
      }
      part(
        b,
        'M-40 30 C-52 -30 -40 -72 0 -74 C42 -74 52 -34 42 22 L34 20 C34 2 32 -8 26 -14 L-22 -14 C-28 -4 -28 12 -28 34 Z',
        tiger,
        1.1,
      );
      seam(
        b,
        'M0 -72 L0 -58 M-14 -70 L-10 -58 M14 -70 L10 -58 M-40 -22 L-28 -18 M-42 -4 L-30 -2 M42 -22 L32 -18 M43 -4 L34 -2',
        tiger.deep,
        2.3,
      );
      // The pupils are shifted 1.6 to the right and 1 down from the middle of the eye, which makes
      // the beast look the way its wearer faces.
      for (const x of [-15, 18]) {
        inked(g, oval(x, -42, 7.4, 6), '#fff6d0', line, b.pen * 0.7);
        fill(g, disc(x + 1.6, -41, 3.2), '#3a1a08');
      }
      part(b, 'M-20 -26 Q2 -38 24 -26 Q28 -12 16 -12 L-12 -12 Q-26 -12 -20 -26 Z', white, 0.8);
      fill(g, oval(2, -30, 5.4, 3.6), '#4a1c10');
      // Teeth 8 wide hang from y -13 down to 0. They begin one unit above the lower edge of the
      // muzzle and are drawn after it, so no gap opens between the two.
      for (const x of [-14, -4, 8, 18]) part(b, `M${x - 4} -13 L${x + 4} -13 L${x} 0 Z`, white, 0.55);
    },
  },
  /** A silver lion whose mane reaches the shoulders. */
  lion: {
    covers: true,
    back(b) {
      part(
        b,
        'M-10 -66 C-40 -80 -62 -58 -58 -40 C-78 -34 -76 -10 -64 -4 C-82 8 -74 32 -60 34 C-68 54 -52 70 -38 62 C-34 78 -14 76 -8 62 C6 72 20 60 22 46 L24 -40 Z',
        white,
        1.1,
      );
      seam(b, 'M-44 -36 Q-58 -24 -52 -8 M-46 6 Q-60 16 -54 30 M-32 40 Q-36 54 -28 58', silver.dark, 1.1);
    },
    front(b) {
      helm(b, silver, gold);
      // Unlike horns, these feathers are drawn after the helmet and stand in front of it. The
      // lion's face comes next and covers the quills at (2, -54).
      for (const turn of [-34, 0, 34]) feather(b, 2, -54, 44, turn, white);
      beastFace(b, 4, -38, 1.3, gold);
    },
  },
  /** The skin of a leopard with its tail. */
  leopard: {
    covers: true,
    back: (b) => cord(b, 'M-28 -14 C-64 -6 -48 40 -74 56', tiger.plain, 4, tiger.light),
    front(b) {
      part(
        b,
        'M-38 4 C-46 -46 -20 -66 2 -66 C32 -66 44 -40 37 -2 Q32 -14 24 -14 Q2 -22 -22 -12 Q-30 -8 -28 12 Z',
        tiger,
        1.1,
      );
      // Each pair is the place of one spot, drawn as a small arch from x - 3 to x + 4. The pair
      // [4, -54] gives an arch from x 1 to 8.
      for (const [x, y] of [
        [-26, -28],
        [-14, -46],
        [4, -54],
        [20, -44],
        [29, -24],
        [-2, -34],
        [12, -30],
        [-30, -8],
      ] as const)
        cord(b, `M${x - 3} ${y} Q${x} ${y - 5} ${x + 4} ${y}`, tiger.deep, 0.5);
      part(b, 'M-36 -8 Q2 -34 38 -8 L36 4 Q2 -20 -34 8 Z', fur);
    },
  },
  band: {
    back: (b) => tails(b, b.look.cloth),
    front(b) {
      scarf(b, b.look.cloth);
      inked(b.g, starShape(7, -17, 7, 0.55, 4), gold.plain, line, b.pen * 0.6);
    },
  },
  scholar: {
    covers: true,
    long: true,
    front(b) {
      const silk = { light: '#f4f1e8', plain: '#cfd6d4', dark: '#7d8b90', deep: '' };
      part(b, 'M-34 -18 C-42 -42 -30 -66 -14 -66 Q4 -72 18 -62 C32 -56 36 -40 33 -18 Q0 -34 -34 -18 Z', silk);
      seam(
        b,
        'M-22 -30 Q-24 -50 -13 -64 M-4 -33 Q-6 -52 2 -67 M15 -31 Q18 -48 17 -62',
        clear('#5d6a70', 0.6),
        0.9,
      );
      part(b, 'M-34 -24 Q0 -40 34 -23 L33 -13 Q0 -30 -33 -13 Z', b.look.cloth, 0.9);
      gem(b, 6, -26, 5, jade);
    },
  },
  /** A blue silk hat whose two ends hang down the back. */
  sage: {
    covers: true,
    long: true,
    // The two ends are separate closed shapes in one path, reaching y 66 and y 74. Their upper
    // ends disappear behind the hat.
    back: (b) =>
      part(
        b,
        'M-26 -30 C-58 -20 -52 30 -66 66 L-48 62 C-38 24 -38 0 -18 -14 Z M-20 -30 C-36 0 -26 40 -36 74 L-18 68 C-16 40 -16 10 -8 -10 Z',
        blue,
        0.9,
      ),
    front(b) {
      part(b, 'M-33 -14 L-37 -62 Q-18 -84 2 -66 Q20 -86 38 -62 L34 -14 Q2 -32 -33 -14 Z', white);
      // The middle seam runs up to (2, -66), exactly the dip between the two peaks of the hat. If
      // the outline changes there, the seam has to move with it.
      seam(b, 'M-18 -26 L-20 -66 M2 -30 L2 -66 M20 -26 L22 -66', silver.dark);
      part(b, 'M-34 -26 Q2 -44 35 -26 L34 -13 Q2 -31 -33 -13 Z', blue, 0.9);
      gem(b, 6, -28, 6, jade);
    },
  },
  /** Green cloth over a golden band, folded like a wave. */
  warrior: {
    covers: true,
    back(b) {
      part(b, 'M-24 -34 C-56 -36 -62 6 -86 16 C-66 30 -44 22 -18 -8 Z', b.look.cloth);
      seam(b, 'M-30 -24 C-50 -20 -56 6 -74 14', clear(b.look.cloth.deep, 0.5), 0.8);
    },
    front(b) {
      const { cloth } = b.look;
      part(
        b,
        'M-35 -14 C-46 -44 -34 -74 -12 -70 C-4 -88 22 -84 22 -68 C40 -64 40 -36 35 -14 Q2 -32 -35 -14 Z',
        cloth,
        1.1,
      );
      groove(
        b,
        'M-12 -68 Q-22 -50 -18 -30 M22 -66 Q24 -48 20 -30 M-26 -58 Q-32 -44 -28 -28 M31 -54 Q34 -42 30 -28',
        cloth,
        0.7,
      );
      // The gold wire that holds the folds.
      for (const [colour, width] of [
        [line, 1.7],
        [gold.plain, 1],
      ] as const)
        seam(b, 'M-35 -46 Q-24 -60 -12 -54 Q-6 -72 4 -74 Q16 -72 20 -54 Q30 -56 37 -44', colour, width);
      // The band covers the lower ends of the folds, which stop at y -28 to -30, and has to be
      // drawn after them.
      part(b, 'M-35 -26 Q2 -44 36 -26 L35 -12 Q2 -31 -34 -12 Z', gold, 0.9);
      groove(b, 'M-30 -19 Q2 -37 31 -19', gold, 0.5);
      ball(b, 4, -60, 8.4, scarlet);
      gem(b, 6, -27, 5.4, scarlet);
    },
  },
  /** The black hat of an official, high at the front. */
  minister: {
    covers: true,
    front(b) {
      // Both side flaps share one path and reach inward to x -24 and 24, under the body of the hat
      // that is drawn next. The right one sits 4 units higher, which tilts the hat.
      part(
        b,
        'M-56 -40 C-76 -48 -76 -28 -56 -30 L-24 -26 L-24 -36 Z M58 -44 C78 -52 78 -32 58 -34 L24 -28 L24 -38 Z',
        black,
        0.9,
      );
      part(b, 'M-33 -14 L-31 -46 L-8 -50 L-6 -88 Q8 -94 24 -86 L34 -14 Q2 -32 -33 -14 Z', black, 1.1);
      part(b, 'M-33 -24 Q2 -42 34 -24 L34 -13 Q2 -31 -33 -13 Z', b.look.cloth, 0.9);
      seam(b, 'M2 -84 L4 -44 M14 -84 L18 -44', gold.plain, 0.9);
      gem(b, 6, -27, 5, jade);
    },
  },
  /** A square upright hat. */
  square: {
    covers: true,
    front(b) {
      part(b, 'M-35 -14 L-40 -74 L-12 -84 L42 -76 L36 -14 Q2 -32 -35 -14 Z', b.look.cloth, 1.1);
      // The top face reuses three corners of the body, (-40, -74), (-12, -84) and (42, -76), and
      // adds the near corner (12, -66), from which the next seam drops as the front edge. The
      // corners must be changed together. A copy of the cloth tone with a lighter plain colour
      // sets the face off from the sides.
      part(b, 'M-40 -74 L-12 -84 L42 -76 L12 -66 Z', { ...b.look.cloth, plain: b.look.cloth.light }, 0.8);
      seam(b, 'M12 -66 L10 -30', clear(b.look.cloth.deep, 0.7));
      part(b, 'M-35 -24 Q2 -42 36 -24 L35 -13 Q2 -31 -34 -13 Z', gold, 0.8);
    },
  },
  /** A plaited hat against sun and rain. */
  straw: {
    covers: true,
    front(b) {
      const t = { light: '#ffedb4', plain: '#dcb766', dark: '#9c7430', deep: '#5a3e14' };
      part(b, 'M-84 -10 Q-30 -44 0 -86 Q8 -92 14 -86 Q42 -44 86 -14 Q2 12 -84 -10 Z', t, 1.1);
      // Three curves run around the cone, and the fainter strokes that follow spread from its tip
      // to the rim. Together they suggest the weave without drawing single straws.
      seam(b, 'M-64 -14 Q2 4 66 -17 M-46 -26 Q2 -12 48 -28 M-26 -46 Q4 -36 30 -46', clear(t.deep, 0.6), 0.9);
      seam(b, 'M4 -86 L-30 -4 M6 -88 L4 2 M8 -86 L40 -6', clear(t.deep, 0.35), 0.8);
      seam(b, 'M-27 2 Q-26 32 4 40', '#7a2a18', 1.1);
    },
  },
  /** A hood drawn deep over the face. */
  hood: {
    covers: true,
    // Uses the same fallback to white as the front, so both halves of the hood match when the look
    // has no cape.
    back: (b) => part(b, 'M-20 -56 C-66 -46 -66 30 -56 74 L18 74 L24 -20 Z', b.look.cape ?? white),
    front(b) {
      part(
        b,
        'M-30 44 C-66 -10 -44 -78 8 -72 C44 -80 54 -40 46 2 C40 -18 34 -26 20 -29 C-8 -32 -26 -16 -22 16 C-22 28 -18 36 -8 46 Z',
        b.look.cape ?? white,
        1.1,
      );
      seam(
        b,
        'M-14 -58 Q-42 -34 -36 12 M10 -68 Q-8 -56 -16 -40',
        clear((b.look.cape ?? white).deep, 0.6),
        1.1,
      );
      // A coloured hem that follows the opening about two units inside it, as at (20, -27) below
      // the cloth edge at (20, -29). It has to change along with that edge.
      seam(b, 'M42 -6 C38 -20 32 -26 20 -27 C-6 -30 -24 -14 -20 16', b.look.cloth.plain, 1.5);
    },
  },
  feathers: {
    long: true,
    back(b) {
      pheasant(b, 'M-6 -54 C-20 -110 -70 -112 -96 -74');
      pheasant(b, 'M4 -56 C0 -118 -44 -136 -84 -116');
    },
    front(b) {
      part(b, 'M-30 -20 C-26 -40 -14 -46 2 -70 C14 -46 28 -42 32 -20 Q2 -36 -30 -20 Z', gold);
      gem(b, 3, -38, 6);
    },
  },
  /** Three golden points, and feathers twice as long as an arm. */
  overlord: {
    long: true,
    // These curves go much further than other gear, to about x -148 and y -156, so the drawing
    // area needs that much room above and to the left.
    back(b) {
      pheasant(b, 'M-14 -60 C-40 -150 -120 -150 -148 -70');
      pheasant(b, 'M12 -64 C12 -160 -60 -184 -124 -150');
    },
    front(b) {
      part(
        b,
        'M-34 -12 C-40 -40 -34 -62 -24 -76 L-12 -54 L2 -88 L16 -54 L30 -76 C38 -58 40 -36 34 -12 Q2 -34 -34 -12 Z',
        gold,
        1.1,
      );
      part(b, 'M-33 -24 Q2 -42 34 -24 L34 -12 Q2 -31 -33 -12 Z', purpleSilk, 0.8);
      gem(b, 2, -52, 7.4);
      for (const x of [-22, 26]) ball(b, x, -40, 5, scarlet);
    },
  },
  /** A robber's cloth with bells, and with feathers stuck into its knot. */
  pirate: {
    covers: true,
    // The angles fan the feathers out to the left: the first, 96 long and turned by -72, ends near
    // (-117, -52). The knotted cloth is drawn afterwards to cover the quills.
    back(b) {
      feather(b, -26, -22, 96, -72, scarlet);
      feather(b, -24, -26, 104, -54, gold);
      feather(b, -20, -30, 92, -36, scarlet);
      tails(b, scarlet);
    },
    front(b) {
      part(b, 'M-36 0 C-42 -42 -20 -58 4 -57 C32 -56 40 -32 35 -8 Q2 -28 -36 0 Z', scarlet, 1.1);
      part(b, 'M-36 -8 Q2 -34 36 -14 L35 -4 Q2 -24 -35 2 Z', gold, 0.8);
      seam(b, 'M-22 -40 Q-6 -50 12 -48', clear('#ffffff', 0.5), 1.2);
      cord(b, 'M-30 14 C-38 24 -24 28 -26 16', gold.plain, 1.2);
      // The height follows from x, which puts the bells on a diagonal at (-38, 8) and (-46, 0).
      // Their centres are about 11.3 apart, so two balls of radius 5 do not touch.
      for (const x of [-38, -46]) ball(b, x, 0 + (x + 46), 5);
    },
  },
  loose: {
    long: true,
    front(b) {
      // The same curve is stroked twice, wide and dark and then narrower in gold, so that a thin
      // dark rim remains on either side of the band.
      seam(b, 'M-33 -14 Q2 -32 33 -16', line, 2.6);
      seam(b, 'M-33 -14 Q2 -32 33 -16', gold.plain, 1.5);
      gem(b, 7, -24, 4.4, b.look.cloth);
    },
  },
  /** A ponytail that stands up before it falls. */
  hightail: {
    back(b) {
      part(
        b,
        'M-6 -52 C-34 -100 -90 -84 -92 -22 C-94 10 -82 34 -98 56 C-70 54 -58 26 -58 0 C-58 -30 -44 -46 -8 -40 Z',
        b.look.hair,
      );
      seam(b, 'M-18 -58 C-50 -84 -78 -56 -78 -10', clear(b.look.hair.light, 0.6));
    },
    front(b) {
      // The clasp lies over the front of the head, while the tail itself is painted in back. It
      // sits at the root of the hair and so joins the two layers.
      part(b, 'M-20 -46 Q-8 -70 8 -62 L6 -42 Q-6 -44 -16 -36 Z', gold, 0.9);
      scarf(b, b.look.cloth);
      gem(b, 6, -18, 6, gold);
    },
  },
  /** Uncombed hair. */
  wild: {
    back(b) {
      part(
        b,
        'M8 -58 L-14 -92 L-20 -66 L-52 -88 L-46 -56 L-80 -58 L-60 -32 L-88 -14 L-60 -4 L-80 24 L-50 24 L-58 54 L-28 38 L0 30 L10 -20 Z',
        b.look.hair,
        1.1,
      );
    },
    front(b) {
      part(
        b,
        'M-36 6 L-44 -28 L-30 -26 L-32 -58 L-12 -48 L2 -76 L14 -50 L36 -62 L32 -34 L46 -28 L34 2 L26 -18 L16 -10 L6 -24 L-4 -10 L-16 -22 L-26 -4 Z',
        b.look.hair,
      );
      seam(b, 'M-20 -34 L-22 -46 M4 -40 L4 -58 M22 -36 L28 -48', clear(b.look.hair.light, 0.7));
    },
  },
  /** A shaven head with a single knot of hair. */
  shaven: {
    covers: true,
    front(b) {
      tress(
        b,
        'M-12 -42 C-14 -62 -34 -70 -22 -88 C-16 -80 -10 -82 -4 -92 C2 -80 14 -76 10 -60 C8 -52 8 -46 8 -42 Q-2 -38 -12 -42 Z',
        'M-4 -46 Q-4 -66 -16 -78 M2 -46 Q4 -64 -2 -82',
        '',
        0.8,
      );
      // The tie covers the foot of the knot at y -42 and therefore follows it.
      part(b, 'M-14 -48 L10 -49 L9 -40 L-13 -39 Z', scarlet, 0.7);
      seam(b, 'M-24 -26 Q-14 -37 0 -38', clear('#ffffff', 0.6), 1.2);
      tress(b, 'M-34 16 C-42 2 -40 -18 -30 -26 L-25 -8 Q-30 2 -28 16 Z', 'M-34 -14 Q-36 0 -32 10', '', 0.7);
    },
  },
  /** Short hair under a cloth that is knotted at the back. */
  kerchief: {
    covers: true,
    back: (b) => tails(b, b.look.cloth),
    front(b) {
      const { cloth } = b.look;
      part(b, 'M-36 0 C-42 -42 -20 -56 4 -55 C32 -54 40 -32 35 -8 Q2 -28 -36 0 Z', cloth, 1.1);
      // The three folds start close together near (-32, -7) and spread to the right, as if pulled
      // towards the knot that the back method draws on that side.
      groove(
        b,
        'M-33 -8 C-28 -30 -10 -46 14 -52 M-32 -6 C-18 -28 6 -40 30 -38 M-30 -6 C-10 -24 14 -30 35 -22',
        cloth,
        0.7,
      );
      seam(b, 'M-34 -5 Q2 -32 34 -13', clear(cloth.light, 0.8), 0.8);
    },
  },
  /** A golden lotus in loose hair. */
  prophet: {
    long: true,
    back(b) {
      const { g, pen } = b;
      // The eight trigrams shine behind his head.
      g.lineCap = 'butt';
      inked(g, disc(-2, -16, 78), clear('#ffd84a', 0.22), line, pen * 3.4);
      g.strokeStyle = gold.plain;
      g.lineWidth = pen * 2;
      // Strokes the circle again, which must still be the current path after inked. The narrower
      // gold line leaves a dark edge on both sides of the ring.
      g.stroke();
      for (let i = 0; i < 8; i++)
        at(
          g,
          -2,
          -16,
          1,
          () => {
            // Each sign consists of three bars, at 66, 60 and 54 units from the centre of the
            // disc. The eight turns of 45 degrees carry them around it.
            for (const y of [-66, -60, -54]) {
              seam(b, `M-10 ${y} L10 ${y}`, '#b3201a', 1.1);
              // A bar looks broken because a short pale stroke, slightly thicker than the bar, is
              // laid over its middle. For i = 0 the sums are -66, -60 and -54, and just -60 is
              // divisible by 4, so the middle bar is broken. For i = 1 they are -63, -57 and -51,
              // and the bars stay whole.
              if ((i * 3 + y) % 4 === 0) seam(b, `M-2 ${y} L2 ${y}`, '#ffe58a', 1.3);
            }
          },
          i * 45,
        );
      part(b, 'M-30 -30 C-60 0 -44 50 -62 92 L-40 78 L-26 100 L-12 80 L4 92 L16 40 L20 -20 Z', b.look.hair);
    },
    front(b) {
      scarf(b, gold);
      // The order goes from the outside in, so the upright feather ends up on top. Its turn of 0
      // is falsy, which makes it gold while the others are orange.
      for (const turn of [-44, 44, -22, 22, 0]) feather(b, 2, -38, 34, turn, turn ? orange : gold);
      gem(b, 2, -40, 5);
    },
  },
  buns: {
    front(b) {
      for (const x of [-25, 24]) {
        // Knot, ribbon and loose end are placed relative to x. The end swings to the left on both
        // sides, as the shapes are shifted and not mirrored.
        bun(b, x, -46, 14);
        part(b, `M${x - 9} -34 Q${x} -40 ${x + 9} -34 Q${x} -28 ${x - 9} -34 Z`, b.look.cloth, 0.7);
        seam(b, `M${x} -32 Q${x - 8} -14 ${x - 4} 4`, b.look.cloth.plain, 1.4);
      }
    },
  },
  /** Two knots of hair with flowers and flying ribbons. */
  maiden: {
    back(b) {
      cord(b, 'M-30 -44 C-70 -60 -70 -10 -98 -22', b.look.cloth.light, 2.4);
      cord(b, 'M-28 -38 C-60 -20 -56 20 -88 26', b.look.cloth.light, 2.4);
    },
    front(b) {
      for (const x of [-30, 30]) {
        bun(b, x, -50, 18);
        // Five petals at steps of 72 degrees close the circle. They touch at the centre of the
        // flower, and the golden disc drawn after the loop hides that point.
        for (let i = 0; i < 5; i++)
          at(
            b.g,
            x * 0.92,
            -34,
            1,
            () => inked(b.g, oval(0, -6, 4.4, 6), '#ffffff', b.look.cloth.dark, b.pen * 0.5),
            i * 72,
          );
        fill(b.g, disc(x * 0.92, -34, 3.2), gold.plain);
      }
    },
  },
  pins: {
    front(b) {
      bun(b, -4, -60, 18);
      bun(b, -20, -48, 10);
      part(b, 'M-34 -66 L26 -50 L25 -47 L-35 -62 Z', gold, 0.6);
      // The pendants hang at x 24, 27 and 30 and grow longer outward, by 14, 16 and 18 units.
      for (let i = 0; i < 3; i++)
        seam(b, `M${24 + i * 3} -48 L${24 + i * 3} ${-34 + i * 3}`, gold.light, 0.8);
      gem(b, 10, -46, 6, b.look.cloth);
    },
  },
  /** Hair in high loops, like a moon fairy's. */
  fairy: {
    long: true,
    front(b) {
      const loop = (d: string) => {
        cord(b, d, b.look.hair.plain, 5.4, b.look.hair.light);
      };
      loop('M-10 -50 C-50 -70 -46 -124 -16 -112 C2 -104 -2 -70 -4 -52');
      loop('M12 -50 C44 -70 48 -120 20 -112 C4 -106 4 -72 6 -52');
      // Drawn after the loops because it covers their four ends, which lie between y -50 and -52.
      part(b, 'M-26 -40 L-22 -56 L-10 -50 L2 -66 L14 -50 L26 -56 L30 -38 Q2 -52 -26 -40 Z', gold, 0.9);
      gem(b, 2, -52, 5, b.look.cloth);
      for (const x of [-32, 34]) {
        seam(b, `M${x} -36 L${x} -2`, gold.light, 0.8);
        for (const y of [-22, -10, 0]) fill(b.g, disc(x, y, 2.8), b.look.cloth.plain);
      }
    },
  },
  tail: {
    back(b) {
      part(
        b,
        'M-18 -44 C-60 -54 -78 -10 -66 40 C-62 60 -70 70 -78 76 C-52 78 -42 56 -44 30 C-46 0 -38 -18 -10 -28 Z',
        b.look.hair,
      );
      seam(b, 'M-30 -40 C-56 -30 -62 10 -56 46', clear(b.look.hair.light, 0.5), 0.8);
    },
    front(b) {
      part(b, 'M-24 -48 Q-12 -58 0 -52 L-6 -36 Q-16 -38 -24 -34 Z', gold, 0.9);
      part(b, 'M-33 -12 Q2 -30 33 -14 L33 -9 Q4 -24 -33 -6 Z', b.look.cloth, 0.7);
    },
  },
  flower: {
    front(b) {
      const { g, pen, look } = b;
      // A canvas gradient follows the transformation in force when it is used, so this single
      // paint serves all five petals: each is white at its own tip and takes on the cloth colour
      // towards the centre.
      const paint = shade(g, 0, -14, 0, 0, '#ffffff', look.cloth.light, look.cloth.plain);
      for (let i = 0; i < 5; i++)
        at(g, -24, -34, 1, () => inked(g, oval(0, -8, 5.4, 7.4), paint, line, pen * 0.55), i * 72);
      fill(g, disc(-24, -34, 4), gold.plain);
    },
  },
  phoenix: {
    front(b) {
      part(
        b,
        'M-30 -22 Q-38 -48 -26 -60 Q-18 -46 -12 -44 Q-10 -66 4 -78 Q14 -62 15 -44 Q22 -48 32 -58 Q38 -40 32 -20 Q2 -36 -30 -22 Z',
        gold,
      );
      gem(b, 4, -42, 6.4, b.look.cloth);
      gem(b, -18, -34, 3.4, jade);
      gem(b, 22, -34, 3.4, jade);
    },
  },
} satisfies Record<string, Gear>;

/**
 * It may stand below the table because the methods read it when they are called, after the module
 * has been evaluated. An entry that used it directly as a value would throw while the table is
 * being built.
 */
const purpleSilk: Tone = { light: '#d9a3ef', plain: '#8b3fb5', dark: '#521f74', deep: '#2c0f42' };

/**
 * The union of the keys in the table. It stays exact because satisfies checks the entries without
 * widening them to a plain record, so a misspelt name fails to compile.
 */
export type Headgear = keyof typeof headgear;

/**
 * Returns the entry typed as Gear, which lets a caller ask for back, covers or long even on
 * entries that do not define them. The object is the shared one from the table and should not be
 * changed.
 */
export const gearOf = (name: Headgear): Gear => headgear[name];
