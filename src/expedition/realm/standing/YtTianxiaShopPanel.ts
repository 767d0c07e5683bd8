/*
 * Shows the packs of one shop as offers to buy or claim. Opening the panel draws what ShopData
 * already holds and then asks for the shop, and later changes to the shop or to activities draw
 * the list again. Taps are heard once on the list and passed to the row that was hit.
 */
import { ActivityData, Step } from '../../../activity/ActivityData';
import { exchangeOffer, type Offer, packOffer } from '../../../activity/offers/Offer';
import { OfferRow } from '../../../activity/offers/OfferRow';
import { stepOf } from '../../../activity/owners';
import { hear } from '../../../core/mvc/life';
import { ShopHallDefinition } from '../../../core/tables/ShopHallDefinition';
import { closest, type Parts } from '../../../engine';
import { askShop } from '../../../shop/askShop';
import { chooseHowMany } from '../../../shop/buying';
import { ShopData } from '../../../shop/ShopData';
import { ShopDefinition, type ShopVo } from '../../../shop/ShopDefinition';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { pointBelow } from '../../../ui/moreBelow';
import { showRecords } from '../../../ui/records';
import { YtTianxiaShopPanelSkin } from './skins';

const PACKS = 283;

/** Packs with a `price` cost gold, others real money. A pack that is paid for can be claimed, whatever its price. */
const offerOf = (goods: ShopVo): Offer =>
  goods.price && stepOf(goods) !== Step.waits ? exchangeOffer(goods, chooseHowMany) : packOffer(goods);

/**
 * Merges with the class below, which gives it the skin's parts, such as list, bar and lb, as typed
 * members.
 */
export interface YtTianxiaShopPanel extends Parts<typeof YtTianxiaShopPanelSkin> {}

/** Packs for the campaign, for real money and for gold. */
export class YtTianxiaShopPanel extends UIComponent {
  static override readonly skin = YtTianxiaShopPanelSkin;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.touchThrough = true;
    this.list.cellClass = OfferRow;
    this.lb.text = ShopHallDefinition.instance.row(PACKS).intro;
    pointBelow(this.bar);
    this.list.on('tap', ({ target, handled }) => {
      // A tap that something else has handled is skipped, so that it does not act twice. Taps
      // outside a row, or where the row has no action, do nothing.
      if (!handled) closest(target, OfferRow)?.actAt(target)?.();
    });
    hear(this, ActivityData.instance, 'update', this.showPacks);
    hear(this, ShopData.instance, 'update', this.showPacks);
    hear(this, ShopData.instance, 'changeUpdate', this.showPacks);
  }

  override create(): void {
    super.create();
    // Scrolling back belongs here and not in showPacks, which also runs after a purchase and would
    // then throw the player back to the top.
    this.bar.scrollV = 0;
    this.showPacks();
    askShop(PACKS);
  }

  /**
   * Builds the offers anew each time, because their kind can change: a pack with price 100 is an
   * exchange offer until its step is Step.waits, and a pack offer from then on.
   */
  private showPacks(): void {
    showRecords(this.list, ShopDefinition.instance.getShopBuyType(PACKS).map(offerOf), this.none);
  }
}
