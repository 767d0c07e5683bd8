/*
 * Lays out the overlay of a battle, the health bar of a boss and the panel for a great skill.
 * `BAR` is exported so that code which sets the widths of the bars uses the same full widths as
 * the layout. In `WarPanelSkin` the strip and the buttons share a group at y 860, and `TOP`
 * cancels that offset: `TOP + 8` lies 8 below the top of the skin. `hp1` has `scaleX` -1 at x 540,
 * so it reaches left to 344 and shrinks towards its outer edge.
 */
import { button, group, image, type LabelOptions, part, rect, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { centred, outlined, plainButton, tint } from '../../ui/kit';

/** Widths of full bars: the health of a side, one line of a boss's health, and a boss's fury. */
export const BAR = { side: 196, line: 351, fury: 161 };

/** y of the strip at the top, relative to the buttons at the bottom. */
const TOP = -860;
const middle = { valign: 'middle' } as const;

/**
 * Takes the box of the bar itself and adds a border of 3 on each side: 100, 92 with 196 by 16
 * becomes 97, 89 with 202 by 22. A mirrored bar must pass its left edge, so `hpBg1` gets 344 and
 * not 540.
 */
const ground = (x: number, y: number, width: number, height: number) =>
  image('ui_json.barBg', { x: x - 3, y: y - 3, width: width + 6, height: height + 6 });

/**
 * All three speed buttons lie at the same place, so one at a time should be visible. The position
 * of `factor` is relative to the button.
 */
const speed = (n: number) =>
  button(
    'btn_json.play',
    { x: 548, y: 168, width: 78, height: 78 },
    {
      factor: outlined({
        y: 52,
        width: 78,
        height: 28,
        size: 22,
        color: tint.gold,
        ...centred,
        text: `x${n}`,
      }),
    },
  );

/**
 * `options` is spread last, so a caller can override the height, size or alignment given here.
 */
const counter = (options: LabelOptions) => outlined({ height: 26, size: 18, ...middle, ...options });

/** The battle's overlay. It leaves the field free from y 150 to 1000. */
export const WarPanelSkin = skin(640, 1136, {
  pvp: group(
    { touchEnabled: false, touchChildren: false },
    {
      pvpBg: rect({ y: 46, width: 640, height: 104, color: 0x120a08, alpha: 0.5 }),
      head0: part(RoleHead1, { x: 0, y: 48, scaleX: 0.8, scaleY: 0.8 }),
      head1: part(RoleHead1, { x: 544, y: 48, scaleX: 0.8, scaleY: 0.8 }),
      nameLb0: outlined({ x: 100, y: 58, width: 200, height: 26, size: 19, ...middle }),
      nameLb1: outlined({ x: 340, y: 58, width: 200, height: 26, size: 19, align: 'right', ...middle }),
      hpBg0: ground(100, 92, BAR.side, 16),
      hpBg1: ground(344, 92, BAR.side, 16),
      hp0: image('ui_json.barJade', { x: 100, y: 92, width: BAR.side, height: 16 }),
      hp1: image('ui_json.barRed', { x: 540, y: 92, width: BAR.side, height: 16, scaleX: -1 }),
      rate0: outlined({ x: 100, y: 112, width: BAR.side, height: 24, size: 17, ...middle }),
      rate1: outlined({ x: 344, y: 112, width: BAR.side, height: 24, size: 17, align: 'right', ...middle }),
    },
  ),
  eft: figure('', { x: 320, y: 1045 }),
  group: group(
    { y: -TOP, touchThrough: true },
    {
      pve: group(
        { touchEnabled: false, touchChildren: false },
        {
          pveBg: image('ui_json.label', { x: 6, y: TOP + 52, width: 176, height: 62 }),
          countLb: counter({ x: 18, y: TOP + 56, width: 160 }),
          countLb2: counter({ x: 18, y: TOP + 82, width: 160 }),
          lootBg: image('ui_json.label', { x: 506, y: TOP + 8, width: 126, height: 36 }),
          loot: figure('diaoluobx01', { x: 524, y: TOP + 30, scale: 0.42 }),
          countLb0: counter({ x: 556, y: TOP + 13, width: 70, color: tint.gold }),
        },
      ),
      titleBg: image('ui_json.label', { x: 6, y: TOP + 8, width: 240, height: 36, touchEnabled: false }),
      nameLb: outlined({
        x: 12,
        y: TOP + 11,
        width: 228,
        height: 30,
        size: 18,
        color: tint.gold,
        ...centred,
      }),
      timeBg: image('ui_json.label', { x: 262, y: TOP + 6, width: 116, height: 38, touchEnabled: false }),
      timeLb: outlined({ x: 262, y: TOP + 11, width: 116, height: 28, size: 22, ...centred }),
      exitBtn: button('btn_json.back', { x: 14, y: 168, width: 78, height: 78 }),
      zhdBtn: plainButton({ x: 240, y: 180, lang: 1001019 }),
      jiasuBtn1: speed(1),
      jiasuBtn2: speed(2),
      jiasuBtn3: speed(3),
    },
  ),
});

const LINES = ['barRed', 'barGold', 'barJade', 'barBlue', 'bar'] as const;
/** Picture for a line of a boss's health. The colours repeat after five lines. */
export const lineArt = (line: number): string => `ui_json.${LINES[line % LINES.length]}`;

/**
 * One box for the ground, the two lines, `hp5` and the text, so that they stay exactly on top of
 * each other when it is moved.
 */
const lineAt = { x: 84, y: 34, height: 22 };
/**
 * `hp5` comes between `below` and `front`, so its pale strip shows where it is longer than
 * `front`. Both start with width 0 and get their length at run time. `rate` has its pivot in the
 * middle of its 60 by 30 box, so 396, 18 is its centre, and scaling would leave it in place.
 */
export const WarBossHpSkin = skin(440, 92, {
  ground: image('ui_json.hollow', { width: 440, height: 92 }),
  frame: image('ui_json.ui_55', { x: 4, y: 8, width: 76, height: 76 }),
  pic: image('', { x: 4, y: 8, width: 76, height: 76 }),
  typePic: image('', { x: 84, y: 5, width: 26, height: 26 }),
  country: image('', { x: 112, y: 4, width: 24, height: 28 }),
  nameLb: outlined({ x: 140, y: 4, width: 210, height: 28, size: 19, ...middle }),
  hpBg: ground(lineAt.x, lineAt.y, BAR.line - 4, lineAt.height),
  below: image('', { ...lineAt, width: BAR.line - 4 }),
  hp5: rect({ ...lineAt, width: 0, color: 0xfff3c4, alpha: 0.85 }),
  front: image('', { ...lineAt, width: 0 }),
  hp: outlined({ ...lineAt, width: BAR.line - 4, size: 15, ...centred }),
  rate: outlined({
    x: 396,
    y: 18,
    width: 60,
    height: 30,
    pivotX: 30,
    pivotY: 15,
    size: 24,
    color: tint.gold,
    ...centred,
  }),
  energyBg: ground(84, 66, BAR.fury, 9),
  energy: image('ui_json.barGold', { x: 84, y: 66, width: 0, height: 9 }),
});

/**
 * `pic1` has its pivot at half its height of 96, so a `scaleY` that grows from 0 to 1 opens it up
 * and down from y 282. `pic` sticks out 12 on both sides of the skin: with the panel at x -356 its
 * right edge is at -12, still off the stage.
 */
export const WarSkillPanelSkin = skin(332, 380, {
  mc: figure('', { x: 166, y: 190, scale: 0.6 }),
  pic: image('', { x: -12, y: 70, width: 356, height: 240 }),
  pic1: image('', { x: 6, y: 282, width: 320, height: 96, pivotY: 48 }),
});
