/*
 * Lays out the windows of the towers, each on a stage of 640 by 1136. Every skin is a tree of
 * named parts, made with the helpers of the kit. Parts within a placed group count their x and y
 * from that group's corner, so moving the group moves them together. Backgrounds are listed before
 * the texts that lie on them, and that order has to stay.
 */
import { button, group, image, list, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { LordPortrait } from '../../ui/cells/LordPortrait';
import {
  centred,
  goodButton,
  heading,
  listBox,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  ribbon,
  sign,
  still,
  text,
  tickBoxOnDark,
  tint,
} from '../../ui/kit';
import { TowerMainRender } from './TowerMainRender';
import { TowerRender } from './TowerRender';

/**
 * The cards form two columns, at x 16 and 330, and two rows, at y 88 and 530.
 */
const card = (x: number, y: number) => part(TowerMainRender, { x, y });

/**
 * Odd cards are in the `left` group and even ones in `right`, so a tower's number also decides its
 * column. Both columns lie in a group as large as the window. The strip at the bottom starts at y
 * 972, and the texts and buttons on it have their own window positions, so they must be moved
 * along with `foot`.
 */
export const TowerModuleSkin = skin(640, 1136, {
  towers: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      left: group({ touchThrough: true }, { card1: card(16, 88), card3: card(16, 530) }),
      right: group({ touchThrough: true }, { card2: card(330, 88), card4: card(330, 530) }),
      foot: image('ui_json.label', { x: 10, y: 972, width: 620, height: 132 }),
      total: outlined({ x: 34, y: 990, width: 300, height: 40, size: 22, valign: 'middle' }),
      numBg: image('ui_json.hollow', { x: 28, y: 1040, width: 248, height: 42, ...still }),
      num: outlined({ x: 40, y: 1040, width: 190, height: 42, size: 20, valign: 'middle' }),
      addBtn: button('btn_json.plus', { x: 238, y: 1040, width: 42, height: 42 }),
      rulesBtn: sign('226_json.rules', { lang: 1001879, x: 414, y: 996, width: 84, height: 84 }),
      giftBtn: sign(
        '226_json.gifts',
        { lang: '层数礼包', x: 522, y: 996, width: 84, height: 84 },
        { note: redDot(62, -4) },
      ),
    },
  ),
});

/**
 * The floors zigzag upwards: even ones stand at x 352, odd ones near 60, and y falls from 690 for
 * `floor0` to 183 for `floor4`. They are listed from the top down, so a lower floor comes later
 * and lies in front where two overlap.
 */
const floor = (x: number, y: number) => part(TowerRender, { x, y });

/** The stage with its five floors. `floor0` is the lowest. */
export const TowerPanelSkin = skin(640, 1136, {
  zhantai: figure('zhantai', { x: 320, y: 600 }),
  floor4: floor(352, 183),
  floor3: floor(59, 309),
  floor2: floor(352, 445),
  floor1: floor(66, 543),
  floor0: floor(352, 690),
  silk: ribbon(82, 300),
  title: heading({ x: 170, y: 90, width: 300, size: 26 }),
  chest: group(
    { touchThrough: true },
    {
      chestBg: image('226_json.chest', { x: 96, y: 150, width: 192, height: 150, ...still }),
      thing: part(BossRWRender, { x: 148, y: 166 }),
      kelingfangxing: figure('kelingfangxing', { x: 192, y: 211 }),
      chestLb: outlined({
        lang: 1003330,
        x: 112,
        y: 264,
        width: 160,
        height: 30,
        size: 19,
        color: tint.gold,
        ...centred,
        ...still,
      }),
      done: image('ui_json.done', { x: 142, y: 180, width: 102, height: 64, ...still }),
      throne: image('226_json.throne', { x: 508, y: 94, width: 116, height: 116, ...still }),
      lord: part(LordPortrait, { x: 506, y: 92 }),
    },
  ),
  leftBtn: button('btn_json.left', { x: 8, y: 590, width: 52, height: 52 }, { note: redDot(36, -6) }),
  rightBtn: button('btn_json.right', { x: 580, y: 590, width: 52, height: 52 }, { note: redDot(36, -6) }),
  foot: image('ui_json.label', { x: 10, y: 944, width: 620, height: 82 }),
  btn: tickBoxOnDark({ lang: 1003334, x: 24, y: 963, width: 44, labelStyle: { width: 100, size: 21 } }),
  cdLb: outlined({
    x: 176,
    y: 960,
    width: 56,
    height: 50,
    size: 30,
    color: tint.gold,
    valign: 'middle',
  }),
  numBg: image('ui_json.hollow', { x: 218, y: 964, width: 220, height: 42, ...still }),
  num: outlined({ x: 230, y: 964, width: 176, height: 42, size: 20, valign: 'middle' }),
  addBtn: button('btn_json.plus', { x: 402, y: 964, width: 42, height: 42 }),
  cleanBtn: goodButton({ lang: 1008211, x: 462, y: 954, width: 154 }, { note: redDot(134, -6) }),
});

