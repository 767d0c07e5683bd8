/*
 * Declares the layouts of the bond pages: the list page and its rows, the popup that raises skills
 * with its skill cells, the popup shown for a new level, and a row for a hero. Each skin gives a
 * size and named parts, and component code reaches the parts under these names, so renaming one
 * breaks its users. Positions are plain pixels on a 640 by 1136 page or relative to the row. Bars
 * follow one pattern: a background, a slightly smaller fill and a text over both.
 */
import { image, list, part, skin } from '../../engine';
import { SkillCell } from '../../heroes/growth/SkillCell';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  currencyBar,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  shade,
  sheet,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { bondHeroes, grove } from '../BondHeroes';

/** The parts of all pages that list bonds: tabs for the countries, a rules button and the list. */
export const bondListParts = {
  tabs: list({ x: 20, y: 94, layout: { type: 'horizontal', gap: -2 } }),
  ruleBtn: sign('btn_json.help', { x: 552, y: 86, width: 64, height: 64, lang: 1008206 }),
};

/**
 * Joins the shared tabs and rules button with a list box. The tabs start at y 94 and the box at
 * 166, so moving one calls for moving the other.
 */
export const JiBanPanel1Skin = skin(640, 1136, {
  ...bondListParts,
  ...listBox(
    { x: 10, y: 166, width: 620, height: 946 },
    { layout: { type: 'vertical', gap: 6 }, middle: 480 },
  ),
});

/**
 * The fill `hp` is inset by 2 pixels on each side of `hpbg`: x 414 against 412, and width 166
 * against 170. The seal `img` is centred on the same column, since 447 + 50 equals 412 + 85, and
 * so covers the level and the bar when both are shown.
 */
export const JiBanRender2Skin = skin(608, 166, {
  bg: image('ui_json.slip', { width: 608, height: 166 }),
  grove: grove(),
  heroes: bondHeroes({ y: 14 }),
  lv: outlined({ x: 412, y: 48, width: 170, height: 34, size: 26, ...centred }),
  hpbg: image('ui_json.barBg', { x: 412, y: 88, width: 170, height: 24, ...still }),
  hp: image('ui_json.barRed', { x: 414, y: 90, width: 166, height: 20, ...still }),
  exp: outlined({ x: 412, y: 88, width: 170, height: 24, size: 17, ...centred, ...still }),
  img: image('268_json.seal', { x: 447, y: 33, width: 100, height: 100, ...still }),
  pic: redDot(578, 4),
});

/**
 * Centred on the page: 16 pixels on each side and 608 of width make 640.
 */
const POPUP = { x: 16, y: 120, width: 608, height: 864 };

/** Width of the text with the experience gained. */
export const GAIN = 200;

/**
 * `btn1` spans x 220 to 420 and overlaps both `btn`, which ends at 290, and `btn0`, which starts
 * at 350, so it must not be visible together with them. `gain` has no position and starts with
 * alpha 0; it has to be placed and faded in before the player can see it. `hp0` starts hidden and
 * covers the whole bar, slightly larger than the fill `hp`.
 */
