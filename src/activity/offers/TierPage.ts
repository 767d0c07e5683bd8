import { ShopDefinition, type ShopVo } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import { AutoUtil } from '../../core/util/AutoUtil';
import type { TextRun } from '../../engine';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { tint } from '../../ui/kit';
import { type Activity, ActivityData } from '../ActivityData';
import { Can, type Offer } from './Offer';
import { type Look, OfferPage } from './OfferPage';

/** What one event with steps says about itself. */
export interface Tiers extends Look {
  activity(): number;
  /** How far the player is. The `condition` of a step says how far he must be. */
  reached(activity: Activity): number;
  /** "You have reached {1}", and how much that is when it is not what counts for the steps. */
  total: number;
  shown?(activity: Activity): number;
  /** What stands at a step that is not reached. Without it there is a button that leads to the recharge shop. */
  wait?: number;
  /** The steps, where they are not all goods of the activity. */
  steps?(id: number, activity: Activity | undefined): ShopVo[];
  intro?(text: string): string;
}

/** An event that rewards each step on the player's way. */
export class TierPage extends OfferPage {
  constructor(private readonly event: Tiers) {
    super(event);
  }

  protected get activity(): number {
    return this.event.activity();
  }

  private get state(): Activity | undefined {
    return ActivityData.instance.actList[this.activity] ?? undefined;
  }

  protected override total(): TextRun[] {
    const { total, reached, shown = reached } = this.event;
    if (!this.state) return [];
    const amount = AutoUtil.getNumberStr1(shown(this.state));
    const [before = '', after = ''] = lang(total, '\n').split('\n');
    return [{ text: before }, { text: amount, color: tint.gold }, { text: after }];
  }

  protected override intro({ intro }: { intro: string }): string {
    return this.event.intro?.(intro) ?? intro;
  }

  protected offers(): Offer[] {
    const { steps, reached } = this.event;
    const { activity, state } = this;
    const all = steps?.(activity, state) ?? ShopDefinition.instance.getShopBuyType(activity);
    const far = state ? reached(state) : 0;
    return all.map((goods) => this.offer(goods, far));
  }

  private offer(goods: ShopVo, far: number): Offer {
    const { wait } = this.event;
    const needed = goods.condition;
    const state = HuoDongData.instance.getState2(goods);
    const step = { goods, name: goods.intro || goods.name };
    if (state === 1) return { ...step, can: Can.nothing };
    if (state === 0 || needed <= far) return { ...step, can: Can.claim };
    const progress = { count: `${far}/${needed}`, reached: far, needed };
    if (!wait) return { ...step, ...progress, can: Can.topUp };
    return { ...step, ...progress, can: Can.wait, note: lang(wait) };
  }
}
