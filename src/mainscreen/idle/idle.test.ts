/*
 * Tests idling from the server's messages to what the popups show: the time in the chest, the
 * bonuses of the cards, quick fights, the welcome back and the choice of banners. The tests write
 * straight into the shared data singletons and tables, run commands by hand, and move time on with
 * `clock` and `ServerClock`. `beforeEach` resets only a part of that state, so a test has to set
 * whatever else it relies on.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { ActivityData } from '../../activity/ActivityData';
import { BattleData } from '../../campaign/BattleData';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { ConfigDefinition } from '../../core/tables/ConfigDefinition';
import { FunDefinition } from '../../core/tables/FunVo';
import { ServerClock } from '../../core/time/serverNow';
import { clock, Stage } from '../../engine';
import { LordDefinition } from '../../heroes/LordDefinition';
import { RoleData } from '../../heroes/RoleData';
import { ShopData } from '../../shop/ShopData';
import { ShopVo } from '../../shop/ShopDefinition';
import { TargetData } from '../../tasks/TargetData';
import { UIComponent } from '../../ui/managers/UIComponent';
import { VipData } from '../../ui/tries/VipData';
import { VipPowerDefinition } from '../../ui/tries/VipPowerDefinition';
import { GuideDefinition } from '../guide/GuideDefinition';
import { GuidePanel1 } from '../guide/GuidePanel1';
import { bannersNow } from './banners';
import { GuajiRwPanel, idleTime } from './GuajiRwPanel';
import { hourOfIdling, nextQuickFight, QUICK_FIGHTS } from './hour';
import { OffLineExpEvent, OffLineRewardEvent } from './IdleEvents';
import { OffLineExpCommand, OffLineRewardCommand } from './idleCommands';
import { OfflineExpPanel } from './OfflineExpPanel';
import { QuickFightPanel } from './QuickFightPanel';

const role = RoleData.instance;
const MOST_HOURS = 107;

useTables();
const tuned = ConfigDefinition.instance.list;
/**
 * Makes the player hold exactly these cards. The whole entry is replaced, so a second call drops
 * the cards of the first.
 */
const holdCards = (...cards: number[]) => {
  ActivityData.instance.actList[19] = {
    endTime: 9e9,
    goodsMap: Object.fromEntries(cards.map((id) => [id, 1])),
  };
};

beforeEach(() => {
  Common.stage = new Stage();
  Object.assign(role, { level: 3, exp: 0, vip: 0, dungeonId: 5 });
  // The first two are percentages, which `setRate` turns into 0.1 and 0.2. The third is the number
  // of quick fights a day with the lifetime card, and the last the hours until the chest is full.
  Object.assign(tuned, { 103: '10', 104: '20', 351: '5', [MOST_HOURS]: '12' });
  ActivityData.instance.actList = {};
});

describe('the idle time', () => {
  // The third and fourth rows lie beyond their limits: 90,000 seconds are 25 hours but show as 24,
  // and 172,900 are cut to 48 hours, which show as days and hours. The last row is below its
  // limit, and a time of more than a day then keeps its minutes and seconds.
  test.each([
    [12, 3661, '01:01:01'],
    [12, 43_200, '12:00:00'],
    [24, 90_000, '24:00:00'],
    [48, 172_900, '2天0小时'],
    [48, 90_061, '01天01:01:01'],
  ])('with a limit of %i hours and after %i seconds shows as "%s"', (hours, seconds, shown) => {
    tuned[MOST_HOURS] = String(hours);
    expect(idleTime(seconds)).toBe(shown);
  });

  test('runs on by itself, up to the limit', () => {
    const popup = GuajiRwPanel.instance;
    const time = ServerClock.instance;
    // The clock must not stand at 0, because `idleSeconds` adds no time if `offlineTold` is 0.
    time.mvcTime = 1000;
    Object.assign(role, { offlineTime: 43_199, offlineTold: 1000 });
    popup.show();
    expect(popup.timeLb.text).toContain('11:59:59');
    // Five seconds more would make 43,204, which the limit of 12 hours cuts to 43,200. The clock
    // then runs for a second so that the open popup refreshes its label.
    time.mvcTime += 5000;
    clock.run(1000);
    expect(popup.timeLb.text).toContain('12:00:00');
    popup.close();
  });
});

test('the server tells what the cards add, and what lies in the chest', () => {
  const tell = (data: object) => new OffLineRewardCommand().execute(new OffLineRewardEvent(data));
  // In floating point, 1.15 - 1 is slightly less than 0.15, so the exact comparison below holds
  // only because the command rounds. The missing `lcardAdd` counts as a factor of 1, which is no
  // bonus.
  tell({ mcardAdd: 1.15, award: '[copper:0:5]', timeNum: 60 });
  expect([QuickFightPanel.rate0, QuickFightPanel.rate1]).toEqual([0.15, 0]);
  expect([role.offlineReward, role.offlineTime]).toEqual(['[copper:0:5]', 60]);
  // Without `award` and `timeNum` the message empties the chest, instead of leaving the old
  // content there.
  tell({ mcardAdd: 1, lcardAdd: 1.125 });
  expect([QuickFightPanel.rate0, QuickFightPanel.rate1]).toEqual([0, 0.125]);
  expect([role.offlineReward, role.offlineTime]).toEqual(['', 0]);
});

