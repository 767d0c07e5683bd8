/*
 * Runs the client's equipment code against a server in the same process and checks that both ends
 * agree on the player's pieces. One player stays in use for the whole run: `gain` and `spend`
 * change the stock on the server, events or buttons make the client send requests, and
 * `expectTheSame` compares the results. The tests build on each other; the second, for instance,
 * needs the spear that the first put on a hero. Pushes can arrive after an answer, so many steps
 * ask for the time once more before they look.
 */
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { EquipBtnRender2 } from '../../../src/bag/equipment/EquipBtnRender';
import { EquipController } from '../../../src/bag/equipment/EquipController';
import { EquipData } from '../../../src/bag/equipment/EquipData';
import {
  EquipOffAllEvent,
  EquipOnAllEvent,
  EquipOnEvent,
  EquipSuoEvent,
  EquipUpEvent,
} from '../../../src/bag/equipment/EquipEvents';
import { EquipPanel1 } from '../../../src/bag/equipment/EquipPanel1';
import { equipMeal } from '../../../src/bag/equipment/fodder';
import { BagData } from '../../../src/bag/inventory/BagData';
import { Common } from '../../../src/core/Common';
import { RmList } from '../../../src/core/net/RmList';
import { SocketService } from '../../../src/core/net/SocketService';
import { clock, type DisplayObject } from '../../../src/engine';
import { RoleData } from '../../../src/heroes/RoleData';
import { Refusal } from '../../../src/ui/feeding/Meal';
import { tint } from '../../../src/ui/kit';
import { ErrorCode } from '../../../src/ui/text/ErrorCode';
import { count, gain, spend } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { equipment } from './equipment';

const GENERAL = 203;
const OTHER_GENERAL = 209;
const SPEAR = 1211;
/**
 * The server's first set contains this one, so the player owns one from the start, while the spear
 * has to be gained.
 */
const SWORD = 1111;

let play: TestGame;
let player: Player;
const mine = () => EquipData.instance;
/**
 * Takes the number of the hero's kind. Requests need the hero's own `id`, which is read from the
 * result.
 */
const heroOf = (heroId: number) => RoleData.instance.getHeroByHeroId(heroId)!;

/** Client and server must know the same about all pieces. */
function expectTheSame(): void {
  // A piece becomes one line of text, so the lists can be sorted and their order does not matter.
  // Experience and random attributes are not compared.
  const known = (piece: {
    id: number;
    itemId: number;
    belongPid: number;
    enhanceLv: number;
    lockState: number;
  }) => [piece.id, piece.itemId, piece.belongPid, piece.enhanceLv, piece.lockState].join();
  expect(mine().equipList.map(known).sort()).toEqual(equipment(player).map(known).sort());
}

beforeAll(async () => {
  play = await TestGame.start();
  EquipController.listen();
  await play.login();
  await play.ask(RmList.WAR_TIME);
  player = players.of('test')[0]!;
});

afterAll(() => play.stop());

test('a new piece lies in the bag, and makes the hero who wears it stronger', async () => {
  gain(player, `[equip:${SPEAR}:1]`);
  await play.ask(RmList.WAR_TIME);
  expect(EquipData.instance.getEquipNum(SPEAR)).toBe(1);
  const hero = heroOf(GENERAL);
  const before = hero.fighting;
  const best = mine().getBetterEquips(hero.id);
  // One piece for each slot: the spear as weapon, with the helmet, armour and boots of the first
  // set.
  expect(best).toHaveLength(4);
  await play.tell(new EquipOnAllEvent({ equipts: best, heroPid: hero.id }));
  expect(mine().getBetterEquips(hero.id)).toEqual([]);
  expect(heroOf(GENERAL).fighting).toBeGreaterThan(before);
  expectTheSame();
});

test('a hero who gives a piece to another gets the other’s old one', async () => {
  const [spear] = mine().equipList.filter(({ itemId }) => itemId === SPEAR);
  const other = heroOf(OTHER_GENERAL);
  const sword = mine().bagEquipList.find(({ type }) => type === 1)!;
  // The other hero needs a weapon first, or he would have nothing to give back in the exchange.
  await play.tell(new EquipOnEvent({ equiptPid: sword.id, heroPid: other.id }));
  // The spear is still on the first hero. The server moves it and hands the sword to him in
  // return, because it fits him.
  await play.tell(new EquipOnEvent({ equiptPid: spear!.id, heroPid: other.id }));
  expect([mine().getEquip(sword.id)?.belongPid, mine().getEquip(spear!.id)?.belongPid]).toEqual([
    heroOf(GENERAL).id,
    other.id,
  ]);
  await play.tell(new EquipOffAllEvent({ heroPid: other.id }));
  expectTheSame();
});

