import { findRow, findRows, readRows } from '../../tables/pack';
import { at, atMidnight, day, midnight, now } from '../clock';
import { did } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { amountIn, gain, makers, spend, times } from '../goods';
import { logNews } from '../log';
import { neighbours } from '../neighbours';
import { dailyState, type Player, players } from '../Player';
import { deals, left, more, priceOf } from '../shop/shops';
import { showStall } from '../social/chat';
import { tuning } from '../tuning';

const SUPPLIES = 251;
const STALLS = [252, 253, 254, 255, 256, 257, 258, 259, 260];
const EXCHANGE = 261;
/** Tuning value: the experience for each ticket that a player spends. */
const EXPERIENCE = 561;
const STALL_LOG = 211;
const [TASKS, BOXES, SHOWN] = ['7', 21, 8];
const [NOT_THERE, NOT_REACHED] = [100141, 100153];
/** The owner of a stall gets a tenth of what others sell there. */
const SHARE = 10;

const today = dailyState(() => ({
  shares: 0,
  points: 0,
  boxes: [] as number[],
  /** How much each player has sold at this player's stall today, and what the owner has earned by it. */
  sold: new Map<number, number>(),
  earned: 0,
}));

const shopOf = (player: Player) => STALLS[player.pid % STALLS.length]!;

/** A stall's price in percent of the table's. It differs from stall to stall, and changes every day. */
const rateOf = (owner: Player, goods: number) => 80 + ((owner.pid * 7 + goods * 13 + day() * 29) % 61);

function priceAt(owner: Player, goods: { id?: string; reward?: string; random?: string }): number {
  const price = amountIn(goods.reward);
  return goods.random ? price : Math.max(1, Math.round((price * rateOf(owner, Number(goods.id))) / 100));
}

/** A player's stall, as a visitor sees it. */
export function stallOf(owner: Player, visitor: Player) {
  const id = shopOf(owner);
  const goods = findRows('shop_list', { shop_id: id });
  const random = goods.filter((row) => row.random);
  const { sold, earned } = today(owner);
  const total = [...sold.values()].reduce((sum, num) => sum + num, 0);
  return {
    id,
    randomShopId: Number(random[(day() + owner.pid) % random.length]?.id ?? 0),
    saleNum: sold.get(visitor.pid) ?? 0,
    targetQuantitySold: total,
    quantitySold: total,
    award: String(earned),
    marketGoodsInfoMap: Object.fromEntries(
      goods.filter((row) => !row.random).map((row) => [row.id, { changePer: priceAt(owner, row) }]),
    ),
  };
}

const ownerOf = (player: Player, pid: number) =>
  players.all().find((one) => one.pid === Number(pid)) ?? player;

for (const shop of STALLS) {
  more[shop] = (player, pid) => ({ marketShopVo: stallOf(ownerOf(player, pid), player) });
  deals[shop] = (player, { goods, num, targetPid }) => {
    const owner = ownerOf(player, targetPid);
    const value = priceAt(owner, goods) * num;
    const award = (goods.reward ?? '').replace(/:\d+\]/, `:${value}]`);
    gain(player, award);
    did(player, 'market.sell', num);
    sell(owner, player, num, value);
    return { award, marketShopVo: stallOf(owner, player) };
  };
}

function sell(owner: Player, seller: Player, num: number, value: number): void {
  const own = today(owner);
  own.sold.set(seller.pid, (own.sold.get(seller.pid) ?? 0) + num);
  if (owner === seller) return;
  const share = Math.floor(value / SHARE);
  own.earned += share;
  if (share > 0) gain(owner, `[market_material:0:${share}]`);
  logNews(owner, STALL_LOG, 1, seller.name, num, share);
}

/** After how many seconds neighbours come to a stall that was shown in the chat. */
const VISITS = [15, 50, 110];
const MOST_SOLD = 12;

