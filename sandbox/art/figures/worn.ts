/*
 * Draws what a figure wears or carries, as tables of functions that paint straight onto the canvas
 * of the brush `b` and take their colours from `b.look`. Within a function the order of calls is
 * the order of layers, so moving a line can hide a part or uncover an end that should be hidden.
 * Coordinates are local to each table's anchor point, and `at` moves, scales, turns and mirrors
 * that space for one callback. The tables also build on each other: backs borrow from `weapons`,
 * and the plain cape reuses a robe pattern. `satisfies` checks each entry but keeps the literal
 * keys, from which the exported name types are derived.
 */
import {
  at,
  clear,
  disc,
  fill,
  gold,
  inked,
  inside,
  mix,
  orange,
  scarlet,
  shade,
  type Tone,
  write,
} from '../draw/pen';
import { type Brush, ball, black, cord, fur, leather, line, part, seam, steel, white, wood } from './brush';
import { weapons } from './weapons';

/** What people carry on their backs, drawn around a point between the shoulders. */
export const backs = {
  /** Four flags, as generals have them in the opera. */
  flags(b) {
    // The turn also sets the sideways shift, so poles that lean further start further out: 62
    // gives 18.6 and 34 gives 10.2.
    for (const turn of [-62, -34, 34, 62])
      at(
        b.g,
        turn * 0.3,
        10,
        1,
        () => {
          // -1 on the left and 1 on the right. It multiplies only x values, so the cloth streams
          // outwards on both sides while the emblem is still written the right way round.
          const out = Math.sign(turn);
          part(b, 'M-2.4 0 L2.4 0 L2.4 -132 L-2.4 -132 Z', wood, 0.8);
          part(
            b,
            `M${out * 2} -130 L${out * 52} -104 L${out * 34} -92 L${out * 46} -74 L${out * 2} -76 Z`,
            b.look.cloth,
            0.9,
          );
          seam(b, `M${out * 5} -123 L${out * 40} -104 M${out * 5} -82 L${out * 36} -80`, gold.light, 0.8);
          write(b.g, b.look.emblem, out * 16, -100, { size: 20, fill: '#fff6dc', width: 0 });
          ball(b, 0, -134, 5);
        },
        turn,
      );
  },
  /** The colours of the army on a high pole. */
  standard(b) {
    part(b, 'M-26 30 L-20 30 L-32 -176 L-38 -176 Z', wood, 0.9);
    part(b, 'M-38 -172 L-110 -156 L-112 -70 L-92 -84 L-72 -66 L-54 -82 L-34 -72 Z', b.look.cloth);
    seam(b, 'M-46 -162 L-102 -150 L-104 -88', gold.plain, 1.2);
    write(b.g, b.look.emblem, -72, -122, { size: 44, fill: '#fff6dc', line, width: 4 });
    ball(b, -36, -180, 6);
  },
  quiver(b) {
    at(
      b.g,
      -20,
      -6,
      1,
      () => {
        for (const x of [-13, -5, 3, 11]) {
          // The shaft ends at 1.3 times the x where it starts, which fans the arrows out: -13 ends
          // at -16.9, and 11 at 14.3.
          seam(b, `M${x} -30 L${x * 1.3} -66`, wood.light, 1);
          part(
            b,
            `M${x * 1.3 - 6} -76 L${x * 1.3} -60 L${x * 1.3 + 6} -76 L${x * 1.3 + 4} -88 L${x * 1.3 - 4} -88 Z`,
            x % 2 ? white : scarlet,
            0.6,
          );
        }
        // Painted after the arrows, because the shafts start at -30 and the case has to cover them
        // up to its rim.
        part(b, 'M-20 -42 L20 -42 L15 50 L-15 50 Z', leather);
        part(b, 'M-21 -44 L21 -44 L20 -32 L-20 -32 Z M-18 8 L18 8 L17 18 L-17 18 Z', gold, 0.8);
      },
      -24,
    );
  },
  /** Two short halberds, one over each shoulder. */
  hooks(b) {
    // The left halberd is the right one mirrored and turned the other way, so the two cross behind
    // the back.
    for (const [x, turn, flip] of [
      [10, -40, -1],
      [-10, 40, 1],
    ] as const)
      at(b.g, x, 20, 1.3, () => weapons.hook(b), turn, flip);
  },
  zither: (b) => at(b.g, -14, 16, 1.35, () => weapons.zither(b), -46),
  scrolls(b) {
    for (const [x, y, turn] of [
      [-30, -8, -30],
      [-16, -16, -16],
      [0, -18, 0],
      [16, -14, 14],
    ] as const)
      at(
        b.g,
        x,
        y,
        1,
        () => {
          part(
            b,
            'M-8 -56 L8 -56 L8 30 L-8 30 Z',
            { light: '#fffaf0', plain: '#ead9b0', dark: '#ab8c5f', deep: '#5f4733' },
            0.9,
          );
          part(b, 'M-9 -20 L9 -20 L9 -10 L-9 -10 Z', b.look.cloth, 0.6);
          ball(b, 0, -60, 5, wood);
        },
        turn,
      );
    // The bag comes last and hides the lower ends of the scrolls, which reach just below its top
    // edge.
    part(b, 'M-42 10 L30 10 L24 56 L-34 56 Z', leather);
  },
  /** A barrel of oil for burning ships. */
  barrel(b) {
    at(
      b.g,
      -30,
      6,
      1,
      () => {
        part(b, 'M-34 -52 Q0 -64 34 -52 Q46 0 34 54 Q0 66 -34 54 Q-46 0 -34 -52 Z', wood, 1.1);
        seam(b, 'M-14 -56 Q-20 0 -14 58 M14 -56 Q20 0 14 58', wood.dark);
        // Each hoop sags in the middle to follow the round belly. The upper edge of the one at -34
        // dips to -28 halfway, since a quadratic curve goes half the way to its control point.
        for (const y of [-34, 30])
          part(b, `M-40 ${y} Q0 ${y + 12} 40 ${y} L41 ${y + 10} Q0 ${y + 22} -41 ${y + 10} Z`, steel, 0.8);
        cord(b, 'M0 -58 C-6 -72 10 -76 2 -90', '#f6e6c0', 1);
        // The flame sits over the end of the fuse at 2, -90. The small pale disc must follow the
        // larger orange one, or it would be covered.
        fill(b.g, disc(2, -94, 7), orange.plain);
        fill(b.g, disc(2, -96, 3.4), '#fff6c0');
      },
      -14,
    );
  },
  /** A chest with drawers full of herbs. */
  chest(b) {
    part(b, 'M-64 -42 L-8 -46 L-6 58 L-62 62 Z', wood, 1.1);
    for (const y of [-34, -10, 14, 38]) {
      // The drawers are 19 high at steps of 24, which leaves 5 of the chest between them. Their
      // right side is 3 higher, in line with the slanted lid. The spread makes a new tone, so the
      // shared `wood` stays as it is.
      part(b, `M-58 ${y} L-14 ${y - 3} L-14 ${y + 16} L-58 ${y + 19} Z`, { ...wood, plain: wood.light }, 0.7);
      fill(b.g, disc(-36, y + 8, 3), gold.plain);
    }
    part(b, 'M-72 -40 L-36 -70 L2 -46 Z', b.look.cloth);
    cord(b, 'M-50 -52 C-56 -72 -44 -78 -50 -94 M-34 -62 C-30 -80 -40 -86 -32 -100', '#6fae5a', 1.2);
  },
  /** Silk that floats in the air round a dancer. */
  ribbons(b) {
    const { g, pen, look } = b;
    g.lineCap = 'round';
    for (const d of [
      'M-28 10 C-96 -30 -84 -120 -20 -130 C40 -138 88 -104 74 -52',
      'M-24 20 C-110 30 -104 110 -70 122 C-48 128 -40 104 -56 96',
      'M28 8 C92 30 96 90 70 116',
    ]) {
      // This wide dark line is the outline of the ribbon. The bare `g.stroke()` below passes no
      // path, so it relies on `seam` leaving this one as the current path of the context. Nothing
      // that begins another path may come between them.
      seam(b, d, line, 5.4);
      // The gradient has the same end points for all three ribbons, so the sheen runs across the
      // whole group instead of starting anew on each.
      g.strokeStyle = shade(
        g,
        -90,
        -130,
        80,
        120,
        '#ffffff',
        look.cloth.light,
        look.cloth.plain,
        '#ffffff',
        look.cloth.light,
      );
      g.lineWidth = pen * 3.8;
      g.stroke();
    }
  },
  /** Large dark wings. */
  wings(b) {
    const t = b.look.hair;
    for (const flip of [1, -1])
      for (let i = 0; i < 8; i++)
        at(
          b.g,
          flip * (10 + i * 3),
          8 - i * 3,
          1,
          () => {
            // Feathers get shorter and steeper towards the middle: the first is 150 long and
            // turned by 112 degrees, the eighth 66 long and turned by 21. Later ones lie on top,
            // so the short feathers cover the roots of the long ones.
            const reach = 150 - i * 12;
            // Every other feather takes the dark shade as its plain colour, so that neighbours can
            // be told apart.
            part(
              b,
              `M-9 0 Q-20 ${-reach * 0.6} 2 ${-reach} Q18 ${-reach * 0.5} 9 0 Z`,
              i % 2 ? t : { ...t, plain: t.dark },
              0.8,
            );
            seam(b, `M0 -10 L1 ${-reach * 0.86}`, clear(t.light, 0.5), 0.5);
          },
          flip * (112 - i * 13),
        );
  },
  /** Two more arms with their weapons. */
  arms(b) {
    // Mixed from the figure's own skin, so the extra arms match it. The plain tone has some black
    // in it, which sets them back behind the body.
    const flesh: Tone = {
      light: mix(b.look.skin, '#ffffff', 0.2),
      plain: mix(b.look.skin, '#000000', 0.16),
      dark: mix(b.look.skin, '#3a0a08', 0.5),
      deep: '#2e0a08',
    };
    // `as const` keeps the weapon names as literal types. As plain strings they could not index
    // `weapons` under strict type checks.
    for (const [flip, weapon] of [
      [1, 'axe'],
      [-1, 'saber'],
    ] as const)
      at(
        b.g,
        flip * 20,
        -6,
        1,
        () => {
          // The weapon goes first, so that the fist painted last closes over its grip at nearly
          // the same point.
          at(b.g, 84, -78, 1, () => weapons[weapon](b), 40);
          part(b, 'M-6 -12 Q28 -34 58 -20 Q66 -6 54 2 Q26 8 0 16 Z', flesh);
          part(b, 'M42 -10 Q44 -44 72 -76 L92 -64 Q78 -26 64 0 Q50 8 42 -10 Z', flesh);
          part(b, 'M50 -42 L80 -30 L74 -16 L46 -26 Z', leather, 0.8);
          ball(b, 83, -74, 13, flesh);
        },
        0,
        flip,
      );
  },
  /** Brocade from a ship's sail. */
  sail(b) {
    part(
      b,
      'M-20 -20 C-70 -40 -96 -4 -130 -16 C-124 20 -96 28 -108 62 C-70 50 -50 72 -24 44 Z',
      scarlet,
      1.1,
    );
    seam(
      b,
      'M-32 -12 C-70 -24 -92 8 -118 -2 M-36 12 C-66 2 -84 30 -104 28 M-36 36 C-60 30 -76 46 -96 50',
      gold.plain,
      1.4,
    );
  },
} satisfies Record<string, (b: Brush) => void>;

