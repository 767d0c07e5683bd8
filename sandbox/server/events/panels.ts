import { activity, starts } from '../activities';
import { now } from '../clock';
import type { Feature } from '../Feature';
import { gain } from '../goods';

const DAY = 24 * 3600;
const FUND = 13;
/** The packs of this event come in groups, and one group is sold at a time. */
const PACKS = 16;
const TOKENS = '[ploy_res:17:500]';

starts[PACKS] = () => ({ group: 1 });

/** How events with packs and funds begin, and what a veteran has of them. */
export const feature: Feature = {
  veteran(player) {
    gain(player, TOKENS);
    // The veteran paid for the fund yesterday.
    activity(player, FUND)!.payTime = Math.floor(now() / 1000) - DAY;
  },
};
