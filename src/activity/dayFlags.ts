import { offered } from '../core/features';
import { doneToday, noteToday } from '../core/time/memo';
import { type DayFlag, RoleData } from '../heroes/RoleData';
import { isOn } from '../ui/window/HubPageVo';

declare module '../core/features' {
  interface Feature {
    /**
     * Pages that are there only for a time, by the flag that lights their red dot until the player has looked at them
     * today: whether they are there. Those of `hubPages` say it themselves.
     */
    dayFlags?: { readonly [flag in DayFlag]?: () => boolean };
  }
}

/** Local storage: the day for which the pages were marked as not yet looked at. */
const MEMO = 'MVCTIMENum';

/** Once a day all event pages count as not yet looked at. */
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
