import { FormationData } from '../battle/FormationData';
import { WarType } from '../battle/WarType';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { lang } from '../core/text/lang';
import { RoleData } from '../heroes/RoleData';
import { openProfile } from '../ui/window/openProfile';
import { ArenaData } from './ArenaData';
import { SinglePfEvent, SingleXXEvent } from './SingleRoleEvents';
import { SinglePfCommand, SingleXXCommand } from './singleRoleCommands';

/**
 * Players as others see them: heads, profiles (`profile/`) and their titles. The arena is only state so far.
 */
export const feature: Feature = {
  resets: [
    () => {
      RoleData.instance.worships.length = 0;
    },
  ],
  tries: [
    { of: { vip: 10 }, changed: () => ArenaData.instance.countUpdate++ },
    { of: { vip: 11 }, changed: () => ArenaData.instance.countUpdate++ },
  ],
  battles: {
    [WarType.TYPE6]: { page: () => import('../battle/result/RankPage').then((m) => m.RankPage) },
    [WarType.TYPE30]: {
      preview: () => ({ title: lang(1002344) }),
      team: {
        size: () => 8,
        saved() {
          ArenaData.instance.isShangzhen = 1;
          ArenaData.instance.fighting = FormationData.instance.zdl;
        },
      },
    },
  },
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
