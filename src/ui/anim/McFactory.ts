/*
 * Wraps loaded resources in a new engine clip for each call; a name without a skeleton gives
 * undefined, which callers must handle.
 */
import { FrameClip, Skeleton, SkeletonClip } from '../../engine';

/** Makes clips from loaded resources. */
export class McFactory {
  static getMovieClip(name: string): SkeletonClip | undefined {
    if (!name) return undefined;
    const skeleton = Skeleton.of(name);
    if (skeleton) return new SkeletonClip(skeleton);
    console.log('动画缺失', name);
    return undefined;
  }

  static getFrameMovieClip(name: string): FrameClip {
    return new FrameClip(name);
  }
}
