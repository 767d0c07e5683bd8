import { BossData } from '../../campaign/BossData';
import { CrossServiceData } from '../../contest/CrossServiceData';
import { MaoXianData } from '../../expedition/MaoXianData';
import { CountryData } from '../../guild/CountryData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { Common } from '../Common';
import type { VipBuyNumInfoEvent, VipNumInfoEvent, WanjNumBuyEvent, WanjNumEvent } from '../CoreEvents';
import { getRewardNum } from '../config/rewards';
import type { ICommand } from '../mvc/ICommand';
import { RmList } from '../net/RmList';
import { panel } from '../panels';
import { DUNGEONS, ENERGY, PERMISSIONS, SELECTION, VIP_POWERS, WORK } from './counters';
import { VipData } from './VipData';
import { VipPowerDefinition } from './VipPowerDefinition';

const BOUGHT = 100155;

interface PermissionReply {
  id: number;
  /** Left. */
  num: number;
  buyNum: number;
  timeplateBaseNum: number;
}

interface VipReply {
  type: number;
  useNum: number;
  vipBuyNum: number;
}

/** Asks how often the player may still do things today that are the same for everybody. */
export class WanjNumCommand implements ICommand<WanjNumEvent> {
  execute({ type1 }: WanjNumEvent): void {
    Common.service.send(RmList.WAR_WANJIANUMCHAX, { types: type1 }, this.result, this);
  }

  result(ok: boolean, counters?: (PermissionReply | null)[]): void {
    if (!ok || !Array.isArray(counters)) return;
    const told = new Set<number>();
    for (const counter of counters) {
      if (!counter) continue;
      const { id, num, buyNum, timeplateBaseNum } = counter;
      BossData.instance.timesList[id] = [num, buyNum, timeplateBaseNum];
      told.add(id);
    }
    for (const id of told) PERMISSIONS[id]?.told?.();
  }
}

/** Buys more of them. */
export class WanjNumBuyCommand implements ICommand<WanjNumBuyEvent> {
  private id = 0;

  execute({ type1, num }: WanjNumBuyEvent): void {
    this.id = type1;
    Common.service.send(RmList.WAR_WANJIANUMBUY, { type: type1, num }, this.result, this);
  }

  result(ok: boolean, counter?: PermissionReply): void {
    if (!ok || !counter) return;
    panel('ErrorCode')?.addCode(BOUGHT);
    BossData.instance.timesList[this.id] = [counter.num, counter.buyNum, counter.timeplateBaseNum];
    PERMISSIONS[this.id]?.bought?.();
  }
}

/** Asks the same for what depends on the VIP level. */
export class VipNumInfoCommand implements ICommand<VipNumInfoEvent> {
  execute({ ids }: VipNumInfoEvent): void {
    Common.service.send(RmList.WAR_VIPNUM, { types: ids }, this.result, this);
  }

  result(ok: boolean, counters?: (VipReply | null)[]): void {
    if (!ok || !Array.isArray(counters)) return;
    const told = new Set<number>();
    for (const counter of counters) {
      if (!counter) continue;
      VipData.instance.timesList[counter.type] = [counter.useNum, counter.vipBuyNum];
      told.add(DUNGEONS.includes(counter.type) ? DUNGEONS[0]! : counter.type);
    }
    for (const id of told) VIP_POWERS[id]?.told?.();
    HongDianData.instance.update++;
  }
}

/** Buys more of them. */
export class VipBuyNumInfoCommand implements ICommand<VipBuyNumInfoEvent> {
  private id = 0;
  private num = 0;

  execute({ id, num }: VipBuyNumInfoEvent): void {
    this.id = id;
    this.num = num;
    if (id === SELECTION) Common.service.send(RmList.CROSS_SELECT_BUY, { num }, this.selection, this);
    else Common.service.send(RmList.WAR_VIPBUYNUM, { type: id, num }, this.result, this);
  }

  result(ok: boolean, counter?: VipReply): void {
    if (!ok || !counter) return;
    panel('ErrorCode')?.addCode(BOUGHT);
    VipData.instance.timesList[this.id] = [counter.useNum, counter.vipBuyNum];
    const gained = getRewardNum(VipPowerDefinition.instance.list[this.id]?.base_reward) * this.num;
    if (this.id === ENERGY) MaoXianData.instance.tilinum += gained;
    if (this.id === WORK) CountryData.instance.work += gained;
    VIP_POWERS[this.id]?.bought?.();
  }

  /** The server tells only how many selection fights the player has now. */
  private selection(ok: boolean, fights?: number): void {
    if (!ok || fights === undefined || fights === null) return;
    panel('ErrorCode')?.addCode(BOUGHT);
    CrossServiceData.instance.challengeNum = fights;
    const times = VipData.instance.timesList[SELECTION];
    if (times) times[1] += this.num;
    VIP_POWERS[SELECTION]?.bought?.();
  }
}
