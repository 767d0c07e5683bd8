import type { DisplayObject } from '../display/DisplayObject';
import { Group } from '../display/Group';
import type { Point } from '../display/geometry';
import type { TouchOwner } from '../display/Stage';
import type { TouchInput } from '../display/TouchInput';
import { clock, offFrame, onFrame } from '../time/clock';
import { stopTweens, tween } from '../time/tween';
import { List } from './List';

declare module '../Dispatcher' {
  interface EventMap {
    /** A scroller shows another part of its content. */
    scroll: BaseEvent;
  }
}

/** How far a finger moves, in points, before it scrolls and can no longer tap. */
const THRESHOLD = 10;
/** A throw starts with the speed of the finger over these last ms. */
const LAST_MOVES = 100;
/** Time in which a throw loses about two thirds of its speed, in ms. */
const SLOWING = 325;
/** Speed, in points a ms, below which a throw ends. */
const SLOW = 0.05;
/** Up to this speed, in points a ms, content seems to stand still: a finger that comes down taps what it sees. */
const STANDING = 0.15;
/** Time in which content that was pulled too far comes about two thirds of the way back, in ms. */
const RETURNING = 70;

/** Most jumps that `scrollToEnd` makes. Each may show rows that are larger than assumed, so that the end moves on. */
const MOST_JUMPS = 50;

interface Move {
  time: number;
  h: number;
  v: number;
}

/**
 * Shows a part of a list or group, which the player moves with a finger. Code may read, set and tween the position at
 * any time. It counts in points of the content, which may be scaled.
 *
 * Scrollers may lie inside each other: the innermost one that can move in the finger's first direction gets it.
 */
export class Scroller extends Group implements TouchOwner {
  /** Directions in which a finger can scroll. Code can always scroll in both. */
  canH = true;
  canV = true;
  /** Whether a finger can pull the content beyond its ends. */
  bounce = false;

  private h = 0;
  private v = 0;
  /** The touch of a finger that came down here and may start to scroll. */
  private finger: TouchInput | undefined;
  /** The positions since a finger began to scroll. */
  private moves: Move[] | undefined;
  private fingerX = 0;
  private fingerY = 0;
  private gliding = false;
  private speedH = 0;
  private speedV = 0;

  constructor() {
    super();
    this.mask = this;
    this.on('begin', this.touched, this, { capture: true });
  }

  /** What is scrolled: the scroller's one child. */
  get viewport(): DisplayObject | undefined {
    return this.childAt(0);
  }
  set viewport(value: DisplayObject | undefined) {
    for (const child of [...this.children]) if (child !== value) this.removeChild(child);
    if (value && value.parent !== this) this.addChild(value);
  }

  /** The position. It stays within the content as soon as there is any. */
  get scrollH(): number {
    this.settle();
    return this.h;
  }
  set scrollH(value: number) {
    this.stopThrow();
    this.moveTo(value, this.v);
  }

  get scrollV(): number {
    this.settle();
    return this.v;
  }
  set scrollV(value: number) {
    this.stopThrow();
    this.moveTo(this.h, value);
  }

  /** The last position, at which the end of the content shows. */
  get maxH(): number {
    const { viewport } = this;
    return viewport ? Math.max(0, sizeOf(viewport).x - (this.width - viewport.x) / scaleOf(viewport).x) : 0;
  }
  get maxV(): number {
    const { viewport } = this;
    return viewport ? Math.max(0, sizeOf(viewport).y - (this.height - viewport.y) / scaleOf(viewport).y) : 0;
  }

  override addChildAt<T extends DisplayObject>(child: T, index: number): T {
    // A long list must know that it lies in a scroller before it makes its cells.
    if (child instanceof List && child.parent !== this)
      child.showArea({ x: 0, y: 0, width: this.ownWidth ?? 0, height: this.ownHeight ?? 0 });
    return super.addChildAt(child, index);
  }

