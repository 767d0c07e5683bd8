import { readRows } from '../tables/pack';
import { makers } from './goods';
import type { Player } from './Player';

/** Experience that the lord needs to leave his level; nothing on the last one. */
function needed({ level }: Player): number | undefined {
  const rows = readRows('lord');
  const isLast = !rows.some((row) => Number(row.level) === level + 1);
  return isLast ? undefined : Number(rows.find((row) => Number(row.level) === level)?.exp);
}

/** The lord's experience raises his level. */
makers.lord_exp = (player, _id, gained) => {
  player.exp += gained;
  for (let need = needed(player); need && player.exp >= need; need = needed(player)) {
    player.exp -= need;
    player.level++;
  }
  player.push(6000, [{ type: 'lord_exp', itemId: player.level, number: player.exp, show: 1 }]);
};
