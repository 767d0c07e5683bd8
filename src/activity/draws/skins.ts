import { image, list, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, mainButton, outlined, tint } from '../../ui/kit';
import { eventHead } from '../offers/skins';

/** Width of one segment of the progress bar. Each ends at a chest. */
export const SEGMENT = 104;

/** The prizes stand on the edge of this area, the buttons inside it. */
export const RING = { x: 70, y: 528, width: 500, height: 406 };

/** The price above a draw button. */
const cost = (y: number) => ({
  coin: image('', { x: 222, y, width: 36, height: 36, touchEnabled: false }),
  count: outlined({ x: 262, y, width: 200, height: 36, size: 20, valign: 'middle' }),
});
const one = cost(632);
const many = cost(740);

export const DrawPageSkin = skin(640, 1136, {
  ...eventHead,
  card: image('247_json.shelf0', { x: 14, y: 366, width: 612, height: 134 }),
  rateBg: image('ui_json.barBg', { x: 52, y: 468, width: 5 * SEGMENT + 4, height: 20 }),
  rate: image('ui_json.barGold', { x: 54, y: 470, width: 5 * SEGMENT, height: 16 }),
  chests: list({ x: 52 + SEGMENT - 48, y: 366, layout: { type: 'horizontal', gap: SEGMENT - 96 } }),
  board: image('247_json.board0', { x: 14, y: 504, width: 612, height: 506 }),
  lamps: figure('nihongdeng', { x: 320, y: 757 }),
  spot: figure('kelingfangxing', { visible: false }),
  coin: one.coin,
  count: one.count,
  btn: mainButton({ x: 215, y: 668, width: 210, height: 64 }),
  coin0: many.coin,
  count0: many.count,
  btn0: mainButton({ x: 215, y: 776, width: 210, height: 64 }),
  lb0: outlined({ x: 60, y: 954, width: 520, height: 34, size: 21, ...centred, color: tint.cream }),
});
