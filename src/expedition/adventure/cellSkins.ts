/*
 * Lays out two list cells whose image sources are empty, because the renderers set them on each
 * draw.
 */
import { image, skin } from '../../engine';
import { centred, outlined, still, text } from '../../ui/kit';

export const MaoXianRenderSkin = skin(64, 64, {
  bg: image('', { width: 64, height: 64 }),
  pic: image('', { width: 64, height: 64, ...still }),
  count: outlined({ x: 2, y: 42, width: 60, height: 22, size: 16, align: 'right' }),
});

/**
 * The name is wider than the cell: from -8 to 100 on a width of 92, so 8 over on either side.
 */
export const MaoXianRender3Skin = skin(92, 122, {
  bg: image('', { x: 1, width: 90, height: 90 }),
  pic: image('', { x: 1, width: 90, height: 90, ...still }),
  nameLb: text({ x: -8, y: 94, width: 108, height: 26, size: 17, ...centred }),
});
