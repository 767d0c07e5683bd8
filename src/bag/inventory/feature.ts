import { Constants } from '../../core/Constants';
import { GoodsChangeEvent } from '../../core/CoreEvents';
import type { Feature } from '../../core/features';
import { BagData } from './BagData';
import { BagChangeEvent, BagErrorChangeEvent, BagInfoEvent } from './BagEvents';
import { BagUseData } from './BagUseData';
import { GoodsChangeCommand } from './GoodsChangeCommand';
import { BagChangeCommand, BagErrorChangeCommand, BagInfoCommand } from './pushCommands';

/** The bag's page for packs. */
const PACKS = 4;

/**
 * The bag: items and fragments, and what happens when they are used. What lies on its pages stands in
 * `bagTabs.ts`.
 */
export const feature: Feature = {
  windows: {
    [Constants.UI_ID_BACKPACK]: { load: () => import('./BagModule').then((m) => m.BagModule) },
  },
  commands: [
    [GoodsChangeEvent, GoodsChangeCommand],
    [BagInfoEvent, BagInfoCommand],
    [BagChangeEvent, BagChangeCommand],
    [BagErrorChangeEvent, BagErrorChangeCommand],
  ],
  dots: [
    ['bar.bag', () => BagData.instance.getNote()],
    ['bar.bag', () => BagData.instance.getitem2(PACKS).length > 0],
  ],
  panels: { BagUseData },
};
