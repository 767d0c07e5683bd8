/*
 * Holds the layouts of the mine: one square, the main window, the question and the window for
 * striking. `SQUARE`, `ORE` and `TRACK` are exported because code that moves the parts needs the
 * same measures. Several parts have no place or size here and get them from the classes that use
 * them.
 */
import { button, group, image, list, skin } from '../../../engine';
import { figure } from '../../../ui/anim/Figure';
import {
  centred,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  shade,
  still,
  text,
  tickBox,
  tint,
} from '../../../ui/kit';
import { gallery, landFrame } from '../fieldSkin';

/**
 * Three columns with gaps of 6 take 3 * 188 + 2 * 6 = 576, which leaves 32 on either side of the
 * list in a window 640 wide. A change of the width upsets that unless the list moves too.
 */
export const SQUARE = { width: 188, height: 134 };
/** Where the ore stands in its square. */
export const ORE = { x: 32, y: 12 };
/**
 * Shared by the ground and the rock, so that the rock hides the whole square.
 */
const floor = { width: SQUARE.width, height: SQUARE.height };

/**
 * The pivot of `cover` is its middle, so that it pops and fades around it; the renderer puts it at
 * the middle of the square, as no x or y is given here. `pick` has to start hidden, because
 * `isDigging` reads its visibility. It turns around a point near its lower right corner, 84 of 96
 * both ways.
 */
export const ShiChangGame3Render1Skin = skin(SQUARE.width, SQUARE.height, {
  bg: image('273g3_json.g3_kdb1', floor),
  ore: image('273g3_json.g3_ore1', { ...ORE, width: 124, height: 114 }),
  shine: figure('', { x: SQUARE.width / 2, y: SQUARE.height / 2 }),
  cover: image('273g3_json.cover1', { ...floor, pivotX: floor.width / 2, pivotY: floor.height / 2 }),
  pick: image('273g3_json.pickaxe', {
    ...{ x: 150, y: 96, width: 96, height: 96, pivotX: 84, pivotY: 84, visible: false },
  }),
});

/**
 * `list` has no data and `tipsGrp` no state here: `showMine` fills the one and `showHint` decides
 * on the other. The hint is 300 wide at x 170, so it is centred.
 */
export const ShiChangGame3Skin = skin(640, 1136, {
  ...landFrame(gallery, {}),
  // Leaves room for notices above.
  strip: hollow({ x: 14, y: 120, width: 612, height: 54 }),
  power: image('273g3_json.energy', { x: 24, y: 125, width: 44, height: 44, ...still }),
  nlb1: outlined({ x: 74, y: 119, width: 180, height: 56, size: 22, valign: 'middle' }),
  count1: outlined({ x: 250, y: 119, width: 100, height: 56, size: 20, color: tint.gain, valign: 'middle' }),
  oreIcon: image('273g3_json.g3_ore1', { x: 380, y: 123, width: 52, height: 48, ...still }),
  count0: outlined({ x: 436, y: 119, width: 180, height: 56, size: 22, valign: 'middle' }),
  list: list({ x: 32, y: 184, layout: { type: 'tile', columns: 3, gapX: 6, gapY: 6 } }),
  tipsGrp: group(
    { x: 170, y: 532, ...still },
    {
      tipBg: image('ui_json.label', { width: 300, height: 64 }),
      tipPick: image('273g3_json.pickaxe', { x: 40, y: 32, width: 70, height: 70, pivotX: 35, pivotY: 35 }),
      tipLb: outlined({
        text: '点击岩石探查',
        x: 72,
        width: 220,
        height: 64,
        size: 26,
        color: tint.gold,
        ...centred,
      }),
    },
  ),
  foot: hollow({ x: 14, y: 1028, width: 612, height: 84 }),
  num2: outlined({ x: 36, y: 1028, width: 220, height: 84, size: 24, valign: 'middle' }),
  addBtn2: button('btn_json.plus', { x: 236, y: 1044, width: 52, height: 52 }),
  btn0: plainButton({ lang: 1009048, x: 410, y: 1038, width: 196, height: 64 }),
});

/** A question in the mine. It has a tick box if the player can skip it the next time. */
export const ShiChangGame3P2Skin = skin(640, 1136, {
  ...popupFrame(
    { x: 60, y: 360, width: 520, height: 360 },
    { title: 'tetle', close: 'cross', lang: 1001551 },
  ),
  txt: text({ x: 100, y: 416, width: 440, height: 134, lineSpacing: 8, ...centred }),
  btn: tickBox({ lang: 1001549, x: 236, y: 566, labelStyle: { color: tint.inkSoft } }),
  cancelBtn: plainButton({ lang: 1009169, x: 130, y: 622 }),
  sureBtn: mainButton({ x: 350, y: 622 }),
});

/** Length of the pointer's track, and how much larger it is drawn. */
export const TRACK = 350;
/**
 * The group is scaled as a whole, so the pointer and the zone are still placed in units of
 * `TRACK`. On the screen the track is 350 * 1.3 = 455 long and starts at 320 - 227.5 = 92.5.
 */
const ZOOM = 1.3;

/**
 * No x or y, because `show` in `ShiChangGame3P3` sets the height and centres as many marks as the
 * ore takes strokes.
 */
const mark = () => image('273g3_json.g3_icon2_1', { width: 52, height: 52 });

/**
 * The pivot of `ore` is near its foot, 250 of 275, so it swells upwards when struck. `db2` gets
 * its x and width from `swingOn` before each stroke. `db1` runs from -16 to 376: a pointer 10 wide
 * at x 350 ends at 360, which leaves 16 at both ends.
 */
export const ShiChangGame3Pop1Skin = skin(640, 1136, {
  bg: shade(0.78),
  lb0: outlined({
    ...{ lang: 1009030, x: 120, y: 150, width: 400, height: 70, size: 46, color: tint.gold, ...centred },
  }),
  lb1: outlined({ x: 120, y: 220, width: 400, height: 40, size: 26, ...centred }),
  icon0: mark(),
  icon1: mark(),
  icon2: mark(),
  scene: group(
    { width: 640, height: 1136, touchEnabled: false, touchChildren: false, touchThrough: true },
    {
      glow: image('ui_json.halo', {
        x: 390,
        y: 545,
        width: 420,
        height: 420,
        pivotX: 210,
        pivotY: 210,
        alpha: 0.7,
      }),
      ore: image('273g3_json.g3_ore1', { x: 390, y: 650, width: 300, height: 275, pivotX: 150, pivotY: 250 }),
      miner: figure('wakuangdaiji02', { x: 200, y: 600 }),
      praise: outlined({
        ...{ x: 390, y: 380, width: 300, height: 90, pivotX: 150, pivotY: 45, size: 60, ...centred },
        ...{ color: tint.gold, stroke: 8, visible: false },
      }),
    },
  ),
  pGrp: group(
    { x: 320 - (TRACK * ZOOM) / 2, y: 760, scaleX: ZOOM, scaleY: ZOOM, ...still },
    {
      db1: image('273g3_json.track', { x: -16, y: -6, width: TRACK + 42, height: 56 }),
      db2: image('273g3_json.zone', { y: 4, height: 36 }),
      point: image('273g3_json.pointer', { x: 0, y: -14, width: 10, height: 72 }),
    },
  ),
  lb2: outlined({ lang: 1009049, x: 60, y: 850, width: 520, height: 40, size: 24, ...centred }),
  backBtn: button('btn_json.back', { x: 291, y: 930, width: 58, height: 58 }),
});