function invite(owner: Player): void {
  const goods = findRows('shop_list', { shop_id: shopOf(owner) }).filter((row) => !row.random);
  for (const seconds of VISITS)
    at(now() + 1000 * seconds, () => {
      const num = 1 + Math.floor(Math.random() * MOST_SOLD);
      sell(owner, pick(neighbours), num, num * priceAt(owner, pick(goods)));
    });
}

/** The client multiplies the award by the number of goods, and shows the experience with it. */
deals[EXCHANGE] = (player, { goods, num }) => {
  gain(player, times(goods.reward, num));
  gain(player, `[zbg_exp:0:${amountIn(priceOf(goods)) * num * tuning(EXPERIENCE)}]`);
  return { award: goods.reward };
};

makers.market_point = (player, _, points) => {
  const own = today(player);
  own.points += points;
  player.push(6000, [{ type: 'market_point', pid: 0, itemId: 0, number: own.points, redStatus: 0, show: 1 }]);
};

/** Today's tasks. They change every day, and are the same for all players. */
function tasks(): number[] {
  const all = readRows('task_daily').filter(({ type }) => type === TASKS);
  return Array.from({ length: Math.min(SHOWN, all.length) }, (_, i) =>
    Number(all[(day() * 5 + i) % all.length]!.id),
  );
}

/** Shows a player's stall in the chat with its best price, rounded to whole percent as the chat displays it. */
function show(owner: Player): void {
  const shopId = shopOf(owner);
  const goods = findRows('shop_list', { shop_id: shopId }).filter((row) => !row.random);
  const rises = goods.map((row) => priceAt(owner, row) / amountIn(row.reward) - 1);
  showStall(owner, shopId, 100 * Math.round(100 * Math.max(...rises)));
}

/** Some neighbours show their stalls every day, because prices change. */
function showOften(): void {
  for (const i of [4, 11, 30]) show(neighbours[i]!);
}
showOften();
atMidnight(showOften);

/** The market's stalls, where players sell what they have made, its supply shop, its exchange shop, and its tasks. */
export const feature: Feature = {
  veteran(player) {
    sell(player, neighbours[8]!, 12, 150);
    sell(player, neighbours[23]!, 5, 80);
    gain(player, '[market_point:0:45]');
    today(player).boxes.push(2101);
  },
  replies: {
    SHICHANG_FENXIANG(player, { shopId }: { shopId: number }) {
      if (Number(shopId) !== shopOf(player)) refuse(NOT_THERE);
      today(player).shares++;
      show(player);
      invite(player);
      did(player, 'market.share');
      return {};
    },
    SHICHANG_SHOPALL(player, { goodsNumMap }: { id: number; goodsNumMap: Record<string, number> }) {
      const sales = Object.entries(goodsNumMap).map(([id, held]) => {
        const goods = findRow('shop_list', { id, shop_id: SUPPLIES }) ?? refuse(NOT_THERE);
        const num = Math.min(left(player, goods), Math.floor(held / amountIn(goods.price)));
        return { cost: times(goods.price, num), award: times(goods.reward, num), num };
      });
      const done = sales.filter(({ num }) => num > 0);
      if (done.length === 0) refuse(NOT_THERE);
      spend(player, done.map(({ cost }) => cost).join(';'));
      gain(player, done.map(({ award }) => award).join(';'));
      did(player, 'market.supply', done.length);
      return { awards: done.map(({ award }) => award) };
    },
    SHICHANG_TASKCHAX(player) {
      const { points, boxes } = today(player);
      return { expPoint: points, award: boxes, taskIds: tasks(), time: midnight(1) };
    },
    SHICHANG_TASKREWARD(player, { id }: { id: number }) {
      const { points, boxes } = today(player);
      const box = findRow('task_box', { id, type: BOXES });
      if (!box || points < Number(box.value) || boxes.includes(Number(id))) return refuse(NOT_REACHED);
      boxes.push(Number(id));
      gain(player, box.reward ?? '');
      return { award: box.reward };
    },
  },
};

/** How often the player has shown their stall today. */
export const sharesOf = (player: Player) => today(player).shares;
