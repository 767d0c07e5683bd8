import { image, list, type PartList, type Parts, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { entry, goodButton, heading, hollow, mainButton, plainButton, shade, text, tint } from '../../ui/kit';

/** The head of a page: its picture above the panel, and its name between them. */
const head = (page: number, top: number) => ({
  halo: image('ui_json.halo', { x: 160, y: top - 326, width: 320, height: 320, touchEnabled: false }),
  emblem: image(`242_json.emblem${page}`, { x: 210, y: top - 276, width: 220, height: 220 }),
  panel: image('ui_json.panel', { x: 30, y: top, width: 580, height: 960 - top }),
  silk: image('ui_json.ribbon', { x: 150, y: top - 22, width: 340, height: 58 }),
  title: heading({ lang: 1005400 + page, x: 150, y: top - 14, width: 340 }),
});

/** A page about something to do once, with a text, the reward and a button. `more` stands between them. */
const deed = <P extends PartList>(page: number, note: number, top: number, more: P) =>
  skin(640, 1136, {
    ...head(page, top),
    lb: text({ lang: note, x: 80, y: top + 62, width: 480, size: 22, lineSpacing: 8, align: 'center' }),
    ground: hollow({ x: 60, y: top + 126, width: 520, height: 122 }),
    list: list({ x: 60, y: top + 142 }),
    ...more,
    btn: mainButton({ x: 220, y: 852, width: 200 }),
  });

export const FucusPanelSkin = deed(2, 1005413, 550, {});
export interface DeedView extends Parts<typeof FucusPanelSkin> {}

/** Shows how to follow the account on the phone app's site. */
export const FollowGuideSkin = skin(640, 1136, {
  bg: shade(),
  pic: image('242_gz_png', { x: 60, y: 240, width: 520, height: 620 }),
  backBtn: plainButton({ lang: 1000003, x: 220, y: 890, width: 200 }),
});

/** The rewards stand in rows of three. */
export const MicroPanelSkin = deed(3, 1005412, 450, {
  list: list({ y: 592, layout: { type: 'tile', columns: 3, gapX: 10, gapY: 8 } }),
});

const field = (y: number) => hollow({ x: 110, y, width: 420, height: 50 });

export const RealNamePanelSkin = deed(4, 1005415, 410, {
  field: field(690),
  nameLb: entry({ prompt: '真实姓名', x: 128, y: 692, width: 384, height: 46 }),
  field0: field(758),
  cardLb: entry({ prompt: '身份证号', x: 128, y: 760, width: 384, height: 46, maxLength: 18 }),
});

const row = (y: number) => ({ x: 52, y, width: 536, height: 150 });
const claim = (y: number) => goodButton({ lang: 1006001, x: 430, y, width: 140, height: 56 });
const note = (y: number) =>
  text({ lang: 1005406, x: 430, y, width: 140, align: 'center', color: tint.inkSoft });
const rewards = (y: number) => list({ x: 76, y, scaleX: 0.8, scaleY: 0.8 });

/** One reward for each share, and another one for all five. */
export const SharePanelSkin = skin(640, 1136, {
  ...head(1, 370),
  bg1: image('ui_json.slip', row(430)),
  lb: text({ lang: 1005417, x: 76, y: 444, width: 480, bold: true }),
  lb1: text({ lang: 1005409, y: 446, size: 18, color: tint.inkSoft }),
  list: rewards(484),
  btn1: claim(494),
  note1: note(510),
  bg2: image('ui_json.slip', row(590)),
  lb0: text({ lang: 1005405, x: 76, y: 604, width: 480, bold: true }),
  lb2: text({ lang: 1005409, y: 606, size: 18, color: tint.inkSoft }),
  list0: rewards(644),
  btn2: claim(654),
  note2: note(670),
  count: text({ x: 80, y: 760, width: 480, size: 22, align: 'center' }),
  time: text({ x: 80, y: 794, width: 480, size: 20, align: 'center', color: tint.inkSoft }),
  btn: mainButton({ lang: 1005400, x: 220, y: 852, width: 200 }),
});

/** A figure points at the corner where the phone app has its menu. */
export const ShareGuideSkin = skin(640, 1136, {
  bg: shade(),
  share: figure('fengxiangxiaoren', { x: 490, y: 230, scale: 1.8 }),
  follow: figure('guanzhuxiaoren', { x: 490, y: 230, scale: 1.8 }),
  arrow: image('ui_json.up', { x: 566, y: 14, width: 52, height: 56, touchEnabled: false }),
});
