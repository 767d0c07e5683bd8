import { Data } from '../../core/mvc/Data';
import { only } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { HongDianData } from '../../mainscreen/HongDianData';
import { FirstRechargeDefinition, type FirstRechargeVo } from './FirstRechargeDefinition';

const TIERS = [1, 2, 3];
const DAYS = [1, 2, 3];
/** The kind of tiers that players see. */
const SHOWN = 1;

/** The rewards for the first top-ups: three tiers, each with something for three days. */
export class FristRechargeData extends Data {
  static get instance(): FristRechargeData {
    return only(FristRechargeData);
  }

  /** What the player has paid in total; unknown before the server has told. */
  payAmount: number | undefined;
  /** The days that he has claimed, by tier. */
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

  /** The first day of a tier that can be claimed now. Each waits for the same day of the player's own. */
  openDay(tier: number): number | undefined {
    if (!this.isReached(tier)) return undefined;
    const { loginDay } = RoleData.instance;
    return DAYS.find((day) => day <= loginDay && !this.isClaimed(tier, day));
  }

  /** All three days of a tier were claimed. */
  isFinished(tier: number): boolean {
    return DAYS.every((day) => this.isClaimed(tier, day));
  }

  addDay(tier: number, day: number): void {
    if (!this.isClaimed(tier, day)) this.takeInfo[tier] = [...(this.takeInfo[tier] ?? []), day];
    HongDianData.instance.update++;
  }

  /** Some are still to be had. */
  get canNote(): boolean {
    return !TIERS.every((tier) => this.isFinished(tier));
  }

  /** One of the three tiers can be claimed. */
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
