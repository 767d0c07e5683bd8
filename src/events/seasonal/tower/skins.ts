/*
 * Describes the tower's page, cells and popups as data. The keys of each skin become members of
 * the class that uses it, through Parts, so a renamed key has to be changed there too. Floors and
 * cards are given only as positions, because the panels create those children themselves.
 */
import { button, image, list, part, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { RoleHead1 } from '../../../ui/cells/RoleHead1';
import {
  beyond,
  centred,
  goodButton,
  outlined,
  popupFrame,
  shade,
  sign,
  still,
  text,
  tint,
} from '../../../ui/kit';

/** Positions of the floors, lowest first. */
export const FLOORS = [
  [92, 770],
  [258, 652],
  [430, 548],
  [196, 430],
  [330, 270],
] as const;

/** Positions of the cards, in three rows of three. */
export const CARDS = [0, 1, 2].flatMap((row) =>
  [0, 1, 2].map((column) => [83 + column * 164, 340 + row * 186] as const),
);

/**
 * The leader's name and floor share the x and width of the plate bg1, so their centred texts line
 * up with it. In the foot, timeLb ends at 310 and num starts at 320, which keeps the countdown and
 * the attempts apart.
 */
export const ChinaHdPanelSkin = skin(640, 1136, {
  beyond: beyond('256_bg_jpg'),
  ruleBtn: sign('btn_json.help', { lang: 1005824, x: 12, y: 96 }),
  recordBtn: sign('256_json.reward', { lang: 1005812, x: 12, y: 192 }),
  btn: sign('256_json.ranking', { lang: 1005811, x: 12, y: 288 }),
  bg1: image('ui_json.plate', { x: 404, y: 92, width: 226, height: 172, ...still }),
  nameLb: outlined({
    x: 414,
    y: 92,
    width: 206,
    height: 30,
    size: 19,
    ...centred,
    color: tint.gold,
    ...still,
  }),
  head: part(RoleHead1, { x: 467, y: 122, scaleX: 0.8, scaleY: 0.8 }),
  nameLb0: outlined({ x: 404, y: 214, width: 226, height: 26, size: 18, ...centred, ...still }),
  lv: outlined({ x: 404, y: 238, width: 226, height: 26, size: 18, ...centred, color: tint.gain, ...still }),
  foot: image('ui_json.plate', { x: 60, y: 946, width: 520, height: 56, ...still }),
  timeLb: outlined({
    x: 20,
    y: 956,
    width: 290,
    height: 36,
    size: 19,
    ...centred,
    color: tint.cream,
    ...still,
  }),
  num: outlined({
    x: 320,
    y: 956,
    width: 230,
    height: 36,
    size: 19,
    ...centred,
    color: tint.cream,
    ...still,
  }),
  btn0: button('btn_json.plus', { x: 556, y: 952, width: 44, height: 44 }),
});

/**
 * The swords and the button overlap at the lower edge, but never show together: the mark belongs
 * to the next floor and the button to the one below it.
 */
export const ChinaRenderSkin = skin(150, 170, {
  lantern: figure('denglong2', { x: 75, y: 76 }),
  lb: outlined({ x: 25, y: 52, width: 100, height: 48, size: 34, ...centred }),
  mark: figure('gongjitexiao', { x: 75, y: 138, scale: 0.8 }),
  btn: goodButton({ lang: 1005805, x: 25, y: 122, width: 100, height: 44, labelStyle: { size: 20 } }),
});

/**
 * The nine cards are added on top by the popup. At 146 by 170 each, they reach from 83 to 557
 * across and from 340 to 882 down, inside this frame.
 */
export const ChinaLuckPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 250, width: 560, height: 680 }, { title: 'tetle', lang: 1005809 }),
  lb: text({ lang: 1005810, x: 70, y: 292, width: 500, height: 36, size: 19, ...centred }),
});

/**
 * The list lies inside the scroller, and the popup uses both: it fills list and scrolls bar. Three
 * rows of 136 with gaps of 6 take 420 of the 500 in height, so scrolling starts with the fourth
 * sweep.
 */
export const ChinaSaoDangPanleSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 230, width: 540, height: 692 }, { title: 'tetle', lang: 1005805 }),
  bar: scroller(
    { x: 72, y: 284, width: 496, height: 500, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 6 } }) },
  ),
  lb: text({ x: 80, y: 796, width: 480, height: 32, size: 20, ...centred }),
  btn0: goodButton({ lang: 1005805, x: 240, y: 832 }),
});

export const ChinaSaoDangRenderSkin = skin(496, 136, {
  bg: image('ui_json.slip', { width: 496, height: 136 }),
  lb: text({ x: 20, y: 6, width: 300, height: 30, size: 20, bold: true, valign: 'middle' }),
  list: list({ x: 20, y: 38, layout: { type: 'horizontal', gap: 8 } }),
});

export const ChinaOffPanelSkin = skin(640, 1136, {
  shade: shade(0.5),
  plate: image('ui_json.plate', { x: 0, y: 430, width: 640, height: 190 }),
  title: outlined({ x: 60, y: 450, width: 520, height: 70, size: 48, ...centred, color: tint.gold }),
  note: outlined({ x: 60, y: 530, width: 520, height: 50, size: 24, ...centred, color: tint.cream }),
});
