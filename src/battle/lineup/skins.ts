/*
 * Describes the layout of the line-up editors, the hero choosers and the cells in their lists.
 * Builders such as `ranks`, `placeParts` and `chooserParts` hold what several skins share, and
 * each skin spreads or calls them among its own parts. The keys are the names by which the
 * screens' code reaches the parts, so renaming one affects that code too. Positions inside a group
 * count from the group's corner, and the full screens measure 640 by 1136.
 */
import { button, group, image, list, part, rect, scroller, skin, toggle, type Words } from '../../engine';
import { gridPlaces, heroCardParts, heroGridParts } from '../../heroes/cards/parts';
import { figure } from '../../ui/anim/Figure';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import {
  centred,
  heading,
  hollow,
  mainButton,
  nothing,
  outlined,
  plainButton,
  popupFrame,
  ribbon,
  text,
  tickBoxOnDark,
  tint,
} from '../../ui/kit';
import { MapBgPanel } from '../scene/MapBgPanel';

/** The places of a line-up in two columns. The rows overlap a little, like ranks. */
export const ranks = (x: number, y: number) =>
  list({ x, y, layout: { type: 'tile', columns: 2, gapX: 6, gapY: -20 } });

/** A place, and the unit that stands there. */
export const placeParts = () => ({
  seat: figure('', { x: 75, y: 92 }),
  body: figure('', { x: 78, y: 68 }),
  marks: group(
    { x: 4, y: 22, touchEnabled: false },
    {
      typePic: image('', { width: 30, height: 30 }),
      country: outlined({ y: 32, width: 30, size: 18, align: 'center' }),
    },
  ),
  health: group(
    { x: 48, y: 4 },
    {
      hpbg: image('ui_json.barBg', { width: 58, height: 10 }),
      hp0: image('ui_json.barRed', { x: 2, y: 2, width: 54, height: 6 }),
    },
  ),
});

/**
 * With cells of this size `ranks` is 150 + 6 + 150 = 306 wide, and each row begins 150 - 20 = 130
 * below the last. Five rows take 670. A change of the size moves everything that is laid out
 * around the lists.
 */
export const FormationSetRenderSkin = skin(150, 150, placeParts());

/**
 * The toggle only shows the state. It takes no touches itself, so that the whole cell can be
 * tapped or dragged. Three tabs with gaps of 12 take 474, which leaves 83 on both sides of a
 * screen 640 wide. That is the `x` of both team lists.
 */
export const FormationTeamRenderSkin = skin(150, 56, {
  btn: toggle('btn_json.tab', {
    width: 150,
    height: 56,
    selected: 'btn_json.tabOn',
    touchEnabled: false,
    labelStyle: { size: 24, bold: true, color: tint.cream, stroke: 3, strokeColor: tint.lacquer },
  }),
});

/**
 * Sets no `x`. Both editors put these two buttons at the same `y` as their main button, and all
 * three are 74 high.
 */
const choice = (lang: Words, y: number) => plainButton({ lang, y, width: 110, height: 74 });
/**
 * `Words` takes a text itself as well as the number of a text, so the two can be mixed here.
 */
const [FILL, CLEAR] = ['上阵', 1001071];

/**
 * Ends at 330 + 298 = 628, which leaves 12 to the screen's edge. The left column of places ends at
 * 314, so the box stays clear of it.
 */
const box = (y: number, height: number) =>
  image('ui_json.hollow', { x: 330, y, width: 298, height, alpha: 0.85 });

/**
 * The right half has two uses. `group` shows enemies and rewards, `group2` a rival's team, whose
 * places start at the same height as the player's own. `rivalPlate` and `optionsBg` cover exactly
 * the same area, and `note` lies within the height of the team tabs, so these exclude each other.
 * Five rows of places end at 240 + 670 = 910, above the plate at 934.
 */
