/*
 * Lays out the popup of a single market task. A picture with spoken words comes first, then the
 * intro, two headed columns of goods, and the controls for the task's current stage. Controls of
 * different stages share the same space, so whoever fills the skin must hide those that do not
 * apply.
 */
import { group, image, label, list, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, goodButton, lineText, mainButton, popupFrame, still, tint } from '../../ui/kit';

/**
 * Leaves 40 points free on the right of the 640 as well.
 */
const [LEFT, WIDTH] = [40, 560];
/**
 * `btn2` spans x 232 to 408 and so overlaps both `btn0` (104 to 280) and `btn1` (360 to 536): show
 * it only while `taskProcGrp` is hidden. `askPic` likewise covers the same spot as `bar0`. Both
 * lists scroll only sideways. `taskProcGrp` has no offset, so its parts use the popup's own
 * coordinates, while those of `tpTimeGrp` count from y 730.
 */
export const ShiChangRandomTaskPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: LEFT, y: 216, width: WIDTH, height: 680 }),
  taskTitle: image('', { x: 240, y: 204, width: 160, height: 42, ...still }),
  ground: image('273_json.counter', { x: 58, y: 258, width: 524, height: 218, ...still }),
  taskRole: image('', { x: 70, y: 262, width: 190, height: 210, ...still }),
  taskTalk: label({
    ...{
      x: 284,
      y: 284,
      width: 270,
      height: 130,
      size: 21,
      color: tint.ink,
      lineSpacing: 8,
      valign: 'middle',
    },
    ...still,
  }),
  taskIntro: lineText({ x: 70, y: 490, width: 500, height: 40, size: 26, bold: true, ...centred }),
  line: image('ui_json.line', { x: 90, y: 534, width: 460, height: 6 }),
  tpLb0: lineText({ lang: 1008985, x: 74, y: 560, width: 120, bold: true, color: tint.inkSoft }),
  tpLb1: lineText({ lang: 1008986, x: 254, y: 560, width: 120, bold: true, color: tint.inkSoft }),
  askBg: image('ui_json.ui_51', { x: 72, y: 592, width: 90, height: 90, ...still }),
  askPic: image('', { x: 76, y: 596, width: 82, height: 82, ...still }),
  bar0: scroller({ x: 72, y: 592, width: 160, height: 96, canV: false }, { list0: list() }),
  bar1: scroller({ x: 252, y: 592, width: 320, height: 96, canV: false }, { list1: list() }),
  endTime: lineText({ x: 60, y: 700, width: 520, color: tint.good, ...centred }),
  taskProcGrp: group(
    { width: 640, height: 1136, touchThrough: true },
    {
      costBg: image('ui_json.label', { x: 110, y: 732, width: 164, height: 36, ...still }),
      costImg: image('', { x: 118, y: 732, width: 36, height: 36, ...still }),
      costNum: label({
        ...{ x: 158, y: 732, width: 108, height: 36, size: 19, color: tint.cream, ...centred },
        ...still,
      }),
      btn0: mainButton({ lang: 1008984, x: 104, y: 776, width: 176 }),
      btn1: goodButton({ lang: 1008983, x: 360, y: 776, width: 176 }),
    },
  ),
  tpTimeGrp: group(
    { y: 730, touchEnabled: false },
    {
      glass: figure('', { x: 252, y: 18, scale: 0.42 }),
      tpTime: lineText({ x: 276, y: 2, width: 160, height: 34, size: 24, bold: true }),
    },
  ),
  btn2: goodButton({ lang: 1008931, x: 232, y: 776, width: 176 }),
  timesLb: lineText({ x: 60, y: 848, width: 520, height: 24, size: 17, color: tint.inkSoft, ...centred }),
});
