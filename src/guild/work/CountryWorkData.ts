import { Data, watched } from '../../core/mvc/Data';
import { serverNow } from '../../core/time/serverNow';
import { SECOND } from '../../core/time/units';
import { only } from '../../core/util/only';
import { dotsChangeAt } from '../../mainscreen/dots';
import { firstOf } from '../../ui/cells/things';
import { chestOf, HIGHEST, hallProgress } from '../affairs/CountryJxData';
import { CountryData, HALLS, type Hall } from '../CountryData';
import { CountryWorkDefinition } from './CountryWorkDefinition';

/** Workers who are in each hall besides the members. */
const HANDS = 2;
/** The least energy that a job takes. */
const CHEAPEST = 10;

export enum JobState {
  idle = 0,
  running = 1,
  /** The job is done, and its pay waits. */
  done = 2,
}

/** A job as the server sends it. */
export interface Job {
  workId: number;
  state: JobState;
  /** When the job ends, in seconds of the server's clock. */
  endSec?: number;
  /** The job's reward string. */
  reward?: string;
}

export interface WorkReply {
  playerWorkMap?: Partial<Record<Hall, Job>>;
  /** How many members work in each hall. */
  medicineWork?: number;
  fishWork?: number;
  woodWork?: number;
}

/** The amount of energy or gold in a cost. */
export const amountOfCost = (cost: string): number => firstOf(cost)?.num ?? 0;

/** The player's jobs in the guild's halls, one in each. */
export class CountryWorkData extends Data {
  static get instance(): CountryWorkData {
    return only(CountryWorkData);
  }

  private jobs: Partial<Record<Hall, Job>> = {};
  private workers: Record<Hall, number> = { 1: 0, 2: 0, 3: 0 };
  /** Rises when a job has begun or ended, or the server has sent the jobs. */
  @watched workUpdate = 0;
  /** Rises when the player has begun a job. */
  @watched effupdate = 0;

  /** Takes in the server's answer. If the player's jobs are missing in it, they stay as they are. */
  take({ playerWorkMap = this.jobs, medicineWork = 0, fishWork = 0, woodWork = 0 }: WorkReply): void {
    this.workers = { 1: medicineWork, 2: fishWork, 3: woodWork };
    this.jobs = { ...playerWorkMap };
    this.changed();
  }

  /**
   * Runs when the player has begun a job. It takes off the job's energy, because the server doesn't send what is
   * left.
   */
  begin(hall: Hall, workId: number): void {
    const { time, work, client_reward } = CountryWorkDefinition.instance.row(workId);
    const endSec = serverNow() / SECOND + time;
    this.jobs = { ...this.jobs, [hall]: { workId, state: JobState.running, endSec, reward: client_reward } };
    this.workers[hall]++;
    CountryData.instance.work -= amountOfCost(work);
    this.effupdate++;
    this.changed();
  }

  /** Runs when the player was paid for a job, or has stopped it. */
  end(hall: Hall): void {
    const { [hall]: over, ...others } = this.jobs;
    if (over) this.workers[hall] = Math.max(0, this.workers[hall] - 1);
    this.jobs = others;
    this.changed();
  }

  private changed(): void {
    dotsChangeAt(
      this,
      HALLS.map((hall) => this.endOf(hall)),
    );
    this.workUpdate++;
  }

  jobOf(hall: Hall): Job | undefined {
    return this.jobs[hall];
  }

  /** When the job in a hall ends, in ms of the server's clock. 0 without a job. */
  endOf(hall: Hall): number {
    return (this.jobs[hall]?.endSec ?? 0) * SECOND;
  }

  /** The state of the job in a hall. It is computed from the job's end, so it changes in time without a new answer. */
  stateOf(hall: Hall): JobState {
    const job = this.jobs[hall];
    if (!job || job.state === JobState.idle) return JobState.idle;
    return job.state === JobState.running && this.endOf(hall) > serverNow()
      ? JobState.running
      : JobState.done;
  }

  /** How many people work in a hall. */
  workersIn(hall: Hall): number {
    return this.workers[hall] + HANDS;
  }

  /** Whether a job is running. Then another one also costs gold. */
  get isBusy(): boolean {
    return HALLS.some((hall) => this.stateOf(hall) === JobState.running);
  }

  /** The hall that needs work most: the lowest one among those where a job can begin. */
  get recommended(): Hall | undefined {
    const most = chestOf(HIGHEST)?.value ?? 0;
    const haves = HALLS.map((hall) => hallProgress(hall).have);
    if (CountryData.instance.work < CHEAPEST || haves.every((have) => have >= most)) return undefined;
    const free = HALLS.filter((hall) => this.stateOf(hall) === JobState.idle);
    return free.sort((a, b) => haves[a - 1]! - haves[b - 1]! || a - b)[0];
  }

  /** Whether the pay of a job waits, or the player has energy but no job. */
  setNote2(): boolean {
    const { addGhBol, countryInfo, work } = CountryData.instance;
    if (addGhBol || !countryInfo) return false;
    const states = HALLS.map((hall) => this.stateOf(hall));
    return (
      states.includes(JobState.done) || (work >= CHEAPEST && states.every((state) => state === JobState.idle))
    );
  }
}
