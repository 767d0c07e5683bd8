import { tint } from '../../ui/kit';

/** The colour of a name on parchment. The names of the player and of their server stand out. */
export const nameInk = (isOwn: boolean, others: number = tint.ink) => (isOwn ? 0x0b5c86 : others);
