/*
 * Tests the rules for stars on small made-up tables: breakthroughs, red dots, the list of owned
 * stars, the selection for melting and the messages about found stars. The shared instances are
 * forgotten and the tables set again before each test, so no test depends on the stars of another.
 * Changes are sent as events, so the commands and the keeper of the feature are tested along with
 * the data. The last group replaces the server request and the message function, to control when
 * the reply comes and to record what is told.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { install } from '../../app/install';
import { BagData, itemStack } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { GoodsChangeEvent } from '../../core/CoreEvents';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { LifeStarAstrologyPanel } from './LifeStarAstrologyPanel';
import { LifeStarController } from './LifeStarController';
import { LifeStarData } from './LifeStarData';
import { LifeStarDefinition } from './LifeStarDefinition';
import { LifeStarAstrilogyEvent, LifeStarChangeEvent } from './LifeStarEvents';
import { effectOf, slotOf, slotWaits } from './starSlots';

install();

const LAMP = 806;
const SAND = 805;

/**
 * Makes levels 0 to 8 with ids of type * 100 + level, so 201 is type 2 at level 1. Level 4 has the
 * breakthrough, and level 8 is the highest and has no price. Level 0 costs lamps but no stardust.
 */
const levels = (type: number, quality: number) =>
  Array.from({ length: 9 }, (_, level) => ({
    id: type * 100 + level,
    type,
    level,
    quality,
    name: `星${type}`,
    pic: `star${type}`,
    level_cost: level < 8 ? `[item:${LAMP}:5]` : '',
    level_cost2: level < 8 && level > 0 ? '[stardust:0:10]' : '',
    level_effect: level ? `[att:${10 * level}]` : '',
    evolve_cost: level === 4 ? `[item:${SAND}:2]` : '',
    evolve_effect: level === 4 ? '[hp:7];[att:3]' : '',
    hero_level: level === 4 ? 20 : 0,
    max_level: level === 8 ? 1 : 0,
  }));

beforeEach(() => {
  forgetAll();
  useTables({
    hero_fate: [...levels(1, 1), ...levels(2, 3), ...levels(3, 5)],
    item: [LAMP, SAND].map((id) => ({ id, pic: `item${id}` })),
    forge: [{ id: 1, coding: 'star', quality: 1, reward: '[stardust:0:9]' }],
    goods: [
      { coding: 'item', goods_type: 2 },
      { coding: 'stardust', goods_type: 1, pic: 'stardust' },
    ],
    game_config: [{ id: 579, value: 2 }],
  });
  // Has to follow `forgetAll`, which would drop the instance with this list. The value matches the
  // quality of the test hero, about whom `slotWaits` asks `RoleAllData` before it adds up prices.
  RoleAllData.instance.qualityList = [1];
});

/**
 * Level 0 makes star 0 unlit, and any other level makes it lit. `steps` holds the levels whose
 * breakthrough is done.
 */
const hero = (level: number, steps: number[] = []) =>
  Object.assign(new HeroVo(), {
    id: 1,
    quality: 1,
    level: 20,
    fate_type: '1;2',
    startMap: { 0: level ? 1 : 0 },
    startGradeMap: { 0: level },
    stepMap: { 0: steps },
  });

const own = (lamps: number, stardust = 0, sand = 0) => {
  const held = [LAMP, SAND].map((id, i) => Object.assign(itemStack(id), { id, num: [lamps, sand][i] }));
  BagData.instance.itemList.splice(0, 9, ...held);
  RoleData.instance.stardust = stardust;
};

test("a star can't be raised before its breakthrough, and has the added attributes only afterwards", () => {
  expect(effectOf(slotOf(hero(4), 0))).toEqual([['att', 40]]);
  expect(slotOf(hero(4), 0).mustBreak).toBe(true);
  expect(slotOf(hero(4, [4]), 0).mustBreak).toBe(false);
  // The breakthrough adds 3 to the 40 of the level, and brings hp as a new attribute.
  expect(effectOf(slotOf(hero(4, [4]), 0))).toEqual([
    ['att', 43],
    ['hp', 7],
  ]);
  // The level of an unlit star is 0, whatever the hero's record says.
  expect(slotOf(Object.assign(hero(4), { startMap: {} }), 0).row.level).toBe(0);
});

// The numbers are lamps, stardust and sand. The tuning value is 2, so a lit star must be payable
// for two steps: from level 1 that is 2 * 5 lamps and 2 * 10 stardust. From level 3, one level
// costs 5 lamps and 10 stardust, and the breakthrough at 4 costs 2 sand and 10 stardust, so 5, 20,
// 2 is just enough. From level 7 the second step is already the highest level, so there is no dot
// however much is owned.
test.each([
  ['unlit, with enough lamps', 0, [5, 0, 0], true],
  ['unlit, with too few lamps', 0, [4, 99, 0], false],
  ['lit, with enough for two levels', 1, [10, 20, 0], true],
  ['lit, with enough for one level only', 1, [9, 20, 0], false],
  ['just before a breakthrough, with enough for it', 3, [5, 20, 2], true],
  ['just before a breakthrough, with too little for it', 3, [99, 99, 1], false],
  ['near the highest level', 7, [99, 99, 9], false],
])('the red dot of a star is right: %s', (_, level, [lamps = 0, dust, sand], waits) => {
  own(lamps, dust, sand);
  expect(slotWaits(slotOf(hero(level), 0))).toBe(waits);
});

