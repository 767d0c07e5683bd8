import { type Container, ease, Group, Picture, type Point, tween } from '../../engine';
import { Figure } from '../anim/Figure';

/** An icon that flies: its picture, and where it starts. */
export interface Flying {
  source: string;
  /** Centre of the icon, on the stage. */
  from: Point;
}

const SIDE = 90;

/**
 * Lets the icons of what is used up fly into a thing one after another, each with a small burst. Returns a function
 * that removes them at once, for when something else takes the place of the thing.
 */
export function flyInto(layer: Container, icons: readonly Flying[], target: Point): () => void {
  const air = layer.addChild(new Group());
  air.touchEnabled = air.touchChildren = false;
  const to = layer.fromStage(target.x, target.y);
  const end = () => air.detach();
  if (!to || icons.length === 0) end();
  else
    icons.forEach(({ source, from }, i) => {
      const icon = air.addChild(new Picture());
      const size = { width: SIDE, height: SIDE, pivotX: SIDE / 2, pivotY: SIDE / 2 };
      Object.assign(icon, { source, ...size, ...layer.fromStage(from.x, from.y) });
      tween(icon)
        .wait(170 * i)
        .to({ x: to.x, y: to.y, scaleX: 0.6, scaleY: 0.6 }, 900, ease.quartOut)
        .call(() => {
          air.removeChild(icon);
          const burst = air.addChild(Object.assign(new Figure('lizi04'), to));
          burst.play('daiji01', () => {
            air.removeChild(burst);
            if (air.children.length === 0) end();
          });
        });
    });
  return end;
}
