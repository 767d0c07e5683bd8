/*
 * Draws one pack: its title, contents, limit and a button that states the price or why it can't be
 * bought. Taps are handled by `GoodsPage`, which tells `more` from the other buttons.
 */
import { Channel } from '../../core/boot/Channel';
import { lang } from '../../core/text/lang';
import type { Parts } from '../../engine';
import { showBadge } from '../../events/hub/badge';
import { RoleData } from '../../heroes/RoleData';
import { ListRenderer } from '../../ui/cells/ListRenderer';
import { showRewards } from '../../ui/rewards';
import { limitText } from '../prices';
import { showCost, showPrice } from '../realMoney';
import { ShopData } from '../ShopData';
import type { ShopVo } from '../ShopDefinition';
import { PackRowSkin } from './skins';

/** Text ids: the word for money, and the word that some editions show instead. */
const [MONEY, COINS] = [1004645, 1004646];
const SOLD_OUT = 1005319;
const NEEDS_VIP = 1005312;

export interface PackRow extends Parts<typeof PackRowSkin> {}

/** A pack with its contents, for real money or an in-game currency. */
export class PackRow extends ListRenderer<ShopVo> {
  static override readonly skin = PackRowSkin;

  protected override draw(goods: ShopVo): void {
    // The replacement works on a new string, so the shop table keeps its own wording.
    const intro = Channel.isOtherCurrency() ? goods.intro.replaceAll(lang(MONEY), lang(COINS)) : goods.intro;
    this.lb.text = goods.name || intro;
    // Without a name the intro itself is the title, so there is nothing more to open.
    this.more.visible = !!goods.name && !!intro;
    // Needs the title set above, because `textWidth` measures the current text.
    this.more.x = this.lb.x + this.lb.textWidth + 10;
    showRewards(this.list, goods.reward);
    showBadge(this.zhk, goods);
    this.num.text = limitText(goods);
    this.btn.enabled = ShopData.instance.left(goods) > 0;
    // Reset on each draw, since a row can be drawn again for other goods.
    this.btn.xb.visible = false;
    // The first match wins: a sold out pack says so even if the player's VIP level is also too
    // low.
    if (!this.btn.enabled) this.btn.label = lang(SOLD_OUT);
    else if (goods.vip > RoleData.instance.vip) this.btn.label = lang(NEEDS_VIP, goods.vip);
    else if (goods.rmb > 0) showPrice(this.btn, goods.rmb);
    else showCost(this.btn, goods);
  }
}
