import { keptIn } from '../../core/config/keepers';
import type { Feature } from '../../core/features';
import { MaoXianData } from '../MaoXianData';

const board = () => MaoXianData.instance;

/** The adventure board (`MaoXian…`), which the player crosses with energy. */
export const feature: Feature = {
  keepers: { energy: keptIn(board, 'tilinum') },
  tries: [
    // Energy.
    {
      of: { vip: 20 },
      told: () => board().update++,
      bought(gained) {
        board().tilinum += gained;
        board().numchangeupdate++;
      },
    },
  ],
};
