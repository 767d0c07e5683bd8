/*
 * Paints fortresses, workshops, ruins, building sites and map cities from simple shapes, leaving
 * the larger parts to `house`, `storey`, `roof` and `drawMotif`. `stronghold` turns a name into a
 * painter, taken from a list by number for the enemy or from a record by key for the player, and
 * runs it after laying the ground. Within a painter the order of calls is the depth: what is
 * painted later hides what is behind it. Outlines come from a wide black stroke, which a fill or a
 * narrower stroke then partly covers.
 */
import { flag, house, lantern, platform, roof, signboard, storey, tiles } from './houses';
import { drawMotif } from './motifs';
import {
  at,
  box,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inside,
  mix,
  oval,
  type Pen,
  poly,
  red,
  scarlet,
  shade,
  stroke,
} from './pen';
import { tent } from './scenes';

/**
 * The strongholds of the campaign, and the player's buildings that replace them. Each is about 150 wide and stands on
 * the ground at 0, 50.
 */

const war = { wall: '#8d7a66', lit: '#ff9a4a' };
/**
 * Has four shades because roofs and houses take a whole tone. `stone` below has three, as `wall`
 * is its only reader.
 */
const night = { light: '#8a8f9c', plain: '#4d5361', dark: '#2c303c', deep: '#171922' };
const stone = { light: '#cfc3ab', plain: '#a39479', dark: '#6d5f49' };

function ground(g: Pen, colour = '#b99a68') {
  // Both ovals begin at 29 at the back, but the shadow reaches 71 in front and the soil 65, so the
  // dark rim shows at the sides and in front.
  fill(g, oval(0, 50, 76, 21), 'rgba(30,18,8,.34)');
  fill(g, oval(0, 47, 72, 18), shade(g, 0, 30, 0, 66, mix(colour, '#ffffff', 0.25), colour));
}

/** A palisade of pointed logs. */
export function palisade(g: Pen, x: number, y: number, w: number, h: number) {
  // Logs are 7 wide and 8 apart, and `i % 16` makes every second one 3 taller. A `w` of 48 gives
  // six logs, the last ending at 47.
  for (let i = 0; i < w; i += 8) {
    const top = y - h - (i % 16 ? 3 : 0);
    const log = poly([
      [x + i, y],
      [x + i, top],
      [x + i + 3.5, top - 6],
      [x + i + 7, top],
      [x + i + 7, y],
    ]);
    stroke(g, log, ink.black, 2.6);
    fill(g, log, shade(g, x + i, 0, x + i + 7, 0, '#b98a58', '#7c5430'));
  }
}

/** A stretch of wall with battlements. */
export function wall(g: Pen, x: number, y: number, w: number, h: number, gate = 0) {
  // The merlons come before the body, which hides their lowest 2 units. They stand 15 apart and
  // may pass the end a little: a width of 22 gives two, at 0 and 15, and the second ends at 24.
  for (let i = 0; i < w - 4; i += 15) {
    stroke(g, box(x + i, y - h - 8, 9, 10), ink.black, 3);
    fill(g, box(x + i, y - h - 8, 9, 10), stone.light);
  }
  stroke(g, box(x, y - h, w, h), ink.black, 3.4);
  fill(g, box(x, y - h, w, h), shade(g, 0, y - h, 0, y, stone.light, stone.plain, stone.dark));
  inside(g, box(x, y - h, w, h), () => {
    // Odd rows start 8 further left, half a brick, so that the joints are staggered. The bricks
    // overrun the wall at the sides, and at the foot if `h` is no multiple of 8, hence the
    // `inside`.
    for (let row = 0; row < h / 8; row++)
      for (let i = row % 2 ? -8 : 0; i < w; i += 16)
        stroke(g, box(x + i, y - h + row * 8, 16, 8), clear(ink.brown, 0.3), 1.1);
  });
  if (!gate) return;
  // The control point lies above the wall, but a quadratic curve only goes halfway to it. With `h`
  // 40 the arch springs at 16 and peaks at 30, three quarters of the height.
  const arch = `M${x + w / 2 - gate / 2} ${y} L${x + w / 2 - gate / 2} ${y - h * 0.4} Q${x + w / 2} ${y - h * 1.1} ${x + w / 2 + gate / 2} ${y - h * 0.4} L${x + w / 2 + gate / 2} ${y} Z`;
  fill(g, arch, shade(g, 0, y - h, 0, y, '#1a100a', '#6a3214'));
  stroke(g, arch, ink.black, 3);
}

