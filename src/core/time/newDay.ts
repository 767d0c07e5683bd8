import { ActivityData } from '../../activity/ActivityData';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { RoleData } from '../../heroes/RoleData';

/** A pack that is another one on each of the server's first days. */
const DAILY_PACK = 48;
const EGGS = 10;

/** What features set back when the server's clock comes to a new day. They add their own. */
export const resets: (() => void)[] = [];

export function beginNewDay(): void {
  for (const reset of resets) reset();
  const activities = ActivityData.instance;
  const role = RoleData.instance;
  activities.signDays++;
  HuoDongData.instance.getJiCHushuJu(EGGS);
  role.worships.length = 0;
  const pack = activities.actList2[DAILY_PACK];
  if (pack?.openServerDay) {
    pack.openServerDay++;
    activities.mvcDay++;
  }
  role.updateInfo++;
}
