/*
 * Plays the server's part against the real `BossData`, controller, commands and panels. Requests
 * do not go out: they are collected in `sent`, and `answer` calls the callback of the latest one,
 * while `push` and `report` deliver what the server sends unasked. Starting a battle and opening a
 * window are mocked, so only the calls are checked. State is set up anew before each test; within
 * a test, the order of messages, answers and changes of scene is what matters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { FormationData } from '../../battle/FormationData';
import { startBattle } from '../../battle/startBattle';
import { WarData } from '../../battle/WarData';
import { WarType } from '../../battle/WarType';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Request } from '../../core/net/Outbox';
import { RmList } from '../../core/net/RmList';
import { ServerClock } from '../../core/time/serverNow';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { FriendData, type FriendVo } from '../../social/friends/FriendData';
import { InvitePanel, InviteRender } from '../../social/friends/InvitePanel';
import { openWindow } from '../../ui/window/openWindow';
import { BossData } from '../BossData';
import {
  BossChaxEvent,
  BossFjChangeEvent,
  BossFjChangeEvent1,
  BossFjJrEvent,
  BossFriendEvent,
  BossZhdChangeEvent,
  BossZuDEvent,
} from '../BossEvents';
import {
  BossController,
  BossFjChangeCommand,
  BossFjChangeCommand1,
  BossZhdChangeCommand,
} from './BossController';
import { BossRoomsPage } from './BossRoomsPage';
import { BossStartPanel } from './BossStartPanel';
import { BossZudTip } from './BossZudTip';
import { type Players, RoomType } from './bossRooms';
import { roomBattle } from './roomBattle';

// Vitest moves these calls above the imports, so the modules under test get the mocks as well.
vi.mock('../../battle/startBattle');
vi.mock('../../ui/window/openWindow');

const OWN = 7;
/**
 * Tests may replace this array to forget earlier requests, because the spy looks up the variable
 * at each call.
 */
let sent: Omit<Request, 'token'>[] = [];
let bosses: BossData;

/**
 * Answers the latest request with this command. It throws if there was none, so it also checks
 * that the request was made. The request stays in `sent` and can be answered again.
 */
function answer(command: number, reply: object, ok = true): void {
  const { callback, thisObj } = sent.filter((one) => one.command === command).pop()!;
  callback?.call(thisObj, ok, reply, undefined as never);
}
const asked = () => sent.map(({ command }) => command);
/**
 * The data of the latest request with this command, or undefined if it was never sent.
 */
const payload = (command: number) => sent.filter((one) => one.command === command).pop()?.sendData;

/**
 * By default the player owns room 5 and is alone in it, not ready and without heroes. Values in
 * `more` win, because they are spread last.
 */
function room(more: Partial<Players> = {}): Players {
  const seat = { id: OWN, index: 1, status: 0, name: '', lv: 1, pictureId: 0, titleId: 0 };
  return {
    ...{ roomId: 5, roomType: RoomType.alone, bossId: 101, pid: OWN, index: 1 },
    ...{ players: [seat], ackFighters: [], ...more },
  };
}
/**
 * Both helpers run the command directly instead of dispatching the event, because the feature set
 * up below holds only the battle and no commands.
 */
const push = (told: Players) => new BossFjChangeCommand().execute(new BossFjChangeEvent(told));
const report = (name: string) => new BossZhdChangeCommand().execute(new BossZhdChangeEvent([name]));

/** Brings the player back to the hall, with the server's answer about it. */
function comeBack(battleStatus: number): void {
  // The question has to go out first, since `answer` needs a request to answer.
  dispatch(new BossChaxEvent(1));
  answer(RmList.WAR_QUANMBOSSCHAX, { type: 1, status: 4, battleStatus, battleEndTime: 0 });
}

beforeEach(() => {
  // Comes first, so that the instances fetched further down are new ones and carry nothing over
  // from the test before.
  forgetAll();
  useTables();
  vi.clearAllMocks();
  sent = [];
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void sent.push(request));
  setFeatures([{ battles: { [WarType.TYPE28]: roomBattle } }]);
  Common.stage = new Stage();
  // The player starts outside a battle. Tests that need one switch to `SCENE_ID_WAR`.
  Object.assign(Common.scene, { nowSceneId: Constants.SCENE_ID_MAIN });
  BossController.listen();
  bosses = BossData.instance;
  Object.assign(RoleData.instance, { pid: OWN });
});

