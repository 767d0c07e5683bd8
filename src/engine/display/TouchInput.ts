import { BaseEvent } from '../Dispatcher';
import type { DisplayObject } from './DisplayObject';

export type TouchType = 'begin' | 'move' | 'end' | 'endOutside' | 'tap';

declare module '../Dispatcher' {
  interface EventMap {
    /** A finger came down on the object. */
    begin: TouchInput;
    /** A finger moves over the object, wherever it came down. */
    move: TouchInput;
    /** A finger left the screen over the object, wherever it came down. */
    end: TouchInput;
    /** A finger that came down on the object left the screen elsewhere, or a scroller took it over. */
    endOutside: TouchInput;
    /** A finger came down and left on the same object, whatever time and distance passed. */
    tap: TouchInput;
  }
}

/** One step of a touch. The object under the finger hears of it, and everything that it lies in. */
export class TouchInput extends BaseEvent {
  declare target: DisplayObject;
  declare currentTarget: DisplayObject;
  /**
   * Whether an object has dealt with the touch. The objects around it then do nothing. Unlike `stop`, this still lets
   * them know that there was a touch.
   */
  handled = false;

  constructor(
    type: TouchType,
    target: DisplayObject,
    readonly touchId: number,
    /** Where the finger is, in points of the stage. */
    readonly stageX: number,
    readonly stageY: number,
  ) {
    super(type);
    this.target = target;
  }

  /** Where the finger is, in points of the target. */
  get localX(): number {
    return this.target.fromStage(this.stageX, this.stageY)?.x ?? 0;
  }
  get localY(): number {
    return this.target.fromStage(this.stageX, this.stageY)?.y ?? 0;
  }
}

/** The nearest object of a class, from the given one outwards. Finds the cell whose picture was tapped. */
export function closest<T extends DisplayObject>(
  from: DisplayObject | null,
  type: abstract new (...args: never[]) => T,
): T | null {
  for (let o = from; o; o = o.parent) if (o instanceof type) return o;
  return null;
}
