import { type Container as PixiContainer, RenderLayer } from 'pixi.js';
import { DisplayObject } from './DisplayObject';
import type { Point } from './geometry';
import type { Stage } from './Stage';

/**
 * Holds other objects; the last one lies on top. Its own empty area never takes touches.
 * Indexes out of range count as the nearest end.
 */
export class Container<V extends PixiContainer = PixiContainer> extends DisplayObject<V> {
  /** When off, the children take no touches. The container takes them instead, if it takes any. */
  touchChildren = true;

  private readonly held: DisplayObject[] = [];
  private lifted: RenderLayer | undefined;
  /** Whether any child may have an anchor. If none has, a change of size moves no child. */
  private anchoring = false;
  /** Whether `added` was emitted since the container came onto the stage. */
  private announced = false;

  get children(): readonly DisplayObject[] {
    return this.held;
  }

  get numChildren(): number {
    return this.held.length;
  }

  /** Adds on top. A child that is here already only moves to the top. */
  addChild<T extends DisplayObject>(child: T): T {
    return this.addChildAt(child, this.held.length);
  }

  /** Adds at an index, counted without the child itself when it is here already. */
  addChildAt<T extends DisplayObject>(child: T, index: number): T {
    if (child instanceof Container && child.contains(this)) return child;
    const { held } = this;
    const moved = child.parent === this;
    if (moved) held.splice(held.indexOf(child), 1);
    else child.detach();
    const at = Math.max(0, Math.min(Math.trunc(index) || 0, held.length));
    held.splice(at, 0, child);
    this.host.addChildAt(child.view, at);
    if (moved) return child;
    child.parent = this;
    if (child.anchor) this.anchorChildren();
    child.place();
    this.childResized();
    if (this.stage && !child.stage) this.stage.came(child);
    // The new size may have run game code, which may have added the child already or taken it off.
    if (this.stage && !child.stage && child.parent === this) child.enterStage(this.stage);
    return child;
  }

  /**
   * Moves an object from elsewhere on the stage to the top of this container. It does not leave the stage, so neither
   * `removed` nor `added` is emitted.
   */
  adopt(child: DisplayObject): void {
    const { parent } = child;
    if (!parent || parent === this || !this.stage || child.stage !== this.stage) {
      this.addChild(child);
      return;
    }
    parent.held.splice(parent.held.indexOf(child), 1);
    this.held.push(child);
    this.host.addChild(child.view);
    child.parent = this;
    if (child.anchor) this.anchorChildren();
    child.place();
    parent.childResized();
    this.childResized();
  }

  /** Does nothing when the object is no child. */
  removeChild<T extends DisplayObject>(child: T): T {
    if (child.parent !== this) return child;
    this.held.splice(this.held.indexOf(child), 1);
    this.host.removeChild(child.view);
    child.parent = null;
    if (child.stage) {
      child.stage.left(child);
      child.leaveStage();
    }
    this.childResized();
    return child;
  }

  removeChildren(): void {
    for (const child of [...this.held]) this.removeChild(child);
  }

  childAt(index: number): DisplayObject | undefined {
    return this.held[index];
  }

  indexOf(child: DisplayObject): number {
    return this.held.indexOf(child);
  }

  /** Whether the object is this container or hangs anywhere below it. */
  contains(object: DisplayObject): boolean {
    for (let o: DisplayObject | null = object; o; o = o.parent) if (o === this) return true;
    return false;
  }

  /** Orders the children; equal ones keep their order. */
  sortChildren(compare: (a: DisplayObject, b: DisplayObject) => number): void {
    const { held, host } = this;
    held.sort(compare);
    if (held.every((child, i) => child.view === host.children[i])) return;
    for (const child of held) host.addChild(child.view);
    if (this.lifted) host.addChild(this.lifted);
  }

  /** Draws `part`, which hangs somewhere below, above all present children, until it leaves the stage. */
  showAbove(part: Container): void {
    this.lifted ??= new RenderLayer();
    this.host.addChild(this.lifted);
    this.lifted.attach(part.view);
  }

  /** The view that holds the children's views, in the children's order. The layer of `showAbove` comes after them. */
  protected get host(): PixiContainer {
    return this.view;
  }

  /** Runs when a child came, went or changed its size. */
  childResized(): void {
    if (this.ownWidth === undefined || this.ownHeight === undefined) this.resized();
  }

  /** Runs when a child has an anchor. */
  anchorChildren(): void {
    this.anchoring = true;
  }

  protected override resized(): void {
    super.resized();
    if (this.anchoring) for (const child of [...this.held]) child.place();
  }

  /**
   * The size that the children need, invisible ones included. What lies left of or above the origin does not count,
   * nor does a child's side that follows the container's own.
   */
  protected override measure(): Point {
    let x = 0;
    let y = 0;
    for (const child of this.held) {
      const a = child.anchor;
      if (a?.right === undefined || a.left === undefined) {
        const free = a?.right === undefined && a?.centerX === undefined;
        x = Math.max(x, (free ? child.x : 0) + child.width * Math.abs(child.scaleX));
      }
      if (a?.bottom === undefined || a.top === undefined) {
        const free = a?.bottom === undefined && a?.centerY === undefined;
        y = Math.max(y, (free ? child.y : 0) + child.height * Math.abs(child.scaleY));
      }
    }
    return { x, y };
  }

  protected override hit(x: number, y: number, any: boolean): DisplayObject | null {
    // Neither the container nor its children take touches, as with effects. So an outer container that takes touches
    // for its children ignores them too.
    if (!this.touchChildren && !this.touchEnabled) return null;
    const inside = any || !this.touchChildren;
    for (let i = this.held.length - 1; i >= 0; i--) {
      const found = this.held[i]?.hitFromParent(x, y, inside);
      if (found) return inside ? this : found;
    }
    return (any || this.touchEnabled) && this.covers(x, y) ? this : null;
  }

  override covers(_x: number, _y: number): boolean {
    return false;
  }

  override enterStage(stage: Stage): void {
    this.stage = stage;
    this.childrenEnter(stage);
    // A listener below may have taken the container off, or off and on again.
    if (!this.stage || this.announced) return;
    this.announced = true;
    this.emit('added');
  }

  protected childrenEnter(stage: Stage): void {
    for (const child of [...this.held]) {
      if (child.parent === this && this.stage === stage && !child.stage) child.enterStage(stage);
    }
  }

  override leaveStage(): void {
    this.stage = null;
    this.view.parentRenderLayer?.detach(this.view);
    for (const child of [...this.held]) {
      if (this.stage) return;
      if (child.parent === this && child.stage) child.leaveStage();
    }
    if (this.stage || !this.announced) return;
    this.announced = false;
    this.emit('removed');
  }
}
