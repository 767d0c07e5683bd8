import type { Player } from './Player';

type Listener = (player: Player, what: string, times: number) => void;

const listeners: Listener[] = [];

/**
 * Tells what a player has done, "mail.read", so that tasks, achievements and events can count it. Whatever is
 * paid tells itself: "spend.gold".
 */
export function did(player: Player, what: string, times = 1): void {
  for (const hear of listeners) hear(player, what, times);
}

/** Hears all that players do. */
export function hearDeeds(listener: Listener): void {
  listeners.push(listener);
}
