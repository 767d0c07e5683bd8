/*
 * Plays the idle earnings through the client and server together: events go out from the client,
 * and the results are read from its role data and panels. One game and one player serve all the
 * tests, so chest, gold and attempts carry over from test to test. The server clock is moved by
 * hand, and each step waits for the server's answer before anything is checked.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { dispatch } from '../../../src/core/mvc/MvcEventDispatcher';
import { RmList } from '../../../src/core/net/RmList';
import { clock } from '../../../src/engine';
import { RoleData } from '../../../src/heroes/RoleData';
import { GuajiRwPanel } from '../../../src/mainscreen/idle/GuajiRwPanel';
import {
  OffLineRewardEvent1,
  OffLineRewardEvent2,
  QuickFightEvent,
} from '../../../src/mainscreen/idle/IdleEvents';
import { QuickFightPanel } from '../../../src/mainscreen/idle/QuickFightPanel';
import { ShowRwPanel } from '../../../src/ui/popups/ShowRwPanel';
import { VipData } from '../../../src/ui/tries/VipData';
import { letPass } from '../clock';
import { count } from '../goods';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

let play: TestGame;
let player: Player;
const role = RoleData.instance;

/** Waits until the server has answered all earlier requests. */
const answered = () => play.ask(RmList.WAR_TIME);
const tell = async (event: OffLineRewardEvent1 | OffLineRewardEvent2 | QuickFightEvent) => {
  dispatch(event);
  await answered();
};

beforeAll(async () => {
  play = await TestGame.start();
  await play.login();
  await answered();
  player = players.of('test')[0]!;
});

afterAll(() => play.stop());

test('the chest fills by the hour up to its limit, and a claim empties it into the bag', async () => {
  letPass({ minutes: 60 });
  await tell(new OffLineRewardEvent2());
  expect(GuajiRwPanel.instance.stage).toBeTruthy();
  // A new player's chest already holds forty minutes.
  expect(Math.round(role.offlineTime / 60)).toBe(100);
  // In 100 minutes the book, at one every 30 minutes, comes to 3, while the invitation, at one
  // every 240, rounds down to 0 and is left out.
  expect(role.offlineReward).toBe('[lord_exp:0:700];[copper:0:1200];[hero_exp:0:200];[item:112:3]');
  letPass({ minutes: 24 * 60 });
  await tell(new OffLineRewardEvent2(false));
  expect(role.offlineTime).toBe(12 * 3600);

  const before = { copper: count(player, 'copper'), level: player.level };
  await tell(new OffLineRewardEvent1());
  // Twelve hours at 12 copper a minute, or 720 an hour; the rest of the day is lost to the limit.
  expect(role.copper).toBe(before.copper + 12 * 720);
  expect(player.level).toBeGreaterThan(before.level);
  // After 720 minutes the invitation counts too, so there are five rewards instead of four.
  expect(ShowRwPanel.instance.reward).toHaveLength(5);
  expect([role.offlineReward, role.offlineTime]).toEqual(['', 0]);
  clock.run(1000);
  expect(GuajiRwPanel.instance.stage).toBeNull();
});

test('quick fights get dearer until none is left', async () => {
  const prices: number[] = [];
  QuickFightPanel.instance.show();
  await answered();
  for (let i = 0; i < 3; i++) {
    const before = role.gold;
    await tell(new QuickFightEvent(1));
    prices.push(before - role.gold);
  }
  // The server asks price + used * price_add, so each further fight costs 20 more.
  expect(prices.slice(1)).toEqual([40, 60]);
  VipData.instance.timesList[7] = undefined;
  const { gold, copper } = role;
  await tell(new QuickFightEvent(1));
  expect([role.gold, role.copper]).toEqual([gold, copper]);
  expect(QuickFightPanel.instance.stage).toBeNull();
});

test('at login the player is told what experience the time away has brought', async () => {
  // Claiming sets both `since` and `seen` to now, so the login right after falls under the
  // five-minute threshold and brings no message.
  await tell(new OffLineRewardEvent1());
  role.offlineReward1 = '';
  await play.login();
  await answered();
  expect(role.offlineReward1).toBe('');

  letPass({ minutes: 120 });
  await play.login();
  await answered();
  // The captured number is the total for all 120 minutes. It matches the login message because
  // chest and absence began together.
  const [, perMinute] = /\[lord_exp:0:(\d+)\]/.exec(role.offlineReward)!;
  expect(role.offlineReward1).toBe(`[lord_exp:0:${perMinute}]`);
  expect(role.offlineTime1 / 60_000).toBeCloseTo(120, 0);
});
