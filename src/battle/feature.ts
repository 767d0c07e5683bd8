import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { MvcEventDispatcher } from '../core/mvc/MvcEventDispatcher';
import { Fun } from '../core/tables/Fun';
import { FormationData } from './FormationData';
import { WarController, WarHangUpCommand, WarInfoCommand } from './WarController';
import { WarBeisuEvent, WarHangUpEvent, WarInfoEvent } from './WarEvents';

export const feature: Feature = {
  keepers: { npc: { count: (id) => FormationData.instance.npcNum[id] ?? 0 } },
  windows: {
    [Constants.UI_ID_FORMATION]: { fun: Fun.lineUp },
  },
  scenes: {
    [Constants.SCENE_ID_WAR]: { load: () => import('./scene/WarScene').then((m) => m.WarScene) },
  },
  commands: [
    [WarInfoEvent, WarInfoCommand],
    [WarHangUpEvent, WarHangUpCommand],
  ],
  controllers: [WarController],
  beginnings: [() => MvcEventDispatcher.dispatch(Constants.SCENE_ID_WAR, new WarBeisuEvent())],
};
