import { starts } from '../activities';
import { now } from '../clock';
import type { Feature } from '../Feature';
import { gain } from '../goods';

const DAY = 24 * 3600;
const FUNDS = [13, 72];
/** The packs of this event come in groups, of which one is sold. */
const PACKS = 16;
const TOKEN_SHOP = 17;

for (const fund of FUNDS)
  starts[fund] = ({ isVeteran }) => (isVeteran ? { payTime: Math.floor(now() / 1000) - DAY } : {});
starts[PACKS] = () => ({ group: 1 });
starts[TOKEN_SHOP] = (player) => {
  gain(player, `[ploy_res:${TOKEN_SHOP}:500]`);
  return {};
};

/** With what packs, funds and the exchange of tokens begin. The veteran has paid for the funds yesterday. */
export const feature: Feature = {};
