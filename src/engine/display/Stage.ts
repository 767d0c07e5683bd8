import { clock } from '../time/clock';
import { answerOn } from './answer';
import type { DisplayObject } from './DisplayObject';
import { Group } from './Group';
import { TouchInput, type TouchType } from './TouchInput';

/** An object that takes a finger over from the one it came down on, as a scroller does once it scrolls. */
export interface TouchOwner {
  touchMoved(x: number, y: number): void;
  touchEnded(x: number, y: number): void;
}

interface Finger {
  pressed: DisplayObject;
  /** Whether it came down on something that takes no taps yet. */
  deaf: boolean;
  x: number;
  y: number;
  owner: (DisplayObject & TouchOwner) | null;
}

/** Shorter movements, in points, are ignored: a resting finger trembles. */
const JITTER = 1;

/**
 * How long a button rests after it has acted, in ms, and how long new objects take no taps: nobody can have meant
 * them yet. The two taps of a double tap lie at most 250 ms apart, and may be heard a few frames late.
 */
export const DOUBLE_TAP = 300;

/** How far apart the two taps of a double tap can be, in points. */
const SAME_SPOT = 60;

/**
 * How often the stage checks what lies at the last touch, in ms. With a long list on the screen this takes a quarter
 * of a frame.
 */
const LOOK = 50;

/** Where the last finger was lifted, which object would hear a tap there now, and since when. */
interface Spot {
  x: number;
  y: number;
  hearer: DisplayObject | undefined;
  since: number;
}

/**
 * The root of the display tree. It sends every touch through the tree.
 *
 * On a screen, new objects take no taps for as long as a double tap lasts, nor does what was just uncovered under the
 * last finger. The stage itself still hears such a tap, and scrollers can be moved.
 */
export class Stage extends Group {
  /** The object that was tapped, while listeners hear of the tap. */
  static tapped: DisplayObject | null = null;

  private readonly fingers = new Map<number, Finger>();
  private spot: Spot | undefined;
  private lastLook = 0;
  /** Whether a frame was drawn. Without a screen, as in most tests, every tap counts. */
  private isSeen = false;
  /** Objects that have left since the last frame. One that comes back before the next frame is not new. */
  private readonly gone = new Set<DisplayObject>();

  constructor(width = 640, height = 1136) {
    super();
    this.ownWidth = width;
    this.ownHeight = height;
    this.stage = this;
  }

  /** The object that a touch at this point of the stage would reach. */
  objectAt(x: number, y: number): DisplayObject {
    return this.hit(x, y, false) ?? this;
  }

  /** Whether the object at this point takes taps yet. */
  takesTaps(x: number, y: number): boolean {
    this.lookAtSpot();
    if (!this.touchChildren || clock.now - this.sinceAt(x, y) < DOUBLE_TAP) return false;
    return this.pathOf(this.objectAt(x, y)).every(({ deafUntil }) => deafUntil <= clock.now);
  }

  /** To be called after each frame that is drawn. */
  drawn(): void {
    this.isSeen = true;
    this.gone.clear();
    if (clock.now - this.lastLook >= LOOK) this.lookAtSpot();
  }

  private lookAtSpot(): void {
    this.lastLook = clock.now;
    const { spot } = this;
    if (!spot) return;
    const hearer = this.hearerAt(spot.x, spot.y);
    if (hearer !== spot.hearer) Object.assign(spot, { hearer, since: clock.now });
  }

  /**
   * Since when the present object has been at this point. Only known near the last touch; elsewhere it counts as
   * always there.
   */
  private sinceAt(x: number, y: number): number {
    const { spot } = this;
    return spot && Math.hypot(spot.x - x, spot.y - y) < SAME_SPOT ? spot.since : Number.NEGATIVE_INFINITY;
  }

  /** Called by the tree when an object comes onto the stage. `left` is called when it leaves. */
  came(object: DisplayObject): void {
    if (this.isSeen && !this.gone.has(object)) object.deafUntil = clock.now + DOUBLE_TAP;
  }
  left(object: DisplayObject): void {
    if (this.isSeen) this.gone.add(object);
  }

