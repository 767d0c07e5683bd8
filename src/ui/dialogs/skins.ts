/*
 * Lays out the message dialogs as skins of 640 by 1136. Most of them spread the parts of a popup
 * frame over one shared box, then add a message and buttons from small helpers. Places are given
 * on the skin and not within the box, so the buttons stay behind if the box moves.
 */
import { group, image, skin } from '../../engine';
import { currencyBar, mainButton, outlined, plainButton, popupFrame, text, tickBox, tint } from '../kit';

const box = { x: 60, y: 360, width: 520, height: 360 };
/**
 * The close button is not called `cancelBtn`, because the skins that spread this frame add a part
 * of that name, which would replace it.
 */
const frame = (lang: number) => popupFrame(box, { title: 'tetle', close: 'cancelBtn1', shade: 'bg1', lang });
const ok = (lang = 1000002) => mainButton({ lang, x: 350, y: 630 });
const cancel = (lang = 1000003) => plainButton({ lang, x: 130, y: 630 });
const balances = group({ x: 127, y: 284, touchThrough: true }, { balances: currencyBar(0, 0) });

/**
 * The options come last, so a caller can replace any default.
 */
const message = (options: Parameters<typeof text>[0]) =>
  text({ x: 100, width: 440, size: 24, align: 'center', valign: 'middle', lineSpacing: 8, ...options });

/** A row above the buttons that the player can tick. */
const tick = (lang: number, x: number) =>
  tickBox({ lang, x, y: 572, labelStyle: { width: 240, color: tint.inkSoft } });

export const AlertSkin = skin(640, 1136, {
  ...frame(1007731),
  txt: message({}),
  btn: tick(1003142, 218),
  tip: tick(1005508, 238),
  cancelBtn: cancel(),
  sureBtn: ok(),
  goldGroup: balances,
});

export const Alert1Skin = skin(640, 1136, {
  ...frame(1008746),
  txt: message({ y: 424, height: 108 }),
  slot: image('ui_json.slot', { x: 240, y: 542, width: 72, height: 72 }),
  img: image('', { x: 246, y: 548, width: 60, height: 60 }),
  num: text({ x: 324, y: 566, width: 160, size: 24, bold: true }),
  cancelBtn: cancel(),
  sureBtn: ok(1008749),
  goldGroup: balances,
});

/**
 * `bg` is taken out so that it stays beside the `body` group, while the rest of the frame goes
 * inside.
 */
const { bg, ...lost } = popupFrame(box, { title: 'tetle', close: 'cancelBtn', lang: 1008746 });
export const Alert2Skin = skin(640, 1136, {
  bg,
  body: group(
    { touchThrough: true },
    {
      ...lost,
      txt: message({ lang: 1000007, y: 447, height: 130 }),
      cancelBtn0: cancel(1000012),
      sureBtn: ok(1000013),
    },
  ),
});

/**
 * The label of `cancelBtn0` ends 40 below the button's top to make room for `lb`, which starts at
 * 36. `lb` takes no touches, so it does not block the button.
 */
export const Alert3Skin = skin(640, 1136, {
  ...popupFrame(box, { title: 'tetle', close: 'cancelBtn', shade: 'bg1', lang: 1009345 }),
  txt: message({ y: 440, height: 90 }),
  img: image('gold_png', { x: 262, y: 548, width: 48, height: 48 }),
  num: text({ x: 318, y: 558, width: 120, size: 26, bold: true }),
  cancelBtn0: plainButton({ lang: 1009347, x: 130, y: 630, labelStyle: { y: 4, height: 36, size: 22 } }),
  lb: outlined({ lang: 1009357, x: 130, y: 666, width: 160, size: 15, align: 'center', touchEnabled: false }),
  sureBtn: ok(1009348),
  goldGroup: balances,
});

/**
 * Here `btn` closes the frame, whereas in `AlertSkin` it is a tick box.
 */
export const GoldAlertPanelSkin = skin(640, 1136, {
  ...popupFrame(box, { title: 'tetle', close: 'btn', shade: 'img', lang: 1007731 }),
  lb1: message({ y: 430 }),
  lb2: message({ y: 552, size: 20, color: tint.inkSoft }),
  btn2: cancel(),
  btn1: ok(),
});

export const AlertNotePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 320, width: 520, height: 460 }),
  note: text({ x: 100, y: 392, width: 440, lineSpacing: 8 }),
});
