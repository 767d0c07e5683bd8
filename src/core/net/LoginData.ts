import { Data, watched } from '../mvc/Data';
import { only } from '../util/only';
import { sessionMemory } from '../util/storage';

/** A game server, as the account service lists it, with the name that players know it by. */
export interface ServerVo {
  id: number;
  /** 0 under maintenance, 1 busy, above that quiet. */
  state?: number;
  ip?: string;
  port?: number | string;
  name?: string;
}

const TOPPED_UP = 'toppedUp';

/** Servers on one page of the server picker. */
export const PAGE_SIZE = 8;

/** The session: the servers, the chosen one, and how its connection fares. */
export class LoginData extends Data {
  static get instance(): LoginData {
    return only(LoginData);
  }

  /** The way into the game is no player's. */
  protected override outlives(): boolean {
    return true;
  }

  /** All servers, the oldest first. */
  listArray: ServerVo[] = [];
  /** Ids of the servers where the account has played, the latest first. */
  lastList: string[] = [];
  /** Pages of the picker as it lists them: 0 for the recent servers, then the newest servers to the oldest. */
  areaArray: number[] = [];
  nowIdx = 0;
  /** The servers on that page. */
  list: (number | string)[] = [];
  curVo: ServerVo | null = null;
  /** Address of the chosen server's socket; a lost connection comes back to it. */
  url?: string;
  /** The name that players type where they log in by hand. */
  account?: string;

  /** The account service has answered with its servers at least once. */
  hasConnect = false;
  /** The client has set out for a server of this list. */
  triedToEnter = false;
  /** The connection was lost and none has followed yet. */
  isDisconnect = false;
  /** The player was sent out: nothing connects before he has read why, and then only a full login helps. */
  needRelogin = false;
  /** A login is on its way, maybe another player's: to take up the old session would not do. */
  mustLogIn = true;
  /**
   * The phone was asked to take money since the last login. Its own screen covers the game then, and the connection is
   * often lost behind it.
   */
  mayHavePaid = false;
  /** Session memory: he has topped up, and what waits for it is to be bought. The page may load anew meanwhile. */
  get isToppedUp(): boolean {
    return sessionMemory.get(TOPPED_UP) !== null;
  }
  set isToppedUp(isIt: boolean) {
    if (isIt) sessionMemory.set(TOPPED_UP, '1');
    else sessionMemory.remove(TOPPED_UP);
  }
  /** The timer of the next attempt to reconnect. */
  tid = 0;
  /** Opens the connection again without a new login. */
  reconntionToken?: string;
  /** Connections lost since the last good reconnect. */
  duanxianNum = 0;
  /** While it reconnects, nothing but the reconnect request goes out. */
  duanxianBol = false;
  /** What the phone app knows of the player's real name; it goes to the server as it is. */
  verifiedPlayer?: object;
  /** The player has entered the game. It stays so while a lost connection is made again. */
  isInGame = false;
  /** Games that have ended on this page: what still waits for its moment in one of them never comes. */
  gamesOver = 0;

  /** The servers, or the chosen one, changed. */
  @watched update = 0;
  /** A player has entered the game. */
  @watched entered = 0;
  /** A new day, or the player is back after a lost connection: all is asked anew. */
  @watched updateInfo = 0;
  /** The app is back in the foreground. */
  @watched isTrueupdate1 = 0;
  /** The game server has turned the player away: he may try again. */
  @watched loginBtnChange = 0;

  /** Takes in the servers of the account service. */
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

  /** The newest open server; when all are closed, the first one. */
  getNewSever(): ServerVo | null {
    return this.listArray.filter(isOpen).pop() ?? this.listArray[0] ?? null;
  }

  /** Fills `list` with the servers of the picker's page. */
  setServiceList(): void {
    const end = this.nowIdx * PAGE_SIZE;
    this.list =
      this.nowIdx === 0 ? [...this.lastList] : this.listArray.slice(end - PAGE_SIZE, end).map(({ id }) => id);
  }

  /** He has never played: the newest server takes him in without a question, if it is open and does not refuse. */
  get goesStraightIn(): boolean {
    return !this.triedToEnter && this.lastList.length === 0 && isOpen(this.curVo);
  }
}

export function isOpen(server: ServerVo | null): boolean {
  return server !== null && Number(server.state) !== 0;
}
