/*
 * Plays the contests by sending a test game the requests a client would send, and checks the
 * answers, pushes and mails. One game, one veteran and one clock serve all the tests, so a seat, a
 * score or an hour that one test leaves behind is where the next one starts. A test moves the
 * clock to the hour of a contest, acts as the veteran or as players who join for it, then moves
 * the clock on so that fights and prizes are settled. Rivals are weakened where a test needs a
 * certain winner.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WarType } from '../../../src/battle/WarType';
import { RmList } from '../../../src/core/net/RmList';
import { findRow, readRows } from '../../tables/pack';
import { useTables } from '../../tables/useTables';
import { activityOf } from '../activities';
import { lineUpOf, saveLineUp } from '../battle/lineups';
import { letPass, moveTo } from '../clock';
import { sumOf } from '../goods';
import { heroes } from '../heroes/roster';
import { neighbours } from '../neighbours';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { pay } from '../shop/payments';
import { TestGame } from '../testGame';

useTables();

let play: TestGame;
let player: Player;
// Splits the veteran's first fifteen heroes into three teams of five for both contests: team 2
// takes own.slice(5, 10) and puts those heroes on positions 1 to 5.
beforeAll(async () => {
  play = await TestGame.start();
  await play.login('veteran');
  player = players.of('veteran')[0]!;
  const own = heroes(player).map(({ id }) => id);
  for (const type of [WarType.TYPE13, WarType.TYPE23])
    for (const num of [1, 2, 3])
      saveLineUp(
        player,
        type,
        Object.fromEntries(own.slice(num * 5 - 5, num * 5).map((id, i) => [i + 1, id])),
        num,
      );
  // Team 3 starts with the eleventh hero, so this stops the whole run early if the veteran has too
  // few heroes for three teams.
  expect(Object.keys(lineUpOf(player, WarType.TYPE13, 3)).length).toBeGreaterThan(0);
});
afterAll(() => play.stop());

interface Mail {
  emailTempletId: number;
  params: string;
  attach: string;
}

/** Leaves a single hero in the rival's three teams. */
function weaken(rival: Player, type: WarType): void {
  // Team 1 keeps the last hero of the rival's list on position 1, while teams 2 and 3 are saved
  // empty.
  for (const num of [1, 2, 3])
    saveLineUp(rival, type, num === 1 ? { 1: heroes(rival).slice(-1)[0]!.id } : {}, num);
}

/**
 * Gives the pair of success flag and answer, so that a test can look at a refusal as well. Where
 * only the answer matters, the tests use value() instead.
 */
const ask = <T>(name: keyof typeof RmList, payload = {}) => play.ask<T>(RmList[name], payload);

type War = {
  season: number;
  round: number;
  curCountryId: number;
  countryInfos: { id: number; rank: number }[];
  teams: Record<
    number,
    { teamId: number; atkCountryId: number; defCountryId: number; winCountryId: number }[]
  >;
};

