import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RmList } from '../core/net/RmList';
import { Fun } from '../core/tables/Fun';
import { after } from '../engine';
import { openWindow } from '../ui/window/openWindow';
import { battleKind } from './BattleKindVo';
import { FormationData } from './FormationData';
import { exitWar } from './leaving';
import { WarController, WarHangUpCommand, WarInfoCommand } from './WarController';
import { WarData } from './WarData';
import { WarBeisuEvent, WarHangUpEvent, WarInfoEvent } from './WarEvents';
import { WarType } from './WarType';

declare module '../core/panels' {
  interface LazyPanels {
    TowerRolePanel: { show(about: () => void): void };
  }
}

/**
 * Battles play back what the server has decided. `startBattle.ts` starts them, and `BattleKindVo.ts` says how their
 * kinds differ. `lineup/` is the screen before a battle, `scene/` has the fighters, `hud/` what lies over them, and
 * `result/` the end. `pvp/` is a place in the city.
 */
export const feature: Feature = {
  buildings: {
    arena: { gate: Fun.arena, scene: Constants.SCENE_ID_PVPZHDOU, guided: true },
  },
  // The server knows these battles, but no screen leads to them today.
  battles: {
    [WarType.TYPEd99]: { ended: () => void after(0, exitWar) },
    [WarType.TYPE2]: {
      start: () => [RmList.WAR_SINGLESTARTBOSS, { bossId: WarData.instance.warMode }],
      back: () => openWindow(Constants.UI_ID_BOSS),
    },
    [WarType.TYPE11]: { back: () => openWindow(Constants.UI_ID_YEWAI) },
    [WarType.TYPE17]: {
      start: () => [RmList.WAR_COUNTRY_TRIAL_FIRE, { tid: WarData.instance.warMode }],
      back: () => openWindow(Constants.UI_ID_COUNTRY_TRIAL),
    },
  },
  keepers: { npc: { count: (id) => FormationData.instance.npcNum[id] ?? 0 } },
  windows: {
    [Constants.UI_ID_FORMATION]: {
      fun: Fun.lineUp,
      load: () => import('./lineup/FormationModule').then((m) => m.FormationModule),
    },
  },
  panels: {
    TowerRolePanel: () => import('./lineup/TowerRolePanel').then((m) => m.TowerRolePanel),
  },
  scenes: {
    [Constants.SCENE_ID_PVPZHDOU]: {
      load: () => import('./pvp/PvpZhdouScene').then((m) => m.PvpZhdouScene),
    },
    [Constants.SCENE_ID_WAR]: { load: () => import('./scene/WarScene').then((m) => m.WarScene) },
  },
  popups: {
    [Constants.POP_ID_LOAD_WAR]: { load: () => import('./result/LoadWarPop').then((m) => m.LoadWarPop) },
    [Constants.POP_ID_COUNTRY_WARRESULT]: {
      load: () => import('./result/CountryWarResult').then((m) => m.CountryWarResult),
    },
    [Constants.POP_ID_WARRESULT]: {
      load: () => import('./result/WarResult').then((m) => m.WarResult),
      instead() {
        const { result } = battleKind(WarData.instance.warType);
        result?.();
        return !!result;
      },
    },
  },
  commands: [
    [WarInfoEvent, WarInfoCommand],
    [WarHangUpEvent, WarHangUpCommand],
  ],
  controllers: [WarController],
  beginnings: [() => dispatch(new WarBeisuEvent())],
};
