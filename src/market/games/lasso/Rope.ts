import { everyFrame } from '../../../core/mvc/life';
import { Container, clock, ease, Picture, type Point, Shape, stopTweens, tween } from '../../../engine';

const LOOP = { width: 128, height: 74 };
/** The place above the man's head around which the loop turns while he waits. Counted from his hand. */
const HOME = { x: -44, y: -156 };
const SPIN = { x: 40, y: 14, pace: 130 };
const RETURN = 260;
const [LIGHT, DARK] = [0xe9c68a, 0x6a4220];
const JOINTS = 10;

/** The lasso: it turns over the hand, flies out and comes back. The rope hangs between hand and loop. */
export class Rope extends Container {
  private readonly line = this.addChild(new Shape());
  private readonly loop = this.addChild(
    Object.assign(new Picture(), {
      source: '273g1_json.loop',
      ...LOOP,
      pivotX: LOOP.width / 2,
      pivotY: LOOP.height / 2,
    }),
  );
  private isOut = false;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    everyFrame(this, this.draw);
  }

  /** Takes the loop back into the hand. */
  rest(): void {
    stopTweens(this.loop);
    this.isOut = false;
    Object.assign(this.loop, { scaleX: 1, scaleY: 1, alpha: 1 });
  }

  /** Throws the loop to a place, counted from the hand, and calls `then` when it is there. */
  fly({ x, y }: Point, ms: number, then: () => void): void {
    this.isOut = true;
    stopTweens(this.loop);
    const middle = (this.loop.y + y) / 2 - 60;
    tween(this.loop).to({ x }, ms);
    tween(this.loop)
      .to({ y: middle }, ms / 2, ease.quadOut)
      .to({ y }, ms / 2, ease.quadIn)
      .call(then);
  }

  /** Draws the loop tight around the catch. */
  tighten(): void {
    tween(this.loop).to({ scaleX: 0.7, scaleY: 0.6 }, 90);
  }

  pull(to: Point, ms: number): void {
    tween(this.loop).to({ x: to.x, y: to.y }, ms, ease.quadIn).call(this.rest, this);
  }

  comeBack(): void {
    this.pull(HOME, RETURN);
  }

  private draw(): void {
    const { loop, line } = this;
    if (!this.isOut) {
      const turn = clock.now / SPIN.pace;
      Object.assign(loop, { x: HOME.x + Math.cos(turn) * SPIN.x, y: HOME.y + Math.sin(turn) * SPIN.y });
      loop.rotation = Math.sin(turn) * 9;
    }
    const sag = this.isOut ? 26 : 0;
    const end = { x: loop.x, y: loop.y + (LOOP.height / 2 - 4) * loop.scaleY };
    const points = Array.from({ length: JOINTS + 1 }, (_, i) => {
      const share = i / JOINTS;
      return [end.x * share, end.y * share + Math.sin(share * Math.PI) * sag];
    }).flat();
    line.clear().line(points, 9, DARK).line(points, 5, LIGHT);
  }
}
