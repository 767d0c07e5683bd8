/*
 * Stacks the layers of one square, which `MaoXianRender1` shows or hides by state. `fog` and
 * `cover` are as large as the ground and come after `pic` and `figure`, so they lie over what the
 * square holds.
 */
import { image, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { centred, outlined, still, tint } from '../../ui/kit';

export const MaoXianRender1Skin = skin(114, 106, {
  ground: image('244_json.ground', { width: 114, height: 106 }),
  pic: image('', { x: 12, y: 8, width: 90, height: 90, ...still }),
  figure: figure('', { x: 57, y: 66 }),
  fog: image('244_json.fog', { width: 114, height: 106, ...still }),
  cover: image('244_json.cover', { width: 114, height: 106, ...still }),
  mark: figure('shenchongkedianj'),
  lb: outlined({ x: 0, y: 80, width: 114, height: 24, size: 16, color: tint.gold, ...centred }),
});
