import { ease, type Picture, stopTweens, tween } from '../../engine';

const GROWTH = 400;

/** Sets the length of a bar. If the player is looking, the bar grows gradually. It shrinks at once. */
export function fillBar(bar: Picture, length: number): void {
  stopTweens(bar);
  const from = bar.visible ? bar.width : 0;
  bar.visible = length > 0;
  bar.width = length;
  if (!bar.stage || length <= from) return;
  bar.width = from;
  tween(bar).to({ width: length }, GROWTH, ease.quadOut);
}
