/*
 * Checks the battle rules at two levels. The upper tests call `fight` and `duel` directly on teams
 * built by `team`, and judge balance by win shares over many fights or by replaying the report
 * with `follow`. The campaign tests send requests through one shared `TestGame`, apart from the
 * newcomer's climb, which again calls `fight` itself. Those that play as `player` depend on their
 * order, because they share his stage, line-up and copper.
 */
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import type { Cast, Change, Header, Step } from '../../../src/battle/report/reportItems';
import { WarType } from '../../../src/battle/WarType';
import { RmList } from '../../../src/core/net/RmList';
import { findRow } from '../../tables/pack';
import { equipment } from '../bag/equipment';
import { letPass } from '../clock';
import { count, gain } from '../goods';
import { heroes, newHero } from '../heroes/roster';
import { OtherPlayer } from '../otherPlayer';
import { type Player, players } from '../Player';
import { TestGame } from '../testGame';
import { type Battle, duel, fight, lordOf } from './fight';
import { type Fighter, heroFighter, monsterFighter, spotOf, wavesOf } from './fighters';
import { teamOf } from './lineups';

const lord = players.add('lord');
const HEROES = [203, 104, 202, 207, 201];

/** Five heroes, `strength` times as strong as usual. */
function team(strength = 1, ids = HEROES): Fighter[] {
  // Hero and spot are paired by index, so 203 stands on spot 2 and 201 on spot 9. There are five
  // spots, so `ids` must not be longer than that.
  return ids.map((id, i) => {
    const fighter = heroFighter(lord, newHero(id), spotOf([2, 3, 7, 8, 9][i]!));
    // Only these four attributes are scaled. Others, such as `fury_base`, keep their usual values,
    // so a stronger team does not start with more fury.
    const { att = 0, def = 0, m_def = 0, hp = 0 } = fighter.attributes;
    const raised = { att: att * strength, def: def * strength, m_def: m_def * strength, hp: hp * strength };
    return { ...fighter, attributes: { ...fighter.attributes, ...raised } };
  });
}

// Gives `Math.random` back after a test that called `sameLuck`, so that the fixed sequence does
// not leak into the next one.
afterEach(() => vi.restoreAllMocks());

test.each([
  ['as strong as the other side wins some battles', 1, 0.2, 0.8],
  ['a third stronger wins almost all', 1.3, 0.9, 1],
])('a team %s', (_, strength, least, most) => {
  // These fights run on real chance, hence the wide limits: with 40 battles, 0.2 to 0.8 means 8 to
  // 32 victories, and 0.9 means at least 36.
  const battles = Array.from({ length: 40 }, () => fight(team(strength), [team()]));
  const won = battles.filter((battle) => battle.won).length / battles.length;
  expect(won).toBeGreaterThanOrEqual(least);
  expect(won).toBeLessThanOrEqual(most);
  // The upper of the two middle lengths, so a few very short or long battles do not matter.
  // Without the comparator, `sort` would order the numbers as text.
  const seconds = battles.map(({ report }) => report.length).sort((a, b) => a - b)[20]!;
  expect(seconds).toBeGreaterThan(12);
  expect(seconds).toBeLessThan(45);
});

/** Gives each run the same luck. Otherwise a stage could now and then seem harder than it is. */
function sameLuck(): void {
  let seed = 7;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    // The product stays far below 2^53, so the arithmetic is exact. The first seed becomes 7 *
    // 16807 = 117649, which gives about 0.000055. The seed never reaches 0, so results lie
    // strictly between 0 and 1.
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  });
}

/** How strong the team must be to win this stage of the campaign every second time. */
function neededFor(stage: number): number {
  const waves = wavesOf(findRow('battle', { id: stage })?.monster_group ?? '');
  // The answer is searched for between these two bounds. If the team never wins, the result stays
  // at 100.
  let [least, most] = [0.1, 100];
  while (most / least > 1.05) {
    // The geometric mean halves the ratio on a logarithmic scale: the first try is √(0.1 * 100) ≈
    // 3.16. Starting from a ratio of 1000, eight rounds bring it down to about 1.03, which costs
    // 72 fights.
    const middle = Math.sqrt(least * most);
    const won = Array.from({ length: 9 }, () => fight(team(middle), waves).won).filter(Boolean).length;
    // Five or more victories out of nine count as strong enough, so `most` moves down; otherwise
    // `least` moves up.
    if (won > 4) most = middle;
    else least = middle;
  }
  return most;
}

test.each([35, 60, 90, 115, 150])(
  'the boss of stage %i is harder than the stage before, but not by far',
  (stage) => {
    sameLuck();
    const harder = neededFor(stage) / neededFor(stage - 1);
    expect(harder).toBeGreaterThan(1.05);
    expect(harder).toBeLessThan(1.7);
  },
);

