import { after, cancel, clock, DOUBLE_TAP, Stage } from '../../engine';
import { requestFrame } from './frames';
import type { CommandNumber } from './RmList';

/** A request that waits for its answer. */
export interface PendingRequest {
  readonly token: number;
  readonly sendData: object | undefined;
  readonly thisObj: unknown;
  readonly callback: Reply<unknown> | undefined;
}

/**
 * Takes in an answer, with the sender as `this`. `ok` is true only for a success. Declare the type that you expect of
 * `data`: it is not checked.
 */
export type Reply<S> = {
  call(this: S, ok: boolean, data: unknown, request: PendingRequest): void;
}['call'];

/**
 * What happens when a request is made again. Repeats that nobody wants are dropped without a message. The first four
 * kinds are for requests that act: these reach the server in the order in which the player wanted them.
 *
 * - `once`: the usual kind. The same request again is dropped until the answer has come, and in any case for 0.3
 *   seconds, as a second tap. A request for something else, such as other goods, goes out.
 * - `alone`: like `once`, but a request for something else is dropped, too. Draws are an example.
 * - `each`: only a second tap is dropped. The same request may go out again before the answer, such as the same
 *   words to a friend.
 * - `repeatedly`: the same request is dropped only until the answer has come. It may follow at once, for a button
 *   that is held down.
 * - `newest`: the request carries a whole list, such as a line-up. While one is unanswered, only the newest waits,
 *   and then goes out.
 * - `always`: nothing is dropped except the same request within 0.16 seconds. For requests that change nothing on
 *   the server, or of which each one counts, like the strokes of a game.
 */
export type GoesOut = 'once' | 'alone' | 'each' | 'repeatedly' | 'newest' | 'always';

export interface Request extends PendingRequest {
  readonly command: CommandNumber;
  /** Runs at once, unless the request is dropped. Either the answer or `lost` follows. */
  taken?: (() => void) | undefined;
  /** Runs if no answer will come, because the server ignored the request or the connection is gone. */
  lost?: (() => void) | undefined;
  readonly goesOut?: GoesOut | undefined;
  /** Whether the client makes the request by itself, see `SocketService.quietly`. */
  readonly isUnasked?: boolean;
}

/** What a request asked for, and when. Repeats are recognised by it. */
interface Wish {
  readonly command: CommandNumber;
  /** The payload as text. */
  readonly body: string | undefined;
  readonly at: number;
  /** Whether the player tapped for it. The client makes some requests by itself. */
  readonly isTapped: boolean;
}

interface Entry extends Request, Wish {
  readonly frame: Uint8Array<ArrayBuffer>;
  /** Identifies the list that a `newest` request carries. */
  readonly list: string | undefined;
  sentAt?: number;
  ignored?: boolean;
}

/** Whether requests of this kind act, see `GoesOut`. */
export const acts = (goesOut: GoesOut = 'always') => goesOut !== 'newest' && goesOut !== 'always';

/** ms between two requests with the same command number. The same question again within them is dropped. */
const PAUSE = 160;

/** ms between two checks of the requests that wait to be sent. */
const TICK = 10;

/** An unanswered request is given up once the server answers one that was sent this many ms later. */
const PASSED_OVER = 10_000;

/** The requests of one connection: those that wait to be sent, and those that wait for their answer. */
export class Outbox {
  private queue: Entry[] = [];
  /** Requests that are sent and not answered yet. */
  private _rmList: Entry[] = [];
  /** What was asked for within the last 0.3 seconds. */
  private wishes: Wish[] = [];
  private timer = 0;

  /** @param cdtimeList when each command was last sent. */
  constructor(
    private readonly write: (frame: Uint8Array<ArrayBuffer>) => void,
    private readonly cdtimeList: Map<number, number>,
  ) {}

  /** Sends the request as soon as its turn comes, or drops it as an unwanted repeat. */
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

  /** The payloads of requests that are not answered yet, the oldest first. */
  awaited(...commands: CommandNumber[]): (object | undefined)[] {
    return this.waiting.filter(({ command }) => commands.includes(command)).map(({ sendData }) => sendData);
  }

  /** Whether an answer belongs to a request that the client made by itself. */
  isUnasked(command: number, token: number): boolean {
    return !!this.find(command, token)?.isUnasked;
  }

  /**
   * The request that an answer belongs to. Undefined if a newer version of its list waits to be sent, because only
   * the last answer counts.
   */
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

  /**
   * Gives up a request that the server won't answer. Should an answer come all the same, it still finds its request.
   */
  ignored(command: number, token: number): void {
    const entry = this.find(command, token);
    if (!entry || entry.ignored) return;
    entry.ignored = true;
    this.sendDue();
    tellLost(entry);
  }

  /** Whether the server may have done something that the client has not heard of yet. */
  get mayHaveActed(): boolean {
    return this._rmList.some(({ goesOut }) => acts(goesOut));
  }

  /** Gives up all requests, because the connection is gone. */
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
      // When the client asks a question by itself, the answer opens nothing. So a tap sends the same question again.
      return isRepeat && (last.isTapped || !isTapped);
    }
    const isAlike = (wish: Wish) => wish.command === command && (goesOut === 'alone' || wish.body === body);
    const isAwaited = goesOut !== 'each' && this.waiting.some(isAlike);
    return isAwaited || (goesOut !== 'repeatedly' && this.wishes.some(isAlike));
  }

  private find(command: number, token: number): Entry | undefined {
    return this._rmList.find((entry) => entry.command === command && entry.token === token);
  }

  /** Sends the requests that may go out by now. Requests of one command keep their order, and so do all that act. */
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

/** The payload without its lists and records. It tells which list a `newest` request carries. */
function plainValues(payload: object | undefined): unknown[] {
  return Object.entries(payload ?? {}).filter(([, value]) => typeof value !== 'object');
}

/** An error in one sender's `lost` must not keep the others from theirs. */
function tellLost({ lost }: Request): void {
  if (lost) clock.call(clock.now, lost, undefined, []);
}
