/*
 * Draws the items of the bag and the shops. Small builders such as `hourglass`, `crate`, `brocade`
 * and `pill` hold the shapes that several items share, and most of them return a picture that
 * paints once it gets a pen. `sign` and `letter` wrap a motif or a character as a picture, so that
 * it can be handed to a chest or a case as its emblem. Whatever lies inside or behind is painted
 * first, since nothing but the order of calls decides what is in front. Item names are the keys of
 * `goods`, which is filled while the module loads.
 */
import { across, both, down, L, line, mark, metal, part, steel, tassel, wood } from '../draw/crafts';
import { dieFace } from '../draw/dice';
import { drawMotif, type MotifName, motifs } from '../draw/motifs';
import { keyOf } from '../draw/motifs/treasures';
import { glint, halo } from '../draw/ornaments';
import {
  at,
  blue,
  box,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inked,
  jade,
  orange,
  oval,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
  writeDown,
} from '../draw/pen';
import type { Picture } from '.';
import { book, slips } from './relics';

const silk: Tone = { light: '#fff0b8', plain: '#e2ae48', dark: '#9a6a1e', deep: '#57390c' };

/** A plaque with one letter. */
const plaque =
  (letter: string, tone: Tone): Picture =>
  (g) => {
    // The outline narrows to a small head at the top, where the last disc of the picture sits as
    // the hole for a cord.
    const edge = 'M-10 -42 Q0 -46 10 -42 L12 -32 L24 -26 L24 28 Q0 42 -24 28 L-24 -26 L-12 -32 Z';
    part(g, edge, down(g, -42, 38, metal));
    part(g, 'M-17 -21 L17 -21 L17 23 Q0 33 -17 23 Z', down(g, -22, 30, tone), 2.2);
    write(g, letter, 0, 4, { size: 32, width: 4, line: tone.deep });
    fill(g, disc(0, -35, 3.4), line);
  };

/** An hourglass that speeds up one kind of work. Its badge shows which. */
const hourglass =
  (work: MotifName, tone: Tone): Picture =>
  (g) => {
    // The hourglass is shrunk and moved right and up, which makes room for the badge that overlaps
    // its lower left.
    at(g, 5, -3, 0.94, () => motifs.hourglass(g, tone));
    const badge = disc(-22, 23, 19);
    inked(g, badge, glowing(g, -22, 18, 22, '#fffaf0', '#ecd8ab', '#c8a566'), line, L);
    stroke(g, disc(-22, 23, 16.4), tone.dark, 2);
    drawMotif(g, work, -22, 23, 26, tone);
  };

/** An open wooden box. Its contents stick out. */
const crate =
  (...things: [MotifName, Tone][]): Picture =>
  (g) => {
    // The dark inside of the box comes first, then the contents, then the front wall. The wall
    // starts at -4 while the contents are centred on -16, so it hides their lower part and they
    // seem to stand in the box.
    part(g, 'M-36 -8 L36 -8 L30 -16 L-30 -16 Z', '#3a2112');
    things.forEach(([name, tone], i) => {
      // Spreads the contents evenly around the middle, 32 apart. Two things land at -16 and 16
      // with size 42, while a single one lands at 0 with size 56. A third would sit at 32, beyond
      // the opening's corner at 30.
      drawMotif(g, name, (i - (things.length - 1) / 2) * 32, -16, things.length > 1 ? 42 : 56, tone);
    });
    part(g, 'M-38 -4 L38 -4 L35 36 L-35 36 Z', down(g, -4, 36, wood));
    mark(g, 'M-36 9 L36 9 M-35 23 L35 23', wood.deep, 2.2);
    both(g, () => part(g, 'M24 -6 L33 -6 L31 37 L22 37 Z', across(g, 22, 33, wood), 2.4));
    for (const x of [-28, 28]) for (const y of [1, 30]) fill(g, disc(x, y, 2), metal.light);
  };

/** A long brocade case with the sign of its weapon. */
const brocade =
  (tone: Tone, draw: Picture): Picture =>
  (g) => {
    // The top and the right side form one darker shape behind the front. Moving each shade one
    // step down keeps it darker than the front for any tone.
    part(
      g,
      'M-42 -18 L-30 -30 L42 -30 L42 14 L32 28 L-42 28 Z',
      down(g, -30, 28, { ...tone, plain: tone.dark, dark: tone.deep }),
    );
    part(g, 'M-42 -18 L32 -18 L32 28 L-42 28 Z', down(g, -18, 28, tone));
    mark(g, 'M32 -18 L42 -30', line, 2.6);
    stroke(g, box(-37, -13, 64, 36, 3), metal.light, 2.2);
    inked(g, disc(-5, 5, 19), glowing(g, -5, 0, 22, '#fffaf0', '#ecd8ab', '#c8a566'), line, 2.6);
    // A picture about 45 in radius comes out at about 16 here, which fits the disc of 19. The
    // emblem can thus be an ordinary full-size picture.
    at(g, -5, 5, 0.36, () => draw(g));
  };

