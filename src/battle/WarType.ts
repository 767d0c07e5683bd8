/** Kinds of battles, by the numbers that the server uses. A `d` in a name stands for a minus. */
export enum WarType {
  /** An idle replay that closes by itself. */
  TYPEd99 = -99,
  /** Replay of a match between servers, three teams against three. */
  TYPEd1 = -1,
  /** No battle. */
  TYPE0 = 0,
  /** A stage of the campaign. */
  TYPE1 = 1,
  /** A single boss. */
  TYPE2 = 2,
  /** The world boss. */
  TYPE4 = 4,
  /** A stage of the daily dungeon. */
  TYPE5 = 5,
  /** The arena, and the graded arena. */
  TYPE6 = 6,
  TYPE7 = 7,
  /** The realm: an attack on a city, an attack on another player's post, and the defence of one's own. */
  TYPE8 = 8,
  TYPE9 = 9,
  TYPE10 = 10,
  /** Plunder in the field. */
  TYPE11 = 11,
  /** A battle in which enemy heroes can be captured. */
  TYPE12 = 12,
  /** Three teams against those of another server. */
  TYPE13 = 13,
  /** A square of the adventure board. */
  TYPE14 = 14,
  /** Replay of a match of the server war. */
  TYPE15 = 15,
  TYPE16 = 16,
  /** The guild's trial by fire. */
  TYPE17 = 17,
  /** The summer event's map. */
  TYPE18 = 18,
  /** A chapter of the glory dungeon. */
  TYPE20 = 20,
  /** The holiday's tower. */
  TYPE21 = 21,
  /** The dice board. */
  TYPE22 = 22,
  /** A seat held by a player of another server, three teams against three. */
  TYPE23 = 23,
  /** The secret realm, where wounds last. */
  TYPE24 = 24,
  /** Replay of a match of the peak contest. */
  TYPE25 = 25,
  /** The story of a bond, and its famed weapon. */
  TYPE26 = 26,
  TYPE27 = 27,
  /** A boss that a room of players fights together. */
  TYPE28 = 28,
  /** An event of the sea expedition. */
  TYPE29 = 29,
  /** The arena's defence. */
  TYPE30 = 30,
  /** The simulator. */
  TYPE31 = 31,
  /** Floors of the four towers. */
  TYPE101 = 101,
  TYPE102 = 102,
  TYPE103 = 103,
  TYPE104 = 104,
  /** The seats of the four towers' lords. */
  TYPE105 = 105,
  TYPE106 = 106,
  TYPE107 = 107,
  TYPE108 = 108,
  /** The defence of such a seat. */
  TYPE109 = 109,
  TYPE110 = 110,
  TYPE111 = 111,
  TYPE112 = 112,
  TYPE113 = 113,
  /** The guild's trial: five heroes, and ten. */
  TYPE114 = 114,
  TYPE115 = 115,
  /** A task of the market. */
  TYPE116 = 116,
}

/** Battles between players. */
export const PVP = [-1, 6, 7, 9, 10, 11, 13, 15, 23, 25, 105, 106, 107, 108];
/** Battles whose report is there before they start. The server is told neither their start nor their end. */
export const REPLAYS = [-99, -1, 0, 15, 25, 28];
/** Battles that show a count of waves and enemies. */
export const WAVES = [1, 8, 12, 24];
/** Battles in which up to three teams fight one after the other. */
export const TEAMS = [-1, 13, 23];
/**
 * Battles for posts of the realm. Hired troops stand beside the heroes, and the server names heroes by their table
 * ids.
 */
export const REALM = [9, 10];
/** Seats that their holders defend. Their line-up cannot be emptied, only changed. */
export const SEATS = [105, 106, 107, 108];
/** Battles that the player may speed up. */
export const FAST = [1, 6, 8, 12, 13, 14, 26, 27, 29, 101, 102, 103, 104, 105, 106, 107, 108, 116];
