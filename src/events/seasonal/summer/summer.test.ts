/*
 * Tests the beach against a sandbox server, partly through real requests and partly by handing
 * made-up sightings straight to `SummerHdData`. All tests share one game, one player and one data
 * instance, so each starts with what the previous one left behind. Those that need a known beach
 * therefore call `take` or request the whole beach first. The last test adds the page itself and
 * drives both the server's clock and the page's.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { letPass } from '../../../../sandbox/server/clock';
import { command } from '../../../../sandbox/server/console';
import { players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { features } from '../../../app/install';
import { Common } from '../../../core/Common';
import { setFeatures } from '../../../core/features';
import { askAgain, keepAsking } from '../../../core/net/askAgain';
import { RmList } from '../../../core/net/RmList';
import { SocketService } from '../../../core/net/SocketService';
import { serverNow } from '../../../core/time/serverNow';
import { Component, clock } from '../../../engine';
import { RoleData } from '../../../heroes/RoleData';
import { SummerHdController } from './SummerHdController';
import { LANES, laneOf, type Sighting, SummerHdData } from './SummerHdData';
import { Ask, SummerHdEvent, SummerHdRenewEvent, SummerHdRewardEvent } from './SummerHdEvents';
import { SummerHdPanel1 } from './SummerHdPanel1';

const summer = SummerHdData.instance;
let game: TestGame;

// The tables and features are in place before the game starts, and the event is switched on before
// a test requests the beach. `listen` is called by hand because `SummerHdModule`, which otherwise
// does it, is never built here.
beforeAll(async () => {
  useTables();
  setFeatures(features);
  game = await TestGame.start();
  await game.login('veteran');
  command(players.of('veteran')[0]!, 'activity|2033');
  await game.ask(RmList.WAR_TIME);
  SummerHdController.listen();
});
afterAll(() => game.stop());

test('each lane shows a monster, but none that has crossed or has no lane', async () => {
  await game.tell(new SummerHdEvent({ Type: Ask.all, lo: 0 }));
  const monsters = summer.shown.filter((one) => !one.isBox);
  expect(monsters.map(laneOf)).toEqual([0, 1, 2, 3, 4]);

  const [first] = monsters;
  const { groupID, location, endTime } = first!;
  // The successor differs from the first monster only in its group, so the check below can tell
  // which of the two is shown. The copy with location 0 belongs to no lane and must be dropped.
  const next: Sighting = { groupID: groupID === 1 ? 2 : 1, location, endTime };
  summer.take([{ groupID, location, endTime: 1 }, next, { ...next, location: 0 }], true);
  expect(summer.shown[0]).toMatchObject(next);
  expect(summer.list.every(({ location }) => location > 0)).toBe(true);
});

test('a lane whose monster has crossed is requested until the next one comes', () => {
  const now = serverNow();
  const last: Sighting = { groupID: 1, location: 2, endTime: now + 1 };
  summer.take([last]);
  // The page does the same in `move` once a monster's `endTime` has passed.
  summer.leave(summer.list[0]!);
  // By the server's clock, the last monster has not crossed yet.
  summer.take([{ ...last, endTime: now }], true);
  expect(summer.awaited).toEqual([2]);
  // Location 7 fills the gap left by location 2: locations above the five lanes come from the
  // right, and 7 - 5 = 2.
  summer.take([{ groupID: 2, location: 7, endTime: now + 9000 }], true);
  expect(summer.awaited).toEqual([]);
});

// The box and the monster share location 3, so the location alone doesn't tell which of them to
// remove.
test('opening a box leaves the monster in the same lane', () => {
  const endTime = serverNow() + 9000;
  summer.take([
    { groupID: 9, location: 3, endTime },
    { groupID: 1, location: 3, endTime },
  ]);
  summer.remove(3);
  expect(summer.list.map(({ groupID }) => groupID)).toEqual([1]);
});

test('only the first and the last box are shown, and fields from the server override the table', () => {
  const endTime = serverNow() + 9000;
  const type = 4;
  // This gives group 10 at location 1 and group 9 at locations 2 and 3. Ordered by group the
  // locations are 2, 3, 1, and without the middle one 2, 1 remain, as expected below.
  const boxes = [10, 9, 9].map((groupID, i) => ({ groupID, location: i + 1, endTime, type }));
  summer.take(boxes);
  expect(summer.shown.map(({ location }) => location)).toEqual([2, 1]);
  expect(summer.shown.map((one) => one.type)).toEqual([type, type]);
});

test('the server refuses to open a box that is gone, and the beach stays', async () => {
  const before = summer.list;
  await game.tell(new SummerHdRewardEvent({ id: 99 }));
  // `toBe` compares identity, so replacing the list with an equal copy would fail too.
  expect(summer.list).toBe(before);
});

test('the automatic requests at midnight do not pay for another beach', async () => {
  const window = Common.stage.addChild(new Component());
  keepAsking(window);
  await game.tell(new SummerHdEvent({ Type: Ask.all, lo: 0 }));
  await game.tell(new SummerHdRenewEvent());
  // The gold is read after the paid renewal, so its price is already deducted and only a second
  // payment would change the amount.
  const { gold } = RoleData.instance;
  SocketService.cdtimeList.clear();
  askAgain();
  await game.settle();
  expect([summer.cDupdate, RoleData.instance.gold]).toEqual([1, gold]);
  Common.stage.removeChild(window);
});

test('the open beach follows the server: a new beach, the end of the event, and its restart', async () => {
  await game.tell(new SummerHdRenewEvent());
  // The ten minutes are split so that the page opens shortly before the new beach is due and sees
  // the change itself. The last 0.1 minutes are 6000 ms, and the page's clock runs equally long so
  // that its check every second takes place.
  letPass({ minutes: 9.9 });
  const page = Common.stage.addChild(new SummerHdPanel1());
  page.create();
  await game.settle();
  const before = summer.list;
  expect(before.length).toBeGreaterThanOrEqual(LANES);
  letPass({ minutes: 0.1 });
  clock.run(6000);
  await game.settle();
  // `includes` compares objects, so no crossing of the old beach may survive, even if a new one
  // has equal values.
  expect(summer.list.filter((one) => before.includes(one))).toEqual([]);

  const [player] = players.of('veteran');
  // The page notices that its button no longer matches the state of the event and calls `create`,
  // which empties the beach. After the restart the same path enables the button and requests the
  // whole beach again.
  command(player!, 'noActivity|2033');
  await game.settle();
  expect([summer.list, page.shuaxBtn.enabled]).toEqual([[], false]);
  command(player!, 'activity|2033');
  await game.settle();
  expect([summer.list.length >= LANES, page.shuaxBtn.enabled]).toEqual([true, true]);
  Common.stage.removeChild(page);
});
