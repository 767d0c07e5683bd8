import { type DayFlag, RoleData } from '../../heroes/RoleData';
import { offered } from '../features';
import { doneToday, noteToday } from './memo';

declare module '../features' {
  interface Feature {
    /**
     * Pages that are there only while their event runs, by the flag that lights their red dot until the player has
     * looked at them today: whether it runs.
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
  for (const [flag, runs] of Object.entries(offered('dayFlags'))) {
    if (!runs()) RoleData.instance[flag as DayFlag] = false;
  }
}
