/*
 * Describes three screens of 640 by 1136: a lobby with a table, the view of a game's result, and a
 * popup with rewards. Parts are known to their owners by key, so renaming one breaks the code that
 * reads it. Positions are absolute except inside a `group`, where they count from the group's
 * corner.
 */
import { button, group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  outlined,
  panelBox,
  plainButton,
  popupFrame,
  still,
  text,
  tint,
} from '../../ui/kit';
import { clearing, landFrame } from './fieldSkin';
import { OwnPlace } from './ShiChangGame1Render2';

/**
 * Heads a column of the table. The captions end at 322 + 30 = 352, just above the scroller at 358,
 * so a taller caption would run into the rows.
 */
const column = (x: number, width: number, lang: number) =>
  text({ lang, x, y: 322, width, height: 30, size: 20, bold: true, color: tint.inkSoft, ...centred });

/**
 * The own row starts at 852, ten below the scroller's end at 358 + 484 = 842, and shares its x of
 * 42 so that the columns line up. The plus button closes the tries field exactly: 300 + 50 equals
 * 60 + 290. `none` starts hidden and has to be switched on when the table is empty.
 */
export const ShiChangGame1Pop1Skin = skin(640, 1136, {
  ...landFrame(clearing, {}),
  actor: figure('', { x: 320, y: 254, scale: 0.92 }),
  ruleBtn: button('btn_json.help', { x: 574, y: 80, width: 54, height: 54 }),
  box: panelBox(20, 292, 600, 668),
  conLb0: column(42, 94, 1009043),
  conLb1: column(146, 240, 1009044),
  chLb: column(446, 150, 1009029),
  bar: scroller(
    { x: 42, y: 358, width: 556, height: 484, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 2 } }) },
  ),
  none: image('ui_json.nothing', { x: 200, y: 500, width: 240, height: 150, visible: false, ...still }),
  own: part(OwnPlace, { x: 42, y: 852 }),
  triesBg: hollow({ x: 60, y: 970, width: 290, height: 50 }),
  tries: outlined({ x: 70, y: 970, width: 226, height: 50, size: 22, ...centred }),
  addBtn: button('btn_json.plus', { x: 300, y: 970, width: 50, height: 50 }),
  btn0: goodButton({ lang: 1009168, x: 404, y: 966, width: 176, height: 58 }),
  btn: mainButton({ lang: 1009031, x: 200, y: 1034, width: 240, height: 82, labelStyle: { size: 30 } }),
});

/**
 * These four helpers make the pieces of a score row. They are functions, so each row gets
 * descriptors of its own.
 */
const plate = () => image('ui_json.slip', { width: 480, height: 72 });
const name = (lang: number) =>
  text({ lang, x: 34, width: 220, height: 72, size: 26, bold: true, valign: 'middle' });
const coin = () => image('lc_jf_png', { x: 274, y: 12, width: 48, height: 48 });
const points = () =>
  text({ x: 322, width: 140, height: 72, size: 38, bold: true, color: tint.accent, ...centred });

/**
 * The score rows start at 442 and 524, which leaves a gap of 10 between plates 72 high. `best` and
 * `noRewards` start hidden, so the owner has to show them when they apply. The reward list scrolls
 * sideways only.
 */
export const ShiChangGame1Pop2Skin = skin(640, 1136, {
  ...landFrame(clearing, {}),
  ruleBtn: button('btn_json.help', { x: 574, y: 80, width: 54, height: 54 }),
  over: figure('', { x: 320, y: 290 }),
  goesOn: outlined({
    text: '游戏仍在进行',
    y: 256,
    width: 640,
    height: 70,
    size: 48,
    color: tint.gold,
    ...centred,
  }),
  box: panelBox(50, 402, 540, 470),
  show0: group(
    { x: 80, y: 442, ...still },
    { plate0: plate(), conLb1: name(1009046), coin1: coin(), num1: points() },
  ),
  show1: group(
    { x: 80, y: 524, ...still },
    { plate1: plate(), conLb0: name(1009029), coin0: coin(), num0: points() },
  ),
  best: image('273g1_json.best', { x: 470, y: 400, width: 120, height: 70, visible: false, ...still }),
  show2: group(
    { x: 80, y: 612, touchThrough: true },
    {
      conLb2: text({ lang: 1009047, width: 480, height: 36, size: 24, bold: true, ...centred, ...still }),
      ground: hollow({ y: 44, width: 480, height: 182 }),
      bar: scroller({ x: 14, y: 66, width: 452, height: 140, canV: false }, { list: list() }),
      noRewards: image('ui_json.nothing', {
        x: 150,
        y: 62,
        width: 180,
        height: 112,
        visible: false,
        ...still,
      }),
    },
  ),
  btn: mainButton({ lang: 1001529, x: 200, y: 1034, width: 240, height: 82, labelStyle: { size: 30 } }),
});

/**
 * The list lies 14 inside its ground on the left, right and top. The ground ends at 470 + 160 =
 * 630, 20 above the two buttons.
 */
export const ShiChangGameRewardSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 340, width: 520, height: 400 }, { lang: 1009168, close: 'cross' }),
  tips0: text({
    lang: 1009171,
    x: 100,
    y: 392,
    width: 440,
    height: 66,
    size: 21,
    lineSpacing: 6,
    ...centred,
  }),
  ground: hollow({ x: 86, y: 470, width: 468, height: 160 }),
  bar: scroller({ x: 100, y: 484, width: 440, height: 140, canV: false }, { list: list() }),
  btn0: plainButton({ lang: 1009169, x: 130, y: 650 }),
  btn1: mainButton({ lang: 1009170, x: 350, y: 650 }),
});
