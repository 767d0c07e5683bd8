import { findRow, type Row, readRows } from '../../tables/pack';
import { type Feature, refuse } from '../Feature';
import { shares, tellHeroes } from '../heroes/power';
import { heroes } from '../heroes/roster';
import type { Player } from '../Player';
import { friendsOf } from '../social/friends';

const NOT_OWNED = 100421;
const LASTING = '1';

/** Whether a player has a title, by its id. Features add theirs: `earned[9] = (player) => arenaRank(player) === 1`. */
export const earned: Record<number, (player: Player) => boolean> = {};

for (const [id, level] of [5, 20, 40, 60].entries()) earned[id + 1] = (player) => player.level >= level;
for (const [id, stage] of [30, 60, 90, 150].entries()) earned[id + 5] = (player) => player.dungeonId > stage;
earned[12] = (player) => friendsOf(player).length >= 30;

/** The title that the player wears. Some titles can be lost, such as one for a place in a ranking. */
function worn(player: Player): Row | undefined {
  const title = findRow('title', { id: player.titleId });
  return title?.type === LASTING || earned[player.titleId]?.(player) ? title : undefined;
}

shares.push((player) => worn(player)?.effect);

function wear(player: Player, titleId: number): object {
  player.titleId = titleId;
  tellHeroes(player, heroes(player));
  return {};
}

/** Takes off a title that the player has lost. */
function checkTitle(player: Player): void {
  if (player.titleId && !worn(player)) wear(player, 0);
}

/** Titles. Wearing one makes all heroes of the player stronger. */
export const feature: Feature = {
  enter: checkTitle,
  veteran(player) {
    player.titleId = 3;
  },
  replies: {
    TITLE_INFO(player) {
      checkTitle(player);
      const titles = readRows('title').map(({ id }) => Number(id));
      return { curTitleId: player.titleId, titles: titles.filter((id) => earned[id]?.(player)) };
    },
    TITLE_ON: (player, { titleId }: { titleId: number }) =>
      earned[titleId]?.(player) ? wear(player, titleId) : refuse(NOT_OWNED),
    TITLE_OFF: (player) => wear(player, 0),
  },
};
