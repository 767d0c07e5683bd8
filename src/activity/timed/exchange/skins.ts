/*
 * Lays out the showcase, its cells and the wishing tree as tables of named parts. The names are
 * what the page classes use as fields, so renaming a part here means renaming it there too. Both
 * pages start from the same event head and measure 640 by 1136.
 */
import { image, list, rect, scroller, skin } from '../../../engine';
import { priceButton } from '../../../shop/realMoney';
import { figure } from '../../../ui/anim/Figure';
import { centred, mainButton, outlined, redDot, ribbon, tint } from '../../../ui/kit';
import { eventHead } from '../../offers/skins';

/**
 * Spread last in a part, so that it wins over the values before it. The page makes such a part
 * visible when it is needed, and taps do not land on it.
 */
const hidden = { visible: false, touchEnabled: false };

/**
 * `heng` strikes through `note0`: the text spans 668 to 696, so its middle is 682, and the line
 * covers 681 to 683. Its x and width are only a start, as the page fits them to the text. In
 * `bar0` four cells of 145 with gaps of 8 end at 614 of 624, so a fifth has to be scrolled to.
 */
export const TimeHd2Skin = skin(640, 1136, {
  ...eventHead,
  pic: image('247_json.247_2_1', { x: 14, y: 366, width: 612, height: 500 }),
  aura: figure('', { x: 192, y: 716, scale: 1.35 }),
  mc: figure('', { x: 186, y: 603, scale: 0.45 }),
  bg: image('', { x: 90, y: 510, width: 200, height: 200, ...hidden }),
  silk: ribbon(370, 340),
  note2: outlined({ x: 150, y: 374, width: 340, height: 40, size: 27, ...centred, color: tint.gold }),
  list: list({ x: 396, y: 446, layout: { type: 'tile', columns: 2, gapX: 12, gapY: 12 } }),
  note0: outlined({ x: 380, y: 668, width: 220, height: 28, size: 19, ...centred, color: 0xcbb89c }),
  heng: rect({ x: 440, y: 681, width: 100, height: 2, color: tint.bad, touchEnabled: false }),
  note1: outlined({ x: 380, y: 698, width: 220, height: 34, size: 23, ...centred, color: tint.gold }),
  btn: priceButton({ x: 220, y: 768, width: 200, height: 68 }),
  lb1: outlined({ x: 430, y: 784, width: 190, height: 34, size: 19, ...centred }),
  bar0: scroller(
    { x: 8, y: 870, width: 624, height: 140, canV: false },
    { list0: list({ x: 10, y: 8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
});

/**
 * The selection frame reaches 4 beyond the plate on every side: 145 + 8 is 153 and 126 + 8 is 134.
 */
export const TimeHd2RenderSkin = skin(145, 126, {
  plate: image('247_json.tile0', { width: 145, height: 126 }),
  bg: image('ui_json.select', { x: -4, y: -4, width: 153, height: 134, ...hidden }),
  icon: image('', { x: 36, y: 10, width: 74, height: 74 }),
  lb: outlined({ x: 4, y: 88, width: 137, height: 30, size: 18, ...centred }),
  pic: redDot(122, -4),
});

/** A wish button with its price above. */
const wish = (x: number) => ({
  coin: image('hd_xuyuan_png', { x: x + 34, y: 892, width: 36, height: 36 }),
  count: outlined({ x: x + 76, y: 892, width: 110, height: 36, size: 21, valign: 'middle' }),
  btn: { x, y: 932, width: 210, height: 68 },
});
const one = wish(80);
/**
 * The buttons span 80 to 290 and 350 to 560, which leaves 80 free at either edge of the page.
 */
const five = wish(350);

export const TimeHd7Skin = skin(640, 1136, {
  ...eventHead,
  mc: figure('yaoqianshu', { x: 320, y: 640 }),
  note: outlined({
    lang: 1006331,
    x: 60,
    y: 856,
    width: 520,
    height: 30,
    size: 19,
    ...centred,
    color: tint.cream,
  }),
  coin: one.coin,
  coin0: five.coin,
  count: one.count,
  count0: five.count,
  btn: mainButton(one.btn),
  allBtn: mainButton(five.btn),
});
