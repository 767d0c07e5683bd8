/*
 * Checks merging, choosing materials and wearing gems against small tables that are set up again
 * before each test. `own` puts gems into the store, and the tests then compare the plans of
 * `GemData` or the state of a `Merging` with short texts and lists. `Chaangeupdate` is raised
 * after changes: `own` does it itself, while tests that call `wear` do it by hand before they read
 * the result.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { forgetAll } from '../../core/util/only';
import { RoleData } from '../../heroes/RoleData';
import { EquipjewelDefinition, type EquipjewelVo } from './EquipjewelDefinition';
import { GemData } from './GemData';
import { Merging } from './Merging';

const HERO = 11;
const OTHER = 12;
const RUBY = 1;
const JADE = 2;
const AMBER = 3;

/** Table id of a gem. Each type has five levels, and ids continue from one type to the next. */
const idOf = (type: number, level: number) => 100 + (type - 1) * 5 + level;
/**
 * Five types with five levels give the ids 101 to 125.
 */
const types = [RUBY, JADE, AMBER, 4, 5];

let store: GemData;
/**
 * Hero 0 means the bag. `num` replaces the earlier count, and 0 takes the gem away. The server's
 * id is ten times the table id, so a worn gem and a stack in the bag of the same kind share one
 * id, and tests get the table id back by dividing by ten.
 */
const own = (type: number, level: number, num: number, hero = 0, hole = 0) => {
  const id = idOf(type, level);
  const gem = EquipjewelDefinition.instance.getVoById(id);
  store.updateEquipjewelVos(Object.assign(gem, { s_Id: id * 10, s_heroId: hero, s_hole: hole, num }), num);
  store.Chaangeupdate++;
};
/**
 * Writes nine gems of type 1 and level 1 as "1.1x9". A missing list gives an empty text, like an
 * empty one.
 */
const short = (gems: EquipjewelVo[] = []) =>
  gems.map(({ type, level, num }) => `${type}.${level}x${num}`).join();
const worn = (hero: number) => store.getRoleGemList(hero).map((gem) => gem && `${gem.type}.${gem.level}`);

// `store` is fetched again after `forgetAll`, so that no gems of an earlier test are left in it.
beforeEach(() => {
  forgetAll();
  useTables({
    equip_gem: types.flatMap((gem) =>
      [1, 2, 3, 4, 5].map((level) => ({
        id: idOf(gem, level),
        gem,
        level,
        max_level: level === 5 ? 1 : 0,
        lord_level: level * 10,
      })),
    ),
    game_config: [{ id: 576, value: 5 }],
  });
  store = GemData.instance;
  // With `lord_level` at ten times the gem's level, this allows a hero gems up to level 4, but not
  // level 5.
  RoleData.instance.level = 40;
});

describe('merging', () => {
  // Both texts are net results. In the first case, nine gems of level 1 make three of level 2,
  // which gives four with the one in the bag. Three of these become one of level 3, and one of
  // level 2 is left as before, so level 2 appears in neither text.
  test.each<[have: [level: number, num: number][], target: number, spent: string, made: string]>([
    [
      [
        [1, 10],
        [2, 1],
      ],
      3,
      '1.1x9',
      '1.3x1',
    ],
    [
      [
        [1, 3],
        [2, 2],
      ],
      3,
      '1.1x3,1.2x2',
      '1.3x1',
    ],
    [
      [
        [1, 2],
        [2, 2],
      ],
      3,
      '',
      '',
    ],
    [[[1, 12]], 3, '1.1x12', '1.2x1,1.3x1'],
    // The best gem of a type is not used for the next type.
    [
      [
        [4, 3],
        [5, 9],
      ],
      8,
      '1.4x3',
      '1.5x1',
    ],
  ])('of %j up to level %d spends "%s" and makes "%s"', (have, target, spent, made) => {
    for (const [level, num] of have) own(RUBY, level, num);
    // Worn gems must not be used. In the third case this one would be the third of level 1, and
    // the plan would no longer be empty.
    own(RUBY, 1, 1, HERO, 1);
    const plan = store.getUnityGems(target);
    expect([short(plan.spent), short(plan.made)]).toEqual([spent, made]);
  });

  test('into one gem uses lower levels for what is missing', () => {
    own(RUBY, 3, 1);
    own(RUBY, 2, 5);
    // Two of the three gems of level 3 are missing and cost six of level 2, so five are too few.
    expect(store.getQuickMake(idOf(RUBY, 3))).toBeUndefined();
    own(RUBY, 2, 6);
    const plan = store.getQuickMake(idOf(RUBY, 3));
    expect([short(plan?.spent), short(plan?.made)]).toEqual(['1.3x1,1.2x6', '1.4x1']);
    own(RUBY, 5, 9);
    // Level 5 is the highest, so even nine gems make nothing better.
    expect(store.getQuickMake(idOf(RUBY, 5))).toBeUndefined();
    own(JADE, 1, 2);
    // The third gem is missing, and there is no level below 1 to make it from.
    expect(store.getQuickMake(idOf(JADE, 1))).toBeUndefined();
  });

  test('has a red dot when the bag has many gems, and three equal ones among them', () => {
    own(RUBY, 1, 4);
    own(RUBY, 5, 9);
    own(JADE, 1, 1, HERO, 1);
    // Only four gems count here: those of the highest level cannot be merged, and the jade is
    // worn. The next gem is the fifth and turns the dot on.
    expect(store.setNote2()).toBe(false);
    own(JADE, 2, 1);
    expect(store.setNote2()).toBe(true);
    // The same number, but no three equal ones.
    own(RUBY, 1, 2);
    own(RUBY, 2, 2);
    expect(store.setNote2()).toBe(false);
  });
});

