/*
 * Describes the layouts of the duel screens as data. Each skin has a size and named parts, and its
 * class reaches them under the same names through Parts, so renaming a part here means renaming it
 * there. Images without a name and bars of width 0 get their content while the game runs. Sizes
 * that the classes also calculate with are exported constants, which keeps a bar and its frame in
 * step.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { HeroHeading } from '../../heroes/cards/HeroHeading';
import { figure } from '../../ui/anim/Figure';
import {
  beyond,
  centred,
  closeButton,
  heading,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  shade,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { DrawLine } from './DrawLine';
import { STAGE } from './places';

/**
 * A square star, used small beside a stage's name and large at the foot of the map.
 */
const star = (x: number, y: number, size: number) =>
  image('ui_json.star', { x, y, width: size, height: size, ...still });

/** The line with the name of a stage and its stars. */
const NAME = { y: 122, height: 30 };

/**
 * The skin is taller than the picture because the name plate starts at 122, still over the
 * picture's lowest 8 units, and ends at 152. The small star sits at 125, which centres its 24
 * units in the plate's 30. Note the names: pic is the star's image, while star is the label with
 * the count. The three figures start without a name, and the renderer switches them on and off by
 * name.
 */
export const YqdxRenderSkin = skin(STAGE.width, 154, {
  bg: image('', { width: STAGE.width, height: STAGE.height }),
  fireMc: figure('', { x: 75, y: 78 }),
  passMc: figure('', { x: 46, y: 56, scale: 0.9 }),
  catchMc: figure('', { x: 112, y: 44 }),
  plate: image('ui_json.label', { ...NAME, x: 8, width: 134, ...still }),
  nameLb: outlined({ ...NAME, x: 10, width: 80, size: 18, ...centred, ...still }),
  pic: star(88, NAME.y + 3, 24),
  star: outlined({ ...NAME, x: 108, width: 34, size: 17, ...centred, ...still, color: tint.gold }),
});

/** A line beside the title: the stars to the next chapter, or the player's best result. */
const line = (x: number, width: number) => ({ x, y: 68, width, height: 32 });

/**
 * Width of the full bar of stars. Its frame is 6 wider and starts 3 further left, which leaves an
 * edge of 3 at both ends.
 */
export const BAR = 400;

/**
 * The bar starts at 90 and is 400 wide, so its quarters end at 190, 290, 390 and 490. The chests
 * start at 142 with gaps of 4, which fits cells 96 wide: the first middle is 142 + 48 = 190, and
 * each step is 96 + 4 = 100. Moving the bar, the list or the gap alone breaks this match. The
 * plates and labels beside the title share their boxes through line, so they stay aligned.
 */
export const YqdxModuleSkin = skin(640, 1136, {
  land: beyond('236_bg1_jpg'),
  ground: image('236_bg1_jpg', { width: 640, height: 1136, ...still }),
  clouds: figure('yun1', { x: 320, y: 568, alpha: 0.4 }),
  renderContainer: group({ width: 640, height: 1136, touchThrough: true }, {}),
  silk: image('ui_json.ribbon', { x: 276, y: 4, width: 270, height: 54, ...still }),
  title: heading({ x: 286, y: 10, width: 250, size: 26, ...still }),
  ruleBtn: button('btn_json.help', { x: 574, y: 4, width: 54, height: 54 }),
  bg0: image('ui_json.label', { ...line(12, 246), ...still }),
  lb0: outlined({ ...line(12, 246), size: 17, ...centred, ...still, color: tint.cream }),
  bg1: image('ui_json.label', { ...line(428, 200), ...still }),
  lb1: outlined({ ...line(428, 200), size: 17, ...centred, ...still, color: tint.cream }),
  leftBtn: button('btn_json.left', { x: 6, y: 556, width: 60, height: 60 }),
  rightBtn: button('btn_json.right', { x: 574, y: 556, width: 60, height: 60 }),
  challenge: figure('tiaozhan1', { x: 166, y: 962, touchEnabled: true }),
  foot: image('ui_json.footer', { y: 1014, width: 640, height: 122 }),
  star: star(14, 1026, 60),
  total: outlined({ x: 4, y: 1084, width: 80, height: 34, size: 26, ...centred, ...still, color: tint.gold }),
  barBg: image('ui_json.barBg', { x: 87, y: 1112, width: BAR + 6, height: 18, ...still }),
  bar: image('ui_json.barGold', { x: 90, y: 1115, width: 0, height: 12, ...still }),
  // The bar's quarters end at the middles of the chests.
  chests: list({ x: 142, y: 1010, layout: { type: 'horizontal', gap: 4 } }),
  catchBtn: sign(
    '236_json.prison',
    { lang: 1006116, x: 546, y: 1034, width: 84, height: 84 },
    { note: redDot(62, -6) },
  ),
  effect: figure('', { x: 320, y: 480 }),
});

