/*
 * Shows the goods of one shop as a row of cells and puts one of them on stage with its figure or
 * picture, contents, price and limit. A tap on a cell stores its id in `selected` and redraws
 * through `show`; changes in the shop or activity data lead to the same method, so cells and stage
 * stay in step. `create` clears the selection and draws what is already known before it asks for
 * the shop. It expects the parts of the skin to exist by then.
 */
import { hear } from '../../../core/mvc/life';
import { lang } from '../../../core/text/lang';
import type { Parts } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { askShop } from '../../../shop/askShop';
import { buyOne } from '../../../shop/buying';
import { goodsSold } from '../../../shop/goodsSold';
import { canBuy, priceOf } from '../../../shop/prices';
import { showCost } from '../../../shop/realMoney';
import { ShopData } from '../../../shop/ShopData';
import type { ShopVo } from '../../../shop/ShopDefinition';
import { ListRenderer } from '../../../ui/cells/ListRenderer';
import { amountOf, iconOf, thingsOf } from '../../../ui/cells/things';
import { UIComponent } from '../../../ui/managers/UIComponent';
import { onRecordTap, showRecords } from '../../../ui/records';
import { showRewards } from '../../../ui/rewards';
import { ActivityData } from '../../ActivityData';
import { showFace } from '../../offers/face';
import type { EventRow } from '../../offers/kinds';
import { TimeHdData } from '../../TimeHdData';
import { TimeHd2RenderSkin, TimeHd2Skin } from './skins';

const SHOP = 30;
const NAMES = 1006309;
const FIRST_GOODS = 5200;
const SOLD_OUT = 1004627;
/** Values of `sort`: goods whose figure has a ring of light, and goods that are shown as a picture. */
const [RADIANT, PICTURE] = [1, 3];
const AURA = 'juexingtexiao5';

/**
 * Names and pictures are numbered from the first id: goods 5203 get number 3, hence text 1006312,
 * tile3 and picture 247_2_3. Goods 5207 get number 7 and, as 7 % 5 is 2, tile2.
 */
const numberOf = ({ id }: ShopVo) => id - FIRST_GOODS;

interface Choice {
  goods: ShopVo;
  isSelected: boolean;
}

export interface TimeHd2Render extends Parts<typeof TimeHd2RenderSkin> {}

/** One of the goods in the selection list. */
export class TimeHd2Render extends ListRenderer<Choice> {
  static override readonly skin = TimeHd2RenderSkin;

  protected override draw({ goods, isSelected }: Choice): void {
    const [thing] = thingsOf(goods.reward);
    this.plate.source = `247_json.tile${numberOf(goods) % 5}`;
    this.bg.visible = isSelected;
    this.icon.source = thing ? iconOf(thing) : '';
    this.lb.text = lang(NAMES + numberOf(goods));
    this.pic.visible = canBuy(goods) && !TimeHdData.instance.isOver(SHOP);
  }
}

export interface TimeHd2 extends Parts<typeof TimeHd2Skin> {}

/** A showcase of a few valuable goods at a discount, one on stage at a time. */
export class TimeHd2 extends UIComponent {
  static override readonly skin = TimeHd2Skin;

  private selected = 0;

  constructor(private readonly event: EventRow) {
    super();
    this.list0.cellClass = TimeHd2Render;
  }

  protected override childrenCreated(): void {
    hear(this, ShopData.instance, ['update', 'changeUpdate'], this.show);
    hear(this, ActivityData.instance, 'update', this.show);
    onRecordTap(this.list0, ({ goods }: Choice) => this.select(goods.id));
    this.btn.on('tap', () => this.goods && buyOne(this.goods));
  }

  override create(): void {
    this.select(0);
    askShop(SHOP);
  }

  private get all(): ShopVo[] {
    // Sorts a copy, because `sort` works in place and would reorder the array that `goodsSold`
    // returned.
    return [...goodsSold(SHOP)].sort((a, b) => a.id - b.id);
  }

  /** The goods on stage. Until the player selects some, the first. */
  private get goods(): ShopVo | undefined {
    // A selected id that is no longer sold falls back to the first goods as well; with an empty
    // shop the result is undefined.
    return this.all.find(({ id }) => id === this.selected) ?? this.all[0];
  }

  private select(id: number): void {
    this.selected = id;
    this.show();
  }

  private show(): void {
    // Each getter calls `goodsSold` anew and the cells are compared by identity, so both calls
    // must yield the same objects or no cell is marked as selected.
    const { goods, all } = this;
    showFace(this, this.event, SHOP);
    showRecords(
      this.list0,
      all.map((one) => ({ goods: one, isSelected: one === goods })),
    );
    this.btn.visible = this.silk.visible = this.heng.visible = !!goods;
    if (!goods) return;
    this.pic.source = `247_json.247_2_${numberOf(goods)}`;
    this.note2.text = goods.name;
    showRewards(this.list, goods.reward);
    this.showStage(goods);
    this.showPrice(goods);
  }

  private showStage({ sort, pic, reward }: ShopVo): void {
    const [thing] = thingsOf(reward);
    this.bg.visible = sort === PICTURE;
    this.bg.source = thing ? iconOf(thing) : '';
    this.mc.show(sort === PICTURE ? '' : pic);
    this.aura.show(sort === RADIANT ? AURA : '');
  }

  private showPrice(goods: ShopVo): void {
    const price = priceOf(goods);
    this.note0.text = goods.intro;
    // The line is 5 longer than the text at either end and centred on it: with `note0` at 380 and
    // 220 wide, a text of 100 gives a width of 110 and an x of 435. The text must be set first,
    // since its width is read here.
    this.heng.width = this.note0.textWidth + 10;
    this.heng.x = this.note0.x + (this.note0.width - this.heng.width) / 2;
    this.note1.text = price
      ? [{ text: `${lang(1004631)} ` }, { text: `${amountOf(price)} ${price.name}` }]
      : '';
    const isLeft = ShopData.instance.left(goods) > 0;
    const { vip, buy_type, buy_number } = goods;
    const lacksVip = vip > RoleData.instance.vip;
    const limit = buy_type > 0 ? lang(1004638, ShopData.instance.bought(goods), buy_number) : '';
    // Sold-out goods show nothing here, a missing VIP level comes before the limit, and goods with
    // `buy_type` 0 have no limit to show.
    this.lb1.text = !isLeft ? '' : lacksVip ? lang(1004637, vip) : limit;
    this.btn.enabled = isLeft && !TimeHdData.instance.isOver(SHOP);
    showCost(this.btn, goods);
    if (isLeft) return;
    // Comes after `showCost`, so that the sold-out label is the last one written to the button.
    this.btn.xb.visible = false;
    this.btn.label = lang(SOLD_OUT);
  }
}
