import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { type DayFlag, RoleData } from '../../heroes/RoleData';
import { ShenMiShopData } from '../../shop/ShenMiShopData';
import { doneToday, noteToday } from './memo';

/** Local storage: the day for which the pages were marked as not yet looked at. */
const MEMO = 'MVCTIMENum';

const group =
  (...ids: number[]) =>
  () =>
    ids.some((id) => TimeHdData.instance.getBol(id) > 0);
const activity = (id: number) => () => !!ActivityData.instance.actList[id];

/** Pages that are there only while their event runs; without it their red dot must not light. */
const WHILE: Partial<Record<DayFlag, () => boolean>> = {
  isTrue5: group(26),
  isTrue5v1: group(133),
  isTrue5v2: group(134),
  isTrue5v3: group(135),
  isTrue6: group(143),
  isTrue8: group(18, 44),
  isTrue9: group(136),
  isTrue10: group(31, 45),
  isTrue11: group(32),
  isTrue12: group(33),
  isTrue15: activity(55),
  isTrue16: activity(58),
  isTrue17: () => ShenMiShopData.instance.getBol(),
  isTrue18: group(47, 48),
  isTrue19: group(27),
  isTrue20: group(50),
  isTrue21: () => ShenMiShopData.instance.getBol1(),
  isTrue22: group(55),
  isTrue23: group(54),
  isTrue24: group(92),
  isTrue25: group(130),
  isTrue26: group(131),
  isTrue27: group(132),
  isTrue28: group(137),
  isTrue29: group(138),
  isTrue30: group(139),
  isTrue31: group(140),
  isTrue32: group(141),
  isTrue33: group(142),
  isTrue34: group(144),
};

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
  for (const [flag, runs] of Object.entries(WHILE)) {
    if (!runs()) RoleData.instance[flag as DayFlag] = false;
  }
}
