/*
 * Checks when the red dots for feeding and for better equipment light up. A small set of tables
 * and one hero are rebuilt before each test, and the helpers own and hold put pieces and items
 * into the real stores. The dot functions are then asked directly, without a window.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { forgetAll } from '../../core/util/only';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { BagData } from '../inventory/BagData';
import { EquipData } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { equipLvNote, equipNote } from './equipDots';
import { pieceOf } from './pushCommands';

const SWORD = 1;
const PLAIN = 2;
const HERO = 77;

const hero = Object.assign(new HeroVo(), { id: HERO, quality: 4, level: 9 });
/**
 * Adds to the pieces already held; an entry with a known id replaces that piece. id and itemId
 * come last, so the extra fields cannot change them.
 */
const own = (...pieces: [id: number, itemId: number, more?: Partial<EquipVo>][]) =>
  EquipData.instance.takeIn(
    pieces.map(([id, itemId, more]) => pieceOf({ enhanceLv: 1, ...more, id, itemId })),
  );
const hold = (itemId: number, number: number) =>
  BagData.instance.changeBag({ type: 'item', pid: itemId, itemId, number });

beforeEach(() => {
  // The stores are shared single instances, so without this the pieces and copper of one test
  // would reach the next.
  forgetAll();
  const levels = { type: 1, mold: 4, level_max: 5, base_exp: 100, level_base_exp: 50, level_exp: 250 };
  useTables({
    equip: [
      { id: SWORD, quality: 2, stage: 2, ...levels },
      { id: PLAIN, quality: 1, stage: 1, ...levels },
    ],
    goods: [{ id: 1, coding: 'copper', goods_type: 1 }],
    item: [
      { id: 201, reward: '[copper:0:100]' },
      { id: 202, reward: '[copper:0:500]' },
    ],
    game_config: [{ id: 378, value: '201;[copper:0:10]|202;[copper:0:70]' }],
  });
  Object.assign(RoleAllData.instance, { heroLv: 1, qualityList: [4] });
  RoleData.instance.addHero(hero);
});

// The next level needs 300 experience.
test.each<[string, small: number, large: number, copper: number, expected: boolean]>([
  ['nothing to feed', 0, 0, 999, false],
  ['enough small items', 3, 0, 30, true],
  ['too little copper', 3, 0, 29, false],
  ['all small items, and large ones for the whole level', 2, 1, 90, true],
  ['the same items, but too little copper', 2, 1, 89, false],
])('the dot for feeding a piece, with %s', (_, small, large, copper, expected) => {
  // A small item gives 100 experience for 10 copper, a large one 500 for 70. Three small ones make
  // the 300 for 30 copper; two small ones fall short, so a large one joins them at 20 + 70 = 90.
  // One copper less keeps the dot dark.
  own([1, SWORD, { belongPid: HERO }]);
  hold(201, small);
  hold(202, large);
  RoleData.instance.copper = copper;
  expect(equipLvNote(EquipData.instance.getEquip(1)!)).toBe(expected);
  expect(equipNote(hero)).toBe(expected);
  // At level 5, the level_max of the table, the same food no longer lights the dot.
  own([1, SWORD, { belongPid: HERO, enhanceLv: 5 }]);
  expect(equipLvNote(EquipData.instance.getEquip(1)!)).toBe(false);
});

test('the dot lights for a better piece in the bag, or for twenty pieces to feed', () => {
  own([1, SWORD, { belongPid: HERO }], [2, PLAIN]);
  expect(equipNote(hero)).toBe(false);
  // Together with piece 2 this makes 19 spare pieces, one short of the limit; piece 50 below is
  // the twentieth.
  own(...Array.from({ length: 18 }, (_, i): [number, number] => [10 + i, PLAIN]));
  expect(equipNote(hero)).toBe(false);
  own([50, PLAIN]);
  expect(equipNote(hero)).toBe(true);
  // The hero's quality 4 is no longer listed, so the twenty pieces do not count.
  RoleAllData.instance.qualityList = [];
  expect(equipNote(hero)).toBe(false);
  RoleAllData.instance.qualityList = [4];

  // Empties the store, so the dot below can come only from the better spare piece and not from the
  // twenty.
  EquipData.instance.renew();
  own([1, PLAIN, { belongPid: HERO }], [2, SWORD]);
  expect(equipNote(hero)).toBe(true);
});
