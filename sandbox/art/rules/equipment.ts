/*
 * Paints the pieces of a hero's equipment screen: buttons, empty places, the wheel that joins them
 * and a padlock. The part of the key that a pattern captures picks a motif from PLACES or WORN.
 * The same tables supply the lists of keys, so a new entry also yields a new key, but a new number
 * in WORN needs a wider pattern as well.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import { bronzeEdge, cloud } from '../draw/ornaments';
import { emptySlot, padlock } from '../draw/panels';
import {
  apart,
  at,
  bronze,
  clear,
  disc,
  fill,
  glowing,
  gold,
  grey,
  ink,
  inside,
  orange,
  type Pen,
  purple,
  scarlet,
  stroke,
  type Tone,
} from '../draw/pen';
import { badge } from './byUse';
import type { Rule } from './rule';

/** The icons of the buttons beside the equipment. */
const PLACES: Record<string, [MotifName, Tone]> = {
  Forge: ['hammer', scarlet],
  Gems: ['gem', purple],
  Bag: ['chest', orange],
  Book: ['book', scarlet],
};

/** The colour of a seal on parchment. */
const BRONZED: Tone = { ...grey, ...bronze };

/** The motif of each empty place for equipment. */
const WORN: Record<string, MotifName> = { 5: 'sword', 6: 'helmet', 7: 'armour', 8: 'boots' };

/**
 * Lays a faint grey motif over an empty slot as a hint of what belongs there. It takes 74% of the
 * shorter side, which is 66.6 of 90.
 */
function place(g: Pen, w: number, h: number, motif: MotifName) {
  emptySlot(g, w, h);
  apart(g, () => {
    g.globalAlpha = 0.42;
    drawMotif(g, motif, w / 2, h / 2, Math.min(w, h) * 0.74, grey);
  });
}

/** The wheel that joins the four places around the hero. */
function wheel(g: Pen, w: number, h: number) {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 4];
  fill(
    g,
    disc(x, y, r),
    glowing(g, x, y, r, clear('#ffe2a0', 0.34), clear('#5a3420', 0.3), clear(ink.black, 0.05)),
  );
  // Each ring is stroked twice. The black line goes first and is 2 wider, so 1 of it stays visible
  // on either side of the bronze.
  for (const [share, width] of [
    [0.985, 2],
    [0.78, 5],
    [0.7, 1.4],
  ] as const) {
    stroke(g, disc(x, y, r * share), clear(ink.black, 0.55), width + 2);
    stroke(g, disc(x, y, r * share), clear(bronze.plain, 0.9), width);
  }
  // Eight trigrams, as on a diviner's board.
  for (let sign = 0; sign < 8; sign++) {
    at(
      g,
      x,
      y,
      1,
      () => {
        for (let line = 0; line < 3; line++) {
          const top = -r * (0.95 - line * 0.05);
          const isWhole = (sign >> line) % 2 === 1;
          g.fillStyle = clear(bronze.light, 0.55);
          if (isWhole) g.fillRect(-r * 0.11, top, r * 0.22, r * 0.022);
          else {
            // The two halves are 0.09 wide with a gap of 0.04, which adds up to the 0.22 of a
            // whole line.
            g.fillRect(-r * 0.11, top, r * 0.09, r * 0.022);
            g.fillRect(r * 0.02, top, r * 0.09, r * 0.022);
          }
        }
      },
      (sign * Math.PI) / 4 + Math.PI / 8,
    );
  }
  const hub = disc(x, y, r * 0.4);
  fill(g, hub, glowing(g, x, y - r * 0.1, r * 0.5, '#c9a877', '#7a4f34', '#2c1810'));
  inside(g, hub, () => {
    g.globalAlpha = 0.4;
    cloud(g, x, y + r * 0.3, r * 0.6, bronze.light);
  });
  bronzeEdge(g, hub, y - r * 0.4, y + r * 0.4, 5);
}

export const equipmentRules: Rule[] = [
  {
    // Shown when a hero wears no equipment or no gems: faint outlines on the parchment.
    match: /^203_json\.no(Gear|Gems)$/,
    size: [360, 80],
    fixed: true,
    draw(g, w, h, [, what]) {
      g.globalAlpha = 0.5;
      // Mapping the four pieces to gems keeps their count, so both pictures set their motifs at
      // 45, 135, 225 and 315 of 360.
      const motifs = what === 'Gear' ? Object.values(WORN) : Object.values(WORN).map(() => 'gem' as const);
      for (const [i, motif] of motifs.entries())
        drawMotif(g, motif, (w * (i + 0.5)) / motifs.length, h / 2, h * 0.9, BRONZED);
    },
    keys: () => ['203_json.noGear', '203_json.noGems'],
  },
  {
    match: /^203_json\.eq([A-Z]\w+)$/,
    size: [74, 74],
    fixed: true,
    draw(g, w, h, [, name = '']) {
      // The pattern accepts more names than the table holds; the others get a golden star.
      const [motif, tone] = PLACES[name] ?? ['star', gold];
      badge(g, w, h, motif, '', 'up', tone);
    },
    keys: () => Object.keys(PLACES).map((name) => `203_json.eq${name}`),
  },
  {
    match: /^203_json\.wheel$/,
    size: [420, 420],
    fixed: true,
    draw: wheel,
  },
  {
    match: /^203_json\.203_([5-8])$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h, [, kind = '']) => place(g, w, h, WORN[kind] ?? 'sword'),
    keys: () => Object.keys(WORN).map((kind) => `203_json.203_${kind}`),
  },
  {
    match: /^203_bgGem_png$/,
    size: [90, 90],
    fixed: true,
    draw: (g, w, h) => place(g, w, h, 'gem'),
    keys: () => ['203_bgGem_png'],
  },
  {
    // The padlock that keeps a piece from being used up. It is faint while open (15).
    match: /^203_json\.203_2_1([45])$/,
    size: [40, 40],
    fixed: true,
    draw(g, w, h, [, state]) {
      // The alpha has to be set before the padlock, as it affects only what is drawn after it.
      if (state === '5') g.globalAlpha = 0.38;
      padlock(g, w / 2, h / 2, Math.min(w, h) * 0.9);
    },
    keys: () => ['203_json.203_2_14', '203_json.203_2_15'],
  },
];
