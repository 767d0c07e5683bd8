/*
 * Plays login and the creation of characters against one running `TestGame` that all tests here
 * share. `enter` logs in on a server, and `make` creates a character with the token from that
 * login. Each answer is a pair: whether it succeeded, and then the data or the error code.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RmList } from '../../../src/core/net/RmList';
import { TestGame } from '../testGame';

let play: TestGame;

beforeAll(async () => {
  play = await TestGame.start();
});

afterAll(() => play.stop());

const enter = (token: string, sid = 18) => play.ask<Reply>(RmList.CMD_LOGIN, { sid, date: { token } });
const make = (nickname: string, token?: string) =>
  play.ask<Reply>(RmList.CREATE_ROLE, { token, nickname, roleid: 1 });
interface Reply {
  pid?: number;
  nickname?: string;
  state?: number;
  resData: { token: string };
}

test('a newcomer creates one character on each server, and comes back to it', async () => {
  const [, { pid, resData }] = await enter('sandbox_a+b');
  expect(pid).toBeUndefined();
  const { token } = resData;
  // Refused names do not use up the token: the same one still creates the character below.
  expect(await make('客服', token)).toEqual([false, { errorCode: 100188 }]);
  for (const nothing of ['', '     '])
    expect(await make(nothing, token)).toEqual([false, { errorCode: 100186 }]);
  expect(await make('赵云', 'stolen')).toEqual([false, { errorCode: 1002 }]);
  const [, made] = await make(' 赵云 ', token);
  expect(made).toMatchObject({ nickname: '赵云', roleid: 1, state: 0 });

  expect((await enter('sandbox_a+b'))[1]).toMatchObject({ pid: made.pid, state: 1 });
  // On server 17 the account is a newcomer again, but names are compared across servers, so 赵云 is
  // taken there too.
  const [, other] = await enter('sandbox_a+b', 17);
  expect(other.pid).toBeUndefined();
  expect(await make('赵云', other.resData.token)).toEqual([false, { errorCode: 1004 }]);
});

test('an account that logs in on two phones before it has a character creates one, on the second phone', async () => {
  const tokens = [await enter('sandbox_twice'), await enter('sandbox_twice')].map(
    ([, { resData }]) => resData.token,
  );
  // The second login has removed the token of the first, which is now as unknown as an invented
  // one.
  const [first, second] = [await make('马超', tokens[0]), await make('马岱', tokens[1])];
  expect([first, second[0]]).toEqual([[false, { errorCode: 1002 }], true]);
});

test.each([
  ['stolen', 18, 1002],
  ['sandbox_me', 16, 100149],
])('login is refused with token %s on server %i', async (token, sid, errorCode) => {
  expect(await enter(token, sid)).toEqual([false, { errorCode }]);
});
