/*
 * Lays out the notices in the corner and the panels that announce new functions. The three notice
 * skins share one frame, which holds the same notice twice: a full sheet and a low slip for
 * crowded screens. Each skin adds its own buttons and fields to the sheet only. `SLIP` is exported
 * because the slip's place and size matter outside the skins too.
 */
import { button, group, image, list, type PartList, part, skin } from '../../engine';
import { RoleHead1 } from '../cells/RoleHead1';
import {
  closeButton,
  heading,
  hollow,
  mainButton,
  outlined,
  panelBox,
  plainButton,
  ribbon,
  shade,
  text,
  tint,
} from '../kit';

/**
 * The ground, title and close button follow this width, but other positions in the sheet are fixed
 * numbers and have to be adjusted by hand.
 */
const WIDTH = 336;
const LOW = 188;
/** Usual position of a slip, beside the window's name. */
export const SLIP = { x: 284, y: 8, width: 352, height: 52 };

/**
 * Builds both forms of a notice, with the slip hidden at first. `more` is spread last, so a part
 * with a name used here would replace the frame's own; the type parameter keeps the added parts
 * typed.
 */
const frame = <P extends PartList>(height: number, more: P) => ({
  sheet: group(
    { width: WIDTH, height },
    {
      ground: image('ui_json.panel', { width: WIDTH, height }),
      title: text({ x: 40, y: 26, width: WIDTH - 104, size: 21, bold: true }),
      closeBtn: closeButton(WIDTH - 46, -12),
      pic: image('', { x: 32, y: 58, width: 58, height: 58, touchEnabled: false }),
      nameLb: text({ x: 102, y: 54, width: 206, height: 66, size: 19, lineSpacing: 3, valign: 'middle' }),
      ...more,
    },
  ),
  slip: group(
    { width: SLIP.width, height: SLIP.height, visible: false },
    {
      slipBg: image('ui_json.slip', { width: SLIP.width, height: SLIP.height }),
      slipPic: image('', { x: 10, y: 6, width: 40, height: 40 }),
      slipLb: text({ y: 5, height: 40, lineSpacing: 2, valign: 'middle' }),
      arrow: image('btn_json.right', { x: 308, y: 8, width: 36, height: 36 }),
    },
  ),
});
/**
 * Centred in the sheet: (336 - 136) / 2 = 100. Two skins use it, so a change moves the button in
 * both.
 */
const action = mainButton({ x: 100, y: 122, width: 136, height: 46 });

export const GetGameTishiPanelSkin = skin(
  WIDTH,
  LOW,
  frame(LOW, {
    head: part(RoleHead1, { x: 18, y: 64, scaleX: 0.64, scaleY: 0.64, visible: false }),
    btn: action,
  }),
);

/**
 * Higher than the others to fit two buttons side by side, with `lb` directly below the left one,
 * which ends at 188.
 */
export const GetGameTishiPanel1Skin = skin(
  WIDTH,
  234,
  frame(234, {
    lv: text({ x: 16, y: 118, width: 90, size: 16, align: 'center', color: tint.inkSoft }),
    btn: mainButton({ x: 172, y: 142, width: 132, height: 46 }),
    btn1: plainButton({ lang: 1001897, x: 32, y: 142, width: 132, height: 46 }),
    lb: text({ x: 32, y: 190, width: 132, size: 14, align: 'center' }),
  }),
);

export const GetGameTishiPanel2Skin = skin(WIDTH, LOW, frame(LOW, { btn: action }));

/**
 * The label's x of -14 cancels the button's own 14, so long names can use the full 120 of the
 * cell, below the picture.
 */
export const FunRender1Skin = skin(120, 130, {
  btn: button('', {
    x: 14,
    width: 92,
    height: 92,
    labelStyle: { x: -14, y: 94, width: 120, height: 28, size: 20, bold: true, color: tint.cream, stroke: 3 },
  }),
});

/** The headline is a clip at y 686. */
export const FunOpenPanel1Skin = skin(640, 1136, {
  bg: shade(0.7),
  group: group(
    { width: 640, height: 1136, y: -170 },
    {
      bar: hollow({ x: 30, y: 748, width: 580 }),
      list: list({ y: 768, anchor: { centerX: 0 } }),
      btn0: plainButton({ x: 120 }),
      btn1: mainButton({ x: 235, width: 170 }),
      cdLb: outlined({ x: 416, width: 60, size: 26 }),
    },
  ),
});

export const FunOpenPanelSkin = skin(640, 1136, {
  group: group(
    { width: 640, height: 340, y: 380 },
    {
      box: panelBox(140, 30, 360, 280),
      silk: ribbon(10, 280),
      openTitle: heading({ y: 18, text: '新功能开启' }),
      note: text({ x: 170, y: 244, width: 300, size: 20, align: 'center' }),
    },
  ),
});
