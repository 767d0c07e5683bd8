/*
 * Places the parts of the graded arena on screens of 640 by 1136: the main panel, the popup with
 * the rewards and the popup for a rise. Small helpers hold the positions that rows of similar
 * parts share. Opponents and badges are embedded as finished components, so their inner layout is
 * not repeated here.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  heading,
  hollow,
  mainButton,
  outlined,
  popupFrame,
  shade,
  sign,
  text,
  tint,
} from '../../ui/kit';
import { ArenaStepPic } from './ArenaStepPic';
import { ArenaStepRender } from './cells';

/**
 * Spread first wherever a part differs, so that later keys win: `rewardLb` narrows 420 to 110, and
 * `timeLb` lowers the size from 20 to 18.
 */
const line = (y: number) => ({ x: 196, y, width: 420, height: 30, size: 20, valign: 'middle' }) as const;
/**
 * Signs stand 92 apart in one row, at 24, 116 and 208 for `i` from 0 to 2.
 */
const way = (lang: number, picture: string, i: number) =>
  sign(`211_json.${picture}`, { lang, x: 24 + i * 92, y: 988 });

/**
 * `role1` stands in the middle at the top, with `role0` and `role2` lower at its sides. Three
 * ranking lines of 32 with gaps of 2 take 100, so the list ends at 210, inside the frame that ends
 * at 216. What depends on the player's own grade sits in `own`, so the panel can hide it all at
 * once.
 */
export const ArenaStepPanelSkin = skin(640, 1136, {
  land: image('211_ring_jpg', { width: 640, height: 1136 }),
  mc: figure('xingkong', { x: 320, y: 571 }),
  best: hollow({ x: 12, y: 78, width: 616, height: 138 }),
  note: outlined({ lang: 1002313, x: 20, y: 82, width: 600, height: 28, color: tint.gold, ...centred }),
  list: list({ x: 18, y: 110, layout: { type: 'vertical', gap: 2 } }),
  role1: part(ArenaStepRender, { x: 236, y: 218 }),
  role0: part(ArenaStepRender, { x: 56, y: 398 }),
  role2: part(ArenaStepRender, { x: 416, y: 398 }),
  own: group(
    { touchThrough: true },
    {
      strip: hollow({ x: 12, y: 770, width: 616, height: 204 }),
      stepPic: part(ArenaStepPic, { x: 18, y: 778 }),
      myScore: outlined(line(782)),
      myZdl: outlined(line(814)),
      rewardLb: outlined({ lang: 1002324, ...line(846), width: 110 }),
      rewards: list({ x: 290, y: 841, layout: { type: 'horizontal', gap: 4 } }),
      timeLb: outlined({ ...line(888), size: 18, color: tint.cream }),
    },
  ),
  numBg: image('ui_json.label', { x: 368, y: 924, width: 226, height: 40 }),
  count: outlined({ x: 376, y: 924, width: 180, height: 40, size: 20, ...centred }),
  addBtn: button('btn_json.plus', { x: 566, y: 920, width: 48, height: 48 }),
  rewardBtn: way(1001606, 'rewards', 0),
  recordBtn: way(1002326, 'ranking', 1),
  ruleBtn: way(1002202, 'rules', 2),
  btn: mainButton({ lang: 1002411, x: 446, y: 994, width: 176, height: 64 }),
});

/**
 * Rows scroll up and down only. The width of 552 is that of a reward row.
 */
const rows = (y: number, height: number) => ({ x: 44, y, width: 552, height, canH: false });
const caption = (lang: number, y: number) => text({ lang, x: 50, y, width: 540, size: 22, bold: true });
const vertical = { type: 'vertical', gap: 2 } as const;

/**
 * With rows of 104 and gaps of 2, the upper area of 426 fits four rows (422) and the lower one of
 * 320 fits three (316). Changing the height of a row cuts one off.
 */
export const ArenaStepRewardPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 110, width: 600, height: 916 }, { lang: 1002306 }),
  note0: caption(1002324, 164),
  bar: scroller(rows(198, 426), { list: list({ layout: vertical }) }),
  note1: caption(1002325, 642),
  bar1: scroller(rows(676, 320), { list1: list({ layout: vertical }) }),
});

/**
 * Scaled by 1.5 the badge is 255 wide, so at x 192 its middle is at 319.5, the centre of the
 * screen.
 */
export const ArenaStepUpPanelSkin = skin(640, 1136, {
  bg: shade(0.8),
  eft: figure('gongchengbazhai', { x: 320, y: 470, scale: 1.3 }),
  band: image('ui_json.plate', { y: 270, width: 640, height: 90 }),
  title: heading({ lang: 1002327, y: 290, height: 50, size: 40, color: tint.gold }),
  stepPic: part(ArenaStepPic, { x: 192, y: 370, scaleX: 1.5, scaleY: 1.5 }),
  lb: outlined({ lang: 1002347, x: 60, y: 700, width: 520, align: 'center', color: tint.cream }),
});