test('all who have signed up for the server war fight at its hour, in the order of their numbers, even if they are away', async () => {
  moveTo(3, '10:00');
  const away = await OtherPlayer.join(play, 'absentee');
  // With the same msid both players belong to one side, so the test can look for both numbers in a
  // single list of members.
  Object.assign(away.player, { level: 50, msid: player.msid });
  const numbers = new Map<number, number>();
  for (const one of [play, away]) {
    const first = await one.value<{ seqNum: number }>('COUNTRY_WAR_SIGN');
    // The number is changed after signing up, so the order checked below must come from the newest
    // number and not from the first one.
    const { seqNum } = await one.value<{ seqNum: number }>('COUNTRY_WAR_SEQ_CHANGE');
    expect(seqNum).not.toBe(first.seqNum);
    numbers.set((one === away ? away.player : player).pid, seqNum);
  }
  await away.leave();
  moveTo(3, '19:05');
  // Five minutes after the hour it is too late to sign up.
  expect((await ask('COUNTRY_WAR_SIGN'))[0]).toBe(false);
  // Nobody looks before the fights are over.
  moveTo(3, '20:40');
  const { season, round, teams, curCountryId, countryInfos } = await play.value<War>('COUNTRY_WAR_INFO');
  expect(season).toBeGreaterThan(0);
  // The player's side may be the attacker or the defender, so the match is looked up by either,
  // and the side found here picks the right half of each fight below.
  const own = teams[round]!.find(({ atkCountryId, defCountryId }) =>
    [atkCountryId, defCountryId].includes(curCountryId),
  )!;
  const side = own.atkCountryId === curCountryId ? 'atk' : 'def';
  type Game = { teamGroups: { reportId: number; atk: { pid: number }; def: { pid: number } }[] };
  const { teamGroups } = await play.value<Game>('COUNTRY_WAR_GAME_INFO', { teamId: own.teamId });
  type Member = { pid: number; seqNum: number };
  const members = await play.value<Member[]>('COUNTRY_WAR_COUNTRY_INFO', { countryId: curCountryId });
  const order = [...members].sort((a, b) => a.seqNum - b.seqNum).map(({ pid }) => pid);
  expect(order).toEqual(expect.arrayContaining([...numbers.keys()]));
  // One player can appear in several fights in a row. The Set keeps the first appearance of each
  // pid, which leaves the order in which the members came up, and the equality also proves that no
  // member was left out.
  expect([...new Set(teamGroups.map((fight) => fight[side].pid))]).toEqual(order);
  const { reportId } = teamGroups[0]!;
  expect((await play.value<unknown[]>('COUNTRY_WAR_REPORT', { reportId })).length).toBeGreaterThan(3);

  const { rank } = countryInfos.find(({ id }) => id === curCountryId)!;
  const isWon = own.winCountryId === curCountryId;
  // Picks two kinds of rows: period 1 with reward type 5 for a won match or 6 for a lost one, and
  // period 2 with the rank as its reward type. A winner of rank 3 would get the rows "1 5" and "2
  // 3".
  const rewards = readRows('country_battle_reward').filter(
    (row) =>
      row.type === '1' &&
      [isWon ? '1 5' : '1 6', `2 ${rank}`].includes(`${row.period_type} ${row.reward_type}`),
  );
  type Mail = { emailTempletId: number; attach: string };
  const back = await OtherPlayer.join(play, 'absentee');
  const mails = (await back.value<Mail[]>('WAR_EMAIL')).filter((one) => one.emailTempletId === 274);
  // Comparing with a list of one demands a single mail that holds both rewards, joined by a
  // semicolon, for the player who was away.
  expect(mails.map(({ attach }) => attach)).toEqual([rewards.map(({ reward }) => reward).join(';')]);
  await back.leave();
});

