/*
 * Lays out the trial's window: stage buttons on top, then the guild's boss with its ranking and
 * signs, and the player's own bosses below. The window reaches parts inside a scroller or group
 * directly, such as `stages` or `hpMask`, so their names have to be unique across the whole skin.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, hollow, mainButton, outlined, redDot, sign, still, tint } from '../../ui/kit';
import { CountryTrialRender } from './CountryTrialRender';
import { HEALTH, health } from './cellSkins';

/**
 * The result serves as the sign's options, and its `source` is also passed to `sign` on its own.
 */
const way = (picture: string, lang: number, y: number) => ({
  lang,
  x: 556,
  y,
  source: `252_json.${picture}`,
});
/**
 * The signs stand 94 pixels apart, from 158 down to 346.
 */
const [rewards, tasks, rules] = [
  way('rewards', 1009208, 158),
  way('tasks', 1009202, 252),
  way('rules', 1002202, 346),
];

/**
 * Some sizes here belong to rules elsewhere. `rankBar` is 261 high for nine rows of 29, and
 * `rankBg` begins at 62 for a single row; the window sets both anew. The guild's health bar is 358
 * wide with its border and starts at 151, which centres it on the boss at x = 330. The own bosses
 * are 202 wide and 207 apart, so gaps of 5 pixels remain.
 */
export const CountryTrialModuleSkin = skin(640, 1136, {
  bar: scroller(
    { x: 8, y: 88, width: 624, height: 60, canV: false },
    { stages: list({ y: 6, layout: { type: 'horizontal', gap: 1 } }) },
  ),
  boss: figure('', { x: 330, y: 566, scale: 1.32, mirrored: true, touchEnabled: true }),
  beaten: image('ui_json.beaten', { x: 230, y: 420, width: 200, height: 96, ...still }),
  guildLb: outlined({ lang: '公会Boss', x: 250, y: 186, width: 290, height: 28, size: 18, ...centred }),
  rankBg: hollow({ x: 8, y: 152, width: 234, height: 62, alpha: 0.8 }),
  rankLb: outlined({
    lang: 1009207,
    x: 8,
    y: 154,
    width: 234,
    height: 30,
    size: 18,
    color: tint.gold,
    ...centred,
  }),
  rankBar: scroller(
    { x: 14, y: 186, width: 222, height: 261, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 0 } }) },
  ),
  none: outlined({
    lang: 1001826,
    x: 8,
    y: 182,
    width: 234,
    height: 30,
    size: 17,
    bold: false,
    ...centred,
    ...still,
  }),
  diffLb: outlined({ x: 250, y: 154, width: 290, height: 32, size: 22, color: tint.cream, ...centred }),
  gift: sign(rewards.source, rewards),
  task: sign(tasks.source, tasks, { note: redDot(54, -4) }),
  rule: sign(rules.source, rules),
  plate: image('ui_json.plate', { x: 130, y: 622, width: 400, height: 50, ...still }),
  bossLb: outlined({
    x: 130,
    y: 624,
    width: 400,
    height: 44,
    size: 24,
    color: tint.gold,
    ...centred,
    ...still,
  }),
  health: group({ ...still }, health(151, 668, HEALTH.guild, 20)),
  btn: mainButton({ lang: 1001801, x: 240, y: 700, width: 180, height: 64 }),
  num: outlined({ x: 430, y: 714, width: 150, height: 36, size: 20, ...centred }),
  addBtn: button('btn_json.plus', { x: 584, y: 710, width: 44, height: 44 }),
  ownLb: outlined({
    lang: '个人Boss',
    x: 20,
    y: 774,
    width: 600,
    height: 32,
    size: 22,
    color: tint.gold,
    ...centred,
  }),
  boss0: part(CountryTrialRender, { x: 12, y: 812 }),
  boss1: part(CountryTrialRender, { x: 219, y: 812 }),
  boss2: part(CountryTrialRender, { x: 426, y: 812 }),
});