test('ten swords and some stones feed a piece, and cost what the client says', async () => {
  gain(player, '[equip:1111:10]');
  await play.ask(RmList.WAR_TIME);
  // The first sword is worn by a hero since the test before, so the bag holds just the ten new
  // ones: a target, one to lock and eight to feed.
  const [target, locked, ...fodder] = mine().bagEquipList.filter(({ itemId }) => itemId === 1111);
  await play.tell(new EquipSuoEvent({ id: locked!.id, lockState: 1 }));
  mine().xuanzhEquipIds.push(...fodder.map(({ id }) => id));
  mine().upEquip2(target!, 201);
  mine().xuanzhNum[201] = 2;
  mine().xuanzhEquipIds1.push(201);
  const copper = count(player, 'copper');
  // Both ends start from the same amount, so the difference measured after feeding is the price
  // that was paid.
  RoleData.instance.copper = copper;
  const cost = mine().getCopperCos();
  // Cost and level are worked out while the fodder is still chosen; they are the client's forecast
  // for what the server will do.
  const level = mine().upEquip1(target!, mine().fodderExp);
  const stones = BagData.instance.getCount(201);
  await play.tell(new EquipUpEvent({ equiptPid: target!.id, heroPid: 0, pengulEuqips: mine().getuseId() }));
  expect(mine().getEquip(target!.id)?.enhanceLv).toBe(level);
  expect([copper - RoleData.instance.copper, stones - BagData.instance.getCount(201)]).toEqual([cost, 2]);
  expectTheSame();
  // The server refuses locked pieces.
  mine().forgetFodder();
  // Put into the choice by hand, so that the request really names a locked piece and the server
  // has to refuse it.
  mine().xuanzhEquipIds.push(locked!.id);
  await play.tell(new EquipUpEvent({ equiptPid: target!.id, heroPid: 0, pengulEuqips: mine().getuseId() }));
  expect(mine().getEquip(locked!.id)).toBeDefined();
  expectTheSame();
});

function tap(part: DisplayObject): void {
  const { x, y } = part.toStage(part.width / 2, part.height / 2);
  Common.stage.stage?.touchBegin(0, x, y);
  Common.stage.stage?.touchEnd(0, x, y);
}

