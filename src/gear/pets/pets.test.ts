/*
 * Tests the store of pets against small tables: how attributes and power add up, when red dots
 * light, how logs name pets and skills, and what the bag lists. Before each test the shared
 * instances are dropped and the tables loaded again, so no pets or counts carry over. The tests
 * then change the store with `setPets`, `changeCount` and `raise`, and read the results back from
 * it. Within a test the order of steps matters, because each expectation builds on the pets and
 * copies left by the steps before.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { install } from '../../app/install';
import { BagData, itemStack } from '../../bag/inventory/BagData';
import { logParameter } from '../../core/tables/logParameters';
import { forgetAll } from '../../core/util/only';
import { holdingOf } from '../../ui/holdings';
import { petOf, ShenChongData } from './ShenChongData';
import { ShenChongDefinition } from './ShenChongDefinition';

install();

/** CAT and DOG make a group. OWL is alone in its own. */
const [CAT, DOG, OWL] = [11, 12, 13];
const FOOD = 1104;

beforeEach(() => {
  forgetAll();
  // The last row of each ladder is marked with `max_level` or `max_cultivate` and has no cost.
  // Quality 3 has no row in `pet_cultivate`, so OWL gains nothing from cultivation.
  useTables({
    pet_main: [
      { id: CAT, name: '猫', quality: 2, group: 1, group_name: '家' },
      { id: DOG, name: '狗', quality: 2, group: 1, group_name: '家' },
      { id: OWL, name: '枭', quality: 3, group: 2, group_name: '林' },
    ],
    pet_level: [
      { quality: 2, level: 0, cost: 1, effect: '[att:101];[crt:5]' },
      { quality: 2, level: 1, cost: 2, effect: '[att:200]' },
      { quality: 2, level: 2, max_level: 1, effect: '[att:300]' },
      { quality: 3, level: 0, max_level: 1, effect: '[hp:1000]' },
    ],
    pet_cultivate: [
      { quality: 2, cultivate: 1, cultivate_cost: `[item:${FOOD}:2]`, effect: '[def:10]' },
      { quality: 2, cultivate: 2, cultivate_cost: `[item:${FOOD}:3]`, effect: '[def:20]' },
      { quality: 2, cultivate: 3, max_cultivate: 1, effect: '[def:30]' },
    ],
    pet_inspire: [
      { id: 1, level: 0, inspire: '[att_percent:500]' },
      { id: 2, level: 1, max_level: 1, inspire: '[att_percent:1000];[hp_percent:100]' },
    ],
    pet_skill: [{ id: 7, level: 2, effect: '[crt:3]' }],
    fighting: [
      { effect: 'att', fighting: 1 },
      { effect: 'def', fighting: 1 },
      { effect: 'crt', intro: '暴击', fighting: 0.5 },
      { effect: 'hp', fighting: 0.1 },
    ],
    game_config: [{ id: 580, value: 2 }],
    item: [{ id: FOOD }],
    goods: [{ coding: 'item', goods_type: 2 }],
  });
});

/**
 * A function rather than a constant, because `forgetAll` drops the instance before each test and a
 * stored one would be stale.
 */
const pets = () => ShenChongData.instance;
const own = (petId: number, level = 0, enhance = 1, skillInfo = '') => ({ petId, level, enhance, skillInfo });
/**
 * Sets the number of copies and does not add to it: 2 and then 5 leaves 5.
 */
const hold = (itemId: number, number: number) => pets().changeCount({ itemId, number });

