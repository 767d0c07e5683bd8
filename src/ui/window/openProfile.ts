import { withPanel } from '../../core/panels';
import { RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';

declare module '../../core/panels' {
  interface LazyPanels {
    /** The profile of the player that `SingleRoleData` names. */
    SingleRoleModule: { show(): void };
  }
}

export enum ProfileTab {
  portraits = 1,
  heroes,
  settings,
  /** The player's progress. No tab leads there. */
  records,
}

/** Opens a player's profile. Without a `pid` it is the player's own. */
export function openProfile(pid = RoleData.instance.pid, tab = ProfileTab.portraits): void {
  Object.assign(SingleRoleData.instance, { pid: Number(pid), anNiu: tab });
  withPanel('SingleRoleModule', (profile) => profile.show());
}
