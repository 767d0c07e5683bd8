/*
 * Plays the sea expedition against a simulated server: one account enters the game, the map opens,
 * and the tests tap parts or dispatch events, let time pass, and read the outcome from the store,
 * the map's cells and the panels. The tests share one game, one map and the same singletons, so
 * islands, events and windows stay as an earlier test left them. Special answers and failures are
 * registered by command name just before the request that shall meet them. After each action the
 * game has to settle before its result can be read; the checks that skip this look at something
 * that happens at once.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { neighbours } from '../../../sandbox/server/neighbours';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { FunDefinition } from '../../core/tables/FunVo';
import { serverNow } from '../../core/time/serverNow';
import { clock, type DisplayObject } from '../../engine';
import { RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { EffectUtil } from '../../ui/anim/EffectUtil';
import { amountOf, thingsOf } from '../../ui/cells/things';
import { Alert } from '../../ui/dialogs/Alert';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { HaiYuData, Happening } from './HaiYuData';
import { EventKind, HaiYuEventDefinition } from './HaiYuDefinition';
import { HaiYuEvent1Panel } from './HaiYuEvent1Panel';
import { HaiYuEvent2Panel } from './HaiYuEvent2Panel';
import {
  HaiYuChFEvent1,
  HaiYuChFEvent4,
  HaiYuEndEvent1,
  HaiYuEvent,
  HaiYuEventEvent,
  HaiYuEventEvent1,
  HaiYuFriendChangeEvent1,
  HaiYuFriendEvent1,
  HaiYuHeroEvent,
  HaiYuJhEvent,
} from './HaiYuEvents';
import type { HaiYuModule } from './HaiYuModule';
import { Island, IslandState } from './IslandVo';
import { HaiYuJduPanel } from './islands/HaiYuJduPanel';
import { HaiYuTshPanel } from './islands/HaiYuTshPanel';
import { HaiYuTshPanel1 } from './islands/HaiYuTshPanel1';
import { HaiYuFriendChangeCommand1 } from './pushCommands';

let game: TestGame;
let map: HaiYuModule;
const sea = () => HaiYuData.instance;

// The tables must be in use before a row can be changed, and the change must be made before the
// game starts. The last settle lets the map finish opening before a test looks at its cells.
beforeAll(async () => {
  useTables();
  FunDefinition.instance.list[173]!.condition = '';
  game = await TestGame.start();
  await game.enter('veteran');
  map = await game.open<HaiYuModule>(Constants.UI_ID_YUANZHHAIYU);
  await game.settle();
});
afterAll(() => game.stop());

/**
 * The tap goes to the part itself, not to a place on the screen, so a test that cares whether a
 * button can be seen checks `visible` separately.
 */
const tap = async (part: DisplayObject) => {
  part.emit('tap');
  await game.settle();
};

/**
 * Looked up anew in each test, because exploring changes the state. An island that fell back to
 * idle with some progress does not count: at 30 percent, for example, `!percentage` is false and
 * the search goes on.
 */
const idle = () => sea().allList.find(({ state, percentage }) => state === IslandState.idle && !percentage)!;

test('heroes explore an island while the player is away, and a reward whose claim was lost can be claimed again', async () => {
  const popup = HaiYuTshPanel.instance;
  const { posID } = idle();
  popup.show(idle());
  await tap(popup.btn0);
  await tap(popup.btn4);
  expect(sea().at(posID)?.state).toBe(IslandState.running);
  letPass({ hours: 3 });
  await game.settle();
  // The popup is still open from before the wait, so its claim button must appear by itself when
  // the exploration ends.
  expect([sea().at(posID)?.state, sea().getNote(), popup.btn6.visible]).toEqual([
    IslandState.over,
    true,
    true,
  ]);
  await tap(popup.btn6);
  expect([popup.isOpen, HaiYuJduPanel.instance.isOpen]).toEqual([false, true]);

  // The claim is lost, so the island keeps its reward.
  game.server.fail('WAR_YUANZHHAIYRW', 1021);
  await tap(HaiYuJduPanel.instance);
  // The refused claim leaves the island at `explored`, one step before `done`, and no reward
  // window may open.
  expect([sea().at(posID)?.state, ShowRwPanel.instance.isOpen]).toEqual([IslandState.explored, false]);
  // Without an event there, a tap opens the island itself.
  sea().takeEvents([]);
  await tap(map.cellAt(posID)!);
  // Read after the failed claim and before the second one, so the expected rise of 1 belongs to
  // the claim that succeeds.
  const { taskNum1 } = sea();
  await tap(HaiYuJduPanel.instance);
  expect([sea().at(posID)?.state, sea().taskNum1]).toEqual([IslandState.done, taskNum1 + 1]);
  expect([ShowRwPanel.instance.isOpen, map.cellAt(posID)]).toEqual([true, undefined]);
  ShowRwPanel.instance.close();
});

