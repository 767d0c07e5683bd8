import { Can, type GoodsOffer, oncePack } from '../../activity/offers/Offer';
import { lang } from '../../core/text/lang';
import { RoleData } from '../../heroes/RoleData';
import type { ShopVo } from '../../shop/ShopDefinition';

const FROM_LEVEL = 1004860;

/** The offer for a level gift, which is sold from that level on. */
export function levelGift(goods: ShopVo): GoodsOffer {
  const offer = oncePack(goods);
  const isOpen = RoleData.instance.level >= goods.group;
  return isOpen ? offer : { ...offer, can: Can.wait, note: lang(FROM_LEVEL, goods.group) };
}
