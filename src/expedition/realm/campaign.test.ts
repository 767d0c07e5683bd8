/*
 * Plays the realm campaign against a sandbox server, from opening areas to the end of a season.
 * One game and one player serve all tests, and `realm` and `team` keep their state between them,
 * so the order of the tests matters. Some tests feed data straight into the client, and others
 * send events and wait for the server's answer. Where a test changes the client's copy alone, a
 * later request loads the real state again.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass, now } from '../../../sandbox/server/clock';
import { pay } from '../../../sandbox/server/shop/payments';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { FormationData } from '../../battle/FormationData';
import { FormationController } from '../../battle/lineup/FormationController';
import { readLineUp, saveLineUp } from '../../battle/lineup/FormationEvents';
import { WarType } from '../../battle/WarType';
import { BattleVo } from '../../campaign/BattleDefinition';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { serverNow } from '../../core/time/serverNow';
import { DAY } from '../../core/time/units';
import { Button, closest, Stage } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { Pack, packState } from '../../shop/realMoney';
import { ShopDefinition } from '../../shop/ShopDefinition';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { cityOfPost } from './realmBattles';
import { YtTianxiaChangeCommand1, YtTianxiaChangeCommand2 } from './realmPushes';
import { cityRow, isDefended, isLord, isVillage, type Post, SEASON, YtTianxiaData } from './YtTianxiaData';
import { YtTianxiaMainDefinition } from './YtTianxiaDefinition';
import {
  YtTianxiaChangeEvent1,
  YtTianxiaChangeEvent2,
  YtTianxiaChxEvent,
  YtTianxiaCityChxEvent,
  YtTianxiaEndEvent,
  YtTianxiaRwEvent,
  YtTianxiaShopEvent,
  YtTianxiaZhLEvent,
} from './YtTianxiaEvents';
import { YtTianxiaGzhPanel } from './YtTianxiaGzhPanel';
import type { YtTianxiaModule } from './YtTianxiaModule';

const realm = YtTianxiaData.instance;
const team = FormationData.instance;
const CAPITAL = 1;
const PACKS = 283;
const stage = new Stage();

let game: TestGame;
beforeAll(async () => {
  useTables();
  Common.stage = stage;
  game = await TestGame.start();
  await game.enter('veteran');
  FormationController.listen();
});
afterAll(() => game.stop());

/**
 * Both ids become numbers before they are compared. A free post gives NaN, which equals nothing,
 * so it is not the player's.
 */
const isMine = ({ officer }: Post) => Number(officer?.rolePid) === Number(RoleData.instance.pid);

test('an area opens after its day of the season, and stays closed without a season', () => {
  const { actList } = ActivityData.instance;
  const season = actList[SEASON]!;
  const opens = (days: number, area: number) => {
    // Replaces the season with a copy that began the given number of days ago. The original stays
    // in `season` and is put back at the end.
    actList[SEASON] = { ...season, startTime: serverNow() - days * DAY };
    return realm.isAreaOpen(area);
  };
  // Area 2 is closed after 0.9 days and open after 1.1. Area 3 is still closed then, and area 1 is
  // open at once.
  expect([opens(0.9, 2), opens(1.1, 2), opens(1.1, 3), opens(0, 1)]).toEqual([false, true, false, true]);
  delete actList[SEASON];
  expect([realm.isAreaOpen(1), realm.isAreaOpen(2)]).toEqual([true, false]);
  actList[SEASON] = season;
});

test('what the server leaves out of a city stays, and an empty list of officers frees all posts', () => {
  const officers = [{ officialId: 11, rolePid: 5, roleName: 'A', countryId: 9 }];
  // Runs the command directly, without the server, so a message can leave out fields at will.
  const tell = (cityVo: object) =>
    new YtTianxiaChangeCommand1().execute(new YtTianxiaChangeEvent1({ cityVo } as never));
  const count = () => realm.getCountryNum(CAPITAL, 9);
  tell({ cityId: CAPITAL, officers });
  // This message has no `officers`, so the one officer of guild 9 stays while the lord's name
  // changes.
  tell({ cityId: CAPITAL, roleName: 'B' });
  expect([count(), realm.lordOf(CAPITAL)]).toEqual([1, 'B']);
  // An empty list on its own names no city, so it must not clear the officers. Below, an empty
  // list inside the city's own message does.
  new YtTianxiaChangeCommand2().execute(new YtTianxiaChangeEvent2([]));
  expect(count()).toBe(1);
  tell({ cityId: CAPITAL, officers: [] });
  expect(count()).toBe(0);
});

