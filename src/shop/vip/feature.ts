import { type Activity, ActivityData, MONTHLY_CARDS } from '../../activity/ActivityData';
import { Channel } from '../../core/boot/Channel';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HongDianData, RedDot } from '../../mainscreen/HongDianData';
import { openWindow } from '../../ui/window/openWindow';
import { ShopData } from '../ShopData';
import { ShopDefinition } from '../ShopDefinition';
import { FristRechargeCommand } from './FristRechargeController';
import { FristRechargeData } from './FristRechargeData';
import { VipShopController } from './VipShopController';
import { FUNDS, GOLD_SHOP, PACKS, VipShopData } from './VipShopData';
import { FristRechargeEvent, VipShopEvent } from './VipShopEvents';

function askFirstTopUp(): void {
  if (FunVo.isOpen(Fun.firstTopUp)) dispatch(new FristRechargeEvent());
}

/** The days of a monthly card stand below 0 once today's reward is claimed. */
function claimToday(card: number): void {
  const { goodsMap } = ActivityData.instance.actList[MONTHLY_CARDS] ?? {};
  if (goodsMap) goodsMap[card] = -((goodsMap[card] ?? 0) + 1);
}

/** The activity of a group of packs tells how many of them were bought, and does not name those that nobody bought. */
function countPacks({ shopId = 0, goodsMap }: Activity): void {
  const none = ShopDefinition.instance.by('shopId', Number(shopId)).map(({ id }) => [id, 0]);
  ShopData.instance.setCounts({ ...Object.fromEntries(none), ...goodsMap });
}

/** A free pack counts as soon as it is claimed. The activity may have told so before. */
function countClaimed(pack: number): void {
  const bought = ShopData.instance.bought(ShopDefinition.instance.row(pack));
  ShopData.instance.setCounts({ [pack]: Math.max(1, bought) });
}

/**
 * Where players pay: gold, packs, monthly cards and growth funds in one window, and what the first top-ups are
 * rewarded with in another. What they pay for comes over `ActivityPayEvent`.
 */
export const feature: Feature = {
  icons: [
    {
      at: 'main',
      id: 1,
      order: 3,
      picture: 'huodong_json.hd_1',
      gate: Fun.firstTopUp,
      open: () => openWindow(Constants.UI_ID_FIRST_RECHARGE),
      isThere: () =>
        FunVo.isOpen(Fun.firstTopUp) &&
        Channel.showGold &&
        !Channel.is_sh &&
        FristRechargeData.instance.canNote,
      waits() {
        const { canNote1, canNote2, canNote3 } = FristRechargeData.instance;
        return canNote1 || canNote2 || canNote3 || HongDianData.instance.getState(RedDot.firstTopUp);
      },
    },
  ],
  controllers: [VipShopController],
  commands: [[FristRechargeEvent, FristRechargeCommand]],
  queries: [{ gate: Fun.firstTopUp, ask: askFirstTopUp }],
  arrivals: [askFirstTopUp],
  onRedDot: { [RedDot.firstTopUp]: askFirstTopUp },
  activities: [
    { activity: GOLD_SHOP, paid: () => dispatch(new VipShopEvent()) },
    { activity: MONTHLY_CARDS, draw: claimToday },
    ...PACKS.map(({ id }) => ({ activity: id, changed: countPacks, draw: countClaimed })),
  ],
  windows: {
    [Constants.UI_ID_VIPSHOP]: { load: () => import('./VipShopModule').then((m) => m.VipShopModule) },
    [Constants.UI_ID_FIRST_RECHARGE]: {
      load: () => import('./FristRechargeModule').then((m) => m.FristRechargeModule),
    },
  },
  dots: [
    ['bar.shop', () => ActivityData.instance.setNote2(MONTHLY_CARDS)],
    ['bar.shop', () => PACKS.some((_, i) => VipShopData.instance.setNote1(i + 1))],
    ['bar.shop', () => FUNDS.some((_, i) => VipShopData.instance.setNote2(i))],
  ],
};
