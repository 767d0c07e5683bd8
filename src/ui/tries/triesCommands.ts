import { BossData } from '../../campaign/BossData';
import { CrossServiceData } from '../../contest/cross/CrossServiceData';
import type { ICommand } from '../../core/mvc/ICommand';
import { RmList } from '../../core/net/RmList';
import { ServerCommand, ServerQuery } from '../../core/net/ServerCommand';
import { panel } from '../../core/panels';
import { gainOf } from './buying';
import { triesBought, triesTold } from './counters';
import type { VipBuyNumInfoEvent, VipNumInfoEvent, WanjNumBuyEvent, WanjNumEvent } from './triesEvents';
import { VipData } from './VipData';
import { VipPowerDefinition } from './VipPowerDefinition';

const BOUGHT = 100155;
/** The counter of the selection fights across servers. They are bought with a request of their own. */
const SELECTION = 18;

interface PermissionReply {
  id: number;
  /** Number of attempts left. */
  num: number;
  buyNum: number;
  timeplateBaseNum: number;
}

interface VipReply {
  type: number;
  useNum: number;
  vipBuyNum: number;
}

/** Asks for counters that are the same for all players. */
export class WanjNumCommand extends ServerQuery<WanjNumEvent, PermissionReply[] | undefined> {
  command = RmList.WAR_WANJIANUMCHAX;

  override payload({ type1 }: WanjNumEvent) {
    return { types: type1 };
  }

  done(counters: PermissionReply[] | undefined): void {
    if (!Array.isArray(counters)) return;
    for (const { id, num = 0, buyNum = 0, timeplateBaseNum = 0 } of counters)
      BossData.instance.timesList[id] = [num, buyNum, timeplateBaseNum];
    triesTold(counters.map(({ id }) => id));
  }
}

/** Buys more attempts for a counter that `WanjNumCommand` asks for. */
export class WanjNumBuyCommand extends ServerCommand<WanjNumBuyEvent, PermissionReply> {
  command = RmList.WAR_WANJIANUMBUY;

  override payload({ type1, num }: WanjNumBuyEvent) {
    return { type: type1, num };
  }

  done({ num = 0, buyNum = 0, timeplateBaseNum = 0 }: PermissionReply, { type1 }: WanjNumBuyEvent): void {
    panel('ErrorCode')?.addCode(BOUGHT);
    BossData.instance.timesList[type1] = [num, buyNum, timeplateBaseNum];
    triesBought(type1);
  }
}

/** Asks for counters that depend on the VIP level. */
export class VipNumInfoCommand extends ServerQuery<VipNumInfoEvent, VipReply[] | undefined> {
  command = RmList.WAR_VIPNUM;

  override payload({ ids }: VipNumInfoEvent) {
    return { types: ids };
  }

  done(counters: VipReply[] | undefined): void {
    if (!Array.isArray(counters)) return;
    for (const { type, useNum = 0, vipBuyNum = 0 } of counters)
      VipData.instance.timesList[type] = [useNum, vipBuyNum];
    triesTold(counters.map(({ type }) => ({ vip: type })));
  }
}

/** Buys more attempts for a counter that `VipNumInfoCommand` asks for. */
export class VipBuyNumInfoCommand implements ICommand<VipBuyNumInfoEvent> {
  execute(event: VipBuyNumInfoEvent): void {
    const Command = event.id === SELECTION ? BuySelectionCommand : BuyPowerCommand;
    new Command().execute(event);
  }
}

export class BuyPowerCommand extends ServerCommand<VipBuyNumInfoEvent, VipReply> {
  command = RmList.WAR_VIPBUYNUM;

  override payload({ id, num }: VipBuyNumInfoEvent) {
    return { type: id, num };
  }

  done({ useNum = 0, vipBuyNum = 0 }: VipReply, { id, num }: VipBuyNumInfoEvent): void {
    panel('ErrorCode')?.addCode(BOUGHT);
    VipData.instance.timesList[id] = [useNum, vipBuyNum];
    triesBought({ vip: id }, gainOf(VipPowerDefinition.instance.row(id), num));
  }
}

/** Buys selection fights. The server answers only with the number that the player has now. */
export class BuySelectionCommand extends ServerCommand<VipBuyNumInfoEvent, number> {
  command = RmList.CROSS_SELECT_BUY;

  override payload({ num }: VipBuyNumInfoEvent) {
    return { num };
  }

  done(fights: number, { num }: VipBuyNumInfoEvent): void {
    panel('ErrorCode')?.addCode(BOUGHT);
    CrossServiceData.instance.challengeNum = Number(fights);
    const times = VipData.instance.timesList[SELECTION];
    if (times) times[1] += num;
    triesBought({ vip: SELECTION });
  }
}
