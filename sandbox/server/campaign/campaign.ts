import { WarType } from '../../../src/battle/WarType';
import { Hold } from '../../../src/campaign/HoldVo';
import { findRow } from '../../tables/pack';
import { beginFight, fight, lordOf } from '../battle/fight';
import { wavesOf } from '../battle/fighters';
import { teamOf } from '../battle/lineups';
import { type Feature, refuse } from '../Feature';
import { openDrops } from '../goods';
import { strongholdOf, tellStronghold } from './strongholds';

const ALL_CLEARED = 1759;

/** The stages of the campaign, one after the other. */
export const feature: Feature = {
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
          const stronghold = Number(stage.stronghold_id);
          if (strongholdOf(player, stronghold).status !== Hold.enemy) tellStronghold(player, stronghold);
        },
      });
      return {};
    },
  },
};
