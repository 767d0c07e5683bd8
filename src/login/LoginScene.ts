import { AutoUtil } from '../ui/AutoUtil';
import { Scene } from '../ui/managers/Scene';
import { LoginPanel } from './LoginPanel';

/** The game's cover, where the player chooses a server and enters. */
export class LoginScene extends Scene {
  /** Leaves out the usual fade: the loading screen before it shows the same picture. */
  override create(): void {
    this.addChild(new LoginPanel());
  }

  override reset(): void {
    AutoUtil.removeAll(this);
  }
}
