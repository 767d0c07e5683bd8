import { Channel } from '../core/boot/Channel';
import { ConfigManager } from '../core/boot/ConfigManager';
import { page } from '../core/boot/page';
import { tuning, tuningText } from '../core/tables/ConfigDefinition';
import { type Key, table } from '../core/tables/Definition';
import { FunVo } from '../core/tables/FunVo';
import { num, record, text } from '../core/tables/record';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { RoleData } from '../heroes/RoleData';

/** Something that a shop, a gift pack or an event sells or grants. */
export class ShopVo extends record({
  id: num(),
  shopId: num('shop_id'),
  reward: text(),
  /** The limit of `buy_number` counts: 0 not at all, 1 a day, 2 for ever, 3 a week, 4 a month. */
  buy_type: num(),
  buy_number: num(),
  sort: num(),
  /** VIP level needed to buy. */
  vip: num(),
  intro: text(),
  intro2: text(),
  pic: text(),
  /** Its first entry is the currency and the amount. */
  price: text(),
  add_reward: text(),
  /** Price in real money. */
  rmb: num(),
  /** Percent of the price to pay; 0 for no discount. */
  discount: num(),
  weight: num(),
  /** Not 0: offered at random. */
  random: num(),
  group: num(),
  rate: num(),
  condition: num(),
  vip_exp: num(),
  card: num(),
  name: text(),
  tab: num(),
  tab_name: text(),
  tab_pic: text(),
  pic2: text(),
  label_id: num(),
  /** 0: for every edition. */
  tw_client: num(),
  dace_pid: num(),
  tw_pid: text(),
  ios_pid: text(),
  /** 1: sold for a limited time. */
  sell_type: num(),
  /** Amount given with a payment. */
  pay_give: num(),
  function_id: num(),
  lord_level: num(),
}) {}

/** This shop, and those of these kinds, keep their goods in the order of the table. */
const ORDERED_SHOP = 27;
const ORDERED_KINDS = [26, 28, 18];

/** The dearest pack that some stores let the client offer. */
const HIGHEST_PRICE = 648;

/** Which variants of its goods a store of the Japanese edition shows. */
const STORE_VARIANT: Record<string, number> = { G: 3, M: 4 };
const APP_VARIANT = 5;

const CARD_ROWS = 413;
const CARD_BONUS = 414;

/** What every shop and event sells, and who may see it. */
export class ShopDefinition extends table('shop_list', ShopVo, 'id') {
  declare static readonly instance: ShopDefinition;

  /** Whether the player holds the monthly card that lets him buy more. `WelfareData` tells. */
  static hasCard = (): boolean => false;

  /** Limits as the table has them: a monthly card raises those of the records. */
  private readonly limits: Record<Key, number> = {};

  protected override add(vo: ShopVo): void {
    super.add(vo);
    this.limits[vo.id] = vo.buy_number;
  }

  override getVo(id: Key): ShopVo {
    return this.withCard(super.getVo(id));
  }

  /** The goods of a shop that this player may see here. They are the stored records. */
  getShopBuyType(shopId: Key): ShopVo[] {
    const shop = Number(shopId);
    const goods = this.by('shopId', shop).filter((vo) => inEdition(vo) && mayBuy(vo));
    const halls = ShopHallDefinition.instance;
    const ordered =
      shop === ORDERED_SHOP || ORDERED_KINDS.some((kind) => halls.getShopBuyType(kind).includes(shop));
    return this.shown(goods, ordered);
  }

  /** Those of one group. */
  getShopBuyType1(shopId: Key, group: Key): ShopVo[] {
    const shop = Number(shopId);
    const goods = this.by('shopId', shop).filter((vo) => vo.group === Number(group) && mayBuy(vo));
    return this.shown(goods, shop === ORDERED_SHOP);
  }

  private shown(goods: ShopVo[], ordered: boolean): ShopVo[] {
    for (const vo of goods) this.withCard(vo);
    // Goods without a place of their own come last, in the order of the table.
    return ordered ? goods : goods.sort((a, b) => b.sort - a.sort || a.id - b.id);
  }

  /** The owner of a monthly card may buy some things more often. */
  private withCard(vo: ShopVo): ShopVo {
    vo.buy_number = this.limits[vo.id] ?? vo.buy_number;
    if (vo.buy_type === 0 || !ShopDefinition.hasCard()) return vo;
    const rows = tuningText(CARD_ROWS).split(/\D+/);
    if (rows.includes(String(vo.id))) vo.buy_number += tuning(CARD_BONUS);
    return vo;
  }
}

function inEdition(vo: ShopVo): boolean {
  if ((Channel.VERSION(Channel.PF_TARN_PLUME) || Channel.is_sh) && vo.rmb > HIGHEST_PRICE) return false;
  if (!(vo.tw_client > 0)) return true;
  if (Channel.VERSION(Channel.PF_CALDER))
    return vo.tw_client === Number(ConfigManager.instance.getConfig('tw_client'));
  return !Channel.is_jp || inJapaneseStore(vo.tw_client);
}

function inJapaneseStore(variant: number): boolean {
  const store = page.JPpf ?? '';
  return (
    Number(store) === variant || STORE_VARIANT[store] === variant || (!page.isH5 && variant === APP_VARIANT)
  );
}

/** Both gates must be open, as far as the row names them. */
function mayBuy(vo: ShopVo): boolean {
  return FunVo.isOpen(vo.function_id) && RoleData.instance.level >= vo.lord_level;
}
