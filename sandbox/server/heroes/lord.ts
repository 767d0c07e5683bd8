import { findRow } from '../../tables/pack';
import { now } from '../clock';
import type { Feature } from '../Feature';
import { gain, makers } from '../goods';
import type { Player } from '../Player';

const DAYS = 24 * 3600;

/** The experience that the player needs for the next level. There is none after the last one. */
function needed({ level }: Player): number | undefined {
  const isLast = !findRow('lord', { level: level + 1 });
  return isLast ? undefined : Number(findRow('lord', { level })?.exp);
}

/** Adds experience, and raises the player's level when there is enough. */
makers.lord_exp = (player, _id, gained) => {
  player.exp += gained;
  for (let need = needed(player); need && player.exp >= need; need = needed(player)) {
    player.exp -= need;
    player.level++;
  }
  player.push(6000, [{ type: 'lord_exp', itemId: player.level, number: player.exp, show: 1 }]);
};

/** The player's own level and experience. */
export const feature: Feature = {
  order: 0,
  veteran(player) {
    Object.assign(player, {
      level: 60,
      vip: 8,
      dungeonId: 126,
      createdAt: Math.floor(now() / 1000) - 100 * DAYS,
    });
    gain(player, '[gold:0:500000];[copper:0:50000000]');
  },
};
