import { findRow, findRows, type Row } from '../../tables/pack';
import { activity, claims, holdsCard, LIFETIME_CARD, tellActivities } from '../activities';
import { attempt, attemptsLeft, moreTries } from '../attempts';
import { calendar, day } from '../clock';
import { did, hearDeeds } from '../deeds';
import { pick } from '../dice';
import { type Feature, refuse } from '../Feature';
import { count, gain, spend, times } from '../goods';
import { dailyState, monthlyState, type Player, playerState } from '../Player';
import { sellers } from '../shop/payments';
import { countsOf } from '../shop/purchases';
import { tuning, tuningText } from '../tuning';

const [NOT_NOW, NOT_REACHED] = [109064, 100153];

// Signing in: the days count from the player's first day in the month, up to 30

const DAYS = 30;
const SIGN_AGAIN = 102;
const month = monthlyState(() => ({ signed: [] as number[], chests: [] as number[] }));

/** A player who came in the middle of a month has missed nothing before that. */
function dayOfMonth({ createdAt }: Player): number {
  const monthBegan = day() - calendar().date + 1;
  return Math.min(DAYS, day() - Math.max(monthBegan, day(createdAt * 1000)) + 1);
}
const setOfMonth = () => 2 - (calendar().month % 2);

function sign(player: Player, id: number): object {
  const row = findRow('hd_everyday_signin', { id }) ?? refuse(NOT_NOW);
  const day = id - DAYS * Number(row.type);
  const { signed } = month(player);
  if (Number(row.type) !== setOfMonth() || day > dayOfMonth(player) || signed.includes(id)) refuse(NOT_NOW);
  if (day < dayOfMonth(player)) spend(player, `[gold:0:${tuningText(SIGN_AGAIN)}]`);
  signed.push(id);
  gain(player, row.reward ?? '');
  did(player, 'signIn');
  return { award: row.reward };
}

function openChest(player: Player, id: number): object {
  const row = findRow('hd_everyday_accumulate', { id }) ?? refuse(NOT_REACHED);
  const { signed, chests } = month(player);
  if (signed.length < Number(row.day) || chests.includes(id)) refuse(NOT_REACHED);
  chests.push(id);
  gain(player, row.reward ?? '');
  return { award: row.reward };
}

// The shop: goods for money are claimed after they were paid for

const SHOP = 285;
const goods = () => findRows('shop_list', { shop_id: SHOP });
const news = playerState(() => new Set(goods().map(({ id }) => Number(id))));
const MARKS = 8;

sellers[SHOP] = (player, { id }: Row) => {
  const one = activity(player, SHOP);
  if (!one) return;
  one.goodsMap[Number(id)] = 1;
  one.limitMap = countsOf(player, SHOP);
  tellActivities(player, SHOP);
};
hearDeeds((player, what) => {
  const one = activity(player, SHOP);
  if (what !== 'shop.buy' || !one) return;
  one.limitMap = countsOf(player, SHOP);
  tellActivities(player, SHOP);
});
claims.push({
  activity: SHOP,
  claim(_, one, { id }) {
    if (one.goodsMap[Number(id)] !== 1) refuse(NOT_REACHED);
    one.goodsMap[Number(id)] = 0;
  },
});

// The fortune cat

const FREE = 116;
const TOKEN = 12122;
const PRICES = { 1: 570, 10: 571 } as const;
const LEAST = 572;
const CHESTS = [10, 11, 12, 13];
/** Tuning value: how many free draws the lifetime card adds. */
const WITH_CARD = 512;
moreTries[FREE] = (player) => (holdsCard(player, LIFETIME_CARD) ? tuning(WITH_CARD) : 0);
const draws = dailyState(() => ({ num: 0, chests: [] as number[] }));
/** A draw brings the least amount times one of these numbers. All of them are equally likely. */
const TIMES = [1, 1, 1, 1, 1, 2, 2, 3, 5, 10];

function pay(player: Player, num: 1 | 10): void {
  const free = attemptsLeft(player, 'permission', FREE);
  // Ten draws at once use up the free draws of the day, although they are paid in full.
  for (let i = 0; i < Math.min(free, num); i++) attempt(player, 'permission', FREE);
  if (num === 1 && free > 0) return;
  if (count(player, 'item', TOKEN) >= num) spend(player, `[item:${TOKEN}:${num}]`);
  else spend(player, tuningText(PRICES[num]));
}

/** Signing in, a small shop, and the fortune cat. */
export const feature: Feature = {
  order: 4,
  enter(player) {
    if (month(player).signed.length < dayOfMonth(player)) player.push(6006, [11]);
  },
  veteran(player) {
    const first = DAYS * setOfMonth();
    // Two days were missed, and today can still be signed.
    for (let day = 1; day < dayOfMonth(player); day++)
      if (day !== 3 && day !== 7) month(player).signed.push(first + day);
    gain(player, `[item:${TOKEN}:12]`);
    draws(player).num = 22;
    draws(player).chests = [10];
  },
  replies: {
    WAR_SIGNREWARDCHAXUN(player) {
      const { signed, chests } = month(player);
      return { signDay: dayOfMonth(player), signType: setOfMonth(), signSet: signed, signReward: chests };
    },
    WAR_SIGNREWARDDAY: (player, { signDay }: { signDay: number }) => sign(player, signDay),
    WAR_SIGNREWARD: (player, { signRewardId }: { signRewardId: number }) => openChest(player, signRewardId),
    WELFARE2NOTE(player, { type, childs }: { type: number; childs: number[] }) {
      if (type !== MARKS) return { type, childs: [] };
      for (const id of childs) news(player).delete(id);
      return { type, childs: [...news(player)] };
    },
    WELFARE5P4366(player) {
      const { num, chests } = draws(player);
      return { num, boxs: [], awards: chests };
    },
    WELFARE5P4364(player, { num }: { num: 1 | 10 }) {
      if (num !== 1 && num !== 10) refuse(NOT_NOW);
      pay(player, num);
      const info = Array.from({ length: num }, () => ({ award: tuningText(LEAST), pre: pick(TIMES) }));
      for (const { award, pre } of info) gain(player, times(award, pre));
      draws(player).num += num;
      did(player, 'cat.draw', num);
      return { info };
    },
    WELFARE5P4365(player, { id }: { id: number }) {
      const row = findRow('task_box', { id }) ?? refuse(NOT_REACHED);
      const { num, chests } = draws(player);
      if (!CHESTS.includes(id) || num < Number(row.value) || chests.includes(id)) refuse(NOT_REACHED);
      chests.push(id);
      gain(player, row.reward ?? '');
      return { award: row.reward };
    },
  },
};
