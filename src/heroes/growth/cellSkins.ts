import { image, skin } from '../../engine';
import { centred, outlined, still, text } from '../../ui/kit';

/** One thing of a price, with the amounts held and needed. */
export const CostRenderSkin = skin(72, 98, {
  itemBg: image('ui_json.ui_51', { width: 72, height: 72 }),
  itemPic: image('', { width: 72, height: 72 }),
  pic1: image('ui_json.chip', { x: 2, y: 2, width: 24, height: 24, ...still }),
  count: text({ x: -18, y: 74, width: 108, height: 24, size: 16, bold: true, ...centred }),
});

/** A skill in the column beside the hero: its level, or a lock until it is learned. */
export const SkillCellSkin = skin(70, 76, {
  frame: image('ui_json.ui_51', { width: 70, height: 70, ...still }),
  pic: image('', { x: 3, y: 3, width: 64, height: 64, touchEnabled: true }),
  suo: image('ui_json.lock', { x: 18, y: 16, width: 34, height: 36, ...still }),
  kind: image('', { x: -6, y: -6, width: 44, height: 26, ...still }),
  lv: outlined({ y: 50, width: 70, height: 24, size: 18, ...centred, ...still }),
});

export const FitRolePicSkin = skin(90, 116, {
  bg: image('ui_json.ui_51', { width: 90, height: 90 }),
  pic: image('', { width: 90, height: 90 }),
  nameLb: outlined({ x: -10, y: 92, width: 110, size: 17, align: 'center' }),
});
