/*
 * Connects the rankings to the game: the requests with their commands, the window, which is loaded
 * on demand, and an icon in the city with a dot for waiting rewards.
 */
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { dispatch } from '../../core/mvc/MvcEventDispatcher';
import { Fun } from '../../core/tables/Fun';
import { boards } from './boards';
import { PaiHangData } from './PaiHangData';
import { PaiHangEvent, PaiHangRwEvent } from './PaiHangEvents';
import { PaiHangCommand, PaiHangRwCommand } from './rankingCommands';

/** The rankings of the server (`PaiHang…`) and their milestones. */
export const feature: Feature = {
  commands: [
    [PaiHangEvent, PaiHangCommand],
    [PaiHangRwEvent, PaiHangRwCommand],
  ],
  windows: {
    [Constants.UI_ID_RANK]: { load: () => import('./PaiHangModul').then((m) => m.PaiHangModul) },
  },
  icons: [
    {
      at: 'city',
      id: 1,
      name: 1004401,
      picture: 'tipBtn_json.topBtn_1',
      effect: 'rays',
      gate: Fun.rankings,
      window: Constants.UI_ID_RANK,
      // These are the `rankType` numbers in `boards`. A new board needs its number here as well,
      // or its rewards won't light the icon.
      waits: () => [1, 2, 3].some((kind) => PaiHangData.instance.waits(kind)),
    },
  ],
  // The icon's dot needs the milestones from the start.
  queries: boards.map(({ fun, rankType }) => ({
    gate: fun,
    // Takes the milestone number, so the campaign asks with 3 and not 110.
    ask: () => dispatch(new PaiHangRwEvent({ type: rankType })),
  })),
};
