/*
 * Describes the layout of the courtyard's popups, rows, notice and key counter as plain data. The
 * names given to parts, also those inside groups, are the members that the popup classes use
 * through `Parts<typeof …>`, so renaming one means changing its class. Images with an empty source
 * are placeholders that code fills in. Some sizes are repeated as constants there: the 448 of `hp`
 * is `BAR`, the 440 of `bar` is `ROOM`, and the 84 of a notice must stay below `HEIGHT`. Groups
 * `grp1` to `grp3` overlap on purpose, as `show()` leaves one visible.
 */
import { button, group, image, list, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  outlined,
  popupFrame,
  shade,
  text,
  tint,
} from '../../../ui/kit';

/** The task of the courtyard. */
export const BackyardPopPanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 300, width: 520, height: 470 }, { lang: 1009005 }),
  lb0: text({ lang: 1009500, x: 96, y: 356, width: 120, size: 22, bold: true, color: tint.inkSoft }),
  intro: text({ x: 96, y: 388, width: 448, height: 60, size: 23, bold: true, valign: 'middle' }),
  hpBg: image('ui_json.barBg', { x: 96, y: 458, width: 448, height: 28 }),
  hp: image('ui_json.barJade', { x: 96, y: 458, width: 448, height: 28 }),
  hpTxt: outlined({ x: 96, y: 457, width: 448, height: 30, size: 19, ...centred }),
  line: image('ui_json.line', { x: 96, y: 504, width: 448, height: 6 }),
  lb1: text({ lang: 1009501, x: 96, y: 522, width: 120, size: 22, bold: true, color: tint.inkSoft }),
  list: list({ x: 96, y: 556, layout: { type: 'horizontal', gap: 12 } }),
  aBtn: goodButton({ x: 230, y: 682, width: 180 }),
  priceGroup: group(
    { x: 420, y: 692, width: 110, height: 42, touchEnabled: false, touchChildren: false },
    {
      useBg: image('', { width: 42, height: 42 }),
      useCount: text({ x: 46, width: 60, height: 42, size: 22, bold: true, valign: 'middle' }),
    },
  ),
});

/** A level of a building, and what it brings. */
export const LevelRowSkin = skin(448, 44, {
  icon: image('', { x: 4, y: 8, width: 28, height: 28 }),
  eft: text({ x: 44, width: 400, height: 44, size: 21, valign: 'middle' }),
});

/** A building's levels, the price of the next one, and the price of another place. One of the three shows. */
export const BackyardPopPanel2Skin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 250, width: 520, height: 620 }),
  grp1: group(
    { touchThrough: true },
    {
      grp1Pic: image('', { x: 240, y: 300, width: 160, height: 130 }),
      grp1Info: text({ x: 120, y: 440, width: 400, height: 36, size: 26, bold: true, ...centred }),
      levels: list({ x: 96, y: 496, layout: { type: 'vertical', gap: 4 } }),
    },
  ),
  grp2: group(
    { touchThrough: true },
    {
      grp2Pic: image('', { x: 230, y: 300, width: 180, height: 146 }),
      grp2Info1: text({ x: 90, y: 456, width: 210, height: 36, size: 24, bold: true, ...centred }),
      grp2rimg: image('ui_json.becomes', { x: 302, y: 456, width: 36, height: 36 }),
      grp2Info2: text({
        x: 340,
        y: 456,
        width: 210,
        height: 36,
        size: 24,
        bold: true,
        color: tint.good,
        ...centred,
      }),
      ground: hollow({ x: 96, y: 508, width: 448, height: 92, alpha: 0.14 }),
      grp2_e1: text({ x: 96, y: 514, width: 448, height: 40, size: 22, color: tint.good, ...centred }),
      grp2_e2: text({ x: 96, y: 554, width: 448, height: 40, size: 22, color: tint.good, ...centred }),
      g2bg: image('', { x: 275, y: 622, width: 90, height: 90 }),
      g2pic: image('', { x: 275, y: 622, width: 90, height: 90 }),
      g2num: text({ x: 220, y: 716, width: 200, height: 32, size: 22, bold: true, ...centred }),
      g2aBtn: mainButton({ x: 230, y: 770, width: 180 }),
    },
  ),
  grp3: group(
    { touchThrough: true },
    {
      grp3Pic: image('', { x: 250, y: 300, width: 140, height: 140 }),
      grp3Name: text({ x: 120, y: 448, width: 400, height: 36, size: 26, bold: true, ...centred }),
      ground: hollow({ x: 96, y: 500, width: 448, height: 96, alpha: 0.14 }),
      grp3lb1: text({ x: 96, y: 506, width: 448, height: 42, size: 22, ...centred }),
      grp3lb2: text({ x: 96, y: 546, width: 448, height: 42, size: 24, bold: true, ...centred }),
      grp3g1: group(
        {},
        {
          grp3lb3: text({ x: 96, y: 606, width: 448, height: 32, size: 20, color: tint.inkSoft, ...centred }),
          grp3useBg1: image('ui_json.ui_55', { x: 275, y: 642, width: 90, height: 90 }),
          grp3useBg2: image('', { x: 275, y: 642, width: 90, height: 90 }),
          grp3lb4: text({ x: 220, y: 734, width: 200, height: 32, size: 22, bold: true, ...centred }),
        },
      ),
      grp3g2: text({
        lang: '客人已足够，可以开放',
        x: 96,
        y: 660,
        width: 448,
        height: 40,
        size: 22,
        color: tint.good,
        ...centred,
      }),
      g3aBtn: mainButton({ lang: '开放', x: 230, y: 778, width: 180 }),
    },
  ),
});

