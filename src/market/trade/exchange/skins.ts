/*
 * Lays out the exchange shop: the level and its bar at the top, the scrolling goods below.
 */
import { image, list, scroller, skin } from '../../../engine';
import { centred, hollow, nothing, outlined, still, text, tint } from '../../../ui/kit';
import { marketFrame } from '../../MarketPopup';

/** Width of the bar when a level is full. */
export const FULL_BAR = 300;

/**
 * The names become the fields of the panel through `Parts`. The gold bar lies 2 inside its ground
 * on every side: 148 − 146 at the left, and 304 − 300 leaves 4 for both ends. Its width here is
 * that of a full level, and the panel shortens it. Move `barBg`, `expBar` and `expLb` together, as
 * they overlap.
 */
export const ShiChangShopPanel2Skin = skin(640, 1136, {
  ...marketFrame('room_vault_jpg', 'wz_json.65'),
  // Leaves room for notices above.
  slip: image('ui_json.slip', { x: 12, y: 120, width: 616, height: 120 }),
  pic: image('273_json.exchange', { x: 30, y: 126, width: 94, height: 109, ...still }),
  levelLb: text({ x: 146, y: 126, width: 300, height: 36, size: 26, bold: true, valign: 'middle' }),
  barBg: image('ui_json.barBg', { x: 146, y: 166, width: FULL_BAR + 4, height: 26 }),
  expBar: image('ui_json.barGold', { x: 148, y: 168, width: FULL_BAR, height: 22 }),
  expLb: outlined({ x: 146, y: 166, width: FULL_BAR + 4, height: 26, size: 17, ...centred }),
  conLb0: text({ x: 146, y: 198, width: 460, height: 28, size: 19, color: tint.inkSoft, valign: 'middle' }),
  ground: hollow({ x: 8, y: 250, width: 624, height: 872 }),
  none: nothing(560),
  bar: scroller(
    { x: 14, y: 258, width: 612, height: 856, canH: false },
    { list: list({ x: 5, y: 4, layout: { type: 'tile', columns: 4, gapX: 6, gapY: 10 } }) },
  ),
});
