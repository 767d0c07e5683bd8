import { WarData } from '../../battle/WarData';
import { WarExitEvent } from '../../battle/WarEvents';
import { BossData } from '../../campaign/BossData';
import { BossFjEndEvent } from '../../campaign/BossEvents';
import { TowerData } from '../../challenge/TowerData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { RoleData } from '../../heroes/RoleData';

/** The type of the battles that a boss room fights one after another. */
const BOSS_ROOM = 28;

/** Ends the battle that is fought or watched, and those that would follow, so that another screen can open. */
export function leaveBattle(): void {
  if (Common.scene.nowSceneId !== Constants.SCENE_ID_WAR) return;
  const war = WarData.instance;
  RoleData.instance.autoFight = false;
  TowerData.instance.chxuZhd = false;
  BossData.instance.isZhdou = false;
  if (war.warType === BOSS_ROOM) {
    MvcEventDispatcher.dispatch(Constants.UI_ID_BOSS, new BossFjEndEvent());
    war.hangupData = null;
  }
  if (war.isView) war.exitWar();
  else MvcEventDispatcher.dispatch(Constants.SCENE_ID_WAR, new WarExitEvent());
}