/** What a service can bring. */
export const BackyardPopPanel3Skin = skin(640, 1136, {
  ...popupFrame({ x: 70, y: 400, width: 500, height: 212 }),
  bar: scroller(
    { x: 100, y: 470, width: 440, height: 112, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 14 } }) },
  ),
});

/** The gifts of one service's guests. */
export const BackyardRewardRenderSkin = skin(520, 156, {
  bg: image('ui_json.slip', { width: 520, height: 156 }),
  title: text({ x: 22, y: 10, width: 240, height: 32, size: 22, bold: true, valign: 'middle' }),
  inactLabel: text({
    x: 300,
    y: 10,
    width: 200,
    height: 32,
    align: 'right',
    valign: 'middle',
    color: tint.inkSoft,
  }),
  list: list({ x: 22, y: 48, layout: { type: 'horizontal', gap: 10 } }),
});

/**
 * The frame spans x 40 to 600 and the list starts at 60, so rows 520 wide, like
 * `BackyardRewardRenderSkin`, leave 20 px on either side. Four such rows with their gaps take 4 ×
 * 156 + 3 × 8 = 648 px and end at y 898, inside the frame's lower edge at 930.
 */
export const BackyardRewardPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 190, width: 560, height: 740 }, { lang: '服务谢礼' }),
  list: list({ x: 60, y: 250, layout: { type: 'vertical', gap: 8 } }),
});

/** The notice that a guest goes into a building. */
export const BackyardPopPanel4Skin = skin(640, 1136, {
  grp: group(
    { x: 120, width: 400, height: 84 },
    {
      ground: image('ui_json.plate', { width: 400, height: 84 }),
      hPic: image('', { x: 20, y: 0, width: 125, height: 84 }),
      hTxt: outlined({ x: 150, width: 236, height: 84, size: 21, valign: 'middle' }),
    },
  ),
});

/** Celebrates the new level of a building. */
export const BackyardLvUpPanelSkin = skin(640, 1136, {
  bg: shade(0.72),
  eft: figure('shengjicg01', { x: 320, y: 480 }),
  lvUpGrp: group(
    { x: 120, y: 600, width: 400, height: 60 },
    {
      ground: image('ui_json.plate', { width: 400, height: 60 }),
      lb1: outlined({ width: 190, height: 60, size: 26, align: 'right', valign: 'middle' }),
      arrow: image('ui_json.becomes', { x: 204, y: 14, width: 32, height: 32 }),
      lb2: outlined({ x: 248, width: 140, height: 60, size: 28, color: tint.gold, valign: 'middle' }),
    },
  ),
  infoLb: outlined({ x: 80, y: 676, width: 480, height: 36, size: 23, color: tint.gain, ...centred }),
  btn1: mainButton({ lang: 1001023, x: 240, y: 740 }),
  tip: outlined({
    lang: 1002027,
    x: 120,
    y: 822,
    width: 400,
    height: 30,
    size: 18,
    color: tint.cream,
    ...centred,
  }),
});

/** How many keys of the courtyard the player has. */
export const TopUiGoodsUnitSkin = skin(170, 48, {
  good0Bg: image('ui_json.label', { x: 8, y: 6, width: 150, height: 36 }),
  good0Img: image('', { y: 2, width: 44, height: 44 }),
  good0Lb: outlined({ x: 42, y: 6, width: 82, height: 36, size: 19, ...centred }),
  addBtn0: button('btn_json.plus', { x: 126, y: 5, width: 38, height: 38 }),
});