/** A whetstone. Better ones are finer. */
const whetstone =
  (tone: Tone, carve?: (g: Pen) => void): Picture =>
  (g) => {
    // Three faces make the block: the top from white to plain, the front from plain downwards, and
    // the right side in flat dark. Their shared corner at 16, 14 must stay the same in all three
    // paths.
    part(
      g,
      'M-42 4 L-14 -22 L42 -14 L16 14 Z',
      shade(g, -20, -20, 20, 14, '#ffffff', tone.light, tone.plain),
    );
    part(g, 'M-42 4 L16 14 L16 34 L-42 24 Z', down(g, 4, 34, { ...tone, light: tone.plain }));
    part(g, 'M16 14 L42 -14 L42 6 L16 34 Z', tone.dark);
    // Carving comes last and is not clipped, so its lines have to keep to the stone by their own
    // coordinates.
    carve?.(g);
  };

/** A pill with a glow in the colour of its ingredients. */
const pill = (g: Pen, tone: Tone, y = 0, r = 25) => {
  // The light sits up and to the left, half a radius from the centre, because 0.3 and 0.4 of `r`
  // give a distance of 0.5. The farthest point of the rim is then 1.5 radii away, the size of the
  // glow, so the darkest shade falls exactly there. With `r` 25 the light is at -7.5, -10 and
  // reaches 37.5.
  inked(
    g,
    disc(0, y, r),
    glowing(g, -r * 0.3, y - r * 0.4, r * 1.5, '#ffffff', tone.light, tone.plain, tone.dark),
    line,
    L,
  );
  mark(
    g,
    `M${-r * 0.55} ${y + r * 0.2} Q0 ${y - r * 0.5} ${r * 0.5} ${y} Q${r * 0.4} ${y + r * 0.6} ${-r * 0.1} ${y + r * 0.4}`,
    clear('#ffffff', 0.6),
    2.6,
  );
  glint(g, -r * 0.4, y - r * 0.5, r * 0.45);
};

/** Half of a bronze tiger. Whoever has both halves may command a country's army. */
const tally =
  (country: string, tone: Tone): Picture =>
  (g) => {
    // The tiger moves up by 5 so that the seal with the country's letter, painted over its lower
    // part, hides less of it.
    at(g, 0, -5, 1, () => motifs.tally(g, tone));
    inked(g, disc(7, 21, 19), glowing(g, 7, 15, 24, tone.light, tone.plain, tone.dark), line, L);
    stroke(g, disc(7, 21, 16), metal.light, 2);
    write(g, country, 7, 21, { size: 23, line: tone.deep, width: 4 });
  };

const chest =
  (tone: Tone, sign: Picture): Picture =>
  (g) => {
    motifs.chest(g, tone);
    inked(g, disc(0, 4, 18), glowing(g, 0, -1, 20, '#fffaf0', '#f0dca8', '#caa25c'), line, L);
    // In this builder `sign` is the finished picture passed in, not the helper of that name. It is
    // painted at 0.32 of its size, so it should be drawn large.
    at(g, 0, 4, 0.32, () => sign(g));
  };

/**
 * Turns a motif and a tone into a picture. The cast skips the check of the motif's parameters, so
 * the name must belong to one that takes a tone.
 */
const sign =
  (name: MotifName, tone: Tone): Picture =>
  (g) =>
    (motifs[name] as (g: Pen, tone: Tone) => void)(g, tone);

/**
 * The size of 82 is meant for the reduction in `chest`: 82 * 0.32 is about 26, which fits a disc
 * 36 across.
 */
const letter =
  (text: string): Picture =>
  (g) =>
    write(g, text, 0, 0, { size: 82, fill: scarlet.dark, width: 0 });

