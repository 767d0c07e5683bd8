/** A room in which one player or two fight a boss, as the server tells of it. */
export interface Players {
  roomId: number;
  roomType: RoomType;
  /** A row of `PeopleBossDefinition`. */
  bossId: number;
  /** Whose room it is. */
  pid: number;
  players: readonly Seat[];
  /** The seat of who is told. */
  index: number;
  ackFighters: readonly PlacedHero[];
  /** 1: quick matching has found it. */
  teamStatus?: number;
  /** Whether it fights on and on. */
  battleStatus?: number;
  creatTime?: number;
}

/** As it comes: lists with nobody in them may be left out. */
export type RoomTold = Omit<Players, 'players' | 'ackFighters'> &
  Partial<Pick<Players, 'players' | 'ackFighters'>>;

export const roomOf = (told: RoomTold): Players => ({ players: [], ackFighters: [], ...told });

/** The first three are for two players: for everybody, for who is invited, for the own guild. */
export enum RoomType {
  open = 1,
  invited = 2,
  guild = 3,
  alone = 4,
}

export interface Seat {
  /** The player. */
  id: number;
  /** 1 or 2. */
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
  /** His own id, among all heroes of his player. */
  heroPid: number;
  fighting?: number;
}

/** The places of each seat, in the order in which they fill. */
const OWN: Partial<Record<number, readonly number[]>> = {
  1: [2, 1, 3, 8, 7, 9],
  2: [5, 4, 6, 11, 10, 12],
};
const ALL = [2, 3, 4, 5, 1, 6, 11, 7, 8, 9, 10, 12];

/** How many heroes a player brings. */
export const sizeOf = (type: RoomType | 0): number => (type === RoomType.alone ? 12 : 6);

/** The places that a player may fill in his room: the upper half or the lower one, or all when he is alone. */
export function ownPlaces({ roomType, index }: Pick<Players, 'roomType' | 'index'>): readonly number[] {
  return roomType === RoomType.alone ? ALL : (OWN[index] ?? []);
}
