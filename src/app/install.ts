import { CommonController } from '../core/net/CommonController';
import { registerClasses } from '../engine';
import { RoleHead1 } from '../heroes/RoleHead1';
import { CoreController } from './CoreController';
import { installPanels } from './panels';
import { installQueries } from './queries';
import { installScreens } from './screens';

/** Puts the parts of the game together, before anything of it runs. */
export function install(): void {
  installPanels();
  installScreens();
  installQueries();
  registerClasses({ RoleHead1 });
  CommonController.instance;
  CoreController.instance;
}
