/*
 * Lays out a tile whose picture, figure and count share one group, so they can be moved or hidden
 * together above the ground.
 */
import { group, image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { outlined } from '../../ui/kit';

export const YewaiStepRenderSkin = skin(168, 110, {
  bg: image('', { y: 4, width: 168, height: 106 }),
  thing: group(
    { touchEnabled: false },
    {
      pic: image('', { x: 49, y: -18, width: 70, height: 70 }),
      role: figure('', { x: 84, y: 6 }),
      count: outlined({ x: 90, y: 30, width: 74, height: 26, size: 18 }),
    },
  ),
});
