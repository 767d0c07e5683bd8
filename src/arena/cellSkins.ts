/*
 * Describes the 200 by 274 cell of a fighter: a figure on a dais, above a plate with two lines of
 * text.
 */
import { image, skin } from '../engine';
import { figure } from '../ui/anim/Figure';
import { centred, outlined, tint } from '../ui/kit';

/**
 * The plate ends at 218 + 56 = 274, the cell's lower edge. `nameLb` ends at 220 + 27 = 247, where
 * `img` begins.
 */
export const ArenaRenderSkin = skin(200, 274, {
  glow: figure('wujiangbg', { x: 100, y: 176, scale: 1.3 }),
  dais: image('211_json.other', { x: 16, y: 150, width: 168, height: 74 }),
  eft: figure('', { x: 100, y: 118, scale: 1.2 }),
  lv: outlined({ x: 40, y: 184, width: 120, height: 32, size: 24, color: tint.gold, ...centred }),
  plate: image('ui_json.label', { x: 6, y: 218, width: 188, height: 56 }),
  nameLb: outlined({ x: 14, y: 220, width: 172, height: 27, size: 19, ...centred }),
  img: image('ui_json.power', { x: 36, y: 247, width: 48, height: 22 }),
  zdl: outlined({ x: 90, y: 245, width: 96, height: 26, size: 18, color: tint.gold, valign: 'middle' }),
  mc: figure('gongjitexiao', { x: 162, y: 132 }),
});
