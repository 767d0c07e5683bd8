/** The land of the campaign, and how far below its edge the places of the cities begin: the header lies over it. */
export const LAND = { width: 2840, height: 1880, top: 130 };
