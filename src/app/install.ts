import { CommonController } from '../core/net/CommonController';
import { CoreController } from './CoreController';
import { installPanels } from './panels';
import { installScreens } from './screens';

/** Puts the parts of the game together, before anything of it runs. */
export function install(): void {
  installPanels();
  installScreens();
  CommonController.instance;
  CoreController.instance;
}