test('level, cultivation, skills and group bonus add up, rounded down for each pet', () => {
  pets().setPets([own(CAT, 0, 1, '7'), own(OWL)]);
  // The group is not complete, so there is no bonus.
  expect(pets().getZdl(pets().shenChList[0]!)).toEqual([
    [
      ['att', 101],
      ['def', 10],
    ],
    [['crt', 8]],
  ]);
  // CAT gives 101 + 10 + 8 × 0.5 = 115, where the 8 is 5 from its level and 3 from skill 7. OWL
  // gives 1000 × 0.1 = 100.
  expect(pets().powerNum).toBe(101 + 10 + 4 + 100);

  // DOG joins at level 0 and completes group 1. CAT rises from 115 to 106 + 10 + 4 = 120, and DOG
  // adds 118.5, rounded down to 118, so the gain below is 5 + 118 = 123.
  pets().getjihuonum(DOG);
  expect([pets().getGuWulv(1), pets().getNum()]).toEqual([1, 2]);
  // With 5 % more, both pets give 106.05, which is rounded down to 106.
  expect(pets().takeGain()).toBe(106 + 5 + 10 + 2.5 - 0.5);
  // Reading the gain uses it up, so a second call finds nothing.
  expect(pets().takeGain()).toBe(0);

  // The bonus of a group follows its lowest level. With CAT at 1 and DOG still at 0 it stays at
  // the first step.
  pets().raise(CAT, 'level');
  expect(pets().getGuWulv(1)).toBe(1);
  // Now both are at level 1, and the second step adds 10 % attack: 200 × 1.1 = 220.
  pets().raise(DOG, 'level');
  expect(pets().getGuWulv(1)).toBe(2);
  // A pet without health keeps the percentage as an attribute of its own.
  expect(pets().getZdl(petOf(own(DOG, 1)))[0]).toEqual([
    ['att', 220],
    ['def', 10],
    ['hp_percent', 100],
  ]);
});

test('red dots light only for what the player can pay, and never for a pet at its highest', () => {
  const waits = () => [pets().canRaise(kinds, 'level'), pets().canRaise(kinds, 'enhance'), pets().setNote()];
  const kinds = ShenChongDefinition.instance.getType(1);
  expect(waits()).toEqual([false, false, false]);
  // One copy of a pet that the player does not own yet counts under 'enhance', not under 'level'.
  hold(CAT, 1);
  expect(waits()).toEqual([false, true, true]);
  // From level 1 the next level costs 2 copies, so the single copy is too few.
  pets().setPets([own(CAT, 1)]);
  expect(waits()).toEqual([false, false, false]);
  hold(CAT, 2);
  expect(waits()).toEqual([true, false, true]);
  // Level 2 is the highest for this quality, so the dot goes out.
  pets().raise(CAT, 'level');
  expect(waits()).toEqual([false, false, false]);

  // The player must be able to pay for two steps, which cost 2 and 3.
  BagData.instance.itemList.push(Object.assign(itemStack(FOOD), { num: 4 }));
  // 4 is enough for the first step alone, but one short of 2 + 3.
  expect(waits()).toEqual([false, false, false]);
  BagData.instance.itemList[0]!.num = 5;
  expect(waits()).toEqual([false, true, true]);
  // CAT moves to cultivation 2, one step below the highest, and the dot must go out.
  pets().raise(CAT, 'enhance');
  expect(waits()).toEqual([false, false, false]);
});

test('logs name pets and their skills', () => {
  // The skill text is built from its row: level 2, then the `intro` of `crt`, then the value 3.
  expect([logParameter('24', String(OWL), {}), logParameter('21', '7', {})]).toEqual(['枭', 'Lv2 暴击 +3']);
});

test('the bag lists copies of pets, the best first, and drops those that are used up', () => {
  hold(DOG, 2);
  hold(CAT, 1);
  hold(OWL, 1);
  // A count of 0 for an item not in the list must not add an entry.
  hold(FOOD, 0);
  // OWL leads with quality 3. CAT comes before DOG at equal quality, although DOG was added first.
  expect(pets().shenChBagList.map(({ itemId }) => itemId)).toEqual([OWL, CAT, DOG]);
  hold(CAT, 0);
  hold(DOG, 5);
  expect(pets().shenChBagList.map(({ itemId, num }) => [itemId, num])).toEqual([
    [OWL, 1],
    [DOG, 5],
  ]);
  expect(holdingOf(ShenChongDefinition.instance.getVo(DOG))).toBe(5);
  pets().setPets([own(CAT)]);
  // `renew` must empty both the bag list and the list of owned pets.
  pets().renew();
  expect([pets().shenChBagList, pets().shenChList]).toEqual([[], []]);
});
