import type { ShopVo } from '../../core/tables/ShopDefinition';
import { lang } from '../../core/text/lang';
import { HuoDongData } from '../../events/panels/HuoDongData';
import { limitText } from '../../shop/prices';
import { Pack, packState } from '../../shop/realMoney';
import { ShopData } from '../../shop/ShopData';

/** What the player can do about something that an event offers. */
export enum Can {
  buy,
  /** He pays with what he has. */
  exchange,
  claim,
  /** Nothing but top up: he has not reached it. */
  topUp,
  /** Nothing yet; the note says why. */
  wait,
  soldOut,
  /** He has had it. */
  nothing,
}

/** Something that an event sells or gives, as the player sees it. */
export interface Offer {
  goods: ShopVo;
  name: string;
  can: Can;
  /** How often he may have it, or how far he is. */
  count?: string;
  /** How far he is, for a bar. */
  reached?: number;
  needed?: number;
  note?: string;
  /** Other goods can be had in its place. */
  hasOthers?: boolean;
}

const BY_STATE = { [Pack.buy]: Can.buy, [Pack.claim]: Can.claim, [Pack.soldOut]: Can.soldOut };

/** A pack for real money. `bought` is how many of it count against its limit. */
export function packOffer(goods: ShopVo, bought = HuoDongData.instance.getState(goods)): Offer {
  return {
    goods,
    name: goods.intro || goods.name,
    can: BY_STATE[packState(goods, bought)],
    count: limitText(goods, bought),
  };
}

const NEEDS_VIP = 1004640;

/** Goods for what the player has. */
export function exchangeOffer(goods: ShopVo): Offer {
  const name = goods.intro || goods.name;
  return {
    goods,
    name: goods.vip > 0 ? `${name}  ${lang(NEEDS_VIP, goods.vip)}` : name,
    can: ShopData.instance.left(goods) > 0 ? Can.exchange : Can.soldOut,
    count: limitText(goods),
  };
}
