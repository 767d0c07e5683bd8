/*
 * Lays out two tips about skills on a panel of one width, with a margin of 36 that leaves 420 - 72
 * = 348 for the text.
 */
import { image, skin } from '../engine';
import { hollow, text, tint } from '../ui/kit';

const WIDTH = 420;
const IN = 36;
const ground = (height: number) => image('ui_json.panel', { width: WIDTH, height });
const inside = { x: IN, width: WIDTH - 2 * IN, size: 20 };
const headline = { ...inside, bold: true, color: tint.inkSoft };

export const RoleAllSkillTipSkin = skin(0, 0, {
  bg: ground(200),
  title: text({ ...inside, y: 32, size: 24, bold: true }),
  nameLb: text({ ...headline, y: 68 }),
  lab: text({ ...inside, y: 100, lineSpacing: 6 }),
});

/**
 * txt0, title1, ground1 and txt1 have no y here, so this layout alone does not stack them. ground1
 * reaches 8 beyond the text on both sides.
 */
export const RoleAllSkillTip1Skin = skin(0, 0, {
  bg: ground(360),
  pic: image('203_json.203_skill1', { x: IN, y: 34, width: 44, height: 26 }),
  nameLb: text({ x: IN + 54, y: 32, width: 290, size: 24, bold: true }),
  title0: text({ lang: 1001756, ...headline, y: 72 }),
  txt0: text({ ...inside, lineSpacing: 6 }),
  title1: text(headline),
  ground1: hollow({ x: IN - 8, width: WIDTH - 2 * IN + 16 }),
  txt1: text({ ...inside, lineSpacing: 6, color: tint.cream }),
});
