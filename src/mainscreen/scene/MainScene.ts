import { LoadingComponent, LoadingState } from '../../core/boot/LoadingComponent';
import { later } from '../../core/mvc/life';
import { resources } from '../../engine';
import { fetchScreens } from '../../ui/managers/fetchScreens';
import { PanelScene } from '../../ui/managers/Scene';
import { MainScenePanel } from './MainScenePanel';

/** By then the main screen stands. */
const SETTLED = 1500;

/** Where the player stands after entering the game, and comes back to from everywhere. */
export class MainScene extends PanelScene {
  readonly panel = new MainScenePanel();

  constructor() {
    super();
    resources.keep('ui');
  }

  /** On a low screen its panel finds room by itself. */
  protected override fit(): void {}

  override create(): void {
    super.create();
    LoadingComponent.instance.state = LoadingState.screen;
    later(this, SETTLED, fetchScreens);
  }
}