test('the next battle of a series begins once when the player is back, and a refusal ends the series', () => {
  push(room({ battleStatus: 1 }));
  bosses.zhdouId = 5;
  // "next" without a waiting report leads to the hall and sets `isBack`. The next battle is asked
  // for only once the server has answered there.
  roomBattle.back?.(true, 'next');
  expect(openWindow).toHaveBeenCalledWith(Constants.UI_ID_BOSS, 1);
  comeBack(1);
  expect(payload(RmList.WAR_QUANMBOSSSTARTZHD)).toEqual({ roomId: 5 });
  // A second answer that the series goes on must not ask for another battle, so the count stays at
  // 1.
  comeBack(1);
  expect(asked().filter((command) => command === RmList.WAR_QUANMBOSSSTARTZHD)).toHaveLength(1);

  answer(RmList.WAR_QUANMBOSSSTARTZHD, { errorCode: 1 }, false);
  expect([bosses.isZhdou, bosses.zhdouId]).toEqual([false, 0]);
});

test('"leave" ends the series of battles, and breaking a battle off leaves the room', () => {
  push(room({ battleStatus: 1 }));
  // Ending the series takes effect only while it runs and for the owner, which is why the room has
  // `battleStatus` 1 and belongs to the player.
  roomBattle.back?.(true, 'exit');
  expect(payload(RmList.WAR_BOSSZHDCHIX)).toEqual({ battleStatus: 0 });
  // Without a `way` the battle was broken off, and `back` quits the room.
  roomBattle.back?.(false, undefined);
  expect(payload(RmList.WAR_BOSSFANGJEND)).toEqual({});
  expect(bosses.room).toBeUndefined();
});

test('a new report waits while the player watches the last battle, and is ignored during a battle of another kind', () => {
  push(room());
  report('first');
  expect(startBattle).toHaveBeenLastCalledWith(28, expect.objectContaining({ map: 13, report: ['first'] }));

  Object.assign(Common.scene, { nowSceneId: Constants.SCENE_ID_WAR });
  WarData.instance.warType = WarType.TYPE1;
  report('elsewhere');
  // The report is dropped, not kept: the other battle stays current and nothing waits in
  // `nextReport`.
  expect([WarData.instance.warType, bosses.nextReport]).toEqual([WarType.TYPE1, undefined]);
  WarData.instance.warType = WarType.TYPE28;
  report('second');
  // Still one call, since "second" is only kept. `back` then takes it from `nextReport` and starts
  // the battle instead of opening the hall.
  expect(startBattle).toHaveBeenCalledTimes(1);
  roomBattle.back?.(true, 'next');
  expect(startBattle).toHaveBeenLastCalledWith(28, expect.objectContaining({ report: ['second'] }));
});

test('the room follows the server, except during a battle', () => {
  push(room({ roomType: RoomType.open, teamStatus: 1 }));
  Object.assign(Common.scene, { nowSceneId: Constants.SCENE_ID_WAR });
  // Room 6 arrives during a battle and must not replace room 5. The end of a room, sent below as
  // `BossFjChangeEvent1`, gets through all the same.
  push(room({ roomId: 6 }));
  expect(bosses.room?.roomId).toBe(5);
  new BossFjChangeCommand1().execute(new BossFjChangeEvent1({ errorCode: 0 }));
  expect(bosses.room).toBeUndefined();
});

test('a search ends when no partner is found, or with a room that may still be without heroes', () => {
  Common.stage.addChild(new BossRoomsPage());
  bosses.zuduiBol = true;
  // Has a `teamStatus` but no room, which is how the server tells that the search found nobody.
  new BossFjChangeCommand().execute(new BossFjChangeEvent({ teamStatus: 1 } as Players));
  expect([bosses.zuduiBol, bosses.room]).toEqual([false, undefined]);
  bosses.zuduiBol = true;
  // Takes out both lists, so that `told` is a room as it arrives when they are empty.
  const { players, ackFighters, ...told } = room();
  new BossFjChangeCommand().execute(new BossFjChangeEvent(told));
  expect([bosses.zuduiBol, bosses.room?.roomId]).toEqual([false, 5]);
});

