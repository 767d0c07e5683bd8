/*
 * Walks a veteran through the maps of realm.ts and checks paths, wounds, gates and the help
 * between friends. The tests share one game and build on its state. The walk clears a monster
 * without a fight, which the veteran's first map allows, so it must run before the gate test
 * replaces that map. The last two tests let the player fight a boss in the run of a friend.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import { RmList } from '../../../src/core/net/RmList';
import { readRows } from '../../tables/pack';
import { useTables } from '../../tables/useTables';
import { lineUpOf, saveLineUp } from '../battle/lineups';
import { letPass } from '../clock';
import { command } from '../console';
import { count, stackId } from '../goods';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { friendsOf } from '../social/friends';
import { TestGame } from '../testGame';

useTables();

interface Point {
  typeId: number;
  showBoss?: boolean;
  hp: number;
  maxHp: number;
}
interface MapState {
  point: number;
  userPaths: number[];
  enter: number[];
  idMap: { bossInfoMap: Record<number, Point> };
}

let play: TestGame;
let player: Player;
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
});
afterAll(() => play.stop());

const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);
const map = async () => (await ask<MapState>('WAR_MIJINGCHAX'))[1];
/**
 * The kinds that a path may cross: shop, done and empty. FREE in realm.ts leaves out the shop,
 * because a path may not end there.
 */
const FREE = [11, 12, 15];

test('every point of every map can be reached, and links lead both ways', () => {
  const rows = readRows('secret_point');
  // These are nine maps of 60 points: three chapters with three difficulties each.
  expect(rows).toHaveLength(540);
  for (let base = 0; base < rows.length; base += 60) {
    const links = rows.slice(base, base + 60).map((row) => (row.point_link ?? '').split(';').map(Number));
    const seen = new Set([1]);
    // A Set also yields members that are added while it is iterated, so this line walks on from
    // point 1 until nothing new turns up. Links count from 1 within their map, hence the "id - 1".
    for (const id of seen) for (const next of links[id - 1]!) seen.add(next);
    expect(seen.size).toBe(60);
    for (const [i, to] of links.entries()) for (const id of to) expect(links[id - 1]).toContain(i + 1);
  }
});

test('a walk ends before an obstacle, and clearing it opens what lies behind', async () => {
  const before = await map();
  const points = before.idMap.bossInfoMap;
  expect(Object.keys(points)).toHaveLength(60);
  // Kind 7 is a monster, the one kind that WAR_MIJINGMIAOSHA clears.
  const goal = before.userPaths.find((id) => points[id]!.typeId === 7)!;
  const [ok, way] = await ask<{ tarId: number; path: number[]; obstacle: number }>('WAR_MIJINGYDONG', {
    endPoint: goal,
  });
  expect([ok, way.tarId, way.obstacle]).toEqual([true, goal, 7]);
  expect(way.path.every((id) => FREE.includes(points[id]!.typeId))).toBe(true);
  // The player is there already, so the path is only the point where they stand.
  const again = await ask<{ path: number[] }>('WAR_MIJINGYDONG', { endPoint: goal });
  expect(again[1].path).toEqual(way.path.slice(-1));

  const medals = count(player, 'ms_medal');
  // This needs the move above, which leaves the player next to the goal. It also needs a higher
  // difficulty of the chapter to be open than the one being played.
  expect((await ask('WAR_MIJINGMIAOSHA', { endPoint: goal }))[0]).toBe(true);
  const after = await map();
  expect(after.idMap.bossInfoMap[goal]!.typeId).toBe(12);
  expect(after.userPaths.length).toBeGreaterThanOrEqual(before.userPaths.length);
  expect(count(player, 'ms_medal')).toBeGreaterThan(medals);
  expect((await ask('WAR_MIJINGMIAOSHA', { endPoint: goal }))[0]).toBe(false);
});

test('wounds last until they are healed, and the dead can be raised', async () => {
  const health = async () => {
    const [, { herInfoMap }] = await ask<{ herInfoMap: Record<number, { hp: number; maxHp: number }> }>(
      'WAR_HEROSCHAX',
    );
    return Object.values(herInfoMap);
  };
  const dead = (await health()).filter(({ hp }) => hp === 0).length;
  expect(dead).toBeGreaterThan(0);
  // Item 21006 heals only heroes who have health left, while 21007 below also raises those at 0.
  await ask('WAR_BAGUSE', { pid: stackId('item', 21006), cnt: 1, type: 1 });
  expect((await health()).filter(({ hp }) => hp === 0)).toHaveLength(dead);
  await ask('WAR_BAGUSE', { pid: stackId('item', 21007), cnt: 1, type: 1 });
  expect((await health()).filter(({ hp }) => hp === 0)).toHaveLength(0);
});

test('the gate of a beaten boss leads to the next chapter', async () => {
  const { enter } = await map();
  expect(enter).toEqual([4, 1]);
  // The next chapter needs a higher player level.
  expect((await ask('WAR_MIJINGXIAZHANG'))[0]).toBe(false);
  player.level = 62;
  const [ok, next] = await ask<MapState>('WAR_MIJINGXIAZHANG');
  // The first point of chapter 4 at difficulty 1 is 60 * (3 * (4 - 2) + 1 - 1) + 1 = 361.
  expect([ok, next.point]).toEqual([true, 361]);
});

test('a player can help a friend once against each boss that the friend has summoned', async () => {
  // Help is fought with the team saved for TYPE24, so the usual line-up is copied there first.
  saveLineUp(player, WarType.TYPE24, lineUpOf(player, WarType.TYPE1));
  command(player, 'call');
  const friend = friendsOf(player).find(({ connection }) => !connection)!;
  const help = async (type: number) => (await ask('WAR_MIJINGFRIENDZHAND', { id: friend.pid, type }))[0];
  // Type 2 only checks that help is possible, while type 1 fights and records the helper. After
  // that both are refused, so the order matters.
  expect([await help(2), await help(1)]).toEqual([true, true]);
  await ask('WAR_ZHANBAOEND');
  expect([await help(2), await help(1)]).toEqual([false, false]);
  // The friend starts a new run with no helpers recorded, so the player may help again.
  command(player, 'call');
  expect(await help(2)).toBe(true);
});

test('a friend who is away does not fight; once they have come and fought, the owner of the boss hears of it', async () => {
  const other = await OtherPlayer.join(play, 'second');
  const { pid } = other.player;
  await other.value('FRIEND_APPLY', { pidArr: [player.pid] });
  await play.value('FRIEND_OPERATE', { type: 1, pidArr: [pid] });
  const health = async () => {
    const { idMap } = await other.value<MapState>('WAR_MIJINGCHAX');
    return Object.values(idMap.bossInfoMap).find(({ showBoss }) => showBoss)!.hp;
  };
  const full = await health();
  await play.login('elsewhere');
  await other.value('WAR_MIJINGFRIENDLIST', { uids: [player.pid] });
  // Computer players would strike within seconds of the invitation, so five minutes show that a
  // real player is not fought for.
  letPass({ minutes: 5 });
  expect([await health(), other.told(7048)]).toEqual([full, []]);
  await play.login('veteran');
  await play.value('WAR_MIJINGFRIENDZHAND', { id: pid, type: 1 });
  expect(await health()).toBeLessThan(full);
  expect(other.told(7048)).toHaveLength(1);
});
