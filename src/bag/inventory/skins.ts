import { button, group, image, list, scroller, skin, toggle } from '../../engine';
import {
  closeButton,
  goodButton,
  heading,
  hollow,
  mainButton,
  outlined,
  panelBox,
  ribbon,
  shade,
  text,
  thingParts,
  tint,
} from '../../ui/kit';

/** The grid is as high as eight rows of cells. */
export const BagModuleSkin = skin(640, 1136, {
  pages: list({ x: 22, y: 90, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 12, y: 142, width: 616, height: 845 }),
  bar: scroller(
    { x: 12, y: 150, width: 616, height: 829, canH: false },
    { list: list({ x: 31, y: 12, layout: { type: 'tile', columns: 5, gapX: 26, gapY: 16 } }) },
  ),
  noneGrp: group(
    { x: 220, y: 470, visible: false },
    { none: image('205_json.205_empty', { width: 200, height: 160 }) },
  ),
  more: button('btn_json.down', { x: 294, y: 936, width: 52, height: 52, visible: false }),
  count: outlined({ x: 24, y: 996, size: 20, color: tint.gold }),
  btn: goodButton({ x: 458, y: 990, width: 170, height: 44, visible: false }),
});

export const ChipPanlSkin = skin(640, 1136, thingParts());

export const PromptPanlSkin = skin(640, 1136, {
  ...thingParts(470),
  counter: group(
    { y: 652, touchThrough: true },
    {
      minusBtn: button('btn_json.minus', { x: 200, width: 52, height: 52 }),
      field: hollow({ x: 262, width: 116, height: 52 }),
      num: outlined({ x: 262, width: 116, height: 52, size: 24, align: 'center', valign: 'middle' }),
      plusBtn: button('btn_json.plus', { x: 388, width: 52, height: 52 }),
    },
  ),
});

export const BagTipSkin = skin(640, 1136, {
  bg: shade(),
  box: panelBox(60, 360, 520, 360),
  silk: ribbon(340),
  tetle: heading({ y: 348 }),
  cancelBtn: closeButton(540, 344),
  txt: text({ x: 100, y: 430, width: 440, height: 120, align: 'center', valign: 'middle', lineSpacing: 8 }),
  tip: toggle('btn_json.tick', {
    x: 236,
    y: 570,
    width: 36,
    height: 36,
    selected: 'btn_json.tickOn',
    labelStyle: { x: 44, width: 130, align: 'left', size: 20, color: tint.inkSoft },
  }),
  sureBtn: mainButton({ x: 240, y: 626 }),
});
