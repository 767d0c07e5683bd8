/** The server sends a battle as a list of these: a header for each wave, a step for each second, and the end. */
export type ReportItem = Header | Step | End;

/** Kinds of health changes. Some show a word, the others only the number. */
export enum Hurt {
  blow = 1,
  healing = 2,
  dodged = 6,
  critical = 7,
  /** Healing that also removes harmful buffs. */
  cleansing = 13,
  burning = 21,
  blocked = 22,
}

/** The player on one side, for the top of the screen. */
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
  /** Time on the clock at the start of the wave, in ms. */
  time?: number;
  /** 2: the clock of a campaign stage stands still, and the count of enemies is not reset. */
  modeType?: 1 | 2;
  /** How many enemies there are to kill. */
  totalNum?: number;
  /** What has changed for each side. */
  atkInfo?: Partial<Side>;
  defInfo?: Partial<Side>;
}

export interface Step {
  type: 2;
  /** 0: the first step of its wave. */
  reportId?: number;
  /** Whether the second counts on the clock. */
  valid?: boolean;
  addFighters?: Newcomer[];
  moveFighters?: Move[];
  skillReleases?: Cast[];
  buffStates?: Change[];
  /** `fid`s of fighters who leave without dying. */
  removeFids?: number[];
  /** Buffs that end early, by the `fid` of the fighter who has them. */
  removeBuffs?: Record<number, number | number[]>;
}

/** A fighter who enters, with everything that differs from the tables. */
export interface Newcomer {
  /** Identifies the fighter in the rest of the report. */
  fid: number;
  heroId: number;
  /** 1: a hero, 0: a monster. */
  type: 0 | 1;
  /** 0: the left side, 1: the right one. */
  camp: 0 | 1;
  x: number;
  y: number;
  level: number;
  curHp: number;
  maxHp: number;
  curFury: number;
  /** Whether the fighter drops loot on death. */
  showReward?: boolean;
  awakenLv?: number;
  soarLv?: number;
  /** Id of the player who owns the hero, where several players fight together. */
  playerPid?: number;
}

/** How a fighter gets to another place. Any other number means being pushed. */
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
  /** 0: no skill, nothing happens. */
  skillId: number;
  fid: number;
  camp: 0 | 1;
  /** ms since the start of the second. */
  time: number;
  /** 1: it is the great skill. */
  type: 0 | 1;
  curFury: number;
  skillResults?: Change[];
  /** `round` is how long the buff lasts, in ms, and `rid` is who cast it. */
  buffEffects?: { fid: number; buffId: number; round: number; rid: number }[];
  addFighters?: Newcomer[];
  removeFids?: number[];
}

/** A change of a fighter's health. `rid` is the fighter who caused it. */
export interface Change {
  fid: number;
  rid: number;
  /** Negative for damage. */
  hurt: number;
  curHp: number;
  curFury?: number;
  type: Hurt;
  /** Chooses between the words of one type. 1 is the plain one. */
  rt?: -1 | 1;
  /** Whether the attacker's country has an advantage over the target's. */
  restrain?: boolean;
  /** 1: the skill's effect is not played on the target. */
  hurtType?: number;
  /** Whether the target parries. */
  def?: boolean;
  /** The font of the number, if it has one of its own. */
  font?: string;
}

export interface End {
  type: 3;
  /** 0: the player has won. */
  result: number;
  /** What the player has won, then "#" and the contents of chests. */
  rewards?: string;
  /** In battles of several teams: points, then for each fight 0 if the player's team won it. */
  extData?: string;
}
