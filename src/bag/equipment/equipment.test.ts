/*
 * Checks the rules of equipment against a few made-up table rows: what a piece is worth, which
 * hero wears it, and what can be fed to it. Before each test everything remembered is dropped and
 * the tables and three heroes are set up again, so the expected numbers can be worked out by hand
 * from the rows. The tests act on `EquipData` directly, and the feeding tests also go through
 * `equipMeal`, whose taps and automatic choice write into the same store that is then read back.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { setFeatures } from '../../core/features';
import { forgetAll } from '../../core/util/only';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleData } from '../../heroes/RoleData';
import { thingsOf } from '../../ui/cells/things';
import { Refusal } from '../../ui/feeding/Meal';
import { BagData } from '../inventory/BagData';
import { EquipData } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { feature } from './feature';
import { equipMeal } from './fodder';
import { pieceOf } from './pushCommands';

const SWORD = 1;
const GREAT_SWORD = 2;
const STAFF = 3;
const HELMET = 4;
const SUIT_SWORD = 5;

/**
 * The values in `more` come last and win over the defaults. With these defaults the steps from
 * level 1 to 5 cost 10.5, 20.5, 30.5 and 40.5 experience, so 102 in total reach the highest level.
 */
const piece = (id: number, type: number, more: object = {}) => ({
  id,
  type,
  stage: 1,
  quality: 1,
  mold: 4,
  effect: '[att:100]',
  level_effect: '[att:10]',
  level_max: 5,
  base_exp: 100,
  level_base_exp: 0.5,
  level_exp: 10,
  ...more,
});

let store: EquipData;
/**
 * `enhanceLv` stands before `more`, so a test can override it, while `id` and `itemId` stand after
 * it and cannot be overridden.
 */
const own = (...pieces: [id: number, itemId: number, more?: Partial<EquipVo>][]) =>
  store.takeIn(pieces.map(([id, itemId, more]) => pieceOf({ enhanceLv: 1, ...more, id, itemId })));
/**
 * Gives 0 for a piece in the bag and undefined for an unknown id.
 */
const wearer = (id: number) => store.getEquip(id)?.belongPid;

beforeEach(() => {
  forgetAll();
  setFeatures([feature]);
  // For feeding, one item 201 gives 50 experience and costs 10 copper, and one new SWORD gives 100
  // and costs 50.
  useTables({
    equip: [
      piece(SWORD, 1),
      piece(GREAT_SWORD, 1, { quality: 2, mold: 1 }),
      piece(STAFF, 1, { stage: 2, mold: 2 }),
      piece(HELMET, 2, { effect: '[def:0];[hp:30]', level_effect: '[hp:2.5]' }),
      piece(SUIT_SWORD, 1, { suit_id: 7, effect: '[att:50]' }),
    ],
    equip_gem: [{ id: 1, gem: 1, level: 1, effect: '[att:7]' }],
    fighting: [
      { effect: 'att', fighting: 2 },
      { effect: 'hp', fighting: 0.5 },
    ],
    item: [
      { id: 201, reward: '[copper:0:50]' },
      { id: 202, reward: '[copper:0:500]' },
    ],
    goods: [
      { coding: 'copper', goods_type: 1 },
      { coding: 'equip', goods_type: 2 },
    ],
    game_config: [
      { id: 295, value: 5000 },
      { id: 378, value: '201;[copper:0:10]|202;[copper:0:80]' },
      { id: 506, value: 80 },
    ],
  });
  store = EquipData.instance;
  for (const [id, e_mold] of [
    [11, 1],
    [12, 2],
    [13, 1],
  ] as const)
    RoleData.instance.addHero(Object.assign(new HeroVo(), { id, e_mold, heroId: id }));
});

