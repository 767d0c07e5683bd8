/*
 * Checks what midnight on the server does to the client's data, such as notes, shop limits, tries
 * and day counts, and to a session that is taken up later. The tests share one game and one clock,
 * which they move on by hand, so each begins at the time that the earlier ones left. Some send
 * `TimeInfoEvent` after moving the clock and then poll until the client's data has caught up. The
 * phone's time zone is set before the imports load and put back after each test.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ActivityData } from '../../src/activity/ActivityData';
import { FIGHTS } from '../../src/arena/fights';
import { Story, StoryData } from '../../src/bonds/stories/StoryData';
import { YqdxData } from '../../src/challenge/duels/YqdxData';
import { Constants } from '../../src/core/Constants';
import { TimeInfoEvent } from '../../src/core/CoreEvents';
import { RmList } from '../../src/core/net/RmList';
import { ZONE } from '../../src/core/time/serverNow';
import { DAY } from '../../src/core/time/units';
import { storage } from '../../src/core/util/storage';
import { checkTime } from '../../src/guild/trial/pause';
import { RoleData } from '../../src/heroes/RoleData';
import { RecruitShopPanel } from '../../src/heroes/recruit/RecruitShopPanel';
import { ShopData } from '../../src/shop/ShopData';
import { ShopDefinition } from '../../src/shop/ShopDefinition';
import { ShopExchangeInfoEvent } from '../../src/shop/ShopEvents';
import type { ShopModule } from '../../src/shop/window/ShopModule';
import { FriendData } from '../../src/social/friends/FriendData';
import { TargetData } from '../../src/tasks/TargetData';
import { TaskKind } from '../../src/tasks/TaskDefinition';
import { WelfareData } from '../../src/tasks/welfare/WelfareData';
import { triesLeft } from '../../src/ui/tries/tries';
import { VipNumInfoEvent } from '../../src/ui/tries/triesEvents';
import { tap } from '../../test/tap';
import { readRows } from '../tables/pack';
import { clientState } from './clientState';
import { calendar, letPass, moveTo, now } from './clock';
import { energy } from './guild/guild';
import { players } from './Player';
import { pay } from './shop/payments';
import { TestGame } from './testGame';

const GUANYU = 203;
const FUND = 72;
/** The server's time zone. The phone has the same one, unless a test changes it. */
const HOME = vi.hoisted(() => {
  process.env.TZ = 'Asia/Shanghai';
  return process.env.TZ;
});

let game: TestGame;

beforeAll(async () => {
  moveTo(3, '12:00');
  game = await TestGame.start();
  await game.enter('veteran');
});
afterAll(() => game.stop());
afterEach(() => {
  process.env.TZ = HOME;
});

test('after midnight nothing of the day before still waits or counts as done', async () => {
  const waits = () => [
    YqdxData.instance.canNote1,
    FriendData.instance.getLingq2(),
    StoryData.instance.stateOf(GUANYU) === Story.done,
  ];
  StoryData.instance.rewardList = { [GUANYU]: Story.done };
  // Without this check the test would also pass if nothing had been waiting in the first place.
  expect(waits()).toEqual([true, true, true]);
  letPass({ days: 1 });
  await game.tell(new TimeInfoEvent());
  await vi.waitFor(async () => {
    await game.settle(1);
    expect(waits()).toEqual([false, false, false]);
  });
});

test('at midnight an open shop gets new limits, and the player stays where they were', async () => {
  const window = await game.open<ShopModule>(Constants.UI_ID_SHOP);
  tap(window.pages.cells[1]!);
  await game.settle(1);
  const { shopId, id } = ShopData.instance.goodsOf(1).find(({ buy_type }) => buy_type === 1)!;
  const goods = ShopDefinition.instance.list[id]!;
  const most = ShopData.instance.left(goods);
  await game.tell(new ShopExchangeInfoEvent(shopId, id, 1));
  // Shows that the purchase counted; otherwise the limit after midnight would prove nothing.
  expect(ShopData.instance.left(goods)).toBe(most - 1);
  RecruitShopPanel.instance.show(8);
  await game.settle(1);
  // Scrolled away from the top, and on the second page, so that a window built anew at midnight
  // would be noticed.
  window.bar.scrollV = 40;

  letPass({ days: 1 });
  await game.tell(new TimeInfoEvent());
  await vi.waitFor(async () => {
    await game.settle(1);
    expect(ShopData.instance.left(goods)).toBe(most);
  });
  expect([window.tab, window.page, window.bar.scrollV]).toEqual([0, 1, 40]);
});

/** Buys one of everything that costs real money. */
async function payForAll(): Promise<void> {
  for (const { id, shop_id, rmb } of readRows('shop_list')) {
    // Written this way round, the condition also skips rows whose `rmb` is missing or not a
    // number, as NaN > 0 is false.
    if (!(Number(rmb) > 0)) continue;
    const order = { shopId: Number(shop_id), goodsId: Number(id) };
    const [ok, { ext }] = await game.ask<{ ext: string }>(RmList.ACTIVITTY_PAY, order);
    if (ok) pay(ext);
  }
}

