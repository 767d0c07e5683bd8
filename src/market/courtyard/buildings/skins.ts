/*
 * Lays out the building windows of the courtyard and their rows as data: each skin has a size and
 * named parts, which the classes see as typed fields through `Parts<typeof …>`, so a renamed key
 * must be renamed there too. Parts with an empty source get their picture when a row is drawn.
 * Some groups and buttons overlap on purpose, and the drawing code has to show one and hide the
 * other. Places inside a group count from its corner: `lc1` at y 64 in a group at y 56 lies at y
 * 120 of the row.
 */
import { button, group, image, list, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  goodButton,
  hollow,
  listBox,
  mainButton,
  outlined,
  plainButton,
  redDot,
  still,
  text,
  tint,
} from '../../../ui/kit';

/** A building in the list of all. */
export const BackyardBdgOverviewRenderSkin = skin(604, 178, {
  bg: image('', { width: 604, height: 178 }),
  lb0: outlined({
    x: 24,
    y: 14,
    width: 330,
    height: 36,
    size: 27,
    color: tint.gold,
    valign: 'middle',
    ...still,
  }),
  tipGrp: group(
    { x: 24, y: 56, width: 400, height: 110, touchEnabled: false, touchChildren: false },
    {
      lc0: outlined({ width: 400, height: 28, size: 19, color: tint.gain, valign: 'middle' }),
      lb1: outlined({ y: 36, width: 110, height: 28, size: 19, color: tint.cream, valign: 'middle' }),
      lc1: outlined({ y: 64, width: 400, height: 28, size: 19, valign: 'middle' }),
    },
  ),
  tipGrp2: group(
    { x: 24, y: 76, width: 240, height: 60, touchEnabled: false, touchChildren: false },
    {
      lock: image('ui_json.lock', { width: 36, height: 44 }),
      ld: outlined({ lang: 1009042, x: 48, width: 180, height: 44, size: 22, valign: 'middle' }),
    },
  ),
  numGrp: group(
    { x: 362, y: 18, width: 90, height: 30, touchEnabled: false, touchChildren: false },
    {
      ground: image('ui_json.label', { width: 90, height: 30 }),
      icon: image('271_json.served', { x: 8, y: 3, width: 24, height: 24 }),
      num: outlined({ x: 34, width: 50, height: 30, size: 18, ...centred }),
    },
  ),
  introBtn: button('btn_json.help', { x: 542, y: 12, width: 46, height: 46 }),
  btn0: goodButton({ lang: '送客', x: 448, y: 102, width: 136, height: 56 }, { note: redDot(118, -6) }),
  btn1: plainButton({ lang: 1005902, x: 448, y: 102, width: 136, height: 56 }),
});

/**
 * The box keeps 12 free on both sides (12 + 616 + 12 = 640), and rows 604 wide fit into it. Five
 * rows of 178 with four gaps of 14 take 946 of its 1030, so five buildings fit without scrolling.
 */
export const BackyardBdgOverviewPSkin = skin(640, 1136, {
  ...listBox({ x: 12, y: 84, width: 616, height: 1030 }, { layout: { type: 'vertical', gap: 14 } }),
});

/** A place in which a guest is served. */
export const BackyardBuildingRoleRenderSkin = skin(104, 136, {
  bg: image('ui_json.ui_50', { x: 5, width: 94, height: 94 }),
  pic: image('', { x: 9, y: 4, width: 86, height: 86, ...still }),
  lock: image('ui_json.lock', { x: 35, y: 22, width: 34, height: 42, ...still }),
  nameBg: image('ui_json.label', { x: 5, y: 70, width: 94, height: 24, ...still }),
  picName: outlined({ x: 5, y: 70, width: 94, height: 24, size: 16, ...centred, ...still }),
  eft1: figure('', { x: 52, y: 47 }),
  eft2: figure('', { x: 52, y: 47, scale: 0.86 }),
  countTime: text({ x: -4, y: 100, width: 112, height: 28, size: 18, bold: true, ...centred, ...still }),
});

/** A service with its places. */
export const BackyardBuildingRenderSkin = skin(604, 196, {
  bg: image('ui_json.slip', { width: 604, height: 196 }),
  icon: image('', { x: 16, y: 12, width: 120, height: 120 }),
  title: text({ x: 12, y: 138, width: 128, height: 36, size: 24, bold: true, ...centred }),
  list: list({ x: 152, y: 26, layout: { type: 'horizontal', gap: 6 } }),
  tipGrp: group(
    { x: 152, y: 50, width: 436, height: 96, touchEnabled: false, touchChildren: false },
    {
      ground: hollow({ width: 436, height: 96, alpha: 0.14 }),
      lockImg: image('ui_json.lock', { x: 24, y: 24, width: 40, height: 48 }),
      tips: text({ x: 20, width: 396, height: 96, size: 21, color: tint.inkSoft, ...centred }),
    },
  ),
  rewardBtn: button('271_json.gifts', { x: 108, y: 6, width: 44, height: 44 }),
});

/**
 * The head ends at 84 + 190 = 274, and the list starts 10 below it and ends at 1114, like the list
 * of all buildings. The texts end at x 440 at the latest, clear of the buttons at 470. Four rows
 * of 196 with gaps of 8 take 808 of the 830, so a fifth has to be scrolled to.
 */
export const BackyardBuildingInfoPSkin = skin(640, 1136, {
  head: image('', { x: 12, y: 84, width: 616, height: 190 }),
  sceneName: outlined({
    x: 40,
    y: 100,
    width: 380,
    height: 42,
    size: 32,
    color: tint.gold,
    valign: 'middle',
  }),
  eftTypeInfo: outlined({
    x: 40,
    y: 150,
    width: 400,
    height: 30,
    size: 20,
    color: tint.gain,
    valign: 'middle',
  }),
  out1Btn: plainButton({ lang: 1009000, x: 470, y: 108, width: 136, height: 56 }),
  out2Btn: mainButton({ lang: 1008919, x: 470, y: 190, width: 136, height: 56 }, { note: redDot(118, -6) }),
  ...listBox({ x: 12, y: 284, width: 616, height: 830 }, { layout: { type: 'vertical', gap: 8 } }),
});
