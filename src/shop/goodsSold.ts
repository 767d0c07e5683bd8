import { offered } from '../core/features';
import { ShopData } from './ShopData';
import { ShopDefinition, type ShopVo } from './ShopDefinition';
import type { ShopReply } from './ShopEvents';

declare module '../core/features' {
  interface Feature {
    /** For shops that sell only some of their goods: picks them, given the server's reply. The key is the shop id. */
    shopGoods?: Readonly<Record<number, (reply: ShopReply) => readonly ShopVo[]>>;
  }
}

/** The goods that a shop sells according to the server's reply: a random offer, or its goods from the table. */
export function goodsIn(reply: ShopReply): readonly ShopVo[] {
  const shopId = Number(reply.shopId);
  const catalogue = ShopDefinition.instance;
  if (reply.goodsInfo?.length)
    return reply.goodsInfo.map((id) => Object.assign(catalogue.getVo(id), { shopId }));
  return offered('shopGoods')[shopId]?.(reply) ?? catalogue.getShopBuyType(shopId);
}

/** The goods that a shop sells. Before its first reply has arrived, they are taken from the table. */
export function goodsSold(shopId: number): readonly ShopVo[] {
  const shops = ShopData.instance;
  return shops.replyOf(shopId) ? shops.goodsOf(shopId) : goodsIn({ shopId });
}
