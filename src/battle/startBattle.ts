import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { withPanel } from '../core/panels';
import { openWindow } from '../ui/window/openWindow';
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

/** Says what is lined up for: in a record of its own, which keeps the team that the player turns to. */
function lineUpFor(type: WarType, num: number, choose?: () => void): () => void {
  const plan = { type, num, curTeamIdx: 1 };
  return () => {
    FormationData.instance.plan = plan;
    choose?.();
  };
}

/**
 * Opens the line-up before a battle. `num` heroes may fight; `mode` is what the battle's kind must know. What else it
 * reads, such as the rival, `choose` sets, as often as the player comes back to the line-up.
 */
export function startWar(type: WarType, num: number, mode = 0, choose?: () => void): void {
  const about = lineUpFor(type, num, () => {
    WarData.instance.warMode = mode;
    choose?.();
  });
  openWindow(Constants.UI_ID_FORMATION, 0, 0, { about });
}

/**
 * Opens the editor of a team that the server keeps for the player, such as a defence. Its title and land are those of
 * the kind's `preview`, its size and whatever else matters stand in the kind's `team`; `choose` is as above.
 */
export function editTeam(type: WarType, choose?: () => void): void {
  withPanel('TowerRolePanel', (editor) => editor.show(lineUpFor(type, 0, choose)));
}
