import { button, image, skin, toggle } from '../../engine';
import { currencyBar, redDot } from '../kit';

const onTab = { size: 22, bold: true, color: 0xfff1d0, stroke: 3, strokeColor: 0x3a1710 };

/** The strip at the head of a window. Its title lies on `img`, which each window makes as wide as it needs. */
export const TopUi1ModuleSkin = skin(640, 72, {
  img: image('ui_json.headPlate', { x: 36, y: 8, width: 250, height: 50 }),
  title: image('', { x: 50, y: 14, width: 160, height: 38, touchEnabled: false }),
  backBtn: button('btn_json.back', { x: 6, y: 4, width: 58, height: 58 }),
  mainBtn: button('btn_json.home', { x: 196, y: 6, width: 54, height: 54 }),
  goldGroup: currencyBar(284, 9, 354),
});

const tabSkin = (width: number) =>
  skin(width, 72, {
    btn: toggle('btn_json.tab', { width, height: 68, selected: 'btn_json.tabOn', labelStyle: onTab }),
    btn0: button(
      'btn_json.tab',
      { width, height: 68, selected: 'btn_json.tabOn', grey: true, labelStyle: onTab },
      {
        lock: image('ui_json.lock', { x: width - 34, y: 6, width: 26, height: 30 }),
      },
    ),
    pic1: redDot(width - 24, 0),
  });

export const TabRenderSkin = tabSkin(108);
export const TabRender1Skin = tabSkin(108);
export const TabRender2Skin = tabSkin(136);
export const TabRender3Skin = tabSkin(92);

export const BagRenderSkin = skin(112, 46, {
  btn: button('btn_json.tab', {
    width: 110,
    height: 46,
    selected: 'btn_json.tabOn',
    labelStyle: { ...onTab, size: 20 },
  }),
  pic1: redDot(92, -6),
});
