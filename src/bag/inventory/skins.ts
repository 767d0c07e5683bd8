/*
 * Lays out the bag's window, its popups and two kinds of cells as trees of parts, mostly at fixed
 * pixel positions. Both choosing panels come from one function, `grid`, which differs only in
 * texts and spacing. Parts with `visible: false` start hidden, so the code that uses a skin has to
 * show them when they apply.
 */
import { button, group, image, list, scroller, skin } from '../../engine';
import { GoodRender1Skin } from '../../ui/cells/skins';
import {
  closeButton,
  goodButton,
  heading,
  hollow,
  mainButton,
  nothing,
  outlined,
  popupFrame,
  shade,
  stepper,
  text,
  thingParts,
  tickBox,
  tint,
} from '../../ui/kit';

/**
 * The tile grid is centred by arithmetic: five cells of 90 and four gaps of 26 take 554, which
 * leaves 31 on each side of the 616 wide scroller. Another column count, gap or cell width needs a
 * new `x`.
 */
export const BagModuleSkin = skin(640, 1136, {
  body: group(
    { touchThrough: true },
    {
      pages: list({ x: 22, y: 90, layout: { type: 'horizontal', gap: 8 } }),
      ground: hollow({ x: 12, y: 142, width: 616, height: 845 }),
      bar: scroller(
        { x: 12, y: 150, width: 616, height: 829, canH: false },
        { list: list({ x: 31, y: 12, layout: { type: 'tile', columns: 5, gapX: 26, gapY: 16 } }) },
      ),
      none: nothing(460),
      downBtn: button('btn_json.down', { x: 297, y: 989, width: 46, height: 46, visible: false }),
      count: outlined({ x: 24, y: 996, size: 20, color: tint.gold }),
      btn: goodButton({ x: 458, y: 990, width: 170, height: 44, visible: false }),
    },
  ),
});

/** The popup version of the bag, with two pages. */
export const BagPopupSkin = skin(640, 1136, {
  ...popupFrame({ x: 30, y: 170, width: 580, height: 800 }, { title: 'tetle', close: 'btn0' }),
  pages: list({ x: 54, y: 228, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 46, y: 280, width: 548, height: 590 }),
  none: nothing(540),
  bar: scroller(
    { x: 46, y: 288, width: 548, height: 574, canH: false },
    { list: list({ x: 40, y: 12, layout: { type: 'tile', columns: 4, gapX: 34, gapY: 16 } }) },
  ),
  count1: text({ x: 60, y: 894, width: 240, size: 22, bold: true }),
  btn2: goodButton({ x: 400, y: 884, width: 180, height: 54 }),
});

export const ChipPanlSkin = skin(640, 1136, thingParts(1001510));

/**
 * The stepper has its own fixed y, separate from the `height` given to `thingParts`, so a change
 * to one means checking the other.
 */
export const PromptPanlSkin = skin(640, 1136, {
  ...thingParts(1001508, { height: 470 }),
  counter: stepper(652),
});

/**
 * The text, tick box and button are siblings of the frame's parts, with positions of their own.
 * Moving the frame, which spans y 360 to 720, means moving them too.
 */
export const BagTipSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 60, y: 360, width: 520, height: 360 },
    { title: 'tetle', close: 'cancelBtn', lang: 1001551 },
  ),
  txt: text({
    lang: 1001552,
    x: 100,
    y: 430,
    width: 440,
    height: 120,
    align: 'center',
    valign: 'middle',
    lineSpacing: 8,
  }),
  tip: tickBox({ lang: 1001549, x: 236, y: 570, labelStyle: { color: tint.inkSoft } }),
  sureBtn: mainButton({ lang: 1001550, x: 240, y: 626 }),
});

/** A panel with a grid of things to choose from. `GridPopup` sets its height, and the anchored parts follow. */
const grid = (
  texts: { title: number; note: number; ok: number; none?: number },
  gapX: number,
  gapY: number,
  x: number,
) => ({
  bg: shade(),
  body: group(
    { x: 40, y: 300, width: 560, height: 500 },
    {
      box: image('ui_json.panel', {
        width: 560,
        height: 500,
        slice: [40, 40, 40, 40],
        anchor: { left: 0, right: 0, top: 0, bottom: 0 },
      }),
      silk: image('ui_json.ribbon', { x: 120, y: -20, width: 320, height: 58 }),
      tetle: heading({ lang: texts.title, x: 120, y: -12 }),
      btn0: closeButton(522, -16),
      lb: text({
        lang: texts.note,
        x: 40,
        y: 54,
        width: 480,
        size: 20,
        align: 'center',
        color: tint.inkSoft,
      }),
      ground: hollow({ width: 512, height: 300, alpha: 0.5 }),
      bar: scroller(
        { canH: false, anchor: { left: 24, right: 24, top: 94, bottom: 118 } },
        { list: list({ x, y: 20, layout: { type: 'tile', columns: 4, gapX, gapY } }) },
      ),
      none: group(
        { width: 480, height: 150, anchor: { centerX: 0, centerY: 13 }, visible: false },
        {
          picture: image('ui_json.nothing', { x: 120, width: 240, height: 150 }),
          why: text({ lang: texts.none, y: 168, width: 480, size: 20, align: 'center', color: tint.inkSoft }),
        },
      ),
      btn: mainButton({ lang: texts.ok, x: 200, anchor: { bottom: 36 } }),
    },
  ),
});

/**
 * Needs no horizontal gap, since four cells of 120 take 480 of the 512 wide scroller and leave 16
 * on each side.
 */
export const BagRwPanelSkin = skin(
  640,
  1136,
  grid({ title: 1001527, note: 1001528, ok: 1001529 }, 0, 16, 16),
);
/**
 * Four cells of 90 and three gaps of 26 take 438 of 512, so 37 stays free on each side. Unlike the
 * other grid panel, this one passes a text for the empty list.
 */
export const BagFjPanelSkin = skin(
  640,
  1136,
  grid({ title: 1001542, note: 1001539, ok: 1001540, none: 1001547 }, 26, 16, 37),
);

/**
 * Overhangs a 90 by 90 picture by 5 on each side. Both cell skins below use this one description,
 * so a change to it affects both.
 */
const chosen = image('ui_json.select', { x: -5, y: -5, width: 100, height: 100, visible: false });

export const BagFjRenderSkin = skin(90, 90, {
  ...GoodRender1Skin.parts,
  select: chosen,
  tick: image('ui_json.check', { x: 56, y: -4, width: 36, height: 36, visible: false }),
});

/**
 * The 90 wide icon starts at 15 to be centred in 120, and the height below it holds two lines of
 * text. `time` starts hidden but `time0`, over the same rectangle, does not, so hiding one leaves
 * the other as it is.
 */
export const BagRwRenderSkin = skin(120, 140, {
  icon: group(
    { x: 15 },
    {
      bg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
      time: image('216_json.216_16', { x: 1, y: 1, width: 50, height: 24, visible: false }),
      time0: outlined({ x: 1, y: 1, width: 50, height: 24, size: 15, align: 'center', valign: 'middle' }),
      count: outlined({ x: 4, y: 62, width: 80, height: 24, size: 18, align: 'right', valign: 'middle' }),
      select: chosen,
    },
  ),
  nameLb: outlined({ y: 92, width: 120, size: 17, align: 'center' }),
  lb: outlined({ y: 117, width: 120, size: 15, align: 'center', color: tint.gold }),
});
