/*
 * Sends equipment actions through the client's own classes to a test server, then checks that both
 * sides hold the same pieces. An event goes to the dispatcher, a WAR_TIME request is awaited, and
 * the client's `EquipData` is compared with the server's list. The tests share one login and one
 * player and build on what earlier ones left: the second needs the spear that the first won and
 * put on, so they have to run in the order written.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { EquipController } from '../../src/bag/equipment/EquipController';
import { EquipData } from '../../src/bag/equipment/EquipData';
import {
  EquipOffAllEvent,
  EquipOnAllEvent,
  EquipOnEvent,
  EquipSuoEvent,
  EquipUpEvent,
} from '../../src/bag/equipment/EquipEvents';
import { BagData } from '../../src/bag/inventory/BagData';
import { Constants } from '../../src/core/Constants';
import type { MvcEvent } from '../../src/core/mvc/MvcEvent';
import { MvcEventDispatcher } from '../../src/core/mvc/MvcEventDispatcher';
import { RmList } from '../../src/core/net/RmList';
import { SocketService } from '../../src/core/net/SocketService';
import { RoleData } from '../../src/heroes/RoleData';
import { useTables } from '../tables/useTables';
import { equipment } from './equipment';
import { count, gain } from './goods';
import { type Player, players } from './Player';
import { TestGame } from './testGame';

const GENERAL = 203;
const OTHER_GENERAL = 209;
const SPEAR = 1211;

let play: TestGame;
let player: Player;
const mine = () => EquipData.instance;
/**
 * Takes the `heroId` of the constants above. Events and a piece's `belongPid` use the hero's own
 * `id` instead.
 */
const heroOf = (heroId: number) => RoleData.instance.getHeroByHeroId(heroId)!;

/**
 * Dispatching is not awaited, so a WAR_TIME request follows it, to let the server's answer arrive
 * before the checks run.
 */
async function send(event: MvcEvent, to: string = Constants.UI_ID_EQUIP): Promise<void> {
  SocketService.cdtimeList.clear();
  MvcEventDispatcher.dispatch(to, event);
  await play.ask(RmList.WAR_TIME);
}

/** What client and server know of the same pieces. */
function expectTheSame(): void {
  // Joining the fields into one string lets a plain sort line up both lists, so their order does
  // not matter.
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
  vi.spyOn(console, 'log').mockImplementation(() => {});
  useTables();
  play = await TestGame.start();
  EquipController.instance;
  await play.login();
  await play.ask(RmList.WAR_TIME);
  player = players.of('test')[0]!;
});

afterAll(() => play.stop());

test('what is won lies in the bag, and makes the hero stronger who wears it', async () => {
  gain(player, `[equip:${SPEAR}:1]`);
  await play.ask(RmList.WAR_TIME);
  expect(BagData.instance.getCount1(SPEAR)).toBe(1);
  const hero = heroOf(GENERAL);
  const before = hero.fighting;
  const best = mine().getBetterEquips(hero.id);
  expect(best).toHaveLength(4);
  await send(new EquipOnAllEvent(best, hero.id));
  expect(mine().getBetterEquips(hero.id)).toEqual([]);
  expect(heroOf(GENERAL).fighting).toBeGreaterThan(before);
  expectTheSame();
});

test('a piece taken from another hero leaves him the old one', async () => {
  const [spear] = mine().equipList.filter(({ itemId }) => itemId === SPEAR);
  const other = heroOf(OTHER_GENERAL);
  const sword = mine().bagEquipList.find(({ type }) => type === 1)!;
  await send(new EquipOnEvent(sword.id, other.id), Constants.CORE);
  // The first hero has worn the spear since the previous test. Taking it swaps the two pieces: the
  // sword put on a moment ago goes to that hero, not to the bag.
  await send(new EquipOnEvent(spear!.id, other.id), Constants.CORE);
  expect([mine().getEquip(sword.id)?.belongPid, mine().getEquip(spear!.id)?.belongPid]).toEqual([
    heroOf(GENERAL).id,
    other.id,
  ]);
  await send(new EquipOffAllEvent(other.id));
  expectTheSame();
});

test('ten swords and some stones feed a piece, and cost what the client says', async () => {
  gain(player, '[equip:1111:10]');
  await play.ask(RmList.WAR_TIME);
  const [target, locked, ...fodder] = mine().bagEquipList.filter(({ itemId }) => itemId === 1111);
  await send(new EquipSuoEvent(locked!.id, 1));
  mine().xuanzhEquipIds.push(...fodder.map(({ id }) => id));
  mine().upEquip2(target!, 201);
  mine().xuanzhNum[201] = 2;
  mine().xuanzhEquipIds1.push(201);
  const copper = count(player, 'copper');
  // The client starts from the server's count, so the drop measured below is what the server
  // charged.
  RoleData.instance.copper = copper;
  // Cost and level have to be read before the event, while the fodder still exists.
  const cost = mine().getCopperCos();
  const level = mine().upEquip1(target!, mine().fodderExp);
  const stones = BagData.instance.getCount(201);
  await send(new EquipUpEvent(target!.id, 0, []));
  expect(mine().getEquip(target!.id)?.enhanceLv).toBe(level);
  expect([copper - RoleData.instance.copper, stones - BagData.instance.getCount(201)]).toEqual([cost, 2]);
  expectTheSame();
  // The server does not take what is locked.
  mine().forgetFodder();
  mine().xuanzhEquipIds.push(locked!.id);
  await send(new EquipUpEvent(target!.id, 0, []));
  expect(mine().getEquip(locked!.id)).toBeDefined();
  expectTheSame();
});

test('what was used up while the connection was lost is gone after the next login', async () => {
  // Changes the server's own list without telling the client. As the client forgets its pieces
  // too, the login has to bring the complete list.
  equipment(player).splice(0, 3);
  EquipData.instance.forget();
  await play.login();
  await play.ask(RmList.WAR_TIME);
  expectTheSame();
});
