/*
 * Checks that the client recovers by itself when the line breaks between a request and its answer.
 * `loseAnswerTo` sends the request and cuts the line, and `comes` then drives the client's clock
 * until the expected state is there. Both tests play on with the veteran who enters at the start.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { dispatch } from '../../src/core/mvc/MvcEventDispatcher';
import { clock } from '../../src/engine';
import { CountryData } from '../../src/guild/CountryData';
import { RoleData } from '../../src/heroes/RoleData';
import { LoginData } from '../../src/login/LoginData';
import { QuickFightEvent } from '../../src/mainscreen/idle/IdleEvents';
import { askAll } from '../../src/mainscreen/scene/queries';
import { count } from './goods';
import { players } from './Player';
import { TestGame } from './testGame';

let game: TestGame;

beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
});
afterAll(() => game.stop());

/** The line breaks before the server's answer has come, and the client comes back by itself. */
async function loseAnswerTo(act: () => unknown): Promise<void> {
  LoginData.instance.url = `ws://${game.address}/websocket`;
  // The first loss may load the page anew. This one does not.
  RoleData.instance.duanxianNum = 1;
  // The minute of delay outlasts the 50 ms below, so the line drops while the answer is still held
  // back. Afterwards the delay returns to 0, or the client would wait as long for its answers
  // after coming back.
  game.server.network.delay = 60_000;
  act();
  await new Promise((done) => setTimeout(done, 50));
  game.server.drop();
  game.server.network.delay = 0;
}

/** Waits, as the player does. */
const comes = (check: () => void) =>
  vi.waitFor(() => {
    clock.run(200);
    check();
  });

test('what the player has won while the line broke is his when he is back', async () => {
  const { copper } = RoleData.instance;
  await loseAnswerTo(() => dispatch(new QuickFightEvent(1)));
  // The server already counts more copper than the client knows of, so the win was booked although
  // its answer got lost.
  const held = count(players.of('veteran')[0]!, 'copper');
  expect(held).toBeGreaterThan(copper);
  await comes(() => expect(RoleData.instance.copper).toBe(held));
});

test('what was asked when the line broke is asked again', async () => {
  CountryData.instance.countryInfo = undefined;
  await loseAnswerTo(askAll);
  await comes(() => expect(CountryData.instance.countryInfo).toBeDefined());
});
