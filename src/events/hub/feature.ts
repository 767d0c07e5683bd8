import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { RoleData } from '../../heroes/RoleData';
import { HuoDongData } from '../HuoDongData';
import { panelEvents } from './events';

/** The window of the lottery and the golden eggs, with the pages of its packs and funds. */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_HUODONG]: { load: () => import('./HuoDongModule').then((m) => m.HuoDongModule) },
  },
  hubPages: panelEvents,
  activities: [
    {
      activity: 18,
      changed() {
        const events = HuoDongData.instance;
        if (events.huodong4bol) return;
        events.huodong4bol = true;
        RoleData.instance.isTrue1 = true;
      },
    },
  ],
};
