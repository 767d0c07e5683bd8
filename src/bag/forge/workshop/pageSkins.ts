/*
 * Holds the layouts of the workshop's pages, each 640 by 1136. Some spread the shared `frame` and
 * add their own places and buttons, while others are built separately. The keys become the parts
 * that page classes reach by name, and this includes keys inside nested groups: `rewards` sits two
 * levels deep but is read as `this.rewards`. Renaming a key therefore means changing the page that
 * uses it.
 */
import { button, group, image, list, part, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  still,
  text,
  tint,
} from '../../../ui/kit';
import { LianLuRender } from './LianLuRender';

/** The tabs for the kinds above, and what the player gets below. */
const frame = {
  ground: image('ui_json.panel', { x: 12, y: 140, width: 616, height: 896 }),
  tabs: list({ x: 24, y: 88, layout: { type: 'horizontal', gap: 8 } }),
  hint: text({ x: 60, y: 760, width: 520, height: 50, size: 18, color: tint.inkSoft, ...centred }),
  gain: group(
    { x: 40, y: 804, touchThrough: true },
    {
      lb: text({ lang: 1003203, width: 300, height: 28, size: 20, bold: true, valign: 'middle' }),
      inset: hollow({ y: 30, width: 560, height: 110 }),
      bar: scroller(
        { x: 10, y: 40, width: 540, height: 92, canV: false },
        { rewards: list({ layout: { type: 'horizontal', gap: 12 } }) },
      ),
    },
  ),
};

/**
 * The frame alone. `WorkshopPage` takes the types of its parts from here, so a key removed from
 * `frame` is lost to the base class too.
 */
export const WorkshopPageSkin = skin(640, 1136, frame);

/**
 * Adds a fixed offset to the place of a cell: `slot(271, 78)` lands at 275, 204. As a cell is 90
 * wide, its middle is then at 275 + 45 = 320, the middle of the page.
 */
const slot = (x: number, y: number) => part(LianLuRender, { x: x + 4, y: y + 126 });

/**
 * The eight places form a ring, clockwise from the top, and match the limit `MOST`; a higher limit
 * would need more places. `btn1` has no text id, unlike the other two buttons, so its label is
 * left to the page.
 */
export const LianLuFJPanelSkin = skin(640, 1136, {
  ...frame,
  fire: image('220_json.220_fire', { x: 195, y: 370, width: 250, height: 170, ...still }),
  glow: figure('lingqu', { x: 320, y: 448, ...still }),
  slot0: slot(271, 78),
  slot1: slot(421, 126),
  slot2: slot(455, 274),
  slot3: slot(421, 422),
  slot4: slot(271, 468),
  slot5: slot(121, 422),
  slot6: slot(80, 274),
  slot7: slot(121, 126),
  purse: group(
    { x: 36, y: 158, ...still },
    {
      pic: image('', { width: 40, height: 40 }),
      num: outlined({ x: 46, width: 110, height: 40, size: 20, valign: 'middle' }),
    },
  ),
  btn1: plainButton({ x: 456, y: 160, width: 146, height: 50, labelStyle: { size: 19 } }),
  btn2: plainButton({ lang: 1003291, x: 464, y: 712, width: 146, height: 50, labelStyle: { size: 19 } }),
  btn: mainButton({ lang: 1003208, x: 240, y: 950 }),
});

/**
 * A single place in the middle of the halo: both have their centre at 320, 455, counting the upper
 * 90 by 90 of the cell. Move them together. The picture beside the price is fixed to gold.
 */
export const LianLuCHSPanelSkin = skin(640, 1136, {
  ...frame,
  halo: image('ui_json.halo', { x: 140, y: 275, width: 360, height: 360, ...still }),
  slot0: slot(271, 284),
  price: group(
    { y: 690, ...still },
    {
      pic: image('gold_png', { x: 256, width: 44, height: 44 }),
      num: text({ x: 306, width: 120, height: 44, size: 24, bold: true, valign: 'middle' }),
    },
  ),
  btn: mainButton({ lang: 1003212, x: 240, y: 950 }),
});

/**
 * All that belongs to one step from `before` to `after` is in `group`, so it can be hidden as a
 * whole while the heroes and `worn` stay. Some parts must move together: `halo` is centred on
 * `after` at 475, 515, and `frame` and `pic` cover the same square.
 */
export const LianLuHChPanelSkin = skin(640, 1136, {
  ground: image('ui_json.panel', { x: 12, y: 210, width: 616, height: 810 }),
  leftBtn: button('btn_json.left', { x: 8, y: 122, width: 46, height: 46 }),
  rightBtn: button('btn_json.right', { x: 586, y: 122, width: 46, height: 46 }),
  heroBar: scroller(
    { x: 62, y: 96, width: 516, height: 102, canV: false },
    { heroes: list({ x: 6, y: 6, layout: { type: 'horizontal', gap: 14 } }) },
  ),
  worn: list({ x: 92, y: 242, layout: { type: 'horizontal', gap: 32 } }),
  lb: text({
    lang: 1003269,
    x: 60,
    y: 372,
    width: 520,
    height: 30,
    size: 18,
    color: tint.inkSoft,
    ...centred,
  }),
  group: group(
    { touchThrough: true },
    {
      halo: image('ui_json.halo', { x: 355, y: 395, width: 240, height: 240, ...still }),
      before: part(LianLuRender, { x: 130, y: 470, ...still }),
      arrow: image('ui_json.becomes', { x: 292, y: 488, width: 56, height: 56, ...still }),
      after: part(LianLuRender, { x: 430, y: 470 }),
      chance: text({ x: 70, y: 650, width: 500, height: 40, size: 24, bold: true, ...centred }),
      frame: image('ui_json.ui_51', { x: 230, y: 720, width: 70, height: 70 }),
      pic: image('', { x: 230, y: 720, width: 70, height: 70 }),
      num: text({ x: 316, y: 720, width: 160, height: 70, size: 24, bold: true, valign: 'middle' }),
      btn: mainButton({ lang: 1003264, x: 240, y: 850 }),
    },
  ),
});

/**
 * The place and height of `bar` are starting values. `show` in `LianLuZHHPanel` sets them again
 * from its own 152 and 860, so change both. With the block visible the list starts at 352, just
 * below the block's end at 150 + 190 = 340.
 */
export const LianLuZHHPanelSkin = skin(640, 1136, {
  tabs: list({ x: 24, y: 88, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 12, y: 142, width: 616, height: 880 }),
  block: group(
    { y: 150, touchThrough: true },
    {
      slip: image('ui_json.slip', { x: 24, width: 592, height: 190 }),
      hero: part(LianLuRender, { x: 90, y: 36 }),
      arrow: image('ui_json.becomes', { x: 222, y: 62, width: 44, height: 44, ...still }),
      item: part(LianLuRender, { x: 306, y: 36 }),
      btn: goodButton({ lang: 1003242, x: 440, y: 62, width: 150 }),
    },
  ),
  bar: scroller(
    { x: 24, y: 152, width: 592, height: 860, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
  more: image('btn_json.down', { x: 300, y: 974, width: 40, height: 40, ...still }),
  none: nothing(560),
});
