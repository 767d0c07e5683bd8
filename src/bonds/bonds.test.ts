/*
 * Checks the rules of the bonds, the garden and the banquet on the data classes, without any
 * windows. Before each test, a small set of tables is loaded, the player's heroes and copper are
 * cleared, and the message panel is replaced by a spy. Tests then give the player heroes with
 * `own`, set the state directly and compare the results. The expected orders and amounts follow
 * from the table rows, so changing a row can change several tests.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../sandbox/tables/useTables';
import { registerPanels } from '../../test/registerPanels';
import { BossData } from '../campaign/BossData';
import { HeroInfoEvent } from '../heroes/HeroEvents';
import { HeroInfoCommand } from '../heroes/heroCommands';
import { RoleData } from '../heroes/RoleData';
import { BanquetData, type Host, Invited } from './banquet/BanquetData';
import { JiBanChangeCommand } from './JiBanController';
import { JiBanData } from './JiBanData';
import { JiBanDefinition } from './JiBanDefinition';
import { JiBanchargeEvent } from './JiBanEvents';
import { JiBanSkillLvDefinition } from './JiBanSkillLvDefinition';

const said = vi.fn();
let data: JiBanData;

/**
 * The five skills cost 500, 600, 700, 800 and 900 copper, so 500 is the least that can raise a
 * bond.
 */
const bond = (id: number, heroes: string, sort: number) => ({
  id,
  hero_id: heroes,
  sort,
  ...Object.fromEntries([1, 2, 3, 4, 5].map((n) => [`type${n}_cost`, `[copper:0:${100 * n + 400}]`])),
});

/**
 * The player's own id of a hero differs from the hero's table id, so hero 1 has id 1001. Code that
 * confuses the two finds nothing.
 */
const own = (...heroIds: number[]) =>
  new HeroInfoCommand().execute(
    new HeroInfoEvent({ heroIdList: heroIds.map((heroId) => ({ id: 1000 + heroId, heroId, fighting: 1 })) }),
  );

// `RoleData.instance` is shared by the tests, so its heroes and copper must be emptied by hand, or
// one test would affect the next.
beforeEach(() => {
  data = new JiBanData();
  RoleData.instance.heroList.length = 0;
  RoleData.instance.copper = 0;
  said.mockClear();
  registerPanels({ ErrorCode: { instance: { addLanguage: said } } });
  const hero = (id: number, country: number) => ({ id, country, name: `hero ${id}` });
  useTables({
    hero_list: [hero(1, 1), hero(2, 1), hero(3, 2), hero(4, 2), hero(5, 3)],
    client_language: [{ id: 1009502, value: '{1}' }],
    goods: [{ coding: 'copper', goods_type: 1 }],
    yoke_main: [bond(9, '1;2;3', 1), bond(4, '3;1', 5), bond(5, '4;5', 5), bond(6, '2;4', 3)],
    yoke_skill_level: [1, 2].map((level) => ({ skill_level: level, exp: 60 * level })),
    yoke_garden: [1, 2, 3, 4].map((level) => ({ level, exp: 10 * level, max_level: Number(level === 4) })),
    game_config: [
      { id: 386, value: 100 },
      { id: 388, value: 20 },
    ],
  });
});

describe('the bonds', () => {
  // Hero 1 is in bonds 9 and 4, and bond 4 wins with the higher `sort`. Hero 3 is merely the third
  // hero of bond 9, so that one does not count. An id may also be a string, and a hero without a
  // bond gives undefined.
  test('a hero has the skill of the first bond where they are one of the two main heroes', () => {
    const { instance } = JiBanDefinition;
    expect([1, '2', 3, 5, 7].map((id) => instance.getVoByHeroid(id)?.id)).toEqual([4, 6, 4, 5, undefined]);
  });

  // With no heroes, the order is by falling `sort`, and bonds 4 and 5 with equal `sort` go by id.
  // With heroes 1 and 2, bond 9 has both main heroes, 4 and 6 have one and 5 has none. A bond
  // belongs to the country of its first hero: bond 4 is listed under country 2, although hero 1 is
  // from country 1.
  test('bonds with both heroes come first, then those with one of them', () => {
    const ids = (country?: number) => data.getHeros(country).map(({ id }) => id);
    expect(ids()).toEqual([4, 5, 6, 9]);
    own(1, 2);
    expect(ids()).toEqual([9, 4, 6, 5]);
    expect([ids(1), ids(2), ids(4)]).toEqual([[9, 6], [4, 5], []]);
  });

  test('a bond that was never raised uses the first level if the table has no level 0', () => {
    const levels = JiBanSkillLvDefinition.instance;
    expect([0, 1, 2].map((level) => levels.growth(level).exp)).toEqual([60, 60, 120]);
  });

  test('a bond works without its third hero, but a message names the missing hero', () => {
    own(1, 2);
    const bonds = JiBanDefinition.instance;
    expect(data.jibanBol(bonds.getVo(9), true)).toBe(true);
    expect(said.mock.calls).toEqual([[1009502, 'hero 3']]);
    expect(data.jibanBol(bonds.getVo(4))).toBe(false);
  });

  // Hero 1 belongs to bond 4, whose heroes are both there, so 500 copper is enough and 499 is not.
  // Hero 5 belongs to bond 5, where hero 4 is missing. A bond listed in `jibanArr` cannot be
  // raised, whatever the copper.
  test("a hero's bond can be raised when both heroes are there and the price of a skill can be paid", () => {
    own(1, 3, 5);
    const canRise = (heroId: number) => data.jibanUpEnough(RoleData.instance.getHeroByHeroId(heroId)!);
    RoleData.instance.copper = 499;
    expect(canRise(1)).toBe(false);
    RoleData.instance.copper = 500;
    expect([canRise(1), canRise(5)]).toEqual([true, false]);
    data.jibanArr = [4];
    expect(canRise(1)).toBe(false);
  });
});