test('an island that is not fully explored keeps its progress and can be explored again', async () => {
  const island = idle();
  // The weakest heroes go first, so that the team stays below 100 percent. The check of
  // `oldPercentage` below guards this assumption.
  const weakest = [...RoleData.instance.heroList].sort((a, b) => a.fighting - b.fighting || a.star - b.star);
  const busy = sea().busyHeroes();
  const kinds = new Set<number>();
  // `kinds.add` returns the set, which is truthy, so the filter keeps a hero and notes its kind in
  // one step. Kinds 7, 7, 9 leave the first 7 and the 9. Busy heroes are compared by kind too,
  // while the request needs the heroes' own ids.
  const team = weakest.filter(({ heroId }) => !busy.has(heroId) && !kinds.has(heroId) && kinds.add(heroId));
  const heroPids = team.slice(0, island.hero_num).map(({ id }) => id);
  const pointId = island.posID;
  await game.tell(new HaiYuHeroEvent({ pointId, heroPids }));
  // Sending the heroes already fixes the progress, so the value can be read here and compared once
  // the exploration is over.
  const { oldPercentage } = sea().at(pointId)!;
  expect(oldPercentage).toBeLessThan(100);
  await game.tell(new HaiYuChFEvent1({ pointId }));
  letPass({ hours: 3 });
  await game.tell(new HaiYuChFEvent4({ pointId }));
  const { state, percentage, heroPids: left } = sea().at(pointId)!;
  // Besides the progress, the team must be gone from the island, which is idle again.
  expect([state, percentage, left]).toEqual([IslandState.idle, oldPercentage, []]);
  HaiYuJduPanel.instance.close();
});

test('an island stays on the map when the server’s answer is empty', async () => {
  const { posID: pointId, name } = idle();
  // Both an empty record and null must leave the known island in the store, name included.
  for (const answer of [{}, null]) {
    game.server.next('WAR_YUANZHHAIYPAIQHEROTRUE', () => answer);
    await game.tell(new HaiYuHeroEvent({ pointId, heroPids: [] }));
    expect(sea().at(pointId)?.name).toBe(name);
  }
});

test('the quick choice adds free heroes, each only once, to those already chosen', () => {
  const island = idle();
  const busy = sea().busyHeroes();
  const chosen = sea().getHeroIds(island);
  const kinds = chosen.map((id) => RoleData.instance.getHero(id)!.heroId);
  expect([chosen.length, new Set(kinds).size]).toEqual([island.hero_num, island.hero_num]);
  expect(kinds.some((kind) => busy.has(kind))).toBe(false);
  // A copy, so that the store's island keeps its own crew. With a quick choice of A, B, C, an
  // island that already holds B must give B, A, C: the chosen hero stays in front and the others
  // follow in their usual order.
  const first = Object.assign(new Island(), island, { heroPids: [chosen[1]!] });
  expect(sea().getHeroIds(first).slice(0, 2)).toEqual([chosen[1], chosen[0]]);
});

test('the answer that was sent counts, even if another one is marked when the result comes', async () => {
  const popup = HaiYuEvent1Panel.instance;
  const row = HaiYuEventDefinition.instance.rows.find(({ type }) => type === EventKind.question)!;
  // `serverNow` counts in milliseconds and `endSec` in seconds, hence the division; the event has
  // ten minutes left.
  const event = () => Object.assign(new Happening(), row, { pos: 3, endSec: serverNow() / 1000 + 600 });
  // The remainder keeps the wrong answer within 1 to 4 and different from the right one: 2 gives
  // 3, and 4 gives 1.
  const [right, wrong] = [row.answer, (row.answer % 4) + 1];
  for (const [sent, marked] of [
    [wrong, right],
    [right, wrong],
  ] as const) {
    const asked = event();
    popup.show(asked);
    // The cast only satisfies the type checker; at run time `marked` picks the option, from 1 to
    // 4.
    popup[`option${marked as 1}`].emit('tap');
    // Passes the sent answer directly, while the other option is marked on the screen. The reward
    // window must follow `sent`.
    popup.answered(asked, sent);
    await game.settle(4);
    expect([popup.isOpen, ShowRwPanel.instance.isOpen]).toEqual([false, sent === right]);
    ShowRwPanel.instance.close();
    clock.run(1000);
  }
});

