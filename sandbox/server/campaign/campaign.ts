import { WarType } from '../../../src/battle/WarType';
import { Hold } from '../../../src/campaign/HoldVo';
import { findRow, readRows } from '../../tables/pack';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { did } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { openDrops } from '../goods';
import type { Player } from '../Player';
import { strongholdOf, tellStronghold } from './strongholds';

const ALL_CLEARED = 1759;

/** More wins than any task asks for. */
const MANY = 1000;

/** How many stages the player has yet to win. After the last one comes a camp without a fight. */
export const stagesLeft = ({ dungeonId }: Player): number =>
  readRows('battle').filter(({ id, follow_id }) => Number(id) >= dungeonId && Number(follow_id)).length;

/** Completes the tasks that ask for wins once all stages are won. The player could never finish them otherwise. */
function countAsWon(player: Player): void {
  if (stagesLeft(player) === 0) did(player, 'win.1', MANY);
}

/** The stages of the campaign, one after the other. */
export const feature: Feature = {
  newDay: countAsWon,
  replies: {
    WAR_BOSS(player) {
      const stage = findRow('battle', { id: player.dungeonId }) ?? refuse(ALL_CLEARED);
      const next = Number(stage.follow_id) || refuse(ALL_CLEARED);
      const battle = fight(teamOf(player, WarType.TYPE1), wavesOf(stage.monster_group ?? ''), [
        lordOf(player),
      ]);
      beginFight(player, WarType.TYPE1, battle, {
        prize: openDrops(`${stage.exp_reward};${stage.client_reward}`),
        seen(won) {
          if (!won) return;
          player.dungeonId = next;
          countAsWon(player);
          const stronghold = Number(stage.stronghold_id);
          if (strongholdOf(player, stronghold).status !== Hold.enemy) tellStronghold(player, stronghold);
        },
      });
      return {};
    },
  },
};
