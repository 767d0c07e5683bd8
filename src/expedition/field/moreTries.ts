/** The counter of bought plunders and throws. */
export const MORE_TRIES = 1;
