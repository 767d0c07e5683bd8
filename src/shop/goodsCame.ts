import { panel, withPanel } from '../core/panels';
import { ShopHallDefinition } from '../core/tables/ShopHallDefinition';
import { HeroVo } from '../heroes/HeroVo';
import { RoleData } from '../heroes/RoleData';
import { HongDianData } from '../mainscreen/HongDianData';
import { type MarketShopVo, ShiChangData } from '../market/ShiChangData';
import { WelfareData } from '../tasks/welfare/WelfareData';
import { thingsOf } from '../ui/cells/things';
import { ShowRwPanel } from '../ui/popups/ShowRwPanel';
import { askShop } from './askShop';
import { ShopData } from './ShopData';
import { ShopDefinition, type ShopVo } from './ShopDefinition';
import type { ShopExchangeInfoEvent } from './ShopEvents';

/** The server's reply to a purchase. For shop 27 it is just the reward string. */
export type Purchased = string | { award?: string; marketShopVo?: MarketShopVo } | undefined;

interface Purchase {
  goods: ShopVo;
  count: number;
  /** The reward, if the server has sent it. */
  award: string;
}

/** Whether the shop belongs to the market: a stall or a supply shop. */
const isMarket = (shopId: number) => shopId >= 251 && shopId <= 260;

/** Buying these goods makes the next ones of the same shop available. */
const NEXT_IN_SHOP = 141;

type HandOver = (purchase: Purchase) => void;

/** Two ways to show the reward: in a popup, or as items that fly into the bag. */
const SHOWN: HandOver = ({ goods, count }) => ShowRwPanel.instance.show(goods.reward, count);
const FLOWN: HandOver = ({ goods, count }) =>
  panel('BagUseData')?.getRewardFromBack(thingsOf(goods.reward, count));

/** How each shop shows the reward. Rewards of shops that are missing here go into the bag without any display. */
const HANDED_OVER: Partial<Record<number, HandOver>> = {
  27: ({ award }) => {
    ShowRwPanel.instance.show(award);
    panel('EffectUtil')?.showEft('equipup_mc', 320, 470);
  },
  201: (purchase) => {
    const heroes = thingsOf(purchase.award).filter((thing) => thing instanceof HeroVo);
    if (heroes.length === 0) SHOWN(purchase);
    else withPanel('RecruitGetPanel', (reveal) => reveal.show(heroes.map(({ heroId }) => heroId)));
  },
  261: ({ award, count }) => {
    const { zbg_add } = RoleData.instance;
    // Experience that arrives after this reply is not known yet.
    const experience = zbg_add > 0 ? `;[zbg_exp:1:${zbg_add / count}]` : '';
    ShowRwPanel.instance.show(`${award}${experience}`, count);
  },
  285: (purchase) => {
    WelfareData.instance.welfare2Update++;
    SHOWN(purchase);
  },
};
for (const shop of [1, 2, 6, 8, 9, 24, 31, 95, 104, 124, 125, 126, 283]) HANDED_OVER[shop] = SHOWN;
for (const shop of [14, 17, 29, 30, 57, 58, 59, 60, 63]) HANDED_OVER[shop] = FLOWN;

/** Like `HANDED_OVER`, but for event shops, by the kind of their event. */
const EVENTS_HAND_OVER: Partial<Record<number, HandOver>> = {};
for (const kind of [75, 76, 77, 136, 137, 138, 139]) EVENTS_HAND_OVER[kind] = SHOWN;
for (const kind of [35, 44, 48, 60, 90, 91]) EVENTS_HAND_OVER[kind] = FLOWN;

function handOver(shopId: number, purchase: Purchase): void {
  const kind = ShopHallDefinition.instance.row(shopId).s_type;
  (HANDED_OVER[shopId] ?? EVENTS_HAND_OVER[kind])?.(purchase);
}

/** Counts a purchase and shows its reward to the player. */
export function goodsCame(
  { shopId, goodsId, num, targetPid }: ShopExchangeInfoEvent,
  reply: Purchased,
): void {
  const shop = ShopData.instance;
  // A shop may sell goods that belong to another shop in the table.
  const goods = Object.assign(ShopDefinition.instance.getVo(goodsId), { shopId });
  const award = (typeof reply === 'string' ? reply : reply?.award) ?? '';
  if (isMarket(shopId)) {
    const stall = typeof reply === 'object' ? reply.marketShopVo : undefined;
    if (goods.random) shop.changeBuySingle(goods, num);
    ShiChangData.instance.takeStall(targetPid, stall);
    ShowRwPanel.instance.show(award);
    return;
  }
  shop.changeBuySingle(goods, num);
  handOver(shopId, { goods, count: num, award });
  if (goodsId === NEXT_IN_SHOP) askShop(shopId);
  HongDianData.instance.update++;
}
