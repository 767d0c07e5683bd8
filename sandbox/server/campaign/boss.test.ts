/*
 * Tests the boss rooms by calling the feature's replies directly, without a server. Two players
 * arrive before each test, and whatever is pushed to them is recorded in `told`, where `last` and
 * `roomOf` look it up. Time is faked, so waits between fights and in the queue pass at once
 * through `letPass`. Refusals arrive as thrown errors, and the tests recognise them by their code.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Players } from '../../../src/campaign/boss/bossRooms';
import type { RequestName } from '../../../src/core/net/RmList';
import { feature as lineUps } from '../battle/lineups';
import { letPass } from '../clock';
import type { Answer } from '../Feature';
import { heroes } from '../heroes/roster';
import { type Player, players } from '../Player';
import { feature } from './boss';

/**
 * Holds the pushes of each player in the order they came. Tests empty a list to prove that a later
 * push is new.
 */
const told = new Map<Player, [command: number, data: unknown][]>();
let one: Player;
let other: Player;

function arrive(account: string): Player {
  const player = players.add(account);
  player.level = 30;
  told.set(player, []);
  player.connection = {
    push: (command, data) => told.get(player)!.push([command, data]),
    whenArrived() {},
    kick() {},
  };
  return player;
}

/** What the player was last told by this push. */
async function last<T>(player: Player, command: number): Promise<T | undefined> {
  // Lets work already queued as microtasks run first, so that pushes sent from there are found as
  // well.
  await Promise.resolve();
  // Inside the filter `one` is the command number and hides the player of that name. Without a
  // matching push the result is undefined.
  return told
    .get(player)!
    .filter(([one]) => one === command)
    .pop()?.[1] as T;
}
const roomOf = (player: Player) => last<Players>(player, 1823);

function ask(player: Player, request: RequestName, payload: object = {}): unknown {
  // Requests of the boss feature come first, then those for line-ups, so that `place` can use the
  // same way in.
  const answer = (feature.replies?.[request] ?? lineUps.replies?.[request]) as Answer;
  return answer(player, payload, { player, enter() {}, resume() {} });
}

function place(player: Player, places: number[]): void {
  // Fills the places in roster order: for [3, 5, 10] the first hero stands at 3, the second at 5
  // and the third at 10.
  const army = Object.fromEntries(places.map((at, i) => [at, heroes(player)[i]!.id]));
  ask(player, 'FORMATION_ON', { type: 28, num: 6, army });
}

beforeEach(() => {
  // Time is faked before the players arrive, so that nothing they set off runs on the real clock.
  vi.useFakeTimers();
  one = arrive('one');
  other = arrive('other');
});
afterEach(() => {
  // Takes both players out of their rooms and the queue, so that they don't linger into the next
  // test.
  for (const player of [one, other]) feature.left?.(player);
  vi.useRealTimers();
});

async function meet(): Promise<number> {
  ask(one, 'WAR_BOSSFANGJIANSTART', { roomType: 1, bossId: 101 });
  const { roomId } = (await roomOf(one))!;
  expect(ask(other, 'WAR_BOSSFANGJIANCHAX', { bossType: 1 })).toContainEqual(
    expect.objectContaining({ roomId }),
  );
  ask(other, 'WAR_BOSSFANGJIANJIAR', { roomId });
  return roomId;
}

