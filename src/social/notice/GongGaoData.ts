import { Data, watched } from '../../core/mvc/Data';
import { serverNow } from '../../core/time/serverNow';
import { TimerUtil } from '../../core/time/TimerUtil';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';

/** An announcement of those who run the game. */
export interface GongGaoInfo {
  id: number;
  title: string;
  /** Styled text, with places for `time` and `zone`. */
  content: string;
  time?: string;
  zone?: string;
  /** Until then, in ms, the main screen shows its icon. */
  endMsec: number;
}

/** The latest announcement, whose icon the main screen shows while it runs. */
export class GongGaoData extends Data {
  static get instance(): GongGaoData {
    return only(GongGaoData);
  }

  /** It is for everybody. */
  protected override outlives(field: string): boolean {
    return field === 'myVo';
  }

  myVo?: GongGaoInfo;
  /** The announcement whose reward the player has. */
  rewardedId = 0;
  /** Another announcement came, or the player claimed the reward of this one. */
  @watched update = 0;
  /** The account service was asked for one and had none. */
  @watched missing = 0;
  /** It opens without its reward. */
  rewardbol = false;
  /** Seconds that it still runs. */
  time = 0;
  /** Whether the main screen shows its icon. */
  bol = false;

  /** Whether the player has yet to claim the announcement's reward. */
  get waits(): boolean {
    return !!this.myVo && Number(this.myVo.id) !== Number(this.rewardedId);
  }

  /** Takes the time left from the server's clock. */
  countDown(): void {
    if (!this.myVo) return;
    this.time = (this.myVo.endMsec - serverNow()) / 1000;
    if (this.time <= 0) return;
    this.bol = true;
    this.timeupdate();
  }

  timeupdate(): void {
    if (this.time > 0) TimerUtil.addFun(this.tick, this);
    else this.end();
  }

  private tick(): void {
    this.time--;
    if (this.time <= 0) this.end();
  }

  private end(): void {
    TimerUtil.delFun(this.tick, this);
    this.bol = false;
    HongDianData.instance.update++;
  }
}
