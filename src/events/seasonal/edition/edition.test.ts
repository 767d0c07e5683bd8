/*
 * Checks the edition's pack pages against a test server: which packs they list, which can be
 * bought, and what happens when an event restarts. Pages are found by their index in `hubPages`,
 * so moving an entry there breaks these tests. The last test calls the shop's code directly and
 * needs no reply.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { command } from '../../../../sandbox/server/console';
import { players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import { ActivityData } from '../../../activity/ActivityData';
import type { OfferEvent } from '../../../activity/offers/kinds';
import { Can, type Offer } from '../../../activity/offers/Offer';
import { features } from '../../../app/install';
import { BagUseData } from '../../../bag/inventory/BagUseData';
import { setFeatures } from '../../../core/features';
import { RoleData } from '../../../heroes/RoleData';
import { goodsCame } from '../../../shop/goodsCame';
import { ShopController } from '../../../shop/ShopController';
import { ShopDefinition } from '../../../shop/ShopDefinition';
import { ShopExchangeInfoEvent } from '../../../shop/ShopEvents';
import { feature } from './feature';

let game: TestGame;

beforeAll(async () => {
  useTables();
  setFeatures(features);
  game = await TestGame.start();
  await game.login('packer');
  ShopController.listen();
  const [player] = players.of('packer');
  // The pages need running events, so each one is started for this player through the server's
  // console.
  for (const event of [57, 58, 59, 60, 2044]) command(player!, `activity|${event}`);
});
afterAll(() => game.stop());

/** The offers of an event's page, after its shop has replied. */
async function offersOf(place: number, activity: number): Promise<readonly Offer[]> {
  // The cast reaches `ask`, `offers` and `sections`, which the builders of the pages add.
  const page = feature.hubPages![place] as unknown as OfferEvent;
  page.ask?.(activity);
  await game.settle();
  // A page split into sections has no `offers` of its own, so those of its sections are joined.
  return page.offers?.(activity) ?? page.sections!().flatMap(({ offers }) => offers?.(activity) ?? []);
}

test('packs are sold by group, by level and by day, and packs of the same place share a limit', async () => {
  expect((await offersOf(0, 57)).map(({ id }) => id)).toEqual([57001, 57002, 57003]);

  // At level 35 three packs are unlocked. The fourth is the next one and waits, and packs beyond
  // it are not listed.
  RoleData.instance.level = 35;
  const byLevel = (await offersOf(1, 58)).map(({ can }) => can);
  expect(byLevel).toEqual([Can.exchange, Can.exchange, Can.exchange, Can.wait]);

  expect(await offersOf(3, 59)).not.toHaveLength(0);
  const days = (feature.hubPages![3] as unknown as OfferEvent).sections!();
  // The first locked section has index 1, so only the first day is open.
  expect(days.findIndex(({ locked }) => locked)).toBe(1);

  const places = await offersOf(4, 2044);
  expect(places).toHaveLength(3);
  // Switches the first place to its other pack, which has the next id. The page must still show
  // that choice when its offers are read again.
  places[0]!.other!();
  expect((await offersOf(4, 2044))[0]!.id).toBe(places[0]!.id + 1);
});

// Removing the entry makes the event look ended before the console starts it again. The offers are
// then read directly, because `offersOf` would ask the shop once more and hide a loss of its
// stored data.
test('packs stay on the page when their event starts again', async () => {
  const { length } = await offersOf(1, 58);
  delete ActivityData.instance.actList[58];
  command(players.of('packer')[0]!, 'activity|58');
  await game.settle();
  const { offers } = feature.hubPages![1] as unknown as OfferEvent;
  expect(offers!(58)).toHaveLength(length);
});

test('items bought in event shops fly into the bag', () => {
  // The replacement counts the calls and keeps the animation from running. It is cleared for each
  // shop, so every shop must cause exactly one call.
  const flown = vi.spyOn(BagUseData.instance, 'getRewardFromBack').mockImplementation(() => {});
  for (const shop of [17, 57, 58, 59, 60, 2035, 2044, 2060]) {
    const [goods] = ShopDefinition.instance.getShopBuyType(shop);
    flown.mockClear();
    goodsCame(new ShopExchangeInfoEvent(shop, goods!.id, 1), undefined);
    expect(flown.mock.calls, `shop ${shop}`).toHaveLength(1);
  }
});
