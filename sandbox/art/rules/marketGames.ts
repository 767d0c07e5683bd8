/*
 * Paints the pictures of three small games: felling a tree, throwing a lasso and digging in rock.
 * Each picture is a rule that ties a name pattern to a size and a painter, and the list at the end
 * gathers them. Painters get a pen with a width and height and work from back to front, so the
 * order of calls decides what covers what. Where a picture has variants, the digit caught in its
 * name reaches the painter as a number. The palettes and the rope ring near the top are shared by
 * several painters.
 */
import { clearing, gallery, lowGround, pasture } from '../draw/gameGrounds';
import { drawMotif } from '../draw/motifs';
import { bronzeEdge, glint, halo, lifted, seal } from '../draw/ornaments';
import { barFill, slip } from '../draw/panels';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  green,
  grey,
  ink,
  inked,
  inside,
  jade,
  mix,
  oval,
  type Pen,
  poly,
  random,
  red,
  shade,
  stroke,
  strokes,
  type Tone,
  texture,
} from '../draw/pen';
import { type Rule, range } from './rule';

const BARK = { light: '#c08a58', plain: '#8a5a36', dark: '#5a3620', deep: '#2e1a10' };
const CUT = { light: '#ffe9b8', plain: '#edc488', dark: '#b98750' };

/** A piece of the trunk. It joins the pieces above and below. */
function trunk(g: Pen, w: number, h: number) {
  // The shape runs the full height, from 0 to h, and leaves a margin only at the sides, so stacked
  // pieces meet without a gap.
  const shape = box(4, 0, w - 8, h);
  fill(g, shape, shade(g, 0, 0, w, 0, BARK.dark, BARK.light, BARK.plain, BARK.dark, BARK.deep));
  inside(g, shape, () => {
    // Grooves start in the upper 80% and are 18 to 58 long. With h 152 one can start at 121 and
    // reach past the lower edge, so they are drawn through `inside` with the trunk's shape.
    const next = random('bark');
    for (let i = 0; i < 30; i++) {
      const x = 8 + next() * (w - 16);
      const y = next() * h * 0.8;
      const long = 18 + next() * 40;
      stroke(
        g,
        `M${x} ${y} q${next() * 6 - 3} ${long / 2} ${next() * 4 - 2} ${long}`,
        clear(BARK.deep, 0.6),
        3,
      );
      // The lit side of the groove: 2.6 to the right, 3 lower and 6 shorter. It draws its own
      // random bend, so the two lines are not exact parallels.
      stroke(
        g,
        `M${x + 2.6} ${y + 3} q${next() * 6 - 3} ${long / 2} ${next() * 4 - 2} ${long - 6}`,
        clear('#e6b47c', 0.4),
        1.6,
      );
    }
    // A growth ring separates this piece from the next.
    stroke(g, `M0 ${h - 7} Q${w / 2} ${h + 7} ${w} ${h - 7}`, clear(BARK.deep, 0.75), 5);
    // The middle of such a curve lies halfway between its ends and its control point. With h 152
    // the dark ring sinks from 145 to 152, the very edge, and this light line from 140 to 147,
    // just above it.
    stroke(g, `M0 ${h - 12} Q${w / 2} ${h + 2} ${w} ${h - 12}`, clear('#f0c48c', 0.35), 2);
  });
  // Only the sides get an outline. Stroking the whole shape would put a black line across every
  // joint.
  for (const x of [4, w - 4]) stroke(g, `M${x} 0 L${x} ${h}`, ink.black, 5);
}

