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

/** Attempts at the guild's bosses, and revivals. */
export const BOSS_FIGHTS = 110;
export const REVIVALS = 109;
/** The trial's tasks, among all. */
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

/** By the ids of the bosses; health in percent. */
export interface TrialReply {
  /** The difficulty that the player has chosen; 0: none yet. */
  stage?: number;
  /** Those he can choose from. */
  stages?: number[];
  openStage?: number;
  /** `status` 1: the boss's chest waits. */
  playerBossMap?: Record<number, { hp?: number; status?: number }>;
  bossMap?: Record<number, { hp?: number }>;
  rankInfos?: Record<number, DamageRow[]>;
}

export interface TrialNews {
  chapter?: number;
  bossInfos?: Record<number, number>;
  bossAward?: Record<number, number>;
}

/** The guild's trial: bosses of the player's own, and one a stage for all members. */
export class CountryTrialData extends Data {
  static get instance(): CountryTrialData {
    return only(CountryTrialData);
  }

  /** The difficulty; 0: none is chosen yet. Of the others only those in the range can be. */
  trialDiff = 0;
  trialDiffRange: readonly number[] = [];
  /** The highest stage that is open. */
  chapterId = 0;
  /** What is left of the player's own bosses, in percent, and whose chest waits (1). */
  bossInfos: Readonly<Record<number, number>> = {};
  bossAward: Readonly<Record<number, number>> = {};
  /** The same of the guild's bosses, and who has hurt them most. */
  CountryBossMap: Readonly<Record<number, { hp?: number }>> = {};
  trialRankinfos: Readonly<Record<number, DamageRow[]>> = {};
  /** The heroes' health, by their own ids; nothing as long as the server has told of none. */
  trialHpInfos?: Readonly<Record<number, Health>>;
  /** The stage that the player has looked at last. */
  trialCurIdx = 1;

  /** Rises when the server has told of the bosses. */
  @watched trialInfoChange = 0;
  /** Rises when a chest has been opened. */
  @watched atk1Update = 0;
  /** Rises when the heroes' health is another. */
  @watched healthUpdate = 0;

  /** All that the trial's window shows. */
  take(reply: TrialReply): void {
    const { stage = 0, stages = [], openStage = 0, playerBossMap = {}, bossMap = {}, rankInfos = {} } = reply;
    const own = Object.entries(playerBossMap);
    Object.assign(this, { trialDiff: stage, trialDiffRange: stages, chapterId: openStage });
    // With a new week the stages are closed again.
    this.trialCurIdx = Math.max(1, Math.min(this.trialCurIdx, openStage));
    this.bossInfos = Object.fromEntries(own.map(([id, { hp = 0 }]) => [id, Math.min(WHOLE, hp)]));
    this.bossAward = Object.fromEntries(own.map(([id, { status = 0 }]) => [id, status]));
    Object.assign(this, { CountryBossMap: bossMap, trialRankinfos: rankInfos });
    this.changed();
  }

  /** Only what calls for the player. Who has chosen a difficulty has been told all of it. */
  takeNews({ chapter = 0, bossInfos = {}, bossAward = {} }: TrialNews): void {
    if (this.trialDiff) return;
    Object.assign(this, { chapterId: chapter, bossInfos, bossAward });
    this.changed();
  }

  takeHealth(heroes: Readonly<Record<number, Health>> = {}): void {
    this.trialHpInfos = Object.keys(heroes).length > 0 ? heroes : undefined;
    this.healthUpdate++;
  }

  /** The player has opened a boss's chest. */
  opened(boss: number): void {
    this.bossAward = { ...this.bossAward, [boss]: 0 };
    this.atk1Update++;
    HongDianData.instance.update++;
  }

  private changed(): void {
    this.trialInfoChange++;
    HongDianData.instance.update++;
  }

  /** A hero's health; who is missing has fallen. */
  getRoleHp(hero: number): Health {
    if (!this.trialHpInfos) return { hp: 1, maxHp: 1 };
    return this.trialHpInfos[hero] ?? { hp: 0, maxHp: 0 };
  }

  /** What is left of one of the player's own bosses, in whole percent. Of whom nobody has told is unhurt. */
  ownLeft(boss: number): number {
    return Math.ceil(this.bossInfos[boss] ?? WHOLE);
  }

  /** The same of the guild's. */
  guildLeft(boss: number): number {
    return Math.ceil(Math.min(WHOLE, this.CountryBossMap[boss]?.hp ?? WHOLE));
  }

  /** How often a hero can still be brought back today. */
  get revivalsLeft(): number {
    return Math.max(0, buysLeft(WanjNumDefinition.instance.row(REVIVALS)));
  }

  chestWaits(boss: number): boolean {
    return this.bossAward[boss] === WAITS;
  }

  /** The chest of one of a stage's bosses waits. */
  stageWaits(stage: number): boolean {
    return CountryTrialDefinition.instance.by('stage', stage).some(({ id }) => this.chestWaits(id));
  }

  setNoteTask(): boolean {
    return TargetData.instance
      .getTaskListByType2(TRIAL_TASKS)
      .some(({ taskState }) => taskState === TaskState.claimable);
  }

  /** A boss of the guild can be fought, or a chest or a task's reward waits. */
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
