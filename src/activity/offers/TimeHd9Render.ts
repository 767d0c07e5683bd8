import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { ShopData } from '../../shop/ShopData';
import { BossRWRender } from '../../ui/cells/BossRWRender';
import { showRewards } from '../../ui/rewards';
import { Can, type GoodsOffer } from './Offer';
import { OfferCell } from './OfferCell';
import { TimeHd9RenderSkin } from './skins';

/** Text for each kind of limit (`buy_type`): per day, in total, per week, per month. */
const LIMITS = [0, 1006365, 1006366, 1006370, 1006371];

export interface TimeHd9Render extends Parts<typeof TimeHd9RenderSkin> {}

/** An exchange. It shows everything that the player gives and gets. */
export class TimeHd9Render extends OfferCell<GoodsOffer> {
  static override readonly skin = TimeHd9RenderSkin;

  protected readonly priceCell: new () => BossRWRender = BossRWRender;
  protected readonly rewardCell: new () => BossRWRender = BossRWRender;

  protected override draw({ goods, can, name }: GoodsOffer): void {
    const limit = LIMITS[goods.buy_type];
    this.bg.source = `247_json.card${this.colour}`;
    this.num.text = limit ? lang(limit, ShopData.instance.bought(goods), goods.buy_number) : name;
    showRewards(this.list, goods.price, this.priceCell);
    showRewards(this.list0, goods.reward, this.rewardCell);
    this.btn.visible = can === Can.exchange;
    this.img.visible = can === Can.soldOut;
    this.lb.visible = can === Can.wait;
  }
}
