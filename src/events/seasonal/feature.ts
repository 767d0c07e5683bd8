/*
 * Registers the seasonal events as one feature object: a time check that opens the red packets,
 * hooks that raise counters or store a number in the data singletons, and keepers that tie server
 * codes to fields of the same name. The red packet window is reached through `withPanel` by name,
 * so the panel itself isn't imported here.
 */
import { Common } from '../../core/Common';
import { Constants } from '../../core/Constants';
import { keptIn } from '../../core/config/keepers';
import type { Feature } from '../../core/features';
import { withPanel } from '../../core/panels';
import { running } from '../../core/time/dailyPopups';
import { doneToday, noteToday } from '../../core/time/memo';
import { ChinaHdData } from './ChinaHdData';
import { SummerHdData } from './SummerHdData';
import { VeskerData } from './VeskerData';

/**
 * Makes the name known to `withPanel` and tells it that `show` takes no arguments.
 */
declare module '../../core/panels' {
  interface LazyPanels {
    VeskerModule: { show(): void };
  }
}

/** Goods of the summer event. */
const ITEMS = ['hd_item1', 'hd_item2', 'hd_item3', 'hd_item4', 'hd_item5', 'hd_zhuanpan'] as const;

/** Local storage: when they last opened by themselves. */
const RED_PACKETS = 'VekrHdTime';

/** The red packets open by themselves once a day, but not into a battle. */
function openRedPackets(): void {
  // A refusal here notes nothing, so a check that fell into a battle can still succeed later the
  // same day.
  if (!running(62, 145) || Common.scene.nowSceneId === Constants.SCENE_ID_WAR || doneToday(RED_PACKETS))
    return;
  // Noted before the window opens, so the next time check already finds the day done.
  noteToday(RED_PACKETS);
  VeskerData.instance.anNiu = 0;
  Common.ui.showUI(Constants.UI_ID_VESKERHB);
}

/** Events of the seasons: only state so far. */
export const feature: Feature = {
  timeChecks: [openRedPackets],
  tries: [
    { of: { vip: 24 }, changed: () => SummerHdData.instance.buzhNum++ },
    {
      of: { vip: 27 },
      told: () => ChinaHdData.instance.update++,
      bought: () => ChinaHdData.instance.tiaozhNum++,
    },
  ],
  activities: [
    {
      activity: 54,
      // A change without `num` counts as 0 and overwrites the old `hd_gold1`.
      changed({ num = 0 }) {
        ChinaHdData.instance.hd_gold1 = num;
      },
    },
  ],
  keepers: {
    ...Object.fromEntries(ITEMS.map((code) => [code, keptIn(() => SummerHdData.instance, code)])),
    hd_gold1: keptIn(() => ChinaHdData.instance, 'hd_gold1'),
  },
  windows: {
    [Constants.UI_ID_VESKERHB]: { open: () => withPanel('VeskerModule', (panel) => panel.show()) },
  },
};
