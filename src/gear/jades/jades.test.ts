/*
 * Tests the store of jades and the rules for stars and red dots against small tables, with no
 * server. Before each test the shared instances are dropped and the tables and two heroes are set
 * up again, so no test depends on another. `kind` builds rows of the table and `jade` builds
 * entries as the server would send them; the tests feed these to the store and read the results
 * from its queries.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { install } from '../../app/install';
import { BagData, itemStack } from '../../bag/inventory/BagData';
import { getRewards } from '../../core/tables/rewards';
import { forgetAll } from '../../core/util/only';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { HeroJadeDefinition } from './HeroJadeDefinition';
import { JadeData } from './JadeData';
import type { JadeEntry } from './JadeEvents';
import { jadeSlotWaits } from './jadeDots';

install();

const CAO = 8;
const YUN = 9;
/** PLAIN and FINE are jades for any hero, of qualities 1 and 2. OWN is for one hero only. */
const PLAIN = 1;
const FINE = 2;
/**
 * Only `YUN` can wear this kind, because its `heroId` is the 204 in the row.
 */
const OWN = 3;

/**
 * An `outfitLevel` of 1 allows the first star but not the second, since it must be higher than the
 * stars that the jade has.
 */
const hero = (id: number, heroId: number) => Object.assign(new HeroVo(), { id, heroId, outfitLevel: 1 });
const kind = (id: number, quality: number, type: number, more = {}) => ({
  id,
  name: `玉${id}`,
  quality,
  type,
  hero_id: 0,
  effect_1: '[att:10]',
  effect_2: '[hp:100]',
  level_effect_1: '[att:1]',
  level_effect_2: '[hp:5];[att:2]',
  cost_exp: 10,
  base_exp: 20,
  level_exp: 10,
  level_max: 30,
  ...more,
});

// The old instances have to go first. Heroes added to RoleData before `forgetAll` would be lost
// with them.
beforeEach(() => {
  forgetAll();
  useTables({
    hero_mq_jade: [
      kind(PLAIN, 1, 1),
      kind(FINE, 2, 1),
      kind(OWN, 1, 1, { hero_id: 204, star_effect: '[att:7]', star_cost: '1;2', star_max: 2 }),
      kind(4, 1, 3),
    ],
    fighting: [
      { effect: 'att', fighting: 1 },
      { effect: 'hp', fighting: 0.1 },
    ],
    item: [144, 145, 146, 147].map((id, i) => ({ id, reward: `[jade_exp:0:${50 * (i + 1)}]` })),
    goods: [
      { coding: 'jade_exp', goods_type: 1 },
      { coding: 'jade', goods_type: 2 },
    ],
    game_config: [
      { id: 519, value: 80 },
      { id: 520, value: 20000 },
    ],
  });
  RoleData.instance.heroList.push(hero(CAO, 101), hero(YUN, 204));
  // Feeding costs 2 copper a point here (20000 ten-thousandths), so 1000 copper pays for 500
  // points.
  Object.assign(RoleData.instance, { level: 20, copper: 1000 });
});

const store = () => JadeData.instance;
const jade = (id: number, itemId: number, more: Partial<JadeEntry> = {}): JadeEntry => ({
  id,
  itemId,
  level: 1,
  levelExp: 0,
  starLv: 0,
  belongPid: 0,
  lockState: 0,
  num: 1,
  ...more,
});
const ids = (list: readonly { id: number }[]) => list.map(({ id }) => id);

test('the server adds, changes and removes jades', () => {
  // Jade 3 is dropped because the table has no row 99, and removing the unknown jade 9 does no
  // harm.
  store().updateJadeInfos([jade(1, PLAIN), jade(2, FINE), jade(3, 99), jade(9, PLAIN, { num: 0 })]);
  store().updateJadeInfos([jade(1, PLAIN, { level: 5 }), jade(2, FINE, { num: 0 })]);
  expect(store().jadeInfos.map(({ id, level }) => [id, level])).toEqual([[1, 5]]);
});