describe('the garden', () => {
  // `arrRw` holds the levels whose gifts are taken. At level 3, taking the gift of level 2 still
  // leaves that of level 3 waiting.
  test('each level has a gift except the first', () => {
    const waits = (level: number, ...arrRw: number[]) => Object.assign(data, { level, arrRw }).setNote3();
    expect([waits(0), waits(1), waits(2), waits(3, 2), waits(3, 2, 3)]).toEqual([
      false,
      false,
      true,
      true,
      false,
    ]);
  });

  // Hero 1 has not moved, hero 3 has left and hero 4 is new, so hero 2 alone is reported. The
  // pushed object itself becomes the new `roleList`.
  test('a push moves heroes whose place has changed, but not those who have just arrived', () => {
    const garden = JiBanData.instance;
    garden.roleList = { 1: { x: 1, y: 1 }, 2: { x: 5, y: 5 }, 3: { x: 9, y: 9 } };
    const heroInfo = { 4: { x: 0, y: 0 }, 2: { x: 5, y: 6 }, 1: { x: 1, y: 1 } };
    new JiBanChangeCommand().execute(new JiBanchargeEvent({ heroInfo }));
    expect(garden.rolePosList).toEqual([{ heroId: 2, x: 5, y: 6 }]);
    expect(garden.roleList).toBe(heroInfo);
  });
});

describe('the banquet', () => {
  const seat = (heroId: number, heartBeat = 0, heartBeatAward = 0) => {
    return { heroId, skinId: heroId * 10, heartBeat, heartBeatAward };
  };
  let banquet: BanquetData;

  beforeEach(() => {
    banquet = new BanquetData();
  });

  // Pid 0 means the player's own banquet. While visiting 7, the seats sent for 8 are ignored, and
  // those sent for 0 are stored without being shown. Returning home shows the two stored seats and
  // chooses the first guest again.
  test("the player's own seats are kept while they visit a friend", () => {
    banquet.seat(0, [seat(1)]);
    banquet.visit({ pid: 7 } as Host);
    expect(banquet.yhList).toEqual([]);
    banquet.seat(7, [seat(2)]);
    banquet.seat(8, [seat(3)]);
    banquet.seat(0, [seat(1), seat(4)]);
    banquet.chooseGuest();
    expect([banquet.yhList[0]?.heroId, banquet.jibanRole?.heroId]).toEqual([2, 2]);
    banquet.visit();
    expect([banquet.yhList.length, banquet.jibanRole?.heroId]).toEqual([2, 1]);
  });

  // A step is 20 points and there are at most five: 19 points give none, 40 give two less the one
  // taken, and 140 still give five. A seat with hero 0 is empty and has no presents, even with
  // points left in it.
  test('a guest has a present for each step of favour, up to the highest', () => {
    const presents = (pleased: number, taken: number) => banquet.presentsOf(seat(1, pleased, taken));
    expect([presents(19, 0), presents(40, 1), presents(100, 5), presents(140, 0)]).toEqual([0, 1, 0, 5]);
    expect(banquet.presentsOf({ heroId: 0, skinId: 0, heartBeat: 50, heartBeatAward: 0 })).toBe(0);
  });

  // Heroes who are seated or have attended cannot be invited, so the dot goes out until hero 3
  // arrives. It also goes out when the first number of the tries drops to 0. A present that has
  // not been taken lights it again, even without tries.
  test('there is a red dot while the player can invite a hero', () => {
    BossData.instance.timesList[108] = [1, 0, 5];
    own(1, 2);
    expect(banquet.setNote()).toBe(true);
    banquet.banquetHeroIdNumMap = { 1: Invited.seated, 2: Invited.attended };
    expect(banquet.setNote()).toBe(false);
    own(3);
    expect(banquet.setNote()).toBe(true);
    BossData.instance.timesList[108] = [0, 0, 5];
    expect(banquet.setNote()).toBe(false);
    banquet.seat(0, [seat(1, 20)]);
    expect(banquet.setNote()).toBe(true);
  });
});
