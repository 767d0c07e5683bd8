/** Further plunders and throws for today, which players buy. */
export const MORE_TRIES = 1;
