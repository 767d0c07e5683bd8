/*
 * Paints a wheel of fortune with its stand, its pointer and four small icons. The number in the
 * key picks the wheel's tone from `colours` or an icon from `tabs`. The wheel is built from the
 * back forwards, as fields, rim, lamps and hub, so each layer covers the rough edges of the one
 * before.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { halo } from '../draw/ornaments';
import {
  bronze,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inside,
  jade,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from '../draw/pen';
import { colours } from './activity';
import type { Rule } from './rule';

/**
 * Must stay even: with an odd number the first and last fields would be neighbours of the same
 * tone.
 */
const FIELDS = 8;

/** A wheel of fortune in the colour of its event, with a field for each prize and lamps on its rim. */
function target(g: Pen, w: number, tone: Tone) {
  const r = w / 2 - 12;
  // A golden wheel needs another second tone, or its fields would all look alike. The test
  // compares the object itself, not its colours.
  const other = tone === gold ? scarlet : gold;
  // Turns count in fields, clockwise from the top: 0 is straight up and 2 is a quarter turn, to
  // the right.
  const at = (turn: number, far: number) => {
    const angle = (turn * 2 * Math.PI) / FIELDS;
    return { x: Math.sin(angle) * far, y: -Math.cos(angle) * far };
  };
  // The corners lie beyond the rim because the fields have straight edges. At 1.2 the middle of an
  // edge is still about 1.18 radii out, so no gap opens inside the disc.
  const to = (turn: number) => {
    const { x, y } = at(turn, r * 1.2);
    return `L${x.toFixed(2)} ${y.toFixed(2)}`;
  };
  g.translate(w / 2, w / 2);
  inside(g, disc(0, 0, r), () => {
    for (let i = 0; i < FIELDS; i++) {
      const { light, plain, dark } = i % 2 ? other : tone;
      fill(g, `M0 0 ${to(i - 0.5)} ${to(i)} ${to(i + 0.5)} Z`, glowing(g, 0, 0, r, light, plain, dark));
    }
    // The dividing lines wait until all fields are filled; otherwise the next field would cover
    // half of each line.
    for (let i = 0; i < FIELDS; i++) stroke(g, `M0 0 ${to(i + 0.5)}`, 'rgba(60,16,8,.6)', 3);
  });
  stroke(g, disc(0, 0, r), ink.black, 20);
  stroke(g, disc(0, 0, r), shade(g, 0, -r, 0, r, bronze.light, bronze.plain, bronze.dark), 15);
  for (let i = 0; i < FIELDS * 3; i++) {
    // Three lamps fall to each field, at 1/6, 1/2 and 5/6 of a turn, so every third one sits on a
    // dividing line.
    const { x, y } = at(i / 3 + 1 / 6, r);
    halo(g, x, y, 12, i % 2 ? '#ffb86b' : '#fff0b0');
    fill(g, disc(x, y, 4), i % 2 ? '#ffd59a' : '#ffffff');
  }
  // The largest disc comes first, so that the smaller ones stay visible on top.
  for (const [share, colour] of [
    [0.34, '#fff3d0'],
    [0.25, tone.plain],
    [0.15, '#fff3d0'],
    [0.07, tone.plain],
  ] as const) {
    fill(g, disc(0, 0, r * share), colour);
    stroke(g, disc(0, 0, r * share), 'rgba(60,16,8,.55)', 2);
  }
}

/** The stand that holds the wheel. */
function stand(g: Pen, w: number, h: number) {
  halo(g, w / 2, h / 2, h * 0.5, '#ffd98a', 16);
  for (const side of [-1, 1]) {
    const d = `M${w / 2 + side * 60} ${h / 2} L${w / 2 + side * 150} ${h - 8}`;
    stroke(g, d, ink.black, 22);
    stroke(g, d, '#8a5a30', 15);
    stroke(g, d, '#c48a50', 5);
  }
}

/** The wheel's pointer. Its tip is at the top. */
function arrow(g: Pen, w: number, h: number) {
  const x = w / 2;
  stroke(g, `M${x} 20 L${x} ${h - 12}`, ink.black, 8);
  stroke(g, `M${x} 20 L${x} ${h - 12}`, '#d9a45a', 4);
  fill(g, `M${x} 2 L${x + 10} 28 L${x} 22 L${x - 10} 28 Z`, shade(g, 0, 2, 0, 28, '#ffffff', '#9fb2c2'));
  stroke(g, `M${x} 2 L${x + 10} 28 L${x} 22 L${x - 10} 28 Z`, ink.black, 2);
  for (const side of [-1, 1])
    fill(
      g,
      `M${x} ${h - 40} L${x + side * 12} ${h - 28} L${x + side * 12} ${h - 2} L${x} ${h - 14} Z`,
      scarlet.plain,
    );
}

const tabs: [MotifName, Tone][] = [
  ['wheel', scarlet],
  ['scroll', jade],
  ['cart', gold],
  ['wheel', purple],
];

export const festivalRules: Rule[] = [
  {
    match: /^261_json\.wheel(\d)$/,
    size: [400, 400],
    fixed: true,
    draw: (g, w, _h, [, colour]) => target(g, w, colours[Number(colour)] ?? scarlet),
    keys: () => colours.map((_, colour) => `261_json.wheel${colour}`),
    apart: true,
  },
  { match: /^261_json\.stand$/, size: [456, 420], fixed: true, draw: stand },
  { match: /^261_json\.261_13c$/, size: [34, 120], fixed: true, draw: arrow },
  {
    match: /^261_json\.261_([0-3])$/,
    size: [76, 76],
    fixed: true,
    draw(g, w, h, found) {
      // The pattern lets through only 0 to 3, which are exactly the indices of `tabs`.
      const [motif, tone] = tabs[Number(found[1])]!;
      drawMotif(g, motif, w / 2, h / 2, w * 0.9, tone);
    },
  },
];
