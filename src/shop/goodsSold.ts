import { offered } from '../core/features';
import { ShopData } from './ShopData';
import { ShopDefinition, type ShopVo } from './ShopDefinition';
import type { ShopReply } from './ShopEvents';

declare module '../core/features' {
  interface Feature {
    /** Shops that sell only some of their goods, and which: by the shop's id, when its answer has come. */
    shopGoods?: Readonly<Record<number, (reply: ShopReply) => readonly ShopVo[]>>;
  }
}

/** What a shop sells by its answer: the pieces that were drawn for it, or those of the catalogue. */
export function goodsIn(reply: ShopReply): readonly ShopVo[] {
  const shopId = Number(reply.shopId);
  const catalogue = ShopDefinition.instance;
  if (reply.goodsInfo?.length)
    return reply.goodsInfo.map((id) => Object.assign(catalogue.getVo(id), { shopId }));
  return offered('shopGoods')[shopId]?.(reply) ?? catalogue.getShopBuyType(shopId);
}

/** What a shop sells, also while its first answer is on the way: the player sees what there is. */
export function goodsSold(shopId: number): readonly ShopVo[] {
  const shops = ShopData.instance;
  return shops.replyOf(shopId) ? shops.goodsOf(shopId) : goodsIn({ shopId });
}
