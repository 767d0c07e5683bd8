import type { Feature } from './Feature';
import { type Player, players } from './Player';

/** Which icons of the main screen show what runs just now, by their ids: `icons[6] = () => bossIsThere()`. */
export const icons: Record<number, (player: Player) => boolean> = {};

/** Tells everybody who is there that one of them has come or gone. */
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
