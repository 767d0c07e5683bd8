/*
 * Lays out the view for merging chosen gems and the popup for merging many at once. Both place
 * ready-made cells with `part`, so this module needs the cell classes when it loads, and a change
 * to the size of a cell also affects the distances here.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { centred, goodButton, hollow, nothing, outlined, popupFrame, still, text, tint } from '../../ui/kit';
import { GemItemRender2 } from './GemItemRender';
import { GemUnityRender } from './GemListRender';

/**
 * The result is centred: 275 + 90 / 2 = 320, half of the width. Five cells of 90 with four gaps of
 * 18 take 522 of the 530 that `bar` offers, so wider cells or gaps would no longer fit.
 */
export const GemMergeViewSkin = skin(640, 1136, {
  halo: image('ui_json.halo', { x: 200, y: 95, width: 240, height: 240, ...still }),
  result: part(GemItemRender2, { x: 275, y: 170 }),
  gain: text({ x: 120, y: 272, width: 400, height: 32, size: 24, bold: true, ...centred }),
  up: image('ui_json.up', { x: 302, y: 318, width: 36, height: 44, ...still }),
  lb1: text({ lang: 1009728, x: 60, y: 368, width: 520, size: 18, color: tint.inkSoft, align: 'center' }),
  slots: list({ x: 126, y: 398.86, layout: { type: 'horizontal', gap: 60 } }),
  lb2: text({ lang: 1009729, x: 44, y: 526, width: 300, height: 30, size: 20, bold: true, valign: 'middle' }),
  ground: hollow({ x: 42, y: 560, width: 556, height: 334 }),
  bar: scroller(
    { x: 59, y: 566, width: 530, height: 322, canH: false },
    { list: list({ y: 6, layout: { type: 'tile', columns: 5, gapX: 18, gapY: 12 } }) },
  ),
  none: nothing(640),
});

/**
 * The two rows are 178 high, so the first ends at 565, before the second starts at 580, and that
 * one ends at 758, before the stepper at 770. Inside the stepper, `num` has the same box as
 * `field`, with a gap of 10 to the button on either side.
 */
export const GemUnityPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 40, y: 290, width: 560, height: 640 },
    { shade: 'bg1', close: 'backBtn', lang: 1009731 },
  ),
  lb: text({ x: 70, y: 342, width: 500, height: 30, color: tint.inkSoft, ...centred }),
  render0: part(GemUnityRender, { x: 70, y: 387 }),
  render1: part(GemUnityRender, { x: 70, y: 580 }),
  stepper: group(
    { y: 770, touchThrough: true },
    {
      lb0: text({
        lang: 1009738,
        x: 100,
        width: 140,
        height: 52,
        size: 22,
        align: 'right',
        valign: 'middle',
      }),
      minusBtn: button('btn_json.minus', { x: 262, width: 52, height: 52 }),
      field: hollow({ x: 324, width: 90, height: 52 }),
      num: outlined({ x: 324, width: 90, height: 52, size: 24, ...centred }),
      plusBtn: button('btn_json.plus', { x: 424, width: 52, height: 52 }),
    },
  ),
  btn: goodButton({ lang: 1009732, x: 230, y: 842, width: 180 }),
});
