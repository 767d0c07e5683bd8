/*
 * Lays out the popup that picks a post's team, with heroes above and hired troops below, and the
 * cells for both. The hero cell takes over the parts of the general line-up cell and adds a state
 * plate after them, so changes to that skin show here too.
 */
import { chooserParts, FormationChooseRenderSkin } from '../../battle/lineup/skins';
import { button, image, list, scroller, skin } from '../../engine';
import { heroGridParts } from '../../heroes/cards/parts';
import { centred, hollow, outlined, popupFrame, still, text } from '../../ui/kit';

/**
 * The grid ends at 126 + 446 = 572, just above the row of controls at 578.
 */
const HEROES = { y: 126, height: 446 };
/**
 * The caption above it ends at 690 + 40 = 730, so this can hardly move up alone.
 */
const TROOPS = 732;

const caption = { height: 40, size: 22, bold: true, valign: 'middle' } as const;

/** A hero to choose, with the city that the hero defends, or the time left to rest. */
export const YtTianxiaSetRenderSkin = skin(140, 196, {
  ...FormationChooseRenderSkin.parts,
  stateBg: image('ui_json.label', { x: 2, y: 72, width: 136, height: 52, ...still }),
  stateLb: outlined({ x: 2, y: 73, width: 136, height: 50, size: 17, lineSpacing: 4, ...centred, ...still }),
});

/** A kind of troops for hire, with the numbers in reserve and in the team. */
export const YtTianxiaSetRender1Skin = skin(96, 150, {
  frame: image('', { x: 3, width: 90, height: 90 }),
  pic: image('', { x: 3, width: 90, height: 90 }),
  lv: outlined({ x: 6, y: 66, width: 84, height: 22, size: 16, align: 'right', valign: 'middle' }),
  typePic: image('', { x: 5, y: 3, width: 26, height: 26 }),
  nameLb: outlined({ x: -2, y: 92, width: 100, height: 24, size: 16, ...centred }),
  count: outlined({ y: 116, width: 96, height: 28, size: 20, ...centred }),
  minus: button('btn_json.minus', { x: 60, y: -6, width: 40, height: 40 }),
});

/**
 * The list sits 8 down in its scroller because a troop cell's minus button starts at -6, and at y
 * 0 its top would be cut off. The button also sticks out 4 to the right, which the gap of 7
 * absorbs. A cell ends at 8 + 150 = 158, within the height of 172.
 */
export const YtTianxiaSetPanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 4, y: 84, width: 624, height: 970 }, { lang: 1001133 }),
  ...heroGridParts({
    ...HEROES,
    tabsY: 628,
    order: { x: 470, y: 578 },
    arrow: { x: 290, y: 574 },
    framed: 316,
  }),
  ...chooserParts(578),
  heroesLb: text({ x: 24, y: 578, width: 250, ...caption }),
  troopsLb: text({ x: 24, y: 690, width: 300, ...caption }),
  troopsBg: hollow({ x: 20, y: TROOPS, width: 592, height: 196 }),
  troopBar: scroller(
    { x: 26, y: TROOPS + 16, width: 580, height: 172, canV: false },
    { troops: list({ y: 8, layout: { type: 'horizontal', gap: 7 } }) },
  ),
});
