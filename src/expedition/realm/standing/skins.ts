/*
 * Two layouts of 640 by 1136, each with centred gold text on a strip above an area of 628 by 810.
 * One fills that area with the shared list box, the other with its own scroller of two columns.
 */
import { image, list, scroller, skin } from '../../../engine';
import { centred, hollow, listBox, nothing, outlined, still, tint } from '../../../ui/kit';

export const YtTianxiaShopPanelSkin = skin(640, 1136, {
  strip: image('ui_json.label', { x: 70, y: 166, width: 500, height: 42, ...still }),
  lb: outlined({ x: 70, y: 166, width: 500, height: 42, size: 22, color: tint.gold, ...centred }),
  ...listBox({ x: 6, y: 216, width: 628, height: 810 }),
});

/**
 * The scroller keeps 8 free above and below: 224 - 216 = 8, and 1026 - 1018 = 8.
 */
export const YtTianxiaShopPanel1Skin = skin(640, 1136, {
  strip: image('ui_json.label', { x: 120, y: 166, width: 400, height: 42, ...still }),
  lb: outlined({ x: 120, y: 166, width: 400, height: 42, size: 22, color: tint.gold, ...centred }),
  ground: hollow({ x: 6, y: 216, width: 628, height: 810 }),
  bar: scroller(
    { x: 6, y: 224, width: 628, height: 794, canH: false },
    { list: list({ x: 9, y: 4, layout: { type: 'tile', columns: 2, gapX: 7, gapY: 6 } }) },
  ),
  none: nothing(500),
});
