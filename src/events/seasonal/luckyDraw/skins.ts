/*
 * Layouts of the lucky draw: the page, its prize cells, the board, a card and the prize popup. The
 * panels and renderers use the parts by name as typed members, so renaming a part means changing
 * its class too. `SHRINE` is shared with `GoodLuckPanel1`, which keeps the prizes centred on the
 * figure.
 */
import { eventHead } from '../../../activity/offers/skins';
import { image, part, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import { GoodRender2 } from '../../../ui/cells/GoodRender2';
import { centred, goodButton, mainButton, outlined, shade, sign, still, tint } from '../../../ui/kit';

/** Centre of the circle of prizes. */
export const SHRINE = { x: 320, y: 688, radius: 230, size: 90 };

/**
 * `coin` and `count` are filled and shown by `GoodLuckPanel1.show`. The button is centred on the
 * shrine: 230 + 180 / 2 = 320.
 */
export const GoodLuckPanel1Skin = skin(640, 1136, {
  ...eventHead,
  shrine: figure('hongyunbeijing', { x: SHRINE.x, y: SHRINE.y }),
  ruleBtn: sign('btn_json.help', { lang: 1006930, x: 10, y: 384, labelStyle: { size: 17 } }),
  coin: image('', { x: 266, y: 698, width: 36, height: 36, ...still }),
  count: outlined({ x: 306, y: 698, width: 90, height: 36, size: 22, valign: 'middle', ...still }),
  btn: mainButton({ x: 230, y: 738, width: 180, height: 66 }),
});

/**
 * The size equals `SHRINE.size`. The counter hangs over the lower edge: 84 + 26 = 110, which is 20
 * below the cell.
 */
export const GoodLuckRender1Skin = skin(90, 90, {
  prize: part(GoodRender2),
  done: image('247_json.done', { x: -6, y: 20, width: 102, height: 50, visible: false, ...still }),
  plate: image('ui_json.label', { x: 12, y: 84, width: 66, height: 26, ...still }),
  num: outlined({ x: 12, y: 84, width: 66, height: 26, size: 18, ...centred, ...still }),
});

/**
 * The cards are missing here because the panel adds them itself. The title fills the gap between
 * the side columns: the left cards end at 74 + 140 = 214, and the right ones start at 426.
 */
export const GoodLuckPanelSkin = skin(640, 1136, {
  shade: shade(0.78),
  halo: image('ui_json.halo', { x: 130, y: 400, width: 380, height: 380, ...still }),
  title: outlined({
    lang: 1006905,
    x: 214,
    y: 540,
    width: 212,
    height: 100,
    size: 30,
    ...centred,
    color: tint.gold,
    ...still,
  }),
});

/**
 * `bg` is as large as `face`. `GoodLuckRender` shows either `bg` or `prize`, and takes a visible
 * `bg` to mean that the card is closed.
 */
export const GoodLuckRenderSkin = skin(140, 166, {
  face: image('254_json.254_7', { width: 140, height: 166 }),
  prize: part(GoodRender2, { x: 25, y: 38 }),
  bg: image('254_json.254_1', { width: 140, height: 166 }),
});

export const GoodLuckGetPanelSkin = skin(640, 1136, {
  shade: shade(0.78),
  rays: figure('equipLvGuang', { x: 320, y: 466 }),
  prize: part(GoodRender2, { x: 253, y: 400, scaleX: 1.5, scaleY: 1.5 }),
  lb: outlined({ x: 120, y: 560, width: 400, height: 40, size: 28, ...centred, color: tint.gold }),
  btn: goodButton({ lang: 1006903, x: 230, y: 640, width: 180 }),
});
