import { ChipKind } from '../../bag/inventory/BagData';
import { Constants } from '../../core/Constants';
import type { Feature } from '../../core/features';
import { Fun } from '../../core/tables/Fun';
import { ShenChongData } from './ShenChongData';
import { ShenChongDefinition } from './ShenChongDefinition';

/** Pets: the creatures a player collects and raises. */
export const feature: Feature = {
  buildings: {
    pet: { gate: Fun.pets, window: Constants.UI_ID_SHENCHONG },
  },
  forgets: [
    () => {
      ShenChongData.instance.shenChBagList.length = 0;
    },
  ],
  dots: [['bar.bag', () => ShenChongData.instance.setNote2(ChipKind.pet)]],
  links: {
    [Constants.UI_ID_SHENCHONG]() {
      const [first] = ShenChongDefinition.instance.getGroup();
      Object.assign(ShenChongData.instance, { anNiu2: first?.[0] ?? 0, anNiu3: 1 });
      return undefined;
    },
  },
};
