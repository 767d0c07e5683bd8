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

/** Counts today's reward of a monthly card as claimed. The number of days is negative for the rest of the day. */
function claimToday(card: number): void {
  const { goodsMap } = ActivityData.instance.actList[MONTHLY_CARDS] ?? {};
  if (goodsMap) goodsMap[card] = -((goodsMap[card] ?? 0) + 1);
}

/** Stores how many packs of a group were bought. The activity leaves out packs that were not bought. */
function countPacks({ shopId = 0, goodsMap }: Activity): void {
  const none = ShopDefinition.instance.by('shopId', Number(shopId)).map(({ id }) => [id, 0]);
  ShopData.instance.setCounts({ ...Object.fromEntries(none), ...goodsMap });
}

/** Counts a free pack as claimed. The activity may already have done so. */
function countClaimed(pack: number): void {
  const bought = ShopData.instance.bought(ShopDefinition.instance.row(pack));
  ShopData.instance.setCounts({ [pack]: Math.max(1, bought) });
}

/**
 * Everything that players pay for: one window with gold, packs, monthly cards and growth funds, another with the
 * rewards for the first top-ups. Payments are made with `ActivityPayEvent`.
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
