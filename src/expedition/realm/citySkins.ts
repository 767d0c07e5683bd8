/*
 * Lays out a list of the player's cities: a row of 604 by 156, and the full page with totals above
 * a list box 616 wide. Both give their incomes to two IncomeLine parts, so a change to that part
 * shows in each. In the row, typeLb covers y 58 to 98 and so overlaps both buttons, which end at
 * 74 and start at 82. The alarm figure likewise stands within the place of zdl, so these pairs are
 * alternatives rather than neighbours.
 */
import { image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, goodButton, hollow, listBox, outlined, plainButton, still, text, tint } from '../../ui/kit';
import { IncomeLine } from './IncomeLine';

/** A city where the player holds a post. */
export const YtTianxiaCityRenderSkin = skin(604, 156, {
  slip: image('ui_json.slip', { width: 604, height: 156 }),
  pic: image('', { x: 12, y: 6, width: 130, height: 110, ...still }),
  flag: image('', { x: 112, y: 4, width: 40, height: 54, ...still }),
  plate: image('ui_json.label', { x: 10, y: 114, width: 136, height: 32, ...still }),
  nameLb: outlined({ x: 10, y: 114, width: 136, height: 32, size: 18, ...centred, ...still }),
  postLb: text({ x: 160, y: 12, width: 280, height: 30, size: 22, bold: true, valign: 'middle' }),
  ground: hollow({ x: 154, y: 44, width: 290, height: 70 }),
  first: part(IncomeLine, { x: 162, y: 46 }),
  second: part(IncomeLine, { x: 162, y: 80 }),
  alarm: figure('weizhufang', { x: 210, y: 130, scale: 0.55 }),
  zdl: text({ x: 160, y: 116, width: 200, height: 28, size: 18, color: tint.good, valign: 'middle' }),
  timeLb: text({ x: 330, y: 116, width: 130, height: 28, size: 16, color: tint.inkSoft, valign: 'middle' }),
  typeLb: text({
    lang: 1009324,
    x: 450,
    y: 58,
    width: 140,
    height: 40,
    size: 20,
    color: tint.good,
    ...centred,
  }),
  zhfbtn: goodButton({ lang: 1009319, x: 462, y: 16, width: 130, height: 58 }),
  fqibtn: plainButton({ lang: '辞官', x: 462, y: 82, width: 130, height: 58 }),
});

/**
 * The strip ends at y 252 and the list box runs from 258 to 1026, so a taller strip has to push
 * the box down. The box of totalLb spans x 30 to 310, but the first income line begins at 120,
 * which leaves its text about 90 before the two meet.
 */
export const YtTianxiaCityPanelSkin = skin(640, 1136, {
  strip: image('ui_json.hollow', { x: 12, y: 166, width: 616, height: 86 }),
  cityLb: outlined({ x: 30, y: 170, width: 280, height: 34, size: 20, valign: 'middle' }),
  villageLb: outlined({ x: 320, y: 170, width: 280, height: 34, size: 20, valign: 'middle' }),
  totalLb: outlined({ x: 30, y: 206, width: 280, height: 34, size: 20, valign: 'middle' }),
  first: part(IncomeLine, { x: 120, y: 207 }),
  second: part(IncomeLine, { x: 340, y: 207 }),
  ...listBox({ x: 12, y: 258, width: 616, height: 768 }),
  noneLb: outlined({ lang: 1009355, x: 60, y: 680, width: 520, height: 40, size: 22, ...centred }),
});
