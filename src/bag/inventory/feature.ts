import { Constants } from '../../core/Constants';
import { GoodsChangeEvent } from '../../core/CoreEvents';
import type { Feature } from '../../core/features';
import { BagData, ItemPage } from './BagData';
import { BagChangeEvent, BagErrorChangeEvent, BagInfoEvent } from './BagEvents';
import { BagUseData } from './BagUseData';
import { GoodsChangeCommand } from './GoodsChangeCommand';
import { BagChangeCommand, BagErrorChangeCommand, BagInfoCommand } from './pushCommands';

/** The bag: items and fragments, and what happens when they are used. `bagTabs.ts` lists its pages. */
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
    ['bar.bag', () => BagData.instance.getitem2(ItemPage.boxes).length > 0],
  ],
  panels: { BagUseData },
};
