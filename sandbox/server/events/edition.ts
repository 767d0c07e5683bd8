import { starts } from '../activities';
import type { Feature } from '../Feature';

/** Packs of which one group is sold at a time, and those of which each day opens one more. */
const [GROUPS, DAYS] = [57, 59];
starts[GROUPS] = () => ({ group: 1 });
starts[DAYS] = ({ isVeteran }) => ({ group: isVeteran ? 3 : 1 });

/** Packs of one edition: the shops answer for them. */
export const feature: Feature = {};
