import { Data, watched } from '../../core/mvc/Data';
import { serverNow } from '../../core/time/serverNow';
import { TimerUtil } from '../../core/time/TimerUtil';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';

/** An announcement from the operators of the game. */
export interface GongGaoInfo {
  id: number;
  title: string;
  /** Styled text, with gaps for `time` and `zone`. */
  content: string;
  time?: string;
  zone?: string;
  /** When the announcement's icon leaves the main screen, in ms. */
  endMsec: number;
}

/** The latest announcement. The main screen shows its icon until it ends. */
export class GongGaoData extends Data {
  static get instance(): GongGaoData {
    return only(GongGaoData);
  }

  /** The announcement is the same for all players. */
  protected override outlives(field: string): boolean {
    return field === 'myVo';
  }

  myVo?: GongGaoInfo;
  /** The id of the announcement whose reward the player has claimed. */
  rewardedId = 0;
  /** Rises when an announcement has arrived, or its reward was claimed. */
  @watched update = 0;
  /** Rises when the account service had no announcement. */
  @watched missing = 0;
  /** Whether the announcement opens without its reward. */
  rewardbol = false;
  /** Seconds until the announcement ends. */
  time = 0;
  /** Whether the main screen shows the announcement's icon. */
  bol = false;

  /** Whether the player has yet to claim the announcement's reward. */
  get waits(): boolean {
    return !!this.myVo && Number(this.myVo.id) !== Number(this.rewardedId);
  }

  /** Starts the countdown to the announcement's end, by the server's clock. */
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
