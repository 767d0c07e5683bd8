import type { Player } from './Player';

type Listener = (player: Player, what: string, times: number) => void;

const listeners: Listener[] = [];

/**
 * Reports what a player has done, such as "mail.read", so that tasks, achievements and events can count it. `spend`
 * reports by itself what was paid: "spend.gold".
 */
export function did(player: Player, what: string, times = 1): void {
  for (const hear of listeners) hear(player, what, times);
}

/** Calls the listener for all that players do. */
export function hearDeeds(listener: Listener): void {
  listeners.push(listener);
}
