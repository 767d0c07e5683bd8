/*
 * Draws small beach pictures with canvas paths centred on the origin, reaching about 46 units to
 * each side, and offers them by name in `seaside`. Each drawing works from back to front, so that
 * later calls cover earlier ones, such as ribs over a shell. They share the colour tones, and
 * `ticket` draws the starfish again at half size.
 */
import { down, mark, metal, part, shine } from '../draw/crafts';
import { glint } from '../draw/ornaments';
import { clear, disc, fill, glowing, ink, inked, type Pen, stroke, type Tone } from '../draw/pen';
import type { Picture } from '.';

/** Things on a beach in summer. */

const pink: Tone = { light: '#fff0ec', plain: '#ffb0a2', dark: '#d9685f', deep: '#7c2a2c' };
const orange: Tone = { light: '#ffe2a4', plain: '#ff9a3c', dark: '#cf5a1a', deep: '#6d2408' };
const coral: Tone = { light: '#ffb3b8', plain: '#ec4a62', dark: '#a51f3e', deep: '#560c22' };
const sand: Tone = { light: '#fff6dc', plain: '#eac68a', dark: '#b07a3e', deep: '#5c3a18' };

function shell(g: Pen) {
  part(
    g,
    'M0 36 C-10 36 -14 30 -14 26 C-40 14 -46 -14 -34 -28 C-28 -36 -20 -34 -16 -38 C-10 -44 10 -44 16 -38 C20 -34 28 -36 34 -28 C46 -14 40 14 14 26 C14 30 10 36 0 36 Z',
    down(g, -40, 36, pink),
  );
  // For x = 26 the rib starts at (0, 26), is pulled towards (18.2, 0) and ends at (26, -30), so
  // the ribs fan out from one point.
  for (const x of [-26, -13, 0, 13, 26]) mark(g, `M0 26 Q${x * 0.7} 0 ${x} -30`, pink.dark);
  shine(g, 'M-30 -18 C-26 -30 -16 -30 -12 -33 C-20 -22 -24 -10 -22 2 C-30 -4 -32 -12 -30 -18 Z');
}

function starfish(g: Pen) {
  // Here `i` counts tenths of a turn clockwise from the top, since y grows downwards: `arm(1, 19)`
  // gives "11.2 -15.4". Even numbers are tips, odd ones the notches between them.
  const arm = (i: number, r: number) => {
    const turn = (i * Math.PI) / 5;
    return `${(Math.sin(turn) * r).toFixed(1)} ${(-Math.cos(turn) * r).toFixed(1)}`;
  };
  // Each step runs from a tip through a notch to the next tip. The last one ends at 10 tenths, a
  // full turn, and so closes the outline where it began.
  const outline = Array.from(
    { length: 5 },
    (_, i) =>
      `Q${arm(2 * i + 0.72, 26)} ${arm(2 * i + 1, 19)} Q${arm(2 * i + 1.28, 26)} ${arm(2 * i + 2, 43)}`,
  );
  part(
    g,
    `M${arm(0, 43)} ${outline.join(' ')} Z`,
    glowing(g, -6, -8, 46, orange.light, orange.plain, orange.dark),
  );
  for (let i = 0; i < 5; i++)
    for (const r of [10, 20, 30]) {
      const turn = (2 * i * Math.PI) / 5;
      fill(g, disc(Math.sin(turn) * r, -Math.cos(turn) * r, 3.4 - r * 0.05), orange.light);
    }
}

