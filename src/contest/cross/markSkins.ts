/*
 * Lays out a mark of 50 by 50: a picture, and two figures at its centre that start hidden.
 */
import { image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';

export const CrossMatchMarkSkin = skin(50, 50, {
  call: figure('cross_mc0', { x: 25, y: 25, visible: false }),
  pic: image('240_json.view', { width: 50, height: 50 }),
  live: figure('gongjitexiao', { x: 25, y: 25, scale: 0.5, visible: false }),
});
