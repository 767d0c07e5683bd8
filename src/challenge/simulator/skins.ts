/*
 * Lays out the simulator on a canvas of 640 by 1136: the window with both lineups, the popups for
 * choosing fighters and for further settings, the table of results, and the rows and cards for
 * their lists. It holds no game data and handles no taps. Helpers such as `numberRow`, `setup`,
 * `heads` and `rows` build the same block for several places, so a change in one of them shows in
 * each copy. Many positions are sums of widths from other skins here, so a changed width often
 * needs a changed position elsewhere.
 */
import { placeParts, ranks } from '../../battle/lineup/skins';
import { MapBgPanel } from '../../battle/scene/MapBgPanel';
import { button, group, image, list, part, scroller, skin, toggle } from '../../engine';
import { heroCardParts } from '../../heroes/cards/parts';
import {
  centred,
  entry,
  hollow,
  listBox,
  mainButton,
  outlined,
  plainButton,
  popupFrame,
  text,
  tint,
} from '../../ui/kit';

/** A row with a name, a field for a number, and a hint. The parameters are their widths. */
const numberRow = (name: number, field: number, hint = 0) =>
  skin(name + field + hint, 46, {
    nameLb: text({ width: name - 6, height: 46, size: 18, valign: 'middle' }),
    ground: hollow({ x: name, y: 2, width: field, height: 42 }),
    num: entry({ x: name + 6, y: 2, width: field - 12, height: 42, maxLength: 9, align: 'center' }),
    hint: text({
      x: name + field + 10,
      width: hint,
      height: 46,
      size: 18,
      color: tint.inkSoft,
      valign: 'middle',
    }),
  });

/**
 * The row is 110 + 120 + 300 = 530 wide. The field's ground starts at 110, and the number has 6
 * free on both sides, so it runs from 116 to 224.
 */
export const NumberRowSkin = numberRow(110, 120, 300);
/**
 * Without a hint the row is 84 + 56 = 140 wide, which lets two of them stand side by side in a
 * side's box.
 */
export const LevelRowSkin = numberRow(84, 56);
/**
 * At 36 + 138 = 174, three rows with gaps of 12 take 546 and fit the three columns of `ids`.
 */
export const IdRowSkin = numberRow(36, 138);

export const MoniZhdSetRenderSkin = skin(150, 150, {
  ...placeParts(),
  btn: button('btn_json.search', { x: 2, y: 88, width: 34, height: 34 }),
});

/** The levels of a side's heroes, and the button that opens more settings. */
const setup = (x: number) => image('ui_json.slip', { x, y: 778, width: 308, height: 184 });
/**
 * Two columns of 140 and a gap of 6 make 286. Starting 11 inside the box of 308, they leave 11
 * free on the right as well.
 */
const levels = (x: number) =>
  list({ x: x + 11, y: 792, layout: { type: 'tile', columns: 2, gapX: 6, gapY: 2 } });
/**
 * The two buttons of a side are 8 apart and keep 16 to the edges of their box. On the left, that
 * is 24 to 158 and 166 to 300 in a box from 8 to 316.
 */
const set = (lang: string, x: number) =>
  plainButton({ lang, x, y: 896, width: 134, height: 52, labelStyle: { size: 20 } });

/**
 * The names with 1 at the end, and `list2`, belong to the right half, which repeats the left one.
 * A change to one half needs the same change in the other.
 */
export const MoniZhdModuleSkin = skin(640, 1136, {
  land: part(MapBgPanel, {}),
  list: ranks(8, 100),
  list2: ranks(328, 100),
  group: group({ touchThrough: true }, { box: setup(8), levels: levels(8) }),
  group1: group({ touchThrough: true }, { box1: setup(324), levels1: levels(324) }),
  shzhBtn: set('保存设置', 24),
  btn: set('更多设置', 166),
  shzhBtn1: set('保存设置', 340),
  btn1: set('更多设置', 482),
  addBtn: button('btn_json.help', { x: 560, y: 984, width: 48, height: 48 }),
  fireBtn: mainButton({ x: 220, y: 970, width: 200, height: 78 }),
});