/** A branch that grows to the right. */
function branch(g: Pen, w: number, h: number, kind: number) {
  // All heights below are measured from this line, where the branch leaves the trunk. Kind 1 lifts
  // its tip 34 above it, other kinds only 16.
  const y = h * 0.56;
  const tip = kind === 1 ? -34 : -16;
  g.lineCap = 'round';
  // Black goes first, 8 wider, which leaves a rim of 4 on both sides. Each pass draws both limbs,
  // so the rim of the twig never cuts across the wood of the main limb.
  for (const [colour, more] of [
    [ink.black, 8],
    [BARK.plain, 0],
  ] as const) {
    stroke(g, `M0 ${y} Q${w * 0.4} ${y + 10} ${w * 0.8} ${y + tip}`, colour, 30 + more);
    stroke(g, `M${w * 0.4} ${y} Q${w * 0.54} ${y + 20} ${w * 0.66} ${y + 30}`, colour, 14 + more);
  }
  stroke(g, `M2 ${y - 7} Q${w * 0.4} ${y + 3} ${w * 0.78} ${y + tip - 6}`, clear('#f0c48c', 0.6), 5);
  const next = random(`branch${kind}`);
  // Each entry holds the share of the width, the offset from the branch line and the radius. Kinds
  // other than 1 hang their leaves 6 lower, to suit the flatter limb.
  const clusters = [
    [0.42, -30, 27],
    [0.62, -40, 34],
    [0.8, -24, 34],
    [0.68, 22, 25],
    [0.9, -2, 22],
  ] as const;
  // All dark backs are painted before any leaves. Done cluster by cluster, the back of one would
  // cover the leaves of its neighbour.
  for (const [share, dy, r] of clusters)
    fill(g, oval(w * share, y + dy + (kind === 1 ? 0 : 6), r + 4, r * 0.78 + 4), '#0f2a1a');
  for (const [share, dy, r] of clusters) {
    const [x, cy] = [w * share, y + dy + (kind === 1 ? 0 : 6)];
    fill(g, oval(x, cy, r, r * 0.78), shade(g, 0, cy - r, 0, cy + r, '#a4d666', '#4f9a42', '#23602f'));
    for (let i = 0; i < 9; i++) {
      // Light leaves spread evenly to both sides but lean upwards: from 0.6 r above the middle to
      // 0.4 r below it.
      const [lx, ly] = [x + (next() - 0.5) * r * 1.5, cy + (next() - 0.6) * r];
      fill(g, oval(lx, ly, 6, 3, next() * 3), clear('#dff59a', 0.6));
    }
  }
}

/** What remains of the tree: its roots, and the pale cut below the trunk. */
function stump(g: Pen, w: number, h: number) {
  fill(g, oval(w / 2, h * 0.74, w * 0.5, h * 0.24), clear(ink.black, 0.36));
  // The path is written for the registered size of 230 by 90. Only the right foot follows the
  // width, so another size needs new numbers here.
  const roots = `M42 20 L38 42 Q30 66 4 74 Q40 78 56 66 Q70 86 92 72 Q116 88 140 70 Q160 84 178 66 Q196 76 ${w - 4} 72 Q200 62 192 42 L188 20 Z`;
  inked(g, roots, shade(g, 30, 0, 200, 0, BARK.dark, BARK.light, BARK.plain, BARK.deep), ink.black, 4);
  // The cut lies over the flat upper edge of the roots at height 20 and hides it. The rings below
  // are flattened to a fifth, nearly the proportion of this oval (15 to 73).
  inked(g, oval(w / 2, 20, 73, 15), shade(g, 0, 6, 0, 34, CUT.light, CUT.plain), ink.black, 4);
  for (const r of [56, 38, 20]) stroke(g, oval(w / 2, 20, r, r * 0.2), clear(CUT.dark, 0.8), 2);
}

function cone(g: Pen, w: number, h: number) {
  halo(g, w / 2, h / 2, w * 0.62, '#ffec96', 10);
  const shape = oval(w / 2, h * 0.55, w * 0.32, h * 0.37);
  inked(g, shape, shade(g, w * 0.2, 0, w * 0.8, 0, '#e6a860', '#a8622c', '#683616'), ink.black, 3);
  inside(g, shape, () => {
    for (let row = 0; row < 6; row++)
      for (let i = -3; i < 4; i++) {
        // Odd rows shift by 4.5, half the spacing of 9, so the scales interlock like those of a
        // real cone.
        const [x, y] = [w / 2 + i * 9 + (row % 2) * 4.5, h * 0.24 + row * 8];
        stroke(g, `M${x - 5} ${y} L${x} ${y + 6} L${x + 5} ${y}`, clear('#3f1f0c', 0.8), 2);
      }
  });
  stroke(g, `M${w / 2} ${h * 0.18} L${w / 2} 2`, BARK.deep, 4);
  glint(g, w * 0.4, h * 0.4, 9);
}

