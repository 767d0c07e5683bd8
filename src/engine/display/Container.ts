import type { Container as PixiContainer } from 'pixi.js';
import { DisplayObject } from './DisplayObject';
import type { Point } from './geometry';
import type { Stage } from './Stage';

/**
 * Holds other objects; the last one lies on top. Its own empty area never takes touches.
 * Indexes out of range count as the nearest end.
 */
export class Container<V extends PixiContainer = PixiContainer> extends DisplayObject<V> {
  /** Off: what lies inside takes no touches; the container takes them in its stead, if it takes any. */
  touchChildren = true;

  private readonly held: DisplayObject[] = [];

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
    if ((child as DisplayObject) === this || (child instanceof Container && child.contains(this)))
      return child;
    const moved = child.parent === this;
    if (moved) this.held.splice(this.held.indexOf(child), 1);
    else child.parent?.removeChild(child);
    const at = Math.max(0, Math.min(Math.trunc(index) || 0, this.held.length));
    this.held.splice(at, 0, child);
    if (child.view.parent === this.host) this.host.removeChild(child.view);
    this.host.addChildAt(child.view, at);
    if (moved) return child;
    child.parent = this;
    child.place();
    this.childResized();
    // Entering runs game code, which may well add the child again or take it off.
    if (this.stage && !child.stage) child.enterStage(this.stage);
    return child;
  }

  /** Silent when the object is no child. */
  removeChild<T extends DisplayObject>(child: T): T {
    const at = this.held.indexOf(child);
    if (at < 0) return child;
    this.held.splice(at, 1);
    this.host.removeChild(child.view);
    child.parent = null;
    if (child.stage) child.leaveStage();
    this.childResized();
    return child;
  }

  removeChildren(): void {
    while (this.held.length > 0) this.removeChild(this.held[0]!);
  }

  childAt(index: number): DisplayObject | undefined {
    return this.held[index];
  }

  indexOf(child: DisplayObject): number {
    return this.held.indexOf(child);
  }

  /** Whether the object hangs anywhere below, or is this container itself. */
  contains(object: DisplayObject): boolean {
    for (let o: DisplayObject | null = object; o; o = o.parent) if (o === this) return true;
    return false;
  }

  /** Orders the children; equal ones keep their order. */
  sortChildren(compare: (a: DisplayObject, b: DisplayObject) => number): void {
    this.held.sort(compare);
    this.host.removeChildren();
    for (const child of this.held) this.host.addChild(child.view);
  }

  /** The view that the children's views hang on, in the children's order and without anything else. */
  protected get host(): PixiContainer {
    return this.view;
  }

  /** A child came, went or changed its size. */
  childResized(): void {
    if (this.ownWidth === undefined || this.ownHeight === undefined) this.resized();
  }

  protected override resized(): void {
    super.resized();
    for (const child of this.held) child.place();
  }

  /** Invisible children count as well; what lies left of or above the origin does not. */
  protected override measure(): Point {
    let x = 0;
    let y = 0;
    for (const child of this.held) {
      const a = child.anchor;
      const w = child.width * Math.abs(child.scaleX);
      const h = child.height * Math.abs(child.scaleY);
      x = Math.max(x, (a?.right !== undefined || a?.centerX !== undefined ? 0 : child.x) + w);
      y = Math.max(y, (a?.bottom !== undefined || a?.centerY !== undefined ? 0 : child.y) + h);
    }
    return { x, y };
  }

  protected override hit(x: number, y: number, any: boolean): DisplayObject | null {
    const inside = any || !this.touchChildren;
    if (inside && !any && !this.touchEnabled) return null;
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
    if (this.stage === stage) this.emit('added');
  }

  protected childrenEnter(stage: Stage): void {
    for (const child of [...this.held]) {
      if (child.parent === this && this.stage === stage && !child.stage) child.enterStage(stage);
    }
  }

  override leaveStage(): void {
    this.stage = null;
    for (const child of [...this.held]) if (child.parent === this && child.stage) child.leaveStage();
    if (!this.stage) this.emit('removed');
  }
}
