import { group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  closeButton,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  shade,
  text,
  tint,
} from '../../ui/kit';
import { priceButton } from '../realMoney';

const centred = { align: 'center', valign: 'middle' } as const;
const row = { type: 'horizontal', gap: 8 } as const;

export const PackPageSkin = skin(640, 950, {
  ground: image('274_json.ground', { x: 20, y: 112, width: 600, height: 880 }),
  hero: figure('', { x: 320, y: 400, scale: 0.86 }),
  offer: group(
    { x: 20, y: 664, width: 600, height: 320, touchThrough: true },
    {
      silk: image('ui_json.ribbon', { x: 120, width: 360, height: 58 }),
      conLb0: outlined({ x: 120, y: 8, width: 360, height: 40, size: 26, ...centred }),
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

export const TimelimitHdPanelSkin = skin(640, 1136, {
  bg: shade(0.72),
  closeBtn: closeButton(584, 96),
});

export const TimeLbaoPanelSkin = skin(640, 950, {
  lb: outlined({ x: 20, y: 96, width: 600, height: 34, size: 22, valign: 'middle', color: tint.gold }),
  time: outlined({ x: 20, y: 132, width: 600, height: 30, size: 20, valign: 'middle' }),
  weapon: figure('', { x: 560, y: 130, scale: 0.5 }),
  ground: hollow({ x: 6, y: 172, width: 628, height: 832 }),
  bar: scroller(
    { x: 6, y: 180, width: 628, height: 816, canH: false },
    { list: list({ x: 10, y: 4, layout: { type: 'vertical', gap: 10 } }) },
  ),
  none: nothing(500),
});

export const RedEquipPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 230, width: 540, height: 640 }),
  mc: figure('', { x: 320, y: 420, scale: 1.2 }),
  ground: hollow({ x: 80, y: 580, width: 480, height: 116 }),
  bar: scroller({ x: 92, y: 592, width: 456, height: 94, canV: false }, { list: list({ layout: row }) }),
  time: text({ x: 80, y: 706, width: 480, height: 30, size: 20, ...centred }),
  btn0: plainButton({ lang: 1001820, x: 110, y: 762, width: 180 }),
  btn: priceButton({ x: 350, y: 762, width: 180 }),
});

export const RBchongzhSkin = skin(640, 950, {
  about0: outlined({ x: 20, y: 96, width: 420, height: 36, size: 21, valign: 'middle', color: tint.gold }),
  time: outlined({ x: 20, y: 134, width: 420, height: 30, size: 19, valign: 'middle' }),
  btn: mainButton({ lang: 1006349, x: 450, y: 100, width: 170 }),
  ground: hollow({ x: 6, y: 172, width: 628, height: 832 }),
  bar: scroller(
    { x: 6, y: 180, width: 628, height: 816, canH: false },
    { list: list({ x: 10, y: 4, layout: { type: 'vertical', gap: 8 } }) },
  ),
  none: nothing(500),
});

export const RBchongzhRenderSkin = skin(608, 150, {
  slip: image('ui_json.slip', { width: 608, height: 150 }),
  lb: text({ x: 20, y: 12, width: 380, height: 26, size: 20, bold: true, valign: 'middle' }),
  bar: scroller({ x: 18, y: 46, width: 390, height: 92, canV: false }, { list: list({ layout: row }) }),
  num: text({ x: 420, y: 18, width: 176, height: 24, size: 17, color: tint.inkSoft, ...centred }),
  lb0: text({ x: 420, y: 58, width: 176, height: 62, size: 20, color: tint.inkSoft, ...centred }),
  btn: goodButton({ x: 428, y: 58, width: 160 }, { note: redDot(142, -8) }),
});
