/*
 * Checks what the gear screens show between a request and its reply, and after it, against a
 * server in the sandbox. Each test acts through events or buttons, looks at the screen or the
 * data, calls `answered()` and looks again. The game, the player and the spy on effects are shared
 * and the game is started once, so goods and levels carry over from test to test. Tests therefore
 * first hand out the goods that they use up.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { count, gain, spend } from '../../sandbox/server/goods';
import { type Player, players } from '../../sandbox/server/Player';
import { TestGame } from '../../sandbox/server/testGame';
import { useTables } from '../../sandbox/tables/useTables';
import { Common } from '../core/Common';
import { dispatch } from '../core/mvc/MvcEventDispatcher';
import { RmList } from '../core/net/RmList';
import { FunVo } from '../core/tables/FunVo';
import { clock } from '../engine';
import { HeroView, RoleData } from '../heroes/RoleData';
import { EffectUtil } from '../ui/anim/EffectUtil';
import { JadeChoosePanel } from './jades/JadeChoosePanel';
import { JadeController } from './jades/JadeController';
import { JadeData } from './jades/JadeData';
import { Gem1231Event, Gem1232Event } from './jades/JadeEvents';
import { JadeSlots } from './jades/JadeSlots';
import { JadeUpPanel } from './jades/raising/JadeUpPanel';
import { ShenChongController } from './pets/ShenChongController';
import { ShenChongData } from './pets/ShenChongData';
import { ShenChongDefinition } from './pets/ShenChongDefinition';
import { ShenChongEvent, ShenChongPYEvent } from './pets/ShenChongEvents';
import { ShenChongPanel } from './pets/ShenChongPanel';
import { ShenBingController } from './weapons/ShenBingController';
import { locksIn, ShenBingData } from './weapons/ShenBingData';
import { ShenBingSuoEvent } from './weapons/ShenBingEvents';
import { ShenBingJNPanel } from './weapons/ShenBingJNPanel';
import { ShenBingStarPanel1 } from './weapons/ShenBingStarPanel1';

// Requests are answered only when `answered()` is called. Until then the player goes on.

let game: TestGame;
let player: Player;
const effects = vi.spyOn(EffectUtil, 'showEft');

const answered = () => game.ask(RmList.WAR_TIME);

beforeAll(async () => {
  useTables();
  // Makes every condition that is checked here count as met, so that the progress of the test
  // player does not matter.
  vi.spyOn(FunVo, 'checkCondition').mockReturnValue(true);
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  for (const Controller of [ShenBingController, JadeController, ShenChongController]) Controller.listen();
  await answered();
});
// The spy lives as long as the file, so calls from an earlier test would otherwise be counted too.
beforeEach(() => void effects.mockClear());
afterAll(() => game.stop());

/** The player's heroes, those with the best famed weapons first. The first two also wear jades. */
const heroes = () => [...RoleData.instance.heroList].sort((a, b) => b.outfitLevel - a.outfitLevel);

test('lines that are tapped in a row count as locked at once, unless the server refuses', async () => {
  // A function, so that each check reads the hero from the current list and not from one taken
  // before a reply.
  const hero = () => heroes()[0]!;
  const lock = (line: number) => dispatch(new ShenBingSuoEvent({ heroId: hero().id, hole: 1, lock: line }));
  lock(0);
  lock(2);
  expect(locksIn(hero(), 1)).toEqual([0, 2]);
  await answered();
  expect(locksIn(hero(), 1)).toEqual([0, 2]);
  game.server.fail('ROLE_MINGQIJIASUO', 100179);
  lock(0);
  expect(locksIn(hero(), 1)).toEqual([2]);
  await answered();
  expect(locksIn(hero(), 1)).toEqual([0, 2]);
});

test('keeping locked lines costs stones, or gold if there are too few stones', async () => {
  const [hero] = heroes();
  // Two locked lines in hole 1 are set directly on the client. They are what the reroll has to pay
  // for.
  Object.assign(hero!, { outfitLockList: { 1: [0, 2] }, changeOutfitEffect: {} });
  ShenBingData.instance.shenbJnBol = true;
  gain(player, '[item:118:9];[copper:0:99999]');
  // Brings the player to exactly the wanted amount by spending all there is and then gaining that
  // much. Adding alone would leave goods from earlier steps.
  const hold = (item: string, id: number, wanted: number) => {
    spend(player, `[${item}:${id}:${count(player, item, id)}]`);
    gain(player, `[${item}:${id}:${wanted}]`);
  };
  const popup = ShenBingJNPanel.instance;
  popup.show(hero!, 1);
  const rerolls = async (stones: number, gold: number) => {
    hold('item', 120, stones);
    hold('gold', 0, gold);
    await answered();
    popup.btn0.emit('tap');
    // Has to be read before `answered()`, because afterwards the request is no longer waiting. It
    // tells whether the popup sent a request at all.
    const isAsked = Common.service.isWaiting(RmList.ROLE_MINGQIXILIAN);
    await answered();
    return isAsked;
  };
  // The three cases run one after the other, since each sets the stock anew. Two stones are enough
  // without gold. With one stone, 39 gold are too little and 40 are enough.
  const outcomes = [await rerolls(1, 39), await rerolls(1, 40), await rerolls(2, 0)];
  expect(outcomes).toEqual([false, true, true]);
  popup.close();
});

