/*
 * Draws everything that a figure can hold, from swords and banners to cups and shields, as flat
 * shapes around the grip. Negative y runs up from the hand and positive y down. The helpers at the
 * top build the parts that several weapons share, and each entry of the table lays such parts over
 * one another, so later calls cover earlier ones. The rig picks an entry by its key, turns it with
 * the bone of a hand, and also runs it to measure its reach. An entry must therefore draw the same
 * thing on each call and stay within 240 units of the hand.
 */
import {
  at,
  blue,
  bronze,
  clear,
  disc,
  fill,
  gold,
  inked,
  inside,
  orange,
  oval,
  scarlet,
  shade,
  write,
} from '../draw/pen';
import { type Brush, ball, black, cord, gem, line, part, seam, silver, steel, white, wood } from './brush';

/** A straight shaft, from `top` above the hand to `foot` below it. */
function shaft(b: Brush, top: number, foot: number, t = wood, width = 3): void {
  // `width` is half the thickness, so the usual 3 gives a shaft 6 units thick. `top` and `foot`
  // are y values, not lengths: −104 and 74 make a shaft of 178 units. To bring a weapon down to
  // the ground, the rig stretches the single unit below y 60. A shaft that goes past 61 and has no
  // ornament there can be lengthened without visible distortion.
  part(b, `M${-width} ${top} L${width} ${top} L${width} ${foot} L${-width} ${foot} Z`, t, 0.9);
}

/**
 * Call this after the blade. The guard covers y −10, where the blades used with it end, and so
 * hides their cut-off lower edge.
 */
function hilt(b: Brush, t = gold): void {
  part(b, 'M-3.6 -8 L3.6 -8 L3.6 18 L-3.6 18 Z', b.look.cloth, 0.8);
  part(b, 'M-15 -10 Q0 -17 15 -10 L12 -4 Q0 -10 -12 -4 Z', t, 0.8);
  ball(b, 0, 20, 4.6, t);
}

/** The horsehair below a blade. */
function tassel(b: Brush, y: number, t = scarlet): void {
  // The hair hangs from `y` down to `y + 37`, in three uneven points. With −102, as on the spear,
  // it ends at −65.
  part(
    b,
    `M-7 ${y} L7 ${y} C14 ${y + 10} 15 ${y + 22} 10 ${y + 33} L5 ${y + 25} L0 ${y + 37} L-5 ${y + 25} L-11 ${y + 32} C-15 ${y + 20} -13 ${y + 9} -7 ${y} Z`,
    t,
    0.7,
  );
  seam(
    b,
    `M-3 ${y + 4} Q-7 ${y + 14} -7 ${y + 23} M3 ${y + 4} Q7 ${y + 14} 7 ${y + 22}`,
    clear(t.deep, 0.5),
    0.5,
  );
  // The collar comes last because it hides both the flat top of the hair and the joint between
  // blade and shaft.
  part(b, `M-8 ${y - 3} L8 ${y - 3} L8 ${y + 4} L-8 ${y + 4} Z`, gold, 0.6);
}

/**
 * Moves the tones one step up, so that the light tone serves as the plain one and the plain one as
 * the dark. A blade thus looks brighter than other parts in the same metal. The overrides must
 * stand after the spread, or the original tones would win.
 */
const edge = (b: Brush, d: string, t = steel) => part(b, d, { ...t, plain: t.light, dark: t.plain }, 0.9);

/** A blade with two edges and a ridge. One side of the ridge is in shadow. */
function point(b: Brush, d: string, top: number, foot: number, t = steel): void {
  // The shadow is a plain rectangle to the right of x 0, cut to the outline `d`. It works for
  // blades that are centred on x 0 and reach less than 40 to the side. The 6 extra units cover
  // outlines that dip below `foot`: the spear passes −100, but its lowest corner is at −98.
  edge(b, d, t);
  inside(b.g, d, () =>
    fill(b.g, `M0 ${top} L40 ${top} L40 ${foot + 6} L0 ${foot + 6} Z`, clear(t.dark, 0.42)),
  );
  // The ridge begins 8 units below the tip, where the blade is already wide enough to hold the
  // line.
  seam(b, `M0 ${top + 8} L0 ${foot}`, clear(t.deep, 0.6), 0.45);
}