  override removeChild<T extends DisplayObject>(child: T): T {
    if (child.parent === this) {
      child.pivotX = 0;
      child.pivotY = 0;
      if (child instanceof List) child.showArea(undefined);
    }
    return super.removeChild(child);
  }

  override childResized(): void {
    super.childResized();
    this.settle();
  }

  protected override resized(): void {
    super.resized();
    this.settle();
  }

  override leaveStage(): void {
    this.forget();
    this.moves = undefined;
    this.stopThrow();
    super.leaveStage();
  }

  touchMoved(x: number, y: number): void {
    const { viewport, moves } = this;
    const before = this.fromStage(this.fingerX, this.fingerY);
    const now = this.fromStage(x, y);
    this.fingerX = x;
    this.fingerY = y;
    if (!viewport || !moves || !before || !now) return;
    const scale = scaleOf(viewport);
    const h = this.goesH ? pulled(this.h, this.maxH, (before.x - now.x) / scale.x) : this.h;
    const v = this.goesV ? pulled(this.v, this.maxV, (before.y - now.y) / scale.y) : this.v;
    this.moveTo(h, v);
    moves.push({ time: clock.now, h: this.h, v: this.v });
  }

  touchEnded(): void {
    const last = this.moves?.pop();
    const first = this.moves?.find((move) => move.time >= clock.now - LAST_MOVES);
    this.moves = undefined;
    const time = first ? clock.now - first.time : 0;
    this.speedH = last && first && time > 0 ? (last.h - first.h) / time : 0;
    this.speedV = last && first && time > 0 ? (last.v - first.v) / time : 0;
    this.gliding = true;
    onFrame(this.glide, this);
  }

  private get goesH(): boolean {
    return this.canH && this.maxH > 0;
  }

  private get goesV(): boolean {
    return this.canV && this.maxV > 0;
  }

  private touched(event: TouchInput): void {
    if (this.finger || this.moves || !this.stage) return;
    if (Math.hypot(this.speedH, this.speedV) > STANDING) {
      // The finger only stops the moving content, and does not tap what lies under it.
      event.stop();
      this.take(event.touchId, event.stageX, event.stageY);
      return;
    }
    if (this.throwing) this.stopThrow();
    this.finger = event;
    let depth = 0;
    for (let o = this.parent; o; o = o.parent) depth++;
    // Inner scrollers decide first.
    this.stage.on('move', this.decide, this, { capture: true, priority: depth });
    this.stage.on('end', this.released, this, { capture: true });
  }

  private decide(event: TouchInput): void {
    const { finger } = this;
    if (!finger || event.touchId !== finger.touchId) return;
    const x = Math.abs(event.stageX - finger.stageX);
    const y = Math.abs(event.stageY - finger.stageY);
    if (x < THRESHOLD && y < THRESHOLD) return;
    this.forget();
    if (x > y ? this.goesH : this.goesV) this.take(finger.touchId, event.stageX, event.stageY);
  }

  private take(id: number, x: number, y: number): void {
    if (!this.stage?.takeTouch(id, this)) return;
    stopTweens(this);
    this.stopThrow();
    this.fingerX = x;
    this.fingerY = y;
    this.moves = [{ time: clock.now, h: this.h, v: this.v }];
  }

  private released(event: TouchInput): void {
    if (event.touchId === this.finger?.touchId) this.forget();
  }

  private forget(): void {
    this.finger = undefined;
    this.stage?.off('move', this.decide, this, { capture: true });
    this.stage?.off('end', this.released, this, { capture: true });
  }

  private get throwing(): boolean {
    return Math.abs(this.speedH) > SLOW || Math.abs(this.speedV) > SLOW;
  }

  private stopThrow(): void {
    this.speedH = 0;
    this.speedV = 0;
    this.gliding = false;
    offFrame(this.glide, this);
  }

