/*
 * Lays out the wish popup and the shop for recruiting points, together with the cells of their
 * lists. Cell sizes and list positions depend on each other, so change them together.
 */
import { group, image, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  popupFrame,
  sheet,
  text,
  tint,
} from '../../ui/kit';
import { heroCardParts } from '../cards/parts';

/**
 * The selection frame is 148 wide and starts at -8, so it stands out by 8 on both sides of the
 * card. Neither mark takes touches, so a tap on them still reaches the card.
 */
export const RecruitRender2Skin = skin(132, 206, {
  ...heroCardParts(132),
  btn: image('ui_json.select', { x: -8, y: -8, width: 148, height: 201, touchEnabled: false }),
  check: image('ui_json.check', { x: 92, y: 112, width: 46, height: 46, touchEnabled: false }),
});

/**
 * Four cards of 132 with three gaps of 10 take 558, which leaves 41 on both sides of 640. More
 * cards would not fit, and this list has no scroller.
 */
export const RecruitXzPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 10, y: 350, width: 620, height: 400 }, { shade: 'bg1', close: 'btn0', lang: 1002967 }),
  ground: hollow({ x: 30, y: 404, width: 580, height: 234 }),
  list: list({ x: 41, y: 428, layout: { type: 'horizontal', gap: 10 } }),
  btn1: mainButton({ lang: 1002968, x: 220, y: 660, width: 200 }),
});

/**
 * The text is aligned right, so its visible end is x + 150: 584 for x 434, and 440 for x 290.
 */
const link = (lang: number, x: number) =>
  text({
    lang,
    x,
    y: 402,
    width: 150,
    height: 36,
    underline: true,
    color: tint.bad,
    align: 'right',
    valign: 'middle',
  });

/**
 * Four cells of 130 with three gaps of 10 take 550, which leaves 11 on both sides of the
 * scroller's 572.
 */
export const RecruitShopPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 330, width: 600, height: 600 }, { close: 'btn' }),
  countLb0: text({ x: 52, y: 402, width: 130, height: 36, valign: 'middle' }),
  countPic: image('', { x: 176, y: 400, width: 40, height: 40 }),
  countLb1: text({ x: 220, y: 402, width: 90, height: 36, size: 24, bold: true, valign: 'middle' }),
  exchange: link(1002936, 434),
  exchange1: link(1005341, 290),
  ground: hollow({ x: 34, y: 448, width: 572, height: 458 }),
  bar: scroller(
    { x: 34, y: 456, width: 572, height: 442, canH: false },
    { list: list({ x: 11, y: 4, layout: { type: 'tile', columns: 4, gapX: 10, gapY: 10 } }) },
  ),
  none: nothing(600),
});

/**
 * The button and the note share the strip at y 166, so a cell should show only one of them at a
 * time.
 */
export const RecruitShopRenderSkin = skin(130, 216, {
  slip: sheet({ width: 130, height: 216 }),
  nameLb: text({ x: 4, y: 8, width: 122, height: 24, size: 18, bold: true, ...centred }),
  item: group(
    { x: 20, y: 38, width: 90, height: 90 },
    {
      bg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
      glow: figure('', { x: 45, y: 45 }),
      num: outlined({ y: 62, width: 84, height: 24, size: 18, align: 'right', valign: 'middle' }),
    },
  ),
  countPic: image('', { x: 22, y: 132, width: 30, height: 30 }),
  count: outlined({ x: 56, y: 132, width: 60, height: 30, valign: 'middle' }),
  btn: goodButton({ lang: 1002924, x: 12, y: 166, width: 106, height: 42, labelStyle: { size: 20 } }),
  note: text({ x: 4, y: 166, width: 122, height: 42, size: 17, color: tint.bad, ...centred }),
});
