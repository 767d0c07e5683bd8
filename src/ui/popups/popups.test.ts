/*
 * Drives the popups as a player would, with taps on their parts, and checks what then stands on
 * the stage. Each test gets a new `Stage` and new single instances, while `wait` moves the
 * engine's clock on by hand. Windows, floating messages and rewards that fly to the bag are mocks,
 * so the tests count calls instead of opening anything. Within a test the popups keep their state
 * from step to step, so the order of the steps matters.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { registerPanels } from '../../../test/registerPanels';
import { tap } from '../../../test/tap';
import { BagData } from '../../bag/inventory/BagData';
import { Channel } from '../../core/boot/Channel';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { setFeatures } from '../../core/features';
import { forgetAll, only } from '../../core/util/only';
import { Component, clock, type DisplayObject, Stage } from '../../engine';
import { feature as pets } from '../../gear/pets/feature';
import { mergeAttributes, ShenChongData } from '../../gear/pets/ShenChongData';
import { CountryData } from '../../guild/CountryData';
import { feature as guild } from '../../guild/feature';
import { RoleAllData } from '../../heroes/RoleAllData';
import { RoleData } from '../../heroes/RoleData';
import { feature as shop } from '../../shop/feature';
import { ShopData } from '../../shop/ShopData';
import { type Thing, thingsOf } from '../cells/things';
import { ErrorCode } from '../text/ErrorCode';
import { ErrorCodeUnit } from '../text/ErrorCodeUnit';
import { Module } from '../window/Module';
import { wanted } from '../window/openWindow';
import { GetFromPanel, waysOf } from './GetFromPanel';
import { RulePanel, ruleText } from './RulePanel';
import { ShowRewardPanel } from './ShowRewardPanel';
import { ShowRewardPanel1 } from './ShowRewardPanel1';
import { ShowRwPanel } from './ShowRwPanel';
import { ShowRwPanel1 } from './ShowRwPanel1';

let stage: Stage;
const opened = vi.fn();
const floated = vi.fn();
const flown = vi.fn();

const one = (reward: string) => thingsOf(reward)[0] as Thing;
/**
 * The entries differ only in their ending: `rewards(2)` is
 * `[hero_exp:0:1]|a=0;[hero_exp:0:1]|a=1`.
 */
const rewards = (count: number) => Array.from({ length: count }, (_, i) => `[hero_exp:0:1]|a=${i}`).join(';');
/**
 * Only a direct child of the stage counts as open.
 */
const isOpen = (popup: DisplayObject) => popup.parent === stage;

/** Lets a popup grow to its full size, or fade away. */
const wait = () => clock.run(500);

beforeEach(() => {
  // The old instances have to go before the new stage comes, because a popup taken from `instance`
  // must belong to the stage of its own test.
  forgetAll();
  vi.clearAllMocks();
  useTables();
  stage = new Stage();
  Common.stage = stage;
  // The other members of `Common.ui` stay as they are. The mock gets the id alone, so a test can
  // compare the call with a single argument.
  Common.ui = { ...Common.ui, showUI: (id) => opened(id) };
  ErrorCodeUnit.idx = 0;
  setFeatures([guild, pets, shop]);
  registerPanels({ ErrorCode: { instance: { addLanguage: floated } } });
  registerPanels({ BagUseData: { instance: { getRewardFromBack: flown } } });
});

