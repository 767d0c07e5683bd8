/** How far a guest has come. */
export enum Stage {
  /** He waits at the gate. */
  arrived = 1,
  /** He has been to the front desk, and knows what he will get, and where. */
  received = 2,
  /** He is in one of the places of his service. */
  served = 3,
  left = 5,
}

/** A guest: one of the player's heroes. */
export interface bydRoleVo {
  heroPid: number;
  /** His service, and the building that has it: 0 until he has been to the desk. */
  type: number;
  group: number;
  point: Stage;
}

export enum SlotState {
  locked = 0,
  /** Enough guests have come: a tap opens it. */
  ready = 1,
  open = 2,
}

/** A place in which a guest is served. */
export interface Slot {
  /** Who is in it; 0 for nobody. */
  heroPid: number;
  /** When he is done, in seconds. */
  endTime: number;
  typeStatus: SlotState;
  /** How many guests the service has had. */
  num: number;
}

/** What the server tells of a building. */
export interface Building {
  group: number;
  /** 0: it is closed. */
  level: number;
  typeInfoMap?: Record<number, Slot[]>;
}

/** Something that a guest has lost on his way. The tens of its id name the building to which that leads. */
export interface Drop {
  index: number;
  id: number;
}

export interface YardTask {
  id: number;
  num: number;
  /** 1: the reward waits. */
  status: number;
}

/** The building that has a service. */
export const groupOf = (type: number): number => Math.floor(type / 10);
