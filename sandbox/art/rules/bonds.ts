/*
 * Paints the pictures of the friends' and banquet pages, from gifts and medallions to whole
 * backgrounds. A rule's pattern captures a part of the picture's name, and draw receives the match
 * and looks that part up in a table such as GIFTS, ICONS, SKILLS or NAMES. Painters work from back
 * to front, as later shapes cover earlier ones. Where a rule has keys, it spells out full picture
 * names, which a pattern alone can't list.
 */
import { gardenBuildings, gardenGround } from '../draw/garden';
import { blossom, lantern, signboard } from '../draw/houses';
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, halo, seal } from '../draw/ornaments';
import {
  at,
  blue,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  gradeTone,
  ink,
  inked,
  inside,
  orange,
  oval,
  type Pen,
  purple,
  random,
  red,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { hall, landscape, lights } from '../draw/scenes';
import { type Rule, range } from './rule';

/** The names on the signs of the garden's buildings. */
const NAMES: Record<string, string> = {
  battles: '羁绊之战',
  bonds: '武将羁绊',
  banquet: '宴会',
  yard: '后院',
};

const leafy: Tone = { light: '#c6f2d2', plain: '#4c9b78', dark: '#236350', deep: '#123b31' };

/** The gifts of friends, by the picture of the item. */
const GIFTS: Record<string, readonly [MotifName, Tone] | ((g: Pen) => void)> = {
  gift1: ['flower', scarlet],
  gift2: ['cloth', scarlet],
  gift3: ['fish', orange],
  gift4: ['peach', purple],
  wine2: ['wine', orange],
  chess: ['chess', scarlet],
  fan: ['fan', scarlet],
  // A zither of dark wood.
  zither(g) {
    // Gifts drawn by a function use coordinates around (0, 0), about 40 units to each side. The
    // rule below moves and scales them into the picture.
    const body = 'M-34 22 L26 -38 Q38 -38 38 -26 L-22 34 Q-34 34 -34 22 Z';
    inked(g, body, shade(g, -30, 30, 30, -30, '#7a3f22', '#c07a45', '#5a2a18'), ink.black, 4);
    // The strings run up to the right, and the shift of 2.6 in both x and y is square to that, so
    // the five stay parallel. For i = 2 the string starts at (-21.8, 29.2).
    for (let i = -2; i <= 2; i++)
      stroke(g, `M${-27 + i * 2.6} ${24 + i * 2.6} L${29 + i * 2.6} ${-32 + i * 2.6}`, '#fff1d0', 1.4);
    for (const [x, y] of [
      [-16, 12],
      [14, -18],
    ] as const)
      stroke(g, `M${x - 8} ${y - 8} L${x + 8} ${y + 8}`, bronze.light, 4);
  },
  flute(g) {
    // Black of width 17 under green of width 11 leaves an outline of 3 on each side. The pale line
    // is shifted by (-2, -2), which puts the gleam on the upper left.
    stroke(g, 'M-32 32 L34 -34', ink.black, 17);
    stroke(g, 'M-32 32 L34 -34', '#4c9b78', 11);
    stroke(g, 'M-34 30 L32 -36', '#bfeacb', 2.4);
    for (let i = 0; i < 5; i++) fill(g, disc(-14 + i * 8, 14 - i * 8, 2.6), ink.dark);
    stroke(g, 'M24 -24 C36 -12 30 2 38 16', red.plain, 3.4);
  },
  brush(g) {
    stroke(g, 'M34 -38 L-8 8', ink.black, 13);
    stroke(g, 'M34 -38 L-8 8', '#b5793f', 7.5);
    // The bronze ring covers the lower end of the handle, and the hair then covers the lower end
    // of the ring.
    stroke(g, 'M0 0 L-10 11', bronze.light, 11);
    inked(g, 'M-2 10 L-12 0 C-28 10 -26 24 -38 40 C-20 32 -10 28 -2 10 Z', '#2b2320', ink.black, 3);
  },
  cup(g) {
    const bowl = 'M-24 -34 L24 -34 C24 -6 12 2 4 4 L4 24 L18 32 L-18 32 L-4 24 L-4 4 C-12 2 -24 -6 -24 -34 Z';
    inked(g, bowl, shade(g, -24, 0, 24, 0, '#c6fff4', '#3fc4bd', '#177a7c'), ink.black, 4);
    fill(g, oval(0, -32, 21, 5), '#a8352a');
  },
  token1: ['letter', scarlet],
  token4: ['heart', scarlet],
  friendwine: ['wine', scarlet],
  friendjade: ['jade', leafy],
  friendsword: ['sword', gold],
};

/** The icons of a banquet. */
const ICONS: Record<string, MotifName> = {
  records: 'book',
  friends: 'lantern',
  chest: 'chest',
  invite: 'letter',
};

/** The five skills that friends learn from each other. */
const SKILLS: readonly (readonly [MotifName, Tone])[] = [
  ['sword', scarlet],
  ['bolt', gold],
  ['ring', purple],
  ['heart', scarlet],
  ['shield', blue],
];

const night: Tone = { light: '#7a5638', plain: '#4a2c1e', dark: '#2b1710', deep: '#1a0d08' };

/** A round plate of bronze with a picture on it. */
function medallion(g: Pen, w: number, h: number, motif: MotifName, tone: Tone, thing = tone) {
  const [x, y, r] = [w / 2, h / 2, w * 0.46];
  fill(g, disc(x, y, r), glowing(g, x, y * 0.8, r * 1.3, tone.plain, tone.dark, tone.deep));
  // The halo is clipped to the plate, as its rays would otherwise be free to leave it. The bronze
  // edge comes last and covers the rim of the clip.
  inside(g, disc(x, y, r), () => halo(g, x, y, r * 1.1, tone.light, 12));
  drawMotif(g, motif, x, y, w * 0.62, thing);
  bronzeEdge(g, disc(x, y, r), 0, h, 4);
}

/** The background of the friends' page. Its meadow is plain, so that faces and numbers stand out. */
function grove(g: Pen, w: number, h: number) {
  const frame = box(2, 2, w - 4, h - 4, 10);
  // Everything up to the frame is clipped to the rounded box, so hills and trees may reach beyond
  // it. The last hill has its centre at 1.14 h, below the picture, and shows only its top from
  // 0.74 h down.
  inside(g, frame, () => {
    fill(g, box(0, 0, w, h), shade(g, 0, 0, 0, h, '#a9cfc6', '#d5e5cd', '#eef0cf'));
    for (const [x, y, rx, ry, colour] of [
      [w * 0.26, h * 0.86, w * 0.3, h * 0.36, '#b4d2b4'],
      [w * 0.74, h * 0.9, w * 0.34, h * 0.44, '#a7c9ab'],
      [w * 0.5, h * 1.14, w * 0.74, h * 0.4, '#a9c27c'],
    ] as const)
      fill(g, oval(x, y, rx, ry), colour);
    blossom(g, 34, h - 6, h * 0.81, '#f3a9b4', 3);
    blossom(g, w - 30, h - 4, h * 0.77, '#f7bcc4', 8);
    const next = random('petals');
    for (let i = 0; i < 26; i++) fill(g, oval(next() * w, next() * h, 3.4, 2), clear('#f08ea0', 0.7));
  });
  bronzeEdge(g, frame, 0, h, 4);
}

/** A knotted cord that ties two people together. */
function knot(g: Pen, w: number, h: number) {
  const [x, y, s] = [w / 2, h / 2, h * 0.3];
  g.lineCap = 'round';
  // The cord has two pieces and leaves a gap of 2 s in the middle for the loops. At 60 px, s is 18
  // and the gap goes from x = 12 to 48.
  const cord = `M0 ${y} Q${w * 0.2} ${y - s * 0.5} ${x - s} ${y} M${x + s} ${y} Q${w * 0.8} ${y + s * 0.5} ${w} ${y}`;
  const loops = `M${x} ${y - s} C${x + s * 1.6} ${y - s * 1.6} ${x + s * 1.6} ${y + s * 0.2} ${x} ${y} C${x - s * 1.6} ${y + s * 0.2} ${x - s * 1.6} ${y - s * 1.6} ${x} ${y - s} M${x - s * 0.4} ${y} L${x - s * 0.6} ${y + s * 1.5} M${x + s * 0.4} ${y} L${x + s * 0.6} ${y + s * 1.5}`;
  // Each path is stroked black, red and light, ever thinner. The loops come second, so their black
  // outline lies over the cord.
  for (const shape of [cord, loops]) {
    stroke(g, shape, ink.black, 8);
    stroke(g, shape, red.plain, 4.6);
    stroke(g, shape, red.light, 1.4);
  }
}

/** A low table laid for a guest. */
function table(g: Pen, w: number, h: number) {
  // The space above the top is for the food. At a height of 92 the board covers 28 to 70 and the
  // legs go from 40 to 82, so the board has to come after the legs to hide their upper ends.
  const top = h * 0.3;
  fill(g, oval(w / 2, h - 8, w * 0.46, 9), 'rgba(20,8,4,.4)');
  for (const x of [0.1, 0.84])
    inked(g, box(w * x, top + 12, w * 0.06, h - top - 22, 3), '#5a1f1a', ink.black, 3);
  inked(
    g,
    box(6, top, w - 12, h * 0.46, 6),
    shade(g, 0, top, 0, h * 0.76, '#a5402f', '#6f2118'),
    ink.black,
    3,
  );
  stroke(g, box(12, top + 6, w - 24, h * 0.46 - 12, 4), bronze.plain, 1.6);
  for (const [motif, x, size] of [
    ['wine', 0.1, 38],
    ['meat', 0.235, 34],
    ['peach', 0.77, 34],
    ['cake', 0.9, 36],
  ] as const)
    drawMotif(g, motif, w * x, top - 6, size);
}

/** A hall by lamplight. Guests see their friend's terrace at dusk (`away`). Both have a carpet down the middle. */
function feast(g: Pen, w: number, h: number, away: boolean) {
  if (away) landscape(g, w, h, 'feast', lights.dusk);
  else hall(g, w, h, 'feast');
  const floor = h * (away ? 0.34 : 0.3);
  const boards = away ? ['#8d7a5c', '#5f4c38'] : ['#8a5634', '#4a2818'];
  fill(g, box(0, floor, w, h - floor), shade(g, 0, floor, 0, h, boards[0]!, boards[1]!));
  // The seams spread from 42 px apart at the wall to 92 px at the front, which gives the floor its
  // depth. For i = 3 the seam runs from x = 446 to 596 in a picture 640 wide.
  for (let i = -9; i <= 9; i++)
    stroke(g, `M${w / 2 + i * 42} ${floor} L${w / 2 + i * 92} ${h}`, 'rgba(20,8,4,.3)', 2);
  const carpet = `M${w * 0.4} ${floor} L${w * 0.6} ${floor} L${w * 0.7} ${h} L${w * 0.3} ${h} Z`;
  fill(g, carpet, shade(g, 0, floor, 0, h, '#a8352a', '#6d1a18'));
  stroke(g, carpet, bronze.plain, 3);
  // This strip comes after floor and carpet, to cover the line where they meet the wall.
  fill(g, box(0, floor - 5, w, 9), away ? '#d9cfb8' : '#5a1f1a');
  for (const [x, y] of [
    [60, 190],
    [580, 190],
    [214, 176],
    [426, 176],
  ] as const)
    lantern(g, x, y, 24);
}

export const bondRules: Rule[] = [
  {
    // The ring round the face of a hero. Its colour shows how much his story is worth.
    match: /^268_json\.worth([1-4])$/,
    size: [118, 118],
    fixed: true,
    draw(g, w, h, [, grade]) {
      const tone = gradeTone(Number(grade));
      // This is a full disc without a hole. The black one is larger by 0.02 w, which leaves a rim
      // of about 2.4 px at 118.
      fill(g, disc(w / 2, h / 2, w * 0.49), ink.black);
      fill(g, disc(w / 2, h / 2, w * 0.47), shade(g, 0, 0, 0, h, tone.light, tone.plain, tone.dark));
    },
    keys: () => range(1, 4).map((n) => `268_json.worth${n}`),
  },
  {
    match: /^268_json\.(records|friends|chest|invite)$/,
    size: [74, 74],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      const motif = ICONS[name];
      medallion(g, w, h, motif ?? 'gift', night, name === 'friends' ? scarlet : orange);
    },
  },
  {
    match: /^(\w+)_png$/,
    // The pattern accepts every name of word characters before "_png", even a chapter's banner
    // such as "269_c1_png", so the table has to decide.
    fits: ([, pic = '']) => pic in GIFTS,
    size: [90, 90],
    fixed: true,
    draw(g, w, h, [, pic = '']) {
      const gift = GIFTS[pic];
      // A function paints in units of a picture 100 wide, so 90 px means a scale of 0.9. A pair of
      // motif and tone needs no scale, as drawMotif takes the size itself.
      if (typeof gift === 'function') at(g, w / 2, h / 2, w / 100, () => gift(g));
      else if (gift) drawMotif(g, gift[0], w / 2, h / 2, w * 0.8, gift[1]);
    },
    keys: () => Object.keys(GIFTS).map((pic) => `${pic}_png`),
  },
  { match: /^268_json\.table$/, size: [252, 92], fixed: true, draw: table },
  {
    match: /^268_feast(1?)_jpg$/,
    size: [640, 1136],
    fixed: true,
    // The group holds "1" or nothing, and an empty match counts as false, which chooses the indoor
    // hall.
    draw: (g, w, h, [, away]) => feast(g, w, h, !!away),
    keys: () => ['268_feast1_jpg'],
  },
  {
    match: /^268_json\.likes$/,
    size: [36, 36],
    fixed: true,
    draw: (g, w, h) => drawMotif(g, 'heart', w / 2, h / 2, w),
  },
  {
    match: /^268_json\.invited$/,
    size: [116, 44],
    fixed: true,
    draw: (g, w, h) => signboard(g, '已邀请', w / 2, h / 2, w - 6, h - 6),
  },
  {
    match: /^268_json\.type([1-5])$/,
    size: [84, 84],
    fixed: true,
    // Types count from 1 and the array from 0. The pattern allows only 1 to 5, so the entry
    // exists. The pair leaves out the last parameter of medallion, so plate and picture share one
    // tone.
    draw: (g, w, h, [, type]) => medallion(g, w, h, ...SKILLS[Number(type) - 1]!),
    keys: () => range(1, 5).map((type) => `268_json.type${type}`),
  },
  {
    match: /^268_json\.seal$/,
    size: [100, 100],
    fixed: true,
    draw: (g, w, h) => seal(g, w / 2, h / 2, w * 0.84, '知己'),
  },
  { match: /^268_json\.grove$/, size: [560, 170], fixed: true, draw: grove },
  { match: /^268_json\.bower$/, size: [588, 146], fixed: true, draw: grove },
  { match: /^268_json\.knot$/, size: [60, 60], fixed: true, draw: knot },
  { match: /^268_bg_jpg$/, size: [640, 1136], fixed: true, draw: gardenGround },
  ...Object.entries(gardenBuildings).map(
    ([name, [w, h, draw]]): Rule => ({
      match: new RegExp(`^268_json\\.${name}$`),
      size: [w, h],
      fixed: true,
      draw,
    }),
  ),
  {
    match: /^268_json\.sign_(\w+)$/,
    size: [118, 36],
    fixed: true,
    draw: (g, w, h, [, name = '']) => signboard(g, NAMES[name] ?? '', w / 2, h / 2, w - 6, h - 6),
  },
];
