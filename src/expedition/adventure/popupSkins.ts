/*
 * Lays out the three popups of the adventure board: the fight with a monster, the try for a pet,
 * and the rewards of a pet. Captions and rows share one column, and the exported `ROOM` and `GAP`
 * let code that fills a row reckon with the same measures.
 */
import { group, image, list, part, scroller, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import {
  centred,
  goodButton,
  hollow,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  sign,
  still,
  text,
  tint,
} from '../../ui/kit';

/**
 * The column runs from 84 to 556 on a skin 640 wide, which leaves 84 on both sides. A change to
 * `x` or `width` here has to be made in `row` too.
 */
const caption = (lang: number, y: number) =>
  text({ lang, x: 84, y, width: 472, height: 30, size: 21, bold: true, color: tint.inkSoft, ...centred });

/** Width of a row of rewards or enemies, and the gap between two enemies. */
export const [ROOM, GAP] = [472, 14];

/**
 * `canV: false` stops vertical scrolling, so a row moves only sideways.
 */
const row = (y: number, height: number) => ({ x: 84, y, width: ROOM, height, canV: false });

/**
 * Two captioned rows, `list` above and `list0` below, with a line between them. `GAP` applies to
 * the upper row only; the lower one uses 10. Unlike `btn`, `btn1` gets no `lang` here.
 */
export const MaoXianGJPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 270, width: 520, height: 530 }),
  title1: caption(1005616, 322),
  bar: scroller(row(358, 126), { list: list({ layout: { type: 'horizontal', gap: GAP } }) }),
  line: image('ui_json.line', { x: 84, y: 500, width: 472, height: 6 }),
  title2: caption(1005617, 518),
  bar0: scroller(row(556, 100), { list0: list({ layout: { type: 'horizontal', gap: 10 } }) }),
  btn: plainButton({ lang: 1005606, x: 110, y: 704, width: 190 }),
  btn1: mainButton({ x: 340, y: 704, width: 190 }),
});

/**
 * Two stages share the lower half: `group1` with the try, and `group` with the result, hidden at
 * first. Their buttons stand at the same height, and `btn1` from 220 to 420 would cover parts of
 * `btn` and `btn0`, so only one of the groups may be visible at a time.
 */
export const MaoXianBZHPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 210, width: 520, height: 680 }, { lang: 1005609 }),
  ground: hollow({ x: 84, y: 262, width: 472, height: 330 }),
  role: figure('', { x: 320, y: 430, scale: 0.58 }),
  trail: figure('shenchongkedianj', { x: 320, y: 420, alpha: 0.6 }),
  group1: group(
    { touchThrough: true },
    {
      nameLb: outlined({ x: 84, y: 600, width: 472, height: 36, size: 26, ...centred }),
      recordBtn: sign('244_json.rewards', { lang: 1005637, x: 474, y: 270, width: 72, height: 72 }),
      lb1: text({ x: 90, y: 650, width: 220, height: 30, ...centred }),
      lb2: text({ x: 330, y: 650, width: 220, height: 30, color: tint.good, bold: true, ...centred }),
      lb3: text({
        lang: 1005623,
        x: 86,
        y: 700,
        width: 230,
        height: 40,
        size: 18,
        color: tint.inkSoft,
        ...centred,
      }),
      bait: part(BossRWRender, { x: 342, y: 688, scaleX: 0.72, scaleY: 0.72 }),
      count: text({ x: 412, y: 700, width: 136, height: 40, size: 20, bold: true, valign: 'middle' }),
      btn: plainButton({ lang: 1005627, x: 106, y: 792, width: 190 }),
      btn0: goodButton({ lang: 1005626, x: 344, y: 792, width: 190 }),
    },
  ),
  group: group(
    { visible: false, touchThrough: true },
    {
      result: figure('', { x: 320, y: 606 }),
      prizes: group({ x: 100, y: 678, width: 440, touchThrough: true }, { list: list() }),
      btn1: mainButton({ lang: 1005625, x: 220, y: 792, width: 200 }),
    },
  ),
});

/**
 * `MaoXianRwPanel` puts the rewards for a catch in `list` and those for a failure in `list0`. The
 * captions 1005633 and 1005636 belong to these rows and must move with them.
 */
export const MaoXianRwPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 60, y: 300, width: 520, height: 460 }, { lang: 1005632 }),
  lb: caption(1005633, 352),
  bar: scroller(row(388, 96), { list: list({ layout: { type: 'horizontal', gap: 8 } }) }),
  lb0: caption(1005636, 506),
  bar0: scroller(row(542, 96), { list0: list({ layout: { type: 'horizontal', gap: 8 } }) }),
  seal: image('ui_json.line', { x: 84, y: 652, width: 472, height: 6, ...still }),
  btn1: mainButton({ lang: 1005635, x: 220, y: 676, width: 200 }),
});