test('following an invitation leaves the old room, and a partner who is found first ends the search', () => {
  push(room());
  dispatch(new BossFjJrEvent({ roomId: 6 }));
  answer(RmList.WAR_BOSSFANGJIANJIAR, {});
  // Joining drops the old room at once. The new one is not part of the answer, so only `inside`
  // tells for now what sort of room the player is in.
  expect([bosses.room, bosses.inside]).toEqual([undefined, RoomType.open]);
  bosses.leaveRoom();
  dispatch(new BossZuDEvent({ bossId: 101 }));
  push(room({ roomId: 6, teamStatus: 1 }));
  // This answer comes after the partner's room. It must not turn the search on again, or the popup
  // would wait for someone who is already there.
  answer(RmList.WAR_BOSSZUIDUI, {});
  expect([bosses.room?.roomId, bosses.zuduiBol]).toEqual([6, false]);
});

test('a room that can no longer be joined leaves the list', () => {
  bosses.fangjList = [room(), room({ roomId: 6 })];
  dispatch(new BossFjJrEvent({ roomId: 6 }));
  answer(RmList.WAR_BOSSFANGJIANJIAR, { errorCode: 1 }, false);
  expect(bosses.fangjList.map(({ roomId }) => roomId)).toEqual([5]);
});

test('a player who may not leave the room is back in it, but not in a room that is gone', () => {
  push(room());
  // Status 4 leaves the player in the room. Status 0, near the end of the test, takes the room
  // away.
  comeBack(0);
  expect(bosses.room?.roomId).toBe(5);
  bosses.quitRoom();
  // The partner gets ready and begins before the server knows that the player is leaving.
  push(room());
  // While the request to leave has no answer, neither a pushed room nor a report may bring the
  // player back in.
  report('too late');
  expect(bosses.room).toBeUndefined();
  expect(startBattle).not.toHaveBeenCalled();
  // After the refusal, the answer with status 4 restores room 5. Once leaving is accepted, the
  // same status must not do so.
  answer(RmList.WAR_BOSSFANGJEND, { errorCode: 1 }, false);
  answer(RmList.WAR_QUANMBOSSCHAX, { type: 1, status: 4 });
  expect(bosses.room?.roomId).toBe(5);
  bosses.quitRoom();
  answer(RmList.WAR_BOSSFANGJEND, {});
  comeBack(0);
  expect(bosses.room).toBeUndefined();
  push(room());
  dispatch(new BossChaxEvent(1));
  answer(RmList.WAR_QUANMBOSSCHAX, { type: 1, status: 0 });
  expect(bosses.room).toBeUndefined();
});

test("the heroes in the server's room count for the fight, not those in the local line-up", () => {
  const addCode = vi.fn();
  registerPanels({ ErrorCode: { instance: { addCode, addLanguage() {} } } });
  const panel = new BossStartPanel();
  push(room());
  Common.stage.addChild(panel);
  // Two heroes in the local line-up but none in `ackFighters`: the tap gives an error code and no
  // battle. The second half turns this round, with one hero on the server and none here, and the
  // battle is asked for.
  FormationData.instance.ids = [1, 2];
  panel.btn.emit('tap');
  expect(addCode.mock.calls).toEqual([[100270]]);
  push(room({ ackFighters: [{ teamPos: 2, heroId: 101, heroPid: 1 }] }));
  FormationData.instance.ids = [];
  panel.btn.emit('tap');
  expect(payload(RmList.WAR_QUANMBOSSSTARTZHD)).toEqual({ roomId: 5 });
  Common.stage.removeChild(panel);
});

test("the player's last team comes into the room, not another one that is still in memory", () => {
  RoleData.instance.heroList.push(
    ...[1, 2].map((id) => Object.assign(new HeroVo(), { id, heroId: 100 + id })),
  );
  const plan = { type: WarType.TYPE1, num: 0, curTeamIdx: 1 };
  // A known team of another kind of battle is in memory. It must not be sent as the room's team,
  // so nothing is saved until the server has told the right one.
  Object.assign(FormationData.instance, { plan, ids: [1], isKnown: true });
  push(room({ roomType: RoomType.open, index: 2, pid: 8 }));
  Common.stage.addChild(new BossStartPanel());
  clock.run(1000);
  expect(asked()).not.toContain(RmList.FORMATION_ON);
  // Keys are places, values the heroes' own ids. Seat 2 may fill 4, 5, 6, 10, 11 and 12, so hero 2
  // keeps place 5 and hero 1 on place 1 is left out.
  answer(RmList.FORMATION_INFO, { army: { 5: 2, 1: 1 } });
  // The upper half belongs to the partner.
  expect(payload(RmList.FORMATION_ON)).toMatchObject({ type: 28, num: 6, army: { 5: 2 } });
  // The team also comes along into a room of the player's own.
  sent = [];
  push(room({ roomId: 6 }));
  clock.run(1000);
  expect(asked()).toContain(RmList.FORMATION_INFO);
});

