/*
 * Drives the growth windows and the held feeding of books with a hand-run clock, and checks which
 * events they send. The dispatcher is mocked, so an event ends in sent and no reply comes back
 * unless a test plays it by hand. Messages land in told and questions in asked, where a test can
 * press OK itself. The setup puts hero 7 at level 50 under a player at level 60, and a test then
 * changes just the state that its case needs.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { BagData, itemStack } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { MvcEventDispatcher } from '../../core/mvc/MvcEventDispatcher';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { ServerClock } from '../../core/time/serverNow';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { ShopVo } from '../../shop/ShopDefinition';
import type { Question } from '../../ui/dialogs/Alert';
import { RolePfEvent, RoleUpEvent } from '../HeroEvents';
import { HeroVo } from '../HeroVo';
import { RoleData } from '../RoleData';
import { UpDefinition } from '../UpDefinition';
import { ComboGetPanel } from './ComboGetPanel';
import { Feeding } from './Feeding';
import { RolePfPanel } from './RolePfPanel';
import { RolePfPanel1 } from './RolePfPanel1';
import { RoleStarPanel } from './RoleStarPanel';
import { RoleUpPanel } from './RoleUpPanel';

const BOOK = 112;
const sent = vi.fn();
const told = vi.fn();
const asked = vi.fn<(text: unknown, question: Question) => void>();
let hero: HeroVo;
let stage: Stage;

beforeEach(() => {
  forgetAll();
  vi.clearAllMocks();
  useTables();
  registerPanels({
    ErrorCode: { instance: { addCode: told, addLanguage: told } },
    Alert: { instance: { show: asked } },
    GetFromPanel: { instance: { show: () => told('ways') } },
  });
  vi.spyOn(MvcEventDispatcher, 'dispatch').mockImplementation((_, event) => sent(event));
  stage = new Stage();
  Common.stage = stage;
  const role = RoleData.instance;
  role.level = 60;
  hero = Object.assign(UnitDefinition.instance.getHero(203), { id: 7, level: 50 });
  role.addHero(hero);
});

const counts = () => sent.mock.calls.map(([event]) => (event as RoleUpEvent).data.num);
/**
 * Replaces the first stack instead of adding another, so a second call changes the amount held.
 * The stack has its own id, 5, and events carry that id rather than BOOK.
 */
const hold = (books: number) =>
  BagData.instance.itemList.splice(0, 1, Object.assign(itemStack(BOOK), { id: 5, num: books }));

describe('holding a finger on a book', () => {
  const stopped = vi.fn();
  const feeding = () => new Feeding(stopped);

  test('feeds more and more books, never more than the player has, until the finger lifts', () => {
    hold(1000);
    const held = feeding();
    held.begin(hero, BOOK);
    // A whole second passes without a reply, and still just one request for one book has gone out:
    // the next one waits for goOn.
    clock.run(1000);
    // Each good reply calls `goOn`.
    expect(counts()).toEqual([1]);
    // From here a request is answered as soon as it is sent, so running the clock is enough to
    // keep the feeding going.
    sent.mockImplementation(() => held.goOn());
    held.goOn();
    clock.run(7000);
    // A Set keeps the order of first appearance, so this checks that the amount climbs 1, 6, 12
    // and so on to 36, but not how often an amount is repeated.
    expect([...new Set(counts())]).toEqual([1, 6, 12, 18, 24, 30, 36]);
    // 20 is less than the 36 reached by now, so the next request has to be cut down to what is
    // held.
    hold(20);
    clock.run(200);
    expect(counts().at(-1)).toBe(20);
    held.stop();
    // Clearing drops the recorded calls but keeps the implementation, so the silence afterwards
    // comes from stop and not from a lack of replies.
    sent.mockClear();
    clock.run(1000);
    expect([counts(), stopped.mock.calls.length]).toEqual([[], 1]);
  });

  test('asks before the hero reaches a level at which it must stop; OK feeds the same books', () => {
    hold(3);
    // One point short of the exp in the row for level 19, so a single book is enough to bring the
    // hero to level 20.
    Object.assign(hero, { level: 19, heroExp: UpDefinition.instance.row(19, hero.quality).exp - 1 });
    const held = feeding();
    held.begin(hero, BOOK);
    // The finger lifts and a goOn arrives while the question is open. Neither may feed a book or
    // ask again, yet OK must still send the one book that was asked about.
    held.stop();
    held.goOn();
    clock.run(1000);
    expect([counts(), asked.mock.calls.length]).toEqual([[], 1]);
    asked.mock.calls[0]?.[1].ok?.();
    expect(sent.mock.calls).toEqual([[new RoleUpEvent({ heroPid: 7, itemPid: 5, num: 1 })]]);
  });

  // A row holds a name, a change made after five books were put in the bag, and the arguments of
  // the calls to told in order. Before a breakthrough the player gets no message.
  test.each<[string, () => void, unknown[][]]>([
    ['at the player’s level', () => Object.assign(RoleData.instance, { level: 50 }), [[100266]]],
    ['without books', () => BagData.instance.itemList.splice(0), [[1358], ['ways']]],
    ['before a breakthrough', () => Object.assign(hero, { level: 20 }), []],
  ])('%s nothing is fed', (_, prepare, expected) => {
    hold(5);
    prepare();
    feeding().begin(hero, BOOK);
    clock.run(1000);
    expect([counts(), told.mock.calls]).toEqual([[], expected]);
  });
});