/** A splinter of wood. */
function chip(g: Pen, w: number, h: number) {
  const shape = poly([
    [w * 0.1, h * 0.36],
    [w * 0.7, h * 0.16],
    [w * 0.92, h * 0.6],
    [w * 0.3, h * 0.84],
  ]);
  inked(g, shape, shade(g, 0, 0, 0, h, CUT.light, CUT.plain, BARK.plain), BARK.deep, 1.6);
}

/** A lacquered plate on a chain, for numbers. */
function board(g: Pen, w: number, h: number) {
  const shape = box(4, 4, w - 8, h - 8, 18);
  lifted(g, 5, 3, () => fill(g, shape, ink.black));
  fill(g, shape, shade(g, 0, 0, 0, h, '#8a4a2c', '#5a2a1a', '#3a1810'));
  texture(g, shape, 'wood', 0.5);
  bronzeEdge(g, shape, 0, h, 3.4);
}

function clockFace(g: Pen, w: number, h: number) {
  const [x, y, r] = [w / 2, h / 2, w / 2 - 5];
  lifted(g, 6, 3, () => fill(g, disc(x, y, r), ink.black));
  fill(g, disc(x, y, r), shade(g, 0, 0, 0, h, '#9c3b28', '#5c1c14'));
  bronzeEdge(g, disc(x, y, r), 0, h, 7);
  for (let i = 0; i < 12; i++) {
    // Angles run clockwise from twelve: i = 3 gives sin 1 and cos 0, a mark at the right. Every
    // third mark is 4 wide instead of 2. Hands are not part of this picture.
    const turn = (i * Math.PI) / 6;
    const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
    stroke(
      g,
      `M${x + sin * r * 0.78} ${y - cos * r * 0.78} L${x + sin * r * 0.66} ${y - cos * r * 0.66}`,
      bronze.light,
      i % 3 ? 2 : 4,
    );
  }
}

/** A large round button for the thumb, with the action on it. */
const thumb =
  (draw: (g: Pen, size: number) => void): Rule['draw'] =>
  (g, w, h, _, use) => {
    // The use is optional. Without one the button is drawn at rest. Pressed, it has a smaller
    // lift, a darker top colour and a fainter shine.
    const isDown = use?.state === 'down';
    const [x, y, r] = [w / 2, h / 2, w / 2 - 6];
    lifted(g, 8, isDown ? 2 : 6, () => fill(g, disc(x, y, r), ink.black));
    fill(g, disc(x, y, r), shade(g, 0, 0, 0, h, isDown ? '#8f2a1e' : '#ee7a4c', '#b4372a', '#64140f'));
    fill(g, oval(x, y - r * 0.44, r * 0.7, r * 0.36), clear('#fff0c8', isDown ? 0.06 : 0.22));
    bronzeEdge(g, disc(x, y, r), 0, h, 7);
    // The symbol is drawn around the origin, which is moved to the middle of the button. A button
    // 132 wide has r = 60, so the symbol gets a size of 78.
    at(g, x, y, 1, () => draw(g, r * 1.3));
  };

/** An axe that falls from the left or the right. */
const axe = (flip: number) =>
  thumb((g, size) =>
    at(
      g,
      0,
      0,
      size / 100,
      () => {
        // Coordinates assume a symbol about 100 across, which the scale of size / 100 fits to the
        // button. The handle comes first because the head covers its upper end. A flip of 1 serves
        // the left button and -1 the right.
        g.lineCap = 'round';
        strokes(g, 'M-32 40 Q-6 10 20 -26', [ink.black, 17], ['#c98f54', 10]);
        inked(
          g,
          'M2 -34 Q18 -50 34 -44 L28 -30 Q44 -14 48 10 Q26 14 6 -2 L-2 -14 Z',
          shade(g, 0, -46, 46, 10, '#ffffff', '#c4d0da', '#6f8090'),
          ink.black,
          5,
        );
        stroke(g, 'M46 6 Q28 10 10 -3', clear('#ffffff', 0.9), 3);
      },
      0,
      flip,
    ),
  );

