import { ActivityData, SEVEN_DAYS } from '../../activity/ActivityData';
import { Channel } from '../../core/boot/Channel';
import { Fun } from '../../core/tables/Fun';
import { FunVo } from '../../core/tables/FunVo';
import { HuoDongData } from '../../events/HuoDongData';
import { RoleData } from '../../heroes/RoleData';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { TargetData } from '../../tasks/TargetData';

const EXCHANGE = 17;
const FUND = 13;
/** The pack to advertise at each VIP level, from level 0 on. */
const PACK_OF_VIP = [1, 2, 3, 3, 4, 4, 5, 5, 6, 6, 6, 7, 7, 8, 8];

const paysHere = () => Channel.showGold && !Channel.is_sh;
/** Number of the first element that fits, from 1, or 0 if none does. */
const numberOfFirst = <T>(list: T[], fits: (one: T) => boolean) => list.findIndex(fits) + 1;

/** Which banner each place shows now, or 0 if the player has everything there. */
const PLACES: (() => number)[] = [
  () => numberOfFirst([20, 60, 100], (stage) => TargetData.instance.hasRewardId < stage),
  () => {
    const isLeft = (day: number) => {
      const gift = ShopDefinition.instance.getShopBuyType1(SEVEN_DAYS, day)[0];
      return !ActivityData.instance.panDuan(gift?.id);
    };
    return FunVo.isOpen(Fun.sevenDays) ? numberOfFirst([2, 3, 7], isLeft) : 0;
  },
  () => {
    const runs =
      FunVo.isOpen(Fun.exchangeEvent) && Channel.showGold && ActivityData.instance.getTime(EXCHANGE) > 0;
    return runs ? numberOfFirst([1706, 1701, 1700], (goods) => !HuoDongData.instance.getBol(goods)) : 0;
  },
  () => (FunVo.isOpen(Fun.firstTopUp) && paysHere() ? (PACK_OF_VIP[RoleData.instance.vip] ?? 0) : 0),
  () => Number(FunVo.isOpen(Fun.specialShop) && paysHere()),
  () => {
    const activities = ActivityData.instance;
    const runs = activities.getTime(FUND) > 0 || activities.setNote13(FUND);
    return Number(FunVo.isOpen(Fun.dailyFund) && runs && paysHere());
  },
];

/** The banners that the main screen shows this player, each with its place. */
export function bannersNow(): { place: number; kind: number }[] {
  return PLACES.map((kindNow, i) => ({ place: i + 1, kind: kindNow() })).filter(({ kind }) => kind > 0);
}
