import { Container as PixiContainer, Sprite } from 'pixi.js';
import { DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import { type Motion, multiply, type Skeleton } from './Skeleton';

/** The clips on the stage. */
const live = new Set<SkeletonClip>();

/** Advances all skeletal clips on the stage. The game calls it: it is their one clock. */
export function advanceSkeletons(ms: number): void {
  for (const clip of live) clip.advance(ms);
}

/**
 * A figure of pictures on bones: heroes, monsters, buildings and large effects.
 * A touch on any picture that it draws is a touch on the clip. Its size does not count in the layout.
 *
 * Emits `loopEnd` after every loop. A listener may do anything to the clip.
 */
export class SkeletonClip extends DisplayObject {
  timeScale = 1;

  private slots: SlotView[];
  private motion: Motion | undefined;
  private time = 0;
  /** Loops still to play; 0: without end. */
  private left = 0;
  private playing = false;
  /** Whether the pictures have yet to be placed for the present time. */
  private stale = false;
  private reach = 0;
  /** Counts the calls of `play`, `showAt` and `dispose`, so that one made by a listener is noticed. */
  private commands = 0;

  constructor(private readonly skeleton: Skeleton) {
    super(new PixiContainer());
    this.slots = skeleton.slots.map(() => new SlotView());
    for (const slot of this.slots) this.view.addChild(slot);
    this.draw();
    this.spread();
  }

  hasAnimation(name: string): boolean {
    return this.skeleton.motions.has(name);
  }

  /** Length of an animation in ms; 0 when there is none. */
  durationOf(name: string): number {
    return this.skeleton.motions.get(name)?.duration ?? 0;
  }

  /**
   * Plays an animation from `progress` on, 0 to 1. After `loops` loops it holds the last frame. 0 plays without end,
   * −1 as often as the animation's own data say. An unknown name is ignored.
   */
  play(name: string, progress = 0, loops = -1): void {
    const motion = this.skeleton.motions.get(name);
    if (!motion) return;
    this.left = loops < 0 ? motion.loops : loops;
    this.show(motion, progress, true);
  }

  /** Stands still at `progress` of an animation, 0 to 1. */
  showAt(name: string, progress = 1): void {
    const motion = this.skeleton.motions.get(name);
    if (motion) this.show(motion, progress, false);
  }

  /** Takes the clip off its parent for good. Later calls do nothing. */
  dispose(): void {
    this.commands++;
    this.playing = false;
    this.detach();
    for (const slot of this.slots) slot.destroy();
    this.slots = [];
  }

  advance(ms: number): void {
    if (this.playing) {
      this.time += ms * this.timeScale;
      this.stale = true;
      if (!this.endLoops()) return;
    }
    const seen = this.isSeen();
    if (this.stale && seen) this.draw();
  }

  override enterStage(stage: Stage): void {
    live.add(this);
    super.enterStage(stage);
  }

  override leaveStage(): void {
    live.delete(this);
    this.view.culled = false;
    super.leaveStage();
  }

  override covers(x: number, y: number): boolean {
    return this.slots.some((slot) => slot.covers(x, y));
  }

  private show(motion: Motion, progress: number, playing: boolean): void {
    this.commands++;
    this.motion = motion;
    this.time = Math.min(Math.max(progress, 0), 1) * motion.duration;
    this.playing = playing;
    this.draw();
    this.spread();
  }

  /** Emits `loopEnd` for each loop that has ended. Returns false when a listener gave the clip something else to do. */
  private endLoops(): boolean {
    const { duration } = this.motion!;
    while (this.playing && this.time >= duration) {
      if (this.left === 1) {
        this.playing = false;
        this.time = duration;
      } else {
        this.left = Math.max(0, this.left - 1);
        this.time -= duration;
      }
      const { commands } = this;
      this.emit('loopEnd');
      if (this.commands !== commands) return false;
    }
    return true;
  }

  /** Whether the clip is in view. Others cost next to nothing: a map may be full of them. */
  private isSeen(): boolean {
    let [x, y, size] = [0, 0, 1];
    let o: DisplayObject = this;
    for (; o.parent; o = o.parent) {
      if (!o.visible) return false;
      const { position, _scale: scale, _pivot: pivot } = o.view;
      x = position.x + (x - pivot.x) * scale.x;
      y = position.y + (y - pivot.y) * scale.y;
      size *= Math.max(Math.abs(scale.x), Math.abs(scale.y));
      // Inside a rotated object the place is not worked out, and the clip always counts as in view.
      if (o.rotation !== 0) size = Number.POSITIVE_INFINITY;
    }
    const far = this.reach * size;
    const inView = x > -far && y > -far && x < o.width + far && y < o.height + far;
    this.view.culled = !inView;
    return inView && o.visible;
  }

  /** Measures how far the pictures reach from the clip's place, with room for a blow or a leap. */
  private spread(): void {
    let reach = 0;
    for (const { localTransform: at, texture } of this.slots) {
      const half =
        (Math.abs(at.a) + Math.abs(at.b)) * texture.width +
        (Math.abs(at.c) + Math.abs(at.d)) * texture.height;
      reach = Math.max(reach, Math.hypot(at.tx, at.ty) + half / 2);
    }
    this.reach = Math.max(this.reach, reach * 1.5);
  }

  /** Runs for every figure in every frame, so it makes no objects. */
  private draw(): void {
    const { skeleton, motion, time, slots } = this;
    this.stale = false;
    skeleton.bend(motion, time);
    for (let i = 0; i < slots.length; i++) {
      const slot = skeleton.slots[i]!;
      const view = slots[i]!;
      const keys = motion?.pictures[i];
      let { texture } = slot;
      if (keys) for (const key of keys) if (key.time <= time) texture = key.texture;
      // Transparent, not hidden: hiding a view would make the renderer sort the whole screen anew.
      view.alpha = texture ? (motion?.alphas[i]?.at(time) ?? slot.alpha) : 0;
      if (texture) view.texture = texture;
      if (view.alpha > 0) view.place(skeleton.world, slot.bone * 6, slot.matrix);
    }
  }
}

const placed = new Float64Array(6);

/** The picture of a slot. It is placed by a matrix, not by position, angle and scale. */
class SlotView extends Sprite {
  constructor() {
    super({ anchor: 0.5 });
  }

  place(bones: Float64Array, bone: number, own: Float64Array): void {
    multiply(bones, bone, own, 0, placed, 0);
    this.localTransform.set(placed[0]!, placed[1]!, placed[2]!, placed[3]!, placed[4]!, placed[5]!);
    this._onUpdate();
  }

  /** Nothing to work out: `place` sets the matrix. */
  override updateLocalTransform(): void {}

  covers(x: number, y: number): boolean {
    const { a, b, c, d, tx, ty } = this.localTransform;
    const area = a * d - b * c;
    if (this.alpha === 0 || area === 0) return false;
    const dx = (d * (x - tx) - c * (y - ty)) / area;
    const dy = (a * (y - ty) - b * (x - tx)) / area;
    const { width, height } = this.texture;
    return Math.abs(dx) <= width / 2 && Math.abs(dy) <= height / 2;
  }
}