test('the reward of a gift or a right answer shows, even if the server reports the end of the event first', async () => {
  const { rows } = HaiYuEventDefinition.instance;
  const endSec = serverNow() / 1000 + 600;
  for (const kind of [EventKind.gift, EventKind.question]) {
    const { eventId, answer } = rows.find(({ type }) => type === kind)!;
    sea().takeEvents([{ eventId, pos: 3, endSec }]);
    // The question's panel has to be open first, or the check that it closes would prove nothing.
    if (kind === EventKind.question) HaiYuEvent1Panel.instance.show(sea().getInfo(3)!);
    // The server sends the same event again.
    sea().takeEvents([{ eventId, pos: 3, endSec }]);
    // The push with an empty list leaves before the handler returns, so the client hears that the
    // event is over before it gets the reply to its own request.
    game.server.next('WAR_COUNTRY_EVENT', (player) => {
      player.push(6021, []);
      return {};
    });
    // Sends the row's own answer, so the question is answered correctly. A row without an answer
    // falls back to 1.
    await game.tell(new HaiYuEventEvent({ pos: 3, param: answer || 1 }));
    await game.settle(4);
    expect([ShowRwPanel.instance.isOpen, HaiYuEvent1Panel.instance.isOpen]).toEqual([true, false]);
    ShowRwPanel.instance.close();
    clock.run(1000);
  }
});

test('only the trader that the player sends away leaves, even if the server answers nothing', async () => {
  const { eventId } = HaiYuEventDefinition.instance.rows.find(({ type }) => type === EventKind.trade)!;
  const endSec = serverNow() / 1000 + 600;
  // Both traders have the same `eventId` and differ only in their place, so removing by event id
  // would take away the wrong one as well.
  sea().takeEvents([3, 4].map((pos) => ({ eventId, pos, endSec })));
  game.server.next('WAR_YUANZHEVENTEND', () => undefined);
  await game.tell(new HaiYuEventEvent1({ pos: 3 }));
  expect([sea().getInfo(3), sea().getInfo(4)?.pos]).toEqual([undefined, 4]);
});

test('an event at an island leaves the map when its time is over', async () => {
  const { posID } = idle();
  const [row] = HaiYuEventDefinition.instance.rows;
  sea().takeEvents([{ eventId: row!.eventId, pos: posID, endSec: serverNow() / 1000 + 30 }]);
  await game.settle();
  // Asks the map for the cell on each call, so the second check does not depend on a cell object
  // from before the event ended.
  const hint = () => map.cellAt(posID)?.hint.source;
  expect(hint()).toBe('shijiantishi');
  // One minute is more than the 30 seconds that the event has left.
  letPass({ minutes: 1 });
  await game.settle();
  expect(hint()).toBe('');
});

test('a trade takes the player’s last gold, but needs the full price', () => {
  const popup = HaiYuEvent2Panel.instance;
  const row = HaiYuEventDefinition.instance.rows.find(({ type }) => type === EventKind.trade)!;
  const event = Object.assign(new Happening(), row, { pos: 3, endSec: serverNow() / 1000 + 600 });
  sea().eventInfoDtoList = [event];
  const price = amountOf(thingsOf(row.cost)[0]!);
  // The order matters: the attempt that is one short must come first, because the second leaves a
  // request waiting. At a price of 100, 99 gold sends nothing and 100 sends the request.
  // `isWaiting` is read right after the tap, before an answer can clear it.
  const isBought = [price - 1, price].map((gold) => {
    RoleData.instance.gold = gold;
    popup.show(event);
    popup.btn1.emit('tap');
    return Common.service.isWaiting(RmList.WAR_COUNTRY_EVENT);
  });
  expect(isBought).toEqual([false, true]);
});

