/*
 * Describes the layout of the world boss's page, the popup with its rewards and the rankings by
 * damage. The classes get their typed fields from the keys through `Parts`, so a renamed key must
 * change in the class too. Sizes that the code changes while running are shared as `HEALTH` and
 * `RANKING`, which keeps the layout and the code in step.
 */
import { button, group, image, list, rect, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  beyond,
  centred,
  goodButton,
  heading,
  hollow,
  mainButton,
  outlined,
  popupFrame,
  ribbon,
  sign,
  text,
  tint,
} from '../../ui/kit';

const amber = 0xffd76a;

/** Width of the full health bar. */
export const HEALTH = 482;

/** A row of a ranking by damage, with a given width. */
export const damageParts = (width: number) => ({
  pic: image('', { x: 2, y: 1, width: 28, height: 28 }),
  lb: outlined({ width: 32, height: 30, size: 18, ...centred }),
  namelb: outlined({ x: 36, width: width - 110, height: 30, size: 17, valign: 'middle' }),
  dmg: outlined({ x: width - 78, width: 74, height: 30, size: 17, align: 'right', valign: 'middle' }),
});

/**
 * Two columns of 298 and a gap of 12 take 608 of the page's 640, which leaves 16 on each side of
 * the list.
 */
export const BossdmgRenderSkin = skin(298, 30, damageParts(298));
/**
 * As wide as the scroller in `BossharmrankPanleSkin`, so a row fills it exactly.
 */
export const BossHarmrankRenderSkin = skin(204, 30, damageParts(204));

const box = (x: number, y: number, width: number, height: number) =>
  image('ui_json.hollow', { x, y, width, height, alpha: 0.8 });

/** Text that rises over the boss when a player has hurt it. */
const blow = (x: number) =>
  outlined({ x: 170 + x, y: 520, width: 300, size: 22, color: 0xff8a5c, align: 'center', alpha: 0 });

/**
 * `group1` covers the right cell of the list's fourth row: 16 + 298 + 12 gives its x of 326, and
 * 272 + 3 × 30 its y of 362. A change to the list or its rows must move it too. `hpMask` starts as
 * wide as the full bar and is narrowed by `health`. The fight buttons of `group` and `asleep` have
 * the same place, which works because `showBoss` shows at most one of these groups.
 */
export const BossWordPanleSkin = skin(640, 1136, {
  beyond: beyond('207_storm_jpg'),
  land: image('207_storm_jpg', { width: 640, height: 1136 }),
  silk: ribbon(88, 340),
  namelb: heading({ x: 150, y: 96, width: 340 }),
  bossbg: figure('bossbg', { x: 320, y: 700, scale: 1.9 }),
  boss: figure('', { x: 320, y: 656, mirrored: true }),
  blow0: blow(0),
  blow1: blow(60),
  blow2: blow(-50),
  rankBg: box(8, 236, 624, 164),
  note: outlined({ lang: 1001815, x: 8, y: 238, width: 624, height: 32, color: amber, ...centred }),
  list: list({ x: 16, y: 272, layout: { type: 'tile', columns: 2, gapX: 12, gapY: 0 } }),
  mlb: outlined({ lang: 1001826, x: 120, y: 300, width: 400, height: 60, size: 20, ...centred }),
  // The last row of the list, for the player's own place.
  group1: group(
    { x: 326, y: 362, touchEnabled: false },
    {
      lb0: outlined({ lang: 1001828, width: 32, height: 30, size: 18, color: amber, ...centred }),
      namelb0: outlined({ x: 36, width: 188, height: 30, size: 17, valign: 'middle' }),
      dmg: outlined({ x: 220, width: 74, height: 30, size: 17, align: 'right', valign: 'middle' }),
    },
  ),
  // Shown while the boss is there.
  group: group(
    { touchThrough: true },
    {
      hpBg: image('ui_json.barBg', { x: 68, y: 158, width: 504, height: 36 }),
      hp: image('ui_json.barRed', { x: 79, y: 165, width: HEALTH, height: 22, mask: 'hpMask' }),
      hpMask: rect({ x: 79, y: 165, width: HEALTH, height: 22 }),
      lb: outlined({ x: 68, y: 158, width: 504, height: 36, size: 22, ...centred }),
      time: outlined({ x: 120, y: 198, width: 400, height: 30, size: 20, ...centred }),
      addatt: outlined({ x: 8, y: 896, width: 180, height: 36, size: 20, color: tint.gain, ...centred }),
      btn0: goodButton({ lang: 1001822, x: 24, y: 940, width: 148, height: 58 }),
      img: image('gold_png', { x: 56, y: 1000, width: 32, height: 32 }),
      goldnum: outlined({ x: 92, y: 1000, width: 70, height: 32, size: 20, valign: 'middle' }),
      btn1: mainButton({ lang: 1001801, x: 225, y: 940, width: 190, height: 76 }),
    },
  ),
  // Shown while the boss is not there.
  asleep: group(
    { touchThrough: true },
    {
      timesBg: box(40, 158, 560, 56),
      lb1: outlined({ x: 40, y: 158, width: 560, height: 56, size: 22, ...centred }),
      btn: mainButton({ lang: 1001801, grey: true, x: 225, y: 940, width: 190, height: 76 }),
    },
  ),
  rewardBg: box(8, 752, 624, 134),
  forAll: outlined({ lang: 1001810, x: 24, y: 758, width: 300, height: 32, size: 20, color: amber }),
  list0: list({ x: 24, y: 794, scaleX: 0.9, scaleY: 0.9, layout: { type: 'horizontal', gap: 10 } }),
  note0: sign('207_json.rewards', { lang: 1001805, x: 544, y: 930, width: 76, height: 76 }),
  numBg: image('ui_json.label', { x: 190, y: 894, width: 260, height: 40 }),
  num: outlined({ x: 200, y: 894, width: 220, height: 40, size: 20, ...centred }),
  addbtn: button('btn_json.plus', { x: 430, y: 892, width: 44, height: 44 }),
});

