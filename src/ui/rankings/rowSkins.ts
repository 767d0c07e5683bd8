/*
 * Lays out two kinds of row, both 92 high, with the place in a column at the left. One shows a
 * player and a value, and its right-hand parts are measured back from the given width. The other
 * fills the rest with a sideways scroller.
 */
import { image, list, part, scroller, skin } from '../../engine';
import { RoleHead1 } from '../cells/RoleHead1';
import { centred, still, text, tint } from '../kit';

/**
 * Centred on the row's height: 19 + 54 / 2 = 46, half of 92.
 */
const medal = { x: 24, y: 19, width: 54, height: 54 };
const number = { x: 4, width: 96, height: 92, size: 24, bold: true, ...centred };

/** The parts of a row in a ranking, `width` wide: the place, the player, and the player's value. */
export const rankRowParts = (width = 552) => ({
  bg: image('ui_json.slip', { width, height: 92 }),
  pic: image('', medal),
  lb: text(number),
  head: part(RoleHead1, { x: 102, y: 4, scaleX: 0.67, scaleY: 0.67 }),
  nameLb: text({ x: 200, width: width - 390, height: 92, size: 22, bold: true, valign: 'middle' }),
  vacant: text({ lang: 1002351, x: 200, height: 92, color: tint.inkSoft, valign: 'middle' }),
  note: text({
    ...{ x: 200, y: 52, width: width - 390, height: 26, size: 17 },
    ...{ color: tint.inkSoft, valign: 'middle' },
  }),
  icon: image('', { width: 54, height: 24, ...still }),
  value: text({
    x: width - 184,
    width: 168,
    height: 92,
    size: 20,
    bold: true,
    color: tint.accent,
    ...centred,
  }),
  prizeBar: scroller(
    { x: width - 178, y: 9, width: 170, height: 78, canV: false, visible: false },
    { prizes: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
});

/**
 * At 552 wide the name runs from 200 to 362 and the value from 368 to 536. A wider row gives the
 * extra room to the name and the note.
 */
export const RankRowSkin = skin(552, 92, rankRowParts());

export const BandRowSkin = skin(552, 92, {
  bg: image('ui_json.slip', { width: 552, height: 92 }),
  pic: image('', medal),
  lb: text(number),
  bar: scroller(
    { x: 106, y: 9, width: 436, height: 78, canV: false },
    { list: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
});
