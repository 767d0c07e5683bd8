/*
 * Plays both egg events against the sandbox server, and checks the stored boards, the costs, the
 * news and the page itself. Before each test a new account logs in, both activities are started
 * and their boards are requested. `game.tell` is awaited where a test needs the answer, while
 * `dispatch` sends without waiting.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { command } from '../../../sandbox/server/console';
import { type Player, players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { features } from '../../app/install';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import { rest, wake } from '../../core/mvc/life';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { clock, Stage } from '../../engine';
import { LiaoTianData } from '../../social/chat/LiaoTianData';
import { amountOf } from '../../ui/cells/things';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { FEAST_EGGS, HUB_EGGS } from './eggEvents';
import { feature } from './feature';
import type { HuoDong5 } from './HuoDong5';
import { HuoDong5Event, HuoDong5FiveEvent, HuoDong5OneEvent } from './HuoDong5Events';
import { loggedNews, newsOf } from './news';
import { ZaJinDanData } from './ZaJinDanData';

const events = [HUB_EGGS, FEAST_EGGS];
const data = () => ZaJinDanData.instance;
/**
 * Counts of whole eggs, the hub's first and the feast's second.
 */
const whole = () => events.map((activity) => data().whole(activity).length);
/**
 * Only the amounts, with gold before hammers, and an empty list if the smash is free.
 */
const costs = (activity: number, count: number) => data().costOf(activity, count).map(amountOf);

let game: TestGame;
let player: Player;

beforeAll(async () => {
  useTables();
  setFeatures(features);
  game = await TestGame.start();
});
afterAll(() => game.stop());

/**
 * A new account for each test keeps smashed eggs and used free smashes out of the next one.
 */
let logins = 0;
beforeEach(async () => {
  const account = `eggs${++logins}`;
  await game.login(account);
  player = players.of(account)[0]!;
  for (const activity of events) command(player, `activity|${activity}`);
  // Two hammers for the hub's eggs and none for the feast's. The tests rely on these numbers.
  command(player, 'addItem|[item:108:2];[gold:0:1000]');
  for (const activity of events) await game.tell(new HuoDong5Event({ activity }));
});

test('each event has its own board, free smash and hammer', async () => {
  expect(events.map((activity) => data().of(activity).isFree)).toEqual([true, true]);
  await game.tell(new HuoDong5OneEvent({ activity: FEAST_EGGS, num: 4 }));
  expect(whole()).toEqual([10, 9]);
  expect(data().whole(FEAST_EGGS)).not.toContain(4);
  expect(events.map((activity) => data().of(activity).isFree)).toEqual([true, false]);
  expect(data().take(FEAST_EGGS)).toMatchObject({ places: [4], award: expect.stringContaining('[') });
  // The first `take` removed the smash, so the animation cannot play twice.
  expect(data().take(FEAST_EGGS)).toBeUndefined();
  // The hammers of one event do not work in the other.
  expect([costs(FEAST_EGGS, 1), data().waits(FEAST_EGGS)]).toEqual([[20], false]);
  command(player, 'addItem|[item:106:1]');
  await game.settle();
  // One hammer now replaces the 20 gold.
  expect(costs(FEAST_EGGS, 1)).toEqual([1]);
  await game.tell(new HuoDong5OneEvent({ activity: FEAST_EGGS, num: 5 }));
  // The hammer was spent on egg 5, and the free smash on egg 4.
  expect(data().waits(FEAST_EGGS)).toBe(false);
});

test('a second smash is ignored until the first is answered, so that it costs no hammer', async () => {
  // Not awaited, so the second request goes out while this one is still open.
  dispatch(new HuoDong5OneEvent({ activity: HUB_EGGS, num: 0 }));
  await game.tell(new HuoDong5OneEvent({ activity: HUB_EGGS, num: 1 }));
  await game.settle();
  // Nine whole eggs show that only one of the two smashes took place.
  expect(data().whole(HUB_EGGS)).toHaveLength(9);
});

