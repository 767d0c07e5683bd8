/*
 * Moves the server clock through a Saturday evening and checks the openState that openFinals
 * leaves.
 */
import { expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { ServerClock } from '../../core/time/serverNow';
import { CrossServiceData } from './CrossServiceData';
import { openFinals } from './finals';

test('the finals are on in the first half of each hour on Saturday evenings', () => {
  // (60 + 120) * 10 / 60 gives 30 minutes, and the limit itself still counts: minute 30 is open,
  // 31 is not.
  const tuning = { 123: 60, 124: 120, 125: 10 };
  useTables({ game_config: Object.entries(tuning).map(([id, value]) => ({ id, value })) });
  const contest = CrossServiceData.instance;
  const stateAt = (day: number, hour: number, minute: number) => {
    ServerClock.instance.mvcTime = new Date(2024, 2, day, hour, minute).getTime();
    openFinals();
    return contest.openState;
  };
  expect(stateAt(9, 21, 30)).toBe(1);
  expect(stateAt(9, 21, 31)).toBe(0);
  expect(stateAt(9, 22, 0)).toBe(1);
  // While the finals are on, openFinals replaces only 0, so 3 stays; outside those times it sets 0
  // whatever was there.
  contest.openState = 3;
  expect(stateAt(9, 22, 1)).toBe(3);
  expect(stateAt(10, 0, 0)).toBe(0);
});
