import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { withPanel } from '../core/panels';
import { openWindow } from '../ui/window/openWindow';
import { FormationData } from './FormationData';
import { type BattleSetup, WarData } from './WarData';
import type { WarType } from './WarType';

/**
 * Starts a battle with the team that the server has, or plays the `report` of one. During a battle it starts the next
 * one in the same scene. `exitWar` leaves after the last.
 */
export function startBattle(type: WarType, setup: BattleSetup = {}): void {
  WarData.instance.begin(type, setup);
  Common.scene.showScene(Constants.SCENE_ID_WAR);
}

/**
 * Returns a function that makes this the current line-up. It always sets the same plan, which keeps the team that the
 * player has selected.
 */
function lineUpFor(type: WarType, num: number, choose?: () => void): () => void {
  const plan = { type, num, curTeamIdx: 1 };
  return () => {
    FormationData.instance.plan = plan;
    choose?.();
  };
}

/**
 * Opens the line-up screen before a battle. `num` heroes may fight, and `mode` is the number that the kind of battle
 * needs. `choose` sets everything else that the kind reads, such as the rival. It runs whenever the player comes back
 * to the line-up.
 */
export function startWar(type: WarType, num: number, mode = 0, choose?: () => void): void {
  const about = lineUpFor(type, num, () => {
    WarData.instance.warMode = mode;
    choose?.();
  });
  openWindow(Constants.UI_ID_FORMATION, 0, 0, { about });
}

/**
 * Opens the editor of a team that the server keeps for the player, such as a defence. The kind's `preview` has its
 * title and land, and the kind's `team` its rules. `choose` works as in `startWar`.
 */
export function editTeam(type: WarType, choose?: () => void): void {
  withPanel('TowerRolePanel', (editor) => editor.show(lineUpFor(type, 0, choose)));
}
