import { findRow, type Row } from '../../tables/pack';
import { type Activity, activity, beginActivity, claims, LIFETIME_CARD, tellActivities } from '../activities';
import { day, midnight, nextMonday, nextMonth } from '../clock';
import { hearDeeds } from '../deeds';
import { type Feature, refuse } from '../Feature';
import { gain } from '../goods';
import { type Player, playerState } from '../Player';
import { sellers } from './payments';
import { countsOf } from './purchases';
import { countPurchase, left } from './shops';

const GOLD = 10;
const CARDS = 19;
/** Packs that can be bought once a day, a week and a month. */
const PACKS = [127, 128, 129];
/**
 * Growth funds, by what they count: buildings, recruits and forged equipment. The paid reward of a step has the
 * step's id plus `PAID`.
 */
const FUNDS = [270, 271, 272];
const PAID = 100;

const NOT_REACHED = 109003;
const ALL_BOUGHT = 100116;
/** Red dot that makes the client check what it can claim for the first top-up. */
const TOP_UP_DOT = 22;

const account = playerState(() => ({
  /** All that the player has paid, in the channel's money. */
  paid: 0,
  /** Ids of the amounts of gold that the player has bought before. */
  bought: new Set<number>(),
  /** Which days of the first top-up the player has claimed, by tier. */
  firstTopUp: {} as Record<number, number[]>,
  /** On which day each monthly card was last claimed. */
  cardDays: {} as Record<number, number>,
  built: 0,
  recruits: 0,
  forged: 0,
}));

// Gold, and the VIP level, which depends on what was paid

/** How much a player must have paid in all for each VIP level. */
const VIP_LEVELS = [6, 30, 98, 198, 328, 648, 1000, 2000, 3000, 5000, 8000, 12000, 20000, 30000, 50000];

sellers[GOLD] = (player, goods) => {
  const { bought } = account(player);
  const id = Number(goods.id);
  const times = bought.has(id) ? 1 : Math.max(1, Number(goods.rate));
  bought.add(id);
  gain(player, `[gold:0:${Number(goods.pay_give) * times}]`);
};

function rise(player: Player): void {
  const { paid } = account(player);
  const level = VIP_LEVELS.filter((needed) => needed <= paid).length;
  if (level <= player.vip) return;
  player.vip = level;
  player.push(6024, [{ type: 'vip', number: level }]);
}

// Monthly cards: `goodsMap` counts the claimed days, and is negative when today is among them

sellers[CARDS] = (player, goods) => {
  const cards = activity(player, CARDS);
  if (!cards) return;
  cards.goodsMap[Number(goods.id)] ??= 0;
  gain(player, `[gold:0:${goods.pay_give}]`);
  tellActivities(player, CARDS);
};

claims.push({
  activity: CARDS,
  claim(player, cards, { id }) {
    const card = Number(id);
    const claimed = cards.goodsMap[card];
    if (claimed === undefined || claimed < 0) return refuse(NOT_REACHED);
    cards.goodsMap[card] = -(claimed + 1);
    account(player).cardDays[card] = day();
  },
});

function renewCards(player: Player): void {
  const cards = activity(player, CARDS);
  if (!cards) return;
  for (const [id, claimed] of Object.entries(cards.goodsMap)) {
    if (account(player).cardDays[Number(id)] === day()) continue;
    const lasts = Number(findRow('shop_list', { id })?.condition);
    if (lasts > 0 && Math.abs(claimed) >= lasts) delete cards.goodsMap[Number(id)];
    else cards.goodsMap[Number(id)] = Math.abs(claimed);
  }
  tellActivities(player, CARDS);
}

// Packs

function renewPacks(player: Player): void {
  const renewals = [midnight(1), nextMonday(), nextMonth()];
  for (const [i, id] of PACKS.entries())
    beginActivity(player, id, { endTime: renewals[i]! / 1000, goodsMap: countsOf(player, id) });
}

function countPacks(player: Player, packs: Activity): void {
  packs.goodsMap = countsOf(player, packs.shopId);
}

for (const id of PACKS) {
  sellers[id] = (player, goods) => {
    gain(player, goods.reward ?? '');
    const packs = activity(player, id);
    if (packs) countPacks(player, packs);
    tellActivities(player, id);
  };
  claims.push({
    activity: id,
    claim(player, packs, goods) {
      if (Number(goods.rmb) > 0) refuse(NOT_REACHED);
      if (left(player, goods) <= 0) refuse(ALL_BOUGHT);
      countPurchase(player, goods);
      countPacks(player, packs);
    },
  });
}