const ROPE = { light: '#f6dca4', plain: '#d8ac68', dark: '#8a5a2c' };

/**
 * The ring is centred on the origin, so callers must move the pen first, as the lasso and the loop
 * do with `at`.
 */
function ropeRing(g: Pen, rx: number, ry: number, width: number) {
  stroke(g, oval(0, 0, rx, ry), ink.dark, width + 4);
  stroke(g, oval(0, 0, rx, ry), ROPE.plain, width);
  // The number of strands has to be even. Colours alternate, and with 34 the last strand is dark
  // and meets the light first one; an odd number would put two light strands side by side.
  for (let i = 0; i < 34; i++) {
    const turn = (i / 34) * Math.PI * 2;
    const [x, y] = [Math.cos(turn) * rx, Math.sin(turn) * ry];
    stroke(
      g,
      `M${x - 2} ${y - width * 0.36} L${x + 2} ${y + width * 0.36}`,
      i % 2 ? ROPE.dark : ROPE.light,
      1.8,
    );
  }
}

/**
 * Light and dark colour of the points badges, in the order of the digit in the name. A digit
 * beyond the list falls back to the first pair.
 */
const POINTS: readonly (readonly [string, string])[] = [
  ['#8fc46a', '#3c7434'],
  ['#7ab8ec', '#2a5c9c'],
  ['#ffb04a', '#c4401c'],
];

const STONE = { light: '#b49a84', plain: '#7d6656', dark: '#4c3c34' };

/** Rock that the player has not dug away yet. */
function cover(g: Pen, w: number, h: number, kind: number) {
  // The generator is named after the kind, so each cover asks for its own sequence. Every call of
  // `next` moves it on: adding or reordering calls changes all that is drawn later.
  const next = random(`cover${kind}`);
  const shape = box(3, 3, w - 6, h - 6, 14);
  lifted(g, 4, 3, () => fill(g, shape, ink.black));
  fill(g, shape, shade(g, 0, 0, 0, h, STONE.light, STONE.plain, STONE.dark));
  inside(g, shape, () => {
    for (let i = 0; i < 16; i++) {
      const [x, y, r] = [next() * w, next() * h, 18 + next() * 30];
      const points = Array.from({ length: 5 }, (_, k): [number, number] => {
        // Corners are 72 degrees apart and each is pushed on by less than 1 radian, about 57
        // degrees. They therefore keep their order round the centre, and the outline does not
        // cross itself.
        const turn = (k / 5) * Math.PI * 2 + next();
        return [x + Math.cos(turn) * r, y + Math.sin(turn) * r * 0.7];
      });
      fill(
        g,
        poly(points),
        shade(g, x - r, y - r, x + r, y + r, clear('#e6cdb0', 0.4), clear('#2c201a', 0.34)),
      );
    }
    // The crack starts near the top and falls in three steps of 16% to 30% of the height, so it
    // ends between 54% and 96%. After the second step it makes a side spur, 14 up and 14 down
    // again, which leaves the height unchanged.
    const from = [w * (0.2 + next() * 0.6), h * 0.06] as const;
    const bends = Array.from(
      { length: 3 },
      (_, i) =>
        `l${(next() - 0.5) * 46} ${h * (0.16 + next() * 0.14)}${i === 1 ? ` l${20 + next() * 24} -14 l${-20 - next() * 4} 14` : ''}`,
    );
    const crack = `M${from.join(' ')} ${bends.join(' ')}`;
    stroke(g, crack, clear(ink.black, 0.6), 4);
    stroke(g, crack, clear('#ffe6c0', 0.25), 1.4);
  });
  stroke(g, shape, ink.black, 3);
  stroke(g, box(6, 5, w - 12, h - 12, 12), clear('#ffe9c8', 0.3), 2);
}