test('on Saturday evening five rounds lead from sixteen players to one; bets and places are paid', async () => {
  // The fourth player of the second zone can't win, so the bet on the third is safe.
  weaken(neighbours[19]!, WarType.TYPE13);
  // The matches of a bracket are fought out when it is built, so the rival has to be weak before
  // the evening begins.
  moveTo(6, '21:00');
  type Finals = {
    round: number;
    state: number;
    playerPosMap: Record<number, { pid: number }>;
    result: Record<number, number>;
  };
  const finals = async () => (await ask<Finals>('CROSS_FINAL_INFO', { zone: 2 }))[1];
  const { round, state, playerPosMap } = await finals();
  expect([round, state, Object.keys(playerPosMap).length]).toEqual([1, 1, 16]);
  // Positions 1 and 2 meet in the first round, so their match takes bets now. Its report is
  // refused until the time for bets is over.
  const [atkPid, defPid] = [playerPosMap[1]!.pid, playerPosMap[2]!.pid];
  const match = { zone: 2, atkPid, defPid };
  expect((await ask('CROSS_FIGHT_REPORT', match))[0]).toBe(false);
  // The first bet of 2 stands. A bet on the other player of the same match is refused, and so are
  // 4 more tokens, since the limit applies to the sum of 2 + 4 = 6.
  expect((await ask('CROSS_FINAL_QUIZ', { ...match, guessPid: atkPid, guessNum: 2 }))[0]).toBe(true);
  expect((await ask('CROSS_FINAL_QUIZ', { ...match, guessPid: defPid, guessNum: 1 }))[0]).toBe(false);
  expect((await ask('CROSS_FINAL_QUIZ', { ...match, guessPid: atkPid, guessNum: 4 }))[0]).toBe(false);
  const second = await OtherPlayer.join(play, 'second');
  const totals = async (one: Pick<TestGame, 'value'>) =>
    (await one.value<{ result: Record<number, number> }>('CROSS_FIGHT_INFO', match)).result;
  // Read after the veteran's own bet, so the other player's 3 tokens must be the whole difference,
  // and both players must see the same totals.
  const before = await totals(play);
  await second.value('CROSS_FINAL_QUIZ', { ...match, guessPid: defPid, guessNum: 3 });
  const raised = { ...before, [defPid]: before[defPid]! + 3 };
  expect([await totals(play), await totals(second)]).toEqual([raised, raised]);
  // Positions 3 and 4 also meet in the first round. The weakened neighbour is index 19, and zone 2
  // starts at index 16, which makes it position 4.
  const sure = { zone: 2, atkPid: playerPosMap[3]!.pid, defPid: playerPosMap[4]!.pid };
  await ask('CROSS_FINAL_QUIZ', { ...sure, guessPid: sure.atkPid, guessNum: 3 });
  moveTo(6, '21:04');
  expect((await ask('CROSS_FIGHT_REPORT', match))[0]).toBe(true);
  moveTo(6, '22:00');
  const after = await finals();
  // Four wins make a champion although there are five rounds: the first eight matches are split
  // over rounds 1 and 2, so each player fights in just one of these.
  expect([after.round, Object.values(after.result).filter((wins) => wins === 4).length]).toEqual([0, 1]);
  const [, mails] = await ask<Mail[]>('WAR_EMAIL');
  // The 3 tokens on the sure winner come back doubled.
  expect(mails).toContainEqual(expect.objectContaining({ emailTempletId: 273, attach: '[item:107:6]' }));
  const [pid] = Object.entries(after.result).find(([, wins]) => wins === 4)!;
  const winner = neighbours.find((one) => one.pid === Number(pid))!;
  const champion = await OtherPlayer.join(play, winner.account);
  const paid = (await champion.value<Mail[]>('WAR_EMAIL')).map(({ params }) => params);
  // The champion was also paid for the selection. The neighbours of zone 2 have indexes 16 to 31,
  // and the last of them has 3000 - 45 * 31 = 1605 points, above the veteran's 1450, so the place
  // is the index plus one.
  expect(paid).toEqual(expect.arrayContaining([`跨服选拔#${neighbours.indexOf(winner) + 1}`, '跨服决赛#1']));
});

test('turning the card of a vacant seat takes the seat, unless the player has a better one', async () => {
  moveTo(2, '13:00');
  // In use, lo is the number by which a card is turned and rank is the seat behind it. A vacant
  // seat has no pid.
  type Seats = {
    type: number;
    loc: number;
    i?: boolean;
    irank?: number;
    use: { lo: number; rank: number; pid: number }[];
  };
  const [, before] = await ask<Seats>('CROSS_ALL_CHAXUN');
  // The veteran begins on seat 12, and the other numbers in this test depend on that.
  expect([before.type, before.loc, before.use.length]).toEqual([3, 12, 24]);
  const worse = before.use.find(({ rank, pid }) => rank > 12 && pid)!;
  // Turning the card of a worse seat is not refused, but the player stays on seat 12.
  expect((await ask<Seats>('CROSS_ALL_ZHANDONG', { lo: worse.lo }))[1].loc).toBe(12);
  const vacant = before.use.find(({ rank, pid }) => rank < 12 && !pid)!;
  const [, after] = await ask<Seats>('CROSS_ALL_ZHANDONG', { lo: vacant.lo });
  // The answer names both seats: loc is the new one and irank the one just left.
  expect([after.loc, after.i, after.irank]).toEqual([vacant.rank, true, 12]);
});

