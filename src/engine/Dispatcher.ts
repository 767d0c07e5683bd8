/** What every event carries. Events are plain objects: keep one as long as you like. */
export class BaseEvent {
  /** The object that the event is about. */
  target: unknown = null;
  /** The object whose listener is running. */
  currentTarget: unknown = null;
  stopped = false;

  constructor(readonly type: string) {}

  /** No further object on the way gets the event; the listeners of this one still do. */
  stop() {
    this.stopped = true;
  }
}

/** The engine's own events by type. Other code may add its own by declaration merging. */
export interface EventMap {
  /** The object, or one of its ancestors, came onto the stage. */
  added: BaseEvent;
  /** The object, or one of its ancestors, left the stage. */
  removed: BaseEvent;
}

export type EventOf<K extends string> = K extends keyof EventMap ? EventMap[K] : BaseEvent;

/** Written as a method, so that a listener may declare a more exact event class than its type implies. */
export type Listener<S, E extends BaseEvent> = { call(this: S, event: E): void }['call'];

export interface ListenOptions {
  /** Hear the event on its way down to the target, before the target's own listeners. */
  capture?: boolean;
  /** Higher runs first; equal ones run in the order in which they were registered. */
  priority?: number;
}

interface Entry {
  listener: Listener<unknown, BaseEvent>;
  self: unknown;
  capture: boolean;
  priority: number;
  live: boolean;
}

/**
 * Calls listeners at once, in the order in which they were registered.
 * Listening twice with the same function, receiver and phase changes nothing.
 */
export class Dispatcher {
  private listeners?: Map<string, Entry[]>;

  on<K extends string, S = undefined>(
    type: K,
    listener: Listener<S, EventOf<K>>,
    self?: S,
    options?: ListenOptions,
  ): this {
    const capture = options?.capture ?? false;
    const priority = options?.priority ?? 0;
    this.listeners ??= new Map();
    const old = this.listeners.get(type) ?? [];
    if (old.some((e) => e.listener === listener && e.self === self && e.capture === capture)) return this;
    const entry: Entry = { listener: listener as Entry['listener'], self, capture, priority, live: true };
    // A new array each time: a dispatch that is under way keeps the one it began with.
    const at = old.findIndex((e) => e.priority < priority);
    this.listeners.set(type, at < 0 ? [...old, entry] : [...old.slice(0, at), entry, ...old.slice(at)]);
    return this;
  }

  off<K extends string, S = undefined>(
    type: K,
    listener: Listener<S, EventOf<K>>,
    self?: S,
    options?: ListenOptions,
  ): this {
    const old = this.listeners?.get(type);
    const capture = options?.capture ?? false;
    const entry = old?.find((e) => e.listener === listener && e.self === self && e.capture === capture);
    if (!old || !entry) return this;
    entry.live = false;
    if (old.length === 1) this.listeners?.delete(type);
    else
      this.listeners?.set(
        type,
        old.filter((e) => e !== entry),
      );
    return this;
  }

  /** Whether anything listens for the type. */
  hears(type: string): boolean {
    return this.listeners?.has(type) ?? false;
  }

  /** Tells the listeners and returns when the last one has run. */
  emit(event: BaseEvent | string): void {
    const e = typeof event === 'string' ? new BaseEvent(event) : event;
    if (!this.hears(e.type)) return;
    e.target ??= this;
    this.tellPhase(e, true);
    this.tellPhase(e, false);
  }

  /** Runs the listeners of one phase. */
  tellPhase(event: BaseEvent, capture: boolean): void {
    const entries = this.listeners?.get(event.type);
    if (!entries) return;
    event.currentTarget = this;
    for (const entry of entries) {
      if (entry.live && entry.capture === capture) entry.listener.call(entry.self, event);
    }
  }
}
