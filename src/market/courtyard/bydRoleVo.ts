/** How far a guest has come. */
export enum Stage {
  /** Waits at the gate. */
  arrived = 1,
  /** Has been to the front desk, which has named a service and its building. */
  received = 2,
  /** Is in one of the places of the service. */
  served = 3,
  left = 5,
}

/** A guest: one of the player's heroes. */
export interface bydRoleVo {
  heroPid: number;
  /** The guest's service; `group`: its building. Both are 0 until the guest has been to the desk. */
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
  /** The guest in it; 0 for none. */
  heroPid: number;
  /** When the guest is done, in seconds. */
  endTime: number;
  typeStatus: SlotState;
  /** How many guests the service has had. */
  num: number;
}

/** A building, as the server sends it. */
export interface Building {
  group: number;
  /** 0 while it is closed. */
  level: number;
  typeInfoMap?: Record<number, Slot[]>;
}

/** Something that a guest has lost on the way to a building. The tens of its id are that building. */
export interface Drop {
  index: number;
  id: number;
}

export interface YardTask {
  id: number;
  num: number;
  /** 1 when the reward can be claimed. */
  status: number;
}

/** The building that has a service. */
export const groupOf = (type: number): number => Math.floor(type / 10);