test('the team stays as it is during a series of battles, and is sent again when a battle is refused', () => {
  RoleData.instance.heroList.push(Object.assign(new HeroVo(), { id: 1, heroId: 101 }));
  push(room({ roomType: RoomType.open, battleStatus: 1 }));
  Object.assign(bosses, { zhdouId: 5, isBack: true });
  Common.stage.addChild(new BossStartPanel());
  const bringTeam = () => {
    // Forgets earlier saves, so that the result tells only whether this round has sent the team.
    sent = sent.filter(({ command }) => command !== RmList.FORMATION_ON);
    clock.run(1000);
    answer(RmList.FORMATION_INFO, { army: { 2: 1 } });
    return asked().includes(RmList.FORMATION_ON);
  };
  comeBack(1);
  expect(bringTeam()).toBe(false);
  // The refusal ends the series, and from then on the same steps do send the team.
  answer(RmList.WAR_QUANMBOSSSTARTZHD, { errorCode: 100322 }, false);
  expect(bringTeam()).toBe(true);
});

test('a player whose room the server has not sent saves a team there, so that the server sends it', () => {
  RoleData.instance.heroList.push(Object.assign(new HeroVo(), { id: 1, heroId: 101 }));
  Common.stage.addChild(new BossRoomsPage());
  comeBack(0);
  clock.run(1000);
  // 12 is the size of a team in a room for one; in the open room of an earlier test `num` is 6.
  expect(payload(RmList.FORMATION_INFO)).toMatchObject({ type: 28, num: 12 });
  answer(RmList.FORMATION_INFO, { army: { 9: 1 } });
  expect(payload(RmList.FORMATION_ON)).toMatchObject({ type: 28, num: 12, army: { 9: 1 } });
  // A player who gets the room at once has nothing to save.
  push(room());
  clock.run(1000);
  answer(RmList.FORMATION_INFO, { army: { 9: 1 } });
  // Emptied so that the check below sees only what this return to the hall asks for.
  sent = [];
  comeBack(0);
  clock.run(1000);
  expect(asked()).not.toContain(RmList.FORMATION_INFO);
});

test('quick matching ends after a minute, or when the player closes it', () => {
  const tip = BossZudTip.instance;
  const time = ServerClock.instance;
  // With the server's time at 1,000,000 the search ends at 1,060,000. Five seconds are too few,
  // while the 61,000 added below pass the end.
  time.mvcTime = 1_000_000;
  bosses.zuduiBol = true;
  tip.show();
  clock.run(5000);
  expect(asked()).toEqual([]);
  time.mvcTime += 61_000;
  clock.run(1000);
  expect([payload(RmList.WAR_BOSSZUIDUI), tip.isOpen]).toEqual([{ bossId: -1 }, false]);
  // The next search must show, even if the server refuses to end this one.
  answer(RmList.WAR_BOSSZUIDUI, { errorCode: 1 }, false);
  expect(bosses.zuduiBol).toBe(false);
});

test('a friend counts as invited when the server has accepted it, not after a refusal', () => {
  const [near, far] = [8, 9].map((pid) => ({ pid, isOnline: true, nickname: `${pid}`, sid: 1 }) as FriendVo);
  FriendData.instance.list = [near!, far!];
  const invitation = InvitePanel.instance;
  // The panel only hands over the chosen friends. The request maps each friend's id to 1, as in {
  // 8: 1 }.
  invitation.show((friends) =>
    dispatch(new BossFriendEvent(Object.fromEntries(friends.map(({ pid }) => [pid, 1])))),
  );
  FriendData.instance.update++;
  const invited = () => invitation.list.cellsOf(InviteRender).map(({ btn0 }) => btn0.visible);
  invitation.choose(near!);
  answer(RmList.WAR_BOSSYAOQFRIEND, { errorCode: 1 }, false);
  // A refused friend is not marked, so the same one can be chosen again and is marked after the
  // second answer.
  expect(invited()).toEqual([false, false]);
  invitation.choose(near!);
  answer(RmList.WAR_BOSSYAOQFRIEND, {});
  expect(invited()).toEqual([true, false]);
});
