/*
 * Describes the contest's full pages as data: the main page, the rewards, the ranking, and the
 * steps of a duel from bans through the reveal to the line-ups. Each key becomes a part that the
 * page's class reaches by that name, so renaming a key breaks the code that uses it. Parts whose
 * content depends on the contest start hidden or as empty groups for the page to fill. Small
 * helpers keep repeated parts alike, such as `decision`, which gives the ban and line-up pages the
 * same time, confirm and wait parts.
 */
import { ranks } from '../../battle/lineup/skins';
import { MapBgPanel } from '../../battle/scene/MapBgPanel';
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { PaiHangLevelRender } from '../../social/rankings/PaiHangLevelRender';
import { PaiHangLevelRender1 } from '../../social/rankings/PaiHangLevelRender1';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  beyond,
  centred,
  heading,
  listBox,
  mainButton,
  outlined,
  plainButton,
  ribbon,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';

/**
 * Full length of the points bar in pixels. It is exported because `hp` has no width in the skin,
 * so code outside has to set one, and this is its upper limit. The background is 4 wider and
 * starts 2 further left, which leaves an edge of 2 on both sides.
 */
export const POINTS_BAR = 270;

/**
 * One row of small golden text. The rows on the right start at 90, 116, 142 and 168, exactly one
 * height of 26 apart, so a change of the height needs new positions too. With a width of 216 from
 * 420 they end at 636, just inside the canvas.
 */
const line = (x: number, y: number, width: number) =>
  outlined({ x, y, width, height: 26, size: 18, color: tint.gold, valign: 'middle' });

/**
 * The badge, the streak, the points bar and the ready chest start hidden, so nothing wrong shows
 * before the first answer has arrived. `fan` is an empty group over the upper 760 pixels. It comes
 * before the signs and the chest, which therefore lie above it, and `touchThrough` lets taps
 * between its children reach what is below. `closed` and `ready` share the same centre at 70, so
 * one can take the place of the other.
 */
export const FristZhdPanel1Skin = skin(640, 1136, {
  plate: image('ui_json.label', { x: 12, y: 88, width: 398, height: 108, ...still }),
  badge: image('265_json.duan1', { x: 20, y: 90, width: 100, height: 100, visible: false, ...still }),
  rankLb: outlined({ x: 128, y: 94, width: 130, height: 34, size: 25, color: tint.gold, valign: 'middle' }),
  streak: group(
    { x: 262, y: 96, visible: false, touchEnabled: false },
    {
      flame: image('265_json.streak', { width: 32, height: 32 }),
      streakLb: outlined({ x: 36, width: 100, height: 32, color: tint.lack, valign: 'middle' }),
    },
  ),
  hpBg: image('ui_json.barBg', { x: 126, y: 134, width: POINTS_BAR + 4, height: 24, ...still }),
  hp: image('ui_json.barGold', { x: 128, y: 136, height: 20, visible: false, ...still }),
  points: outlined({ x: 128, y: 134, width: POINTS_BAR, height: 24, size: 17, ...centred }),
  count: line(128, 162, 270),
  status: line(420, 90, 216),
  season: line(420, 116, 216),
  hours: line(420, 142, 216),
  hours1: line(420, 168, 216),
  fan: group({ width: 640, height: 760, touchThrough: true }, {}),
  ruleBtn: sign('265_json.rules', { lang: 1007911, x: 24, y: 746 }),
  logBtn: sign('265_json.log', { lang: 1007910, x: 118, y: 746 }),
  chest: group(
    { x: 486, y: 716, width: 140, height: 130 },
    {
      closed: image('265_json.265_34', { x: 20, width: 100, height: 92 }),
      ready: figure('bboxmc3', { x: 70, y: 52, visible: false }),
      chestLb: outlined({ x: -20, y: 96, width: 180, height: 28, size: 18, ...centred }),
    },
  ),
  search: outlined({ x: 320, y: 866, width: 240, height: 30, color: tint.gain, ...centred }),
  registerBtn: plainButton({ lang: 1007905, x: 84, y: 906, width: 210, height: 76 }),
  btn: mainButton({ lang: 1007904, x: 330, y: 906, width: 226, height: 76 }),
});

/** The rewards for points. */
export const FristZhdPanelSkin = skin(640, 1136, {
  plate: image('ui_json.slip', { x: 12, y: 88, width: 616, height: 132 }),
  pass: image('265_json.265_20', { x: 24, y: 94, width: 116, height: 116, touchEnabled: true }),
  points: text({ x: 152, y: 100, width: 300, size: 22, bold: true }),
  note: text({ x: 152, y: 134, width: 300, size: 19, color: tint.inkSoft, lineSpacing: 4 }),
  buyBtn: mainButton({ x: 462, y: 124, width: 152 }),
  ...listBox({ x: 12, y: 228, width: 616, height: 794 }, { layout: { type: 'vertical', gap: 0 } }),
});

/**
 * The first place is declared after the second and third, so it is drawn above them where they
 * meet. It also stands highest, at 92 against 132 and 156. The player's own row starts at 926,
 * below the list that ends at 912, and so stays in view while the list scrolls.
 */