/** Colours of what lies behind the rock: nothing, or a vein of stone, iron or jade. */
const VEINS = ['#3a2c26', '#6a5a4e', '#3f5566', '#2f6a54'];
function niche(g: Pen, w: number, h: number, kind: number) {
  const shape = box(3, 3, w - 6, h - 6, 14);
  fill(g, shape, '#1a120f');
  // Kinds count from 1, the list from 0. A number outside the list gets the first colour, the one
  // for an empty niche.
  const vein = VEINS[kind - 1] ?? VEINS[0]!;
  inside(g, shape, () => {
    fill(
      g,
      disc(w / 2, h * 0.5, w * 0.6),
      glowing(g, w / 2, h * 0.5, w * 0.6, mix(vein, '#ffe6b0', 0.22), vein, '#1a120f'),
    );
    fill(g, oval(w / 2, h * 0.88, w * 0.44, 14), clear(ink.black, 0.4));
  });
  stroke(g, shape, ink.black, 4);
  stroke(g, box(5, 6, w - 10, h - 10, 12), clear('#000000', 0.5), 5);
}

/**
 * Starts with plain stone, while `VEINS` starts with an empty niche. The same material is
 * therefore one number lower here: iron is ore 2 but niche 3.
 */
const ORES: readonly Tone[] = [
  { light: '#f0e6d6', plain: '#b8a48c', dark: '#7a6652', deep: '#40332a' },
  { light: '#dbe8f2', plain: '#7f98ac', dark: '#465c70', deep: '#202c38' },
  { light: '#d8fff0', plain: '#4fc79c', dark: '#1d7a62', deep: '#0c3d34' },
];

/** Crystals that grow out of a rock: plain stone, iron or jade. */
function ore(g: Pen, w: number, h: number, kind: number) {
  const tone = ORES[kind - 1] ?? ORES[0]!;
  // Puts the origin at the foot of the rock, so heights are negative. At 120 by 110 the scale is 1
  // and the foot lies at 99; the highest crystal, with its top at -90, ends 9 below the upper
  // edge.
  at(g, w / 2, h * 0.9, w / 120, () => {
    if (kind === 3) halo(g, 0, -48, 66, '#96ffd6', 12);
    fill(g, oval(0, 0, 52, 11), clear(ink.black, 0.45));
    inked(
      g,
      'M-50 2 L-42 -20 L-14 -30 L18 -28 L42 -18 L50 2 Q0 14 -50 2 Z',
      shade(g, 0, -30, 0, 8, STONE.light, STONE.plain, STONE.dark),
      ink.black,
      3.4,
    );
    // Each entry holds the foot's position, the height, half the width and the lean of the tip.
    // Later crystals cover earlier ones, so the short one in the middle comes last and stands in
    // front.
    const spikes: readonly (readonly [number, number, number, number])[] = [
      [-30, 44, 15, -20],
      [30, 48, 15, 18],
      [-10, 66, 17, -6],
      [12, 78, 19, 6],
      [-2, 40, 15, 0],
    ];
    for (const [x, high, wide, lean] of spikes) {
      const top = -high - 12;
      const [l, r, tip] = [x - wide, x + wide * 0.9, x + lean];
      // Sets how wide the shoulders below the tip are. Plain stone gets narrow ones and looks like
      // a splinter; iron and jade get broader, cut crystals.
      const facet = kind === 1 ? 0.34 : 0.6;
      inked(
        g,
        `M${l} -6 L${tip - wide * facet} ${top + 14} L${tip} ${top} L${tip + wide * facet} ${top + 16} L${r} -6 Z`,
        shade(g, l, 0, r, 0, tone.light, tone.plain, tone.dark),
        ink.black,
        3.2,
      );
      fill(
        g,
        `M${x - wide * 0.2} -6 L${tip - wide * 0.1} ${top + 18} L${tip} ${top + 2} L${tip + wide * 0.34} ${top + 18} L${x + wide * 0.5} -6 Z`,
        clear(tone.deep, 0.28),
      );
      stroke(g, `M${l + 5} -10 L${tip - wide * facet + 4} ${top + 18}`, clear('#ffffff', 0.7), 2.4);
    }
    // Sparkle rises with the kind: none on stone, one on iron, two on jade, which also has the
    // halo behind it.
    if (kind > 1) glint(g, -16, -62, 13, tone.light);
    if (kind > 2) glint(g, 24, -74, 16, '#ffffff');
  });
}

