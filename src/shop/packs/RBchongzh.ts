/*
 * Builds two pages of top-up rewards from the state in `RBchongzhData`: one for the sum of all
 * top-ups, one for single top-ups. The second page inherits the flow of the first and replaces the
 * event kind, the requests and the texts. `create` asks the server for the state, `offers` turns
 * the rewards of the event kind into rows, and `claim` requests the chosen reward by its id.
 */
import { Can, type Offer } from '../../activity/offers/Offer';
import { OfferPage } from '../../activity/offers/OfferPage';
import { TimeHdData } from '../../activity/TimeHdData';
import { Common } from '../../core/Common';
import { hear } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import type { ShopVo } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import type { TextRun } from '../../engine';
import { tint } from '../../ui/kit';
import { limitText } from '../prices';
import { RBchongzh1Event, RBchongzh1Event1, RBchongzh2Event, RBchongzh2Event1 } from './packEvents';
import { RBchongzhData, Reward, SINGLE, TOTAL } from './RBchongzhData';

const CAN = { [Reward.ahead]: Can.topUp, [Reward.waits]: Can.claim, [Reward.claimed]: Can.nothing };

/** Rewards for all that was topped up while the event runs. */
export class RBchongzh1 extends OfferPage {
  /**
   * The type is widened to `number` because the constant's literal type 81 would not let
   * `RBchongzh2` set 82.
   */
  protected readonly kind: number = TOTAL;

  constructor(hero = 'sunquan') {
    super({ banner: 'tiers', hero });
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    hear(this, RBchongzhData.instance, 'update', this.show);
  }

  override create(): void {
    super.create();
    this.ask();
  }

  protected ask(): void {
    dispatch(new RBchongzh1Event());
  }

  protected get activity(): number {
    return TimeHdData.instance.getBol(this.kind);
  }

  protected override total(): TextRun[] {
    const { total } = RBchongzhData.instance;
    return [{ text: lang(1006351) }, { text: String(total), color: tint.gold }, { text: lang(1006352) }];
  }

  /**
   * No event of this kind means no rows, as `rewardsOf` then gives an empty list.
   */
  protected offers(): Offer[] {
    const rewards = RBchongzhData.instance;
    return rewards.rewardsOf(this.kind).map((goods) => ({
      goods,
      name: goods.name,
      can: CAN[rewards.stateOf(this.kind, goods)],
      count: this.count(goods),
    }));
  }

  protected count({ condition }: ShopVo): string {
    // A total above the condition is capped: with a condition of 300, a total of 120 gives 120/300
    // and a total of 500 gives 300/300.
    return `${Math.min(RBchongzhData.instance.total, condition)}/${condition}`;
  }

  protected override claim({ id }: ShopVo): void {
    // A second tap sends nothing while the first claim is still waiting for its reply.
    if (!Common.service.isWaiting(RmList.WAR_RBCHONGZHONEREWARD)) dispatch(new RBchongzh1Event1({ id }));
  }
}

/** Rewards for each single top-up. */
export class RBchongzh2 extends RBchongzh1 {
  protected override readonly kind = SINGLE;

  constructor() {
    super('liubei');
  }

  protected override ask(): void {
    dispatch(new RBchongzh2Event());
  }

  protected override total(): TextRun[] {
    return [];
  }

  protected override count(goods: ShopVo): string {
    return limitText(goods, RBchongzhData.instance.list[goods.id] ?? 0);
  }

  protected override claim({ id }: ShopVo): void {
    if (!Common.service.isWaiting(RmList.WAR_RBCHONGZHTWOREWARD)) dispatch(new RBchongzh2Event1({ id }));
  }
}
