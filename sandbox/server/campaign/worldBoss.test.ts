/*
 * Follows the world boss through a visit called by command and then checks that one comes by
 * itself at noon. The tests share one game and one clock and must run in order, since the second
 * waits for the end of the visit that the first began.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import { BossData, type WorldBossReply } from '../../../src/campaign/BossData';
import { RmList } from '../../../src/core/net/RmList';
import { HongDianData } from '../../../src/mainscreen/HongDianData';
import { useTables } from '../../tables/useTables';
import { lineUpOf, saveLineUp } from '../battle/lineups';
import { letPass, moveTo } from '../clock';
import { command } from '../console';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

let play: TestGame;
let player: Player;

/**
 * The answer is a pair of a success flag and the data. Here only the data matters, while refusals
 * are checked by the flag.
 */
const ask = async () => (await play.ask<WorldBossReply>(RmList.WAR_WORLDSTARTBOSS))[1];
const health = ({ curHp, maxHp }: WorldBossReply) => curHp / maxHp;

beforeAll(async () => {
  useTables();
  // In the hours after this time no boss comes by itself.
  moveTo(1, '9:00');
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
  // The boss is fought with the TYPE4 line-up, so the one for TYPE1 is saved there as well.
  saveLineUp(player, WarType.TYPE4, lineUpOf(player, WarType.TYPE1));
});

afterAll(() => play.stop());

test('a world boss comes for everybody, and the player climbs in its ranking during the battle', async () => {
  expect(await ask()).toMatchObject({ start: false, subTime: 0 });
  expect((await play.ask(RmList.WAR_WORLDBOSS))[0]).toBe(false);

  command(player, 'boss');
  letPass({ minutes: 10 });
  const before = await ask();
  expect(before.start).toBe(true);
  expect(HongDianData.instance.getIconInfo(6)?.status).toBe(0);
  // The neighbours spread their attacks over the whole visit, so after ten minutes the boss is
  // hurt but far from dead.
  expect(health(before)).toBeGreaterThan(0.5);
  expect(health(before)).toBeLessThan(0.9);
  expect(before.rankInfos?.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7]);

  const inspired = [];
  // Five inspirations are allowed for a visit, and the sixth is refused.
  for (let i = 0; i < 6; i++) inspired.push((await play.ask(RmList.WAR_WORLDINSPIRECNT))[0]);
  expect(inspired).toEqual([true, true, true, true, true, false]);

  expect((await play.ask(RmList.WAR_WORLDBOSS))[0]).toBe(true);
  letPass({ minutes: 2 });
  const after = await ask();
  expect(health(after)).toBeLessThan(health(before) - 0.03);
  const own = after.rankInfos?.filter(({ pid }) => pid === player.pid) ?? [];
  expect(own).toHaveLength(1);
  // The client's list comes from the battle and may be a little older than the reply, so its
  // damage may be lower but not higher.
  expect(BossData.instance.bossList.find(({ pid }) => pid === player.pid)?.dmg).toBeLessThanOrEqual(
    own[0]!.dmg,
  );
});

test('when the boss leaves, its icon disappears and the ranking is paid', async () => {
  letPass({ minutes: 30 });
  expect(await ask()).toMatchObject({ start: false });
  expect(HongDianData.instance.getIconInfo(6)?.status).toBe(-1);
  const [, mails] = await play.ask<{ emailTempletId: number; attach: string }[]>(RmList.WAR_EMAIL);
  expect(mails.filter(({ emailTempletId, attach }) => emailTempletId === 601 && attach)).toHaveLength(1);
});

test('a boss comes by itself at noon', async () => {
  // Two minutes from here lead past noon without any command.
  moveTo(2, '11:59');
  expect(await ask()).toMatchObject({ start: false });
  letPass({ minutes: 2 });
  expect(await ask()).toMatchObject({ start: true });
});
