import type { PUSHES } from '../../src/core/net/pushes';
import { NEWEST } from '../account/servers';
import { noteMade, remember, shared } from './allOrNothing';
import { day, nextMonth, now, week } from './clock';

export type PushNumber = keyof typeof PUSHES;

/** A row of the skins. */
const LADY = 2;

/** The player's game on his phone. */
export interface Client {
  push(command: PushNumber, data?: unknown): void;
  /** Runs as soon as all that was pushed so far has reached him: into a line that died it is lost. */
  whenArrived(then: () => void): void;
  /** Tells him why, by the push's number, and ends the connection. */
  kick(command: PushNumber): void;
}

/** Accounts that have played for months: ?account=veteran, ?account=veteran2. The second is there to be a partner. */
export const VETERAN = /^(veteran|second)(\d*)$/;

/** Below are the ids of computer players, whom the client never asks about. */
const FIRST_ID = 1_000_000;

/** Somebody who plays, or did: he stays in memory until the server stops. */
export class Player {
  name: string;
  level = 1;
  exp = 0;
  vip = 0;
  /** The stage of the campaign to fight next. */
  dungeonId = 1;
  /** 0 or 1: the figure he chose. */
  roleid = 0;
  /** His home server. */
  msid = 1;
  titleId = 0;
  /** His office at court; 0 for none. */
  officialId = 0;
  /** The name of his guild, or nothing. */
  guild = '';
  /** Seconds. */
  createdAt = Math.floor(now() / 1000);
  /** Has got all that somebody has after months; see `veteran` of the features. */
  isVeteran = false;
  /** Has made his character on the login screen. All others are there to try things, and have the means. */
  isNewcomer = false;

  /** The last day that has begun for him; see `newDay` of the features. */
  today = day();
  /** In ms; 0 before his first. */
  lastLogin = 0;
  /** With it his client takes up the session again after a lost connection. */
  reconnectToken = '';
  /** Nothing while he is away. */
  connection: Client | undefined;

  constructor(
    readonly pid: number,
    readonly account: string,
  ) {
    this.name = `主公${pid - FIRST_ID}`;
  }

  /** The skin of the hero whose portrait he chose. */
  portrait = 0;

  /** The portrait that everybody sees: a lady has one of her own among the skins. */
  get pictureId(): number {
    return this.portrait || (this.roleid === 1 ? LADY : 0);
  }

  /** Tells his client of something that it did not ask for. */
  push(command: PushNumber, data?: unknown): void {
    this.connection?.push(command, data);
  }
}

/**
 * What a feature keeps for each player, made when it is first needed:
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

/** Makes a player's state anew whenever the number of the period is another one. `over` gets the old one. */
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

/** The same for what begins anew each day: `const draws = dailyState(() => ({ free: 3 }))`. */
export const dailyState = <T>(start: (player: Player) => T) => periodState(day, start);

/** The same for each week, from Monday on. */
export const weeklyState = <T>(start: (player: Player) => T, over?: (player: Player, old: T) => void) =>
  periodState(week, start, over);

/** The same for each month. */
export const monthlyState = <T>(start: (player: Player) => T) => periodState(nextMonth, start);

/** Everybody who has ever logged in. */
class Players {
  private readonly list: Player[] = shared([]);

  all(): readonly Player[] {
    return this.list;
  }

  find(test: (player: Player) => boolean): Player | undefined {
    return this.list.find(test);
  }

  /** All characters of an account, one a server. */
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
