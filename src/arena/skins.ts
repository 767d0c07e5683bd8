/*
 * Places the parts of the ladder's main window and of the popup about a better place, both on 640
 * by 1136. The window has five fighters above a strip with the player's own numbers, and a row of
 * signs with the refresh button below. Each fighter is a finished `ArenaRender`, so this layout
 * decides just where it stands.
 */
import { button, group, image, list, part, skin } from '../engine';
import { figure } from '../ui/anim/Figure';
import { centred, outlined, plainButton, shade, sign, tint } from '../ui/kit';
import { ArenaRender } from './ArenaRender';

/**
 * Signs stand 88 apart, from 18 for the first to 370 for the fifth. A sixth would start at 458 and
 * run into `refreshBtn` at 462.
 */
const way = (lang: number, picture: string, i: number) =>
  sign(`211_json.${picture}`, { lang, x: 18 + i * 88, y: 996 });

/**
 * The fighters start hidden as a group and need to be made visible by the code that fills them.
 * `role4` is listed before `role3`, so go by the names and not by the order here. `count` ends at
 * 556 to leave room for `addBtn` at 566.
 */
export const ArenaModuleSkin = skin(640, 1136, {
  mc: figure('xingkong', { x: 320, y: 571 }),
  mc1: figure('donzuo01', { x: 320, y: 556 }),
  fighters: group(
    { touchThrough: true, visible: false },
    {
      role0: part(ArenaRender, { x: 237, y: 79 }),
      role1: part(ArenaRender, { x: 16, y: 189 }),
      role2: part(ArenaRender, { x: 417, y: 245 }),
      role4: part(ArenaRender, { x: 75, y: 443 }),
      role3: part(ArenaRender, { x: 296, y: 518 }),
    },
  ),
  strip: image('ui_json.hollow', { x: 12, y: 886, width: 616, height: 92 }),
  rankLb: outlined({ lang: 1002302, x: 30, y: 894, height: 40, size: 22, valign: 'middle' }),
  myRank: outlined({ x: 142, y: 894, width: 180, height: 40, size: 26, color: tint.gold, valign: 'middle' }),
  timeLb: outlined({ x: 30, y: 936, width: 300, height: 32, size: 18, valign: 'middle' }),
  numBg: image('ui_json.label', { x: 368, y: 910, width: 226, height: 42 }),
  count: outlined({ x: 376, y: 910, width: 180, height: 42, size: 20, ...centred }),
  addBtn: button('btn_json.plus', { x: 566, y: 907, width: 48, height: 48 }),
  gmPic: way(1002344, 'defence', 0),
  rewardBtn: way(1001606, 'rewards', 1),
  note: way(1003500, 'ranking', 2),
  recordBtn: way(1002203, 'records', 3),
  ruleBtn: way(1002202, 'rules', 4),
  refreshBtn: plainButton({ lang: 1002346, x: 462, y: 1000, width: 160, height: 64 }),
  cdLb: outlined({ x: 462, y: 1068, width: 160, height: 26, size: 18, color: tint.gold, ...centred }),
});

/**
 * Both places share one box and differ in `x` and colour. They cover 70 to 270 and 370 to 570,
 * which leaves `img`, from 294 to 346, in the middle with 24 free on each side.
 */
const place = (x: number, color: number) => ({
  x,
  y: 486,
  width: 200,
  height: 50,
  size: 34,
  color,
  ...centred,
});

/** The old place and the new one, with the reward. */
export const ArenaUpPanelSkin = skin(640, 1136, {
  bg: shade(0.84),
  eft: figure('paiweitisheng', { x: 320, y: 536 }),
  band: image('ui_json.plate', { y: 476, width: 640, height: 370 }),
  now: outlined(place(70, tint.cream)),
  img: image('ui_json.becomes', { x: 294, y: 486, width: 52, height: 50 }),
  last: outlined(place(370, tint.gain)),
  note: outlined({ lang: 1002342, x: 60, y: 560, width: 520, size: 20, align: 'center', color: tint.gold }),
  list: list({ y: 604 }),
  lb: outlined({ lang: 1002347, x: 60, y: 800, width: 520, size: 20, align: 'center', color: tint.cream }),
});
