/*
 * Checks what `BossData` makes of server replies and monster groups: the boss that is chosen,
 * whether the player may fight, the ranking beside the world boss and the monster that names a
 * battle. Each test starts with a new `BossData`, small tables, a player of level 12 and a fixed
 * clock. Refusals are floated as codes through `ErrorCode.addCode`, which a spy catches so that
 * the tests can compare them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { MonsterGroupVo } from '../core/tables/MonsterGroupDefinition';
import { ServerClock } from '../core/time/serverNow';
import { RoleData } from '../heroes/RoleData';
import { ErrorCode } from '../ui/text/ErrorCode';
import { BossData, type HallReply, type RankInfos } from './BossData';

const floated = vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
// Vitest moves this call above the imports. The factory therefore names `ErrorCode` only inside
// the arrow function, which reads it when `panel` is called. The other exports of the module stay
// real.
vi.mock('../core/panels', async (original) => ({
  ...(await original<object>()),
  panel: () => ErrorCode,
}));

let bosses: BossData;
/**
 * The later spread wins, so a test names just the fields that differ from an idle hall.
 */
const hall = (type: number, more: Partial<HallReply> = {}): HallReply => {
  return {
    ...{ type, maxBossLevel: 20, levelStatus: 0, teamNum: 0, battleEndTime: 0, battleStatus: 0 },
    ...more,
  };
};

beforeEach(() => {
  bosses = new BossData();
  const boss = (id: number, type: number, boss_level: number) => ({ id, type, boss_level });
  useTables({
    boss_people: [boss(1, 1, 15), boss(2, 1, 5), boss(3, 1, 10), boss(4, 2, 20)],
    monster_model: [{ id: 1 }],
    monster_list: [
      { id: 7, model_id: 1 },
      { id: 8, model_id: 1, boss_hp_line: 3 },
    ],
  });
  RoleData.instance.changeValue('level', '_level', 12);
  ServerClock.instance.mvcTime = 1_000_000;
  // Forgets earlier calls but keeps the empty method. Otherwise `lastCall` could return the code
  // of the test before.
  floated.mockClear();
});

test("the hall shows the strongest boss up to the player's level, or the one of its kind that was fought last", () => {
  bosses.setHall(hall(1));
  expect(bosses.chosen?.id).toBe(3);
  // 5 is the level of boss 2, which now wins over boss 3, although level 12 allows the stronger
  // one.
  bosses.anNiu1a[1] = 5;
  bosses.setHall(hall(1));
  expect(bosses.chosen?.id).toBe(2);
  // All bosses of this kind are too strong.
  bosses.setHall(hall(2));
  expect(bosses.chosen?.id).toBe(4);
});

// The last two columns are the codes expected with a partner and alone; `undefined` means that the
// fight is allowed.
test.each([
  ['has fights left', 1, 0, 0, undefined, undefined],
  ['has only fights with a partner left', 0, 2, 0, undefined, 100319],
  ['has no fights left', 0, 0, 0, 100320, 100320],
  ['has just fought', 1, 0, 5, 1764, 1764],
])('a player who %s may fight, or reads why not', (_, left, teamNum, battleEndTime, inTwo, alone) => {
  bosses.timesList[100] = [left, 0, 3];
  bosses.setHall(hall(1, { teamNum, battleEndTime }));
  expect([bosses.mayFight(), ...(floated.mock.lastCall ?? [])]).toEqual(inTwo ? [false, inTwo] : [true]);
  // `lastCall` still holds a code from the check above, so a row that refuses two players but
  // allows one could not pass here.
  expect([bosses.mayFight(true), ...(floated.mock.lastCall ?? [])]).toEqual(alone ? [false, alone] : [true]);
});

test("the seven best rows show beside the world boss, with the player's own row if it is not among them", () => {
  const row = (rank: number, pid = rank): RankInfos => ({ rank, pid, name: `${pid}`, dmg: 1 });
  const reply = { bossLv: 1, start: true, curHp: 5, maxHp: 10, subTime: 60_000 };
  // Nine rows in mixed order show that the list is both sorted and cut to seven.
  const others = [4, 2, 1, 3, 5, 9, 8, 7, 6].map((rank) => row(rank));
  bosses.setWorldBoss({ ...reply, rankInfos: [...others, row(-1, 77)] });
  expect(bosses.bossList.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect([bosses.harnvo?.pid, bosses.bosstime]).toEqual([77, 60]);
  bosses.setWorldBoss({ ...reply, rankInfos: [row(1, 77)] });
  expect(bosses.harnvo).toBeUndefined();
});

test('a battle is named after the first monster with several lines of health', () => {
  // Monster 7 has no `boss_hp_line` and is passed over; monster 8 has 3. A group without monsters
  // gives 0.
  const group = Object.assign(new MonsterGroupVo(), { group1: '[7:1:3];[8:2:3]' });
  expect(bosses.getBossID1(group)).toBe(8);
  expect(bosses.getBossID1(new MonsterGroupVo())).toBe(0);
});