describe('a piece', () => {
  test('gives more attributes with each level above the first, and power for gems and random attributes', () => {
    const sword = pieceOf({ id: 1, itemId: SWORD, enhanceLv: 3, jewels: '0;1;;x;0' });
    // 100 + 2 × 10 for the levels, plus 7 from gem 1, makes 127. The other entries of `jewels` add
    // nothing.
    expect(sword.getAttributes()).toEqual([['att', 127]]);
    expect(sword.getZdl()).toBe(254);
    // 127 att at 2 each and 3 hp at 0.5 each make 255.5, which is rounded down.
    sword.rdmAttr = { hp: 3, att: 0 };
    expect(sword.getZdl()).toBe(255);
    expect(sword.getZdl1()).toBe(280);
    const helmet = pieceOf({ id: 2, itemId: HELMET, enhanceLv: 2 });
    expect(helmet.getAttributes()).toEqual([['hp', 33]]);
  });

  test('contains the experience of its levels, each rounded up, and passes on a part of it', () => {
    const sword = pieceOf({ id: 1, itemId: SWORD, enhanceLv: 3, enhanceLvExp: 4 });
    expect(sword.getExp()).toBe(100 + 11 + 21 + 4);
    // Only the part above the base of 100 is reduced: 35 × 0.8 = 28, so 128 is passed on.
    expect(store.getEquipExp(sword)).toBe(100 + Math.floor((10.5 + 20.5 + 4) * 0.8));
  });

  test('from a reward string keeps its random attributes', () => {
    expect(thingsOf('[equip:2:3]|att=5')).toMatchObject([
      { kind: 'equip', itemId: 2, num: 3, rdmAttr: { att: 5 } },
    ]);
  });
});

describe('wearing equipment', () => {
  test('the replaced piece goes to the hero that the new one came from, if it fits there, and otherwise to the bag', () => {
    own(
      [1, SWORD, { belongPid: 11 }],
      [2, GREAT_SWORD],
      [3, GREAT_SWORD, { belongPid: 13 }],
      [4, STAFF, { belongPid: 12 }],
    );
    store.changeBelong(2, 11);
    expect([wearer(1), wearer(2)]).toEqual([0, 11]);
    // Piece 3 comes from hero 13, who can wear piece 2 in exchange.
    store.changeBelong(3, 11);
    expect([wearer(2), wearer(3)]).toEqual([13, 11]);
    // Hero 12 has another `e_mold` and cannot take a GREAT_SWORD, so piece 3 goes to the bag.
    store.changeBelong(4, 11);
    expect([wearer(3), wearer(4)]).toEqual([0, 11]);
    expect(store.onEquipList.map(({ id }) => id).sort()).toEqual([2, 4]);
    store.changeBelong(4, 0);
    expect(EquipData.instance.getEquipNum(STAFF)).toBe(1);
    // The push that moves a piece may arrive before the reply. It does not mention the replaced piece.
    store.changeBelong(1, 11);
    own([2, GREAT_SWORD, { belongPid: 11 }]);
    store.changeBelong(2, 11);
    expect([wearer(1), wearer(2)]).toEqual([0, 11]);
  });

  test('wearing the best pieces leaves nothing better in the bag', () => {
    own([1, SWORD], [2, GREAT_SWORD], [3, STAFF], [4, HELMET], [5, HELMET, { enhanceLv: 2 }]);
    // STAFF has the higher stage but does not fit hero 11, and of the two helmets the one at level
    // 2 wins.
    expect(store.getBetterEquips(11)).toEqual([2, 5]);
    for (const id of [2, 5]) store.changeBelong(id, 11);
    expect(store.getBetterEquips(11)).toEqual([]);
    // One piece can become stronger, the other belongs to a set. They must not replace each other for ever.
    store.renew();
    own([6, SUIT_SWORD, { belongPid: 11 }], [7, SWORD]);
    // Either sword may count as better. The test only demands that the choice settles after one
    // change.
    const [better = 0] = store.getBetterEquips(11);
    store.changeBelong(better, 11);
    expect(store.getBetterEquips(11)).toEqual([]);
  });

  test('the list to choose from starts with the worn piece, then the best, including those of other heroes', () => {
    own(
      [1, SWORD, { belongPid: 11 }],
      [2, SWORD, { enhanceLv: 2 }],
      [3, GREAT_SWORD, { belongPid: 13 }],
      [4, STAFF],
      [5, HELMET],
    );
    expect(store.getOnEquips(1, 11).map(({ id }) => id)).toEqual([1, 3, 2]);
  });

  test('the next login starts without equipment', () => {
    own([1, SWORD]);
    store.renew();
    expect([store.equipList, store.bagEquipList]).toEqual([[], []]);
  });
});

