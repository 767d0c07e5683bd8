/*
 * Lays out a module, the square cell of 102 by 102 and two popups; apart from the cell, the canvas
 * is 640 by 1136. The popup classes get their typed fields from these keys through `Parts`, so a
 * key renamed here has to be renamed in its class too.
 */
import { bitmapLabel, button, group, image, list, part, scroller, skin } from '../../../engine';
import { StarSlots } from '../../../heroes/growth/StarSlots';
import { figure } from '../../../ui/anim/Figure';
import { AttributeTile } from '../../../ui/cells/AttributeTile';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import {
  heading,
  hollow,
  panelBox,
  plainButton,
  popupFrame,
  redDot,
  sign,
  still,
  text,
  tint,
} from '../../../ui/kit';

/**
 * Positions inside `strip` count from its own corner at y 700. Its arrows lie outside the box of
 * the list: the left one ends at x 50 and the box begins at 54, while the box ends at 586 and the
 * right one begins at 590.
 */
export const ShenBingModuleSkin = skin(640, 1136, {
  halo: image('ui_json.halo', { x: 110, y: 180, width: 420, height: 420, alpha: 0.8, ...still }),
  mc: figure('', { x: 320, y: 400, scale: 2.4 }),
  btn: sign('203_json.eqBag', { lang: 1003124, x: 22, y: 110 }, { note: redDot(60, -4) }),
  shux: plainButton({ lang: 1003109, x: 474, y: 112, width: 146, height: 52 }),
  plate: image('ui_json.plate', { x: 170, y: 580, width: 300, height: 50, ...still }),
  nameLb: heading({ y: 584, size: 26 }),
  stars: part(StarSlots, { x: 185, y: 636, size: 43 }),
  strip: group(
    { y: 700, touchThrough: true },
    {
      ground: hollow({ x: 54, width: 532, height: 116 }),
      bar: scroller(
        { x: 62, y: 7, width: 516, height: 102, canV: false },
        { equip: list({ layout: { type: 'horizontal', gap: 1 } }) },
      ),
      leftBtn: button('btn_json.left', { x: 4, y: 36, width: 46, height: 46 }),
      rightBtn: button('btn_json.right', { x: 590, y: 36, width: 46, height: 46 }),
    },
  ),
  ground: panelBox(16, 830, 608, 190),
  title: text({ x: 54, y: 866, width: 280, size: 26, bold: true }),
  note: text({ x: 54, y: 906, width: 270, height: 80, size: 20, lineSpacing: 8, color: tint.inkSoft }),
  cost: part(BossRWRender, { x: 328, y: 880, visible: false, touchChildren: false }),
  lb: plainButton({ lang: 1003128, x: 432, y: 894, width: 156, labelStyle: { size: 20 } }),
});

/**
 * The picture is inset by 8 on each side (8 + 86 + 8 = 102), and `bg0` covers the whole cell but
 * starts hidden.
 */
export const ShenBingRenderSkin = skin(102, 102, {
  bg: image('ui_json.ui_51', { x: 4, y: 4, width: 94, height: 94 }),
  pic: image('', { x: 8, y: 8, width: 86, height: 86 }),
  bg0: image('ui_json.chosen', { width: 102, height: 102, visible: false }),
});

/**
 * The step of 52 has to equal `LINE` in `ShenBingSXPanel`, which sets the height of the box from
 * it. Places 0 to 3 give y 452, 504, 556 and 608.
 */
const line = (place: number) => part(AttributeTile, { x: 207, y: 452 + 52 * place });

/**
 * The height of 360 is the one for four lines: 152 + 4 * 52. `show` shortens the box for fewer
 * attributes, so two lines give 256.
 */
export const ShenBingSXPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 90, y: 330, width: 460, height: 360 }, { lang: 1003101 }),
  plate: image('ui_json.plate', { x: 170, y: 382, width: 300, height: 54, ...still }),
  power: image('ui_json.power', { x: 216, y: 395, width: 74, height: 30, ...still }),
  zdl: bitmapLabel({ x: 300, y: 393, width: 220, height: 32, font: 'font1_fnt', valign: 'middle', ...still }),
  lb0: line(0),
  lb1: line(1),
  lb2: line(2),
  lb3: line(3),
});

/**
 * The frame spans x 80 to 560, so its middle is 320, where `pic` is placed.
 */
export const ShenBingXQPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 80, y: 240, width: 480, height: 560 }, { lang: 1003118 }),
  pic: figure('', { x: 320, y: 470, scale: 2 }),
  nameLb: heading({ y: 620, size: 26, color: tint.ink, stroke: 0, align: 'center' }),
  btn: plainButton({ lang: 1001820, x: 240, y: 706 }),
});
