import { clock } from '../time/clock';
import { answerOn } from './answer';
import type { DisplayObject } from './DisplayObject';
import { Group } from './Group';
import { TouchInput, type TouchType } from './TouchInput';

/** Takes a finger over from the object it came down on, as a scroller does once it scrolls. */
export interface TouchOwner {
  touchMoved(x: number, y: number): void;
  touchEnded(x: number, y: number): void;
}

interface Finger {
  pressed: DisplayObject;
  /** It came down on something that takes no taps yet. */
  deaf: boolean;
  x: number;
  y: number;
  owner: (DisplayObject & TouchOwner) | null;
}

/** A finger that rests trembles; shorter ways are no movement. In points. */
const JITTER = 1;

/**
 * The two taps of a double tap lie a quarter of a second apart at most, and may be heard a few frames late. So many ms a
 * button rests that has acted, and so long nobody can have meant what has just appeared under his finger.
 */
export const DOUBLE_TAP = 300;

/** The second finger of a double tap comes down so near to the first, in points. */
const SAME_SPOT = 60;

/** So often, in ms, it is looked what lies there now. To find it takes a quarter of a frame below a long list. */
const LOOK = 50;

/** Where the last finger was, what would hear a tap there, and since when. */
interface Spot {
  x: number;
  y: number;
  hearer: DisplayObject | undefined;
  since: number;
}

/**
 * The root of the display tree, and the way of every touch through it.
 *
 * On a screen, what has just appeared takes no taps for as long as a double tap lasts, nor does what was just uncovered
 * under the last finger. The stage hears of such a tap all the same, and scrollers can be moved.
 */
export class Stage extends Group {
  /** What is tapped, as long as listeners hear of the tap. */
  static tapped: DisplayObject | null = null;

  private readonly fingers = new Map<number, Finger>();
  private spot: Spot | undefined;
  private lastLook = 0;
  /** Somebody sees it. */
  private isSeen = false;
  /** What has left since the last frame: when it comes back before the next, nobody has missed it. */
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

  /** Whether a tap there would be heard by what lies there. */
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

  /** Since when there is what lies there, as far as somebody has looked. */
  private sinceAt(x: number, y: number): number {
    const { spot } = this;
    return spot && Math.hypot(spot.x - x, spot.y - y) < SAME_SPOT ? spot.since : Number.NEGATIVE_INFINITY;
  }

  /** Called by the tree when something comes onto the stage, and when it leaves. */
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
    // What the end did to the tree does not matter: the finger did leave where it came down.
    for (const object of path) if (isTappable(object)) object[TAPPED]();
    Stage.tapped = target;
    this.send('tap', target, id, x, y, path);
    Stage.tapped = null;
  }

  /** The browser took the finger away: it ends where it began, without a tap. */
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
   * Gives a finger to one object: the one it came down on hears that it ended outside, and gets no tap.
   * Refused when another object has taken the finger already.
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

  /** From the stage down to the target, then back up. The way is fixed before the first listener runs. */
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

/** Buttons that change by a tap do so before any listener hears of it. No screen has a method of that name by chance. */
export const TAPPED = Symbol('tapped');

interface Tappable extends DisplayObject {
  [TAPPED](): void;
}

const isTappable = (object: DisplayObject): object is Tappable => TAPPED in object;

const isOwner = (object: DisplayObject): object is DisplayObject & TouchOwner => 'touchMoved' in object;
