/*
 * Lays out the event pages, their rows and cards, and the advert window as plain data: a size and
 * named parts with their positions. Pages share `eventHead` by spreading it, and the two day cards
 * of a fund come from `fundDay`, which derives positions from the width. Parts for different
 * states often occupy the same place, so the code that fills a skin has to show one of them and
 * hide the others. Renaming a key or moving a part therefore affects that code as well.
 */
import { button, image, type List, list, type Part, scroller, skin } from '../../engine';
import { priceButton } from '../../shop/realMoney';
import { figure } from '../../ui/anim/Figure';
import { centred, closeButton, goodButton, nothing, outlined, plainButton, shade, tint } from '../../ui/kit';

/**
 * Spread last into a part's options, so it wins over earlier values. Such a part starts out
 * invisible, and because it takes no touches it can lie over a button once it is shown.
 */
const hidden = { visible: false, touchEnabled: false };

/** The head of an event's page: banner, name, presenting hero, description and time left. */
export const eventHead = {
  banner: image('', { y: 66, width: 640, height: 310, touchEnabled: false }),
  veil: image('247_json.veil0', { y: 66, width: 640, height: 310, touchEnabled: false }),
  hero: figure('', { x: 124, y: 238, scale: 0.52 }),
  title: image('', { x: 246, y: 122, width: 380, height: 114, touchEnabled: false }),
  lb: outlined({ x: 256, y: 218, width: 368, height: 54, size: 19, valign: 'middle', color: tint.cream }),
  time: outlined({ x: 256, y: 274, width: 300, height: 26, size: 19, valign: 'middle', color: tint.cream }),
  total0: outlined({ x: 256, y: 304, width: 300, height: 26, size: 19, valign: 'middle', color: tint.cream }),
};

/**
 * The strip `bar0` scrolls sideways only and the list in `bar` only up and down. At these
 * positions they overlap: the strip covers 364 to 436 and the list starts at 366. A row of 612
 * fits the list, as 6 + 612 = 618 stays within 624.
 */
export const OfferPageSkin = skin(640, 1136, {
  ...eventHead,
  link: outlined({ x: 256, y: 328, width: 130, height: 36, size: 19, valign: 'middle', color: tint.gold }),
  bar0: scroller(
    { x: 8, y: 364, width: 624, height: 72, canV: false },
    { list0: list({ x: 8, y: 4, layout: { type: 'horizontal', gap: 6 } }) },
  ),
  bar: scroller(
    { x: 8, y: 366, width: 624, height: 644, canH: false },
    { list: list({ x: 6, y: 4, layout: { type: 'vertical', gap: 8 } }) },
  ),
  none: nothing(560),
});

/**
 * The price button starts at the same point as `total0` of the head, 256 by 304, so the two cannot
 * be shown together. A key repeated after the spread would replace the part of the head.
 */
export const HuoDong8Skin = skin(640, 1136, {
  ...eventHead,
  btn: priceButton({ x: 256, y: 304, width: 136, height: 60 }),
});

/** A day of a fund. The last day is wider. */
const fundDay = (width: number, card: string, rewards: Part<List>) =>
  skin(width, 304, {
    bg: image(card, { width, height: 304 }),
    halo: image('ui_json.halo', { x: width / 2 - 120, y: 18, width: 240, height: 240, ...hidden }),
    nameLb: outlined({ y: 8, width, height: 32, size: 21, ...centred, color: tint.gold }),
    list: rewards,
    btn0: goodButton({ lang: 1006001, x: width / 2 - 62, y: 244, width: 124, height: 50 }),
    note: outlined({ y: 250, width, height: 36, size: 19, ...centred, color: 0xd8c7a8 }),
    done: image('247_json.done', { x: width / 2 - 62, y: 236, width: 124, height: 62, ...hidden }),
    select: image('ui_json.select', { x: -5, y: -5, width: width + 10, height: 314, ...hidden }),
  });

/**
 * With a width of 146 the button starts at 73 - 62 = 11, while the halo starts at 73 - 120 = -47
 * and so reaches 47 beyond the card on both sides. The rewards stand below each other because the
 * card is narrow.
 */
export const HuoDong8RenderSkin = fundDay(
  146,
  '234_json.day0',
  list({ x: 28, y: 46, layout: { type: 'vertical', gap: 6 } }),
);
/**
 * At a width of 300 the halo starts at 30 and the button at 88, so both stay inside the card, and
 * the rewards have room side by side.
 */
export const HuoDong8Render1Skin = fundDay(
  300,
  '234_json.last0',
  list({ y: 92, layout: { type: 'horizontal', gap: 4 } }),
);

/**
 * The keys do not tell the parts apart well: `plate` is the background, `bg` the frame of the
 * chosen day, `bg0` the lock and `pic` the dot. The frame reaches 4 beyond each edge, which gives
 * 96 + 8 = 104 by 62 + 8 = 70. The offset of 4 that `list0` has in `OfferPageSkin` leaves room for
 * that.
 */
export const Active6Render1Skin = skin(96, 62, {
  plate: image('247_json.card0', { width: 96, height: 62 }),
  bg: image('ui_json.select', { x: -4, y: -4, width: 104, height: 70, ...hidden }),
  lb: outlined({ width: 96, height: 62, size: 21, ...centred, color: tint.gold }),
  bg0: image('ui_json.lock', { x: 37, y: 33, width: 22, height: 25, ...hidden }),
  pic: image('ui_json.dot', { x: 74, y: -4, width: 24, height: 24, ...hidden }),
});

