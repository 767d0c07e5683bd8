/*
 * Runs the share feature against a sandbox server: counting and claiming shares, automatic
 * reports, the real name check and the answer about following. All tests use the same `ShareData`
 * instance and channel settings, so settings and mocks are put back after each one. Most tests log
 * in as a player of their own to start from that player's progress.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Channel } from '../../core/boot/Channel';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { clock } from '../../engine';
import { ShowRwPanel } from '../../ui/popups/ShowRwPanel';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { hostCalls } from './hostCalls';
import { ShareController } from './ShareController';
import { ShareData } from './ShareData';
import { RealNameEvent, ShareDrawEvent, ShareEvent, ShareKind, type ShareUpdateEvent } from './ShareEvents';

useTables();
const sharing = () => ShareData.instance;
const none = { is_share: 0, is_focus: 0, has_micro_client: 0, is_realverify: 0 };
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  ShareController.listen();
});
afterAll(() => game.stop());
beforeEach(() => {
  // Messages and the reward popup are replaced by empty functions, so that only state and calls
  // are tested.
  for (const tell of ['addCode', 'addLanguage'] as const)
    vi.spyOn(ErrorCode, tell).mockImplementation(() => {});
  vi.spyOn(ShowRwPanel.instance, 'show').mockImplementation(() => {});
});
afterEach(() => {
  // The settings are one shared object. A value left at 2 would make the next test send reports of
  // its own.
  Object.assign(Channel.gameSettingData, none);
  vi.restoreAllMocks();
});

test('each counted share has a reward, and the fifth has another one', async () => {
  Channel.gameSettingData.is_share = 1;
  await game.login('sharer');
  await game.tell(new ShareEvent());
  expect(sharing().canNote1).toBe(true);
  for (let i = 0; i < 5; i++) {
    hostCalls.shareSuccess();
    // `shareSuccess` returns nothing to wait for, so another query's round trip gives the report
    // time to be answered.
    await game.ask(RmList.WAR_TIME);
    // The wait between shares must pass, or the next one would not count.
    letPass({ minutes: 11 });
  }
  expect(sharing()).toMatchObject({ shareNum: 5, shareCanTakeNum: 5, shareExtTakeNum: 1 });
  await game.tell(new ShareDrawEvent(ShareKind.sharedOften));
  expect(ShowRwPanel.instance.show).toHaveBeenCalledWith('[gold:0:50]');
  for (let i = 0; i < 5; i++) await game.tell(new ShareDrawEvent(ShareKind.share));
  // The dot goes out because no reward waits and the count has reached 5, so no further share is
  // possible.
  expect(sharing()).toMatchObject({ shareCanTakeNum: 0, shareExtTakeNum: 0, canNote1: false });
});

test('things that the channel counts as done are reported to the server once', async () => {
  Object.assign(Channel.gameSettingData, { is_focus: 2, has_micro_client: 2, is_realverify: 2 });
  await game.login('follower');
  await game.tell(new ShareEvent());
  // The reports go out one after another, each after the previous answer: following, small client,
  // real name. The last state turning 1 therefore shows that the whole chain has run. Each attempt
  // also moves the engine's clock on.
  await vi.waitFor(() => {
    clock.run(200);
    expect(sharing().realNameState).toBe(1);
  });
  expect(sharing()).toMatchObject({ canNote2: true, canNote3: true, canNote4: true });
  await game.tell(new ShareDrawEvent(ShareKind.follow));
  expect(sharing().canNote2).toBe(false);
});

test('a report that the server ignores is not repeated', () => {
  Object.assign(Channel.gameSettingData, { is_focus: 2, is_realverify: 2 });
  // With dispatch replaced no answer arrives, so the states stay at 0 and only the record of sent
  // reports can stop a repeat.
  const told = vi.spyOn(MvcEventDispatcher, 'dispatch').mockImplementation(() => {});
  sharing().renew();
  const nothing = { shareNum: 0, shareCd: 0, shareCanTakeNum: 0, shareExtTakeNum: 0 };
  for (let i = 0; i < 5; i++)
    sharing().takeIn({ ...nothing, attentionState: 0, microEndState: 0, verifyRealNameState: 0 });
  // The first call reports following, the second the real name, and the other three find nothing
  // left. The small client is missing because its setting is 0.
  expect(told.mock.calls.map(([, event]) => (event as ShareUpdateEvent).idx)).toEqual([
    ShareKind.follow,
    ShareKind.realName,
  ]);
});

// The event is sent directly, without the page's length checks. The name with a digit is refused
// and stays at 0; the other case reaches 1, meaning that the reward waits.
test.each([
  ['刘备1', '110101199001011234', 0],
  ['刘备', '11010119900101123', 1],
])('the server checks a real name: %s %s', async (realName, idCard, state) => {
  await game.login(`real${realName}`);
  await game.tell(new ShareEvent());
  await game.tell(new RealNameEvent({ realName, idCard }));
  // An accepted name sends a second report, and only the answer to that one changes the state.
  await game.ask(RmList.WAR_TIME);
  expect(sharing().realNameState).toBe(state);
});

test('a claimed reward for following stays claimed', () => {
  const share = sharing();
  share.attentionState = 2;
  const before = share.focusUpdate;
  // The late answer 1 must not turn a claimed reward back into a waiting one, yet the counter
  // still rises so that the page redraws.
  hostCalls.iskpFocus(1);
  expect([share.attentionState, share.focusUpdate]).toEqual([2, before + 1]);
});
