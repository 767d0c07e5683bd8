/*
 * Asks for and buys the player's remaining attempts, and keeps the client's copies of those
 * counts. The queries write each reply entry into `timesList` of `BossData` or `VipData`, then
 * call `told` of the matching entry in `counters.ts`; the purchases write what the server now
 * reports and call `bought`. Storing comes before raising, so that a screen drawn anew finds the
 * new numbers.
 */
import { BossData } from '../../campaign/BossData';
import { CrossServiceData } from '../../contest/CrossServiceData';
import { MaoXianData } from '../../expedition/MaoXianData';
import { CountryData } from '../../guild/CountryData';
import { HongDianData } from '../../mainscreen/HongDianData';
import type { VipBuyNumInfoEvent, VipNumInfoEvent, WanjNumBuyEvent, WanjNumEvent } from '../CoreEvents';
import { getRewardNum } from '../config/rewards';
import type { ICommand } from '../mvc/ICommand';
import { RmList } from '../net/RmList';
import { ServerCommand } from '../net/ServerCommand';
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
export class WanjNumCommand extends ServerCommand<WanjNumEvent, (PermissionReply | null)[] | undefined> {
  command = RmList.WAR_WANJIANUMCHAX;

  override payload({ type1 }: WanjNumEvent) {
    return { types: type1 };
  }

  done(counters: (PermissionReply | null)[] | undefined): void {
    if (!Array.isArray(counters)) return;
    // A set, raised only after the loop: an id that comes twice is raised once, and by then all
    // counts of the reply are stored.
    const told = new Set<number>();
    for (const counter of counters) {
      if (!counter) continue;
      const { id, num, buyNum, timeplateBaseNum } = counter;
      BossData.instance.timesList[id] = [num, buyNum, timeplateBaseNum];
      told.add(id);
    }
    // Ids without an entry or without `told`, such as 103, are stored but raise nothing.
    for (const id of told) PERMISSIONS[id]?.told?.();
  }
}

/** Buys more of them. */
export class WanjNumBuyCommand extends ServerCommand<WanjNumBuyEvent, PermissionReply> {
  command = RmList.WAR_WANJIANUMBUY;

  override payload({ type1, num }: WanjNumBuyEvent) {
    return { type: type1, num };
  }

  done({ num, buyNum, timeplateBaseNum }: PermissionReply, { type1 }: WanjNumBuyEvent): void {
    panel('ErrorCode')?.addCode(BOUGHT);
    // The key is the type that was asked for; the reply's own `id` is not read.
    BossData.instance.timesList[type1] = [num, buyNum, timeplateBaseNum];
    PERMISSIONS[type1]?.bought?.();
  }
}

/** Asks the same for what depends on the VIP level. */
export class VipNumInfoCommand extends ServerCommand<VipNumInfoEvent, (VipReply | null)[] | undefined> {
  command = RmList.WAR_VIPNUM;

  override payload({ ids }: VipNumInfoEvent) {
    return { types: ids };
  }

  done(counters: (VipReply | null)[] | undefined): void {
    if (!Array.isArray(counters)) return;
    const told = new Set<number>();
    for (const counter of counters) {
      if (!counter) continue;
      VipData.instance.timesList[counter.type] = [counter.useNum, counter.vipBuyNum];
      // The four dungeons share one raise, so types 2, 3 and 4 in a reply all become 1 and
      // `CopyData` counts up once, not three times.
      told.add(DUNGEONS.includes(counter.type) ? DUNGEONS[0]! : counter.type);
    }
    for (const id of told) VIP_POWERS[id]?.told?.();
    HongDianData.instance.update++;
  }
}

/** Buys more of them. */
export class VipBuyNumInfoCommand implements ICommand<VipBuyNumInfoEvent> {
  execute(event: VipBuyNumInfoEvent): void {
    // Both classes are declared further down; that works because they are looked up only when the
    // command executes.
    const Command = event.id === SELECTION ? BuySelectionCommand : BuyPowerCommand;
    new Command().execute(event);
  }
}

class BuyPowerCommand extends ServerCommand<VipBuyNumInfoEvent, VipReply> {
  command = RmList.WAR_VIPBUYNUM;

  override payload({ id, num }: VipBuyNumInfoEvent) {
    return { type: id, num };
  }

  done({ useNum, vipBuyNum }: VipReply, { id, num }: VipBuyNumInfoEvent): void {
    panel('ErrorCode')?.addCode(BOUGHT);
    VipData.instance.timesList[id] = [useNum, vipBuyNum];
    // The reward of one purchase times the number bought: a reward of 10 bought 3 times gives 30.
    const gained = getRewardNum(VipPowerDefinition.instance.list[id]?.base_reward) * num;
    // Added to the stock at hand, and before `bought` makes the screens draw.
    if (id === ENERGY) MaoXianData.instance.tilinum += gained;
    if (id === WORK) CountryData.instance.work += gained;
    VIP_POWERS[id]?.bought?.();
  }
}

/** The server tells only how many selection fights the player has now. */
class BuySelectionCommand extends ServerCommand<VipBuyNumInfoEvent, number> {
  command = RmList.CROSS_SELECT_BUY;

  override payload({ num }: VipBuyNumInfoEvent) {
    return { num };
  }

  done(fights: number, { num }: VipBuyNumInfoEvent): void {
    panel('ErrorCode')?.addCode(BOUGHT);
    CrossServiceData.instance.challengeNum = fights;
    const times = VipData.instance.timesList[SELECTION];
    // The reply has no bought count, so the client adds to it itself: [2, 1] becomes [2, 4] after
    // buying 3. Before the first `VipNumInfoCommand` reply there is no pair to change.
    if (times) times[1] += num;
    VIP_POWERS[SELECTION]?.bought?.();
  }
}
