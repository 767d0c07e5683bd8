/*
 * Lays out the popups for guild work and the cells in their lists. The keys are the names under
 * which the classes reach their parts, so renaming one means changing the class as well. The two
 * job popups share jobParts, and each adds its own lower half. Sizes and places are in pixels,
 * measured from the corner of the popup or cell.
 */
import { button, group, image, list, part, skin, toggle } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  closeButton,
  goodButton,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  redDot,
  still,
  text,
  tint,
} from '../../ui/kit';
import { HallBar } from '../affairs/HallBar';

/**
 * The frame's parts get these names, so the job popups set their title through this.tetle.
 */
const names = { title: 'tetle', close: 'btn3', shade: 'bg1' } as const;

/**
 * Here the title is a fixed text. The closeButton stands after the spread frame, so it replaces a
 * btn3 from there. Three cells of 218 with gaps of 4 take 662, which puts the end of the list at
 * 916, above the frame's lower edge at 930.
 */
export const CountryWorkPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 6, y: 160, width: 628, height: 770 }, { ...names, lang: 1008426 }),
  btn3: closeButton(582, 144),
  plate: image('ui_json.label', { x: 236, y: 208, width: 168, height: 36 }),
  icon: image('work_png', { x: 222, y: 203, width: 46, height: 46 }),
  num: outlined({ x: 266, y: 208, width: 104, height: 36, size: 20, ...centred }),
  addBtn: button('btn_json.plus', { x: 374, y: 206, width: 40, height: 40 }),
  list: list({ x: 20, y: 254, layout: { type: 'vertical', gap: 4 } }),
});

/**
 * The workers have no place here, because it depends on the hall and is set while drawing. btn and
 * btn0 lie on the same spot, so the cell must show just one of them. The ribbon likewise overlaps
 * hourglass and time.
 */
export const CountryWorkRenderSkin = skin(600, 218, {
  bg: image('250_bg1_jpg', { width: 600, height: 218 }),
  worker0: figure(),
  worker1: figure(),
  worker2: figure(),
  plate: image('ui_json.label', { x: 8, y: 8, width: 250, height: 36, ...still }),
  nameLb: outlined({ x: 8, y: 8, width: 250, height: 36, ...centred }),
  lv: outlined({ x: 10, y: 184, width: 130, height: 26, size: 18, color: tint.gold, ...centred }),
  hp: part(HallBar, { x: 142, y: 184 }),
  running: outlined({ lang: 1006484, x: 432, y: 36, width: 154, height: 28, size: 18, ...centred }),
  hourglass: figure('', { x: 440, y: 84, scale: 0.5 }),
  time: outlined({ x: 464, y: 66, width: 124, height: 36, size: 24, valign: 'middle', color: tint.cream }),
  btn: mainButton({ x: 432, y: 116, width: 154 }, { note: redDot(136, -6) }),
  btn0: goodButton({ lang: 1006419, x: 432, y: 116, width: 154 }, { note: redDot(136, -6) }),
  tag: image('ui_json.ribbonJade', { x: 452, y: 70, width: 114, height: 38, ...still }),
  tagLb: outlined({ lang: 1008451, x: 452, y: 68, width: 114, height: 36, size: 18, ...centred }),
});

/**
 * A caption centred in the popup: 90 plus half of 460 is 320, the middle of the 640 wide skin.
 */
const line = (lang: number, y: number) =>
  text({ lang, x: 90, y, width: 460, height: 32, size: 22, bold: true, ...centred });

/** Width of the space in which a job's rewards are centred. */
export const REWARDS = 472;

/** The parts of a popup about a job: its length and its rewards. */
const jobParts = (caption: number) => ({
  ...popupFrame({ x: 60, y: 300, width: 520, height: 520 }, names),
  lb0: line(caption, 346),
  list0: list({ x: 98, y: 394, layout: { type: 'horizontal', gap: 12 } }),
  lb1: line(1006426, 484),
  ground: hollow({ x: 84, y: 522, width: REWARDS, height: 114 }),
  things: group({ x: 84, y: 534, touchThrough: true }, { list: list({}) }),
});

/**
 * btn1 has its label here, as it does the same for each job. Its middle is at 230 + 90 = 320, in
 * line with the frame.
 */
export const CountryWork1PanelSkin = skin(640, 1136, {
  ...jobParts(1006423),
  icon: image('work_png', { x: 230, y: 652, width: 46, height: 46 }),
  num: text({ x: 270, y: 656, width: 110, height: 40, size: 24, bold: true, ...centred }),
  addBtn: button('btn_json.plus', { x: 384, y: 654, width: 44, height: 44 }),
  btn1: mainButton({ lang: 1006425, x: 230, y: 722, width: 180 }),
});

/**
 * The buttons have no labels here, because these depend on the job's state and are set by
 * showButtons. That method also lines the buttons up again, so their x is just a starting value.
 * none fills the same area as ground.
 */
export const CountryWork2PanelSkin = skin(640, 1136, {
  ...jobParts(1006427),
  none: outlined({ lang: 1006480, x: 84, y: 522, width: REWARDS, height: 114, ...centred }),
  lb2: text({ lang: 1006476, x: 140, y: 656, width: 130, height: 40, align: 'right', valign: 'middle' }),
  hourglass: figure('', { x: 300, y: 676, scale: 0.5 }),
  time: text({ x: 330, y: 656, width: 180, height: 40, size: 26, bold: true, valign: 'middle' }),
  btn1: plainButton({ x: 130, y: 722, width: 170 }),
  btn0: mainButton({ x: 340, y: 722, width: 170 }),
});

/**
 * The ribbon sticks out of the cell by 8 on the right (50 + 98 against 140), which fits into the
 * gap of 12 between the cells of list0. The toggle takes no touches itself: a tap counts for the
 * list, and selected follows the chosen job.
 */
export const CountryNumRenderSkin = skin(140, 76, {
  btn: toggle('btn_json.tab', {
    y: 14,
    width: 140,
    height: 58,
    selected: 'btn_json.tabOn',
    labelStyle: { size: 24, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
    touchEnabled: false,
  }),
  tag: image('ui_json.ribbonJade', { x: 50, y: -4, width: 98, height: 30, ...still }),
  lb: outlined({ x: 50, y: -6, width: 98, height: 30, size: 16, ...centred }),
});
