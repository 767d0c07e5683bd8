/*
 * Registers the battle simulator with the game: its window and result table, which load through
 * dynamic imports, the command for its change event, and what happens around a battle of type
 * TYPE31. Such a battle takes both sides from the shared `MoniZhdData`. Its result leads straight
 * to an exit event, and the way back opens the simulator's window again, then the table above it.
 */
import { WarExitEvent } from '../../battle/WarEvents';
import { WarType } from '../../battle/WarType';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { withPanel } from '../../core/panels';
import { openWindow } from '../../ui/window/openWindow';
import { MoniZhdChangeCommand } from './MoniZhdChangeCommand';
import { MoniZhdData } from './MoniZhdData';
import { MoniZhdChangeEvent } from './MoniZhdEvents';

declare module '../../core/panels' {
  interface LazyPanels {
    MoniZhdTip1: { show(): void };
  }
}

/** Simulates battles between any heroes and monsters. No button leads here, only `openWindow`. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_MONIZHD]: { load: () => import('./MoniZhdModule').then((m) => m.MoniZhdModule) },
  },
  panels: {
    MoniZhdTip1: () => import('./MoniZhdTip1').then((m) => m.MoniZhdTip1),
  },
  commands: [[MoniZhdChangeEvent, MoniZhdChangeCommand]],
  battles: {
    [WarType.TYPE31]: {
      start() {
        const { atkInfo, defInfo } = MoniZhdData.instance;
        // The result of the fight before goes first, so that it can't be taken for the result of
        // this one.
        MoniZhdData.instance.forgetResult();
        return [RmList.WAR_MONIZHD, { atkFighter: atkInfo, defFighter: defInfo }];
      },
      result: () => dispatch(new WarExitEvent('exit')),
      back(_won, way) {
        // The table waits for the window. Otherwise it would lie below it.
        const opened = () => {
          // The word 'exit' is the one that `result` puts in its event. After another way back,
          // the window opens without the table.
          if (way === 'exit') withPanel('MoniZhdTip1', (table) => table.show());
        };
        openWindow(Constants.UI_ID_MONIZHD, 0, 0, { opened });
      },
    },
  },
};
