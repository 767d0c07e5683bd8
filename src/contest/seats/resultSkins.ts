/*
 * Lays out the results screen: the player's facts and the zone button at the top, the first three
 * ranks below them, the other ranks in a scrolling list, and the likes with their reward at the
 * bottom.
 */
import { button, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { outlined, still, tint } from '../../ui/kit';
import { CrossAllPhRener1 } from './CrossAllPhRener';

const fact = (x: number, y: number, color = 0xfff8e6) =>
  outlined({ x, y, width: 250, height: 24, size: 18, color, valign: 'middle' });

/**
 * The first rank stands in the middle (227 + 93 is 320) and 62 higher than the other two. Four
 * list cells of 142 with three gaps of 8 fill exactly the 592 of the scroller, so a wider cell or
 * gap would not fit.
 */
export const SeatResultsSkin = skin(640, 1136, {
  dateLb: fact(30, 116),
  nowLb: fact(30, 140, tint.gold),
  bestLb: fact(30, 164),
  role0: part(CrossAllPhRener1, { x: 227, y: 190 }),
  role1: part(CrossAllPhRener1, { x: 30, y: 252 }),
  role2: part(CrossAllPhRener1, { x: 424, y: 252 }),
  bar0: scroller(
    { x: 24, y: 492, width: 592, height: 422, canH: false },
    { list0: list({ layout: { type: 'tile', columns: 4, gapX: 8, gapY: 8 } }) },
  ),
  zoneBtn: button('btn_json.jade', {
    ...{ x: 330, y: 124, width: 140, height: 50 },
    labelStyle: { size: 20, bold: true, color: 0xfff8e6, stroke: 3, strokeColor: 0x1c4a34 },
  }),
  likesLb: outlined({ x: 330, y: 930, width: 200, height: 60, size: 18, align: 'right', valign: 'middle' }),
  countLb: outlined({ x: 330, y: 984, width: 200, height: 28, size: 20, color: tint.gold, align: 'right' }),
  gift: part(BossRWRender, { x: 540, y: 930, scaleX: 0.88, scaleY: 0.88 }),
  done: image('ui_json.done', { x: 536, y: 946, width: 90, height: 54, ...still }),
  glow: figure('xuanzhong', { x: 580, y: 970, scale: 0.88 }),
});
