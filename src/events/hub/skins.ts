/*
 * Lays out the three cells of the hub with fixed positions and sizes. The render classes take
 * their parts from here by name through Parts, so renaming a key here also means changing the
 * class that fills it. Pictures ending in 0 are just the start, as draw sets the source for the
 * cell's colour. In the pack and the level gift, btn and btn0 share one place, so draw must never
 * show both at once. A list inside a scroller is still reached directly as list.
 */
import { image, list, scroller, skin } from '../../engine';
import { priceButton } from '../../shop/realMoney';
import { figure } from '../../ui/anim/Figure';
import { centred, goodButton, mainButton, outlined, tint } from '../../ui/kit';

/**
 * For badges and stamps, which lie over other parts of a cell. They start invisible until draw
 * shows them, and they take no touches, so a tap on one isn't caught by the picture. It is spread
 * last, so its values win over those written before it. In the token cell, for instance, the sold
 * stamp covers the place of the button, and draw shows one or the other.
 */
const hidden = { visible: false, touchEnabled: false };

/** A pack with its hero beside it. */
export const HuoDong4RenderSkin = skin(612, 230, {
  bg: image('232_json.stage0', { width: 612, height: 230 }),
  pic: image('', { x: 42, y: 44, width: 130, height: 130 }),
  hero: figure('', { x: 108, y: 126, scale: 0.31 }),
  nameLb: outlined({ x: 216, y: 14, width: 376, height: 32, size: 23, valign: 'middle', color: tint.gold }),
  bar: scroller(
    { x: 214, y: 54, width: 384, height: 98, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 8 } }) },
  ),
  num: outlined({ x: 216, y: 166, width: 200, height: 44, size: 19, valign: 'middle', color: tint.cream }),
  btn: priceButton({ x: 430, y: 158, width: 164, height: 60 }),
  btn0: goodButton({ lang: 1006001, x: 430, y: 158, width: 164, height: 60 }),
  zhk: image('activity_json.act_zk8', { x: 4, y: 4, width: 64, height: 64, ...hidden }),
});

/** Goods for event tokens, in a list with two columns. */
export const HuoDong3RenderSkin = skin(300, 272, {
  bg: image('232_json.goods0', { width: 300, height: 272 }),
  nameLb: outlined({ x: 20, y: 10, width: 260, height: 32, size: 22, ...centred }),
  hero: figure('', { x: 150, y: 112, scale: 0.27 }),
  list: list({ x: 94, y: 48, scaleX: 1.24, scaleY: 1.24 }),
  num: outlined({ x: 20, y: 172, width: 260, height: 26, size: 18, ...centred, color: tint.cream }),
  btn: mainButton(
    { x: 56, y: 202, width: 188, height: 58 },
    { xb: image('', { x: 18, y: 10, width: 36, height: 36 }) },
  ),
  sold: image('247_json.sold', { x: 82, y: 192, width: 136, height: 70, ...hidden }),
  zhk: image('activity_json.act_zk8', { x: 4, y: 4, width: 64, height: 64, ...hidden }),
});

/** A level gift. The level stands on a shield. */
export const HuoDong7RenderSkin = skin(612, 158, {
  bg: image('247_json.card0', { width: 612, height: 158 }),
  medal: image('234_json.medal0', { x: 18, y: 18, width: 116, height: 122 }),
  level: outlined({
    x: 18,
    y: 40,
    width: 116,
    height: 46,
    size: 38,
    bold: true,
    ...centred,
    color: tint.gold,
  }),
  unit: outlined({
    lang: '级',
    x: 18,
    y: 86,
    width: 116,
    height: 26,
    size: 19,
    ...centred,
    color: tint.cream,
  }),
  bar: scroller(
    { x: 144, y: 32, width: 292, height: 98, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 8 } }) },
  ),
  btn: priceButton({ x: 444, y: 46, width: 152 }),
  btn0: goodButton({ lang: 1006001, x: 444, y: 46, width: 152 }),
  note: outlined({ x: 436, y: 56, width: 168, height: 46, size: 20, ...centred, color: 0xd8c7a8 }),
  done: image('247_json.done', { x: 452, y: 44, width: 136, height: 70, ...hidden }),
});
