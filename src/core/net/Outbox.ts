import { after, cancel, clock, DOUBLE_TAP, Stage } from '../../engine';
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

/**
 * What becomes of a request that is wanted again. What is too much is dropped, and nobody hears of it. The first four
 * act: they reach the server in the order in which the player wanted them.
 *
 * - `once`: the usual. The same once more is too much until the answer has come, and for 0.3 seconds in any case: that is
 *   a second tap. What asks for something else, such as other goods, goes out as well.
 * - `alone`: as `once`, but anything else is too much as well, as with draws.
 * - `each`: only a second tap is too much, not what comes before the answer, such as the same words to a friend.
 * - `repeatedly`: only what comes before the answer is too much, not a second tap: a finger that stays wants it again and
 *   again.
 * - `newest`: it carries a whole list, such as a line-up. Only the newest one waits for the answer, and then goes out.
 * - `always`: it asks, and changes nothing; or each one counts, as the strokes of a game do.
 */
export type GoesOut = 'once' | 'alone' | 'each' | 'repeatedly' | 'newest' | 'always';

export interface Request extends PendingRequest {
  readonly command: CommandNumber;
  /** Runs at once, unless it is dropped: the answer will follow, or the loss. */
  taken?: (() => void) | undefined;
  /** Runs when there will be no answer: the server ignored the request, or the connection is gone. */
  lost?: (() => void) | undefined;
  readonly goesOut?: GoesOut | undefined;
}

/** What was asked for, and when. */
interface Wish {
  readonly command: CommandNumber;
  /** The payload as text. */
  readonly body: string | undefined;
  readonly at: number;
  /** The player has tapped for it; the client asks for some things by itself. */
  readonly isTapped: boolean;
}

interface Entry extends Request, Wish {
  readonly frame: Uint8Array<ArrayBuffer>;
  /** Which list, if the request carries a whole one. */
  readonly list: string | undefined;
  sentAt?: number;
  ignored?: boolean;
}

/** Whether it is one of those that act. */
export const acts = (goesOut: GoesOut = 'always') => goesOut !== 'newest' && goesOut !== 'always';

/** Milliseconds between two requests of one number. The same question again within them is asked in vain. */
const PAUSE = 160;

/** How often those that wait are looked at. */
const TICK = 10;

/** What the server passes over for so many ms, while it answers what was sent later, it leaves without an answer. */
const PASSED_OVER = 10_000;

/** The requests of one connection: those that wait for their turn, and those that wait for their answer. */
export class Outbox {
  private queue: Entry[] = [];
  /** What is sent and not answered yet. */
  private _rmList: Entry[] = [];
  /** What was asked for just now. */
  private wishes: Wish[] = [];
  private timer = 0;

  /** @param cdtimeList when each command was last sent. */
  constructor(
    private readonly write: (frame: Uint8Array<ArrayBuffer>) => void,
    private readonly cdtimeList: Map<number, number>,
  ) {}

  /** Sends the request as soon as its turn comes, unless it is too much. */
  add(request: Request): void {
    const { token, command, sendData, goesOut = 'always' } = request;
    const wish = { command, body: JSON.stringify(sendData), at: performance.now(), isTapped: !!Stage.tapped };
    if (this.isTooMuch(wish, goesOut)) {
      console.log('频繁:', command);
      return;
    }
    this.wishes.push(wish);
    const list = goesOut === 'newest' ? JSON.stringify([command, plainValues(sendData)]) : undefined;
    if (list) this.queue = this.queue.filter((entry) => entry.list !== list);
    this.queue.push({ ...request, ...wish, list, frame: requestFrame(token, command, sendData) });
    this.sendDue();
    request.taken?.();
  }

  /** The payloads whose answers are still out, the oldest first. */
  awaited(...commands: CommandNumber[]): (object | undefined)[] {
    return this.waiting.filter(({ command }) => commands.includes(command)).map(({ sendData }) => sendData);
  }

  /** The request that an answer belongs to; none when a newer list is about to take the place of its own. */
  answered(command: number, token: number): PendingRequest | undefined {
    const entry = this.find(command, token);
    if (!entry) return;
    this._rmList = this._rmList.filter((other) => other !== entry);
    const overtaken = entry.list && this.queue.some(({ list }) => list === entry.list);
    const isPassedOver = ({ sentAt = 0 }: Entry) => sentAt + PASSED_OVER < (entry.sentAt ?? 0);
    for (const other of this._rmList.filter(isPassedOver)) this.ignored(other.command, other.token);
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

  /** The server may have done something that the client has not heard of yet. */
  get mayHaveActed(): boolean {
    return this._rmList.some(({ goesOut }) => acts(goesOut));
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

  private get waiting(): Entry[] {
    return [...this._rmList, ...this.queue].filter((entry) => !entry.ignored);
  }

  private isTooMuch({ command, body, at, isTapped }: Wish, goesOut: GoesOut): boolean {
    this.wishes = this.wishes.filter(
      (wish) => at - wish.at < DOUBLE_TAP && this.cdtimeList.has(wish.command),
    );
    if (!acts(goesOut)) {
      const last = this.wishes.filter((wish) => wish.command === command).pop();
      const isRepeat = !!last && last.body === body && at - last.at < PAUSE;
      // What the client has asked for by itself opens nothing: the player asks once more.
      return isRepeat && (last.isTapped || !isTapped);
    }
    const isAlike = (wish: Wish) => wish.command === command && (goesOut === 'alone' || wish.body === body);
    const isAwaited = goesOut !== 'each' && this.waiting.some(isAlike);
    return isAwaited || (goesOut !== 'repeatedly' && this.wishes.some(isAlike));
  }

  private find(command: number, token: number): Entry | undefined {
    return this._rmList.find((entry) => entry.command === command && entry.token === token);
  }

  /** Sends what may go out by now. Those of one command keep their order, and so does all that acts. */
  private sendDue(): void {
    const held = new Set<number>();
    let holdsActs = false;
    for (const entry of this.queue) {
      const isAct = acts(entry.goesOut);
      if (held.has(entry.command) || (isAct && holdsActs) || !this.isDue(entry)) {
        held.add(entry.command);
        holdsActs ||= isAct;
        continue;
      }
      entry.sentAt = performance.now();
      this.cdtimeList.set(entry.command, entry.sentAt);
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
