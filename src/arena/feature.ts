import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { withPanel } from '../core/panels';
import { Fun } from '../core/tables/Fun';
import { RoleData } from '../heroes/RoleData';
import { SingleRoleData } from './SingleRoleData';

export const feature: Feature = {
  windows: {
    [Constants.UI_ID_ARENA]: { fun: Fun.arena },
  },
  links: {
    [Constants.UI_ID_SINGLEROLE](tab) {
      Object.assign(SingleRoleData.instance, { anNiu: tab, pid: Number(RoleData.instance.pid) });
      withPanel('SingleRoleModule', (profile) => profile.show());
      return 'done';
    },
  },
};
