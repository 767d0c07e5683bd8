import { num, record, text } from './record';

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
