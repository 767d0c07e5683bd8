import { Container as PixiContainer, Sprite } from 'pixi.js';
import { DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import { type Motion, multiply, type Skeleton } from './Skeleton';

/** The clips on the stage. */
const live = new Set<SkeletonClip>();

/** The one clock of all skeletal clips. The game advances it, and only clips on the stage go with it. */
export function advanceSkeletons(ms: number): void {
  for (const clip of live) clip.advance(ms);
}

/**
 * A figure of pictures on bones: heroes, monsters, buildings and large effects.
 * A touch on any picture that it draws is a touch on the clip. Its size does not count in the layout.
 *
 * Tells `loopEnd` after every loop; whatever a listener does to the clip then is fine.
 */
export class SkeletonClip extends DisplayObject {
  timeScale = 1;

  private slots: SlotView[];
  private motion: Motion | undefined;
  private time = 0;
  /** Loops still to play; 0: without end. */
  private left = 0;
  private playing = false;
  /** The pictures do not lie where the time says. */
  private stale = false;
  /** Counts the commands, so that a listener's own one is noticed. */
  private commands = 0;

  constructor(private readonly skeleton: Skeleton) {
    super(new PixiContainer());
    this.slots = skeleton.slots.map(() => new SlotView());
    for (const slot of this.slots) this.view.addChild(slot);
    this.draw();
  }

  hasAnimation(name: string): boolean {
    return this.skeleton.motions.has(name);
  }

  /** Length of an animation in ms; 0 when there is none. */
  durationOf(name: string): number {
    return this.skeleton.motions.get(name)?.duration ?? 0;
  }

  /**
   * Plays from a share of the animation on, 0 to 1: `loops` times and then holding the last frame, without
   * end for 0, and as often as the animation's own data say for −1. One that is not there is ignored.
   */
  play(name: string, progress = 0, loops = -1): void {
    const motion = this.skeleton.motions.get(name);
    if (!motion) return;
    this.left = loops < 0 ? motion.loops : loops;
    this.show(motion, progress, true);
  }

  /** Stands still at a share of the animation. */
  showAt(name: string, progress = 1): void {
    const motion = this.skeleton.motions.get(name);
    if (motion) this.show(motion, progress, false);
  }

  /** Takes the clip off its parent for good. Later calls do nothing. */
  dispose(): void {
    this.commands++;
    this.playing = false;
    this.parent?.removeChild(this);
    for (const slot of this.slots) slot.destroy();
    this.slots = [];
  }

  advance(ms: number): void {
    if (this.playing) {
      this.time += ms * this.timeScale;
      this.stale = true;
      if (!this.endLoops()) return;
    }
    if (this.stale && this.isSeen()) this.draw();
  }

  override enterStage(stage: Stage): void {
    live.add(this);
    super.enterStage(stage);
  }

  override leaveStage(): void {
    live.delete(this);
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
  }

  /** Returns false when a listener gave the clip something else to do. */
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

  private isSeen(): boolean {
    for (let o: DisplayObject | null = this; o; o = o.parent) if (!o.visible) return false;
    return true;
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
      // Hiding the view instead would make the renderer sort the whole screen anew.
      view.alpha = texture ? (motion?.alphas[i]?.at(time) ?? slot.alpha) : 0;
      if (texture) view.texture = texture;
      if (view.alpha > 0) view.place(skeleton.world, slot.bone * 6, slot.matrix);
    }
  }
}

const placed = new Float64Array(6);

/** A slot's picture, which takes its place as a matrix and not as position, angle and scale. */
class SlotView extends Sprite {
  constructor() {
    super({ anchor: 0.5 });
  }

  place(bones: Float64Array, bone: number, own: Float64Array): void {
    multiply(bones, bone, own, 0, placed, 0);
    this.localTransform.set(placed[0]!, placed[1]!, placed[2]!, placed[3]!, placed[4]!, placed[5]!);
    this._onUpdate();
  }

  /** There is nothing to work out: the matrix is what counts. */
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
