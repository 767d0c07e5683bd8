/*
 * Declares the layouts of the hero pop-ups and of the rows repeated in their lists, as data
 * without behaviour. Full-screen skins share a 640 by 1136 canvas, and row skins have their own
 * small size, which the column gaps and list widths must suit. Components reach the parts by key,
 * so renaming a key also means changing the code that uses it. Parts with an empty source or no
 * `lang` get their content at run time.
 */
import { bitmapLabel, button, group, image, list, part, rect, scroller, skin, toggle } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RolePic3 } from '../../ui/cells/RolePic';
import {
  centred,
  heading,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  shade,
  still,
  text,
  tint,
} from '../../ui/kit';

// Attributes of a hero

export const AttributeRowSkin = skin(224, 38, {
  sign: image('', { y: 5, width: 28, height: 28, ...still }),
  nameLb: text({ x: 34, width: 100, height: 38, size: 20, color: tint.inkSoft, valign: 'middle' }),
  value: text({ x: 104, width: 120, height: 38, size: 20, bold: true, align: 'right', valign: 'middle' }),
});

/**
 * Both section titles share this x, width and style, so they stay aligned; only the text and the
 * height on the page differ.
 */
const section = (lang: number, y: number) =>
  text({ lang, x: 84, y, width: 472, height: 32, size: 23, bold: true, color: tint.bad, valign: 'middle' });

/**
 * Two columns of 224 with a gap of 20 take 468, which leaves 10 on each side inside the 488 wide
 * ground. Rows 38 high with a gap of 2 repeat every 40, so the sixth row of `list0` starts at 512
 * + 5 * 40 = 712. `intro` and `help` are placed by hand over that row and must move if the list,
 * its gap or its row count changes.
 */
export const RoleTipSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 50, y: 270, width: 540, height: 520 },
    { title: 'titleLb', shade: 'bg1', lang: 1001125 },
  ),
  title0: section(1001120, 320),
  ground0: hollow({ x: 76, y: 358, width: 488, height: 94, alpha: 0.14 }),
  list: list({ x: 86, y: 366, layout: { type: 'tile', columns: 2, gapX: 20, gapY: 2 } }),
  title1: section(1001126, 466),
  ground1: hollow({ x: 76, y: 504, width: 488, height: 254, alpha: 0.14 }),
  list0: list({ x: 86, y: 512, layout: { type: 'tile', columns: 2, gapX: 20, gapY: 2 } }),
  // The last row is healing. A tap on it explains healing.
  help: image('btn_json.help', { x: 204, y: 717, width: 28, height: 28, ...still }),
  intro: rect({ x: 86, y: 712, width: 224, height: 38, alpha: 0, touchEnabled: true }),
});

// Kinds of heroes

export const HeroKindRowSkin = skin(236, 66, {
  bg: image('ui_json.slip', { width: 236, height: 66 }),
  his: image('ui_json.ribbonJade', { width: 236, height: 66 }),
  pic: image('', { x: 14, y: 9, width: 48, height: 48 }),
  lb: text({ x: 72, width: 154, height: 66, size: 22, bold: true, valign: 'middle' }),
});

/**
 * Two kind rows of 236 and the gap of 12 span 78 to 562, which leaves 28 to each edge of the
 * frame. Rows repeat every 74, so five rows end at 706, above the button at 744; a sixth would
 * reach 780 and run into it.
 */
export const RoleTip1Skin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 290, width: 540, height: 550 }, { shade: 'bg1', close: 'btn0', lang: 1001130 }),
  list: list({ x: 78, y: 344, layout: { type: 'tile', columns: 2, gapX: 12, gapY: 8 } }),
  btn1: mainButton({ lang: 1001129, x: 240, y: 744 }),
});

// Which heroes get red dots

const quality = (n: number) =>
  toggle(
    'btn_json.tick',
    { x: 112 + (n - 2) * 148, y: 484, width: 44, height: 44, selected: 'btn_json.tickOn' },
    { grade: image(`ui_json.ui_q${n}`, { x: 52, y: -7, width: 58, height: 58 }) },
  );

/**
 * The toggles `btn0` to `btn2` stand for qualities 2 to 4, so the quality is the index plus 2.
 * Their x grows by 148 for each quality: 112, 260 and 408. The stepper is numbered against its
 * order on screen: `btn4` is the minus on the left and `btn3` the plus on the right, with `count`
 * between them.
 */
export const RoleTip2Skin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 330, width: 520, height: 460 }, { shade: 'bg1', lang: 1001179 }),
  title1: text({ lang: 1001178, x: 90, y: 384, width: 460, size: 24, bold: true, align: 'center' }),
  ground: hollow({ x: 86, y: 430, width: 468, height: 196, alpha: 0.14 }),
  lb0: text({ lang: 1001168, x: 104, y: 440, width: 430, size: 20, color: tint.inkSoft }),
  btn0: quality(2),
  btn1: quality(3),
  btn2: quality(4),
  lb1: text({
    lang: 1001169,
    x: 104,
    y: 564,
    width: 130,
    height: 48,
    size: 20,
    color: tint.inkSoft,
    valign: 'middle',
  }),
  btn4: button('btn_json.minus', { x: 250, y: 562, width: 52, height: 52 }),
  count: text({ x: 308, y: 562, width: 100, height: 52, size: 28, bold: true, ...centred }),
  btn3: button('btn_json.plus', { x: 414, y: 562, width: 52, height: 52 }),
  lb: text({ lang: 1001180, x: 90, y: 640, width: 460, size: 18, color: tint.inkSoft, align: 'center' }),
  btn: mainButton({ lang: 1008447, x: 240, y: 700 }),
});

