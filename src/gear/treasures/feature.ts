/*
 * Registers the treasures with the rest of the game: their reward kind, names for log entries,
 * building, red dot and window. Both the building and the window depend on the same function being
 * open.
 */
import { BagData, ChipKind } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { counted } from '../../core/tables/rewardKinds';
import { BaoWuDefinition } from './BaoWuDefinition';

/** Treasures (`BaoWu…`): the player restores them piece by piece, and they strengthen all heroes. */
export const feature: Feature = {
  rewardKinds: {
    treasure: (entry) => counted(BaoWuDefinition.instance.getVo(entry.id), entry),
  },
  logParameters: { 25: (id) => BaoWuDefinition.instance.row(id).name },
  buildings: {
    baowu: { gate: Fun.treasures, window: Constants.UI_ID_BAOWU },
  },
  dots: [['bar.bag', () => BagData.instance.canCompose(ChipKind.treasure)]],
  windows: {
    [Constants.UI_ID_BAOWU]: {
      fun: Fun.treasures,
      // The import runs only when `load` is called, which keeps the module out of the initial
      // load.
      load: () => import('./BaoWuModule').then((m) => m.BaoWuModule),
    },
  },
};
