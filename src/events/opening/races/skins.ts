/*
 * Lays out the race page, the row of one player and the popup of rank rewards. The classes take
 * their fields from these parts through `Parts`, so a renamed part must be renamed in its class
 * too.
 */
import { OfferPageSkin } from '../../../activity/offers/skins';
import { image, list, part, scroller, skin } from '../../../engine';
import { RoleHead1 } from '../../../ui/cells/RoleHead1';
import { centred, popupFrame, sign, still, text, tint } from '../../../ui/kit';

export const KaifuHd2Skin = skin(640, 1136, {
  ...OfferPageSkin.parts,
  rankInfoBtn: sign('272_json.prizes', { lang: 1007413, x: 550, y: 276 }),
});

/**
 * Shared by the name and the value. `KaifuHd2Render1` moves the value on each draw: it stays at
 * 192, or goes to 248 beside the power icon, which ends at 190 + 54 = 244.
 */
const line = { x: 192, width: 178, height: 32, valign: 'middle', ...still } as const;

/**
 * The rewards scroll only sideways, while the list that holds these rows scrolls only vertically.
 */
export const KaifuHd2Render1Skin = skin(604, 94, {
  bg: image('ui_json.slip', { width: 604, height: 94 }),
  rankIcon: image('', { x: 24, y: 19, width: 54, height: 54, ...still }),
  rankNum: text({ x: 4, width: 96, height: 94, size: 24, bold: true, ...centred, ...still }),
  pic: part(RoleHead1, { x: 100, y: 4, scaleX: 0.7, scaleY: 0.7, touchEnabled: false }),
  roleName: text({ ...line, y: 14, size: 21, bold: true }),
  img: image('ui_json.power', { x: 190, y: 52, width: 54, height: 22, ...still }),
  roleStage: text({ ...line, y: 47, size: 19, color: tint.accent }),
  bar: scroller(
    { x: 376, y: 10, width: 218, height: 78, canV: false },
    { list: list({ scaleX: 0.8, scaleY: 0.8, layout: { type: 'horizontal', gap: 8 } }) },
  ),
});

/**
 * `list0` holds the race tabs and `list` the reward bands of the chosen race.
 */
export const KaifuHd2Children1Skin = skin(640, 1136, {
  ...popupFrame({ x: 20, y: 176, width: 600, height: 784 }, { lang: 1009061 }),
  tips1: text({
    lang: 1009062,
    x: 54,
    y: 220,
    width: 532,
    height: 50,
    size: 20,
    color: tint.inkSoft,
    ...centred,
  }),
  list0: list({ x: 142, y: 280, layout: { type: 'horizontal', gap: 10 } }),
  bar: scroller(
    { x: 44, y: 340, width: 552, height: 590, canH: false },
    { list: list({ layout: { type: 'vertical', gap: 4 } }) },
  ),
});