/**
 * `y` is the ground and `h` the height of the floor of the lookout. The legs lean inwards, from 11
 * off the centre at the foot to 7.7 at the top.
 */
export const watchtower = (g: Pen, x: number, y: number, h: number) => {
  for (const dx of [-11, 11]) {
    stroke(g, `M${x + dx} ${y} L${x + dx * 0.7} ${y - h}`, ink.black, 6);
    stroke(g, `M${x + dx} ${y} L${x + dx * 0.7} ${y - h}`, '#94683c', 3.4);
  }
  stroke(
    g,
    `M${x - 10} ${y - 10} L${x + 9} ${y - h * 0.6} M${x + 10} ${y - 10} L${x - 9} ${y - h * 0.6}`,
    '#6f4a28',
    2.6,
  );
  storey(g, x, y - h, 30, 16, { ...war, pillars: 3, door: 'none' });
  // The roof starts 2 below the top of the storey (14 up, not 16), so that no gap shows between
  // them. The other pairs of `storey` and `roof` in these painters keep the same overlap.
  roof(g, x, y - h - 14, 44, 18, night, 0.3);
};

/**
 * The position is the number of the stronghold less one, so reordering the list changes which
 * picture a name gets.
 */
const enemies: ((g: Pen) => void)[] = [
  // A camp behind a palisade.
  (g) => {
    watchtower(g, 44, 34, 50);
    tent(g, -34, 26, 30, '#7d3a30');
    tent(g, 8, 20, 38, '#93463a');
    tent(g, -8, 38, 28, '#6f322c');
    palisade(g, -66, 54, 48, 18);
    palisade(g, 20, 54, 48, 18);
    flag(g, -52, 34, 74, red.dark, '敌');
  },
  // A fort on a rock.
  (g) => {
    const rock = poly([
      [-70, 52],
      [-58, 12],
      [-36, -6],
      [34, -10],
      [58, 10],
      [70, 52],
    ]);
    stroke(g, rock, ink.black, 4);
    fill(g, rock, shade(g, -60, -10, 60, 50, '#b3a58c', '#83745c', '#55483a'));
    for (const x of [-44, -20, 24, 46])
      stroke(g, `M${x} -4 Q${x + 8} 20 ${x - 4} 50`, clear(ink.black, 0.35), 2.4);
    // The foot at 2 and the height of 20 put the top of the wall at -18, which is also the foot of
    // the storey. Move one and the other must follow.
    wall(g, -44, 2, 88, 20, 20);
    storey(g, 0, -18, 44, 20, { ...war, pillars: 4, door: 'none' });
    roof(g, 0, -36, 72, 24, night);
    flag(g, -46, -14, 56, red.dark);
    flag(g, 38, -14, 56, red.dark);
  },
  // A gate that closes a pass.
  (g) => {
    for (const side of [-1, 1]) {
      const cliff = poly([
        [side * 78, 54],
        [side * 74, -30],
        [side * 58, -52],
        [side * 44, -20],
        [side * 34, 54],
      ]);
      stroke(g, cliff, ink.black, 4);
      // The gradient spans both cliffs, from -78 to 78, so the left one is in the light and the
      // right one in the shade.
      fill(g, cliff, shade(g, -78, 0, 78, 0, '#a38f70', '#7d6a50'));
    }
    // The wall runs from -48 to 48 and so overlaps the cliffs, whose inner edges are about 34 to
    // 40 from the middle at this height. A narrower wall would leave the pass open at the sides.
    wall(g, -48, 54, 96, 40, 30);
    storey(g, 0, 8, 78, 22, { ...war, pillars: 6, door: 'none' });
    roof(g, 0, -12, 108, 28, night, 0.62);
    lantern(g, -26, 22, 8);
    lantern(g, 26, 22, 8);
    flag(g, 0, -34, 40, red.dark);
  },
  // A walled town.
  (g) => {
    house(g, -30, 12, 46, 1, night, war);
    house(g, 32, 12, 46, 1, night, war);
    house(g, 0, 24, 66, 2, night, war);
    wall(g, -68, 56, 136, 26, 26);
    for (const x of [-66, 66]) {
      // Each corner tower is centred on `x`, 22 wide, and rises 14 above the front wall. It comes
      // after that wall to cover its end.
      wall(g, x - 11, 56, 22, 40);
      roof(g, x, 10, 36, 18, night, 0.3);
    }
    flag(g, 48, 14, 60, red.dark, '敌');
  },
  // A harbour fort.
  (g) => {
    fill(g, oval(-4, 50, 72, 17), shade(g, 0, 34, 0, 68, '#9fd0cc', '#4c95a2'));
    for (const x of [-52, -30, 28, 50]) {
      // A box 1 wide serves as a post: its strokes of 7 and 4 make it 8 wide in black and 5 in
      // wood, which leaves a border of 1.5 on each side.
      stroke(g, box(x, 26, 1, 30), ink.black, 7);
      stroke(g, box(x, 26, 1, 30), '#7a5230', 4);
    }
    fill(g, box(-64, 20, 128, 13, 3), ink.black);
    fill(g, box(-62, 22, 124, 9, 2), '#b08250');
    house(g, 4, 24, 84, 2, night, war);
    watchtower(g, -48, 24, 44);
    at(g, 44, 52, 0.34, () => drawMotif(g, 'ship', 0, 0, 120, scarlet));
    flag(g, 56, 22, 62, red.dark);
  },
  // The citadel of a warlord.
  (g) => {
    platform(g, 0, 56, 142, 18, 34);
    for (const x of [-52, 52]) house(g, x, 38, 44, 2, night, war);
    house(g, 0, 40, 92, 3, { light: '#d8745a', plain: '#8c2f26', dark: '#5a1a18', deep: '#2f0c0c' }, war);
    for (const x of [-30, 30]) lantern(g, x, 26, 8);
    flag(g, -68, 40, 84, red.dark, '帅');
    flag(g, 58, 40, 84, red.dark, '帅');
  },
];

