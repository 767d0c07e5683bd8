/*
 * Tests the phases of day rankings and their order by faking the seconds since the server opened.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { useTables } from '../../../../sandbox/tables/useTables';
import { RoleData } from '../../../heroes/RoleData';
import { dayRankings, HDRankingDefinition, Phase } from './HDRankingDefinition';

/**
 * In seconds, like `getMvcTime`; the ranking itself calculates in milliseconds.
 */
const DAY = 86400;

useTables();
afterEach(() => vi.restoreAllMocks());

const at = (seconds: number) => vi.spyOn(RoleData.instance, 'getMvcTime', 'get').mockReturnValue(seconds);

// The start is inclusive and the end exclusive: "2,3" runs from 172800 up to, but not including,
// 259200 seconds.
test.each([
  ['1,1', 0, Phase.running],
  ['1,1', DAY, Phase.ended],
  ['2,3', 2 * DAY - 1, Phase.coming],
  ['2,3', 2 * DAY, Phase.running],
  ['2,3', 3 * DAY - 1, Phase.running],
  ['2,3', 3 * DAY, Phase.ended],
])('a ranking for the days %s has the right phase after %d seconds', (day, seconds, phase) => {
  at(seconds);
  const ranking = HDRankingDefinition.instance.getVo(101);
  ranking.day = day;
  expect(ranking.phase).toBe(phase);
  expect(ranking.endTime > 0).toBe(phase === Phase.running);
});

test('running rankings come first, ended ones last', () => {
  at(5 * DAY);
  // Within a phase the ids ascend; 101 and 102 have ended.
  expect(dayRankings().map(({ id }) => id)).toEqual([103, 104, 105, 106, 101, 102]);
});
