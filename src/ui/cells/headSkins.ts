import { image, skin } from '../../engine';
import { outlined } from '../kit';

/** The ring of the title has its centre at 60, 60. */
export const RoleHead1Skin = skin(120, 120, {
  ground: image('ui_json.disc', { x: 10, y: 10, width: 100, height: 100, grey: true, alpha: 0.4 }),
  img: image('ui_json.disc', { x: 11, y: 11, width: 98, height: 98 }),
  pic: image('nanrole_png', { x: 11, y: 11, width: 98, height: 98, mask: 'img' }),
  img1: image('ui_json.label', { x: 34, y: 94, width: 52, height: 24, touchEnabled: false }),
  lvLb: outlined({ x: 34, y: 94, width: 52, height: 24, size: 17, align: 'center', valign: 'middle' }),
});
