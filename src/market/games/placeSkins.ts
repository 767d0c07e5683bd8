/*
 * Lays out a row of 556 by 84 with a picture and a label over it, a head, a name and a value. Both
 * skins come from `placeParts` and differ only in their background, so a change there moves the
 * parts of both.
 */
import { image, part, skin } from '../../engine';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { centred, text, tint } from '../../ui/kit';

const size = { width: 556, height: 84 };

const placeParts = (bg: string) => ({
  bg: image(bg, size),
  pic: image('', { x: 23, y: 16, width: 52, height: 52 }),
  lb: text({ x: 4, width: 90, height: 84, size: 26, bold: true, ...centred }),
  head: part(RoleHead1, {
    ...{ x: 104, y: 3, scaleX: 0.66, scaleY: 0.66, touchEnabled: false, touchChildren: false },
  }),
  nameLb: text({ x: 198, width: 200, height: 84, size: 22, bold: true, valign: 'middle' }),
  value: text({ x: 410, width: 136, height: 84, size: 26, bold: true, color: tint.accent, ...centred }),
});

export const ShiChangGame1Render2Skin = skin(556, 84, placeParts('ui_json.slip'));
export const OwnPlaceSkin = skin(556, 84, placeParts('273g1_json.ownPlace'));
