/*
 * Lays out the small pieces that the recruiting pages repeat. The page skins place them by the
 * sizes given here, so a changed width or height also needs new positions there.
 */
import { button, group, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../ui/kit';

/**
 * Three rows fill the height of 150: the bonus up to 34, the button from 36 to 112 and the cost
 * from 114 to 148. The bonus label is aligned right and ends at 112, so it stays next to its
 * picture at 118 in any language.
 */
export const DrawButtonSkin = skin(250, 150, {
  bonus: group(
    { ...still, touchChildren: false },
    {
      bonusBg: image('ui_json.plate', { x: 30, width: 190, height: 34 }),
      bonusLb: outlined({ lang: 1002958, x: 52, width: 60, height: 34, align: 'right', valign: 'middle' }),
      bonusPic: image('', { x: 118, y: 1, width: 32, height: 32 }),
      bonusCount: outlined({ x: 154, width: 60, height: 34, valign: 'middle', color: tint.gold }),
    },
  ),
  btn: button('218_json.218_one', { y: 36, width: 250, height: 76 }),
  cost: group(
    { y: 114, ...still, touchChildren: false },
    {
      costPic: image('', { x: 72, width: 34, height: 34 }),
      costLb: outlined({ x: 110, width: 120, height: 34, size: 22, valign: 'middle' }),
    },
  ),
});

/**
 * The figures stand at x 77, the middle of 154, except for the hourglass. Each caption has the
 * same rectangle as the picture behind it, so change them in pairs. lb0 lies outside the group and
 * can therefore show on a seat whose group is hidden.
 */
export const RecruitRenderSkin = skin(154, 250, {
  img: image('218_json.218_13', { x: 3, width: 148, height: 244 }),
  group: group(
    { width: 154, height: 250, touchChildren: false },
    {
      glow: figure('xiweiguang', { x: 77, y: 122, visible: false }),
      guest: figure('', { x: 77, y: 140, scale: 0.97 }),
      halo: figure('', { x: 77, y: 176 }),
      effect: figure('', { x: 77, y: 120 }),
      hourglass: figure('', { x: 26, y: 76, scale: 0.5 }),
      img1: image('ui_json.label', { x: 12, y: 208, width: 130, height: 30 }),
      time: outlined({ x: 12, y: 208, width: 130, height: 30, ...centred }),
      img2: image('218_json.218_ready', { x: 10, y: 8, width: 134, height: 42 }),
      lb: outlined({ x: 10, y: 8, width: 134, height: 42, size: 24, ...centred }),
      hurry: figure('', { x: 77, y: 194, scale: 0.6 }),
    },
  ),
  lb0: outlined({
    x: 10,
    y: 150,
    width: 134,
    height: 70,
    size: 18,
    lineSpacing: 4,
    ...centred,
    color: tint.cream,
  }),
});

export const RecruitRender1Skin = skin(90, 90, {
  bg: image('ui_json.rolexz', { width: 90, height: 90 }),
  pic: image('', { width: 90, height: 90 }),
});

/**
 * The plate spans 15 to 235, and its row runs from the quality at 22 to the type at 228. A wider
 * country picture would cover the type.
 */
export const FeaturedHeroSkin = skin(250, 290, {
  base: figure('wujiangbg', { x: 125, y: 232, scale: 1.1 }),
  rolePic: figure('', { x: 125, y: 128, scale: 0.44 }),
  roleBg: image('ui_json.ui_rolebg2', { x: 15, y: 236, width: 220, height: 48 }),
  quality: image('ui_json.ui_q2', { x: 22, y: 238, width: 44, height: 44 }),
  country: image('', { x: 68, y: 240, width: 120, height: 40 }),
  typePic: image('ui_json.ui_ty11', { x: 192, y: 242, width: 36, height: 36 }),
});
