/*
 * Lays out the warehouse, a single shelf board and the popup for a new level. Shelves and stacks
 * are two separate lists, one over the other in room0, so their measures must agree: a shelf is
 * 134 high, and the gap of 44 between rows of stacks leaves 90 for a cell. FULL_BAR is shared with
 * the panel, which sets the width of hp as a fraction of it.
 */
import { group, image, list, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  hollow,
  lineText,
  mainButton,
  nothing,
  outlined,
  popupFrame,
  still,
  text,
  tint,
} from '../../../ui/kit';
import { marketFrame } from '../../MarketPopup';

/** Width of the bar when every place is taken. */
export const FULL_BAR = 240;

/**
 * Stacks start at 14 and boards at 100, so a cell 90 high ends at 104, just over the top edge of
 * its board; the next pair lies 134 lower, at 148 and 234. hp sits 2 inside barBg on each side,
 * which is why barBg is 4 wider. The panel replaces the label of btn and sets the height of room0
 * from the number of shelves.
 */
export const ShiChangBagPanelSkin = skin(640, 1136, {
  ...marketFrame('room_store_jpg', 'wz_json.101'),
  // Leaves room for notices above.
  slip: image('ui_json.slip', { x: 12, y: 120, width: 616, height: 120 }),
  pic: image('273_json.warehouse', { x: 22, y: 125, width: 134, height: 110, ...still }),
  num: lineText({ x: 166, y: 130, width: 240, height: 32, size: 23, bold: true }),
  barBg: image('ui_json.barBg', { x: 166, y: 166, width: FULL_BAR + 4, height: 22 }),
  hp: image('ui_json.barGold', { x: 168, y: 168, width: FULL_BAR, height: 18 }),
  num0: lineText({ x: 166, y: 195, width: 250, height: 32, size: 19, color: tint.good }),
  next: group(
    { x: 428, y: 131, touchThrough: true },
    {
      costBg: image('ui_json.label', { width: 184, height: 38 }),
      img1: image('', { x: 4, y: -1, width: 40, height: 40 }),
      count: outlined({ x: 44, width: 134, height: 38, size: 18, ...centred }),
      btn: mainButton({ lang: 1008919, x: 12, y: 44, width: 160, height: 56 }),
    },
  ),
  list0: list({ x: 24, y: 252, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 12, y: 302, width: 616, height: 820 }),
  bar: scroller(
    { x: 18, y: 310, width: 604, height: 804, canH: false },
    {
      room0: group(
        { width: 604 },
        {
          shelves: list({ y: 100, layout: { type: 'vertical', gap: 0 } }),
          list: list({ x: 31, y: 14, layout: { type: 'tile', columns: 5, gapX: 23, gapY: 44 } }),
        },
      ),
    },
  ),
  none: nothing(512),
});

/** A shelf for five stacks. */
export const ShelfSkin = skin(604, 134, {
  board: image('273_json.shelf', { x: 8, y: 0, width: 588, height: 26, ...still }),
});

/** A number that has changed with the level: "160", an arrow, and "180" in green. */
const before = (y: number) => lineText({ x: 100, y, width: 210, height: 40, size: 24, ...centred });
/**
 * The icon is 36 high in a line of 40, so 2 more centres it on the numbers beside it.
 */
const arrow = (y: number) => image('ui_json.becomes', { x: 304, y: y + 2, width: 36, height: 36, ...still });
/**
 * Pass the same y to all three helpers to keep a line together. The old number ends at 310 and
 * this one starts at 350, with the arrow between them.
 */
const now = (y: number) =>
  lineText({ x: 350, y, width: 180, height: 40, size: 30, bold: true, color: tint.good, ...centred });

/** A new level. What it brings shows in one of the three groups. */
export const ShiChangLvPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 70, y: 380, width: 500, height: 420 }, { close: 'cross', title: 'lb0', lang: 1008961 }),
  mc: figure('', { x: 320, y: 300 }),
  lv0: before(446),
  arrow: arrow(446),
  lv1: now(446),
  line: image('ui_json.line', { x: 100, y: 500, width: 440, height: 6 }),
  group0: group({ touchEnabled: false }, { lv2: before(570), arrow0: arrow(570), lv3: now(570) }),
  group1: group(
    { touchEnabled: false },
    {
      lb: text({ x: 100, y: 524, width: 440, height: 64, size: 22, lineSpacing: 6, ...centred }),
      lv4: before(606),
      arrow1: arrow(606),
      lv5: now(606),
    },
  ),
  group2: group(
    { touchEnabled: false },
    {
      itemBg: image('', { x: 275, y: 530, width: 90, height: 90 }),
      pic: image('', { x: 275, y: 530, width: 90, height: 90 }),
      nameLb: text({ x: 100, y: 630, width: 440, height: 36, size: 22, bold: true, ...centred }),
    },
  ),
  btn: mainButton({ lang: 1008962, x: 240, y: 706 }),
});
