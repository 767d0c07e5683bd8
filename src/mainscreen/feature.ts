import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { BottomUiModule } from './bars/BottomUiModule';
import { dormantIcons } from './bars/dormantIcons';
import { TopUiModule } from './bars/TopUiModule';
import { HongDianEvent, IconInfoEvent } from './HongDianEvents';
import { HongDianCommand, IconInfoCommand } from './hongDianCommands';
import { MainScene } from './scene/MainScene';

/**
 * Where the player is between all windows: the main screen (`scene/`), the home city (`city/`), their bars,
 * the idle chest (`idle/`), the tutorial (`guide/`) and the red dots (`dots.ts`).
 */
export const feature: Feature = {
  scenes: {
    [Constants.SCENE_ID_MAIN]: { load: () => MainScene },
    [Constants.SCENE_ID_HOME]: { load: () => import('./city/HomeScene').then((m) => m.HomeScene) },
  },
  windows: {
    [Constants.UI_ID_TOP_UI]: { load: () => TopUiModule },
    [Constants.UI_ID_BOTTOM_UI]: { load: () => BottomUiModule },
  },
  icons: dormantIcons,
  commands: [
    [HongDianEvent, HongDianCommand],
    [IconInfoEvent, IconInfoCommand],
  ],
};
