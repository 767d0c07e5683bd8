/*
 * Pairs the name of each skill with a background tone and a picture. Most pictures are put
 * together from motifs, weapons and goods by `scene`, `one` and `sweep`, which return a function
 * that draws only when it gets a pen. A few are drawn by hand from paths. The table is built when
 * the module loads, so the helpers and `spear` have to be declared above it.
 */
import { L, line, mark, metal, part } from '../draw/crafts';
import { drawMotif, type MotifName } from '../draw/motifs';
import {
  at,
  blue,
  clear,
  cyan,
  disc,
  fill,
  glowing,
  gold,
  grey,
  inked,
  jade,
  orange,
  oval,
  type Pen,
  purple,
  scarlet,
  strokes,
  type Tone,
} from '../draw/pen';
import type { Picture } from '.';
import { arm, arms } from './arms';
import { goods } from './goods';
import { relics } from './relics';

/**
 * The tone counts only for a motif given by name. A `Picture` is called with the pen alone and
 * brings its own colours.
 */
type Thing = readonly [MotifName | Picture, x: number, y: number, size: number, tone?: Tone];

/** Several things in one picture, each with its place and size. */
const scene =
  (...things: Thing[]): Picture =>
  (g) => {
    // The order of the list is the order of painting: in a heart followed by an axe, the axe lies
    // on top. Drawings are made for a box of 92 units, so a size of 46 scales a `Picture` by 0.5,
    // while a motif gets the size itself.
    for (const [thing, x, y, size, tone] of things)
      if (typeof thing === 'string') drawMotif(g, thing, x, y, size, tone);
      else at(g, x, y, size / 92, () => thing(g));
  };
/**
 * At size 92 the scale is 1, so a `Picture` keeps its own size and stays in the centre.
 */
const one = (thing: MotifName | Picture, tone?: Tone) => scene([thing, 0, 0, 92, tone]);

/** The trail of a blade in the air. */
const sweep =
  (weapon: Picture): Picture =>
  (g) => {
    // Both trails end at (34, -42), so they suit a weapon that points to the upper right. They
    // overlap, which makes the white denser there, and the weapon is drawn last to stay in front.
    fill(g, 'M-46 20 Q-40 -38 34 -42 Q-14 -24 -22 30 Q-34 34 -46 20 Z', clear('#ffffff', 0.6));
    fill(g, 'M-36 26 Q-26 -20 34 -42 Q-2 -14 -12 34 Z', clear('#ffffff', 0.45));
    weapon(g);
  };

const eye = (g: Pen) => {
  part(g, 'M-44 4 Q-14 -32 44 -14 Q26 26 -8 24 Q-30 22 -44 4 Z', '#fff8e0');
  inked(g, disc(6, 2, 18), glowing(g, 2, -4, 20, '#fff3a0', '#ffb52e', '#b4510e'), line, L);
  fill(g, oval(6, 2, 5, 14), '#1a0d08');
  mark(g, 'M-46 -8 Q-14 -44 46 -30', line, 8);
  // The light in the eye comes after the pupil, up and left of its centre at (6, 2), because the
  // pupil would otherwise cover part of it.
  fill(g, disc(0, -6, 4), '#ffffff');
};

const chain = (g: Pen) => {
  // The centres rise by 18 for every 25 to the right, an angle of about 0.62, which the tilt of
  // 0.6 nearly follows. They are about 31 apart and each link is 36 long, so neighbours overlap,
  // and each later link lies over the one before.
  for (const [x, y] of [
    [-25, 18],
    [0, 0],
    [25, -18],
  ] as const)
    strokes(g, oval(x, y, 18, 12, -0.6), [line, 13], [metal.plain, 7.5], [metal.light, 2.4]);
};

const scales = (g: Pen) => {
  // The dark line goes first and the metal over it. Widths of 10 and 5 leave an edge of 2.5 on
  // both sides.
  mark(g, 'M0 -34 L0 36 M-18 38 L18 38', line, 10);
  mark(g, 'M0 -34 L0 36 M-18 38 L18 38', metal.plain, 5);
  mark(g, 'M-34 -18 L34 -30', line, 9);
  mark(g, 'M-34 -18 L34 -30', metal.light, 4);
  // These points sit close to the ends of the slanted beam, so the pans hang at different heights.
  // If the beam moves, they must move with it.
  for (const [x, y] of [
    [-33, -18],
    [33, -30],
  ] as const) {
    // From (-33, -18) the strings run to (-45, 8) and (-21, 8), and the pan spans -49 to -17 at
    // that height, a little wider than the strings.
    mark(g, `M${x} ${y} L${x - 12} ${y + 26} M${x} ${y} L${x + 12} ${y + 26}`, metal.light, 2);
    part(
      g,
      `M${x - 16} ${y + 26} L${x + 16} ${y + 26} Q${x} ${y + 44} ${x - 16} ${y + 26} Z`,
      metal.plain,
      2.8,
    );
  }
};

const arrows = (g: Pen) => {
  for (const [x, y] of [
    [-22, -10],
    [0, 4],
    [22, 18],
  ] as const)
    at(g, x, y, 1, () => {
      mark(g, 'M-20 -26 L16 20', line, 7);
      mark(g, 'M-20 -26 L16 20', '#d9a066', 3);
      // The head follows the shaft because it has to cover the shaft's end at (16, 20).
      part(g, 'M10 24 L22 28 L20 14 Z', '#e8f0f6', 2.4);
      mark(g, 'M-20 -26 L-28 -22 M-20 -26 L-17 -35', scarlet.light, 4);
    });
};

