/*
 * Lays out a mine's card: ore, figure and name above, a two-column list of goods and a note below
 * them, and a button with a gold icon at the foot.
 */
import { image, list, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { SmallGoodRender } from '../../ui/cells/SmallGoodRender';
import { centred, mainButton, outlined, still, text, tint } from '../../ui/kit';

/**
 * The size equals that of the cards in popupSkins.ts, so this card can take the place of one. The
 * button is centred: 52 + 150 + 52 = 254.
 */
export const YewaiMaiRenderSkin = skin(254, 322, {
  bg: image('217_json.face', { width: 254, height: 322, ...still }),
  ore: image('', { x: 100, y: 78, width: 118, height: 87, ...still }),
  role: figure('', { x: 88, y: 112 }),
  nameLb: outlined({
    x: 12,
    y: 12,
    width: 230,
    height: 30,
    size: 22,
    color: tint.gold,
    ...centred,
    ...still,
  }),
  list: list({
    ...{ x: 14, y: 178, cellClass: SmallGoodRender, scaleX: 0.86, scaleY: 0.86, touchEnabled: false },
    layout: { type: 'tile', columns: 2, gapX: 2, gapY: 0 },
  }),
  note: text({ x: 8, y: 240, width: 238, height: 24, size: 16, color: tint.cream, ...centred, ...still }),
  btn: mainButton(
    { x: 52, y: 262, width: 150, height: 52, labelStyle: { size: 22 } },
    { icon1: image('gold_png', { x: 14, y: 9, width: 34, height: 34, ...still }) },
  ),
});