test('another player’s shared island is not mixed up with the player’s own at the same place', async () => {
  const own = sea().allList;
  const shared = own.find(({ isShared }) => isShared)!;
  const host = neighbours[14]!;
  // The host's island gets the same id and place as the player's own, so only the host tells the
  // two apart.
  await game.tell(new HaiYuFriendEvent1({ inPid: host.pid, islandId: shared.id, pointId: shared.posID }));
  await game.settle();
  const popup = HaiYuTshPanel1.instance;
  expect([popup.isOpen, popup.btn6.visible, popup.btn3.visible]).toEqual([true, true, false]);
  // The visited island is kept in `taskVo`, while the player's own island at this place must still
  // have nobody on it.
  expect([sea().isGuest, sea().taskVo?.inPid[0], sea().at(shared.posID)?.inPid]).toEqual([
    true,
    host.pid,
    [],
  ]);
  SingleRoleData.instance.getsingle(host.pid).nickName = '<font size="90">甲';
  // Replaces the dialog, so that it does not open and its text can be read from the call.
  const question = vi.spyOn(Alert.instance, 'show').mockImplementation(() => {});
  popup.btn6.emit('tap');
  // A name must appear as plain text, so its `<` has to arrive as `&lt;`. Otherwise the font tag
  // would change the size of the question.
  expect(question.mock.lastCall?.[0]).toContain('&lt;font size="90">甲');
  await game.tell(new HaiYuEndEvent1());
  expect([sea().isGuest, popup.isOpen]).toEqual([false, false]);
  popup.show(shared);
  await game.settle();
  expect([popup.btn4.visible, popup.btn6.visible]).toEqual([true, false]);

  const told = vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
  // The command runs directly with a name that contains a tag. The pattern also needs a character
  // after the name, so the message cannot be the name alone.
  new HaiYuFriendChangeCommand1().execute(new HaiYuFriendChangeEvent1({ name: '<b>乙', inPid: host.pid }));
  expect(told.mock.lastCall?.[1]).toMatch(/^&lt;b>乙./);
});

test('the player stays on another player’s island, whatever happens on their own shared island', async () => {
  const { id: islandId, posID: pointId } = sea().allList.find(({ isShared }) => isShared)!;
  const host = neighbours[14]!;
  await game.tell(new HaiYuFriendEvent1({ inPid: host.pid, islandId, pointId }));
  await game.settle();
  await game.tell(new HaiYuJhEvent());
  // Another player joins the player's own island.
  letPass({ minutes: 0.4 });
  await game.settle();
  // Two players on the player's own island, and the visit still goes on: the change reached the
  // store without moving the player.
  expect([sea().at(pointId)?.inPid.length, sea().isGuest]).toEqual([2, true]);
  await game.tell(new HaiYuChFEvent1({ pointId }));
  // Watched only from here on, so effects that played earlier do not count.
  const cheer = vi.spyOn(EffectUtil, 'playMc');
  players.of('veteran')[0]!.push(6315, islandId);
  await game.settle();
  expect([sea().isGuest, HaiYuTshPanel1.instance.isOpen]).toEqual([true, true]);
  expect(cheer).not.toHaveBeenCalled();

  await game.tell(new HaiYuEndEvent1());
  // This spy lets the requests through and merely records them, so the map behaves as usual.
  const asked = vi.spyOn(Common.service, 'request');
  sea().haiYuFriendBol1 = true;
  map.showPanel();
  expect(asked.mock.calls.map(([{ command }]) => command)).not.toContain(RmList.WAR_YUANZHHAIYWANF);
});

test('players on a shared island are shown on the map with their portraits', async () => {
  const { pid, pictureId } = neighbours[3]!;
  const shared = sea().allList.find(({ isShared }) => isShared)!;
  // Without the stored profile, the portrait can only come from a new request, which the map's
  // answer has to set off.
  delete SingleRoleData.instance.singlist[pid];
  game.server.next('WAR_YUANZHHAIYUCHAX', () => ({
    islandEntityMap: { [shared.posID]: { islandId: shared.id, taskType: 3, inPid: [1, pid] } },
  }));
  await game.tell(new HaiYuEvent());
  await game.settle();
  expect(SingleRoleData.instance.getsingle(pid).pictureId).toBe(pictureId);
});
