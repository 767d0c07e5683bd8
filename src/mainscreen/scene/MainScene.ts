import { LoadingComponent, LoadingState } from '../../core/boot/LoadingComponent';
import { later } from '../../core/mvc/life';
import { fetchScreens } from '../../ui/managers/fetchScreens';
import { Scene } from '../../ui/managers/Scene';
import { MainScenePanel } from './MainScenePanel';

/** By then the main screen stands. */
const SETTLED = 1500;

/** Where the player stands after entering the game, and comes back to from everywhere. */
export class MainScene extends Scene {
  readonly panel = new MainScenePanel();

  constructor() {
    super();
    this.touchEnabled = false;
  }

  override create(): void {
    super.create();
    this.addChild(this.panel);
    this.panel.show();
    LoadingComponent.instance.state = LoadingState.screen;
    later(this, SETTLED, fetchScreens);
  }
}
