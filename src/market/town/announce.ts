import { EffectUtil } from '../../ui/anim/EffectUtil';

const MIDDLE = { x: 320, y: 710 };

/** Shows large letters over the town: a cart sets out, or a task is done. */
export function announce(clip: 'kaishiyabiao' | 'shijianwancheng'): void {
  EffectUtil.playMc(clip, MIDDLE.x, MIDDLE.y);
}
