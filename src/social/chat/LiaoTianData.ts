import { Data, watched } from '../../core/mvc/Data';
import { TimerUtil } from '../../core/time/TimerUtil';
import { only } from '../../core/util/only';

/** What a line of the chat or of the marquee is, and its text. */
export type ChatLine = [kind: number, text: string];

/** Between two of the system's own lines. */
export const SECONDS_APART = 600;

/** The chat, and the system lines that the client itself posts from time to time. */
export class LiaoTianData extends Data {
  static get instance(): LiaoTianData {
    return only(LiaoTianData);
  }

  /** The channel that the chat opens with. */
  anNiu = 0;
  /** With whom the player talks alone. */
  pid = 0;
  /** A private message is unread. */
  singleBol = false;
  /** What ran or will run through the marquee. */
  readonly chuanwenList: ChatLine[] = [];
  @watched chuanwenUpdate = 0;
  /** Lines of the system channel, and of all channels. */
  readonly anyXitongList: ChatLine[] = [];
  readonly anyList: ChatLine[] = [];
  @watched wordUpdate1 = 0;
  @watched xitongUpdate = 0;
  /** The next line of the system's own, and the seconds until it is due. */
  tiaonum = 0;
  endSec = 0;
  @watched timeChange = 0;

  /** What the marquee shows of a line. */
  textOf([, text]: ChatLine): string {
    return text;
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
