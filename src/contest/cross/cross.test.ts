/*
 * Tests the finals in two ways: the bracket rules on made-up players, and the events, popup and
 * page with a TestGame. The tests share one CrossServiceData, which keeps its values from test to
 * test, except for playerInfo, which is emptied each time. Hooks at file level run ahead of the
 * first test, so the game has also started when the bracket table runs.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { TestGame } from '../../../sandbox/server/testGame';
import { useTables } from '../../../sandbox/tables/useTables';
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { RmList } from '../../core/net/RmList';
import { serverNow } from '../../core/time/serverNow';
import { clock, Stage as Screen } from '../../engine';
import type { UIComponent } from '../../ui/managers/UIComponent';
import {
  CrossFinalEvent,
  CrossGuessEvent,
  CrossMatchEvent,
  CrossServiceEvent,
  CrossWatchEvent,
} from './CrossEvents';
import { CrossFinalPanel } from './CrossFinalPanel';
import { CrossGuessPanel1 } from './CrossGuessPanel1';
import { CrossServiceController } from './CrossServiceController';
import { type CrossRankVo, CrossServiceData, Stage } from './CrossServiceData';

const contest = CrossServiceData.instance;

/** Sets up sixteen players. `wins` has the matches that each of them has won. */
function bracket(round: number, state: Stage, wins: number[] = []): void {
  // Players get pid 101 to 116 and pos 1 to 16. Where wins is shorter than sixteen, winTime stays
  // undefined for the remaining players.
  Object.assign(contest, {
    ...{ round, state },
    playerInfo: Array.from(
      { length: 16 },
      (_, i) => ({ pid: 101 + i, pos: i + 1, winTime: wins[i] }) as CrossRankVo,
    ),
  });
}

/** The marks of all matches of a level, by slot. */
const marks = (level: number) =>
  Array.from({ length: 16 / 2 ** level }, (_, slot) => {
    // An x is a slot for which getPids gives no pair, a dash is a pair without a mark. Level 1 has
    // eight slots, level 4 has one.
    const match = contest.getPids(slot, level);
    return match ? (contest.markOf(match) ?? '-') : 'x';
  }).join(' ');

/**
 * Results of the first half only: positions 1, 3, 5 and 7 have won once, and 9 to 16 have no
 * entry.
 */
const HALF = [1, 0, 1, 0, 1, 0, 1, 0];
/**
 * Fifteen wins for fifteen matches: position 1 wins on all four levels and position 9 on three, so
 * these two met in the final.
 */
const ALL = [4, 0, 1, 0, 2, 0, 1, 0, 3, 0, 1, 0, 2, 0, 1, 0];

beforeEach(() => {
  contest.playerInfo = [];
});

test.each([
  ['bets on the first half', 1, Stage.betting, [], ['bet bet bet bet - - - -', 'x x x x', 'x x', 'x'], 0],
  [
    'the second half fights',
    2,
    Stage.fighting,
    HALF,
    ['view view view view fight fight fight fight', '- - x x', 'x x', 'x'],
    1,
  ],
  [
    'all is over',
    5,
    Stage.settled,
    ALL,
    [Array(8).fill('view').join(' '), 'view view view view', 'view view', 'view'],
    4,
  ],
] as const)('%s', (_, round, state, wins, shown, way) => {
  bracket(round, state, [...wins]);
  expect([1, 2, 3, 4].map(marks)).toEqual(shown);
  expect(contest.wayOf(contest.getVoByPos(1)!)).toBe(way);
});

let game: TestGame;
beforeAll(async () => {
  useTables();
  Common.stage = new Screen();
  game = await TestGame.start();
  await game.enter('veteran');
  CrossServiceController.listen();
});
afterAll(() => game.stop());

test('the player gets from the selection to a bet on the finals', async () => {
  await game.tell(new CrossServiceEvent());
  expect(contest.zoneRange).toEqual([1, 20]);
  expect(contest.myRank?.rank).toBeGreaterThan(0);
  expect(contest.nextBox?.level).toBe(1);
  expect(contest.isBoxReached).toBe(true);
  await game.tell(new CrossMatchEvent());
  expect(contest.energyInfo?.name).toBeTruthy();

  await game.tell(new CrossFinalEvent({ zone: 2 }));
  expect([contest.zone, contest.finalZone]).toEqual([1, 2]);
  expect(contest.playerInfo).toHaveLength(16);
  const match = contest.getPids(0, 1)!;
  await game.tell(new CrossWatchEvent(match));
  expect(contest.match).toEqual(match);
  // A match that has been decided takes no bets.
  await game.tell(new CrossGuessEvent({ ...match, guessPid: match.atk, guessNum: 1 }));
  expect(contest.guessNum).toBe(0);
});

test('the popup with the size of a bet closes when the match begins', () => {
  const match = { zone: 1, atk: 101, def: 102, round: 1 };
  Object.assign(contest, { match, round: 1, state: Stage.betting });
  const popup = CrossGuessPanel1.instance;
  popup.show(101);
  const isOpen = () => {
    // The raised finalUpdate and a second of clock time let the popup react to the state. The
    // first call shows that this alone does not close it.
    contest.finalUpdate++;
    clock.run(1000);
    return !!popup.stage;
  };
  expect(isOpen()).toBe(true);
  contest.state = Stage.fighting;
  expect(isOpen()).toBe(false);
});

test('the server is asked again when it is late with the next stage', async () => {
  const window = await game.open<UIComponent>(Constants.UI_ID_CROSSSERVICE, 1);
  // The page comes from a dynamic import, so the test waits for it before it counts requests.
  await vi.waitFor(() => expect(window.children.some((part) => part instanceof CrossFinalPanel)).toBe(true));
  const requests = vi.spyOn(Common.service, 'request');
  // Sets a stage that ended half a second ago, lets 2.5 seconds pass and counts just the requests
  // for CROSS_FINAL_INFO. Earlier calls are cleared, so each stage counts alone: one request while
  // betting, none once settled.
  const asked = (state: Stage) => {
    requests.mockClear();
    Object.assign(contest, { round: 1, state, stageEnd: serverNow() - 500, playerInfo: [] });
    contest.finalUpdate++;
    clock.run(2500);
    return requests.mock.calls.filter(([{ command }]) => command === RmList.CROSS_FINAL_INFO).length;
  };
  expect([asked(Stage.betting), asked(Stage.settled)]).toEqual([1, 0]);
  requests.mockRestore();
  window.hide();
});