test('beating the holder of a better seat swaps the two seats, and the winner must rest', async () => {
  type Seats = { loc: number; pro: number; cd: number; use: { lo: number; rank: number; pid: number }[] };
  // Asks for the seats again each time, because the fight below changes them.
  const ask5050 = async () => (await ask<Seats>('CROSS_ALL_CHAXUN'))[1];
  const before = await ask5050();
  const better = before.use.find(({ rank, pid }) => rank < before.loc && pid)!;
  const holder = players.find(({ pid }) => pid === better.pid)!;
  weaken(holder, WarType.TYPE23);
  // The player has not been shown the holder and took the seat for vacant, so no fight begins.
  const late = await ask<Seats>('CROSS_ALL_ZHANDONG', { lo: better.lo });
  expect([late[0], late[1].loc, late[1].cd]).toEqual([true, before.loc, 0]);
  const lineUpFor = (lo: number) => ask('FORMATION_INFO', { type: WarType.TYPE23, num: 1, params: [lo] });
  // Asking for the line-up with the card's number shows the holder to the player. After this the
  // same request as before leads to a fight.
  await lineUpFor(better.lo);
  await ask('CROSS_ALL_ZHANDONG', { lo: better.lo });
  await ask('WAR_ZHANBAOEND');
  const after = await ask5050();
  // The swap is checked from both ends: the veteran sits on the better seat, and the beaten holder
  // on the one the veteran had.
  expect([after.loc, after.use.find(({ rank }) => rank === before.loc)?.pid]).toEqual([
    better.rank,
    holder.pid,
  ]);
  expect([after.pro > 0, after.cd > 0]).toEqual([true, true]);
  const another = after.use.find(({ rank, pid }) => rank < after.loc && pid)!;
  // The next holder is shown first, so the refusal that follows comes from the rest and not from
  // an unseen holder.
  await lineUpFor(another.lo);
  expect((await ask('CROSS_ALL_ZHANDONG', { lo: another.lo }))[0]).toBe(false);
});

test('of two players who fight for one seat the first gets it; newcomers push nobody out, and the evening pays', async () => {
  moveTo(3, '13:00');
  type Seats = { loc: number; use: { lo: number; rank: number; pid: number }[] };
  const { loc } = await play.value<Seats>('CROSS_ALL_CHAXUN');
  const rivals = [await OtherPlayer.join(play, 'veteran3'), await OtherPlayer.join(play, 'veteran4')];
  const { use } = await play.value<Seats>('CROSS_ALL_CHAXUN');
  // Two players have joined since loc was read, and the veteran must still have the same seat.
  expect(use.find(({ pid }) => pid === player.pid)?.rank).toBe(loc);
  const seat = use.find(({ rank, pid }) => rank < 12 && pid && pid !== player.pid)!;
  weaken(players.find(({ pid }) => pid === seat.pid)!, WarType.TYPE23);
  // Both rivals save a team and look at the holder before either of them attacks. So the second
  // one meets all conditions for a fight and is refused because the first has already begun.
  for (const rival of rivals) {
    const team = Object.fromEntries(
      heroes(rival.player)
        .slice(0, 5)
        .map(({ id }, i) => [i + 1, id]),
    );
    saveLineUp(rival.player, WarType.TYPE23, team, 1);
    await rival.value('FORMATION_INFO', { type: WarType.TYPE23, num: 1, params: [seat.lo] });
  }
  const [first, second] = rivals;
  await first!.value('CROSS_ALL_ZHANDONG', { lo: seat.lo });
  expect(await second!.ask('CROSS_ALL_ZHANDONG', { lo: seat.lo })).toEqual([false, { errorCode: 100403 }]);
  await first!.value('WAR_ZHANBAOEND');
  expect((await first!.value<Seats>('CROSS_ALL_CHAXUN')).loc).toBe(seat.rank);
  moveTo(3, '22:01');
  const mails = await first!.value<Mail[]>('WAR_EMAIL');
  expect(mails.map(({ params }) => params)).toContain(`席位争夺#${seat.rank}`);
  const likesOf = async (one: OtherPlayer) =>
    (await one.value<{ num: number }[]>('CROSS_ALL_PHSIDCHAX', { area: 2 }))[0]!.num;
  // Likes belong to the ranking and not to the one who looks: a single like from the first player
  // must raise the number that both of them see by one.
  const likes = await likesOf(second!);
  await first!.value('CROSS_ALL_DIANZAN', { rank: 1, area: 2 });
  expect([await likesOf(first!), await likesOf(second!)]).toEqual([likes + 1, likes + 1]);
});