describe('the screen that feeds a piece', () => {
  const screen = () => EquipPanel1.instance;
  const level = () => mine().getEquip(target)?.enhanceLv;
  const setCopper = (copper: number) => {
    // The server has no setter here, so the surplus is spent: with 500 in hand, `setCopper(30)`
    // spends 470. The player must hold at least the wanted amount.
    spend(player, `[copper:0:${count(player, 'copper') - copper}]`);
    RoleData.instance.copper = copper;
  };
  let target = 0;

  beforeAll(async () => {
    // Otherwise the screen would ask before it feeds pieces that were raised.
    mine().saveValue = [];
    gain(player, '[equip:1211:1];[item:201:50]');
    await play.ask(RmList.WAR_TIME);
    const spear = mine().bagEquipList.find(({ itemId }) => itemId === SPEAR)!;
    // The id is kept rather than the piece, and `level` looks the piece up again at each call.
    target = spear.id;
    await play.tell(new EquipOnEvent({ equiptPid: target, heroPid: heroOf(GENERAL).id }));
    screen().show(mine().getEquip(target)!, heroOf(GENERAL).id);
  });

  test('two taps in a row feed once, and the pieces that were fed are gone', async () => {
    const request = vi.spyOn(Common.service, 'request');
    const news: Parameters<Player['push']>[] = [];
    // Holds the server's pushes back in `news`, so that the screen has to manage with the answer
    // alone until they are sent on below.
    const push = vi.spyOn(player, 'push').mockImplementation((...one) => void news.push(one));
    screen().btn0.emit('tap');
    expect(mine().hasFodder).toBe(true);
    const before = level()!;
    // Emptied before the first tap and after each one, so that an entry in this list cannot be
    // what stops the second request.
    SocketService.cdtimeList.clear();
    for (let i = 0; i < 2; i++) {
      screen().btn1.emit('tap');
      SocketService.cdtimeList.clear();
    }
    await play.ask(RmList.WAR_TIME);
    expect(request.mock.calls.filter(([{ command }]) => command === RmList.EQUIP_UP)).toHaveLength(1);
    // The choice is gone and the level has risen although the pushes are still held back.
    expect([mine().hasFodder, level()! > before]).toEqual([false, true]);
    clock.run(1500);
    // The push about the pieces that were fed arrives late.
    push.mockRestore();
    for (const [command, data] of news) player.push(command, data);
    await play.ask(RmList.WAR_TIME);
    clock.run(100);
    expect(screen().btn0.visible).toBe(true);
    const offered = screen().list.collection?.source.length;
    // The list on the screen must be as long as a fresh count of what can be fed, so pieces that
    // are gone may not linger in it.
    expect(offered).toBe(equipMeal.all(mine().getEquip(target)!).length);
    expectTheSame();
  });

  test('with too little copper the price is red, nothing is sent, and the choice stays', async () => {
    gain(player, '[equip:1111:4]');
    await play.ask(RmList.WAR_TIME);
    setCopper(30);
    screen().show(mine().getEquip(target)!, heroOf(GENERAL).id);
    clock.run(500);
    const swords = screen()
      .list.cellsOf(EquipBtnRender2)
      .filter(({ vo }) => vo?.itemId === 1111);
    // The copper is enough for each sword, but not for all together.
    for (const sword of swords.slice(0, 3)) tap(sword);
    const told = vi.spyOn(ErrorCode, 'addCode');
    const before = level();
    screen().btn1.emit('tap');
    // Gives a request that was sent by mistake the time to change the level, which the last check
    // would notice.
    await play.ask(RmList.WAR_TIME);
    expect(told).toHaveBeenCalledWith(Refusal.tooLittleCopper);
    expect([mine().xuanzhEquipIds.length, screen().cost.color, level()]).toEqual([3, tint.bad, before]);
  });
});

test('pieces that were used up while the connection was lost are gone after the next login', async () => {
  // Changes the server's list directly and without a push, so the client still believes in three
  // pieces that are gone. The full list sent at login has to correct that.
  equipment(player).splice(0, 3);
  EquipData.instance.renew();
  await play.login();
  await play.ask(RmList.WAR_TIME);
  expectTheSame();
});

test('prices can be paid with equipment, and a price that lists a thing twice takes it twice', async () => {
  const pieces = () => equipment(player).filter(({ itemId }) => itemId === SWORD);
  gain(player, `[equip:${SWORD}:4];[item:210:3]`);
  const before = pieces();
  // This is the server's own piece, not a copy. With the most experience spent on it, it is the
  // last that a price would take, so it must survive the purchase of three swords.
  before[0]!.enhanceLv = 9;
  await play.value('WAR_SHOPEXCHANGE', { shopId: 9, goodsId: 902, num: 1 });
  expect([pieces().length, pieces()[0]]).toEqual([before.length - 3, before[0]]);
  const held = count(player, 'item', 210);
  // Either part could be paid alone, but together they ask for one more than is held: with 3 in
  // the bag, 3 and 1 make 4. The refusal must come before anything is taken.
  expect(() => spend(player, `[item:210:${held}];[item:210:1]`)).toThrow();
  expect(count(player, 'item', 210)).toBe(held);
});

test('a piece that a request names twice is neither fed nor taken apart twice', async () => {
  gain(player, `[equip:${SWORD}:2]`);
  // New pieces are added at the end of the list, so the last two are the ones just gained.
  const [piece, other] = equipment(player).slice(-2);
  const { id } = piece!;
  const before = [count(player, 'copper'), equipment(player).length];
  // An entry holds the id, 0 for a piece or 1 for an item, and the count.
  const pengulEuqips = [id, id].map((one) => [one, 0, 1]);
  expect((await play.ask(RmList.WAR_FORGEFENJ, { type: 'equip', resolvePids: [id, id] }))[0]).toBe(false);
  expect((await play.ask(RmList.EQUIP_UP, { equiptPid: other!.id, pengulEuqips }))[0]).toBe(false);
  expect([count(player, 'copper'), equipment(player).length]).toEqual(before);
  // Named once, the same piece is accepted, so it was the repetition that made the server refuse
  // to take it apart above.
  await play.value('WAR_FORGEFENJ', { type: 'equip', resolvePids: [id] });
});
