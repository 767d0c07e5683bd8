import { BossData } from '../../campaign/BossData';
import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';
import { TargetData } from '../../tasks/TargetData';
import { TaskState } from '../../tasks/TaskDefinition';
import { buysLeft } from '../../ui/tries/buying';
import { WanjNumDefinition } from '../../ui/tries/WanjNumDefinition';
import { CountryData } from '../CountryData';
import { CountryTrialDefinition } from './CountryTrialDefinition';

/** The counters of attempts at the guild's bosses, and of revivals. */
export const BOSS_FIGHTS = 110;
export const REVIVALS = 109;
/** The type of the trial's tasks. */
export const TRIAL_TASKS = 10;
const WAITS = 1;
const WHOLE = 100;

export interface DamageRow {
  rank: number;
  pid: number;
  name: string;
  dmg: number;
}

export interface Health {
  hp: number;
  maxHp: number;
}

/** The state of the trial. Its maps have the ids of the bosses as keys, and `hp` is in percent. */
export interface TrialReply {
  /** The difficulty that the player has chosen, or 0. */
  stage?: number;
  /** The difficulties that the player can choose. */
  stages?: number[];
  openStage?: number;
  /** A `status` of 1 means that the boss's chest waits. */
  playerBossMap?: Record<number, { hp?: number; status?: number }>;
  bossMap?: Record<number, { hp?: number }>;
  rankInfos?: Record<number, DamageRow[]>;
}

export interface TrialNews {
  chapter?: number;
  bossInfos?: Record<number, number>;
  bossAward?: Record<number, number>;
}

/** The guild's trial. Each stage has bosses of the player's own, and one for all members. */
export class CountryTrialData extends Data {
  static get instance(): CountryTrialData {
    return only(CountryTrialData);
  }

  /** The difficulty that the player has chosen, or 0, and those that the player can choose. */
  trialDiff = 0;
  trialDiffRange: readonly number[] = [];
  /** The highest stage that is open. */
  chapterId = 0;
  /** The player's own bosses by id: the health left in percent, and 1 for each chest that waits. */
  bossInfos: Readonly<Record<number, number>> = {};
  bossAward: Readonly<Record<number, number>> = {};
  /** The guild's bosses by id: the health left, and the members who have done the most damage. */
  CountryBossMap: Readonly<Record<number, { hp?: number }>> = {};
  trialRankinfos: Readonly<Record<number, DamageRow[]>> = {};
  /** The heroes' health by `HeroVo.id`. Undefined while the server has sent none. */
  trialHpInfos?: Readonly<Record<number, Health>>;
  /** The stage that the player has opened last. */
  trialCurIdx = 1;

  /** Rises when the server has sent the state of the bosses. */
  @watched trialInfoChange = 0;
  /** Rises when a chest has been opened. */
  @watched atk1Update = 0;

  /** Takes in the whole state of the trial. */
  take(reply: TrialReply): void {
    const { stage = 0, stages = [], openStage = 0, playerBossMap = {}, bossMap = {}, rankInfos = {} } = reply;
    const own = Object.entries(playerBossMap);
    Object.assign(this, { trialDiff: stage, trialDiffRange: stages, chapterId: openStage });
    // A new week closes the stages again.
    this.trialCurIdx = Math.max(1, Math.min(this.trialCurIdx, openStage));
    this.bossInfos = Object.fromEntries(own.map(([id, { hp = 0 }]) => [id, Math.min(WHOLE, hp)]));
    this.bossAward = Object.fromEntries(own.map(([id, { status = 0 }]) => [id, status]));
    Object.assign(this, { CountryBossMap: bossMap, trialRankinfos: rankInfos });
    this.changed();
  }

  /** Takes in only what the red dots need. After the choice of a difficulty, `take` has already got all of it. */
  takeNews({ chapter = 0, bossInfos = {}, bossAward = {} }: TrialNews): void {
    if (this.trialDiff) return;
    Object.assign(this, { chapterId: chapter, bossInfos, bossAward });
    this.changed();
  }

  takeHealth(heroes: Readonly<Record<number, Health>> = {}): void {
    this.trialHpInfos = Object.keys(heroes).length > 0 ? heroes : undefined;
  }

  /** Runs when the player has opened a boss's chest. */
  opened(boss: number): void {
    this.bossAward = { ...this.bossAward, [boss]: 0 };
    this.atk1Update++;
    HongDianData.instance.update++;
  }

  private changed(): void {
    this.trialInfoChange++;
    HongDianData.instance.update++;
  }

  /** A hero's health. A hero who is missing in the server's list has fallen. */
  getRoleHp(hero: number): Health {
    if (!this.trialHpInfos) return { hp: 1, maxHp: 1 };
    return this.trialHpInfos[hero] ?? { hp: 0, maxHp: 0 };
  }

  /**
   * The health left of one of the player's own bosses, in whole percent. A boss that the server has not mentioned is
   * unhurt.
   */
  ownLeft(boss: number): number {
    return Math.ceil(this.bossInfos[boss] ?? WHOLE);
  }

  /** Like `ownLeft`, but for one of the guild's bosses. */
  guildLeft(boss: number): number {
    return Math.ceil(Math.min(WHOLE, this.CountryBossMap[boss]?.hp ?? WHOLE));
  }

  /** How many more heroes can be revived today. */
  get revivalsLeft(): number {
    return Math.max(0, buysLeft(WanjNumDefinition.instance.row(REVIVALS)));
  }

  chestWaits(boss: number): boolean {
    return this.bossAward[boss] === WAITS;
  }

  /** Whether a chest waits on a stage. */
  stageWaits(stage: number): boolean {
    return CountryTrialDefinition.instance.by('stage', stage).some(({ id }) => this.chestWaits(id));
  }

  setNoteTask(): boolean {
    return TargetData.instance
      .getTaskListByType2(TRIAL_TASKS)
      .some(({ taskState }) => taskState === TaskState.claimable);
  }

  /** Whether a boss of the guild can be fought, or the chest of a boss or the reward of a task waits. */
  setNoteTrialBtn(): boolean {
    const { addGhBol, countryInfo } = CountryData.instance;
    if (addGhBol || !countryInfo) return false;
    const hasBoss = Object.values(this.CountryBossMap).some(({ hp = 0 }) => hp > 0);
    return (
      (hasBoss && BossData.instance.getWanjNum(BOSS_FIGHTS) > 0) ||
      Object.values(this.bossAward).includes(WAITS) ||
      this.setNoteTask()
    );
  }
}