test('a peak duel goes on to its end even if nobody acts, and changes the points', async () => {
  moveTo(2, '14:00');
  expect((await ask('WAR_FRISTZHDPIPEI'))[0]).toBe(true);
  // A second search is refused while the first is under way, and there is no report before the
  // duel is over.
  expect((await ask('WAR_FRISTZHDPIPEI'))[0]).toBe(false);
  expect((await ask('WAR_FRISTZHDZHANBAO'))[0]).toBe(false);
  const code = async () => (await ask<{ code: number }>('WAR_FRISTZHDCHAX'))[1].code;
  const before = await code();
  moveTo(2, '14:10');
  const [ok, { reports }] = await ask<{ reports: unknown[] }>('WAR_FRISTZHDZHANBAO');
  // The points must differ, but the test doesn't say in which direction, because the winner isn't
  // fixed.
  expect([ok, reports.length > 3, (await code()) !== before]).toEqual([true, true, true]);
});

test('a player who has let registered heroes go must choose others before the next search, but the search that is under way still leads to a duel', async () => {
  const [one, two] = [await OtherPlayer.join(play, 'second7'), await OtherPlayer.join(play, 'second8')];
  moveTo(2, '15:00');
  await one.value('WAR_FRISTZHDPIPEI');
  // All heroes but the first three are let go after the search has begun. Had they gone earlier,
  // the search itself would be what is refused.
  const leaving = heroes(one.player).slice(3);
  await one.value('WAR_FORGEFENJ', { type: 'hero', resolvePids: leaving.map(({ id }) => id) });
  await two.value('WAR_FRISTZHDPIPEI');
  await two.value('WAR_TIME');
  letPass({ minutes: 3 });
  // The other player gets a report, which shows that the duel took place. Then the next search of
  // the player without the heroes is refused.
  await two.value('WAR_FRISTZHDZHANBAO');
  expect(await one.ask('WAR_FRISTZHDPIPEI')).toEqual([false, { errorCode: 100412 }]);
  await Promise.all([one.leave(), two.leave()]);
});

test('a player who bans in time moves on to placing heroes, however slow the other one is', async () => {
  const [one, two] = [await OtherPlayer.join(play, 'second1'), await OtherPlayer.join(play, 'second2')];
  // Reads the stage from the newest of the pushes, and gives undefined if there was none.
  const stageOf = (player: OtherPlayer) => player.told<{ stage: number }>(7028).at(-1)?.stage;
  // Both players take each role once, so the result can't depend on who began the search first.
  for (const [quick, slow] of [
    [one, two],
    [two, one],
  ] as const) {
    moveTo(2, '15:00');
    await one.value('WAR_FRISTZHDPIPEI');
    await two.value('WAR_FRISTZHDPIPEI');
    await quick.value('WAR_FRISTZHDROLEXUANZ', { type: -1 });
    await slow.ask('WAR_TIME');
    expect([stageOf(quick), stageOf(slow)]).toEqual([2, 1]);
    // The slow player never bans. After another 0.8 minutes it has reached stage 2 all the same.
    letPass({ minutes: 0.8 });
    await Promise.all([one.ask('WAR_TIME'), two.ask('WAR_TIME')]);
    expect([stageOf(quick), stageOf(slow)]).toEqual([2, 2]);
    // Lets the duel run out before the two swap roles, since both search again in the next pass.
    letPass({ minutes: 2 });
  }
  await Promise.all([one.leave(), two.leave()]);
});