/**
 * With a `lang` of 0 the key is left out and the label starts empty. `lb1` needs this, since its
 * heading depends on what the caller passes to `show`.
 */
const caption = (y: number, lang = 0) =>
  text({ ...(lang && { lang }), x: 50, y, width: 540, size: 22, bold: true });
/**
 * Plate behind a strip of rewards. The strip starts 8 further in and 8 lower: a plate at 702
 * reaches down to 798, and its strip goes from 710 to 794.
 */
const ground = (y: number) => hollow({ x: 44, y, width: 552, height: 96, alpha: 0.14 });
/**
 * A function and not a constant, so that each strip gets a list of its own.
 */
const things = () => list({ scaleX: 0.85, scaleY: 0.85, layout: { type: 'horizontal', gap: 10 } });
/**
 * Strips move sideways only, while the ranking above them moves up and down only.
 */
const strip = { x: 52, width: 536, height: 84, canV: false };

/**
 * `lb2` stands on the same line as the caption `lb0`, because the chance belongs to the reward for
 * everybody. `lb1`, `lb2` and `lb3` have no words until `show` fills them.
 */
export const BossRewardPanleSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 20, y: 96, width: 600, height: 934 },
    { title: 'tetle', close: 'btn', shade: 'bg1', lang: 1001809 },
  ),
  lb: caption(152, 1001807),
  bar2: scroller(
    { x: 44, y: 186, width: 552, height: 470, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 2 } }) },
  ),
  lb0: caption(668, 1001810),
  ground0: ground(702),
  bar0: scroller({ ...strip, y: 710 }, { list0: things() }),
  lb2: text({ x: 300, y: 670, width: 290, size: 20, align: 'right', color: tint.good }),
  lb1: caption(810),
  ground1: ground(844),
  bar1: scroller({ ...strip, y: 852 }, { list1: things() }),
  lb3: text({ x: 50, y: 958, width: 540, size: 18, align: 'center', color: tint.inkSoft }),
});

/** Heights of the ranking during the fight, open and folded. */
export const RANKING = { open: { height: 300, list: 232 }, folded: { height: 98, list: 30 } };

/**
 * Starts at the open size, and `fold` then sets the heights from `RANKING`. It puts `groupmy` at
 * the height less 35, just below the scroller that begins at 32: open, the list ends at 264 and
 * the own row's group is at 265; folded, they are at 62 and 63. New heights must keep this
 * relation. The two buttons share one place, since one of them is hidden in either state.
 */
export const BossharmrankPanleSkin = skin(212, RANKING.open.height, {
  bg: image('ui_json.hollow', { width: 212, height: RANKING.open.height, alpha: 0.8 }),
  lb: outlined({ lang: 1001815, y: 2, width: 212, height: 30, size: 18, color: amber, ...centred }),
  upbtn: button('btn_json.up', { x: 176, width: 34, height: 34 }),
  downbtn: button('btn_json.down', { x: 176, width: 34, height: 34 }),
  bar: scroller(
    { x: 4, y: 32, width: 204, height: RANKING.open.list, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 0 } }) },
  ),
  groupmy: group(
    { touchEnabled: false },
    {
      line: image('ui_json.line', { x: 4, width: 204, height: 4 }),
    },
  ),
});
