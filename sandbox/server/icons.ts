import type { Feature } from './Feature';
import { type Player, players } from './Player';

/**
 * Icons of the main screen that come and go, by their ids. Each function tells whether the icon shows:
 * `icons[6] = () => bossIsThere()`.
 */
export const icons: Record<number, (player: Player) => boolean> = {};

/** Tells players who are online which of these icons show. Call it when one has come or gone. */
export function tellIcons(to: readonly Player[] = players.all()): void {
  for (const player of to) {
    if (!player.connection) continue;
    const told = Object.entries(icons).map(([id, runs]) => ({
      id: Number(id),
      status: runs(player) ? 0 : -1,
    }));
    player.push(6014, told);
  }
}

export const feature: Feature = {
  tell: (player) => tellIcons([player]),
};
