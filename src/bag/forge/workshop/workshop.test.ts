/*
 * Plays the workshop's pages against a sandbox server that runs in the same process, and compares
 * the client's data with the server's record of the player. A typical test opens a page, chooses
 * pieces, notes the preview and the goods held, taps the button, lets the game settle and counts
 * again. The tests share one game and one player, so what one test spends is gone for those after
 * it. The last one even empties the client's list of heroes.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { pieceOf } from '../../../../sandbox/server/bag/equipment';
import { count, gain } from '../../../../sandbox/server/goods';
import { type Player, players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { LifeStarData } from '../../../bonds/stars/LifeStarData';
import type { LifeStarVo } from '../../../bonds/stars/LifeStarDefinition';
import { Common } from '../../../core/Common';
import { HeroVo } from '../../../heroes/HeroVo';
import { RoleData } from '../../../heroes/RoleData';
import type { UIComponent } from '../../../ui/managers/UIComponent';
import { EquipData } from '../../equipment/EquipData';
import type { EquipVo } from '../../equipment/EquipDefinition';
import { type Given, Gives } from '../GivenVo';
import { LianLuData } from '../LianLuData';
import { LianLuCHSPanel } from './LianLuCHSPanel';
import { LianLuChoosePanel } from './LianLuChoosePanel';
import { LianLuFJPanel } from './LianLuFJPanel';
import { LianLuHChPanel } from './LianLuHChPanel';
import { idOf, Kind, Mode } from './WorkshopData';

let game: TestGame;
let player: Player;

const forge = () => LianLuData.instance;
/**
 * Clears the layer first, so one page is open at a time. The kind is set before `create` runs, so
 * that the page already finds it there.
 */
function open<T extends UIComponent>(Page: new () => T, kind = Kind.equipment): T {
  Common.uiLayer.removeChildren();
  const page = Common.uiLayer.addChild(new Page());
  forge().anNiu = kind;
  page.create();
  return page;
}
/** How much the player has of each thing in a preview. */
const held = (given: Given[]) =>
  given.map(([kind, key]) =>
    kind === Gives.item ? count(player, 'item', Number(key)) : count(player, String(key)),
  );
/**
 * Read anew on each call, so that a count taken after a tap sees the current list.
 */
const bag = () => EquipData.instance.bagEquipList;

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('veteran');
  player = players.of('veteran')[0]!;
  // The client's gold is set to the server's count, since the tests read prices on one side and
  // payments on the other.
  RoleData.instance.gold = count(player, 'gold');
  await game.settle(1);
});
afterAll(() => game.stop());

test('taking equipment apart pays what the preview shows, and never offers locked pieces', async () => {
  const page = open(LianLuFJPanel);
  // The page opens with eight pieces already chosen, none of them enhanced above level 1.
  expect([forge().list2.length, forge().list2.some(({ enhanceLv }) => enhanceLv > 1)]).toEqual([8, false]);
  LianLuChoosePanel.instance.show();
  expect(
    forge()
      .candidates()
      .some((one) => (one as EquipVo).lockState),
  ).toBe(false);
  const raised = bag().filter(({ enhanceLv, lockState }) => enhanceLv > 1 && !lockState);
  // This choice replaces the eight from the opening, which is why the bag shrinks by 2 at the end
  // and not by 10.
  forge().choose(raised.slice(0, 2));
  const promised = forge().preview();
  expect(promised.map(([, key]) => key)).toEqual(['iron', 201]);
  // Both values must be taken before the tap, which changes them.
  const [before, pieces] = [held(promised), bag().length];
  page.btn.emit('tap');
  await game.settle(1);
  // Compares entry by entry: with 100 iron before and 30 promised, the player must hold 130.
  expect(held(promised)).toEqual(promised.map(([, , amount], i) => before[i]! + amount));
  expect(bag().length).toBe(pieces - 2);
});

test('resetting a piece costs gold, gives back what was spent, and leaves client and server with the same piece', async () => {
  const page = open(LianLuCHSPanel);
  const [piece] = forge().candidates() as EquipVo[];
  expect(
    forge()
      .candidates()
      .every((one) => (one as EquipVo).enhanceLv > 1),
  ).toBe(true);
  forge().choose([piece!]);
  // The order of the preview matters: first the piece itself, then the stones that come back.
  const [itself, stones] = forge().preview();
  expect(itself).toEqual([Gives.equipment, piece!.itemId, 1]);
  const [gold, before] = [count(player, 'gold'), held([stones!])];
  const price = Number(page.num.text);
  // Only the client is one gold short here; the server still has enough. Unchanged gold on the
  // server therefore shows that the client held the request back.
  RoleData.instance.gold = price - 1;
  page.btn.emit('tap');
  await game.settle(1);
  expect(count(player, 'gold')).toBe(gold);
  RoleData.instance.gold = gold;
  page.btn.emit('tap');
  await game.settle(1);
  expect([count(player, 'gold'), held([stones!])]).toEqual([gold - price, [before[0]! + stones![2]]]);
  // The first level comes from the client's data and the second from the server's, so a reset that
  // reaches just one side fails.
  expect([EquipData.instance.getEquip(piece!.id)?.enhanceLv, pieceOf(player, piece!.id).enhanceLv]).toEqual([
    1, 1,
  ]);
  // A successful reset also empties the choice.
  expect(forge().chosen()).toEqual([]);
});

