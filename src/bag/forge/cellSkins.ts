/*
 * Lays out the cells of the forge: two blueprint cells and the larger cell of a fire. Each
 * blueprint skin spreads the parts of the one before it, so a part added to a base reaches the
 * skins built on it. The select and tick marks start hidden, and the cell that uses them has to
 * show them.
 */
import { image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { GoodRenderSkin } from '../../ui/cells/skins';
import { outlined, still } from '../../ui/kit';

/**
 * The frame overhangs the 90 wide cell by 6 on both sides: it runs from -6 to 96.
 */
export const LianLuRender2Skin = skin(90, 116, {
  ...GoodRenderSkin.parts,
  select: image('ui_json.select', { x: -6, y: -6, width: 102, height: 102, visible: false, ...still }),
});

/** A blueprint to get in an exchange. */
export const LianLuDzaoRender2Skin = skin(90, 116, {
  ...LianLuRender2Skin.parts,
  tick: image('ui_json.check', { x: 54, y: -6, width: 36, height: 36, visible: false, ...still }),
});

/** One of the four fires. */
export const LianLuRender3Skin = skin(304, 200, {
  img: image('220_json.220_fire', { width: 304, height: 200 }),
  figure: figure('', { x: 152, y: 104, scale: 0.82, ...still }),
  pic: image('', { x: 16, y: 14, width: 48, height: 48, ...still }),
  done: image('', { x: 106, y: 40, width: 92, height: 92, ...still }),
  plate: image('ui_json.label', { x: 34, y: 152, width: 236, height: 36, ...still }),
  lb: outlined({ x: 34, y: 152, width: 236, height: 36, align: 'center', valign: 'middle', ...still }),
});
