/** How a battle comes from the server: a header for each wave, a step for each second, and the end. */
export type ReportItem = Header | Step | End;

/** What a change of health is: some are shown with a word, the others with the number alone. */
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

export type Side = Partial<Lord> & { hp: number; curHp: number };

export interface Header {
  type: 1;
  /** What the clock begins with. */
  time?: number;
  /** 2: the clock of a campaign stage stands still, and its enemies are not counted anew. */
  modeType?: 1 | 2;
  /** How many enemies there are to kill. */
  totalNum?: number;
  /** What is told anew of each side. */
  atkInfo?: Partial<Side>;
  defInfo?: Partial<Side>;
}

export interface Step {
  type: 2;
  /** 0: the first of its wave. */
  reportId?: number;
  /** It counts on the clock. */
  valid?: boolean;
  addFighters?: Newcomer[];
  moveFighters?: Move[];
  skillReleases?: Cast[];
  buffStates?: Change[];
  /** Who leaves without dying. */
  removeFids?: number[];
  /** Buffs that end early, by who carries them. */
  removeBuffs?: Record<number, number | number[]>;
}

/** Somebody who enters, with whatever differs from the tables. */
export interface Newcomer {
  /** Everything else in the report names him by it. */
  fid: number;
  heroId: number;
  /** 1: a hero, 0: a monster. */
  type: 0 | 1;
  /** 0: the left side. */
  camp: 0 | 1;
  x: number;
  y: number;
  level: number;
  curHp: number;
  maxHp: number;
  curFury: number;
  /** Drops something when he dies. */
  showReward?: boolean;
  awakenLv?: number;
  soarLv?: number;
  /** Whose hero it is, where several players fight together. */
  playerPid?: number;
}

/** How somebody gets to another place. Any other number: he is pushed there. */
export enum Way {
  walks = 0,
  appears = 1,
}

export interface Move {
  fid: number;
  x: number;
  y: number;
  begin: number;
  time: number;
  blink?: Way;
}

export interface Cast {
  /** 0: nothing happens. */
  skillId: number;
  fid: number;
  camp: 0 | 1;
  /** Since the beginning of its second. */
  time: number;
  /** 1: the great skill. */
  type: 0 | 1;
  curFury: number;
  skillResults?: Change[];
  /** `round`: for how many ms. */
  buffEffects?: { fid: number; buffId: number; round: number; rid: number }[];
  addFighters?: Newcomer[];
  removeFids?: number[];
}

/** What happens to somebody's health, and through whom. */
export interface Change {
  fid: number;
  rid: number;
  /** Below 0: damage. */
  hurt: number;
  curHp: number;
  curFury?: number;
  type: Hurt;
  /** Which word of its kind; 1 is the plain one. */
  rt?: -1 | 1;
  /** The attacker's country has the better of the other. */
  restrain?: boolean;
  /** 1: the skill's effect is not played on him. */
  hurtType?: number;
  /** He parries. */
  def?: boolean;
  /** A font for the number. */
  font?: string;
}

export interface End {
  type: 3;
  /** 0: the player has won. */
  result: number;
  /** What he has won, then "#" and what was in the boxes. */
  rewards?: string;
  /** Battles of several teams: points, then 0 for each team that won. */
  extData?: string;
}
