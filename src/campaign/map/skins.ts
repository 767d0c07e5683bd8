/*
 * Lays out the map of the campaign, the cells on it and the popups that open from it. Each skin
 * names its parts, and a class that takes the skin reaches them as properties, so renaming a part
 * here breaks that class. Pictures and figures with an empty source get their content at run time.
 * The positions assume a screen of 640 by 1136, while the land takes its larger size from LAND.
 */
import { group, image, list, rect, scroller, skin, type Words } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  heading,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  shade,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';
import { LAND } from './cities';

/**
 * The plate and the name share one rectangle, so the centred text sits on the plate.
 */
export const CityRenderSkin = skin(150, 140, {
  pic: image('', { x: 10, width: 130, height: 110 }),
  plate: image('ui_json.label', { x: 13, y: 102, width: 124, height: 30, ...still }),
  nameLb: outlined({ x: 13, y: 102, width: 124, height: 30, size: 18, ...centred, ...still }),
  lock: image('ui_json.lock', { x: 62, y: 38, width: 28, height: 34, ...still }),
  dot: redDot(124, 90),
});

/**
 * Makes one sign of the bottom row, with its red dot. Places 0 to 3 start at x 22, 187, 352 and
 * 517, so the last one ends at 617 and a fifth would leave the screen.
 */
const way = (picture: string, place: number, lang: Words) =>
  sign(
    `269_json.${picture}`,
    { lang, x: 22 + place * 165, y: 1050, width: 100, height: 76 },
    {
      note: redDot(72, -4),
    },
  );

/**
 * The land is twice as wide as the screen and scrolls sideways only. Cities, fight and lord lie in
 * the scrolled group, so they move with the land, while the header and the signs stay in place.
 */
export const BattleModuleSkin = skin(640, 1136, {
  bar: scroller(
    { width: 640, height: LAND.height, canV: false, bounce: false },
    {
      group: group(
        { ...LAND, touchThrough: true },
        {
          land: image('269_map_jpg', { ...LAND, ...still }),
          cities: group({ ...LAND, touchThrough: true }, {}),
          fight: figure('zhandouzhong', { scale: 0.6 }),
          lord: figure(),
        },
      ),
    },
  ),
  top: image('ui_json.header', { width: 640, height: 108 }),
  silk: image('ui_json.ribbon', { x: 170, y: 2, width: 300, height: 54, ...still }),
  title: heading({ x: 170, y: 8, width: 300, size: 26, ...still }),
  backBtn: way('back', 0, '返回章节'),
  btn0: way('chapters', 1, 1008701),
  btn1: way('output', 2, 1008702),
  btn2: way('chest', 3, 1008703),
});

/** One stage of a stronghold: a post of the enemy, or the player's flag. */
export const StageRenderSkin = skin(92, 130, {
  way: image('269_json.steps', { x: 76, y: 56, width: 32, height: 16, ...still }),
  pic: image('', { x: 4, width: 84, height: 84 }),
  lb: text({ y: 92, width: 92, size: 18, bold: true, align: 'center' }),
});

/**
 * A stage is 92 wide with a gap of 10, so the fifth ends at 16 + 500 = 516 and a sixth starts at
 * 526, just inside the width of 532.
 */
export const BattleGksPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 40, y: 560, width: 560, height: 458 }, { shade: 'bg1', close: 'btn0' }),
  title0: text({ lang: 1008710, x: 70, y: 610, width: 300, size: 20, bold: true }),
  // Five stages fill it. If there are more, a part of the next one shows.
  bar: scroller(
    { x: 54, y: 628, width: 532, height: 156, canV: false },
    {
      way: group(
        { height: 156, touchThrough: true },
        {
          stages: list({ x: 16, y: 26, layout: { type: 'horizontal', gap: 10 }, ...still }),
          fight: figure('', { scale: 0.7, touchEnabled: true }),
        },
      ),
    },
  ),
  line: image('ui_json.line', { x: 70, y: 786, width: 500, height: 6 }),
  title1: text({ lang: 1008716, x: 70, y: 796, width: 300, size: 20, bold: true }),
  list: list({ y: 826, layout: { type: 'horizontal', gap: 20 } }),
  btn: mainButton({ lang: 1008711, x: 221, y: 928, width: 198 }),
  hand: figure('', { x: 320, y: 962 }),
});

