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

/** What the server says to a purchase. Shop 27 answers with the reward string alone. */
export type Purchased = string | { award?: string; marketShopVo?: MarketShopVo } | undefined;

interface Purchase {
  goods: ShopVo;
  count: number;
  /** What came, where the server says so. */
  award: string;
}

/** The market's stalls and its supply shops. */
const isMarket = (shopId: number) => shopId >= 251 && shopId <= 260;

/** Buying these opens the next piece of the same shop. */
const NEXT_IN_SHOP = 141;

type HandOver = (purchase: Purchase) => void;

/** Everything is named in a popup, or flies into the bag. */
const SHOWN: HandOver = ({ goods, count }) => ShowRwPanel.instance.show(goods.reward, count);
const FLOWN: HandOver = ({ goods, count }) =>
  panel('BagUseData')?.getRewardFromBack(thingsOf(goods.reward, count));

/** How a shop hands over what was bought. From those that are not here it comes into the bag without a word. */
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
    // Of what comes only after the answer nobody knows yet.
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

/** The same for the shops of events, by their kind. */
const EVENTS_HAND_OVER: Partial<Record<number, HandOver>> = {};
for (const kind of [75, 76, 77, 136, 137, 138, 139]) EVENTS_HAND_OVER[kind] = SHOWN;
for (const kind of [35, 44, 48, 60, 90, 91]) EVENTS_HAND_OVER[kind] = FLOWN;

function handOver(shopId: number, purchase: Purchase): void {
  const kind = ShopHallDefinition.instance.row(shopId).s_type;
  (HANDED_OVER[shopId] ?? EVENTS_HAND_OVER[kind])?.(purchase);
}

/** Counts what the player has bought and shows it to him. */
export function goodsCame(
  { shopId, goodsId, num, targetPid }: ShopExchangeInfoEvent,
  reply: Purchased,
): void {
  const shop = ShopData.instance;
  // A shop may offer goods of another one.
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