describe('choosing three equal gems', () => {
  const ruby = () => EquipjewelDefinition.instance.rowById(idOf(RUBY, 2))!;
  const candidates = (merging: Merging) => merging.candidates.map(({ s_heroId, num }) => [s_heroId, num]);

  test("starts with the hero's gem and fills up from the bag; the new gem goes into the hero's hole", () => {
    own(RUBY, 2, 1, HERO, 4);
    own(RUBY, 2, 1, OTHER, 1);
    own(RUBY, 2, 5);
    const merging = new Merging(ruby(), HERO);
    // `materials` holds the wearer of each chosen gem, with 0 for one from the bag.
    expect([merging.materials, merging.hole, merging.robsOthers]).toEqual([[HERO, 0, 0], 4, false]);
    // Two of the five gems in the bag are already chosen, so three are still on offer.
    expect(candidates(merging)).toEqual([
      [0, 3],
      [OTHER, 1],
    ]);
    merging.materials.pop();
    merging.materials.push(OTHER);
    expect([candidates(merging), merging.robsOthers]).toEqual([[[0, 4]], true]);
    // The other hero takes its gem off, and most of the bag is used up.
    own(RUBY, 2, 0, OTHER);
    own(RUBY, 2, 1);
    // `fill` drops the choice of the other hero, whose gem is gone, and keeps one gem from the
    // bag. That uses up the bag, so no candidates remain.
    merging.fill();
    expect([merging.materials, candidates(merging)]).toEqual([[HERO, 0], []]);
  });

  test('offers to make missing gems when there are enough lower ones', () => {
    own(RUBY, 2, 1);
    own(RUBY, 1, 2);
    expect(new Merging(ruby()).canMakeMore).toBe(false);
    own(RUBY, 1, 3);
    const merging = new Merging(ruby());
    // Two gems are missing, but three lower ones make just one. That is enough for the offer.
    expect(merging.canMakeMore).toBe(true);
    own(RUBY, 2, 3);
    merging.fill();
    expect(merging.canMakeMore).toBe(false);
    merging.materials.pop();
    // A place is free again, but the bag still has a gem for it, so nothing needs to be made.
    expect(merging.canMakeMore).toBe(false);
  });
});

describe('a hero', () => {
  test('gets better gems of the worn types, and new types for empty holes', () => {
    own(RUBY, 2, 1, HERO, 2);
    own(JADE, 3, 1, HERO, 3);
    own(RUBY, 4, 1);
    own(RUBY, 5, 1);
    own(JADE, 2, 9);
    own(AMBER, 1, 1);
    own(4, 3, 1);
    const plan = store.getEquipGems(HERO);
    // The ruby of level 5 is passed over because of the role level, and the jades in the bag are
    // worse than the worn one. The better of the new types goes into the first empty hole.
    expect(plan.map(({ jewelPid, hole }) => [hole, jewelPid / 10])).toEqual([
      [1, idOf(4, 3)],
      [2, idOf(RUBY, 4)],
      [4, idOf(AMBER, 1)],
    ]);
    for (const one of plan) store.wear(one);
    store.Chaangeupdate++;
    expect(worn(HERO)).toEqual(['4.3', '1.4', '2.3', '3.1']);
    expect(store.getGemNum(idOf(RUBY, 2), 2)).toBe(1);
    expect(store.getEquipGems(HERO)).toEqual([]);
    expect(store.setNoteAll(HERO)).toBe(false);
    own(JADE, 3, 2);
    // The new jades are no better than the worn one, but together with it they are three equal
    // gems.
    expect(store.setNoteAll(HERO)).toBe(true);
  });

  test('can take the gem of another hero, and the replaced gem goes to the bag', () => {
    own(RUBY, 2, 1, HERO, 1);
    own(RUBY, 3, 1, OTHER, 4);
    own(RUBY, 3, 2);
    // The bag has the same gem under the same id, so `oldHeroPid` decides where it comes from. The
    // two in the bag stay there.
    store.wear({ heroPid: HERO, jewelPid: idOf(RUBY, 3) * 10, hole: 1, oldHeroPid: OTHER });
    store.Chaangeupdate++;
    expect([worn(HERO), worn(OTHER)]).toEqual([
      ['1.3', null, null, null],
      [null, null, null, null],
    ]);
    expect(short(store.bagJewelList)).toBe('1.3x2,1.2x1');
    // The last gem of a stack keeps the server's id when a hero puts it on.
    store.renew();
    own(RUBY, 1, 1);
    store.wear({ heroPid: HERO, jewelPid: idOf(RUBY, 1) * 10, hole: 1, oldHeroPid: 0 });
    store.Chaangeupdate++;
    expect([short(store.bagJewelList), store.getGemIdx(idOf(RUBY, 1))]).toEqual(['', idOf(RUBY, 1) * 10]);
  });
});
