import type { CountdownOptions } from '../../ui/countdown';

/** The countdown to the end of an event at sea. */
export const timeLeft: CountdownOptions = { before: 1006465, ended: 1004325, endedAlone: true };