/**
 * The panel's show method fills effect and lb3, while lb0 has a fixed text that the class does not
 * touch.
 */
export const YqdxNotePanelSkin = skin(640, 1136, {
  bg: shade(),
  effect: figure('', { x: 320, y: 536 }),
  lb3: outlined({ x: 60, y: 640, width: 520, height: 50, size: 26, ...centred }),
  lb0: outlined({ lang: 1002027, x: 120, y: 790, width: 400, height: 30, ...centred, color: tint.cream }),
});

/**
 * The ribbon with the name starts 22 above the plate and so overlaps its upper edge. The speech
 * ends at 922, just above the small line at 934, and both end on the right at 580.
 */
export const YqdxDiaPanelSkin = skin(640, 1136, {
  bg: shade(0.5),
  mc: figure('', { x: 320, y: 510 }),
  plate: image('ui_json.panel', { x: 20, y: 760, width: 600, height: 220 }),
  silk: image('ui_json.ribbon', { x: 50, y: 738, width: 240, height: 54 }),
  nameLb: heading({ x: 50, y: 744, width: 240, size: 24 }),
  txt: text({ x: 60, y: 812, width: 520, height: 110, size: 24, lineSpacing: 10 }),
  btn: text({
    lang: 1006118,
    x: 380,
    y: 934,
    width: 200,
    height: 26,
    size: 18,
    align: 'right',
    color: tint.inkSoft,
  }),
});

/**
 * The quality frame and the portrait share one square from 3 to 93, and the result is placed at
 * its middle, 48. The selection ring reaches 6 further on each side, beyond the cell's own edge,
 * and is hidden at first.
 */
export const YqdxCatchRenderSkin = skin(96, 126, {
  quality: image('', { x: 3, y: 3, width: 90, height: 90 }),
  pic: image('', { x: 3, y: 3, width: 90, height: 90 }),
  ring: image('ui_json.select', { x: -3, y: -3, width: 102, height: 102, visible: false, ...still }),
  result: figure('', { x: 48, y: 48 }),
  lb: text({ y: 98, width: 96, height: 26, size: 17, ...centred }),
});

/**
 * The frame's parts come from popupFrame, which is told to name its close button backBtn. The row
 * of heroes moves sideways only, and its height of 134 leaves 8 to spare around cells of 126. The
 * line intro0 is hidden at first.
 */
export const YqdxCatchPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 110, width: 600, height: 880 }, { lang: 1006119, close: 'backBtn' }),
  land: image('236_field_jpg', { x: 42, y: 154, width: 556, height: 560, ...still }),
  ring: figure('wujiangbg', { x: 320, y: 682, scale: 1.2 }),
  mc: figure('', { x: 320, y: 472, scale: 0.86 }),
  heading: part(HeroHeading, { x: 130, y: 164 }),
  bar: scroller(
    { x: 46, y: 730, width: 548, height: 134, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 16 } }) },
  ),
  count: text({ x: 60, y: 878, width: 270, height: 40, size: 22, bold: true, valign: 'middle' }),
  intro: button('btn_json.help', { x: 318, y: 876, width: 44, height: 44 }),
  btn: mainButton({ lang: 1006119, x: 390, y: 868, width: 190 }),
  intro0: text({
    lang: 1006147,
    x: 60,
    y: 936,
    width: 520,
    height: 40,
    size: 18,
    ...centred,
    color: tint.inkSoft,
    visible: false,
  }),
});

/** Width of a captive's full bar of loyalty: in the prison, and while the player talks to the captive. */
export const CELL_BAR = 240;
/**
 * Used by this skin and by showLoyalty. The frame is 426 wide around a bar of 420, so 3 remain at
 * each end.
 */
export const LOYALTY = 420;

/**
 * The bars come after the figure so that the captive appears behind them. The frame's width of 246
 * is CELL_BAR plus 3 at each end, but it is written as a number, so a new CELL_BAR needs a new
 * width here too. The button btn1 exiles and btn opens the persuasion.
 */
