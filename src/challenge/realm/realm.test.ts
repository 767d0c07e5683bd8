/*
 * Checks the rules of the realm apart from its popups: map data, walking and arriving, the gate
 * between chapters, the end of a run and fights for a friend. All tests share one sandbox game and
 * one MiJingData, and they depend on their order: the first ones expect the fresh run in chapter
 * 3, and the gate test moves it on to chapter 4. Client and server live in the same process, so a
 * test can change either side directly. Delays are passed by running the engine's clock by hand.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { command } from '../../../sandbox/server/console';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { FormationData } from '../../battle/FormationData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { withPanel } from '../../core/panels';
import { clock } from '../../engine';
import type { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { LiaoTianData } from '../../social/chat/LiaoTianData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { wanted } from '../../ui/window/openWindow';
import { arrive } from './arrive';
import { figureOf } from './figureOf';
import { MiJingData, RunEnd, Side } from './MiJingData';
import { MiJingDefinition } from './MiJingDefinition';
import { MiJingEndTip } from './MiJingEndTip';
import {
  MiJingChangeEvent2,
  MiJingChangeEvent3,
  MiJingEvent1,
  MiJingMoveEvent,
  MiJingRoleHpEvent,
  MiJingZhdEvent,
} from './MiJingEvents';
import { pointIds } from './MiJingPosDefinition';
import { MiJingWfVo, PointKind } from './MiJingWfDefinition';
import { fightHere, realmBattle } from './realmBattle';

let game: TestGame;
const realm = () => MiJingData.instance;

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('veteran');
  await game.tell(new MiJingEvent1());
  await game.settle();
  await game.tell(new MiJingRoleHpEvent());
});
afterAll(() => game.stop());

/** The first open point of a kind. */
const reach = (kind: PointKind) =>
  realm().allList.find(({ pos, type }) => type.id === kind && realm().posList1.has(pos.id))!;

// Ids run on through three difficulties per chapter, and chapters start at 2. Chapter 2 at
// difficulty 3 is the third block and ends at 3 * 60 = 180. Chapter 4 at difficulty 1 is the
// seventh block and starts at 6 * 60 + 1 = 361.
test('each chapter and difficulty has its own sixty points', () => {
  expect(pointIds(2, 3).at(-1)).toBe(180);
  expect(pointIds(4, 1)[0]).toBe(361);
  expect(MiJingDefinition.instance.getListVo().map(({ stage }) => stage)).toEqual([2, 3, 4]);
});

test('the map combines the table rows with the state from the server', () => {
  expect([realm().startNum, realm().type1, realm().allList.length]).toEqual([3, 1, 60]);
  const boss = realm().allList.find(({ type }) => type.id === PointKind.boss)!;
  expect(boss.type).toMatchObject({ title: '秘境首领', typeId: PointKind.boss });
  expect(realm().isNext).toEqual([4, 1]);
});

// The gate may come as a pair or as an object from chapter to difficulty, and both must give the
// same pair. An empty value or a difficulty of 0 means that there is no gate.
test.each([
  [
    [4, 1],
    [4, 1],
  ],
  [{ 4: 1 }, [4, 1]],
  [[], undefined],
  [{}, undefined],
  [{ 4: 0 }, undefined],
])('a gate written as %o leads to %o', (enter, to) => {
  // A separate instance, so that the run shared by the other tests keeps its own gate.
  const data = new MiJingData();
  data.enter({ enter });
  expect(data.isNext).toEqual(to);
});

// The cases cover three sources for a figure: a fixed one for a kind of point, one that depends on
// the monster who holds the city, and the picture that the point names itself.
test.each([
  [{ id: PointKind.summons, pic: '' }, 'shilong'],
  [{ id: PointKind.city, monsterId: 700022 }, 'city_wu'],
  [{ id: PointKind.chest, pic: 'baoxiang' }, 'baoxiang'],
])('the point %o shows the figure %s', (point, figure) => {
  expect(figureOf(Object.assign(new MiJingWfVo(), point))).toBe(figure);
});

// The pair is current and full health. A full health of 1 instead of 0 keeps the share at 0 / 1 =
// 0, where 0 / 0 would give NaN.
test('a hero whom the realm does not know cannot fight, and still has a valid health bar', () => {
  expect(realm().getRoleHp(-1)).toEqual([0, 1]);
});

test('a walk ends beside the monster, which is beaten only when the player has arrived', async () => {
  const asked = vi.spyOn(Common.service, 'request');
  const { pos } = reach(PointKind.monster);
  await game.tell(new MiJingMoveEvent({ endPoint: pos.id }));
  // `posID` names the target as soon as the walk is known, while `myPos` is the last step of the
  // path and stays next to it. Code that needs the enemy has to use the first, code that places
  // the player the second.
  expect(realm().posID).toBe(pos.id);
  expect(realm().pos1.length).toBeGreaterThan(0);
  expect(realm().myPos).toBe(realm().pos1.at(-1));
  expect(realm().myPos).not.toBe(pos.id);

  // A higher difficulty is open, so the monster is beaten without a fight.
  asked.mockClear();
  arrive();
  expect(asked.mock.lastCall?.[0]).toMatchObject({
    command: RmList.WAR_MIJINGMIAOSHA,
    sendData: { endPoint: pos.id },
  });
  await game.settle();
  expect(realm().getShJian(pos.id)?.id).toBe(PointKind.done);
  expect(realm().reward).not.toBe('');
});

test('an enemy who is gone by now is not met, even if the map still shows one', () => {
  const asked = vi.spyOn(Common.service, 'request');
  const { pos } = reach(PointKind.monster);
  // The walk reports the target as already done, although the map still lists a monster there. The
  // report has to win, so arriving sends nothing.
  realm().takeWalk({ tarId: pos.id, obstacle: PointKind.done, path: [pos.id] });
  asked.mockClear();
  arrive();
  expect(asked).not.toHaveBeenCalled();
});

