/*
 * Tests the rules by which the war data judges fights, ranks players and offers the sign-up,
 * without a server. The tests share the one `CountryWarData` instance, which is filled anew before
 * each of them, and the clock is a stub that a test sets by hand. The data hold three fights of
 * 30, 40 and 50 seconds in round 2.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { serverNow } from '../../core/time/serverNow';
import { type CountryTeamVo, CountryWarData, FightState, WarStage } from './CountryWarData';

// Vitest moves this call above the imports, so the war data get the stubbed clock as soon as they
// load.
vi.mock('../../core/time/serverNow', () => ({ serverNow: vi.fn() }));

const war = CountryWarData.instance;
const START = 1_000_000_000;
/**
 * Round 2 starts at `roundTime[1]`, which is `START`. The first fight is expected to be live 20
 * hours later, that is 72,000,000 ms.
 */
const FIGHTS_FROM = START + 20 * 3_600_000;

/**
 * Builds a fight that the attacker has won. Each side is given as player id, damage and kills, and
 * the length in seconds becomes milliseconds. The cast hides fields that are left out.
 */
const fight = (idx: number, seconds: number, atk: [number, number, number], def: [number, number, number]) =>
  ({
    ...{ idx, winPid: atk[0], reportId: 100 + idx, runTime: seconds * 1000 },
    atk: { pid: atk[0], dmg: atk[1], killNum: atk[2] },
    def: { pid: def[0], dmg: def[1], killNum: def[2] },
  }) as CountryTeamVo;

// Only the fields listed here are put back. Others, such as `seqNum` and `showRound`, keep what an
// earlier test wrote, so a test that depends on them has to set them.
beforeEach(() => {
  Object.assign(war, {
    ...{ round: 2, stage: WarStage.fighting, roundTime: [0, START, 0] },
    ...{ teamId: 23, teamList: [11, 12, 23, 24].map((teamId) => ({ teamId })) },
    fightTeamGroup: [
      fight(1, 30, [1, 500, 1], [5, 200, 0]),
      fight(2, 40, [1, 300, 2], [6, 900, 0]),
      fight(3, 50, [2, 100, 0], [6, 100, 1]),
    ],
    roleList: Object.fromEntries([1, 2, 5, 6].map((pid) => [pid, { pid, name: `P${pid}` }])),
  });
});

test('the fights show one after the other, although the server has already decided all of them', () => {
  // The seconds lie on both sides of each change: the first fight is over at 30 + 40 = 70, the
  // second at 30 + 40 + 50 = 120.
  const seen = [0, 69, 70, 119, 120].map((second) => {
    vi.mocked(serverNow).mockReturnValue(FIGHTS_FROM + second * 1000);
    return war.fightTeamGroup.map((one) => FightState[war.getWarState(one)]).join(' ');
  });
  expect(seen).toEqual([
    'live ahead ahead',
    'live ahead ahead',
    'over live ahead',
    'over live ahead',
    'over over over',
  ]);
});

test('fights of an earlier round stay over, whatever round is on the map', () => {
  vi.mocked(serverNow).mockReturnValue(FIGHTS_FROM);
  Object.assign(war, { teamId: 12, showRound: 2 });
  // By the clock alone this fight would still be ahead, as at second 0 of the test before. Only
  // the earlier round makes it over.
  expect(war.getWarState(war.fightTeamGroup[2]!)).toBe(FightState.over);
  Object.assign(war, { teamId: 23, round: 3, stage: WarStage.signUp });
  expect(war.getWarState(war.fightTeamGroup[2]!)).toBe(FightState.over);
});

test("the damage of all fights is added up, and the kills are those of a player's best fight", () => {
  // Player 1 fought twice: damage 500 + 300 = 800, but kills 2, the larger of 1 and 2, not 3.
  // Player 6 gets 900 + 100 = 1000 and so comes first, as the list falls by damage.
  expect(war.getHurtList().map(({ name, dmg, kill }) => `${name} ${dmg} ${kill}`)).toEqual([
    'P6 1000 1',
    'P1 800 2',
    'P5 200 0',
    'P2 100 0',
  ]);
});

test('a player without a number is reminded as long as they can sign up', () => {
  war.seqNum = 0;
  const reminded = [WarStage.signUp, WarStage.preparing].map((stage) => {
    war.stage = stage;
    return war.canSignUp();
  });
  expect(reminded).toEqual([true, false]);
});
