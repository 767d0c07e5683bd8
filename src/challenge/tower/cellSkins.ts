/*
 * Lays out the cells of the tower windows: the cards, the guards, the seats, the sweeps and the
 * gifts. The names of the parts are what the renderers use, through `Parts`, so a renamed part
 * must change there too. Several parts share one place on purpose, and the renderer decides which
 * of them is visible.
 */
import { image, list, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { LordPortrait } from '../../ui/cells/LordPortrait';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  centred,
  goodButton,
  heading,
  mainButton,
  outlined,
  plainButton,
  redDot,
  still,
  text,
  tint,
} from '../../ui/kit';

/**
 * The button takes no touches of its own, because the tap belongs to the whole card, where
 * `TowerModule` listens.
 */
export const TowerMainRenderSkin = skin(294, 426, {
  bg: image('226_json.card1', { width: 294, height: 426 }),
  silk: image('ui_json.ribbon', { x: 22, y: 10, width: 250, height: 50, ...still }),
  title: heading({ x: 22, y: 14, width: 250, height: 38, size: 24, ...still }),
  lord: part(LordPortrait, { x: 22, y: 96 }),
  btn: mainButton({ x: 57, y: 348, width: 180, height: 62, touchEnabled: false }),
  dot: redDot(266, -4),
});

/** A monster's feet are 45 points below its place. */
export const TowerRenderSkin = skin(232, 250, {
  mc: figure('', { x: 116, y: 156 }),
  mark: figure('gongjitexiao', { x: 116, y: 34, scale: 0.85 }),
  plate: image('ui_json.label', { x: 52, y: 212, width: 128, height: 32, ...still }),
  lb: outlined({ x: 52, y: 212, width: 128, height: 32, size: 19, ...centred, ...still }),
});

/**
 * A row of rewards, scaled as a whole. The gap shrinks with it: at a scale of 0.8, the 10 points
 * between items become 8.
 */
const rewards = (x: number, y: number, scale: number) =>
  list({ x, y, scaleX: scale, scaleY: scale, layout: { type: 'horizontal', gap: 10 } });

/**
 * `throne` and `head` overlap on the left, and `lb`, `btn` and `btn0` on the right, so a cell has
 * to hide those that don't apply. `nameLb` ends at 416, just before `lb` begins at 430.
 */
export const TowerBaZHRenderSkin = skin(604, 152, {
  bg: image('ui_json.slip', { width: 604, height: 152 }),
  throne: image('226_json.throne', { x: 14, y: 12, width: 116, height: 116, ...still }),
  head: part(RoleHead1, { x: 12, y: 12 }),
  seatLb: text({ x: 146, y: 12, width: 140, height: 30, size: 22, bold: true, valign: 'middle' }),
  nameLb: text({ x: 146, y: 46, width: 270, height: 28, size: 21, valign: 'middle' }),
  zdl: text({ x: 286, y: 14, width: 150, height: 28, size: 18, valign: 'middle', color: tint.inkSoft }),
  rwLb: text({ lang: 1003309, x: 146, y: 78, size: 17, color: tint.inkSoft }),
  list: list({ x: 146, y: 102, layout: { type: 'horizontal', gap: 2 } }),
  lb: text({ x: 430, y: 46, width: 160, height: 60, size: 19, bold: true, ...centred }),
  btn: mainButton({ x: 440, y: 46, width: 144 }),
  btn0: goodButton({ lang: 1003313, x: 440, y: 46, width: 144 }),
});

/**
 * `glow` reaches 4 points beyond the background on each side: 560 by 144 around 552 by 136.
 */
export const TowerCleanRenderSkin = skin(552, 136, {
  bg: image('ui_json.slip', { width: 552, height: 136 }),
  glow: image('ui_json.select', { x: -4, y: -4, width: 560, height: 144, ...still }),
  stand: image('226_json.stand', { x: 14, y: 86, width: 120, height: 40, ...still }),
  mc: figure('', { x: 74, y: 74, scale: 0.72 }),
  lb: text({ x: 150, y: 12, width: 300, height: 28, size: 21, bold: true, valign: 'middle' }),
  list: rewards(150, 46, 0.82),
  tip: text({ lang: 1005406, x: 420, y: 10, width: 118, height: 30, size: 18, color: tint.bad, ...centred }),
});

/**
 * `rec` and `tip` have the same place and size, and `img` lies over both. `TowerGiftPanelRender`
 * switches them by the state of the gift. `tip` looks like a button but is disabled.
 */
export const TowerGiftPanelRenderSkin = skin(552, 128, {
  bg: image('ui_json.slip', { width: 552, height: 128 }),
  lb: text({ x: 22, y: 12, width: 370, height: 28, size: 21, bold: true, valign: 'middle' }),
  list: rewards(20, 44, 0.8),
  rec: goodButton({ lang: 1005904, x: 406, y: 38, width: 126, height: 56 }),
  tip: plainButton({ lang: 1005406, x: 406, y: 38, width: 126, height: 56, enabled: false }),
  img: image('ui_json.done', { x: 418, y: 30, width: 104, height: 72, ...still }),
});
