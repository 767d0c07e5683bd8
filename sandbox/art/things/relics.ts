/*
 * Draws treasures by key, some as pictures written out here and some by handing a tone to a shared
 * motif. Books, slips and scrolls have makers of their own, which take the title, the tone or the
 * content, so that one layout serves several entries. Within a picture the order of calls is the
 * order of the layers. The table is spread into the common table of things, where drawThing finds
 * an entry and sets position and scale before it calls it.
 */
import { across, both, down, L, line, mark, metal, part, steel, wood } from '../draw/crafts';
import { drawMotif, motifs } from '../draw/motifs';
import { glint, halo } from '../draw/ornaments';
import {
  at,
  blue,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  inside,
  jade,
  orange,
  oval,
  type Pen,
  paper,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
  writeDown,
} from '../draw/pen';
import type { Picture } from '.';

const bamboo: Tone = { light: '#f4e6a8', plain: '#cfb062', dark: '#8a6a2c', deep: '#4a3612' };
/**
 * Old bronze and jade share this tone; its deep step draws creases on the metal.
 */
const patina: Tone = { light: '#b7e6cf', plain: '#5aa88a', dark: '#2a6452', deep: '#12382e' };

/** A bound book with its title on the cover. */
export const book =
  (title: string, tone: Tone): Picture =>
  (g) => {
    motifs.book(g, tone);
    part(g, 'M-10 -30 L14 -30 L14 18 L-10 18 Z', '#f7efd8', 1.8);
    // The letters share a height of 44. Two letters get a step of 22 and the largest size, 21;
    // three get 14.7 for both, so a longer title shrinks instead of leaving the label. The x of 2
    // is the middle of the label.
    writeDown(g, title, 2, -28, 44 / title.length, {
      size: Math.min(21, 44 / title.length),
      fill: ink.dark,
      width: 0,
    });
  };

/** Bamboo slips on strings, half unrolled. */
export const slips =
  (title: string): Picture =>
  (g) => {
    // Six slips, from x -30 to 20, each 9 wide with a gap of 1. The rolled part starts at 28.
    for (let x = -30; x <= 22; x += 10)
      part(g, `M${x} -34 L${x + 9} -34 L${x + 9} 34 L${x} 34 Z`, down(g, -34, 34, bamboo), 2);
    inked(g, box(28, -38, 14, 76, 7), across(g, 28, 42, bamboo), line, L);
    mark(g, 'M-30 -25 L28 -25 M-30 25 L28 25', scarlet.plain, 3);
    // A single letter is larger. Two letters of 20 take 40 of the label's 42, so a longer title
    // would run over its edge.
    const size = title.length > 1 ? 20 : 26;
    part(g, 'M-14 -21 L10 -21 L10 21 L-14 21 Z', '#fdf3d2', 2);
    // Half the text's height above 0 centres it: two letters start at -20, one at -13.
    writeDown(g, title, -2, (-size * title.length) / 2, size, { size, fill: ink.dark, width: 0 });
  };

/** A long scroll, open in the middle. */
const handscroll = (g: Pen, tone: Tone, draw: () => void) => {
  const sheet = 'M-32 -24 L32 -24 L32 24 L-32 24 Z';
  // The paper is dim at both ends and bright in the middle, so it seems to curve into the rollers.
  part(g, sheet, shade(g, -32, 0, 32, 0, paper.dim, '#fbf3dc', paper.dim));
  // The content is clipped to the sheet and drawn before the rollers, so it may run past the
  // edges.
  inside(g, sheet, draw);
  // Only the right roller is written out, and both mirrors it for the left. It starts at 28 and
  // covers the edge of the sheet at 32.
  both(g, () => {
    part(g, 'M28 -30 L42 -30 L42 30 L28 30 Z', across(g, 28, 42, tone));
    for (const y of [-35, 35]) inked(g, box(31, y - 5, 8, 10, 3), metal.plain, line, 2.4);
  });
};

