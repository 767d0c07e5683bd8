import type { CountdownOptions } from '../../ui/countdown';

/** How long something goes on at sea. */
export const timeLeft: CountdownOptions = { before: 1006465, ended: 1004325, endedAlone: true };
