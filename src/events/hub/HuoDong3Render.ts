/*
 * Draws one cell of the token shop and decides what a tap on it does. Both draw and actAt take
 * only the first thing of the reward, so the picture and the details behind it belong together. A
 * hero is shown as a figure, any other thing in the small list. The price comes last, because it
 * restyles the button according to what the player holds and his VIP level.
 */
import { Can, type GoodsOffer } from '../../activity/offers/Offer';
import { OfferCell } from '../../activity/offers/OfferCell';
import { Common } from '../../core/Common';
import { UnitVo } from '../../core/tables/UnitVo';
import { lang } from '../../core/text/lang';
import type { DisplayObject, Parts } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { priceOf } from '../../shop/prices';
import { showCost } from '../../shop/realMoney';
import { thingsOf } from '../../ui/cells/things';
import { isHeld } from '../../ui/holdings';
import { tint } from '../../ui/kit';
import { fitText } from '../../ui/placing';
import { ShowRewardPanel } from '../../ui/popups/ShowRewardPanel';
import { showRewards } from '../../ui/rewards';
import { showBadge } from './badge';
import { HuoDong3RenderSkin } from './skins';

const NEEDS_VIP = 1005312;

export interface HuoDong3Render extends Parts<typeof HuoDong3RenderSkin> {}

/** Goods for event tokens: an item or a hero. A tap on the hero shows their details. */
export class HuoDong3Render extends OfferCell<GoodsOffer> {
  static override readonly skin = HuoDong3RenderSkin;

  constructor() {
    super();
    // actAt compares the tapped object with the figure, so the figure has to take touches itself.
    this.hero.touchEnabled = true;
  }

  override actAt(target: DisplayObject): (() => void) | undefined {
    const [thing] = thingsOf(this.vo?.reward);
    if (this.hero.contains(target)) return () => ShowRewardPanel.instance.show(thing);
    return super.actAt(target);
  }

  protected override draw({ goods, reward, can, count = '' }: GoodsOffer): void {
    const [thing] = thingsOf(reward);
    const isHero = thing instanceof UnitVo;
    const isSoldOut = can === Can.soldOut;
    this.bg.source = `232_json.goods${this.colour}`;
    this.nameLb.text = thing?.name ?? '';
    this.nameLb.color = Common.config.getColor(thing?.quality ?? 0);
    fitText(this.nameLb, 22, 16);
    this.hero.source = isHero ? `${thing.pic}_l` : '';
    // The list is emptied for a hero and the figure for an item, so a redrawn cell shows just one
    // of them.
    showRewards(this.list, thing && !isHero ? [thing] : []);
    this.num.text = isSoldOut ? '' : count;
    showBadge(this.zhk, goods);
    this.sold.visible = isSoldOut;
    this.btn.visible = !isSoldOut;
    this.drawPrice(goods);
  }

  private drawPrice(goods: GoodsOffer['goods']): void {
    // Has to run first, since the lines below wrap or replace the label that it sets.
    showCost(this.btn, goods);
    if (!isHeld(priceOf(goods))) {
      this.btn.label = [{ text: this.btn.label, color: tint.lack }];
      // Red text would be unreadable on the red button.
      this.btn.icon = 'btn_json.ink';
    }
    // The VIP rule outranks the price. Goods for VIP 3 show the needed level to a player with VIP
    // 2 and keep their price for one with VIP 3.
    if (goods.vip <= RoleData.instance.vip) return;
    this.btn.xb.visible = false;
    this.btn.label = lang(NEEDS_VIP, goods.vip);
  }
}
