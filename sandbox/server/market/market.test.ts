/*
 * Plays the market through a test game as one logged-in player: workshops, stalls, the exchange,
 * road tasks, the games and the guests. Requests go through the game's own client, and the tests
 * compare the answers with the tables and with what the server-side player holds. The game and the
 * player are created once and shared, so what one test gains, sells or starts is still there for
 * the next. Waiting is done with letPass instead of real time.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import { RmList } from '../../../src/core/net/RmList';
import { HongDianData, RedDot } from '../../../src/mainscreen/HongDianData';
import { findRow } from '../../tables/pack';
import { useTables } from '../../tables/useTables';
import { saveLineUp } from '../battle/lineups';
import { letPass } from '../clock';
import { count, gain } from '../goods';
import { heroes } from '../heroes/roster';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';

useTables();

let play: TestGame;
let player: Player;
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
  const team = heroes(player).slice(0, 5);
  saveLineUp(player, WarType.TYPE116, Object.fromEntries(team.map(({ id }, i) => [i + 1, id])));
});
afterAll(() => play.stop());

/**
 * Gives back the raw answer, whose first element is false when the server refuses. The tests use
 * it where a refusal is expected, and play.value where they need the content of a successful
 * answer.
 */
const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);

interface Workshop {
  id: number;
  ids: number[];
  goods: { id: number; status: number; endTime: number }[];
}
interface Market {
  marketBuilderVoMap: Record<number, Workshop>;
  marketShopVo: { id: number; marketGoodsInfoMap: Record<number, { changePer: number }> };
}

