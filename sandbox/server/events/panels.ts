import { activity, starts } from '../activities';
import { now } from '../clock';
import type { Feature } from '../Feature';
import { gain } from '../goods';

const DAY = 24 * 3600;
const FUND = 13;
/** The packs of this event come in groups, of which one is sold. */
const PACKS = 16;
const TOKENS = '[ploy_res:17:500]';

starts[PACKS] = () => ({ group: 1 });

/** With what packs begin, and what a veteran has of them. */
export const feature: Feature = {
  veteran(player) {
    gain(player, TOKENS);
    // He has paid for it yesterday.
    activity(player, FUND)!.payTime = Math.floor(now() / 1000) - DAY;
  },
};
