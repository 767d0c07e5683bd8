import { group, image, list, type Parts, part, scroller, skin, type Words } from '../../engine';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  entry,
  goodButton,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  sign,
  text,
  tint,
} from '../../ui/kit';

/** The parts that all rows of `PlayerRow` have. The buttons of a row go on its right. */
export const playerRowParts = () => ({
  bg: image('ui_json.slip', { width: 604, height: 132 }),
  head: part(RoleHead1, { x: 12, y: 8, scaleX: 0.95, scaleY: 0.95 }),
  nameLb: text({ x: 140, y: 20, width: 210, size: 24, bold: true }),
  power: image('ui_json.power', { x: 138, y: 56, width: 54, height: 24 }),
  zdl: text({ x: 200, y: 56, width: 150, bold: true, color: tint.accent }),
  state: text({ x: 140, y: 92, width: 210, size: 18 }),
});

const PlayerRowSkin = skin(604, 132, playerRowParts());
export interface PlayerRowView extends Parts<typeof PlayerRowSkin> {}

/** A list of players from `top` to `bottom`. */
const players = (top: number, bottom: number) => ({
  ground: hollow({ x: 12, y: top, width: 616, height: bottom - top }),
  bar: scroller(
    { x: 18, y: top + 8, width: 604, height: bottom - top - 16, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
});

/** What an empty list shows: a text, and what the player can do about it. */
const nobody = (lang: Words) =>
  group(
    { y: 440, width: 640, height: 200, touchEnabled: false, visible: false },
    {
      cloud: image('ui_json.nothing', { x: 200, width: 240, height: 150 }),
      tips1: outlined({ lang, x: 60, y: 160, width: 520, align: 'center', color: tint.cream }),
    },
  );

const line = (x: number, y: number, align: 'left' | 'center' | 'right' = 'left') =>
  outlined({ x, y, width: 280, size: 20, align });

export const FriendPanelSkin = skin(640, 1136, {
  count: line(30, 92),
  count1: line(330, 92, 'right'),
  ...players(126, 930),
  none: nobody('到「添加」页，结识并肩作战的好友'),
  count0: line(180, 940, 'center'),
  btn: plainButton({ lang: 1003841, x: 120, y: 968, width: 180 }),
  btn3: goodButton({ lang: 1003839, x: 340, y: 968, width: 180 }),
});

export const FriendRenderSkin = skin(604, 132, {
  ...playerRowParts(),
  btn0: sign('224_json.profile', { lang: 1003817, x: 352, y: 24 }),
  btn1: sign('224_json.chat', { lang: 1003823, x: 434, y: 24 }),
  btn2: sign('224_json.receive', { lang: '领取', x: 516, y: 24 }),
  btn3: sign('224_json.send', { lang: '赠送', x: 516, y: 24 }),
});

/** One publisher in Japan forbids applications to players whom the player has blocked. */
const NO_BLOCKED = 'ブラックリストに登録中のプレイヤーには申請できません。';

export const FriendAddPanelSkin = skin(640, 1136, {
  lb1: outlined({ lang: 1003826, x: 30, y: 106, width: 130 }),
  field: hollow({ x: 150, y: 94, width: 320, height: 48 }),
  nameLb: entry({ lang: 1003829, x: 166, y: 96, width: 290, height: 44 }),
  findBtn: mainButton({ lang: 1003827, x: 484, y: 90, width: 136, height: 56 }),
  ...players(156, 950),
  none: nothing(440),
  note: outlined({ text: NO_BLOCKED, x: 20, y: 924, width: 600, size: 18, align: 'center', visible: false }),
  changeBtn: plainButton({ lang: 1003811, x: 120, y: 962, width: 180 }),
  onekeyBtn: goodButton({ lang: 1003812, x: 340, y: 962, width: 180 }),
  onekeyBtn0: goodButton({ lang: 1003844, x: 340, y: 962, width: 180, enabled: false }),
});

export const FriendAddRenderSkin = skin(604, 132, {
  ...playerRowParts(),
  btn: mainButton({ lang: 1003807, x: 444, y: 36, width: 140 }),
  btn0: plainButton({ lang: 1003810, x: 444, y: 36, width: 140, enabled: false }),
});

export const FriendApplyPanelSkin = skin(640, 1136, {
  count: line(30, 92),
  ...players(126, 950),
  tipsGrp: nobody(1009052),
  btn2: plainButton({ lang: 1003815, x: 120, y: 962, width: 180 }),
  btn1: goodButton({ lang: 1003816, x: 340, y: 962, width: 180 }),
});

export const FriendApplyRenderSkin = skin(604, 132, {
  ...playerRowParts(),
  btn2: plainButton({ lang: 1003813, x: 352, y: 38, width: 114, height: 56 }),
  btn1: goodButton({ lang: 1003814, x: 474, y: 38, width: 114, height: 56 }),
});

/**
 * The parts of a popup that invites friends. `head` is the height kept free above the list; `lang` has the texts of
 * the heading and of the button for all.
 */
export const inviteParts = (lang: { title: number; all: number }, head = 0) => ({
  ...popupFrame({ x: 6, y: 150, width: 620, height: 850 }, { lang: lang.title }),
  ground: hollow({ x: 22, y: 204 + head, width: 588, height: 694 - head }),
  bar: scroller(
    { x: 28, y: 210 + head, width: 576, height: 682 - head, canH: false },
    // The rows were made for a whole screen, and are a little wider than a popup.
    { list: list({ layout: { type: 'vertical', gap: 4 }, scaleX: 0.953, scaleY: 0.953 }) },
  ),
  none: nothing(440),
  btn: goodButton({ lang: lang.all, x: 220, y: 912, width: 200 }),
});

export const InvitePanelSkin = skin(640, 1136, inviteParts({ title: 1001866, all: 1001869 }));

export const InviteRenderSkin = skin(604, 132, {
  ...playerRowParts(),
  btn: mainButton({ lang: 1007717, x: 444, y: 36, width: 140 }),
  btn0: plainButton({ lang: 1007718, x: 444, y: 36, width: 140, enabled: false }),
});
