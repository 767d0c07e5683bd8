/*
 * Tests the bag from stored counts up to its windows. Before each test the shared objects are
 * forgotten and small tables are loaded, so counts, marks and choices do not leak from one test
 * into the next. `take` plays the server's part by storing a new count. Where a test is about
 * requests, it replaces the dispatcher or the service and checks what would have been sent.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { tap } from '../../../test/tap';
import { MiJingData } from '../../challenge/realm/MiJingData';
import { Common } from '../../core/Common';
import { setFeatures } from '../../core/features';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { feature as treasures } from '../../gear/treasures/feature';
import { feature as guild } from '../../guild/feature';
import { feature as heroes } from '../../heroes/feature';
import { RoleData } from '../../heroes/RoleData';
import type { Thing } from '../../ui/cells/things';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { feature as equipment } from '../equipment/feature';
import { feature as gems } from '../gems/feature';
import { BagData, BagType, ChipKind, ItemPage, itemStack } from './BagData';
import { BagChangeEvent, BagUseAllEvent, BagUseEvent1, BagUseEvent2 } from './BagEvents';
import { BagModule } from './BagModule';
import { BagRwPanel } from './BagRwPanel';
import { BagUseController } from './BagUseController';
import { composeAll, composeAtOnce } from './composeAll';
import { fullness } from './fullness';
import { PromptPanel } from './PromptPanel';
import { BagChangeCommand } from './pushCommands';
import { showItem } from './useItem';

/**
 * `more` comes last, so it can replace the default page, as item 4 does.
 */
const item = (id: number, quality: number, type = 0, more: object = {}) => ({
  id,
  quality,
  type,
  page: 1,
  ...more,
});
/**
 * Each fragment needs 10 to compose, which the counts around 10 in the tests below depend on.
 */
const chip = (id: number, quality: number, type: number) => ({ id, quality, type, requirement: 10 });
const PLAN = 3;
const GIFT = 1;

let bag: BagData;
/**
 * Here the stack's id is the table id as text. `number` is the new total, not a gain.
 */
const take = (type: string, itemId: number, number: number, redStatus = 0) =>
  bag.changeBag({ type, pid: String(itemId), itemId, number, redStatus });

beforeEach(() => {
  forgetAll();
  Common.stage = new Stage();
  useTables({
    item: [
      item(1, 1),
      item(2, 4),
      item(3, 4, GIFT),
      item(4, 1, 0, { page: ItemPage.marketWares }),
      item(11, 1, PLAN, { e_stage: 5, e_type: 2 }),
      item(12, 4, PLAN, { e_stage: 3, e_type: 1 }),
      item(13, 1, PLAN, { e_stage: 5, e_type: 1 }),
    ],
    item_chip: [chip(21, 1, 5), chip(22, 4, 5), chip(23, 4, 7), chip(24, 2, 5)],
    game_config: [{ id: 310, value: 5 }],
  });
  // Fetched anew each time, because `forgetAll` has dropped the earlier one.
  bag = BagData.instance;
});

test('the bag follows new counts of its stacks', () => {
  take('item', 1, 3, 1);
  take('item', 2, 0);
  // A count of 0 for an item that the player does not hold makes no stack, so the list has one
  // entry.
  expect([bag.getCount(1), bag.getCount(2), bag.itemList.length]).toEqual([3, 0, 1]);
  // The server sends ids as numbers or as text.
  bag.changeBag({ type: 'item', pid: 1, number: 8, redStatus: 1 });
  // The 8 replaces the 3 instead of adding to it, and the numeric id finds the stack that was
  // stored under a text id.
  expect([bag.getCount(1), bag.getNote()]).toEqual([8, true]);
  bag.xiugItem(1);
  expect(bag.getNote()).toBe(false);
  take('item', 1, 0);
  // The bag has no page for this item, so the dot would never go out.
  take('item', 4, 1, 1);
  expect(bag.getNote()).toBe(false);
  take('item', 4, 0);
  expect(bag.itemList).toEqual([]);

  take('chip', 21, 9);
  // Nine of the ten needed are not enough. Fragments are counted apart from items, so `getCount`
  // finds none.
  expect([bag.getDebrisCount(21), bag.getCount(21), bag.canCompose(ChipKind.pet)]).toEqual([9, 0, false]);
  take('chip', 21, 10);
  expect([bag.canCompose(ChipKind.pet), bag.canCompose(ChipKind.treasure)]).toEqual([true, false]);
});

test('turning to another tab opens its first page, but the page of a link stays', () => {
  const window = Common.stage.addChild(new BagModule());
  // The link must be set before `create`, which notes the tab that the page belongs to.
  window.openFor({ tab: 1, page: 1 });
  window.create();
  expect([window.tab, window.page]).toEqual([1, 1]);
  // This also runs at midnight.
  window.showPanel();
  expect(window.page).toBe(1);
  tap(window.tabList.cells[2]);
  expect([window.tab, window.page]).toEqual([2, 0]);
});

