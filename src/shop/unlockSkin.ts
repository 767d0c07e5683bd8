import { image, part, skin } from '../engine';
import { figure } from '../ui/anim/Figure';
import { BossRWRender } from '../ui/cells/BossRWRender';
import { centred, hollow, mainButton, outlined, still, text, tint } from '../ui/kit';

export const UnlockCellSkin = skin(302, 156, {
  slip: image('ui_json.slip', { width: 302, height: 156 }),
  thing: part(BossRWRender, { x: 14, y: 14 }),
  badge: figure('', { x: 42, y: 39 }),
  rate: image('ui_json.tag', { x: 44, y: 8, width: 62, height: 26, ...still }),
  rate0: outlined({ x: 44, y: 8, width: 62, height: 26, size: 15, ...centred, ...still }),
  nameLb: text({ x: 114, y: 12, width: 178, height: 28, size: 20, bold: true, valign: 'middle' }),
  num: text({ x: 6, y: 112, width: 106, height: 30, size: 16, color: tint.inkSoft, ...centred }),
  plate: hollow({ x: 114, y: 46, width: 174, height: 36 }),
  qian: image('', { x: 118, y: 46, width: 36, height: 36, ...still }),
  cost: outlined({ x: 156, y: 46, width: 126, height: 36, size: 20, ...centred }),
  btn: mainButton({ x: 126, y: 90, width: 150, height: 54 }),
  padlock: image('ui_json.lock', { x: 180, y: 48, width: 44, height: 48, ...still }),
  lockLb: text({ x: 114, y: 102, width: 176, height: 32, size: 18, bold: true, color: tint.bad, ...centred }),
});