/**
 * `bg1` is invisible and reaches 212 beyond the canvas at the top and at the bottom, from -212 to
 * 1348, so it also spans the extra height of taller screens. In `group` the text is 328 wide,
 * which leaves 36 on each side of the 400 wide panel. `group0` fixes only heights, so its widths
 * are not set here.
 */
export const RoleTip3Skin = skin(640, 1136, {
  bg1: rect({ y: -212, width: 640, height: 1560, alpha: 0 }),
  group: group(
    { x: 120, y: 420 },
    {
      img: image('ui_json.panel', { width: 400, height: 160 }),
      lb: text({ x: 36, y: 28, width: 328, size: 24, bold: true }),
      intro: text({ x: 36, y: 66, width: 328, size: 20, lineSpacing: 6 }),
    },
  ),
  group0: group(
    { y: 100 },
    {
      img1: image('ui_json.panel', { height: 84 }),
      intro0: text({ height: 84, size: 22, valign: 'middle' }),
    },
  ),
});

/**
 * `lb` has fixed text, while `lb0` below it is filled at run time. They start 64 apart, which is
 * room for about two lines of size 21 with spacing 6; a longer translation of `lb` would run into
 * `lb0`.
 */
export const RoleCountryPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 60, y: 300, width: 520, height: 500 },
    { title: 'tetle', shade: 'bg1', close: 'btn0', lang: 1001883 },
  ),
  wheel: image('203_json.countries', { x: 200, y: 346, width: 240, height: 210, ...still }),
  lb: text({ lang: 1001884, x: 96, y: 570, width: 448, size: 21, lineSpacing: 6 }),
  lb0: text({ x: 96, y: 634, width: 448, size: 21, lineSpacing: 6 }),
  btn1: mainButton({ lang: 1001880, x: 240, y: 712 }),
});

// The player has gained a level

export const RoleLvPanelSkin = skin(640, 1136, {
  bg1: shade(0.72),
  eft: figure('', { x: 320, y: 496 }),
  lv: bitmapLabel({ x: 83, y: 590, width: 180, height: 60, font: 'font8_fnt', align: 'right', ...still }),
  arrow: image('ui_json.becomes', { x: 298, y: 594, width: 44, height: 44, ...still }),
  lv0: bitmapLabel({ x: 377, y: 590, width: 200, height: 60, font: 'font8_fnt', ...still }),
  group: group(
    { ...still },
    {
      title0: heading({ lang: 1001046, y: 670, size: 24, color: tint.gold }),
      plate: image('ui_json.plate', { x: 70, y: 712, width: 500, height: 64 }),
      img1: image('', { x: 96, y: 724, width: 40, height: 40 }),
      count: outlined({ x: 141, y: 724, width: 134, height: 40, size: 24, align: 'right', valign: 'middle' }),
    },
  ),
  group1: group(
    { ...still },
    {
      arrow1: image('ui_json.becomes', { x: 303, y: 727, width: 34, height: 34 }),
      img2: image('', { x: 372, y: 724, width: 40, height: 40 }),
      count0: outlined({
        x: 418,
        y: 724,
        width: 150,
        height: 40,
        size: 26,
        color: tint.gain,
        valign: 'middle',
      }),
    },
  ),
  title: heading({ lang: 1002027, y: 830, size: 22 }),
});

// Choosing a hero

export const ChooseRoleRenderSkin = skin(560, 112, {
  bg: image('ui_json.slip', { width: 560, height: 108 }),
  pic: part(RolePic3, { x: 11, y: 8 }),
  nameLb: outlined({ x: 116, y: 10, size: 23 }),
  title: text({ y: 14, size: 18, color: tint.inkSoft }),
  note0: text({ x: 116, y: 42, width: 300, size: 18 }),
  note1: outlined({ x: 116, y: 72, width: 300, size: 19 }),
  station: image('ui_json.seal', { x: 376, y: 10, width: 40, height: 40 }),
  btn: plainButton({ x: 424, y: 24, width: 120, height: 58 }),
});

/**
 * The scroller is as wide as a `ChooseRoleRenderSkin` row, 560, and sideways scrolling is off. The
 * gap can be 0 because each row is 112 high but its background only 108, which leaves a strip of 4
 * between rows. About six rows are visible at once.
 */
export const ChooseRolePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 170, width: 600, height: 790 }, { lang: 1001133 }),
  bar: scroller(
    { x: 40, y: 224, width: 560, height: 710, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 0 } }) },
  ),
});

/**
 * This one has a shade instead of a popup frame, and so no close button of its own. `list` has no
 * x, so its horizontal place does not come from this layout.
 */
export const ComboGetPanelSkin = skin(640, 1136, {
  bg1: shade(0.72),
  group: group(
    { width: 640, height: 1136, ...still },
    {
      title: heading({ lang: 1001172, y: 360, size: 34 }),
      nameLb: heading({ y: 414, size: 28, color: tint.gold }),
      list: list({ y: 480, layout: { type: 'horizontal', gap: 10 } }),
    },
  ),
});
