/*
 * Fills the shared `screens` tables, which tell the managers what belongs to an id: a function
 * that builds a window or scene, a call on a panel, the number of a function that must be open, or
 * a link. Windows and scenes are stored as functions, so none of them is built during
 * installation. `installScreens` also puts the three manager singletons on `Common`, so it has to
 * run before code that reaches them through `Common.scene`, `Common.ui` or `Common.popUp`.
 */
import { BagModule } from '../bag/inventory/BagModule';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { panel } from '../core/panels';
import { CreateRoleScene } from '../login/CreateRoleScene';
import { LoginScene } from '../login/LoginScene';
import { BottomUiModule } from '../mainscreen/bars/BottomUiModule';
import { TopUiModule } from '../mainscreen/bars/TopUiModule';
import { HomeScene } from '../mainscreen/city/HomeScene';
import { MainScene } from '../mainscreen/scene/MainScene';
import { EmailModule } from '../social/mail/EmailModule';
import { PopUpManager } from '../ui/managers/PopUpManager';
import { SceneManager } from '../ui/managers/SceneManager';
import { screens } from '../ui/managers/screens';
import { UIManager } from '../ui/managers/UIManager';
import { LINKS } from './links';

/**
 * Declaration merging adds these names to the types that `panel` accepts. It has no effect at run
 * time, so the `?.` calls in `ACTIONS` skip a panel for which `panel` returns nothing.
 */
declare module '../core/panels' {
  interface Panels {
    RedEquipPanel: { update(): void };
    RedEquipPanel1: { update(): void };
    GongGaoPanel: { show(): void };
    TimeLbaoModule: { show(): void };
    VeskerModule: { show(): void };
  }
}

/** The feature windows. */
const WINDOWS = {
  [Constants.UI_ID_TOP_UI]: () => new TopUiModule(),
  [Constants.UI_ID_BOTTOM_UI]: () => new BottomUiModule(),
  [Constants.UI_ID_BACKPACK]: () => new BagModule(),
  [Constants.UI_ID_EMAIL]: () => new EmailModule(),
};

/** Ids that stand for a panel. It lies over whatever is open. */
const ACTIONS = {
  [Constants.UI_ID_JIPINEQUIP]: () => panel('RedEquipPanel')?.update(),
  [Constants.UI_ID_REDZHUANBEI]: () => panel('RedEquipPanel1')?.update(),
  [Constants.UI_ID_GONGGAO]: () => panel('GongGaoPanel')?.show(),
  [Constants.UI_ID_TIMELIBAO]: () => panel('TimeLbaoModule')?.show(),
  [Constants.UI_ID_VESKERHB]: () => panel('VeskerModule')?.show(),
};

/** Functions that must be open before a window opens. */
const GATES = {
  [Constants.UI_ID_COPY]: 154,
  [Constants.UI_ID_FORMATION]: 17,
  [Constants.UI_ID_SHOP]: 19,
  [Constants.UI_ID_ARENA]: 25,
  [Constants.UI_ID_LIFESTAR]: 30,
  [Constants.UI_ID_LIANLU]: 177,
  [Constants.UI_ID_SHENBING]: 32,
  [Constants.UI_ID_FRIEND]: 35,
  [Constants.UI_ID_BACKYARD]: 194,
  [Constants.UI_ID_HEROAWAKEN]: 43,
};

/** Tells the managers what to build under each id. */
export function installScreens(): void {
  Common.scene = SceneManager.getInstance();
  Common.ui = UIManager.getInstance();
  Common.popUp = PopUpManager.getInstance();
  // `Object.assign` writes into the existing tables. Entries under other ids stay, while an entry
  // under the same id is replaced.
  Object.assign(screens.windows, WINDOWS);
  Object.assign(screens.actions, ACTIONS);
  Object.assign(screens.gates, GATES);
  Object.assign(screens.links, LINKS);

  screens.scenes[Constants.SCENE_ID_LOGIN] = () => new LoginScene();
  screens.scenes[Constants.SCENE_ID_CREATE_ROLE] = () => new CreateRoleScene();
  screens.scenes[Constants.SCENE_ID_MAIN] = () => new MainScene();
  screens.scenes[Constants.SCENE_ID_HOME] = () => new HomeScene();
}
