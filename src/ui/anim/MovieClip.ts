import { WarData } from '../../battle/WarData';
import { TimerUtil } from '../../core/time/TimerUtil';
import { after, Container, cancel, resources, type SkeletonClip, tween } from '../../engine';
import { clipFiles, loadAll } from './loadAll';
import { McFactory } from './McFactory';

/** An end callback reacts only to loops that end at least this many ms after it was set. */
const ARMING = 100;
const IDLE = ['daiji', 'daiji0'];
/** A clip whose data come late fades in, in this many ms. */
const ARRIVAL = 150;

/**
 * Plays a skeletal animation by name. It can be placed, and told what to play, before its data have loaded. By itself
 * it plays "daiji". Without data it stays empty and ignores everything. It emits `built` when the data have come, or
 * cannot come.
 */
export class MovieClip extends Container {
  armature: SkeletonClip | undefined;
  fun: (() => void) | undefined;
  thisObj: unknown;
  isDestroy = false;

  private firstFrame: string | undefined;
  private firstTime = -1;
  private arming = 0;
  /** Whether this clip keeps the skeletal clock running. */
  private counted = false;
  private isAwaited = false;

  constructor(
    public res: string | undefined,
    fun?: () => void,
    thisObj?: unknown,
  ) {
    super();
    this.fun = fun;
    this.thisObj = thisObj ?? this;
    // A tap on any part of the figure is a tap on the clip.
    this.touchChildren = false;
    this.count(true);
    if (!res) {
      this.destroy();
      return;
    }
    const keys = clipFiles(res);
    if (!keys.every((key) => resources.has(key))) {
      console.log('没有资源!!', res);
      this.destroy();
      return;
    }
    loadAll(keys, () => this.build());
    this.isAwaited = true;
  }

  private build(): void {
    if (this.isDestroy || !this.res) return;
    const armature = McFactory.getMovieClip(this.res);
    if (armature) this.begin(armature);
    this.emit('built');
  }

  private begin(armature: SkeletonClip): void {
    this.armature = armature;
    armature.name = this.name;
    this.addChild(armature);
    if (this.isAwaited && this.stage) {
      armature.alpha = 0;
      tween(armature).to({ alpha: 1 }, ARRIVAL);
    }
    const first = this.firstFrame;
    if (first && armature.hasAnimation(first)) this.playAt(first, 0, this.firstTime);
    else if (this.idle) this.playAt(this.idle, 0, -1);
    this.useFun(this.fun);
    armature.on('removed', () => this.count(false));
    armature.on('added', () => this.count(true));
  }

  private count(on: boolean): void {
    if (this.counted === on) return;
    this.counted = on;
    if (on) TimerUtil.addTickCount();
    else TimerUtil.delTickCount();
  }

  private get idle(): string | undefined {
    return IDLE.find((name) => this.armature?.hasAnimation(name));
  }

  private playAt(name: string, progress: number, times: number): void {
    if (!this.armature) return;
    this.armature.timeScale = 1 / WarData.instance.getJiasuNum(1);
    this.armature.play(name, progress, times);
  }

  /** Length of an animation in seconds, or 0 until the data have loaded. */
  durationOf(name: string): number {
    return (this.armature?.durationOf(name) ?? 0) / 1000;
  }

  /** Sets the callback for the end of the next loop. The clip stops there first. */
  useFun(fun: (() => void) | undefined): void {
    if (!fun) return;
    this.fun = fun;
    cancel(this.arming);
    this.arming = after(ARMING, () => this.armature?.on('loopEnd', this.onLoopEnd, this));
  }

  private onLoopEnd(): void {
    if (!this.armature || !this.fun) return;
    this.armature.off('loopEnd', this.onLoopEnd, this);
    this.stop();
    this.fun.call(this.thisObj);
  }

  /** Plays an animation `times` times: 0 means without end, −1 as often as the data say. */
  gotoAndPlay(name: string, progress = 0, times = -1, _unused?: number): void {
    if (this.armature) {
      if (this.armature.hasAnimation(name)) this.playAt(name, progress, times);
    } else if (!this.isDestroy) {
      this.firstFrame = name;
      this.firstTime = times;
    }
  }

  gotoAndStop(name: string, progress = 1): void {
    this.armature?.showAt(name, progress);
  }

  stop(progress = 1): void {
    if (this.idle) this.armature?.showAt(this.idle, progress);
  }

  destroy(): void {
    this.count(false);
    this.isDestroy = true;
    cancel(this.arming);
    this.detach();
    this.armature?.dispose();
    this.armature = undefined;
    this.res = undefined;
    this.fun = undefined;
    this.thisObj = undefined;
    this.firstFrame = undefined;
  }
}
