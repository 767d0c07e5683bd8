/*
 * Paints the pictures of the chat: round stickers, the two speech bubbles, a round mark with a
 * speaker and a smiling face. The rules at the end tie a pattern for picture names to a size and a
 * drawing function. What the pattern captures decides the details: a number picks a row of the
 * sticker table, a word picks the side of the bubble. The order of the table is therefore part of
 * the picture names.
 */
import { drawMotif, type MotifName } from '../draw/motifs';
import {
  blue,
  box,
  clear,
  disc,
  fill,
  glowing,
  gold,
  ink,
  inked,
  jade,
  orange,
  type Pen,
  purple,
  scarlet,
  shade,
  stroke,
  type Tone,
  write,
} from '../draw/pen';
import type { Rule } from './rule';

/** The stickers of the chat: word, motif and colour. */
const SAYINGS: readonly [string, MotifName, Tone][] = [
  ['哈哈', 'flower', orange],
  ['加油', 'drum', scarlet],
  ['佩服', 'trophy', gold],
  ['恭喜', 'firecracker', scarlet],
  ['谢谢', 'heart', scarlet],
  ['来战', 'swords', blue],
  ['可恶', 'fire', orange],
  ['呜呜', 'wave', blue],
  ['发财', 'ingot', gold],
  ['干杯', 'wine', jade],
  ['好困', 'cloud' as MotifName, purple],
  ['必胜', 'flag', scarlet],
  ['求助', 'letter', blue],
  ['冲啊', 'horse', jade],
  ['晚安', 'lantern', purple],
];
/**
 * Number 12 reads row 0 and number 26 reads row 14, the last one. The list of keys follows the
 * length of the table, but the pattern of the rule has its limits written out, so a longer or
 * shorter table needs a new pattern too.
 */
const FIRST = 12;

function saying(g: Pen, w: number, h: number, text: string, motif: MotifName, tone: Tone) {
  const r = Math.min(w, h) / 2 - 3;
  inked(g, disc(w / 2, h / 2, r), glowing(g, w / 2, h / 2, r, tone.light, tone.plain), ink.brown, 4);
  // The table casts 'cloud' to the motif type, and this test keeps it away from drawMotif. Sticker
  // 22, row 10, shows the letters instead.
  if ((motif as string) !== 'cloud')
    drawMotif(g, motif, w / 2, h * 0.36, r * 1.1, tone === gold ? scarlet : gold);
  else write(g, 'Zz', w / 2, h * 0.34, { size: r * 0.9, fill: '#fff' });
  write(g, text, w / 2, h * 0.74, { size: r * 0.62, fill: '#fffaf0', line: ink.brown, width: 7 });
}

/** A speech bubble. Its tail points to the speaker: right for the player's own words (`own`), left for others. */
function bubble(g: Pen, w: number, h: number, own: boolean) {
  // The body leaves 12 free on the side of the tail and 2 on the other. At a width of 100 the
  // player's own body runs from 2 to 88 and the tip of its tail lies at 99.
  const [left, right] = own ? [2, w - 12] : [12, w - 2];
  const [light, dark] = own ? ['#dff0c2', '#b9d893'] : ['#fff8e6', '#ead9b4'];
  const paint = shade(g, 0, 0, 0, h, light, dark);
  const tail = own
    ? `M${right - 4} 12 L${w - 1} 17 L${right - 4} 28 Z`
    : `M${left + 4} 12 L1 17 L${left + 4} 28 Z`;
  // Both outlines come before both fills. The fills then cover the lines where tail and body
  // overlap, and the two shapes read as one.
  stroke(g, tail, ink.brown, 3);
  stroke(g, box(left, 2, right - left, h - 4, 12), ink.brown, 3);
  fill(g, box(left, 2, right - left, h - 4, 12), paint);
  fill(g, tail, light);
}

export const chatRules: Rule[] = [
  {
    match: /^225_json\.225_(1[2-9]|2[0-6])$/,
    size: [96, 96],
    fixed: true,
    draw: (g, w, h, [, n]) => saying(g, w, h, ...SAYINGS[Number(n) - FIRST]!),
    keys: () => SAYINGS.map((_, i) => `225_json.225_${FIRST + i}`),
  },
  {
    match: /^225_json\.(own|other)$/,
    size: [100, 54],
    fixed: true,
    draw: (g, w, h, [, side]) => bubble(g, w, h, side === 'own'),
    keys: () => ['225_json.own', '225_json.other'],
  },
  {
    match: /^225_json\.system$/,
    size: [84, 84],
    fixed: true,
    draw(g, w, h) {
      const r = Math.min(w, h) / 2 - 3;
      inked(g, disc(w / 2, h / 2, r), glowing(g, w / 2, h / 2, r, scarlet.plain, scarlet.deep), gold.dark, 5);
      drawMotif(g, 'speaker', w / 2, h / 2, r * 1.4, gold);
    },
    keys: () => ['225_json.system'],
  },
  {
    match: /^225_json\.smile$/,
    size: [56, 56],
    fixed: true,
    draw(g, w, h) {
      const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 3];
      inked(g, disc(x, y, r), glowing(g, x, y - 4, r, '#fff1a8', '#f5b93c'), ink.brown, 4);
      for (const side of [-1, 1]) fill(g, disc(x + side * r * 0.36, y - r * 0.18, r * 0.12), ink.brown);
      stroke(
        g,
        `M${x - r * 0.46} ${y + r * 0.18} Q${x} ${y + r * 0.72} ${x + r * 0.46} ${y + r * 0.18}`,
        ink.brown,
        4,
      );
      fill(g, disc(x - r * 0.62, y + r * 0.14, r * 0.13), clear('#f07a50', 0.7));
    },
    keys: () => ['225_json.smile'],
  },
];