/**
 * The caption `time0` is aligned right and ends at 70 + 240 = 310, and `time` is aligned left from
 * 316. The two thus meet near the middle with a gap of 6, however long either text is.
 */
export const AdvertSkin = skin(640, 1136, {
  bg: shade(),
  picture: image('advert0_png', { x: 30, y: 200, width: 580, height: 720 }),
  hero: figure('', { x: 320, y: 490, scale: 0.62 }),
  title: image('', { x: 130, y: 220, width: 380, height: 114, touchEnabled: false }),
  plate: image('ui_json.plate', { x: 60, y: 636, width: 520, height: 50 }),
  lb: outlined({ x: 60, y: 638, width: 520, height: 46, size: 20, ...centred, color: tint.cream }),
  bar: scroller(
    { x: 80, y: 692, width: 480, height: 100, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 14 } }) },
  ),
  time0: outlined({
    lang: 1004518,
    x: 70,
    y: 796,
    width: 240,
    height: 34,
    size: 21,
    align: 'right',
    valign: 'middle',
  }),
  time: outlined({ x: 316, y: 796, width: 250, height: 34, size: 21, valign: 'middle', color: tint.gold }),
  btn0: goodButton({ lang: 1004848, x: 215, y: 834, width: 210, height: 68 }),
  btn: closeButton(574, 184),
});

/**
 * `btn` and `btn0` start at the same point, and `note` and `done` lie in that area too, so a row
 * shows the one that suits its state. The bar needs `track` and `fill` switched together. The fill
 * is 148 by 16 inside 152 by 20, which leaves a border of 2 all round.
 */
export const OfferRowSkin = skin(612, 158, {
  bg: image('247_json.card0', { width: 612, height: 158 }),
  lb: outlined({ x: 26, y: 10, width: 384, height: 30, size: 21, valign: 'middle', color: tint.gold }),
  btn1: plainButton({ lang: 1001113, x: 322, y: 6, width: 96, height: 38, labelStyle: { size: 18 } }),
  bar: scroller(
    { x: 20, y: 50, width: 392, height: 98, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 8 } }) },
  ),
  num: outlined({ x: 430, y: 12, width: 172, height: 28, size: 18, ...centred }),
  btn: priceButton({ x: 436, y: 72, width: 160 }),
  btn0: goodButton({ lang: 1006001, x: 436, y: 72 }),
  track: image('ui_json.barBg', { x: 440, y: 42, width: 152, height: 20, ...hidden }),
  fill: image('ui_json.barGold', { x: 442, y: 44, width: 148, height: 16, ...hidden }),
  note: outlined({ x: 430, y: 78, width: 172, height: 48, size: 20, ...centred, color: 0xd8c7a8 }),
  done: image('247_json.done', { x: 448, y: 68, width: 136, height: 70, ...hidden }),
});

/** A pack with its own picture, in a list with two columns. */
export const PackCardSkin = skin(300, 240, {
  bg: image('247a_json.247_7_1', { width: 300, height: 240 }),
  nameLb: outlined({ x: 20, y: 10, width: 260, height: 34, size: 23, ...centred, color: tint.gold }),
  btn1: button('btn_json.search', { x: 246, y: 52, width: 42, height: 42 }),
  num: outlined({ x: 20, y: 146, width: 260, height: 26, size: 18, ...centred, touchEnabled: false }),
  btn: priceButton({ x: 70, y: 172, width: 160, height: 56 }),
  btn0: goodButton({ lang: 1006307, x: 70, y: 172, height: 56 }),
  bg0: image('247_json.sold', { x: 82, y: 156, width: 136, height: 70, ...hidden }),
});

/**
 * `group` is the picture of the tag and `zhkou` the text on it, in the same rectangle. Only the
 * picture starts hidden, so the text has to be handled separately. The stamp `img` covers most of
 * the price button.
 */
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
  group: image('ui_json.tag', { x: 220, y: 48, width: 74, height: 30, ...hidden }),
  zhkou: outlined({ x: 220, y: 48, width: 74, height: 30, size: 17, ...centred }),
});

/**
 * Reads from left to right: the goods in `list`, the arrow, the goods in `list0`, then the button.
 * Both lists are scaled to 0.8, so something 98 high, like the strip in `OfferRowSkin`, takes 78.4
 * and fits the 84 here. `btn`, `lb` and `img` share the right end.
 */
export const TimeHd9RenderSkin = skin(612, 158, {
  bg: image('247_json.card0', { width: 612, height: 158 }),
  num: outlined({ x: 26, y: 10, width: 384, height: 30, size: 20, valign: 'middle', color: tint.gold }),
  bar: scroller(
    { x: 18, y: 60, width: 178, height: 84, canV: false },
    { list: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
  lb0: outlined({ lang: 1006364, x: 198, y: 56, width: 54, height: 26, size: 16, ...centred }),
  arrow: image('ui_json.becomes', { x: 206, y: 82, width: 38, height: 38, touchEnabled: false }),
  bar0: scroller(
    { x: 256, y: 60, width: 178, height: 84, canV: false },
    { list0: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
  btn: goodButton({ lang: 1006367, x: 442, y: 70, width: 154 }),
  lb: outlined({
    lang: 1006363,
    x: 442,
    y: 76,
    width: 154,
    height: 48,
    size: 20,
    ...centred,
    color: 0xd8c7a8,
  }),
  img: image('247_json.sold', { x: 450, y: 66, width: 136, height: 70, ...hidden }),
});
