import type { Feature } from '../../../core/features';
import { Huodong2Definition } from '../Huodong2Definition';

/** What is claimed of a wheel are its chests. */
const wheel = { reward: (id: number) => Huodong2Definition.instance.row(id).reward };

/** Lotteries and wheels: so far their pages are missing. */
export const feature: Feature = {
  activities: [
    { activity: 21, ...wheel },
    { activity: 56, ...wheel },
    ...[57, 58, 59, 64, 65, 66, 67, 86].map((kind) => ({ kind, ...wheel })),
  ],
};