export type Back = keyof typeof backs;

/** What lies over the chest, drawn around the neck. `w` is half the width of the shoulders. */
export const chests = {
  /** Muscles and scars. */
  scars(b, w) {
    // Outer ends are counted from `-w` and `w`, inner ends from the middle. The scars thus stretch
    // with the shoulders: at a `w` of 40 the first runs from -32 to -4.
    seam(b, `M${-w + 8} 16 L-4 26 M${-w + 14} 28 L-10 12`, scarlet.dark, 1);
    seam(b, `M8 38 L${w - 8} 30 M14 44 L18 28 M${w - 14} 42 L${w - 12} 26`, scarlet.dark, 0.9);
    seam(b, `M${-w + 10} 52 L4 60`, scarlet.dark, 1);
  },
  tattoo(b, w) {
    const c = clear('#20508a', 0.9);
    seam(
      b,
      `M${-w + 6} 14 C${-w + 20} 8 -14 20 -8 10 C-4 24 -20 32 ${-w + 8} 26 M-2 30 C12 24 20 36 10 44 C0 50 -10 42 -4 36`,
      c,
      1.1,
    );
    seam(b, `M${w - 8} 10 C10 14 16 26 ${w - 6} 24`, c, 1.1);
  },
  bandage(b, w) {
    for (const d of [
      `M${-w + 2} 10 L${w - 6} 46 L${w - 8} 58 L${-w + 2} 22 Z`,
      `M${-w + 4} 44 L${w - 4} 48 L${w - 5} 60 L${-w + 5} 56 Z`,
    ])
      part(b, d, white, 0.7);
    seam(b, 'M10 40 Q16 44 14 52', scarlet.plain, 1.6);
  },
  /** The baby prince whom he rescued from the battle. */
  baby(b) {
    // Takes no width, so the bundle has the same size on every figure. The face goes over the
    // cloth, and its features over the face.
    part(b, 'M-20 16 C-12 0 24 2 28 18 C34 38 22 58 4 58 C-16 58 -26 36 -20 16 Z', {
      light: '#fff0d8',
      plain: '#f0c48a',
      dark: '#b07a3c',
      deep: '#6a421a',
    });
    inked(b.g, disc(6, 20, 11.5), '#ffdcbf', line, b.pen * 0.8);
    seam(b, 'M0 20 Q2 22 4 20 M9 20 Q11 22 13 20 M4 26 Q7 28 9 26', '#7a3022', 0.6);
    seam(b, 'M-18 30 Q6 44 28 30', scarlet.plain, 1.4);
  },
  /** Fur from shoulder to shoulder. */
  mantle(b, w) {
    // These comparisons test for the same object, not for equal colours, so a copy of `white` or
    // `black` would not match. A white cape gets white fur. Otherwise the tone is `fur`, with the
    // fields of `black` laid over it for black armour; spreading `false` adds nothing.
    const t = b.look.cape === white ? white : { ...fur, ...(b.look.armour === black && black) };
    part(
      b,
      `M${-w - 14} 12 L${-w - 6} -2 L${-w + 2} 0 L-12 -12 L2 -6 L16 -12 L${w - 4} -2 L${w + 6} -2 L${w + 12} 12 L${w + 2} 16 L${w - 2} 26 L18 20 L12 30 L2 20 L-8 30 L-16 20 L${-w + 2} 26 L${-w - 2} 16 Z`,
      t,
    );
    seam(
      b,
      `M${-w} 8 L${-w + 4} 16 M-16 4 L-12 12 M18 4 L14 12 M${w - 4} 8 L${w - 8} 16`,
      clear(t.deep, 0.7),
      0.8,
    );
  },
  /** Beads as large as plums. */
  beads(b, w) {
    // The square of `i` makes the string hang: the middle bead is at 34 and the two end beads at
    // 0.25. Odd places are scarlet on both sides, because -1 counts as true as well, so the middle
    // is gold and both ends are scarlet.
    for (let i = -5; i <= 5; i++) ball(b, (i * w) / 5.6 + 2, 34 - i * i * 1.35, 5.6, i % 2 ? scarlet : gold);
  },
  /** An iron chain across the chest. */
  chain(b, w) {
    // Eight links share a span of 1.8 times `w`. At a `w` of 40 they go from -34 to 38, while they
    // sink from 4 to 55.8.
    for (let i = 0; i <= 7; i++)
      at(
        b.g,
        -w + 6 + i * ((w * 1.8) / 7),
        4 + i * 7.4,
        1,
        () => cord(b, 'M-6 0 C-6 -6 6 -6 6 0 C6 6 -6 6 -6 0', steel.plain, 1),
        40,
      );
  },
} satisfies Record<string, (b: Brush, w: number) => void>;

