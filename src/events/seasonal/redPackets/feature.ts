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

/** Key in the local storage for the day on which the window last opened by itself. */
const RED_PACKETS = 'VekrHdTime';

/** Opens the window once a day while sign-in packets are available. */
function greet(): void {
  if (!running(Packets.signing, Fun.redPackets) || doneToday(RED_PACKETS)) return;
  noteToday(RED_PACKETS);
  VeskerData.instance.anNiu = 0;
  openWindow(Constants.UI_ID_VESKERHB);
}

/** Like `greet`, but not during a battle. */
function greetOutside(): void {
  if (Common.scene.nowSceneId !== Constants.SCENE_ID_WAR) greet();
}

/**
 * On one channel, opens the window right after the player has won the stage that unlocks it, unless the next chapter
 * is about to be shown.
 */
function greetWinner(): void {
  const isWinner = FunVo.isFunPoint(Fun.redPackets) && !TargetData.instance.areaChange;
  if (Channel.VERSION(Channel.PF_VESK) && isWinner) greet();
}

/** Red packets with real money, in a window on top of all others. */
export const feature: Feature = {
  timeChecks: [greetOutside],
  arrivals: [greetWinner],
  panels: { VeskerModule: () => import('./VeskerModule').then((m) => m.VeskerModule) },
  windows: {
    [Constants.UI_ID_VESKERHB]: { open: () => withPanel('VeskerModule', (panel) => panel.show()) },
  },
};
