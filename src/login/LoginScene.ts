import { AutoUtil } from '../ui/AutoUtil';
import { Scene } from '../ui/managers/Scene';
import { LoginPanel } from './LoginPanel';

/** The game's cover, where the player chooses a server and enters. */
export class LoginScene extends Scene {
  /** It follows on the loading screen, over the same picture: nothing has to be covered. */
  override create(): void {
    this.addChild(new LoginPanel());
  }

  override reset(): void {
    AutoUtil.removeAll(this);
  }
}
