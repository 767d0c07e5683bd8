/*
 * Checks durations, the list of functions run every second, the server's calendar and the client's
 * copy of its clock. Nothing really waits: `clock.run` moves the engine's timers on, and a mocked
 * `Date.now` moves the phone's clock. The clock, the zone and the features are shared state that
 * outlives a test, so tests that change zones, features or listeners undo that at their end.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { clock } from '../../engine';
import { Constants } from '../Constants';
import { TimeInfoEvent } from '../CoreEvents';
import { setFeatures } from '../features';
import { beginAnew } from '../mvc/Data';
import { MvcEventDispatcher } from '../mvc/MvcEventDispatcher';
import { LoginData } from '../net/LoginData';
import { openFile } from '../tables/dataFiles';
import { forgetAll } from '../util/only';
import { learnMidnight, midnightOf, sameDay, serverTime } from './serverDay';
import { ServerClock, serverNow } from './serverNow';
import { keepTime } from './sleep';
import { TimeInfoCommand } from './TimeInfoCommand';
import { TimerUtil } from './TimerUtil';
import { TimeUtil } from './TimeUtil';
import { DAY, HOUR, MINUTE, SECOND } from './units';

const TABLES = `<r><t>
  <client_language>
    <row><id>1000150</id><value>天</value></row><row><id>1000151</id><value>小时</value></row>
    <row><id>1000152</id><value>分</value></row><row><id>1000153</id><value>秒</value></row>
  </client_language>
  <function/><shop_hall/>
</t></r>`;

const storage = new Map<string, string>();

// Emptied for each test, since a zone kept by an earlier one would otherwise be read as the
// server's.
beforeEach(() => {
  openFile(1, TABLES);
  storage.clear();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => storage.get(key) ?? null,
    setItem: (key: string, value: string) => storage.set(key, value),
  });
});

/**
 * One of each unit, as 61 minutes carry into an hour: 1 day, 1 hour, 1 minute, 1 second.
 */
const DAY_HOUR_MINUTE_SECOND = DAY + 61 * MINUTE + SECOND;

describe('durations', () => {
  // These rows are computed while the tests are collected, before `beforeEach` opens the tables,
  // so none may need a word from the language table. 59.5 s rounds up to 60 s and carries into the
  // minutes.
  test.each([
    [TimeUtil.format(0), '00:00'],
    [TimeUtil.format(0, 's', '', '', '', '', true), '00:00:00'],
    [TimeUtil.format(59.5, 's'), '01:00'],
    [TimeUtil.format(59 * MINUTE + 59_500, 'ms', '', '', '', '', true), '01:00:00'],
    [TimeUtil.format(25, 'h', '', '', '', '', false, true), '25:00:00'],
    [TimeUtil.getLastTime(999), ''],
  ])('%s', (shown, expected) => expect(shown).toBe(expected));

  test('use the words of the language table', () => {
    expect(TimeUtil.format(DAY_HOUR_MINUTE_SECOND)).toBe('01天01:01:01');
    expect(TimeUtil.getLastTime(DAY_HOUR_MINUTE_SECOND)).toBe('1天1小时1分1秒');
    expect(TimeUtil.getLastTime(DAY + 5 * SECOND)).toBe('1天5秒');
  });
});

test('functions can join and leave the list of every second while it runs', () => {
  const calls: string[] = [];
  // Changes the list in the middle of a tick. The running loop keeps the old array, so `late`
  // waits for the next tick, while `second` is still in that array but is skipped because it has
  // left the list.
  const first = () => {
    calls.push('first');
    TimerUtil.delFun(first);
    TimerUtil.delFun(second);
    TimerUtil.addFun(late);
    // Thrown last, after the list has changed; `third` must run all the same.
    throw new Error('in a countdown');
  };
  const second = () => calls.push('second');
  const third = () => calls.push('third');
  const late = () => calls.push('late');
  const report = vi.spyOn(clock, 'onError').mockImplementation(() => {});
  for (const fn of [first, second, third, third]) TimerUtil.addFun(fn);
  clock.run(1000);
  expect(calls).toEqual(['first', 'third']);
  clock.run(1000);
  expect(calls).toEqual(['first', 'third', 'third', 'late']);
  // Removing the last functions also stops the shared timer.
  TimerUtil.delFun(third);
  TimerUtil.delFun(late);
  expect(report).toHaveBeenCalledOnce();
  report.mockRestore();
});

