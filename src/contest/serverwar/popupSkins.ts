/*
 * Describes the layout of the popups and their rows as data, on a base of 640 by 1136. Small
 * helpers hold what several popups share: the frame, the scroller with its list, the text for an
 * empty list and the header with two servers. The keys are the names by which the classes reach
 * the parts, even inside a group or scroller, as with `list` in `bar`. A key can therefore not be
 * renamed here alone.
 */
import { button, group, image, label, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { centred, mainButton, outlined, popupFrame, still, text, tint } from '../../ui/kit';

/**
 * Leaves 20 pixels free on both sides of the 640, and ends at y = 130 + 876 = 1006. The scrollers
 * below must end above that.
 */
const frame = { x: 20, y: 130, width: 600, height: 876 };

/**
 * The width of 552 is that of the row skins, and 44 pixels stay free on each side. Rows scroll
 * only up and down.
 */
const rows = (y: number, height: number) =>
  scroller(
    { x: 44, y, width: 552, height, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  );

/**
 * Starts hidden, so no popup claims to be empty before its records have been handled.
 */
const none = (lang: number, y: number) =>
  text({ lang, x: 60, y, width: 520, height: 40, size: 24, color: tint.inkSoft, visible: false, ...centred });

/** The player's number in the order of the fights, with a digit for each of three dice. */
export const CountryWarRollPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 70, y: 330, width: 500, height: 430 }, { lang: 1006511 }),
  lb: text({ lang: 1006516, x: 100, y: 384, width: 440, height: 32, size: 22, bold: true, ...centred }),
  num2: digit(164),
  num1: digit(272),
  num0: digit(380),
  dice: figure('', { x: 320, y: 492, scale: 0.8 }),
  note: text({
    lang: 1006518,
    x: 100,
    y: 560,
    width: 440,
    height: 32,
    size: 20,
    color: tint.inkSoft,
    ...centred,
  }),
  price: group(
    { x: 278, y: 604, touchEnabled: false },
    {
      icon: image('gold_png', { width: 38, height: 38 }),
      cost: text({ x: 46, height: 38, bold: true, valign: 'middle' }),
    },
  ),
  btn: mainButton({ lang: 1006517, x: 220, y: 656, width: 200 }),
});

/**
 * A function declaration, because the skin above calls it while the module loads; a `const` would
 * not be ready by then. The boxes start at 164, 272 and 380, which leaves 12 pixels between them.
 * `num0` is on the right and takes the units, so 427 reads 4, 2, 7 from the left.
 */
function digit(x: number) {
  return label({
    ...{ x, y: 436, width: 96, height: 100, size: 64, bold: true, color: tint.accent, ...centred },
  });
}

/**
 * Four lines of facts form two columns above the list. The list starts at 298 and ends at 984,
 * which is 22 pixels above the edge of the frame.
 */
export const CountryWarCountryPanelSkin = skin(640, 1136, {
  ...popupFrame(frame),
  line0: text({ x: 64, y: 186, width: 260, height: 30, size: 20, bold: true }),
  line1: text({ x: 330, y: 186, width: 260, height: 30, size: 20, bold: true }),
  line2: text({ x: 64, y: 220, width: 260, height: 30, size: 20, bold: true }),
  line3: text({ x: 330, y: 220, width: 260, height: 30, size: 20, bold: true }),
  head: text({ lang: 1006523, x: 44, y: 262, width: 552, height: 30, color: tint.inkSoft, ...centred }),
  bar: rows(298, 686),
  none: none(1006567, 500),
});

/**
 * `hall` and `mvp` are aligned to the right and both end at x = 530, so they line up whatever
 * their length. The head is scaled to 0.7 to fit the row's height.
 */
export const CountryWarCountryRenderSkin = skin(552, 92, {
  bg: image('ui_json.slip', { width: 552, height: 92 }),
  seq: text({ x: 4, width: 84, height: 92, size: 24, bold: true, color: tint.accent, ...centred }),
  head: part(RoleHead1, { x: 86, y: 3, scaleX: 0.7, scaleY: 0.7 }),
  nameLb: text({ x: 190, y: 14, width: 220, height: 30, size: 22, bold: true, valign: 'middle' }),
  zdl: text({ x: 190, y: 48, width: 220, height: 28, size: 19, color: tint.inkSoft, valign: 'middle' }),
  vip: text({
    x: 344,
    y: 48,
    width: 70,
    height: 28,
    size: 18,
    bold: true,
    color: tint.accent,
    valign: 'middle',
  }),
  hall: text({
    x: 406,
    y: 14,
    width: 124,
    height: 30,
    size: 18,
    bold: true,
    color: 0x8a5a12,
    align: 'right',
  }),
  mvp: text({ x: 406, y: 50, width: 124, height: 28, size: 18, bold: true, color: 0x8a5a12, align: 'right' }),
});

