import { Container as PixiContainer } from 'pixi.js';
import { Dispatcher } from '../Dispatcher';
import './batch';
import type { Container } from './Container';
import { type Anchors, DEGREE, lengthBetween, type Point, without } from './geometry';
import { GREY, type Mask, maskBy, unmask } from './mask';
import type { Stage } from './Stage';

/**
 * Anything that can hang in the display tree. It holds a view of the renderer instead of extending one: so its size
 * is independent of its scale, and a game may name its members as it likes.
 *
 * x, y, width and height are points of the 640 × 1136 design; rotation is in degrees, clockwise.
 * Width and height are layout sizes before scaling.
 */
export class DisplayObject<V extends PixiContainer = PixiContainer> extends Dispatcher {
  /**
   * Free for the game to set. Parts of a skin have their key as name, and tap listeners often tell them apart by it.
   */
  name = '';
  /** Whether the object itself can be the target of a touch. */
  touchEnabled = true;
  /** Until this time the object and its children take no taps. What lies behind them does not get those taps either. */
  deafUntil = 0;

  parent: Container | null = null;
  /** The stage that the object hangs on, at any depth, or null. */
  stage: Stage | null = null;

  protected ownWidth: number | undefined;
  protected ownHeight: number | undefined;
  private anchors?: Anchors;
  private masked: Mask | null = null;
  private greyed = false;
  private turned = 0;

  constructor(readonly view: V = new PixiContainer() as V) {
    super();
  }

  /** Takes the object off its parent, if it has one. */
  detach(): void {
    this.parent?.removeChild(this);
  }

  get x(): number {
    return this.view.position.x;
  }
  set x(value: number) {
    if (this.anchors) this.anchors = without(this.anchors, 'left', 'right', 'centerX');
    this.view.position.x = value;
  }

  get y(): number {
    return this.view.position.y;
  }
  set y(value: number) {
    if (this.anchors) this.anchors = without(this.anchors, 'top', 'bottom', 'centerY');
    this.view.position.y = value;
  }

  // The view's public `scale` and `pivot` create an object when first read. Most views need none of their own.
  get scaleX(): number {
    return this.view._scale.x;
  }
  set scaleX(value: number) {
    this.view.scale.x = value;
  }

  get scaleY(): number {
    return this.view._scale.y;
  }
  set scaleY(value: number) {
    this.view.scale.y = value;
  }

  get rotation(): number {
    return this.turned;
  }
  set rotation(value: number) {
    this.turned = value;
    this.view.rotation = value * DEGREE;
  }

  /** The point inside the object that lies at x and y. The object turns and scales about it. */
  get pivotX(): number {
    return this.view._pivot.x;
  }
  set pivotX(value: number) {
    this.view.pivot.x = value;
  }
  get pivotY(): number {
    return this.view._pivot.y;
  }
  set pivotY(value: number) {
    this.view.pivot.y = value;
  }

  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(value: number) {
    this.view.alpha = value;
  }

  /** Colours all that the object holds, as light of that colour would; 0xffffff leaves it as it is. */
  get light(): number {
    return this.view.tint;
  }
  set light(value: number) {
    this.view.tint = value;
  }

  get visible(): boolean {
    return this.view.visible;
  }
  set visible(value: boolean) {
    this.view.visible = !!value;
  }

  /** The size set by code or skin, or else that of the content. Set undefined to go back to the content's size. */
  get width(): number {
    return this.ownWidth ?? this.measure().x;
  }
  set width(value: number | undefined) {
    if (value === this.ownWidth) return;
    if (this.anchors?.left !== undefined) this.anchors = without(this.anchors, 'right');
    this.ownWidth = value;
    this.resized();
  }

  get height(): number {
    return this.ownHeight ?? this.measure().y;
  }
  set height(value: number | undefined) {
    if (value === this.ownHeight) return;
    if (this.anchors?.top !== undefined) this.anchors = without(this.anchors, 'bottom');
    this.ownHeight = value;
    this.resized();
  }

  /** Keeps the object at its place in a group that changes size. */
  set anchor(value: Anchors | undefined) {
    this.anchors = value;
    if (value) this.parent?.anchorChildren();
    this.place();
  }
  get anchor(): Anchors | undefined {
    return this.anchors;
  }

  /**
   * Shows only the part of this object that lies inside another one, which is not drawn itself. An object that masks
   * itself shows and catches nothing outside its own rectangle.
   */
  get mask(): DisplayObject | null {
    return this.masked?.by ?? null;
  }
  set mask(value: DisplayObject | null | undefined) {
    if (value === this.masked?.by) return;
    if (this.masked) unmask(this, this.masked);
    this.masked = value ? maskBy(this, value) : null;
  }

