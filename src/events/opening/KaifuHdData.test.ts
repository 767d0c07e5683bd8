/*
 * Checks the day count of the seven-day event and the dot and gate of the top-up page, by writing
 * activity entries straight into ActivityData without a server.
 */
import { expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { Fun } from '../../core/tables/Fun';
import { FunDefinition } from '../../core/tables/FunVo';
import { ServerClock, serverNow } from '../../core/time/serverNow';
import { isListed } from '../../ui/window/HubPageVo';
import { feature } from './feature';
import { KaifuHdData, OpeningTab } from './KaifuHdData';

const DAY = 86400;

// With 5 days less a second left, four whole days remain and 7 - 4 gives day 3. At -60 seconds the
// division rounds down to -1, which gives 8.
test.each([
  ['the first', 7 * DAY - 60, 1],
  ['the third, just after midnight', 5 * DAY - 1, 3],
  ['the last', 60, 7],
  ['over', -60, 8],
])('the day of the seven-day event is right: %s', (_, secondsLeft, day) => {
  useTables();
  ServerClock.instance.mvcTime = Date.now();
  // endTime is in seconds, whereas serverNow returns milliseconds.
  ActivityData.instance.actList[201] = { endTime: serverNow() / 1000 + secondsLeft };
  expect(KaifuHdData.instance.day).toBe(day);
});

// 6 is enough for a claim, 5 is not.
test.each([
  [5, false],
  [6, true],
])('with %d topped up, a reward can be claimed: %s', (rmb, waits) => {
  useTables();
  ActivityData.instance.actList[15] = { endTime: serverNow() / 1000 + DAY, rmb };
  const page = feature.hubPages?.find(({ tab }) => tab === OpeningTab.topUps);
  expect(page?.dot?.()).toBe(waits);
  const gate = FunDefinition.instance.list[Fun.totalTopUp]!;
  // The gate is read anew on each call, so changing the condition takes effect at once.
  gate.condition = '';
  expect(isListed(page!)).toBe(true);
  gate.condition = '1_99';
  expect(isListed(page!)).toBe(false);
});
