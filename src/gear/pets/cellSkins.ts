/*
 * Lays out the two cells of the pets window: a button for a group and a framed picture with its
 * labels for a pet. The renderers reach the parts by name, so a part renamed here has to be
 * renamed there too.
 */
import { button, group, image, skin } from '../../engine';
import { centred, outlined, redDot, tint } from '../../ui/kit';

/**
 * The window scrolls by 135 for each group, so a width of 131 leaves a gap of 4. A new width needs
 * a new `PITCH` in ShenChongModule.
 */
export const ShenChongRender1Skin = skin(131, 50, {
  btn: button('btn_json.tab', {
    width: 131,
    height: 50,
    selected: 'btn_json.tabOn',
    labelStyle: { size: 22, bold: true },
  }),
  pic: redDot(108, -2),
});

/**
 * `lv` and `lv0` share one box at the foot of the picture, one aligned left and the other right,
 * so both texts have to fit into its width of 94 together.
 */
export const ShenChongRenderSkin = skin(142, 164, {
  bg0: image('ui_json.select', { x: 8, y: -4, width: 126, height: 126, touchEnabled: false }),
  face: group(
    { x: 17, y: 5, width: 108, height: 108 },
    {
      quality: image('ui_json.ui_51', { width: 108, height: 108 }),
      pic: image('', { x: 2, y: 2, width: 104, height: 104 }),
    },
  ),
  lv: outlined({ x: 24, y: 84, width: 94, height: 24, size: 17, align: 'left', valign: 'middle' }),
  lv0: outlined({
    x: 24,
    y: 84,
    width: 94,
    height: 24,
    size: 17,
    align: 'right',
    valign: 'middle',
    color: tint.gold,
  }),
  nameLb: outlined({ y: 120, width: 142, height: 34, size: 21, ...centred }),
  note: redDot(106, -2),
});
