import { Data, watched } from '../../../core/mvc/Data';
import { serverNow } from '../../../core/time/serverNow';
import { MINUTE } from '../../../core/time/units';
import { only } from '../../../core/util/only';
import { HDZaiXianDefinition, type HDZaiXianVo } from './HDZaiXianDefinition';

/** How long the player has been online today, and which gifts they have claimed for it. */
export class HDZaiXianData extends Data {
  static get instance(): HDZaiXianData {
    return only(HDZaiXianData);
  }

  lingQuList: number[] = [];
  /** Rise when the server has sent the time online, and when a gift was claimed. */
  @watched update = 0;
  @watched lingQupdate = 0;
  /** The current time minus today's time online, in ms of the server's clock. 0 until the server has sent it. */
  private startTime = 0;

  /** Today's time online in seconds. */
  get time(): number {
    return this.startTime ? Math.max(0, (serverNow() - this.startTime) / 1000) : 0;
  }

  take(seconds: number, claimed: readonly number[]): void {
    this.startTime = serverNow() - seconds * 1000;
    this.lingQuList = claimed.map(Number);
    this.update++;
  }

  /** When the gift can be claimed, in ms of the server's clock. */
  dueAt({ time }: HDZaiXianVo): number {
    return this.startTime + time * MINUTE;
  }

  isClaimed({ id }: HDZaiXianVo): boolean {
    return this.lingQuList.includes(id);
  }

  canClaim(gift: HDZaiXianVo): boolean {
    return !this.isClaimed(gift) && this.startTime > 0 && this.dueAt(gift) <= serverNow();
  }

  /** Number of gifts that can be claimed. */
  countReady(): number {
    return HDZaiXianDefinition.instance.rows.filter((gift) => this.canClaim(gift)).length;
  }

  /** The first gift that can be claimed. */
  get next(): HDZaiXianVo | undefined {
    return HDZaiXianDefinition.instance.getListVo().find((gift) => this.canClaim(gift));
  }
}
