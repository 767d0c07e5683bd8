/*
 * Describes the head strip, the window tabs, the sub-tabs and the hub strip as data: a size and
 * named parts for each. Component classes take a skin as their static `skin` and get its part
 * names as typed fields through `Parts`, so renaming a part here changes the fields that their
 * code can use.
 */
import { button, image, list, scroller, skin, toggle } from '../../engine';
import { type CurrencyCodes, currencyBar, outlined, redDot, tint } from '../kit';

const onTab = { size: 22, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer };

/** The parts at the head of a screen: the picture of its name, back, home, and two currencies. */
export const headParts = (title = '', currencies: CurrencyCodes = {}) => ({
  img: image('ui_json.headPlate', { x: 36, y: 8, width: 240, height: 50 }),
  title: image(title, { x: 45, y: 14, width: 160, height: 38, touchEnabled: false }),
  backBtn: button('btn_json.back', { x: 6, y: 4, width: 58, height: 58 }),
  mainBtn: button('btn_json.home', { x: 186, y: 6, width: 54, height: 54 }),
  goldGroup: currencyBar(284, 9, 354, currencies),
});

/** The strip at the head of a window. Its title lies on `img`, which a window with a long title makes wider. */
export const TopUi1ModuleSkin = skin(640, 72, headParts());

/**
 * Both buttons fill the same place, and `TabRender` shows one of them: `btn` when the tab is open,
 * the grey `btn0` with its lock when it is not. Lock and dot are measured from the right edge: at
 * width 108 they start at x 86 and 84.
 */
const tabSkin = (width: number) =>
  skin(width, 72, {
    btn: toggle('btn_json.tab', { width, height: 68, selected: 'btn_json.tabOn', labelStyle: onTab }),
    btn0: button(
      'btn_json.tab',
      { width, height: 68, selected: 'btn_json.tabOn', grey: true, labelStyle: onTab },
      {
        lock: image('ui_json.lock', { x: width - 22, y: -2, width: 22, height: 25 }),
      },
    ),
    pic1: redDot(width - 24, 0),
  });

export const TabRenderSkin = tabSkin(108);
export const TabRender1Skin = tabSkin(108);
export const TabRender2Skin = tabSkin(136);
export const TabRender3Skin = tabSkin(120);

/**
 * Has no locked twin of `btn`, so a sub-tab cannot look closed.
 */
export const BagRenderSkin = skin(112, 46, {
  btn: button('btn_json.tab', {
    width: 110,
    height: 46,
    selected: 'btn_json.tabOn',
    labelStyle: { ...onTab, size: 20 },
  }),
  pic1: redDot(92, -6),
});

/**
 * The arrows span 8 to 48 and 592 to 632, which leaves 7 on either side of the bar. Its 530 hold
 * five cells of 102 with gaps of 4, 526 in all.
 */
const small = { width: 40, height: 40 };

/** The strip with the tabs of a `HubModule`. */
export const HubStripSkin = skin(640, 112, {
  bar: scroller(
    { x: 55, width: 530, height: 112, canV: false },
    { list: list({ layout: { type: 'horizontal', gap: 4 } }) },
  ),
  leftBtn: button('btn_json.left', { x: 8, y: 34, ...small }),
  rightBtn: button('btn_json.right', { x: 592, y: 34, ...small }),
});

/**
 * The frame `bg` starts hidden and reaches 2 beyond the cell on the left and right.
 */
export const HubTabRenderSkin = skin(102, 112, {
  ground: image('247_json.ground0', { x: 4, y: 2, width: 94, height: 90, touchEnabled: false }),
  bg: image('ui_json.select', { x: -2, y: -1, width: 106, height: 114, visible: false, touchEnabled: false }),
  pic: image('', { x: 13, y: 6, width: 76, height: 76 }),
  sign: image('', { x: 56, y: 40, width: 42, height: 42, touchEnabled: false }),
  plate: image('ui_json.label', { x: 2, y: 80, width: 98, height: 28 }),
  nameLb: outlined({ x: 4, y: 80, width: 94, height: 28, size: 18, align: 'center', valign: 'middle' }),
  pic1: redDot(76, 0),
});