/**
 * Shared style for the lines of text in the head of the seats. It has to be spread before a part's
 * own values: in `title`, the later `size: 25` replaces the 21 from here, while the other order
 * would undo it.
 */
const line = { height: 32, size: 21, valign: 'middle' } as const;

/**
 * `note` and `cooldown` take the same strip, at y 202 and 198, so they would cover each other if
 * both were visible. The cooldown ends at x 432, just short of `teamBtn` at 440. Its button is
 * placed from the group's corner: 22 + 370 puts it at x 392.
 */
export const TowerBZHPanelSkin = skin(640, 1136, {
  head: image('ui_json.label', { x: 10, y: 84, width: 620, height: 204 }),
  title: outlined({ x: 28, y: 92, width: 380, ...line, size: 25, color: tint.gold }),
  zdl: outlined({ x: 28, y: 128, width: 400, ...line }),
  seat: outlined({ x: 28, y: 162, width: 400, ...line }),
  rewards: group(
    { x: 28, y: 242 },
    {
      rwLb: outlined({ lang: 1003309, ...line, size: 19, color: tint.gold }),
      list0: list({ x: 96, y: 2, layout: { type: 'horizontal', gap: 2 } }),
    },
  ),
  note: outlined({ lang: 1003327, x: 28, y: 202, width: 420, height: 28, size: 17, valign: 'middle' }),
  cooldown: group(
    { x: 22, y: 198, width: 410, height: 40 },
    {
      cdBg: image('ui_json.label', { width: 410, height: 38 }),
      cdLb: outlined({ x: 10, width: 356, height: 38, size: 18, ...centred }),
      cdBtn: button('btn_json.plus', { x: 370, y: -1, width: 40, height: 40 }),
    },
  ),
  ruleBtn: sign('226_json.rules', { lang: 1002202, x: 446, y: 96 }),
  logBtn: sign('226_json.log', { lang: 1002203, x: 540, y: 96 }, { note: redDot(54, -4) }),
  teamBtn: plainButton({ lang: 1003350, x: 440, y: 178, width: 180, height: 58 }),
  ...listBox({ x: 12, y: 298, width: 616, height: 728 }, { layout: { type: 'vertical', gap: 2 } }),
});

/**
 * `popupFrame` and `listBox` spread their own parts into this object. A part added below them
 * under one of their names would silently replace theirs. The list ends at y 902, which leaves the
 * row from 920 on for the count and the two buttons.
 */
export const TowerCleanPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 14, y: 96, width: 606, height: 936 }, { lang: 1008211 }),
  tabs: list({ x: 86, y: 152, layout: { type: 'horizontal', gap: 6 } }),
  ...listBox({ x: 30, y: 210, width: 574, height: 692 }),
  num: text({ x: 44, y: 930, width: 170, height: 42, size: 20, valign: 'middle' }),
  addBtn: button('btn_json.plus', { x: 206, y: 930, width: 42, height: 42 }),
  btn: goodButton({ lang: 1008211, x: 264, y: 920 }),
  allBtn: goodButton({ lang: 1001819, x: 436, y: 920 }),
});

/**
 * The title is a ready text instead of a text number, and it is the same one as on `giftBtn`, so
 * both have to change together.
 */
export const TowerGiftPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 14, y: 176, width: 606, height: 776 }, { lang: '层数礼包' }),
  total: text({ x: 60, y: 224, width: 520, height: 40, size: 22, bold: true, ...centred }),
  ...listBox({ x: 30, y: 270, width: 574, height: 654 }),
});
