type Six = readonly [number, number, number, number, number, number];

/** The upper left corner of each stage on the map of its chapter, and the number of its picture. */
export const STAGE_PLACES: readonly { x: Six; y: Six; looks: Six }[] = [
  { x: [0, 349, 333, 120, 384, 250], y: [733, 704, 483, 323, 236, 92], looks: [9, 4, 3, 1, 2, 17] },
  { x: [80, 262, 437, 128, 31, 332], y: [719, 672, 556, 419, 182, 268], looks: [6, 6, 3, 6, 4, 2] },
  { x: [345, 96, 352, 144, 424, 199], y: [825, 641, 549, 460, 286, 164], looks: [4, 9, 10, 9, 4, 8] },
  { x: [278, 8, 95, 335, 220, 438], y: [786, 628, 441, 505, 266, 215], looks: [3, 7, 7, 4, 7, 2] },
  { x: [93, 266, 251, 15, 383, 152], y: [752, 665, 455, 381, 278, 150], looks: [13, 9, 12, 9, 9, 11] },
  { x: [337, 48, 175, 36, 220, 429], y: [714, 744, 603, 412, 268, 254], looks: [6, 16, 6, 6, 15, 14] },
  { x: [315, 17, 117, 116, 392, 190], y: [732, 769, 583, 365, 291, 142], looks: [9, 9, 3, 9, 12, 11] },
];

/** The size of a stage's picture, and the middle of its foot. */
export const STAGE = { width: 150, height: 130, footX: 75, footY: 118 };