test('a post that the server sends without a player is free', () => {
  // The entry has an `officialId` but no `rolePid`, so the post keeps its row and has no officer.
  const officers = [{ officialId: 11, fighting: 0 }] as never;
  realm.updateCity({ cityId: CAPITAL, officers });
  expect(realm.postsOf(CAPITAL)[0]).toMatchObject({ row: { id: 11 }, officer: undefined });
});

test('asking about a city does not open it', async () => {
  // Chosen before the request, so the city is known to be closed when the server is asked about
  // it.
  const [closed] = YtTianxiaMainDefinition.instance.rows.filter(({ id }) => !realm.isOpenCity(id));
  await game.tell(new YtTianxiaChxEvent({ cityId: closed!.id }));
  expect([realm.isOpenCity(closed!.id), realm.isOpenCity(CAPITAL)]).toEqual([false, true]);
});

test('members of the same guild in a city raise each other’s first income', async () => {
  // The tests above put made-up officers into this city, so the real ones are loaded first.
  await game.tell(new YtTianxiaChxEvent({ cityId: CAPITAL }));
  const [lord] = realm.postsOf(CAPITAL);
  const friends = realm.getCountryNum(CAPITAL, lord!.officer!.countryId);
  expect(friends).toBeGreaterThan(1);
  // Every further member adds 5, and the lord doesn't count: three members give (3 - 1) * 5 = 10,
  // kept apart from the base amount of 52. The second income stays at 10.
  expect(realm.income(lord!)).toMatchObject({ amount: 52, bonus: (friends - 1) * 5, second: { num: 10 } });
});

test('a free post is taken and given up, and a new lord is celebrated', async () => {
  await game.tell(new YtTianxiaCityChxEvent());
  const own = realm.officials.find((post) => isLord(post) && post.row.city_id === CAPITAL)!;
  await game.tell(new YtTianxiaEndEvent({ officialId: own.row.id }));
  expect(realm.getOffice1(CAPITAL)).toBeUndefined();
  // After leaving a post, the player has to wait before taking another one.
  await game.tell(new YtTianxiaZhLEvent({ officialId: own.row.id }));
  // The server refuses the post during the wait, so there is nothing to celebrate yet.
  expect(realm.isZhLChengZh).toBe(false);
  // Meanwhile a neighbour may look for free posts. This makes the neighbour find another one.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  letPass({ minutes: 31 });
  // Chance is restored before the post is taken, so the fixed value affects nothing but the time
  // that was skipped.
  chance.mockRestore();
  await game.tell(new YtTianxiaZhLEvent({ officialId: own.row.id }));
  await game.settle();
  expect([realm.isZhLChengZh, isMine(realm.postsOf(CAPITAL)[0]!)]).toEqual([true, true]);
});

test('a post that another player has taken is no longer the player’s own', async () => {
  // Read before the update, which removes the post from the player's list.
  const { length } = realm.officials;
  const { row } = realm.officials.find((post) => !isLord(post))!;
  const taker = { officialId: row.id, rolePid: 5, roleName: 'A' };
  realm.updateCity({ cityId: row.city_id, officers: [taker] });
  expect([realm.getOffice1(row.city_id), realm.officials.length]).toEqual([undefined, length - 1]);
  // Only the client was told about the taker. Loading the player's posts again brings the lost one
  // back for the tests that follow.
  await game.tell(new YtTianxiaCityChxEvent());
});

test('incomes are collected once', async () => {
  const before = Number(RoleData.instance.renown);
  // Makes sure that something waits, or the zero below would prove nothing.
  expect(realm.gzhRwBol).toBeGreaterThan(0);
  await game.tell(new YtTianxiaRwEvent());
  expect(realm.gzhRwBol).toBe(0);
  expect(Number(RoleData.instance.renown)).toBeGreaterThan(before);
});

