import { WarData } from '../../battle/WarData';
import { WarExitEvent } from '../../battle/WarEvents';
import { BossData } from '../../campaign/BossData';
import { TowerData } from '../../challenge/tower/TowerData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RoleData } from '../../heroes/RoleData';

/** Type of the battles that are fought one after another in a boss room. */
const BOSS_ROOM = 28;

/** Opens another screen. First it ends the battle that the player fights or watches, and those that would follow. */
export function leaveBattle(open: () => void): void {
  if (Common.scene.nowSceneId !== Constants.SCENE_ID_WAR) {
    open();
    return;
  }
  RoleData.instance.autoFight = false;
  TowerData.instance.chxuZhd = false;
  BossData.instance.isZhdou = false;
  if (WarData.instance.warType === BOSS_ROOM) BossData.instance.quitRoom();
  dispatch(new WarExitEvent(open));
}
