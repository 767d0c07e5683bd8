/*
 * Lays out the cells of the trial: stage buttons, rows of the damage ranking, own bosses and the
 * gates of the difficulties. The health bar is built by one function, which the window's skin uses
 * as well, so both bars shrink in the same way. The bar's picture refers to its mask by the name
 * `hpMask`, and the drawing code sets the width of that part, so the name has to stay the same in
 * all three places.
 */
import { damageParts } from '../../campaign/worldboss/skins';
import { group, image, rect, skin, toggle } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  goodButton,
  heading,
  hollow,
  mainButton,
  outlined,
  redDot,
  still,
  tint,
} from '../../ui/kit';

/** Width of a full health bar: for the guild's boss, and for one of the player's own. */
export const HEALTH = { guild: 352, own: 150 };

export const CountryTrialStageRenderSkin = skin(118, 52, {
  btn: toggle('btn_json.tab', {
    width: 118,
    height: 52,
    selected: 'btn_json.tabOn',
    labelStyle: { size: 20, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
  }),
  lock: image('ui_json.lock', { x: 88, y: 2, width: 24, height: 28, ...still }),
  note: redDot(94, -4),
});

/**
 * The height of 29 is repeated as `LINE` in the window, which sizes the ranking by it. `own` comes
 * first so that it lies beneath the damage parts.
 */
export const CountryDmgRenderSkin = skin(222, 29, {
  own: rect({ width: 222, height: 28, color: 0xffc24a, alpha: 0.28, ...still }),
  ...damageParts(222),
});

/** A health bar with the percentage on it. */
export const health = (x: number, y: number, width: number, height: number) => ({
  hpBg: image('ui_json.barBg', { x, y, width: width + 6, height: height + 6 }),
  hp: image('ui_json.barRed', { x: x + 3, y: y + 3, width, height, mask: 'hpMask' }),
  hpMask: rect({ x: x + 3, y: y + 3, width, height }),
  hpLb: outlined({ x, y, width: width + 6, height: height + 6, size: height, ...centred }),
});

/**
 * `btn`, `btn0` and `done` share one place, as do `box` and `opened`, so the renderer must show
 * only one of each set. Both chest pictures take touches because the renderer compares the tap's
 * target with them.
 */
export const CountryTrialRenderSkin = skin(202, 300, {
  ground: hollow({ width: 202, height: 300, alpha: 0.82 }),
  glow: image('ui_json.halo', { x: 11, y: 64, width: 180, height: 180, alpha: 0.5, ...still }),
  lb: outlined({ y: 6, width: 202, height: 28, size: 18, color: tint.gold, ...centred }),
  nameLb: outlined({ y: 30, width: 202, height: 28, size: 20, ...centred }),
  boss: figure('', { x: 112, y: 162, scale: 0.88, mirrored: true }),
  beaten: image('ui_json.beaten', { x: 26, y: 108, width: 150, height: 70, ...still }),
  health: group({ ...still }, health(23, 210, HEALTH.own, 16)),
  box: image('ui_json.ui_box3', { x: 142, y: 150, width: 56, height: 56, touchEnabled: true }),
  opened: image('ui_json.ui_box3s1', { x: 142, y: 150, width: 56, height: 56, touchEnabled: true }),
  waiting: figure('bboxmc3', { x: 164, y: 182, scale: 0.62 }),
  done: image('ui_json.done', { x: 36, y: 232, width: 130, height: 60, ...still }),
  btn: mainButton({ lang: 1001801, x: 36, y: 238, width: 130, height: 52 }),
  btn0: goodButton({ lang: 1002808, x: 36, y: 238, width: 130, height: 52 }),
});

/**
 * `select` is 12 pixels larger than the cell both ways and starts at -6, so it forms an even
 * border of 6 pixels around it.
 */
export const CountryTipRenderSkin = skin(196, 420, {
  niche: image('252_json.niche', { width: 196, height: 420 }),
  fire: figure('', { x: 98, y: 246 }),
  lock: image('ui_json.lock', { x: 70, y: 180, width: 56, height: 66, ...still }),
  silk: image('ui_json.ribbon', { x: 8, y: 344, width: 180, height: 54, ...still }),
  lb: heading({ x: 8, y: 350, width: 180, size: 26, ...still }),
  select: image('ui_json.select', { x: -6, y: -6, width: 208, height: 432, ...still }),
});
