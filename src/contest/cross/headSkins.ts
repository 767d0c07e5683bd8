/*
 * Lays out HeadPic: vacant and head overlap because just one shows, and the name is centred under
 * them on x 60.
 */
import { image, part, skin } from '../../engine';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { centred, outlined } from '../../ui/kit';

export const HeadPicSkin = skin(120, 154, {
  vacant: image('240_json.vacant', { x: 10, y: 10, width: 100, height: 100 }),
  head: part(RoleHead1, {}),
  nameLb: outlined({ x: -34, y: 114, width: 188, height: 44, size: 32, ...centred }),
});
