/*
 * Lays out the equipment screens as data: the hero page, the feeding popup, the window with its
 * strip of heroes, and the popup that sets current and next values side by side. Parts are reached
 * by their names, as the page tests do with `btn0` and `group2`, so renaming one breaks the code
 * that uses it. Children are placed relative to their group; one without x and y, such as
 * `group0`, keeps the coordinates of the page. `btn7` and `btn8` share a place, and so do `group0`
 * and `group1`, so only one of each pair can usefully be visible.
 */
import { bitmapLabel, button, group, image, list, part, scroller, skin } from '../../engine';
import { HeroHeading } from '../../heroes/cards/HeroHeading';
import { feedParts } from '../../ui/feeding/feedParts';
import {
  centred,
  lineText,
  mainButton,
  outlined,
  panelBox,
  plainButton,
  popupFrame,
  redDot,
  sign,
  still,
  tint,
  viewTab,
} from '../../ui/kit';
import { EquipBtnRender, EquipBtnRender1 } from './EquipBtnRender';

/** A set of which the hero wears at least two pieces: its name and its two bonuses. */
const suit = (x: number) => ({ x, y: 578, width: 232, height: 108, visible: false, ...still });
/**
 * The size has to match the group from `suit`. Both boxes lie over the lower corners of the wheel,
 * which shows through faintly at this alpha.
 */
const suitBg = () => image('ui_json.hollow', { width: 232, height: 108, alpha: 0.85 });
/**
 * Takes up y 6 to 32 of the box, which leaves 8 before the first bonus at 40.
 */
const suitName = () => outlined({ y: 6, width: 232, height: 26, size: 19, color: tint.gold, ...centred });
/**
 * Used at y 40 and 70. With a height of 30 the two lines touch without overlapping and end at 100,
 * inside the box of 108.
 */
const suitLine = (y: number) => outlined({ x: 12, y, width: 212, height: 30, size: 16, lineSpacing: 3 });

/** Places of the random attributes, in two columns and two rows. */
const at = (i: number) => ({
  x: 240 + (i % 2) * 190,
  y: 874 + Math.floor(i / 2) * 34,
  width: 180,
  height: 30,
});
/**
 * Fills the whole cell of `at`, and the sign, name and value of the same index lie inside it.
 * Index 3 lands in the second column and second row, at 240 + 190 = 430 and 874 + 34 = 908.
 */
const randomPlace = (i: number) => image('ui_json.label', { ...at(i), alpha: 0.25, ...still });
/**
 * The offset of 3 centres the sign of 24 in the cell's height of 30. It ends at 30, just before
 * the name at 34.
 */
const randomSign = (i: number) =>
  image('', { x: at(i).x + 6, y: at(i).y + 3, width: 24, height: 24, ...still });
/**
 * `at(i)` is spread first, so the x and width written after it win, while y and height stay those
 * of the cell.
 */
const randomName = (i: number) => lineText({ ...at(i), x: at(i).x + 34, width: 80, size: 18 });
/**
 * Starts at 80 while the name may run to 114, so the two areas overlap by 34. The right alignment
 * keeps short values clear of the name. In the skin each value is numbered four higher than its
 * name: `rlb4` belongs to `rlb0`.
 */
const randomValue = (i: number) =>
  lineText({ ...at(i), x: at(i).x + 80, width: 90, size: 18, align: 'right', color: tint.good });

