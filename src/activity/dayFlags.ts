import { offered } from '../core/features';
import { doneToday, noteToday } from '../core/time/memo';
import { type DayFlag, RoleData } from '../heroes/RoleData';
import { isOn } from '../ui/window/HubPageVo';

declare module '../core/features' {
  interface Feature {
    /**
     * For pages that exist only for a time: whether the page is there at present. The key is the flag that lights the
     * page's red dot until the player has looked at it today. Pages in `hubPages` need no entry.
     */
    dayFlags?: { readonly [flag in DayFlag]?: () => boolean };
  }
}

/** Key in the local storage for the day on which the pages were last marked. */
const MEMO = 'MVCTIMENum';

/** Once a day, marks all event pages as not yet looked at. */
export function markPages(): void {
  if (doneToday(MEMO)) return;
  noteToday(MEMO);
  const role = RoleData.instance;
  role.isTrue = true;
  role.isTrue2 = true;
  for (let page = 5; page <= 35; page++) role[`isTrue${page}` as DayFlag] = true;
  role.isTrue5v1 = role.isTrue5v2 = role.isTrue5v3 = true;
}

export function unmarkMissingPages(): void {
  const role = RoleData.instance;
  for (const [flag, runs] of Object.entries(offered('dayFlags'))) if (!runs()) role[flag as DayFlag] = false;
  const events = offered('hubPages').filter(({ flag }) => flag);
  const there = new Set(events.filter(isOn).map(({ flag }) => flag));
  for (const { flag } of events) if (flag && !there.has(flag)) role[flag] = false;
}