test('the gate needs a higher player level, and then leads to the next chapter', async () => {
  const says = vi.spyOn(ErrorCode, 'addLanguage');
  // Puts the player at the boss without a walk. Both fields are needed, as arriving depends on the
  // point and on its kind.
  Object.assign(realm(), {
    posID: realm().allList.find(({ type }) => type.id === PointKind.boss)!.pos.id,
    posTypeID: PointKind.boss,
  });
  RoleData.instance.level = 61;
  arrive();
  expect(says.mock.lastCall?.[0]).toContain('62');
  RoleData.instance.level = 62;
  // The server keeps its own record of the player. Raising only the client's level would pass the
  // check here, but not change what the server knows.
  players.of('veteran')[0]!.level = 62;
  arrive();
  await game.settle();
  // Chapter 4 is the last in the table, so no further gate follows.
  expect([realm().startNum, realm().isNext]).toEqual([4, undefined]);
});

describe('the end of a run in which no hero can fight any more', () => {
  const told = vi.fn();
  // The panel is loaded before the tests begin. Otherwise its loading could add to the delays that
  // they measure with the clock.
  beforeAll(async () => {
    vi.spyOn(MiJingEndTip.instance, 'show').mockImplementation(told);
    await new Promise<unknown>((come) => withPanel('MiJingEndTip', come));
  });
  beforeEach(() => told.mockClear());
  const end = (eventType?: number) => dispatch(new MiJingChangeEvent3({ eventType }));

  // Outside a battle the news comes after 800 ms, well within the 2000 that are run. In a battle
  // nothing may come yet, since only `realmBattle.shown` starts that delay.
  test.each([
    ['is told at once outside a battle', RunEnd.outside, 1],
    ['is told at once without a reason', undefined, 1],
    ['is not told in a battle before its result', RunEnd.inBattle, 0],
    ['is not told for another reason', 5, 0],
  ])('%s', (_, eventType, times) => {
    end(eventType);
    clock.run(2000);
    expect(told).toHaveBeenCalledTimes(times);
  });

  // The result starts a delay of 1200 ms. Leaving after 1000 cancels it, so the next 2000 bring
  // nothing. The reason is still stored, so showing the result again starts a new delay, which is
  // over within 1300.
  test('is told with the result, unless the player has left before', () => {
    end(RunEnd.inBattle);
    realmBattle.shown?.();
    clock.run(1000);
    realmBattle.left?.();
    clock.run(2000);
    expect(told).not.toHaveBeenCalled();
    realmBattle.shown?.();
    clock.run(1300);
    expect(told).toHaveBeenCalledOnce();
  });
});

test('only a player who was let in fights for a friend, and does not return to the realm afterwards', async () => {
  const veteran = players.of('veteran')[0]!;
  // The window does not open, but the callback waiting in `wanted` still has to run, because it is
  // what switches the realm between the player's own side and a friend's.
  const opens = vi.spyOn(Common.ui, 'showUI').mockImplementation(() => wanted.about?.());
  const join = (id: number) => game.tell(new MiJingZhdEvent({ id, stage: 2, hard: 1 }));
  // No friend has this id, so the request must neither open the line-up nor change the side.
  await join(-1);
  expect([realm().type, opens.mock.calls.length]).toEqual([Side.own, 0]);

  // Makes a friend call for help on the server. The call reaches the client through the chat,
  // where its id is read below.
  command(veteran, 'call');
  await game.settle(1);
  const friend = LiaoTianData.instance.bossLiaotianVoList.keys().next().value ?? 0;
  await join(friend);
  expect(opens.mock.lastCall?.[0]).toBe(Constants.UI_ID_FORMATION);
  expect(realmBattle.start?.()).toEqual([RmList.WAR_MIJINGFRIENDZHAND, { id: friend, type: 1 }]);
  expect(realmBattle.preview?.().rewards).not.toHaveLength(0);
  // The hero is unhurt there, whatever has happened in the player's own run.
  expect(realmBattle.team?.health?.({ id: -1 } as HeroVo)).toEqual([1, 1]);
  opens.mockClear();
  realmBattle.back?.(true, undefined);
  expect(opens).not.toHaveBeenCalled();

  // Starting a fight of the player's own sets the side back. Only then does the end of a battle
  // lead to the realm's window again, and later tests find the usual side.
  fightHere();
  realmBattle.back?.(true, undefined);
  expect(opens.mock.lastCall?.[0]).toBe(Constants.UI_ID_COPY);
  opens.mockRestore();
});

test.each([
  ['a line-up for the realm closes', WarType.TYPE24, [Constants.UI_ID_COPY]],
  ['another line-up stays open', WarType.TYPE1, []],
])('when a period ends, %s', (_, type, opened) => {
  const ui = Common.ui;
  // The line-up is only claimed to be open, so the type in the plan is all that differs between
  // the two rows.
  const spies = [
    vi.spyOn(ui, 'hasModule').mockImplementation((id) => id === Constants.UI_ID_FORMATION),
    vi.spyOn(ui, 'hideAll').mockImplementation(() => {}),
  ];
  const opens = vi.spyOn(ui, 'showUI').mockImplementation(() => {});
  FormationData.instance.plan = { type, num: 0, curTeamIdx: 1 };
  dispatch(new MiJingChangeEvent2({}));
  expect(opens.mock.calls.map(([id]) => id)).toEqual(opened);
  // The window manager is shared, so a spy left behind would keep later code from opening or
  // closing anything.
  for (const spy of [...spies, opens]) spy.mockRestore();
});
