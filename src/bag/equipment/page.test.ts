/*
 * Drives the equipment page, its choosing list and the window around it on a stage, by sending
 * taps to named parts and reading what is then visible. No server answers here: where a tap would
 * ask for a change, the test makes the matching call on `EquipData` itself, and the page has to
 * follow the store. Everything is forgotten before each test, but `hero` is one shared object that
 * is added again each time.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { tap } from '../../../test/tap';
import { Common } from '../../core/Common';
import { forgetAll } from '../../core/util/only';
import { Stage } from '../../engine';
import { HeroVo } from '../../heroes/HeroVo';
import { RoleAllData } from '../../heroes/RoleAllData';
import { HeroView, RoleData } from '../../heroes/RoleData';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { RolePic4 } from '../../ui/cells/RolePic';
import { ErrorCode } from '../../ui/text/ErrorCode';
import { Module } from '../../ui/window/Module';
import { EquipChoosePanel } from './EquipChoosePanel';
import { EquipData } from './EquipData';
import type { EquipVo } from './EquipDefinition';
import { EquipModule } from './EquipModule';
import { EquipPanel } from './EquipPanel';
import { pieceOf } from './pushCommands';

const HERO = 77;
const GOLD = 0xffcc00;
/** SET_SWORD and SET_HELMET belong to one set, SWORD to none. */
const SET_SWORD = 1311;
const SET_HELMET = 1321;
const SWORD = 1111;

const hero = Object.assign(new HeroVo(), { id: HERO, heroId: 203, quality: 4, level: 9, e_mold: 1 });
let page: EquipPanel;
const piece = (id: number, itemId: number, more: Partial<EquipVo> = {}) =>
  pieceOf({ enhanceLv: 1, ...more, id, itemId });

beforeEach(() => {
  forgetAll();
  Common.stage = new Stage();
  Common.stage.addChild(Common.uiLayer);
  useTables();
  RoleData.instance.addHero(hero);
  page = Common.stage.addChild(new EquipPanel());
});

test('the page shows the first worn piece, then the tapped one, and follows its changes', () => {
  EquipData.instance.takeIn([piece(1, SET_HELMET, { belongPid: HERO }), piece(2, SWORD)]);
  page.showRole(hero);
  expect([page.nameLb.text, page.group2.visible]).toEqual(['紫金冠', false]);
  page.allBtn1.emit('tap');
  EquipData.instance.changeBelong(2, HERO);
  page.equip0.emit('tap');
  expect(page.nameLb.text).toBe('铁剑');
  EquipData.instance.upEquip(piece(2, SWORD, { belongPid: HERO, enhanceLv: 7 }));
  expect(page.lv.text).toBe('Lv.7/30');
  // Spying starts after the first tap, so only the second one counts. By now both pieces are worn
  // and nothing better is left, which the button answers with a message.
  const told = vi.spyOn(ErrorCode, 'addLanguage');
  page.allBtn1.emit('tap');
  expect(told).toHaveBeenCalledOnce();
});

test('a link can open the gems, but coming back to the tab shows the equipment', () => {
  RoleData.instance.dungeonId = 150;
  const window = Common.stage.addChild(new Module());
  const open = () => {
    // Taking the page off and adding it again plays leaving the tab and coming back.
    page.detach();
    window.addChild(page);
    page.showRole(hero);
    return page.btn0.selected;
  };
  // This request lasts for one opening: the first `showRole` uses it up, so the second shows the
  // equipment.
  window.page = 1;
  expect([open(), open()]).toEqual([true, false]);
});

test('the window of all heroes keeps the chosen hero, even one outside the team', () => {
  RoleData.instance.dungeonId = 150;
  RoleData.instance.addHero(Object.assign(new HeroVo(), { id: HERO + 1, heroId: 110, e_mold: 1 }));
  RoleData.instance.update++;
  const window = Common.stage.addChild(new EquipModule());
  window.showPanel();
  const last = window.heros.cellsOf(RolePic4).at(-1);
  tap(last);
  const chosen = RoleData.instance.selectPid;
  // Stands for a change in the store, after which the tapped hero must still be the selected one.
  EquipData.instance.update++;
  expect([RoleData.instance.selectPid, last?.vo?.id]).toEqual([chosen, chosen]);
});

test('tapping an empty place lets the player choose a piece for it', () => {
  // Piece 2 is worn by hero 99 and must still be offered, so the list holds two. `render` stays
  // hidden because this hero wears nothing there.
  EquipData.instance.takeIn([piece(1, SWORD), piece(2, SWORD, { belongPid: 99, rdmAttr: { att: 5 } })]);
  page.showRole(hero);
  expect([page.group.visible, page.lb0.visible]).toEqual([false, true]);
  page.equip0.emit('tap');
  const { isOpen, list, render } = EquipChoosePanel.instance;
  expect([isOpen, list.collection?.length, render.visible]).toEqual([true, 2, false]);
});

test('another player’s hero shows that player’s pieces, without buttons', () => {
  const worn = [piece(1, SET_SWORD, { belongPid: HERO }), piece(2, SET_HELMET, { belongPid: HERO })];
  // The pieces go to `SingleRoleData` and not to `EquipData`, so the page has to read another
  // source for a foreign hero.
  SingleRoleData.instance.fristEVo = worn;
  RoleAllData.instance.shown = { vo: hero, owner: { pid: 5, name: '甲' } };
  page.showRole(hero, HeroView.foreign);
  expect([page.group2.visible, page.suit0.color, page.suit2.color === GOLD]).toEqual([true, GOLD, false]);
  const buttons = [page.allBtn0, page.allBtn1, page.btn1, page.btn6, page.btn7, page.bagBtn];
  expect(buttons.filter(({ visible }) => visible)).toEqual([]);
  page.equip3.emit('tap');
  expect(EquipChoosePanel.instance.isOpen).toBe(false);
});
