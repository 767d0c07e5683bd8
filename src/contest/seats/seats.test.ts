/*
 * Checks the rules for a tap, the filling of the ranking, the conversion of protection times, and
 * a round of requests against a test game. The tests share the single `SeatData`, so each sets or
 * loads the state that it depends on.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { serverNow } from '../../core/time/serverNow';
import { CrossAllChaCommand1, CrossAllCommand, SeatController } from './SeatController';
import { type CrossAllRoleVo, SeatData, SeatPhase } from './SeatData';
import {
  CrossAllChaEvent,
  CrossAllChaEvent1,
  CrossAllEvent,
  CrossAllPHEvent,
  CrossAllPHEvent1,
} from './SeatEvents';

const seats = SeatData.instance;
const OWN = 7;

test('a tap on a seat takes it, starts a fight, or says why not', () => {
  // The last argument before the result is the player's own rank. Rank 20 is worse than 12, so it
  // gives an error when the card was open and 'take' when it was not; with `loc` 0 no seat is
  // worse, and the same one gives 'fight'.
  const taps: [Partial<CrossAllRoleVo>, wasOpen: boolean, loc: number, tap: unknown][] = [
    [{ pid: 0, rank: 20 }, true, 12, 'take'],
    [{ pid: OWN, rank: 12 }, true, 12, { error: 100235 }],
    [{ pid: 8, rank: 20 }, true, 12, { error: 100236 }],
    [{ pid: 8, rank: 20 }, false, 12, 'take'],
    [{ pid: 8, rank: 3, proTime: 1e15 }, true, 12, { error: 100232 }],
    [{ pid: 8, rank: 3, battle: true }, true, 12, { error: 100231 }],
    [{ pid: 8, rank: 3 }, true, 12, 'fight'],
    [{ pid: 8, rank: 20 }, true, 0, 'fight'],
  ];
  for (const [seat, wasOpen, loc, tap] of taps) {
    seats.loc = loc;
    expect(seats.tapOf({ lo: 1, rank: 1, pid: 0, ...seat }, wasOpen, OWN)).toEqual(tap);
  }
});

test('the ranking lists all seats, also those that nobody holds', () => {
  // Rank 30 lies beyond the 24 seats and is dropped. Ranks 1 and 3 are filled in without a name,
  // and `others` starts at rank 4, so its second entry is rank 5.
  seats.rankAll([5, 2, 30].map((rank) => ({ rank, name: `P${rank}` })));
  expect(seats.podium.map(({ name }) => name)).toEqual([undefined, 'P2', undefined]);
  expect(seats.others).toHaveLength(21);
  expect(seats.others[1]).toEqual({ rank: 5, name: 'P5' });
});

test('the protection of a seat counts on the clock of its own server', () => {
  // Protection ends at 12,500 on the zone's clock, which reads 10,000, so 2500 ms remain from now
  // on the clock of the player's server.
  const use = [{ lo: 1, rank: 1, pid: 8, proTime: 12_500 }];
  const state = { type: SeatPhase.fighting, time: 10_000, use };
  new CrossAllChaCommand1().execute(new CrossAllChaEvent1(state));
  expect(seats.roleList[0]!.proTime! - serverNow()).toBe(2500);
});

let game: TestGame;
// Runs before the first test of the file too, although it stands below it. `listen` must come
// before the first `tell`, so that the requests have their commands.
beforeAll(async () => {
  game = await TestGame.start();
  await game.enter('veteran');
  SeatController.listen();
});
afterAll(() => game.stop());

test('likes go to the zone on the screen, and the next fight begins with all cards face down', async () => {
  await game.tell(new CrossAllChaEvent());
  expect(seats.loc).toBe(12);
  seats.numList.add(3);
  await game.tell(new CrossAllPHEvent1({ area: 2 }));
  // Kept as a number before the like, because the command changes the row itself.
  const before = seats.podium[0]!.num!;
  await game.tell(new CrossAllPHEvent({ rank: 1, area: 2 }));
  expect([seats.dzNum, seats.podium[0]]).toEqual([
    1,
    expect.objectContaining({ like: true, num: before + 1 }),
  ]);
  // The phase push is run directly, without the server. Any type other than fighting clears the
  // set, including the card added above.
  new CrossAllCommand().execute(new CrossAllEvent({ type: SeatPhase.results }));
  expect(seats.numList.size).toBe(0);
});
