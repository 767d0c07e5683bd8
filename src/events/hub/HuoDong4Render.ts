/*
 * Draws a pack and offers its hero's details on a tap. draw stores the hero found in the reward in
 * star, and actAt reads it later, so the tap matches what was last drawn. The state in can selects
 * between the claim button and the price button, and also what the latter says.
 */
import { Can, type GoodsOffer } from '../../activity/offers/Offer';
import { OfferCell } from '../../activity/offers/OfferCell';
import { withPanel } from '../../core/panels';
import { UnitVo } from '../../core/tables/UnitVo';
import type { DisplayObject, Parts } from '../../engine';
import { showCost, showPrice } from '../../shop/realMoney';
import { thingsOf } from '../../ui/cells/things';
import { showRewards } from '../../ui/rewards';
import { showBadge } from './badge';
import { HuoDong4RenderSkin } from './skins';

const PRICE = 1004809;

export interface HuoDong4Render extends Parts<typeof HuoDong4RenderSkin> {}

/** A pack with its hero. A tap on the hero shows their details. */
export class HuoDong4Render extends OfferCell<GoodsOffer> {
  static override readonly skin = HuoDong4RenderSkin;

  private star: UnitVo | undefined;

  constructor() {
    super();
    this.hero.touchEnabled = true;
  }

  override actAt(target: DisplayObject): (() => void) | undefined {
    // The local copy keeps the handler on the hero that was shown at the time of the tap.
    const { star } = this;
    if (star && this.hero.contains(target)) return () => withPanel('RoleTip', (tip) => tip.show(star));
    return super.actAt(target);
  }

  protected override draw({ goods, name, reward, can, count = '', label = '' }: GoodsOffer): void {
    const things = thingsOf(reward);
    // The last hero wins if a pack holds several. Without one, star is undefined and the picture
    // of the goods stands in.
    this.star = things.filter((thing) => thing instanceof UnitVo).pop();
    this.bg.source = `232_json.stage${this.colour}`;
    this.hero.source = this.star ? `${this.star.pic}_l` : '';
    this.pic.source = this.star ? '' : `${goods.pic}_png`;
    this.nameLb.text = name;
    showRewards(this.list, things);
    this.num.text = count;
    showBadge(this.zhk, goods);
    this.btn0.visible = can === Can.claim;
    this.btn.visible = !this.btn0.visible;
    // In states other than buy, exchange and claim the button stays visible but disabled, with the
    // offer's label as its text.
    this.btn.enabled = can === Can.buy || can === Can.exchange;
    this.btn.xb.visible = false;
    if (can === Can.buy) showPrice(this.btn, goods.rmb, PRICE);
    else if (can === Can.exchange) showCost(this.btn, goods);
    else this.btn.label = label;
  }
}