function flame(b: Brush, d: string, heart: string): void {
  const { g, pen } = b;
  // Both gradients start at the hand and run upwards, the outer one to −110 and the heart to −80.
  // The heart has no outline and fades out towards its top, so it blends into the outer flame.
  inked(g, d, shade(g, 0, 0, 0, -110, '#fff6c0', '#ffb02e', '#ee4a1c', '#b3201a'), '#7a1408', pen * 0.8);
  fill(g, heart, shade(g, 0, 0, 0, -80, '#ffffff', '#fff0a0', clear('#ffd040', 0)));
}

/** Feathers or leaves side by side around a grip. */
function feathers(b: Brush, light: string, dark: string, reach = 46, count = 7): void {
  // `reach` is the length of one feather, measured from a pivot 16 above the hand. The usual 46
  // puts the middle tip at y −62.
  const { g, pen } = b;
  part(b, 'M-2.4 -22 L2.4 -22 L2.4 16 L-2.4 16 Z', wood, 0.7);
  // Counting from `-half` to `half` keeps the fan symmetrical, even for an even count. Seven
  // feathers give −3 to 3, which at 19 degrees each spreads from −57 to 57. Nine spread from −76
  // to 76.
  const half = (count - 1) / 2;
  const d = `M-3 0 Q-12 ${-reach * 0.56} 0 ${-reach} Q12 ${-reach * 0.56} 3 0 Z`;
  for (let i = -half; i <= half; i++)
    at(g, 0, -16, 1, () => inked(g, d, shade(g, 0, -reach, 0, 0, light, dark), '#4c443e', pen * 0.6), i * 19);
  // The ball covers the pivot, where the roots of all feathers overlap.
  ball(b, 0, -19, 7, b.look.cloth);
}

/**
 * Heights of the rings on the ringblade. They must stay between −12 and −112, the ends of the
 * blade's back.
 */
const RINGS = [-54, -72, -90, -108];