/** The hero stands among its four places, with the chosen piece below, between y 80 and 1030. */
export const EquipPanelSkin = skin(640, 1136, {
  wheel: image('203_json.wheel', { x: 110, y: 218, width: 420, height: 420, ...still }),
  disc: image('ui_json.disc', { x: 240, y: 348, width: 160, height: 160, ...still }),
  pic: image('', { x: 240, y: 351, width: 160, height: 160, mask: 'disc', ...still }),
  heading: part(HeroHeading, { x: 12, y: 88 }),
  btn: viewTab({ lang: 1001532, x: 406, y: 98 }),
  btn0: viewTab({ lang: 1001743, x: 522, y: 98 }),
  lb: outlined({ x: 20, y: 164, width: 300, height: 26, size: 18, color: tint.gold, ...still }),
  max0: outlined({ x: 320, y: 164, width: 304, height: 26, size: 18, align: 'right', ...still }),
  tujianBtn: sign('203_json.eqBook', { lang: 1004481, x: 14, y: 204 }),
  bagBtn: sign('203_json.eqBag', { lang: 1001500, x: 14, y: 296 }),
  btn7: sign('203_json.eqForge', { lang: 1001111, x: 552, y: 204 }),
  btn8: sign('203_json.eqGems', { lang: 1009711, x: 552, y: 204 }, { note: redDot(52, -2) }),

  equip0: part(EquipBtnRender, { x: 276, y: 211 }),
  equip1: part(EquipBtnRender, { x: 437, y: 373 }),
  equip2: part(EquipBtnRender, { x: 109, y: 373 }),
  equip3: part(EquipBtnRender, { x: 276, y: 550 }),

  group2: group(suit(8), {
    suitBg: suitBg(),
    suitTitle: suitName(),
    suit0: suitLine(40),
    suit2: suitLine(70),
  }),
  group3: group(suit(400), {
    suitBg0: suitBg(),
    suitTitle0: suitName(),
    suit3: suitLine(40),
    suit5: suitLine(70),
  }),

  allBtn0: plainButton({ lang: '一键卸下', x: 140, y: 708, height: 58 }),
  allBtn1: mainButton({ lang: '一键穿戴', x: 340, y: 708, height: 58 }, { note: redDot(140, -6) }),

  ground: panelBox(6, 768, 628, 264),
  missing: image('203_json.noGear', { x: 140, y: 826, width: 360, height: 80, ...still }),
  lb0: lineText({ x: 60, y: 920, width: 520, height: 50, size: 22, color: tint.inkSoft, ...centred }),
  group: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      nameLb: lineText({ x: 24, y: 793, width: 200, height: 30, size: 22, bold: true, ...centred }),
      power: image('ui_json.power', { x: 48, y: 826, width: 62, height: 24, ...still }),
      zdl: bitmapLabel({
        x: 116,
        y: 824,
        scaleX: 0.85,
        scaleY: 0.85,
        width: 120,
        height: 32,
        font: 'font1_fnt',
        valign: 'middle',
        ...still,
      }),
      equip: part(EquipBtnRender1, { x: 79, y: 859 }),
      btn6: plainButton({ lang: '更换', x: 59, y: 962, width: 130, height: 50 }),
      group0: group(
        { width: 640, height: 1136, touchThrough: true },
        {
          lv: lineText({ x: 240, y: 794, width: 110, height: 30, size: 20, bold: true }),
          barBg: image('ui_json.barBg', { x: 352, y: 798, width: 258, height: 24, ...still }),
          hp0: image('ui_json.barJade', {
            x: 356,
            y: 802,
            width: 250,
            height: 16,
            slice: [4, 4, 4, 4],
            ...still,
          }),
          lb2: outlined({ x: 352, y: 798, width: 258, height: 24, size: 19, ...centred, ...still }),
          lb3: lineText({ x: 240, y: 834, width: 180 }),
          lb4: lineText({ x: 430, y: 834, width: 180 }),
          rImg0: randomPlace(0),
          rImg1: randomPlace(1),
          rImg2: randomPlace(2),
          rImg3: randomPlace(3),
          sign0: randomSign(0),
          sign1: randomSign(1),
          sign2: randomSign(2),
          sign3: randomSign(3),
          rlb0: randomName(0),
          rlb1: randomName(1),
          rlb2: randomName(2),
          rlb3: randomName(3),
          rlb4: randomValue(0),
          rlb5: randomValue(1),
          rlb6: randomValue(2),
          rlb7: randomValue(3),
          btn1: mainButton({ lang: 1001718, x: 340, y: 958, height: 56 }, { note: redDot(140, -6) }),
        },
      ),
      group1: group(
        { width: 640, height: 1136, touchThrough: true },
        {
          conLb0: lineText({
            lang: 1009715,
            x: 240,
            y: 806,
            width: 170,
            size: 18,
            color: tint.inkSoft,
            ...centred,
          }),
          jName0: lineText({ x: 240, y: 838, width: 170, bold: true, ...centred }),
          jLb0: lineText({ x: 240, y: 870, width: 170, ...centred }),
          jImg0: image('ui_json.becomes', { x: 406, y: 842, width: 40, height: 40, ...still }),
          conLb1: lineText({
            lang: 1009716,
            x: 442,
            y: 806,
            width: 170,
            size: 18,
            color: tint.inkSoft,
            ...centred,
          }),
          jName1: lineText({ x: 442, y: 838, width: 170, bold: true, ...centred }),
          jLb1: lineText({ x: 442, y: 870, width: 170, color: tint.good, ...centred }),
          jBtn0: mainButton({ lang: 1009711, x: 340, y: 950, height: 56 }, { jNote: redDot(140, -6) }),
        },
      ),
      max: outlined({
        lang: 1001719,
        x: 340,
        y: 962,
        width: 160,
        height: 46,
        size: 26,
        color: tint.gold,
        ...centred,
      }),
    },
  ),
});