/** All values that differ, each with its old and its new state. */
function changes(before: unknown, after: unknown, path = ''): string[] {
  const isObject = (one: unknown): one is Record<string, unknown> => typeof one === 'object' && one !== null;
  if (!isObject(before) || !isObject(after))
    return before === after ? [] : [`${path}: ${JSON.stringify(before)} → ${JSON.stringify(after)}`];
  // Takes the fields of both sides, so that added and lost ones count too: from {b: 2} to {b: 3,
  // c: 4} come `.b: 2 → 3` and `.c: undefined → 4`.
  const fields = new Set([...Object.keys(before), ...Object.keys(after)]);
  return [...fields].flatMap((field) => changes(before[field], after[field], `${path}.${field}`));
}

const known = () => Object.fromEntries([...clientState()].map(([type, state]) => [type.name, state]));

test.each([
  ['an ordinary night', () => moveTo(2, '21:00')],
  [
    'one that ends a week and a month',
    () => {
      // Goes on from one such evening to the next until the day after it is the first of a month.
      do moveTo(0, '21:00');
      while (calendar(now() + DAY).date > 1);
    },
  ],
])('%s is the same for a player who is online and for one who returns later', async (night, goToEvening) => {
  // Both accounts get the same evening. The second login takes the client away from the first
  // account, so only the second is there at midnight, which comes one minute before the clock
  // stops at 00:01. The test compares what changed and not the states themselves, so values that
  // merely differ between the accounts drop out.
  goToEvening();
  const accounts = [`away, ${night}`, `there, ${night}`];
  const evenings: object[] = [];
  for (const account of accounts) {
    // At this level the guild is open, and nothing yet depends on chance.
    const player = Object.assign(players.add(account), { level: 30, dungeonId: 41 });
    await game.login(account);
    await payForAll();
    energy(player).work = 0;
    await game.enter(account);
    evenings.push(known());
  }
  letPass({ hours: 3, minutes: 1 });
  const nights: string[][] = [];
  for (const [i, account] of accounts.entries()) {
    // This login takes in the news of what has ended, which the server sends only once.
    await game.login(account);
    await game.enter(account);
    nights.push(changes(evenings[i], known()));
  }
  expect(nights[0]).toEqual(nights[1]);
});

/** What the player has for today. */
function today(): object {
  const { openDay, loginDay } = RoleData.instance;
  return {
    days: [openDay, loginDay, ActivityData.instance.fundDay(FUND)],
    signDay: WelfareData.instance.signDay,
    claims: TargetData.instance.setNote1(TaskKind.daily),
    arena: triesLeft(FIGHTS),
    trial: checkTime(),
  };
}

test.each([
  ['beside the server', HOME],
  ['far to the west', 'Pacific/Honolulu'],
  ['far to the east', 'Pacific/Auckland'],
  ['half an hour off', 'Asia/Kolkata'],
])("on a phone %s the day ends with the server's day", async (where, zone) => {
  process.env.TZ = zone;
  storage.remove(ZONE);
  // With a date of 27 or less, the next day is still in the same month, so `signDay` can go from 1
  // to 2.
  do moveTo(0, '17:10');
  while (calendar().date > 27);
  const account = `phone ${where}`;
  Object.assign(players.add(account), { level: 100, dungeonId: 200 });
  await game.login(account);
  await payForAll();
  await game.enter(account);
  // Uses up one try, so that '4/5' before midnight can be told from '5/5' after it.
  await game.value('ARENA_SWEEP');
  await game.tell(new VipNumInfoEvent([FIGHTS.vip]));

  const first = { days: [1, 1, 1], signDay: 1, claims: true, arena: '4/5', trial: true };
  const second = { days: [2, 2, 2], signDay: 2, claims: true, arena: '5/5', trial: true };
  // In these hours midnight comes on each of the phones.
  for (let hour = 17; hour < 28; hour++) {
    await game.tell(new TimeInfoEvent());
    // The trial is closed at 00:10 and open again from 01:10.
    const had = hour < 24 ? first : { ...second, trial: hour > 24 };
    await vi.waitFor(async () => {
      await game.settle();
      expect(today(), `at ${hour}:10`).toEqual(had);
    });
    letPass({ hours: 1 });
  }
});

test('a session that is taken up on another day begins that day', async () => {
  const { reconntionToken } = await game.login<{ reconntionToken: string }>('card');
  const card = { shopId: 19, goodsId: 1900 };
  const claims = async () => (await game.ask(RmList.ACTIVE_DRAW, card))[0];
  pay((await game.value<{ ext: string }>('ACTIVITTY_PAY', card)).ext);
  expect([await claims(), await claims()]).toEqual([true, false]);
  await game.login('another');
  letPass({ days: 2 });
  // Takes the session up by its token instead of a full login, and this path has to begin the new
  // day as well. Two days away still allow just one claim.
  await game.value('CHONGXING_LOGIN', { reconntionToken });
  expect([await claims(), await claims()]).toEqual([true, false]);
});
