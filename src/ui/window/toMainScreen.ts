import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';

/** Leaves all windows for the main screen, where no battle begins by itself. Every way home goes through here. */
export function toMainScreen(): void {
  tutorial.did('window.main');
  Common.ui.hideAll();
  RoleData.instance.autoFight = false;
  Common.scene.showScene(Constants.SCENE_ID_MAIN);
}
