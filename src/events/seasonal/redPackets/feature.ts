import { Common } from '../../../core/Common';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { withPanel } from '../../../core/panels';
import { running } from '../../../core/time/dailyPopups';
import { doneToday, noteToday } from '../../../core/time/memo';
import { VeskerData } from './VeskerData';

declare module '../../../core/panels' {
  interface LazyPanels {
    VeskerModule: { show(): void };
  }
}

/** Local storage: when they last opened by themselves. */
const RED_PACKETS = 'VekrHdTime';

/** The red packets open by themselves once a day, but not into a battle. */
function openRedPackets(): void {
  if (!running(62, 145) || Common.scene.nowSceneId === Constants.SCENE_ID_WAR || doneToday(RED_PACKETS))
    return;
  noteToday(RED_PACKETS);
  VeskerData.instance.anNiu = 0;
  Common.ui.showUI(Constants.UI_ID_VESKERHB);
}

/** Red packets: so far they only know when to open. */
export const feature: Feature = {
  timeChecks: [openRedPackets],
  windows: {
    [Constants.UI_ID_VESKERHB]: { open: () => withPanel('VeskerModule', (panel) => panel.show()) },
  },
};
