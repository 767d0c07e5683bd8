/*
 * Lays out ten star parts at the positions in `STARS_AT`, together with the shade, the sky and the
 * pictures for effects.
 */
import { group, image, part, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';
import { still } from '../../ui/kit';
import { LifeStarRender2 } from './LifeStarRender2';

/** Positions of the ten stars. */
export const STARS_AT = [
  { x: 142, y: 262 },
  { x: 259, y: 285 },
  { x: 370, y: 214 },
  { x: 494, y: 292 },
  { x: 362, y: 384 },
  { x: 211, y: 410 },
  { x: 148, y: 552 },
  { x: 288, y: 522 },
  { x: 416, y: 586 },
  { x: 500, y: 456 },
] as const;

/**
 * Shifts the part so that its star, at 55, 50 inside the slot, lies on the listed position. Star 0
 * at 142, 262 has its part at 87, 212.
 */
const slot = (i: number) => part(LifeStarRender2, { x: STARS_AT[i]!.x - 55, y: STARS_AT[i]!.y - 50 });

/**
 * The pivots of `ring`, `ripple` and `spark` are half their size, so their x and y set the centre
 * and can be taken from `STARS_AT` unchanged.
 */
export const ConstellationSkin = skin(640, 1136, {
  dusk: image('ui_json.shade', { y: -212, width: 640, height: 1560, alpha: 0, ...still }),
  sky: group({ width: 640, height: 700, touchThrough: true, touchChildren: false }, {}),
  ring: image('221_json.ring', { width: 96, height: 96, pivotX: 48, pivotY: 48, ...still }),
  slot0: slot(0),
  slot1: slot(1),
  slot2: slot(2),
  slot3: slot(3),
  slot4: slot(4),
  slot5: slot(5),
  slot6: slot(6),
  slot7: slot(7),
  slot8: slot(8),
  slot9: slot(9),
  flash: figure(''),
  ripple: image('221_json.ripple', {
    width: 220,
    height: 220,
    pivotX: 110,
    pivotY: 110,
    visible: false,
    ...still,
  }),
  spark: image('221_json.spark', { width: 60, height: 60, pivotX: 30, pivotY: 30, visible: false, ...still }),
});