/** A tab in the simulator's popups. Tabs that can't be chosen are grey. */
export const MoniZhdRenderSkin = skin(140, 52, {
  btn: toggle('btn_json.tab', {
    width: 140,
    height: 52,
    selected: 'btn_json.tabOn',
    labelStyle: { size: 22, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
  }),
});

/**
 * The shade is as large as the card and comes after the card's parts, so that it covers them. The
 * badge follows the shade and stays bright.
 */
export const MoniZhdChooseRenderSkin = skin(140, 196, {
  ...heroCardParts(),
  dim: image('ui_json.shade', { width: 140, height: 196, alpha: 0.4 }),
  fight: image('204_json.204_7', { x: 20, y: 74, width: 100, height: 40 }),
});

/**
 * Both popups for setting up a side use this frame, so their outlines match.
 */
const FRAME = { x: 4, y: 110, width: 624, height: 940 };

/**
 * The cards, the id fields and the entry for monster groups use the same area under the tabs. They
 * would overlap, so the panel has to show one of them at a time.
 */
export const MoniZhdSetPanelSkin = skin(640, 1136, {
  ...popupFrame(FRAME, { lang: 1001133 }),
  list1: list({ x: 96, y: 160, layout: { type: 'horizontal', gap: 14 } }),
  heroes: group(
    { touchThrough: true },
    listBox(
      { x: 22, y: 222, width: 588, height: 720 },
      { layout: { type: 'tile', columns: 4, gapX: 5, gapY: 18 } },
    ),
  ),
  group: group(
    { touchThrough: true },
    { ids: list({ x: 42, y: 250, layout: { type: 'tile', columns: 3, gapX: 12, gapY: 16 } }) },
  ),
  group1: group(
    { touchThrough: true },
    {
      idGround: hollow({ x: 90, y: 400, width: 460, height: 64 }),
      groupID: entry({ lang: '请输入怪物组表id', x: 106, y: 400, width: 428, height: 64, ...centred }),
      idNote: text({ lang: '最多三组，以“;”分隔', x: 90, y: 480, width: 460, ...centred }),
    },
  ),
  btn1: plainButton({ lang: 1001071, x: 100, y: 958, width: 190, height: 64 }),
  btn: mainButton({ lang: 1001203, y: 958, width: 190, height: 64 }),
});

/**
 * The tick takes no taps itself, so a tap can't switch it. The code that handles the row has to
 * set it.
 */
export const PetGroupRowSkin = skin(250, 52, {
  btn: toggle('btn_json.tick', {
    y: 4,
    width: 44,
    height: 44,
    selected: 'btn_json.tickOn',
    touchEnabled: false,
  }),
  nameLb: text({ x: 56, width: 190, height: 52, valign: 'middle' }),
});

/**
 * There is room for two number rows above the pets: 236 + 46 + 8 + 46 = 336, and the pets start at
 * 370. A third row would end at 390, so longer sets of fields can't be shown together with the
 * pets.
 */
export const MoniZhdShzPanelSkin = skin(640, 1136, {
  ...popupFrame(FRAME, { lang: '更多设置' }),
  list1: list({ x: 31, y: 160, layout: { type: 'horizontal', gap: 4 } }),
  fields: list({ x: 56, y: 236, layout: { type: 'vertical', gap: 8 } }),
  pets: list({ x: 56, y: 370, layout: { type: 'tile', columns: 2, gapX: 20, gapY: 12 } }),
  btn8: plainButton({ lang: 1001071, x: 100, y: 958, width: 190, height: 64 }),
  btn: mainButton({ lang: 1001203, x: 350, y: 958, width: 190, height: 64 }),
});

/** The columns of the result: the fighter's name, and what the fighter did. */
const COLUMNS = [
  { x: 12, width: 168 },
  { x: 180, width: 130 },
  { x: 310, width: 120 },
  { x: 430, width: 130 },
] as const;

/**
 * The columns join without gaps and end at 430 + 130 = 560, which leaves 12 on the right as on the
 * left. The headings for the numbers stand 34 further right, because the rows start at x 34 in the
 * panel: 180 + 34 = 214.
 */
export const MoniZhdRender1Skin = skin(572, 34, {
  lb1: outlined({ ...COLUMNS[0], height: 34, valign: 'middle' }),
  lb2: outlined({ ...COLUMNS[1], height: 34, color: tint.lack, ...centred }),
  lb3: outlined({ ...COLUMNS[2], height: 34, color: tint.gold, ...centred }),
  lb4: outlined({ ...COLUMNS[3], height: 34, color: tint.gain, ...centred }),
});

/** The headings above the rows of a side. */
const heads = (side: string, y: number) => ({
  side: text({ lang: side, ...COLUMNS[0], x: 48, y, height: 34, size: 24, bold: true, valign: 'middle' }),
  hurt: text({ lang: '伤害', ...COLUMNS[1], x: 214, y, height: 34, ...centred }),
  second: text({ lang: '每秒伤害', ...COLUMNS[2], x: 344, y, height: 34, ...centred }),
  healed: text({ lang: '治疗', ...COLUMNS[3], x: 464, y, height: 34, ...centred }),
});

/**
 * The ground behind a side's rows. The lower scroller lies 6 inside it at the sides and 8 at the
 * top and bottom: 584 - 12 = 572 wide and 352 - 16 = 336 high.
 */
const rows = (y: number) => ({ x: 28, y, width: 584, height: 352 });

/**
 * The lower half is written out part by part, with names that end in 0, where the upper half uses
 * `listBox`. Its 336 of height show nine rows (9 * 34 + 8 * 3 = 330). A tenth makes the list
 * scroll.
 */
export const MoniZhdTip1Skin = skin(640, 1136, {
  ...popupFrame({ x: 12, y: 100, width: 616, height: 940 }),
  group: group({ touchThrough: true }, { ...heads('我方', 156), ...listBox(rows(194)) }),
  group0: group(
    { touchThrough: true },
    {
      heads0: group({ touchThrough: true }, heads('敌方', 552)),
      ground0: hollow(rows(590)),
      bar0: scroller(
        { x: 34, y: 598, width: 572, height: 336, canH: false },
        { list0: list({ layout: { type: 'vertical', gap: 3 } }) },
      ),
    },
  ),
  btn0: plainButton({ lang: 1001820, x: 100, y: 956, width: 190, height: 64 }),
  btn: mainButton({ lang: '再次模拟', x: 350, y: 956, width: 190, height: 64 }),
});
