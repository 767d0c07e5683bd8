import { Data, watched } from '../../core/mvc/Data';
import { tuning } from '../../core/tables/ConfigDefinition';
import { serverNow } from '../../core/time/serverNow';
import { only } from '../../core/util/only';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { YewaiDefinition, type YewaiVo } from './YewaiDefinition';

/** A mine that another player digs. */
export interface YewaiDiggingsInfo {
  /** Who digs it. */
  roleBaseInfoDto: {
    pid: number;
    nickname?: string;
    /** His portrait. */
    roleid?: number;
    level?: number;
    fightingScore?: number;
  };
  type: number;
  /** When it is worked out, in seconds of the server's clock. */
  endSec: number;
  /** How often it has been plundered. */
  recPlunderNum: number;
}

/** Tuning values: the most plunders that add up; what it costs to dig faster, and the seconds that must be left. */
const [MOST_PLUNDERS, FASTER, LEAST] = [53, 56, 57];
const MOST_OFTEN = 3;
const [NO_MINE, SHORT] = [100119, 1555];
const [SAFE, ENDED, TOO_OFTEN, NONE_LEFT] = [3006, 3010, 3009, 3007];

/** The server counts in whole seconds: one more, and it is over there as well. */
export const endOf = (sec: number) => 1000 * (sec + 1);

/** The mines of the field: the player's own, and those of others to plunder. Times are in ms of the server's clock. */
export class YewaiData extends Data {
  static get instance(): YewaiData {
    return only(YewaiData);
  }

  /** The layer that his level opens. */
  level = 1;
  /** He has not been told of it yet. */
  hasNewLevel = false;
  /** His mine, which he digs or whose yield waits for him. */
  myKuang: Readonly<YewaiVo> | undefined;
  /** The kind that he has found and does not dig yet; 0: none. */
  findNum = 0;
  /** The card under which it lay, 0 to 3. */
  yewaiAnNiu = 0;
  endTime = 0;
  /** What the finished mine has yielded. */
  reward = '';
  plunderNum = 0;
  /** When he gets the next plunder. */
  refillTime = 0;
  kuamgList: YewaiDiggingsInfo[] = [];

  @watched update = 0;
  /** He begins to dig. */
  @watched pickupdate = 0;
  /** He has found a mine. */
  @watched kantanupdate = 0;
  /** The mines of others were told anew. */
  @watched cdChange = 0;
  @watched mvcUpdate = 0;

  get mostPlunders(): number {
    return tuning(MOST_PLUNDERS);
  }

  get speedUpPrice(): number {
    return tuning(FASTER);
  }

  /** The red dot of the mines: he digs nothing, or the server says that something has happened. */
  setNote(): boolean {
    const dots = HongDianData.instance;
    return this.endTime <= serverNow() || dots.getState(RedDot.wilds) || dots.getState(RedDot.wildsRecords);
  }

  /** The error code that says why he cannot dig faster; 0: he can. */
  whyNotFaster(): number {
    const left = this.endTime - serverNow();
    if (left <= 0) return NO_MINE;
    return left < 1000 * tuning(LEAST) ? SHORT : 0;
  }

  /** The error code that says why nobody can plunder a mine; 0: it can be plundered. */
  whyNobodyPlunders({ type, endSec, recPlunderNum }: YewaiDiggingsInfo): number {
    if (YewaiDefinition.instance.row(type).isSafe) return SAFE;
    if (endOf(endSec) <= serverNow()) return ENDED;
    return recPlunderNum >= MOST_OFTEN ? TOO_OFTEN : 0;
  }

  /** The same for the player, who may have no plunders left. */
  whyNotPlunder(mine: YewaiDiggingsInfo): number {
    return this.whyNobodyPlunders(mine) || (this.plunderNum > 0 ? 0 : NONE_LEFT);
  }

  /** Forgets the mines of others that are worked out, and tells whether there were any. */
  dropEnded(): boolean {
    const left = this.kuamgList.filter(({ endSec }) => endOf(endSec) > serverNow());
    if (left.length === this.kuamgList.length) return false;
    this.kuamgList = left;
    this.mvcUpdate++;
    return true;
  }
}
