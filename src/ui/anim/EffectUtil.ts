import { Common } from '../../core/Common';
import { type Container, type DisplayObject, stopTweens } from '../../engine';
import { AutoUtil } from '../AutoUtil';
import { FrameMovieClip } from './FrameMovieClip';
import { MovieClip } from './MovieClip';

/** Plays effects once, and reuses their clips. */
export class EffectUtil {
  static get instance(): typeof EffectUtil {
    return EffectUtil;
  }

  /** Idle clips by name. */
  static readonly eftList: Partial<Record<string, FrameMovieClip[]>> = {};
  static readonly mcList: Partial<Record<string, MovieClip[]>> = {};

  private static poolOf(name: string): FrameMovieClip[] {
    const pool = EffectUtil.eftList[name] ?? [];
    EffectUtil.eftList[name] = pool;
    return pool;
  }

  /** Plays a frame effect over the screen or in another parent. With 0, 0 it appears where the clip last was. */
  static showEft(
    name: string,
    x = 0,
    y = 0,
    fn?: () => void,
    receiver?: unknown,
    scaleX = 1,
    scaleY = 1,
    parent: Container = Common.stage,
  ): FrameMovieClip {
    const clip = EffectUtil.getMovieclip(name);
    // A clip without pictures never ends, so it would never go away.
    if (clip.isDestroy) return clip;
    AutoUtil.add(clip, parent, x, y);
    clip.fun = fn;
    clip.thisobj = receiver;
    clip.gotoAndPlay(1, 1);
    clip.scaleX = scaleX;
    clip.scaleY = scaleY;
    return clip;
  }

  /**
   * Plays a frame effect at a point on a part. The effect can be wider than the part. Use it for what an answer sets
   * off: if the player has turned to another window meanwhile, nothing shows.
   */
  static showOver(part: DisplayObject, name: string, x: number, y: number): void {
    if (!part.isInSight) return;
    const place = part.toStage(x, y);
    EffectUtil.showEft(name, place.x, place.y);
  }

  /** An idle clip without a parent. It returns to the pool by itself at the end of its pass. */
  static getMovieclip(name: string): FrameMovieClip {
    const idle = EffectUtil.poolOf(name).shift();
    if (idle) return idle;
    return new FrameMovieClip(
      name,
      function () {
        if (this.parent) EffectUtil.release(this);
      },
      1,
      true,
    );
  }

  /** Takes a clip off the screen and keeps it for the next effect of its name. */
  static release(clip: FrameMovieClip): void {
    stopTweens(clip);
    clip.detach();
    clip.fun = undefined;
    clip.thisobj = undefined;
    const pool = EffectUtil.poolOf(clip.res ?? '');
    if (!pool.includes(clip)) pool.push(clip);
  }

  /** Plays "daiji" of a skeletal effect, `times` times. Then `onEnd` runs, and the effect disappears. */
  static playMc(
    name: string,
    x: number,
    y: number,
    parent: Container = Common.stage,
    onEnd?: (() => void) | null,
    receiver?: unknown,
    times = 1,
  ): MovieClip {
    const pool = EffectUtil.mcList[name] ?? [];
    EffectUtil.mcList[name] = pool;
    const clip = pool.shift() ?? new MovieClip(name, undefined, receiver);
    if (clip.isDestroy) return clip;
    clip.touchEnabled = false;
    clip.thisObj = receiver;
    clip.useFun(() => {
      onEnd?.call(receiver);
      clip.detach();
      pool.push(clip);
    });
    AutoUtil.add(clip, parent, x, y);
    clip.gotoAndPlay('daiji', 0, times);
    return clip;
  }
}
