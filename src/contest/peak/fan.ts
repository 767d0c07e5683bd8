import { type Container, type DisplayObject, stopTweens, tween } from '../../engine';

const SCALE = 0.9;
/** Eight cards in an upper arc and seven in a lower one: x, y and rotation of each. */
const PLACES = [
  [-30, 278, -20],
  [50, 250, -15],
  [130, 228, -10],
  [210, 213, -5],
  [295, 203, 5],
  [375, 209, 10],
  [455, 221, 15],
  [535, 241, 20],
  [8, 520, -24],
  [93, 480, -16],
  [183, 454, -8],
  [268, 440, 0],
  [353, 440, 8],
  [438, 452, 16],
  [523, 479, 24],
] as const;

/** Moves the cards closer to the middle, so that the screen's edges cut none of them. */
const GATHERED = 0.92;
const MIDDLE = 320;
/** x of the fan's middle in `PLACES`. */
const CENTRE = 315;

/** ms between two cards, ms in which one fades in, and ms for half a turn. */
const [APART, FADE, HALF] = [50, 30, 150];

/** Creates fifteen cards in the shape of a fan, `dy` lower than usual. */
export function layFan<C extends DisplayObject>(table: Container, card: new () => C, dy = 0): C[] {
  return PLACES.map(([x, y, rotation]) => {
    const one = table.addChild(new card());
    const turn = (rotation * Math.PI) / 180;
    const half = (SCALE * one.width) / 2;
    // Their pivot is the middle, because they turn over around it.
    return Object.assign(one, {
      x: MIDDLE + (x + half * Math.cos(turn) - CENTRE) * GATHERED,
      y: y + dy + half * Math.sin(turn),
      rotation,
      pivotX: one.width / 2,
      scaleX: SCALE,
      scaleY: SCALE,
    });
  });
}

/** Deals the cards one after the other. */
export function dealFan(cards: readonly DisplayObject[]): void {
  for (const [i, card] of cards.entries()) {
    stopTweens(card);
    card.alpha = 0;
    tween(card)
      .wait(APART * i)
      .to({ alpha: 1 }, FADE);
  }
}

/** Turns a card over. `change` runs while neither side can be seen. */
export function turnOver(card: DisplayObject, change: () => void): void {
  stopTweens(card);
  Object.assign(card, { alpha: 1, scaleX: SCALE });
  tween(card).to({ scaleX: 0 }, HALF).call(change).to({ scaleX: SCALE }, HALF);
}