  private glide(ms: number): void {
    const { h, v, maxH, maxV } = this;
    this.moveTo(glided(h, maxH, this.speedH, ms), glided(v, maxV, this.speedV, ms));
    this.speedH = this.h === h || isBeyond(this.h, maxH) ? 0 : slowed(this.speedH, ms);
    this.speedV = this.v === v || isBeyond(this.v, maxV) ? 0 : slowed(this.speedV, ms);
    if (!this.throwing && !isBeyond(this.h, maxH) && !isBeyond(this.v, maxV)) this.stopThrow();
  }

  /** Corrects the position after the content or the scroller has changed. */
  private settle(): void {
    this.moveTo(this.h, this.v);
  }

  private moveTo(h: number, v: number): void {
    const { viewport } = this;
    const beforeH = this.h;
    const beforeV = this.v;
    this.h = Number(h) || 0;
    this.v = Number(v) || 0;
    if (viewport) {
      const free = this.bounce && (this.gliding || !!this.moves);
      const size = sizeOf(viewport);
      // A position may be set before there is anything to show there.
      if (!free && size.x > 0) this.h = Math.min(Math.max(this.h, 0), this.maxH);
      if (!free && size.y > 0) this.v = Math.min(Math.max(this.v, 0), this.maxV);
      this.show(viewport);
    }
    if (this.h !== beforeH || this.v !== beforeV) this.emit('scroll');
  }

  /** Scrolls by the pivot, so that the content's own x and y stay free for code. */
  private show(viewport: DisplayObject): void {
    viewport.pivotX = this.h;
    viewport.pivotY = this.v;
    if (!(viewport instanceof List)) return;
    const scale = scaleOf(viewport);
    viewport.showArea({
      x: this.h - viewport.x / scale.x,
      y: this.v - viewport.y / scale.y,
      width: this.width / scale.x,
      height: this.height / scale.y,
    });
  }
}

/**
 * Scrolls to the last row of a list, at once or in `ms`. Rows that were never shown count with an assumed size, so a
 * jump to `maxV` alone can end far above the last one.
 */
export function scrollToEnd(scroller: Scroller, ms = 0): void {
  const list = scroller.viewport;
  const sideways = list instanceof List && list.layout?.type === 'horizontal';
  const [place, end] = sideways ? (['scrollH', 'maxH'] as const) : (['scrollV', 'maxV'] as const);
  stopTweens(scroller);
  const arrive = () => {
    for (let i = 0; i < MOST_JUMPS && scroller[place] < scroller[end]; i++) scroller[place] = scroller[end];
  };
  if (ms <= 0) arrive();
  else if (sideways) tween(scroller).to({ scrollH: scroller.maxH }, ms).call(arrive);
  else tween(scroller).to({ scrollV: scroller.maxV }, ms).call(arrive);
}

function isBeyond(position: number, max: number): boolean {
  return position < 0 || position > max;
}

/** The position after a finger has moved. Beyond an end, the content follows it half the way. */
function pulled(from: number, max: number, way: number): number {
  return from + (isBeyond(from, max) ? way / 2 : way);
}

function slowed(speed: number, ms: number): number {
  return speed * Math.exp(-ms / SLOWING);
}

/** The position after one frame of a throw. Content that was pulled beyond an end comes back. */
function glided(from: number, max: number, speed: number, ms: number): number {
  const end = Math.min(Math.max(from, 0), max);
  if (from === end) return from + (speed - slowed(speed, ms)) * SLOWING;
  const rest = (from - end) * Math.exp(-ms / RETURNING);
  return Math.abs(rest) < 0.5 ? end : end + rest;
}

/** The content's scale, or 1 while it is scaled to nothing and has no range of its own. */
function scaleOf(content: DisplayObject): Point {
  return { x: Math.abs(content.scaleX) || 1, y: Math.abs(content.scaleY) || 1 };
}

function sizeOf(content: DisplayObject): Point {
  return content instanceof List ? content.contentSize : { x: content.width, y: content.height };
}