// Growth funds

interface Fund {
  value: number;
  rewardIds: number[];
  charge: 0 | 1;
}

const newFund = (): Fund => ({ value: 0, rewardIds: [], charge: 0 });
const funds = playerState(() => FUNDS.map(newFund));
const fundOf = (player: Player, id: number) => funds(player)[FUNDS.indexOf(id)];

function tellFunds(player: Player): void {
  const { built, recruits, forged } = account(player);
  const values = [built, recruits, forged];
  for (const [i, fund] of funds(player).entries()) {
    fund.value = values[i]!;
    const one = activity(player, FUNDS[i]!);
    if (one) one.paramMap = { ...fund };
  }
  tellActivities(player, ...FUNDS);
}

for (const id of FUNDS)
  sellers[id] = (player) => {
    fundOf(player, id)!.charge = 1;
    tellFunds(player);
  };

function claimStep(player: Player, fund: Fund, id: number): void {
  const step = findRow('task_box', { id }) ?? refuse(NOT_REACHED);
  const isOpen = (row: Row) => !fund.rewardIds.includes(Number(row.id));
  const paid = findRow('task_box', { id: id + PAID });
  const halves = [step, ...(fund.charge && paid ? [paid] : [])].filter(isOpen);
  if (Number(step.value) > fund.value || halves.length === 0) refuse(NOT_REACHED);
  fund.rewardIds.push(...halves.map((row) => Number(row.id)));
  gain(player, halves.map(({ reward }) => reward).join(';'));
}

// The first top-up

function claimDay(player: Player, id: number, onDay: number): string {
  const { paid, firstTopUp } = account(player);
  const tier = findRow('hd_sc', { id, type: 1 });
  const reward = tier?.reward?.split('|')[onDay - 1];
  const age = day() - day(player.createdAt * 1000) + 1;
  firstTopUp[id] ??= [];
  if (!reward || Number(tier?.rmb) > paid || onDay > age || firstTopUp[id].includes(onDay))
    return refuse(NOT_REACHED);
  firstTopUp[id].push(onDay);
  gain(player, reward);
  return reward;
}

/** The deeds that the funds count. */
const COUNTED: Partial<Record<string, 'built' | 'recruits' | 'forged'>> = {
  'stronghold.built': 'built',
  recruit: 'recruits',
  forge: 'forged',
};

hearDeeds((player, what, times) => {
  const mine = account(player);
  const counter = COUNTED[what];
  if (counter) {
    mine[counter] += times;
    tellFunds(player);
  } else if (what === 'pay') {
    mine.paid += times;
    rise(player);
    player.push(6006, [TOP_UP_DOT]);
  }
});

/**
 * All that players pay real money for: gold, packs, monthly cards and growth funds, and the rewards for the first
 * top-ups.
 */
export const feature: Feature = {
  order: 4,
  enter(player) {
    renewCards(player);
    renewPacks(player);
    tellFunds(player);
  },
  newDay(player) {
    renewCards(player);
    renewPacks(player);
  },
  /** The veteran has the fund for buildings and the lifetime card, and topped up long ago. */
  veteran(player) {
    const mine = account(player);
    Object.assign(mine, {
      paid: 2400,
      bought: new Set([1000, 1001, 1002]),
      built: 18,
      recruits: 260,
      forged: 25,
    });
    mine.firstTopUp = { 1: [1, 2, 3], 2: [1, 2] };
    Object.assign(funds(player)[0]!, { charge: 1, rewardIds: [8001, 8002, 8003, 8101, 8102] });
    const cards = activity(player, CARDS);
    if (cards) cards.goodsMap[LIFETIME_CARD] = 12;
    countPurchase(player, findRow('shop_list', { id: 12702 })!);
  },
  replies: {
    WAR_CHONGZHI: (player) => [...account(player).bought],
    JIJIN_LINGJIANG(player, { shopHallId, taskBoxId }: { shopHallId: number; taskBoxId: number }) {
      claimStep(player, fundOf(player, shopHallId) ?? refuse(NOT_REACHED), taskBoxId);
      tellFunds(player);
      return {};
    },
    FRISTRECHARGE_INFO(player) {
      const { paid, firstTopUp } = account(player);
      return { payAmount: paid, takeInfo: firstTopUp };
    },
    FRISTRECHARGE_DRAW: (player, { id, day: onDay }: { id: number; day: number }) => ({
      award: claimDay(player, id, onDay),
    }),
  },
};
