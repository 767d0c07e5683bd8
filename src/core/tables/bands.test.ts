/*
 * Checks how a rank is matched to a reward band, first through rows of the ranking table and then
 * on bands built by hand, where a required value can push a player into a later band.
 */
import { expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { bandAt, bandOf, bandsOf } from './HDRankRewardDefinition';

test('a place finds the band of its own ranking, whatever the order of the table', () => {
  const row = (id: number, ranking_id: number, condition: string) => ({
    id,
    ranking_id,
    condition,
    reward: `${ranking_id}-${id}`,
  });
  useTables({
    hd_ranking_reward: [
      row(3, 300, '4,10'),
      row(1, 300, '0,0'),
      row(2, 300, '1,3'),
      row(2, 601, '1,1'),
    ] as never,
  });
  expect(bandsOf(300).map(({ from, to }) => [from, to])).toEqual([
    [0, 0],
    [1, 3],
    [4, 10],
  ]);
  // Rank 0 gets no reward although a band from 0 to 0 exists, and rank 11 lies past the last band.
  const found = [0, 1, 3, 10, 11].map((rank) => bandOf(300, rank)?.reward);
  expect(found).toEqual([undefined, '300-2', '300-2', '300-3', undefined]);
  expect([bandOf(601, 1)?.reward, bandOf(7, 1)]).toEqual(['601-2', undefined]);
});

test('a player without the value that a band asks for gets a later band', () => {
  const band = (from: number, to: number, value: number) => ({ from, to, value, reward: String(value) });
  const bands = [band(1, 10, 40), band(11, 100, 10)];
  const won = (rank: number, has?: number) => bandAt(bands, rank, has)?.reward;
  // At rank 3 with a value of 39 the first band asks for 40, so the second one applies although it
  // starts at 11. A player whose value is not given passes the requirement.
  expect([won(3), won(3, 40), won(3, 39), won(61, 10), won(61, 9)]).toEqual([
    '40',
    '40',
    '10',
    '10',
    undefined,
  ]);
});
