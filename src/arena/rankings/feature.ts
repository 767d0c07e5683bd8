import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { boards } from './boards';
import { PaiHangEvent, PaiHangRwEvent } from './PaiHangEvents';
import { PaiHangCommand, PaiHangRwCommand } from './rankingCommands';

/** The rankings of the server, and the milestones that its players reach. */
export const feature: Feature = {
  commands: [
    [PaiHangEvent, PaiHangCommand],
    [PaiHangRwEvent, PaiHangRwCommand],
  ],
  windows: {
    [Constants.UI_ID_RANK]: { load: () => import('./PaiHangModul').then((m) => m.PaiHangModul) },
  },
  // The icon of the city shows whether a reward waits.
  queries: boards.map(({ fun, rankType }) => ({
    gate: fun,
    ask: () => dispatch(new PaiHangRwEvent({ type: rankType })),
  })),
};
