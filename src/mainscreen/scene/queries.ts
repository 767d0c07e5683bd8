import { offered } from '../../core/features';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';

type QueryClass = new (...args: never[]) => MvcEvent;

declare module '../../core/features' {
  interface Feature {
    /**
     * Events that ask the server for the feature's state, by the names of their classes. When and in which
     * order they go out stands in `opening.ts`: after the login, and again on each new day.
     */
    queries?: Readonly<Record<string, QueryClass>>;
    /** What happens once, when the player first stands on the main screen. */
    beginnings?: readonly (() => void)[];
    /** What happens each time he comes to it. */
    arrivals?: readonly (() => void)[];
  }
}

/** Whether the feature that the event belongs to is part of the game. */
export function isAnswered(event: string): boolean {
  return event in offered('queries');
}

/** Dispatches an event by the name of its class. Without its feature nothing happens. */
export function ask(dispatcher: string, event: string, ...args: readonly unknown[]): void {
  const Event = offered('queries')[event] as (new (...args: readonly unknown[]) => MvcEvent) | undefined;
  if (Event) MvcEventDispatcher.dispatch(dispatcher, new Event(...args));
}
