import { Dispatcher } from '../../engine';
import { missing } from '../util/missing';
import type { MvcEvent } from './MvcEvent';

const dispatchers = new Map<string, Dispatcher>();

/**
 * One dispatcher for each id: "common", "core", or the id of the window or scene whose controller listens. An event
 * that nobody listens for is dropped without an error.
 */
export class MvcEventDispatcher {
  static getInstance(id: string): Dispatcher {
    let dispatcher = dispatchers.get(id);
    if (!dispatcher) {
      dispatcher = new Dispatcher();
      dispatchers.set(id, dispatcher);
    }
    return dispatcher;
  }

  /** Returns once the event's command has run, including all that it dispatched in turn. */
  static dispatch(id: string, event: MvcEvent): void {
    MvcEventDispatcher.getInstance(id).emit(event);
  }
}

/** The id of the dispatcher on which somebody listens for the event; undefined if nobody does. */
export function homeOf(event: MvcEvent): string | undefined {
  return [...dispatchers].find(([, dispatcher]) => dispatcher.hears(event.type))?.[0];
}

/**
 * Runs the command of an event, on whichever dispatcher its controller listens: `dispatch(new EmailInfoEvent())`.
 * Returns once the command has run, including all that it dispatched in turn.
 */
export function dispatch(event: MvcEvent): void {
  const home = homeOf(event) ?? '';
  if (!home) missing(`an answer to ${event.type}`);
  MvcEventDispatcher.dispatch(home, event);
}
