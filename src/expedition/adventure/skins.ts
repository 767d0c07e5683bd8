/*
 * Lays out the whole tab of the adventure board: a strip with energy and pets on top, the board in
 * the middle, and the buttons below. The board's `ground` starts empty, and `role` and `lb2` lie
 * beside it in the same group, so they share its coordinates.
 */
import { button, group, image, list, scroller, skin, type Words } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, hollow, outlined, redDot, sign, still, tint } from '../../ui/kit';

/**
 * The three signs are 92 apart and 76 wide, which leaves gaps of 16. Each has a dot at its upper
 * right, 4 above the edge.
 */
const leads = (source: string, lang: Words, x: number) =>
  sign(`244_json.${source}`, { lang, x, y: 940, width: 76, height: 76 }, { note: redDot(54, -4) });

/**
 * The board has room for five by seven squares of 114 by 106, which take 570 by 742 of its 580 by
 * 748. `sunlight` lies over it and takes no touches, so that the squares can still be tapped.
 */
export const MaoXianPanelSkin = skin(640, 1136, {
  strip: hollow({ x: 14, y: 78, width: 612, height: 96 }),
  lb: outlined({
    x: 30,
    y: 86,
    width: 190,
    height: 36,
    size: 24,
    color: tint.gold,
    bold: true,
    valign: 'middle',
  }),
  power: image('244_json.energy', { x: 28, y: 128, width: 38, height: 38, ...still }),
  num: outlined({ x: 70, y: 128, width: 90, height: 38, size: 21, valign: 'middle' }),
  btn: button('btn_json.plus', { x: 160, y: 126, width: 40, height: 40 }),
  time: outlined({ x: 206, y: 128, width: 90, height: 38, size: 17, color: tint.gain, valign: 'middle' }),
  bar0: scroller(
    { x: 300, y: 94, width: 318, height: 66, canV: false },
    { list0: list({ layout: { type: 'horizontal', gap: 8 } }) },
  ),
  board: group(
    { x: 30, y: 184, width: 580, height: 748, touchThrough: true },
    {
      ground: group({ width: 580, height: 748, touchThrough: true }, {}),
      role: figure('', { scale: 0.62 }),
      lb2: outlined({
        width: 160,
        height: 30,
        size: 22,
        color: tint.gain,
        visible: false,
        ...centred,
        ...still,
      }),
    },
  ),
  sunlight: figure('yangguang01', { x: 320, y: 540, touchEnabled: false }),
  bag: leads('bag', 1001505, 24),
  rankBtn: leads('ranking', 1003500, 116),
  ruleBtn: leads('rules', 1002202, 208),
  backBtn: button('btn_json.bronze', {
    ...{ lang: 1005651, x: 452, y: 950, width: 170, height: 60 },
    labelStyle: { size: 22, bold: true, color: 0xfff8e6, stroke: 3, strokeColor: 0x5a3a1a },
  }),
});
