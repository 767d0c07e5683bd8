import { activity, starts } from '../activities';
import { now } from '../clock';
import type { Feature } from '../Feature';
import { gain } from '../goods';

const DAY = 24 * 3600;
const FUND = 13;
/** The packs of this event come in groups, of which one is sold. */
const PACKS = 16;
const TOKEN_SHOP = 17;

starts[PACKS] = () => ({ group: 1 });
starts[TOKEN_SHOP] = (player) => {
  gain(player, `[ploy_res:${TOKEN_SHOP}:500]`);
  return {};
};

/** With what packs and the exchange of tokens begin. */
export const feature: Feature = {
  veteran(player) {
    // He has paid for it yesterday.
    activity(player, FUND)!.payTime = Math.floor(now() / 1000) - DAY;
  },
};
