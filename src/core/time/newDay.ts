import { ActivityData } from '../../activity/ActivityData';
import { BossData } from '../../campaign/BossData';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { RoleData } from '../../heroes/RoleData';
import { offered } from '../features';
import { VipData } from './VipData';

/** A pack that is another one on each of the server's first days. */
const DAILY_PACK = 48;
const EGGS = 10;

declare module '../features' {
  interface Feature {
    /** What is set back when the server's clock comes to a new day. */
    resets?: readonly (() => void)[];
  }
}

export function beginNewDay(): void {
  for (const reset of offered('resets')) reset();
  // Whatever may be done so often a day can be done anew.
  for (const counters of [BossData.instance, VipData.instance])
    counters.reqNum(Object.keys(counters.timesList).map(Number));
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