/**
 * Adds the piece itself to the shared feeding parts, 1.2 times as large as on the page. Because
 * `equip` follows the spread, it would replace a shared part of the same name.
 */
export const EquipPanel1Skin = skin(640, 1136, {
  ...feedParts(),
  equip: part(EquipBtnRender1, { x: 266, y: 212, scaleX: 1.2, scaleY: 1.2 }),
});

/** The page is drawn a little smaller, to leave room for the strip of heroes above. */
export const EquipModuleSkin = skin(640, 1136, {
  bar: scroller(
    { x: 70, y: 82, width: 500, height: 108, canV: false },
    { heros: list({ x: 5, y: 11, layout: { type: 'horizontal', gap: 10 } }) },
  ),
  leftBtn: button('btn_json.left', { x: 6, y: 115, width: 46, height: 46 }),
  rightBtn: button('btn_json.right', { x: 588, y: 115, width: 46, height: 46 }),
  pageGroup: group({ x: 32, y: 108, scaleX: 0.9, scaleY: 0.9, touchThrough: true }, {}),
});

/**
 * Rows begin at 44, below the title, and follow every 34. Index 3 runs from 146 to 176, within the
 * group's height of 190; a fifth row would end at 210 and stick out.
 */
const gain = (i: number, color = tint.ink) =>
  lineText({ y: 44 + 34 * i, width: 230, height: 30, color, align: 'center' });
/**
 * Used at x 84 and 326. With a width of 230 this leaves 12 between the columns and 24 to either
 * edge of the popup, and both end at 692, just above `note1`.
 */
const gains = (x: number) => ({ x, y: 502, width: 230, height: 190, ...still });

/**
 * `notLb` lies across the rows of `group0`, so showing both would put text on text.
 */
export const EquipMinPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 390, width: 520, height: 436 }, { close: 'cancelBtn' }),
  note0: lineText({ x: 90, y: 446, width: 460, size: 22, bold: true, ...centred }),
  notLb: lineText({ lang: 1001723, x: 84, y: 572, width: 230, color: tint.inkSoft, ...centred }),
  group0: group(gains(84), {
    title0: lineText({ width: 230, bold: true, ...centred }),
    cur0: gain(0),
    cur1: gain(1),
    cur2: gain(2),
    cur3: gain(3),
  }),
  group1: group(gains(326), {
    title1: lineText({ width: 230, bold: true, ...centred }),
    next0: gain(0, tint.good),
    next1: gain(1, tint.good),
    next2: gain(2, tint.good),
    next3: gain(3, tint.good),
  }),
  note1: lineText({ lang: 1001721, x: 90, y: 694, width: 460, size: 18, color: tint.inkSoft, ...centred }),
  sureBtn: mainButton({ lang: 1000002, x: 240, y: 736 }),
});
