/*
 * Tests the withdrawal rules, the requests against the sandbox server and the order of the popups.
 * The tests share one game and one VeskerData. `withDays` overwrites part of that state directly,
 * so the test with requests first asks the server for the state before it compares anything.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { command } from '../../../../sandbox/server/console';
import { players } from '../../../../sandbox/server/Player';
import { TestGame } from '../../../../sandbox/server/testGame';
import { Common } from '../../../core/Common';
import type { Component } from '../../../engine';
import { VeskerController } from './VeskerController';
import { TOO_LITTLE, VeskerData } from './VeskerData';
import { VeskerEvent, VeskerEvent1, VeskerFlEvent, VeskerTxEvent, VeskerTxEvent1 } from './VeskerEvents';
import { VeskerModule } from './VeskerModule';
import { VeskerPanel } from './VeskerPanel';

const state = () => VeskerData.instance;
let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.login('packets');
  // The tests send events before any window exists, and otherwise it is the constructor of
  // VeskerModule that calls this.
  VeskerController.listen();
});
afterAll(() => game.stop());

/**
 * Replaces the state and returns the verdict. The default campaign stage is high enough for each
 * case in the table that expects a withdrawal.
 */
const withDays = (days: number, cents: number, paid: Record<number, number>, campaign = 100) => {
  const qdaoDays = Array.from({ length: days }, (_, i) => i + 1);
  Object.assign(state(), { qdaoDays, qianNum: cents, qianList: paid, day1: days });
  return state().withdrawal(campaign);
};

test('a withdrawal pays the current stage and all unpaid earlier ones', () => {
  // Two signed days are beyond the first bound of 1 but within 3, so the second stage is current
  // and 50 + 100 = 150 is due: 149 is too little. Four days make the last stage current, with 650
  // due. If the first stage is already paid, three days need only 100.
  const short = { can: false, why: TOO_LITTLE };
  // The stages need 50, 100 and 500, and end after 1, 3 and 7 signed days.
  for (const [days, cents, paid, expected] of [
    [1, 50, {}, { can: true }],
    [1, 49, {}, short],
    [1, 900, { 1: 1 }, short],
    [2, 149, {}, short],
    [2, 150, {}, { can: true }],
    [3, 100, { 1: 1 }, { can: true }],
    [4, 649, {}, short],
    [7, 650, {}, { can: true }],
    [5, 900, { 2: 1 }, { can: false }],
    [7, 900, { 1: 1, 2: 1, 3: 1 }, { can: false }],
  ] as const)
    expect(withDays(days, cents, paid), `${days} days, ${cents}, ${JSON.stringify(paid)}`).toEqual(expected);
  // The money suffices in both cases, so only the campaign stage decides: 19 is refused with a
  // text, 20 is enough.
  expect(withDays(1, 50, {}, 19)).toEqual({ can: false, text: 1007628 });
  expect(withDays(1, 50, {}, 20)).toEqual({ can: true });
});

test('a day is signed, its money is paid out, and a refused withdrawal changes nothing', async () => {
  const [player] = players.of('packets');
  command(player!, 'activity|2062');
  command(player!, 'activity|2063');
  player!.dungeonId = 90;
  await game.tell(new VeskerEvent());
  expect(state()).toMatchObject({ day1: 1, qianNum: 0, isClosed: true });
  await game.tell(new VeskerEvent1());
  await game.tell(new VeskerEvent());
  expect(state()).toMatchObject({ qdaoDays: [1], qianNum: 50, isClosed: false });
  await game.tell(new VeskerTxEvent());
  expect(state()).toMatchObject({ qianNum: 0, qianList: { 1: 1 } });
  // Dispatched directly, without the check that the sign-in page makes before it sends this event.
  // The balance and the paid stages must stay as they were.
  await game.tell(new VeskerTxEvent());
  expect(state()).toMatchObject({ qianNum: 0, qianList: { 1: 1 } });
  await game.tell(new VeskerFlEvent());
  expect(state().welfareWaits).toBe(true);
  await game.tell(new VeskerTxEvent1({ num: 1 }));
  expect(state().welfareWaits).toBe(false);
});

test('when the window opens again by itself, an opened packet stays on top of it', () => {
  const [window, packet] = [VeskerModule.instance, VeskerPanel.instance];
  window.show();
  packet.show(50, 1);
  // The window is already open, so this call must only show the page again. Opening it anew would
  // put it in front of the packet.
  window.show();
  const place = (part: Component) => Common.stage.children.indexOf(part);
  expect(place(packet)).toBeGreaterThan(place(window));
});
