import { activity, roundState, starts, tellActivities } from '../activities';
import { day } from '../clock';
import type { Feature } from '../Feature';

/** Packs of which one group is sold at a time, and those of which each day of the event opens one more. */
const [GROUPS, DAYS] = [57, 59];
starts[GROUPS] = () => ({ group: 1 });
starts[DAYS] = () => ({ group: 1 });
const began = roundState({ activity: DAYS }, () => day());

/** Packs of one edition: the shops answer for them. */
export const feature: Feature = {
  newDay(player) {
    const packs = activity(player, DAYS);
    if (!packs) return;
    packs.group = day() - began(player) + 1;
    tellActivities(player, DAYS);
  },
};