test('a skin that runs out while it is shown can no longer be put on', () => {
  const panel = RolePfPanel.instance;
  ServerClock.instance.mvcTime = 1_000_000;
  // These times are in seconds, while mvcTime is in milliseconds. Skin 2032 ends at 1003 s, three
  // seconds after the clock's 1000 s, and the jump to 1004 s below passes it. The value -1 marks a
  // skin without an end.
  hero.skinTimeMap = { 2031: -1, 2032: 1003 };
  panel.show(hero);
  const slots = () => panel.list.cells;
  expect([panel.btn.enabled, slots().length]).toEqual([false, 3]);
  const choose = (i: number) => {
    // The touch enters through the stage, at a point 40 by 40 inside the slot, so finding the
    // touched part is tested along with the choice.
    const { x, y } = slots()[i]!.toStage(40, 40);
    stage.touchBegin(1, x, y);
    stage.touchEnd(1, x, y);
  };
  clock.run(500);
  choose(1);
  expect([panel.btn.enabled, panel.lb.visible]).toEqual([true, true]);
  panel.btn.emit('tap');
  expect(sent).toHaveBeenCalledWith(new RolePfEvent({ heroPid: 7, skinId: 2032 }));
  ServerClock.instance.mvcTime = 1_004_000;
  clock.run(1000);
  expect([panel.btn.enabled, panel.lb.visible]).toEqual([false, false]);
});

test('a new star counts up to the new attributes, even when the server has not sent them in advance, and can then be closed', () => {
  const panel = RoleStarPanel.instance;
  Object.assign(hero, { star: 3, atk: 500, def: 70, hp: 9000 });
  // The hero already has the new values. With starList empty, the count has to start from
  // starList1, here 400, and end at the hero's own 500.
  Object.assign(RoleData.instance, { starList: [], starList1: [400, 60, 8000] });
  panel.show(hero);
  expect(panel.att.text).toBe('400');
  clock.run(1000);
  panel.back();
  expect(panel.isOpen).toBe(true);
  clock.run(5000);
  expect([panel.att, panel.def, panel.hp].map(({ text }) => text)).toEqual(['500', '70', '9000']);
  expect(panel.stars.stars.filter(({ source }) => source.endsWith('65'))).toHaveLength(3);
  panel.back();
  expect(panel.isOpen).toBe(false);
});

test('a voucher shows its skin with a price in the shop, and with a button to use it in the bag', () => {
  const panel = RolePfPanel1.instance;
  // A discount of 80 leaves 80 percent of the price: 1000 * 80 / 100 = 800. The 799 gold set below
  // is one short, so the tap sends nothing and the window stays open.
  const goods = Object.assign(new ShopVo(), { reward: '[item:602:1]', price: '[gold:0:1000]', discount: 80 });
  RoleData.instance.gold = 799;
  panel.show(goods);
  expect([panel.rolePic.source, panel.cost.text]).toEqual(['zhaoyun2_l', '800']);
  panel.btn.emit('tap');
  expect([panel.isOpen, sent.mock.calls.length]).toEqual([true, 0]);
  panel.show(Object.assign(itemStack(602), { num: 1, heroSkinStatus: 2 }));
  panel.btn.emit('tap');
  expect([panel.isOpen, sent.mock.calls.length]).toEqual([false, 0]);
  asked.mock.calls[0]?.[1].ok?.();
  expect(sent).toHaveBeenCalledTimes(1);
});

test('the player is asked before using a voucher for a skin that they own for ever', () => {
  const zhaoyun = Object.assign(new HeroVo(), { id: 5, heroId: 204, skinTimeMap: { 2042: -1 } });
  RoleData.instance.addHero(zhaoyun);
  RolePfPanel1.instance.show(Object.assign(itemStack(602), { num: 1 }));
  RolePfPanel1.instance.btn.emit('tap');
  expect([asked.mock.calls.length, sent.mock.calls.length]).toEqual([1, 0]);
});

test('heroes with a shared skill are shown for a moment', () => {
  const panel = ComboGetPanel.instance;
  panel.show([203, 209]);
  expect(panel.list.cells).toHaveLength(2);
  // The window closes by itself: it is still open after 2900 ms and gone by 3100 ms.
  clock.run(2900);
  expect(panel.isOpen).toBe(true);
  clock.run(200);
  expect(panel.isOpen).toBe(false);
});

test('turning to another hero during an awakening shows only the other hero', () => {
  const other = Object.assign(UnitDefinition.instance.getHero(101), { id: 8, level: 5 });
  RoleData.instance.addHero(other);
  const page = stage.addChild(new RoleUpPanel());
  const shown = () => [page.lv.text.split('/')[0], page.heading.typePic.source];
  page.showRole(other);
  const ofOther = shown();
  page.showRole(hero);
  RoleData.instance.awakenupdate++;
  clock.run(300);
  page.showRole(other);
  expect(shown()).toEqual(ofOther);
  // The long run lets any step left over from the awakening fire. A late one would write the first
  // hero's values over the other hero.
  clock.run(5000);
  expect(shown()).toEqual(ofOther);
});
