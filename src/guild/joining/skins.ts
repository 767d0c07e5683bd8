/*
 * Holds the layouts for a guild in the list, a member row, the popup with a guild's members and a
 * popup with a text entry and a cost. Render and panel classes take the types of their parts from
 * these objects, so a part's name here is also the field's name there. `memberParts` is made to be
 * shared by several row skins, and `MemberRow` relies on its `post` and `nameLb`.
 */
import { button, group, image, label, list, rect, scroller, skin } from '../../engine';
import { playerRowParts } from '../../social/friends/skins';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  entry,
  goodButton,
  hollow,
  lineText,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  sheet,
  still,
  text,
  tint,
} from '../../ui/kit';

/**
 * Lines at 46, 72 and 98 are 26 apart and 24 high, so 2 stay free between them.
 */
const line = (y: number) => lineText({ x: 122, y, width: 170, height: 24, size: 18 });

/**
 * `leader` has no figure and `applyBtn` no text here, because `CountryMainRender.draw` sets both
 * for the guild it shows.
 */
export const CountryMainRenderSkin = skin(302, 204, {
  bg: sheet({ width: 302, height: 204 }),
  ground: image('6_json.yard', { x: 8, y: 44, width: 106, height: 150, ...still }),
  frame: rect({ x: 10, y: 46, width: 102, height: 146, ...still }),
  portrait: group({ mask: 'frame', ...still }, { leader: figure('', { x: 58, y: 140, scale: 0.8 }) }),
  badge: image('6_json.level', { x: 6, y: 2, width: 48, height: 48, ...still }),
  lv: outlined({ x: 6, y: 2, width: 48, height: 48, size: 20, ...centred }),
  nameLb: text({ x: 60, y: 8, width: 234, height: 32, size: 23, bold: true, valign: 'middle' }),
  num: line(46),
  limit: line(72),
  server: line(98),
  btn: plainButton({ lang: 1008438, x: 120, y: 140, width: 82, height: 50, labelStyle: { size: 20 } }),
  applyBtn: goodButton({ x: 206, y: 140, width: 88, height: 50, labelStyle: { size: 20 } }),
});

/** The parts of a `MemberRow`: the post stands before the name. The buttons of a row go below the two. */
export const memberParts = () => ({
  ...playerRowParts(),
  nameLb: text({ x: 140, y: 20, width: 340, size: 24, bold: true }),
  post: text({ x: 140, y: 20, width: 110, size: 20, bold: true }),
});

/**
 * `post` and `nameLb` both start at x 140. `MemberRow.draw` moves the name: a post 60 wide puts it
 * at 140 + 60 + 4 = 204, and without a post it stays at 140.
 */
export const CountryXqRenderSkin = skin(604, 132, memberParts());

/** Rows that were made for a page are a little smaller in a popup. */
export const within = { scaleX: 0.98, scaleY: 0.98 };

/**
 * A row of 604 at scale 0.98 is 591.92 wide and just fits the bar's 592.
 */
export const CountryXqPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 6, y: 170, width: 628, height: 800 }, { close: 'btn', shade: 'bg1' }),
  num: text({ x: 30, y: 222, width: 580, align: 'center', size: 20 }),
  ground: hollow({ x: 22, y: 256, width: 596, height: 690 }),
  bar: scroller(
    { x: 24, y: 262, width: 592, height: 678, canH: false },
    { list: list({ ...within, layout: { type: 'vertical', gap: 4 } }) },
  ),
});

/**
 * `cost`, `num` and `sureBtn` have their middle at x 320, like the frame: 275 + 45, 220 + 100 and
 * 225 + 95.
 */
export const CountryChJPanelSkin = skin(640, 1136, {
  ...popupFrame(
    { x: 50, y: 320, width: 540, height: 430 },
    { title: 'tetle', close: 'cancelBtn', shade: 'bg1', lang: 1008407 },
  ),
  ground: hollow({ x: 100, y: 394, width: 440, height: 60 }),
  text: entry({ lang: 1008450, x: 120, y: 396, width: 350, height: 56, size: 24 }),
  btn: button('6_json.close', { x: 488, y: 404, width: 40, height: 40 }),
  txt: text({ x: 100, y: 462, width: 440, size: 18, align: 'center', color: tint.inkSoft }),
  cost: group(
    { x: 275, y: 506, width: 90, height: 90 },
    {
      itembg: image('ui_json.ui_51', { width: 90, height: 90 }),
      pic: image('', { width: 90, height: 90 }),
    },
  ),
  num: label({ x: 220, y: 602, width: 200, size: 22, bold: true, color: tint.ink, align: 'center' }),
  sureBtn: mainButton({ lang: 1008410, x: 225, y: 652, width: 190 }),
});
