/** A battle as the client plays it: a header for each wave, a step for each second, and the end. */
export type Report = (Header | Step | End)[];

/** How the client shows a change of health: with the word for it, or with the number alone. */
export enum Hurt {
  blow = 1,
  healing = 2,
  dodged = 6,
  critical = 7,
  /** Healing that takes off what weakens. */
  cleansing = 13,
  burning = 21,
  blocked = 22,
}

/** Who stands on a side, for the head of the screen. */
export interface Lord {
  roleid: number;
  name: string;
  level: number;
  pictureId: number;
  titleId: number;
}

export interface Header {
  type: 1;
  /** What the clock begins with. */
  time: number;
  modeType: 1;
  /** How many enemies there are to kill. */
  totalNum: number;
  atkInfo: Partial<Lord> & { hp: number; curHp: number };
  defInfo: Partial<Lord> & { hp: number; curHp: number };
}

export interface Step {
  type: 2;
  /** 0: the first of its wave. */
  reportId: number;
  /** It counts on the clock. */
  valid: boolean;
  addFighters?: object[];
  moveFighters: Move[];
  skillReleases: Cast[];
  buffStates: Change[];
}

export interface Move {
  fid: number;
  x: number;
  y: number;
  begin: number;
  time: number;
  /** 1: is there at once. */
  blink: 0 | 1;
}

export interface Cast {
  skillId: number;
  fid: number;
  camp: number;
  time: number;
  /** 1: the great skill. */
  type: 0 | 1;
  curFury: number;
  skillResults: Change[];
  /** `round`: for how many ms. */
  buffEffects: { fid: number; buffId: number; round: number; rid: number }[];
  addFighters: object[];
}

/** What happens to somebody's health, and through whom. */
export interface Change {
  fid: number;
  rid: number;
  hurt: number;
  curHp: number;
  curFury: number;
  type: Hurt;
  /** 1: the plain word of its kind. */
  rt?: 1;
  /** The attacker's country has the better of the other. */
  restrain?: boolean;
}

export interface End {
  type: 3;
  /** 0: the player has won. */
  result: 0 | 1;
  rewards: string;
  /** Battles of several teams: points, then 0 for each team that won. */
  extData?: string;
}
