/*
 * Checks the client's hero and player data without a server: records enter through
 * `HeroInfoCommand` or direct assignments, and time moves only when a test moves it. Two clocks
 * are involved: `clock.run` advances the engine's timers, while `ServerClock` holds the time that
 * skins and login days are measured against.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { registerPanels } from '../../test/registerPanels';
import { Common } from '../core/Common';
import { ServerClock } from '../core/time/serverNow';
import { forgetAll } from '../core/util/only';
import { clock } from '../engine';
import { HeroInfoEvent } from './HeroEvents';
import { EMPTY_FRONT, EMPTY_REAR } from './HeroListData';
import { HeroInfoCommand } from './heroCommands';
import { RoleAllData } from './RoleAllData';
import { RoleData } from './RoleData';

const shown = vi.fn();

// The tests share `shown`, so its calls are cleared, and they fetch `RoleData.instance` themselves
// after this reset instead of keeping it at module level.
beforeEach(() => {
  forgetAll();
  localStorage.clear();
  shown.mockClear();
  useTables();
  registerPanels({ RoleLvPanel: { instance: { show: shown } } });
  Common.scene = { ...Common.scene, nowSceneId: '2' };
});

/**
 * Record ids follow the position in the call, starting at 100. A second call therefore reuses id
 * 100 for its first hero and updates that record.
 */
const give = (...heroes: [heroId: number, fighting: number, teamPos?: number][]) =>
  new HeroInfoCommand().execute(
    new HeroInfoEvent({
      heroIdList: heroes.map(([heroId, fighting, teamPos = 0], i) => ({
        id: 100 + i,
        heroId,
        fighting,
        teamPos,
      })),
    }),
  );

describe('heroes', () => {
  test('are sorted into the team with its empty places, and their power is up to date when watchers run', () => {
    const role = RoleData.instance;
    const heard: number[] = [];
    role.on('valueChange', () => heard.push(role.power));
    give([203, 500, 2], [110, 900, 9], [209, 100]);
    expect(role.power).toBe(1500);
    expect(heard.at(-1)).toBe(1500);
    expect(role.bagHeroList.map((hero) => hero.heroId)).toEqual([110, 203, 209]);
    // All heroes, two empty front places, the substitute once more, two empty rear places.
    expect(role.onHeroList.map((hero) => hero.id)).toEqual([
      100,
      101,
      102,
      EMPTY_FRONT,
      EMPTY_FRONT,
      101,
      EMPTY_REAR,
      EMPTY_REAR,
    ]);
    // Id 100 again, so the count stays at 3 and the power becomes 700 + 900 + 100 = 1700.
    give([203, 700, 2]);
    expect([role.heroList.length, role.power]).toEqual([3, 1700]);
  });

  test("lose a timed skin by the server's clock", () => {
    give([203, 1]);
    const hero = RoleData.instance.getHeroByHeroId(203)!;
    ServerClock.instance.mvcTime = 1_000_000;
    // The clock is in milliseconds and the map in seconds: 1090 - 1000 leaves 90. The value -1
    // comes back unchanged, while 0 and the absent skin 4 both give -2.
    hero.skinTimeMap = { 1: 1090, 2: -1, 3: 0 };
    expect([1, 2, 3, 4].map((skin) => hero.isHeroPf(skin))).toEqual([90, -1, -2, -2]);
  });
});

// The letter `d` separates groups of three digits, and fractions are cut, so 999999.9 does not
// become a million.
test.each([
  [100, '100'],
  [1000, '1d000'],
  [999999.9, '999d999'],
  [1234567, '1d234d567'],
])('power %d is written as %s', (power, text) => {
  expect(RoleAllData.instance.getZdl(power)).toBe(text);
});

describe('the player', () => {
  test('is told of a new level one second later, but not of the level at login', () => {
    const role = RoleData.instance;
    role.level = 9;
    clock.run(1500);
    // The server sometimes sends numbers as text.
    role.level = '9' as never;
    clock.run(1500);
    expect(shown).not.toHaveBeenCalled();
    // The wait is bracketed: nothing after 900 ms, one call by 1100 ms, with the new level first
    // and the old one second. The later drop to 5 must stay silent.
    role.level = 12;
    clock.run(900);
    expect(shown).not.toHaveBeenCalled();
    clock.run(200);
    expect(shown).toHaveBeenCalledExactlyOnceWith(12, 9);
    role.level = 5;
    clock.run(1500);
    expect(shown).toHaveBeenCalledOnce();
  });

  test('stays at the last stage of the campaign after winning it', () => {
    const role = RoleData.instance;
    role.dungeonId = 2;
    expect([role.nowChapterId, role.nowStrongHold, role.isMaxDungeonId]).toEqual([1, 101, false]);
    // 900 lies past the last stage, so the id is held at 800 and there is no next battle.
    role.dungeonId = 900;
    expect([role.dungeonId, role.nowBattleVo, role.isMaxDungeonId]).toEqual([800, undefined, true]);
  });

  test('counts days from the midnight before the character was created', () => {
    const role = RoleData.instance;
    // Creation is at 23:00 local time. One minute later is still day 1, but two hours later it is
    // 01:00 and day 2, although no full day has passed.
    const evening = new Date(2027, 0, 1, 23, 0).getTime();
    role.createRoleTime = evening / 1000;
    ServerClock.instance.mvcTime = evening + 60_000;
    expect(role.loginDay).toBe(1);
    ServerClock.instance.mvcTime = evening + 2 * 3_600_000;
    expect(role.loginDay).toBe(2);
  });
});