test('a hired unit joins the team at once, defends a post alone, and returns to the reserve if the team is not saved', async () => {
  const post = realm.officials.find((one) => !isDefended(one))!;
  // Sets the post and a defensive line-up by hand, as no window is opened here.
  realm.officialVo = post;
  team.plan = { type: WarType.TYPE10, num: 0, curTeamIdx: 1 };
  // `ask` sends a request without waiting for it, so the answers have to settle before the team is
  // checked.
  const lineUp = async (ask: () => void) => {
    ask();
    await game.settle();
  };
  await lineUp(readLineUp);
  await game.tell(new YtTianxiaShopEvent({ npcId: 27002, num: 1 }));
  // The pairs count units in the team and in reserve. Hiring gives 1 and 0, and reading the
  // line-up again without saving gives 0 and 1. Adding the unit and saving gives 1 and 0 again.
  expect([team.curCnt1, team.npcNum[27002]]).toEqual([1, 0]);
  await lineUp(readLineUp);
  expect([team.curCnt1, team.npcNum[27002]]).toEqual([0, 1]);
  team.addTroop(27002);
  await lineUp(() => saveLineUp(true));
  expect([team.curCnt1, team.npcNum[27002]]).toEqual([1, 0]);
  expect(isDefended(realm.getOffice1(post.row.city_id)!)).toBe(true);
  // The server computes the same power as the client.
  expect(team.myfighting).toBe(BattleVo.getZdl(27002, cityOfPost().npc_level));
  expect(isMine(post)).toBe(true);
});

test('the window’s buttons work above the posts of a city, and the back button leads to the map', async () => {
  ShowRwPanel.instance.close();
  const window = await game.open<YtTianxiaModule>(Constants.UI_ID_YITONGTIANX);
  YtTianxiaGzhPanel.instance.show(CAPITAL);
  await game.settle();
  const { x, y } = window.recordBtn.toStage(30, 30);
  // Takes the topmost object at a point inside the button and climbs to the button around it. If
  // the popup caught the touch, another object would be found.
  expect(closest(stage.objectAt(x, y), Button)).toBe(window.recordBtn);
  // The first press closes the posts and keeps the window. The second finds no popup and no tab,
  // so the window may be left.
  expect([window.leaves('back'), YtTianxiaGzhPanel.instance.isOpen]).toEqual([false, false]);
  await game.settle();
  expect(window.leaves('back')).toBe(true);
});

test('during a line-up the server reports no changes of the posts, and they are loaded again afterwards', async () => {
  const window = await game.open<YtTianxiaModule>(Constants.UI_ID_YITONGTIANX);
  YtTianxiaGzhPanel.instance.show(CAPITAL);
  await game.settle();
  // The spy records the requests and still lets them through to the server.
  const request = vi.spyOn(Common.service, 'request');
  const asked = (command: number) => request.mock.calls.some(([one]) => one.command === command);
  // Hiding the window takes the posts out of sight, as a line-up does. The popup notices the
  // change by itself on a later frame.
  window.visible = false;
  await game.settle();
  // Going out of sight sends the request to leave and doesn't load the posts. They are requested
  // once the window is visible again.
  expect([asked(RmList.WAR_YTTXLIKAI), asked(RmList.WAR_YTTXCHXGZH)]).toEqual([true, false]);
  window.visible = true;
  await game.settle();
  expect(asked(RmList.WAR_YTTXCHXGZH)).toBe(true);
  request.mockRestore();
  // Waits for modules that are still being imported, so that they don't load into the next test.
  await vi.dynamicImportSettled();
});

test('a pack that was paid for waits to be claimed', async () => {
  const [pack] = ShopDefinition.instance.getShopBuyType(PACKS);
  const order = { shopId: PACKS, goodsId: pack!.id };
  // The order returns `ext`, which ties the payment to the pack. Paying changes its state to
  // claimable and doesn't claim it.
  pay((await game.value<{ ext: string }>('ACTIVITTY_PAY', order)).ext);
  await game.settle();
  expect(packState(pack!)).toBe(Pack.claim);
});

test('a player who is online when a season ends sees the map of the next one', async () => {
  const rows = YtTianxiaMainDefinition.instance.rows;
  const village = realm.officials.find(({ row }) => isVillage(cityRow(row.city_id)))!;
  // The village must be open beforehand, or the empty list after the season would prove nothing.
  expect(realm.isOpenCity(village.row.city_id)).toBe(true);
  // Turns the remaining milliseconds into minutes: two hours are 7,200,000 ms, which gives 120.
  letPass({ minutes: (ActivityData.instance.endOf(SEASON) - now()) / 60_000 });
  await game.settle();
  // Won villages and posts end with the season, while the capital is open in the next one too.
  expect(rows.filter((city) => isVillage(city) && realm.isOpenCity(city.id))).toEqual([]);
  expect([realm.isOpenCity(CAPITAL), realm.officials]).toEqual([true, []]);
  expect(ActivityData.instance.endOf(SEASON)).toBeGreaterThan(now());
});
