/*
 * Checks how a raw battle report turns into the turns that the screen plays, and how the words for
 * health changes are chosen. The small builders make a header, a cast and a step with harmless
 * defaults, and each test overrides only the fields it is about. `play` feeds such items to a new
 * queue and drains it, so most expectations compare whole lists of turns.
 */
import { beforeAll, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { WarType } from '../WarType';
import { HurtVo } from './HurtVo';
import { ReportQueue, type Turn } from './ReportQueue';
import type { Cast, Header, Newcomer, ReportItem, Step } from './reportItems';

// Fighters are looked up in the unit tables while a report is read, so the tables must be there
// before a test adds a hero.
beforeAll(() => useTables());

/**
 * `play` uses player id 1 by default. The default defender 2 therefore leaves the player
 * attacking, and passing 1 makes the player the defender.
 */
const header = (defender = 2): Header => ({
  type: 1,
  time: 90000,
  modeType: 1,
  totalNum: 2,
  atkInfo: { roleid: 1, hp: 9, curHp: 9 },
  defInfo: { roleid: defender, hp: 5, curHp: 5 },
});
const cast = (time: number, more: Partial<Cast> = {}): Cast => ({
  skillId: 1,
  fid: 1,
  camp: 0,
  type: 0,
  curFury: 0,
  time,
  ...more,
});
/**
 * `reportId` is 1 here, so a step does not begin a wave unless a test passes 0.
 */
const second = (times: number[] = [], more: Partial<Step> = {}): Step => ({
  type: 2,
  reportId: 1,
  valid: true,
  skillReleases: times.map((time) => cast(time)),
  ...more,
});
const end: ReportItem = { type: 3, result: 0 };

function play(items: unknown, type = WarType.TYPE4, pid = 1): Turn[] {
  const queue = new ReportQueue(type, pid);
  queue.add(items);
  const turns: Turn[] = [];
  for (let turn = queue.next(); turn; turn = queue.next()) turns.push(turn);
  return turns;
}

// For [500, 0, 0] the casts are sorted to 0, 0, 500 and a time of 0 becomes 1. The first then
// lasts 1 ms as the minimum, the second 500 - 1 = 499 and the last 1000 - 500 = 500. A first cast
// later than 1 ms gets a pause before it, which has skill 0.
test.each([
  [
    [300, 700],
    [0, 1, 1],
    [300, 400, 300],
  ],
  [
    [500, 0, 0],
    [1, 1, 1],
    [1, 499, 500],
  ],
  [[], [0], [1000]],
  [[1], [1], [999]],
  [[1000], [0, 1], [1000, 1]],
])('casts at %o become turns %o that last %o ms', (times, skills, lasting) => {
  const turns = play([second(times)]);
  expect(turns.map((turn) => turn.cast.skillId)).toEqual(skills);
  expect(turns.map((turn) => turn.cast.decTime)).toEqual(lasting);
});

test('a header opens its round in a replay, whatever `reportId` the first second has', () => {
  // The first team starts with `reportId` 3, so outside a replay only the second header, followed
  // by 0, opens a round.
  const teams = [header(), second([], { reportId: 3 }), header(), second([], { reportId: 0 })];
  const opened = (type: WarType) => play(teams, type).filter((turn) => turn.header).length;
  expect([WarType.TYPEd1, WarType.TYPE28, WarType.TYPE4].map(opened)).toEqual([2, 2, 1]);
});

test('a wave begins with its first second, not with its header, and the end comes without a wait', () => {
  const wave = [header(), second([], { reportId: 0 })];
  const turns = play([...wave, second(), ...wave, end]);
  expect(turns.map((turn) => !!turn.header)).toEqual([true, false, true, false]);
  // The second directly before the end takes 1 ms instead of 1000, and the end itself 0.
  expect(turns.map((turn) => turn.cast.decTime)).toEqual([1000, 1000, 1, 0]);
  expect(turns.at(-1)?.end).toEqual(end);
});

test("there is a pause before each team's fight, but in a replay not before the first", () => {
  const teams = [header(), second([], { reportId: 0 }), header(), second([], { reportId: 0 })];
  const breaths = (type: WarType) => play(teams, type).map((turn) => (turn.report ? 'fights' : 'waits'));
  expect(breaths(WarType.TYPE13)).toEqual(['waits', 'fights', 'waits', 'fights']);
  expect(breaths(WarType.TYPEd1)).toEqual(['fights', 'waits', 'fights']);
});

test('the player stands on the left also as the defender', () => {
  const hero: Newcomer = {
    fid: 5,
    heroId: 203,
    type: 1,
    camp: 0,
    x: 100,
    y: 50,
    level: 9,
    curHp: 10,
    maxHp: 10,
    curFury: 0,
  };
  // The cast is at 1 ms, so no pause goes before it and the first turn holds both the step and the
  // summons.
  const first = second([], {
    reportId: 0,
    addFighters: [hero],
    moveFighters: [{ fid: 5, x: 300, y: 50, begin: 0, time: 100, blink: 0 }],
    skillReleases: [cast(1, { addFighters: [{ ...hero, fid: 6 }] })],
  });
  // For the defender, x is mirrored as 708 - 100 = 608 and the goal as 708 - 300 = 408, while camp
  // 0 becomes 1.
  for (const [defender, x, camp, goal, name] of [
    [1, 608, 1, 408, 1],
    [2, 100, 0, 300, 1],
  ]) {
    const [turn] = play([header(defender), first], WarType.TYPE25);
    const { report, cast: summons } = turn!;
    expect(report?.addFighters[0]).toMatchObject({ name: '关羽', x, camp, round: 1 });
    expect([report?.moveFighters[0]?.x, summons.addFighters[0]?.x, summons.camp]).toEqual([goal, x, camp]);
    expect(turn?.header?.atkInfo?.roleid).toBe(name);
  }
});

test('reports may be JSON texts, and invalid items are left out', () => {
  // The two turns are the pause of 5 ms and the cast after it. The other three items add none.
  expect(play([JSON.stringify(second([5])), '{broken', null, { type: 9 }])).toHaveLength(2);
  expect(play('nothing')).toEqual([]);
});

test('the playback hurries when it falls behind the server, but not through a whole report', () => {
  const queue = new ReportQueue(WarType.TYPE1, 1);
  for (let i = 0; i < 3; i++) queue.addOne(second());
  expect(queue.isLate).toBe(true);
  const whole = new ReportQueue(WarType.TYPE1, 1);
  whole.add([second(), second(), second()]);
  expect(whole.isLate).toBe(false);
  // A new report replaces the rest of the last one.
  whole.add([{ type: 3, result: 0 }]);
  // The first turn is already the end, so none of the three waiting seconds was kept.
  expect(whole.next()?.end).toBeDefined();
});

// Kind 7 needs `rt` to pick between its two words, and a plain blow has no word.
test.each([
  [1, undefined, ''],
  [6, undefined, 'l'],
  [7, 1, 'a'],
  [7, -1, 'f'],
  [22, undefined, 'y'],
] as const)('a change of kind %d, %s reads "%s"', (type, rt, word) => {
  expect(new HurtVo({ fid: 1, rid: 1, hurt: 0, curHp: 1, type, rt }).att).toBe(word);
});
