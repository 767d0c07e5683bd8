/*
 * Holds the layouts of three cells of the graded arena: an opponent, a line of the ranking and a
 * row of rewards. The first and the last embed the badge at about half its size.
 */
import { image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, text, tint } from '../../ui/kit';
import { ArenaStepPic } from './ArenaStepPic';

/**
 * At scale 0.5 the badge is 85 wide and reaches from -36 to 49, so it sticks out on the left. The
 * plate also passes the cell by 4 on both sides.
 */
export const ArenaStepRenderSkin = skin(170, 270, {
  dais: image('211_json.other', { x: 5, y: 150, width: 160, height: 70 }),
  eft: figure('', { x: 85, y: 118, scale: 1.1 }),
  stepPic: part(ArenaStepPic, { x: -36, y: 90, scaleX: 0.5, scaleY: 0.5 }),
  plate: image('ui_json.label', { x: -4, y: 210, width: 178, height: 56 }),
  nameLb: outlined({ x: 2, y: 212, width: 166, height: 27, size: 18, ...centred }),
  zdl: outlined({ x: 2, y: 237, width: 166, height: 26, size: 18, color: tint.gold, ...centred }),
  state: image('', { x: 25, y: 108, width: 120, height: 60 }),
  atk: figure('gongjitexiao', { x: 142, y: 136 }),
});

/**
 * Three columns of text, at 50 to 200, 210 to 420 and 440 to 590, leave gaps within the 604.
 */
export const ArenaStepRankRenderSkin = skin(604, 32, {
  rankPic: image('', { x: 8, y: 1, width: 30, height: 30 }),
  lv: outlined({ x: 50, width: 150, height: 32, size: 18, color: tint.gold, valign: 'middle' }),
  nameLb: outlined({ x: 210, width: 210, height: 32, size: 18, valign: 'middle' }),
  zdl: outlined({ x: 440, width: 150, height: 32, size: 18, align: 'right', valign: 'middle' }),
});

/**
 * The badge ends near 8 + 170 * 0.52 = 96, just before the label at 104. The rewards scroll
 * sideways only.
 */
export const ArenaStepRewardRenderSkin = skin(552, 104, {
  bg: image('ui_json.slip', { width: 552, height: 104 }),
  rankPic: part(ArenaStepPic, { x: 8, y: 4, scaleX: 0.52, scaleY: 0.52 }),
  rankLb: text({ x: 104, width: 150, height: 104, bold: true, valign: 'middle' }),
  bar: scroller(
    { x: 262, y: 14, width: 280, height: 80, canV: false },
    { list: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
});
