import type { Feature } from '../../core/features';
import { Huodong2Definition } from '../Huodong2Definition';
import { wheelEvents } from './events';

/** Claims at a wheel are always for its chests. */
const wheel = { reward: (id: number) => Huodong2Definition.instance.row(id).reward };

/** Lotteries and wheels of the events. A number of draws opens chests. */
export const feature: Feature = {
  hubPages: wheelEvents,
  activities: [
    { activity: 21, ...wheel },
    { activity: 56, ...wheel },
    ...[57, 58, 59, 64, 65, 66, 67, 86].map((kind) => ({ kind, ...wheel })),
  ],
};