/** The names of two servers, with a mark for the winner. */
const sides = (y: number) => ({
  name0: outlined({ x: 94, y, width: 196, height: 32, size: 22, color: tint.lack, ...centred }),
  vs: image('248_json.swords', { x: 292, y: y - 14, width: 56, height: 56, ...still }),
  name1: outlined({ x: 350, y, width: 196, height: 32, size: 22, color: 0x9adcff, ...centred }),
  win0: image('248_json.won', { x: 38, y: y - 11, width: 54, height: 54, ...still }),
  win1: image('248_json.won', { x: 548, y: y - 11, width: 54, height: 54, ...still }),
  mvp: text({
    x: 60,
    y: y + 42,
    width: 520,
    height: 28,
    size: 20,
    bold: true,
    color: tint.inkSoft,
    ...centred,
  }),
});

/**
 * The header at 190 ends with the `mvp` line at 190 + 42 + 28 = 260, just above the list at 272.
 * The list ends at 892, which leaves 20 pixels before the button.
 */
export const CountryWarGamePanelSkin = skin(640, 1136, {
  ...popupFrame(frame, { lang: 1006529 }),
  strip: image('ui_json.hollow', { x: 34, y: 180, width: 572, height: 52 }),
  ...sides(190),
  bar: rows(272, 620),
  none: none(1006564, 520),
  btn: mainButton({ x: 210, y: 912, width: 220 }),
});

/**
 * `live` is placed on the middle of the swords: 246 + 34 / 2 = 263 and 14 + 34 / 2 = 31. If the
 * swords move, it has to move with them. It starts hidden.
 */
export const CountryWarGameRenderSkin = skin(552, 62, {
  bg: image('ui_json.slip', { width: 552, height: 62 }),
  idx: text({ x: 4, width: 50, height: 62, size: 20, bold: true, color: tint.inkSoft, ...centred }),
  win: image('248_json.won', { y: 10, width: 42, height: 42, ...still }),
  name0: text({ x: 92, width: 150, height: 62, size: 20, bold: true, ...centred }),
  vs: image('248_json.swords', { x: 246, y: 14, width: 34, height: 34, ...still }),
  name1: text({ x: 284, width: 150, height: 62, size: 20, bold: true, ...centred }),
  live: figure('gongjitexiao', { x: 263, y: 31, scale: 0.5, visible: false }),
  btn: button('btn_json.play', { x: 484, y: 8, width: 46, height: 46 }),
});

/**
 * Has the same header as the popup of the fights, but no button, so its list is 90 pixels taller
 * and ends at 982.
 */
export const CountryWarHurtPanelSkin = skin(640, 1136, {
  ...popupFrame(frame, { lang: 1006528 }),
  strip: image('ui_json.hollow', { x: 34, y: 180, width: 572, height: 52 }),
  ...sides(190),
  bar: rows(272, 710),
  none: none(1006564, 520),
});

/**
 * `hp` lies 2 pixels inside `hpBg` on each side. Its width of 242 is the full bar, which the
 * renderer shortens by damage, so a change here also needs a change of `BAR`.
 */
export const CountryWarHurtRenderSkin = skin(552, 92, {
  bg: image('ui_json.slip', { width: 552, height: 92 }),
  head: part(RoleHead1, { x: 10, y: 3, scaleX: 0.7, scaleY: 0.7 }),
  nameLb: text({ x: 112, y: 10, width: 200, height: 30, size: 21, bold: true, valign: 'middle' }),
  hpBg: image('ui_json.barBg', { x: 110, y: 52, width: 246, height: 22, ...still }),
  hp: image('ui_json.barRed', { x: 112, y: 54, width: 242, height: 18, ...still }),
  hurt: text({ x: 366, y: 12, width: 178, height: 28, size: 18, bold: true, color: tint.accent }),
  kill: text({ x: 366, y: 50, width: 178, height: 28, size: 18, color: tint.inkSoft }),
  best: image('248_json.mvp', { x: 308, y: 6, width: 52, height: 36, ...still }),
});

/**
 * No title is given, because the popup sets it for each type when it is shown. Without a header
 * the list can start at 184.
 */
export const CountryWarRewardPanelSkin = skin(640, 1136, {
  ...popupFrame(frame),
  bar: rows(184, 800),
});

/**
 * `pic` and `lb` overlap on purpose of the layout: both are centred at y = 53, and `showRank` gets
 * the two together to show a place. The rewards start at 148, past the end of `lb` at 140.
 */
export const CountryWarRewardRenderSkin = skin(552, 106, {
  bg: image('ui_json.slip', { y: 2, width: 552, height: 102 }),
  pic: image('', { x: 44, y: 26, width: 54, height: 54, ...still }),
  lb: text({ x: 6, width: 134, height: 106, size: 21, bold: true, ...centred }),
  rewards: list({ x: 148, y: 14, scaleX: 0.86, scaleY: 0.86, layout: { type: 'horizontal', gap: 8 } }),
});
