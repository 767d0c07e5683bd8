import { ease, type Picture, stopTweens, tween } from '../../engine';

const GROWTH = 400;

/** Makes a bar so long. What the player gains while he looks at it grows; what begins anew does so at once. */
export function fillBar(bar: Picture, length: number): void {
  stopTweens(bar);
  const from = bar.visible ? bar.width : 0;
  bar.visible = length > 0;
  bar.width = length;
  if (!bar.stage || length <= from) return;
  bar.width = from;
  tween(bar).to({ width: length }, GROWTH, ease.quadOut);
}
