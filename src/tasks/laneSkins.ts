import { image, list, part, rect, skin } from '../engine';
import { BossRWRender } from '../ui/cells/BossRWRender';
import { centred, goodButton, mainButton, outlined } from '../ui/kit';

/** Height of a row. There is no gap between rows, because a track runs through all of them. */
export const LANE_ROW = 141;

/** The parts of `LaneRow`. A subclass with other marks on the track can replace `mark`. */
export const laneRowParts = () => ({
  track: rect({ x: 27, width: 16, height: LANE_ROW, color: 0x120a07 }),
  fill: rect({ x: 30, width: 10, height: LANE_ROW, color: 0x3fae7c }),
  bg: image('ui_json.slip', { x: 70, y: 3, width: 534, height: 135 }),
  mark: image('206_json.mark', { x: 4, y: 40, width: 62, height: 62 }),
  value: outlined({ x: 4, y: 40, width: 62, height: 62, size: 18, ...centred }),
  free: part(BossRWRender, { x: 88, y: 26 }),
  freeDone: image('ui_json.check', { x: 112, y: 50, width: 42, height: 42, touchEnabled: false }),
  line: rect({ x: 191, y: 24, width: 2, height: 94, color: 0xab8c5f }),
  list: list({ x: 208, y: 26, layout: { type: 'horizontal', gap: 8 } }),
  paidMark: image('ui_json.lock', { x: 286, y: 12, width: 32, height: 36, touchEnabled: false }),
  btn: goodButton({ lang: 1002535, x: 446, y: 40, width: 140 }),
  btn1: mainButton({ lang: 1007966, x: 446, y: 40, width: 140 }),
  done: image('ui_json.done', { x: 450, y: 30, width: 130, height: 80 }),
});

export const LaneRowSkin = skin(604, LANE_ROW, laneRowParts());