export const JiBanPanel4Skin = skin(640, 1136, {
  ...popupFrame(POPUP, { shade: 'bg1', close: 'backBtn', lang: 1008203 }),
  silk0: image('268_json.grove', { x: 40, y: 174, width: 560, height: 170, ...still }),
  ruleBtn: sign('btn_json.help', { x: 46, y: 184, width: 60, height: 60, lang: 1003406 }),
  heroes: bondHeroes({ y: 194 }),
  skill0: part(SkillCell, { x: 62, y: 370 }),
  skill1: part(SkillCell, { x: 508, y: 370 }),
  lv: text({ x: 220, y: 362, width: 200, height: 40, size: 30, bold: true, ...centred }),
  hpBg: image('ui_json.barBg', { x: 166, y: 408, width: 308, height: 26, ...still }),
  hp: image('ui_json.barRed', { x: 170, y: 411, width: 300, height: 20, ...still }),
  hp0: image('ui_json.barGold', { x: 167, y: 408, width: 306, height: 26, visible: false, ...still }),
  exp: outlined({ x: 166, y: 408, width: 308, height: 26, size: 18, ...centred, ...still }),
  line: image('ui_json.line', { x: 40, y: 462, width: 560, height: 6, ...still }),
  list: list({ x: 40, y: 480, layout: { type: 'horizontal', gap: 5 } }),
  glow: figure(),
  gain: outlined({ width: GAIN, height: 30, size: 24, ...centred, color: 0x5cff77, alpha: 0, ...still }),
  costs: list({ x: 240, y: 742, layout: { type: 'horizontal', gap: 36 } }),
  lb: text({ lang: 1008218, x: 120, y: 850, width: 400, height: 30, size: 22, ...centred, color: tint.good }),
  btn: plainButton({ lang: 1008208, x: 90, y: 888, width: 200, height: 68 }),
  btn0: mainButton({ lang: 1008209, x: 350, y: 888, width: 200, height: 68 }),
  btn1: plainButton({ lang: 1008253, x: 220, y: 888, width: 200, height: 68 }),
  purse: currencyBar(250, 64),
});

/**
 * The selection frame reaches 5 pixels beyond the cell on every side, hence 118 by 254 around 108
 * by 244. The dot `pic` also starts above the top edge, so clipping the cell to its size would cut
 * both.
 */
export const JiBanRender1Skin = skin(108, 244, {
  bg: sheet({ width: 108, height: 244 }),
  xuanzh: image('ui_json.select', { x: -5, y: -5, width: 118, height: 254, ...still }),
  img: image('', { x: 12, y: 14, width: 84, height: 84, ...still }),
  lv: text({ y: 102, width: 108, height: 30, size: 22, bold: true, ...centred, ...still }),
  barBg: image('ui_json.barBg', { x: 6, y: 136, width: 96, height: 20, ...still }),
  hp: image('ui_json.barJade', { x: 8, y: 138, width: 92, height: 16, ...still }),
  lucky: outlined({ x: 6, y: 134, width: 96, height: 24, size: 16, ...centred, ...still }),
  eff1: text({ y: 168, width: 108, height: 28, size: 20, ...centred, color: tint.inkSoft, ...still }),
  eff2: text({
    y: 196,
    width: 108,
    height: 30,
    size: 22,
    bold: true,
    ...centred,
    color: tint.good,
    ...still,
  }),
  pic: redDot(86, -6),
});

/**
 * Despite its name, `img` is a line of text below the list and not a picture.
 */
export const JiBanPanel4PopSkin = skin(640, 1136, {
  bg: shade(0.72),
  eft: figure('', { x: 320, y: 320 }),
  lv: outlined({ x: 170, y: 388, width: 300, height: 40, size: 30, ...centred, color: tint.gold }),
  list: list({ x: 60, y: 440, layout: { type: 'vertical', gap: 12 } }),
  img: outlined({
    lang: 1002027,
    x: 170,
    y: 760,
    width: 300,
    height: 30,
    size: 20,
    ...centred,
    color: tint.cream,
  }),
});

/**
 * The texts start at x 138, 16 pixels right of the picture, which ends at 122. The `intro` box
 * ends at y 132, so a taller one soon leaves the row's height of 140.
 */
export const RisenHeroSkin = skin(520, 140, {
  bg: image('ui_json.slip', { width: 520, height: 140 }),
  role: image('', { x: 14, y: 16, width: 108, height: 108 }),
  nameLb: text({ x: 138, y: 18, width: 360, size: 24, bold: true }),
  skill: text({ x: 138, y: 52, width: 360, size: 20, color: tint.good }),
  intro: text({ x: 138, y: 82, width: 362, height: 50, size: 18, lineSpacing: 4, color: tint.inkSoft }),
});
