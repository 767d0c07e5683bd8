import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';

type EventClass = new (...args: never[]) => MvcEvent;

const events: Partial<Record<string, EventClass>> = {};
const controllers: { readonly instance: unknown }[] = [];
const beginnings: (() => void)[] = [];

/** What features do each time the player comes to the main screen. They add their own. */
export const arrivals: (() => void)[] = [];

/**
 * What a feature gives the main screen, so that it learns its state in time: its controller, and the events
 * that ask the server, under the names of their classes. `app/queries.ts` has a line for each feature.
 */
export function answers(
  controller: { readonly instance: unknown },
  asking: Record<string, EventClass>,
  /** Runs once, when the player first stands on the main screen. */
  begin?: () => void,
): void {
  controllers.push(controller);
  Object.assign(events, asking);
  if (begin) beginnings.push(begin);
}

/** From now on the features hear their events. */
export function wakeControllers(): void {
  for (const controller of controllers) controller.instance;
}

export function beginFeatures(): void {
  for (const begin of beginnings) begin();
}

/** Whether the feature that the event belongs to is part of the game. */
export function isAnswered(event: string): boolean {
  return event in events;
}

/** Dispatches an event by the name of its class. Without its feature nothing happens. */
export function ask(dispatcher: string, event: string, ...args: readonly unknown[]): void {
  const Event = events[event] as (new (...args: readonly unknown[]) => MvcEvent) | undefined;
  if (Event) MvcEventDispatcher.dispatch(dispatcher, new Event(...args));
}
