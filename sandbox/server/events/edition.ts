import { activity, roundState, starts, tellActivities } from '../activities';
import { day } from '../clock';
import type { Feature } from '../Feature';

/** Two events that sell packs in groups. The first offers one group at a time, the second one more group each day. */
const [GROUPS, DAYS] = [57, 59];
starts[GROUPS] = () => ({ group: 1 });
starts[DAYS] = () => ({ group: 1 });
const began = roundState({ activity: DAYS }, () => day());

/** Packs that are sold in groups. The shops answer the requests for them. */
export const feature: Feature = {
  newDay(player) {
    const packs = activity(player, DAYS);
    if (!packs) return;
    packs.group = day() - began(player) + 1;
    tellActivities(player, DAYS);
  },
};
