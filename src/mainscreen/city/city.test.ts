/*
 * Plays the home city as a player would: taps are emitted on its parts, and time moves on by hand.
 * No window or scene really opens, because `showScene` and `showUI` are replaced by functions that
 * note the request in `asked`, while floating messages go to `floated`. Singletons, features and
 * tables are set up anew before each test, as the buildings, dots and icons follow from them.
 * After changing such data, a test runs the clock or shows the city again before it looks.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { ActivityData } from '../../activity/ActivityData';
import { ActiveChangeEvent } from '../../activity/ActivityEvents';
import { ActiveChangeCommand } from '../../activity/registryCommands';
import { feature as forge } from '../../bag/forge/feature';
import { feature as battle } from '../../battle/feature';
import { feature as peak } from '../../contest/peak/feature';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { ServerClock, serverNow } from '../../core/time/serverNow';
import { forgetAll } from '../../core/util/only';
import { BaseEvent, clock, type DisplayObject, Stage } from '../../engine';
import { feature as gifts } from '../../events/opening/online/feature';
import { feature as realm } from '../../expedition/realm/feature';
import { feature as sea } from '../../expedition/sea/feature';
import { feature as pets } from '../../gear/pets/feature';
import { feature as recruiting } from '../../heroes/recruit/feature';
import { feature as shops } from '../../shop/feature';
import { feature as rankings } from '../../social/rankings/feature';
import { GuideManager } from '../../ui/managers/GuideManager';
import { Module } from '../../ui/window/Module';
import { TopIconData } from '../bars/TopIconData';
import { TopIconRender } from '../bars/TopIconRender';
import { HongDianData, RedDot } from '../HongDianData';
import { HomePanel } from './HomePanel';

const floated = vi.fn();
let asked: string[];
let city: HomePanel;

const FORGE = 177;
const features = [battle, sea, forge, pets, recruiting, rankings, shops, gifts, peak, realm];

beforeEach(() => {
  forgetAll();
  vi.clearAllMocks();
  asked = [];
  setFeatures(features);
  registerPanels({
    ErrorCode: { instance: { addCode: floated, addLanguage: floated } },
    GuideManager: { instance: GuideManager },
  });
  // The one row gives the forge a condition that is not met, so it stays closed and a tap on it
  // must float its note.
  useTables({ function: [{ id: FORGE, condition: '1_999', note: 'closed' }] });
  Common.stage = new Stage();
  const showScene = (id: string) => asked.push(`scene ${id}`);
  Common.scene = { ...Common.scene, nowSceneId: Constants.SCENE_ID_HOME, showScene };
  Common.ui = {
    ...Common.ui,
    // Reads the tab at the moment of opening, so a tab chosen too late, after the window was asked
    // for, would show up as a wrong entry.
    showUI: (id) => asked.push(`${id} on tab ${Module.curIdx}`),
    hideAll: () => {},
  };
  city = Common.stage.addChild(new HomePanel());
  city.show();
  clock.run(500);
});

const tap = (part: DisplayObject) => part.emit('tap');

test('each building leads to its feature if that is open', () => {
  const { heroImg, petBtn, arenaBtn, daozaoImg, daozaoBtn, shopBtn, baowuImg, ground } = city;
  // Five taps but three requests: `daozaoImg` leads to the closed forge and only floats the note,
  // and `ground` is no building.
  for (const part of [heroImg, petBtn, arenaBtn, daozaoImg, ground]) tap(part);
  expect(asked).toEqual(['218 on tab 0', '245 on tab 0', 'scene 8']);
  expect(floated).toHaveBeenCalledExactlyOnceWith('closed');
  expect([daozaoBtn.bg1.visible, shopBtn.bg1.visible, baowuImg.touchEnabled]).toEqual([true, false, false]);
});

test('the city moves in layers, and ignores taps until it has come to rest', () => {
  const { bar, group1, bg1, heroImg } = city;
  // The content is 1020 wide in a view of 640, so scrolling ends at 380 and the city opens in the
  // middle, at 190. The sky is moved by half of that, 95, and so seems farther away. Asking for
  // 500 below is cut to 380, which puts the sky at 190.
  expect([bar.scrollH, bg1.x]).toEqual([190, 95]);
  bar.scrollH = 500;
  expect([bar.scrollH, group1.x, bg1.x]).toEqual([380, 15, 190]);
  tap(heroImg);
  clock.run(510);
  tap(heroImg);
  expect(asked).toEqual(['218 on tab 0']);
});

test('red dots follow the rules of the features, and the one that the server sets on the arena shows once', () => {
  const dots = HongDianData.instance;
  let waits = true;
  setFeatures([{ buildings: sea.buildings, dots: [['city.haiyu', () => waits]] }]);
  // A dot set by the server is no rule: the update alone does not light it. The next `show` lights
  // it and uses it up, so the `show` after that finds nothing.
  dots.hongDianList.push(RedDot.arena);
  dots.update++;
  // Longer than the 150 ms for which `dots.ts` gathers changes.
  clock.run(200);
  expect([city.haiyuBtn.note.visible, city.arenaBtn.note.visible]).toEqual([true, false]);
  waits = false;
  dots.update++;
  city.show();
  clock.run(200);
  expect([city.haiyuBtn.note.visible, city.arenaBtn.note.visible, dots.getState(RedDot.arena)]).toEqual([
    false,
    true,
    false,
  ]);
  city.show();
  expect(city.arenaBtn.note.visible).toBe(false);
});

test('icons come and go with the events, and lead there', () => {
  const ids = () => TopIconData.instance.list.map(({ id }) => id);
  expect(ids()).toEqual([1, 10]);
  const [rankings] = city.list.cellsOf(TopIconRender);
  city.list.emit(Object.assign(new BaseEvent('tap'), { target: rankings?.btn }));
  expect(asked).toEqual(['223 on tab 0']);
  useTables({ hd_zx: [{ id: 1, time: 5 }] });
  // Has to follow the new table, so that the new city counts its single row of gifts: 0 taken of 1
  // brings icon 0, where 0 of 0 had kept it away.
  forgetAll();
  city = Common.stage.addChild(new HomePanel());
  city.show();
  expect(ids()).toContain(0);
});

test('a season has its icon only until it ends, even if the server still lists it', () => {
  const [PEAK, REALM] = [4, 5];
  useTables({ shop_hall: [109, 282].map((id) => ({ id, s_type: id === 109 ? 83 : id })) });
  ServerClock.instance.mvcTime = Date.now();
  const now = serverNow();
  // Both seasons are listed, one with 9 seconds left and one over for 9 seconds, so only the end
  // time can tell them apart.
  ActivityData.instance.actList = { 109: { endTime: now + 9000 }, 282: { endTime: now - 9000 } };
  HongDianData.instance.update++;
  clock.run(200);
  const ids = TopIconData.instance.list.map(({ id }) => id);
  expect([ids.includes(PEAK), ids.includes(REALM)]).toEqual([true, false]);
});

test('the icon of a season disappears at its end without a word from the server', () => {
  useTables({ shop_hall: [{ id: 109, s_type: 83 }] });
  const time = Object.assign(ServerClock.instance, { mvcTime: Date.now() });
  const hasIcon = () => TopIconData.instance.list.some(({ id }) => id === 4);
  new ActiveChangeCommand().execute(new ActiveChangeEvent([{ shopId: 109, endTime: serverNow() + 9000 }]));
  clock.run(2000);
  expect(hasIcon()).toBe(true);
  // Moves the server's time past the end without raising `update`, so the city has to notice the
  // end by itself.
  time.mvcTime += 9000;
  clock.run(2000);
  expect(hasIcon()).toBe(false);
});
