import { button, group, image, label, list, part, skin } from '../../engine';
import type { RoleHead1 } from '../../heroes/RoleHead1';
import {
  closeButton,
  heading,
  hollow,
  mainButton,
  panelBox,
  plainButton,
  ribbon,
  shade,
  text,
  tint,
} from '../kit';

const WIDTH = 330;
const frame = {
  ground: image('ui_json.panel', { width: WIDTH, height: 230, slice: [40, 40, 40, 40] }),
  title: text({ x: 30, y: 20, width: 250, size: 24, bold: true, align: 'center' }),
  closeBtn: closeButton(286, -10),
  pic: image('', { x: 42, y: 72, width: 70, height: 70, touchEnabled: false }),
  nameLb: text({ x: 126, y: 68, width: 180, height: 84, size: 20, lineSpacing: 4, valign: 'middle' }),
};

export const GetGameTishiPanelSkin = skin(WIDTH, 230, {
  ...frame,
  head: part<RoleHead1>('RoleHead1', { x: 36, y: 60, scaleX: 0.8, scaleY: 0.8, visible: false }),
  btn: mainButton({ x: 95, y: 156, width: 140, height: 52 }),
});

export const GetGameTishiPanel1Skin = skin(WIDTH, 260, {
  ...frame,
  lv: label({ x: 42, y: 144, width: 70, size: 16, align: 'center', color: tint.inkSoft }),
  btn: mainButton({ x: 170, y: 160, width: 130, height: 50 }),
  btn1: plainButton({ x: 30, y: 160, width: 130, height: 50 }),
  lb: text({ x: 30, y: 212, width: 130, size: 14, align: 'center', color: tint.inkSoft }),
});

export const GetGameTishiPanel2Skin = skin(WIDTH, 230, {
  ...frame,
  btn: mainButton({ x: 80, y: 156, width: 170, height: 52 }),
});

export const FunRender1Skin = skin(120, 130, {
  btn: button('', {
    x: 14,
    width: 92,
    height: 92,
    labelStyle: { x: -14, y: 94, width: 120, height: 28, size: 20, bold: true, color: tint.cream, stroke: 3 },
  }),
});

export const FunOpenPanel1Skin = skin(640, 1136, {
  bg: shade(0.7),
  group: group(
    { width: 640, height: 1136 },
    {
      bar: hollow({ x: 60, y: 460, width: 520, height: 176 }),
      silk: ribbon(420, 360),
      openTitle: heading({ y: 428, text: '新功能开启' }),
      list: list({ y: 486, anchor: { centerX: 0 }, layout: { type: 'horizontal', gap: 20 } }),
      btn0: plainButton({ x: 120, y: 668 }),
      btn1: mainButton({ x: 235, y: 668, width: 170 }),
      cdLb: text({ x: 410, y: 684, width: 60, size: 26, bold: true, color: tint.gold }),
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
