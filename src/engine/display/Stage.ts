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
  x: number;
  y: number;
  owner: (DisplayObject & TouchOwner) | null;
}

/** A finger that rests trembles; shorter ways are no movement. In points. */
const JITTER = 1;

/** The root of the display tree, and the way of every touch through it. */
export class Stage extends Group {
  private readonly fingers = new Map<number, Finger>();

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

  touchBegin(id: number, x: number, y: number): void {
    if (this.fingers.has(id)) this.touchCancel(id);
    const target = this.objectAt(x, y);
    this.fingers.set(id, { pressed: target, x, y, owner: null });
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
    const { pressed, owner } = finger;
    if (owner) {
      owner.touchEnded(x, y);
      this.send('end', owner, id, x, y);
      return;
    }
    const target = this.objectAt(x, y);
    const path = this.pathOf(target);
    const pressedPath = this.pathOf(pressed);
    this.send('end', target, id, x, y, path);
    if (target !== pressed) {
      this.send('endOutside', pressed, id, x, y, pressedPath);
      return;
    }
    // What the end did to the tree does not matter: the finger did leave where it came down.
    for (const object of path) if (isTappable(object)) object.tapped();
    this.send('tap', target, id, x, y, path);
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

/** Buttons that change by a tap do so before any listener hears of it. */
interface Tappable extends DisplayObject {
  tapped(): void;
}

function isTappable(object: DisplayObject): object is Tappable {
  return 'tapped' in object && typeof object.tapped === 'function';
}
