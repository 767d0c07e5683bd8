/*
 * Lays out two full-screen views of a hero in a skin, and the slot that stands for one skin in a
 * list. Both views spread the same look, with the background, the figure and the box of added
 * attributes, so a change there moves both. The first view then adds the list of skins and a time
 * label, and the second a price. In both, the main button has no text of its own here and stands
 * at the same place.
 */
import { button, group, image, list, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  beneath,
  centred,
  DUSK,
  heading,
  mainButton,
  outlined,
  overhead,
  panelBox,
  plainButton,
  shade,
  still,
  text,
  tint,
} from '../../ui/kit';

/**
 * The columns start 200 apart but the boxes are 240 wide, so neighbours share 40 pixels. Their
 * centres are 296 and 496, so two centred texts stay clear of each other as long as neither is
 * wider than 200.
 */
const bonus = (x: number, y: number) =>
  text({ x, y, width: 240, height: 34, size: 22, bold: true, ...centred });

/** A hero in one of its skins, over the whole screen, and the attributes that the skin adds. */
const look = {
  // A dark ground covers the page below while the picture is loading.
  bg: group(
    { touchChildren: false },
    {
      dark: shade(1),
      sky: overhead('skinbg1_jpg'),
      floor: beneath('skinbg1_jpg'),
      bg1: image('skinbg1_jpg', { width: 640, height: 1136 }),
      dusk: image('ui_json.dusk', DUSK),
    },
  ),
  halo: image('203_json.halo', { x: 40, y: 170, width: 560, height: 560, alpha: 0.5, ...still }),
  rolePic: figure('', { x: 320, y: 450 }),
  titleBg: image('ui_json.plate', { x: 160, y: 92, width: 320, height: 72, ...still }),
  title: image('', { x: 234, y: 100, width: 172, height: 56, ...still }),
  backBtn: button('btn_json.back', { x: 14, y: 20, width: 60, height: 60 }),
  mainBtn: button('btn_json.home', { x: 86, y: 20, width: 60, height: 60 }),
  ground: panelBox(20, 776, 600, 184),
  silk: image('ui_json.ribbon', { x: 190, y: 754, width: 260, height: 50, ...still }),
  lb0: heading({ lang: 1008501, x: 190, y: 758, width: 260, size: 24 }),
  pic: figure('', { x: 100, y: 874 }),
  lb1: bonus(176, 822),
  lb2: bonus(376, 822),
  lb3: bonus(176, 866),
  lb4: bonus(376, 866),
};

/**
 * Slots are 100 high with gaps of 10, so three of them run from 424 to 744 and end just above the
 * ribbon at 754. A fourth would reach 854 and cover part of the attribute box. The text lb7 lies
 * across the same place as lb1 to lb4, so it can be read only while those are empty or hidden.
 */
export const RolePfPanelSkin = skin(640, 1136, {
  ...look,
  lb7: text({ lang: 1001199, x: 176, y: 842, width: 430, size: 22, color: tint.inkSoft, align: 'center' }),
  lb5: text({ lang: 1008506, x: 176, y: 916, width: 430, size: 18, color: tint.inkSoft, align: 'center' }),
  note: plainButton({ lang: 1005157, x: 530, y: 26, width: 94, height: 48, labelStyle: { size: 20 } }),
  list: list({ x: 20, y: 424, layout: { type: 'vertical', gap: 10 } }),
  lb6: outlined({ lang: 1008515, x: 8, y: 392, width: 200, size: 17, color: tint.cream }),
  timebg: image('ui_json.label', { x: 160, y: 976, width: 320, height: 36, ...still }),
  lb: outlined({ x: 160, y: 976, width: 320, height: 36, size: 19, color: tint.gold, ...centred }),
  tj1: image('203_json.preview', { x: 540, y: 92, width: 72, height: 72, ...still }),
  btn: mainButton({ x: 230, y: 1030, width: 180 }),
});

/** A skin to choose: its portrait, and whether the hero wears it. */
export const SkinSlotSkin = skin(96, 100, {
  img: image('ui_json.select', { x: -4, y: -4, width: 104, height: 104, ...still }),
  frame: image('ui_json.ui_54', { x: 3, y: 3, width: 90, height: 90 }),
  pic: image('', { x: 3, y: 3, width: 90, height: 90 }),
  img0: group(
    { x: 3, y: 66, ...still },
    {
      wornBg: image('ui_json.ribbonJade', { width: 90, height: 28 }),
      worn: outlined({ lang: 1008517, width: 90, height: 28, size: 16, ...centred }),
    },
  ),
});

/**
 * Here lb stands at 914, inside the box that ends at 960, while the lb of the other view is on the
 * label strip at 976. The price starts 8 pixels after the coin and is aligned left, so a longer
 * number grows away from the coin.
 */
export const RolePfPanel1Skin = skin(640, 1136, {
  ...look,
  lb: text({ x: 176, y: 914, width: 430, height: 30, size: 20, color: tint.inkSoft, ...centred }),
  qian: image('gold_png', { x: 236, y: 980, width: 40, height: 40, ...still }),
  cost: outlined({ x: 284, y: 980, width: 160, height: 40, size: 24, valign: 'middle' }),
  btn: mainButton({ x: 230, y: 1030, width: 180 }),
});
