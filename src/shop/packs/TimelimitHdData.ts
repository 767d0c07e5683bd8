import { ActivityData } from '../../activity/ActivityData';
import { TimeHdData } from '../../activity/TimeHdData';
import { Data, watched } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { HongDianData } from '../../mainscreen/HongDianData';
import { ShopDefinition, type ShopVo } from '../ShopDefinition';

/** The pack that is offered after a good recruit, and the one that the server announces. Both are activities. */
export const LIMITED_PACKS = [280, 281];
/** From this quality on a hero is a reason to offer a pack. */
const FAMED = 3;

/** What the server says about a pack. */
export interface LimitedPack {
  /** Its goods among those of all shops. */
  shopListId: number;
  /** How many the player has bought. */
  buy: number;
  /** Not 0: one is paid for and waits. */
  status: number;
}

/** The packs that are offered for a short time: paid for first, then claimed. */
export class TimelimitHdData extends Data {
  static get instance(): TimelimitHdData {
    return only(TimelimitHdData);
  }

  /** The server has told about one. */
  @watched update = 0;

  private readonly packs = new Map<number, LimitedPack>();
  /** Those that have opened by themselves, or ran before the player came. None opens before he is there. */
  private offered: Set<number> | undefined;

  /** The player is there: from now on packs may open by themselves. */
  begin(): void {
    this.offered = new Set(LIMITED_PACKS.filter((id) => this.getBol(id)));
  }

  /** Whether it can be bought, or claimed: what is paid for stays until then. */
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

  /** How many the player may still buy. */
  left(id: number): number {
    return Math.max(0, (this.goodsOf(id)?.buy_number ?? 0) - (this.packs.get(id)?.buy ?? 0));
  }

  /** Takes in what the server says. A pack is over when nothing waits, and nothing is left or its time is up. */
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

  /** It is sold out, or its time is up. The next one of its kind may open by itself again. */
  end(id: number): void {
    if (!this.isWaiting(id)) this.forget(id);
  }

  /** The server offers it no more. */
  forget(id: number): void {
    const activity = ActivityData.instance.actList[id];
    if (activity) activity.endTime = 0;
    this.packs.delete(id);
    this.offered?.delete(id);
    this.update++;
    ActivityData.instance.update++;
    HongDianData.instance.update++;
  }

  /** Whether a reward that was paid for waits. */
  isWaiting(id: number): boolean {
    return !!this.packs.get(id)?.status || Number(ActivityData.instance.actList[id]?.status) === 1;
  }

  setNoteAll(): boolean {
    return LIMITED_PACKS.some((id) => this.isWaiting(id));
  }

  /** When a pack ends, in ms of the server's clock. */
  endOf(id: number): number {
    return TimeHdData.instance.endOf({ kind: id });
  }

  /** Ms until the first of those that run ends; 0 when none runs. */
  getLastEndtime(): number {
    const left = LIMITED_PACKS.map((id) =>
      ActivityData.instance.getLastTime(TimeHdData.instance.idOf({ kind: id })),
    ).filter((ms) => ms > 0);
    return left.length > 0 ? Math.min(...left) : 0;
  }

  /** Whether a pack is to open by itself now. It says so once. */
  isDue(id: number, quality: number): boolean {
    if (quality < FAMED || !this.offered || this.offered.has(id) || !this.getBol(id)) return false;
    this.offered.add(id);
    return true;
  }
}
