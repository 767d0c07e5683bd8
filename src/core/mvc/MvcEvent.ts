import { BaseEvent } from '../../engine';

/** Asks for something to happen, and carries the data that the command needs for it. */
export class MvcEvent<T = unknown> extends BaseEvent {
  constructor(
    type: string,
    readonly data: T = undefined as T,
  ) {
    super(type);
  }
}

/** A class of events with an id of its own. */
export interface EventClass<E extends MvcEvent = MvcEvent> {
  readonly EVENT_ID: string;
  new (...args: never[]): E;
}

const ids = new Set<string>();

/**
 * The base of an event class. No two classes share an id.
 *
 *     export class BagInfoEvent extends mvcEvent<BagReply>('core.BagInfoEvent') {}   // carries `data`
 *     export class GuideEvent extends mvcEvent('war.GuideEvent') {                    // has fields of its own
 *       constructor(readonly group: number, readonly step: number) { super(); }
 *     }
 */
export function mvcEvent<T = undefined>(id: string) {
  if (import.meta.env?.DEV && ids.has(id)) throw new Error(`Two event classes have the id ${id}`);
  ids.add(id);
  return class extends MvcEvent<T> {
    static readonly EVENT_ID: string = id;

    constructor(...[data]: undefined extends T ? [data?: T] : [data: T]) {
      super(id, data);
    }
  };
}