test('the free smash is used first, then hammers, then gold, and new eggs keep the free smash', async () => {
  // One egg is free. Of three, two are paid with the 2 hammers. Of ten, nine are paid: 2 with
  // hammers and 7 with gold, 7 * 20 = 140.
  expect([1, 3, 10].map((count) => costs(HUB_EGGS, count))).toEqual([[], [2], [140, 2]]);
  await game.tell(new HuoDong5FiveEvent({ activity: HUB_EGGS }));
  expect([whole(), data().take(HUB_EGGS)?.places.length]).toEqual([[0, 10], 10]);
  // The free smash and both hammers are gone, so one egg costs 20 gold.
  expect(costs(HUB_EGGS, 1)).toEqual([20]);

  // On the next day the broken eggs are still there, and a new free smash is available.
  letPass({ days: 1 });
  // The board learns of the new free smash only from this reply.
  await game.tell(new HuoDong5Event({ activity: HUB_EGGS }));
  expect([data().whole(HUB_EGGS).length, data().of(HUB_EGGS).isFree]).toEqual([0, true]);
  data().layOut(HUB_EGGS);
  // `layOut` replaces the eggs but keeps `isFree`, so the next smash still costs nothing.
  expect([data().whole(HUB_EGGS).length, costs(HUB_EGGS, 1)]).toEqual([10, []]);
  await game.tell(new HuoDong5OneEvent({ activity: HUB_EGGS, num: 9 }));
  expect(data().take(HUB_EGGS)?.places).toEqual([9]);
  expect(data().whole(HUB_EGGS)).toHaveLength(9);
});

test('egg news is listed newest first, with names and prizes in colour', () => {
  const params = (name: string) => `${name}#[gold:0:500]`;
  const line = (name: string) =>
    expect.stringMatching(`<font color='#ffc527'>${name}</font>.*<font color='#6ddde6'>元宝X500</font>`);
  const entry = (name: string, timeSec: number) => ({ type: 41, state: 1, timeSec, params: params(name) });
  // The log is given oldest first and comes back reversed. The second name checks that `<` is
  // escaped, so that a name cannot add markup to the news.
  expect(loggedNews([entry('张飞', 1), entry('<b>', 2)])).toEqual([line('&lt;b>'), line('张飞')]);
  expect(newsOf({ broadcast: { id: 170, type: 2, params: params('关羽') } })).toEqual([line('关羽')]);
  // Same parameters, but an announcement with id 171 is not egg news.
  expect(newsOf({ broadcast: { id: 171, type: 2, params: params('关羽') } })).toEqual([]);
});

test('leaving before a prize has appeared shows it at once, and all news that arrived together is listed', async () => {
  const stage = new Stage();
  Common.stage = stage;
  const [event] = feature.hubPages!.filter(({ tab }) => tab === 8);
  const page = new (await event!.page())(event!) as HuoDong5;
  const open = () => {
    // The page goes onto the stage before `create`, and the same page object is opened twice.
    stage.addChild(page);
    page.create();
  };
  const won = () => ShowRwPanel.instance.reward.length;
  open();
  await game.tell(new HuoDong5OneEvent({ activity: FEAST_EGGS, num: 4 }));
  // The prize is still rising.
  clock.run(700);
  // The prize is complete after 1 + 250 + 240 + 420 = 911 ms, so at 700 ms nothing has been told.
  expect(won()).toBe(0);
  stage.removeChild(page);
  // Removing the page runs `halt`, which hands the waiting smash to the reward window.
  expect(won()).toBe(1);
  ShowRwPanel.instance.back();
  clock.run(3000);
  open();
  clock.run(3000);
  // Neither the cancelled animation nor the second opening may show the prize again.
  expect(won()).toBe(0);

  // The page rests while both announcements arrive, so it has to read them together after `wake`.
  rest(page);
  for (const name of ['张飞', '关羽'])
    LiaoTianData.instance.announce({ broadcast: { id: 170, type: 2, params: `${name}#[gold:0:500]` } });
  wake(page);
  clock.run(100);
  // The later announcement stands on the upper line.
  expect(page.txt.text).toMatch(/关羽.*\n.*张飞/);
});
