/*
 * Lays out the page of the timed tasks and one row of its list. The keys become the fields that
 * the panel and the row class use, so renaming a part here means renaming it there. Several parts
 * overlap on purpose, and the drawing code decides which of them is visible.
 */
import { image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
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

/** The x positions of a task's two rewards. */
const [FIRST, SECOND] = [278, 370];
/**
 * Captions stand on the page while rewards stand in a row, so the 18 of the scroller's x is added.
 * The 10 taken off widens the caption to the left of the reward: for 278 it starts at 286 and is
 * centred on 336.5.
 */
const caption = (x: number, lang: number) =>
  outlined({ lang, x: 18 + x - 10, y: 278, width: 101, height: 26, size: 17, ...centred, color: tint.gold });

/**
 * `btn` and `btn0` have the same position and label. The panel shows `btn0` while a refresh is
 * free and `btn` when it costs gold.
 */
export const TimetaskPanelSkin = skin(640, 1136, {
  bubble: image('ui_json.bubble', { x: 222, y: 92, width: 400, height: 94 }),
  envoy: figure('xunyu_l', { x: 116, y: 236, scale: 0.5 }),
  lb: text({ x: 246, y: 100, width: 356, height: 70, size: 20, valign: 'middle' }),
  time: outlined({ x: 234, y: 204, width: 230, height: 30, size: 20, valign: 'middle', color: tint.cream }),
  lb1: outlined({ x: 440, y: 246, width: 184, height: 26, size: 17, ...centred, color: tint.gain }),
  btn: mainButton({ lang: 1005903, x: 462, y: 190, width: 140, height: 56 }),
  btn0: mainButton({ lang: 1005903, x: 462, y: 190, width: 140, height: 56 }),
  gold: image('gold_png', { x: 494, y: 246, width: 28, height: 28, ...still }),
  cost: outlined({ x: 526, y: 246, width: 80, height: 28, size: 19, valign: 'middle' }),
  ground: hollow({ x: 12, y: 272, width: 616, height: 842 }),
  note: caption(FIRST, 1005905),
  note0: caption(SECOND, 1005906),
  bar: scroller(
    { x: 18, y: 308, width: 604, height: 798, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
  none: nothing(560),
});

/**
 * Touches go to the cell as a whole, not to its children, and the row listens for taps on the
 * cell.
 */
const reward = (x: number) =>
  part(BossRWRender, { x, y: 36, scaleX: 0.9, scaleY: 0.9, touchChildren: false });

/**
 * The width of 604 equals that of the scroller on the page. `hp` is 220 wide when full, which must
 * stay equal to `BAR` in the panel, and it lies 2 inside `barBg` on each side.
 */
export const TimetaskRenderSkin = skin(604, 152, {
  bg: image('ui_json.slip', { width: 604, height: 152 }),
  quality: image('259_json.259_12', { x: 14, y: 12, width: 42, height: 42 }),
  nameLb: text({ x: 62, y: 20, width: 200, size: 23, bold: true }),
  intro: text({ x: 20, y: 62, width: 246, size: 19, color: tint.inkSoft }),
  barBg: image('ui_json.barBg', { x: 18, y: 112, width: 224, height: 22 }),
  hp: image('ui_json.barJade', { x: 20, y: 114, width: 220, height: 18 }),
  rateLb: outlined({ x: 18, y: 112, width: 224, height: 22, size: 16, ...centred }),
  first: reward(FIRST),
  second: reward(SECOND),
  firstDone: image('ui_json.check', { x: FIRST + 20, y: 56, width: 42, height: 42, ...still }),
  secondDone: image('ui_json.check', { x: SECOND + 20, y: 56, width: 42, height: 42, ...still }),
  bg1: image('ui_json.lock', { x: SECOND + 22, y: 54, width: 38, height: 44, ...still }),
  btn: goodButton({ lang: 1005904, x: 464, y: 46, width: 128 }),
  goBtn: plainButton({ lang: 1005902, x: 464, y: 46, width: 128 }),
});
