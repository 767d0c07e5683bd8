/** The size of the map, and how far below its edge the places of the cities begin. The header covers the part above. */
export const LAND = { width: 2840, height: 1880, top: 130 };
