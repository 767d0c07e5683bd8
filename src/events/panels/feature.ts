import type { ActivityOwner } from '../../activity/owners';
import type { Feature } from '../../core/features';
import { RoleData } from '../../heroes/RoleData';
import { HuoDongData } from './HuoDongData';
import { Huodong2Definition } from './Huodong2Definition';

/** What is claimed of a wheel are its chests. */
const wheel: ActivityOwner = { reward: (id) => Huodong2Definition.instance.row(id).reward };
/** Their pages show what came. */
const silent: ActivityOwner = { reward: () => undefined };

function greet(): void {
  const events = HuoDongData.instance;
  if (events.huodong3Bol) return;
  events.huodong3Bol = true;
  events.gethuodong3();
}

/** A day's eggs. */
const EGGS = 10;

/** Single events with rules of their own: only state so far. */
export const feature: Feature = {
  timeChecks: [greet],
  resets: [() => HuoDongData.instance.getJiCHushuJu(EGGS)],
  activities: {
    16: silent,
    18: {
      ...silent,
      changed() {
        const events = HuoDongData.instance;
        if (events.huodong4bol) return;
        events.huodong4bol = true;
        RoleData.instance.isTrue1 = true;
      },
    },
    21: wheel,
    56: wheel,
  },
  activityKinds: { 57: wheel, 58: wheel, 59: wheel, 64: wheel, 65: wheel, 66: wheel, 67: wheel, 86: wheel },
};
