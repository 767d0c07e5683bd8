/*
 * Lays out a 640 by 1136 ranking panel: the first three places on top with the first highest, the
 * list under them, and the own row at 922, below the list's end at 908.
 */
import { part, skin } from '../../engine';
import { listBox, redDot, sign } from '../../ui/kit';
import { PaiHangLevelRender } from './PaiHangLevelRender';
import { PaiHangLevelRender1 } from './PaiHangLevelRender1';

export const PaiHangPanelSkin = skin(640, 1136, {
  second: part(PaiHangLevelRender1, { x: 18, y: 132 }),
  third: part(PaiHangLevelRender1, { x: 422, y: 156 }),
  first: part(PaiHangLevelRender1, { x: 220, y: 92 }),
  ...listBox({ x: 12, y: 460, width: 616, height: 448 }),
  own: part(PaiHangLevelRender, { x: 18, y: 922 }),
  gmPic: sign('223_json.milestones', { lang: 1003512, x: 552, y: 92 }, { note: redDot(54, -4) }),
});