/**
 * Follows a report as the client does, and returns the health that is left to each fighter. Fails if the report names
 * a fighter who has not arrived, or lets a dead one act.
 */
function follow({ report }: Battle): Map<number, number> {
  // A `Map` keeps the order in which keys were first set, even when their values change later.
  // Callers can therefore rely on the order of arrival.
  const health = new Map<number, number>();
  const arrive = (some: object[] = []) => {
    for (const { fid, curHp } of some as { fid: number; curHp: number }[]) health.set(fid, curHp);
  };
  // `hurt` is a signed change: 100 with a `hurt` of -30 must leave 70. If `fid` has not arrived,
  // the sum is NaN and the check fails. `rid` must have arrived too, but may be dead by now.
  const suffer = ({ fid, rid, hurt, curHp }: Change) => {
    expect(health.has(rid)).toBe(true);
    expect(health.get(fid)! + hurt).toBe(curHp);
    health.set(fid, curHp);
  };
  for (const step of report as (Header | Step)[]) {
    if (step.type === 1) continue;
    arrive(step.addFighters);
    // Buffs come before the casts, so a fighter whom a buff kills here must not act in the same
    // step.
    step.buffStates?.forEach(suffer);
    let last = 0;
    for (const cast of step.skillReleases as Cast[]) {
      // Looked up before this cast's own results are applied, so it is the health at the moment of
      // acting that counts.
      expect(health.get(cast.fid)).toBeGreaterThan(0);
      expect(cast.time).toBeGreaterThanOrEqual(last);
      expect(cast.time).toBeLessThanOrEqual(1000);
      last = cast.time;
      // Newcomers are entered before the results, which may already name them.
      arrive(cast.addFighters);
      cast.skillResults?.forEach(suffer);
    }
  }
  return health;
}

test('the report of two waves and a boss who calls for help tells all that happened', () => {
  const waves = wavesOf('51;52');
  const battle = fight(team(3), waves);
  expect([battle.won, battle.wavesWon]).toEqual([true, 2]);
  expect(battle.report.filter(({ type }) => type === 1)).toHaveLength(2);
  const health = [...follow(battle).values()];
  const [own, enemies] = battle.sides;
  // The player's own fighters arrive first, so their entries lead the map. What the replay leaves
  // them must equal the standings that `fight` computed itself.
  expect(health.slice(0, own.length)).toEqual(own.map(({ after }) => after));
  expect(enemies.every(({ after }) => after === 0)).toBe(true);
  const taken = enemies.reduce((sum, { before }) => sum + before, 0);
  // A lower bound rather than an exact sum, since health that enemies regain has to be taken from
  // them again.
  expect(own.reduce((sum, { damage }) => sum + damage, 0)).toBeGreaterThanOrEqual(taken);
});

test('wounded fighters start with the health they had left, and two of three teams win a duel', () => {
  const wounded = team().map((fighter) => ({ ...fighter, health: 1 }));
  expect(fight(wounded, [team()]).sides[0].map(({ before }) => before)).toEqual([1, 1, 1, 1, 1]);
  const strong = team(4);
  // `fight` makes new units for each round, so the strong team enters the third round unhurt
  // although it fought the first. An empty opposing team counts as beaten, and two victories of
  // three give 2 * 2 > 3.
  const battle = duel(
    { lord: lordOf(lord), teams: [strong, wounded, strong] },
    { lord: lordOf(lord), teams: [team(), team(), []] },
  );
  expect([battle.won, battle.rounds]).toEqual([true, [true, false, true]]);
  // The reports of the rounds are joined into one. The replay still works because fighter ids come
  // from a single counter and do not repeat between rounds.
  follow(battle);
});

test('every great skill does something', () => {
  const idle = HEROES.filter((id) => {
    const hero = heroFighter(lord, newHero(id), spotOf(2));
    // Must be set before `fight`, because a unit copies its starting fury when it is made.
    hero.attributes.fury_base = 100;
    const { report } = fight(
      [hero, ...team()],
      [Array.from({ length: 5 }, (_, i) => monsterFighter(203, spotOf(i + 1)))],
    );
    const casts = (report as Step[]).flatMap(({ skillReleases = [] }) => skillReleases);
    const great = casts.find(({ skillId }) => skillId === hero.great);
    // A skill that was never cast falls back to empty lists and so counts as idle too.
    const { skillResults = [], buffEffects = [], addFighters = [] } = great ?? {};
    return skillResults.length + buffEffects.length + addFighters.length === 0;
  });
  expect(idle).toEqual([]);
});