/** Items of the bag and the shops, by the name of their picture. */
export const goods: Record<string, Picture> = {
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((n) => [`touzi${n}`, (g: Pen) => dieFace(g, n, 66)])),
  // `keyOf` takes the metal and returns a drawing function, which then takes pen and tone, hence
  // the two calls in a row.
  yinyaoshi: (g) => keyOf(steel)(g, blue),
  // For the tavern.
  recruit1(g) {
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M-27 -38 L27 -38 L27 38 L-27 38 Z', down(g, -38, 38, scarlet));
        stroke(g, box(-22, -33, 44, 66, 2), metal.light, 2);
        part(g, 'M-10 -27 L10 -27 L10 27 L-10 27 Z', '#fff6dd', 2);
        writeDown(g, '请柬', 0, -21, 21, { size: 20, fill: ink.dark, width: 0 });
      },
      9,
    );
    // The wine stands outside the tilted frame, so it stays upright and overlaps the corner of the
    // card.
    drawMotif(g, 'wine', 25, 25, 34, orange);
  },
  recruit2: plaque('贤', blue),
  recruit3(g) {
    part(
      g,
      'M-26 -34 L26 -34 L26 30 L-26 30 Z',
      down(g, -34, 30, { light: '#fff8e2', plain: '#f0dcae', dark: '#d0ae74', deep: '' }),
    );
    write(g, '贤', 0, -4, { size: 42, fill: scarlet.dark, width: 0 });
    // The rollers span -42 to -32 and 28 to 38, so they cover the paper's edges at -34 and 30.
    for (const y of [-37, 33]) inked(g, box(-34, y - 5, 68, 10, 5), down(g, y - 5, y + 5, wood), line, 2.8);
  },
  recruit4(g) {
    part(g, 'M-40 -16 L40 -16 L40 18 L-40 18 Z', down(g, -16, 18, silk));
    both(g, () => inked(g, oval(39, 1, 7, 17), '#fff6dd', line, 2.8));
    mark(g, 'M-28 -10 Q-20 0 -28 12 M28 -10 Q20 0 28 12', silk.dark, 2.2);
    part(g, 'M-8 -18 L8 -18 L8 20 L-8 20 Z', down(g, -18, 20, scarlet), 2.4);
    // The bow is mirrored from its right half. Its knot follows and hides the gap where the two
    // halves meet.
    both(g, () => {
      part(g, 'M2 0 Q10 -22 24 -17 Q24 -4 2 2 Z', down(g, -20, 2, scarlet), 2.4);
      part(g, 'M1 4 L16 30 L6 30 L-1 10 Z', scarlet.plain, 2.4);
    });
    inked(g, disc(0, 1, 6), scarlet.light, line, 2.2);
  },
  rename(g) {
    part(
      g,
      'M-30 -32 L14 -32 L14 38 L-30 38 Z',
      down(g, -32, 38, { light: '#fff8e2', plain: '#f0dcae', dark: '#d0ae74', deep: '' }),
    );
    // The character is set left of the sheet's middle because the brush, painted next, lies across
    // the right side.
    write(g, '名', -8, 0, { size: 36, fill: ink.dark, width: 0 });
    at(
      g,
      22,
      -4,
      1,
      () => {
        part(g, 'M-3.6 -42 L3.6 -42 L3.6 14 L-3.6 14 Z', across(g, -4, 4, wood), 2.6);
        part(g, 'M-6 14 L6 14 Q8 26 0 38 Q-8 26 -6 14 Z', '#2b2320', 2.6);
      },
      24,
    );
  },
  refresh: plaque('新', jade),
  luopan(g) {
    inked(g, disc(0, 0, 39), shade(g, -20, -40, 20, 40, metal.light, metal.plain, metal.dark), line, L);
    inked(g, disc(0, 0, 30), glowing(g, -6, -8, 36, '#fffaf0', '#ecd8ab', '#c8a566'), line, 2.4);
    // Eight marks stand 45 degrees apart. The even ones are 8 long and thick, the odd ones 4 long
    // and thin, so the four main directions stand out.
    for (let i = 0; i < 8; i++)
      at(g, 0, 0, 1, () => stroke(g, `M0 -27 V${i % 2 ? -23 : -19}`, wood.deep, i % 2 ? 2 : 3.4), i * 45);
    at(
      g,
      0,
      0,
      1,
      () => {
        // The two halves of the needle meet along the line through 0, 0, and the pin drawn after
        // them covers the joint.
        part(g, 'M-6 0 L0 -24 L6 0 Z', scarlet.plain, 2.2);
        part(g, 'M-6 0 L0 24 L6 0 Z', '#f4f0e4', 2.2);
      },
      32,
    );
    inked(g, disc(0, 0, 4.6), metal.plain, line, 2);
  },
  speed1: hourglass('wine', orange),
  speed2: hourglass('castle', jade),
  speed3: hourglass('hammer', blue),
  speed4: hourglass('flag', scarlet),

  // Bags and chests to open.
  copperbag(g) {
    part(g, 'M-12 -18 Q-40 6 -34 30 Q-20 42 2 40 Q30 42 32 26 Q34 4 12 -18 Z', across(g, -36, 34, wood));
    // The neck overlaps the top of the sack, and the red band then hides the seam between them.
    part(g, 'M-20 -36 Q-8 -30 0 -38 Q10 -30 20 -36 L12 -16 L-12 -16 Z', down(g, -38, -16, wood));
    part(g, 'M-15 -20 L15 -20 L15 -13 L-15 -13 Z', scarlet.plain, 2.4);
    at(g, 18, 22, 0.48, () => motifs.coin(g));
    at(g, -12, 26, 0.42, () => motifs.coin(g));
  },
  goldbox(g) {
    part(g, 'M-36 -14 L-30 -42 L34 -42 L38 -14 Z', down(g, -42, -14, { ...scarlet, light: scarlet.plain }));
    // The ingots lie between the open lid and the front of the box. The third is higher and
    // painted last, so it rests on the other two, while the front hides their lower edges.
    for (const [x, y] of [
      [-17, -6],
      [17, -6],
      [0, -17],
    ] as const)
      at(g, x, y, 0.5, () => motifs.ingot(g));
    part(g, 'M-40 2 L40 2 L36 36 L-36 36 Z', down(g, 2, 36, scarlet));
    stroke(g, box(-33, 8, 66, 22, 2), metal.light, 2);
    inked(g, disc(0, 18, 8), metal.light, line, 2.6);
  },
  supplybox: crate(['rice', scarlet], ['iron', grey]),
  clothesbox: crate(['cloth', blue]),
  woodsbox: crate(['timber', orange]),
  stonesbox: crate(['stone', grey]),
  herobox: chest(scarlet, letter('将')),
  equipbox: chest(purple, sign('swords', blue)),
  weaponbox1: brocade(jade, sign('dragon', jade)),
  weaponbox2: brocade(blue, sign('spear', scarlet)),
  weaponbox3: brocade(scarlet, sign('fire', orange)),
  weaponbox4: brocade(purple, sign('shield', jade)),
  weaponbox5: brocade(orange, sign('herb', jade)),

  // For the forge.
  stone1: whetstone({ light: '#e3d2b8', plain: '#ab9170', dark: '#6e583f', deep: '#3b2d1e' }, (g) => {
    mark(g, 'M-22 -6 L-10 -12 M2 -8 L14 -4 M-4 4 L6 6 M-30 14 L-22 16 M-6 20 L4 22', '#6e583f', 2.6);
  }),
  stone2: whetstone({ light: '#eef4fa', plain: '#9db0c2', dark: '#55697c', deep: '#2b3845' }, (g) => {
    mark(g, 'M-26 0 L20 -12 M-16 4 L26 -8', clear('#ffffff', 0.9), 2.6);
  }),
  stone3: whetstone({ light: '#c8f6dc', plain: '#4fb98a', dark: '#1f6e50', deep: '#0c3a2a' }, (g) => {
    mark(g, 'M-18 -6 Q-4 -16 4 -6 Q14 2 24 -8', clear('#ffffff', 0.85), 2.6);
    glint(g, 14, -10, 14);
  }),
  stone4: whetstone({ light: '#a5b1e0', plain: '#4a4f86', dark: '#23264e', deep: '#10122a' }, (g) => {
    mark(
      g,
      'M-24 0 Q-12 -18 0 -6 Q10 6 24 -8 M24 -8 L30 -13 M-30 12 Q-18 8 -16 18 Q-6 26 6 20',
      gold.light,
      3,
    );
    glint(g, 22, -12, 15);
  }),

  // For heroes.
  book1: slips('兵法'),
  book2: book('兵书', jade),
  book3(g) {
    // The purple book goes first and lower right, so it shows as a second volume behind the one in
    // front.
    at(g, 3, 8, 0.94, () => motifs.book(g, purple));
    at(g, -3, -4, 0.94, () => book('兵书', silk)(g));
    part(g, 'M12 -38 L20 -38 L20 -16 L16 -21 L12 -16 Z', scarlet.plain, 2);
  },
  chunqiu: slips('春秋'),
  awaken1(g) {
    part(g, 'M-34 6 L34 6 Q30 38 0 38 Q-30 38 -34 6 Z', down(g, 6, 38, jade));
    // The pill is painted between the cup and its rim. It reaches down to 16 while the rim starts
    // at 6, so the rim covers its lower edge and it appears to sit in the cup.
    pill(g, cyan, -8, 24);
    part(g, 'M-36 6 Q0 18 36 6 L34 15 Q0 27 -34 15 Z', down(g, 6, 24, metal), 2.6);
  },
  awaken2(g) {
    halo(g, 0, -8, 44, '#ffe9a0', 14);
    // The order runs from the outer petals to the middle one, which ends up in front. Outer tips
    // are lower, 6 + 26 * 0.25 = 12.5 against 6 in the middle, and the bases draw together to 0.4
    // of `x`.
    for (const x of [-26, 26, -13, 13, 0])
      part(
        g,
        `M${x * 0.4} 38 Q${x - 14} 20 ${x} ${6 + Math.abs(x) * 0.25} Q${x + 14} 20 ${x * 0.4} 38 Z`,
        down(g, 6, 38, { light: '#ffffff', plain: '#ffc1cf', dark: '#d8577c', deep: '' }),
        2.4,
      );
    pill(g, gold, -12, 24);
  },
  petpill(g) {
    pill(g, { light: '#ffd9a6', plain: '#c57f3c', dark: '#7c451a', deep: '#43230b' }, 0, 34);
    drawMotif(g, 'paw', 2, 3, 36, { light: '#fff6de', plain: '#ffe6b0', dark: '#f0c070', deep: '#7c451a' });
  },
  huanhundan(g) {
    halo(g, 0, 0, 46, '#bfeaff', 14);
    // The pill precedes the wisps, which therefore pass in front of it wherever they meet.
    pill(g, scarlet, 4, 26);
    mark(
      g,
      'M-30 24 Q-46 0 -26 -20 Q-18 -28 -22 -40 M30 24 Q46 0 26 -20 Q18 -28 22 -40',
      clear('#dff6ff', 0.95),
      4,
    );
  },

  // For the secret realm.
  zhanshu(g) {
    at(
      g,
      0,
      0,
      1,
      () => {
        part(g, 'M-24 -34 L24 -34 L24 36 L-24 36 Z', shade(g, 0, -34, 0, 36, '#fff6dc', '#e2c48c'));
        part(g, 'M-13 -24 L13 -24 L13 24 L-13 24 Z', scarlet.plain, 2.4);
        writeDown(g, '战书', 0, -23, 22, { size: 21, fill: '#fff4cf', line: scarlet.deep, width: 3 });
      },
      9,
    );
  },
  yunti(g) {
    at(
      g,
      0,
      0,
      0.86,
      () => {
        // Five rungs, from -30 to 34 and 16 apart. They reach 20 to each side, and the rails
        // painted next, from 15 to 23, cover their ends.
        for (let y = -30; y <= 34; y += 16)
          part(
            g,
            `M-20 ${y - 3} L20 ${y - 3} L20 ${y + 3} L-20 ${y + 3} Z`,
            down(g, y - 3, y + 3, wood),
            2.4,
          );
        both(g, () => part(g, 'M15 -42 L23 -42 L23 42 L15 42 Z', across(g, 15, 23, wood)));
        both(g, () => part(g, 'M15 -36 Q14 -52 32 -46 Q24 -44 24 -36 Z', down(g, -50, -34, metal), 2.6));
      },
      24,
    );
  },
  huoba(g) {
    part(g, 'M-7 0 L9 4 L-4 44 L-14 40 Z', down(g, 0, 44, wood));
    drawMotif(g, 'fire', 4, -18, 62);
    // The metal band comes after handle and flame so that it hides where the two meet.
    part(g, 'M-13 -4 L15 2 L11 14 L-15 8 Z', down(g, -4, 14, metal), 2.6);
  },
  zhaohuanfu(g) {
    halo(g, 0, 0, 46, '#ffd36a', 12);
    part(g, 'M-19 -40 L19 -40 L19 40 L10 34 L0 41 L-10 34 L-19 40 Z', down(g, -40, 40, silk));
    mark(
      g,
      'M0 -31 L0 -20 M-10 -20 L10 -20 M-10 -10 L10 -10 L-9 2 L10 2 L-10 14 M0 14 L0 28',
      scarlet.plain,
      4.4,
    );
    fill(g, disc(0, -32, 4), scarlet.plain);
  },
  jinchuangyao(g) {
    // Both ends of this shading have the height 0, so the colour changes only from left to right
    // and makes the bottle look round.
    const glaze = shade(g, -28, 0, 28, 0, '#ffffff', '#dcebf2', '#8fb0c4');
    part(g, 'M-10 -20 Q-32 -10 -30 14 Q-28 38 0 38 Q28 38 30 14 Q32 -10 10 -20 Z', glaze);
    part(g, 'M-12 -28 L12 -28 L12 -18 L-12 -18 Z', '#dcebf2', 2.6);
    part(g, 'M-15 -30 Q-14 -44 0 -44 Q14 -44 15 -30 Z', down(g, -44, -28, scarlet));
    part(g, 'M-14 -5 L14 -5 L14 23 L-14 23 Z', scarlet.plain, 2.2);
    write(g, '药', 0, 9, { size: 22, fill: '#fff4cf', line: scarlet.deep, width: 3 });
  },
  tiger1: tally('魏', blue),
  tiger2: tally('蜀', jade),
  tiger3: tally('吴', scarlet),
  tiger4: tally('群', purple),

  // For pets and treasures.
  fruit(g) {
    // The stalks are stroked wide and dark, then narrow and green, for an outline. They come
    // before the fruits, which hide their lower ends.
    mark(g, 'M-14 8 Q-8 -24 4 -36 M16 10 Q14 -20 4 -36', line, 7);
    mark(g, 'M-14 8 Q-8 -24 4 -36 M16 10 Q14 -20 4 -36', '#66a844', 3.4);
    part(g, 'M4 -36 Q22 -52 40 -34 Q24 -22 4 -36 Z', '#7cc05a', 2.6);
    for (const [x, y] of [
      [-17, 20],
      [18, 18],
    ] as const) {
      inked(
        g,
        disc(x, y, 18),
        glowing(g, x - 6, y - 8, 27, '#ffffff', '#c9f4ff', '#58b8e8', '#2a629c'),
        line,
        L,
      );
      glint(g, x - 6, y - 8, 8);
    }
  },
  relic(g) {
    part(
      g,
      'M-30 -30 L-6 -40 L2 -22 L14 -30 L20 -8 L34 2 L24 26 L2 40 L-26 28 L-18 8 L-36 -4 Z',
      shade(g, -30, -34, 30, 34, '#dff6ea', '#6fb79a', '#2f6e58'),
    );
    // The gold pattern is painted before the cracks, so the cracks run across it.
    mark(g, 'M-24 -16 Q-6 -28 -4 -8 Q-4 6 12 4 Q24 6 14 20 Q0 28 -12 18', gold.light, 4);
    mark(g, 'M2 -22 L-2 -8 M34 2 L18 4', line, 2);
  },
  luckcat(g) {
    at(
      g,
      0,
      0,
      1,
      () => {
        part(
          g,
          'M-21 -42 L21 -42 L21 42 L-21 42 Z',
          down(g, -42, 42, { light: '#fff3a8', plain: '#f4cf52', dark: '#d29a26', deep: '' }),
        );
        mark(g, 'M-12 -33 Q0 -24 12 -33 M-10 -24 L10 -24 M0 -33 L0 -12', scarlet.plain, 3.4);
        write(g, '财', 0, 4, { size: 30, fill: scarlet.plain, width: 0 });
        mark(g, 'M-12 24 Q-4 16 0 26 Q6 36 12 26 M-8 35 L8 35', scarlet.plain, 3);
      },
      8,
    );
  },

  // Gifts from friends.
  token2(g) {
    mark(g, 'M0 -46 L0 -30', scarlet.plain, 3.4);
    part(
      g,
      'M-14 -30 L14 -30 Q34 -8 30 10 Q18 26 0 26 Q-18 26 -30 10 Q-34 -8 -14 -30 Z',
      down(g, -30, 26, { light: '#ffd3e4', plain: '#e0709c', dark: '#963460', deep: '#541a34' }),
    );
    // The collar of the pouch covers its top edge and the end of the cord, both at -30.
    part(g, 'M-16 -32 L16 -32 L16 -24 L-16 -24 Z', metal.light, 2.4);
    at(g, 0, 2, 0.36, () => motifs.flower(g, { ...gold, plain: '#fff0c0' }));
    for (const x of [-8, 8]) tassel(g, x, 25, scarlet);
  },
  token3: book('兵法', orange),
  scroll: slips('诗'),
};
