import { Data, watched } from '../../core/mvc/Data';
import { TimerUtil } from '../../core/time/TimerUtil';
import { only } from '../../core/util/only';
import { FriendData } from '../friends/FriendData';
import type { ChartInfo, ChatLine } from './ChatLine';

/** Between two of the system's own lines. */
export const SECONDS_APART = 600;
/** What is kept of the players' lines, and of the system's. */
const [MOST_LINES, MOST_NEWS] = [200, 100];

/** The lines of all channels, and the system lines that the client itself posts from time to time. */
export class LiaoTianData extends Data {
  static get instance(): LiaoTianData {
    return only(LiaoTianData);
  }

  /** With whom the player talks alone. */
  pid = 0;
  /** The chat has been open: a private line needs no notice any more. */
  bol = false;
  /** Players whose private words the player has yet to read. */
  readonly unread = new Set<number>();
  get singleBol(): boolean {
    return this.unread.size > 0;
  }
  /** The world's lines with those of the system between them, the newest last. */
  anyList: ChatLine[] = [];
  anyXitongList: ChatLine[] = [];
  ghList: ChartInfo[] = [];
  shchList: ChartInfo[] = [];
  /** The open talk, and the last line of each one. */
  singleList: ChartInfo[] = [];
  singleList2: ChartInfo[] = [];
  /** The last invitation into the secret realm, by who sent it. */
  readonly bossLiaotianVoList = new Map<number, ChartInfo>();
  /** What ran or will run through the marquee. */
  readonly chuanwenList: ChatLine[] = [];
  /** When the player may write to the world and to the guild again, in ms of the server's clock. */
  cdEnd = 0;

  @watched wordUpdate = 0;
  @watched xitongUpdate = 0;
  @watched ghupdate = 0;
  @watched shchupdate = 0;
  @watched singleUpdate = 0;
  @watched singleUpdate1 = 0;
  @watched chuanwenUpdate = 0;
  @watched cdChange = 0;

  /** The next line of the system's own, and the seconds until it is due: never, before the player is in the game. */
  tiaonum = 0;
  endSec = Number.POSITIVE_INFINITY;
  @watched timeChange = 0;

  /** Players have written to the world. */
  heard(lines: readonly ChartInfo[]): void {
    this.keep([...this.anyList, ...lines.map((player) => ({ player }))]);
    this.wordUpdate++;
  }

  /** The system has something to tell in its channel. */
  told(...lines: ChatLine[]): void {
    this.keep([...this.anyList, ...lines]);
    this.anyXitongList = [...this.anyXitongList, ...lines].slice(-MOST_NEWS);
    this.xitongUpdate++;
  }

  /** Runs a line through the marquee. */
  announce(line: ChatLine): void {
    this.chuanwenList.push(line);
    if (this.chuanwenList.length > MOST_NEWS) this.chuanwenList.shift();
    this.chuanwenUpdate++;
  }

  /** Players' lines and the others are counted apart, or who reads only players soon reads nothing. */
  private keep(lines: ChatLine[]): void {
    const isPlayer = (line: ChatLine) => 'player' in line;
    const written = lines.filter(isPlayer).length;
    let [tooOld, stale] = [written - MOST_LINES, lines.length - written - MOST_NEWS];
    this.anyList = lines.filter((line) => (isPlayer(line) ? tooOld-- <= 0 : stale-- <= 0));
  }

  /** The lines of players alone. */
  delanyList(): ChatLine[] {
    return this.anyList.filter((line) => 'player' in line);
  }

  /** Begins to talk with another player. */
  talkTo(pid: number): void {
    if (this.pid !== pid) this.singleList = [];
    this.pid = pid;
  }

  /** Whether a player is a friend who is there. */
  getFriends(pid: number | string): boolean {
    return !!FriendData.instance.find(pid)?.isOnline;
  }

  /** The player enters the game: the system's lines begin with the first. */
  beginLines(): void {
    this.tiaonum = 0;
    this.endSec = SECONDS_APART;
    this.hdzaiXianupdate();
  }

  /** Counts down to the next line. */
  hdzaiXianupdate(): void {
    if (this.endSec > 0) TimerUtil.addFun(this.tick, this);
    else this.timeChange++;
  }

  private tick(): void {
    if (this.endSec > 0) {
      this.endSec--;
      return;
    }
    TimerUtil.delFun(this.tick, this);
    this.timeChange++;
  }
}
