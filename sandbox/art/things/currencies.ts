/*
 * Draws the pictures of currencies, mostly from two templates. `enamel` makes a round coin with a
 * motif or a word on it, and `ticket` makes a tilted slip with a motif. Both take their colours
 * first and return a picture that paints once it gets a pen. The rest reuse books or motifs
 * directly, so a change to those shows here too.
 */
import { down, L, line, mark, metal, part } from '../draw/crafts';
import { drawMotif, type MotifName, motifs } from '../draw/motifs';
import {
  at,
  blue,
  box,
  cyan,
  disc,
  glowing,
  gold,
  grey,
  inked,
  jade,
  orange,
  purple,
  scarlet,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import type { Picture } from '.';
import { book } from './relics';

/** An enamel coin. Each shop takes its own, so colour and sign must be distinct even at 20 points. */
const enamel =
  (sign: MotifName | { word: string }, tone: Tone, own: Tone = gold): Picture =>
  (g) => {
    // Works inwards from a metal disc of radius 41 to an enamel one of 32, leaving a rim 9 wide.
    // The bright ring at 37 runs along that rim. `own` colours a motif only; a word is outlined in
    // the deep shade of `tone`.
    inked(g, disc(0, 0, 41), down(g, -41, 41, metal), line, L);
    inked(g, disc(0, 0, 32), glowing(g, 0, -10, 42, tone.light, tone.plain, tone.dark), tone.deep, 2.4);
    stroke(g, disc(0, 0, 37), metal.light, 2);
    if (typeof sign === 'string') drawMotif(g, sign, 0, 0, 54, own);
    else write(g, sign.word, 0, 0, { size: 44, line: tone.deep });
  };

const ticket =
  (sign: MotifName, tone: Tone): Picture =>
  (g) =>
    at(
      g,
      0,
      0,
      1,
      () => {
        // The curves at both ends cut a round notch 9 deep, from 42 in to 33.
        const edge =
          'M-42 -24 L42 -24 L42 -8 Q33 -8 33 0 Q33 8 42 8 L42 24 L-42 24 L-42 8 Q-33 8 -33 0 Q-33 -8 -42 -8 Z';
        part(g, edge, down(g, -24, 24, tone));
        stroke(g, box(-26, -18, 52, 36, 2), metal.light, 2);
        mark(g, 'M-20 -10 L-20 10 M20 -10 L20 10', metal.light, 2.4);
        // A gold sign would be lost on a gold ticket, so that one gets scarlet. The test compares
        // the object itself, so a copy of `gold` would not count.
        drawMotif(g, sign, 0, 0, 38, tone === gold ? scarlet : gold);
      },
      -14,
    );

/** Currencies, by the name of their picture. */
export const currencies: Record<string, Picture> = {
  hero_point: enamel('hero', orange, scarlet),
  ploy_res: enamel({ word: '庆' }, purple),
  renown: enamel('flag', jade, jade),
  prestige: enamel('dragon', purple, gold),
  ms_medal: enamel('mountain', cyan, jade),
  trial_point: enamel('swords', blue, scarlet),
  market_point: enamel('cart', scarlet, gold),
  star_point: enamel('star', blue),
  lord_points: enamel('crown', scarlet, gold),
  hd_xuyuan: enamel({ word: '愿' }, purple),
  honour: (g) => motifs.trophy(g, scarlet),
  heart(g) {
    motifs.heart(g);
    drawMotif(g, 'flower', 19, 19, 44, { ...gold, plain: '#ffd98a' });
  },
  skin_ticket: ticket('armour', scarlet),
  skin_ticket_s: ticket('armour', gold),
  market_ticket: ticket('cart', jade),
  equip_exp: book('强化', grey),
  jade_exp: book('玉佩', jade),
  zbg_exp: book('藏宝', orange),
  contry_exp: book('公会', scarlet),
  // Both firecrackers are the same motif in the same colour, and size alone tells them apart.
  hd_paozhang1: (g) => at(g, 0, 0, 0.62, () => motifs.firecracker(g, scarlet)),
  hd_paozhang2: (g) => at(g, 0, 0, 0.8, () => motifs.firecracker(g, scarlet)),
};
