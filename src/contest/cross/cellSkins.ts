/*
 * Lays out a row of 552 by 100. pic and lb share the centre x 52; HeadPic is 120 wide, so at 0.8
 * it covers x 100 to 196, and the name starts beside it at 206.
 */
import { image, part, skin } from '../../engine';
import { centred, still, text, tint } from '../../ui/kit';
import { HeadPic } from './HeadPic';

export const CrossRankRenderSkin = skin(552, 100, {
  bg: image('ui_json.slip', { width: 552, height: 100 }),
  pic: image('', { x: 26, y: 24, width: 52, height: 52, ...still }),
  lb: text({ x: 4, width: 96, height: 100, size: 24, bold: true, ...centred }),
  head: part(HeadPic, { x: 100, y: 2, scaleX: 0.8, scaleY: 0.8 }),
  nameLb: text({ x: 206, width: 186, height: 100, size: 22, bold: true, valign: 'middle' }),
  scoreLb: text({ x: 392, width: 150, height: 100, size: 20, color: tint.accent, bold: true, ...centred }),
});
