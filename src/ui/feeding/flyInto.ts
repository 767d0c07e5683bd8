import { type Container, ease, Picture, type Point, tween } from '../../engine';
import { Figure } from '../anim/Figure';

/** Where an icon starts, and its picture. */
export interface Flying {
  source: string;
  /** Its middle, on the stage. */
  from: Point;
}

const SIDE = 90;

/** Lets the icons of what is used up fly into a thing one after another, each with a small burst. */
export function flyInto(layer: Container, icons: readonly Flying[], target: Point): void {
  const to = layer.fromStage(target.x, target.y);
  if (!to) return;
  icons.forEach(({ source, from }, i) => {
    const icon = new Picture();
    const size = { width: SIDE, height: SIDE, pivotX: SIDE / 2, pivotY: SIDE / 2 };
    Object.assign(icon, { source, ...size, ...layer.fromStage(from.x, from.y) });
    icon.touchEnabled = false;
    layer.addChild(icon);
    tween(icon)
      .wait(170 * i)
      .to({ x: to.x, y: to.y, scaleX: 0.6, scaleY: 0.6 }, 900, ease.quartOut)
      .call(() => {
        layer.removeChild(icon);
        const burst = new Figure('lizi04');
        Object.assign(burst, to);
        layer.addChild(burst);
        burst.play('daiji01', () => layer.removeChild(burst));
      });
  });
}
