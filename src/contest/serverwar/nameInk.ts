import { tint } from '../../ui/kit';

/** The colour of a name on parchment: the player's own stands out, and so does that of his server. */
export const nameInk = (isOwn: boolean, others: number = tint.ink) => (isOwn ? 0x0b5c86 : others);
