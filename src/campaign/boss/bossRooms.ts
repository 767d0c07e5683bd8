/** A room in which one or two players fight a boss, as the server sends it. */
export interface Players {
  roomId: number;
  roomType: RoomType;
  /** A row of `PeopleBossDefinition`. */
  bossId: number;
  /** Id of the room's owner. */
  pid: number;
  players: readonly Seat[];
  /** Number of the seat that belongs to the player who gets this. */
  index: number;
  ackFighters: readonly PlacedHero[];
  /** 1: the room was found by quick matching. */
  teamStatus?: number;
  /** Not 0: the room fights one battle after the other. */
  battleStatus?: number;
  creatTime?: number;
}

/** A room as it arrives. Empty lists may be missing. */
export type RoomTold = Omit<Players, 'players' | 'ackFighters'> &
  Partial<Pick<Players, 'players' | 'ackFighters'>>;

export const roomOf = (told: RoomTold): Players => ({ players: [], ackFighters: [], ...told });

/** Who may join the room: everybody, invited players, the owner's guild, or nobody. */
export enum RoomType {
  open = 1,
  invited = 2,
  guild = 3,
  alone = 4,
}

export interface Seat {
  /** Id of the player. */
  id: number;
  /** Number of the seat, 1 or 2. */
  index: number;
  /** 1: ready. */
  status: number;
  name: string;
  lv: number;
  pictureId: number;
  titleId: number;
}

export interface PlacedHero {
  /** 1 to 12: the front column from top to bottom, then the one behind it. */
  teamPos: number;
  heroId: number;
  /** The hero's own id among all heroes of the player. */
  heroPid: number;
  fighting?: number;
}

/** The places of each seat's player, in the order in which they fill. */
const OWN: Partial<Record<number, readonly number[]>> = {
  1: [2, 1, 3, 8, 7, 9],
  2: [5, 4, 6, 11, 10, 12],
};
const ALL = [2, 3, 4, 5, 1, 6, 11, 7, 8, 9, 10, 12];

/** How many heroes a player brings. */
export const sizeOf = (type: RoomType | 0): number => (type === RoomType.alone ? 12 : 6);

/** The places that a player may fill in the room: the upper or the lower half, or all of them when alone. */
export function ownPlaces({ roomType, index }: Pick<Players, 'roomType' | 'index'>): readonly number[] {
  return roomType === RoomType.alone ? ALL : (OWN[index] ?? []);
}
