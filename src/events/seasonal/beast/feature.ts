/*
 * Registers the beast's window, its hub page and the commands for two server pushes. The window
 * and the page load on demand, while the data and the push command are imported directly, so the
 * dot and the pushes do not need the page.
 */
import { TimeHdChangeCommand } from '../../../activity/registryCommands';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { Fun } from '../../../core/tables/Fun';
import { YearShouChangeCommand1 } from './pushCommands';
import { CRACKERS, held } from './YearShouData';
import { YearShouChangeEvent, YearShouChangeEvent1 } from './YearShouEvents';

const window = Constants.UI_ID_YEARSHOU;

/** The New Year beast, which all players drive away with firecrackers. */
export const feature: Feature = {
  windows: {
    [window]: { fun: Fun.newYearBeast, load: () => import('./YearShouModule').then((m) => m.YearShouModule) },
  },
  hubPages: [
    {
      window,
      tab: 0,
      runs: [{ kind: 54, gate: Fun.newYearBeast }],
      name: 1007200,
      icon: '260_json.260_0',
      background: '260_bg_jpg',
      flag: 'isTrue23',
      // One firecracker of one kind is enough. Chests that wait to be opened do not light the dot.
      dot: () => CRACKERS.some((cracker) => held(cracker) > 0),
      page: () => import('./YearShouPanel').then((m) => m.YearShouPanel),
    },
  ],
  commands: [
    [YearShouChangeEvent, TimeHdChangeCommand],
    [YearShouChangeEvent1, YearShouChangeCommand1],
  ],
};
