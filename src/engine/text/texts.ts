/** A text by its number, or the words themselves where the game's tables have none. */
export type Words = number | string;

/** Where skins get the texts that they name by number. The game sets it. */
export const texts = { byId: (id: Words): string => (typeof id === 'string' ? id : '') };
