/*
 * Lays out the popups around mines on a screen of 640 by 1136. The first panel holds two groups
 * over the same area, four cards to pick from and the mine that was found. The others put their
 * content into a shared popup frame: a grid of mines, or rewards in a strip with a button below.
 */
import { group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  centred,
  goodButton,
  heading,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  shade,
  text,
  tint,
} from '../../ui/kit';
import { YewaiMaiRender } from './YewaiMaiRender';

/** The places of the four cards. */
export const CARDS = [
  { x: 56, y: 200 },
  { x: 330, y: 200 },
  { x: 56, y: 536 },
  { x: 330, y: 536 },
] as const;
/** The place where the picked card is turned over. */
export const MIDDLE = { x: 193, y: 300 };

/**
 * The narrow type of `n` lets the compiler refuse an index without a place in `CARDS`. With a
 * width of 254 the first column ends at 56 + 254 = 310, which leaves a gap of 20 before the second
 * at 330.
 */
const card = (n: 0 | 1 | 2 | 3) =>
  image('217_json.card', { ...CARDS[n], width: 254, height: 322, touchEnabled: true });

/**
 * `cards` and `result` overlap and the skin hides neither, so showing one at a time is up to the
 * code that uses it. `MIDDLE` centres the mine: 193 + 254 + 193 = 640. The price plate is centred
 * under `againBtn`, both around x = 205.
 */
export const YewaiPanelSkin = skin(640, 1136, {
  bg: shade(0.78),
  silk: image('ui_json.ribbon', { x: 160, y: 112, width: 320, height: 58 }),
  title: heading({ lang: 1002813, y: 120 }),
  note: outlined({
    lang: '选一张牌，看看地下有什么',
    x: 60,
    y: 880,
    width: 520,
    height: 34,
    size: 22,
    color: tint.gold,
    ...centred,
  }),
  cards: group({ touchThrough: true }, { card0: card(0), card1: card(1), card2: card(2), card3: card(3) }),
  result: group(
    { touchThrough: true },
    {
      rays: figure('beijing01', { x: 320, y: 460 }),
      mine: part(YewaiMaiRender, MIDDLE),
      againBtn: plainButton({ lang: 1002823, x: 110, y: 720, width: 190 }),
      plate: image('ui_json.label', { x: 142, y: 790, width: 126, height: 36 }),
      icon: image('gold_png', { x: 154, y: 791, width: 34, height: 34 }),
      priceLb: outlined({ x: 190, y: 790, width: 66, height: 36, size: 20, ...centred }),
      digBtn: mainButton({ lang: 1002834, x: 340, y: 720, width: 190 }),
    },
  ),
});

/**
 * The grid fits cells 254 wide: 2 * 254 + 12 = 520, which leaves 32 on either side within the
 * frame. The skin sets no cell class for this list.
 */
export const YewaiMaiPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 28, y: 150, width: 584, height: 756 }, { lang: 1002812 }),
  list: list({ x: 60, y: 204, layout: { type: 'tile', columns: 2, gapX: 12, gapY: 12 } }),
});

/**
 * The frame's parts are spread first, so a later member with the same name would replace one of
 * them. Rewards scroll sideways only, because `canV` is off.
 */
export const YewaiRewardPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 80, y: 320, width: 480, height: 470 }, { lang: 1002835 }),
  head: part(RoleHead1, { x: 112, y: 382 }),
  nameLb: text({ x: 246, y: 392, width: 290, height: 34, size: 24, bold: true, valign: 'middle' }),
  mineLb: text({ x: 246, y: 428, width: 290, height: 30, size: 20, color: tint.inkSoft, valign: 'middle' }),
  powerLb: text({ x: 246, y: 460, width: 290, height: 30, size: 20, color: tint.inkSoft, valign: 'middle' }),
  line: image('ui_json.line', { x: 112, y: 520, width: 416, height: 6 }),
  note: text({ lang: 1002809, x: 112, y: 538, width: 416, height: 30, size: 20, ...centred }),
  bar: scroller({ x: 112, y: 578, width: 416, height: 96, canV: false }, { list: list() }),
  btn: mainButton({ lang: 1002826, x: 220, y: 696, width: 200 }),
});

/**
 * The ore and the figure are placed by screen coordinates, not relative to `ground`, so moving the
 * hollow means moving them too.
 */
export const YewaiDrawPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 80, y: 300, width: 480, height: 520 }, { lang: 1002805 }),
  ground: hollow({ x: 112, y: 352, width: 416, height: 200 }),
  ore: image('', { x: 320, y: 430, width: 118, height: 87 }),
  role: figure('', { x: 290, y: 462 }),
  note: text({ lang: 1002807, x: 112, y: 564, width: 416, height: 30, size: 20, ...centred }),
  bar: scroller({ x: 112, y: 602, width: 416, height: 96, canV: false }, { list: list() }),
  btn: goodButton({ lang: 1002828, x: 220, y: 722, width: 200 }),
});

export const YewaiRwPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 360, width: 520, height: 350 }, { lang: 1002830 }),
  lb: text({ x: 92, y: 420, width: 456, height: 34, ...centred }),
  bar: scroller({ x: 92, y: 474, width: 456, height: 96, canV: false }, { list: list() }),
  btn: plainButton({ lang: 1001820, x: 220, y: 610, width: 200 }),
});
