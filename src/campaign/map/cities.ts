/** Position of each chapter's city on the map, from the first chapter on. */
export const CITIES: readonly (readonly [x: number, y: number])[] = [
  [1010, 236],
  [752, 378],
  [1068, 446],
  [902, 346],
  [842, 668],
  [226, 694],
  [448, 508],
  [668, 548],
  [690, 760],
  [520, 706],
  [290, 880],
  [300, 396],
  [400, 272],
  [338, 590],
  [520, 384],
  [600, 250],
  [150, 520],
  [128, 800],
  [1090, 690],
  [812, 226],
];

/** Size of the map. It is high enough for the tallest phones. */
export const LAND = { width: 1280, height: 1348 };