describe('a quick fight', () => {
  test('brings an hour of idling, and the cards raise the player’s experience in it', () => {
    // The output is stored under 60 and not under 0, so this also takes the fallback in
    // `hourOfIdling`.
    BattleData.instance.allOutput = { 60: '[lord_exp:0:40];[copper:0:300]' };
    LordDefinition.instance.list[3]!.lord_exp_reward = '[lord_exp:0:10]';
    const hour = () => {
      QuickFightPanel.setRate();
      return hourOfIdling(QuickFightPanel.rate0 + QuickFightPanel.rate1).map(({ num }) => num);
    };
    // The 640 are 40 from the output and 60 times 10 from the level.
    expect(hour()).toEqual([640, 300]);
    // The lifetime card alone gives no bonus. It matters for the number of quick fights, tested
    // below.
    holdCards(1901);
    expect(hour()).toEqual([640, 300]);
    holdCards(1900);
    // Both rates together make 0.3, which raises the 600 of the level to 780. The 40 from the
    // output and the copper stay as they were.
    expect(hour()).toEqual([820, 300]);
  });

  test('costs more each time, and the lifetime card allows more of them', () => {
    Object.assign(VipPowerDefinition.instance.list[QUICK_FIGHTS]!, {
      price: 50,
      price_add: 25,
      vip_0_num: 4,
    });
    const { timesList } = VipData.instance;
    // No entry means that the server has not yet told the count, which differs from a count of 0.
    delete timesList[QUICK_FIGHTS];
    expect(nextQuickFight()).toBeUndefined();
    timesList[QUICK_FIGHTS] = [3, 0];
    // Three are used: 4 - 3 leaves one, and the next costs 50 + 3 * 25. With the card the limit is
    // 5, so two are left at the same price.
    expect(nextQuickFight()).toEqual({ left: 1, price: 125 });
    holdCards(1901);
    expect(nextQuickFight()).toEqual({ left: 2, price: 125 });
  });
});

describe('the welcome back', () => {
  // Plays the server's message. `data` comes last, so it can replace the 25 hours given here.
  const welcome = (data: object) =>
    new OffLineExpCommand().execute(new OffLineExpEvent({ offlineTime: 90_000, ...data }));
  const popup = OfflineExpPanel.instance;

  test('waits until the player has nothing else to do on the main screen, and comes once', () => {
    // The clock runs first, because the popup opens some time after the message and not within the
    // call.
    const isWelcomed = () => {
      clock.run(1000);
      return popup.isOpen;
    };
    const news = { award: '[lord_exp:0:300]' };
    welcome(news);
    expect(isWelcomed()).toBe(false);
    // From here on the player is on the main screen. What still holds the popup back is first the
    // guide, and then another window on the stage.
    vi.spyOn(Common.scene, 'nowSceneId', 'get').mockReturnValue(Constants.SCENE_ID_MAIN);
    GuidePanel1.instance.play(GuideDefinition.instance.getGuide(1, 1));
    expect(isWelcomed()).toBe(false);
    GuidePanel1.instance.hide();
    const mail = Common.stage.addChild(new UIComponent());
    expect(isWelcomed()).toBe(false);
    // The same news arrives again while the first still waits. The last line of the test checks
    // that this does not bring the popup back after it was closed.
    welcome(news);
    mail.detach();
    expect(isWelcomed()).toBe(true);
    expect(popup.lb0.text).toContain('01天01:00:00');
    popup.close();
    expect(isWelcomed()).toBe(false);
  });

  test('adds the gain to the bar, but not beyond its end', () => {
    LordDefinition.instance.list[3]!.exp = 1000;
    role.exp = 900;
    welcome({ award: '[lord_exp:0:300]', mcardAdd: 1.1, lcardAdd: 1.2 });
    clock.run(1000);
    // Of the bar's 214, 900 of 1000 fill 192.6. The gain of 300 would need 64.2, but gets the
    // remaining 21.4.
    expect(popup.bar0.width).toBeCloseTo(192.6);
    expect(popup.bar1.width).toBeCloseTo(21.4);
    expect(popup.lb3.text).toContain('30%');
  });

  test('leaves out how long the player was away if the server does not say', () => {
    // The test before leaves the popup open, so it is closed to see this message open it anew.
    popup.close();
    // An explicit `undefined` still overrides the default in `welcome`, so the command gets no
    // time and stores 0.
    welcome({ award: '[lord_exp:0:700]', offlineTime: undefined });
    clock.run(1000);
    expect([popup.lb0.text, popup.add.text]).toEqual(['', expect.stringContaining('700')]);
  });
});

test('the banners show what the player can still get', () => {
  const now = () => bannersNow().map(({ place, kind }) => `${place}_${kind}`);
  for (const id of [46, 74]) FunDefinition.instance.list[id]!.condition = '';
  const target = TargetData.instance;
  target.hasRewardId = 20;
  // The first of the stages 20, 60 and 100 above 20 is the second one, hence kind 2. At 100 no
  // stage is left, and the place drops out.
  expect(now()).toContain('1_2');
  target.hasRewardId = 100;
  role.vip = 9;
  ServerClock.instance.mvcTime = 1000;
  ActivityData.instance.actList[17] = { endTime: 100 };
  // One purchase is allowed and one is made, so 1706 counts as bought and place 3 goes on to 1701,
  // its second offer.
  const box = Object.assign(new ShopVo(), { id: 1706, shopId: 17, buy_type: 2, buy_number: 1 });
  ShopData.instance.setShop({ shopId: 17, limitNeverReset: { 1706: 1 } }, [box]);
  expect(now()).toEqual(expect.arrayContaining(['3_2', '4_6']));
  // The list of packs ends at level 14, so level 15 finds none. Place 1 stays away too, as its
  // last stage has been reached.
  role.vip = 15;
  expect(now().filter((name) => /^[14]/.test(name))).toEqual([]);
});