/** A rule for a picture of the games. With `count` there are that many of them, numbered from 1. */
const fixed = (name: string, size: [number, number], draw: Rule['draw'], count = 0): Rule => ({
  match: new RegExp(`^273g[13]_json\\.${name}${count ? '(\\d)' : ''}$`),
  ...(count > 0 && { keys: () => range(1, count).map((i) => `273g3_json.${name}${i}`) }),
  size,
  fixed: true,
  draw,
});

/**
 * `fixed` puts the name into a pattern unescaped, so a name may bring its own group, as
 * `branch(\\d)` and `db(\\d)` do; those list no keys. With a count the group is added for them:
 * `cover` with 4 catches a digit and lists `cover1` to `cover4`.
 */
export const marketGameRules: Rule[] = [
  { match: /^273g_db3_jpg$/, size: [640, 1136], draw: clearing },
  { match: /^273g_db4_jpg$/, size: [640, 1136], draw: pasture },
  { match: /^273g_db6_jpg$/, size: [640, 1136], draw: gallery },
  { match: /^273g_low3_jpg$/, size: [640, 212], draw: (g, w, h) => lowGround(g, w, h, 'clearing') },
  { match: /^273g_low4_jpg$/, size: [640, 212], draw: (g, w, h) => lowGround(g, w, h, 'pasture') },
  { match: /^273g_low6_jpg$/, size: [640, 212], draw: (g, w, h) => lowGround(g, w, h, 'gallery') },
  fixed('trunk', [150, 152], trunk),
  fixed('branch(\\d)', [220, 130], (g, w, h, [, kind]) => branch(g, w, h, Number(kind))),
  fixed('stump', [230, 90], stump),
  fixed('cone', [50, 62], cone),
  fixed('chip', [30, 30], chip),
  fixed('scoreBoard', [190, 64], board),
  fixed('clock', [100, 100], clockFace),
  fixed('axeLeft', [132, 132], axe(1)),
  fixed('axeRight', [132, 132], axe(-1)),
  fixed(
    'lasso',
    [140, 140],
    thumb((g, size) =>
      at(g, 0, 0, size / 100, () => {
        g.lineCap = 'round';
        // The loose end is drawn before the ring, which then covers the place where they join.
        strokes(g, 'M8 8 Q34 26 8 34 Q-22 42 -34 50', [ink.dark, 13], [ROPE.plain, 8]);
        at(g, 0, -12, 1, () => ropeRing(g, 36, 22, 9), -8);
      }),
    ),
  ),
  fixed('loop', [128, 74], (g, w, h) => at(g, w / 2, h / 2, 1, () => ropeRing(g, w / 2 - 8, h / 2 - 8, 8))),
  fixed('ring', [190, 70], (g, w, h) => {
    const shape = oval(w / 2, h / 2, w / 2 - 6, h / 2 - 6);
    fill(g, shape, 'rgba(255,244,170,.4)');
    // Both strokes share one dash pattern, so the wider dark dashes show as a rim of 1.5 beside
    // the light ones. The pattern stays on the pen until it is set back to an empty list;
    // otherwise later strokes would be dashed too.
    g.setLineDash([16, 9]);
    stroke(g, shape, clear('#7a3a10', 0.8), 7);
    stroke(g, shape, '#fff3b0', 4);
    g.setLineDash([]);
  }),
  fixed('dust', [40, 40], (g, w, h) =>
    fill(
      g,
      disc(w / 2, h / 2, w / 2),
      glowing(g, w / 2, h / 2, w / 2, 'rgba(255,240,204,.95)', 'rgba(222,188,130,.7)', 'rgba(210,170,110,0)'),
    ),
  ),
  fixed('db(\\d)', [62, 62], (g, w, h, [, rank]) => {
    const [light, dark] = POINTS[Number(rank) - 1] ?? POINTS[0]!;
    lifted(g, 4, 3, () => fill(g, disc(w / 2, h / 2, w / 2 - 5), ink.black));
    fill(g, disc(w / 2, h / 2, w / 2 - 5), shade(g, 0, 0, 0, h, light, dark));
    bronzeEdge(g, disc(w / 2, h / 2, w / 2 - 5), 0, h, 4);
  }),
  fixed('mark', [40, 40], (g, w, h) => {
    fill(g, disc(w / 2, h / 2, w / 2 - 2), shade(g, 0, 0, 0, h, gold.plain, gold.dark));
    bronzeEdge(g, disc(w / 2, h / 2, w / 2 - 3), 0, h, 3);
  }),
  fixed('ownPlace', [556, 84], (g, w, h) => slip(g, w, h, gold)),
  fixed('best', [120, 70], (g, w, h) =>
    at(g, w / 2, h / 2, 1, () => seal(g, 0, 0, 64, '新高', red.plain), 10),
  ),

  fixed('cover', [188, 134], (g, w, h, [, kind]) => cover(g, w, h, Number(kind)), 4),
  fixed('g3_kdb', [188, 134], (g, w, h, [, kind]) => niche(g, w, h, Number(kind)), 4),
  fixed('g3_ore', [120, 110], (g, w, h, [, kind]) => ore(g, w, h, Number(kind)), 3),
  fixed('pickaxe', [96, 96], (g, w, h) => drawMotif(g, 'pickaxe', w / 2, h / 2, w * 0.96)),
  fixed('energy', [44, 44], (g, w, h) => {
    fill(g, disc(w / 2, h / 2, w * 0.46), shade(g, 0, 0, 0, h, jade.plain, jade.deep));
    bronzeEdge(g, disc(w / 2, h / 2, w * 0.46), 0, h, 2.4);
    drawMotif(g, 'bolt', w / 2, h / 2, w * 0.74, green);
  }),
  fixed('stone', [34, 34], (g, w, h) => {
    const shape = poly([
      [w * 0.12, h * 0.5],
      [w * 0.4, h * 0.12],
      [w * 0.86, h * 0.3],
      [w * 0.8, h * 0.8],
      [w * 0.3, h * 0.88],
    ]);
    inked(g, shape, shade(g, 0, 0, w, h, STONE.light, STONE.plain, STONE.dark), ink.black, 2);
  }),
  fixed('spark', [40, 40], (g, w, h) => glint(g, w / 2, h / 2, w / 2, '#fff0a0')),
  fixed('track', [392, 56], (g, w, h) => {
    const shape = box(4, 4, w - 8, h - 8, 12);
    lifted(g, 5, 3, () => fill(g, shape, ink.black));
    fill(g, shape, shade(g, 0, 0, 0, h, '#2a1c18', '#54403a', '#2a1c18'));
    // Marks stand at 24, 41.5, 59 and so on while x is below w - 12. At a width of 392 that makes
    // 21 marks, the last at 374.
    for (let x = 24; x < w - 12; x += 17.5) stroke(g, `M${x} 14 L${x} ${h - 14}`, clear('#fff0cf', 0.14), 2);
    bronzeEdge(g, shape, 0, h, 4);
  }),
  {
    match: /^273g3_json\.zone$/,
    size: [119, 36],
    // Written out in full because `fixed` would set the `fixed` flag, which this bar does without.
    draw(g, w, h) {
      barFill(g, w, h, gold);
    },
  },
  fixed('pointer', [10, 72], (g, w, h) => {
    // Tapers towards the foot: at a width of 10 it is 8 wide at the top and 5 at the bottom.
    const shape = poly([
      [1, 0],
      [w - 1, 0],
      [w - 2.5, h],
      [2.5, h],
    ]);
    inked(g, shape, shade(g, 0, 0, w, 0, '#ffffff', '#ff9a7a', '#c4281c'), ink.black, 1.6);
  }),
  fixed(
    'g3_icon2_',
    [52, 52],
    (g, w, h, [, state]) => {
      // State 2 is a finished step, with a gold disc and the pickaxe drawn without a tone of its
      // own choosing here. State 1 gets a dark disc and a grey pickaxe.
      const isDone = state === '2';
      fill(
        g,
        disc(w / 2, h / 2, w / 2 - 3),
        shade(g, 0, 0, 0, h, ...(isDone ? [gold.plain, gold.dark] : ['#4a3a34', '#241a17'])),
      );
      bronzeEdge(g, disc(w / 2, h / 2, w / 2 - 4), 0, h, 3);
      drawMotif(g, 'pickaxe', w / 2, h / 2, w * 0.62, isDone ? undefined : grey);
    },
    2,
  ),
];
