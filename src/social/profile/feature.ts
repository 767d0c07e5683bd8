/*
 * Registers the events, the panel and the link through which profiles are reached. Each event is
 * paired with the command that handles it.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { openProfile } from '../../ui/window/openProfile';
import { SinglePfEvent, SingleXXEvent } from './SingleRoleEvents';
import { SinglePfCommand, SingleXXCommand } from './singleRoleCommands';

/** How players look to others (`Single…`): heads, profiles and titles. */
export const feature: Feature = {
  commands: [
    [SingleXXEvent, SingleXXCommand],
    [SinglePfEvent, SinglePfCommand],
  ],
  panels: {
    // The module is imported only when this function is called.
    SingleRoleModule: () => import('./SingleRoleModule').then((m) => m.SingleRoleModule),
  },
  links: {
    // The link passes its tab on and names no player.
    [Constants.UI_ID_SINGLEROLE](tab) {
      openProfile(undefined, tab);
      return 'done';
    },
  },
};
