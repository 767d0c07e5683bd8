/*
 * Sends the client's pet requests to a running test game and compares the client's pet data with
 * the goods the server holds. One game and one player serve both tests, so the second test starts
 * from the pets that the first one raised and cannot run before it.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Constants } from '../../../src/core/Constants';
import { RmList } from '../../../src/core/net/RmList';
import { SocketService } from '../../../src/core/net/SocketService';
import { FunVo } from '../../../src/core/tables/FunVo';
import { ShenChongData } from '../../../src/gear/pets/ShenChongData';
import {
  ShenChongEvent,
  ShenChongJHEvent,
  ShenChongLvEvent,
  ShenChongPYEvent,
} from '../../../src/gear/pets/ShenChongEvents';
import type { ShenChongModule } from '../../../src/gear/pets/ShenChongModule';
import { RoleData } from '../../../src/heroes/RoleData';
import { PowerChange1 } from '../../../src/ui/prompts/PowerChange';
import { count, gain } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

const FOX = 3003;
const GROUP = [3002, FOX, 3007, 3008];

let play: TestGame;
let player: Player;
const pets = () => ShenChongData.instance;
/**
 * The level and enhance are undefined while the client does not know the pet, so one comparison
 * covers a missing pet as well as a raised one.
 */
const fox = () => {
  const { level, enhance } = pets().getShenchong(FOX) ?? {};
  return [level, enhance, pets().getCount(FOX)];
};

beforeAll(async () => {
  play = await TestGame.start();
  await play.login('pets');
  player = players.of('pets')[0]!;
});
afterAll(() => play.stop());

test('pets join, rise and are cultivated, which makes all heroes stronger; refusals change nothing', async () => {
  const praised = vi.spyOn(PowerChange1.instance, 'powerChange').mockImplementation(() => {});
  const power = () => RoleData.instance.heroList[0]!.fighting;
  await play.tell(new ShenChongEvent());
  await play.tell(new ShenChongJHEvent({ petId: FOX }));
  // The player owns no copy of the pet yet, so the join fails at the payment and no gain in
  // strength is announced.
  expect([fox(), praised.mock.calls.length]).toEqual([[undefined, undefined, 0], 0]);

  // One copy pays for the join and the other for level 1, while both items go into one
  // cultivation. The second request of each pair below therefore finds nothing to pay with.
  gain(player, `[pet:${FOX}:2];[item:1104:2]`);
  const before = power();
  await play.tell(new ShenChongJHEvent({ petId: FOX }));
  expect([fox(), power() > before]).toEqual([[0, 1, 1], true]);
  await play.tell(new ShenChongLvEvent({ petId: FOX }));
  await play.tell(new ShenChongLvEvent({ petId: FOX }));
  expect(fox()).toEqual([1, 1, 0]);
  await play.tell(new ShenChongPYEvent({ petId: FOX }));
  await play.tell(new ShenChongPYEvent({ petId: FOX }));
  expect([fox(), count(player, 'item', 1104)]).toEqual([[1, 2, 0], 0]);
  // Join, level and cultivation succeeded once each, and the three refused requests must not add a
  // call.
  expect(praised).toHaveBeenCalledTimes(3);
  expect(praised.mock.calls.every(([more]) => more > 0)).toBe(true);

  for (const petId of GROUP.filter((id) => id !== FOX)) {
    gain(player, `[pet:${petId}:1]`);
    await play.tell(new ShenChongJHEvent({ petId }));
  }
  // The other three join at level 0, so the lowest level in the group is 0 although the fox is at
  // 1.
  expect(pets().getGuWulv(2)).toBe(1);

  // When the client asks again, it gets what it already knows.
  const known = pets().shenChList.map((pet) => [pet.itemId, pet.level, pet.enhance]);
  await play.tell(new ShenChongEvent());
  expect(pets().shenChList.map((pet) => [pet.itemId, pet.level, pet.enhance])).toEqual(known);
});

test('the window shows the first pet, and two quick taps pay once', async () => {
  for (const gate of ['isOpen', 'checkCondition'] as const) vi.spyOn(FunVo, gate).mockReturnValue(true);
  gain(player, `[pet:${FOX}:9]`);
  const window = await play.open<ShenChongModule>(Constants.UI_ID_SHENCHONG, 2);
  await play.ask(RmList.WAR_TIME);
  expect([pets().anNiu2, pets().anNiu3, window.panel.lb1.visible]).toEqual([1, 1, true]);
  // The position counts from 1: FOX has index 1 in GROUP, which gives 2.
  Object.assign(pets(), { anNiu2: 2, anNiu3: GROUP.indexOf(FOX) + 1, update: pets().update + 1 });
  const [level, , copies] = fox();
  SocketService.cdtimeList.clear();
  window.panel.btn1.emit('tap');
  SocketService.cdtimeList.clear();
  window.panel.btn1.emit('tap');
  await play.ask(RmList.WAR_TIME);
  // The fox goes from level 1 with 9 copies to level 2 with 7. A second payment would change the
  // level or the copies further.
  expect(fox()).toEqual([Number(level) + 1, 2, Number(copies) - 2]);
});
