import { LoadingComponent, LoadingState } from '../../core/boot/LoadingComponent';
import { later } from '../../core/mvc/life';
import { resources } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { fetchScreens } from '../../ui/managers/fetchScreens';
import { PanelScene } from '../../ui/managers/Scene';
import { cover, isCovered, showOut } from '../../ui/window/cover';
import { MainScenePanel } from './MainScenePanel';

/** By then the main screen stands. */
const SETTLED = 1500;
/** By then the campaign has gone on by itself, or something keeps it here. */
const NEXT_BATTLE = 600;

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
    if (!RoleData.instance.autoFight) return;
    // The next battle of the campaign is about to begin: the screen would only flash up between the two.
    cover();
    later(this, NEXT_BATTLE, () => {
      if (isCovered()) showOut();
    });
  }
}
