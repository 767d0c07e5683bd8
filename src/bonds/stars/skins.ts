/*
 * Lays out the page for the ten stars over a hero and the popup with the details of one star. On
 * the page, the sky and the hero's figure fill the upper part, and the ground picture from y 758
 * to 1028 or so carries the selected star on the left and its effects on the right. Below the
 * dividing line, `top`, `need`, `tell` and the costs with the button overlap, because they belong
 * to different states of the star. The code that uses the skin therefore has to choose which of
 * them are visible.
 */
import { bitmapLabel, group, image, list, part, skin } from '../../engine';
import { HeroHeading } from '../../heroes/cards/HeroHeading';
import { figure } from '../../ui/anim/Figure';
import {
  beyond,
  centred,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { Constellation } from './Constellation';
import { pale } from './pale';

/** The page has the sky over the hero and the selected star below it. It uses y 80 to 1030. */
export const LifeStarPanelSkin = skin(640, 1136, {
  beyond: beyond('lifesky_jpg'),
  sky: image('lifesky_jpg', { width: 640, height: 1136, ...still }),
  air: figure('xingyun', { x: 320, y: 420 }),
  rolePic: figure('', { x: 320, y: 420, alpha: 0.16 }),
  stars: part(Constellation, {}),
  heading: part(HeroHeading, { x: 12, y: 92 }),
  resonateBtn: sign('221_json.doResonate', { lang: 1003426, x: 554, y: 96 }),
  bagBtn: sign('221_json.doBag', { lang: 1007726, x: 554, y: 190 }),

  powerGroup: group(
    { width: 640, height: 1136, touchThrough: true, ...still },
    {
      powerBg: image('ui_json.plate', { x: 170, y: 690, width: 300, height: 56, ...still }),
      power: image('ui_json.power', { x: 204, y: 700, width: 74, height: 34, ...still }),
      zdl: bitmapLabel({
        x: 286,
        y: 699,
        width: 180,
        height: 36,
        font: 'font1_fnt',
        valign: 'middle',
        ...still,
      }),
    },
  ),

  ground: image('221_json.night', { x: 6, y: 758, width: 628, height: 272 }),
  dark: image('', { x: 46, y: 816, width: 140, height: 140, ...still }),
  star: figure('', { x: 116, y: 886 }),
  nameLb: outlined({
    x: 16,
    y: 774,
    width: 200,
    height: 32,
    size: 24,
    color: tint.gold,
    strokeColor: 0x0a0f24,
    ...centred,
    ...still,
  }),
  lv: pale({ x: 16, y: 982, width: 200, align: 'center' }),
  line: image('ui_json.line', { x: 226, y: 866, width: 388, height: 6, alpha: 0.6, ...still }),

  now: pale({ x: 226, y: 786, width: 170, size: 21, align: 'center' }),
  effect: outlined({
    x: 226,
    y: 822,
    width: 170,
    height: 32,
    size: 21,
    strokeColor: 0x0a0f24,
    ...centred,
    ...still,
  }),
  next: group(
    { width: 640, height: 1136, touchThrough: true, ...still },
    {
      arrow: image('ui_json.becomes', { x: 398, y: 802, width: 40, height: 40, ...still }),
      nextLb: pale({ x: 442, y: 786, width: 170, size: 21, align: 'center' }),
      gain: outlined({
        x: 442,
        y: 822,
        width: 170,
        height: 32,
        size: 21,
        color: tint.gain,
        strokeColor: 0x0a0f24,
        ...centred,
        ...still,
      }),
    },
  ),
  top: outlined({
    lang: 1009717,
    x: 226,
    y: 914,
    width: 388,
    height: 40,
    size: 22,
    color: tint.gold,
    strokeColor: 0x0a0f24,
    ...centred,
    ...still,
  }),

  costs: list({ x: 250, y: 888, layout: { type: 'horizontal', gap: 40 } }),
  upBtn: mainButton({ x: 456, y: 906 }, { note: redDot(140, -6) }),
  need: outlined({
    x: 226,
    y: 896,
    width: 210,
    height: 84,
    size: 20,
    color: tint.lack,
    strokeColor: 0x0a0f24,
    ...centred,
    ...still,
  }),
  tell: pale({ x: 226, y: 900, width: 388, height: 70, size: 22, align: 'center' }),
  helpBtn: sign('btn_json.help', { x: 566, y: 284, width: 50, height: 50 }),
  eft: figure('', { x: 320, y: 540 }),
});

/**
 * The frame leaves 90 free on both sides of the page of 640. The children of the skin below are
 * placed in page coordinates, not relative to this frame, so whoever moves it must move them by
 * the same amount. The picture `night`, for example, runs from x 114 to 526, which is 24 inside
 * the frame on each side. The lines are packed tightly: `effect0` ends at y 700, where `effect1`
 * begins, and that one ends at 732, just above the button at 734. A third effect would need a
 * taller frame and a lower button.
 */
const popup = { x: 90, y: 330, width: 460, height: 492 };

/** The details of a life star. */
export const LifeStarTipSkin = skin(640, 1136, {
  ...popupFrame(popup, { lang: 1003412 }),
  night: image('221_json.nightTip', { x: 114, y: 386, width: 412, height: 232, ...still }),
  star: figure('', { x: 222, y: 502 }),
  nameLb: outlined({ x: 322, y: 420, width: 190, height: 36, size: 26, ...centred, ...still }),
  lv: pale({ x: 322, y: 462, width: 190, align: 'center' }),
  power: image('ui_json.power', { x: 336, y: 514, width: 62, height: 24, ...still }),
  zdl: bitmapLabel({
    x: 404,
    y: 511,
    scaleX: 0.85,
    scaleY: 0.85,
    width: 120,
    height: 32,
    font: 'font1_fnt',
    valign: 'middle',
    ...still,
  }),
  effectLb: text({
    lang: 1003413,
    x: 130,
    y: 638,
    width: 380,
    height: 28,
    size: 20,
    color: tint.inkSoft,
    ...centred,
  }),
  effect0: text({ x: 130, y: 668, width: 380, height: 32, size: 24, bold: true, ...centred }),
  effect1: text({ x: 130, y: 700, width: 380, height: 32, size: 24, bold: true, ...centred }),
  btn0: plainButton({ lang: 1001820, x: 240, y: 734 }),
});