test('blueprints and pets are taken apart with all their copies, and pay what the preview shows', async () => {
  const page = open(LianLuFJPanel, Kind.blueprint);
  // The page stays open while the kind changes beneath it, so the button must act on the current
  // kind and not on the one at opening.
  for (const kind of [Kind.blueprint, Kind.pet]) {
    forge().anNiu = kind;
    // Single copies would not show whether a whole stack is taken, so only stacks of two or more
    // count.
    const many = forge()
      .candidates()
      .filter((one) => 'num' in one && one.num > 1);
    forge().choose(many.slice(0, 2));
    const promised = forge().preview();
    const before = held(promised);
    expect(many.length).toBeGreaterThan(1);
    page.btn.emit('tap');
    await game.settle(1);
    expect(held(promised)).toEqual(promised.map(([, , amount], i) => before[i]! + amount));
    // If just one copy had gone, the stack would still be among the candidates.
    expect(forge().candidates().map(idOf)).not.toContain(idOf(many[0]!));
  }
});

test('a raised life star can be reset', async () => {
  const page = open(LianLuCHSPanel, Kind.lifeStar);
  const [star] = forge().candidates() as LifeStarVo[];
  forge().choose([star!]);
  expect(forge().preview()).toEqual([[Gives.lifeStar, star!.itemId, 1]]);
  const [gold, price] = [count(player, 'gold'), Number(page.num.text)];
  page.btn.emit('tap');
  await game.settle(1);
  // Without the check for a price above 0, a free reset would pass the comparison of gold too.
  expect([price > 0, count(player, 'gold')]).toEqual([true, gold - price]);
  expect(LifeStarData.instance.getVo(star!.id)?.level).toBe(1);
});

test('a failed synthesis changes nothing; a successful one keeps the hero and the level of the piece', async () => {
  // Takes a worn piece that has a next stage, because the test also checks that its wearer stays
  // the same.
  const piece = EquipData.instance.onEquipList.find((one) => forge().getNext(one))!;
  forge().roleVo = Object.assign(new HeroVo(), { id: piece.belongPid });
  const page = open(LianLuHChPanel);
  // `anNiu2` counts from 0 and `type` from 1, so a piece of type 3 is place 2.
  forge().anNiu2 = piece.type - 1;
  const { cast_id, enhanceLv, belongPid } = piece;
  // Gives the table id on the client, the same on the server, then the level and the wearer on the
  // client.
  const now = () => {
    const { itemId, ...one } = EquipData.instance.getEquip(piece.id)!;
    return [itemId, pieceOf(player, piece.id).itemId, one.enhanceLv, one.belongPid];
  };
  // The goods are added on the server, so the game has to settle before the client can know of
  // them.
  gain(player, '[item:117:500]');
  await game.settle(1);
  // The server shares this process, so the mock decides its draw too: 0.999 makes the synthesis
  // fail, 0 makes it succeed.
  const chance = vi.spyOn(Math, 'random').mockReturnValue(0.999);
  page.btn.emit('tap');
  await game.settle(1);
  expect(now()).toEqual([piece.itemId, piece.itemId, enhanceLv, belongPid]);
  chance.mockReturnValue(0);
  page.btn.emit('tap');
  await game.settle(1);
  expect(now()).toEqual([cast_id, cast_id, enhanceLv, belongPid]);
  // Gives later tests their real random numbers back.
  chance.mockRestore();
});

test('each mode offers the right heroes', () => {
  // The defaults describe a plain hero; `more` overrides just what a case is about.
  const hero = (id: number, more: Partial<HeroVo>) =>
    Object.assign(new HeroVo(), { id, heroId: id, quality: 3, level: 1, star: 1, ...more });
  const role = RoleData.instance;
  role.heroList.length = 0;
  const all = [
    hero(1, {}),
    hero(2, { level: 5 }),
    hero(3, { defCity: 4, level: 9 }),
    hero(4, { quality: 6 }),
    hero(5, { quality: 6, star: 3 }),
  ];
  for (const one of all) role.addHero(one);
  role.update++;
  forge().choose([]);
  const offered = [Mode.decompose, Mode.rebirth, Mode.conversion].map((mode) => {
    Object.assign(forge(), { anNiu: Kind.hero, anNiu1: mode });
    return forge().candidates().map(idOf);
  });
  // Hero 3 appears nowhere despite level 9, as `defCity` is set. Rebirth takes hero 2 for the
  // level and hero 5 for the stars. Conversion takes hero 4, but not hero 5, which has the same
  // quality and 3 stars.
  expect(offered).toEqual([[1, 2, 4, 5], [2, 5], [4]]);
});
