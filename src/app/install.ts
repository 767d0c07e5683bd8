import { Common } from '../core/Common';
import { type Feature, setFeatures } from '../core/features';
import { CoreController } from '../core/mvc/CoreController';
import { CommonController } from '../core/net/CommonController';
import { only } from '../core/util/only';
import { PopUpManager } from '../ui/managers/PopUpManager';
import { SceneManager } from '../ui/managers/SceneManager';
import { UIManager } from '../ui/managers/UIManager';

const files = import.meta.glob<{ feature: Feature }>('../**/feature.ts', { eager: true });

/** All parts of the game. Each folder says in its `feature.ts` how it joins in. */
export const features: readonly Feature[] = Object.values(files).map(({ feature }) => feature);

/** Puts the parts of the game together, before anything of it runs. */
export function install(): void {
  Common.scene = SceneManager.getInstance();
  Common.ui = UIManager.getInstance();
  Common.popUp = PopUpManager.getInstance();
  setFeatures(features);
  CommonController.instance;
  only(CoreController).hear();
}
