import { ActivityData } from '../../activity/ActivityData';
import { Data, watched } from '../../core/mvc/Data';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { TaskBoxDefinition, type TaskBoxVo } from '../../core/tables/TaskBoxDefinition';
import { only } from '../../core/util/only';
import { WelfareData } from '../../tasks/welfare/WelfareData';
import { ShopData } from '../ShopData';
import { ShopDefinition } from '../ShopDefinition';

export const GOLD_SHOP = 10;

/** The daily, weekly and monthly packs. Each group has its own shop, whose id is also its activity. */
export const PACKS = [127, 128, 129].map((id, i) => ({ id, gate: Fun.vipPacks + i }));

/** The growth funds for the city, recruiting and the forge. `steps` is the id of the first step. */
export const FUNDS = [8001, 8201, 8401].map((steps, i) => ({
  id: 270 + i,
  gate: Fun.growthFunds + i,
  steps,
}));
/** Added to the id of a step, this gives the id of its additional reward for buyers of the fund. */
const PAID = 100;

/** What the player can do with a step of a fund. */
export enum FundStep {
  /** Not reached yet. */
  ahead,
  /** A reward can be claimed. */
  claim,
  /** Everything is claimed except for the rewards that need the fund. */
  needsFund,
  done,
}

/** State of the VIP shop. */
export class VipShopData extends Data {
  static get instance(): VipShopData {
    return only(VipShopData);
  }

  /** Ids of the gold amounts that the player has bought before. They have no first-purchase bonus any more. */
  list3: readonly number[] = [];
  @watched chongzhiupdate = 0;

  /**
   * Index of the fund that the page opens with, set by `openFund`. Undefined: the first fund with a reward to claim.
   */
  anNiuId: number | undefined;

  getChongzhi(goodsId: number): boolean {
    return this.list3.includes(goodsId);
  }

  /** Whether the free pack of a group can be claimed. Groups are counted from 1. */
  setNote1(group: number): boolean {
    const { id, gate } = PACKS[group - 1]!;
    if (!FunVo.isOpen(gate)) return false;
    const free = ShopDefinition.instance.getShopBuyType(id).find(({ rmb }) => !rmb);
    return !!free && ShopData.instance.left(free) > 0;
  }

  /** Whether a reward of a fund can be claimed. Funds are counted from 0. */
  setNote2(fund: number): boolean {
    const { id, gate } = FUNDS[fund]!;
    if (!FunVo.isOpen(gate) || !ActivityData.instance.actList[id]) return false;
    return this.stepsOf(fund).some((step) => this.stepOf(fund, step) === FundStep.claim);
  }

  stepsOf(fund: number): readonly TaskBoxVo[] {
    return TaskBoxDefinition.instance.getJijinList(FUNDS[fund]!.steps);
  }

  /** The additional reward of a step for players who have bought the fund. */
  paidReward(step: TaskBoxVo): string {
    return TaskBoxDefinition.instance.getVo1(step.id + PAID)?.reward ?? '';
  }

  /** The player's progress for a fund. */
  progressOf(fund: number): number {
    return Number(ActivityData.instance.actList[FUNDS[fund]!.id]?.paramMap?.value) || 0;
  }

  isBought(fund: number): boolean {
    return WelfareData.instance.getJiJinCharge(FUNDS[fund]!.id);
  }

  /** Whether the free and the additional reward of a step were claimed. */
  claimed(fund: number, { id }: TaskBoxVo): [free: boolean, paid: boolean] {
    const claimed = this.rewardIds(FUNDS[fund]!.id);
    return [claimed.includes(id), claimed.includes(id + PAID)];
  }

  private rewardIds(id: number): number[] {
    const ids = ActivityData.instance.actList[id]?.paramMap?.rewardIds;
    return Array.isArray(ids) ? ids.map(Number) : [];
  }

  /** Records the claim of a fund's step. The server may send the same before or after. */
  claim(id: number, step: number): void {
    const { paramMap } = ActivityData.instance.actList[id] ?? {};
    if (!paramMap) return;
    const halves = WelfareData.instance.getJiJinCharge(id) ? [step, step + PAID] : [step];
    paramMap.rewardIds = [...this.rewardIds(id), ...halves];
    ActivityData.instance.update++;
  }

  stepOf(fund: number, step: TaskBoxVo): FundStep {
    const [free, paid] = this.claimed(fund, step);
    if (free && paid) return FundStep.done;
    if (step.value > this.progressOf(fund)) return FundStep.ahead;
    return free && !this.isBought(fund) ? FundStep.needsFund : FundStep.claim;
  }

  /** The rewards that claiming a step gives now. */
  waiting(fund: number, step: TaskBoxVo): string {
    const [free, paid] = this.claimed(fund, step);
    const halves = [!free && step.reward, !paid && this.isBought(fund) && this.paidReward(step)];
    return halves.filter(Boolean).join(';');
  }
}
