import { image, list, rect, scroller, skin } from '../../../engine';
import { priceButton } from '../../../shop/realMoney';
import { figure } from '../../../ui/anim/Figure';
import { outlined, redDot, ribbon, tint } from '../../../ui/kit';
import { eventHead } from '../../offers/skins';

const centred = { align: 'center', valign: 'middle' } as const;
const hidden = { visible: false, touchEnabled: false };

export const TimeHd5RenderSkin = skin(300, 244, {
  bg: image('247_json.tile0', { width: 300, height: 244 }),
  lb: outlined({ x: 20, y: 8, width: 260, height: 34, size: 21, ...centred, color: tint.gold }),
  bar: scroller(
    { x: 18, y: 50, width: 264, height: 98, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 8 } }) },
  ),
  num: outlined({ x: 20, y: 148, width: 260, height: 26, size: 17, ...centred }),
  btn: priceButton({ x: 66, y: 176, width: 168, height: 56 }),
  img: image('247_json.sold', { x: 82, y: 160, width: 136, height: 70, ...hidden }),
  group: image('ui_json.ribbon', { x: 216, y: 46, width: 86, height: 36, ...hidden }),
  zhkou: outlined({ x: 216, y: 44, width: 86, height: 34, size: 17, ...centred }),
});

export const TimeHd2Skin = skin(640, 1136, {
  ...eventHead,
  pic: image('247_json.247_2_1', { x: 14, y: 366, width: 612, height: 500 }),
  mc: figure('', { x: 186, y: 572, scale: 0.6 }),
  bg: image('', { x: 90, y: 510, width: 200, height: 200, ...hidden }),
  silk: ribbon(370, 340),
  note2: outlined({ x: 150, y: 374, width: 340, height: 40, size: 27, ...centred, color: tint.gold }),
  list: list({ x: 396, y: 446, layout: { type: 'tile', columns: 2, gapX: 12, gapY: 12 } }),
  note0: outlined({ x: 380, y: 668, width: 220, height: 28, size: 19, ...centred, color: 0xcbb89c }),
  heng: rect({ x: 440, y: 681, width: 100, height: 2, color: tint.bad, touchEnabled: false }),
  note1: outlined({ x: 380, y: 698, width: 220, height: 34, size: 23, ...centred, color: tint.gold }),
  btn: priceButton({ x: 220, y: 768, width: 200, height: 68 }),
  lb1: outlined({ x: 430, y: 784, width: 190, height: 34, size: 19, ...centred }),
  list0: list({ x: 18, y: 878, layout: { type: 'horizontal', gap: 8 } }),
});

export const TimeHd2RenderSkin = skin(145, 126, {
  plate: image('247_json.tile0', { width: 145, height: 126 }),
  bg: image('ui_json.select', { x: -4, y: -4, width: 153, height: 134, ...hidden }),
  icon: image('', { x: 36, y: 10, width: 74, height: 74 }),
  lb: outlined({ x: 4, y: 88, width: 137, height: 30, size: 18, ...centred }),
  pic: redDot(122, -4),
});
