/*
 * Lays out the panel of a single pet: name and figure above, signs along both sides, attributes
 * and price in the box at the bottom. ShenChongPanel fills the parts by name and switches them on
 * and off. Some parts share a place because they belong to different states: `nameLb0` and `lb1`
 * for a pet that has joined or not, `lb0` and `group3` for a step without or with a price. Moving
 * one of such a pair means moving the other.
 */
import { bitmapLabel, group, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, mainButton, outlined, panelBox, redDot, sign, still, text, tint } from '../../ui/kit';

/** Width of an attribute. */
export const LINE = 138;

/**
 * Places the sign of attribute `i`, counted from 0, in a grid of two columns and two rows. For `i`
 * = 3 the column is 1 and the row is 1, so x is 38 + 168 = 206 and y is 701 + 36 = 737.
 */
const mark = (i: number) =>
  image('', { x: 38 + (i % 2) * 168, y: 701 + Math.floor(i / 2) * 36, width: 26, height: 26, ...still });
/**
 * Uses the same steps of 168 and 36 as `mark`, which keeps each text beside its sign.
 * ShenChongPanel doubles the width of the third text if there is no fourth: it then runs from 70
 * to 70 + 276 = 346 and still ends before the price group at 376.
 */
const line = (i: number) =>
  text({
    x: 70 + (i % 2) * 168,
    y: 698 + Math.floor(i / 2) * 36,
    width: LINE,
    height: 32,
    size: 19,
    bold: true,
    valign: 'middle',
  });

/** A pet in large, with its attributes and the next step for it. */
export const ShenChongPanelSkin = skin(640, 1136, {
  halo: image('245_json.halo', { x: 70, y: 140, width: 500, height: 500, alpha: 0.5, ...still }),
  figure: figure('', { x: 320, y: 366, scale: 0.86 }),

  plate: image('ui_json.plate', { x: 160, y: 82, width: 320, height: 58, ...still }),
  nameLb: outlined({ x: 150, y: 90, width: 340, height: 42, size: 32, ...centred }),
  nameLb0: outlined({ x: 150, y: 138, width: 340, height: 28, size: 19, color: tint.cream, ...centred }),
  lb1: outlined({
    lang: 1005712,
    x: 150,
    y: 138,
    width: 340,
    height: 28,
    size: 20,
    color: 0xffc0a8,
    ...centred,
  }),

  glow: figure('kelingyuanxing02', { x: 57, y: 217, scale: 0.9 }),
  gmPic: sign('245_json.btn_71', { lang: 1005764, x: 20, y: 180 }),
  shux: sign('245_json.doSum', { lang: 1005718, x: 20, y: 280 }),
  btn: sign('245_json.doChips', { lang: 1007726, x: 546, y: 180 }, { note: redDot(52, -2) }),
  ruleBtn: sign('245_json.doRules', { lang: 1007725, x: 546, y: 280 }),

  zdlBg: image('ui_json.plate', { x: 180, y: 586, width: 280, height: 52, ...still }),
  zdlPic: image('ui_json.power', { x: 206, y: 595, width: 74, height: 34, ...still }),
  zdl: bitmapLabel({ x: 288, y: 594, width: 170, height: 36, font: 'font1_fnt', valign: 'middle', ...still }),

  ground: panelBox(8, 636, 624, 156),
  shu: text({
    x: 40,
    y: 662,
    width: 316,
    height: 30,
    size: 21,
    bold: true,
    color: 0x8a4a22,
    valign: 'middle',
  }),
  sign1: mark(0),
  sign2: mark(1),
  sign3: mark(2),
  sign4: mark(3),
  shu1: line(0),
  shu2: line(1),
  shu3: line(2),
  shu4: line(3),
  lb0: text({ x: 370, y: 676, width: 240, height: 76, size: 26, bold: true, color: tint.bad, ...centred }),
  group3: group(
    { x: 376, y: 660, width: 240, height: 116, touchThrough: true },
    {
      bg: image('ui_json.ui_51', { width: 80, height: 80 }),
      pic: image('', { width: 80, height: 80 }),
      count: text({ x: -20, y: 80, width: 120, height: 28, size: 20, bold: true, ...centred }),
      btn1: mainButton({ x: 94, y: 20, width: 138 }, { note: redDot(118, -6) }),
    },
  ),
});