test("the server's days begin at its own midnight, which it has told", () => {
  const at = (time: string) => {
    ServerClock.instance.mvcTime = Date.parse(`2027-01-${time}Z`);
    return serverTime();
  };
  // 18:30 UTC is 5.5 hours before the next UTC midnight, so the zone becomes +5:30 and this Sunday
  // evening is already Monday there.
  learnMidnight(Date.parse('2027-01-03T18:30Z'));
  const monday = { weekday: 1, hour: 0, minute: 0 };
  expect([at('03T18:29'), at('03T18:30')]).toEqual([{ weekday: 0, hour: 23, minute: 59 }, monday]);
  const [evening, morning] = [Date.parse('2027-01-03T18:29Z'), Date.parse('2027-01-03T18:31Z')];
  // A day after `evening` is 18:29 on the 4th, the last minute of the same server day as
  // `morning`.
  expect([sameDay(evening, morning), sameDay(morning, evening + DAY)]).toEqual([false, true]);
  expect(midnightOf(evening + DAY)).toBe(morning - MINUTE);

  // The last second of a day in another zone, then a server that tells no midnight.
  learnMidnight(Date.parse('2027-01-04T04:59:59Z'));
  // None of these may replace the zone −5 just learned: the first two give no time, and 12:07 is
  // seven minutes from the nearest quarter of an hour.
  for (const other of [undefined, 0, Date.parse('2027-01-04T12:07Z')]) learnMidnight(other);
  expect(at('04T05:00')).toEqual(monday);

  // As far east as New Zealand in summer, and as far west as Hawaii.
  learnMidnight(Date.parse('2027-01-03T11:00Z'));
  expect(at('03T11:00')).toEqual(monday);
  // 10:00 UTC gives 14 hours ahead, beyond the limit of 13, so it becomes −10; the 13 above just
  // stays.
  learnMidnight(Date.parse('2027-01-04T10:00Z'));
  expect(at('04T10:00')).toEqual(monday);
  forgetAll();
});

test("a known server's days are right at once, even after a visit to one in another time zone", () => {
  const [china, hawaii] = [8, -10].map((hours) => hours * HOUR);
  // The id must be set first, because a new `ServerClock` looks up its zone by it when it is
  // created.
  const enter = (id: number) => {
    LoginData.instance.curVo = { id };
    beginAnew(() => {});
    return ServerClock.instance.ahead;
  };
  enter(1);
  learnMidnight(DAY - china!);
  // The last server's zone is the best guess for a server that the player has not visited yet.
  expect(enter(2)).toBe(china);
  // A day plus 10 hours; only the 10 hours past midnight count, which gives −10. It is kept for
  // server 2 and as the last zone.
  learnMidnight(DAY - hawaii!);
  // Entering only reads, so server 3, which has no zone of its own, gets that of server 2.
  expect([enter(1), enter(2), enter(3)]).toEqual([china, hawaii, hawaii]);
  forgetAll();
});

describe("the server's clock", () => {
  // Hands over the reply directly, without a request. The dates are built in the device's zone,
  // which the calendar also uses while no zone is known, so the tests hold in any zone.
  const answer = (time: Date) => new TimeInfoCommand().done(time.getTime());

  test('begins a new day once, at the first answer of that day', () => {
    // Comes before the features are set, so that it provides the earlier time to compare with but
    // is not counted by `check`.
    answer(new Date(2024, 2, 8, 23, 59, 57));
    const reset = vi.fn();
    const check = vi.fn();
    setFeatures([{ resets: [reset], timeChecks: [check] }]);
    answer(new Date(2024, 2, 9, 0, 0, 3));
    answer(new Date(2024, 2, 9, 0, 0, 9));
    expect(reset).toHaveBeenCalledOnce();
    expect(check).toHaveBeenCalledTimes(2);
    setFeatures([]);
  });

  test('is right as soon as the app returns from the background, and asks the server', () => {
    const asked = vi.fn();
    const core = MvcEventDispatcher.getInstance(Constants.CORE).on(TimeInfoEvent.EVENT_ID, asked);
    answer(new Date(2024, 2, 9, 12));
    const from = serverNow();
    // Only the difference between the two phone times matters, so 5000 is as good as any.
    const phone = vi.spyOn(Date, 'now').mockReturnValue(5000);
    keepTime(true);
    phone.mockReturnValue(5000 + 3_600_000);
    keepTime(false);
    phone.mockRestore();
    expect([serverNow() - from, asked.mock.calls.length]).toEqual([3_600_000, 1]);
    core.off(TimeInfoEvent.EVENT_ID, asked);
  });

  test('runs by itself and asks again every six seconds, even if the first question got no answer', () => {
    const asked = vi.fn();
    const core = MvcEventDispatcher.getInstance(Constants.CORE).on(TimeInfoEvent.EVENT_ID, asked);
    new TimeInfoCommand().execute(new TimeInfoEvent());
    const from = serverNow();
    // Twelve ticks of 1000 ms: the question goes out at the sixth and the twelfth.
    clock.run(12_000);
    expect(serverNow()).toBe(from + 12_000);
    expect(asked).toHaveBeenCalledTimes(2);
    core.off(TimeInfoEvent.EVENT_ID, asked);
  });
});
