import { after, cancel, clock } from '../../engine';
import { requestFrame } from './frames';
import type { CommandNumber } from './RmList';

/** A request that waits for its answer. */
export interface PendingRequest {
  readonly token: number;
  /** What was sent. */
  readonly sendData: object | undefined;
  readonly thisObj: unknown;
  readonly callback: Reply<unknown> | undefined;
}

/**
 * Takes in an answer, with the sender as `this`. Name the type that `data` has: the server is trusted there.
 * `ok` is true only for a success.
 */
export type Reply<S> = {
  call(this: S, ok: boolean, data: unknown, request: PendingRequest): void;
}['call'];

export interface Request extends PendingRequest {
  readonly command: CommandNumber;
  /** Runs when there will be no answer: the server ignored the request, or the connection is gone. */
  lost?: (() => void) | undefined;
  /** The request carries a whole list: only the newest one counts. */
  readonly wholeList?: boolean | undefined;
}

interface Entry extends Request {
  readonly frame: Uint8Array<ArrayBuffer>;
  /** Which list, if the request carries a whole one. */
  readonly list: string | undefined;
  ignored?: boolean;
}

/** Milliseconds between two requests of one number. The same one again within them is a second tap. */
const PAUSE = 160;

/** How often those that wait are looked at. */
const TICK = 10;

/** The requests of one connection: those that wait for their turn, and those that wait for their answer. */
export class Outbox {
  private queue: Entry[] = [];
  /** What is sent and not answered yet. */
  private _rmList: Entry[] = [];
  /** What each command was last asked for, as text, and when. */
  private readonly asked = new Map<number, { body: string | undefined; at: number }>();
  private timer = 0;

  /** @param cdtimeList when each command was last sent. */
  constructor(
    private readonly write: (frame: Uint8Array<ArrayBuffer>) => void,
    private readonly cdtimeList: Map<number, number>,
  ) {}

  /** Sends the request as soon as its turn comes. */
  add(request: Request): void {
    const { token, command, sendData, wholeList, lost } = request;
    if (this.repeats(command, sendData)) {
      // The answer to the first has come already: none will end what this one has begun.
      if (!this.isWaiting(command)) lost?.();
      return;
    }
    const list = wholeList ? JSON.stringify([command, plainValues(sendData)]) : undefined;
    if (list) this.queue = this.queue.filter((entry) => entry.list !== list);
    this.queue.push({ ...request, list, frame: requestFrame(token, command, sendData) });
    this.sendDue();
  }

  /** Whether an answer is still out. */
  isWaiting(command: number): boolean {
    return [...this.queue, ...this._rmList].some((entry) => entry.command === command && !entry.ignored);
  }

  /** The request that an answer belongs to; none when a newer list is about to take the place of its own. */
  answered(command: number, token: number): PendingRequest | undefined {
    const entry = this.find(command, token);
    if (!entry) return;
    this._rmList = this._rmList.filter((other) => other !== entry);
    const overtaken = entry.list && this.queue.some(({ list }) => list === entry.list);
    this.sendDue();
    return overtaken ? undefined : entry;
  }

  /** The server means to leave this one without an answer. Should one come all the same, it finds its request. */
  ignored(command: number, token: number): void {
    const entry = this.find(command, token);
    if (!entry || entry.ignored) return;
    entry.ignored = true;
    this.sendDue();
    tellLost(entry);
  }

  /** The connection is gone, and all answers with it. */
  clear(): void {
    const lost = [...this._rmList, ...this.queue];
    this._rmList = [];
    this.queue = [];
    this.cdtimeList.clear();
    cancel(this.timer);
    for (const entry of lost) if (!entry.ignored) tellLost(entry);
  }

  private repeats(command: number, payload: object | undefined): boolean {
    const at = performance.now();
    const body = JSON.stringify(payload);
    const last = this.asked.get(command);
    const passed = last && this.cdtimeList.has(command) ? at - last.at : PAUSE;
    if (passed < PAUSE && last?.body === body) {
      console.log('频繁:', command, ' 间隔时间：', passed);
      return true;
    }
    this.asked.set(command, { body, at });
    return false;
  }

  private find(command: number, token: number): Entry | undefined {
    return this._rmList.find((entry) => entry.command === command && entry.token === token);
  }

  /** Sends what may go out by now. Those of one command keep their order. */
  private sendDue(): void {
    const held = new Set<number>();
    for (const entry of this.queue) {
      if (held.has(entry.command) || !this.isDue(entry)) {
        held.add(entry.command);
        continue;
      }
      this.cdtimeList.set(entry.command, performance.now());
      this._rmList.push(entry);
      this.write(entry.frame);
    }
    this.queue = this.queue.filter((entry) => !this._rmList.includes(entry));
    cancel(this.timer);
    if (this.queue.length > 0) this.timer = after(TICK, this.sendDue, this);
  }

  private isDue({ command, list }: Entry): boolean {
    const sent = this.cdtimeList.get(command) ?? Number.NEGATIVE_INFINITY;
    if (performance.now() - sent < PAUSE) return false;
    return !list || !this._rmList.some((entry) => entry.list === list && !entry.ignored);
  }
}

/** The payload without what it lists: says which list it is. */
function plainValues(payload: object | undefined): unknown[] {
  return Object.entries(payload ?? {}).filter(([, value]) => typeof value !== 'object');
}

/** An error in one sender's answer to the loss is not the others'. */
function tellLost({ lost }: Request): void {
  if (lost) clock.call(clock.now, lost, undefined, []);
}