export const FormationModuleSkin = skin(640, 1136, {
  land: part(MapBgPanel, {}),
  silk: ribbon(92, 420),
  title: heading({ x: 110, y: 100, width: 420 }),
  note: outlined({ x: 20, y: 156, width: 600, height: 30, size: 20, ...centred }),
  timeGroup: group(
    { x: 330, y: 194 },
    {
      timeBg: image('ui_json.label', { width: 298, height: 44 }),
      timeName: outlined({
        text: '战斗限时',
        x: 20,
        width: 130,
        height: 44,
        align: 'right',
        valign: 'middle',
      }),
      timeLb: outlined({ x: 164, width: 120, height: 44, size: 24, color: tint.gold, valign: 'middle' }),
    },
  ),
  teamList: list({ x: 83, y: 152, layout: { type: 'horizontal', gap: 12 } }),
  // Far enough down that long spears don't cross the boxes beside them.
  list: ranks(8, 240),
  group: group(
    { touchThrough: true },
    {
      enemyBg: box(250, 320),
      bar0: scroller(
        { x: 340, y: 298, width: 280, height: 264, canH: false },
        { list0: list({ x: 1, layout: { type: 'tile', columns: 3, gapX: 4, gapY: 8 } }) },
      ),
      group1: group(
        { touchEnabled: false },
        {
          bossBg: figure('bossbg', { x: 479, y: 458, scale: 1.15 }),
          bossMc: figure('', { x: 479, y: 410, mirrored: true, scale: 1.2 }),
          bossName: outlined({ x: 340, y: 532, width: 278, height: 30, ...centred }),
        },
      ),
      // Placed above the boss, who may be tall.
      lb2: outlined({ lang: 1001204, x: 330, y: 258, width: 298, height: 32, ...centred }),
      rewardBg: box(584, 306),
      lb3: outlined({ lang: 1001205, x: 330, y: 592, width: 298, height: 32, ...centred }),
      bar1: scroller(
        { x: 340, y: 632, width: 280, height: 250, canH: false },
        { list1: list({ x: 1, layout: { type: 'tile', columns: 3, gapX: 4, gapY: 8 } }) },
      ),
    },
  ),
  group2: group(
    { touchThrough: true },
    {
      rivalPlate: image('ui_json.label', { x: 328, y: 934, width: 300, height: 76 }),
      pic: part(RoleHead1, { x: 332, y: 937, scaleX: 0.56, scaleY: 0.56 }),
      nameLb: outlined({ x: 406, y: 940, width: 214, height: 32, ...centred }),
      zdl0: outlined({ x: 406, y: 972, width: 214, height: 32, color: 0xffd76a, ...centred }),
      list2: ranks(328, 240),
    },
  ),
  plate: image('ui_json.label', { x: 12, y: 934, width: 300, height: 76 }),
  lb0: outlined({ x: 28, y: 940, width: 268, height: 32, ...centred }),
  zdl: outlined({ x: 28, y: 972, width: 268, height: 32, color: 0xffd76a, ...centred }),
  // In the free space beside the team's power, when there is no rival.
  optionsBg: image('ui_json.label', { x: 328, y: 934, width: 300, height: 76 }),
  btn: tickBoxOnDark({ lang: 1001027, x: 400 }),
  tries: group(
    { touchThrough: true },
    {
      num: outlined({ x: 340, width: 230, height: 36, ...centred }),
      addBtn0: button('btn_json.plus', { x: 576, y: -2, width: 40, height: 40 }),
    },
  ),
  addBtn: button('btn_json.help', { x: 574, y: 98, width: 48, height: 48 }),
  fireBtn0: choice(FILL, 1032),
  fireBtn1: choice(CLEAR, 1032),
  fireBtn: mainButton({ y: 1032, width: 190, height: 74 }),
});

/** The grid of a chooser, and the height that it gives up when there is a strip below it. */
export const GRID = { y: 140, height: 676, strip: 76 };

/** What both choosers have around their heroes: the number chosen, and the buttons. */
export const chooserParts = (numY: number) => ({
  seGrp0: group(
    { x: 2, y: GRID.y + GRID.height - GRID.strip + 8, touchThrough: true },
    {
      ground: image('ui_json.label', { x: 18, width: 592, height: GRID.strip - 8 }),
      tips1: outlined({ lang: 1009216, x: 14, width: 170, height: 68, align: 'right', valign: 'middle' }),
      rebornItem: part(BossRWRender, { x: 192, y: 4, scaleX: 0.64, scaleY: 0.64 }),
      tips2: outlined({ lang: 1009217, x: 262, width: 90, height: 68, valign: 'middle' }),
      tips0: outlined({ x: 356, width: 240, height: 68, color: 0xffd76a, align: 'right', valign: 'middle' }),
    },
  ),
  num: text({ x: 34, y: numY, width: 220, height: 46, bold: true, valign: 'middle' }),
  backBtn0: plainButton({ lang: 1000003, x: 100, y: 962, width: 190, height: 64 }),
  backBtn: mainButton({ lang: 1001203, x: 350, y: 962, width: 190, height: 64 }),
});

/**
 * The grid ends at 140 + 676 = 816, and so does the strip, which starts at 748 and is 68 high.
 * While the strip shows, the grid has to give up 76 and end at 740, or its last cards would lie
 * under the strip.
 */
