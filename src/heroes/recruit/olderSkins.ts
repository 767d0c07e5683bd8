/*
 * Lays out four recruiting screens on a stage of 640 by 1136. The keys name the parts that panel
 * code works with, so renaming one here breaks its users. Popups spread popupFrame first and add
 * their own parts after it; the two full screens start with a background picture instead.
 * Positions inside a group, scroller or button count from that container, others from the stage.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import {
  centred,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  text,
  tint,
} from '../../ui/kit';

/**
 * The scroller keeps 10 free above and below within the ground: 340 + 10 = 350, and 350 + 536 =
 * 886 against the ground's end at 896. Five columns of 90 with four gaps of 18 would take 522,
 * leaving 25 on both sides of 572, which is where the list's x comes from if its cells are that
 * wide. Changing the column count or the gap means working out x again.
 */
export const RecruitViewPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 200, width: 600, height: 720 }, { close: 'btn0', lang: 1002918 }),
  tabs: list({ x: 140, y: 266, layout: { type: 'horizontal', gap: 0 } }),
  ground: hollow({ x: 34, y: 340, width: 572, height: 556 }),
  bar: scroller(
    { x: 34, y: 350, width: 572, height: 536, canH: false },
    { list: list({ x: 25, y: 4, layout: { type: 'tile', columns: 5, gapX: 18, gapY: 6 } }) },
  ),
  none: nothing(540),
});

/**
 * Everything is centred on x 320, the middle of the stage: the frame is 100 + 220 and the note 130
 * + 190. The cell's x of 275 reaches the same middle for a cell 90 wide. Unlike the other popup
 * here, the frame gets no close part, so there is none to listen to.
 */
export const RecruitLosePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 100, y: 400, width: 440, height: 300 }, { lang: 1002931 }),
  cell: part(BossRWRender, { x: 275, y: 468 }),
  note: text({ lang: 1002932, x: 130, y: 600, width: 380, height: 60, ...centred }),
});

/** Place of the picture or the count in a price. */
const cost = (x: number, y: number) => ({ x, y, width: 34, height: 34 });

/**
 * The lower half has two columns, one for each kind of draw. A price picture is 34 high at y 916
 * and its count 30 high at y 918, so both have their middle at 933; move them together. Both notes
 * fit into the plate from 690 to 780, ending at 732 and 770. The dot on recruitBtn is called note,
 * which is easily confused with note0 and note1.
 */
export const RecruitPanelSkin = skin(640, 1136, {
  bg1: image('218_bg4_jpg', { width: 640, height: 1136 }),
  backBtn: button('btn_json.back', { x: 16, y: 16, width: 56, height: 56 }),
  viewBtn: plainButton({ lang: 1002918, x: 460, y: 92, width: 160, height: 50 }),
  exchangeBtn: plainButton(
    { lang: 1002911, x: 440, y: 154, width: 180, height: 50, labelStyle: { size: 20 } },
    { dot: redDot(164, -8) },
  ),
  rules: outlined({ lang: 1002941, x: 20, y: 100, underline: true, color: tint.gold }),
  countLb: outlined({ x: 440, y: 212, width: 180, align: 'center' }),
  pic: image('ui_json.heart', { x: 20, y: 150, width: 36, height: 36 }),
  friendly: outlined({ x: 62, y: 154, width: 120 }),
  vip: image('ui_json.halo', { x: 120, y: 260, width: 400, height: 400 }),
  noteBg: image('ui_json.plate', { x: 90, y: 690, width: 460, height: 90 }),
  note0: outlined({ x: 90, y: 698, width: 460, height: 34, ...centred }),
  note1: outlined({ x: 90, y: 736, width: 460, height: 34, ...centred }),
  timeLb: outlined({ x: 60, y: 800, width: 240, align: 'center' }),
  onePic: image('', cost(100, 916)),
  oneLb: outlined({ x: 140, y: 918, width: 160, height: 30, valign: 'middle' }),
  recruitBtn: mainButton({ lang: 1002916, x: 80, y: 836, width: 200, height: 70 }, { note: redDot(184, -8) }),
  tenPic: image('', cost(380, 916)),
  tenLb: outlined({ x: 420, y: 918, width: 180, height: 30, valign: 'middle' }),
  allBtn: mainButton({ lang: 1002953, x: 360, y: 836, width: 200, height: 70 }),
  getLb0: outlined({ lang: 1003417, x: 100, y: 960 }),
  get0: outlined({ x: 190, y: 960, color: tint.gold }),
  getLb1: outlined({ lang: 1003417, x: 380, y: 960 }),
  get1: outlined({ x: 470, y: 960, color: tint.gold }),
});

/**
 * The three buttons are 170 wide with gaps of 25, so they start at 40, 235 and 430. The texts at y
 * 1030 belong to the buttons above them and share their x, so a moved button has to take its text
 * along. The bubble starts hidden and takes no touches, which leaves the figure below it touchable
 * while it talks.
 */
export const RecruitDrinkPanelSkin = skin(640, 1136, {
  bg1: image('218_bg3_jpg', { width: 640, height: 1136 }),
  backBtn: button('btn_json.back', { x: 16, y: 16, width: 56, height: 56 }),
  viewBtn: plainButton({ lang: 1002918, x: 460, y: 92, width: 160, height: 50 }),
  mc: figure('', { x: 320, y: 400, scale: 0.9, touchEnabled: true }),
  talk: group(
    { x: 320, y: 120, visible: false, touchEnabled: false },
    {
      bubble: image('ui_json.bubble', { width: 290, height: 100 }),
      talkLb: text({ x: 18, y: 12, width: 254, height: 64, size: 20, ...centred }),
    },
  ),
  effect: figure('', { x: 320, y: 500 }),
  timeLb: outlined({ x: 120, y: 690, width: 400, align: 'center' }),
  heros: list({ x: 60, y: 730, layout: { type: 'horizontal', gap: 15 } }),
  lb0: outlined({ lang: 1002912, x: 60, y: 856 }),
  wine: image('wine_png', { x: 60, y: 886, width: 50, height: 50, touchEnabled: true }),
  count: outlined({ x: 116, y: 896, size: 24 }),
  noteLb: outlined({ x: 190, y: 898, width: 400, color: tint.gold }),
  drinkBtn: plainButton({ lang: 1002917, x: 40, y: 960, width: 170 }),
  recruitBtn: mainButton({ lang: 1002945, x: 235, y: 960, width: 170 }),
  refreshBtn: plainButton({ lang: 1002915, x: 430, y: 960, width: 170 }),
  lb1: outlined({ lang: 1002913, x: 430, y: 1030 }),
  gold: outlined({ x: 520, y: 1030, color: tint.gold }),
  note: outlined({ lang: 1001110, x: 40, y: 1030, underline: true }),
});
