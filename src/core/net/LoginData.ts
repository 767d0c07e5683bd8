import { Data, watched } from '../mvc/Data';
import { only } from '../util/only';
import { sessionMemory } from '../util/storage';

/** A game server, as the account service lists it. */
export interface ServerVo {
  id: number;
  /** 0: under maintenance, 1: busy, above that: quiet. */
  state?: number;
  ip?: string;
  port?: number | string;
  name?: string;
}

const TOPPED_UP = 'toppedUp';

/** Servers on one page of the server picker. */
export const PAGE_SIZE = 8;

/** The session: the list of servers, the chosen one, and the state of its connection. */
export class LoginData extends Data {
  static get instance(): LoginData {
    return only(LoginData);
  }

  /** All of this belongs to the connection, not to a player, so it survives the next login. */
  protected override outlives(): boolean {
    return true;
  }

  /** All servers, the oldest first. */
  listArray: ServerVo[] = [];
  /** Ids of the servers where the account has played, the latest first. */
  lastList: string[] = [];
  /**
   * The pages of the server picker in the order of its tabs: 0 for the recent servers, then from the newest servers
   * to the oldest.
   */
  areaArray: number[] = [];
  nowIdx = 0;
  /** Ids of the servers on page `nowIdx` of the picker. */
  list: (number | string)[] = [];
  curVo: ServerVo | null = null;
  /** Address of the chosen server's socket. Reconnecting uses it, too. */
  url?: string;
  /** The account name that the player has typed, where they log in by hand. */
  account?: string;

  /** Whether the account service has answered with its servers. */
  hasConnect = false;
  /** Whether the client has tried to enter one of these servers. */
  triedToEnter = false;
  /** Whether the connection was lost and no new one has been made yet. */
  isDisconnect = false;
  /** Whether the player was thrown out. Nothing connects until they have read why, and then only a full login helps. */
  needRelogin = false;
  /** Whether the next connection needs a full login, because the old session may be another player's or out of date. */
  mustLogIn = true;
  /**
   * Whether the phone was asked to take money since the last login. The payment screen then covers the game, and the
   * connection is often lost behind it.
   */
  mayHavePaid = false;
  /**
   * Whether the player has topped up, and the purchase that waited for it is still to be made. Kept in the session
   * storage, because the page may reload in between.
   */
  get isToppedUp(): boolean {
    return sessionMemory.get(TOPPED_UP) !== null;
  }
  set isToppedUp(isIt: boolean) {
    if (isIt) sessionMemory.set(TOPPED_UP, '1');
    else sessionMemory.remove(TOPPED_UP);
  }
  /** The timer of the next attempt to reconnect. */
  tid = 0;
  /** Lets the client take up its old session after a loss, without a new login. */
  reconntionToken?: string;
  /** How often the client has tried to reconnect since the player was last in the game. */
  duanxianNum = 0;
  /** Whether all requests are dropped, except the one that takes up the session. */
  duanxianBol = false;
  /** The phone app's record of the player's real name. It goes to the server unchanged. */
  verifiedPlayer?: object;
  /** Whether the player has entered the game. This stays true while a lost connection is being made again. */
  isInGame = false;
  /**
   * How many games have ended since the page was loaded. A popup that waits for its moment compares it, so that it
   * never shows in the next game.
   */
  gamesOver = 0;

  /** Rises when the list of servers, or the chosen one, has changed. */
  @watched update = 0;
  /** Rises when a player has entered the game. */
  @watched entered = 0;
  /** Rises on a new day, and when the player is back after a lost connection: all data is asked for anew. */
  @watched updateInfo = 0;
  /** Rises when the app is back in the foreground. */
  @watched isTrueupdate1 = 0;
  /** Rises when a login has failed and the player may try again. */
  @watched loginBtnChange = 0;

  /** Takes in the servers that the account service lists. */
  setServers(servers: ServerVo[], recent: string | undefined): void {
    this.nowIdx = 0;
    this.triedToEnter = false;
    // Some services write ids as text.
    this.listArray = servers.map((server) => ({ ...server, id: Number(server.id) }));
    this.listArray.sort((a, b) => a.id - b.id);
    const pages = Math.ceil(servers.length / PAGE_SIZE);
    this.areaArray = [0, ...Array.from({ length: pages }, (_, i) => pages - i)];
    if (recent) {
      this.lastList = recent.split(';');
      this.curVo = this.getServer(this.lastList[0]!);
    }
    this.curVo ??= this.getNewSever();
  }

  getServer(id: number | string): ServerVo | null {
    return this.listArray.find((server) => server.id === Number(id)) ?? null;
  }

  /** The newest open server, or the oldest one if all are closed. */
  getNewSever(): ServerVo | null {
    return this.listArray.filter(isOpen).pop() ?? this.listArray[0] ?? null;
  }

  /** Fills `list` with the servers on page `nowIdx`. */
  setServiceList(): void {
    const end = this.nowIdx * PAGE_SIZE;
    this.list =
      this.nowIdx === 0 ? [...this.lastList] : this.listArray.slice(end - PAGE_SIZE, end).map(({ id }) => id);
  }

  /**
   * Whether the client enters the newest server without asking: the account has never played, the server is open, and
   * no attempt has failed.
   */
  get goesStraightIn(): boolean {
    return !this.triedToEnter && this.lastList.length === 0 && isOpen(this.curVo);
  }
}

export function isOpen(server: ServerVo | null): boolean {
  return server !== null && Number(server.state) !== 0;
}