describe('the popup of rewards', () => {
  test('a tap on a thing describes it, and a tap beside the things closes the popup once', () => {
    const popup = ShowRwPanel.instance;
    const seen = vi.fn();
    popup.callBack = seen;
    popup.show('[gold:0:5];[item:101:1]');
    wait();
    // Cells count from 0, so this is the item and not the gold.
    tap(popup.list.cellAt(1));
    expect([isOpen(ShowRewardPanel.instance), isOpen(popup), seen.mock.calls.length]).toEqual([
      true,
      true,
      0,
    ]);
    ShowRewardPanel.instance.close();
    wait();
    tap(popup.title);
    tap(popup.title);
    wait();
    // The second tap hits a popup that is already closing and must not call `callBack` again. The
    // 2 is the number of rewards in the first call of `flown`, one for the gold and one for the
    // item.
    expect([isOpen(popup), seen.mock.calls.length, flown.mock.calls[0]?.[0].length]).toEqual([false, 1, 2]);
    popup.callBack = seen;
    popup.show('[gold:0:5]');
    popup.back();
    popup.show('[gold:0:5]');
    wait();
    tap(popup.title);
    // One call came from the first round, so `back()` and the last tap together may add just one
    // more.
    expect(seen).toHaveBeenCalledTimes(2);
  });

  test('rewards that come while the popup is open join its row, and are gone the next time', () => {
    const popup = ShowRwPanel.instance;
    const shown = () => popup.reward.map(({ name, num }) => [name, num]);
    popup.show('[gold:0:5];[item:101:1]', 2);
    popup.show('[gold:0:7];[hero_exp:0:3]');
    // The factor 2 counts for the first call only: gold is 5 * 2 + 7 = 17, the item is 1 * 2 = 2,
    // and the experience stays 3.
    expect(shown().map(([, count]) => count)).toEqual([17, 2, 3]);
    popup.back();
    popup.show('[gold:0:1]');
    expect(shown()).toEqual([['元宝', 1]]);
  });

  test('waits until a battle is over, but does not open for the next player', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const [{ scene }, popup] = [Common, ShowRwPanel.instance];
    // Both rounds ask for the popup during a battle and then put the old scene back. Only the
    // second starts a new login in between, which must drop the waiting popup.
    const seen = [false, true].map((isSentOut) => {
      Common.scene = { ...scene, nowSceneId: Constants.SCENE_ID_WAR };
      popup.show('[gold:0:5]');
      if (isSentOut) Common.startLogin();
      Common.scene = scene;
      wait();
      const isShown = isOpen(popup);
      popup.close();
      wait();
      return isShown;
    });
    expect(seen).toEqual([true, false]);
  });

  test('an empty reward opens nothing, and an unknown thing does not keep the popup open', () => {
    const popup = ShowRwPanel.instance;
    popup.show('');
    expect(isOpen(popup)).toBe(false);
    popup.show('[nothing:0:1]');
    wait();
    tap(popup.title);
    wait();
    expect(isOpen(popup)).toBe(false);
  });

  test('more than five things scroll from cell to cell', () => {
    const popup = ShowRwPanel.instance;
    const scrolls = (count: number) => {
      popup.back();
      popup.show(rewards(count));
      wait();
      if (!popup.leftBtn.visible && !popup.rightBtn.visible) return undefined;
      return [popup.rightBtn, popup.rightBtn, popup.rightBtn, popup.leftBtn].map((button) => {
        tap(button);
        wait();
        return popup.bar.scrollH;
      });
    };
    expect(scrolls(5)).toBeUndefined();
    // Each tap moves by one cell, 111. Of seven things five are in view, so the list ends after
    // two steps at 222, and a third tap to the right changes nothing.
    expect(scrolls(7)).toEqual([111, 222, 222, 111]);
  });

  test('the grid grows with its things, up to a limit', () => {
    const grid = ShowRwPanel1.instance;
    // Here `one` is the height of a single row and hides the helper of that name. The subtitle is
    // not empty, so the list keeps its lower place.
    const [one = 0, ...more] = [4, 5, 9, 13, 40].map((count) => {
      grid.show(rewards(count), '', '签到');
      expect(grid.btn1.y).toBeGreaterThan(grid.bar.y + grid.bar.height);
      return grid.bar.height;
    });
    // Five things need two rows and nine need three. Thirteen would need 4 * 142 = 568, which is
    // cut to 480, just as the ten rows of forty things are.
    expect(more).toEqual([2 * one, 3 * one, 480, 480]);
    wait();
    tap(grid.btn1);
    wait();
    expect(isOpen(grid)).toBe(false);
  });

  test.each([ShowRwPanel, ShowRwPanel1])('floating messages stay above %o', (Panel) => {
    for (const text of ['一', '二', '三']) ErrorCode.addLanguage(text);
    Panel.instance.show('[gold:0:1]');
    const isMessage = (part: DisplayObject) => part instanceof ErrorCodeUnit;
    // The messages were there first, yet the popup must slip in below all three. The next line
    // makes sure that the one part that is no message is the popup.
    expect(stage.children.slice(-4).map(isMessage)).toEqual([false, true, true, true]);
    expect(stage.children.indexOf(Panel.instance)).toBe(stage.numChildren - 4);
  });
});

