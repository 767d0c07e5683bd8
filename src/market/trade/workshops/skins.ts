/*
 * Describes the layouts of the workshop panel and its cells as data. The keys are the contract
 * with the classes: each class takes its fields from `Parts<typeof ...>`, and parts inside a group
 * are reached directly, as `this.count` is within `next`, so renaming a key means changing the
 * class too. Positions inside a group count from the group's own corner. Parts that exclude each
 * other may share a place: `btn` and `btn1` lie at the same spot because `showWork` shows at most
 * one of them. Empty image sources and figure names are filled in when the class draws.
 */
import { group, image, list, part, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import {
  centred,
  goodButton,
  hollow,
  lineText,
  mainButton,
  outlined,
  still,
  text,
  tint,
} from '../../../ui/kit';
import { landFrame, pasture } from '../../games/fieldSkin';

/**
 * Size of a recipe cell, as wide as the scroller `bar` of the panel. It is spread into the
 * background and into `group`, so both cover the whole cell, and a change here resizes them
 * together. The parts inside have fixed positions and do not follow: the start button, for
 * instance, ends at 436 + 146 = 582, which leaves 22 at the right edge.
 */
const ROW = { width: 604, height: 212 };
/** Width of the bar when a product is ready. */
export const FULL_BAR = 256;

/** A workshop: what the next level brings above, the recipes below, and the other workshops of its kind at the foot. */
export const ShiChangPanelSkin = skin(640, 1136, {
  ...landFrame(pasture, {}),
  worker: figure('', { x: 108, y: 256, scale: 1.25 }),
  // Leaves room for notices above.
  slip: image('ui_json.slip', { x: 204, y: 120, width: 424, height: 192 }),
  num: lineText({ lang: 1008933, x: 226, y: 130, width: 70, height: 36, bold: true, color: tint.inkSoft }),
  img0: image('', { x: 292, y: 128, width: 40, height: 40 }),
  num1: lineText({ x: 338, y: 130, width: 140, height: 36, size: 22, bold: true }),
  lv: lineText({ x: 486, y: 130, width: 120, height: 36, color: tint.inkSoft, align: 'right' }),
  line: image('ui_json.line', { x: 222, y: 170, width: 388, height: 6 }),
  num0: text({ x: 226, y: 180, width: 384, height: 56, size: 20, lineSpacing: 5, valign: 'middle' }),
  num2: text({ lang: 1008972, x: 226, y: 186, width: 384, height: 100, size: 26, bold: true, ...centred }),
  next: group(
    { x: 226, y: 242, touchThrough: true },
    {
      costBg: image('ui_json.label', { y: 6, width: 190, height: 42 }),
      img1: image('', { x: 6, y: 5, width: 44, height: 44 }),
      count: outlined({ x: 52, y: 6, width: 130, height: 42, ...centred }),
      btn: mainButton({ lang: 1008932, x: 232, width: 152, height: 56 }),
    },
  ),
  ground: hollow({ x: 12, y: 322, width: 616, height: 670 }),
  bar: scroller(
    { x: 18, y: 330, width: 604, height: 654, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 9 } }) },
  ),
  list0: list({ x: 16, y: 1002, layout: { type: 'horizontal', gap: 8 } }),
});

/** A recipe. */
export const ShiChangRender1Skin = skin(ROW.width, ROW.height, {
  slip: image('ui_json.slip', ROW),
  nameLb: text({ x: 160, y: 18, width: 260, height: 34, size: 26, bold: true, valign: 'middle' }),
  group: group(
    { ...ROW, touchThrough: true },
    {
      product: part(BossRWRender, { x: 28, y: 30, scaleX: 1.15, scaleY: 1.15 }),
      num: text({ x: 12, y: 150, width: 136, height: 28, size: 19, color: tint.inkSoft, ...centred }),
      intro: text({ x: 160, y: 58, width: 264, height: 52, size: 19, lineSpacing: 4, color: tint.inkSoft }),
      price: list({ x: 160, y: 138, layout: { type: 'horizontal', gap: 8 } }),
      btn: mainButton({ lang: 1008930, x: 436, y: 78, width: 146 }),
      btn1: goodButton({ lang: 1008931, x: 436, y: 78, width: 146 }),
      glow: figure('', { x: 80, y: 82, scale: 1.15 }),
      takes: group(
        { x: 470, y: 144, ...still },
        {
          glass: image('273_json.hourglass', { width: 26, height: 28 }),
          time: lineText({ x: 32, width: 110, size: 19, color: tint.inkSoft }),
        },
      ),
      work: figure('', { x: 508, y: 108 }),
      progress: group(
        { x: 160, y: 144, visible: false, ...still },
        {
          barBg: image('ui_json.barBg', { width: FULL_BAR + 4, height: 30 }),
          hp: image('ui_json.barJade', { x: 2, y: 2, width: FULL_BAR, height: 26 }),
          left: outlined({ width: FULL_BAR + 4, height: 30, size: 18, ...centred }),
        },
      ),
    },
  ),
  taskTip: image('ui_json.ribbon', { x: 446, y: 10, width: 136, height: 38, visible: false, ...still }),
  taskTipLb: outlined({
    ...{
      lang: 1009503,
      x: 446,
      y: 8,
      width: 136,
      height: 36,
      size: 18,
      visible: false,
      ...centred,
      ...still,
    },
  }),
  img2: image('ui_json.lock', { x: 66, y: 66, width: 60, height: 72, visible: false, ...still }),
  lb: text({ x: 160, y: 66, width: 400, height: 80, size: 22, color: tint.inkSoft, valign: 'middle' }),
});

/** Something that a production takes, and how much of it the player has. */
export const RecipePriceSkin = skin(128, 44, {
  plate: image('ui_json.label', { y: 3, width: 128, height: 38 }),
  pic: image('', { x: 4, y: 2, width: 40, height: 40 }),
  count: outlined({ x: 44, y: 3, width: 80, height: 38, size: 18, ...centred }),
});

/**
 * Size of a workshop button. Three of them with the gap of 8 in `list0` take 3 * 196 + 2 * 8 =
 * 604, the width of the recipes above. The selection frame sticks out by 6 on each side, 196 + 12
 * = 208 wide and 118 + 12 = 130 high, so it stays within the gap and does not reach the neighbour.
 * Its size is written out and must be changed along with this one.
 */
const TAB = { width: 196, height: 118 };

/** A button that changes to another workshop. */
export const ShiChangTabRenderSkin = skin(TAB.width, TAB.height, {
  plate: image('ui_json.slip', TAB),
  img1: image('ui_json.select', { x: -6, y: -6, width: 208, height: 130, visible: false, ...still }),
  img0: image('', { x: 43, y: 4, width: 110, height: 82 }),
  nameLb: outlined({ y: 84, width: 196, height: 28, size: 21, ...centred }),
});
