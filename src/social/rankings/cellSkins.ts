import { image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { RoleHead1 } from '../../ui/cells/RoleHead1';
import { centred, outlined, still, tint } from '../../ui/kit';
import { rankRowParts } from '../../ui/rankings/rowSkins';

export const PaiHangLevelRenderSkin = skin(604, 92, {
  ...rankRowParts(604),
  change: image('', { x: 79, y: 37, width: 15, height: 18, ...still }),
});

/**
 * A place on the podium. All three blocks have the same height. `PaiHangPanelSkin` places them higher or lower, and
 * the list covers their feet.
 */
export const PaiHangLevelRender1Skin = skin(200, 380, {
  ring: figure('', { x: 100, y: 130 }),
  block: image('223_json.podium', { x: 2, y: 222, width: 196, height: 158 }),
  role: figure('', { x: 100, y: 176, scale: 1.25 }),
  head: part(RoleHead1, { x: -8, y: 164, scaleX: 0.52, scaleY: 0.52 }),
  medal: image('', { x: 76, y: 204, width: 48, height: 48 }),
  nameLb: outlined({ x: 25, y: 254, width: 150, height: 26, size: 20, ...centred }),
  value: outlined({ x: 25, y: 280, width: 150, height: 24, size: 17, color: tint.gold, ...centred }),
});