test('a player who reconnects in a duel is told its stage, and sees a missed fight once', async () => {
  const second = await OtherPlayer.join(play, 'second1');
  const { reconntionToken } = await second.value<{ reconntionToken: string }>('CMD_LOGIN', {
    openid: 'second1',
    sid: second.player.msid,
  });
  // Reconnects and gives the first push of each kind that followed: 7045 with the stage of the
  // duel and 7042 with the missed fight.
  const comesBack = async () => {
    await second.value('CHONGXING_LOGIN', { reconntionToken });
    await second.value('WAR_TIME');
    return ([7045, 7042] as const).map((push) => second.told(push)[0]);
  };
  moveTo(2, '15:00');
  await second.value('WAR_FRISTZHDPIPEI');
  letPass({ minutes: 1 });
  await second.value('WAR_TIME');
  // Takes out the pushes that came before the reconnection, as otherwise the first one found could
  // be an old one.
  second.told(7045);
  expect(await comesBack()).toEqual([{ ensembleStage: 2 }, undefined]);
  letPass({ minutes: 1 });
  await second.value('WAR_TIME');
  for (const push of [7045, 7042] as const) second.told(push);
  const { code } = await second.value<{ code: number }>('WAR_FRISTZHDCHAX');
  // The fight ended while the player was connected but its report was never fetched, so the
  // reconnection brings it up, with the same points as the contest shows.
  expect(await comesBack()).toMatchObject([{ ensembleStage: 3 }, { code }]);
  // Once the report has been fetched, a reconnection tells neither a stage nor a fight.
  await second.value('WAR_FRISTZHDZHANBAO');
  expect(await comesBack()).toEqual([undefined, undefined]);
  await second.leave();
});

test('a peak season ends with all rewards that were reached, even for a late payment, and the next one begins', async () => {
  const lane = { shopId: 109, goodsId: 10901 };
  const [here, late] = [await OtherPlayer.join(play, 'second5'), await OtherPlayer.join(play, 'second6')];
  // This player takes an order but leaves before it is paid. The order is kept in ext until the
  // season is over.
  const { ext } = await late.value<{ ext: string }>('ACTIVITTY_PAY', lane);
  await late.leave();
  pay((await here.value<{ ext: string }>('ACTIVITTY_PAY', lane)).ext);
  type Season = { code: number; num: number; boxIds: number[] };
  const rewards = (...ids: number[]) => sumOf(ids.map((id) => findRow('task_box', { id })!.reward!));
  type Mail = { params: string; attach: string };
  // Keeps the attachments of the mails with this title. An empty list in flatMap drops a mail, so
  // the result has one entry for each matching mail.
  const gifts = async (mails: Promise<Mail[]>) =>
    (await mails).flatMap(({ params, attach }) => (params === '巅峰战令' ? attach : []));

  letPass({ days: 28 });
  // The main screen still leads to the contest.
  expect(activityOf(player, { kind: 83 })).toBeDefined();
  expect(await here.value<Season>('WAR_FRISTZHDCHAX')).toMatchObject({ code: 1000, num: 0, boxIds: [] });
  expect(await here.value('WAR_FRISTZHDJFCHAX')).toEqual({ to: [], pre: [], maxCode: 1000, ac: 0 });
  // The order was paid in time, so the rewards 1701 to 1704 of the paid lane come in the same mail
  // as the others.
  expect(await gifts(here.value('WAR_EMAIL'))).toEqual([
    rewards(1502, 1503, 1603, 1604, 1701, 1702, 1703, 1704),
  ]);
  pay(ext);
  const back = await OtherPlayer.join(play, 'second6');
  // The late payment brings a second mail with just the rewards of the paid lane, as the others
  // were sent when the season ended.
  expect(await gifts(back.value('WAR_EMAIL'))).toEqual([
    rewards(1502, 1503, 1603, 1604),
    rewards(1701, 1702, 1703, 1704),
  ]);
  // The late payment counts for the old season, so the lane of the new one is still closed. A new
  // order opens it, and ac becomes 1.
  expect(await back.value('WAR_FRISTZHDJFCHAX')).toMatchObject({ ac: 0 });
  pay((await back.value<{ ext: string }>('ACTIVITTY_PAY', lane)).ext);
  expect(await back.value('WAR_FRISTZHDJFCHAX')).toMatchObject({ ac: 1 });
  await Promise.all([here.leave(), back.leave()]);
});
