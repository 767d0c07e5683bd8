import { tint } from '../../ui/kit';

/** The colour of a name on parchment. The player's own name stands out, and so does that of their server. */
export const nameInk = (isOwn: boolean, others: number = tint.ink) => (isOwn ? 0x0b5c86 : others);
