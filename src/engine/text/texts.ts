/** Where skins get the texts that they name by number. The game sets it. */
export const texts = { byId: (_id: number): string => '' };
