import { expect, test } from 'vitest';
import { useTables } from '../../../sandbox/tables/useTables';
import { bandOf, bandsOf } from './HDRankRewardDefinition';

test('a place finds its band in its own ranking, whatever the order of the table', () => {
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
  const found = [0, 1, 3, 10, 11].map((rank) => bandOf(300, rank)?.reward);
  expect(found).toEqual([undefined, '300-2', '300-2', '300-3', undefined]);
  expect([bandOf(601, 1)?.reward, bandOf(7, 1)]).toEqual(['601-2', undefined]);
});
