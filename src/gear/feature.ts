import { ChipKind } from '../bag/inventory/BagData';
import { Constants } from '../core/Constants';
import type { Feature } from '../core/features';
import { Fun } from '../core/tables/Fun';
import { BaoWuData } from './BaoWuData';
import { ShenChongData } from './ShenChongData';
import { ShenChongDefinition } from './ShenChongDefinition';

export const feature: Feature = {
  buildings: {
    baowu: { gate: Fun.treasures, window: Constants.UI_ID_BAOWU },
    pet: { gate: Fun.pets, window: Constants.UI_ID_SHENCHONG },
  },
  forgets: [
    () => {
      ShenChongData.instance.shenChBagList.length = 0;
      BaoWuData.instance.hasInit = false;
    },
  ],
  dots: [
    ['bar.bag', () => ShenChongData.instance.setNote2(ChipKind.pet)],
    ['bar.bag', () => ShenChongData.instance.setNote2(ChipKind.treasure)],
  ],
  windows: {
    [Constants.UI_ID_SHENBING]: { fun: Fun.weapons },
  },
  links: {
    [Constants.UI_ID_SHENCHONG]() {
      const [first] = ShenChongDefinition.instance.getGroup();
      Object.assign(ShenChongData.instance, { anNiu2: first?.[0] ?? 0, anNiu3: 1 });
      return undefined;
    },
  },
};
