/*
 * Checks what the hero page and its popups do when a reply comes late, after the player has moved
 * on. Events go through the real dispatcher and controller, but the service is mocked: a request
 * is put in waiting and stays there until answer takes it out and calls its callback. A test thus
 * decides what happens between asking and answering, such as turning to another hero or covering
 * the page.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { BagData, itemStack } from '../../bag/inventory/BagData';
import { Common } from '../../core/Common';
import { rest, wake } from '../../core/mvc/life';
import type { MvcEvent } from '../../core/mvc/MvcEvent';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import type { Request } from '../../core/net/Outbox';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { forgetAll } from '../../core/util/only';
import { clock, Stage } from '../../engine';
import { RoleAwakeEvent, RoleStarEvent, RoleUpEvent1 } from '../HeroEvents';
import type { HeroVo } from '../HeroVo';
import { awakeningOf } from '../levelDots';
import { RoleController } from '../RoleController';
import { RoleData } from '../RoleData';
import { RoleAwakePanel } from './RoleAwakePanel';
import { RoleJinJPanel } from './RoleJinJPanel';
import { RoleStarPanel } from './RoleStarPanel';
import { RoleStarPanel1 } from './RoleStarPanel1';
import { RoleUpPanel } from './RoleUpPanel';

// Done once at load, since the events dispatched below need the controller to turn them into
// requests.
RoleController.listen();

let waiting: Omit<Request, 'token'>[];
let page: RoleUpPanel;
let hero: HeroVo;
let other: HeroVo;

beforeEach(() => {
  forgetAll();
  useTables();
  registerPanels({ ErrorCode: { instance: { addCode() {}, addLanguage() {} } } });
  waiting = [];
  vi.spyOn(Common.service, 'request').mockImplementation((request) => void waiting.push(request));
  // Reports the data of requests that are still in waiting, so code that asks whether something is
  // under way sees the same state as the tests.
  vi.spyOn(Common.service, 'awaited').mockImplementation((...commands) =>
    waiting.filter(({ command }) => commands.includes(command)).map(({ sendData }) => sendData as never),
  );
  Common.stage = new Stage();
  const have = (heroId: number, id: number) => {
    const state = { id, level: 20, star: 6, atk: 100, quality: 3 };
    const vo = Object.assign(UnitDefinition.instance.getHero(heroId), state);
    RoleData.instance.addHero(vo);
    return vo;
  };
  hero = have(203, 7);
  other = have(101, 8);
  page = Common.stage.addChild(new RoleUpPanel());
  page.showRole(hero);
});

function answer(ok: boolean, reply: object = {}): void {
  // Takes the newest request, and there must be one. It leaves waiting before its callback runs,
  // so during the callback it no longer counts as awaited.
  const { callback, thisObj } = waiting.pop()!;
  callback?.call(thisObj, ok, reply, undefined as never);
  clock.run(100);
}

const shown = () => [page.lv.text.split('/')[0], page.heading.typePic.source, page.heading.quality.source];
const opened = () =>
  [RoleStarPanel, RoleJinJPanel].filter(({ instance }) => instance.isOpen).map(({ name }) => name);

// The events are made by functions because a case dispatches twice, with a new event each time.
// The awakening expects no popup, as it plays on the page itself. The star reply repeats the 6
// stars that the hero already has, so the popup must follow from the reply and not from a changed
// value.
test.each<[string, () => MvcEvent, object, string[]]>([
  ['a star', () => new RoleStarEvent({ heroId: 7 }), { star: 6 }, ['RoleStarPanel']],
  ['a breakthrough', () => new RoleUpEvent1({ heroId: 7 }), { atk: 120 }, ['RoleJinJPanel']],
  ['an awakening', () => new RoleAwakeEvent({ heroPid: 7 }), { quality: 4 }, []],
])('%s is celebrated only while its hero is shown', (_, ask, change, popups) => {
  const of = (one: HeroVo) => {
    page.showRole(one);
    return shown();
  };
  // Both looks are recorded before the request, and of(hero) then turns back, so that the request
  // is made for the hero on the page.
  const [before, ofOther] = [of(hero), of(other)];
  of(hero);
  dispatch(ask());
  // The player turns to the other hero, back, and on again. The page never keeps old values.
  expect([of(other), of(hero), of(other)]).toEqual([ofOther, before, ofOther]);
  answer(true, { id: 7, heroId: 203, ...change });
  // Long enough for a delayed celebration to show up, and none may, because the other hero is on
  // the page.
  clock.run(5000);
  expect([shown(), opened()]).toEqual([ofOther, []]);
  page.showRole(hero);
  // While another window covers the page, the celebration waits.
  dispatch(ask());
  rest(page);
  answer(true, { id: 7, heroId: 203, ...change });
  expect(opened()).toEqual([]);
  wake(page);
  clock.run(100);
  expect(opened()).toEqual(popups);
});

test('an awakening hero keeps its old look until the reply, and a refusal updates the page', () => {
  const { itemId = 0, num = 0 } = awakeningOf(hero)?.cost ?? {};
  // Puts exactly the price of the awakening in the bag, so that the tap on the button leads to a
  // request.
  BagData.instance.itemList.push(Object.assign(itemStack(itemId), { num }));
  RoleAwakePanel.instance.show(hero);
  RoleAwakePanel.instance.btn1.emit('tap');
  const before = shown();
  // The level changes while the request is open, and the page must hold its old look. The refusal
  // releases it, and the page catches up to level 30.
  RoleData.instance.updateHero({ id: 7, level: 30 });
  expect(shown()).toEqual(before);
  answer(false);
  expect(shown()[0]).toBe('Lv.30');
});

test('a popup that was reopened before the reply shows the changed hero after it', () => {
  RoleData.instance.updateHero({ id: 7, star: 2 });
  dispatch(new RoleStarEvent({ heroId: 7 }));
  RoleStarPanel1.instance.show(hero);
  // Drops the request without calling its callback, so the popup can learn of the third star only
  // from the data that changes below.
  waiting.pop();
  // The server sends whole heroes, and each becomes a new record.
  RoleData.instance.addHero(Object.assign(UnitDefinition.instance.getHero(203), { id: 7, star: 3 }));
  RoleData.instance.update++;
  expect(RoleStarPanel1.instance.stars.lit).toBe(3);

  RoleAwakePanel.instance.show(other);
  expect(RoleAwakePanel.instance.isOpen).toBe(true);
  // The quality goes from 3 to 4 without a request from this window, and that alone must close it.
  RoleData.instance.updateHero({ id: 8, quality: 4 });
  expect(RoleAwakePanel.instance.isOpen).toBe(false);
});
