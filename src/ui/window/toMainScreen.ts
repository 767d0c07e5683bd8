import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RoleData } from '../../heroes/RoleData';
import { tutorial } from '../../mainscreen/guide/tutorial';

/** Every way home: leaves all windows for the main screen, where no battle begins by itself. */
export function toMainScreen(): void {
  tutorial.did('window.main');
  Common.ui.hideAll();
  RoleData.instance.autoFight = false;
  Common.scene.showScene(Constants.SCENE_ID_MAIN);
}