test('attributes grow with each level and each tenth level, and with stars only for jades of one hero', () => {
  const at = (level: number, star = 0, itemId = OWN) => store().getRdmAttr(itemId, level, star);
  expect(at(1)).toEqual({ att: 10, hp: 100 });
  // Eight levels above the first add 8 to the 10 of `att`.
  expect(at(9)).toEqual({ att: 18, hp: 100 });
  // Nine levels add 9, and the first full step of ten adds 2 more `att` and 5 `hp`: 10 + 9 + 2 =
  // 21.
  expect(at(10)).toEqual({ att: 21, hp: 105 });
  // Two stars of 7 each: 10 + 14 = 24.
  expect(at(1, 2)).toEqual({ att: 24, hp: 100 });
  expect(at(1, 2, PLAIN)).toEqual(at(1));
  expect(getRewards('[jade:3:2]')[0]).toMatchObject({ name: '玉3', num: 2, id: -1 });
  // A record straight from the table has no attributes yet, so there is nothing to count.
  expect(HeroJadeDefinition.instance.getVo1(OWN).getZdl()).toBe(0);
});

test('a hero is offered the jades that it can wear, and the best of them', () => {
  store().updateJadeInfos([
    jade(1, PLAIN, { belongPid: CAO }),
    jade(2, FINE),
    jade(3, FINE, { level: 2 }),
    jade(4, OWN),
    jade(5, FINE, { belongPid: YUN, level: 9 }),
  ]);
  // Jade 4 is missing because it is for the other hero, while jade 5 is offered although that hero
  // wears it.
  expect(ids(store().getOnJades(1, CAO))).toEqual([1, 2, 3, 5]);
  expect(ids(store().getOnJades(1, YUN))).toEqual([5, 1, 2, 3, 4]);
  // Jade 3 beats jade 2 by its level. Jade 5 is not in the bag, so it does not count.
  expect(ids(store().getBetterEquips(CAO))).toEqual([3]);
  // A jade for this hero wins over any shared one, even against a higher quality and level 9.
  expect(ids(store().getBetterEquips(YUN))).toEqual([4]);
  // A jade that is equally good is not better.
  store().updateJadeInfos([jade(1, FINE, { belongPid: CAO, level: 2 })]);
  expect(store().getBetterEquips(CAO)).toEqual([]);
  store().updateJadeInfos([jade(6, 4, { belongPid: CAO })]);
  // Kind 4 belongs in place 3, so it lands at index 2, and the free places hold blank records.
  expect(ids(store().getRoleJadeList(CAO))).toEqual([1, -1, 6, -1]);
});

test('a star needs other jades of the same kind, and a higher level of the famed weapon', () => {
  const ready = (...others: JadeEntry[]) => {
    // Starting afresh keeps the jades of one call from counting as copies in the next.
    store().renew();
    store().updateJadeInfos([jade(1, OWN, { belongPid: YUN }), ...others]);
    return store().ifStarup(store().getJade(1)!);
  };
  expect(ready()).toBe(false);
  expect(ready(jade(2, OWN))).toBe(true);
  // The second entry for jade 1 replaces the first and takes it off the hero. Without a wearer
  // there is no weapon to allow a star.
  expect(ready(jade(2, OWN), jade(1, OWN))).toBe(false);
  // The jade's one star already equals the weapon's level, so more copies do not help.
  expect(ready(jade(2, OWN), jade(3, OWN), jade(1, OWN, { belongPid: YUN, starLv: 1 }))).toBe(false);
});

test('the red dot lights for a jade that can be raised now', () => {
  const waits = () => jadeSlotWaits(CAO, 1);
  const worn = (level: number) => store().updateJadeInfos([jade(1, FINE, { belongPid: CAO, level })]);
  worn(2);
  expect(waits()).toBe(false);
  BagData.instance.itemList.push(Object.assign(itemStack(144), { num: 1 }));
  // One stone gives 50 points, which is enough for the next level and costs 100 copper.
  expect(waits()).toBe(true);
  worn(20);
  // The jade has reached the player's level of 20, so the stone is of no use.
  expect(waits()).toBe(false);
  BagData.instance.itemList.length = 0;
  worn(2);
  const pile = Array.from({ length: 20 }, (_, i) => jade(10 + i, PLAIN));
  // Leaves 19 jades in the bag, one fewer than the dot needs. The full list afterwards replaces
  // these and adds the missing one, which makes 20.
  store().updateJadeInfos(pile.slice(1));
  expect(waits()).toBe(false);
  store().updateJadeInfos(pile);
  expect(waits()).toBe(true);
  // The 20 jades give 10 points each, so feeding them costs 400 copper, and the player is one
  // short.
  RoleData.instance.copper = 399;
  expect(waits()).toBe(false);
});
