import { Picture, type Point } from '../../engine';

/** A thread of light from one star to the next. It ends `apart` before the centre of each. */
export function threadBetween(source: string, from: Point, to: Point, apart = 0): Picture {
  const [x, y] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(x, y);
  const thread = new Picture(source);
  return Object.assign(thread, {
    x: from.x + (x / length) * apart,
    y: from.y + (y / length) * apart,
    width: length - 2 * apart,
    height: 12,
    pivotY: 6,
    rotation: (Math.atan2(y, x) * 180) / Math.PI,
    touchEnabled: false,
  });
}
