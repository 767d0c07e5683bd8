import { image, skin } from '../engine';
import { hollow, text, tint } from '../ui/kit';

const WIDTH = 400;
const ground = (height: number) => image('ui_json.panel', { width: WIDTH, height, slice: [40, 40, 40, 40] });
const body = { x: 34, width: WIDTH - 68, size: 20, lineSpacing: 6 };

export const RoleAllSkillTipSkin = skin(0, 0, {
  bg: ground(200),
  title: text({ x: 30, y: 26, width: WIDTH - 60, size: 24, bold: true }),
  nameLb: text({ x: 30, y: 62, width: WIDTH - 60, size: 20, color: tint.inkSoft }),
  lab: text({ ...body, x: 30, width: WIDTH - 60, y: 94 }),
});

export const RoleAllSkillTip1Skin = skin(0, 0, {
  bg: ground(360),
  pic: image('203_json.203_skill1', { x: 28, y: 28, width: 44, height: 26 }),
  nameLb: text({ x: 82, y: 26, width: 290, size: 24, bold: true }),
  title0: text({ x: 30, y: 66, width: WIDTH - 60, size: 20, bold: true, color: tint.inkSoft }),
  txt0: text(body),
  title1: text({ x: 30, width: WIDTH - 60, size: 20, bold: true, color: tint.inkSoft }),
  ground1: hollow({ x: 24, width: WIDTH - 48 }),
  txt1: text({ ...body, color: tint.cream }),
});