  private hearerAt(x: number, y: number): DisplayObject | undefined {
    return this.pathOf(this.objectAt(x, y)).find((object) => object.hears('tap') || object.hears('begin'));
  }

  touchBegin(id: number, x: number, y: number): void {
    if (this.fingers.has(id)) this.touchCancel(id);
    const deaf = !this.takesTaps(x, y);
    const found = this.objectAt(x, y);
    const target = deaf ? (this.pathOf(found).find(isOwner) ?? this) : found;
    this.fingers.set(id, { pressed: target, deaf, x, y, owner: null });
    const path = this.pathOf(target);
    answerOn(path);
    this.send('begin', target, id, x, y, path);
  }

  touchMove(id: number, x: number, y: number): void {
    const finger = this.fingers.get(id);
    if (!finger || Math.hypot(finger.x - x, finger.y - y) < JITTER) return;
    finger.x = x;
    finger.y = y;
    if (finger.owner) finger.owner.touchMoved(x, y);
    else this.send('move', this.objectAt(x, y), id, x, y);
  }

  touchEnd(id: number, x: number, y: number): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    this.fingers.delete(id);
    const { pressed, owner, deaf } = finger;
    if (this.isSeen) this.spot = { x, y, hearer: this.hearerAt(x, y), since: this.sinceAt(x, y) };
    if (owner) {
      owner.touchEnded(x, y);
      this.send('end', owner, id, x, y);
      return;
    }
    const target = deaf ? pressed : this.objectAt(x, y);
    const path = this.pathOf(target);
    const pressedPath = this.pathOf(pressed);
    this.send('end', target, id, x, y, path);
    if (target !== pressed) {
      this.send('endOutside', pressed, id, x, y, pressedPath);
      return;
    }
    // The tap counts even if a listener of `end` has changed the tree: the finger was lifted where it came down.
    for (const object of path) if (isTappable(object)) object[TAPPED]();
    Stage.tapped = target;
    this.send('tap', target, id, x, y, path);
    Stage.tapped = null;
  }

  /** The browser took the finger away. The object that had it hears `end`, and there is no tap. */
  touchCancel(id: number): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    this.fingers.delete(id);
    finger.owner?.touchEnded(finger.x, finger.y);
    this.send('end', finger.owner ?? finger.pressed, id, finger.x, finger.y);
  }

  touchCancelAll(): void {
    for (const id of [...this.fingers.keys()]) this.touchCancel(id);
  }

  /**
   * Gives a finger to one object. The object that it came down on hears `endOutside`, and gets no tap. Returns false
   * when another object has taken the finger already.
   */
  takeTouch(id: number, owner: DisplayObject & TouchOwner): boolean {
    const finger = this.fingers.get(id);
    if (!finger || finger.owner) return false;
    finger.owner = owner;
    this.send('endOutside', finger.pressed, id, finger.x, finger.y);
    return true;
  }

  private pathOf(target: DisplayObject): DisplayObject[] {
    const path: DisplayObject[] = [];
    for (let o: DisplayObject | null = target; o; o = o.parent) path.push(o);
    if (path[path.length - 1] !== this) path.push(this);
    return path;
  }

  /**
   * Sends an event from the stage down to the target, then back up. The way is fixed before the first listener runs.
   */
  private send(
    type: TouchType,
    target: DisplayObject,
    id: number,
    x: number,
    y: number,
    way?: DisplayObject[],
  ): void {
    const path = way ?? this.pathOf(target);
    const event = new TouchInput(type, target, id, x, y);
    for (let i = path.length - 1; i >= 0 && !event.stopped; i--) path[i]!.tellPhase(event, true);
    for (let i = 0; i < path.length && !event.stopped; i++) path[i]!.tellPhase(event, false);
  }
}

/**
 * Method of buttons that change by a tap, called before any listener hears of it. As a symbol it cannot clash with a
 * method of a screen.
 */
export const TAPPED = Symbol('tapped');

interface Tappable extends DisplayObject {
  [TAPPED](): void;
}

const isTappable = (object: DisplayObject): object is Tappable => TAPPED in object;

const isOwner = (object: DisplayObject): object is DisplayObject & TouchOwner => 'touchMoved' in object;
