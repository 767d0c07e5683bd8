/*
 * Lays out the strip and the cells of the collection panels. The key of each part is the name
 * under which the component finds it, through `Parts`, so renaming one means changing the class
 * too. Parts listed later are drawn over earlier ones.
 */
import { button, image, list, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { centred, lineText, outlined, still, tint } from '../../../ui/kit';

/**
 * Shared by the labels for names. A `size` written after the spread replaces the 17, as in the
 * cells with size 18.
 */
const name = { height: 26, size: 17, ...centred, ...still } as const;

/**
 * The arrows take 0 to 44 and 516 to 560, which leaves the scroller 48 to 512 with a gap of 4 on
 * both sides.
 */
export const HeroStripSkin = skin(560, 112, {
  leftBtn: button('btn_json.left', { x: 0, y: 32, width: 44, height: 44 }),
  bar: scroller(
    { x: 48, y: 6, width: 464, height: 100, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 10 } }) },
  ),
  rightBtn: button('btn_json.right', { x: 516, y: 32, width: 44, height: 44 }),
});

/**
 * The picture is inset by 2 on each side of its frame: it starts at 19 instead of 17 and is 96
 * wide instead of 100.
 */
export const SingleBaoWuRenderSkin = skin(134, 164, {
  bg: image('ui_json.ui_50', { x: 17, y: 4, width: 100, height: 100 }),
  pic: image('', { x: 19, y: 6, width: 96, height: 96 }),
  cast: outlined({ x: 66, y: 76, width: 46, height: 24, size: 17, align: 'right', valign: 'middle' }),
  nameLb: outlined({ y: 108, width: 134, ...name, size: 18 }),
  lv: outlined({ y: 134, width: 134, ...name, color: tint.gold }),
});

/**
 * The figure is placed at the middle of the socket: 39 + 36 = 75 across and 36 down.
 */
export const SingleStarRenderSkin = skin(150, 96, {
  bg: image('221_json.socket', { x: 39, y: 0, width: 72, height: 72, ...still }),
  star: figure('', { x: 75, y: 36, scale: 0.8 }),
  nameLb: outlined({ y: 70, width: 150, ...name }),
});

export const SingleShBRenderSkin = skin(110, 130, {
  select: image('ui_json.select', { x: 0, y: 0, width: 110, height: 104, ...still }),
  bg: image('ui_json.ui_51', { x: 8, y: 5, width: 94, height: 94 }),
  pic: image('', { x: 10, y: 7, width: 90, height: 90 }),
  nameLb: outlined({ y: 102, width: 110, ...name }),
});

/**
 * Same size and frame as the treasure's cell. The star and its number stand side by side below the
 * name, the picture from 42 to 66 and the label from 70.
 */
export const SingleEquipRenderSkin = skin(134, 164, {
  bg: image('ui_json.ui_50', { x: 17, y: 4, width: 100, height: 100 }),
  pic: image('', { x: 19, y: 6, width: 96, height: 96 }),
  suit: image('ui_json.set', { x: 88, y: 6, width: 28, height: 28, ...still }),
  grade: outlined({ x: 20, y: 6, height: 22, size: 16, ...still }),
  lv: outlined({ x: 22, y: 78, height: 22, size: 16, ...still }),
  refine: outlined({ x: 66, y: 78, width: 48, height: 22, size: 16, align: 'right', ...still }),
  nameLb: outlined({ y: 106, width: 134, ...name, size: 18 }),
  starPic: image('ui_json.star', { x: 42, y: 134, width: 24, height: 24, ...still }),
  star: outlined({ x: 70, y: 134, height: 24, size: 17, ...still }),
});

export const AttributeLineSkin = skin(250, 28, {
  lb: lineText({ width: 250, color: tint.gain }),
});
