import { DAY } from '../../../src/core/time/units';
import { findRows } from '../../tables/pack';
import { activity, beginActivity, tellActivities } from '../activities';
import { attempt } from '../attempts';
import { day, midnight, nextMonday, now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { gain, spend } from '../goods';
import { type Player, playerState } from '../Player';
import { seasons } from '../seasons';
import { tuningText } from '../tuning';
import { sellers } from './payments';
import { countsOf, forgetPurchases } from './purchases';
import { gates, tellShop } from './shops';

const RARE_GOODS = 24;
const DAILY_GOODS = 27;
const COINS = 25;
const DRAGON_SHOP = 63;
const RECRUITING = 73;

const REFRESH = 19;
const SALE_OVER = 109001;
/** Tuning values for one recruit and for ten: the cost, and the points that they bring. */
const COSTS: Partial<Record<number, [cost: number, points: number]>> = { 1: [189, 191], 10: [190, 192] };

const heroes = () => findRows('shop_list', { shop_id: RECRUITING });
const heroOf = (reward = '') => Number(/\[hero:(\d+)/.exec(reward)?.[1]);

/** How many recruits the player has made towards the featured hero, who changes every two days. */
const featured = playerState(() => ({ num: 0 }));
const DAYS = 2;
const featuredNow = () => heroes()[Math.floor(day() / DAYS) % heroes().length]!;

/** The activity tells the client how many packs for real money the player has bought. */
function tellCounts(player: Player): void {
  const one = activity(player, COINS);
  if (one) one.goodsMap = countsOf(player, COINS);
  tellActivities(player, COINS);
}

sellers[COINS] = (player, goods) => {
  gain(player, goods.reward ?? '');
  tellCounts(player);
};

/** Timed goods are sold from Monday on: the first for the whole week, each further one for three days less. */
const SOLD_SHORTER = 3 * DAY;

function putOnSale(player: Player): void {
  const goods = findRows('shop_list', { shop_id: DRAGON_SHOP });
  const timed = goods.filter((row) => row.sell_type === '1');
  beginActivity(player, DRAGON_SHOP, {
    swid: goods.map((row) => Number(row.id)),
    swTime: Object.fromEntries(timed.map((row, i) => [row.id, nextMonday() - i * SOLD_SHORTER])),
  });
}

gates[DRAGON_SHOP] = (player, { id = '', sell_type }) => {
  const ends = activity(player, DRAGON_SHOP)?.swTime as Record<string, number> | undefined;
  if (sell_type === '1' && !(Number(ends?.[id]) > now())) refuse(SALE_OVER);
};

function tellAll(player: Player): void {
  putOnSale(player);
  tellCounts(player);
  // An open page then asks which hero is featured now.
  tellActivities(player, RECRUITING);
}

seasons(RECRUITING);

/** The special shops, and recruiting for dragon coins. */
export const feature: Feature = {
  enter: tellAll,
  newDay: tellAll,
  replies: {
    WAR_SHENMISHOP(player) {
      attempt(player, 'vip_permission', REFRESH);
      for (const shop of [RARE_GOODS, DAILY_GOODS]) {
        forgetPurchases(player, shop);
        tellShop(player, shop);
      }
      return {};
    },
    WAR_SHOPROLECHAX: (player) => ({
      id: Number(featuredNow().id),
      num: featured(player).num,
      updateTime: midnight(DAYS - (day() % DAYS)),
    }),
    WAR_SHOPROLEREWARD(player, { clientParam }: { clientParam: number }) {
      const [cost, points] = COSTS[clientParam] ?? refuse(109001);
      spend(player, `[dragon_coin:0:${tuningText(cost)}]`);
      const mine = featured(player);
      const goal = featuredNow();
      const heroIds = Array.from({ length: clientParam }, () => {
        // The hero featured before may have needed more recruits. The page counts from the last full round.
        mine.num = (mine.num % Number(goal.condition)) + 1;
        if (mine.num < Number(goal.condition)) return heroOf(pick(heroes()).reward);
        mine.num = 0;
        return heroOf(goal.reward);
      });
      gain(player, `${heroIds.map((id) => `[hero:${id}:1]`).join(';')};[hero_point:0:${tuningText(points)}]`);
      did(player, 'recruit', clientParam);
      return heroIds;
    },
  },
};