export type Chest = keyof typeof chests;

/** Patterns woven into a robe, drawn around 0, 0 and about 20 high. */
export const patterns = {
  /** Curled clouds with a tail in the wind. */
  clouds(b) {
    seam(
      b,
      'M-3 1 C-3 -3 -9 -3 -9 1 C-9 5 -4 5 -3 4 M-10 -1 C-11 -8 -3 -10 0 -6 C2 -12 12 -11 11 -4 C11 1 4 2 4 -2 C4 -4 7 -5 8 -3 M11 -3 C16 -4 18 2 13 4 L-3 5 Q-10 7 -19 3',
      gold.light,
      0.6,
    );
  },
  bamboo(b) {
    seam(b, 'M0 14 L1 2 M1 -1 L2 -14', '#2f6b4a', 0.9);
    // The leaf points straight up from 0, 0, so turning it swings it round the point where it
    // joins the stem.
    for (const [x, turn] of [
      [1, 58],
      [1, 100],
      [2, -60],
    ] as const)
      at(b.g, x, -2, 1, () => fill(b.g, 'M0 0 Q-3 -7 0 -14 Q3 -7 0 0 Z', '#3f8a5e'), turn);
  },
  stars: (b) => fill(b.g, 'M0 -10 L2.6 -2.6 L10 0 L2.6 2.6 L0 10 L-2.6 2.6 L-10 0 L-2.6 -2.6 Z', gold.light),
  waves: (b) =>
    seam(b, 'M-13 3 Q-8 -7 -3 2 Q2 -7 7 2 Q11 -5 14 0 M-10 9 Q-5 1 0 8 Q5 1 10 8', '#ffffff', 0.7),
  petals(b) {
    // Five turns of 72 degrees close the circle. The gold disc afterwards covers the point where
    // the petals meet.
    for (let i = 0; i < 5; i++)
      at(b.g, 0, 0, 1, () => fill(b.g, 'M0 0 Q-5 -5 0 -10 Q5 -5 0 0 Z', '#fff4fa'), i * 72);
    fill(b.g, disc(0, 0, 2.2), gold.plain);
  },
  flames: (b) =>
    fill(b.g, 'M0 12 C-12 8 -8 -2 -4 -5 C-4 0 -1 0 0 -12 C4 -6 2 -1 6 -4 C11 3 8 10 0 12 Z', '#fff0a8'),
  signs(b) {
    for (const y of [-6, 0, 6]) seam(b, `M-8 ${y} L8 ${y}`, scarlet.dark, 0.8);
    // Breaks the middle bar by painting over it in the plain colour of the cloth. It is wider than
    // the bar, so no red is left at the edges.
    seam(b, 'M-1.6 0 L1.6 0', b.look.cloth.plain, 1);
  },
} satisfies Record<string, (b: Brush) => void>;