const moon = (g: Pen) => {
  inked(
    g,
    'M12 -40 C-22 -44 -46 -16 -38 12 C-30 44 18 50 40 14 C4 26 -18 -12 12 -40 Z',
    glowing(g, -10, -10, 50, '#fffef0', '#fff0a8', '#e8b84a'),
    line,
    L,
  );
  // The flower sits in the hollow of the crescent, which opens to the right.
  drawMotif(g, 'flower', 17, 2, 40, scarlet);
};

/**
 * Shared by several skills. It also takes the place of a named weapon that `arms` doesn't have,
 * through the `??` in the table.
 */
const spear = arm('spear', -150, -30, scarlet);

/** The pictures of skills by their names: the colour of the background, and the drawing. */
export const skills: Record<string, readonly [Tone, Picture]> = {
  劈砍: [scarlet, sweep(arm('saber', -118, 26))],
  射击: [orange, one('bow', scarlet)],
  法术: [purple, one('soul', purple)],
  妖术: [purple, one('ghost', grey)],
  横扫: [orange, sweep(arm('halberd', -154, -30))],
  猛将神兵: [scarlet, one('axe', gold)],
  先锋神兵: [orange, one(spear)],
  谋士神兵: [purple, one('fan', purple)],
  护卫神兵: [blue, one('shield', blue)],
  军医神兵: [jade, one('gourd', jade)],
  猛将羁绊: [scarlet, scene(['heart', 0, -4, 84], ['axe', 20, 20, 46, gold])],
  先锋羁绊: [orange, scene(['heart', 0, -4, 84], [spear, 20, 20, 46])],
  谋士羁绊: [purple, scene(['heart', 0, -4, 84], ['fan', 20, 20, 46, purple])],
  护卫羁绊: [blue, scene(['heart', 0, -4, 84], ['shield', 20, 20, 46, blue])],
  军医羁绊: [jade, scene(['heart', 0, -4, 84], ['gourd', 20, 20, 46, jade])],

  煮酒论英雄: [blue, scene(['swords', 0, -8, 84, blue], ['wine', 0, 16, 52, orange])],
  鹰视狼顾: [purple, eye],
  突袭: [blue, scene(['wind', -14, 16, 62, cyan], [arm('halberd', -154, -30), 4, -4, 88])],
  舍命护主: [scarlet, scene(['shield', -4, -4, 84, scarlet], ['heart', 18, 22, 42])],
  裸衣血战: [orange, one(arm('maul', -158, 10))],
  刚烈一击: [scarlet, sweep(arm('ringblade', -140, 20))],
  遗计: [purple, scene([goods.token2 ?? 'gift', -8, 0, 80], ['letter', 20, 22, 44, scarlet])],
  断粮: [orange, scene(['rice', -6, 8, 74, orange], ['axe', 14, -8, 66, blue])],
  驱虎: [gold, one('tally', gold)],
  固守: [blue, one('castle', blue)],
  撒豆成兵: [
    gold,
    scene(['hero', -18, 8, 56, gold], ['hero', 20, 8, 56, gold], ['hero', 1, -2, 68, scarlet]),
  ],
  仁德: [jade, scene(['heart', 0, -2, 70], ['lotus', 0, 26, 62, scarlet])],
  借东风: [cyan, scene(['wind', 0, 12, 80, cyan], ['fan', 10, -14, 54, blue])],
  青龙偃月: [jade, sweep(arms.qinglongdao ?? spear)],
  七进七出: [cyan, sweep(arms.liangyinqiang ?? spear)],
  据水断桥: [blue, scene([arm('snakespear', -180, -40), 4, -10, 84], ['wave', 0, 24, 72, blue])],
  西凉铁骑: [grey, one('horse', grey)],
  百步穿杨: [gold, one(arm('longbow', -106, 106, scarlet))],
  连环计: [orange, chain],
  子午奇谋: [purple, scene(['mountain', 0, -4, 84, purple], ['hourglass', 18, 18, 46, orange])],
  当先: [jade, one('flag', jade)],
  制衡: [gold, scales],
  火烧赤壁: [
    scarlet,
    scene(['ship', 0, 6, 80, scarlet], ['fire', -16, 2, 48, orange], ['fire', 18, -6, 56, orange]),
  ],
  霸王再世: [scarlet, sweep(arm('trident', -158, -30, scarlet))],
  火烧连营: [orange, scene(['castle', 0, 14, 76, orange], ['fire', 0, -16, 62, orange])],
  神亭酣战: [scarlet, one('swords', scarlet)],
  百骑劫营: [purple, scene(['horse', -6, 4, 78, scarlet], ['bell', 22, -18, 40, gold])],
  苦肉计: [scarlet, scene(['heart', 0, 2, 80], [arm('ironrod', -138, 26), 4, -2, 84])],
  天香: [scarlet, one('flower', scarlet)],
  白衣渡江: [cyan, one('ship', blue)],
  不屈: [grey, one('armour', grey)],
  天下无双: [purple, sweep(arm('skyhalberd', -182, -30))],
  闭月羞花: [purple, moon],
  酒池肉林: [orange, scene(['meat', -12, -6, 66], ['wine', 20, 14, 56, purple])],
  五雷正法: [gold, one('bolt', gold)],
  青囊妙术: [jade, one(arms.qingnangshu ?? 'book')],
  勇冠三军: [scarlet, scene(['crown', 0, -4, 84, gold])],
  长枪突刺: [orange, sweep(spear)],
  万箭齐发: [gold, arrows],
  明策: [blue, one(relics.treasure12 ?? 'scroll')],
  耀武: [orange, one('drum', scarlet)],
};
