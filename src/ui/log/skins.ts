/*
 * Lays out three windows on a 640 by 1136 canvas: one with two logs above each other, one with a
 * single log, and one with a grid of items. Each spreads a popup frame first and puts its own
 * parts inside it.
 */
import { group, label, list, scroller, skin } from '../../engine';
import { nothing, popupFrame, sheet, text, tint } from '../kit';

/** Log lines need parchment behind them, because the green of the names can be read only there. */
const lines = { width: 492, size: 20, color: tint.ink, lineSpacing: 8 };

/**
 * Each scroller sits 14 px in from the sides of its sheet and 16 px from top and bottom: 520 - 28
 * = 492 wide, 280 - 32 = 248 high.
 */
export const RecordPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 220, width: 560, height: 720 }, { shade: 'bg1', title: 'tetle', close: 'btn0' }),
  lb0: text({ lang: 1002203, x: 70, y: 276, size: 22, bold: true }),
  ground0: sheet({ x: 60, y: 308, width: 520, height: 280 }),
  bar0: scroller(
    { x: 74, y: 324, width: 492, height: 248, canH: false },
    {
      area0: group({ width: 492 }, { txt0: label(lines) }),
    },
  ),
  none0: nothing(372),
  lb1: text({ lang: 1002217, x: 70, y: 604, size: 22, bold: true }),
  ground1: sheet({ x: 60, y: 636, width: 520, height: 270 }),
  none1: nothing(696),
  bar1: scroller(
    { x: 74, y: 652, width: 492, height: 238, canH: false },
    {
      area1: group({ width: 492 }, { txt1: label(lines) }),
    },
  ),
});

export const LogPopupSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 220, width: 560, height: 720 }),
  ground: sheet({ x: 60, y: 276, width: 520, height: 634 }),
  none: nothing(480),
  bar: scroller(
    { x: 74, y: 292, width: 492, height: 602, canH: false },
    { area: group({ width: 492 }, { txt: label(lines) }) },
  ),
});

/**
 * Four gaps of 22 px take 88 of the 548 px, which leaves 92 px for each of the five columns.
 */
export const ConsolePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 180, width: 600, height: 800 }, { shade: 'btn0', close: 'btn' }),
  bar: scroller(
    { x: 46, y: 250, width: 548, height: 700, canH: false },
    {
      list: list({ layout: { type: 'tile', columns: 5, gapX: 22, gapY: 14 } }),
    },
  ),
});
