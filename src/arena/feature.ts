import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { openProfile } from '../ui/window/openProfile';
import { SinglePfEvent, SingleXXEvent } from './SingleRoleEvents';
import { SinglePfCommand, SingleXXCommand } from './singleRoleCommands';

export const feature: Feature = {
  commands: [
    [SingleXXEvent, SingleXXCommand],
    [SinglePfEvent, SinglePfCommand],
  ],
  windows: {
    [Constants.UI_ID_ARENA]: { fun: Fun.arena },
  },
  panels: {
    SingleRoleModule: () => import('./profile/SingleRoleModule').then((m) => m.SingleRoleModule),
  },
  links: {
    [Constants.UI_ID_SINGLEROLE](tab) {
      openProfile(undefined, tab);
      return 'done';
    },
  },
};