test('the player is told how much they gained, not how much they have', () => {
  setFeatures([heroes, guild]);
  // Replaced, so that messages are only recorded and the test can read their texts.
  const told = vi.spyOn(ErrorCode, 'addCode').mockImplementation(() => {});
  const gains = (type: string, number: number, itemId: number) => {
    told.mockClear();
    new BagChangeCommand().execute(new BagChangeEvent([{ type, number, itemId }]));
    // Takes the digits at the end of each message, which are the gain.
    return told.mock.calls.map(([, text]) => /\d+$/.exec(text ?? '')?.[0]);
  };
  // Each count is a new total: from 50 to 80 is a gain of 30. From 80 to 20 is a drop, so nothing
  // is told.
  expect([gains('lord_exp', 50, 3), gains('lord_exp', 80, 4), gains('lord_exp', 20, 5)]).toEqual([
    ['50'],
    ['30'],
    [],
  ]);
  // The last change stored both its values: 5 became the level and 20 the experience.
  expect([RoleData.instance.level, RoleData.instance.exp]).toEqual([5, 20]);
  expect([gains('honour', 10, 900), gains('honour', 15, 905), gains('gold', 7, 0)]).toEqual([
    ['10'],
    ['5'],
    ['7'],
  ]);
});

test('new items come first, then the best, and blueprints last', () => {
  for (const id of [12, 11, 13, 2, 3]) take('item', id, 1, id === 13 ? 1 : 0);
  take('item', 1, 1, 1);
  // Item 13 is new but still a blueprint, so it stays behind 2 and 3. Among the blueprints, 11
  // comes before 12 although its quality is lower, because its stage is 5 and not 3.
  expect(bag.getitem3().map(({ itemId }) => itemId)).toEqual([1, 2, 3, 13, 11, 12]);
  for (const [id, count] of [
    [21, 10],
    [22, 9],
    [23, 99],
    [24, 10],
  ] as const)
    take('chip', id, count);
  // Complete stacks lead, the better first: 24 has quality 2 and 21 has quality 1. Stack 22 has
  // quality 4 but only 9 fragments, so it is last. Fragment 23 is of another kind.
  expect(bag.getdebris(ChipKind.pet).map(({ itemId }) => itemId)).toEqual([24, 21, 22]);
  bag.update++;
  // Item 1 was taken last, so it can only be first here if the stored list itself was sorted.
  expect(bag.itemList[0]?.itemId).toBe(1);
});

test('each stack takes one place, and the bag is nearly full a little before the last one', () => {
  // The 500 in a stack do not matter: four stacks take four places. The fragments added next take
  // the fifth.
  for (const id of [1, 2, 3, 11]) take('item', id, 500);
  expect(fullness()).toMatchObject({ taken: 4, isNearlyFull: false });
  take('chip', 23, 1);
  expect(fullness()).toMatchObject({ taken: 5, isNearlyFull: true });
});

test('composing stops when the connection is lost', () => {
  BagUseController.listen();
  // Keeps whatever `Common.ui` offers through the prototype and only makes `shows` answer yes.
  Common.ui = Object.assign(Object.create(Common.ui ?? null), { shows: () => true });
  // No reply ever comes, so the lock stays set until the test reports the loss itself.
  const request = vi.spyOn(Common.service, 'request').mockImplementation(() => {});
  take('chip', 21, 10);
  composeAll(ChipKind.pet);
  expect(bag.chipBol).toBe(true);
  request.mock.lastCall?.[0].lost?.();
  expect(bag.chipBol).toBe(false);
});

test('composing all at once sends how many times each stack can be composed', () => {
  const asked: unknown[] = [];
  vi.spyOn(MvcEventDispatcher, 'dispatch').mockImplementation((_, event) => void asked.push(event));
  // The stack ids differ from the table ids here, to prove that the request names stacks.
  for (const [itemId, number] of [
    [21, 35],
    [22, 10],
    [24, 9],
  ] as const)
    bag.changeBag({ type: 'chip', pid: 7000 + itemId, itemId, number });
  composeAtOnce(ChipKind.pet);
  // With 10 needed each time, 35 fragments give 3 and 10 give 1. Stack 7024 has 9, which give 0,
  // so it is left out.
  expect(asked).toEqual([new BagUseAllEvent({ 7021: 3, 7022: 1 }, BagType.chip)]);
});

