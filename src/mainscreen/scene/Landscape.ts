import { type Picture, stopTweens, tween } from '../../engine';

const SCREEN = 640;
/** ms in which each layer moves by the width of the screen. */
const FAR = 30_000;
const NEAR = 15_000;

/** The land that passes behind the lord: hills far away, and in front of them the road, which moves twice as fast. */
export class Landscape {
  /** Each layer has two tiles that take turns. A tile is twice as wide as the screen. */
  constructor(
    private readonly far: readonly [Picture, Picture],
    private readonly near: readonly [Picture, Picture],
  ) {}

  stop(): void {
    for (const tile of [...this.far, ...this.near]) stopTweens(tile);
    this.place(0);
  }

  /** @param place where the land begins, in half screens: 0, 1 or 2. */
  start(place: number): void {
    this.stop();
    this.place((-place * SCREEN) / 2);
    pass(this.far, FAR);
    pass(this.near, NEAR);
  }

  private place(x: number): void {
    for (const [first, second] of [this.far, this.near]) {
      first.x = x;
      second.x = SCREEN;
    }
  }
}

/** Moves the first tile past the screen. As soon as its end comes into view, the other one follows. */
function pass([tile, next]: readonly [Picture, Picture], pace: number): void {
  tween(tile)
    .to({ x: -SCREEN }, ((tile.x + SCREEN) / SCREEN) * pace)
    .call(() => pass([next, tile], pace))
    .to({ x: -2 * SCREEN }, pace)
    .set({ x: SCREEN });
}
