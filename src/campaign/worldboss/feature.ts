import { WarType } from '../../battle/WarType';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData } from '../../mainscreen/HongDianData';
import { BossData } from '../BossData';
import { BossWordInfoEvent } from '../BossEvents';
import { WorldBossController, WorldBossRanking } from './WorldBossController';
import { worldBattle } from './worldBattle';

/** The boss that all players fight at the same time. */
export const feature: Feature = {
  tries: [
    {
      of: { vip: 6 },
      gate: Fun.worldBoss,
      told() {
        BossData.instance.worldupdate++;
        HongDianData.instance.iconUpdate++;
      },
      bought: () => BossData.instance.worldChangeupdate++,
    },
  ],
  controllers: [WorldBossController, WorldBossRanking],
  battles: { [WarType.TYPE4]: worldBattle },
  panels: { BossharmrankPanle: () => import('./BossharmrankPanle').then((m) => m.BossharmrankPanle) },
  // Its icon comes.
  onIcon: {
    6() {
      if (FunVo.isOpen(Fun.worldBoss)) dispatch(new BossWordInfoEvent(true));
    },
  },
};
