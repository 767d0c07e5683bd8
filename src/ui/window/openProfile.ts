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
  /** How far he has come; no tab leads there. */
  records,
}

/** Shows who a player is; without an id the player himself. */
export function openProfile(pid = RoleData.instance.pid, tab = ProfileTab.portraits): void {
  Object.assign(SingleRoleData.instance, { pid: Number(pid), anNiu: tab });
  withPanel('SingleRoleModule', (profile) => profile.show());
}
