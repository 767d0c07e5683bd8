import { type DisplayObject, tween } from '../../engine';

const HALF = 200;

/** Turns a card once about its centre, as if the player had picked it up. Then `then` runs. */
export function turnCard(card: DisplayObject, then: () => void): void {
  const { x, scaleX, width } = card;
  tween(card)
    .to({ scaleX: -scaleX, x: x + width * scaleX }, HALF)
    .to({ scaleX, x }, HALF)
    .call(then);
}
