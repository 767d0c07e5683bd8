/*
 * Sells goods for renown and shows the season's total above them. Two sources are at work: locks
 * compare with the renown in RoleData, while the total comes from the ranking data. A change of
 * renown therefore both asks for the ranking again and refreshes the cells.
 */
import { hear, watch } from '../../../core/mvc/life';
import { lang } from '../../../core/text/lang';
import { Button, closest, type Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { askShop } from '../../../shop/askShop';
import { chooseHowMany } from '../../../shop/buying';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { showGoods } from '../../../shop/showGoods';
import { UnlockCell } from '../../../shop/UnlockCell';
import { askRanking } from '../../../social/rankings/askRanking';
import { PaiHangData, Ranking } from '../../../social/rankings/PaiHangData';
import { AutoUtil } from '../../../ui/AutoUtil';
import { BossRWRender } from '../../../ui/cells/BossRWRender';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { pointBelow } from '../../../ui/moreBelow';
import { ShowRewardPanel } from '../../../ui/popups/ShowRewardPanel';
import { renownOfSeason } from './ranking';
import { YtTianxiaShopPanel1Skin } from './skins';

const SHOP = 6;
const [TOTAL, UNLOCKED_AT] = [1009361, 1009360];
/** The texts for limits by `buy_type`: none, for a day, in all, for a week, and for a month. */
const LIMITS = [0, 1009326, 1009332, 1009327, 1009328];

/** Goods for renown. They are locked until the player has enough of it. */
export class YtTianxiaShopRender1 extends UnlockCell {
  protected override readonly words = [1009325, 1009330] as const;

  /**
   * Returning undefined means unlocked. With a condition of 500, a renown of 500 is enough, and
   * 499 gives the text with the amount needed.
   */
  protected override lock({ condition }: ShopVo): string | undefined {
    if (condition <= RoleData.instance.renown) return undefined;
    return lang(UNLOCKED_AT, AutoUtil.getNumberStr(condition));
  }

  /**
   * Type 0 has 0 in LIMITS and so gives an empty text, as does a type beyond the table. For type 1
   * with 2 of 5 bought, the daily text is followed by "2/5".
   */
  protected override limit(goods: ShopVo): string {
    const text = LIMITS[goods.buy_type];
    return text ? `${lang(text)}${ShopData.instance.bought(goods)}/${goods.buy_number}` : '';
  }
}

export interface YtTianxiaShopPanel1 extends Parts<typeof YtTianxiaShopPanel1Skin> {}

/** The shop where the player pays with renown. */
export class YtTianxiaShopPanel1 extends UIComponent {
  static override readonly skin = YtTianxiaShopPanel1Skin;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.touchThrough = true;
    this.list.cellClass = YtTianxiaShopRender1;
    pointBelow(this.bar);
    // A reward cell lies inside a goods cell, so a tap on it finds both. The reward is tested
    // first and opens its details. Otherwise only a tap on a button buys, and the rest of the cell
    // does nothing.
    this.list.on('tap', ({ target }) => {
      const goods = closest(target, YtTianxiaShopRender1)?.vo;
      const thing = closest(target, BossRWRender)?.vo;
      if (thing) ShowRewardPanel.instance.show(thing);
      else if (goods && closest(target, Button)) chooseHowMany(goods, 'renown');
    });
    hear(this, ShopData.instance, 'update', this.showGoods);
    // Here the cells are only refreshed in place, whereas update sets the goods of the list again.
    hear(this, ShopData.instance, 'changeUpdate', () => this.list.refresh());
    watch(this, PaiHangData.instance, 'update', () => {
      this.lb.text = `${lang(TOTAL)}${AutoUtil.getNumberStr(renownOfSeason())}`;
    });
    hear(this, RoleData.instance, 'renown', () => {
      // The total above the list is not derived from this renown, so it has to be asked for.
      askRanking(Ranking.realm);
      this.list.refresh();
    });
  }

  /**
   * Goods already known appear at once, before the shop and the ranking are asked for. The list
   * starts at the top on each opening.
   */
  override create(): void {
    super.create();
    this.bar.scrollV = 0;
    this.showGoods();
    askShop(SHOP);
    askRanking(Ranking.realm);
  }

  private showGoods(): void {
    // The bare name is the imported function, not this method, so there is no recursion.
    showGoods(this.list, SHOP, this.none);
  }
}
