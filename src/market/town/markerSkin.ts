import { rect, skin } from '../../engine';
import { figure } from '../../ui/anim/Figure';

/** Somebody on the road. They stand at 0, 0. */
export const ShiChangModuleTaskRenderSkin = skin(0, 0, {
  clickArea: rect({ x: -62, y: -128, width: 124, height: 146, alpha: 0 }),
  who: figure(''),
  fight: figure('', { y: 18, scale: 0.8 }),
  hint: figure('', { scale: 0.86 }),
});
