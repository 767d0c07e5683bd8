/*
 * Follows the online gifts through the sandbox server as its clock moves on: one is claimed, the
 * next falls due, and a claim made too early is refused.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { letPass } from '../../../../sandbox/server/clock';
import { TestGame } from '../../../../sandbox/server/testGame';
import { TimeInfoEvent } from '../../../core/CoreEvents';
import { HDZaiXianData } from './HDZaiXianData';
import { HDZaiXianEvent, HDZaiXianLingQEvent } from './HDZaiXianEvents';

/**
 * The game fills this same instance, so it can be fetched before the start.
 */
const online = HDZaiXianData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
  await game.tell(new HDZaiXianEvent());
});
afterAll(() => game.stop());

test('gifts become claimable while the player is online, and each is claimed once', async () => {
  // The veteran starts with twenty minutes online and the first gift claimed.
  expect([Math.floor(online.time / 60), online.next?.id]).toEqual([20, 2]);
  await game.tell(new HDZaiXianLingQEvent({ id: 2 }));
  expect([online.lingQuList, online.next]).toEqual([[1, 2], undefined]);
  // Takes the time online from 20 to 31 minutes, which is enough for gift 3. The client then asks
  // for the time, since only the server's clock was moved.
  letPass({ minutes: 11 });
  await game.tell(new TimeInfoEvent());
  expect(online.next?.id).toBe(3);
  // The server refuses a gift that is not due.
  await game.tell(new HDZaiXianLingQEvent({ id: 6 }));
  expect(online.lingQuList).toEqual([1, 2]);
});