export type Pattern = keyof typeof patterns;

/** Light, folds and shadow of heavy cloth, between the neck and the hem. */
function folds(b: Brush, shape: string, t: Tone, wedges: readonly string[]): void {
  // Fills the shape with a gradient, then clips to it, so wedges may run past the hem and are cut
  // off there.
  const { g } = b;
  inked(
    g,
    shape,
    shade(g, 30, 0, -50, 120, t.plain, mix(t.plain, t.dark, 0.6), t.dark),
    mix(t.deep, line, 0.5),
    b.pen,
  );
  inside(g, shape, () => {
    for (const d of wedges) {
      fill(g, d, clear(t.deep, 0.5));
      // Cutting the path at its first `L` leaves one long edge of the wedge, which becomes a light
      // ridge 3 to the left of the dark fold. Each wedge must therefore begin with `M` and a
      // curve, and use `L` only after that edge.
      at(g, -3, 0, 1, () => seam(b, d.replace(/L.*$/, ''), clear(t.light, 0.4), 0.8));
    }
  });
}

const CLOAK =
  'M-26 -4 Q0 -14 28 -4 C40 40 40 84 38 118 Q28 132 16 122 Q4 136 -10 124 Q-24 140 -38 126 Q-52 140 -70 122 C-56 80 -44 40 -26 -4 Z';

