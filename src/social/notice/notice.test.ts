/*
 * Checks how announcements reach `GongGaoData` and how their reward is used up. The first test
 * replaces `fetch` and feeds the controller fixed answers. The second logs in to a sandbox server,
 * has it push an announcement, claims the reward and pushes again. Both read the one shared
 * `GongGaoData`.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { command } from '../../../sandbox/server/console';
import { players } from '../../../sandbox/server/Player';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { RmList } from '../../core/net/RmList';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { GongGaoController } from './GongGaoController';
import { GongGaoData } from './GongGaoData';
import { GongGaoEvent, GongGaoReqEvent } from './GongGaoEvents';

useTables();
const news = () => GongGaoData.instance;

// An empty object and an answer that isn't JSON must both count as one missing announcement,
// without a title.
test.each([
  ['{"latestGameProclamation":{"id":2,"title":"新服"}}', '新服', 0],
  ['{}', undefined, 1],
  ['<html>', undefined, 1],
])(
  'before the login, the announcement comes from the account service: %s',
  async (answer, title, missing) => {
    GongGaoController.listen();
    // The rows share one data object. Without this reset, the second row would still hold the
    // first one's title, and the third would count `missing` up to 2.
    Object.assign(news(), { myVo: undefined, missing: 0 });
    vi.stubGlobal('fetch', async () => new Response(answer));
    vi.spyOn(Common.config, 'getConfig').mockReturnValue('http://localhost/');
    vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
    dispatch(new GongGaoReqEvent());
    // The answer arrives asynchronously, so the check repeats until title and counter both fit.
    await vi.waitFor(() => expect([news().myVo?.title, news().missing]).toEqual([title, missing]));
    vi.restoreAllMocks();
    vi.unstubAllGlobals();
  },
);

test('the reward of an announcement can be claimed once', async () => {
  const game = await TestGame.start();
  // Registered before the first check, so the server also stops when a check fails.
  onTestFinished(() => game.stop());
  await game.login('reader');
  const reader = players.find(({ account }) => account === 'reader')!;
  // The request after the command makes the test wait for a reply, by which time the push is
  // expected to have been handled.
  const order = async () => {
    command(reader, 'notice');
    await game.ask(RmList.WAR_TIME);
  };
  await order();
  expect([news().waits, news().bol]).toEqual([true, true]);
  dispatch(new GongGaoEvent({ id: 1 }));
  await game.ask(RmList.WAR_TIME);
  expect(news().waits).toBe(false);
  // The second push overwrites `rewardedId`, so `waits` stays false only if the server sends the
  // claimed id along.
  await order();
  expect(news().waits).toBe(false);
});
