import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { FormationData } from './FormationData';
import { type BattleSetup, WarData } from './WarData';
import type { WarType } from './WarType';

/** Goes into a battle with the team as the server knows it, or watches the `report` of one. */
export function startBattle(type: WarType, setup: BattleSetup = {}): void {
  WarData.instance.begin(type, setup);
  Common.scene.showScene(Constants.SCENE_ID_WAR);
}

/**
 * Opens the line-up before a battle. `num` heroes may fight; `mode` is what the battle's kind must know, and
 * `team` the one of several teams that is shown first.
 */
export function startWar(type: WarType, num: number, mode?: number, team = 1): void {
  Object.assign(FormationData.instance, { type, num, curTeamIdx: team });
  WarData.instance.warMode = mode ?? 0;
  Common.ui.showUI(Constants.UI_ID_FORMATION);
}
