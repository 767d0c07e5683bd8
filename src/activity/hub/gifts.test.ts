/*
 * Runs the page of the seven days' gifts against the sandbox server. Both tests share one login
 * and one page, and their order matters: the second expects the gift that the first has claimed.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { letPass } from '../../../sandbox/server/clock';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { RmList } from '../../core/net/RmList';
import { clock, Stage, TouchInput } from '../../engine';
import { ActivityData, Gift } from '../ActivityData';
import { Active1 } from './Active1';
import { Active1Render } from './Active1Render';
import { hubEvents } from './events';

/**
 * Relies on the gifts being the last row of `hubEvents`; a row added after it would give the page
 * another event.
 */
const page = new Active1(hubEvents.at(-1)!);
const activities = ActivityData.instance;
let game: TestGame;

/**
 * Waits for one round trip to the server, then advances the engine's clock far enough for the
 * page's delayed scroll of 60 ms.
 */
async function settle(): Promise<void> {
  await game.ask(RmList.WAR_TIME);
  clock.run(500);
}

/**
 * The day that comes next also gives an empty string, which is why the first test asks `giftState`
 * about it.
 */
const marks = () =>
  page.list
    .cellsOf(Active1Render)
    .map((day) => (day.lq.visible ? 'claimed' : day.lq1.visible ? 'waits' : ''));

beforeAll(async () => {
  useTables();
  const stage = new Stage();
  Common.stage = stage;
  stage.addChild(Common.uiLayer);
  game = await TestGame.start();
  await game.login('gifts');
  stage.addChild(page);
});
afterAll(() => game.stop());

test('the claimed day is marked, even if another day is selected when the reply arrives', async () => {
  page.create();
  await settle();
  expect(marks()).toEqual(['waits', '', '', '', '', '', '']);
  expect(activities.giftState(1)).toBe(Gift.next);
  page.btn.emit('tap');
  // Selects the third day before the reply to the claim is awaited. The claim was already
  // dispatched for the first day.
  page.list.emit(new TouchInput('tap', page.list.cellsOf(Active1Render)[2]!, 0, 0, 0));
  await settle();
  expect(marks()[0]).toBe('claimed');
  expect(activities.signGiftReward).toEqual([1100]);
  expect(page.day.text).toBe(activities.gifts[2]!.name);
});

test('the next gift can be claimed on the next day', async () => {
  letPass({ days: 1 });
  // `create` drops the day selected in the first test, so the button now belongs to the second
  // day, the first one unclaimed.
  page.create();
  await settle();
  expect(marks().slice(0, 3)).toEqual(['claimed', 'waits', '']);
  expect(page.btn.enabled).toBe(true);
});
