import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { YewaiDefinition, type YewaiVo } from './YewaiDefinition';

/** Another player's mine. */
export interface YewaiDiggingsInfo {
  /** The owner of the mine. */
  roleBaseInfoDto: {
    pid: number;
    nickname?: string;
    /** The owner's portrait. */
    roleid?: number;
    level?: number;
    fightingScore?: number;
  };
  type: number;
  /** When the mine is finished, in seconds of the server's clock. */
  endSec: number;
  /** How often the mine has been plundered. */
  recPlunderNum: number;
}

/**
 * Tuning values: the most plunders that the player can save up, the price for digging faster, and the seconds that
 * must be left for that.
 */
const [MOST_PLUNDERS, FASTER, LEAST] = [53, 56, 57];
const MOST_OFTEN = 3;
const [NO_MINE, SHORT] = [100119, 1555];
const [SAFE, ENDED, TOO_OFTEN, NONE_LEFT] = [3006, 3010, 3009, 3007];

/**
 * Converts a moment from the server into ms. The server counts whole seconds, so one more makes sure that it is over
 * there.
 */
export const endOf = (sec: number) => 1000 * (sec + 1);

/**
 * The mines of the field: the player's own, and those of others to plunder. All times are in ms of the server's
 * clock.
 */
export class YewaiData extends Data {
  static get instance(): YewaiData {
    return only(YewaiData);
  }

  /** The layer that the player's level has opened. */
  level = 1;
  /** Whether the player has yet to be told of a new layer. */
  hasNewLevel = false;
  /** The player's mine, until its yield has been collected. */
  myKuang: Readonly<YewaiVo> | undefined;
  /** The kind of mine that the player has found but does not dig yet. 0 without one. */
  findNum = 0;
  /** The card that hid the mine, from 0 to 3. */
  yewaiAnNiu = 0;
  endTime = 0;
  /** The yield of the finished mine. */
  reward = '';
  plunderNum = 0;
  /** When the player gets the next plunder. */
  refillTime = 0;
  kuamgList: YewaiDiggingsInfo[] = [];

  @watched update = 0;
  /** Rises when the player begins to dig. */
  @watched pickupdate = 0;
  /** Rises when the player has found a mine. */
  @watched kantanupdate = 0;
  /** `cdChange` rises when the player has looked for other mines, `mvcUpdate` when the mines of others have changed. */
  @watched cdChange = 0;
  @watched mvcUpdate = 0;

  get mostPlunders(): number {
    return tuning(MOST_PLUNDERS);
  }

  get speedUpPrice(): number {
    return tuning(FASTER);
  }

  /** Whether the mines have a red dot: the player digs nothing, or the server has news. */
  setNote(): boolean {
    const dots = HongDianData.instance;
    return this.endTime <= serverNow() || dots.getState(RedDot.wilds) || dots.getState(RedDot.wildsRecords);
  }

  /** The error code that says why the player can't dig faster, or 0. */
  whyNotFaster(): number {
    const left = this.endTime - serverNow();
    if (left <= 0) return NO_MINE;
    return left < 1000 * tuning(LEAST) ? SHORT : 0;
  }

  /** The error code that says why a mine can't be plundered by anybody, or 0. */
  whyNobodyPlunders({ type, endSec, recPlunderNum }: YewaiDiggingsInfo): number {
    if (YewaiDefinition.instance.row(type).isSafe) return SAFE;
    if (endOf(endSec) <= serverNow()) return ENDED;
    return recPlunderNum >= MOST_OFTEN ? TOO_OFTEN : 0;
  }

  /** Like `whyNobodyPlunders`, but also checks whether the player has plunders left. */
  whyNotPlunder(mine: YewaiDiggingsInfo): number {
    return this.whyNobodyPlunders(mine) || (this.plunderNum > 0 ? 0 : NONE_LEFT);
  }

  /** Removes finished mines of other players. Returns whether there were any. */
  dropEnded(): boolean {
    const left = this.kuamgList.filter(({ endSec }) => endOf(endSec) > serverNow());
    if (left.length === this.kuamgList.length) return false;
    this.kuamgList = left;
    this.mvcUpdate++;
    return true;
  }
}