describe('a stage of the campaign', () => {
  let play: TestGame;
  let player: Player;
  beforeAll(async () => {
    play = await TestGame.start();
    await play.login('fighter');
    player = players.of('fighter')[0]!;
  });
  afterAll(() => play.stop());

  const start = () => play.ask(RmList.WAR_BOSS);

  test('starts with the first heroes lined up, as many as it has places', async () => {
    const [, { army }] = (await play.ask(RmList.FORMATION_INFO, { type: 1, num: 3 })) as [
      boolean,
      { army: object },
    ];
    const places = Number(findRow('battle', { id: 1 })?.pre_type);
    // Integer keys are listed in ascending order, so the heroes come out by spot and not by the
    // order of insertion.
    expect(Object.values(army)).toEqual(
      heroes(player)
        .slice(0, places)
        .map(({ id }) => id),
    );
    expect((await start())[0]).toBe(true);
    // Drops the battle without a reward, which leaves the player on the first stage for the later
    // tests.
    await play.ask(RmList.WAR_EXIT);
  });

  test('is won by a newcomer without any preparation, except the one that asks for equipment', () => {
    sameLuck();
    const novice = players.add('novice');
    // What the first chest and the first mails bring.
    gain(novice, '[lord_exp:0:1282];[hero_exp:0:80]');
    // Reads the stage and the team anew on each call, so heroes, levels and equipment gained in
    // between count at once.
    const shareWon = () => {
      const waves = wavesOf(findRow('battle', { id: novice.dungeonId })?.monster_group ?? '');
      const battles = Array.from({ length: 20 }, () => fight(teamOf(novice, WarType.TYPE1), waves));
      return battles.filter(({ won }) => won).length / battles.length;
    };
    const hard: number[] = [];
    for (let stage = 1; stage <= 10; stage++) {
      novice.dungeonId = stage;
      // The first hero from the tavern joins the team at once.
      if (stage === 4) gain(novice, '[hero:204:1]');
      if (shareWon() < 0.5) {
        hard.push(stage);
        // After the defeat a lesson leads the player to the equipment, and promises a victory.
        for (const piece of equipment(novice)) piece.belongPid = heroes(novice)[0]!.id;
        expect(shareWon()).toBeGreaterThan(0.8);
      }
      // Paid once per stage, even after a defeat at first, because the next stage is measured
      // against a team that has grown by these rewards.
      gain(novice, findRow('battle', { id: stage })?.exp_reward ?? '');
    }
    expect(hard).toEqual([7]);
  });

  test('needs a team, and pays only when the player has seen its end', async () => {
    const [first, second] = heroes(player);
    const lineUp = { type: 1, num: 5, army: { 2: first!.id, 7: second!.id } };
    await play.ask(RmList.FORMATION_ON, { ...lineUp, army: {} });
    // The refusal comes from the empty line-up just saved. The three line-ups that follow are
    // refused themselves: one hero on two spots, a spot 11, and a spot that is not a number.
    expect(await start()).toEqual([false, { errorCode: 1457 }]);
    for (const army of [{ 2: first!.id, 3: first!.id }, { 11: first!.id }, { here: first!.id }])
      expect((await play.ask(RmList.FORMATION_ON, { ...lineUp, army }))[0]).toBe(false);
    await play.ask(RmList.FORMATION_ON, lineUp);
    expect(await play.ask(RmList.FORMATION_INFO, { type: 1, num: 3 })).toMatchObject([
      true,
      { army: lineUp.army },
    ]);

    const before = count(player, 'copper');
    await start();
    // A slow phone may still be playing the battle. Leaving it now brings nothing.
    letPass({ minutes: 2 });
    await play.ask(RmList.WAR_EXIT);
    // Leaving has already cleared the watched battle, so reporting its end finds nothing to finish
    // and pays nothing.
    await play.ask(RmList.WAR_ZHANBAOEND);
    expect([player.dungeonId, count(player, 'copper')]).toEqual([1, before]);

    await start();
    await play.ask(RmList.WAR_ZHANBAOEND);
    expect(player.dungeonId).toBe(2);
    expect(count(player, 'copper')).toBeGreaterThan(before);
  });

  test('counts when the connection breaks before its end', async () => {
    // A separate player, because the shared one has moved on to stage 2 and must stay connected.
    const other = await OtherPlayer.join(play, 'cut off');
    const copper = count(other.player, 'copper');
    await other.value('WAR_BOSS');
    // Losing the connection finishes the watched battle just as seeing its end does, so the stage
    // and the copper are credited without a further request.
    await other.leave();
    expect(other.player.dungeonId).toBe(2);
    expect(count(other.player, 'copper')).toBeGreaterThan(copper);
  });
});
