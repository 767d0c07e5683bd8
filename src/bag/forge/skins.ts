/*
 * Describes the three pages of the forge as skins of 640 by 1136. They share the lower half by
 * spreading the same parts, and each adds its own upper half, which ends above the filters at y
 * 570. Parts inside a group or a scroller are reached straight from the page, as in page.list or
 * page.num, so a name may not occur twice within one page, however deep it lies.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  still,
  text,
  tint,
} from '../../ui/kit';
import { ChosenBlueprint } from './LianLuRender2';

/** The lower half of each page: the player's blueprints, with filters. */
const blueprints = {
  filters: list({ x: 32, y: 570, layout: { type: 'horizontal', gap: 4 } }),
  ground: hollow({ x: 12, y: 620, width: 616, height: 404 }),
  bar: scroller(
    { x: 12, y: 626, width: 616, height: 392, canH: false },
    { list: list({ x: 31, y: 12, layout: { type: 'tile', columns: 5, gapX: 26, gapY: 18 } }) },
  ),
  none: nothing(710),
  waysLb: outlined({
    lang: 1008506,
    x: 170,
    y: 876,
    width: 300,
    height: 40,
    underline: true,
    color: tint.gold,
    ...centred,
  }),
};

/**
 * The shared half alone, for code that works with any of the pages. Five blueprint cells of 90 and
 * four gaps of 26 take 554, which leaves 31 on both sides of the 616 wide bar, hence the x of its
 * list.
 */
export const BlueprintPageSkin = skin(640, 1136, blueprints);

/**
 * Two fires of 304 with a gap of 8 fill the width of 616, and two rows of 200 end at 84 + 408 =
 * 492, just above the costs and buttons at 500. The help button has its middle at 320, 285, where
 * the inner corners of the four fires meet, so moving the fires means moving it too.
 */
export const LianLuPanel1Skin = skin(640, 1136, {
  ...blueprints,
  fires: list({ x: 12, y: 84, layout: { type: 'tile', columns: 2, gapX: 8, gapY: 8 } }),
  ruleBtn: button('btn_json.help', { x: 297, y: 262, width: 46, height: 46 }),
  costs: group(
    { y: 500, touchThrough: true },
    {
      frame: image('ui_json.ui_51', { x: 16, width: 60, height: 60 }),
      pic0: image('', { x: 16, width: 60, height: 60 }),
      lb0: outlined({ x: 82, width: 90, height: 60, size: 20, valign: 'middle' }),
      pic1: image('', { x: 166, y: 10, width: 40, height: 40 }),
      lb1: outlined({ x: 210, width: 90, height: 60, size: 20, valign: 'middle' }),
    },
  ),
  btn0: plainButton({ lang: 1008308, x: 306, y: 500, width: 156 }),
  btn1: mainButton({ lang: 1008301, x: 470, y: 500, width: 156 }),
});

/**
 * The arrow turns about its own middle, because the pivot is half of its size of 40. Three targets
 * of 90 with gaps of 50 take 370, so x 135 centres them on the page. Parts of the group count from
 * its y of 486, so the picture at y 10 appears at 496.
 */
export const LianLuPanel2Skin = skin(640, 1136, {
  ...blueprints,
  slip: image('ui_json.panel', { x: 12, y: 84, width: 616, height: 476 }),
  halo: image('ui_json.halo', { x: 210, y: 84, width: 220, height: 220, ...still }),
  lb: text({
    lang: 1003279,
    x: 60,
    y: 116,
    width: 520,
    height: 30,
    size: 21,
    ...centred,
  }),
  plan: part(ChosenBlueprint, { x: 275, y: 156 }),
  countLb: text({ x: 220, y: 274, width: 200, height: 30, size: 22, bold: true, ...centred }),
  arrow: image('ui_json.becomes', {
    x: 320,
    y: 328,
    width: 40,
    height: 40,
    rotation: 90,
    pivotX: 20,
    pivotY: 20,
    ...still,
  }),
  targets: list({ x: 135, y: 358, layout: { type: 'horizontal', gap: 50 } }),
  group: group(
    { y: 486, touchThrough: true },
    {
      pic: image('', { x: 180, y: 10, width: 40, height: 40 }),
      num: text({ x: 226, y: 10, width: 110, height: 40, size: 22, bold: true, valign: 'middle' }),
      btn: goodButton({ lang: 1008302, x: 340, width: 180 }),
    },
  ),
});

/**
 * The group has no position of its own, so its parts use the coordinates of the page. The minus
 * button, the field and the plus button lie evenly about x 320, with 10 between them. The number
 * has the same box as the field behind it, and the two must be moved together.
 */
export const LianLuPanel3Skin = skin(640, 1136, {
  ...blueprints,
  slip: image('ui_json.panel', { x: 12, y: 84, width: 616, height: 476 }),
  lb: text({ lang: 1003273, x: 60, y: 290, width: 520, height: 40, color: tint.inkSoft, ...centred }),
  group: group(
    { touchThrough: true },
    {
      fire: image('220_json.220_fire', { x: 180, y: 122, width: 280, height: 184, ...still }),
      glow: figure('lingqu', { x: 320, y: 206, ...still }),
      plan: part(ChosenBlueprint, { x: 62, y: 166 }),
      rewards: list({ x: 488, y: 166 }),
      btn0: button('btn_json.plus', { x: 388, y: 348, width: 52, height: 52 }),
      btn1: button('btn_json.minus', { x: 200, y: 348, width: 52, height: 52 }),
      field: hollow({ x: 262, y: 348, width: 116, height: 52 }),
      num: outlined({ x: 262, y: 348, width: 116, height: 52, size: 24, ...centred }),
      btn: mainButton({ lang: 1008303, x: 230, y: 444, width: 180 }),
    },
  ),
});