const sunny = { wall: '#f3e4c2', lit: '#ffe39a' };

/**
 * The keys are the names that callers pass to `stronghold`, and they also go into
 * `strongholdNames`, so a new building needs no other entry here.
 */
const owned: Record<string, (g: Pen) => void> = {
  build_stones(g) {
    const cliff = poly([
      [-72, 46],
      [-64, -14],
      [-34, -46],
      [0, -38],
      [20, -6],
      [12, 46],
    ]);
    stroke(g, cliff, ink.black, 4);
    fill(g, cliff, shade(g, -70, -40, 10, 46, '#e4ded0', '#b0a894', '#776e5e'));
    for (const [x, y, w, h] of [
      [-50, -6, 22, 14],
      [-26, -18, 24, 16],
      [-38, 12, 26, 16],
      [-8, 4, 20, 14],
    ] as const)
      stroke(g, box(x, y, w, h), clear(ink.black, 0.4), 2.2);
    house(g, 40, 42, 58, 1, tiles.blue, sunny);
    drawMotif(g, 'stone', -30, 40, 38, grey);
    drawMotif(g, 'stone', -4, 46, 30, grey);
    drawMotif(g, 'pickaxe', 10, 22, 36, grey);
  },
  build_woods(g) {
    house(g, 22, 38, 80, 1, tiles.jade, { ...sunny, door: 'open' });
    for (const [x, y] of [
      [-58, 20],
      [-44, 10],
    ] as const) {
      stroke(g, `M${x} ${y + 22} L${x} ${y - 34}`, ink.black, 9);
      stroke(g, `M${x} ${y + 22} L${x} ${y - 34}`, '#8c5c34', 6);
      // The tiers run from the lowest and widest up, each overlapping the one below. For the tree
      // at 20 they span 12 to -16, -4 to -28 and -18 to -37.
      for (const [dy, r] of [
        [-16, 20],
        [-32, 16],
        [-46, 11],
      ] as const) {
        const crown = poly([
          [x - r, y + dy + 8],
          [x, y + dy - r],
          [x + r, y + dy + 8],
        ]);
        stroke(g, crown, ink.black, 3);
        fill(g, crown, shade(g, x - r, 0, x + r, 0, '#7db467', '#3f7a48'));
      }
    }
    drawMotif(g, 'timber', -22, 44, 50);
    drawMotif(g, 'axe', 58, 40, 34);
  },
  build_clothes(g) {
    house(g, -10, 36, 96, 2, tiles.red, sunny);
    for (const x of [30, 66]) {
      stroke(g, box(x, -10, 1, 60), ink.black, 6);
      stroke(g, box(x, -10, 1, 60), '#8c5c34', 3.4);
    }
    stroke(g, 'M28 -8 L68 -8', ink.black, 5);
    for (const [i, colour] of ['#e0567a', '#5aa0c8', '#f0b840'].entries()) {
      const x = 33 + i * 11;
      // The cloths are 9 wide and 11 apart, which leaves gaps of 2. `i % 2` lets the middle one
      // hang 8 lower, to 38 at its corners instead of 30.
      const cloth = `M${x} -6 L${x + 9} -6 L${x + 9} ${30 + (i % 2) * 8} Q${x + 4.5} ${35 + (i % 2) * 8} ${x} ${30 + (i % 2) * 8} Z`;
      stroke(g, cloth, ink.black, 2.6);
      fill(g, cloth, shade(g, x, 0, x + 9, 0, mix(colour, '#ffffff', 0.35), colour));
    }
    drawMotif(g, 'cloth', -46, 46, 36);
  },
  build_iron(g) {
    const hill = poly([
      [-74, 48],
      [-52, -26],
      [-18, -46],
      [26, -20],
      [40, 48],
    ]);
    stroke(g, hill, ink.black, 4);
    fill(g, hill, shade(g, -70, -40, 40, 46, '#b59a80', '#7d6450', '#4d3c30'));
    const mine = 'M-46 46 L-46 14 Q-24 -14 -2 14 L-2 46 Z';
    fill(g, mine, shade(g, 0, 0, 0, 46, '#120a06', '#5a2a10'));
    stroke(g, 'M-48 48 L-48 12 L0 12 L0 48', ink.black, 9);
    stroke(g, 'M-48 48 L-48 12 L0 12 L0 48', '#a0703e', 5.4);
    house(g, 44, 42, 54, 1, tiles.slate, { ...sunny, lit: '#ff8a3a', door: 'open' });
    drawMotif(g, 'iron', 4, 46, 40, grey);
  },
  build_copper(g) {
    house(g, 0, 40, 112, 2, tiles.gold, sunny);
    at(g, 0, -36, 0.42, () => drawMotif(g, 'coin', 0, 0, 92));
    drawMotif(g, 'coin', -48, 42, 28);
    drawMotif(g, 'coin', -32, 48, 28);
    drawMotif(g, 'chest', 46, 42, 36, gold);
  },
  build_store(g) {
    platform(g, 0, 54, 134, 12, 30);
    // The two stores span 21 to 63 on either side, which leaves room for the middle storey, 40
    // wide, between them.
    for (const x of [-42, 42]) {
      stroke(g, box(x - 21, -2, 42, 44, 6), ink.black, 4);
      fill(g, box(x - 21, -2, 42, 44, 6), shade(g, x - 21, 0, x + 21, 0, '#f3dfae', '#d8b070', '#9c7038'));
      for (const y of [10, 24]) stroke(g, box(x - 21, y, 42, 0.1), '#8c5c34', 3);
      roof(g, x, 2, 58, 30, tiles.gold, 0.16);
    }
    storey(g, 0, 44, 40, 36, { ...sunny, pillars: 2, door: 'open' });
    roof(g, 0, 10, 62, 26, tiles.red, 0.5);
    signboard(g, '仓', 0, 12, 20, 18);
    for (const [x, y] of [
      [-18, 52],
      [20, 52],
    ] as const)
      drawMotif(g, 'rice', x, y - 4, 26, scarlet);
  },
};

