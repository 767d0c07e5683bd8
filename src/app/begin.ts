import '../core/boot/attach';
import { spin } from '../core/boot/spinner';
import { Common } from '../core/Common';
import { type Feature, setFeatures } from '../core/features';
import { CoreController } from '../core/mvc/CoreController';
import type { ICommand } from '../core/mvc/ICommand';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { CommonController } from '../core/net/CommonController';
import { feature as net } from '../core/net/feature';
import { LoginData } from '../core/net/LoginData';
import { LoginEvent } from '../core/net/LoginEvents';
import { only } from '../core/util/only';
import { whenComplete } from '../core/wholeGame';
import { feature as login } from '../login/feature';
import { feature as ui } from '../ui/feature';
import { PopUpManager } from '../ui/managers/PopUpManager';
import { SceneManager } from '../ui/managers/SceneManager';
import { UIManager } from '../ui/managers/UIManager';

/** Holds a login back until the whole game is loaded, because the server's first pushes must find their features. */
class WaitForFeatures implements ICommand<LoginEvent> {
  execute(event: LoginEvent): void {
    const stop = spin();
    whenComplete(
      () => {
        stop();
        dispatch(event);
      },
      () => {
        stop();
        LoginData.instance.loginBtnChange++;
      },
    );
  }
}

/**
 * The features that a player needs to log in. They are loaded before the player sees anything, so nothing else
 * belongs here.
 */
const FIRST: readonly Feature[] = [net, ui, login, { commands: [[LoginEvent, WaitForFeatures]] }];

/** Connects the managers, and starts the given features. */
export function begin(features = FIRST): void {
  Common.scene = SceneManager.getInstance();
  Common.ui = UIManager.getInstance();
  Common.popUp = PopUpManager.getInstance();
  setFeatures(features);
  CommonController.listen();
  only(CoreController).hear();
}
