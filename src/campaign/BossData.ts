import { Constants } from '../core/Constants';
import { WanjNumEvent } from '../core/CoreEvents';
import { Data, watched } from '../core/mvc/Data';
import { MvcEventDispatcher } from '../core/mvc/MvcEventDispatcher';
import { CounterQuery } from '../core/time/CounterQuery';
import { WanjNumDefinition } from '../core/time/WanjNumDefinition';
import { only } from '../core/util/only';
import { HongDianData } from '../mainscreen/HongDianData';

/** Its icon among those that the server switches on and off. */
const WORLD_BOSS = 6;

/** The bosses, and how often the player may still do today what is the same for everybody. */
export class BossData extends Data {
  static get instance(): BossData {
    return only(BossData);
  }

  /** As the server last told; counters that it never told are missing. */
  readonly timesList: Partial<Record<number, [left: number, bought: number, base: number]>> = {};
  private readonly query = new CounterQuery((ids) =>
    MvcEventDispatcher.dispatch(Constants.CORE, new WanjNumEvent(ids)),
  );

  /** The kind of boss that the window shows, and the kinds that the player has opened. */
  anNiu = 0;
  typeList: number[] = [];
  /** Seconds that the world boss still stays. */
  bosstime = 0;
  /** The next world boss is announced. */
  bossBol = true;
  /** The next fight of the boss room starts by itself. */
  isZhdou = false;

  @watched numChange = 0;
  @watched numChange1 = 0;
  @watched worldupdate = 0;
  @watched worldChangeupdate = 0;

  /** Whether the world boss is there. */
  setNote1(): boolean {
    const status = HongDianData.instance.getIconInfo(WORLD_BOSS)?.status ?? -1;
    return status !== -1 && this.bosstime > 0;
  }

  /** Asks the server for counters. Screens do so when they open. */
  reqNum(ids: number[]): void {
    this.query.request(ids);
  }

  /** Attempts left. */
  getWanjNum(id: number): number {
    return this.timesList[id]?.[0] ?? WanjNumDefinition.instance.list[id]?.base_num ?? 0;
  }
}
