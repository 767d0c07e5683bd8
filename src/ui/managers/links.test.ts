/*
 * Follows link strings through `GuideManager.show` and checks which screen each one asks for and
 * which tab it leaves chosen. The scene, window, popup and profile entry points are replaced by
 * recorders that write into `asked`, so no screen is really opened. The chosen tab is read from
 * the shared `Module`, which each test starts at 7.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { install } from '../../app/install';
import { Common } from '../../core/Common';
import { forgetAll } from '../../core/util/only';
import { ShenChongData } from '../../gear/pets/ShenChongData';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { Module } from '../window/Module';
import { openWindow, wanted } from '../window/openWindow';
import { GuideManager } from './GuideManager';

let asked: string[];

beforeEach(() => {
  forgetAll();
  Common.ui = { ...Common.ui, showUI: () => {} };
  // Sets the tab to 7, so a link that chooses no tab still reads 7 afterwards. The empty `showUI`
  // must be in place first, because nothing should open here.
  openWindow('', 7);
  asked = [];
  install();
  registerPanels({ SingleRoleModule: { instance: { show: () => void asked.push('profile') } } });
  Common.scene = { ...Common.scene, showScene: (id) => asked.push(`scene ${id}`) };
  Common.popUp = { ...Common.popUp, showPopUp: (id) => asked.push(`popup ${id}`) };
  // Stands in for the opening of a window, so it has to run `wanted.about` itself. Otherwise
  // whatever a link prepares that way would never be applied.
  const showUI = (id: string) => {
    asked.push(`window ${id}`);
    wanted.about?.();
  };
  Common.ui = { ...Common.ui, showUI };
});

test.each([
  ['0,5', 'scene 5', 7],
  ['2,102', 'popup 102', 7],
  ['1,216,2', 'window 216', 2],
  ['1,233,3', 'window 233', 5],
  ['1,225,1', 'window 225', 1],
  ['1,227,1', 'profile', 7],
  ['3,5', undefined, 7],
  ['0', undefined, 7],
])('the link "%s" leads to %s', (link, place, tab) => {
  GuideManager.show(link);
  expect([asked[0], asked.length, Module.curIdx]).toEqual([place, place ? 1 : 0, tab]);
});

test('a link to some windows chooses more than the tab', () => {
  useTables({
    pet_main: [
      { id: 1, group: 3 },
      { id: 2, group: 3 },
      { id: 3, group: 1 },
    ],
  });
  // The fighting values are 5, 9 and 7, so the hero expected from the link to window 203 is
  // `heroes[1]`, the strongest.
  const heroes = [5, 9, 7].map((fighting, i) => Object.assign(new HeroVo(), { id: i, heroId: i, fighting }));
  Object.assign(RoleData.instance, { pid: '12', heroList: heroes });
  for (const link of ['1,203,0', '1,245,0', '1,216,2', '1,225,3', '1,227,2']) GuideManager.show(link);
  expect(RoleAllData.instance.vo).toBe(heroes[1]);
  // Followed separately, because the tabs in `Module` are shared and show only the latest link.
  GuideManager.show('1,203,1,1');
  expect([Module.curIdx, Module.curIdx1]).toEqual([1, 1]);
  expect(ShenChongData.instance).toMatchObject({ anNiu2: 3, anNiu3: 1 });
  expect(ShopData.instance.curIdx).toBe(2);
  expect(SingleRoleData.instance).toMatchObject({ anNiu: 2, pid: 12 });
});
