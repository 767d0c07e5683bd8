/*
 * Lays out a mine on the map: ore and figure, a chest and a halo that start hidden, and a plate
 * that carries the lines of text.
 */
import { image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../ui/kit';

/**
 * Gives the captions one shared box, centred on 6 + 100 = 106, the middle of the 212 wide skin.
 * Only y and size vary.
 */
const line = (y: number, size: number) => ({ x: 6, y, width: 200, height: 24, size, ...centred, ...still });

/** A mine with its miner. The map places it by its upper left corner. */
export const YewaiRenderSkin = skin(212, 286, {
  halo: figure('quanfuguanquan', { x: 106, y: 196, visible: false }),
  ore: image('', { x: 88, y: 122, width: 118, height: 87 }),
  role: figure('', { x: 76, y: 160, touchEnabled: true }),
  chest: figure('bboxmc', { x: 106, y: 76, scale: 0.8, visible: false, touchEnabled: true }),
  plate: image('ui_json.label', { x: 16, y: 204, width: 180, height: 52, alpha: 0.86 }),
  nameLb: outlined({ ...line(206, 18), color: tint.gold }),
  ownerLb: outlined(line(230, 17)),
  timeLb: outlined({ ...line(258, 18), color: tint.gain }),
});