describe('details', () => {
  const popup = () => ShowRewardPanel.instance;

  test.each([
    ['[gold:0:1]', 88],
    ['[honour:0:1]', 5],
    ['[ploy_res:17:1]', 9],
    ['[item:101:1]', 12],
    ['[chip:20101:1]', 64],
    ['[market_point:0:1]', 0],
  ])('%s: the player has %i', (reward, held) => {
    // Every case fills all the stores, each with a number of its own, so a count read from the
    // wrong store shows up. Nothing sets `market_point`, which therefore has to give 0.
    RoleData.instance.gold = 88;
    CountryData.instance.totalHonour = 5;
    ShopData.instance.ploy_res1 = 9;
    BagData.instance.changeBag({ type: 'item', itemId: 101, number: 12 });
    BagData.instance.changeBag({ type: 'chip', itemId: 20101, number: 64 });
    popup().show(one(reward));
    expect(popup().lb1.text).toBe(`拥有：${held}`);
  });

  test('lead to where the player can get more, if there is such a place', () => {
    popup().show(one('[recharge_amount:0:1]'));
    // With `btn0` hidden, `btn1` stands alone in the middle at 240. Once both show, the row is
    // centred as a whole and `btn1` moves right to 340.
    expect([popup().btn0.visible, popup().btn1.x]).toEqual([false, 240]);
    popup().show(one('[copper:0:1]'));
    expect(popup().btn0.visible).toBe(true);
    popup().show(one('[item:101:1]'));
    expect(popup().btn1.x).toBe(340);
    wait();
    tap(popup().btn0);
    wait();
    expect([isOpen(popup()), isOpen(GetFromPanel.instance)]).toEqual([false, true]);
  });

  test('open in the view that a kind has of its own', () => {
    const show = vi.fn();
    registerPanels({ GemMessagePanel: { instance: { show } } });
    const base = { name: '', quality: 2, pic: '' };
    popup().show(one('[item:101:1]'));
    popup().show({ ...base, kind: 'gem', level: 1 });
    // The popup was open with the item, so handing the gem to its own panel must also close it.
    expect([show.mock.calls.length, isOpen(popup())]).toEqual([1, false]);
    popup().show(one('[pet:3001:1]'));
    expect([isOpen(ShowRewardPanel1.instance), isOpen(popup())]).toEqual([true, false]);
    ShenChongData.instance.changeCount({ itemId: 3001, number: 3 });
    // With `false` the pet stays in the common popup and does not go to `ShowRewardPanel1`.
    popup().show(one('[pet:3001:1]'), false);
    expect([popup().lb1.text, isOpen(popup())]).toEqual(['拥有：3', true]);

    popup().show(one('[hero:204:1]'));
    expect(opened).toHaveBeenCalledWith('203');
    // The window is a mock and never asks what it should show, so the test runs the waiting
    // `about` itself. Were it missing, the hero below would not be set.
    wanted.about?.();
    expect([RoleAllData.instance.vo?.heroId, RoleAllData.instance.vo?.id, Module.curIdx]).toEqual([
      204, 1, 0,
    ]);
    expect([RoleAllData.instance.shown.fromFlag, isOpen(popup())]).toEqual([true, false]);
  });

  test('a percentage raises its own attribute, and stays a percentage if that attribute is missing', () => {
    const merged = mergeAttributes('[crt:5];[att_percent:1000];[att:101];[hp_percent:500];[att:4]');
    // The two entries of `att` give 101 + 4 = 105. A tenth more is 115.5, and the whole number 115
    // is expected. There is no `hp` to raise, so `hp_percent` stays. The result also has an order
    // of its own, not that of the input.
    expect(merged).toEqual([
      ['att', 115],
      ['hp_percent', 500],
      ['crt', 5],
    ]);
  });
});

