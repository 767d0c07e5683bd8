import { Common } from '../../core/Common';
import { TimerUtil } from '../../core/time/TimerUtil';
import { clock } from '../../engine';

const PAUSE = 120;

/** Asks the server for daily counters. A question right after another one waits for the next second. */
export class TriesQuery {
  private waiting: number[] = [];
  /**
   * Counters that were asked for in this moment. Several parts of a screen may want the same one as it opens, and one
   * question is enough.
   */
  private readonly asked = new Set<number>();
  private last = Number.NEGATIVE_INFINITY;

  constructor(private readonly ask: (ids: number[]) => void) {}

  request(wanted: readonly number[]): void {
    const ids = wanted.filter((id) => !this.asked.has(id));
    if (ids.length === 0) return;
    if (this.asked.size === 0) queueMicrotask(() => this.asked.clear());
    for (const id of ids) this.asked.add(id);
    if (clock.now - this.last > PAUSE) {
      this.send(ids);
      return;
    }
    this.waiting.push(...ids);
    TimerUtil.addFun(this.later, this);
  }

  private later(): void {
    if (this.waiting.length > 0) {
      if (clock.now - this.last <= PAUSE) return;
      const ids = [...new Set(this.waiting)];
      this.waiting = [];
      this.send(ids);
    }
    TimerUtil.delFun(this.later, this);
  }

  private send(ids: number[]): void {
    this.last = clock.now;
    Common.service.quietly(() => this.ask(ids));
  }
}