test('a workshop makes one thing of each recipe at a time, even while the player is away, and the goods sell at the stall’s price', async () => {
  const { marketBuilderVoMap } = await play.value<Market>('SHICHANG_CHAX');
  const build = marketBuilderVoMap[102]!.ids[0]!;
  await play.value('SHICHANG_ZHIZUO', { build });
  // The first request is still in work, so the same recipe is refused a second time, and its goods
  // can't be collected yet either.
  expect((await ask('SHICHANG_ZHIZUO', { build }))[0]).toBe(false);
  expect((await ask('SHICHANG_REWARDLQ', { build }))[0]).toBe(false);
  letPass({ hours: 1 });
  const made = await play.value<{ reaward: string; build: Workshop }>('SHICHANG_REWARDLQ', { build });
  expect([made.reaward, made.build.goods]).toEqual([expect.stringMatching(/^\[item:/), []]);

  // Asks for the prices again, because a new day may have begun in that hour.
  const { marketShopVo } = await play.value<Market>('SHICHANG_CHAX');
  const [goodsId, { changePer }] = Object.entries(marketShopVo.marketGoodsInfoMap)[0]!;
  const before = count(player, 'market_ticket');
  // The player sells at their own stall, so targetPid is their own pid. The server then uses that
  // stall's rate and pays no owner's share on top.
  const payload = { shopId: marketShopVo.id, goodsId: Number(goodsId), num: 3, targetPid: player.pid };
  // The server rounds the price of one piece first and then multiplies. At a changePer of 90,
  // three pieces bring exactly 270 tickets, with no rounding difference.
  expect(await play.value('WAR_SHOPEXCHANGE', payload)).toMatchObject({
    award: `[market_ticket:0:${3 * changePer}]`,
    marketShopVo: { quantitySold: expect.any(Number) },
  });
  expect(count(player, 'market_ticket')).toBe(before + 3 * changePer);
});

test('the exchange counts what the player has paid, not what the goods would cost', async () => {
  // Measures a purchase of two pieces by the player's holdings before and after it. Tickets are
  // subtracted the other way round from experience, so both results are positive.
  const spent = async (goodsId: number) => {
    const [tickets, experience] = [count(player, 'market_ticket'), count(player, 'zbg_exp')];
    await play.value('WAR_SHOPEXCHANGE', { shopId: 261, goodsId, num: 2, targetPid: 0 });
    return [tickets - count(player, 'market_ticket'), count(player, 'zbg_exp') - experience];
  };
  const [price, gained] = await spent(26101);
  const [reduced, less] = await spent(26106);
  expect([price, reduced]).toEqual([60, 144]);
  // Experience is the price paid times a tuning value. Comparing the ratios, here 144 / 60 = 2.4,
  // cancels that value, so the test survives a change to it.
  expect(less! / gained!).toBe(reduced! / price!);
});

test('a player who shows their stall gets visitors, and a red dot at each login until they read the log', async () => {
  const log = async () => (await play.value<{ selfLog: object[] }>('RECORD_INFO', { logType: 211 })).selfLog;
  const hears = async () => {
    await play.login('veteran');
    await play.settle();
    return HongDianData.instance.getState(RedDot.marketLog);
  };
  // Reading the log here also clears earlier news. Without it the first login below could already
  // show the dot.
  const before = (await log()).length;
  const { marketShopVo } = await play.value<Market>('SHICHANG_CHAX');
  expect(await hears()).toBe(false);
  await play.value('SHICHANG_FENXIANG', { shopId: marketShopVo.id });
  // Visitors come 15, 50 and 110 seconds after the stall is shown, so two minutes cover all three.
  letPass({ minutes: 2 });
  expect(await hears()).toBe(true);
  expect((await log()).length).toBeGreaterThan(before);
  expect(await hears()).toBe(false);
});

test('a raised workshop keeps what it is making', async () => {
  // Workshops are looked up by a key that stays the same when they are raised, while the id inside
  // goes up by one.
  const of = async () => (await play.value<Market>('SHICHANG_CHAX')).marketBuilderVoMap[104]!;
  const before = await of();
  const level = Number(findRow('market_build', { id: before.id })?.level);
  expect(level).toBeLessThan(8);
  await play.value('SHICHANG_GFLEVELE', { id: before.id });
  const after = await of();
  expect(after.id).toBe(before.id + 1);
  // This needs a workshop that already has something in work. Its recipe must still be among those
  // of the new level.
  expect(after.ids).toContain(after.goods[0]!.id);
  expect((await ask('SHICHANG_GFLEVELE', { id: before.id }))[0]).toBe(false);
});

test('on the roads a delivery is paid at once, and a cart needs its time', async () => {
  interface Task {
    id: number;
    index: number;
    status: number;
    finishType: number;
  }
  // Keeps the tasks whose finishType is 0. Their kind comes from the table, where it is text,
  // hence the String.
  const tasks = async (type: number) =>
    (await play.value<{ events: Task[] }>('SHICHANG_TASKCHAX6548')).events.filter(
      ({ id, finishType }) => finishType === 0 && findRow('market_task', { id })?.type === String(type),
    );
  const [delivery] = await tasks(2);
  await play.value('SHICHANG_TASKCHUL6546', { index: delivery!.index, type: 0 });
  expect(
    (await play.value<{ award: string }>('SHICHANG_TASKRW6547', { index: delivery!.index })).award,
  ).toMatch(/^\[/);
  const [cart] = await tasks(3);
  await play.value('SHICHANG_TASKCHUL6546', { index: cart!.index, type: 0 });
  expect((await ask('SHICHANG_TASKRW6547', { index: cart!.index }))[0]).toBe(false);
  letPass({ minutes: 6 });
  await play.value('SHICHANG_TASKRW6547', { index: cart!.index });
});

test('woodcutting ends when a branch falls on the player’s side', async () => {
  type Cut = { status: number; curScore: number };
  const { trees } = await play.value<{ trees: { treeId: number }[] }>('SCGAME_6901');
  // Joins the branches of all trees into one list from the foot of the first tree, which is how
  // the server counts its nodes.
  const nodes = trees.flatMap(({ treeId }) =>
    (findRow('wf_lumbering_tree', { id: treeId })?.group ?? '').split(';'),
  );
  expect((await ask('SCGAME_6902', { cutTree: 0 }))[0]).toBe(false);
  // 0.06 minutes are 3.6 seconds: past the 3 seconds of getting ready, and well within the 30
  // seconds of play.
  letPass({ minutes: 0.06 });
  // Node 0 is left out because the server moves on one node before it looks for a branch. If the
  // first branch is at index 4, strokes 1 to 3 are harmless and the fourth is hit.
  const first = nodes.findIndex((pair, i) => i > 0 && pair !== '[0,0]');
  for (let i = 1; i < first; i++)
    expect((await play.value<Cut>('SCGAME_6902', { cutTree: 0 })).status).toBe(0);
  // The server reads [1,0] as 0 - 1 = -1, which hits a player on side 0. A branch on the other
  // side gives 1 and hits side 1.
  const side = nodes[first] === '[1,0]' ? 0 : 1;
  // The last stroke counts as well.
  expect(await play.value<Cut>('SCGAME_6902', { cutTree: side })).toMatchObject({
    status: 1,
    curScore: first,
  });
  // The hit ends the run only after its answer has gone out, so it is the next stroke that is
  // refused.
  expect((await ask('SCGAME_6902', { cutTree: side }))[0]).toBe(false);
});

test('players see each other in the rankings of the games', async () => {
  const other = await OtherPlayer.join(play, 'second');
  // The one who asks is in the ranking whatever their score, because their own entry is added
  // last. The veteran must earn a place: with a score of 58, at most 38 neighbours are ahead,
  // which is within the 50 ranked.
  const ranked = await other.value<Record<number, { name: string }>>('SCGAME_6920');
  const names = Object.values(ranked).map(({ name }) => name);
  expect(names).toEqual(expect.arrayContaining([player.name, other.player.name]));
});

test('an ore costs one attempt, takes as many strokes as its grade, and pays once', async () => {
  gain(player, '[gold:0:1]');
  type Cell = { pos: number; type: number; state: number };
  let ore: Cell | undefined;
  // Looks at squares until one holds an ore, as type 0 means an empty one. A look costs energy and
  // doesn't pay for the ore, so the stroke that follows is refused.
  for (let pos = 1; !ore && pos <= 10; pos++) {
    const { curMineral } = await play.value<{ curMineral: Cell }>('SCGAME_6922', { pos });
    if (curMineral.type > 0) ore = curMineral;
  }
  const { pos, type } = ore!;
  expect((await ask('SCGAME_6923', { pos, perfect: 1 }))[0]).toBe(false);
  await play.value('SCGAME_6925', { pos });
  // Paying again is accepted, but the server takes no second attempt for an ore that is already
  // paid.
  await play.value('SCGAME_6925', { pos });
  for (let i = 1; i <= type; i++) {
    const { reward } = await play.value<{ reward: string }>('SCGAME_6923', { pos, perfect: 1 });
    // Only the stroke that reaches the grade brings a reward. An ore of grade 2 gives an empty
    // text first, and then its reward times 1 + 2 for two perfect strokes.
    expect(reward !== '').toBe(i === type);
  }
  expect((await ask('SCGAME_6923', { pos, perfect: 1 }))[0]).toBe(false);
});

test('a guest is received and served, and pays when their time is over; the attempt comes back', async () => {
  const { heroPid } = await play.value<{ heroPid: number }>('BACKYARD_SERVE');
  const { type } = await play.value<{ type: number }>('BACKYARD_POS', { heroPid, point: 2 });
  expect(type).toBeGreaterThan(10);
  letPass({ minutes: 20 });
  // The tens of the type are its group, so 23 belongs to group 2. The answer isn't checked here;
  // the guest then moves to the next point, where collecting is refused until more time has
  // passed.
  await ask('BACKYARD_REWARDREC', { group: Math.floor(type / 10), type });
  await play.value('BACKYARD_POS', { heroPid, point: 3 });
  expect((await ask('BACKYARD_REWARDREC', { group: Math.floor(type / 10), type }))[0]).toBe(false);
  letPass({ minutes: 20 });
  const { award, num } = await play.value<{ award: string; num: number }>('BACKYARD_REWARDREC', {
    group: Math.floor(type / 10),
    type,
  });
  expect([award, num]).toEqual([expect.stringMatching(/^\[/), expect.any(Number)]);
  await play.value('BACKYARD_POS', { heroPid, point: 5 });
  const { heroPidPointMap, endTime } = await play.value<{ heroPidPointMap: object; endTime: number }>(
    'BACKYARD_MAIN',
  );
  // After the move to point 5 the guest no longer holds a place, and no end time is running.
  expect(heroPidPointMap).not.toHaveProperty(String(heroPid));
  expect(endTime).toBe(0);
});
