/*
 * Fetches the three files of a skeleton animation when the clip is first put on a parent, and
 * plays it once the last of their callbacks has run.
 */
import { Container, resources, Skeleton, SkeletonClip } from '../../engine';
import { TimerUtil } from '../time/TimerUtil';

/** An endless animation on the loading screen. It needs nothing else of the game to be loaded. */
export class LoadingClip extends Container {
  constructor(private readonly clip: string) {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
    this.on('added', this.begin, this);
    this.on('removed', TimerUtil.delTickCount);
  }

  private begin(): void {
    TimerUtil.addTickCount();
    // A clip that comes back with its animation already built only needs its tick count again.
    if (this.numChildren > 0) return;
    let missing = 3;
    for (const part of ['ske_json', 'tex_json', 'tex_png'])
      resources.load(`${this.clip}_${part}`, () => --missing === 0 && this.build());
  }

  private build(): void {
    const skeleton = Skeleton.of(this.clip);
    if (!skeleton || this.numChildren > 0) return;
    this.addChild(new SkeletonClip(skeleton)).play('daiji', 0, 0);
  }
}
