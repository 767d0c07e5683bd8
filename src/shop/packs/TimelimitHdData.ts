import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';

/**
 * Activity ids of the limited-time packs: the one offered after a good recruit, and the one that the server
 * announces.
 */
export const LIMITED_PACKS = [280, 281];

/** The state of a pack, as the server sends it. */
export interface LimitedPack {
  /** Id of the goods in the shop table. */
  shopListId: number;
  /** How many the player has bought. */
  buy: number;
  /** Not 0 when a pack is paid for but not claimed. */
  status: number;
}

/** State of the limited-time packs. The player pays for a pack, then claims it. */
export class TimelimitHdData extends Data {
  static get instance(): TimelimitHdData {
    return only(TimelimitHdData);
  }

  /** Rises when the state of a pack has changed. */
  @watched update = 0;

  private readonly packs = new Map<number, LimitedPack>();
  /**
   * Packs that have already opened by themselves, or were running at the login. Undefined until the player is in the
   * game, and until then no pack opens.
   */
  private offered: Set<number> | undefined;

  /** Runs once the player is in the game. From now on, packs may open by themselves. */
  begin(): void {
    this.offered = new Set(LIMITED_PACKS.filter((id) => this.getBol(id)));
  }

  /** Whether a pack can be bought or claimed. A pack that is paid for stays until it is claimed. */
  getBol(id: number): boolean {
    return TimeHdData.instance.isOn({ kind: id }) || this.isWaiting(id);
  }

  getBolAll(): boolean {
    return LIMITED_PACKS.some((id) => this.getBol(id));
  }

  packOf(id: number): LimitedPack | undefined {
    return this.packs.get(id);
  }

  goodsOf(id: number): Readonly<ShopVo> | undefined {
    return ShopDefinition.instance.list[this.packs.get(id)?.shopListId ?? 0];
  }

  /** How many of the pack the player may still buy. */
  left(id: number): number {
    return Math.max(0, (this.goodsOf(id)?.buy_number ?? 0) - (this.packs.get(id)?.buy ?? 0));
  }

  /** Stores new state of a pack. The pack ends when nothing can be claimed and it is sold out or its time is up. */
  tell(id: number, news: Partial<LimitedPack>): void {
    const pack = { shopListId: 0, buy: 0, status: 0, ...this.packs.get(id), ...news };
    this.packs.set(id, pack);
    const activity = ActivityData.instance.actList[id];
    if (activity) activity.status = pack.status;
    const isOver = this.left(id) === 0 || !this.getBol(id);
    if (this.goodsOf(id) && isOver && !pack.status) this.end(id);
    this.update++;
    HongDianData.instance.update++;
  }

  /**
   * Ends a pack that is sold out or whose time is up, unless it can still be claimed. The next pack of its kind may
   * open by itself again.
   */
  end(id: number): void {
    if (!this.isWaiting(id)) this.forget(id);
  }

  /** Removes a pack that is no longer on offer. */
  forget(id: number): void {
    const activity = ActivityData.instance.actList[id];
    if (activity) activity.endTime = 0;
    this.packs.delete(id);
    this.offered?.delete(id);
    this.update++;
    ActivityData.instance.update++;
    HongDianData.instance.update++;
  }

  /** Whether a pack is paid for but not claimed. */
  isWaiting(id: number): boolean {
    return !!this.packs.get(id)?.status || Number(ActivityData.instance.actList[id]?.status) === 1;
  }

  setNoteAll(): boolean {
    return LIMITED_PACKS.some((id) => this.isWaiting(id));
  }

  /** When the pack ends, in ms of the server's clock. */
  endOf(id: number): number {
    return TimeHdData.instance.endOf({ kind: id });
  }

  /** Time in ms until the first running pack ends. 0 if none runs. */
  getLastEndtime(): number {
    const left = LIMITED_PACKS.map((id) =>
      ActivityData.instance.getLastTime(TimeHdData.instance.idOf({ kind: id })),
    ).filter((ms) => ms > 0);
    return left.length > 0 ? Math.min(...left) : 0;
  }

  /** Whether the pack should open by itself now. Returns true only once for each pack. */
  isDue(id: number): boolean {
    if (!this.offered || this.offered.has(id) || !this.getBol(id)) return false;
    this.offered.add(id);
    return true;
  }
}
