import type { PUSHES } from '../../src/core/net/pushes';
import { NEWEST } from '../account/servers';
import { noteMade, remember, shared } from './allOrNothing';
import { day, nextMonth, now, week } from './clock';

export type PushNumber = keyof typeof PUSHES;

/** Id of the female lord in the skin table. */
const LADY = 2;

/** The connection to the player's phone. */
export interface Client {
  push(command: PushNumber, data?: unknown): void;
  /** Runs `then` once all that was pushed so far has reached the phone. If the connection has died, it never runs. */
  whenArrived(then: () => void): void;
  /** Ends the connection. The number of the push tells the player why. */
  kick(command: PushNumber): void;
}

/**
 * Accounts that start as if they had been played for months: ?account=veteran, ?account=veteran2. Those that begin
 * with "second" serve as partners.
 */
export const VETERAN = /^(veteran|second)(\d*)$/;

/** The id of the first player. Lower ids are for computer players, whom the client never asks about. */
const FIRST_ID = 1_000_000;

/** A player, online or not. The server keeps them in memory until it stops. */
export class Player {
  name: string;
  level = 1;
  exp = 0;
  vip = 0;
  /** The campaign stage to fight next. */
  dungeonId = 1;
  /** The figure that the player has chosen: 0 or 1. */
  roleid = 0;
  /** The number of the player's home server. */
  msid = 1;
  titleId = 0;
  /** The player's office at court; 0 for none. */
  officialId = 0;
  /** The name of the player's guild; empty for none. */
  guild = '';
  /** When the character was created, in seconds. */
  createdAt = Math.floor(now() / 1000);
  /** Whether the player has got all that they would have after months; see `veteran` in Feature.ts. */
  isVeteran = false;
  /** Whether the character was created on the login screen. All others are there for trying things, and start rich. */
  isNewcomer = false;

  /** The last day that has begun for the player; see `newDay` in Feature.ts. */
  today = day();
  /** The time of the last login in ms; 0 before the first. */
  lastLogin = 0;
  /** The token with which the client takes up the session after a lost connection. */
  reconnectToken = '';
  /** Undefined while the player is away. */
  connection: Client | undefined;

  constructor(
    readonly pid: number,
    readonly account: string,
  ) {
    this.name = `主公${pid - FIRST_ID}`;
  }

  /** The skin of the hero whose portrait the player has chosen; 0 for none. */
  portrait = 0;

  /**
   * The portrait that everybody sees: the chosen one, or else the player's own figure. The female lord's figure is a
   * row of the skin table.
   */
  get pictureId(): number {
    return this.portrait || (this.roleid === 1 ? LADY : 0);
  }

  /** Tells the player's client something that it has not asked for. */
  push(command: PushNumber, data?: unknown): void {
    this.connection?.push(command, data);
  }
}

/**
 * Makes state that a feature keeps for each player. It is created when it is first needed:
 *
 *     const mailbox = playerState(() => ({ mails: [welcome()] }));
 *     mailbox(player).mails.push(…);
 */
export function playerState<T>(start: (player: Player) => T): (player: Player) => T {
  const states = new WeakMap<Player, { state: T }>();
  return (player) => {
    const known = states.get(player);
    if (known) {
      remember(known);
      return known.state;
    }
    const made = { state: start(player) };
    states.set(player, made);
    noteMade(made, () => states.delete(player));
    return made.state;
  };
}

/**
 * Like `playerState`, but the state starts anew whenever `period` returns another number. `over` gets the old state.
 */
function periodState<T>(
  period: () => number,
  start: (player: Player) => T,
  over?: (player: Player, old: T) => void,
): (player: Player) => T {
  const kept = playerState((player) => ({ period: period(), state: start(player) }));
  return (player) => {
    const one = kept(player);
    if (one.period !== period()) {
      const old = one.state;
      Object.assign(one, { period: period(), state: start(player) });
      over?.(player, old);
    }
    return one.state;
  };
}

/** Like `playerState`, but the state starts anew each day: `const draws = dailyState(() => ({ free: 3 }))`. */
export const dailyState = <T>(start: (player: Player) => T) => periodState(day, start);

/** Like `dailyState`, but the state starts anew each Monday. */
export const weeklyState = <T>(start: (player: Player) => T, over?: (player: Player, old: T) => void) =>
  periodState(week, start, over);

/** Like `dailyState`, but the state starts anew each month. */
export const monthlyState = <T>(start: (player: Player) => T) => periodState(nextMonth, start);

/** All players, including the made-up neighbours. */
class Players {
  private readonly list: Player[] = shared([]);

  all(): readonly Player[] {
    return this.list;
  }

  find(test: (player: Player) => boolean): Player | undefined {
    return this.list.find(test);
  }

  /** The characters of an account. It can have one on each server. */
  of(account = ''): Player[] {
    const mine = this.list.filter((player) => player.account === account);
    const [, role, number] = VETERAN.exec(account) ?? [];
    if (!role || mine.length > 0) return mine;
    const name = `${role === 'second' ? '副将' : '老将'}${number}`;
    return [Object.assign(this.add(account), { name, msid: NEWEST })];
  }

  others(player: Player): Player[] {
    return this.list.filter((other) => other !== player);
  }

  add(account: string): Player {
    const player = new Player(FIRST_ID + this.list.length, account);
    this.list.push(player);
    return player;
  }
}

export const players = new Players();
