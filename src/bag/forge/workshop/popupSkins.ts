/*
 * Lays out popups of the workshop on a canvas of 640 by 1136. The code holds only places, texts
 * and styles, so lists and labels without a text get their content from whoever shows the popup.
 * Both framed popups spread `popupFrame` first, so a part added below it under the same name would
 * replace the frame's own.
 */
import { group, image, list, part, scroller, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  goodButton,
  heading,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  shade,
  still,
  text,
  tint,
} from '../../../ui/kit';
import { LianLuRender } from './LianLuRender';

/**
 * `ground` reaches 6 pixels beyond `bar` on each side (x 44 against 50, width 552 against 540), so
 * move and resize the two together.
 */
export const LianLuChoosePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 30, y: 150, width: 580, height: 830 }),
  note: text({
    lang: 1003260,
    x: 70,
    y: 198,
    width: 500,
    height: 28,
    size: 18,
    color: tint.inkSoft,
    ...centred,
  }),
  ground: hollow({ x: 44, y: 232, width: 552, height: 650, alpha: 0.5 }),
  bar: scroller(
    { x: 50, y: 238, width: 540, height: 638, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
  none: nothing(460),
  btn0: plainButton({ lang: 1003241, x: 130, y: 896 }),
  btn1: mainButton({ lang: 1003262, x: 350, y: 896 }),
});

export const LianLuDzaoPanel1Skin = skin(640, 1136, {
  ...popupFrame({ x: 70, y: 330, width: 500, height: 420 }, { lang: 1003291 }),
  note: text({
    lang: 1003297,
    x: 110,
    y: 388,
    width: 420,
    height: 60,
    size: 19,
    color: tint.inkSoft,
    ...centred,
  }),
  bar: scroller(
    { x: 100, y: 460, width: 440, height: 170, canH: false },
    { list: list({ x: 10, layout: { type: 'tile', columns: 3, gapX: 10, gapY: 16 } }) },
  ),
  btn: goodButton({ lang: 1003293, x: 240, y: 656 }),
});

/** The piece before or after the synthesis, with its name above. */
const side = (x: number) => part(LianLuRender, { x, y: 60 });

/**
 * The row mirrors around x = 320: the arrow spans 296 to 344, and the labels are centred at 175
 * and 465, each 45 right of its piece's x. Shift both sides together.
 */
export const LianLuHCh1PanelSkin = skin(640, 1136, {
  bg: shade(0.72),
  glow: figure('', { x: 320, y: 476, scale: 0.9 }),
  title: heading({ lang: '合成成功', x: 120, y: 330, width: 400, height: 50, size: 36, color: tint.gold }),
  group: group(
    { y: 420, ...still, touchChildren: false },
    {
      before: side(130),
      arrow: image('ui_json.becomes', { x: 296, y: 80, width: 48, height: 48 }),
      after: side(420),
      lb0: outlined({ x: 95, y: 190, width: 160, size: 18, ...centred }),
      lb1: outlined({ x: 385, y: 190, width: 160, size: 18, color: tint.gold, ...centred }),
    },
  ),
  btn: plainButton({ lang: 1001820, x: 240, y: 680 }),
});
