import { Data, watched } from '../../core/mvc/Data';
import { TimerUtil } from '../../core/time/TimerUtil';
import { only } from '../../core/util/only';
import { FriendData } from '../friends/FriendData';
import type { ChartInfo, ChatLine } from './ChatLine';

/** Seconds between two of the lines that the client itself posts. */
export const SECONDS_APART = 600;
/** How many lines are kept: from players, and from the system. */
const [MOST_LINES, MOST_NEWS] = [200, 100];

/** The lines of all channels, and the system lines that the client itself posts from time to time. */
export class LiaoTianData extends Data {
  static get instance(): LiaoTianData {
    return only(LiaoTianData);
  }

  /** The other player in the open talk, or 0. */
  pid = 0;
  /** Whether the chat has been opened. From then on private lines come without a notice. */
  bol = false;
  /** Players whose private lines the player has not read yet. */
  readonly unread = new Set<number>();
  get singleBol(): boolean {
    return this.unread.size > 0;
  }
  /** The world's channel: lines of players and of the system, the newest last. */
  anyList: ChatLine[] = [];
  anyXitongList: ChatLine[] = [];
  ghList: ChartInfo[] = [];
  shchList: ChartInfo[] = [];
  /** The lines of the open talk, and the last line of each talk. */
  singleList: ChartInfo[] = [];
  singleList2: ChartInfo[] = [];
  /** The last invitation into the secret realm from each player, by the sender's id. */
  readonly bossLiaotianVoList = new Map<number, ChartInfo>();
  /** The lines that ran or will run through the marquee. */
  readonly chuanwenList: ChatLine[] = [];
  /** When the player may write to a public channel again, in ms of the server's clock. */
  cdEnd = 0;

  @watched wordUpdate = 0;
  @watched xitongUpdate = 0;
  @watched ghupdate = 0;
  @watched shchupdate = 0;
  @watched singleUpdate = 0;
  @watched singleUpdate1 = 0;
  @watched chuanwenUpdate = 0;
  @watched cdChange = 0;

  /**
   * The number of the next line that the client itself posts, and the seconds until it is due. The countdown begins
   * when the player enters the game.
   */
  tiaonum = 0;
  endSec = Number.POSITIVE_INFINITY;
  @watched timeChange = 0;

  /** Adds lines that players have written to the world. */
  heard(lines: readonly ChartInfo[]): void {
    this.keep([...this.anyList, ...lines.map((player) => ({ player }))]);
    this.wordUpdate++;
  }

  /** Adds lines of the system. */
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

  /**
   * Players' lines and system lines are limited separately. Otherwise many system lines would push out all players'
   * lines.
   */
  private keep(lines: ChatLine[]): void {
    const isPlayer = (line: ChatLine) => 'player' in line;
    const written = lines.filter(isPlayer).length;
    let [tooOld, stale] = [written - MOST_LINES, lines.length - written - MOST_NEWS];
    this.anyList = lines.filter((line) => (isPlayer(line) ? tooOld-- <= 0 : stale-- <= 0));
  }

  /** The world's lines without those of the system. */
  delanyList(): ChatLine[] {
    return this.anyList.filter((line) => 'player' in line);
  }

  /** Makes the talk with a player the open one. */
  talkTo(pid: number): void {
    if (this.pid !== pid) this.singleList = [];
    this.pid = pid;
  }

  /** Whether a player is a friend and online. */
  getFriends(pid: number | string): boolean {
    return !!FriendData.instance.find(pid)?.isOnline;
  }

  /** Starts the lines that the client itself posts, when the player enters the game. */
  beginLines(): void {
    this.tiaonum = 0;
    this.endSec = SECONDS_APART;
    this.hdzaiXianupdate();
  }

  /** Counts down to the next of these lines. */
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
