import { findRow, findRows } from '../../../tables/pack';
import {
  activities,
  activity,
  claimGoods,
  claims,
  contests,
  lastingShops,
  paidFor,
  roundState,
  starts,
  tellActivities,
} from '../../activities';
import { day, midnight } from '../../clock';
import { did, hearDeeds } from '../../deeds';
import { type Feature, refuse, when } from '../../Feature';
import { gain } from '../../goods';
import { neighbours } from '../../neighbours';
import { type Player, playerState } from '../../Player';
import { billOf, type Ranked, ranking, rankings, results } from '../../rankings';
import { countPurchase } from '../../shop/shops';
import { finishTask } from '../../tasks/tasks';
import { movers } from './openingDays';

/** The events of a server's first days: seven days of tasks, races, rewards for recruiting, and packs. */
const EVENTS = [201, 211, 212, 213, 214, 215, 221, 222, 223, 226, 227, 240];
lastingShops.add(201);
const RECRUITS = [221, 222, 223];
const PACKS = 240;
const VETERANS_DAY = 5;
/** Two packs of the veteran. The first is claimed, the second is paid for and waits. */
const [HAD, PAID] = [24001, 24003];
/** The first task in the chain about recruiting. */
const FIRST_STEP = 6101;
const [CLAIMABLE, CLAIMED] = [1, 2];
const NOT_REACHED = 109003;
/** Races, and rankings of recruiters, by the number that the client asks for. */
const RACES: Partial<Record<number, number>> = { 1: 211, 110: 212, 111: 213 };
const RECRUITERS: Partial<Record<number, string>> = {
  901: 'recruits.221',
  910: 'recruits.222',
  920: 'recruits.223',
};
Object.assign(contests, {
  211: { by: 'power', bands: 801 },
  212: { by: 'stage', bands: 802 },
  213: { by: 'tower', bands: 803 },
  222: { by: 'recruits.222', bands: 910 },
  223: { by: 'recruits.223', bands: 920 },
});
const [LISTED, OUTSIDE] = [50, 51];

function recruits(player: Player): { num: number } {
  const place = neighbours.indexOf(player);
  return { num: place >= 0 ? 190 - 3 * place : 0 };
}
/** How many heroes the player has recruited in all, and during each event. */
const recruited = playerState(recruits);
const during = new Map(RECRUITS.map((id) => [id, roundState({ activity: id }, recruits)]));
rankings.recruits = (player) => recruited(player).num;
for (const [id, own] of during) rankings[`recruits.${id}`] = (player) => own(player).num;

/** The player's first day, on which the server began. */
const days = playerState(({ isVeteran }) => ({ first: day() - (isVeteran ? VETERANS_DAY - 1 : 0) }));

/** All these events begin on the player's first day. Each lasts as many days as its row says. */
const endOf = (player: Player, id: number) =>
  midnight(days(player).first + Number(findRow('shop_hall', { id })?.run_day) - day()) / 1000;

const reached = (id: number, num: number) =>
  findRows('shop_list', { shop_id: id }).filter(({ condition }) => Number(condition) <= num);

for (const id of EVENTS) {
  starts[id] = (player) => {
    const endTime = endOf(player, id);
    return { endTime, showTime: endTime };
  };
}

for (const id of RECRUITS) {
  claims.push({
    activity: id,
    claim(_, one, goods) {
      if (one.goodsMap[Number(goods.id)] !== CLAIMABLE) refuse(NOT_REACHED);
      one.goodsMap[Number(goods.id)] = CLAIMED;
    },
  });
}

hearDeeds((player, what, times) => {
  if (what !== 'recruit') return;
  recruited(player).num += times;
  for (const [id, stateOf] of during) {
    const one = activity(player, id);
    if (!one) continue;
    const own = stateOf(player);
    own.num += times;
    one.num = own.num;
    for (const goods of reached(id, own.num)) one.goodsMap[Number(goods.id)] ??= CLAIMABLE;
    tellActivities(player, id);
  }
});

movers.push((player, today) => {
  days(player).first = day() - today + 1;
  for (const one of activities(player)) {
    if (!EVENTS.includes(one.shopId)) continue;
    one.endTime = one.showTime = endOf(player, one.shopId);
    tellActivities(player, one.shopId);
  }
});

const racer = ({ player, rank, value }: Ranked) => ({
  rank,
  value,
  name: player.name,
  lv: player.level,
  playPic: player.pictureId,
  playPicFrame: player.titleId,
});

/** The events of a server's first days. */
export const feature: Feature = {
  veteran(player) {
    did(player, 'recruit', 25);
    finishTask(player, findRow('task_daily', { id: FIRST_STEP })!);
    gain(player, '[trial_point:0:160]');
    for (const id of [HAD, PAID]) {
      const pack = findRow('shop_list', { id })!;
      countPurchase(player, pack);
      paidFor(player, pack);
    }
    claimGoods(player, PACKS, HAD);
  },
  replies: {
    /** The last entry is the player's own. If they are not on the list, its rank is 51. */
    WAR_ROLERANKLIST: when(
      ({ type }: { type: number }) => RACES[type] !== undefined,
      (player, { type }) => {
        const race = RACES[type]!;
        const { by, bands } = contests[race]!;
        const result = activity(player, race) ? undefined : results(player).get(bands);
        const { list, own } = ranking(by, player, LISTED, result);
        const rank = own.rank > 0 && own.rank <= LISTED ? own.rank : OUTSIDE;
        return [...list.map(racer), racer({ ...own, rank })];
      },
    ),
    WAR_ROLEPAIHANG(player, { type }: { type: number }) {
      const { list, own } = ranking(RECRUITERS[type] ?? refuse(NOT_REACHED), player);
      return { ranks: list.map(billOf), rankUser: billOf(own) };
    },
    WAR_ROLEREWARD(player, { shopListId }: { shopListId: number }) {
      const event = Number(findRow('shop_list', { id: shopListId })?.shop_id);
      if (!RECRUITS.includes(event)) refuse(NOT_REACHED);
      claimGoods(player, event, shopListId);
      return {};
    },
  },
};