describe('feeding', () => {
  const sword = () => store.getEquip(1)!;
  // The stack's `pid` is ten times the item id, so `getuseId` below must answer with 2010 and not
  // with 201.
  const hold = (itemId: number, number: number) =>
    BagData.instance.changeBag({ type: 'item', pid: itemId * 10, itemId, number });

  // With `true` as third argument the result is the experience left instead of the level. Exactly
  // 10.5 is not yet enough for level 2, but 11 is, and leaves 0.5. Beyond the highest level the
  // surplus stays: 1000 − 102 = 898.
  test.each([
    [0, 1, 0],
    [10, 1, 10],
    [10.5, 1, 10.5],
    [11, 2, 0.5],
    [1000, 5, 898],
  ])('%d more experience brings a new piece to level %d, with %d left', (exp, level, left) => {
    own([1, SWORD]);
    expect([store.upEquip1(sword(), exp), store.upEquip1(sword(), exp, true)]).toEqual([level, left]);
  });

  test('uses only as many items as the piece needs, the bag has and the player can pay for', () => {
    own([1, SWORD], [2, SWORD]);
    hold(201, 9);
    RoleData.instance.copper = 1000;
    const count = () => {
      store.upEquip2(sword(), 201);
      return store.xuanzhNum[201];
    };
    // 102 experience at 50 an item take 3 items. Later the bag limits the count to 2, and 15
    // copper at 10 each to 1.
    expect(count()).toBe(3);
    hold(201, 2);
    store.forgetFodder();
    expect(count()).toBe(2);
    store.forgetFodder();
    RoleData.instance.copper = 15;
    expect(count()).toBe(1);
    // Pushed directly, because a tap would refuse a piece that costs 50 while the player has 15
    // copper.
    store.xuanzhEquipIds.push(2);
    expect(store.getCopperCos()).toBe(50 + 10);
    expect(store.getuseId()).toEqual([
      [2010, 1, 1],
      [2, 0, 1],
    ]);
    expect(store.fodderExp).toBe(150);
  });

  const chosen = () => [store.xuanzhNum[201] ?? 0, store.xuanzhEquipIds.length];

  test('a tap chooses a piece or item, another tap removes it, and a refusal says why', () => {
    own([1, SWORD], [2, SWORD], [3, SWORD], [4, SWORD, { lockState: 1 }]);
    hold(201, 1);
    RoleData.instance.copper = 60;
    const [stone, first, ...others] = equipMeal.all(sword());
    expect([stone, first, ...others]).toHaveLength(4);
    expect([equipMeal.tap(sword(), stone!), equipMeal.tap(sword(), first!)]).toEqual([true, true]);
    expect([chosen(), store.getCopperCos()]).toEqual([[1, 1], 60]);
    // The piece has now reached its highest level.
    expect(equipMeal.tap(sword(), others[0]!)).toBe(Refusal.topLevel);
    // Removal is tried before the check that refused the last tap, so chosen fodder can still be
    // taken back.
    expect([equipMeal.tap(sword(), first!), equipMeal.tap(sword(), stone!)]).toEqual([false, false]);
    expect(chosen()).toEqual([0, 0]);
    RoleData.instance.copper = 9;
    expect([equipMeal.tap(sword(), stone!), equipMeal.tap(sword(), first!)]).toEqual([
      Refusal.tooLittleCopper,
      Refusal.tooLittleCopper,
    ]);
    // The level is checked before the copper, so the refusal changes although 9 copper is still
    // too little.
    sword().enhanceLv = 5;
    expect(equipMeal.tap(sword(), stone!)).toBe(Refusal.topLevel);
  });

  test('automatic choosing takes items first, then at most ten pieces of the chosen qualities', () => {
    // The high `level_max` keeps the target from being full before the limit of ten pieces is
    // reached.
    own([1, SWORD, { level_max: 99 }], [50, GREAT_SWORD]);
    store.takeIn(Array.from({ length: 15 }, (_, i) => pieceOf({ id: 100 + i, itemId: SWORD, enhanceLv: 1 })));
    hold(201, 2);
    RoleData.instance.copper = 10_000;
    expect([equipMeal.choose(sword()), chosen()]).toEqual([undefined, [2, 10]]);
    store.forgetFodder();
    store.isTrue = true;
    // Two pieces cost 100 and a third would make 150. Having chosen something counts as success,
    // so no refusal is returned.
    RoleData.instance.copper = 120;
    expect([equipMeal.choose(sword()), chosen()]).toEqual([undefined, [0, 2]]);
    store.forgetFodder();
    RoleData.instance.copper = 0;
    expect(equipMeal.choose(sword())).toBe(Refusal.tooLittleCopper);
    // Now no piece passes `getXuanzhSet`, so the price is never reached and the refusal keeps its
    // first value.
    store.saveValue = ['2'];
    expect(equipMeal.choose(sword())).toBe(Refusal.nothing);
  });
});
