import type { TaskBoxVo } from '../core/tables/TaskBoxDefinition';

/** Rewards along a player's points in two lanes: free ones, and beside them richer ones for who has paid. */
export class LanesVo {
  constructor(
    readonly points: number,
    readonly free: readonly TaskBoxVo[],
    readonly paid: readonly TaskBoxVo[],
    /** Ids of what was claimed, in both lanes. */
    readonly taken: readonly number[],
    readonly hasPaid: boolean,
  ) {}

  isTaken(box: TaskBoxVo | undefined): boolean {
    return !!box && this.taken.includes(box.id);
  }

  /** Whether something can be claimed on a place, the first one at 0. */
  waits(place: number): boolean {
    const [free, paid] = [this.free[place], this.paid[place]];
    if (!free || this.points < free.value) return false;
    return !this.isTaken(free) || (this.hasPaid && !!paid && !this.isTaken(paid));
  }

  /** The first place where something waits; -1: none. */
  get firstWaiting(): number {
    return this.free.findIndex((_, place) => this.waits(place));
  }

  /** What a list of them shows first, with so many rows below it: what waits, else the last that was claimed. */
  placeOfInterest(below: number): number {
    const last = this.free.map((box) => this.isTaken(box)).lastIndexOf(true);
    const place = this.firstWaiting < 0 ? last : this.firstWaiting;
    return Math.max(0, Math.min(place, this.free.length - below));
  }
}
