import { Channel } from '../core/boot/Channel';
import { ConfigManager } from '../core/boot/ConfigManager';
import { page } from '../core/boot/page';
import { tuning, tuningText } from '../core/tables/ConfigDefinition';
import { type Key, table } from '../core/tables/Definition';
import { FunVo } from '../core/tables/FunVo';
import { num, record, text } from '../core/tables/record';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { RoleData } from '../heroes/RoleData';

/** Goods that a shop or an event sells or gives away. */
export class ShopVo extends record({
  id: num(),
  shopId: num('shop_id'),
  reward: text(),
  /** The period of the limit `buy_number`: 0 no limit, 1 a day, 2 for ever, 3 a week, 4 a month. */
  buy_type: num(),
  buy_number: num(),
  sort: num(),
  /** VIP level needed to buy. */
  vip: num(),
  intro: text(),
  intro2: text(),
  pic: text(),
  /** The first entry is the currency with the amount. */
  price: text(),
  add_reward: text(),
  /** Price in real money. */
  rmb: num(),
  /** Percent of the price that the player pays. 0 means no discount. */
  discount: num(),
  weight: num(),
  /** Not 0: the goods are part of random offers. */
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
  /** The edition that sells the goods. 0 means all. */
  tw_client: num(),
  dace_pid: num(),
  tw_pid: text(),
  ios_pid: text(),
  /** 1: sold for a limited time. */
  sell_type: num(),
  /** Amount that the player gets for a payment. */
  pay_give: num(),
  function_id: num(),
  lord_level: num(),
}) {}

/** This shop, and shops of these kinds, keep their goods in the order of the table. */
const ORDERED_SHOP = 27;
const ORDERED_KINDS = [26, 28, 18];

/** Highest price in money that some app stores allow. */
export const HIGHEST_PRICE = 648;

/** The `tw_client` of the goods that each app store of the Japanese edition shows. */
const STORE_VARIANT: Record<string, number> = { G: 3, M: 4 };
const APP_VARIANT = 5;

/** Tuning values: the goods whose limits the monthly card raises, and by how many. */
const CARD_ROWS = 413;
const CARD_BONUS = 414;

/** The goods of all shops and events, and whether the player may see them. */
export class ShopDefinition extends table('shop_list', ShopVo, 'id') {
  declare static readonly instance: ShopDefinition;

  /** Whether the player has the monthly card that raises some limits. `WelfareData` sets it. */
  static hasCard = (): boolean => false;

  /** The original limits from the table. With a monthly card, `buy_number` of a record can be higher. */
  private readonly limits: Record<Key, number> = {};

  protected override add(vo: ShopVo): void {
    super.add(vo);
    this.limits[vo.id] = vo.buy_number;
  }

  override getVo(id: Key): ShopVo {
    return this.withCard(super.getVo(id));
  }

  /** The goods of a shop that this player may see. These are the stored records, not copies. */
  getShopBuyType(shopId: Key): ShopVo[] {
    const shop = Number(shopId);
    const goods = this.by('shopId', shop).filter((vo) => inEdition(vo) && mayBuy(vo));
    const halls = ShopHallDefinition.instance;
    const ordered =
      shop === ORDERED_SHOP || ORDERED_KINDS.some((kind) => halls.getShopBuyType(kind).includes(shop));
    return this.shown(goods, ordered);
  }

  /** Like `getShopBuyType`, but only the goods of one group, and in every edition. */
  getShopBuyType1(shopId: Key, group: Key): ShopVo[] {
    const shop = Number(shopId);
    const goods = this.by('shopId', shop).filter((vo) => vo.group === Number(group) && mayBuy(vo));
    return this.shown(goods, shop === ORDERED_SHOP);
  }

  private shown(goods: ShopVo[], ordered: boolean): ShopVo[] {
    for (const vo of goods) this.withCard(vo);
    // Goods without a `sort` come last, in the order of the table.
    return ordered ? goods : goods.sort((a, b) => b.sort - a.sort || a.id - b.id);
  }

  /** Raises the limit of some goods if the player has the monthly card. */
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

/** Whether the player meets both conditions of the goods: function and level. */
function mayBuy(vo: ShopVo): boolean {
  return FunVo.isOpen(vo.function_id) && RoleData.instance.level >= vo.lord_level;
}
