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

/** The packs of a day, a week and a month: each group is a shop and an activity. */
export const PACKS = [127, 128, 129].map((id, i) => ({ id, gate: Fun.vipPacks + i }));

/** The growth funds: for the city, for recruiting and for the forge. `steps` is the id of the first. */
export const FUNDS = [8001, 8201, 8401].map((steps, i) => ({
  id: 270 + i,
  gate: Fun.growthFunds + i,
  steps,
}));
/** By how much the id of a step's second reward, for those who bought the fund, is higher. */
const PAID = 100;

/** What the player can do about a step of a fund. */
export enum Step {
  /** Not reached. */
  ahead,
  /** Something waits for him. */
  claim,
  /** He has all but what the fund would add. */
  needsFund,
  done,
}

/** The recharge and VIP shop: what was bought of it, and what waits there. */
export class VipShopData extends Data {
  static get instance(): VipShopData {
    return only(VipShopData);
  }

  /** Amounts of gold that the player has bought before: the bonus of the first time is gone. */
  list3: readonly number[] = [];
  @watched chongzhiupdate = 0;

  /** The fund that its page is to show next, from 0; see `openFund`. Without one it shows where something waits. */
  anNiuId: number | undefined;

  getChongzhi(goodsId: number): boolean {
    return this.list3.includes(goodsId);
  }

  /** Whether a free pack waits in a group, from 1. The first free one decides. */
  setNote1(group: number): boolean {
    const { id, gate } = PACKS[group - 1]!;
    if (!FunVo.isOpen(gate)) return false;
    const free = ShopDefinition.instance.getShopBuyType(id).find(({ rmb }) => !rmb);
    return !!free && ShopData.instance.left(free) > 0;
  }

  /** Whether something waits in a fund, from 0. */
  setNote2(fund: number): boolean {
    const { id, gate } = FUNDS[fund]!;
    if (!FunVo.isOpen(gate) || !ActivityData.instance.actList[id]) return false;
    return this.stepsOf(fund).some((step) => this.stepOf(fund, step) === Step.claim);
  }

  stepsOf(fund: number): readonly TaskBoxVo[] {
    return TaskBoxDefinition.instance.getJijinList(FUNDS[fund]!.steps);
  }

  /** What a step gives besides to those who bought its fund. */
  paidReward(step: TaskBoxVo): string {
    return TaskBoxDefinition.instance.getVo1(step.id + PAID)?.reward ?? '';
  }

  /** How far the player is. */
  progressOf(fund: number): number {
    return Number(ActivityData.instance.actList[FUNDS[fund]!.id]?.paramMap?.value) || 0;
  }

  isBought(fund: number): boolean {
    return WelfareData.instance.getJiJinCharge(FUNDS[fund]!.id);
  }

  /** Whether the free half of a step was claimed, and the paid one. */
  claimed(fund: number, { id }: TaskBoxVo): [free: boolean, paid: boolean] {
    const claimed = this.rewardIds(FUNDS[fund]!.id);
    return [claimed.includes(id), claimed.includes(id + PAID)];
  }

  private rewardIds(id: number): number[] {
    const ids = ActivityData.instance.actList[id]?.paramMap?.rewardIds;
    return Array.isArray(ids) ? ids.map(Number) : [];
  }

  /** Notes what was claimed of a fund, by the id of the step. The server may tell of it before or after. */
  claim(id: number, step: number): void {
    const { paramMap } = ActivityData.instance.actList[id] ?? {};
    if (!paramMap) return;
    const halves = WelfareData.instance.getJiJinCharge(id) ? [step, step + PAID] : [step];
    paramMap.rewardIds = [...this.rewardIds(id), ...halves];
    ActivityData.instance.update++;
  }

  stepOf(fund: number, step: TaskBoxVo): Step {
    const [free, paid] = this.claimed(fund, step);
    if (free && paid) return Step.done;
    if (step.value > this.progressOf(fund)) return Step.ahead;
    return free && !this.isBought(fund) ? Step.needsFund : Step.claim;
  }

  /** What claiming a step brings now: of its two halves those that are still open. */
  waiting(fund: number, step: TaskBoxVo): string {
    const [free, paid] = this.claimed(fund, step);
    const halves = [!free && step.reward, !paid && this.isBought(fund) && this.paidReward(step)];
    return halves.filter(Boolean).join(';');
  }
}
