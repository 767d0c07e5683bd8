/*
 * Plays the tower against the sandbox server, with one game and one ChinaHdData shared by the
 * tests. Their order matters: the first sets levels by hand, the second loads the real floor, and
 * the third needs that floor and then ends the event.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { endActivity } from '../../../../sandbox/server/activities';
import { players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { useTables } from '../../../../sandbox/tables/useTables';
import type { OfferEvent } from '../../../activity/offers/kinds';
import { features } from '../../../app/install';
import { Constants } from '../../../core/Constants';
import { setFeatures } from '../../../core/features';
import { isListed, pagesOf } from '../../../ui/window/HubPageVo';
import { ChinaHdController } from './ChinaHdController';
import { ChinaHdData, EVENT } from './ChinaHdData';
import { ChinaHdEvent, ChinaHdFPZEvent, ChinaHdRWEvent } from './ChinaHdEvents';
import { ChinaRender } from './ChinaRender';

const tower = ChinaHdData.instance;
let game: TestGame;

beforeAll(async () => {
  useTables();
  setFeatures(features);
  game = await TestGame.start();
  await game.enter('veteran');
  // Normally the window's module does this when it is created. No window opens here, so without
  // this line the events would reach no command.
  ChinaHdController.listen();
});
afterAll(() => game.stop());

test("the floors around the player's are shown, and the last ones when the tower is cleared", () => {
  for (const [level, floors] of [
    [1, [1, 5]],
    [5, [1, 5]],
    [6, [6, 10]],
    [51, [46, 50]],
  ] as const) {
    // Level 5 still belongs to the first group and 6 opens the next. Level 51 is one above the
    // top, so the last group stays.
    tower.level = level;
    expect([tower.floors[0], tower.floors[4]], `at floor ${level}`).toEqual(floors);
  }
});

test('turning a card shows its face, and sweeps bring rewards until the attempts are used up', async () => {
  await game.tell(new ChinaHdEvent());
  expect([tower.level, tower.fristVo?.rank]).toEqual([23, 1]);
  await game.tell(new ChinaHdFPZEvent());
  expect(tower.pzNum).toBeGreaterThan(0);
  // Two requests more than there are attempts: the refused ones must add no reward.
  for (let i = 0; i < 7; i++) await game.tell(new ChinaHdRWEvent());
  // There are five attempts a day.
  expect(tower.rewardList).toHaveLength(5);
});

test('after the event no floor can be fought, but the shop still takes the remaining coins', async () => {
  const floor = Object.assign(new ChinaRender(), { data: tower.level });
  expect(floor.mark.visible).toBe(true);
  const coins = tower.hd_gold1;
  endActivity(players.of('veteran')[0]!, EVENT.activity);
  await game.settle();
  // Assigning data draws the cell again, even with the same number, and only then does it read
  // that the event is over.
  floor.data = tower.level;
  expect(floor.mark.visible).toBe(false);
  const pages = pagesOf(Constants.UI_ID_CHINAHUODONG);
  expect(pages.map(isListed)).toEqual([true, true]);
  const shop = pages.find(({ tab }) => tab === 1) as OfferEvent;
  expect(shop.offers!(EVENT.activity)).not.toEqual([]);
  // The purchase goes to the server after the end of the event, and the smaller balance shows that
  // it was accepted.
  await game.value('WAR_SHOPEXCHANGE', { shopId: 54, goodsId: 54006, num: 1 });
  expect(tower.hd_gold1).toBeLessThan(coins);
});
