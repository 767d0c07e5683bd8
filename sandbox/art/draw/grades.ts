/*
 * Builds one badge in layers from back to front around the middle of the given area: halo, wings,
 * swords, shield, emblem and glint. The tier picks a metal and a silk from two parallel lists and
 * decides which extras appear, so both lists must keep the same order.
 */
import { drawMotif } from './motifs';
import { glint, halo } from './ornaments';
import {
  apart,
  at,
  blue,
  clear,
  cyan,
  fill,
  gold,
  grey,
  ink,
  inked,
  inside,
  orange,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
} from './pen';

/** The metals of the tiers, from bronze up to that of kings. */
const METALS: readonly Tone[] = [orange, grey, gold, cyan, purple, scarlet];
const SILKS: readonly Tone[] = [scarlet, blue, scarlet, blue, purple, gold];

const SHIELD = 'M0 -46 C14 -36 30 -34 40 -36 C42 0 32 30 0 48 C-32 30 -42 0 -40 -36 C-30 -34 -14 -36 0 -46 Z';
const FIELD = 'M0 -36 C12 -28 24 -26 32 -27 C33 0 25 24 0 38 C-25 24 -33 0 -32 -27 C-24 -26 -12 -28 0 -36 Z';

/** The badge of a tier from 1 to 6: a shield with swords. Higher tiers have more wings. */
export function gradeBadge(g: Pen, w: number, h: number, tier: number) {
  // Tiers count from 1 and the list from 0. A tier of 0 or 7 finds no entry and gets gold with
  // scarlet silk.
  const metal = METALS[tier - 1] ?? gold;
  const silk = SILKS[tier - 1] ?? scarlet;
  const plain = shade(g, 0, -50, 0, 50, metal.light, metal.plain, metal.dark);
  at(g, w / 2, h / 2 - 2, h / 130, () => {
    if (tier > 3) halo(g, 0, 0, 58, metal.light, 14);
    // Tier 1 has two feathers a side and tier 4 has five, where the count stops. The loop counts
    // down, so the highest feather comes first and the lower ones overlap it.
    const feathers = Math.min(5, tier + 1);
    for (const side of [-1, 1])
      apart(g, () => {
        g.scale(side, 1);
        for (let i = feathers; i > 0; i--) {
          const [x, y] = [44 + i * 3, -44 + (feathers - i) * 13];
          inked(
            g,
            `M18 ${18 - i * 3} Q${x * 0.9} ${y + 30} ${x + 10} ${y} Q${x * 0.6} ${y + 6} 16 ${-2 - i * 4} Z`,
            plain,
            ink.dark,
            2.4,
          );
        }
      });
    apart(g, () => drawMotif(g, 'swords', 0, -4, 104, metal));
    stroke(g, SHIELD, ink.black, 6);
    fill(g, SHIELD, plain);
    stroke(g, FIELD, metal.deep, 3);
    fill(g, FIELD, shade(g, -30, -36, 30, 38, silk.plain, silk.dark, silk.deep));
    inside(g, FIELD, () => fill(g, 'M-40 -40 L10 -40 L-20 40 L-40 40 Z', clear('#ffffff', 0.16)));
    drawMotif(g, tier === 6 ? 'crown' : 'medal', 0, -2, 46, metal);
    if (tier > 2) glint(g, 28, -34, 12 + tier * 1.5);
  });
}