test('a popup that was reopened before the reply shows the price of the next level after it', async () => {
  // The expected star counts of 3 and then 4 depend on this starting level.
  const hero = heroes().find(({ outfitLevel }) => outfitLevel === 3)!;
  gain(player, '[item:321:900];[item:322:900];[item:323:900];[item:324:900]');
  await answered();
  const popup = ShenBingStarPanel1.instance;
  const price = () => popup.chipCell.vo?.num;
  popup.show(hero);
  const before = price();
  popup.btn1.emit('tap');
  // Opened again while the reply is still on its way, so it must show the old star and the old
  // price for now.
  popup.show(hero);
  expect([popup.stars.lit, price()]).toEqual([3, before]);
  await answered();
  expect(popup.stars.lit).toBe(4);
  expect(price()).not.toBe(before);
  popup.close();
});

test('the list of jades follows one that is taken off or put on', async () => {
  const [hero] = heroes();
  const [worn] = JadeData.instance.getRoleJadeList(hero!.id);
  const chooser = JadeChoosePanel.instance;
  dispatch(new Gem1232Event({ heroPid: hero!.id, jadePids: [worn!.id] }));
  // The request to take the jade off has been sent but not answered, so the chooser still shows
  // the jade as worn.
  chooser.show(1, hero!.id);
  expect(chooser.render.visible).toBe(true);
  await answered();
  expect(chooser.render.visible).toBe(false);
  dispatch(new Gem1231Event({ heroPid: hero!.id, jadePids: [worn!.id] }));
  await answered();
  expect(chooser.render.vo?.thing).toMatchObject({ id: worn!.id });
  chooser.close();
});

test('effects play only on the hero or pet that the reply is about', async () => {
  const [hero, other] = heroes();
  const slots = Common.uiLayer.addChild(new JadeSlots());
  const [worn] = JadeData.instance.getRoleJadeList(hero!.id);
  // The request is for the first hero both times. Only the hero on the screen when the reply
  // arrives differs, and with it the number of effects.
  for (const [shown, flashes] of [
    [other, 0],
    [hero, 1],
  ] as const) {
    effects.mockClear();
    // The right hero is on the screen when the request is sent. The second `show` then turns to
    // the hero of this case before the reply.
    slots.show(hero!, HeroView.own);
    dispatch(new Gem1231Event({ heroPid: hero!.id, jadePids: [worn!.id] }));
    slots.show(shown!, HeroView.own);
    await answered();
    expect(effects).toHaveBeenCalledTimes(flashes);
  }
  slots.detach();

  dispatch(new ShenChongEvent());
  await answered();
  const pets = Common.uiLayer.addChild(new ShenChongPanel());
  const [cat, dog] = ShenChongData.instance.shenChList.map(({ itemId }) =>
    ShenChongDefinition.instance.row(itemId),
  );
  // The same for pets: the cat is always the one that is fed, and the effect is expected only
  // while the cat is shown.
  for (const [shown, cheers] of [
    [dog, 0],
    [cat, 1],
  ] as const) {
    effects.mockClear();
    // Given anew in each round, because the feeding in the round before may have used some up.
    gain(player, '[item:1101:500];[item:1103:500];[item:1104:500]');
    dispatch(new ShenChongPYEvent({ petId: cat!.itemId }));
    pets.show(shown!, 'enhance');
    await answered();
    expect(effects).toHaveBeenCalledTimes(cheers);
  }
  pets.detach();
});

test('turning to the next jade while the last one is being fed shows the next one', async () => {
  const [hero] = heroes();
  gain(player, '[item:144:500];[copper:0:9999999]');
  await answered();
  // The meal reads the level limit and the copper from `RoleData`, so the client's values are set
  // here to allow feeding up to the player's level.
  Object.assign(RoleData.instance, { level: player.level, copper: 9999999 });
  const popup = JadeUpPanel.instance;
  const [one, next] = JadeData.instance.getRoleJadeList(hero!.id);
  popup.show(one!, hero!.id);
  // The three taps choose fodder, feed it and turn to the next jade, all before the reply.
  popup.btn0.emit('tap');
  popup.btn1.emit('tap');
  popup.rightBtn.emit('tap');
  expect(popup.jade.vo?.id).toBe(next!.id);
  await answered();
  clock.run(1000);
  // The reply must neither bring back the first jade nor offer to feed, since nothing is chosen
  // for the jade now shown.
  expect([popup.jade.vo?.id, popup.btn1.visible]).toEqual([next!.id, false]);
  // Turning away does not cancel the feeding: the first jade has still risen to the player's
  // level.
  expect(JadeData.instance.getJade(one!.id)?.level).toBe(player.level);

  // The player chooses fodder for the next jade before the reply. The choice is shown after it.
  popup.btn0.emit('tap');
  popup.btn1.emit('tap');
  popup.rightBtn.emit('tap');
  popup.btn0.emit('tap');
  // While the reply is awaited the button stays hidden, although fodder has been chosen by now.
  expect(popup.btn1.visible).toBe(false);
  await answered();
  clock.run(1000);
  expect(popup.btn1.visible).toBe(true);
});
