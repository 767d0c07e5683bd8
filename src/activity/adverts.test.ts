/*
 * Checks when an advert opens, which event it names and where its button leads, using a sandbox
 * server and a clock stepped by hand. A test begins or ends activities on the server, lets greet()
 * start a new day, and compares the title picture that comes up. The tests share one game, one
 * player and the same singletons, so activities left running and panels left open carry over, and
 * their order matters.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { beginActivity, endActivity } from '../../sandbox/server/activities';
import { type Player, players } from '../../sandbox/server/Player';
import { TestGame } from '../../sandbox/server/testGame';
import { useTables } from '../../sandbox/tables/useTables';
import { Common } from '../core/Common';
import { Constants } from '../core/Constants';
import { FunDefinition } from '../core/tables/FunVo';
import { clock } from '../engine';
import { HuoDongData } from '../events/HuoDongData';
import { GuideData } from '../mainscreen/guide/GuideData';
import { OfflineExpPanel } from '../mainscreen/idle/OfflineExpPanel';
import type { EventHub } from '../ui/window/EventHub';
import { wanted } from '../ui/window/openWindow';
import { showDailyPopups } from './dailyPopups';
import { Advert } from './offers/Advert';

const LIMITED = [2047, 2048] as const;
const TOKENS = 17;
/** This event is listed in the strip of the timed events' window. */
const TOP_UP = 2133;
/** Puts the player into a scene. */
const standOn = (scene: string) => Object.assign(Common.scene, { nowSceneId: scene });
let game: TestGame;
let player: Player;

beforeAll(async () => {
  useTables();
  for (const fun of Object.values(FunDefinition.instance.list)) fun!.condition = '';
  game = await TestGame.start();
  await game.login('adverts');
  standOn(Constants.SCENE_ID_MAIN);
  player = players.of('adverts')[0]!;
  // While `isEnd()` is false, showDailyPopups returns before it looks at a single advert.
  vi.spyOn(GuideData.prototype, 'isEnd').mockReturnValue(true);
});
afterAll(() => game.stop());

/** Starts a new day with a fresh login, and returns the title of the advert that opens. */
async function greet(): Promise<string> {
  await game.nextDay();
  // An id left in this list makes showDailyPopups return at once, so it has to be empty before
  // each greeting.
  HuoDongData.instance.huodongArr.length = 0;
  showDailyPopups();
  await new Promise((done) => setTimeout(done));
  clock.run(1500);
  const title = Advert.instance.isOpen ? String(Advert.instance.title.source) : '';
  Advert.instance.close();
  clock.run(500);
  return title;
}

test("an advert shows the running event once a day, and never over the event's own page", async () => {
  const [packs, exchange] = LIMITED;
  await greet();
  beginActivity(player, packs);
  expect(await greet()).toBe(`eventname_${packs}_png`);
  // Both events run now. The advert lists kind 48 before kind 47 and takes the first that runs, so
  // the exchange replaces the packs in the title.
  beginActivity(player, exchange);
  expect(await greet()).toBe(`eventname_${exchange}_png`);
  showDailyPopups();
  expect(Advert.instance.isOpen).toBe(false);
  endActivity(player, exchange);
  const shows = vi.spyOn(Common.ui, 'shows');
  // Tab 11 is the page this advert leads to. The day is noted before this check, so the advert is
  // used up for today although nothing opens.
  shows.mockImplementation((id, tab) => id === Constants.UI_ID_TIMEHUODONG && tab === 11);
  expect(await greet()).toBe('');
  shows.mockRestore();
  expect(await greet()).toBe(`eventname_${packs}_png`);
  // The advert for the packs stands earlier in the list than the one for activity 17, and the loop
  // stops after the first one it offers.
  endActivity(player, packs);
  beginActivity(player, TOKENS);
  expect(await greet()).toBe(`eventname_${TOKENS}_png`);
});

test('an advert waits until the player is on the main screen, no tutorial runs, and the welcome is closed', async () => {
  const welcome = OfflineExpPanel.instance;
  const open = () => {
    clock.run(1000);
    return Advert.instance.isOpen;
  };
  beginActivity(player, TOKENS);
  // `isEnd` is still mocked as true, so the advert is offered; this flag alone keeps it from
  // opening.
  GuideData.instance.isTrue = true;
  expect(await greet()).toBe('');
  standOn(Constants.SCENE_ID_WAR);
  GuideData.instance.isTrue = false;
  player.push(1315, { award: '[lord_exp:0:300]', offlineTime: 600 });
  await game.settle();
  expect(open()).toBe(false);
  standOn(Constants.SCENE_ID_MAIN);
  // The welcome opens only after a pause, in which functions unlocked by the battle are announced.
  clock.run(400);
  expect(welcome.isOpen).toBe(false);
  // The entries are evaluated from left to right, so `welcome.isOpen` is read 400 + 1000 + 1000 =
  // 2400 ms after the return to the main screen.
  expect([open(), open(), welcome.isOpen]).toEqual([false, false, true]);
  welcome.close();
  expect([open(), open()]).toEqual([false, true]);
});

test('a waiting advert does not open when its event has ended meanwhile', async () => {
  // The test before this one ends with its advert open.
  Advert.instance.close();
  beginActivity(player, TOKENS);
  GuideData.instance.isTrue = true;
  expect(await greet()).toBe('');
  endActivity(player, TOKENS);
  await game.settle();
  GuideData.instance.isTrue = false;
  // The same 2000 ms were enough for the waiting advert to open after the welcome was closed.
  clock.run(2000);
  expect(Advert.instance.isOpen).toBe(false);
});

test('an advert leads to its own event, even if the strip of that window lists others', async () => {
  const [packs] = LIMITED;
  beginActivity(player, packs);
  beginActivity(player, TOP_UP);
  expect(await greet()).toBe(`eventname_${packs}_png`);
  Advert.instance.btn0.emit('tap');
  const window = await game.open<EventHub>(Constants.UI_ID_TIMEHUODONG, wanted.tab);
  // With an empty strip, arriving at tab 11 would not show that the advert takes precedence over
  // the listed events.
  expect(window.strip.records).not.toHaveLength(0);
  expect(window.tab).toBe(11);
  const { OfferPage } = await import('./offers/OfferPage');
  await vi.waitFor(() => expect(window.children.some((part) => part instanceof OfferPage)).toBe(true));
});

test('a link leads to an event that is not in the strip, as long as it runs', async () => {
  const WISHES = 14;
  const opened = async () => (await game.open<EventHub>(Constants.UI_ID_TIMEHUODONG, WISHES)).tab;
  beginActivity(player, TOP_UP);
  beginActivity(player, 2055);
  await game.settle();
  expect(await opened()).toBe(WISHES);
  endActivity(player, 2055);
  await game.settle();
  expect(await opened()).not.toBe(WISHES);
});