/** Every weapon is drawn upright, with the hand at 0, 0. */
export const weapons = {
  // Draws nothing, but its key makes "none" a valid choice. The rig checks for that name and then
  // leaves out the main held piece.
  none() {},
  sword(b) {
    point(b, 'M-6.4 -10 L-6.4 -84 L0 -99 L6.4 -84 L6.4 -10 Z', -99, -10);
    hilt(b);
  },
  /** The sword of a ruler, as long as a man is tall. */
  longsword(b) {
    point(b, 'M-8.4 -12 L-8.4 -116 L0 -136 L8.4 -116 L8.4 -12 Z', -136, -12, silver);
    // A wide dark line with a narrow light one on it looks like inlaid gold. The light line is 2
    // units shorter at each end, so the dark one also frames its ends.
    seam(b, 'M0 -108 L0 -24', gold.dark, 1.3);
    seam(b, 'M0 -106 L0 -26', gold.light, 0.5);
    part(b, 'M-24 -18 Q-20 -8 0 -12 Q20 -8 24 -18 Q22 -2 8 -2 L-8 -2 Q-22 -2 -24 -18 Z', gold, 0.8);
    part(b, 'M-4.4 -2 L4.4 -2 L4.4 26 L-4.4 26 Z', black, 0.8);
    ball(b, 0, 30, 7);
    gem(b, 0, -9, 3.6);
  },
  saber(b) {
    // The blade curves, so it uses `edge` and a seam of its own. The straight ridge and shadow of
    // `point` would not follow the curve.
    edge(b, 'M-6 -10 C-12 -50 -8 -88 16 -116 C22 -86 14 -48 7 -10 Z');
    seam(b, 'M-2 -16 C-6 -50 0 -80 12 -102', steel.dark, 0.6);
    hilt(b);
    seam(b, 'M0 24 Q-10 34 -4 48', scarlet.plain, 1.6);
  },
  /** A broad blade with rings in its back. */
  ringblade(b) {
    edge(b, 'M-7 -12 L-11 -112 Q0 -126 30 -138 L32 -70 Q28 -28 9 -12 Z');
    seam(b, 'M-4 -20 L-6 -106', steel.dark, 0.7);
    // Each ring begins and ends at x −10, close to the blade's back, which runs from x −7 at the
    // bottom to −11 at the top.
    for (const y of RINGS) cord(b, `M-10 ${y} C-24 ${y - 8} -24 ${y + 8} -10 ${y + 3}`, gold.plain, 1.1);
    hilt(b, steel);
    seam(b, 'M0 24 Q-14 30 -12 50 M0 24 Q2 38 -4 52', scarlet.plain, 1.8);
  },
  spear(b) {
    shaft(b, -104, 74);
    point(b, 'M-9 -104 Q-13 -122 0 -152 Q13 -122 9 -104 L0 -98 Z', -152, -100);
    tassel(b, -102);
  },
  /** A silver spear. */
  dragonspear(b) {
    shaft(b, -112, 92, silver);
    point(b, 'M-9 -112 Q-17 -132 0 -176 Q17 -132 9 -112 L19 -100 L0 -107 L-19 -100 Z', -176, -108, silver);
    tassel(b, -106, white);
    ball(b, 0, 92, 5, silver);
  },
  /** Its head winds like a snake. */
  snakespear(b) {
    shaft(b, -94, 92, black, 3.6);
    edge(
      b,
      'M-7 -92 C-20 -104 6 -114 -6 -128 C-16 -142 4 -148 -6 -168 L2 -180 C18 -160 2 -152 12 -138 C22 -124 -2 -114 9 -92 Z',
    );
    part(b, 'M-12 -98 L13 -98 L9 -84 L-8 -84 Z', gold, 0.8);
    tassel(b, -86);
  },
  trident(b) {
    shaft(b, -96, 84, wood, 3.4);
    point(b, 'M-4 -96 L-6 -140 L0 -160 L6 -140 L4 -96 Z', -160, -98);
    // One prong is drawn twice, the second time mirrored across the shaft. The socket that follows
    // covers the inner ends of both.
    for (const flip of [1, -1])
      at(b.g, 0, 0, 1, () => edge(b, 'M2 -98 Q24 -100 26 -124 L20 -146 L36 -128 Q38 -92 4 -88 Z'), 0, flip);
    part(b, 'M-9 -98 L9 -98 L7 -84 L-7 -84 Z', gold, 0.8);
    tassel(b, -86, b.look.cloth);
  },
  halberd(b) {
    shaft(b, -110, 74);
    point(b, 'M-6 -106 Q-9 -126 0 -154 Q9 -126 6 -106 Z', -154, -106);
    edge(b, 'M5 -92 Q18 -94 22 -118 Q36 -96 22 -72 Q16 -82 5 -82 Z');
    tassel(b, -84);
  },
  /** A spear point between two crescent blades. */
  skyhalberd(b) {
    shaft(b, -112, 92, scarlet, 3.6);
    point(b, 'M-8 -108 Q-13 -136 0 -182 Q13 -136 8 -108 Z', -182, -108, silver);
    // Each pass draws the two struts and the crescent of one side. The point is already there, and
    // the gem and the tassel are laid over the middle afterwards.
    for (const flip of [1, -1])
      at(
        b.g,
        0,
        0,
        1,
        () => {
          part(b, 'M3 -96 L22 -102 L22 -94 L3 -88 Z M3 -118 L22 -122 L22 -114 L3 -110 Z', gold, 0.7);
          edge(b, 'M20 -140 Q46 -108 20 -72 Q28 -92 22 -108 Q26 -122 20 -140 Z', silver);
        },
        0,
        flip,
      );
    gem(b, 0, -106, 6);
    tassel(b, -84, gold);
  },
  /** A short halberd, mostly one of a pair. */
  hook(b) {
    // The shaft ends 34 below the hand. The rig moves the grip only on weapons that reach more
    // than 40 below it, so this one keeps its place in the hand.
    shaft(b, -72, 34, black, 3.4);
    point(b, 'M-5 -70 Q-8 -88 0 -110 Q8 -88 5 -70 Z', -110, -70);
    edge(b, 'M3 -66 Q22 -62 34 -78 Q32 -46 4 -48 Z');
    part(b, 'M-8 -46 L8 -46 L6 -36 L-6 -36 Z', gold, 0.8);
  },
  blade(b) {
    shaft(b, -66, 74);
    edge(b, 'M-6 -64 Q-16 -100 4 -142 Q36 -116 26 -80 Q20 -66 6 -64 Z');
    seam(b, 'M4 -128 Q24 -108 18 -78', b.look.cloth.plain);
    part(b, 'M-11 -68 L13 -68 L9 -54 L-8 -54 Z', gold, 0.8);
  },
  /** The large curved blade with the green dragon. */
  crescent(b) {
    shaft(b, -62, 96, b.look.cloth, 4);
    // Kept in a constant because the same outline serves twice, as the blade and as the clip for
    // what is painted on it. It rises to y −192, higher than the outline of any other weapon here.
    const moon =
      'M-7 -66 C-13 -86 -15 -104 -11 -120 L-32 -132 L-9 -138 C-4 -160 8 -178 27 -192 C28 -183 34 -177 43 -174 C64 -146 60 -104 36 -80 C28 -72 19 -66 11 -62 Z';
    edge(b, moon, silver);
    inside(b.g, moon, () => {
      // This bright strip along the cutting edge runs past the outline in places, and the clip
      // trims it.
      fill(b.g, 'M44 -176 C66 -146 62 -104 36 -78 L24 -70 C46 -98 50 -138 32 -172 Z', '#ffffff');
      seam(
        b,
        'M32 -172 C36 -164 44 -160 42 -150 C40 -142 48 -136 46 -126 C42 -118 46 -108 40 -100 C34 -94 36 -84 26 -72',
        clear(silver.dark, 0.9),
        0.5,
      );
    });
    // The dragon winds along the back of the blade.
    for (const [colour, width] of [
      [b.look.cloth.deep, 1.9],
      [b.look.cloth.plain, 1.2],
      [b.look.cloth.light, 0.35],
    ] as const)
      seam(
        b,
        'M6 -86 C-10 -98 22 -108 10 -120 C-4 -132 26 -140 21 -156 M21 -156 C15 -162 22 -172 28 -164 C30 -160 26 -156 21 -156 M24 -168 L20 -176 M28 -165 L34 -171',
        colour,
        width,
      );
    // The golden dragon's head holds the blade between its jaws.
    for (const d of ['M-15 -58 C-30 -54 -34 -66 -30 -78', 'M15 -58 C30 -54 34 -66 30 -78'])
      cord(b, d, gold.plain, 1.5, gold.light);
    // Painted after the blade and the two horns, so that it covers their lower ends.
    part(
      b,
      'M-10 -40 L-14 -52 C-23 -58 -24 -70 -17 -79 L-13 -91 L-7 -79 L0 -73 L8 -79 L14 -92 L18 -79 C25 -70 23 -58 14 -52 L10 -40 Z',
      gold,
      0.9,
    );
    seam(
      b,
      'M-17 -66 Q-9 -74 -3 -65 M17 -66 Q9 -74 3 -65 M-6 -50 Q0 -46 6 -50 M0 -64 L0 -56',
      gold.deep,
      0.7,
    );
    for (const x of [-9, 9]) fill(b.g, oval(x, -62.5, 3, 2.1), scarlet.plain);
    for (const x of [-4.4, 4.4]) edge(b, `M${x - 2} -76 L${x + 2} -76 L${x} -83 Z`);
    tassel(b, -40);
    part(b, 'M-5 92 L5 92 L0 112 Z', silver, 0.8);
  },
  axe(b) {
    shaft(b, -88, 60);
    for (const flip of [1, -1])
      at(b.g, 0, 0, 1, () => edge(b, 'M3 -78 Q14 -76 28 -92 Q44 -64 28 -36 Q14 -52 3 -50 Z'), 0, flip);
    ball(b, 0, -64, 8);
  },
  pickaxe(b) {
    shaft(b, -84, 60, wood, 3.6);
    edge(b, 'M-46 -56 Q-30 -92 0 -94 Q30 -92 46 -56 Q24 -74 0 -74 Q-24 -74 -46 -56 Z');
    part(b, 'M-7 -98 L7 -98 L6 -70 L-6 -70 Z', steel, 0.8);
  },
  /** A single large blade on a long shaft. */
  greataxe(b) {
    shaft(b, -128, 92, wood, 4);
    // The broad blade and the spike behind it differ, so nothing is mirrored here. Both start 4
    // from the middle, and the gold socket, 8 wide on each side, hides those ends.
    edge(b, 'M4 -122 Q26 -116 44 -146 Q78 -98 42 -44 Q28 -76 4 -74 Z');
    seam(b, 'M46 -134 Q66 -98 42 -58', steel.dark, 0.8);
    edge(b, 'M-4 -112 L-30 -98 L-4 -84 Z');
    part(b, 'M-8 -126 L8 -126 L8 -70 L-8 -70 Z', gold, 0.9);
    gem(b, 0, -98, 5, blue);
    edge(b, 'M-5 -128 L0 -150 L5 -128 Z');
  },
  /** A golden ball on a shaft. */
  maul(b) {
    shaft(b, -96, 56, wood, 4.4);
    // With its centre at −122 and a radius of 35, the ball spans −157 to −87. The seams on it run
    // from −156 to −88 and so stay just inside.
    ball(b, 0, -122, 35);
    seam(b, 'M0 -156 Q-34 -122 0 -88 M0 -156 Q34 -122 0 -88 M0 -156 L0 -88', clear(gold.deep, 0.8));
    part(b, 'M-10 -96 L10 -96 L7 -80 L-7 -80 Z', steel, 0.9);
    ball(b, 0, 58, 6, steel);
  },
  /** A club with spikes. */
  fangclub(b) {
    // Gives five pairs of side spikes, at −130, −114, −98, −82 and −66. They come before the body,
    // whose edge then lies over their bases.
    for (let y = -130; y <= -64; y += 16) {
      edge(b, `M-14 ${y - 5} L-32 ${y} L-14 ${y + 6} Z`);
      edge(b, `M14 ${y - 5} L32 ${y} L14 ${y + 6} Z`);
    }
    part(b, 'M-12 -54 L-18 -128 Q0 -154 18 -128 L12 -54 Z', black);
    // The four front spikes, at −124, −106, −88 and −70, must follow the body, or it would hide
    // them.
    for (let y = -124; y <= -70; y += 18) edge(b, `M-5 ${y} L0 ${y - 12} L5 ${y} Z`);
    shaft(b, -54, 62, wood, 3.6);
    part(b, 'M-13 -58 L13 -58 L9 -48 L-9 -48 Z', gold, 0.8);
  },
  /** An iron rod with joints like bamboo. */
  ironrod(b) {
    part(b, 'M-6 -12 L-5 -126 L0 -136 L5 -126 L6 -12 Z', steel);
    // Six joints, from −112 to −32. The next would be at −16, where the guard of the hilt begins,
    // and the strict comparison leaves it out.
    for (let y = -112; y < -16; y += 16) part(b, `M-9 ${y} L9 ${y} L9 ${y + 5} L-9 ${y + 5} Z`, gold, 0.7);
    hilt(b, steel);
  },
  /** The anchor of a ship. */
  anchor(b) {
    // The rope comes first, so that the ring at the foot of the anchor is painted over its upper
    // end.
    cord(b, 'M0 60 C-20 70 -6 88 -22 96 C-34 102 -24 116 -38 118', steel.plain, 2.2, steel.light);
    shaft(b, -108, 46, steel, 4.6);
    edge(
      b,
      'M-6 -108 L6 -108 Q34 -108 44 -76 L54 -80 L46 -44 L22 -68 L32 -72 Q24 -92 0 -92 Q-24 -92 -32 -72 L-22 -68 L-46 -44 L-54 -80 L-44 -76 Q-34 -108 -6 -108 Z',
    );
    part(b, 'M-18 26 L18 26 L18 34 L-18 34 Z', steel, 0.9);
    cord(b, 'M-7 54 C-7 42 7 42 7 54 C7 66 -7 66 -7 54', steel.plain, 2);
  },
  bow(b) {
    // The string precedes the bow, whose tips then cover its ends.
    seam(b, 'M-16 -62 L-16 62', '#fff8e0', 0.8);
    cord(b, 'M-16 -64 Q10 -56 6 -20 Q4 0 6 20 Q10 56 -16 64', b.look.cloth.dark, 2.1, gold.light);
  },
  /** A crossbow that lies across the arm. */
  crossbow(b) {
    // Unlike the upright weapons, this one points along positive x. A weapon angle of 0, as in the
    // "aim" stance, therefore holds it level. The string is drawn back to x −14.
    seam(b, 'M38 -34 L-14 0 L38 34', '#fff8e0', 0.7);
    part(b, 'M-30 -5 L48 -4 L48 4 L-30 6 L-34 16 L-42 14 L-38 -4 Z', wood, 0.9);
    seam(b, 'M-12 0 L52 0', steel.light, 1);
    edge(b, 'M50 -5 L68 0 L50 5 Z');
    cord(b, 'M34 -38 Q54 -20 46 0 Q54 20 34 38', b.look.cloth.dark, 2.2, gold.light);
    part(b, 'M-8 6 L0 6 L-2 18 L-8 16 Z', steel, 0.7);
  },
  /** Taller than the archer, with an arrow on the string. */
  longbow(b) {
    seam(b, 'M-26 -98 L-46 0 L-26 98', '#fff8e0', 0.9);
    // Two strokes of the same length, the wide one in the line colour and the narrow one in wood,
    // give the arrow an outline.
    seam(b, 'M-50 0 L46 0', line, 2.2);
    seam(b, 'M-50 0 L46 0', wood.light, 1);
    edge(b, 'M40 -7 L62 0 L40 7 Z');
    part(b, 'M-52 0 L-62 -8 L-46 -8 L-38 0 L-46 8 L-62 8 Z', scarlet, 0.6);
    cord(b, 'M-26 -100 C-8 -104 14 -64 6 -16 Q4 0 6 16 C14 64 -8 104 -26 100', gold.plain, 3, gold.light);
    part(b, 'M0 -16 L12 -16 L12 16 L0 16 Z', b.look.cloth, 0.8);
    for (const y of [-99, 99]) ball(b, -27, y, 5, scarlet);
  },
  fan: (b) => feathers(b, '#ffffff', '#dcd7cd'),
  /** White crane feathers. It is the largest of the fans. */
  cranefan(b) {
    // With feathers of 66, the middle tip is 82 above the hand.
    feathers(b, '#ffffff', '#d3e2e6', 66, 9);
    seam(b, 'M0 16 Q-8 28 -2 44', b.look.cloth.plain, 1.6);
  },
  darkfan: (b) => feathers(b, '#7d7396', '#2a2238', 60, 9),
  /** Silk on a round frame. */
  moonfan(b) {
    part(b, 'M-2.6 -24 L2.6 -24 L2.6 26 L-2.6 26 Z', gold, 0.7);
    const { g, pen } = b;
    inked(
      g,
      disc(0, -48, 28),
      shade(g, -20, -74, 20, -22, '#ffffff', '#ffe9f2', b.look.cloth.light),
      gold.dark,
      pen * 1.5,
    );
    // Five petals, 72 degrees apart, around a point slightly off the middle of the disc. The
    // golden centre covers the place where they meet.
    for (let i = 0; i < 5; i++)
      at(g, 4, -46, 1, () => fill(g, oval(0, -7, 4.4, 6.4), b.look.cloth.plain), i * 72);
    fill(g, disc(4, -46, 3), gold.plain);
    seam(b, 'M0 26 Q-8 38 -3 54', b.look.cloth.plain, 1.8);
  },
  staff(b) {
    shaft(b, -84, 70);
    gem(b, 0, -98, 15, b.look.cloth);
    seam(b, 'M-18 -84 Q-26 -112 0 -120 M18 -84 Q26 -112 6 -120', gold.plain, 2);
  },
  /** A staff with nine joints and paper spells. */
  spellstaff(b) {
    const { g, pen } = b;
    shaft(b, -120, 92, wood, 4);
    // Nine joints, from −112 to 80. One is at 56 and the next at 80, so y 60, where the rig
    // stretches a shaft, stays free. Moving them could smear a joint over the added length.
    for (let y = -112; y < 90; y += 24) seam(b, `M-4 ${y} L4 ${y}`, wood.deep, 1.2);
    cord(b, 'M0 -120 C-34 -128 -30 -172 0 -172 C30 -172 34 -128 0 -120', gold.plain, 2.4, gold.light);
    gem(b, 0, -148, 9, orange);
    for (const [x, turn] of [
      [-20, 12],
      [18, -10],
    ] as const)
      at(
        g,
        x,
        -126,
        1,
        () => {
          // These coordinates are measured from the upper end of the paper, so each slip hangs
          // from y −126 and tilts about that point.
          inked(g, 'M-8 0 L8 0 L8 44 L-8 44 Z', '#fde58a', line, pen * 0.7);
          write(g, '敕', 0, 13, { size: 14, fill: '#b3201a', width: 0 });
          seam(b, 'M-4 24 L4 26 L-3 32 L4 38', '#b3201a', 0.7);
        },
        turn,
      );
  },
  /** A crook with a young phoenix on it. */
  phoenixstaff(b) {
    cord(
      b,
      'M0 92 L0 -100 C0 -150 -44 -146 -40 -116 C-38 -100 -20 -102 -22 -114',
      wood.plain,
      2.8,
      wood.light,
    );
    part(
      b,
      'M-12 -128 C-26 -152 -2 -176 14 -164 L28 -160 L16 -152 C20 -138 8 -130 2 -124 C14 -118 30 -122 40 -108 C22 -104 2 -108 -12 -128 Z',
      orange,
      0.9,
    );
    seam(b, 'M4 -166 Q-4 -180 -14 -178 M8 -166 Q8 -182 0 -188', scarlet.plain, 1.5);
    fill(b.g, disc(12, -158, 2.4), line);
  },
  /** A burning blade. */
  firesword(b) {
    flame(
      b,
      'M-7 -10 C-24 -40 -6 -54 -16 -76 C-4 -76 -8 -104 2 -132 C8 -108 22 -102 16 -80 C26 -66 12 -46 20 -34 C16 -24 12 -16 7 -10 Z',
      'M-3 -12 C-8 -40 2 -60 2 -92 C10 -62 8 -36 4 -12 Z',
    );
    // The hilt follows the flame, to cover its flat lower end.
    hilt(b);
  },
  /** The banner that is carried in front of an army. */
  banner(b) {
    const { g, pen, look } = b;
    shaft(b, -164, 96, wood, 3.4);
    // The cloth flies towards negative x, away from the side that the figure faces, and starts at
    // the edge of the shaft.
    const cloth = 'M-3 -156 C-34 -172 -60 -138 -112 -156 L-92 -126 L-110 -92 C-62 -78 -38 -108 -3 -92 Z';
    part(b, cloth, look.cloth);
    seam(b, 'M-8 -149 C-36 -162 -60 -131 -98 -146 M-8 -98 C-38 -112 -62 -86 -98 -98', gold.light, 0.9);
    inked(g, disc(-44, -124, 19), '#fff6dc', line, pen * 0.6);
    // The sign comes from the figure's look, so one drawing serves every army. It shares its
    // centre with the disc, and the two must be moved together.
    write(g, look.emblem, -44, -124, { size: 28, fill: look.cloth.deep, width: 0 });
    edge(b, 'M-6 -162 L0 -186 L6 -162 Z');
  },
  oar(b) {
    shaft(b, -84, 92, wood, 3.8);
    part(b, 'M-5 -82 C-18 -100 -18 -150 -10 -170 Q0 -178 10 -170 C18 -150 18 -100 5 -82 Z', wood);
    seam(b, 'M0 -164 L0 -90', wood.dark, 0.8);
    part(b, 'M-12 -112 L12 -112 L12 -102 L-12 -102 Z', b.look.cloth, 0.7);
  },
  /** A large writing brush. */
  brush(b) {
    // Only two tones are replaced, so the handle is paler than other wood but keeps its darker
    // ones.
    shaft(b, -92, 86, { ...wood, light: '#f0d79a', plain: '#c99b52' }, 4.4);
    for (const y of [-40, 40]) seam(b, `M-4 ${y} L4 ${y}`, wood.dark, 1.2);
    part(b, 'M-9 -104 L9 -104 L8 -86 L-8 -86 Z', gold, 0.8);
    part(b, 'M-12 -104 C-24 -134 -8 -154 2 -180 C10 -156 24 -134 12 -104 Z', white);
    // The ink lies over the upper part of the white hair, so it has to come second.
    part(
      b,
      'M-13 -140 C-8 -154 -2 -166 2 -180 C8 -164 16 -152 17 -138 Q8 -130 2 -140 Q-6 -130 -13 -140 Z',
      black,
      0.5,
    );
    ball(b, 0, 88, 6, scarlet);
  },
  /** Bamboo slips, open to be read. */
  slips(b) {
    for (let i = -4; i <= 4; i++) {
      // Nine slips, 9 wide and 9 apart, touch without gaps. The square term raises the middle in
      // an arch: slip 0 is at y −28, and slips −4 and 4 are at −20.
      const [x, y] = [i * 9, -20 - (16 - i * i) * 0.5];
      part(
        b,
        `M${x - 4.5} ${y - 22} L${x + 4.5} ${y - 22} L${x + 4.5} ${y + 24} L${x - 4.5} ${y + 24} Z`,
        bamboo,
        0.7,
      );
      seam(b, `M${x} ${y - 16} L${x} ${y + 16}`, line, 0.5);
    }
    seam(b, 'M-40 -34 Q0 -46 40 -34 M-40 -8 Q0 -20 40 -8', scarlet.plain, 0.9);
  },
  gourd(b) {
    cord(b, 'M0 -6 Q-16 0 -10 20', scarlet.plain, 1.4);
    part(
      b,
      'M-7 -74 L7 -74 L8 -64 C24 -58 22 -40 12 -36 C36 -28 34 8 0 10 C-34 8 -36 -28 -12 -36 C-22 -40 -24 -58 -8 -64 Z',
      orange,
    );
    part(b, 'M-6 -82 L6 -82 L7 -72 L-7 -72 Z', scarlet, 0.7);
    seam(b, 'M-14 -38 Q0 -32 14 -38', scarlet.plain, 2);
    seam(b, 'M-16 -20 Q-22 -8 -14 0', clear('#ffffff', 0.7), 1.4);
  },
  /** A crooked stick with medicine hanging from it. */
  healstaff(b) {
    cord(b, 'M4 92 C-4 40 6 -20 0 -70 C-4 -110 20 -128 34 -112', wood.plain, 2.8, wood.light);
    seam(b, 'M34 -112 L36 -96', line, 0.9);
    // The gourd is reused at 0.62 of its size. Its stopper, at −82 in its own drawing, lands at
    // about −44 − 51 = −95, where the string from the crook ends.
    at(b.g, 36, -44, 0.62, () => weapons.gourd(b));
  },
  cup(b) {
    part(b, 'M-18 -26 Q0 -20 18 -26 Q18 -4 5 0 L5 10 L14 16 L-14 16 L-5 10 L-5 0 Q-18 -4 -18 -26 Z', gold);
    b.g.save();
    // The dark oval on the rim shows the inside of the cup, so it is painted over the body.
    inked(b.g, oval(0, -26, 18, 5), scarlet.dark, line, b.pen * 0.7);
    b.g.restore();
    gem(b, 0, -12, 4);
  },
  /** A burner for incense. */
  censer(b) {
    // The hand holds the top of the chains, so the burner hangs at positive y, below the grip, and
    // only the smoke rises above it.
    seam(b, 'M0 0 L-14 22 M0 0 L14 22', gold.dark, 1);
    part(b, 'M-20 24 Q0 16 20 24 Q28 52 0 54 Q-28 52 -20 24 Z', bronze);
    part(b, 'M-18 24 Q0 4 18 24 Z', gold, 0.8);
    seam(b, 'M-4 8 C-22 -8 6 -20 -8 -40 C-18 -54 2 -60 -2 -76', clear('#ffffff', 0.7), 2.2);
  },
  /** An iron shield as large as a door. */
  tower(b) {
    const { g, pen, look } = b;
    // A shield is centred on the hand instead of rising from it. The rig paints a figure's
    // `shield` after the near hand, which therefore disappears behind it.
    part(b, 'M-42 -66 Q0 -84 42 -66 L44 62 Q0 84 -44 62 Z', look.armour, 1.2);
    part(b, 'M-32 -54 Q0 -68 32 -54 L34 52 Q0 68 -34 52 Z', look.cloth, 0.9);
    for (const [x, y] of [
      [-37, -58],
      [37, -58],
      [-38, 56],
      [38, 56],
      [-39, 0],
      [39, 0],
    ] as const)
      ball(b, x, y, 4.4);
    inked(g, disc(0, 0, 24), shade(g, -14, -20, 14, 20, gold.light, gold.plain, gold.dark), line, pen);
    write(g, look.emblem, 0, 0, { size: 32, fill: look.cloth.deep, width: 0 });
  },
  round(b) {
    const { look } = b;
    // The discs go from large to small, as each covers the middle of the one before.
    ball(b, 0, 0, 42, look.armour);
    ball(b, 0, 0, 30, look.cloth);
    ball(b, 0, 0, 11);
    // Eight studs, 45 degrees apart. Their distance of 36 is halfway between the inner disc at 30
    // and the rim at 42.
    for (let i = 0; i < 8; i++) at(b.g, 0, 0, 1, () => ball(b, 0, -36, 3.4), i * 45);
  },
  zither(b) {
    part(b, 'M-14 -96 Q0 -104 14 -96 L18 60 Q0 70 -18 60 Z', wood);
    part(b, 'M-14 -84 L14 -84 L14 -76 L-14 -76 Z', gold, 0.7);
    // Five strings, from x −9 to 9. The factor spreads them to ±11.25 at the lower end, since the
    // body widens there too.
    for (let x = -9; x <= 9; x += 4.5) seam(b, `M${x} -80 L${x * 1.25} 56`, '#fff4d0', 0.4);
  },
} satisfies Record<string, (b: Brush) => void>;

/**
 * Stands below the table that uses it. This works because the slips read it only when they are
 * drawn, after the module has loaded.
 */
const bamboo = { light: '#fff1c4', plain: '#e2c27c', dark: '#a8813e', deep: '#5c4218' };

/**
 * The table is checked with `satisfies` and not given a wider type, so its exact keys survive
 * here. A new entry becomes a valid weapon without any other change to this type.
 */
export type Weapon = keyof typeof weapons;
