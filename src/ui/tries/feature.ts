import { BossData } from '../../campaign/BossData';
import type { Feature } from '../../core/features';
import { VipBuyNumInfoCommand, VipNumInfoCommand, WanjNumBuyCommand, WanjNumCommand } from './triesCommands';
import { VipBuyNumInfoEvent, VipNumInfoEvent, WanjNumBuyEvent, WanjNumEvent } from './triesEvents';
import { VipData } from './VipData';

/** Counts what a player may do only a number of times a day, and sells more attempts. Screens use `tries.ts`. */
export const feature: Feature = {
  commands: [
    [WanjNumEvent, WanjNumCommand],
    [WanjNumBuyEvent, WanjNumBuyCommand],
    [VipNumInfoEvent, VipNumInfoCommand],
    [VipBuyNumInfoEvent, VipBuyNumInfoCommand],
  ],
  resets: [
    () => {
      for (const counters of [BossData.instance, VipData.instance])
        counters.reqNum(Object.keys(counters.timesList).map(Number));
    },
  ],
};
