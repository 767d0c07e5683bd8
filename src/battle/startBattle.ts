import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { withPanel } from '../core/panels';
import { FormationData } from './FormationData';
import { type BattleSetup, WarData } from './WarData';
import type { WarType } from './WarType';

/**
 * Goes into a battle with the team as the server knows it, or watches the `report` of one. From a battle it leads into
 * the next one, in the same scene; after the last `exitWar` leads out.
 */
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

/**
 * Opens the editor of a team that the server keeps for the player, such as a defence. Its title and land are those of
 * the kind's `preview`, its size and whatever else matters stand in the kind's `team`.
 */
export function editTeam(type: WarType): void {
  Object.assign(FormationData.instance, { type, num: 0, curTeamIdx: 1 });
  withPanel('TowerRolePanel', (editor) => editor.show());
}
