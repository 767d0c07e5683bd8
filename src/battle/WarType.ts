/** What is fought. The server knows the battles by these numbers, and `d` stands for a minus. */
export enum WarType {
  /** An idle replay that closes by itself. */
  TYPEd99 = -99,
  /** Replay of a match of three teams between servers. */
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
  /** The arena, and the graded one. */
  TYPE6 = 6,
  TYPE7 = 7,
  /** The realm: a city, another player's post, the defence of one's own. */
  TYPE8 = 8,
  TYPE9 = 9,
  TYPE10 = 10,
  /** Plunder in the field. */
  TYPE11 = 11,
  /** Where enemy heroes are captured. */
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
  /** A seat that another server holds, three teams. */
  TYPE23 = 23,
  /** The secret realm, where wounds last. */
  TYPE24 = 24,
  /** Replay of a match of the peak contest. */
  TYPE25 = 25,
  /** A bond's story, and its famed weapon. */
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
  /** The seats of their lords. */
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

/** Player against player. */
export const PVP = [-1, 6, 7, 9, 10, 11, 13, 15, 23, 25, 105, 106, 107, 108];
/** The report is there already: nothing is asked for at the start, nor told at the end. */
export const REPLAYS = [-99, -1, 0, 15, 25, 28];
/** Waves and enemies are counted. */
export const WAVES = [1, 8, 12, 24];
/** Up to three teams fight one after the other. */
export const TEAMS = [-1, 13, 23];
/** Posts of the realm: hired troops stand beside the heroes, who are known by the ids of the tables. */
export const REALM = [9, 10];
/** Seats that their holders defend: the line-up stays as it is until another one is chosen. */
export const SEATS = [105, 106, 107, 108];
/** The player may speed the playback up. */
export const FAST = [1, 6, 8, 12, 13, 14, 26, 27, 29, 101, 102, 103, 104, 105, 106, 107, 108, 116];