/** Draws a stronghold of the enemy by its number, or a building of the player's. */
export function stronghold(g: Pen, name: string) {
  // Stays undefined for a name of another form, which then goes to `owned`. It is a string, so
  // even `0` counts as a number here.
  const number = /^stronghold(\d)$/.exec(name)?.[1];
  ground(g, number ? '#9c7c56' : '#c3b06e');
  const draw = number ? enemies[Number(number) - 1] : owned[name];
  // A number without a picture, such as 0 or 7, or an unknown name gives no painter, and then only
  // the ground is drawn.
  draw?.(g);
}

/**
 * The range 1 to 6 here and the list below must match the length of `enemies`. The pattern in
 * `stronghold` takes a single digit, so a tenth would need a change there too.
 */
export const isStronghold = (name: string): boolean => /^stronghold[1-6]$/.test(name) || name in owned;
export const strongholdNames = [1, 2, 3, 4, 5, 6].map((n) => `stronghold${n}`).concat(Object.keys(owned));

/** The ruins after the battle. */
export function ruins(g: Pen) {
  ground(g, '#7d6a52');
  for (const [x, y, s] of [
    [-44, 36, 40],
    [44, 42, 36],
    [8, 50, 30],
  ] as const)
    drawMotif(g, 'stone', x, y, s, grey);
  for (const [x, lean, h] of [
    [-24, -8, 54],
    [10, 5, 40],
    [32, 14, 48],
  ] as const) {
    stroke(g, `M${x} 40 L${x + lean} ${40 - h}`, ink.black, 9);
    stroke(g, `M${x} 40 L${x + lean} ${40 - h}`, '#4d3a2c', 6);
  }
  const beam = 'M-38 -2 L40 16';
  stroke(g, beam, ink.black, 9);
  stroke(g, beam, '#5c4634', 6);
  at(g, -10, 30, 0.8, () => roof(g, 0, 0, 76, 24, night, 0.6), -14);
  // Comes last, so that the glow of the embers lies over the beams and the fallen roof. It fades
  // to nothing at its rim.
  fill(g, disc(-4, 24, 34), glowing(g, -4, 24, 34, 'rgba(255,140,50,.5)', 'rgba(255,90,20,0)'));
}