  /** Draws the object, with all it holds, in greys. */
  get grey(): boolean {
    return this.greyed;
  }
  set grey(value: boolean) {
    if (!!value === this.greyed) return;
    this.greyed = !!value;
    if (value) this.view.addEffect(GREY);
    else this.view.removeEffect(GREY);
  }

  /**
   * Whether the object is on the stage and neither hidden itself nor inside something hidden, such as a covered
   * window.
   */
  get isInSight(): boolean {
    let one: DisplayObject | null = this.stage && this;
    while (one?.visible && one.parent) one = one.parent;
    return !!one?.visible;
  }

  /** Converts a point of the object to points of the stage. */
  toStage(x = 0, y = 0): Point {
    let p = { x, y };
    for (let o: DisplayObject | null = this; o?.parent; o = o.parent) p = o.toParent(p.x, p.y);
    return p;
  }

  /** Converts a point of the stage to points of the object. Null when the object is scaled to nothing. */
  fromStage(x: number, y: number): Point | null {
    const p = this.parent ? this.parent.fromStage(x, y) : { x, y };
    return p && this.parent ? this.fromParent(p.x, p.y) : p;
  }

  toParent(x: number, y: number): Point {
    const { position, _scale: scale, _pivot: pivot } = this.view;
    const dx = (x - pivot.x) * scale.x;
    const dy = (y - pivot.y) * scale.y;
    const angle = this.turned;
    if (angle === 0) return { x: position.x + dx, y: position.y + dy };
    const cos = Math.cos(angle * DEGREE);
    const sin = Math.sin(angle * DEGREE);
    return { x: position.x + dx * cos - dy * sin, y: position.y + dx * sin + dy * cos };
  }

  fromParent(x: number, y: number): Point | null {
    const { position, _scale: scale, _pivot: pivot } = this.view;
    if (scale.x === 0 || scale.y === 0) return null;
    let dx = x - position.x;
    let dy = y - position.y;
    const angle = this.turned;
    if (angle !== 0) {
      const cos = Math.cos(angle * DEGREE);
      const sin = Math.sin(angle * DEGREE);
      [dx, dy] = [dx * cos + dy * sin, dy * cos - dx * sin];
    }
    return { x: dx / scale.x + pivot.x, y: dy / scale.y + pivot.y };
  }

  /**
   * The object that a touch at this point of the parent hits: this one, one inside it, or none. With `any`, objects
   * that take no touches count too, because their container takes the touches for them.
   */
  hitFromParent(x: number, y: number, any = false): DisplayObject | null {
    if (!this.visible) return null;
    const p = this.fromParent(x, y);
    if (!p) return null;
    if (this.masked && !this.masked.shows(this, p)) return null;
    return this.hit(p.x, p.y, any);
  }

  protected hit(x: number, y: number, any: boolean): DisplayObject | null {
    return (any || this.touchEnabled) && this.covers(x, y) ? this : null;
  }

  /** Whether the point lies on the object's own area. Opacity does not matter. */
  covers(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** The size of the content, used where no size is given. */
  protected measure(): Point {
    return { x: 0, y: 0 };
  }

  /** To be called whenever the object's size may have changed. */
  protected resized(): void {
    this.place();
    this.parent?.childResized();
  }

  /** Puts the object where its anchors say. */
  place(): void {
    const a = this.anchors;
    const group = this.parent;
    if (!a || !group) return;
    const ownWidth = lengthBetween(a.left, a.right, group, 'width') ?? this.ownWidth;
    const ownHeight = lengthBetween(a.top, a.bottom, group, 'height') ?? this.ownHeight;
    if (ownWidth !== this.ownWidth || ownHeight !== this.ownHeight) {
      this.ownWidth = ownWidth;
      this.ownHeight = ownHeight;
      // Calls `place` again, now with the right size.
      this.resized();
      return;
    }
    const { position, _scale: scale } = this.view;
    const w = this.width * scale.x;
    const h = this.height * scale.y;
    if (a.centerX !== undefined) position.x = (group.width - w) / 2 + a.centerX;
    else if (a.left !== undefined) position.x = a.left;
    else if (a.right !== undefined) position.x = group.width - w - a.right;
    if (a.centerY !== undefined) position.y = (group.height - h) / 2 + a.centerY;
    else if (a.top !== undefined) position.y = a.top;
    else if (a.bottom !== undefined) position.y = group.height - h - a.bottom;
  }

  /** Runs once each time the object comes onto the stage, before its listeners hear of it. */
  enterStage(stage: Stage): void {
    this.stage = stage;
    this.emit('added');
  }

  leaveStage(): void {
    this.stage = null;
    this.emit('removed');
  }
}
