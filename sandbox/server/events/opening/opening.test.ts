/*
 * Follows a new player through the first days of a server: recruiting rewards, races, online gifts
 * and rankings that pay by mail. All tests share one game and one clock, and the last one needs
 * the rankings that ended in the test before it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { RmList } from '../../../../src/core/net/RmList';
import { useTables } from '../../../tables/useTables';
import { activity } from '../../activities';
import { letPass } from '../../clock';
import { did } from '../../deeds';
import { type Player, players } from '../../Player';
import { TestGame } from '../../testGame';

useTables();

let play: TestGame;
let player: Player;
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('newcomer');
  player = players.of('newcomer')[0]!;
});
afterAll(() => play.stop());

const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);

test('recruiting earns rewards that are paid once, and counts in the ranking', async () => {
  const ranked = async () =>
    (await ask<{ rankUser: { value: number } }>('WAR_ROLEPAIHANG', { type: 910 }))[1];
  expect((await ask('WAR_ROLEREWARD', { shopListId: 22101 }))[0]).toBe(false);
  did(player, 'recruit', 12);
  // Twelve recruits reach two rewards at once. State 1 means that a reward waits to be claimed.
  expect(activity(player, 221)?.goodsMap).toEqual({ 22101: 1, 22102: 1 });
  expect((await ask('WAR_ROLEREWARD', { shopListId: 22101 }))[0]).toBe(true);
  expect((await ask('WAR_ROLEREWARD', { shopListId: 22101 }))[0]).toBe(false);
  expect((await ranked()).rankUser.value).toBe(12);
});

test('races end one after another, and the last entry of each ranking is the player’s own', async () => {
  const days = (id: number) =>
    Math.round((activity(player, id)!.endTime - activity(player, 213)!.endTime) / 86400);
  // End times are in seconds, so 86400 turns them into days: race 213 ends first, 212 two days
  // later and 211 after four.
  expect([211, 212].map(days)).toEqual([4, 2]);
  const [, list] = await ask<{ rank: number; name: string }[]>('WAR_ROLERANKLIST', { type: 1 });
  // Fifty listed places are followed by the player's own entry, which makes 51.
  expect([list.length, list.at(-1)]).toEqual([51, expect.objectContaining({ name: player.name, rank: 51 })]);
});

test('online time goes on counting after a new login, and each gift comes once', async () => {
  const seconds = async () => (await ask<{ onlineSec: number }>('WAR_ZAIXIAN'))[1].onlineSec;
  expect((await ask('WAR_ZAIXIANLINGQU', { id: 1 }))[0]).toBe(false);
  letPass({ minutes: 6 });
  const before = await seconds();
  await play.login('newcomer');
  expect(await seconds()).toBeGreaterThanOrEqual(before);
  expect((await ask('WAR_ZAIXIANLINGQU', { id: 1 }))[0]).toBe(true);
  expect((await ask('WAR_ZAIXIANLINGQU', { id: 1 }))[0]).toBe(false);
});

test('a player who is away when a ranking ends is paid once, for the place held at that time', async () => {
  did(player, 'recruit', 150);
  // The rank is noted before the rival recruits, since this is the place that has to be paid.
  const { rankUser } = await play.value<{ rankUser: { rank: number } }>('WAR_ROLEPAIHANG', { type: 910 });
  await play.login('rival');
  letPass({ days: 8 });
  // The rankings are over by now, so even 500 recruits must not push the absent player down. The
  // next 8 days show that nothing is paid twice.
  did(players.of('rival')[0]!, 'recruit', 500);
  letPass({ days: 8 });
  await play.login('newcomer');
  const mails = await play.value<{ params: string; attach: string }[]>('WAR_EMAIL');
  // Keeps only the mails about recruiting, whose parameters hold a title and the rank, joined by
  // `#`. Exactly three are expected, so a repeated payment would fail here.
  const paid = mails.filter(({ params }) => /^招募.*#/.test(params));
  expect(paid.map(({ params }) => params).sort()).toEqual(
    ['招募榜', '招募盛会·冲榜', '招募盛会·竞速'].map((name) => `${name}#${rankUser.rank}`),
  );
  expect(paid.every(({ attach }) => attach.includes('gold'))).toBe(true);
});

test('a ranking that is over keeps showing the places that were paid', async () => {
  // With these values the player would lead a ranking that was still being worked out, so another
  // name on top shows that the stored places are used.
  Object.assign(player, { level: 99, dungeonId: 999 });
  for (const [name, payload] of [
    ['WAR_HDRANKINGCHAXUN', { rankId: 101 }],
    ['WAR_ROLERANKLIST', { type: 110 }],
  ] as const) {
    const [best] = await play.value<{ name: string }[]>(name, payload);
    expect(best?.name).not.toBe(player.name);
  }
});
