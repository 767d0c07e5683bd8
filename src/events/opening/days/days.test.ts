/*
 * Checks the seven days of tasks against the sandbox server, from unlocking to claiming. Both
 * tests share one game and one player and must run in this order: the second claims a task that
 * the recruiting in the first has finished, and needs the event moved to its second day.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { activity, endActivity, tellActivities } from '../../../../sandbox/server/activities';
import { did } from '../../../../sandbox/server/deeds';
import { count } from '../../../../sandbox/server/goods';
import { type Player, players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { Can } from '../../../activity/offers/Offer';
import { FunDefinition } from '../../../core/tables/FunVo';
import { serverNow } from '../../../core/time/serverNow';
import { days, daysWait } from './days';
import { POINTS } from './skins';

const EVENT = 201;
const DAY = 86400;

let game: TestGame;
let player: Player;

/**
 * Days count from 1, the array from 0. The offers are built anew at each call, so a call after a
 * claim sees the new state.
 */
const offersOf = (day: number) => days()[day - 1]!.offers!(EVENT);
const dots = () => days().map(({ dot }) => !!dot?.());

beforeAll(async () => {
  useTables();
  for (const fun of Object.values(FunDefinition.instance.list)) fun!.condition = '';
  game = await TestGame.start();
  await game.login('learner');
  player = players.of('learner')[0]!;
});
afterAll(() => game.stop());

test('a finished task of a later day can be claimed only when that day has come', async () => {
  did(player, 'recruit', 3);
  await game.settle();
  expect(dots()).toEqual([true, false, false, false, false, false, false]);
  expect(days().map(({ locked }) => !!locked)).toEqual([false, true, true, true, true, true, true]);

  // With one second less than six days left, the seven-day event has just entered its second day,
  // so the dot of day 2 joins that of day 1.
  Object.assign(activity(player, EVENT)!, { endTime: serverNow() / 1000 + 6 * DAY - 1 });
  tellActivities(player, EVENT);
  await game.settle();
  expect(dots()).toEqual([true, true, false, false, false, false, false]);
});

test('a task is claimed once, and its red dot goes out', async () => {
  const before = count(player, POINTS);
  const [first] = offersOf(1);
  expect(first?.can).toBe(Can.claim);
  first!.act!();
  // Sent before the first reply is in. The balance must still rise by a single reward of 12.
  first!.act!();
  await game.settle();
  expect(count(player, POINTS) - before).toBe(12);
  expect([offersOf(1).at(-1)?.can, dots()[0], daysWait()]).toEqual([Can.nothing, false, true]);
  // The finished task of day 2 still waits, so `daysWait` stays true until the event itself ends.
  endActivity(player, EVENT);
  await game.settle();
  expect(daysWait()).toBe(false);
});
