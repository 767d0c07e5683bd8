import { TimerUtil } from './TimerUtil';

/** Longer than the connection takes a second request of one kind for a repeated one and drops it. */
const PAUSE = 200;

/** Asks the server for daily counts. What comes right after another question waits for the next second. */
export class CounterQuery {
  private waiting: number[] = [];
  private last = 0;

  constructor(private readonly ask: (ids: number[]) => void) {}

  request(ids: number[]): void {
    if (ids.length === 0) return;
    if (Date.now() - this.last > PAUSE) {
      this.send(ids);
      return;
    }
    this.waiting.push(...ids);
    TimerUtil.addFun(this.later, this);
  }

  private later(): void {
    if (this.waiting.length > 0) {
      if (Date.now() - this.last <= PAUSE) return;
      const ids = this.waiting;
      this.waiting = [];
      this.send(ids);
    }
    TimerUtil.delFun(this.later, this);
  }

  private send(ids: number[]): void {
    this.last = Date.now();
    this.ask(ids);
  }
}
