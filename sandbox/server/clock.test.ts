/*
 * Jumps the world's clock forward and checks that alarms ring in order of time and turn, and that
 * state starts anew with its period. The tests share one clock, so each first moves to its own
 * weekday and time.
 */
import { expect, test } from 'vitest';
import { at, calendar, day, letPass, moveTo, now, Turn } from './clock';
import { dailyState, monthlyState, players, weeklyState } from './Player';

const player = players.add('clock');

test('what is due happens in order and at its own time, however far the clock jumps', () => {
  moveTo(1, '12:00');
  const start = now();
  const heard: [string, number][] = [];
  const hear = (name: string) => heard.push([name, Math.round((now() - start) / 3_600_000)]);
  at(start + 7_200_000, () => hear('second'));
  at(start + 3_600_000, () => {
    hear('first');
    // Set while the clock stands at hour 1, so it is due at hour 3, still within the jump.
    at(now() + 7_200_000, () => hear('third'));
  });
  at(start + 5_000_000, () => hear('called off'))();
  // Set before the prizes but rings after them, because the default `Turn.pays` comes first.
  at(start + 18_000_000, () => hear('next season'), Turn.begins);
  at(start + 18_000_000, () => hear('prizes of the last one'));
  letPass({ days: 1 });
  expect(heard).toEqual([
    ['first', 1],
    ['second', 2],
    ['third', 3],
    ['prizes of the last one', 5],
    ['next season', 5],
  ]);
  expect(Math.round((now() - start) / 3_600_000)).toBe(24);
});

test('state starts anew at midnight, on Mondays, and on the first of the month', () => {
  moveTo(0, '23:59');
  // Whole weeks keep it a Sunday, and after the 20th at the latest, Monday can't begin a month.
  while (calendar().date > 20) letPass({ days: 7 });
  const states = [dailyState, weeklyState, monthlyState].map((make) => make(() => ({ used: 0 })));
  // Returns the count before adding one, so 0 means fresh state.
  const used = () => states.map((state) => state(player).used++);
  expect(used()).toEqual([0, 0, 0]);
  const sunday = day();
  letPass({ minutes: 2 });
  expect([day() - sunday, used()]).toEqual([1, [0, 0, 1]]);
  letPass({ hours: 23 });
  expect(used()).toEqual([1, 1, 2]);
  letPass({ days: 31 });
  expect(used()).toEqual([0, 0, 0]);
});
