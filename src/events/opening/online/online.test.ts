import { afterAll, beforeAll, expect, test } from 'vitest';
import { letPass } from '../../../../sandbox/server/clock';
import { TestGame } from '../../../../sandbox/server/testGame';
import { TimeInfoEvent } from '../../../core/CoreEvents';
import { HDZaiXianData } from './HDZaiXianData';
import { HDZaiXianEvent, HDZaiXianLingQEvent } from './HDZaiXianEvents';

const online = HDZaiXianData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
  await game.tell(new HDZaiXianEvent());
});
afterAll(() => game.stop());

test('gifts fall due while the player is there, and each is claimed once', async () => {
  // Twenty minutes, and the first gift is claimed.
  expect([Math.floor(online.time / 60), online.next?.id]).toEqual([20, 2]);
  await game.tell(new HDZaiXianLingQEvent({ id: 2 }));
  expect([online.lingQuList, online.next]).toEqual([[1, 2], undefined]);
  letPass({ minutes: 11 });
  await game.tell(new TimeInfoEvent());
  expect(online.next?.id).toBe(3);
  // The server refuses what is not due.
  await game.tell(new HDZaiXianLingQEvent({ id: 6 }));
  expect(online.lingQuList).toEqual([1, 2]);
});