describe('where to get a thing', () => {
  test('each way keeps its tab and its page', () => {
    const links = waysOf('5;;41,2;19,0,1').map(({ guide, idx }) => [guide, idx]);
    // An entry is an id, then a tab, then a page, and what is missing counts as 0: `41,2` ends in
    // `2,0` and `19,0,1` in `0,1`. The empty entry between the semicolons is skipped.
    expect(links).toEqual([
      ['1,205,0,0', 0],
      ['1,234,2,0', 2],
      ['1,216,0,1', 0],
    ]);
    expect(waysOf('41').map(({ guide }) => guide)).toEqual(['1,234,0,0']);
    expect(waysOf('7;5')).toHaveLength(2);
    // The getter says false for one read only, which is enough to drop way 7 from the next call.
    vi.spyOn(Channel, 'showGold', 'get').mockReturnValueOnce(false);
    expect(waysOf('7;5').map(({ id }) => id)).toEqual([5]);
  });

  test('an open function opens and closes the panels in the way, and a locked one only says so', () => {
    class EquipPanel1 extends Component {
      static get instance() {
        return only(EquipPanel1);
      }
    }
    registerPanels({ EquipPanel1: EquipPanel1 });
    // `only` gives one instance, so the panel on the stage is the same one that the registered
    // class returns.
    const inTheWay = stage.addChild(EquipPanel1.instance);
    const popup = GetFromPanel.instance;
    const follow = (guide: string) => {
      popup.show(guide, '兵书');
      wait();
      tap(popup.list.cellAt(0));
      wait();
      return [isOpen(popup), isOpen(inTheWay), opened.mock.calls.length, floated.mock.calls.length];
    };
    // The mocks count on through both calls. The locked way adds a message and leaves the other
    // panel alone; the open way adds a window, and the messages stay at 1.
    expect(follow('31')).toEqual([false, true, 0, 1]);
    expect(follow('5')).toEqual([false, false, 1, 1]);
    popup.show('', '兵书');
    expect(isOpen(popup)).toBe(false);
  });
});

describe('rules', () => {
  test('the texts that follow fill the places, in green', () => {
    useTables({
      client_language: [
        { id: 10, value: '{1}次，{2}分{3}' },
        { id: 11, value: '三' },
        { id: 12, value: '十' },
      ],
    });
    // The 2 says how many texts after id 10 are used, so 11 and 12 fill the first two places.
    // `{3}` has no text and disappears.
    expect(ruleText(10, 2)).toBe("<font color='#148711'>三</font>次，<font color='#148711'>十</font>分");
  });

  test("a text of the caller's own gets its line breaks, and a title lasts for one showing", () => {
    const popup = RulePanel.instance;
    popup.show(1, 0, '首领', '一[br]二');
    expect([popup.title.text, popup.txt.text]).toEqual(['首领', '一\n二']);
    const low = popup.bg.height;
    popup.show(1, 0, undefined, '一[br]'.repeat(60));
    expect(popup.title.text).toBe('规则说明');
    expect(popup.bg.height).toBeGreaterThan(low);
    // Sixty lines would be taller than the screen, so the panel may grow only as long as both its
    // edges stay on the stage.
    expect(popup.group.y + popup.bg.height).toBeLessThan(stage.height);
    expect(popup.group.y).toBeGreaterThan(0);
  });
});
