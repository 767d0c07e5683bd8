/*
 * Registers the announcements with the rest of the game: the command for a pushed announcement,
 * the countdown, the dot and the window. The panel's code comes through a dynamic import, so it is
 * loaded only when the `panels` entry is called.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { withPanel } from '../../core/panels';
import { GongGaoData } from './GongGaoData';
import { GongGaoChangeEvent } from './GongGaoEvents';
import { GongGaoChangeCommand } from './pushCommands';

declare module '../../core/panels' {
  // Adds the panel's name and its `show` to the shared interface, so this declaration needs no
  // import of the panel's class.
  interface LazyPanels {
    GongGaoPanel: { show(): void };
  }
}

/** Announcements from the operators of the game (`GongGao…`). */
export const feature: Feature = {
  timeChecks: [() => GongGaoData.instance.countDown()],
  commands: [[GongGaoChangeEvent, GongGaoChangeCommand]],
  dots: [['main.news', () => GongGaoData.instance.waits]],
  windows: {
    [Constants.UI_ID_GONGGAO]: { open: () => withPanel('GongGaoPanel', (panel) => panel.show()) },
  },
  panels: { GongGaoPanel: () => import('./GongGaoPanel').then((m) => m.GongGaoPanel) },
};
