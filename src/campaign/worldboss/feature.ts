import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { after, cancel } from '../../engine';
import { HongDianData } from '../../mainscreen/HongDianData';
import { BossData } from '../BossData';
import { BossWordInfoEvent } from '../BossEvents';
import { announceBoss } from './announceBoss';
import { WorldBossController, WorldBossRanking } from './WorldBossController';
import { worldBattle } from './worldBattle';

/**
 * ms until the server is asked about the boss. When a phone wakes up, many messages come at once, and one request
 * after the last is enough.
 */
const HEAP = 100;
let asking = 0;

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
  arrivals: [announceBoss],
  battles: { [WarType.TYPE4]: worldBattle },
  panels: { BossharmrankPanle: () => import('./BossharmrankPanle').then((m) => m.BossharmrankPanle) },
  icons: [
    {
      at: 'city',
      id: 2,
      order: 100,
      name: 1004402,
      picture: 'tipBtn_json.topBtn_2',
      effect: 'glow',
      gate: Fun.worldBoss,
      window: Constants.UI_ID_BOSS,
      tab: 2,
      isThere: () => FunVo.isOpen(Fun.worldBoss) && BossData.instance.setNote1(),
      until: () => BossData.instance.worldEnd,
    },
  ],
  // When the boss's icon appears.
  onIcon: {
    6() {
      if (!FunVo.isOpen(Fun.worldBoss)) return;
      cancel(asking);
      asking = after(HEAP, () => dispatch(new BossWordInfoEvent(true)));
    },
  },
};
