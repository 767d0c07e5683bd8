/*
 * Checks the hero window through the real window manager, with touches on a stage and a clock that
 * the tests move by hand. Small pages write a line for every hero they draw, and the tests compare
 * these lines, so they notice a missing drawing as well as one too many. The cases cover turning
 * between heroes, tabs and red dots, the ways to look at a hero that is not one's own, and what
 * comes back when windows close in different orders.
 */
import { beforeEach, expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { type Feature, setFeatures } from '../../core/features';
import { UnitDefinition } from '../../core/tables/UnitDefinition';
import { forgetAll } from '../../core/util/only';
import { clock, type DisplayObject, Stage } from '../../engine';
import { SingleRoleData } from '../../social/profile/SingleRoleData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { UIManager } from '../../ui/managers/UIManager';
import { openHero, previewHero, showHero } from '../../ui/window/openHero';
import { openWindow } from '../../ui/window/openWindow';
import { TabRender } from '../../ui/window/TabRender';
import { HeroPage } from '../cards/HeroPage';
import type { HeroVo } from '../HeroVo';
import { RoleAllData } from '../RoleAllData';
import { HeroTab, HeroView, RoleData } from '../RoleData';
import { RoleModule } from './RoleModule';

/**
 * The order is that of strength, not of the table ids: the heroes get the ids 1 to 4 and strength
 * from 100 down to 97. So heroList[1] is hero 204.
 */
const IDS = [203, 204, 209, 101];
let stage: Stage;
let drawn: string[];

/**
 * A line such as "level 204 own" holds the page, the table id of the hero and the name of the
 * mode, which the enum gives back for its number.
 */
const page = (name: string) =>
  class extends HeroPage {
    protected override draw(hero: HeroVo) {
      drawn.push(`${name} ${hero.heroId} ${HeroView[this.mode]}`);
    }
  };

/**
 * There is no page for life stars, so RoleModule leaves that tab out and shows three. The only red
 * dot belongs to hero 204, on the weapon tab.
 */
function features(): Feature[] {
  const [level, equipment, weapon] = ['level', 'equipment', 'weapon'].map(page);
  return [
    { windows: { [Constants.UI_ID_ROLE]: { load: () => RoleModule } } },
    {
      heroPages: {
        [HeroTab.level]: () => level!,
        [HeroTab.equipment]: () => equipment!,
        [HeroTab.weapon]: () => weapon!,
      },
      heroDots: [[HeroTab.weapon, (hero) => hero.heroId === IDS[1]]],
    },
  ];
}

beforeEach(() => {
  forgetAll();
  // The list of windows is static, so it is emptied by hand, or a window from an earlier test
  // would still be in it.
  for (const id of Object.keys(UIManager.uiList)) delete UIManager.uiList[id];
  // Hero 305 is in the table but is not given to the player, so it can serve for previews.
  useTables({ hero_list: [...IDS, 305].map((id) => ({ id })) });
  stage = new Stage();
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  Common.ui = UIManager.getInstance();
  drawn = [];
  setFeatures(features());
  const role = RoleData.instance;
  role.pid = 1;
  IDS.forEach((heroId, i) => {
    role.addHero(Object.assign(UnitDefinition.instance.getHero(heroId), { id: i + 1, fighting: 100 - i }));
  });
  role.update++;
});

/**
 * Holds a window only after a test has opened one; before that the cast hides an undefined value.
 */
const open = () => UIManager.uiList[Constants.UI_ID_ROLE] as RoleModule;
const tabs = () => open().tabList.cellsOf(TabRender);
const arrows = () => [open().leftBtn.visible, open().rightBtn.visible];

/** Lets a second pass and returns what was drawn since the last call. */
function seen(): string[] {
  clock.run(1000);
  return drawn.splice(0);
}

/** Opens a hero from the profile of a player. */
const lookAt = (pid: number | string) => showHero({ vo: RoleData.instance.heroList[1]!, owner: { pid } });

/**
 * Goes through the stage and not straight to the part's listener, so the part has to be where a
 * finger would find it.
 */
function tap(part: DisplayObject) {
  const { x, y } = part.toStage(part.width / 2, part.height / 2);
  stage.touchBegin(1, x, y);
  stage.touchEnd(1, x, y);
  return seen();
}

function swipe(from: number, to: number, y = 300) {
  stage.touchBegin(1, from, y);
  stage.touchMove(1, (from + to) / 2, y);
  stage.touchEnd(1, to, y);
  return seen();
}

test('swipes turn through all heroes and stop at both ends', () => {
  openHero(RoleData.instance.heroList[1]!);
  expect(seen()).toEqual(['level 204 own']);
  expect(arrows()).toEqual([true, true]);
  expect(swipe(400, 250)).toEqual(['level 203 own']);
  expect(arrows()).toEqual([false, true]);
  // Hero 203 is the first. For it getHero gives the same hero again, so the window neither turns
  // nor draws.
  expect(swipe(400, 250)).toEqual([]);
  // Hero 203 has a next hero, so these two swipes to the right fail for other reasons: 100 is too
  // short, while 150 was enough above, and the other one runs at a height of 700 instead of 300.
  expect([swipe(300, 400), swipe(100, 400, 700)]).toEqual([[], []]);
  expect([swipe(100, 400), swipe(100, 400), swipe(100, 400), swipe(100, 400)]).toEqual([
    ['level 204 own'],
    ['level 209 own'],
    ['level 101 own'],
    [],
  ]);
  expect(arrows()).toEqual([true, false]);
});

test('the next hero opens on the same tab, and the tabs show its red dots', () => {
  openHero(RoleData.instance.heroList[0]!, HeroTab.weapon);
  expect(seen()).toEqual(['weapon 203 own']);
  const dots = () => tabs().map((tab) => tab.dotted);
  expect(dots()).toEqual([false, false, false]);
  expect(swipe(100, 400)).toEqual(['weapon 204 own']);
  // The dots are worked out again for each hero that is shown: 203 has none, and 204 has one on
  // the third tab, weapon.
  expect(dots()).toEqual([false, false, true]);
  expect(tap(tabs()[1]!)).toEqual(['equipment 204 own']);
});

test('the old page stays until a slow one has loaded', async () => {
  const late = page('late');
  setFeatures([...features(), { heroPages: { [HeroTab.lifeStars]: () => Promise.resolve(late) } }]);
  openHero(RoleData.instance.heroList[0]!);
  seen();
  // The life stars page adds a fourth tab, so its index is 3.
  tap(tabs()[3]!);
  const pages = () => open().pageGroup.children.map((shown) => shown instanceof late);
  expect(pages()).toEqual([false]);
  // The tap has already let a second pass on the test clock, but a promise hands over its result
  // only once the test itself yields. Until then the old page must be the one child of pageGroup.
  await Promise.resolve();
  expect([seen(), pages()]).toEqual([['late 203 own'], [true]]);
});

test('a preview has no equipment tab and no arrows, and closing it ends the preview', () => {
  previewHero(305);
  expect(seen()).toEqual(['level 305 preview']);
  // Without the equipment tab, level and weapon remain, so index 1 is now the weapon tab.
  expect([arrows(), tabs().length]).toEqual([[false, false], 2]);
  expect(swipe(100, 400)).toEqual([]);
  expect(tap(tabs()[1]!)).toEqual(['weapon 305 preview']);
  // Closes the window as the phone's back button does, without the header.
  Common.ui.hideAll();
  // Hiding the window empties the shown hero in RoleAllData, and with it the preview mode, which
  // the next line reads.
  clock.run(1000);
  expect(RoleAllData.instance.displayType).toBe(HeroView.own);
});

test('another player’s hero can only be looked at', () => {
  lookAt(77);
  expect(seen()).toEqual(['level 204 foreign']);
  // Hero 204 would have a dot on the weapon tab as one's own. showDots passes no hero to the rules
  // when the hero belongs to somebody else.
  expect([arrows(), tabs().some((tab) => tab.dotted)]).toEqual([[false, false], false]);
  // From the player's own profile, the hero counts as their own.
  lookAt('1');
  // The player's pid is the number 1, so this also shows that a pid given as text is recognised.
  expect(seen()).toEqual(['level 204 own']);
});

test('the player’s heroes keep their red dots while another player’s hero is open', () => {
  // The player wants red dots for all heroes.
  Object.assign(RoleAllData.instance, { heroLv: 1, qualityList: [RoleData.instance.heroList[1]!.quality] });
  lookAt(77);
  seen();
  expect([RoleAllData.instance.setNote5(), tabs().some((tab) => tab.dotted)]).toEqual([true, false]);
});

test('returning to the main screen forgets the hero of another player', () => {
  setFeatures([...features(), { windows: { [Constants.UI_ID_TOP_UI]: { load: () => UIComponent } } }]);
  lookAt(77);
  seen();
  Common.ui.hideUI(Constants.UI_ID_ROLE);
  Common.ui.showUI(Constants.UI_ID_TOP_UI);
  expect(RoleAllData.instance.shown).toEqual({});
});

// The pid is set to 0 before each look, so a 77 in cards can only come from the return to the
// profile and not from an earlier round. The header's button and hasOtherModule must both lead
// there. The player's own hero has no owner to return to, so the last step adds no third entry.
test('"back" from a hero that was opened from a profile returns to the profile', () => {
  const cards: number[] = [];
  const show = () => cards.push(SingleRoleData.instance.pid);
  registerPanels({ SingleRoleModule: { instance: { show } } });
  const look = () => {
    SingleRoleData.instance.pid = 0;
    lookAt(77);
    seen();
  };
  look();
  tap(open().topUi.backBtn);
  look();
  Common.ui.hasOtherModule();
  expect([cards, Common.ui.hasModule(Constants.UI_ID_ROLE)]).toEqual([[77, 77], false]);
  openHero(RoleData.instance.heroList[0]!);
  Common.ui.hasOtherModule();
  expect(cards.length).toBe(2);
});

// Both heroes use the window under the same id, so the preview takes the place of the player's
// hero. After window 238 closes, hero 204 must be back on tab 2, the weapon tab it was opened
// with.
test('"back" from a hero of the compendium returns there, and then to the player’s hero below', () => {
  setFeatures([...features(), { windows: { 238: { load: () => UIComponent } } }]);
  openHero(RoleData.instance.getHero(2)!, HeroTab.weapon);
  seen();
  openWindow('238');
  previewHero(305);
  expect(seen()).toEqual(['level 305 preview']);
  open().back();
  seen();
  expect([open().visible, UIManager.uiList[238]?.visible]).toEqual([false, true]);
  Common.ui.hideUI('238');
  expect([open().visible, RoleAllData.instance.vo?.heroId, open().tab]).toEqual([true, IDS[1], 2]);
  open().back();
  seen();
  expect(open().parent).toBeNull();
});

// Each row opens a first hero, and each of three others is then laid over it, once directly and
// once with window 205 in between. The parameter drawn is the line expected for the first hero and
// hides the outer list of that name, which seen still reads.
test.each<[string, () => void, string]>([
  ['another player’s hero', () => lookAt(77), 'level 204 foreign'],
  ['a preview', () => previewHero(305), 'level 305 preview'],
  ['one’s own hero', () => openHero(RoleData.instance.heroList[2]!), 'level 209 own'],
])('closing another hero returns to %s, also with a window in between', (_, show, drawn) => {
  setFeatures([...features(), { windows: { 205: { load: () => UIComponent } } }]);
  show();
  seen();
  for (const above of [
    () => openHero(RoleData.instance.heroList[0]!),
    () => previewHero(305),
    () => lookAt(78),
  ]) {
    above();
    seen();
    Common.ui.hideUI(Constants.UI_ID_ROLE);
    // The first hero has to be drawn again exactly once. This also leaves it on top, ready for the
    // next part of the round.
    expect(seen()).toEqual([drawn]);
    openWindow('205');
    above();
    seen();
    Common.ui.hideUI(Constants.UI_ID_ROLE);
    // With a window in between, closing the upper hero must uncover that window first; the first
    // hero returns only when 205 closes too.
    expect(Common.ui.shows('205')).toBe(true);
    seen();
    Common.ui.hideUI('205');
    expect([seen(), Common.ui.shows(Constants.UI_ID_ROLE)]).toEqual([[drawn], true]);
  }
});