const columnsOf = (g: Pen, text: string, size: number) => {
  // A space starts a new column. Without one the text is a single column at x 0.
  const columns = text.split(' ');
  columns.forEach((column, i) => {
    // The first column stands furthest right, as the text is read from right to left. Three
    // columns of size 16 lie at 19, 0 and -19.
    const x = ((columns.length - 1) / 2 - i) * (size + 3);
    writeDown(g, column, x, (-column.length * size) / 2, size, { size, fill: ink.dark, width: 0 });
  });
};

const flame = (g: Pen, x: number, y: number, size: number) => {
  // The glow fades to fully clear at its rim, so the disc shows no edge. It lies behind the flame.
  fill(g, disc(x, y, size), glowing(g, x, y, size, 'rgba(255,220,120,.7)', 'rgba(255,180,60,0)'));
  drawMotif(g, 'fire', x, y, size, orange);
};

/** Ancient treasures. Each looks like its historical model. */
export const relics: Record<string, Picture> = {
  yuxi(g) {
    part(g, 'M-34 10 L34 10 L34 36 L-34 36 Z', down(g, 10, 36, patina));
    part(g, 'M-34 10 L-24 -2 L24 -2 L34 10 Z', '#c9f2dc');
    // The corner that was broken off and replaced with gold.
    part(g, 'M20 10 L34 10 L34 26 Z', down(g, 10, 26, metal), 2);
    // The animal on the seal is one outline. The inner curve from 12 0 to -12 0 leaves an arch
    // open below its body.
    part(
      g,
      'M-24 0 Q-28 -26 -10 -28 Q-14 -42 2 -44 Q20 -44 18 -30 Q30 -24 22 0 L12 0 Q14 -14 2 -14 Q-10 -14 -12 0 Z',
      down(g, -44, 0, patina),
    );
    mark(g, 'M-2 -41 L-7 -46 M12 -41 L17 -46', metal.light, 4);
    fill(g, disc(9, -33, 2.8), line);
    write(g, '受命', -6, 24, { size: 17, fill: '#fff8dc', line: '#1c5a44', width: 3 });
  },
  xinshu: book('孟德', blue),
  treasure3(g) {
    inked(g, disc(0, 0, 39), glowing(g, -12, -16, 64, '#ffffff', '#d8f6e2', '#7cc9a0', '#2f7a58'), line, L);
    inked(g, disc(0, 0, 12), '#3a2a20', '#e9fff2', 2.6);
    // Fourteen knobs, each drawn at the top of the ring and turned by a further 25.7 degrees.
    // Their distance of 26 lies about midway between the hole of 12 and the rim of 39.
    for (let i = 0; i < 14; i++)
      at(g, 0, 0, 1, () => inked(g, disc(0, -26, 3.6), '#e9fff2', '#2f7a58', 1.6), (i * 360) / 14);
    glint(g, -17, -22, 14);
  },
  treasure4(g) {
    halo(g, 0, -6, 46, '#bfeaff', 14);
    part(g, 'M-30 22 Q0 40 30 22 L22 42 L-22 42 Z', down(g, 22, 42, wood));
    // The ball follows the stand and ends at y 25, so it sinks a little into the hollow that
    // starts at 22.
    inked(g, disc(0, -4, 29), glowing(g, -9, -14, 44, '#ffffff', '#e8fbff', '#8ed3ee', '#3f7fb0'), line, L);
    glint(g, -10, -16, 15);
  },
  treasure5: (g) => motifs.cauldron(g, scarlet),
  treasure6(g) {
    part(g, 'M-42 -36 L42 -36 L42 -27 L-42 -27 Z', down(g, -36, -27, scarlet));
    both(g, () =>
      part(
        g,
        'M33 -27 L40 -27 L40 36 L33 36 Z M28 36 L45 36 L45 42 L28 42 Z',
        across(g, 30, 42, scarlet),
        2.6,
      ),
    );
    // The bells get smaller from left to right in both rows. The third number is the scale of the
    // shared motif.
    for (const [x, y, size] of [
      [-20, -8, 0.46],
      [1, -6, 0.4],
      [20, -8, 0.34],
      [-18, 24, 0.4],
      [2, 24, 0.36],
      [20, 22, 0.3],
    ] as const)
      at(g, x, y, size, () => motifs.bell(g, jade));
  },
  treasure7(g) {
    part(g, 'M-42 12 L0 -8 L42 12 L0 36 Z', down(g, -8, 36, metal));
    // The front side shares the corners of the upper face and lies 8 deep below it.
    part(g, 'M-42 12 L0 36 L42 12 L42 20 L0 44 L-42 20 Z', metal.dark);
    stroke(g, oval(0, 13, 22, 11), '#5b350c', 2);
    // The spoon comes after the plate and its ring, so that it rests on them.
    part(
      g,
      'M-20 8 Q-22 -8 -2 -6 Q8 -6 12 -14 L36 -36 L42 -30 L20 -4 Q16 14 -2 16 Q-16 18 -20 8 Z',
      down(g, -34, 16, steel),
    );
    fill(g, oval(-4, 4, 10, 5), clear('#2b333c', 0.5));
  },
  treasure8: (g) => motifs.sphere(g, jade),
  treasure9: book('太平', orange),
  treasure10: book('遁甲', purple),
  treasure11: book('青囊', jade),
  treasure12: slips('孙子'),
  treasure13(g) {
    part(g, 'M-5 -14 L5 -14 L6 30 L-6 30 Z', across(g, -6, 6, metal));
    part(g, 'M-22 40 Q-18 28 0 28 Q18 28 22 40 Z', down(g, 28, 40, metal));
    both(g, () => {
      // Both arms are one path, stroked wide for the edge and then narrow in metal. As the dark
      // stroke of both comes first, it does not cut across the metal.
      mark(g, 'M0 18 Q34 18 34 -2 M0 6 Q19 6 19 -12', line, 7);
      mark(g, 'M0 18 Q34 18 34 -2 M0 6 Q19 6 19 -12', metal.plain, 3.4);
      // The cups sit 2 above the ends of the arms at 34 -2 and 19 -12, so a moved arm needs a
      // moved cup. Each flame stands 9 above its cup.
      for (const [x, y] of [
        [34, -4],
        [19, -14],
      ] as const) {
        part(g, `M${x - 8} ${y} L${x + 8} ${y} L${x + 4} ${y + 7} L${x - 4} ${y + 7} Z`, metal.light, 2.2);
        flame(g, x, y - 9, 18);
      }
    });
    part(g, 'M-10 -18 L10 -18 L5 -10 L-5 -10 Z', metal.light, 2.2);
    // The middle flame is larger, 26 against 18, and comes last.
    flame(g, 0, -31, 26);
  },
  treasure14(g) {
    part(g, 'M-30 -18 L18 -18 L20 10 L-30 10 Z', down(g, -18, 10, wood));
    mark(g, 'M-30 -8 L18 -8 M-14 -18 L-14 10 M2 -18 L2 10', wood.dark, 2.4);
    part(g, 'M14 -22 Q20 -36 34 -30 L44 -16 L40 -6 L28 -8 L20 4 Z', down(g, -32, 2, wood));
    mark(g, 'M22 -32 Q14 -42 22 -46 M30 -32 Q36 -42 42 -38', line, 6);
    mark(g, 'M22 -32 Q14 -42 22 -46 M30 -32 Q36 -42 42 -38', '#f3e3bc', 3);
    fill(g, disc(32, -20, 2.8), line);
    for (const x of [-22, 12])
      part(g, `M${x - 4} 10 L${x + 4} 10 L${x + 4} 38 L${x - 4} 38 Z`, wood.plain, 2.6);
    // The wheel follows the body and the legs and covers them. Its spokes cross at its centre, -5
    // 26.
    inked(g, disc(-5, 26, 15), down(g, 10, 42, wood), line, L);
    mark(g, 'M-5 12 L-5 40 M-19 26 L9 26', wood.deep, 2.8);
    part(
      g,
      'M-26 -30 Q-14 -42 0 -30 L4 -18 L-28 -18 Z',
      down(g, -38, -18, { ...orange, light: '#fff3d0', plain: '#e0c38a' }),
      2.4,
    );
  },
  treasure15(g) {
    halo(g, 0, 0, 46, '#ffd27a', 12);
    part(
      g,
      'M-20 32 Q-40 -8 -26 -30 Q0 -50 26 -30 Q40 -8 20 32 Z',
      shade(g, 0, -42, 0, 34, '#e8552e', '#ff9c3e', '#fff0a0'),
    );
    mark(g, 'M-8 -40 Q-14 -4 -7 32 M8 -40 Q14 -4 7 32', clear('#8e2a14', 0.6), 2);
    part(g, 'M-21 30 L21 30 L19 37 L-19 37 Z', wood.plain, 2.4);
    // The flame is drawn over the lower rim of the lantern, so its glow also falls on the wood and
    // the paper.
    flame(g, 0, 30, 20);
    write(g, '安', 0, -10, { size: 24, fill: '#8e1f14', width: 0 });
  },
  treasure16(g) {
    at(
      g,
      0,
      0,
      1,
      () => {
        // The string lies under the stock, so it has to be drawn first. Its ends are close to the
        // tips of the bow.
        mark(g, 'M-40 -18 L0 14 L40 -18', '#f8f0d8', 2.4);
        mark(g, 'M-42 -20 Q-20 -42 0 -34 Q20 -42 42 -20', line, 12);
        mark(g, 'M-42 -20 Q-20 -42 0 -34 Q20 -42 42 -20', scarlet.plain, 6.5);
        part(g, 'M-7 -38 L7 -38 L7 46 L-7 46 Z', across(g, -7, 7, wood));
        part(g, 'M-12 -22 L12 -22 L12 14 L-12 14 Z', across(g, -12, 12, metal));
        for (const x of [-6, 0, 6]) mark(g, `M${x} -18 L${x} 10`, wood.dark, 2.6);
        part(g, 'M-4 -38 L0 -54 L4 -38 Z', steel.light, 2.4);
      },
      30,
    );
  },
  treasure17(g) {
    motifs.armour(g, jade);
    // The clip gives the grid the outline of the armour, so the tiles at its edge are cut off. It
    // is a path of its own and does not follow the motif by itself.
    inside(g, 'M-24 -26 L24 -26 L26 34 Q0 44 -26 34 Z', () => {
      // Tiles of 10 at steps of 11 leave a gap of 1 through which the armour shows. The loops give
      // seven rows of six.
      for (let y = -26; y < 44; y += 11)
        for (let x = -28; x < 30; x += 11)
          inked(
            g,
            box(x, y, 10, 10, 2),
            down(g, y, y + 10, { ...patina, light: '#dff8ea' }),
            gold.light,
            1.4,
          );
    });
  },
  treasure18(g) {
    part(g, 'M-24 42 Q-22 30 -8 30 L10 30 Q24 30 26 42 Z', down(g, 30, 42, metal));
    part(g, 'M-14 30 Q-26 4 -10 -6 Q-18 -26 -4 -30 Q12 -26 6 -8 Q10 -2 10 30 Z', down(g, -30, 30, metal));
    part(g, 'M-16 -20 Q-10 -40 6 -30 L6 -20 Q-4 -26 -16 -20 Z', metal.dark, 2.4);
    mark(g, 'M0 0 Q16 8 22 -6', line, 11);
    mark(g, 'M0 0 Q16 8 22 -6', metal.plain, 6);
    part(g, 'M8 -24 L40 -24 L36 2 L12 2 Z', shade(g, 0, -24, 0, 2, '#fff8c8', '#ffd060'));
    part(g, 'M4 -30 Q24 -46 44 -30 L40 -23 L8 -23 Z', down(g, -40, -23, metal), 2.6);
    // The light comes last, as it has to shine over the lamp and the figure's arm. It ends fully
    // clear.
    fill(g, disc(24, -10, 17), glowing(g, 24, -10, 17, 'rgba(255,255,220,.9)', 'rgba(255,230,120,0)'));
  },
  treasure19(g) {
    part(g, 'M-20 42 Q-18 32 -6 30 L-6 20 L6 20 L6 30 Q18 32 20 42 Z', down(g, 20, 42, metal));
    part(g, 'M-32 0 L32 0 Q28 24 0 24 Q-28 24 -32 0 Z', down(g, 0, 24, metal));
    // The peaks start at y 2, below the rim of the bowl at 0, so no gap opens between them.
    part(g, 'M-32 2 L-24 -16 L-16 -8 L-8 -28 L0 -36 L9 -26 L15 -10 L24 -17 L32 2 Z', down(g, -36, 2, patina));
    mark(g, 'M-8 -24 L-4 -12 M9 -22 L6 -10 M-22 -10 L-19 -4', patina.deep, 2.4);
    mark(g, 'M-2 -36 Q-12 -40 -5 -46 M16 -18 Q28 -28 18 -38', clear('#ffffff', 0.75), 3.4);
  },
  treasure20(g) {
    // One hoof stands on the back of a swallow.
    part(g, 'M-14 36 Q2 26 20 33 L34 30 L24 40 L4 44 Z', patina.dark, 2.4);
    // The legs go before the body, which hides their upper ends. The second one ends at 2 33, on
    // the bird.
    for (const leg of [
      'M-18 12 Q-32 18 -40 10',
      'M-12 14 Q-8 24 2 33',
      'M16 8 Q28 16 38 8',
      'M18 4 Q32 4 38 -8',
    ]) {
      mark(g, leg, line, 11);
      mark(g, leg, patina.plain, 6.4);
    }
    mark(g, 'M-24 0 Q-40 -4 -44 -20', line, 10);
    mark(g, 'M-24 0 Q-40 -4 -44 -20', patina.dark, 5.6);
    part(
      g,
      'M-26 8 Q-28 -10 -8 -8 Q8 -8 14 -18 Q16 -38 28 -42 L31 -34 Q44 -30 44 -22 L36 -18 L28 -20 Q28 8 8 14 Q-16 22 -26 8 Z',
      down(g, -42, 18, patina),
    );
    // The mane follows the body, since it lies on the neck.
    mark(g, 'M24 -38 Q10 -30 8 -14', patina.deep, 4.4);
    fill(g, disc(33, -28, 2.4), line);
  },
  treasure21: (g) => handscroll(g, blue, () => columnsOf(g, '永和 九年 岁在', 16)),
  treasure22: (g) =>
    handscroll(g, purple, () => {
      fill(g, 'M-34 14 Q-16 4 0 12 Q18 20 34 10 L34 26 L-34 26 Z', '#8ec4c0');
      drawMotif(g, 'lotus', -15, 10, 25, scarlet);
      part(g, 'M6 20 Q2 0 10 -8 Q18 0 18 20 Z', '#d98aa8', 1.8);
      inked(g, disc(10, -13, 5.6), '#f7d9bc', line, 1.6);
      mark(g, 'M6 -17 Q10 -23 15 -17', line, 4);
    }),
  treasure23(g) {
    // A folded report to the emperor.
    for (let i = 0; i < 4; i++) {
      // Every second panel tilts the other way. The first has its upper edge go from -32 to -24
      // and the second from -24 back to -32, so the folds meet.
      const [x, y] = [-38 + i * 19, i % 2 ? 4 : -4];
      part(
        g,
        `M${x} ${-28 + y} L${x + 19} ${-28 - y} L${x + 19} ${28 - y} L${x} ${28 + y} Z`,
        i % 2 ? '#ead9ae' : '#fbf3dc',
        2.4,
      );
    }
    // The letters go from the rightmost panel to the left, at 28, 9, -10 and -29, one near the
    // middle of each panel.
    ['臣', '亮', '言', '：'].forEach((letter, i) => {
      write(g, letter, 28 - i * 19, -11, { size: 15, fill: ink.dark, width: 0 });
    });
    // Lines stand for the rest of the text under the first three letters; the seal takes this
    // place under the fourth.
    mark(g, 'M28 2 L28 16 M9 2 L9 18 M-10 2 L-10 14', clear(ink.dark, 0.6), 2);
    inked(g, box(-34, 10, 11, 11, 1.5), scarlet.plain, scarlet.dark, 1.6);
  },
  treasure24: (g) =>
    handscroll(g, orange, () => {
      fill(g, 'M-34 16 L34 16 L34 26 L-34 26 Z', '#a9b87e');
      drawMotif(g, 'tower', 0, 2, 42, scarlet);
    }),
};
