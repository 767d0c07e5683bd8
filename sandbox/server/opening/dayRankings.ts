import { type Feature, refuse } from '../Feature';
import { ranking } from '../rankings';

const FIRST = 101;
/** What is compared in the first days: each ranking something else. */
const BY = ['level', 'stage', 'power', 'recruits', 'tower', 'renown'];
const NOT_THERE = 100141;
const LISTED = 50;

/** Rankings of single days of a server. */
export const feature: Feature = {
  replies: {
    WAR_HDRANKINGCHAXUN(player, { rankId }: { rankId: number }) {
      const { list } = ranking(BY[rankId - FIRST] ?? refuse(NOT_THERE), player, LISTED);
      return list.map(({ player: { pid, name }, rank, value }) => ({ pid, rank, name, value }));
    },
  },
};