export const FormationSetPanelSkin = skin(640, 1136, {
  // As high as the editor that opens it. Otherwise the editor's heading would show above it.
  ...popupFrame({ x: 4, y: 84, width: 624, height: 968 }, { lang: 1001133 }),
  ...heroGridParts({
    y: GRID.y,
    height: GRID.height,
    tabsY: 898,
    order: { x: 470, y: 832 },
    arrow: { x: 290, y: 829 },
    framed: 316,
  }),
  ...chooserParts(832),
});

/** One row for heroes of the required country, two rows for all others. */
const OWN = { y: 186, height: 250 };
/**
 * Cards are 196 high, so two rows need 392 of these 418, while the 250 above hold one. The first
 * group ends at 436 and this one's heading starts at 438. Moving either group means checking that
 * gap.
 */
const OTHERS = { y: 478, height: 418 };
/** The headings above both groups. */
const ABOVE = { height: 38, size: 24, bold: true, valign: 'middle' } as const;
/**
 * Worked out once, because the ground, the scroller and the list of the second group must fit
 * together. The last argument equals `framed` of the first group, so that both grids match.
 */
const OTHER_PLACES = gridPlaces(OTHERS.y, OTHERS.height, 316);

/**
 * `heroGridParts` supplies the upper group. The lower one gets its own names, such as `bar1` and
 * `list1`, since a repeated key would replace the earlier part. In `quota` the size of 20 must
 * follow `ABOVE`, which would otherwise set it back to 24.
 */
export const TowerSetPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 4, y: 90, width: 624, height: 962 }, { lang: 1001133 }),
  ...heroGridParts({
    ...OWN,
    tabsY: 900,
    order: { x: 470, y: 904 },
    arrow: { x: 290, y: 388 },
    framed: 316,
  }),
  country: text({ x: 34, y: OWN.y - 40, width: 160, ...ABOVE }),
  quota: text({ x: 200, y: OWN.y - 40, width: 398, align: 'right', ...ABOVE, size: 20 }),
  othersLb: text({ lang: 1003383, x: 34, y: OTHERS.y - 40, width: 300, ...ABOVE }),
  ground1: hollow(OTHER_PLACES.ground),
  bar1: scroller(OTHER_PLACES.bar, { list1: list(OTHER_PLACES.list) }),
  none1: nothing(OTHERS.y + 120),
  img4: button('btn_json.down', { x: 294, y: 846, width: 52, height: 52 }),
  ...chooserParts(904),
});

/** Below the places: the team's power, then a hint or the tabs of the teams. */
const FOOT = { y: 826, height: 50, valign: 'middle' } as const;
/**
 * The hint and the country's text share this line, and the team tabs lie at nearly the same
 * height, so only one of them fits at a time. It ends at 944, 10 above the buttons.
 */
const LINE = { y: 892, height: 52, ...centred } as const;

/**
 * `land` is cut to the shape of `field`, which it finds by name, so the two must be renamed
 * together. The places are centred: 167 + 306 / 2 = 320. The texts with `FOOT` run from 826 to
 * 876, inside the plate from 824 to 878.
 */
export const TowerRolePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 14, y: 84, width: 612, height: 970 }),
  field: rect({ x: 32, y: 130, width: 576, height: 754, color: 0 }),
  land: part(MapBgPanel, { mask: 'field' }),
  list: ranks(167, 159),
  plate: image('ui_json.label', { x: 40, y: 824, width: 560, height: 54 }),
  lb0: outlined({ x: 64, width: 170, size: 22, ...FOOT }),
  lb1: outlined({ x: 250, width: 130, color: tint.gold, align: 'right', ...FOOT }),
  zdl: outlined({ x: 392, width: 196, size: 30, color: tint.gold, ...FOOT }),
  hint: text({ lang: 1003344, x: 40, width: 560, ...LINE }),
  teamList: list({ x: 83, y: 888, layout: { type: 'horizontal', gap: 12 } }),
  countryGroup: group(
    { touchThrough: true },
    {
      countryLb: text({ x: 100, width: 440, ...LINE }),
      countryBtn: button('btn_json.help', { x: 548, y: 894, width: 48, height: 48 }),
    },
  ),
  fireBtn0: choice(FILL, 954),
  fireBtn1: choice(CLEAR, 954),
  fireBtn: mainButton({ lang: 1003349, y: 954, width: 190, height: 74 }),
});

/**
 * `dim` has the size of the whole card. `fight` and `used` have the same position and size, so
 * they would hide each other if both were visible.
 */
export const FormationChooseRenderSkin = skin(140, 196, {
  ...heroCardParts(),
  dim: image('ui_json.shade', { width: 140, height: 196, alpha: 0.4 }),
  fight: image('204_json.204_7', { x: 20, y: 74, width: 100, height: 40 }),
  used: image('204_json.204_11', { x: 20, y: 74, width: 100, height: 40 }),
});
