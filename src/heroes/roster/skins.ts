/*
 * Lays out the roster window, with its grid, hero count and filter button, and the card of one
 * hero in it.
 */
import { button, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { outlined, redDot } from '../../ui/kit';
import { heroCardParts, heroGridParts } from '../cards/parts';

const onPlate = { height: 46, align: 'center', valign: 'middle' } as const;

/**
 * RoleAllModule scrolls by rows of 214, so four rows take 856 of the height of 862. A change to
 * either number has to keep this fit.
 */
export const RoleAllModuleSkin = skin(640, 1136, {
  // High enough for four whole rows of cards.
  ...heroGridParts({
    y: 82,
    height: 862,
    tabsY: 1028,
    order: { x: 490, y: 962 },
    arrow: { x: 236, y: 959 },
  }),
  num: outlined({ x: 24, y: 962, height: 46, valign: 'middle' }),
  filter: button(
    'ui_json.label',
    { x: 316, y: 962, width: 162, height: 46 },
    {
      gear: image('btn_json.gear', { x: 8, y: 6, width: 34, height: 34 }),
      lb0: outlined({ lang: 1001122, x: 46, y: 0, width: 110, ...onPlate }),
    },
  ),
});

export const RoleAllRender1Skin = skin(140, 196, {
  ...heroCardParts(),
  glow: figure('', { x: 112, y: 84, scale: 0.5 }),
  note: redDot(125, -9),
});
