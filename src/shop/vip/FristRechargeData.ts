import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { FirstRechargeDefinition, type FirstRechargeVo } from './FirstRechargeDefinition';

const TIERS = [1, 2, 3];
const DAYS = [1, 2, 3];
/** The `type` of the tiers that are shown. */
const SHOWN = 1;

/** State of the first top-up rewards: three tiers, each with rewards for three days. */
export class FristRechargeData extends Data {
  static get instance(): FristRechargeData {
    return only(FristRechargeData);
  }

  /** Total amount that the player has paid. Undefined until the server has sent it. */
  payAmount: number | undefined;
  /** The claimed days of each tier. */
  takeInfo: Partial<Record<number, number[]>> = {};

  tier(tier: number): Readonly<FirstRechargeVo> {
    return FirstRechargeDefinition.instance.row(tier, SHOWN);
  }

  isReached(tier: number): boolean {
    return this.payAmount !== undefined && this.tier(tier).rmb <= this.payAmount;
  }

  isClaimed(tier: number, day: number): boolean {
    return !!this.takeInfo[tier]?.some((claimed) => Number(claimed) === day);
  }

  /**
   * The first day of a tier that can be claimed now. A day can be claimed once the player has reached that login day.
   */
  openDay(tier: number): number | undefined {
    if (!this.isReached(tier)) return undefined;
    const { loginDay } = RoleData.instance;
    return DAYS.find((day) => day <= loginDay && !this.isClaimed(tier, day));
  }

  /** Whether all three days of a tier were claimed. */
  isFinished(tier: number): boolean {
    return DAYS.every((day) => this.isClaimed(tier, day));
  }

  addDay(tier: number, day: number): void {
    if (!this.isClaimed(tier, day)) this.takeInfo[tier] = [...(this.takeInfo[tier] ?? []), day];
    HongDianData.instance.update++;
  }

  /** Whether any reward is still unclaimed. */
  get canNote(): boolean {
    return !TIERS.every((tier) => this.isFinished(tier));
  }

  /** Whether a reward of the first, second or third tier can be claimed. */
  get canNote1(): boolean {
    return this.openDay(1) !== undefined;
  }
  get canNote2(): boolean {
    return this.openDay(2) !== undefined;
  }
  get canNote3(): boolean {
    return this.openDay(3) !== undefined;
  }
}
