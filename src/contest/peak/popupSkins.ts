/*
 * Lays out the contest's popups and the screen that presents the two players of a duel, as plain
 * data on a 640 by 1136 canvas. Shared helpers supply frames, grids and buttons, and their parts
 * are spread into each skin next to its own. Names must stay unique within a skin, since a later
 * key replaces an earlier one.
 */
import { image, skin } from '../../engine';
import { heroGridParts } from '../../heroes/cards/parts';
import { priceButton } from '../../shop/realMoney';
import { figure } from '../../ui/anim/Figure';
import { centred, mainButton, outlined, plainButton, popupFrame, shade, still, text } from '../../ui/kit';

/**
 * The grid ends at 816 (166 + 650), which leaves room for the count and the order controls at
 * about 830, the tabs at 898 and the button at 962. A taller grid would run into that row.
 */
export const FristZhdRolePanelSkin = skin(640, 1136, {
  ...popupFrame({ x: 4, y: 110, width: 624, height: 942 }, { lang: 1007905 }),
  ...heroGridParts({
    ...{ y: 166, height: 650, tabsY: 898 },
    order: { x: 470, y: 832 },
    arrow: { x: 290, y: 829 },
    framed: 316,
  }),
  num: text({ x: 34, y: 832, width: 220, height: 46, bold: true, valign: 'middle' }),
  btn: mainButton({ lang: 1007917, x: 210, y: 962, width: 220, height: 64 }),
});

/** The search for an opponent. */
export const FristZhdTip1Skin = skin(640, 1136, {
  ...popupFrame({ x: 100, y: 360, width: 440, height: 400 }, { lang: '正在寻找对手' }),
  wheel: figure('ppwangjia', { x: 320, y: 540, scale: 1.7 }),
  lb: outlined({ x: 260, y: 505, width: 120, height: 70, size: 46, ...centred }),
  btn: plainButton({ lang: 1007954, x: 230, y: 670, width: 180 }),
});

/** Sells the paid lane. */
export const FristZhdTipSkin = skin(640, 1136, {
  ...popupFrame({ x: 50, y: 300, width: 540, height: 500 }, { lang: 1007959 }),
  halo: image('ui_json.halo', { x: 190, y: 350, width: 260, height: 260, ...still }),
  pass: image('265_json.265_20', { x: 230, y: 376, width: 180, height: 180 }),
  lb: text({ lang: 1007928, x: 90, y: 580, width: 460, height: 90, lineSpacing: 8, ...centred }),
  btn: priceButton({ x: 220, y: 700, width: 200 }),
});

/**
 * The upper half comes first, and the order has to match `ground0` and `ground1`. The upper
 * picture ends at 630 (-212 + 842) and the lower one starts at 500, so they overlap by 130.
 */
export const HALVES = ['265_versus0_png', '265_versus1_png'] as const;

/** Half of the background. It continues above or below the game on tall phones. */
const side = (picture: string, y: number) => image(picture, { y, width: 640, height: 842, ...still });

/** The two players of a duel: the player above, the opponent below. */
export const FristZhdXzPanel1Skin = skin(640, 1136, {
  bg: shade(0.86),
  ground0: side(HALVES[0], -212),
  role0: figure('', { y: 350, scale: 1.1 }),
  ground1: side(HALVES[1], 500),
  role1: figure('', { y: 860, scale: 1.1, mirrored: true }),
  name0: outlined({ x: 300, y: 330, width: 330, height: 44, size: 32, ...centred }),
  name1: outlined({ x: 10, y: 696, width: 330, height: 44, size: 32, ...centred }),
  vs: figure('', { x: 320, y: 568, scale: 1.2 }),
});
