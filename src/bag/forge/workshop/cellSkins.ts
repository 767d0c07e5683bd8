/*
 * Lays out two wide rows, one for choosing a thing and one for an exchange. Both embed
 * `LianLuRender`, so a row hands a record to that part and need not draw the picture itself.
 */
import { image, part, skin, toggle } from '../../../engine';
import { goodButton, mainButton, outlined, still, text, tint } from '../../../ui/kit';
import { LianLuRender } from './LianLuRender';

/**
 * `tick` lies within the area of `btn`, so showing both at once would put one over the other.
 */
export const LianLuChooseRenderSkin = skin(540, 116, {
  ground: image('ui_json.slip', { width: 540, height: 112, ...still }),
  icon: part(LianLuRender, { x: 14, y: 11 }),
  nameLb: outlined({ x: 120, y: 12, width: 270, size: 22 }),
  note0: text({ x: 120, y: 44, width: 290, size: 18 }),
  note1: text({ x: 120, y: 68, width: 310, height: 38, size: 15, color: tint.inkSoft }),
  tick: toggle('btn_json.tick', { x: 454, y: 34, width: 44, height: 44, selected: 'btn_json.tickOn' }),
  btn: mainButton({ lang: 1003235, x: 416, y: 30, width: 112, height: 54 }),
});

/**
 * The height of 132 and the list's gap of 4 make up `ROW` (136) in `LianLuZHHPanel`; change them
 * together. `num` overlaps the lower part of `pic`.
 */
export const LianLuZHHRenderSkin = skin(590, 132, {
  ground: image('ui_json.slip', { width: 590, height: 128, ...still }),
  pic: part(LianLuRender, { x: 22, y: 6 }),
  num: outlined({ x: 10, y: 98, width: 114, height: 20, size: 17, align: 'center' }),
  arrow: image('ui_json.becomes', { x: 140, y: 32, width: 40, height: 40, ...still }),
  pic0: part(LianLuRender, { x: 206, y: 6 }),
  limit: text({ x: 320, y: 18, width: 250, height: 26, size: 17, align: 'center', color: tint.inkSoft }),
  btn: goodButton({ lang: 1003242, x: 370, y: 50 }),
});