export const FristZhdPhPanelSkin = skin(640, 1136, {
  second: part(PaiHangLevelRender1, { x: 18, y: 132 }),
  third: part(PaiHangLevelRender1, { x: 422, y: 156 }),
  first: part(PaiHangLevelRender1, { x: 220, y: 92 }),
  ...listBox({ x: 12, y: 460, width: 616, height: 452 }),
  own: part(PaiHangLevelRender, { x: 18, y: 926 }),
  rewardBtn: sign('265_json.rewards', { lang: 1007915, x: 548, y: 92 }),
});

/** The time left and the button to confirm. While the player waits for the opponent, another button takes its place. */
const decision = (lang: number, y: number) => ({
  time: outlined({ x: 120, y: y - 40, width: 400, height: 32, size: 22, color: tint.gain, ...centred }),
  btn: mainButton({ lang, x: 210, y, width: 220, height: 76 }),
  waitBtn: plainButton({ lang: 1007935, x: 210, y, width: 220, height: 76, enabled: false }),
});

/** The opponent's heroes, and fifteen cards to turn over. */
export const FristZhdXzPanelSkin = skin(640, 1136, {
  beyond: beyond('265_bg_jpg'),
  land: image('265_bg_jpg', { width: 640, height: 1136, ...still }),
  plate: image('ui_json.label', { x: 8, y: 16, width: 624, height: 96, ...still }),
  head: part(RoleHead1, { x: 14, y: 18, scaleX: 0.74, scaleY: 0.74 }),
  nameLb: outlined({ x: 116, y: 26, width: 300, height: 34, size: 24, valign: 'middle' }),
  zdl: outlined({ x: 116, y: 64, width: 300, height: 32, color: tint.gold, valign: 'middle' }),
  count: outlined({ x: 420, y: 16, width: 200, height: 96, size: 24, color: tint.gold, ...centred }),
  ground: image('ui_json.hollow', { x: 8, y: 118, width: 624, height: 146, ...still }),
  bar: scroller(
    { x: 16, y: 128, width: 608, height: 128, canV: false },
    { list: list({ scaleX: 0.63, scaleY: 0.63, layout: { type: 'horizontal', gap: 5 } }) },
  ),
  hint: outlined({ lang: 1007922, x: 40, y: 268, width: 560, height: 30, color: tint.cream, ...centred }),
  fan: group({ y: 0, width: 640, height: 860, touchThrough: true }, {}),
  call: figure('', { x: 320, y: 550 }),
  ...decision(1007936, 950),
});

/**
 * Caption of one side. Each caption starts 10 below the top of its ground (418 in 408, 650 in 640)
 * and ends 44 below it, which leaves 172 of the 216 pixels for that side's cards.
 */
const side = (y: number) => outlined({ x: 40, y, width: 560, height: 34, size: 24, ...centred });

/** The heroes that each side has banned. */
export const FristZhdRevealSkin = skin(640, 1136, {
  // The land of the next page. It loads while this one shows.
  next: part(MapBgPanel, {}),
  beyond: beyond('265_bg_jpg'),
  land: image('265_bg_jpg', { width: 640, height: 1136, ...still }),
  title: figure('jinyongbiaoti', { x: 320, y: 260 }),
  ground0: image('ui_json.hollow', { x: 12, y: 408, width: 616, height: 216, ...still }),
  name0: side(418),
  ground1: image('ui_json.hollow', { x: 12, y: 640, width: 616, height: 216, ...still }),
  name1: side(650),
  cards: group({ touchThrough: true }, {}),
  time: outlined({ x: 120, y: 880, width: 400, height: 32, size: 22, color: tint.gain, ...centred }),
});

/**
 * Power of one line-up, in the second row of its plate. The names above start at 886 and are 32
 * high, so this row follows directly at 918 and ends at 950, inside the plate that ends at 956.
 * Only `x` differs: 62 on the left, and 415 on the right to clear the head.
 */
const power = (x: number) =>
  outlined({ x, y: 918, width: 196, height: 32, size: 22, color: tint.gold, ...centred });

/** The line-ups of both players, ten heroes each. */
export const FristZhdSetPanelSkin = skin(640, 1136, {
  land: part(MapBgPanel, {}),
  silk: ribbon(40, 420),
  title: heading({ lang: '排兵布阵', x: 110, y: 48, width: 420 }),
  hint: outlined({ lang: '拖动武将，调整站位', x: 20, y: 104, width: 600, height: 30, ...centred }),
  countryBtn: button('btn_json.help', { x: 574, y: 44, width: 48, height: 48 }),
  rivals: ranks(328, 190),
  list: ranks(8, 190),
  plate0: image('ui_json.label', { x: 12, y: 880, width: 300, height: 76, ...still }),
  plate1: image('ui_json.label', { x: 328, y: 880, width: 300, height: 76, ...still }),
  lb0: outlined({ x: 62, y: 886, width: 196, height: 32, ...centred }),
  zdl: power(62),
  head: part(RoleHead1, { x: 332, y: 883, scaleX: 0.56, scaleY: 0.56 }),
  nameLb: outlined({ x: 406, y: 886, width: 214, height: 32, ...centred }),
  zdl0: power(415),
  ...decision(1007918, 1010),
});