const tell = (...entries: object[]) => dispatch(new LifeStarChangeEvent(entries as never));

test('several stars of the same kind have their own levels and heroes', () => {
  const stars = LifeStarData.instance;
  tell(
    { id: 1, itemId: 101, level: 3 },
    { id: 2, itemId: 101 },
    { id: 3, itemId: 301 },
    { id: 4, itemId: 999 },
  );
  // Item 999 has no row in the tables, so star 4 is left out. Star 3 with quality 5 comes first,
  // then star 1 at level 3 before star 2 at level 1.
  expect(stars.bagList.map(({ id }) => id)).toEqual([3, 1, 2]);
  expect(stars.getVo(1)?.getEffetAll()).toEqual([['att', 30]]);
  // The level of star 1 must not leak into the row that stars of item 101 are made from.
  expect(LifeStarDefinition.instance.rowOf(101)).toMatchObject({ id: 101, level: 1 });
  // Star 1 gives back two level prices of 5 and the forge reward of 9 for quality 1. The forge
  // table has no row for quality 5, so star 3 gives 0.
  expect(stars.bagList.map((star) => star.getDustCount())).toEqual([0, 2 * 5 + 9, 9]);

  stars.changePos(1, 7, 2);
  stars.update++;
  // Star 2 goes to the same hero and place, which sends star 1 back to the bag.
  stars.changePos(2, 7, 2);
  stars.update++;
  expect(stars.onList.map(({ id }) => id)).toEqual([2]);
  expect(stars.getCount(101)).toBe(1);
});

test("the bag's push adds and removes stars, and ignores the removal of an unknown one", () => {
  tell({ id: 1, itemId: 101 });
  const change = (pid: number, number: number) =>
    dispatch(new GoodsChangeEvent([{ type: 'star', pid, itemId: 201, number }]));
  change(5, 0);
  change(6, 1);
  change(1, 0);
  expect(LifeStarData.instance.list.map(({ id, itemId }) => [id, itemId])).toEqual([[6, 201]]);
});

test('only ordinary stars are selected automatically, and an emptied place is filled first', () => {
  const stars = LifeStarData.instance;
  tell(
    { id: 50, itemId: 301 },
    { id: 51, itemId: 201, level: 2 },
    ...Array.from({ length: 14 }, (_, i) => ({ id: i + 1, itemId: 101 })),
  );
  stars.setBreakStars();
  expect(stars.breakListFull()).toBe(true);
  // Ids from 50 are the stars of higher quality; the fourteen others suffice to fill the list.
  expect(stars.getBreakIds().some((id) => id >= 50)).toBe(false);
  const [, second] = stars.breakList;
  // Leaves a gap at index 1 instead of moving the later stars up, and the next star added fills
  // it.
  stars.delBreakList(second!);
  expect(stars.breakListFull()).toBe(false);
  stars.addBreakList(stars.getVo(50)!);
  expect(stars.breakList[1]?.id).toBe(50);
});

describe('stars found in the sky are announced', () => {
  const told: string[] = [];
  let answer: (found: number[]) => void;

  beforeEach(() => {
    LifeStarController.listen();
    told.length = 0;
    vi.spyOn(ErrorCode, 'addCode').mockImplementation((_, text = '') => {
      told.push(text.replace(/<.*?>/g, '').trim());
    });
    Common.stage = new Stage();
    // Holds the reply back: the request just stores a function, and a test calls `answer` when the
    // reply should arrive. The mock must be in place before the event below is dispatched.
    vi.spyOn(Common.service, 'request').mockImplementation(({ callback, thisObj }) => {
      answer = (found) => callback?.call(thisObj, true, found, undefined as never);
    });
    dispatch(new LifeStarAstrilogyEvent({ type: 3 }));
  });

  test('if the player leaves before the reply, all of them are announced', () => {
    // No page was added to the stage, which stands for a player who has left.
    answer([101, 201, 101]);
    expect(told).toEqual(['星1 x2', '星2 x1']);
  });

  test('if the player leaves while the stars fall, only those not shown yet are announced', () => {
    const sky = Common.stage.addChild(new LifeStarAstrologyPanel());
    answer([101, 201, 301]);
    // By now one star of the three has been shown on the page, and nothing has been announced.
    clock.run(1000);
    expect([told, sky.foundList.cells.length]).toEqual([[], 1]);
    sky.detach();
    // The long run after leaving shows that the remaining two are told once each, and the first
    // not at all.
    clock.run(5000);
    expect(told).toEqual(['星2 x1', '星3 x1']);
  });
});
