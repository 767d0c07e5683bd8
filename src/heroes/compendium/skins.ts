/*
 * Lays out the pages and cells of the compendium in fixed coordinates. The classes that use these
 * skins fill the parts by name, and they move the parts whose place depends on the content, so
 * several parts here have no position of their own.
 */
import { button, image, list, scroller, skin } from '../../engine';
import { hollow, nothing, outlined, sheet, text, tint } from '../../ui/kit';
import { heroCardParts } from '../cards/parts';

/** The pages for heroes and for equipment: a count, the sub-tabs, and groups below one another. */
export const TuJianPanelSkin = skin(640, 1136, {
  pages: list({ x: 24, y: 84, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 8, y: 136, width: 624, height: 850 }),
  bar: scroller(
    { x: 8, y: 144, width: 624, height: 834, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 10 } }) },
  ),
  none: nothing(460),
  num: outlined({
    x: 120,
    y: 992,
    width: 400,
    height: 34,
    align: 'center',
    valign: 'middle',
    color: tint.gold,
  }),
});

/**
 * Spread into three cell skins, whose `draw` methods all write to `nameLb`.
 */
const groupTitle = {
  silk: image('ui_json.ribbon', { x: 172, width: 280, height: 48 }),
  nameLb: outlined({ x: 172, width: 280, height: 44, size: 24, align: 'center', valign: 'middle' }),
};

/**
 * Four cards of 148 with three gaps of 8 take 616, which leaves 4 on either side of 624.
 */
export const TuJianHeroRenderSkin = skin(624, 0, {
  ...groupTitle,
  list: list({ x: 4, y: 56, layout: { type: 'tile', columns: 4, gapX: 8, gapY: 8 } }),
});

/** The cards are a little larger than elsewhere, because this page shows nothing else. */
export const TuJianRender2Skin1 = skin(148, 220, heroCardParts(148));

/**
 * `draw` sets the x of the list, the y of the line and text, and the height of the background. It
 * centres short rows with its own constants for 5 columns and a gap of 15, so those must change
 * together with this list.
 */
export const TuJianEquipRenderSkin = skin(624, 0, {
  bg: sheet({ x: 8, y: 20, width: 608, height: 200 }),
  ...groupTitle,
  list: list({ y: 68, layout: { type: 'tile', columns: 5, gapX: 15, gapY: 8 } }),
  line: image('ui_json.line', { x: 62, width: 500, height: 6 }),
  suitLb: text({ x: 40, width: 544, size: 20, align: 'center', lineSpacing: 6 }),
});

export const TuJianSkillPanelSkin = skin(640, 1136, {
  tabs: list({ x: 200, y: 84, layout: { type: 'horizontal', gap: 8 } }),
  ground: hollow({ x: 8, y: 144, width: 624, height: 842 }),
  bar: scroller(
    { x: 8, y: 152, width: 624, height: 826, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 10 } }) },
  ),
  none: nothing(460),
});

/**
 * The picture lies centred over the button and takes no touches, so a tap on it still reaches the
 * button.
 */
export const TuJianRender1Skin = skin(116, 52, {
  btn: button('btn_json.tab', { width: 116, height: 52, selected: 'btn_json.tabOn' }),
  pic: image('', { x: 35, y: 3, width: 46, height: 46, touchEnabled: false }),
});

/**
 * The list gets its place in `draw`, once the height of the text above it is known.
 */
export const TuJianSkillRenderSkin = skin(624, 0, {
  bg: sheet({ x: 8, y: 20, width: 608, height: 250 }),
  ...groupTitle,
  lb: text({ x: 40, y: 66, width: 544, size: 20, lineSpacing: 6 }),
  list: list({ layout: { type: 'horizontal', gap: 8 } }),
});
