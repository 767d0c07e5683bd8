/*
 * Sends pushes of red dots and icons through their commands and checks the stored lists, and the
 * counters that tell the screens to look again.
 */
import { beforeEach, expect, test } from 'vitest';
import { BattleData } from '../campaign/BattleData';
import { feature } from '../campaign/feature';
import { setFeatures } from '../core/features';
import { forgetAll } from '../core/util/only';
import { HongDianData, RedDot } from './HongDianData';
import { HongDianEvent, IconInfoEvent } from './HongDianEvents';
import { HongDianCommand, IconInfoCommand } from './hongDianCommands';

// Without the campaign's feature, no callback would answer the idle dot, and `note` would not be
// set.
setFeatures([feature]);
beforeEach(forgetAll);

test('each red dot is kept once, and every push makes the screens look again', () => {
  const dots = HongDianData.instance;
  new HongDianCommand().execute(new HongDianEvent([1, 1, 3]));
  expect([dots.hongDianList, dots.update]).toEqual([[1, 3], 1]);
  new HongDianCommand().execute(new HongDianEvent([]));
  // An empty list still counts as a push, but an event without data is dropped before the counter,
  // hence 2 and not 3.
  new HongDianCommand().execute(new HongDianEvent());
  expect(dots.update).toBe(2);
  // Adding a dot that is lit or removing one that is not changes nothing, so the counter stays.
  dots.addHongdian(3);
  dots.delHongdian(7);
  expect(dots.update).toBe(2);
  dots.delHongdian(1);
  expect([dots.getState(1), dots.getState(3), dots.update]).toEqual([false, true, 3]);
});

test('an idle reward that waits lights the dot of the campaign', () => {
  new HongDianCommand().execute(new HongDianEvent([RedDot.idleCampaign]));
  expect(BattleData.instance).toMatchObject({ note: true, noteChange: 1 });
});

test('the icons of a push replace the earlier ones', () => {
  const dots = HongDianData.instance;
  new IconInfoCommand().execute(new IconInfoEvent([{ id: 6, status: 1 }]));
  expect(dots.getIconInfo(6)?.status).toBe(1);
  // An empty push clears the list too, and counts.
  new IconInfoCommand().execute(new IconInfoEvent([]));
  expect([dots.getIconInfo(6), dots.iconUpdate]).toEqual([undefined, 2]);
});
