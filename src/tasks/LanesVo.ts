import type { TaskBoxVo } from '../core/tables/TaskBoxDefinition';

/** Two lanes of rewards for reaching points: one free, and a richer one for players who have paid. */
export class LanesVo {
  constructor(
    readonly points: number,
    readonly free: readonly TaskBoxVo[],
    readonly paid: readonly TaskBoxVo[],
    /** Ids of the claimed rewards of both lanes. */
    readonly taken: readonly number[],
    readonly hasPaid: boolean,
  ) {}

  isTaken(box: TaskBoxVo | undefined): boolean {
    return !!box && this.taken.includes(box.id);
  }

  /** Whether a reward in this row can be claimed. Rows are counted from 0. */
  waits(place: number): boolean {
    const [free, paid] = [this.free[place], this.paid[place]];
    if (!free || this.points < free.value) return false;
    return !this.isTaken(free) || (this.hasPaid && !!paid && !this.isTaken(paid));
  }

  /** The first row with a reward to claim, or -1. */
  get firstWaiting(): number {
    return this.free.findIndex((_, place) => this.waits(place));
  }

  /**
   * The row to scroll to: the first with a reward to claim, or else the last claimed one. `below` is how many rows
   * fit on the screen.
   */
  placeOfInterest(below: number): number {
    const last = this.free.map((box) => this.isTaken(box)).lastIndexOf(true);
    const place = this.firstWaiting < 0 ? last : this.firstWaiting;
    return Math.max(0, Math.min(place, this.free.length - below));
  }
}
