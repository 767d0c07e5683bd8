/** A text by its number, or the words themselves where the game's tables have none. */
export type Words = number | string;

/** Looks up the texts that skins name by number. The game sets `byId`. */
export const texts = { byId: (id: Words): string => (typeof id === 'string' ? id : '') };