function reef(g: Pen) {
  // The same path is stroked three times, each time narrower. A width of 9 gives 15 of ink, 9 of
  // coral and 2.7 of light, which leaves an edge of 3 on both sides.
  const twig = (d: string, width: number) => {
    stroke(g, d, ink.black, width + 6);
    stroke(g, d, coral.plain, width);
    stroke(g, d, clear(coral.light, 0.6), width * 0.3);
  };
  g.lineCap = 'round';
  for (const [d, width] of [
    ['M0 36 C-4 16 -18 8 -28 -10 M-18 4 C-30 4 -36 -2 -38 -8 M-26 -8 C-26 -20 -30 -26 -32 -32', 9],
    ['M2 36 C6 14 20 8 28 -8 M18 4 C30 6 36 0 40 -6 M26 -6 C28 -18 26 -26 32 -34', 9],
    ['M0 38 C2 12 -4 -8 0 -36 M-1 -8 C-12 -14 -12 -24 -14 -30 M0 -12 C10 -16 12 -24 12 -28', 11],
  ] as const)
    twig(d, width);
  // The sand comes last because its top, at y 34, has to cover the feet of the twigs at y 36 to
  // 38.
  part(g, 'M-24 40 Q0 28 26 40 Z', down(g, 30, 40, sand));
}

function pearl(g: Pen) {
  part(g, 'M-42 12 C-38 34 38 34 42 12 C28 24 -28 24 -42 12 Z', down(g, 10, 32, pink));
  part(
    g,
    'M-42 10 C-46 -22 -20 -40 0 -40 C20 -40 46 -22 42 10 C24 -4 -24 -4 -42 10 Z',
    down(g, -40, 8, pink),
  );
  for (const x of [-22, -8, 8, 22]) mark(g, `M${x * 0.8} -2 L${x * 1.2} -32`, pink.dark);
  // Drawn after both halves of the shell, so that the pearl lies over the place where they meet.
  inked(g, disc(0, 10, 16), glowing(g, -5, 4, 22, '#ffffff', '#f3eefc', '#b9a8d8'), ink.black, 3);
  glint(g, -6, 4, 9);
}

function conch(g: Pen) {
  part(
    g,
    'M-36 -22 C-30 -40 -4 -42 10 -30 C32 -28 44 -8 36 12 C30 32 6 40 -8 34 C-4 28 0 22 -2 16 C-16 18 -24 8 -22 -2 C-32 -4 -38 -12 -36 -22 Z',
    down(g, -40, 36, sand),
  );
  part(g, 'M12 0 C28 -2 32 14 20 24 C10 32 -2 34 -8 34 C6 24 2 10 12 0 Z', down(g, 0, 34, pink));
  mark(
    g,
    'M-22 -2 C-14 -14 0 -18 12 -14 M-34 -16 C-26 -26 -14 -30 -2 -28 M8 -30 C2 -20 4 -12 12 -2',
    sand.dark,
  );
  shine(g, 'M-28 -24 C-22 -34 -8 -36 0 -32 C-12 -30 -22 -26 -28 -24 Z');
}

function ticket(g: Pen) {
  part(
    g,
    'M-42 -24 L42 -24 L42 -8 Q33 -8 33 0 Q33 8 42 8 L42 24 L-42 24 L-42 8 Q-33 8 -33 0 Q-33 -8 -42 -8 Z',
    down(g, -24, 24, { light: '#c6fff4', plain: '#3fc4bd', dark: '#177a7c', deep: '#0b4347' }),
  );
  // The scale stays on the pen, so nothing of full size may follow. The tips at radius 43 shrink
  // to 21.5 and fit into the ticket's half height of 24.
  g.scale(0.5, 0.5);
  starfish(g);
}

/** A golden leaf, as winners of the tower wear it. */
function leafOfGold(g: Pen) {
  part(g, 'M-30 34 C-40 -6 -12 -38 36 -40 C40 4 12 36 -22 28 L-30 34 Z', down(g, -40, 34, metal));
  mark(
    g,
    'M-30 34 C-10 8 10 -14 34 -38 M-14 14 L-20 -4 M-2 0 L-4 -20 M12 -14 L14 -30 M-10 10 L10 12 M4 -6 L22 -4',
    metal.dark,
  );
  glint(g, 16, -22, 10);
}

export const seaside: Record<string, Picture> = {
  hd_item1: shell,
  hd_item2: starfish,
  hd_item3: reef,
  hd_item4: pearl,
  hd_item5: conch,
  hd_zhuanpan: ticket,
  hd_gold1: leafOfGold,
};
