import { WarData } from '../../battle/WarData';
import { MathUtil } from '../../core/util/MathUtil';
import { Container, type FrameClip, type Point, resources, stopTweens, tween } from '../../engine';
import { loadAll } from './loadAll';
import { McFactory } from './McFactory';

const ENDLESS = -1;
/** How far the path of a projectile bends upwards, as a share of its length. */
const BEND = 0.45;

interface Flight {
  start: Point;
  control: Point;
  end: Point;
  facing: number;
  last: Point | undefined;
}

/**
 * Plays a frame animation, `times` times. Then it runs its callbacks and stops. It can also leave its parent or
 * destroy itself at the end.
 */
export class FrameMovieClip extends Container {
  mc: FrameClip | undefined;
  /** The owner's callback for the end. It is set after construction. */
  fun: (() => void) | undefined;
  thisobj: unknown;
  timeCount = 0;
  frameRate = 0;
  isDestroy = false;
  private flight: Flight | undefined;

  constructor(
    public res: string | undefined,
    private fun1?: (this: FrameMovieClip) => void,
    public times = 1,
    /** Whether the clip leaves its parent at the end. */
    private readonly remove = false,
    /** Whether the clip destroys itself at the end. */
    private readonly des = false,
    thisobj?: unknown,
    touch = false,
    private readonly auto = true,
  ) {
    super();
    this.thisobj = thisobj;
    this.touchEnabled = false;
    this.touchChildren = touch;
    if (!res) {
      this.destroy();
      return;
    }
    const keys = [`${res}_json`, `${res}_png`];
    if (!keys.every((key) => resources.has(key))) {
      console.log('没有资源!!', res);
      this.destroy();
      return;
    }
    loadAll(keys, () => this.build());
  }

  private build(): void {
    if (this.isDestroy || !this.res) return;
    const clip = McFactory.getFrameMovieClip(this.res);
    this.mc = clip;
    this.frameRate = clip.frameRate;
    this.addChild(clip);
    clip.on('complete', this.passEnded, this);
    if (this.auto) this.playFrom(1);
  }

  private playFrom(frame: number): void {
    if (!this.mc?.frameCount) return;
    this.mc.frameRate = this.frameRate / WarData.instance.getJiasuNum(1);
    this.mc.play(frame);
  }

  private passEnded(): void {
    this.timeCount++;
    if (this.times === ENDLESS || this.timeCount < this.times) {
      this.playFrom(1);
      return;
    }
    const count = this.timeCount;
    this.fun?.call(this.thisobj);
    this.fun1?.call(this);
    // A callback may have started the clip again.
    if (this.timeCount !== count) return;
    this.mc?.stop();
    if (this.remove) this.detach();
    if (this.des) this.destroy();
  }

  /** Frames count from 1. With `times` −1 the clip plays without end. */
  gotoAndPlay(frame: number, times = 1): void {
    this.timeCount = 0;
    this.times = times;
    this.playFrom(frame);
  }

  gotoAndStop(frame: number): void {
    if (this.mc?.frameCount) this.mc.showFrame(frame);
  }

  stop(): void {
    this.mc?.stop();
  }

  /** How far a flight has come, from 0 to 1. It always reads as 0, because a tween takes its start from there. */
  get factor(): number {
    return 0;
  }
  set factor(t: number) {
    const flight = this.flight;
    if (!flight) return;
    const { start, control, end, last, facing } = flight;
    const at = (axis: 'x' | 'y') =>
      (1 - t) ** 2 * start[axis] + 2 * t * (1 - t) * control[axis] + t ** 2 * end[axis];
    const x = at('x');
    const y = at('y');
    this.x = x;
    this.y = y;
    if (last) {
      this.rotation =
        facing === 1 ? MathUtil.getAngle(last.x, last.y, x, y) : MathUtil.getAngle(x, y, last.x, last.y);
    }
    flight.last = { x, y };
  }

  /** Flies in a curve to a point, in one ms for each point of distance. Then the clip returns to its pool. */
  factorTween(endX: number, endY: number, _duration?: number, facing = 1): void {
    const { x, y } = this;
    const distance = MathUtil.getDistence(x, y, endX, endY);
    this.flight = {
      start: { x, y },
      control: { x: (x + endX) / 2, y: (y + endY) / 2 - BEND * distance },
      end: { x: endX, y: endY },
      facing,
      last: undefined,
    };
    stopTweens(this);
    tween<{ factor: number }>(this)
      .to({ factor: 1 }, distance)
      .call(() => this.fun1?.call(this));
  }

  destroy(): void {
    this.isDestroy = true;
    this.detach();
    this.mc?.stop();
    this.removeChildren();
    this.mc = undefined;
    this.fun = undefined;
    this.fun1 = undefined;
    this.thisobj = undefined;
    this.flight = undefined;
    this.timeCount = 0;
  }
}