/**
 * Used for all three skills, so it has no x. It lies 6 lower than the frame, which centres its 84
 * in the frame's 96.
 */
const skill = image('', { y: 858, width: 84, height: 84 });
const frame = image('269_json.skill', { y: 852, width: 96, height: 96 });

/**
 * The dim layer reaches 212 beyond the skin at the top and at the bottom, from -212 to 1348, so
 * taller screens are covered too.
 */
export const BattleZhdPanelSkin = skin(640, 1136, {
  dim: rect({ y: -212, width: 640, height: 1560, color: 0x0c0503, alpha: 0.72 }),
  rays: figure('tiaozhanqd02', { x: 320, y: 600 }),
  // There is room here for the broadest bosses, with what they hold in both hands.
  boss: figure('', { x: 279, y: 602, scale: 0.88 }),
  group: group(
    { width: 640, height: 1136, touchEnabled: false, touchChildren: false },
    {
      roleBg: image('', { x: 30, y: 196, width: 440, height: 96 }),
      quality: image('', { x: 44, y: 200, width: 88, height: 88 }),
      country: image('', { x: 138, y: 210, width: 54, height: 68 }),
      nameLb: outlined({ x: 200, y: 212, width: 186, height: 64, size: 34, valign: 'middle' }),
      typePic: image('', { x: 392, y: 212, width: 64, height: 64 }),
    },
  ),
  skillBg0: frame,
  skillBg1: frame,
  skillBg2: frame,
  skillPic0: skill,
  skillPic1: skill,
  skillPic2: skill,
  flash: figure('', { x: 320, y: 568 }),
});

/**
 * The two buttons lie over the same spot, both centred on x 320. The panel must show only one of
 * them at a time.
 */
export const TotalRewardPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 280, width: 520, height: 590 }, { shade: 'bg1', close: 'btn1', lang: 1008725 }),
  title0: text({ lang: 1008727, x: 90, y: 334, width: 460, size: 20, align: 'center', color: tint.inkSoft }),
  ground: hollow({ x: 84, y: 374, width: 472, height: 390, alpha: 0.55 }),
  none: nothing(490),
  bar: scroller(
    { x: 98, y: 386, width: 448, height: 366, canH: false },
    { list: list({ layout: { type: 'tile', columns: 2, gapX: 8, gapY: 6 } }) },
  ),
  btn: mainButton({ lang: 1000002, x: 230, y: 780, width: 180 }),
  btn0: plainButton({ lang: 1008738, x: 210, y: 780, width: 220 }),
});

/**
 * The pivot is the middle of the seal, so x and y give its centre and any scaling grows from
 * there.
 */
export const ShijieDTPanel1Skin = skin(640, 1136, {
  dim: shade(0.72),
  rays: figure('libaobeijing', { x: 320, y: 460, scale: 0.8 }),
  seal: image('269_json.victory', {
    ...{ x: 320, y: 430, pivotX: 80, pivotY: 80 },
    ...{ width: 160, height: 160, ...still },
  }),
  plate: image('ui_json.plate', { y: 520, width: 640, height: 130, ...still }),
  lb: outlined({ x: 60, y: 540, width: 520, height: 90, size: 26, lineSpacing: 10, ...centred }),
  btn: plainButton({ lang: 1001820, x: 220, y: 690, width: 200 }),
});

/**
 * The band runs from y 400 to 650 and holds both the picture and the heading below it.
 */
export const ShijieDTPanel2Skin = skin(640, 1136, {
  band: image('ui_json.plate', { y: 400, width: 640, height: 250 }),
  bg1: image('', { x: 110, y: 420, width: 420, height: 150 }),
  lb: heading({ x: 110, y: 584, width: 420, height: 50, size: 36 }),
});