/** A fenced plot, ready for a building. */
export function plot(g: Pen) {
  ground(g, '#c9b070');
  fill(g, oval(0, 44, 56, 13), shade(g, 0, 30, 0, 58, '#d8be82', '#b8945a'));
  for (let i = -4; i < 5; i++) stroke(g, `M${i * 11 - 8} 52 L${i * 11 + 4} 37`, clear(ink.brown, 0.3), 2.2);
  for (const [x, y] of [
    [-62, 46],
    [-40, 32],
    [40, 32],
    [62, 46],
  ] as const) {
    stroke(g, box(x, y - 20, 1, 22), ink.black, 7);
    stroke(g, box(x, y - 20, 1, 22), '#b08250', 4);
  }
  // Both rails keep their distance from the tops of the posts, which are at 26 outside and 12
  // inside: the upper one is 6 below them and the lower one 16.
  for (const line of ['M-62 32 L-40 18 M-62 42 L-40 28', 'M40 18 L62 32 M40 28 L62 42']) {
    stroke(g, line, ink.black, 5);
    stroke(g, line, '#d0a468', 2.6);
  }
  signboard(g, '建', 0, 14, 34, 28);
  stroke(g, box(0, 28, 1, 18), ink.black, 6);
  stroke(g, box(0, 28, 1, 18), '#8c5c34', 3.4);
}

/** A house under construction, behind its scaffold. */
export function works(g: Pen) {
  ground(g, '#c3a76a');
  house(g, 0, 42, 92, 1, tiles.slate, { ...sunny, door: 'none' });
  // The scaffold comes after the house, to stand in front of it. The rails below reach from -58 to
  // 58, a little past the outer poles.
  for (const x of [-52, -18, 18, 52]) {
    stroke(g, box(x, -44, 1, 92), ink.black, 6);
    stroke(g, box(x, -44, 1, 92), '#c08c50', 3.6);
  }
  for (const y of [-30, 2, 32]) {
    stroke(g, box(-58, y, 116, 1), ink.black, 6);
    stroke(g, box(-58, y, 116, 1), '#d6a668', 3.6);
  }
  drawMotif(g, 'timber', -50, 48, 34);
  drawMotif(g, 'stone', 50, 50, 28, grey);
}

const CITY_ROOFS = [tiles.red, tiles.slate, tiles.jade, tiles.gold, tiles.blue];

/** A city on the map of the realm, in one of five styles. */
export function city(g: Pen, style: number) {
  // `style` must be a whole number from 0 up, as a negative one finds no tone. From 5 on the tones
  // repeat, but the sizes of the houses follow the remainders by 2 and 3: style 0 is red with 1
  // and 3, style 5 is red with 2 and 2.
  const tone = CITY_ROOFS[style % 5]!;
  fill(g, oval(0, 32, 58, 16), 'rgba(30,18,8,.4)');
  fill(g, oval(0, 29, 56, 15), shade(g, 0, 14, 0, 44, '#eadab0', '#b89c66'));
  for (const x of [-30, 30]) house(g, x, 16, 34, style % 2 ? 2 : 1, tone, sunny);
  house(g, 0, 24, 56, style % 3 ? 2 : 3, tone, sunny);
  wall(g, -48, 38, 96, 16, 18);
  for (const x of [-48, 48]) {
    wall(g, x - 8, 38, 16, 26);
    roof(g, x, 8, 28, 14, tone, 0.3);
  }
  stroke(g, 'M-48 39 L48 39', bronze.dark, 1.6);
}
