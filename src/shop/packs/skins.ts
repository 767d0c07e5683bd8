/*
 * Lays out the pack page and the popups around it. The skins hold positions and fixed captions;
 * figures start without a source, and lists, times and prices start empty, to be filled by the
 * classes that use the skins. Parts inside a group are placed relative to that group.
 */
import { group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  closeButton,
  hollow,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  shade,
  text,
  tint,
} from '../../ui/kit';
import { priceButton } from '../realMoney';

const row = { type: 'horizontal', gap: 8 } as const;

/**
 * `time` lies outside the `offer` group but on the same line as `buyLimit`: 664 + 194 = 858. Move
 * both together. Their outer edges are 66 from the sides: 20 + 46 on the left, 640 - 574 on the
 * right.
 */
export const PackPageSkin = skin(640, 950, {
  ground: image('274_json.ground', { x: 20, y: 112, width: 600, height: 880 }),
  glow: figure('', { x: 320, y: 410, scale: 0.92 }),
  hero: figure('', { x: 320, y: 400, scale: 0.86 }),
  offer: group(
    { x: 20, y: 664, width: 600, height: 320, touchThrough: true },
    {
      silk: image('ui_json.ribbon', { x: 120, width: 360, height: 58 }),
      conLb0: outlined({ lang: 1009233, x: 120, y: 8, width: 360, height: 40, size: 26, ...centred }),
      hollow: hollow({ x: 40, y: 70, width: 520, height: 116 }),
      bar: scroller({ x: 52, y: 82, width: 496, height: 94, canV: false }, { list: list({ layout: row }) }),
      buyLimit: outlined({ x: 46, y: 194, width: 250, height: 30, size: 19, valign: 'middle' }),
      btn1: priceButton({ x: 200, y: 234, width: 200 }),
      note: redDot(380, 226),
    },
  ),
  time: outlined({
    x: 300,
    y: 858,
    width: 274,
    height: 30,
    size: 19,
    align: 'right',
    valign: 'middle',
    color: tint.gold,
  }),
});

/**
 * Has no place for a pack: the pack page is added to the popup at run time.
 */
export const TimelimitHdPanelSkin = skin(640, 1136, {
  bg: shade(0.72),
  closeBtn: closeButton(584, 96),
});

/**
 * The scroller is inset by 12 at each side of `ground`: 80 + 12 = 92 and 480 - 24 = 456.
 */
export const RedEquipPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 230, width: 540, height: 640 }),
  mc: figure('', { x: 320, y: 420, scale: 1.2 }),
  ground: hollow({ x: 80, y: 580, width: 480, height: 116 }),
  bar: scroller({ x: 92, y: 592, width: 456, height: 94, canV: false }, { list: list({ layout: row }) }),
  time: text({ x: 80, y: 706, width: 480, height: 30, size: 20, ...centred }),
  btn0: plainButton({ lang: 1001820, x: 110, y: 762, width: 180 }),
  btn: priceButton({ x: 350, y: 762, width: 180 }),
});
