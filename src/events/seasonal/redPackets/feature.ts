import { running } from '../../../activity/dailyPopups';
import { Channel } from '../../../core/boot/Channel';
import { Common } from '../../../core/Common';
import { Constants } from '../../../core/Constants';
import type { Feature } from '../../../core/features';
import { withPanel } from '../../../core/panels';
import { Fun } from '../../../core/tables/Fun';
import { FunVo } from '../../../core/tables/FunVo';
import { doneToday, noteToday } from '../../../core/time/memo';
import { TargetData } from '../../../tasks/TargetData';
import { openWindow } from '../../../ui/window/openWindow';
import { Packets, VeskerData } from './VeskerData';

declare module '../../../core/panels' {
  interface LazyPanels {
    VeskerModule: { show(): void };
  }
}

/** Local storage: when they last opened by themselves. */
const RED_PACKETS = 'VekrHdTime';

/** The window opens by itself once a day, while packets can be signed for. */
function greet(): void {
  if (!running(Packets.signing, Fun.redPackets) || doneToday(RED_PACKETS)) return;
  noteToday(RED_PACKETS);
  VeskerData.instance.anNiu = 0;
  openWindow(Constants.UI_ID_VESKERHB);
}

/** Not into a battle. */
function greetOutside(): void {
  if (Common.scene.nowSceneId !== Constants.SCENE_ID_WAR) greet();
}

/** On one channel it greets who has just won the stage that opens it, unless he is about to see the next chapter. */
function greetWinner(): void {
  const isWinner = FunVo.isFunPoint(Fun.redPackets) && !TargetData.instance.areaChange;
  if (Channel.VERSION(Channel.PF_VESK) && isWinner) greet();
}

/** Red packets with money, in a window that lies over all others. */
export const feature: Feature = {
  timeChecks: [greetOutside],
  arrivals: [greetWinner],
  panels: { VeskerModule: () => import('./VeskerModule').then((m) => m.VeskerModule) },
  windows: {
    [Constants.UI_ID_VESKERHB]: { open: () => withPanel('VeskerModule', (panel) => panel.show()) },
  },
};