export const YqdxRoomRenderSkin = skin(286, 344, {
  bg: image('236_json.cell', { width: 286, height: 344 }),
  ring: figure('wujiangbg', { x: 143, y: 244, scale: 0.62 }),
  mc: figure('', { x: 143, y: 168, scale: 0.4 }),
  bars: image('236_json.bars', { x: 8, y: 8, width: 270, height: 268, ...still }),
  quality: image('', { x: 12, y: 12, width: 50, height: 50, ...still }),
  title: image('', { x: 66, y: 14, width: 132, height: 44, ...still }),
  newpic: image('ui_json.new', { x: 222, y: 10, width: 54, height: 34, visible: false, ...still }),
  barBg: image('ui_json.barBg', { x: 20, y: 246, width: 246, height: 22, ...still }),
  loyalty: image('ui_json.barRed', { x: 23, y: 249, width: CELL_BAR, height: 16, ...still }),
  fx: outlined({ x: 20, y: 244, width: 246, height: 26, size: 17, ...centred, ...still }),
  btn1: plainButton({ lang: 1006123, x: 12, y: 280, width: 126, height: 54 }),
  btn: mainButton({ lang: 1006122, x: 148, y: 280, width: 126, height: 54 }),
});

/** A plate with a count. */
const count = (x: number) => ({ x, y: 106, width: 214, height: 36 });

/**
 * The left plate, from 30 to 244, counts the captives in count1, and the right one, from 254 to
 * 468, has the prestige in count. The parts list and none, which the class uses, come from
 * listBox. Two cells of 286 and a gap of 12 take 584 of its 600 units.
 */
export const YqdxRoomPanelSkin = skin(640, 1136, {
  bg: shade(),
  box: image('ui_json.panel', { x: 4, y: 60, width: 632, height: 1010 }),
  silk: image('ui_json.ribbon', { x: 170, y: 40, width: 300, height: 58, ...still }),
  title: heading({ lang: 1006116, x: 170, y: 48, width: 300 }),
  backBtn: closeButton(584, 46),
  plate0: image('ui_json.label', { ...count(30), ...still }),
  count1: outlined({ ...count(30), ...centred, ...still }),
  plate1: image('ui_json.label', { ...count(254), ...still }),
  count: outlined({ ...count(254), ...centred, ...still }),
  ruleBtn: button('btn_json.help', { x: 492, y: 99, width: 50, height: 50 }),
  mainBtn: button('btn_json.home', { x: 556, y: 99, width: 50, height: 50 }),
  ...listBox(
    { x: 20, y: 152, width: 600, height: 892 },
    { layout: { type: 'tile', columns: 2, gapX: 12, gapY: 12 } },
  ),
  tips0: outlined({
    lang: 1009053,
    x: 120,
    y: 640,
    width: 400,
    ...centred,
    color: tint.cream,
    visible: false,
  }),
});

/**
 * The room's picture reaches 212 beyond the skin both above and below, since -212 + 1560 = 1348
 * and 1348 - 1136 = 212. The group takes the taps and swipes, and it ends at 860, just above the
 * plate at 866. The figure's y of 580 is also where its jumps start, because the class reads it
 * from here.
 */
export const YqdxSurrenderPanelSkin = skin(640, 1136, {
  bg: shade(),
  room: image('236_prison_jpg', { y: -212, width: 640, height: 1560 }),
  ring: figure('wujiangbg', { x: 320, y: 800, scale: 1.3 }),
  mc: figure('', { x: 320, y: 580 }),
  silk: image('ui_json.ribbon', { x: 170, y: 66, width: 300, height: 58, ...still }),
  title: heading({ lang: 1006122, x: 170, y: 74, width: 300 }),
  heading: part(HeroHeading, { x: 130, y: 140 }),
  group: group({ x: 60, y: 220, width: 520, height: 640, touchEnabled: true }, {}),
  trail: part(DrawLine, {}),
  plate: image('ui_json.panel', { x: 40, y: 866, width: 560, height: 176 }),
  lb1: text({ lang: 1006128, x: 66, y: 890, width: 70, height: 34, size: 22, bold: true, ...centred }),
  barBg: image('ui_json.barBg', { x: 137, y: 894, width: LOYALTY + 6, height: 28, ...still }),
  bar: image('ui_json.barRed', { x: 140, y: 897, width: 0, height: 22, ...still }),
  lb2: outlined({ x: 140, y: 892, width: LOYALTY, height: 32, ...centred, ...still }),
  lb0: text({ lang: 1006126, x: 60, y: 934, width: 520, height: 34, ...centred, color: tint.inkSoft }),
  countBg: image('ui_json.label', { x: 195, y: 976, width: 250, height: 38 }),
  count: outlined({ x: 195, y: 976, width: 250, height: 38, ...centred }),
  ruleBtn: button('btn_json.help', { x: 20, y: 68, width: 54, height: 54 }),
  backBtn: button('btn_json.close', { x: 570, y: 68, width: 54, height: 54 }),
});