test('two players fill their halves of a room and fight together until one leaves', async () => {
  const roomId = await meet();
  // Each player also uses a place outside their own half: 4 for the first and 3 for the second.
  // Those two heroes are missing from the room's fighters below.
  place(one, [1, 2, 4]);
  place(other, [3, 5, 10]);
  const room = (await roomOf(one))!;
  expect(room.ackFighters.map(({ teamPos }) => teamPos)).toEqual([1, 2, 5, 10]);
  expect([room.index, (await roomOf(other))?.index]).toEqual([1, 2]);

  // One player's start isn't enough. The report, push 1826, comes only once the other is ready
  // too.
  ask(one, 'WAR_QUANMBOSSSTARTZHD', { roomId });
  expect(await last(one, 1826)).toBeUndefined();
  ask(other, 'WAR_BOSSZHDONE', { roomId, status: 1 });
  expect(await last(one, 1826)).toBeDefined();
  // `toBe` compares identity: both players get the very same report, not two fights worked out
  // separately.
  expect(await last(one, 1826)).toBe(await last(other, 1826));
  expect(ask(one, 'WAR_QUANMBOSSCHAX', { bossType: 1 })).toMatchObject({ battleStatus: 1, status: 1 });

  expect(() => ask(one, 'WAR_QUANMBOSSSTARTZHD', { roomId })).toThrow('1764');
  letPass({ minutes: 2 });
  // Without this, the report of the first fight would still be found and the next check would
  // fail.
  told.get(other)!.length = 0;
  // This time the second player is ready first, which shows that the order doesn't matter.
  ask(other, 'WAR_QUANMBOSSSTARTZHD', { roomId });
  expect(await last(other, 1826)).toBeUndefined();
  ask(one, 'WAR_QUANMBOSSSTARTZHD', { roomId });
  expect(await last(other, 1826)).toBeDefined();

  letPass({ minutes: 2 });
  feature.left?.(other);
  expect((await roomOf(one))?.players).toHaveLength(1);
  // Enough time has passed since the last fight, so the refusal is due to the missing partner.
  expect(() => ask(one, 'WAR_QUANMBOSSSTARTZHD', { roomId })).toThrow('100322');
});

test('a room closes when its owner leaves; full rooms and bosses that are too strong are refused', async () => {
  const roomId = await meet();
  expect(() => ask(arrive('third'), 'WAR_BOSSFANGJIANJIAR', { roomId })).toThrow('100272');
  ask(one, 'WAR_BOSSFANGJEND');
  expect(await last(other, 1821)).toEqual({ errorCode: 2 });
  expect(() => ask(other, 'WAR_BOSSFANGJIANJIAR', { roomId })).toThrow('100273');
  expect(() => ask(other, 'WAR_BOSSFANGJIANSTART', { roomType: 1, bossId: 408 })).toThrow('100362');
});

test('quick matching finds a player who waits for the same boss, or after a while a computer player', async () => {
  ask(one, 'WAR_BOSSZUIDUI', { bossId: 101 });
  ask(other, 'WAR_BOSSZUIDUI', { bossId: 101 });
  expect((await roomOf(one))?.players).toHaveLength(2);
  expect((await roomOf(other))?.teamStatus).toBe(1);
  feature.left?.(one);

  ask(other, 'WAR_BOSSZUIDUI', { bossId: 102 });
  ask(one, 'WAR_BOSSZUIDUI', { bossId: 103 });
  // The id -1 withdraws the player from the queue, so no room may come for them when the time has
  // passed.
  ask(one, 'WAR_BOSSZUIDUI', { bossId: -1 });
  // Removes the room pushes of the first match, which would otherwise look like a new room.
  told.get(one)!.length = 0;
  letPass({ minutes: 1 });
  const room = await roomOf(other);
  expect([room?.bossId, room?.players.length, room?.pid]).toEqual([102, 2, other.pid]);
  expect(await roomOf(one)).toBeUndefined();
});

test('a player alone in a room fights until the attempts are used up', async () => {
  ask(one, 'WAR_BOSSFANGJIANSTART', { roomType: 4, bossId: 101 });
  const { roomId } = (await roomOf(one))!;
  // Nobody has been placed yet, so the room refuses to start.
  expect(() => ask(one, 'WAR_QUANMBOSSSTARTZHD', { roomId })).toThrow('100270');
  place(one, [2, 12]);
  ask(one, 'WAR_BOSSZHDCHIX', { battleStatus: 1 });
  // Two minutes pass after each fight because an immediate restart is refused. The fourth start
  // therefore fails only for want of attempts.
  for (let i = 0; i < 3; i++) {
    ask(one, 'WAR_QUANMBOSSSTARTZHD', { roomId });
    letPass({ minutes: 2 });
  }
  expect(() => ask(one, 'WAR_QUANMBOSSSTARTZHD', { roomId })).toThrow('100320');
  expect(ask(one, 'WAR_QUANMBOSSCHAX')).toMatchObject({ battleStatus: 0, status: 4 });
});
