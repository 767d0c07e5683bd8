import type { Feature } from '../../core/features';
import { RoleData } from '../../heroes/RoleData';
import { HuoDongData } from './HuoDongData';
import { Huodong2Definition } from './Huodong2Definition';

/** What is claimed of a wheel are its chests. */
const wheel = { reward: (id: number) => Huodong2Definition.instance.row(id).reward };
/** Their pages show what came. */
const silent = { reward: () => undefined };

/** A day's eggs. */
const EGGS = 10;

/** Single events with rules of their own: only state so far. */
export const feature: Feature = {
  resets: [() => HuoDongData.instance.getJiCHushuJu(EGGS)],
  activities: [
    { activity: 16, ...silent },
    {
      activity: 18,
      ...silent,
      changed() {
        const events = HuoDongData.instance;
        if (events.huodong4bol) return;
        events.huodong4bol = true;
        RoleData.instance.isTrue1 = true;
      },
    },
    { activity: 21, ...wheel },
    { activity: 56, ...wheel },
    ...[57, 58, 59, 64, 65, 66, 67, 86].map((kind) => ({ kind, ...wheel })),
  ],
};