export const capes = {
  // Clouds appear for a rank above 2. A missing rank counts as 3, so such a figure has them too.
  plain(b) {
    const t = b.look.cape ?? scarlet;
    folds(b, CLOAK, t, [
      'M-20 2 C-36 50 -46 90 -56 134 L-40 134 C-36 90 -26 50 -14 0 Z',
      'M-8 0 C-16 50 -22 90 -26 134 L-10 134 C-10 90 -6 50 -1 0 Z',
      'M14 0 C16 50 14 90 10 134 L24 134 C28 90 28 50 22 0 Z',
    ]);
    // Golden clouds woven into the cloth.
    if ((b.look.rank ?? 3) > 2)
      for (const [x, y, turn] of [
        [-46, 88, 8],
        [-18, 92, 2],
        [4, 84, -2],
        [26, 92, -6],
        [-32, 58, 6],
        [17, 54, -4],
      ] as const)
        inside(b.g, CLOAK, () => at(b.g, x, y, 0.9, () => patterns.clouds(b), turn));
    // Follows the scallops of `CLOAK` about 12 above its lower edge, so a change to that outline
    // needs the same change here. The three strokes share this path and get narrower, which leaves
    // a dark rim round the gold and a gleam along its middle.
    const hem = 'M37 106 Q28 120 16 110 Q4 124 -10 112 Q-24 128 -38 114 Q-50 126 -64 111';
    seam(b, hem, line, 3.4);
    seam(b, hem, gold.plain, 2.5);
    seam(b, hem, clear(gold.light, 0.9), 0.7);
  },
  /** Torn by arrows, and blown by the wind. */
  torn(b) {
    const t = b.look.cape ?? scarlet;
    folds(
      b,
      'M-24 -6 Q0 -14 28 -4 C38 40 34 76 28 106 L15 86 L5 120 L-11 95 L-29 128 L-45 97 L-76 118 L-71 86 L-108 90 C-78 56 -58 20 -24 -6 Z',
      t,
      [
        'M-20 0 C-46 36 -66 60 -96 92 L-72 96 C-52 64 -34 36 -14 0 Z',
        'M-10 0 C-28 44 -40 80 -48 120 L-30 128 C-24 84 -14 44 -2 0 Z',
        'M8 0 C8 44 4 80 -4 120 L12 116 C18 80 20 40 18 0 Z',
      ],
    );
  },
  /** Rows of crane feathers. */
  crane(b) {
    // The longest row comes first, and each shorter one covers its upper part. Only the longest
    // has black tips.
    for (const [y, reach, tip] of [
      [-2, 132, black],
      [-4, 104, white],
      [-6, 74, white],
      [-8, 46, white],
    ] as const)
      for (let i = -5; i <= 5; i++)
        at(
          b.g,
          -6 + i * 5.4,
          y,
          1,
          () => {
            part(b, `M-6 0 Q-14 ${reach * 0.7} -1 ${reach} Q13 ${reach * 0.7} 6 0 Z`, white, 0.7);
            if (tip === black)
              fill(
                b.g,
                `M-8 ${reach * 0.8} Q-4 ${reach * 0.96} -1 ${reach - 2} Q5 ${reach * 0.94} 8 ${reach * 0.8} Q0 ${reach * 0.9} -8 ${reach * 0.8} Z`,
                black.plain,
              );
          },
          i * -5.4 + 4,
        );
    // The collar covers the roots of all four rows, which start between -2 and -8.
    part(b, 'M-40 -2 Q0 -20 32 -2 L28 12 Q0 2 -38 12 Z', white);
  },
} satisfies Record<string, (b: Brush) => void>;

export type Cape = keyof typeof capes;