describe('a choice box', () => {
  const panel = () => BagRwPanel.instance;
  const names = () => panel().list.collection?.source.map((thing) => (thing as Thing).name);
  // Puts the reward straight on the stack, so the boxes need no rows in the item table.
  const box = (itemId: number, reward: string) => Object.assign(itemStack(itemId), { itemId, reward });

  // Runs after the outer `beforeEach`, so the shared objects are already fresh.
  beforeEach(() => {
    setFeatures([equipment, gems, treasures]);
    useTables({
      item: [
        { id: 1, name: '一', e_limit: 2 },
        { id: 2, name: '二', e_limit: 3 },
        { id: 3, name: '三' },
      ],
      equip: [{ id: 1311, name: '剑' }],
      equip_gem: [{ id: 5, gem: 1, level: 1, name: '玉' }],
      hero_list: [{ id: 204, name: '将' }],
      treasure_main: [{ id: 7, name: '画' }],
      hero_skin: [{ id: 8, name: '袍' }],
      goods: [
        ...['item', 'equip', 'gem', 'hero', 'treasure', 'hero_skin'].map((coding) => ({
          coding,
          goods_type: 2,
        })),
        { coding: 'copper', goods_type: 1 },
      ],
    });
  });

  test('sends the right request for each kind of thing, and none for currencies', () => {
    const asked: unknown[] = [];
    vi.spyOn(MvcEventDispatcher, 'dispatch').mockImplementation((_, event) => void asked.push(event));
    const all =
      '[item:1:10];[equip:1311:1];[gem:5:1];[hero:204:1];[treasure:7:1];[hero_skin:8:1];[copper:0:100]';
    panel().show(box(154, all), 3);
    const things = panel().list.collection?.source as Thing[];
    // Three boxes are opened, so each amount is tripled: 10 becomes 30, and 100 becomes 300.
    expect(things.map(({ num }) => num)).toEqual([30, 3, 3, 3, 3, 3, 300]);
    for (const thing of things) {
      // Opened again for each thing, because a sent request closes the panel and `show` clears the
      // choice.
      panel().show(box(154, all), 3);
      BagData.instance.xuanzhong[0] = thing;
      panel().btn.emit('tap');
    }
    const [one, two] = [BagUseEvent1, BagUseEvent2];
    // Six requests for seven things, since copper sends none. The hero is named by its place in
    // the reward, counted from 0, hence 3 and not 204.
    expect(asked).toEqual([
      new one(154, 1, 3),
      new one(154, 1311, 3),
      new one(154, 5, 3),
      new two(154, 3, 3),
      new one(154, 7, 3),
      new one(154, 8, 3),
    ]);
    // `show` has cleared the choice, so the tap sends nothing and the panel stays open for the
    // player to choose.
    panel().show(box(154, '[item:1:10]'), 1);
    panel().btn.emit('tap');
    expect(asked).toHaveLength(6);
    expect(panel().isOpen).toBe(true);
  });

  test('of the secret realm offers only things of stages that the player has reached', () => {
    MiJingData.instance.maxstage = 2;
    panel().show(box(21100, '[item:1:1];[item:2:1];[item:3:1]'), 1);
    // The limit 2 is within the reached stage 2, but 3 is beyond it. The third item has no limit
    // and is left out as well.
    expect(names()).toEqual(['一']);
  });
});

describe('the popup of an item', () => {
  const show = (itemId: number, num: number) =>
    PromptPanel.instance.show(Object.assign(itemStack(itemId), { num }), () => {});
  const popup = () => PromptPanel.instance;
  const count = () => Number(popup().num.text);

  test('starts with all of them, up to 99, and steps between 1 and that number', () => {
    show(3, 150);
    // The smallest of the count asked for, the 150 held and the maximum of 99 wins, so a step up
    // to 100 falls back to 99.
    expect(count()).toBe(99);
    popup().plusBtn.emit('tap');
    expect(count()).toBe(99);
    show(3, 2);
    // From 2 the first step gives 1, and the second would give 0 but is held at 1.
    for (const expected of [1, 1]) {
      popup().minusBtn.emit('tap');
      expect(count()).toBe(expected);
    }
  });

  test('keeps counting while a button is held, and does not count the release', () => {
    show(3, 99);
    const { minusBtn } = popup();
    minusBtn.emit('begin');
    clock.run(450);
    // The first 450 on the clock take three steps, and the next 100 take ten, so holding speeds
    // up. The tap that follows the release would otherwise make it 85.
    expect(count()).toBe(96);
    clock.run(100);
    minusBtn.emit('end');
    minusBtn.emit('tap');
    expect(count()).toBe(86);
    clock.run(1000);
    expect(count()).toBe(86);
  });

  test('has a button only if it leads somewhere', () => {
    const offers = (itemId: number, more: object) => {
      showItem(Object.assign(itemStack(itemId), { num: 1 }, more));
      return popup().btn1.visible;
    };
    const leads = { use_guide: '1,203,1', lock: 12 };
    // Item 1 gets its button from the guide in `leads`, and item 3 from being a gift. Item 2 has
    // neither.
    expect([offers(1, leads), offers(2, {}), offers(3, {})]).toEqual([true, false, true]);
  });

  test('has no count for items that are used elsewhere', () => {
    show(1, 5);
    // Item 1 has type 0, which is not among the counted types. Its count is still set to 5, and
    // only the counter is hidden.
    expect(popup().counter.visible).toBe(false);
  });
});
